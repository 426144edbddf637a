/*
 * Starts the real program as a separate process and judges it by its output lines, its exit code
 * and the files it leaves. `Served` runs it with the given arguments, and `End` waits for it and
 * returns code and lines. Two tests stay in this process: one reads the options through the
 * `Started` alias, the other opens an `Accounts` file directly. Each test works in its own
 * temporary folder.
 */
extern alias Started;

using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Server;

namespace Tests;

/// <summary>
/// xUnit does not run tests of one collection side by side, so these never overlap with those of
/// `WindowTests`.
/// </summary>
[Collection(nameof(WindowTests))]
public sealed class ProgramTests : IDisposable
{
    private readonly string data = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(data, true);

    /// <summary>
    /// Exit code 1 means that the surroundings stopped the start, 2 that the command line itself
    /// was wrong. DATA and TAKEN are replaced by the test's folder and an occupied port.
    /// </summary>
    [Theory]
    [InlineData("--data DATA", 1, "no screen")]
    [InlineData("--serve 0 --data DATA/damaged", 1, "damaged")]
    [InlineData("--serve 0 --data DATA/damaged/accounts.db/below", 1, "cannot be made")]
    [InlineData("--serve 0 --data DATA/foreign", 1, "may use its files")]
    [InlineData("--serve TAKEN --data DATA", 1, "in use")]
    [InlineData("--data ", 2, "needs a value")]
    [InlineData("--serve 70000", 2, "port")]
    [InlineData("--server nonsense", 2, "address")]
    [InlineData("--server http://127.0.0.1:8080/", 2, "https://")]
    [InlineData("--link https://127.0.0.1:8080/link/x", 2, "needs --server")]
    [InlineData("--dev Nothing", 2, "no developer scene")]
    [InlineData("--shot DATA/nowhere/title.png", 2, "no folder")]
    public async Task WhatKeepsItFromStartingIsSaidInOneLine(string line, int code, string reason)
    {
        // The file is no database. It is compared again at the end, because a failed start must
        // not replace a player's damaged accounts.
        var damaged = Path.Combine(Directory.CreateDirectory(Path.Combine(data, "damaged")).FullName, "accounts.db");
        File.WriteAllText(damaged, new string('x', 5000));
        Directory.CreateDirectory(Path.Combine(data, "foreign", "port"));
        // Port 0 lets the system pick a free one, which stays occupied until the test ends.
        using var taken = new TcpListener(IPAddress.Loopback, 0);
        taken.Start();
        var port = $"{((IPEndPoint)taken.LocalEndpoint).Port}";
        // Splitting `--data ` yields an empty last word, so the program gets an empty argument
        // there and not a missing one.
        using var program = new Served([.. line.Split(' ').Select(word => word.Replace("TAKEN", port).Replace("DATA", data))]);
        var end = await program.End();
        Assert.Contains(reason, Assert.Single(end.Lines));
        Assert.Equal(code, end.Code);
        Assert.Equal(new string('x', 5000), File.ReadAllText(damaged));
    }

    [Fact]
    public async Task AFolderThatTheSystemRefusesToWriteIsNotTakenForARunningGame()
    {
        // A running program is refused as a file on a read-only disk is.
        if (!OperatingSystem.IsLinux()) return;
        File.CreateSymbolicLink(Path.Combine(data, "running"), Environment.ProcessPath!);
        using var program = new Served("--serve", "0", "--data", data);
        Assert.Contains("cannot be made or written", (await program.End()).Lines[0]);
    }

    [Fact]
    public async Task WhoStartsItAgainAtOnceWaitsForTheLastOneToEnd()
    {
        // Holds the file as a running program would. The new one must wait out the two seconds and
        // print its address once the file is free; a third, started while that one lives, gives
        // up.
        var last = new FileStream(Path.Combine(data, "running"), FileMode.Create, FileAccess.Write, FileShare.None);
        using var program = new Served("--serve", "0", "--data", data);
        await Task.Delay(2000);
        last.Dispose();
        Assert.StartsWith("http", await program.Process.StandardOutput.ReadLineAsync());
        using var second = new Served("--serve", "0", "--data", data);
        Assert.Contains("runs already", (await second.End()).Lines[0]);
    }

    [Fact]
    public async Task AGraphicsDriverThatCannotBeLoadedIsNamed()
    {
        if (!OperatingSystem.IsLinux()) return;
        using var program = new Served(
            environment => environment["LIBGL_DRIVERS_PATH"] = data, "--data", data, "--shot", Path.Combine(data, "title.png"));
        var end = await program.End();
        // Some systems find another one.
        Assert.True(end.Code == 0 || end.Lines[^1].StartsWith("The graphics driver", StringComparison.Ordinal), string.Join('\n', end.Lines));
    }

    [Theory]
    [InlineData("https://localhost:8080", "https://127.0.0.1:8080/")]
    [InlineData("https://[::1]:8080/", "https://127.0.0.1:8080/")]
    [InlineData("https://Casino.example:8443", "https://Casino.example:8443/")]
    public void EveryNameOfThisMachineMeansTheAddressAtWhichServersListen(string typed, string meant) =>
        Assert.Equal(meant, Started::Play.Options.Read(["--server", typed]).Server);

    [Fact]
    public async Task WhoComesWhileTheServerStartsWaitsForItsAddress()
    {
        // Below those that the system gives to whoever asks for any.
        var port = Random.Shared.Next(20_000, 30_000);
        using var program = new Served("--serve", $"{port}", "--data", data);
        using var player = new WebPlayer($"https://127.0.0.1:{port}/", "");
        var clock = Stopwatch.StartNew();
        // A refused connection is tried again for up to a minute. If the program has ended or time
        // is up, the filter lets the exception through and the test fails.
        while (true)
            try
            {
                Assert.Equal(player.Address, (await player.Get(new ToS_HELLO { version = "1.0" })).gameUrl);
                return;
            }
            catch (HttpRequestException) when (!program.Process.HasExited && clock.Elapsed.TotalSeconds < 60) { }
    }

    [Fact]
    public void ARecordThatCannotBeReadCountsAsDamage()
    {
        var file = Path.Combine(data, "accounts.db");
        // Creates the tables first, so that only the broken JSON of one record can make the second
        // opening fail.
        new Accounts(file).Dispose();
        using (var database = new Database(file))
            database.Script("INSERT INTO record VALUES ('tables', 'jackpot', '{x')");
        Assert.Contains("damaged", Assert.Throws<StartException>(() => new Accounts(file)).Message);
    }

    [Fact]
    public async Task TheServerAloneTellsItsAddressLogsWhatItCannotReadAndEndsCleanly()
    {
        // Hides the field on purpose of the path: the folder does not exist yet, so the program
        // makes it and its access rights can be checked.
        var data = Path.Combine(this.data, "new");
        using var program = new Served("--serve", "0", "--data", data);
        // With port 0 the address is known only from this first line of output.
        var address = (await program.Process.StandardOutput.ReadLineAsync())!;
        using var body = new StringContent("{ nonsense");
        Assert.Equal(HttpStatusCode.BadRequest, Web.Send(new(HttpMethod.Post, address + nameof(ToS_HELLO)) { Content = body }).Status);
        // `Process.Kill` would end the program on the spot; a TERM signal lets it shut down in
        // order.
        using var signal = Process.Start("sh", ["-c", $"kill -TERM {program.Process.Id}"]);
        var end = await program.End();
        Assert.Equal((0, "ToS_HELLO: The body is no ToS_HELLO."), (end.Code, Assert.Single(end.Lines)));
        // SQLite removes this file when the last connection closes properly, so its absence shows
        // a clean end.
        Assert.False(File.Exists(Path.Combine(data, "accounts.db-wal")));
        const UnixFileMode own = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        if (!OperatingSystem.IsWindows()) Assert.Equal(own, File.GetUnixFileMode(data));
    }
}
