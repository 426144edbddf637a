/*
 * Plays a round's jackpots one after another, from the marks in dicParseJackpots. ShowJackpots
 * first points at the winning lines and plates, then opens a popup for each mark while a separate
 * routine keeps drawing the line and celebrating its symbols. That routine has no end of its own:
 * ShowJackpots stops it, resets the symbols and clears the line before the next one. The music
 * stops with each popup and returns once, after the last.
 */
namespace Client.Slots.Jade;

/// <content>The show of the jackpots: a popup for each, over its line. No press cuts it short.</content>
public sealed partial class SubGameStateManager_Jade
{
    /// <summary>
    /// Also decides which grades get a popup: one without an entry here is passed over.
    /// </summary>
    private static readonly Dictionary<ESTATE_JACKPOT, string> Fanfares = new()
    {
        [ESTATE_JACKPOT.MINI] = "EfeectPopupJackpotMiniMinor",
        [ESTATE_JACKPOT.MINOR] = "EfeectPopupJackpotMiniMinor",
        [ESTATE_JACKPOT.MAJOR] = "EfeectPopupJackpotMajor",
        [ESTATE_JACKPOT.GRAND] = "EfeectPopupJackpotGrand",
    };

    /// <summary>
    /// The choice is made when the round's sequence is built; without a jackpot the step gets
    /// nothing to run.
    /// </summary>
    private State Sequence_JackpotPopup() => new(Result.WinCheck && jade.Result.dicParseJackpots.Count > 0 ? ShowJackpots : null);

    private IEnumerator<Wait> ShowJackpots()
    {
        var config = jade.Config;
        yield return Wait.For(PointAtJackpots(config.DelayFirstJackpotPopup));
        // The marks are enumerated across waits, so they must not change before the loop ends, or
        // the enumerator throws.
        foreach (var (line, text) in jade.Result.dicParseJackpots)
        {
            var symbols = GetListSymbol(line);
            var shining = jade.Result.IsExpectJackpot ? Run(ProcessJackpotPayLine(line, symbols)) : null;
            yield return Wait.For(State_PopFreeSpin_Jade(Consts_Jade.GetConvertJackpot(text)));
            yield return Wait.Seconds(config.DelayNextJackpotPopup);
            // Stopped before the reset, since the routine could otherwise celebrate the symbols
            // again.
            shining?.Stop();
            JackpotSymbolReset(symbols);
            Machine.PayLines.ClearLines();
        }
        Machine.Manager.PlayBgm();
    }

    // The popup will cover the reels: before it comes, one sees which lines have won which plates.
    private IEnumerator<Wait> PointAtJackpots(float seconds)
    {
        var reels = jade.Reels;
        var won = jade.Result.dicParseJackpots;
        // Dimming touches every symbol, so it must come before the winners are lit.
        reels.AllJackpotSymbolDimmed();
        foreach (var symbol in won.Keys.SelectMany(GetListSymbol).Cast<Symbol_Jade>())
        {
            symbol.Light();
            symbol.CreateEffectExpect();
        }
        // Two lines with the same mark celebrate its plate once.
        foreach (var text in won.Values.Distinct()) reels.JackpotJade.Celebrate(Consts_Jade.GetConvertJackpot(text), seconds);
        yield return Wait.Seconds(seconds);
        reels.ResetSymbolJackpotEffect();
    }

    // A mark that names no jackpot has no amount and no face to show.
    private IEnumerator<Wait> State_PopFreeSpin_Jade(ESTATE_JACKPOT grade)
    {
        Machine.Sounds.StopBGM();
        if (!Fanfares.TryGetValue(grade, out var fanfare)) yield break;
        Machine.Sounds.PlaySFX(fanfare);
        // The line bet times the grade's ratio, which free spins have of their own: a bet of 100
        // at a ratio of 50 gives 5,000.
        var amount = jade.Rules.GetWinMoneyJackpot(grade, Spin.FreeSpinFlag);
        var config = jade.Config;
        yield return Wait.For(
            Machine.Popups.Jackpot.Open($"{grade}", amount, config.DurationWinMoneyJackpotPopup, 2 * config.DelayCloseJackpotPopup));
    }

    private IEnumerator<Wait> ProcessJackpotPayLine(int line, Symbol[] symbols)
    {
        var config = jade.Config;
        var lines = Machine.PayLines;
        var ratios = (config.lineShowTimeRatio, config.lineHideDelayTimeRatio, config.lineHideTimeRatio);
        while (true)
        {
            lines.DrawPayLineExpect(line, symbols, config.DurationJacpotPayline, false, ratios, (index, _) => lines.PayLinePoints(index));
            yield return Wait.Seconds(JackpotSymbolWin(symbols));
            JackpotSymbolReset(symbols);
        }
    }

    private float JackpotSymbolWin(Symbol[] symbols)
    {
        jade.Reels.AllJackpotSymbolDimmed();
        jade.Reels.SetDepthResult(true);
        // The longest clip sets the time, with winLeastTime as its floor: from a floor of 1, clips
        // of 0.8 and 2.5 give 2.5.
        return symbols.Aggregate(Tuning.winLeastTime, (time, symbol) => Math.Max(time, symbol.Celebrate(Symbol.TypeDepth.OVER_FRAME)));
    }

    private void JackpotSymbolReset(Symbol[] symbols)
    {
        jade.Reels.SetDepthResult(true);
        foreach (var symbol in symbols) symbol.RefreshSpine();
    }

    /// <summary>The symbols along a whole line, with that of the sixth reel.</summary>
    private Symbol[] GetListSymbol(int line) =>
        [.. (Rules.GetPayLineByIndex(line) ?? []).Select((row, reel) => Machine.Reels.GetSymbolTrim(new(reel, row))).OfType<Symbol>()];
}
