/*
 * Builds one seat of a classic table from a layout plan and keeps its marks in step with the game.
 * Registry signals for this seat fill it through InitPlayerInfo or empty it through Reset. The
 * table calls in bets, losses and turns from outside, and a changed state is drawn by
 * DisplayPlayareaState. BreakTime clears what belongs to one hand and keeps the player; Reset
 * builds on it and removes him too.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Tables.Classic;

/// <summary>A seat of a classic table: his hand with its name, his bets, and how his hand went.</summary>
/// <remarks>It follows the seat registry by itself.</remarks>
public sealed class Playarea : TableSeat
{
    /// <summary>
    /// How far the plate and the interface move down for a turn or for the player's own win.
    /// </summary>
    private const float Sink = 6;

    // The light behind a winner's face.
    private static readonly Dictionary<PlayareaState, Color> Winners = new()
    {
        [PlayareaState.Winner_high] = new(180 / 255f, 120 / 255f, 15 / 255f),
        [PlayareaState.Winner_middle] = new(152 / 255f, 0, 69 / 255f),
        [PlayareaState.Winner_low] = new(23 / 255f, 22 / 255f, 53 / 255f),
    };

    private readonly SeatMade made;
    private readonly SeatMark go_selecting = new("go_selecting", "ingame_mark_selecting", "sky");
    private readonly Sprite lost = new("plate-dark") { Name = "lost", Size = new(164, 38), Active = false };
    private readonly Label tf_lost = new()
    {
        Name = "tf_lost", FontSize = 24, Weight = Weight.Black, Color = Ramp.Ruby.Tint, Fit = true, Size = new(146, 34),
    };

    /// <param name="index">The screen seat; 0 is the player's own.</param>
    /// <param name="deck">Where cards come from.</param>
    /// <param name="pot">Where chips go.</param>
    /// <param name="cards">Places and width of a full hand.</param>
    public Playarea(int index, Node deck, Node pot, (int Places, float Width) cards)
        : this(index, index == 0 ? PlayareaPlan.Own : PlayareaPlan.Other(right: index > 2), deck, pot, cards)
    {
    }

    private Playarea(int index, PlayareaPlan plan, Node deck, Node pot, (int Places, float Width) cards)
        : base(index, plan, pot)
    {
        Name = $"playarea{index + 1}";
        // The hand is placed by the centre of its first card, while the plan gives a point at some
        // share of its whole width. With cards 60 wide, a hand of 200 and a share of 0.5, the
        // first centre lies 30 - 100 = -70 from that point. The offset is in the hand's own units,
        // hence the scaling below.
        var middleOfFirst = HandObject.CARD_WIDTH / 2 - plan.Hand.Share * cards.Width;
        hand = Add(new HandObject(deck, cards.Places, cards.Width)
        {
            Name = "hand", Order = OrderOfHand, Centred = own,
            Scale = new(plan.HandScale), Position = plan.Hand.Place + new Vector2(middleOfFirst * plan.HandScale, 0),
        });
        made = new(plan.Made.Size, plan.Made.Font) { Position = plan.Made.Place };
        lost.Add(tf_lost);
        nums.Position = plan.Nums;
        tf_waitExit.Position = plan.Exit;
        go_wait.Position = plan.Wait;
        over.Children.Add([nums, made]);
        // Marks handed over together share one SeatRow.
        Row(plan.Roles, 0, new IconJackpot(index), new ViewBoss(index), spr_master);
        Row(plan.News, plan.Inward, new ViewBlindBetting(index), go_selecting, allin, allin_out, sidebet, limitbet);
        Row(plan.Deeds, plan.Inward, viewBet, lost);
        over.Children.Add([tf_waitExit, go_wait, spr_membership]);

        var seats = PlayerInfoManager.GetInstance();
        foreach (var news in new[] { seats.OnAdd, seats.OnUpdate })
            Listen(news, change =>
            {
                if (change.Seat == index) InitPlayerInfo(change.Player);
            });
        Listen(seats.OnRemove, change =>
        {
            if (change.Seat == index) Reset();
        });
    }

    public HandObject hand { get; }

    /// <summary>How many cards the player exchanged in each round of Baduki.</summary>
    public PlayareaNums nums { get; } = new();

    /// <summary>The game counts exchanges.</summary>
    public bool ShowsNums { get; init; }

    public void ResetPlayareaState() => InitPlayareaState(PlayareaState.None);

    /// <inheritdoc cref="SeatMade.DisplayMade"/>
    public void DisplayMade(GameType gameType, int hand, IReadOnlyList<CardType> hand_cards) =>
        made.DisplayMade(gameType, hand, hand_cards);

    public void ResetMade() => made.ResetMade();

    /// <summary>Shows what a bet left the player with.</summary>
    public void InitBettingResult(BettingType select, long money, long bet_money, int sideBetting, int limitBetting, bool useSound)
    {
        tf_gold.Show(money);
        DisplayBettingMoney(bet_money);
        var broke = money < 1;
        // allin.Active is read before it is set further down. The bet that empties the purse
        // therefore gets the all-in voice, and a later call with the mark already up gets the
        // voice of its own bet type.
        if (useSound && Player is { } player)
            Sounds.PlayVoiceAddressable(player.Voice, broke && !allin.Active ? "ALLIN" : SoundManager.GetBettingFile(select));
        // Giving up without money goes to AllInOut and does not raise the all-in mark here.
        if (broke && select == BettingType.Die) AllInOut(useSound);
        else if (broke)
        {
            if (useSound && !allin.Active) Sounds.PlaySFXAddressable("Table_AllIn");
            allin_out.Active = false;
            allin.Active = true;
            // Decided just when the player is broke, whereas the limit mark below is set after any
            // bet.
            sidebet.Active = sideBetting > 0;
        }
        limitbet.Active = limitBetting > 0;
    }

    /// <summary>What the player has lost in this hand; a winner reads his amount over the pot.</summary>
    public void ShowLoss(long money)
    {
        tf_lost.Text = StringUtil.ParseMoney(money);
        lost.Active = true;
        lost.Scale = new(0.7f);
        lost.ScaleTo(1, 0.3).With(Ease.OutBack);
    }

    /// <summary>
    /// Amounts below 1 give an empty text instead of a zero.
    /// </summary>
    public void DisplayBettingMoney(long betMoney) => viewBet.Money = betMoney >= 1 ? StringUtil.ParseMoney(betMoney) : "";

    /// <summary>Between two hands: only the player stays.</summary>
    public void BreakTime()
    {
        tf_waitExit.Active = go_wait.Active = go_selecting.Active = false;
        ResetPlayareaState();
        ResetMade();
        ResetBettingResult();
        Fold(false);
        lost.Active = false;
        viewBet.Close();
    }

    /// <summary>The seat is empty.</summary>
    public void Reset()
    {
        // BreakTime runs while the player is still seated; after that he is removed, and the bet
        // view and exchange counts are reset.
        BreakTime();
        Seat(null);
        viewBet.Reset();
        nums.Reset();
    }

    public void Selecting(bool isSelecting) => go_selecting.Active = isSelecting;

    protected override void ShowState(PlayerState state)
    {
        // The base goes first, because go_wait is read right after it: a seat that waits shows no
        // exchange counts.
        base.ShowState(state);
        nums.Active = ShowsNums && !go_wait.Active;
    }

    protected override void DisplayPlayareaState()
    {
        bool turn = State == PlayareaState.Turn, won = Winners.TryGetValue(State, out var light);
        // A failed lookup leaves a default colour in light, so null is passed to say that there is
        // none.
        Light(turn, won ? light : null);
        made.Win(won ? State : null);
        if (won)
        {
            // A winner's bet and betting marks are cleared away.
            viewBet.Close();
            ResetBettingResult();
        }
        // Read as turn, or won and own. A turn sinks any seat by 6, a win sinks the player's own
        // seat, and another seat's win brings it back to 0.
        var sink = turn || won && own ? -Sink : 0;
        foreach (var part in new[] { plate, ui })
        {
            // Ends a move still under way, so that two tweens don't pull the same part to
            // different heights.
            part.CancelTweens();
            part.MoveYTo(sink, 0.2).With(Ease.OutQuad);
        }
    }

    private void InitPlayerInfo(PlayerInfo player)
    {
        Seat(player);
        nums.Active = ShowsNums;
        // Takes the bet from the registry's data, so an update also restores the amount shown.
        DisplayBettingMoney(player.BetMoney);
    }

    private void Row((float Room, Vector2 Place) at, int side, params Node[] marks) =>
        over.Add(new SeatRow(at.Room, side) { Position = at.Place }).Children.Add(marks);
}
