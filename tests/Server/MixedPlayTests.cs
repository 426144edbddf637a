/*
 * Plays cards, baccarat, the slot machine and random requests on one account, then closes the
 * server and audits its database with SQL. For each channel the test refills the purse, sits down
 * through `Sit`, turns the machine through `Spin` and sends 150 requests from `Anything`. The
 * house must be disposed before the file is opened, so that the audit sees the finished state.
 */
using System.Collections.Concurrent;
using Server;
using static Tests.House;

namespace Tests;

public sealed class MixedPlayTests : IDisposable
{
    private readonly string data = Directory.CreateTempSubdirectory().FullName;
    /// <summary>
    /// The fixed seed repeats the same choice of requests in every run.
    /// </summary>
    private readonly Random chance = new(1);

    public void Dispose() => Directory.Delete(data, true);

    [Fact]
    public void AfterAllGamesAndPurchasesEveryBalanceIsTheSumOfItsChanges()
    {
        using (var house = new House(options => options with { Data = data, Company = true }))
        {
            string[] products = [.. house.Server.Context.Tables.Read<TableRowProduct>("shop").Select(row => row.ID)];
            foreach (var channel in new[] { "CPP10K", "CBD1M", "CHD10", "BCR10" })
            {
                house[Asset.Chip] = 1_000_000_000;
                house[Asset.Coin] = 50_000_000;
                Sit(house, channel);
                Spin(house);
                // `Send` accepts refusals, which are common here; what counts is that the house's
                // log stays empty.
                for (var i = 0; i < 150; i++) house.Send(Anything(products));
            }
            Assert.Empty(house.Log);
        }
        using var database = new Database(Path.Combine(data, "accounts.db"));
        // Four channels of different games and the slot machine make five.
        Assert.Equal(5L, database.Value("SELECT COUNT(DISTINCT game) FROM play"));
        Assert.Empty(database.Rows(row => row.GetString(0), """
            SELECT asset FROM balance
            WHERE amount <> (SELECT SUM(amount) FROM change WHERE change.player = balance.player AND change.asset = balance.asset)
            """));
        // The division cuts off fractions for each round before the sum, just as the payments are
        // made round by round.
        Assert.Equal(database.Value("SELECT SUM(bet * 5 / 1000) FROM play WHERE asset = 'Coin'"),
            database.Value("SELECT SUM(amount) FROM change WHERE asset = 'Rakeback' AND amount > 0"));
    }

    /// <summary>Plays until a round is in the log; at cards the clock answers for the player.</summary>
    private static void Sit(House house, string channel)
    {
        var heard = new ConcurrentQueue<SocketMessage>();
        var link = house.Sit(house.Player, "CHANNEL", channel, heard);
        var before = house[Asset.Experience];
        // A room list as the first message means baccarat, where no round counts for the player
        // without a bet.
        if (heard.First() is GS2C_BACCARAT_ROOM_LIST) house.BetAtBaccarat(link, channel);
        Assert.True(house.Run(600, () => house[Asset.Experience] > before), channel);
        link.Dispose();
        // The server notices the closed link a little later; going on earlier could meet a player
        // who is still seated.
        house.Await(() => house.Server.Context.GameServer.Find(house.Player.Id) == null);
    }

    private static void Spin(House house)
    {
        var spin = house.EnterMachine();
        for (var i = 0; i < 40; i++) house.Get(spin);
    }

    /// <summary>
    /// Seven kinds of request have one chance in ten each; the remaining three in ten go to
    /// purchases.
    /// </summary>
    private object Anything(string[] products) => chance.Next(10) switch
    {
        0 => new ToS_LOBBY(),
        1 => new ToS_PLAY_ROULETTE { price = Any("COIN:10", "COIN:1000", "RUBY:10") },
        2 => new ToS_SAFEBOX { move = Any("CHIP_TO_SAFE", "CHIP_TO_GAME", "COIN_TO_SAFE", "COIN_TO_GAME"), amount = chance.Next(5000) },
        3 => new ToS_WITHDRAW_RAKEBACK_COIN { amountWithdrawCoin = 1 },
        4 => new ToS_MISSION_REWARD { missionId = Any("MSD01", "MSD06", "MSL01", "MSL02") },
        5 => new ToS_ACCEPT_MESSAGE { msgId = Any("WELCOME_CHIP", "M1", "M2", "M3") },
        6 => new ToS_LOTTERYTICKET { type = Any("LOBBY", "FREECOIN") },
        _ => Order(Any(products)),
    };

    private string Any(params string[] choices) => choices[chance.Next(choices.Length)];
}
