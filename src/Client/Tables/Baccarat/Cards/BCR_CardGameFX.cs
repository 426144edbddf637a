/*
 * Raises the signals that tell the table how a round ended, and shows the ribbons, tags and crown
 * that go with them. Each BaccaratGame message resets or marks the hands; a live result comes
 * through Manager.OnGameResult, which raises the winners, then the bets of the seats, then the
 * highest bet. This view hears its own signals: RaiseWinners raises OnPW, OnTie or OnBW, and the
 * listener set in the constructor calls Announce. The signals live in a service of the current
 * app, where raisers and listeners meet.
 */
using Area = Shared.BaccaratBettingType;
using Step = Shared.BaccaratGameStep;

namespace Client.Tables.Baccarat;

/// <summary>Shows what a round means: pairs, naturals and the winner, and tells coins, areas and seats what comes of it.</summary>
public sealed class BCR_CardGameFX : BaccaratView
{
    private const double TW_SPEED = 0.4, TW_HIDDEN = BCR_AnimHidden.Length;
    private const float Forward = -50, WinnerY = BaccaratLayout.HandY + 66, BelowTheHands = -90;

    private readonly Side player, banker;
    private readonly Node fx_pw, fx_tie, fx_bw;
    private readonly FxMaxwin fx_max = new() { Active = false, Order = BaccaratTable.BannerOrder, Y = BelowTheHands };

    public BCR_CardGameFX(BCR_CardGame cards)
    {
        Name = "fx";
        player = new(cards.handPlayer, Step.OPEN_PLAYER_2ND, "fx_pp", "P.PAIR", "sky");
        banker = new(cards.handBanker, Step.OPEN_BANKER_2ND, "fx_bp", "B.PAIR", "ruby");
        fx_pw = Add(new FxWinner("fx_pw", "sky", "PLAYER WIN") { Position = new(-BaccaratLayout.HandX, WinnerY) });
        fx_bw = Add(new FxWinner("fx_bw", "ruby", "BANKER WIN") { Position = new(BaccaratLayout.HandX, WinnerY) });
        fx_tie = Add(new FxWinner("fx_tie", "jade", "TIE") { Y = BaccaratLayout.StripY - 2 });
        Add(fx_max);

        Listen(Manager.OnBaccaratGame, OnBaccaratGame);
        Listen(Manager.OnGameResult, end => OnGameResult(end.Cell.Result));
        Listen(OnPW, () => Announce(fx_pw, "BACCART_RESULT_WIN"));
        Listen(OnBW, () => Announce(fx_bw, "BACCART_RESULT_WIN"));
        Listen(OnTie, () => Announce(fx_tie, "BACCART_RESULT_TIE"));
        Listen(OnShowPP, () => ShowPair(player));
        Listen(OnShowBP, () => ShowPair(banker));
        // The crown stays on if another seat is raised after the player's; Reset takes it off.
        Listen(OnShowMaxwin, seat => fx_max.Active |= seat == Data.mySeatIndex);
        Listen(OnReset, Reset);
    }

    /// <summary>An area has won: first the winner's, then those of the pairs.</summary>
    public static Signal OnPP => Events.Won[(int)Area.PP];
    public static Signal OnPW => Events.Won[(int)Area.PW];
    public static Signal OnTie => Events.Won[(int)Area.TIE];
    public static Signal OnBW => Events.Won[(int)Area.BW];
    public static Signal OnBP => Events.Won[(int)Area.BP];

    /// <summary>A side's first two cards have turned out to be a pair.</summary>
    public static Signal OnShowPP => Events.ShowPP;
    public static Signal OnShowBP => Events.ShowBP;

    /// <summary>The highest bet allowed has won at this seat.</summary>
    public static Signal<int> OnShowMaxwin => Events.ShowMaxwin;

    public static Signal OnReset => Events.Reset;

    /// <summary>One bet is settled.</summary>
    public static Signal<(int Seat, Area Area, long Stake, long Returned)> OnResultBetAreaCoin => Events.ResultBetAreaCoin;

    /// <summary>All bets of a seat are settled; the change is the server's.</summary>
    public static Signal<(int Seat, long Change)> OnResultCoin => Events.ResultCoin;

    private static Signals Events => App.Current.Service<Signals>();

    /// <summary>
    /// A view shown again starts without the marks of the round it last saw. The signal reaches all
    /// listeners of OnReset, not just this view.
    /// </summary>
    protected override void OnShow() => OnReset.Raise();

    private void OnBaccaratGame(BaccaratGame game)
    {
        // The order of the Step values matters here and in Mark: up to NO_MORE_BET each message
        // clears what is left of the last round.
        if (game.Step <= Step.NO_MORE_BET) OnReset.Raise();
        Mark(player, game.Step, game.PlayerCards, OnShowPP);
        Mark(banker, game.Step, game.BankerCards, OnShowBP);
        // In a live GAMERESULT the ribbons are left alone here, as OnGameResult announces the
        // winner.
        if (game.Step != Step.GAMERESULT) Result(null);
        // Who enters during the result sees the winner, but no coins move for him.
        else if (Manager.isLockGameEvent && BCR_GameManager.ResultOf(game) is { } result) RaiseWinners(result);
    }

    private void Mark(Side side, Step step, CardType[] cards, Signal onPair)
    {
        if (step < side.Revealed || cards.Length < 2) return;
        var pair = BaccaratResult.IsPair(cards);
        // A natural counts by the first two cards, so a third one is left out: 4, 3 and 2 make 7
        // here, not 9.
        var point = BaccaratResult.PointOf(cards[..2]);
        // Once the revealing step is past there is nothing to wait for, so the marks are set at
        // once and without sound.
        if (step > side.Revealed)
        {
            side.Pair.Active = pair;
            side.Natural.Active = point >= BaccaratResult.Natural;
            return;
        }
        // In the revealing step BCR_CardGame is peeling the second card, so pair, natural and sum
        // wait until its face is seen.
        After(TW_HIDDEN, () =>
        {
            if (pair) onPair.Raise();
            side.Natural.Active = point >= BaccaratResult.Natural;
            if (side.Natural.Active) Sound("BACCART_COMPLETE_NATURAL");
            side.Hand.viewCardSum.Flash(point);
        });
    }

    private static void ShowPair(Side side)
    {
        side.Pair.Active = true;
        Sound("BACCART_COMPLETE_PAIR");
    }

    private void Reset()
    {
        // Marks that are still due belong to the round that has ended.
        StopRoutines();
        player.Pair.Active = banker.Pair.Active = player.Natural.Active = banker.Natural.Active = fx_max.Active = false;
        Result(null);
    }

    private void Announce(Node winner, string sound)
    {
        Result(winner);
        Sound(sound);
    }

    private void Result(Node? winner)
    {
        // The three nodes are never null, so Result(null) turns all ribbons off and puts both
        // hands back, undarkened.
        fx_pw.Active = winner == fx_pw;
        fx_tie.Active = winner == fx_tie;
        fx_bw.Active = winner == fx_bw;
        // If the player's side wins, its hand moves to Forward and the banker's darkens. A tie
        // passes false for both, so both stay light and in place.
        Place(player.Hand, fx_pw.Active, fx_bw.Active);
        Place(banker.Hand, fx_bw.Active, fx_pw.Active);

        static void Place(BCR_HandBase hand, bool won, bool lost)
        {
            hand.SetDark(lost);
            // A forward move still running would go on changing Y after it is set to 0.
            hand.go.CancelTweens();
            if (won) hand.go.MoveYTo(Forward, TW_SPEED).With(Ease.OutQuart);
            else hand.go.Y = 0;
        }
    }

    private static void OnGameResult(BaccaratResult result)
    {
        RaiseWinners(result);
        ResultBetData(result);
        if (Players.Seated.FirstOrDefault(seat => seat.MaxBets.Any(result.Wins)) is { } first) OnShowMaxwin.Raise(first.SeatIndex);
    }

    private static void RaiseWinners(BaccaratResult result)
    {
        Events.Won[(int)result.Winner].Raise();
        // These speak of winning areas. The pair tags on the cards hang on OnShowPP and OnShowBP,
        // raised when the second card is revealed.
        if (result.PlayerPair) OnPP.Raise();
        if (result.BankerPair) OnBP.Raise();
    }

    private static void ResultBetData(BaccaratResult result)
    {
        foreach (var seat in Players.Seated.Where(seat => seat.PrevBetCoin != 0))
        {
            // The areas of a seat come before its OnResultCoin. ViewBetAreaInfo takes a return
            // below the stake as lost, so a won bet must return at least its stake.
            foreach (var (area, stake) in seat.Betting.Where(bet => bet.Value != 0))
                OnResultBetAreaCoin.Raise((seat.SeatIndex, area, stake, result.Pay(area, stake, Data.rule)));
            OnResultCoin.Raise((seat.SeatIndex, seat.ChangedCoin));
        }
    }

    /// <summary>A hand with the marks on its cards.</summary>
    /// <param name="revealed">The step in which its second card is revealed.</param>
    private sealed class Side(BCR_HandBase hand, Step revealed, string pairName, string pairText, string ramp)
    {
        public BCR_HandBase Hand { get; } = hand;
        public Step Revealed => revealed;
        /// <summary>
        /// Both tags sit in the hand's Marks row inside go, so they move forward with the winning
        /// cards.
        /// </summary>
        public Tag Pair { get; } = hand.Marks.Add(new Tag(pairName, ramp, pairText, new(78, 24)) { Active = false });
        public Tag Natural { get; } = hand.Marks.Add(new Tag("fx_natural", "gold", "NATURAL", new(96, 24)) { Active = false });
    }

    private sealed class Signals
    {
        /// <summary>
        /// Indexed by the value of Area, so the five areas must have the values 0 to 4; a greater
        /// one would be out of range.
        /// </summary>
        public Signal[] Won { get; } = [new(), new(), new(), new(), new()];
        public Signal ShowPP { get; } = new();
        public Signal ShowBP { get; } = new();
        public Signal<int> ShowMaxwin { get; } = new();
        public Signal Reset { get; } = new();
        public Signal<(int, Area, long, long)> ResultBetAreaCoin { get; } = new();
        public Signal<(int, long)> ResultCoin { get; } = new();
    }
}
