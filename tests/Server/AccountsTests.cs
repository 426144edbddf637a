/*
 * Checks the accounts: what happens in one Commit holds together or not at all, stakes bind a
 * wallet, and a damaged or foreign file is refused. Each test opens Accounts, changes it through
 * the ledger that Commit hands to an action, and then reads balances, records or plays back. Tests
 * that need a file close it and open it again, since stakes of broken-off hands come back on
 * opening.
 */
using Server;

namespace Tests;

public sealed class AccountsTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so no test sees the accounts.db of another.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void FiftyPlayersAtOnceLeaveEveryBalanceExact()
    {
        using var accounts = new Accounts(Path.Combine(folder, "accounts.db"));
        accounts.Commit(ledger => ledger.Change("pot", Asset.Chip, 1_000_000, "start"));
        // Each player gets 1000 and pays 200 times 5, which leaves 0. The pot grows from 1,000,000
        // by 50 times 1000 to 1,050,000. A single lost update would show in one of these sums.
        Parallel.For(0, 50, new() { MaxDegreeOfParallelism = 50 }, number =>
        {
            var player = "player" + number;
            accounts.Commit(ledger => ledger.Change(player, Asset.Chip, 1000, "start"));
            for (var i = 0; i < 200; i++)
                accounts.Commit(ledger =>
                {
                    ledger.Change(player, Asset.Chip, -5, "bet");
                    ledger.Change("pot", Asset.Chip, 5, "bet");
                });
        });
        Assert.All(Enumerable.Range(0, 50), number => Assert.Equal(0, accounts.Balance("player" + number, Asset.Chip)));
        Assert.Equal(1_050_000, accounts.Balance("pot", Asset.Chip));
    }

    [Fact]
    public void AFailingActionLeavesNothingBehind()
    {
        using var accounts = new Accounts();
        accounts.Commit(ledger => ledger.Change("a", Asset.Coin, 10, "start"));
        // The inner commit brings 10 down to 6, and taking 7 from that fails. The exception must
        // undo the record, the play and also the inner commit, though that one had already
        // returned.
        Assert.Throws<ShortBalanceException>(() => accounts.Commit(ledger =>
        {
            ledger.Write("a", "machine", new List<int> { 1 });
            ledger.Log(new Play("a", "SLOTMACHINE", "m", Asset.Coin, 1, 0));
            accounts.Commit(inner => inner.Change("a", Asset.Coin, -4, "bet"));
            ledger.Change("a", Asset.Coin, -7, "bet");
        }));
        Assert.Equal(10, accounts.Balance("a", Asset.Coin));
        // Reading a record that does not exist gives an empty list here, so emptiness shows that
        // the write was undone.
        Assert.Empty(accounts.Commit(ledger => ledger.Read<List<int>>("a", "machine")));
        Assert.Empty(accounts.Commit(ledger => ledger.Plays(new PlayFilter { Player = "a" })));
    }

    [Fact]
    public void StakesOfAnInterruptedHandComeBackAndThoseOfAFinishedOneDoNot()
    {
        var file = Path.Combine(folder, "accounts.db");
        using (var accounts = new Accounts(file))
            accounts.Commit(ledger =>
            {
                ledger.Change("a", Asset.Chip, 100, "start");
                ledger.Stake("finished", "a", Asset.Chip, 10);
                ledger.Settle("finished");
                // Of the 100 chips 60 are staked. The 10 of the settled hand are gone for good,
                // and the 50 of the running one return at the next opening, which makes 90. GiveUp
                // does not settle the hand, so it must not cost him that return.
                ledger.Stake("running", "a", Asset.Chip, 20);
                ledger.Stake("running", "a", Asset.Chip, 30);
                ledger.GiveUp("running", "a");
            });
        using (var accounts = new Accounts(file))
            Assert.Equal(90, accounts.Balance("a", Asset.Chip));
        // A second opening must find nothing more to give back, or the balance would rise above
        // 90.
        using (var accounts = new Accounts(file))
            Assert.Equal(90, accounts.Balance("a", Asset.Chip));
    }

    [Fact]
    public void AStakeBindsTheRestOfItsWalletUntilItIsGivenUp()
    {
        using var accounts = new Accounts();
        accounts.Commit(ledger =>
        {
            ledger.Change("a", Asset.Chip, 100, "start");
            ledger.Change("a", Asset.Coin, 100, "start");
            ledger.Stake("hand", "a", Asset.Chip, 10);
            // The same hand may take a second stake from the bound wallet. Only other uses of the
            // chips are refused, while coins stay free.
            ledger.Stake("hand", "a", Asset.Chip, 10);
            ledger.Change("a", Asset.Coin, -1, "shop");
            Assert.Throws<WebError>(() => ledger.Change("a", Asset.Chip, -1, "shop"));
            Assert.Throws<WebError>(() => ledger.Stake("another", "a", Asset.Chip, 1));
            ledger.GiveUp("hand", "a");
            ledger.Stake("another", "a", Asset.Chip, 1);
            // 100 less 10, 10 and 1 leaves 79. Giving up brings no chips back, but the 20 no
            // longer count as staked: only the 1 of the other hand does.
            Assert.Equal((79, 1), (ledger["a", Asset.Chip], ledger.Staked("a", Asset.Chip)));
        });
    }

    [Theory]
    [InlineData("newer", 999)]
    [InlineData("too old", Migrations.First - 1)]
    [InlineData("too old", 0)]
    [InlineData("damaged. Put back a copy", Migrations.First, 0)]
    [InlineData("damaged. Put back a copy", Migrations.First, 4096)]
    public void AccountsThatThisGameCannotUseAreRefusedUntouched(string reason, int version, int spoiltFrom = -1)
    {
        var file = Path.Combine(folder, "accounts.db");
        // The open stake gives the next opening something to return, so a refusal that came too
        // late would show as a changed file.
        using (var accounts = new Accounts(file))
            accounts.Commit(ledger => ledger.Stake("running", "a", Asset.Chip, 0));
        using (var database = new Database(file))
            database.Version = version;
        var bytes = File.ReadAllBytes(file);
        // Overwrites 4096 bytes from the given place, at the very start of the file or just behind
        // that. The default of -1 spoils nothing and leaves the version as the only reason.
        if (spoiltFrom >= 0)
            bytes.AsSpan(spoiltFrom, 4096).Fill(7);
        File.WriteAllBytes(file, bytes);
        Assert.Contains(reason, Assert.Throws<StartException>(() => new Accounts(file)).Message);
        Assert.Equal(bytes, File.ReadAllBytes(file));
    }

    [Fact]
    public void WhatWasLeftBesideAReadOnlyFileCanBeWrittenAsSoonAsThatCan()
    {
        // Unix file modes do not exist on Windows, where the calls below would throw.
        if (OperatingSystem.IsWindows()) return;
        var left = Path.Combine(folder, "accounts.db-shm");
        File.WriteAllText(left, "");
        File.SetUnixFileMode(left, UnixFileMode.UserRead);
        new Database(Path.Combine(folder, "accounts.db")).Dispose();
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(left));
    }

    [Fact]
    public void ThePlayLogAnswersWhatPagesAsk()
    {
        using var accounts = new Accounts();
        accounts.Commit(ledger =>
        {
            ledger.Log(new Play("a", "SLOTMACHINE", "wolf", Asset.Coin, 5000, 250_000));
            ledger.Log(new Play("a", "SLOTMACHINE", "wolf", Asset.Coin, 5000, 0));
            ledger.Log(new Play("b", "POKER7", "CPP10K", Asset.Chip, 100, 300, "WIN", "TwoPair", true));
            // The later play comes first. With Multiple 10 only the win of 250,000 on a bet of
            // 5000 remains, which is fifty times the bet.
            Assert.Equal([0, 250_000], ledger.Plays(new() { Player = "a" }).Select(play => play.Win));
            Assert.Equal(250_000, Assert.Single(ledger.Plays(new() { Game = "SLOTMACHINE", Multiple = 10 })).Win);
            var hand = Assert.Single(ledger.Plays(new() { Player = "b", Since = DateTimeOffset.UtcNow.AddMinutes(-1) }));
            Assert.Equal(("TwoPair", true, Asset.Chip), (hand.Hand, hand.AllIn, hand.Asset));
            Assert.Empty(ledger.Plays(new() { Since = DateTimeOffset.UtcNow.AddMinutes(1) }));
        });
    }
}
