/*
 * Plays the server's part for a Hold'em table. OnShow notes the player, game and channel, builds
 * the table and half a second later dispatches a made-up GS2C_ENTER_GAME that seats People. The
 * buttons then deal from the shared DeckManager. The field hands remembers each seat's cards for
 * opening them, for pointing out the best five and for handing them to the deck's Discard at the
 * next deal. The table and chips exist only from OnShow on, so the rows reach them through
 * lambdas.
 */
using Client.Net;
using Client.Tables;
using Client.Tables.Holdem;

namespace Client.DevScenes.Tables.Holdem;

/// <summary>A table of Hold'em without a server: deals from a deck of its own, and shows the parts that no hand reaches.</summary>
public sealed class TestInGameHoldem : TableDevScene
{
    private readonly HD_BigBlind tower = new() { Order = 100, X = 300 };
    private readonly Node still = new("still") { Order = 100, Y = 60 };
    private Dictionary<int, CardType[]> hands = [];
    private SceneInGameHoldem table = null!;
    private HD_Chips chips = null!;

    // There stand the blinds.
    protected override float Above => 28;

    protected override IEnumerable<DevRow> Rows()
    {
        yield return new("btn_deal", "Deal", () => Deal("N"));
        yield return new("btn_choice", "Deal with a choice", () => Deal("C"));
        yield return new("btn_made", "Point out a hand", PointOut);
        // Skip(1) leaves out seat 0, the player, because Deal fills the dictionary in the order of
        // the seats. Before the first deal nothing is left to open.
        yield return new("btn_open", "Open", () =>
            Run(table.cards.CardOpenOtherUsers_Edit(hands.Skip(1).Select(at => (at.Key, at.Value)))));
        yield return new("btn_chips", "Seat chips", () => chips.StartBet(People));
        yield return new("btn_tower", "Raise tower", () => tower.SetData(200, 30_000, 200));
        yield return new("btn_still", "Chips' picture", () => Picture(30_205));
    }

    /// <summary>
    /// Built anew at each use, with equal values: seat 2 has the id 23 and 37,035 in money.
    /// </summary>
    private static PlayerInfo[] People =>
    [
        .. Enumerable.Range(0, HD_PlayerControl.MAX).Select(seat => new PlayerInfo
        {
            TableIdx = seat, PlayerId = $"{21 + seat}", Nickname = $"손님{seat + 1}", Avatar = $"AVT0{seat}", Money = 12_345 * (seat + 1),
        }),
    ];

    protected override void OnShow()
    {
        PlayAs(People[0].PlayerId!);
        TableSamples.Choose(GameType.Holdem, "CHD100");
        table = View.Add(new SceneInGameHoldem());
        chips = table.Add(new HD_Chips(table.players, table.viewPot.ChipRoot) { Order = 90 });
        table.Children.Add([tower, still]);
        tower.freeBetAction = Picture;
        After(0.5, () => GameServerIO.GetInstance().DispatchEvent(new GS2C_ENTER_GAME
        {
            GameRoomInfo =
                new() { ChannelId = "CHD100", GameType = GameType.Holdem, MaxPlayerCnt = People.Length, LoungeGameOptions = "N" },
            GameStep = (int)HoldemGameStep.BreakTime,
            PlayerInfos = People,
        }));
    }

    // By the rule of choice everybody gets three cards, and the player has 20 seconds to throw one away.
    private void Deal(string rule)
    {
        var deck = DeckManager.GetInstance();
        // The cards of the last deal go to Discard before new ones are popped; on the first deal
        // there are none.
        foreach (var card in hands.Values.SelectMany(hand => hand)) deck.Discard(card);
        var cards = rule == "C" ? 3 : 2;
        hands = People.ToDictionary(player => player.TableIdx, _ => Enumerable.Range(0, cards).Select(_ => deck.Pop()).ToArray());
        var state = GameServerData.GetInstance();
        state.hdRule = rule;
        state.game_step = (int)(rule == "C" ? HoldemGameStep.Choice : HoldemGameStep.Start);
        // Limit times count in milliseconds from the server's clock, so 20,000 makes the 20
        // seconds.
        PlayerInfoManager.GetInstance().Change(0, player => player with { LimitTime = state.time_server + 20_000 });
        table.BreakTime();
        table.cards.StartCardDealing_Edit(hands);
    }

    // The best five of the player's cards and a board that lies there at once.
    private void PointOut()
    {
        // Needs cards in hands[0], so a plain deal comes first if there was none. That gives the
        // player two cards to join with the board; after a deal with a choice there are three.
        if (hands.Count == 0) Deal("N");
        var deck = DeckManager.GetInstance();
        CardType[] board = [.. Enumerable.Range(0, HD_CommunityCards.MAX).Select(_ => deck.Pop())];
        table.cards.communityCards.CardFastDraw(board);
        table.cards.MadeCardSelect(0, HoldemRank.HandCards([.. hands[0], .. board]));
        // Only the board is given up here; the seats' cards stay in hands until the next deal.
        foreach (var card in board) deck.Discard(card);
    }

    /// <summary>
    /// Serves both the button and the tower's freeBetAction. The old picture is cleared, so one
    /// stands at a time, and Init sets the amount before Rendering is asked for the picture.
    /// </summary>
    private void Picture(long amount)
    {
        RenderViewChips.GetInstance().Init(amount);
        still.Clear();
        still.Add(RenderViewChips.GetInstance().Rendering());
    }
}
