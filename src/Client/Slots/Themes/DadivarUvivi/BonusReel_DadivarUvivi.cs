using System.Numerics;
using Client.Ui;
using static Shared.Consts_DadivarUvivi;

namespace Client.Slots.DadivarUvivi;

/// <summary>
/// The sixth column of free spins. A bubble waits in its coral; a win sends it up to the row of the server's symbol, where it bursts.
/// A multiplier flies on to the reward and leaves its watermark.
/// </summary>
public sealed class BonusReel_DadivarUvivi : SlotPart
{
    /// <summary>A bubble that leaves the column bursts so far above itself.</summary>
    private const float BurstAboveTheTop = 70;
    /// <summary>The seconds of the multiplier's flight in its clip.</summary>
    private const float DrawnMoveTime = 0.5f;

    private readonly DadivarUviviSlot machine;
    private readonly Figure anim = new(Art + "bonus-reel") { Order = 2 };
    private readonly Figure anim_trail = new(Art + "trail") { Order = SlotMachine.BoxOrder };
    private readonly Figure spine_bubble = new(Art + "bubble");
    private readonly Figure spine_coral = new(Art + "coral") { Order = SlotMachine.FrameOrder + 1, Y = -176 };
    private readonly Figure fx1 = new(Art + "column-light") { Name = "fx1", Active = false, PlaysWhenShown = "idle" };
    private readonly Emitter fx2 = new(Art + "air")
    {
        Name = "fx2", Active = false, Order = 1, Y = -170, Area = new(104, 20), Rate = 30, Life = (0.6f, 1.1f), Speed = (200, 310),
        Direction = (88, 92), StartScale = (0.15f, 0.45f), AlphaOverLife = Curve.Lines((0, 1), (0.8f, 1), (1, 0)),
    };
    private readonly Sprite fx_watermark = new(Art + "watermark-x2") { Name = "watermark", Active = false, Order = 1 };
    private readonly Emitter fx_watermark_bubble = Spray("watermark_bubble"), fx_bubble_pop = Spray("bubble_pop");
    private readonly Node transform_bubble, container;

    public BonusReel_DadivarUvivi(DadivarUviviSlot machine)
        : base(machine)
    {
        this.machine = machine;
        Name = "bonus_reel";
        transform_bubble = anim.Layer("bubble")!;
        container = anim.Layer("container")!;
        transform_bubble.Add(spine_bubble);
        container.Order = SlotMachine.LineOrder;
        Children.Add([
            new Sprite(Art + "column"), fx1, fx2, fx_watermark, anim, new Sprite(Art + "column-frame") { Order = SlotMachine.FrameOrder },
            spine_coral, anim_trail, fx_watermark_bubble, fx_bubble_pop,
        ]);
        Listen(anim.Happened, OnCustomEvent);
    }

    /// <summary>A win begins its show; tells it without the column's multiplier.</summary>
    public Signal<long> OnShowReward { get; } = new();

    /// <summary>The multiplier has reached the reward; tells the whole win.</summary>
    public Signal<long> OnMultiplied { get; } = new();

    public Signal OnHideReward { get; } = new();

    /// <summary>The round that is shown.</summary>
    public BonusReelData Data { get; private set; }

    /// <summary>What came out of the bubble, until the next spin.</summary>
    public Symbol? go_symbol { get; private set; }

    private ConfigData_DadivarUvivi Config => machine.Config;

    /// <summary>All rises last equally long in their clips: these factors give the bubble one speed on each of its ways.</summary>
    public static float GetSpeedMultiplier(string motion) => 330f / (motion switch
    {
        MOTION_DISAPPEAR => 390,
        MOTION_TRIGGER2 => 190,
        MOTION_TRIGGER3 => 50,
        _ => 330,
    });

    /// <summary>Clears the column, and the coral breathes out a new bubble; ends when it has.</summary>
    public Ending AppearState()
    {
        BurstWatermark();
        RemoveSymbol();
        Play(anim, MOTION_APPEAR, 1);
        spine_bubble.Play(MOTION_BUBBLE_START).Then(MOTION_BUBBLE_IDLE);
        return spine_coral.Play(MOTION_BUBBLE_START).Then(MOTION_BUBBLE_IDLE).EndOfPass();
    }

    /// <summary>Shows what the column does with a round.</summary>
    public IEnumerator<Wait> ResultState(BonusReelData data)
    {
        Data = data;
        if (data.isWinSymbol) yield return Wait.For(Win());
        else Pop();
        OnHideReward.Raise();
        fx1.Active = fx2.Active = false;
    }

    /// <summary>The bubble trembles and bursts where it waits; ends with that motion.</summary>
    public Ending PlayNoPay()
    {
        Data = default;
        return Play(anim, MOTION_NOPAY, 1);
    }

    /// <summary>More free spins are won: the watermark makes way, and a scatter in the column celebrates with the others.</summary>
    public void OnScatterWin()
    {
        BurstWatermark();
        if (go_symbol?.symbol_id == SYMBOL_SCATTER) go_symbol.SetAnimation(Consts_Common.MOTION_WIN1, false);
    }

    protected override void OnShow()
    {
        spine_coral.Play(MOTION_BUBBLE_IDLE);
        spine_bubble.Stop();
    }

    protected override void OnHide()
    {
        fx_watermark.Active = fx1.Active = fx2.Active = false;
        RemoveSymbol();
    }

    private IEnumerator<Wait> Win()
    {
        OnShowReward.Raise(Data.Reward);
        foreach (var part in new[] { Parent!, Machine.Scenery.Cabinet })
            part.Shake(Config.freespinWinShockDuration, Config.freespinWinShockPower);
        fx1.Active = true;
        Machine.Sounds.PlaySFX("EffectBonusReelStart");
        yield return Wait.Seconds(Config.freespinShockToTriggerDelayTime);
        fx2.Active = true;
        yield return Wait.For(Play(anim, Data.bubble_motion, GetSpeedMultiplier(Data.bubble_motion) / Config.GetDuration(Data.wildCount)));
        if (Data.symbol_bonus != -1) yield return Wait.Seconds(Config.freespinExistSymbolAfterTriggerDelayTime);
        if (Data.isTriggerAndMove) yield return Wait.For(Move());
    }

    private Ending Move()
    {
        var speed_move = DrawnMoveTime / Config.freespinBonusReelMoveTime;
        Machine.Sounds.PlaySFX("EffectBonusReelMultiplierFly");
        ShowWatermark();
        Play(anim_trail, $"fx_BubbleTrail_move{Data.index_bonus + 1}", speed_move);
        return Play(anim, $"bonus_reel_move{Data.index_bonus + 1}", speed_move);
    }

    private void OnCustomEvent(string key)
    {
        if (key == "bubble_pop") Pop();
        if (key != "fx3") return;
        Machine.Sounds.PlaySFX("EffectBonusReelMultiplierSuccess");
        OnMultiplied.Raise(Data.totalWin);
    }

    private void Pop()
    {
        spine_bubble.Play(MOTION_BUBBLE_POP);
        var empty = Data.bubble_motion is MOTION_NOPAY or MOTION_DISAPPEAR;
        if (!empty) CreateSymbol();
        Machine.Sounds.PlaySFX(empty ? "EffectBonusReelBubbleBusrtFail" : "EffectBonusReelBubbleBusrtSuccess");
        Burst(fx_bubble_pop, transform_bubble.Position + new Vector2(0, Data.bubble_motion == MOTION_DISAPPEAR ? BurstAboveTheTop : 0));
    }

    private void CreateSymbol()
    {
        if (Machine.Symbols.GetSymbolOff(Data.symbol_bonus) is not Symbol_DadivarUvivi symbol) return;
        go_symbol = container.Add(symbol);
        symbol.Position = new(0, Tuning.symbolHeight / 2f);
        symbol.Active = true;
        symbol.Rushing = false;
        symbol.SetDepthAndDepthType(Symbol.TypeDepth.UNDER_FRAME, DEPTH_BONUSREEL);
        symbol.Light();
        symbol.Emerge(Data.wild);
    }

    private void RemoveSymbol()
    {
        if (go_symbol is not { } symbol) return;
        go_symbol = null;
        symbol.ResetAnimation();
        if (!Machine.Symbols.Destroyed) Machine.Symbols.ReleaseSymbol(symbol);
    }

    private void ShowWatermark()
    {
        if (!IsDrawn(Data.wild)) return;
        fx_watermark.Picture = $"{Art}watermark-x{Data.wild}";
        fx_watermark.Position = container.Position;
        fx_watermark.Active = true;
        fx_watermark.Alpha = 0;
        fx_watermark.FadeTo(1, DrawnMoveTime);
    }

    private void BurstWatermark()
    {
        if (fx_watermark.Active) Burst(fx_watermark_bubble, fx_watermark.Position);
        fx_watermark.Active = false;
    }

    private static Ending Play(Figure figure, string motion, float speed)
    {
        figure.Speed = speed;
        return figure.Play(motion).EndOfPass();
    }

    private static void Burst(Emitter spray, Vector2 place)
    {
        spray.Position = place;
        spray.Burst(22);
    }

    private static Emitter Spray(string name) => new(Art + "air")
    {
        Name = name, Order = SlotMachine.BoxOrder, Area = new(50, 50), Life = (0.35f, 0.8f), Speed = (90, 300), Drag = 3,
        Gravity = new(0, 200), StartScale = (0.15f, 0.5f), AlphaOverLife = Curve.Lines((0, 1), (0.6f, 1), (1, 0)),
    };
}
