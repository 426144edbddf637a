namespace Client.Slots.Zovo;

/// <summary>A reel that answers to the wilds before it: with its sound, its light and its ground.</summary>
public sealed class ReelController_Wild(ReelMachine_Wild reels, Reel_Wild reel, ReelSpinBehaviors motions)
    : ReelController_Base(reels, reel, motions)
{
    private readonly int origin_reel_index = reel.reel_index;

    private SlotResultManager_Wild Result => (SlotResultManager_Wild)Machine.Result;

    /// <summary>The columns that have stopped when this one has.</summary>
    private IEnumerable<int> Stopped => Enumerable.Range(0, Reel.reel_index + 1).Select(SwitchIndex);

    /// <summary>The column that stops at a place in the order: in a bought spin the middle reel stops first, then the left one.</summary>
    public int SwitchIndex(int index) => Machine.SpinState.BuySpinFlag && index < 2 ? 1 - index : index;

    protected override void ReelStartSymbolState() => Reel.reel_index = SwitchIndex(origin_reel_index);

    protected override string StopReelSound() =>
        HasWild(origin_reel_index) ? $"EffectReelStopWild{Stopped.Count(HasWild)}" : "EffectReelStop";

    protected override void ReelStopSoundState()
    {
        base.ReelStopSoundState();
        if (origin_reel_index == reels.Count - 1 && Result.IsBigWin) Machine.Sounds.PlaySFX("EffectWinEffectFocus");
    }

    protected override void ReelWatingSymbolState()
    {
        base.ReelWatingSymbolState();
        reels.Await(Index + 1);
        var tense = IsLast && Machine.SpinState.EffectSpinFlag;
        if (tense) reels.ReelWildShinyFx(true);
        if (HasWild(origin_reel_index)) reels.ReelWildFx(origin_reel_index, !tense);
        ReelBgByWild();
        ReelWildAnimation();
    }

    // The grounds light up reel by reel as long as each one shows a wild. After the last reel they stay for a line of three only.
    private void ReelBgByWild()
    {
        if (!HasWild(origin_reel_index))
        {
            reels.ResetReelBg();
            return;
        }
        var color = Stopped.All(Result.CheckReelBgWildRed) ? ReelMachine_Wild.Pink : Color.White;
        reels.ShowReelBgWildByIndex(origin_reel_index, color);
        if (!IsLast || Result.CheckAllReelWildWin())
            foreach (var column in Stopped.Where(HasWild)) reels.ShowReelBgWildByIndex(column, color);
        if (IsLast && !(Result.CheckAllReelWildWin() && Result.CheckWildPayLineWin())) reels.ResetReelBg();
    }

    private void ReelWildAnimation()
    {
        foreach (var symbol in Reel.Seen.Cast<Symbol_Wild>())
            if (Result.IsWild(symbol.symbol_id)) symbol.WildAnimation();
    }

    private bool HasWild(int column) => Result.CheckResultWildSymbolByIndex(column);
}
