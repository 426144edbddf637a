using Server;

namespace Play;

/// <summary>
/// The folder of one running game. Whoever starts a second one gets a folder beside it, so that neither touches the other's accounts.
/// </summary>
internal sealed class DataFolder : IDisposable
{
    private const int Tries = 100;

    // Milliseconds. A game that is closed still has things to end when its window has gone: who opens it again at once waits for that.
    private const int Pause = 50;

    // What Windows, Linux and macOS answer about a file that another program holds.
    private static readonly int[] held = [unchecked((int)0x80070020), 11, 35];

    private readonly FileStream hold;

    private DataFolder(string path, FileStream hold) => (Path, this.hold) = (path, hold);

    public string Path { get; }

    /// <param name="orBeside">Whether another folder will do when a running game holds this one.</param>
    public static DataFolder Take(string wanted, bool orBeside)
    {
        try
        {
            for (var number = 1; number <= Tries; number++)
            {
                if (Hold(orBeside && number > 1 ? $"{wanted}-{number}" : wanted) is { } folder) return folder;
                if (!orBeside) Thread.Sleep(Pause);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new StartException($"The folder {wanted} cannot be made or written to. Name another with --data.", error);
        }
        throw new StartException($"The game runs already. A second one needs a folder of its own: --data FOLDER");
    }

    private static DataFolder? Hold(string path)
    {
        const UnixFileMode own = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        var folder = OperatingSystem.IsWindows() ? Directory.CreateDirectory(path) : Directory.CreateDirectory(path, own);
        var file = System.IO.Path.Combine(folder.FullName, "running");
        try
        {
            return new(path, new FileStream(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None));
        }
        catch (IOException error) when (held.Contains(error.HResult))
        {
            return null;
        }
    }

    public void Dispose() => hold.Dispose();
}
