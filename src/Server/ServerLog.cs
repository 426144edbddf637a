namespace Server;

/// <summary>
/// Writes what clients did wrong, or what failed for them. A sentence is written once a minute and then counted: a hostile client could
/// fill the disk with it. Each fault of the server's own counts by itself, so that none hides another.
/// </summary>
public sealed class ServerLog(TimeProvider time, Action<string> write)
{
    private static readonly TimeSpan pause = TimeSpan.FromMinutes(1);

    private readonly Dictionary<string, (DateTimeOffset Written, int More)> sentences = [];

    /// <param name="line">What differs from time to time is filled into the sentence.</param>
    public void Write(FormattableString line)
    {
        var kind = line.Format + line.GetArguments().OfType<Exception>().FirstOrDefault()?.StackTrace;
        int more;
        lock (sentences)
        {
            var now = time.GetUtcNow();
            (var written, more) = sentences.GetValueOrDefault(kind);
            var isNew = (now - written).Duration() >= pause;
            sentences[kind] = isNew ? (now, 0) : (written, more + 1);
            if (!isNew)
                return;
        }
        write(more == 0 ? $"{line}" : $"{line} (and {more} more like the one before)");
    }
}
