namespace Client.Slots;

/// <content>The show of wins on the reels, of whatever kind they are: all at once, one by one, on and on.</content>
public partial class SubGameStateManager_Base
{
    private const float LeastScatterShow = 0.5f;

    private readonly Dictionary<WinWindowInfoData, string> lineTexts = [];
    private readonly List<Symbol> lineSymbols = [];
    private Routine? symbolWinAniRoutine;
    private double showEnds;

    /// <summary>The wins that the show goes through, as far as it <see cref="Shows"/> them.</summary>
    protected virtual List<WinWindowInfoData> Wins => Result.ListWinWindowInfoData;

    /// <summary>Wins are still shown when the round is over: not between spins that follow by themselves.</summary>
    protected bool ShowsWinsAfterwards =>
        (!Spin.AutoSpinFlag || Spin.AutoSpinLastRound) && !(Spin.TurboSpinFlag && Spin.TouchTurboSpinFlag);

    /// <summary>After a big win the round waits for the end of its symbols' motion, and then clears the reels of it.</summary>
    protected virtual bool FinishesBigWinShow => !WinsFeature && ShowsWinsAfterwards;

    /// <summary>Ends the show that goes on after the round.</summary>
    public void StopSymbolWinAniRoutine() => symbolWinAniRoutine?.Stop();

    /// <summary>A win has its turn among the others, and no show of its own.</summary>
    protected virtual bool Shows(WinWindowInfoData win) => true;

    /// <summary>Shows all wins at once. A big win goes on showing them for as long as its popup counts.</summary>
    protected virtual IEnumerator<Wait> DrawPayLineState()
    {
        var scatters = Result.IsScatterWinCheck;
        if (!Result.WinCheck || scatters && Wins.Where(Shows).All(win => win.Kind == WinKind.Scatter)) yield break;
        yield return Wait.For(DrawAllWins(endless: Result.IsBigWin && !scatters));
    }

    /// <summary>The same for a round that counts its win meanwhile: the show repeats until it is stopped.</summary>
    protected IEnumerator<Wait> DrawPayLineRepeateState()
    {
        if (Result.WinCheck) yield return Wait.For(DrawAllWins(endless: true));
    }

    /// <summary>Ends the show of wins; its symbols finish their motion.</summary>
    protected void StopDrawPayLineStateFreeSpin()
    {
        StopSymbolWinAniRoutine();
        Machine.PayLines.ClearLines();
    }

    /// <summary>Ends the show of wins and puts the symbols at rest.</summary>
    protected virtual void StopDrawPayLineState()
    {
        StopDrawPayLineStateFreeSpin();
        foreach (var symbol in Machine.Reels.Seen) symbol.RefreshSpine();
    }

    /// <summary>Lets the symbols of a big win come to the end of their motion.</summary>
    protected IEnumerator<Wait> SymbolAniCheckState()
    {
        if (!Result.IsBigWin || !FinishesBigWinShow) yield break;
        StopSymbolWinAniRoutine();
        yield return Wait.Seconds(showEnds - App.Clock.Moment);
        Machine.PayLines.ClearLines();
        Machine.Reels.AllSymbolLight();
    }

    /// <summary>Begins to show the wins one by one; that goes on after the round.</summary>
    protected virtual void DrawPayLineSequenceState()
    {
        if (!Result.WinCheck || !ShowsWinsAfterwards || Spin.Locked) return;
        StopSymbolWinAniRoutine();
        Machine.PayLines.ClearLines();
        if (!Tuning.winSymbolDimmedUse) Machine.Reels.AllSymbolLight();
        Repeat(WinSymbolPaylineRepeate(isAll: false));
    }

    /// <summary>The scatters that won free spins celebrate.</summary>
    protected virtual IEnumerator<Wait> ScatterWinEffectState()
    {
        if (!Result.IsScatterWinCheck) yield break;
        StopSymbolWinAniRoutine();
        Machine.Reels.DimForAllWins();
        LiftScatters(Machine.Reels, WinLayer(isAll: true));
        var time = PlayScatters(Machine.Reels, Tuning.scatterWinClip);
        Machine.Sounds.PlaySFX(Tuning.scatterHitSound);
        yield return Wait.Seconds(Math.Max(time, LeastScatterShow));
    }

    /// <summary>Lights the visible scatters and plays a clip on them once; says for how long, 0 without any.</summary>
    protected float PlayScatters(ReelMachine_Base reels, string clip) => PlaySymbols(reels, Tuning.scatterId, clip);

    /// <summary>The same for the symbols of any id.</summary>
    protected static float PlaySymbols(ReelMachine_Base reels, int symbolId, string clip)
    {
        float time = 0;
        foreach (var symbol in reels.Seen.Where(symbol => symbol.symbol_id == symbolId))
        {
            symbol.Light();
            time = Math.Max(time, symbol.Perform(clip));
        }
        return time;
    }

    /// <summary>Shows every win at once, and says for how long.</summary>
    protected virtual float WinAllSymbolAni() => ShowAllWins(isOverflow: true);

    /// <summary>The same as one pass of a show that repeats.</summary>
    protected virtual float RepeatAllWins() => WinAllSymbolAni();

    /// <summary>One pass of all wins; with overflow, large symbols that do not win reach over the frame too.</summary>
    protected float ShowAllWins(bool isOverflow)
    {
        Machine.Reels.DimForAllWins();
        Machine.Reels.SetDepthResult(isOverflow);
        var time = Tuning.winLeastTime;
        foreach (var win in Wins)
            if (Shows(win)) time = ShowWin(win, time, true);
        return time;
    }

    /// <summary>Shows one win with its amount, and says for how long.</summary>
    protected virtual float WinSymbolPaylineByOrder(int index)
    {
        if (Tuning.winSymbolDimmedUse) Machine.Reels.AllSymbolDimmed();
        if (index >= Wins.Count) return 0;
        ShowLineText(Wins[index]);
        Machine.Reels.SetDepthResult(true);
        return ShowWin(Wins[index], Tuning.winLeastTime, false);
    }

    /// <summary>Shows the wins until it is stopped: all at once, or one by one with a pause after the last.</summary>
    protected IEnumerator<Wait> WinSymbolPaylineRepeate(bool isAll)
    {
        while (isAll)
        {
            var time = RepeatAllWins();
            showEnds = App.Clock.Moment + time;
            yield return Wait.Seconds(time);
        }
        while (true)
        {
            for (var index = 0; index < Wins.Count; index++)
                if (Shows(Wins[index])) yield return Wait.Seconds(WinSymbolPaylineByOrder(index));
            if (Tuning.winSymbolDimmedUse) Machine.Reels.AllSymbolLight();
            yield return Wait.Seconds(Tuning.winIndividualDelayTime);
        }
    }

    /// <summary>Runs a show that goes on after the round, in place of the one before.</summary>
    protected void Repeat(IEnumerator<Wait> steps)
    {
        StopSymbolWinAniRoutine();
        lineTexts.Clear();
        symbolWinAniRoutine = Run(steps);
    }

    /// <summary>
    /// Lights the cells of a win with their boxes and their line; says for how long, and that is at least the given time.
    /// </summary>
    protected virtual float ShowWin(WinWindowInfoData win, float time, bool isAll)
    {
        lineSymbols.Clear();
        foreach (var cell in win.listCell)
        {
            if (Machine.Reels.GetSymbolTrim(cell) is not { } symbol) continue;
            lineSymbols.Add(symbol);
            SymbolWinExtraSetting(symbol);
            time = Math.Max(time, symbol.Celebrate(WinLayer(isAll)));
            Machine.PayLines.DrawBoxLine(symbol, win.payLine, cell, time, isAll);
        }
        if (win.Kind == WinKind.Line) Machine.PayLines.DrawPayLine(win.payLine, lineSymbols, time, isAll);
        return time;
    }

    /// <summary>Where winning symbols are drawn, when all wins are shown or one.</summary>
    protected Symbol.TypeDepth WinLayer(bool isAll) =>
        (isAll ? Tuning.isWinAllSymbolOverLine : Tuning.isWinSymbolOverLine) ? Symbol.TypeDepth.OVER_LINE : Symbol.TypeDepth.OVER_FRAME;

    /// <summary>What a theme adds to a winning symbol.</summary>
    protected virtual void SymbolWinExtraSetting(Symbol symbol) { }

    /// <summary>Writes what one win pays below the win of the round.</summary>
    protected void ShowLineText(WinWindowInfoData win)
    {
        if (!lineTexts.TryGetValue(win, out var text)) lineTexts[win] = text = LineText(win);
        Machine.BottomUI.ChangeBottomInfo(Result.CreditChange, text);
    }

    /// <summary>What one win pays; asked once, however often the show goes round.</summary>
    protected virtual string LineText(WinWindowInfoData win)
    {
        var amount = SlotStringUtil.GetLastSize(win.Earning, 20);
        var ways = win.Ways > 1 ? string.Format(null, SlotTextData.BOTTOM_TEXT_WAYS, win.Ways) : "";
        return win.Kind == WinKind.Line
            ? string.Format(null, SlotTextData.line_get_money, win.payLine + 1, amount)
            : string.Format(null, SlotTextData.BOTTOM_TEXT_INFO, win.Num, GetNameSymbol(win.symbolId), ways, amount);
    }

    /// <summary>What the bottom bar calls a symbol.</summary>
    protected string GetNameSymbol(int symbolId) =>
        Tuning.symbolNames.GetValueOrDefault(symbolId) ?? Machine.Theme.Symbols.GetValueOrDefault(symbolId, "").ToUpperInvariant();

    /// <summary>The symbols of a win that are on the reels.</summary>
    protected IEnumerable<Symbol> Symbols(WinWindowInfoData win) => win.listCell.Select(Machine.Reels.GetSymbolTrim).OfType<Symbol>();

    /// <summary>Shows all wins at once and waits for that; or begins to show them on and on.</summary>
    protected IEnumerator<Wait> DrawAllWins(bool endless)
    {
        if (Result.IsScatterWinCheck) Machine.Sounds.PlaySFX(Tuning.scatterLineSound);
        if (!Spin.FreeSpinFlag) Machine.BottomUI.ChangeBottomInfo("", SlotTextData.win);
        float time = 0;
        if (endless) Repeat(WinSymbolPaylineRepeate(isAll: true));
        else time = WinAllSymbolAni();
        yield return Wait.Seconds(Spin.TurboSpinFlag ? Tuning.turboSkipAniDuration : time);
    }

    private void LiftScatters(ReelMachine_Base reels, Symbol.TypeDepth layer)
    {
        if (!Tuning.liftsScatters) return;
        foreach (var symbol in reels.Seen.Where(symbol => symbol.symbol_id == Tuning.scatterId)) symbol.SetDepthType(layer);
    }
}
