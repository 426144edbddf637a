using System.Numerics;
using Client.Ui.ZOLT;
using static Client.Slots.Cascade.CascadeSlot;

namespace Client.Slots.Cascade;

/// <summary>A symbol that bounces when it lands and bursts when it wins; a multiplier wears the look of its value.</summary>
public sealed class Symbol_Cascade : FallingSymbol
{
    private const float HopFrom = -2, SquashFrom = 0.9f, AfterglowTime = 0.2f, CollectedSize = 1.2f;

    private const string Trail = "trail";

    private static readonly int[] SampleValues = [2, 3, 4, 5, 6, 8];

    private readonly CascadeSlot slot;
    private readonly MultiplierText? text_multi;
    private readonly Sprite? trail;
    private readonly TweenMove hop;
    private readonly Squash squash;
    private Sprite? win_cell;
    private bool collected;

    public Symbol_Cascade(CascadeSlot slot, int symbolId)
        : base(slot, symbolId)
    {
        this.slot = slot;
        hop = Body.Add(new TweenMove { mStartPos = Body.Position + new Vector2(0, HopFrom), mEndPos = Body.Position });
        squash = Body.Add(new Squash(CellSize.Y) { mStartScale = new(SquashFrom) });
        if (App.Pictures.Has(slot.Art(Trail)))
        {
            trail = Add(new Sprite(slot.Art(Trail))
            {
                Pivot = new(0.5f, 0), Y = -CellSize.Y, Order = -1, Additive = true, Active = false, Tint = slot.ColourOf(symbolId),
            });
        }
        if (symbolId == SYMBOL_MULTIPLIER) text_multi = Body.Add(new MultiplierText { Order = 1, Y = -2 });
    }

    /// <summary>It came for this phase and falls, on some machines with a tail of light.</summary>
    public override bool NewSymbol
    {
        get => base.NewSymbol;
        set
        {
            base.NewSymbol = value;
            trail?.Active = value;
        }
    }

    /// <summary>The value as it is shown.</summary>
    public string GetWildMultiText => text_multi?.Text ?? "";

    /// <summary>A multiplier that no round has given a value shows one that it could have.</summary>
    public void InitMultiplier()
    {
        if (symbol_id == SYMBOL_MULTIPLIER && WildMulti == 0) WildMulti = SampleValues[App.Random.Next(SampleValues.Length)];
    }

    public void VisibleWildMultiText(bool visible) => text_multi?.Active = visible;

    /// <summary>A multiplier gives up its power; what is left of it stays in its cell.</summary>
    public void StartMultiplierAnimation()
    {
        SetAnimation(slot.Profile.LookOf(WildMulti).Motion, false);
        text_multi?.ScaleTo(CollectedSize, 0.3);
        collected = true;
    }

    /// <summary>A collected multiplier looks as it did before.</summary>
    public void RefreshMultiplier()
    {
        collected = false;
        Figure?.Stop();
        text_multi?.CancelTweens();
        text_multi?.Scale = Vector2.One;
        VisibleWildMultiText(true);
    }

    /// <summary>It is one of the winners, and its cell lights up until it bursts.</summary>
    public void ShowWin()
    {
        win_cell ??= Add(new Sprite("slots/common/win-cell") { Size = CellSize - new Vector2(4), Y = CellSize.Y / -2, Order = -1 });
        win_cell.CancelTweens();
        win_cell.Active = true;
        win_cell.Alpha = 0;
        win_cell.FadeTo(0.9f, 0.1);
        SetDepthType(TypeDepth.OVER_FRAME);
        SetAnimation(Consts_Common.MOTION_WIN, false, slot.Profile.symbol_win_speed);
    }

    /// <summary>It bursts: only its light is left for a moment. Its cell stays empty until the reel takes it away.</summary>
    public void HideSymbolSpine()
    {
        Figure?.Additive = true;
        Figure?.Alpha = 0.55f;
        Figure?.FadeTo(0, AfterglowTime);
        win_cell?.FadeTo(0, 0.25);
    }

    public override void SetAnimation(string aniName, bool isAniLoop, float timeScale = 1)
    {
        if (!collected) base.SetAnimation(aniName, isAniLoop, timeScale);
    }

    public override void ResetAnimation()
    {
        RefreshMultiplier();
        base.ResetAnimation();
        Figure?.CancelTweens();
        Figure?.Additive = false;
        Figure?.Alpha = 1;
        win_cell?.Active = false;
    }

    protected override void ShowMultiplier()
    {
        if (text_multi == null) return;
        var look = slot.Profile.LookOf(WildMulti);
        Wear(slot.Art(look.Figure));
        Figure!.Scale = new(Tuning.symbolScale * look.Scale);
        text_multi.Text = $"{WildMulti}x";
    }

    protected override TweenBase TuneBounce()
    {
        var bounce = symbol_id switch
        {
            SYMBOL_MULTIPLIER => slot.Profile.multiplier_bounce,
            SYMBOL_SCATTER => slot.Profile.scatter_bounce,
            _ => slot.Profile.symbol_bounce,
        };
        var tween = bounce.Hop == null ? (TweenBase)squash : hop;
        tween.mDuration = bounce.Time;
        tween.mAnimCurve = bounce.Hop ?? bounce.SquashX ?? Curve.Smooth;
        squash.mAnimCurveY = bounce.SquashY ?? Curve.Smooth;
        return tween;
    }

    // However it is squashed, its foot stays on the symbol below.
    private sealed class Squash(float height) : TweenScale_Bounce
    {
        protected override void OnUpdate_Bounce(float x, float y)
        {
            base.OnUpdate_Bounce(x, y);
            Target.Y = height * (Target.Scale.Y / 2 - 1);
        }
    }
}
