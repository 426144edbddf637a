using System.Numerics;
using static Client.Slots.Consts_Common;

namespace Client.Slots.Prosper88;

/// <summary>Reels with a ground for each cell, badges on the three in the middle, and the multiplier that these fly into.</summary>
public class ReelMachine_Prosper88 : ReelMachine_Base
{
    private const int CollectedWildDepth = 300;

    private static readonly Vector2 BadgePlace = new(42, 37), MeterPlace = new(0, 44);

    private readonly Dictionary<Cell, Sprite> listReelBGs = [];

    public ReelMachine_Prosper88(Prosper88Slot machine, bool isFreeSpin = false)
        : base(machine, isFreeSpin)
    {
        Slot = machine;
        DirManager = new(machine);
        for (var col = 0; col < Count; col++)
            for (var row = 0; row < Layout.visibleRow; row++)
            {
                var middle = Place(col) - new Vector2(0, this[col].Reel.DepthOfRow(row));
                var ground = new Sprite(Consts_Prosper88.Art + (isFreeSpin ? "cell-free" : "cell")) { Position = middle, Order = -1 };
                listReelBGs[new(col, row)] = Add(ground);
                if (col > 0 && col < Count - 1)
                    dicSymbolMultiples[new(col, row)] = Add(new SymbolMultiple { Position = middle + BadgePlace });
            }
        Meter = Add(new MultiplierMeter(machine) { Position = MeterPlace });
    }

    public MultiplierMeter Meter { get; }

    protected Prosper88Slot Slot { get; }
    protected DirManager_Prosper88 DirManager { get; }
    protected Dictionary<Cell, SymbolMultiple> dicSymbolMultiples { get; } = [];

    /// <summary>The badge of a cell; the outer reels have none.</summary>
    public SymbolMultiple? GetSymbolMultiple(Cell cell) => dicSymbolMultiples.GetValueOrDefault(cell);

    /// <summary>A wild has landed in the base game: it is worth 1, should the spin win.</summary>
    public void SymbolMultipleAlpha(Cell cell)
    {
        GetSymbolMultiple(cell)?.SetText(1);
        GetSymbolMultiple(cell)?.Show(Slot.Config.SymbolMultipleAlpha);
    }

    /// <summary>Brings a wild forward whose badge is about to be collected.</summary>
    public void SymbolMultipleActiveAlpha(Cell cell)
    {
        GetSymbolMultiple(cell)?.Active = true;
        GetSymbolTrim(cell)?.SetDepthAndDepthType(Symbol.TypeDepth.OVER_FRAME, CollectedWildDepth);
    }

    public void AllOffSymbolMultiple()
    {
        foreach (var badge in dicSymbolMultiples.Values) badge.Active = false;
    }

    /// <summary>Collects the badge of a wild; says after how long the next one may follow.</summary>
    public float SymbolMultipleDir(Cell cell)
    {
        var config = Slot.Config;
        if (GetSymbolMultiple(cell) is { } badge) Run(Collect(cell, badge, config));
        return config.Time_PlayMoveSymbolMultiple + Math.Max(config.Time_DelayMoveSymbolMultiple, config.Time_DelayScaleSymbolMultiple)
            + config.Time_DelayOffSymbolMultiple + config.Time_DelayNextSymbolMultiple;
    }

    /// <summary>A wild shows that it has counted; says for how long.</summary>
    public float SymbolMultipleAnimation(Cell cell) => GetSymbolTrim(cell)?.Perform(MOTION_WAITING1) ?? 0;

    /// <summary>Lights the ground and the badge of a cell.</summary>
    public void SetLightReelBG(Cell cell) => Shade(cell, Color.White);

    /// <summary>The scatters stand out over the frame, on a lit ground.</summary>
    public void SymbolOverFrameScatter()
    {
        foreach (var cell in listReelBGs.Keys)
        {
            if (GetSymbolTrim(cell) is not { symbol_id: Consts_Prosper88.SYMBOL_SCATTER } scatter) continue;
            scatter.SetDepthType(Symbol.TypeDepth.OVER_FRAME);
            SetLightReelBG(cell);
        }
    }

    public bool IsAllStopSymbolAnimation() => Seen.All(symbol => symbol.IsResting);

    public override void AllSymbolDimmed()
    {
        base.AllSymbolDimmed();
        var dimmed = Color.Hex(Tuning.symbolDimmedColor);
        foreach (var cell in listReelBGs.Keys) Shade(cell, dimmed);
    }

    public override void AllSymbolLight()
    {
        base.AllSymbolLight();
        foreach (var cell in listReelBGs.Keys) SetLightReelBG(cell);
    }

    protected override ReelController_Base CreateReel(int index) =>
        new ReelController_Prosper88(this, CreateStrip(index), new((Prosper88Slot)Machine));

    protected override void ChangeSpinState()
    {
        base.ChangeSpinState();
        foreach (var scatter in Slot.Result.GetTrimScatterSymbolByReelInex(Count - 1)) scatter.SetAnimation(MOTION_STOP, false);
    }

    private void Shade(Cell cell, Color tint)
    {
        listReelBGs.GetValueOrDefault(cell)?.Tint = tint;
        if (IsFreeSpin) GetSymbolMultiple(cell)?.Tint = tint;
    }

    private IEnumerator<Wait> Collect(Cell cell, SymbolMultiple badge, ConfigData_Prosper88 config)
    {
        var flying = badge.DirGO;
        badge.Show(config.SymbolMultipleAlpha);
        badge.OnOffEnableAnimatorDirGO(true);
        flying.FadeTo(1, config.Time_AlphaSymbolMultiple);
        DirManager.PlayDirScale(badge);
        yield return Wait.For(DirManager.PlayDirMove(badge, Meter.WorldPosition)
            .AtStart(() => Machine.Sounds.PlaySFX("EffectFortunePointMultiHit")));
        // It sinks into the board.
        flying.CancelTweens();
        yield return Wait.For(flying.ScaleTo(0.2f, config.Time_DelayOffSymbolMultiple).With(Ease.InBack));
        var collected = badge.CurrentMulti;
        badge.SetText(1);
        badge.RevertDir();
        badge.Active = false;
        SymbolMultipleAnimation(cell);
        Meter.DirPunchScaleAccrueMultiple(collected);
    }
}
