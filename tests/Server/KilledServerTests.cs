/*
 * Runs the server as a process of its own, kills it while ten players save chips, then opens the
 * same data directory with a second server and compares the balances with what each player saw
 * answered.
 */
using Server;

namespace Tests;

public sealed class KilledServerTests : IDisposable
{
    private readonly string data = Directory.CreateTempSubdirectory().FullName;

    /// <summary>
    /// The second server is disposed when the test method ends, before this deletes its directory.
    /// </summary>
    public void Dispose() => Directory.Delete(data, true);

    [Fact]
    public async Task AServerKilledInTheMiddleOfRequestsLosesNothingThatItAnswered()
    {
        using var program = new Served("--serve", "0", "--data", data, "--dev");
        var address = (await program.Process.StandardOutput.ReadLineAsync())!;
        var players = await Task.WhenAll(Enumerable.Range(0, 10).Select(number => new WebPlayer(address, "p" + number).SignIn()));
        var saved = new long[players.Length];
        async Task SaveUntilTheEnd(int number)
        {
            try
            {
                // The count rises only after the reply has come, so it holds answered requests
                // alone.
                for (; ; saved[number]++)
                    await players[number].Get(new ToS_SAFEBOX { move = "CHIP_TO_SAFE", amount = 1 });
            }
            catch (HttpRequestException) { }
        }
        var saving = Task.WhenAll(Enumerable.Range(0, players.Length).Select(SaveUntilTheEnd));
        while (saved.Contains(0) && !saving.IsCompleted) await Task.Delay(10);
        await Task.Delay(300);
        program.Process.Kill();
        await saving;
        Assert.All(saved, count => Assert.True(count > 0));

        using var server = LocalServerTests.Start(options => options with { Data = data });
        for (var i = 0; i < players.Length; i++)
        {
            // What was under way was done wholly or not at all.
            var safe = server.Context.Accounts.Balance(players[i].Id, Asset.ChipSafe);
            // A player has one request under way at most: after 120 answers the safe holds 120 or
            // 121.
            Assert.InRange(safe, saved[i], saved[i] + 1);
            // A move done by half would change this sum.
            Assert.Equal(500_000_000, server.Context.Accounts.Balance(players[i].Id, Asset.Chip) + safe);
            players[i].Dispose();
        }
    }
}
