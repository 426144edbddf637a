using System.Numerics;
using Client.Ui;

namespace Client.Tables.Classic;

/// <summary>A seat of a classic table: who sits there with what money, his cards, his bets, and how his hand went.</summary>
/// <remarks>
/// It follows the seat registry by itself. Its origin is the upper left corner of a drawing of 290 x 140; seats at the right are mirrored.
/// The own seat is larger.
/// </remarks>
public sealed class Playarea : Node
{
    private const float DrawingWidth = 290, OthersCards = 0.5f, Sink = 6;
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
    private readonly EmptySeat place;
    private readonly SeatRow roles, news, deeds;
    private readonly Node go = new("go") { Active = false }, ui = new("ui") { Order = 1 }, over = new("over") { Order = OrderOfMarks };
    private readonly Sprite spr_turn = new("glow:gold") { Name = "spr_turn", Active = false },
        panel_bg = new("plate-dark") { Name = "panel_bg" }, panel_on = new("plate-turn") { Name = "panel_on", Active = false };
    private readonly Node plate = new("plate");
    private readonly SeatProfile profile;
    private readonly SeatMade made;
    private readonly Label tf_name = new() { Name = "tf_name", Markup = false, Fit = true };
    private readonly SeatMoney tf_gold = new();
    private readonly TurnTimebar timebar;
    private readonly SeatMark tf_waitExit = new("tf_waitExit", "ingame_mark_exit", "steel"), go_wait;
    private readonly SeatMark go_selecting = new("go_selecting", "ingame_mark_selecting", "sky");
    private readonly SeatMark allin = new("allin", "ingame_mark_allin", "ruby"), allin_out = new("allin_out", "ingame_mark_bust", "steel"),
        sidebet = new("sidebet", "ingame_mark_side", "violet"), limitbet = new("limitbet", "ingame_mark_limit", "orange");
    private readonly Sprite lost = new("plate-dark") { Name = "lost", Size = new(164, 38), Active = false };
    private readonly Label tf_lost = new()
    {
        Name = "tf_lost", FontSize = 24, Weight = Weight.Black, Color = Ramp.Ruby.Tint, Fit = true, Size = new(146, 34),
    };
    private readonly SeatMark spr_master = new("master", "ingame_mark_host", "gold");
    private readonly Sprite spr_membership = new() { Name = "spr_membership", Size = new(24, 24) };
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
        hand = new(deck, cards.Places, cards.Width)
        {
            Name = "hand", Order = OrderOfHand, Scale = new(own ? 1 : OthersCards), Centred = own,
        };
        float width = cards.Width * hand.Scale.X, first = HandObject.CARD_WIDTH / 2 * hand.Scale.X;
        float radius = own ? 45 : 37;
        int inward = right ? -1 : 1;
        place = Add(new EmptySeat(radius));
        go_wait = new("go_wait", "ingame_mark_wait", SeatMark.Flat, own ? 22 : 13);
        profile = new(radius, own ? new(202, -10) : new(200 * inward, -27));
        timebar = new(own ? new(120, 8) : new(140, 6), "ETC_Time", own ? 1 : 0.4f);
        made = own ? new(new(224, 31), 20) { Position = new(569, -358) } : new(new(144, 30), 16);
        chipThrow = new(pot) { Name = "chipThrow", Order = OrderOfChips };
        roles = new(own ? 112 : 90, 0) { Children = { new IconJackpot(index), new ViewBoss(index), spr_master } };
        news =
            new(own ? 170 : 136, inward) { Children = { new ViewBlindBetting(index), go_selecting, allin, allin_out, sidebet, limitbet } };
        deeds = new(own ? 170 : 160, inward) { Children = { viewBet, lost } };
        lost.Add(tf_lost);
        Add(go);
        go.Add(plate).Children.Add([spr_turn, panel_bg, panel_on, ui]);
        ui.Children.Add([tf_name, tf_gold, timebar]);
        go.Add(profile);
        Add(hand);
        Add(chipThrow);
        Add(over);
        over.Children.Add([nums, made, roles, news, deeds, tf_waitExit, go_wait, spr_membership]);
        if (own) PlaceOwn();
        else PlaceOther();
        hand.Position = own ? new(404 + (330 - width) / 2 + first, -470) : new(right ? 190 - width + first : 100 + first, -42);
        place.Position = profile.Position;
        // His words lie below his money; the own ones closely, since the bet buttons follow.
        Add(new ViewEmoti(index, !right, mouth: own ? -30.5f : -35) { Position = profile.Position, Portrait = profile.Avatar });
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

    public ViewBet viewBet { get; } = new();

    /// <summary>How many cards the player exchanged in each round of Baduki.</summary>
    public PlayareaNums nums { get; } = new();

    public ChipThrow chipThrow { get; }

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

    public override Box TouchArea =>
        go.Active ? new(panel_bg.Position - panel_bg.Size / 2, panel_bg.Position + panel_bg.Size / 2 + new Vector2(0, 40)) : default;

    public void InitPlayareaState(PlayareaState state)
    {
        this.state = state;
        DisplayPlayareaState();
    }

    public void ResetPlayareaState() => InitPlayareaState(PlayareaState.None);

    /// <summary>Starts the time bar of a turn that ends after some time.</summary>
    public void SetTimelimit(TimeSpan time_span) => timebar.SetTimelimit(time_span);

    /// <inheritdoc cref="SeatMade.DisplayMade"/>
    public void DisplayMade(GameType gameType, int hand, IReadOnlyList<CardType> hand_cards) =>
        made.DisplayMade(gameType, hand, hand_cards);

    public void ResetMade() => made.ResetMade();

    /// <summary>Shows what a bet left the player with.</summary>
    public void InitBettingResult(BettingType select, long money, long bet_money, int sideBetting, int limitBetting, bool useSound)
    {
        tf_gold.Show(money);
        DisplayBettingMoney(bet_money);
        bool broke = money < 1;
        if (useSound && Player is { } player)
            Sounds.PlayVoiceAddressable(player.Voice, broke && !allin.Active ? "ALLIN" : SoundManager.GetBettingFile(select));
        if (broke && select == BettingType.Die) AllInOut(useSound);
        else if (broke)
        {
            if (useSound && !allin.Active) Sounds.PlaySFXAddressable("Table_AllIn");
            allin_out.Active = false;
            allin.Active = true;
            sidebet.Active = sideBetting > 0;
        }
        limitbet.Active = limitBetting > 0;
    }

    /// <summary>The player has lost everything.</summary>
    public void AllInOut(bool useSound)
    {
        if (useSound && !allin_out.Active) Sounds.PlaySFXAddressable("Game_Bust01");
        ResetBettingResult();
        allin_out.Active = true;
    }

    /// <summary>What the player has lost in this hand; a winner reads his amount over the pot.</summary>
    public void ShowLoss(long money)
    {
        tf_lost.Text = StringUtil.ParseMoney(money);
        lost.Active = true;
        lost.Scale = new(0.7f);
        lost.ScaleTo(1, 0.3).With(Ease.OutBack);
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
        lost.Active = false;
        viewBet.Close();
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
        spr_membership.Active = spr_master.Active = false;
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
        spr_membership.Picture = Portraits.OfPlan(player.Membership);
    }

    // What is older than the last news is out of date.
    private void ShowState(PlayerState state, long time)
    {
        if (time != 0 && time <= time_state) return;
        if (time != 0) time_state = time;
        tf_waitExit.Active = state.HasFlag(PlayerState.WaitExit);
        go_wait.Active = state.HasFlag(PlayerState.WaitGame);
        nums.Active = ShowsNums && !go_wait.Active;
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
        bool large = state is not (PlayareaState.None or PlayareaState.Wait);
        profile.Enlarge(large);
        plate.CancelTweens();
        plate.MoveYTo(large && (own || !won) ? -Sink : 0, 0.2).With(Ease.OutQuad);
        if (own && turn) After(MyTurnDelay, () => Sounds.PlaySFXAddressable("ETC_MyTurn_1"));
    }

    private void PlaceOwn()
    {
        panel_bg.Size = new(250, 72);
        panel_bg.Corner(148, 468);
        spr_turn.Size = new(258, 80);
        spr_turn.Corner(144, 464);
        profile.Middle(166, 494);
        tf_name.FontSize = 15;
        tf_gold.FontSize = 20;
        tf_name.Color = Ink.Second;
        tf_name.Width = tf_gold.Width = 116;
        tf_name.Baseline(221, 490, Align.Left);
        tf_gold.Baseline(221, 514, Align.Left);
        timebar.Middle(281, 528);
        roles.Position = new(166, -427);
        tf_waitExit.Position = new(80, -466);
        news.Position = new(226, -419);
        deeds.Position = new(226, -449);
        go_wait.Position = new(569, -470);
        nums.Position = new(408, -398);
        chipThrow.Position = new(300, -470);
        spr_membership.Position = new(130, -526);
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
        // Above the plate, since his words lie below it.
        timebar.Middle(Mirror(160), 85);
        // Above the face stands who he is, below it that he goes; towards the pot how he plays, and at the end what he had.
        roles.Position = new(Mirror(44), -27);
        tf_waitExit.Position = new(Mirror(44), -141);
        news.Position = new(Mirror(276), -76);
        deeds.Position = new(Mirror(272), -111);
        made.Position = new(Mirror(350), -111);
        go_wait.Position = new(Mirror(182), -70);
        nums.Position = new(Mirror(260), -14);
        chipThrow.Position = new(Mirror(182), -60);
        spr_membership.Position = new(Mirror(14), -112);
    }
}
