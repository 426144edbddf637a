/*
 * Runs a load test in up to three processes of the same program and turns the outcome into an exit
 * code. Run picks the role from its arguments; by default it measures, starting one copy of the
 * program as the server and, once the honest players have signed in, another for the hostile ones.
 * The copies talk to it through standard output, and closing their standard input tells the server
 * to stop. The accounts are read only after both helpers have been disposed.
 */
using System.Diagnostics;
using System.Globalization;
using Server;

namespace Work.Crowd;

/// <summary>Lets many players share a server, some of them hostile, and measures how the honest ones fare.</summary>
public sealed class CrowdCommand : ICommand
{
    private const int Honest = 200, Hostile = 100, Length = 60;

    // The server and the hostile players have processes of their own, so that neither slows the measuring down.
    private const string Server = "server", Attack = "attack";

    public string Name => "crowd";

    public string Summary => "lets honest and hostile players share a server, and tells how long the honest ones wait";

    public string Help => $"""
        ./work crowd [SECONDS] [HONEST] [HOSTILE]
        {Honest} honest players (at slot machines, at card tables, in the lobby) and {Hostile} hostile ones share a server for {Length} seconds.
        Exit code 1 when an honest request takes longer than {HonestPlayers.LongestAnswer} s, a table longer than {HonestPlayers.LongestBet} s to take a bet,
        or when anything that was answered is not in the accounts afterwards. Times need a quiet machine.
        """;

    /// <summary>
    /// A role word counts only with exactly two arguments after it; all else goes to Play, so "30
    /// 50" means 30 seconds, 50 honest players and the default 100 hostile ones.
    /// </summary>
    public int Run(string[] arguments) => arguments switch
    {
        [Server, var data, var players] => Serve(data, Number(players)),
        [Attack, var address, var players] => HostilePlayers.Run(address, Number(players)),
        _ => Play(Number(arguments, 0, Length), Number(arguments, 1, Honest), Number(arguments, 2, Hostile)),
    };

    private static int Number(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new UsageError($"\"{text}\" is no number.");

    private static int Number(string[] arguments, int place, int otherwise) =>
        arguments.Length > place ? Number(arguments[place]) : otherwise;

    private static int Serve(string data, int players)
    {
        // Play passes the sum of both groups, 300 by default, as the number of new players a
        // minute.
        var options = ServerOptions.ForPlay(Workshop.Content, data) with { IsShared = true, TestSignIn = true, NewPlayersAMinute = players };
        using var server = LocalServer.Start(options);
        // This must be the first line of output, since Play takes that line as the address.
        Console.WriteLine(server.Address);
        // Blocks until the parent closes this input; then the server is disposed.
        Console.In.ReadToEnd();
        return 0;
    }

    private static int Play(int seconds, int honest, int hostile)
    {
        var data = Directory.CreateTempSubdirectory("crowd-");
        try
        {
            HonestPlayers players;
            using (var server = new Helper(Server, data.FullName, $"{honest + hostile}"))
            {
                // Null means that the helper's output ended before it wrote an address.
                var address = server.Output.ReadLine() ?? throw new UsageError("The server has not started.");
                players = new(address, honest);
                players.SignIn();
                using var attack = new Helper(Attack, address, $"{hostile}");
                // Holds back the measured play until the hostile helper writes a line or its
                // output ends.
                attack.Output.ReadLine();
                players.Play(TimeSpan.FromSeconds(seconds));
            }
            using var accounts = new Accounts(Path.Combine(data.FullName, "accounts.db"));
            return players.Report(accounts) ? 0 : 1;
        }
        finally
        {
            data.Delete(true);
        }
    }

    /// <summary>This program once more, until its input ends.</summary>
    private sealed class Helper : IDisposable
    {
        private readonly Process process;

        /// <summary>
        /// The first command-line entry goes ahead of the command's name because a host such as
        /// dotnet needs the assembly's path there.
        /// </summary>
        public Helper(params string[] arguments) => process = Process.Start(new ProcessStartInfo(
            Environment.ProcessPath!, [Environment.GetCommandLineArgs()[0], new CrowdCommand().Name, .. arguments])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true,
        })!;

        public StreamReader Output => process.StandardOutput;

        public void Dispose()
        {
            // Ends the helper's input and allows it 20 seconds to exit before it is killed.
            process.StandardInput.Close();
            if (!process.WaitForExit(TimeSpan.FromSeconds(20))) process.Kill();
            process.Dispose();
        }
    }
}
