using Client.Ui;
using static Shared.Consts_PrairieWolf;

namespace Client.Slots.PrairieWolf;

/// <summary>A symbol of this machine, small or large. The eyes of its wolf glow; its scatter stands out while it can win.</summary>
public class Symbol_PrairieWolf : Symbol
{
    private const int DEPTH_EXTRA = 200;
    private const float StandOutScale = 1.2f, EyeDistance = 24;

    private readonly Node? wolfEyes;

    public Symbol_PrairieWolf(PrairieWolfSlot machine, int symbolId)
        : base(machine, symbolId, IsBigSymbol(symbolId) ? machine.Config.bigSymbolHeight : 0)
    {
        if (!Tuning.listWildIds.Contains(SmallOf(symbolId))) return;
        wolfEyes = Figure!.Layer("eyes")!.Add(new Node("Fx_S09_S08_Wolfeye_Default") { Scale = new(Span) });
        foreach (var x in new[] { -EyeDistance, EyeDistance })
            wolfEyes.Add(new Sprite("common/glow") { X = x, Size = new(62, 26), Tint = Ramp.Gold.Mid, Additive = true });
    }

    /// <summary>The cells that it covers in each direction.</summary>
    protected int Span => IsBigSymbol(symbol_id) ? 3 : 1;

    /// <summary>Grows over everything around it and plays a clip; says how long that is.</summary>
    public float StandOut(string clip, bool loop)
    {
        Light();
        SetDepthAndDepthType(TypeDepth.OVER_FRAME, DEPTH_EXTRA);
        Body.Scale = new(StandOutScale);
        return Perform(clip, loop);
    }

    /// <summary>Rests among the others again. One that has failed stays pale until its reel turns.</summary>
    public void StandBack()
    {
        if (Body.Scale.X == 1) return;
        RefreshSpine();
        SetDepthAndDepthType(TypeDepth.UNDER_FRAME, 0);
        Body.Scale = new(1);
    }

    /// <summary>The scatters that it waited for have not come.</summary>
    public void Fail()
    {
        StandBack();
        SetAnimation("fail", false);
    }

    protected override void OnShow()
    {
        if (wolfEyes == null) return;
        wolfEyes.CancelTweens();
        wolfEyes.Alpha = 0.25f;
        wolfEyes.FadeTo(1, 1.1).With(Ease.InOutSine).PingPong();
    }

    protected override void OnHide() => wolfEyes?.CancelTweens();
}
