using static Shared.Consts_Poseidon;

namespace Client.Slots.Poseidon;

/// <summary>One set of five reels with its mega wilds, the lights of the anticipation and, in free spins, the lightning.</summary>
public sealed class ReelMachine_Poseidon : ReelMachine_Base
{
    /// <summary>Two mega wilds pass side by side when they are at most this far apart.</summary>
    private const float TwinDistance = 368;

    private readonly PoseidonSlot machine;
    private readonly Figure ExpectedFxExtra;
    private bool watchesTwins;

    public ReelMachine_Poseidon(PoseidonSlot machine, bool free)
        : base(machine, free)
    {
        this.machine = machine;
        var middle = Layout.WindowHeight / -2;
        WildBack = Add(new WildBack(Place(1).X, Place(3).X) { Y = middle });
        ExpectedFxExtra = Add(new Figure("slots/Poseidon/pass")
        {
            Name = "reelExpectFx", Position = new(Place(0).X, middle), Order = SlotMachine.FrameOrder - 1, PlaysWhenShown = "play",
            Active = false,
        });
        if (!free) return;
        Lightning = Add(new Lightning { Y = middle });
        ListenAlways(machine.Rules.OnParseData, PreReelSettingFreeMega);
    }

    public WildBack WildBack { get; }

    /// <summary>Only the reels of free spins have it.</summary>
    public Lightning? Lightning { get; }

    /// <summary>The mega wilds that have landed.</summary>
    public IEnumerable<Symbol_Poseidon_MegaWild> ResultMegaWilds => MegaWildReels.SelectMany(reel => Strip(reel).ResultMegaWilds);

    public Reel_Poseidon Strip(int index) => (Reel_Poseidon)this[index].Reel;

    public override State GetSpinState() => new SequencialState(new(0, State_SetSpeedMegaWild), new(0, base.GetSpinState()));

    public override void ResetReelMachine()
    {
        WildBack.Hide();
        for (var index = 0; index < Count; index++)
        {
            Strip(index).ClearSaveSymbolIds();
            Strip(index).IsExptecdDirection = false;
        }
    }

    public override void AllSymbolLight()
    {
        base.AllSymbolLight();
        foreach (var reel in MegaWildReels) Strip(reel).LightMegaWilds();
    }

    /// <summary>Shows the mega wilds that have landed, or the single wilds below them.</summary>
    public void OnOffMegaWild(bool isActive)
    {
        foreach (var wild in ResultMegaWilds) wild.OnOff(isActive);
    }

    /// <summary>The mega wilds that have landed celebrate; says for how long, 0 without any.</summary>
    public float AllPlayWinMegaWild() => ResultMegaWilds.Select(wild => wild.PlayWin()).DefaultIfEmpty().Max();

    /// <summary>Lays a mega wild that does not turn over a reel.</summary>
    public Symbol_Poseidon_MegaWild CreateSymbolMegaWildByFree(int col, SMegaWild place)
    {
        var wild = (Symbol_Poseidon_MegaWild)Layer.Lay(MEGA_WILD, new(col, place.TopRow), ReelSymbolTrimCount);
        wild.WildType = place.type;
        return wild;
    }

    /// <summary>BONUS or POWER comes onto the first reel.</summary>
    public void OnReelExpectFxExtra()
    {
        ExpectedFxExtra.Active = false;
        ExpectedFxExtra.Active = true;
    }

    /// <summary>Dims or lights a reel of mega wilds and the one after it, while any reel still turns.</summary>
    public void SetDimmedExtra(int reelIndex, bool isExptecdDirection)
    {
        if (!this.Any(reel => reel.Reel.isMoveReel || reel.Reel.isResult)) return;
        foreach (var strip in new[] { Strip(reelIndex), Strip(reelIndex + 1) })
        {
            strip.IsExptecdDirection = isExptecdDirection;
            if (isExptecdDirection)
            {
                strip.SymbolDimmedExtraAll();
                continue;
            }
            strip.SymbolLight();
            strip.LightMegaWilds();
        }
    }

    protected override ReelController_Base CreateReel(int index)
    {
        var slot = (PoseidonSlot)Machine;
        return new ReelController_Poseidon(slot, this, new(slot, this, index), new(slot));
    }

    protected override void ChangeSpinState()
    {
        base.ChangeSpinState();
        for (var index = 0; index < Count; index++) Strip(index).IsExptecdDirection = false;
        machine.Result.GetResultBonusSymbol()?.ResetAnimation();
        if (WildBack.Active) WildBack.Fade(false, machine.Config.DurationFadeOutTime3);
        watchesTwins = false;
        machine.SlowMotion.End();
    }

    protected override void OnFrame()
    {
        if (watchesTwins) ProcessCheckMegaWild();
    }

    // Each reel has stood its symbols up by now.
    private void PreReelSettingFreeMega()
    {
        if (Rules.NextSlotSubGameKey == GAME_TYPE_FREE_BASIC && machine.PaidWindow is { } won)
            machine.Sticky.CreateReadyMegaWild(Result.View(won));
    }

    private void State_SetSpeedMegaWild() =>
        watchesTwins = (IsFreeSpin ? machine.Config.IsFreeTimeScale : machine.Config.IsBaseTimeScale)
            && !machine.Result.IsStartBonus && !machine.Result.IsStartPower;

    private void ProcessCheckMegaWild()
    {
        Reel_Poseidon left = Strip(1), right = Strip(3);
        var nearest = float.PositiveInfinity;
        for (var one = 0; one < left.MegaWilds.Count; one++)
            for (var other = 0; other < right.MegaWilds.Count; other++)
                if (left.GetViewMegaWildPos(one) - right.GetViewMegaWildPos(other) is { } apart)
                    nearest = Math.Min(nearest, Math.Abs(apart));
        var scale = IsFreeSpin ? machine.Config.FreeSlotTimeScale : machine.Config.BaseSlotTimeScale;
        if (float.IsInfinity(nearest)) machine.SlowMotion.End(SlowMotion.Reason.TwinWilds);
        else if (nearest <= TwinDistance && machine.SlowMotion.Begin(SlowMotion.Reason.TwinWilds, scale))
            Machine.Sounds.PlaySFX("EffectSymbolWildTwin");
    }
}
