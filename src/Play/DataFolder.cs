namespace Play;

/// <summary>The folder of one running game. Whoever starts a second one gets a folder beside it, so that neither touches the other's accounts.</summary>
internal sealed class DataFolder : IDisposable
{
    private const int Most = 100;

    private readonly FileStream hold;

    private DataFolder(string path, FileStream hold) => (Path, this.hold) = (path, hold);

    public string Path { get; }

    public static DataFolder Take(string wanted)
    {
        for (int number = 1; ; number++)
        {
            string path = number == 1 ? wanted : $"{wanted}-{number}";
            Directory.CreateDirectory(path);
            try
            {
                return new(path, new FileStream(System.IO.Path.Combine(path, "running"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None));
            }
            catch (IOException) when (number < Most)
            {
                // A running game holds it.
            }
        }
    }

    public void Dispose() => hold.Dispose();
}
