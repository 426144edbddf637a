using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>A seat of a card table: who sits there with what money, his turn and its time, and the marks that all games have.</summary>
/// <remarks>Each game adds the cards and the rows in which the marks stand, and shows what a bet and a result change.</remarks>
public abstract class TableSeat : Node
{
    protected const int OrderOfHand = 10;

    private const int OrderOfChips = 25, OrderOfMarks = 30;
    private const double MyTurnDelay = 0.2, FoldTime = 0.4;

    protected readonly bool own;
    // All that tells of who sits here, from back to front: the plate, the faces and the texts. Marks lie over the cards.
    protected readonly Node go = new("go") { Active = false }, plate = new("plate"), ui = new("ui"),
        over = new("over") { Order = OrderOfMarks };
    protected readonly SeatProfile profile;
    protected readonly Label tf_name = new() { Name = "tf_name", Markup = false, Fit = true, Color = Ink.Second };
    protected readonly SeatMoney tf_gold = new();
    protected readonly Sprite spr_membership = new() { Name = "spr_membership" };
    protected readonly SeatMark spr_master = new("spr_master", "ingame_mark_host", "gold"),
        tf_waitExit = new("tf_waitExit", "ingame_mark_exit", "steel"), go_wait,
        allin, allin_out, sidebet = new("sidebet", "ingame_mark_side", "violet"), limitbet;

    private readonly SeatPlan plan;
    private readonly EmptySeat place;
    private readonly Sprite spr_turn = new("glow:gold") { Name = "spr_turn", Active = false },
        panel_bg = new("plate-dark") { Name = "panel_bg" };
    private readonly TurnTimebar timebar;
    private long time_state;

    /// <param name="index">The screen seat; 0 is the player's own.</param>
    /// <param name="plan">Where everything lies.</param>
    /// <param name="pot">What chips are thrown at.</param>
    protected TableSeat(int index, SeatPlan plan, Node pot)
    {
        Index = index;
        own = index == 0;
        this.plan = plan;
        Touchable = true;
        TakesSecondPress = false;
        place = Add(new EmptySeat(plan.Radius) { Position = plan.Face + plan.Chair });
        profile = new(plan.Radius, plan.Partner) { Position = plan.Face };
        panel_bg.Size = plan.PlateSize;
        spr_turn.Size = panel_bg.Size + new Vector2(8);
        panel_bg.Position = spr_turn.Position = plan.Plate;
        timebar = new(plan.TimeBarSize, plan.Tick, plan.TimeVolume) { Position = plan.TimeBar };
        Write(tf_name, plan.Name);
        Write(tf_gold, plan.Money);
        spr_membership.Size = new(plan.BadgeSize);
        spr_membership.Position = plan.Face + plan.Membership;
        go_wait = new("go_wait", "ingame_mark_wait", SeatMark.Flat, plan.WaitSize);
        allin = new("allin", "ingame_mark_allin", "ruby", plan.AllInSize);
        limitbet = new("limitbet", "ingame_mark_limit", "orange", plan.AllInSize);
        allin_out = new("allin_out", "ingame_mark_bust", plan.BustRamp);
        viewBet = new(plan.BetHeight);
        chipThrow = new(pot) { Name = "chipThrow", Position = plan.Chips, ChipScale = plan.ChipScale, Order = OrderOfChips };
        Children.Add([go, chipThrow]);
        go.Children.Add([plate, profile, ui, over]);
        plate.Children.Add([spr_turn, panel_bg]);
        ui.Children.Add([tf_name, tf_gold, timebar]);
        Add(new ViewEmoti(index, isRight: plan.Inward > 0, plan.Mouth, plan.GirlZoom) { Position = plan.Face, Portrait = profile.Avatar });
        Listen(PlayerInfoManager.GetInstance().OnUpdateState, change =>
        {
            if (change.Seat == index) InitPlayerState(change.State, change.Time);
        });
    }

    /// <summary>The screen seat.</summary>
    public int Index { get; }

    public PlayareaState State { get; private set; }

    public ViewBet viewBet { get; }

    public ChipThrow chipThrow { get; }

    /// <summary>The room has a seat here; an empty one is marked.</summary>
    public bool Exists
    {
        get;
        set
        {
            field = value;
            place.Active = value && !IsEnable();
        }
    }

    /// <summary>The plate and the face, with its ring and as large as in a turn.</summary>
    public override Box TouchArea => IsEnable()
        ? Around(plan.Plate, plan.PlateSize / 2).Join(Around(plan.Face, new(plan.Radius * 1.2f)))
        : default;

    protected static SoundManager Sounds => SoundManager.GetInstance();

    protected PlayerInfo? Player => PlayerInfoManager.GetInstance().GetInfo(Index);

    /// <summary>Somebody sits here.</summary>
    public bool IsEnable() => go.Active;

    /// <summary>Where won chips go, on the plane.</summary>
    public Vector2 GetPositionChip() => profile.WorldPosition;

    public void InitPlayareaState(PlayareaState state)
    {
        State = state;
        DisplayPlayareaState();
        // Who watches sees another player at this place.
        var mine = own && Player?.PlayerId == WebServerData.GetInstance().authData.userId;
        if (mine && state == PlayareaState.Turn) After(MyTurnDelay, () => Sounds.PlaySFXAddressable("ETC_MyTurn_1"));
    }

    /// <summary>Starts the time bar of a turn that ends after some time.</summary>
    public void SetTimelimit(TimeSpan time_span) => timebar.SetTimelimit(time_span);

    /// <summary>Marks the host of the room.</summary>
    public void SetMaster(bool isVisible) => spr_master.Active = isVisible;

    /// <summary>The player gave up, or plays again.</summary>
    public void Fold(bool folded)
    {
        profile.Fold(folded);
        foreach (var text in new[] { tf_name, tf_gold }) text.FadeTo(folded ? plan.Folded : 1, FoldTime);
    }

    /// <summary>The player has lost everything.</summary>
    public virtual void AllInOut(bool useSound)
    {
        if (useSound && !allin_out.Active) Sounds.PlaySFXAddressable("Game_Bust01");
        ResetBettingResult();
        allin_out.Active = true;
    }

    public void ResetBettingResult()
    {
        foreach (var mark in new[] { allin, allin_out, sidebet, limitbet }) mark.Active = false;
    }

    /// <summary>Shows the state of the seat, in the way of the game.</summary>
    protected abstract void DisplayPlayareaState();

    /// <summary>Shows who sits here, or the empty chair.</summary>
    protected void Seat(PlayerInfo? player)
    {
        go.Active = player != null;
        place.Active = Exists && player == null;
        if (player == null)
        {
            // The next one is told who is host only when that changes.
            spr_master.Active = false;
            tf_gold.Reset();
            time_state = 0;
            return;
        }
        tf_name.Text = player.Nickname ?? "";
        tf_gold.Show(player.Money);
        profile.Show(player);
        spr_membership.Picture = Portraits.OfPlan(player.Membership);
    }

    /// <summary>Shows whether the player waits for the next hand, and whether he means to leave.</summary>
    protected virtual void ShowState(PlayerState state)
    {
        tf_waitExit.Active = state.HasFlag(PlayerState.WaitExit);
        go_wait.Active = state.HasFlag(PlayerState.WaitGame);
    }

    /// <summary>Lights the seat for a turn, with its time, or in the colour of a win.</summary>
    protected void Light(bool turn, Color? win)
    {
        var lit = turn || win != null;
        timebar.Active = spr_turn.Active = turn;
        panel_bg.Picture = lit ? "plate-turn" : "plate-dark";
        profile.Light(lit);
        profile.Enlarge(lit);
        profile.Shine(win);
    }

    private static Box Around(Vector2 middle, Vector2 reach) => new(middle - reach, middle + reach);

    // What is older than the last news is out of date.
    private void InitPlayerState(PlayerState state, long time)
    {
        if (time != 0 && time <= time_state) return;
        if (time != 0) time_state = time;
        ShowState(state);
    }

    private void Write(Label line, (float Size, float Y) at)
    {
        line.FontSize = at.Size;
        line.Width = plan.Texts.Width;
        line.Baseline(plan.Texts.X, -at.Y, plan.Texts.Side);
    }
}
