using System.Numerics;

namespace Client.Tables;

/// <summary>A seat of a classic table: who sits there with what money, his cards, his bets, and how his hand went.</summary>
/// <remarks>It follows the seat registry by itself. Its origin is the upper left corner of a drawing of 290 x 140; seats at the right are mirrored. The own seat is larger.</remarks>
public sealed class Playarea : Node
{
    private const float DrawingWidth = 290, OthersCards = 0.5f;
    private const int OrderOfHand = 10, OrderOfChips = 25, OrderOfMarks = 30;
    private const double MyTurnDelay = 0.2;

    // The light behind a winner's face.
    private static readonly Dictionary<PlayareaState, Color> Winners = new()
    {
        [PlayareaState.Winner_high] = new(180 / 255f, 120 / 255f, 15 / 255f),
        [PlayareaState.Winner_middle] = new(152 / 255f, 0, 69 / 255f),
        [PlayareaState.Winner_low] = new(23 / 255f, 22 / 255f, 53 / 255f),
    };

    private readonly bool own, right;
    private readonly Node place = new("place") { Active = false }, go = new("go") { Active = false }, ui = new("ui") { Order = 1 }, over = new("over") { Order = OrderOfMarks };
    private readonly Sprite spr_turn = new("glow:gold") { Name = "spr_turn", Active = false }, panel_bg = new("plate-dark") { Name = "panel_bg" }, panel_on = new("plate-turn") { Name = "panel_on", Active = false };
    private readonly SeatProfile profile;
    private readonly SeatMade made;
    private readonly Label tf_name = new() { Name = "tf_name", Markup = false, Fit = true };
    private readonly SeatMoney tf_gold = new();
    private readonly TurnTimebar timebar;
    private readonly SeatMark tf_waitExit = new("tf_waitExit", "ingame_mark_exit", "steel"), go_wait = new("go_wait", "ingame_mark_wait", "navy"), go_selecting = new("go_selecting", "ingame_mark_selecting", "sky");
    private readonly SeatMark allin = new("allin", "ingame_mark_allin", "ruby"), allin_out = new("allin_out", "ingame_mark_bust", "steel"), sidebet = new("sidebet", "ingame_mark_side", "violet"), limitbet = new("limitbet", "ingame_mark_limit", "orange");
    private long time_state;

    /// <param name="index">The screen seat; 0 is the player's own.</param>
    /// <param name="deck">Where cards come from.</param>
    /// <param name="pot">Where chips go.</param>
    /// <param name="cards">Places and width of a full hand.</param>
    public Playarea(int index, Node deck, Node pot, (int Places, float Width) cards)
    {
        this.index = index;
        (own, right) = (index == 0, index > 2);
        Name = $"playarea{index + 1}";
        hand = new(deck, cards.Places, cards.Width) { Name = "hand", Order = OrderOfHand, Scale = new(own ? 1 : OthersCards), Centred = own };
        float width = cards.Width * hand.Scale.X, first = HandObject.CARD_WIDTH / 2 * hand.Scale.X;
        float radius = own ? 45 : 37;
        profile = new(radius, own ? new(176, 24) : new(right ? -200 : 200, -27));
        timebar = new(own ? new(130, 8) : new(168, 6), "ETC_Time", own ? 1 : 0.4f);
        made = own ? new(new(224, 34), 21) { Position = new(569, -359) } : new(new(160, 28), 15) { Position = new(right ? 108 : 182, -66) };
        viewBet = new(right) { Name = "viewBet" };
        nums = new(own || !right ? 1 : -1) { Active = false };
        chipThrow = new(pot) { Name = "chipThrow", Order = OrderOfChips };
        Add(place);
        place.Add(new Sprite("well") { Size = new(2 * radius) });
        place.Add(new Sprite("icon/seat") { Size = new(radius), Alpha = 0.35f });
        Add(go);
        go.Children.Add([spr_turn, panel_bg, panel_on, ui]);
        ui.Children.Add([tf_name, tf_gold, timebar]);
        go.Add(profile);
        Add(hand);
        Add(chipThrow);
        Add(over);
        over.Children.Add([nums, made, viewBet, tf_waitExit, go_wait, go_selecting, allin, allin_out, sidebet, limitbet, spr_master, spr_boss, spr_blind, spr_membership, icon_jackpot]);
        if (own) PlaceOwn();
        else PlaceOther();
        hand.Position = own ? new(404 + (330 - width) / 2 + first, -470) : new(right ? 190 - width + first : 100 + first, -42);
        place.Position = profile.Position;
        (panel_on.Size, panel_on.Position) = (panel_bg.Size, panel_bg.Position);
        Touchable = true;

        var seats = PlayerInfoManager.GetInstance();
        Listen(seats.OnAdd, change => IfMine(change.Seat, () => InitPlayerInfo(change.Player)));
        Listen(seats.OnUpdate, change => IfMine(change.Seat, () => InitPlayerInfo(change.Player)));
        Listen(seats.OnRemove, change => IfMine(change.Seat, Reset));
        Listen(seats.OnUpdateState, change => IfMine(change.Seat, () => ShowState(change.State, change.Time)));
    }

    public int index { get; }

    public PlayareaState state { get; private set; }

    public HandObject hand { get; }

    public ViewBet viewBet { get; }

    /// <summary>How many cards the player exchanged in each round of Baduki.</summary>
    public PlayareaNums nums { get; }

    public ChipThrow chipThrow { get; }

    /// <summary>The mark of who has the say in this hand.</summary>
    public SeatMark spr_boss { get; } = new("boss", "ingame_mark_boss", "gold");

    /// <summary>The mark of a bet on cards unseen.</summary>
    public SeatMark spr_blind { get; } = new("blind", "ingame_mark_blind", "violet");

    /// <summary>The mark of a winner of the jackpot.</summary>
    public Sprite icon_jackpot { get; } = new("icon/crown") { Name = "iconJackpot", Size = new(44, 44), Active = false };

    private SeatMark spr_master { get; } = new("master", "ingame_mark_host", "gold");

    private Sprite spr_membership { get; } = new() { Name = "spr_membership", Size = new(26, 26) };

    private static SoundManager Sounds => SoundManager.GetInstance();

    /// <summary>The table has a seat here; an empty one is marked.</summary>
    public bool Exists { set => place.Active = value; }

    /// <summary>The game counts exchanges.</summary>
    public bool ShowsNums { get; init; }

    private PlayerInfo? Player => PlayerInfoManager.GetInstance().GetInfo(index);

    /// <summary>Somebody sits here.</summary>
    public bool IsEnable() => go.Active;

    /// <summary>Where won chips go, on the plane.</summary>
    public Vector2 GetPositionChip() => profile.WorldPosition;

    public override Box TouchArea => go.Active ? new(panel_bg.Position - panel_bg.Size / 2, panel_bg.Position + panel_bg.Size / 2 + new Vector2(0, 40)) : default;

    public void InitPlayareaState(PlayareaState state)
    {
        this.state = state;
        DisplayPlayareaState();
    }

    public void ResetPlayareaState() => InitPlayareaState(PlayareaState.None);

    /// <summary>Starts the time bar of a turn that ends after some time.</summary>
    public void SetTimelimit(TimeSpan time_span) => timebar.SetTimelimit(time_span);

    /// <inheritdoc cref="SeatMade.DisplayMade"/>
    public void DisplayMade(GameType gameType, int hand, IReadOnlyList<CardType> hand_cards) => made.DisplayMade(gameType, hand, hand_cards);

    public void ResetMade() => made.ResetMade();

    /// <summary>Shows what a bet left the player with.</summary>
    public void InitBettingResult(BettingType select, long money, long bet_money, int sideBetting, int limitBetting, bool useSound)
    {
        tf_gold.Show(money);
        DisplayBettingMoney(bet_money);
        bool broke = money < 1;
        if (useSound && Player is { } player) Sounds.PlayVoiceAddressable(player.Voice, broke && !allin.Active ? "ALLIN" : SoundManager.GetBettingFile(select));
        if (broke && select == BettingType.Die) AllInOut(useSound);
        else if (broke)
        {
            if (useSound && !allin.Active) Sounds.PlaySFXAddressable("Table_AllIn");
            allin_out.Active = false;
            allin.Active = true;
            sidebet.Active = sideBetting > 0;
        }
        limitbet.Active = limitBetting > 0 && !allin_out.Active;
    }

    /// <summary>The player has lost everything.</summary>
    public void AllInOut(bool useSound)
    {
        if (useSound && !allin_out.Active) Sounds.PlaySFXAddressable("Game_Bust01");
        ResetBettingResult();
        allin_out.Active = true;
    }

    public void ResetBettingResult()
    {
        foreach (var mark in new[] { allin, allin_out, sidebet, limitbet }) mark.Active = false;
    }

    public void DisplayBettingMoney(long betMoney) => viewBet.Money = betMoney >= 1 ? StringUtil.ParseMoney(betMoney) : "";

    /// <summary>Between two hands: only the player stays.</summary>
    public void BreakTime()
    {
        tf_waitExit.Active = go_wait.Active = go_selecting.Active = false;
        ResetPlayareaState();
        ResetMade();
        ResetBettingResult();
        Fold(false);
        hand.Tint = Color.White;
    }

    /// <summary>The seat is empty.</summary>
    public void Reset()
    {
        BreakTime();
        go.Active = false;
        time_state = 0;
        tf_name.Text = "";
        tf_gold.Reset();
        viewBet.Reset();
        nums.Reset();
        nums.Active = false;
        spr_membership.Active = spr_master.Active = spr_boss.Active = spr_blind.Active = icon_jackpot.Active = false;
    }

    /// <summary>The player gave up, or plays again.</summary>
    public void Fold(bool folded)
    {
        profile.Fold(folded);
        ui.FadeTo(folded ? 0.5f : 1, 0.4);
    }

    /// <summary>The host of the room.</summary>
    public void SetMaster(bool isVisible) => spr_master.Active = isVisible;

    public void Selecting(bool isSelecting) => go_selecting.Active = isSelecting;

    private void IfMine(int seat, Action action)
    {
        if (seat == index) action();
    }

    private void InitPlayerInfo(PlayerInfo player)
    {
        go.Active = true;
        nums.Active = ShowsNums;
        tf_name.Text = player.Nickname ?? "";
        tf_gold.Show(player.Money);
        DisplayBettingMoney(player.BetMoney);
        profile.Show(player);
        spr_membership.Active = true;
        spr_membership.Picture = Ware.PlanArt(player.Membership);
    }

    // What is older than the last news is out of date.
    private void ShowState(PlayerState state, long time)
    {
        if (time != 0 && time <= time_state) return;
        if (time != 0) time_state = time;
        tf_waitExit.Active = state.HasFlag(PlayerState.WaitExit);
        go_wait.Active = state.HasFlag(PlayerState.WaitGame);
    }

    private void DisplayPlayareaState()
    {
        bool turn = state == PlayareaState.Turn, won = Winners.TryGetValue(state, out var light);
        if (turn || won || state is PlayareaState.None or PlayareaState.Wait)
        {
            timebar.Active = spr_turn.Active = turn;
            panel_on.Active = turn || won;
            profile.Light(turn || won);
            profile.Shine(won ? light : null);
            made.Win(won ? state : null);
            if (won)
            {
                viewBet.Close();
                ResetBettingResult();
            }
        }
        profile.Enlarge(state is not (PlayareaState.None or PlayareaState.Wait));
        if (own && turn) After(MyTurnDelay, () => Sounds.PlaySFXAddressable("ETC_MyTurn_1"));
    }

    private void PlaceOwn()
    {
        panel_bg.Size = new(244, 72);
        panel_bg.Corner(150, 468);
        spr_turn.Size = new(252, 80);
        spr_turn.Corner(146, 464);
        profile.Middle(198, 494);
        tf_name.FontSize = 15;
        tf_gold.FontSize = 20;
        tf_name.Color = Ink.Second;
        tf_name.Width = 98;
        tf_gold.Width = 132;
        tf_name.Baseline(256, 492, Align.Left);
        tf_gold.Baseline(256, 514, Align.Left);
        timebar.Middle(320, 528);
        viewBet.Position = new(252, -446);
        nums.Position = new(408, -398);
        chipThrow.Position = new(300, -470);
        Marks(new(198, -440), new(198, -544), new(569, -420), new(340, -446));
        spr_boss.Position = new(160, -456);
        spr_membership.Position = new(236, -526);
        icon_jackpot.Position = new(198, -436);
    }

    private void PlaceOther()
    {
        float Mirror(float x) => right ? DrawingWidth - x : x;
        var side = right ? Align.Right : Align.Left;
        panel_bg.Size = new(221, 42);
        panel_bg.Middle(Mirror(154.5f), 111);
        spr_turn.Size = new(229, 50);
        spr_turn.Middle(Mirror(154.5f), 111);
        profile.Middle(Mirror(44), 84);
        tf_name.FontSize = 13.5f;
        tf_gold.FontSize = 17.5f;
        tf_name.Color = Ink.Second;
        tf_name.Width = tf_gold.Width = 126;
        tf_name.Baseline(Mirror(92), 107.5f, side);
        tf_gold.Baseline(Mirror(92), 126, side);
        timebar.Middle(Mirror(160), 137);
        viewBet.Position = new(Mirror(104), -65);
        nums.Position = new(Mirror(264), -12);
        chipThrow.Position = new(Mirror(182), -60);
        Marks(new(Mirror(44), -45), new(Mirror(44), -128), new(Mirror(182), -20), new(Mirror(182), -66));
        spr_boss.Position = new(Mirror(14), -116);
        spr_membership.Position = new(Mirror(74), -112);
        icon_jackpot.Position = new(Mirror(14), -52);
    }

    // Above the face stands who he is, below it that he goes; over the cards what he waits for and how his money went.
    private void Marks(Vector2 above, Vector2 below, Vector2 cards, Vector2 money)
    {
        spr_master.Position = above;
        tf_waitExit.Position = below;
        go_wait.Position = go_selecting.Position = spr_blind.Position = cards;
        allin.Position = allin_out.Position = limitbet.Position = money + new Vector2(0, own ? 0 : 40);
        sidebet.Position = allin.Position + new Vector2(own ? 90 : 70, 0);
    }
}
