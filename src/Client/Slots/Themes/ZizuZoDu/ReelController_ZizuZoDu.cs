namespace Client.Slots.ZizuZoDu;

/// <summary>A reel whose books wait over the frame, and whose light for a missing book comes only once its neighbour rests.</summary>
public sealed class ReelController_ZizuZoDu(ReelMachine_Base reels, Reel_Base reel)
    : ReelController_Base(reels, reel, new ContinuousReelMotions(reels.Machine))
{
    protected override void ReelWatingSymbolState()
    {
        base.ReelWatingSymbolState();
        // Crowns and ears stand out of their plates.
        if (Reel.GetSymbolTrim(0) is { } top && Consts_ZizuZoDu.IsHighSymbol(top.symbol_id)) top.SetDepthType(Symbol.TypeDepth.OVER_FRAME);
    }

    protected override void ReelStopSymbolState() { }

    protected override void ReelEffectState(bool isOn)
    {
        base.ReelEffectState(isOn);
        if (!isOn || Index == 0 || !HasFocus) return;
        Reels.ReelFxOnOff(Index, false);
        // A reel that was stopped may have landed by then.
        Reel.When(() => !Turns(Reels[Index - 1].Reel), () => Reels.ReelFxOnOff(Index, Turns(Reel)));
    }

    private static bool Turns(Reel_Base reel) => reel.isMoveReel || reel.isResult;
}
