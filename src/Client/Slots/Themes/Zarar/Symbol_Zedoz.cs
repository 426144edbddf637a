using static Client.Slots.Consts_Common;
using static Client.Slots.Zarar.Consts_Zedoz;

namespace Client.Slots.Zarar;

/// <summary>A symbol of the jungle: the wild has a reel of jewels, the scatter a light while it can still win.</summary>
public sealed class Symbol_Zedoz : Symbol
{
    private readonly ZararSlot jungle;
    private readonly WildReel? wildReel;
    private readonly Figure? scatterStopFx;

    public Symbol_Zedoz(ZararSlot jungle, int symbolId)
        : base(jungle, symbolId)
    {
        this.jungle = jungle;
        float scale = jungle.ClientData.Base.symbolScale;
        if (symbolId == SYMBOL_WILD) wildReel = Body.Add(new WildReel(CellSize, scale));
        if (symbolId != SYMBOL_SCATTER) return;
        scatterStopFx = Body.Add(new Figure("slots/Zarar/scatter-light")
        {
            Scale = new(scale), Order = -1, PlaysWhenShown = MOTION_IDLE, Active = false,
        });
    }

    /// <summary>The jewel that a wild shows, or on which it will come to rest.</summary>
    public int Jewel { get; private set; } = SYMBOL_WILD;

    /// <summary>Its jewels turn.</summary>
    public bool isMove => wildReel is { Active: true };

    public void SetWildSkin(int id) => Wear(Skin(Jewel = id));

    /// <summary>Begins to turn jewels inside the cell; it will rest on the second of the result's.</summary>
    public void StartSpin(int[] dummySymbols, int[] resultSymbols)
    {
        SetWildSkin(resultSymbols[1]);
        Figure!.Prepare();
        Hidden = true;
        wildReel!.StartSymbolSpin(dummySymbols, resultSymbols, jungle.configData);
    }

    /// <param name="isLastWild">No reel stops after this one: the tension ends with it.</param>
    public void StopSpin(bool isLastWild) => wildReel!.StopSymbolSpin(
        arrived: () =>
        {
            Machine.Sounds.PlaySFX("EffectSymbolWildFreespinsStop");
            if (!isLastWild) return;
            Machine.Sounds.StopSFX(FocusSound);
            Machine.Sounds.StopSFX(WhooshSound);
        },
        rested: () =>
        {
            Hidden = false;
            Land();
        });

    public void ScatterWaitingFx(bool isOn) => scatterStopFx?.Active = isOn;

    /// <summary>As it lies in the pool.</summary>
    public void ResetSymbol()
    {
        ScatterWaitingFx(false);
        if (wildReel == null) return;
        (wildReel.Active, Hidden) = (false, false);
        SetWildSkin(SYMBOL_WILD);
    }

    protected override void PlayAnimationFx(string aniName)
    {
        if (aniName == MOTION_WAITING) ScatterWaitingFx(true);
    }

    protected override void OnCompleteAnimation(string clip)
    {
        if (symbol_id == SYMBOL_TIGER && clip == MOTION_WIN) SetAnimation(MOTION_IDLE, false);
    }
}
