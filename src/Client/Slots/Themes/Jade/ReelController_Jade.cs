/*
 * Builds the steps of one reel's spin and, as the reels land, shows which lines can still reach a
 * jackpot. The third to fifth reels light the cells of unbroken lines; the fifth also makes them
 * beat and marks rows of the sixth, which ends it all when it lands. The lights, marks and counts
 * live in the shared reel machine, so a reel has to clear what an earlier one left there.
 */
using static Client.Slots.Jade.SlotResultManager_Jade;
using static Shared.Consts_Jade;

namespace Client.Slots.Jade;

/// <summary>One reel's part in the tension: lines that still run light up from the third reel on, and the sixth resolves them.</summary>
public sealed class ReelController_Jade(ReelMachine_Jade reels, Reel_Base reel, ReelSpinBehaviors_Jade motions)
    : ReelController_Base(reels, reel, motions)
{
    private const int Voices = 10;

    private JadeSlot Jade => (JadeSlot)Machine;
    private SlotResultManager_Jade Result => Jade.Result;

    protected override int FocusReels => JackpotReel;

    /// <summary>
    /// The conditions are plain values, worked out while the sequence is built, so the round's
    /// result must have been read by then.
    /// </summary>
    public override State GetSpinState() => new SequencialState(
        new(0, motions.GetDummySpinReelState(Reel)),
        new(1, motions.GetScatterWinState(Reel)),
        new(1, () => ReelEffectState(true)),
        new(2, motions.State_AddSpinExpectReelJackpot(Reel)),
        new(2, State_ExpectPayLineCount, when: Index == JackpotReel && Result.IsExpectJackpot && Jade.Config.OnPayLineCount),
        new(3, motions.GetResultSpinReelState(Reel)),
        new(4, ReelStopSoundState),
        new(5, motions.GetLastDownUpReelState(Reel)),
        new(5, () => ReelEffectState(false)),
        new(5, State_Landing),
        new(5, State_ExpectSymbolJackpot, when: Index is >= FirstExpectReel and <= LastExpectReel),
        new(5, State_ExpectEffectJackpot, when: Index == LastExpectReel && Result.IsExpectJackpot),
        new(5, State_ResolveJackpot, when: Index == JackpotReel && Result.IsExpectJackpot));

    /// <summary>The name of a voice, in one case of a hundred more than the percent says; else none.</summary>
    public static string GetRandomVoiceSound(Random random, int percent)
    {
        var voice = random.Next(Voices) + 1;
        // The draw runs from 0 to 99, so a percent of 30 lets 31 draws through, 0 still lets one,
        // and 99 or more lets all.
        return random.Next(100) > percent ? "" : $"EffectSymbolJackpotWaitingVoice{voice:00}";
    }

    // Every scatter rings, whether or not enough others can follow.
    protected override string StopReelSound() => Result.CheckResultScatterByIndex(Index)
        ? $"EffectSymbolScatterWaiting{Result.GetSccatterCountUntilIndex(Index)}"
        : "EffectReelStop";

    /// <summary>
    /// EndExpectJackpot stops the reel's sounds by full names with these two endings, so both
    /// places must change together.
    /// </summary>
    private static string Stakes(bool small) => small ? "MiniMinor" : "MajorGrand";

    // What else the landing plays on its symbols comes first, so that the special ones are seen waiting.
    private IEnumerator<Wait> State_Landing()
    {
        Reel.Land();
        yield return Wait.EndOfFrame;
        foreach (var symbol in Reel.Seen.Where(symbol => symbol.symbol_id is SYMBOL_JACKPOT or SYMBOL_SCATTER or SYMBOL_WILD))
        {
            symbol.SetDepthType(Symbol.TypeDepth.OVER_FRAME);
            symbol.SetAnimation(Consts_Common.MOTION_WAITING, false);
        }
    }

    private void State_ExpectPayLineCount()
    {
        // Two lines that cross the fifth reel on row 0 and one on row 2 write 2 and 1; rows
        // without a line are not written.
        foreach (var (row, count) in Result.GetExpectPaylinesByIndex(LastExpectReel).CountBy(line => line[^1].row))
            reels.SetTextCountJackpot(row, count);
    }

    private void State_ExpectSymbolJackpot()
    {
        // Cells of lines that this reel has broken must go dark even if none is left, so this
        // comes before the return.
        if (Index > FirstExpectReel) reels.ResetSymbolJackpotEffect();
        if (Result.GetTrimDummyExpectJackpotCells(Index) is not [_, ..] cells) return;
        Machine.Sounds.PlaySFX("EffectSymbolJackpotWaiting" + Stakes(Result.IsHaveAllWild(Index)));
        if (Machine.SpinState.FreeSpinFlag) Machine.Sounds.PlaySFX(GetRandomVoiceSound(reels.App.Random, Jade.Config.PercentVoiceSoundOn));
        if (Index == LastExpectReel) reels.StartProcessStopWin(cells);
        else reels.ShowExpect(cells);
    }

    private void State_ExpectEffectJackpot()
    {
        Machine.Sounds.PlaySFX("EffectReelJackpot" + Stakes(Result.IsHaveAllWild(Index)));
        foreach (var line in Result.GetExpectPaylinesByIndex(Index)) reels.OnOffEffectJackpotGO(true, line[^1].row);
    }

    private void State_ResolveJackpot()
    {
        // The beat has to stop first, or it could light the cells again after the refresh.
        reels.EndExpectJackpot();
        Machine.PayLines.ClearLines();
        reels.ResetAllRefreshSymbol();
        // Five of a kind can still miss the jackpot symbol. All is true of an empty list, so
        // without this return a miss would sound like a small hit.
        if (Result.dicParseJackpots.Count == 0) return;
        var small = Result.dicParseJackpots.Values.All(text => GetConvertJackpot(text) < ESTATE_JACKPOT.MAJOR);
        Machine.Sounds.PlaySFX("EffectSymbolJackpotHit" + Stakes(small));
    }
}
