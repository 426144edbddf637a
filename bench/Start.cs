/*
 * Measures a start of the game as a process of its own, by watching the log it writes. SignUp must
 * come first: it plays the sign-up inside this process and leaves the player's files in the data
 * folder. Run then starts the program twice on that folder, and only the second run's times are
 * reported.
 */
using System.Diagnostics;
using Client;
using Work.Films;

namespace Bench;

/// <summary>Starts the real program for a player who has been there before, and tells when he sees something.</summary>
internal static class Start
{
    private const double MostToPicture = 1, MostToLobby = 3;

    /// <summary>
    /// Counted from the start of the process, and shared by both waits of a run.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    /// <param name="data">Its folder, with the finished pictures.</param>
    public static string Measure(string data)
    {
        VirtualScreen.Open(Tour.Width, Tour.Height);
        SignUp(data);
        // The first run leaves its list of what it had to compile.
        Run(data);
        var (picture, lobby) = Run(data);
        return $"From the command: the first picture after {Told(picture, MostToPicture)}, the lobby after {Told(lobby, MostToLobby)}.";
    }

    private static string Told(double seconds, double most) => $"{seconds:0.00}{(seconds > most ? "!" : "")} s (at most {most})";

    private static void SignUp(string data)
    {
        using var film = new Film(FilmOptions.Read(["--size", Tour.Size, "--date", $"{DateTime.Now:s}"]), data);
        foreach (var word in (string[])
            ["title", "press:btn_google", "type:민수", "press:btn_submit", "press:pop_common/btn_submit", "press:btn_agreeAll"])
            Word.Read(word)(film);
        film.Await(() => film.App.Scenes.Active?.Name == Consts.SCENE_LOBBY, 60, () => "The lobby does not come.");
        // Written out before the copy below, which takes only what is on disk.
        film.App.Prefs.Flush();
        foreach (var file in Directory.GetFiles(film.App.Data!)) File.Copy(file, Path.Combine(data, Path.GetFileName(file)), true);
    }

    private static (double Picture, double Lobby) Run(string data)
    {
        var log = Path.Combine(data, "log.txt");
        // Lines left by an earlier run would satisfy the waits at once. Deleting a file that is
        // not there does no harm.
        File.Delete(log);
        var watch = Stopwatch.StartNew();
        using var game = Process.Start("dotnet", [Path.Combine(AppContext.BaseDirectory, "Play.dll"), "--data", data, "--size", Tour.Size]);
        try
        {
            // Evaluated from left to right against one watch, so the lobby's time includes that of
            // the first picture.
            return (Await(" is seen"), Await($"{Consts.SCENE_LOBBY} is seen"));
        }
        finally
        {
            // Asked politely where that can be done: it writes its list as it ends.
            if (!OperatingSystem.IsWindows()) Process.Start("sh", ["-c", $"kill {game.Id}"]).WaitForExit();
            // A game that has not ended after five seconds is killed, so that none outlives its
            // run.
            if (!game.WaitForExit(TimeSpan.FromSeconds(5))) game.Kill();
        }

        double Await(string line)
        {
            // Reads the whole log anew every 5 ms or so, which is also about how finely the times
            // are resolved.
            for (; !Read(log).Contains(line); Thread.Sleep(5))
                if (watch.Elapsed > Patience) throw new TimeoutException($"The game's log does not say \"{line}\":\n{Read(log)}");
            return watch.Elapsed.TotalSeconds;
        }
    }

    private static string Read(string log)
    {
        // The game may not have created its log yet; that counts as an empty one.
        if (!File.Exists(log)) return "";
        // The game still has the file open for writing, so the reader must allow that in its
        // sharing mode or the opening can fail.
        using var reader = new StreamReader(new FileStream(log, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}
