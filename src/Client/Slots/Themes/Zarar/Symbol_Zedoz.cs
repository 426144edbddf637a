using static Client.Slots.Consts_Common;
using static Client.Slots.Zarar.Consts_Zedoz;

namespace Client.Slots.Zarar;

/// <summary>A symbol of the jungle: the wild has a reel of jewels, the scatter a light while it can still win.</summary>
public sealed class Symbol_Zedoz : Symbol
{
    private readonly WildReel? wildReel;
    private readonly Figure? scatterStopFx;
    private bool isLastWild;

    public Symbol_Zedoz(ZararSlot jungle, int symbolId)
        : base(jungle, symbolId)
    {
        if (symbolId == SYMBOL_WILD) wildReel = Body.Add(new WildReel(jungle) { Arrived = OnArrived, Rested = OnRested });
        if (symbolId != SYMBOL_SCATTER) return;
        scatterStopFx = Body.Add(new Figure("slots/Zarar/scatter-light")
        {
            Scale = new(jungle.ClientData.Base.symbolScale), Order = -1, PlaysWhenShown = MOTION_IDLE, Active = false,
        });
    }

    /// <summary>The jewel that a wild shows, or on which it will come to rest.</summary>
    public int Jewel { get; private set; } = SYMBOL_WILD;

    /// <summary>Its jewels turn.</summary>
    public bool isMove => wildReel is { Active: true };

    public void SetWildSkin(int id) => Wear(Looks[Jewel = id].Skin);

    /// <summary>Begins to turn jewels inside the cell; it will rest on the second of the result's.</summary>
    public void StartSpin(int[] dummySymbols, int[] resultSymbols)
    {
        SetWildSkin(resultSymbols[WildReel.Resting]);
        Hidden = true;
        wildReel!.StartSymbolSpin(dummySymbols, resultSymbols);
    }

    /// <param name="isLastWild">No reel stops after this one: the tension ends with it.</param>
    public void StopSpin(bool isLastWild)
    {
        this.isLastWild = isLastWild;
        wildReel!.StopSymbolSpin();
    }

    public void ScatterWaitingFx(bool isOn) => scatterStopFx?.Active = isOn;

    /// <summary>As it lies in the pool.</summary>
    public void ResetSymbol()
    {
        ScatterWaitingFx(false);
        if (wildReel != null) SetWildSkin(SYMBOL_WILD);
    }

    // In the pool, and when free spins end: nobody stops the wilds beyond the window, and the next run would bring them in frozen.
    protected override void OnHide()
    {
        wildReel?.Active = false;
        Hidden = false;
    }

    protected override void PlayAnimationFx(string aniName)
    {
        if (aniName == MOTION_WAITING) ScatterWaitingFx(true);
    }

    protected override void OnCompleteAnimation(string clip)
    {
        if (symbol_id == SYMBOL_TIGER && clip == MOTION_WIN) SetAnimation(MOTION_IDLE, false);
    }

    private void OnArrived()
    {
        Machine.Sounds.PlaySFX("EffectSymbolWildFreespinsStop");
        if (!isLastWild) return;
        Machine.Sounds.StopSFX(FocusSound);
        Machine.Sounds.StopSFX(WhooshSound);
    }

    private void OnRested()
    {
        Hidden = false;
        Land();
    }
}
