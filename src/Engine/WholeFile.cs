namespace Engine;

/// <summary>Writes files whole or not at all.</summary>
public static class WholeFile
{
    private static long count;

    public static void Write(string path, byte[] content) => Write(path, file => file.Write(content));

    public static void Write(string path, Action<Stream> write)
    {
        // A name of its own for each writer: two games may share one cache.
        var draft = $"{path}.{Environment.ProcessId}-{Interlocked.Increment(ref count)}.new";
        try
        {
            using (var file = File.Create(draft))
            {
                write(file);
                file.Flush(true);
            }
            File.Move(draft, path, true);
        }
        catch
        {
            File.Delete(draft);
            throw;
        }
    }
}
