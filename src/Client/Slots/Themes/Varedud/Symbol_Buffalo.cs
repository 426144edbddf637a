namespace Client.Slots.Varedud;

/// <summary>A symbol of the winter court. A wild keeps the multiplier that it revealed until it has left the window.</summary>
public sealed class Symbol_Buffalo : Symbol
{
    public enum ANI_STATE
    {
        WAITING, STOP, WIN, WIN1, WILD_WIN1_2X, WILD_WIN1_3X, WILD_WIN2_2X, WILD_WIN2_3X, WILD_WIN2_STOP, WILD_WIN3_STOP,
    }

    private const string SptiteMultiple_2X = "slots/Varedud/multi-2", SptiteMultiple_3X = "slots/Varedud/multi-3";

    private static readonly string[] Clips =
        ["waiting", "stop", "win", "win1", "win1_x2", "win1_x3", "win2_x2", "win2_x3", "win_x2_stop", "win_x3_stop"];

    public Symbol_Buffalo(SlotMachine machine, int symbolId)
        : base(machine, symbolId)
    {
        if (symbolId != Consts_Buffalo.SYMBOL_WILD) return;
        App.Pictures.Prepare(SptiteMultiple_2X, SptiteMultiple_3X);
        ImageMultiple = Figure!.Layer("multi")!.Add(new Sprite(SptiteMultiple_2X) { Name = "multiple", Active = false });
    }

    /// <summary>The picture of a wild's multiplier; its clips move it.</summary>
    public Sprite? ImageMultiple { get; }

    public static string GetSpineAniName(ANI_STATE aniState) => Clips[(int)aniState];

    /// <summary>Plays a motion from its start, and says how long one pass of it is.</summary>
    public float PlayAnimation(ANI_STATE aniState, bool isAniLoop) => Perform(GetSpineAniName(aniState), isAniLoop);

    /// <summary>The same in full light, before everything else on the reels.</summary>
    public float PlayInFront(ANI_STATE aniState, bool isAniLoop)
    {
        SetDepthType(TypeDepth.OVER_LINE);
        Light();
        return PlayAnimation(aniState, isAniLoop);
    }

    public override void Dimmed()
    {
        base.Dimmed();
        if (!IsResting) PlayAnimation(ANI_STATE.STOP, true);
    }

    public override void ResetAnimation() => Figure?.Stop();

    // In the pool, and with the reels of free spins when these are over.
    protected override void OnHide() => WildMulti = 0;

    protected override void ShowMultiplier()
    {
        if (ImageMultiple == null) return;
        ImageMultiple.Active = WildMulti is 2 or 3;
        if (ImageMultiple.Active) ImageMultiple.Picture = WildMulti == 2 ? SptiteMultiple_2X : SptiteMultiple_3X;
    }
}
