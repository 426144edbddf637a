/*
 * Checks how the card tables turn server data into what is shown: betting buttons, hands, seats,
 * pot shares and chip stacks, and when a stalled action queue is reported. The rules are called
 * directly and mostly compared as joined text, while hands hang under the root of an App whose
 * time StepFor moves on. Seats and pots need InitTableIndex first, because positions are counted
 * from the seat given there.
 */
using Client.Net;
using Client.Tables;
using static Shared.BettingType;

namespace Tests;

/// <summary>What the screens of the card tables make of what the server says.</summary>
public sealed class TableRulesTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of the class for each case, so no case sees the hands of
    /// another.
    /// </summary>
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The order decides the sequence and allowed only filters it: 6 is allowed in the first row
    /// but missing from its order, so it is not shown. The entry 9 brings both Full and Max in the
    /// second row, and nothing in the first, where 8 and 9 are not allowed. The entry x is skipped.
    /// </summary>
    [Theory]
    [InlineData("1,7,3,2,5,4,9", "1,2,3,4,5,6,7", "Die Seed Double Call Quarter Half")]
    [InlineData("1,2,9", "1,2,3,4,5,6,7,8,9", "Die Call Full Max")]
    [InlineData("1,x,2", "1,2", "Die Call")]
    public void TheBettingBarKeepsThePlayersOrder(string order, string allowed, string shown) =>
        Assert.Equal(shown, string.Join(' ', UIBettingList.InitData(order, [.. allowed.Split(',').Select(Enum.Parse<BettingType>)])));

    [Fact]
    public void AtHoldemARaiseThatCostsNoMoreThanACallIsLeftOut()
    {
        var offer = new Dictionary<BettingType, long>
        {
            [Call] = 300, [BettingType.Half] = 300, [Quarter] = 150, [BettingType.Double] = 600, [HoldemFree] = 300, [Die] = 0,
        };
        // Half at the price of the call and Double at twice that price drop out, while Quarter at
        // 150 stays.
        Assert.Equal([Call, Quarter, HoldemFree, Die], UIBettingList.WithoutDoubles(offer).Keys);
        // When the call costs nothing, nothing is taken away, although Half is no dearer than
        // Call.
        offer = new() { [Call] = 0, [Check] = 0, [BettingType.Half] = 0 };
        Assert.Equal(offer, UIBettingList.WithoutDoubles(offer));
    }

    [Theory]
    [InlineData(GameType.Poker7, "SK HA* D3 C9* S2*", "HA C9 SK D3 S2")]
    [InlineData(GameType.Baduki, "SK HA D3 C9", "HA D3 C9 SK")]
    public void CardsLieInTheOrderOfTheirGame(GameType game, string came, string shown)
    {
        // A star marks a card that lies face down.
        var cards = came.Split(' ')
            .Select(card => new CardInfo { Card = Enum.Parse<CardType>(card.TrimEnd('*')), Open = !card.EndsWith('*') });
        // Poker7 puts two hidden cards first, then the open ones, then the last hidden one: HA C9,
        // SK D3, S2. The Baduki cards run from the ace up to the king.
        Assert.Equal(shown, string.Join(' ', HandData.PositionFilter(cards, game).Select(card => card.Card)));
    }

    [Fact]
    public void AHandGetsItsFacesWithoutDealingAnew()
    {
        var hand = app.Root.Add(new HandObject(app.Root.Add(new Node()), 4, 290));
        hand.SetcardDataListQuick([.. Enumerable.Repeat(new CardInfo(), 4)]);
        var cards = hand.All<CardObject>().ToList();
        Assert.Equal([CardType.Unknown1, CardType.Unknown2, CardType.Unknown3, CardType.Unknown4], hand.data.list);
        CardType[] faces = [CardType.HA, CardType.D3, CardType.C9, CardType.SK];
        hand.SetCardDataList([.. faces.Select(card => new CardInfo { Card = card, Open = true })]);
        Assert.Equal(faces, hand.data.list);
        // The card objects must be the same ones; new ones would mean the hand had been dealt
        // again.
        Assert.Equal(cards, hand.All<CardObject>());
        Assert.All(cards, card => Assert.True(card.isFront));

        hand.data.Die();
        hand.SetCardDataList([]);
        Assert.Equal(faces, hand.data.list);
    }

    [Fact]
    public void ADealtCardTurnsWhereItLandsThoughTheNextOneFollowsInItsFlight()
    {
        var hand = app.Root.Add(new HandObject(app.Root.Add(new Node()), 4, 290));
        CardInfo[] cards = [new() { Card = CardType.HA, Open = true }, new() { Card = CardType.D3, Open = true }];
        hand.SetCardDataList(cards[..1]);
        // No time has passed, so the first card is still in flight. At 0.4 s neither may have
        // turned; by 1.1 s both must have gone from 180 to 0.
        hand.SetCardDataList(cards);
        app.StepFor(0.4);
        Assert.All(hand.All<CardObject>(), card => Assert.Equal(180, card.rotate));
        app.StepFor(0.7);
        Assert.All(hand.All<CardObject>(), card => Assert.Equal(0, card.rotate));
    }

    /// <summary>
    /// Results that are given are paid as they stand. Without them the pot is split evenly and the
    /// remainder dropped, 501 giving 250 each. A sole winner takes all 500, though his result says
    /// 450.
    /// </summary>
    [Theory]
    [InlineData(500, "300 200", "0:300 1:200")]
    [InlineData(501, "0 0", "0:250 1:250")]
    [InlineData(500, "450", "0:500")]
    public void ThePotGoesToItsWinners(long pot, string results, string shares)
    {
        GameServerData.GetInstance().InitTableIndex(0, 5);
        var winners = results.Split(' ')
            .Select((money, seat) => new PlayerInfo { TableIdx = seat, PlayerId = $"{seat}", ResultMoney = long.Parse(money) }).ToArray();
        PlayerInfoManager.GetInstance().UpdatePlayerInfos(winners, 0);
        var end = new GS2C_NOTI_GAME_END
        {
            PotMoney = pot, Winners = [.. winners.Select(player => player.PlayerId!)],
            PlayerInfos = [.. winners, new() { TableIdx = 2, PlayerId = "2" }],
        };
        Assert.Equal(shares, string.Join(' ', PopResultChips.Share(end).Select(share => $"{share.Key}:{share.Value}")));
    }

    /// <summary>
    /// A stack is a power of ten and its digit, highest first, zeros left out: 30,205 is 3 of 10^4,
    /// 2 of 10^2 and 5 of 10^0.
    /// </summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(30_205, "4x3 2x2 0x5")]
    [InlineData(10_000_000_000_005, "13x1 0x5")]
    public void MoneyLiesInStacksOfChips(long amount, string stacks) =>
        Assert.Equal(stacks, string.Join(' ', ChipObject.Split(amount).Select(digit => $"{digit.Power}x{digit.Count}")));

    [Fact]
    public void PlayersAreSeatedAsTheServerSaysAndPlayFromTheBossOn()
    {
        var seats = PlayerInfoManager.GetInstance();
        GameServerData.GetInstance().InitTableIndex(3, 5);
        var heard = new List<string>();
        seats.OnAdd.Listen(change => heard.Add($"+{change.Player.PlayerId}"));
        seats.OnUpdate.Listen(change => heard.Add($"={change.Player.PlayerId}"));
        seats.OnRemove.Listen(change => heard.Add($"-{change.Player.PlayerId}"));
        PlayerInfo Player(int seat) => new() { TableIdx = seat, PlayerId = $"p{seat}" };
        seats.UpdatePlayerInfos([Player(3), Player(0), Player(1), Player(-1)], 0);
        GameServerData.GetInstance().id_boss = "p0";
        // Positions count from seat 3 round five seats: p0 is (0 - 3 + 5) % 5 = 2, p1 is 3 and p3
        // is 0. The list starts at the boss, p0; the player with seat -1 is not seated.
        Assert.Equal([2, 3, 0], seats.GetPlayindexList());
        seats.UpdatePlayerInfos([Player(4), Player(3)], 0);
        // Players missing from the second list are removed before p4 is added and p3 updated.
        Assert.Equal(["+p3", "+p0", "+p1", "-p0", "-p1", "+p4", "=p3"], heard);
    }

    [Fact]
    public void AQueueThatStandsStillIsReportedOnce()
    {
        using var game = new Played(keepsAccounts: true).SignIn();
        var log = Path.Combine(game.App.Data!, "usage.log");
        int Reports() => File.Exists(log) ? File.ReadLines(log).Count(line => line.Contains("QueueError")) : 0;
        var queue = game.App.Root.Add(new StepQueue());
        game.Do(() => game.App.Root.Add(new ActionQueueObserver(queue)));
        // With its whole history a report is one of the longest requests.
        for (var step = 0; step < ActionQueueObserver.MAX_HISTORY_SIZE; step++) queue.Add(() => { });
        game.For(0.1);
        queue.AddPause(10);
        queue.Add(() => { });
        game.For(14);
        Assert.Equal(0, Reports());
        // The pause of 10 s ended without a report. Now 39 s pass inside one of 40 s, so the queue
        // still stands when the single line is counted.
        queue.AddPause(40);
        game.For(39);
        Assert.Equal(1, Reports());
    }
}
