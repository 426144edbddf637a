/*
 * Plays slot machines through the whole server, over the web as a client does, and compares the
 * replies with the accounts. The tests of the web client start a local server, sign a player in,
 * call Enter to get the rules of a machine and build spins from those rules with Order. Each spin
 * must carry the revision the rules gave, and the game named as next in one reply is the one
 * played by the following spin. Two further tests look at the invented winners and at the
 * development harness, which is asked over plain HTTP.
 */
using System.Text.Json;
using Server;

namespace Tests;

public sealed class SlotsTests
{
    /// <summary>
    /// Price and revision are copied from the rules, so a test gets a wrong order by passing
    /// changed rules. Without a cheat the key is still sent, with all its parts null.
    /// </summary>
    private static ToS_SLOTMACHINE_SPIN Order(SlotRuleData rules, int lineBet = 1000, bool bought = false, string? cheat = null) => new()
    {
        betPerLine = lineBet,
        buyFreeSpins = bought ? rules.buyFreeSpinsPriceRate100 : 0,
        options = new()
        {
            ["rev"] = $"{rules.Revision}",
            ["cheatKey"] = cheat ?? """{"wild":null,"window":null,"jackpot":null}""",
        },
    };

    /// <summary>
    /// Asking for the info is what brings the player to the machine, and doing it again stands for
    /// leaving and returning. The credit comes beside the rules, which are JSON inside the reply.
    /// </summary>
    private static async Task<(SlotRuleData Rules, ToC_SLOTMACHINE_INFO Info)> Enter(WebPlayer player, string machine)
    {
        var info = await player.Get(new ToS_SLOTMACHINE_INFO { gameId = machine });
        return (SlotJson.Read<SlotRuleData>(info.data!), info);
    }

    [Theory]
    [InlineData("vevud_odor_izo")]
    [InlineData("prairie_wolf")]
    public async Task TheCreditIsExactOverAThousandRoundsWithLeavingAndReturning(string machine)
    {
        using var server = LocalServerTests.Start();
        using var player = await new WebPlayer(server, "a").SignIn();
        // Enough coins for the whole run, given before the first credit is read, so that they
        // don't count as a win.
        server.Context.Accounts.Commit(ledger => ledger.Change(player.Id, Asset.Coin, 500_000_000, "test"));
        var (rules, info) = await Enter(player, machine);
        var credit = info.credit;
        var next = GAME_TYPE_BASE;
        var games = new HashSet<string>();
        var first = credit;
        // Goes past 1000 if need be, until the next game is the base game again: a feature left
        // half played would keep later wins out of the sums.
        for (var count = 0; count < 1000 || next != GAME_TYPE_BASE; count++)
        {
            // A feature is bought in rounds 50, 150 and so on, but only where a base game is due.
            var bought = next == GAME_TYPE_BASE && count % 100 == 50;
            var reply = await player.Get(Order(rules, bought: bought));
            var round = SlotJson.Read<SlotResultData>(reply.data!);
            // Writing what was read must give the same text, which shows that the data class loses
            // no field and keeps their order.
            Assert.Equal(reply.data, SlotJson.Write(round));
            Assert.Equal(next, round.spinResult!.subGameKey);
            games.Add(next);
            // What the client counts by itself: the stake it takes, the win it is told.
            credit += round.winningCoin - (next == GAME_TYPE_BASE
                ? 1000L * rules.MaxBetLine * (bought ? rules.buyFreeSpinsPriceRate100 : 1) : 0);
            next = round.slotState!.nextSubGameKey!;
            Assert.Equal(credit, reply.credit);
            // Every seventh round the player comes back. He must find the same credit and, in the
            // middle of a feature, the same next game.
            if (count % 7 != 0)
                continue;
            (rules, info) = await Enter(player, machine);
            Assert.Equal((credit, next), (info.credit, rules.slotState!.nextSubGameKey));
        }
        Assert.Equal(credit, server.Context.Accounts.Balance(player.Id, Asset.Coin));
        // The wolf must have gone through three different games in the run, or the long test would
        // have shown little about features; the other machine has just its base game.
        Assert.Equal(machine == "prairie_wolf" ? 3 : 1, games.Count);
        // The list of plays is a second record of the same money: its wins less its bets must
        // equal the change of the credit.
        var plays = server.Context.Accounts.Commit(ledger => ledger.Plays(new() { Player = player.Id, Count = int.MaxValue }));
        Assert.Equal(credit - first, plays.Sum(play => play.Win - play.Bet));
    }

    [Fact]
    public async Task WhatThePlayerMayNotDoIsRefusedAndCostsNothing()
    {
        using var server = LocalServerTests.Start();
        using var player = await new WebPlayer(server, "a").SignIn();
        // No machine was entered yet, so a spin has nothing to turn.
        Assert.Equal("INVALID_MACHINE_ID", (await player.Refused(new ToS_SLOTMACHINE_SPIN())).type);
        Assert.Equal("INVALID_MACHINE_ID", (await player.Refused(new ToS_SLOTMACHINE_INFO { gameId = "unknown" })).type);
        var (rules, info) = await Enter(player, "prairie_wolf");
        // One order for each reason to refuse. The bet of 10,000,000 on a line would be a valid
        // step but is more than the player owns, and the cheat fails because this server runs
        // without the Developer option.
        foreach (var (order, type) in new[]
        {
            (Order(rules, 1001), "WRONG_LINE_BET"),
            (Order(rules, -1000), "WRONG_LINE_BET"),
            (Order(rules with { Revision = 0 }), "REVISION_UPDATED"),
            (Order(rules with { buyFreeSpinsPriceRate100 = 1 }, bought: true), "INVALID_REQUEST"),
            (Order(rules, 10_000_000), "EVENT"),
            (Order(rules, cheat: """{"window":[[[10,10,10]]]}"""), "NOT_ALLOW_TEST"),
        })
            Assert.Equal(type, (await player.Refused(order)).type);
        Assert.Equal(info.credit, server.Context.Accounts.Balance(player.Id, Asset.Coin));

        // A feature costs exactly its price: one less is not enough.
        var price = 1000L * rules.MaxBetLine * rules.buyFreeSpinsPriceRate100;
        // Leaves exactly one coin less than the price. The credit in info still holds, as the line
        // above has just shown that the refusals cost nothing.
        server.Context.Accounts.Commit(ledger => ledger.Change(player.Id, Asset.Coin, price - 1 - info.credit, "test"));
        Assert.Equal("EVENT", (await player.Refused(Order(rules, bought: true))).type);
        server.Context.Accounts.Commit(ledger => ledger.Change(player.Id, Asset.Coin, 1, "test"));
        var round = SlotJson.Read<SlotResultData>((await player.Get(Order(rules, bought: true))).data!);
        Assert.Equal((price, GAME_TYPE_FREE_BASIC), (round.betCoin, round.slotState!.nextSubGameKey));
    }

    [Fact]
    public async Task ADeveloperForcesWindowsForTheNextSpinsAndABigWinIsNews()
    {
        using var server = LocalServerTests.Start(options => options with { Developer = true });
        using var player = await new WebPlayer(server, "민수").SignIn();
        var (rules, _) = await Enter(player, "vevud_odor_izo");
        // Broken JSON, a wrong shape, a null window and an unknown symbol: a developer's slip must
        // still give an ordinary spin, not an error.
        foreach (var typo in new[] { "{window:", "[]", """{"window":[null]}""", """{"window":[[[0,99,0]]]}""" })
            Assert.NotNull(SlotJson.Read<SlotResultData>((await player.Get(Order(rules, cheat: typo))).data!).spinResult!.spin);
        // Two windows are sent with one order. The first is shown at once and the second waits for
        // the next spin, which needs no cheat of its own.
        var first = SlotJson.Read<SlotResultData>(
            (await player.Get(Order(rules, cheat: """{"window":[[[0,1,0],[0,2,0],[0,3,0]],[[0,1,0],[0,9,0],[0,1,0]]]}"""))).data!);
        var second = SlotJson.Read<SlotResultData>((await player.Get(Order(rules))).data!);
        // The second window wins 1,020,000 on a stake of 9000, more than 113 times as much, which
        // is enough to be named in the news below.
        Assert.Equal((0, 1_020_000), (first.winningCoin, second.winningCoin));

        var list = await player.Get(new ToS_SLOTMACHINE_LIST());
        Assert.Equal(SlotCatalogue.Machines.Length, list.gameList!.Count);
        Assert.Equal("NEW", list.gameList.Single(game => game.gameId == "jade").type);
        var news = list.megaWinList![0];
        Assert.Equal(("vevud_odor_izo", "민수", 9000, 1_020_000), (news.gameId, news.playerNickname, news.betCoin, news.winCoin));
        Assert.Equal([("prairie_wolf", 25_000_000), ("jade", 1_000_000L)],
            list.gameList.Where(game => game.jackpot > 0).Select(game => (game.gameId!, game.jackpot)));
    }

    [Fact]
    public void OtherPeopleWinGreatlyNowAndThen()
    {
        var guests = new SlotGuests(new SlotMachines(), new(new Content().Root), new Random(1));
        var now = DateTimeOffset.UnixEpoch.AddYears(50);
        SlotGuests.Win[] before = [.. guests.Latest(now, 20, 30)], after = [.. guests.Latest(now.AddMinutes(15), 50, 30)];
        // A guest's win is listed only from 30 times his stake on, and none lies in the future.
        Assert.All(before, win => Assert.True(win.Won >= 30 * win.Staked && win.Time <= now));

        // What is new stands in front of what was there.
        var come = Array.IndexOf(after, before[0]);
        // A quarter of an hour brings at least one new win. The old list must then follow whole
        // and in its old order, so a player who looks again sees no history change.
        Assert.InRange(come, 1, 30);
        Assert.Equal(before, after[come..]);
        Assert.Equal(after.OrderByDescending(win => win.Time), after);
        // Nobody asked for a day, yet the newest win is less than two hours old: the time between
        // is made up for on asking.
        Assert.True(guests.Latest(now.AddDays(1), 20, 30)[0].Time > now.AddHours(22));
    }

    [Fact]
    public async Task TheDevelopmentHarnessPlaysTheSameMachines()
    {
        using var server = LocalServerTests.Start(options => options with { Developer = true });
        using var http = new HttpClient();
        // The harness takes a form with one field, "data", which holds the JSON of the command;
        // nobody signs in, and the path names machine and command.
        async Task<string> Ask(string command, object? data)
        {
            using var form = new FormUrlEncodedContent([new("data", JsonSerializer.Serialize(data, WebCodec.Json))]);
            using var answer = await http.PostAsync($"{server.Address}game/prairie_wolf/{command}/77", form);
            return await answer.EnsureSuccessStatusCode().Content.ReadAsStringAsync();
        }
        Assert.Equal(25, SlotJson.Read<SlotRuleData>(await Ask("info", null)).MaxBetLine);
        // The exact text matters here: unset parts are written as null and not left out.
        Assert.Equal("""{"betPerLine":0,"rev":0,"buyFreeSpins":0,"intParams":null,"cheatKey":{"wild":null,"window":null,"jackpot":null}}""",
            SlotJson.Write(new CheatSpinData { cheatKey = new() }));
        // Symbol 9 stands on the first, third and fifth reel, which starts the free game. The
        // stake is 2000 on 25 lines, 50,000.
        int[][] window = [[9, 4, 5], [4, 5, 6], [9, 6, 7], [4, 5, 6], [9, 4, 5]];
        var round = SlotJson.Read<SlotResultData>(await Ask("spin",
            new CheatSpinData { betPerLine = 2000, rev = 1, cheatKey = new() { window = [window] } }));
        Assert.Equal((GAME_TYPE_FREE_BASIC, 50_000L), (round.slotState!.nextSubGameKey, round.slotState.totalBet));
        // A separate request finds the free game still waiting, so the state outlives the call.
        Assert.Equal(GAME_TYPE_FREE_BASIC, SlotJson.Read<SlotRuleData>(await Ask("info", null)).slotState!.nextSubGameKey);
    }
}
