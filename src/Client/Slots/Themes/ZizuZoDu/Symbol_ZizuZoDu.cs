using Client.Ui;
using static Client.Slots.ZizuZoDu.Consts_ZizuZoDu;

namespace Client.Slots.ZizuZoDu;

/// <summary>A symbol of this machine. The chosen one of free spins lies on a mark of light; it can grow into a cell, and split.</summary>
public sealed class Symbol_ZizuZoDu : Symbol
{
    private const int extandSymbolSetLayer = 301;
    private const double GrowTime = 0.18, FlashTime = 0.45;

    private readonly Sprite specialexpandingobj = new(Art + "mark") { Name = "Image_SpecialExpanding", Active = false };
    private readonly Sprite flash = new("common/glow")
    {
        Name = "Fx_S14_SpecialExpanding_01", Size = new(260, 250), Tint = Ramp.Gold.Tint, Additive = true, Active = false,
    };
    private readonly Twinkles sparks = new(new(100, 90));
    private readonly SymbolHalf_ZizuZoDu? symbolHalf;
    private int extandLayer;

    public Symbol_ZizuZoDu(SlotMachine machine, int symbolId)
        : base(machine, symbolId)
    {
        Body.Insert(0, specialexpandingobj);
        if (symbolId != SCATERANDWILD) symbolHalf = Body.Add(new SymbolHalf_ZizuZoDu(machine, symbolId) { Active = false });
        Body.Children.Add([flash, sparks]);
    }

    /// <summary>It is split: its motions play on its halves.</summary>
    public bool isHalfSymbol => symbolHalf is { Active: true };

    /// <summary>It lies on the mark of the chosen symbol.</summary>
    public bool IsMarked => specialexpandingobj.Active;

    /// <summary>Shows the mark if this is the chosen symbol.</summary>
    public void ActiveSpecialExpandingSymbol(int specialExpandingSymbol) =>
        specialexpandingobj.Active = symbol_id == specialExpandingSymbol && !isHalfSymbol;

    /// <summary>Keeps it above the darkness and the lines, so many steps over the lowest that do; below 0 it sinks back.</summary>
    public void SetExtandSymbolCanvasLayer(int steps)
    {
        extandLayer = steps < 0 ? 0 : extandSymbolSetLayer + steps;
        UpdateDepth();
    }

    /// <summary>It comes out of its neighbour in a flash.</summary>
    /// <param name="fromAbove">That neighbour lies above it.</param>
    public void StartCreateExtand(bool fromAbove)
    {
        var rest = Body.Y;
        Body.Y += fromAbove ? Pitch : -Pitch;
        Body.MoveYTo(rest, GrowTime).With(Ease.OutBack).Then(() => sparks.Burst(14));
        flash.Active = true;
        flash.Alpha = 0.8f;
        flash.FadeTo(0, FlashTime).Then(() => flash.Active = false);
    }

    /// <summary>A beam cuts it in two.</summary>
    public void StartHalfSplit(float beamDelay)
    {
        if (symbolHalf == null) return;
        Machine.Sounds.PlaySFX("EffectSymbolSplitting");
        Hidden = true;
        specialexpandingobj.Active = false;
        symbolHalf.Active = true;
        symbolHalf.Init(beamDelay);
        sparks.Burst(20);
    }

    public override void SetAnimation(string aniName, bool isAniLoop, float timeScale = 1)
    {
        if (isHalfSymbol) symbolHalf!.StartSpinAnimation(Consts_ZizuZoDu.ClipOf(symbol_id, aniName, half: true), isAniLoop, timeScale);
        else base.SetAnimation(aniName, isAniLoop, timeScale);
    }

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        Body.CancelTweens(finish: true);
        flash.CancelTweens(finish: true);
        Hidden = false;
        specialexpandingobj.Active = false;
        symbolHalf?.Active = false;
        SetExtandSymbolCanvasLayer(-1);
    }

    protected override string ClipOf(string aniName) => Consts_ZizuZoDu.ClipOf(symbol_id, aniName);

    protected override void UpdateDepth()
    {
        base.UpdateDepth();
        if (extandLayer > 0)
        {
            Order = extandLayer;
            Unclipped = true;
        }
    }
}
