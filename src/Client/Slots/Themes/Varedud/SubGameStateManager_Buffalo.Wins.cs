/*
 * Shows a round's wins on the reels: the buffalo's own show with the herd, then the wins together,
 * then one win after another. The steps are started from the round lists in the other half of the
 * class, and they read Wins and the cells in Result, so the result must be complete before they
 * run. Symbols move through PlayInFront, which returns the length of a clip; those lengths set the
 * waits.
 */
using Client.Ui;
using static Client.Slots.Varedud.Consts_Buffalo;
using static Client.Slots.Varedud.Symbol_Buffalo;

namespace Client.Slots.Varedud;

/// <content>The show of wins: the buffalo's own, all at once, then symbol by symbol.</content>
public sealed partial class SubGameStateManager_Buffalo
{
    private const float AllSymbolTime = 2, LongestTurn = 4;
    private const string Stampede = "slots/Varedud/stampede";

    private IReadOnlyList<Cell> BuffaloCells => court.Result.GetAllWinCell(SYMBOL_BUFFALO);

    /// <summary>
    /// Counts reels, not cells: buffalo ways on columns 0, 0, 1 and 2 count as 3. Without a buffalo
    /// win the cell list is empty.
    /// </summary>
    private bool IsOnlyBuffaloDir() =>
        court.Result.IsCheckBuffalo() && BuffaloCells.DistinctBy(cell => cell.col).Count() >= court.ConfigData.count_Buffalo_OnlyDir;

    /// <summary>
    /// Its step stands ahead of State_PlayOnlySymbolBuffalo in both rounds, so the figure's
    /// pictures are asked for before the herd is built.
    /// </summary>
    private void PrepareStampede() => App.Pictures.PrepareFigures(Stampede);

    // The herd runs behind the winning symbols. In free spins the wilds among them keep the pose of their multipliers.
    private IEnumerator<Wait> State_PlayOnlySymbolBuffalo()
    {
        Machine.Sounds.PlaySFX("EffectSymbolBuffaloHit");
        var free = Spin.FreeSpinFlag;
        float time = 0;
        // The symbols start together and the longest clip sets the wait. Their clips loop in the
        // base game and play once in free spins.
        foreach (var symbol in Reels.At(BuffaloCells).Where(symbol => !free || symbol.symbol_id == SYMBOL_BUFFALO))
            time = Math.Max(time, symbol.PlayInFront(ANI_STATE.WIN, !free));
        var herd = Machine.Add(new Node("stampede")
        {
            Y = Tuning.windowMiddle, Size = new(Tuning.windowWidth, Tuning.WindowHeight), Clip = true, Order = SlotMachine.FrameOrder - 1,
            Children = { new Figure(Stampede) { PlaysWhenShown = "play" } },
        });
        Machine.Shake(time / 2, 5);
        // The finally block also runs when the enumerator is disposed during the wait, so a show
        // cut short leaves no herd behind.
        try
        {
            yield return Wait.Seconds(time);
        }
        finally
        {
            herd.Destroy();
        }
    }

    private float DirAniWinAllSymbol()
    {
        if (Wins.Count == 0) return 0;
        // Dimming has to come first, because PlayInFront lights the winning symbols again.
        Reels.DimForAllWins();
        Reels.SetDepthResult(true);
        // A wild shared by several ways is listed once. Wilds in ListWinWildInfos are left out of
        // the loop below, as DirExtraAniWinWildSymbol picks their motion.
        var cells = Wins.SelectMany(win => win.listCell).Distinct().ToList();
        foreach (var symbol in Reels.At(cells.Except(Result.ListWinWildInfos.Select(wild => wild.cell))))
            symbol.PlayInFront(ANI_STATE.WIN, true);
        DirExtraAniWinWildSymbol();
        DrawBoxes(cells, Spin.TurboSpinFlag ? Tuning.turboSkipAniDuration : AllSymbolTime, isAll: true);
        // Turbo shortens the boxes but not this value; State_PlayAllSymbol picks its own wait
        // then.
        return AllSymbolTime;
    }

    // A multiplier celebrates wherever it stands, a plain wild only on a way.
    private void DirExtraAniWinWildSymbol()
    {
        foreach (var (multiple, cell) in Result.ListWinWildInfos)
        {
            if (multiple <= 1 && !court.Result.GetIsWinCell(cell)) continue;
            var motion = multiple switch { <= 1 => ANI_STATE.WIN, 2 => ANI_STATE.WILD_WIN2_2X, _ => ANI_STATE.WILD_WIN2_3X };
            Reels.GetResultSymbol(cell)?.PlayInFront(motion, true);
        }
    }

    // Within a pass no symbol is shown longer than the one before it.
    private IEnumerator<Wait> ProcessSymbolAnimation()
    {
        // Never ends by itself, so its runner has to stop it. The symbols are looked up once,
        // before the endless loop, and serve for every pass.
        var turns = Wins.ConvertAll(win => (win, Reels.At(win.listCell).ToList()));
        while (true)
        {
            // Starts again at 4 in each pass. If one win's clip lasts 3 seconds and the next one's
            // 5, both are shown for 3.
            var time = LongestTurn;
            foreach (var (win, symbols) in turns)
            {
                foreach (var symbol in symbols) time = Math.Min(time, symbol.PlayInFront(ANI_STATE.WIN, true));
                DrawBoxes(win.listCell, time, isAll: false);
                ShowLineText(win);
                yield return Wait.Seconds(time);
                // Puts this win's symbols back before the next turn; a wild that belongs to both
                // wins is lit again by PlayInFront.
                foreach (var symbol in symbols)
                {
                    symbol.Dimmed();
                    symbol.SetDepthType(Symbol.TypeDepth.OVER_FRAME);
                }
            }
            Reels.AllSymbolLight();
            yield return Wait.Seconds(Tuning.winIndividualDelayTime);
            Reels.DimForAllWins();
        }
    }

    // By the window, not by the wins: two scatters of a free spin are none.
    private float ScatterWin()
    {
        float time = 0;
        foreach (var scatter in Reels.At(Result.Cells(SYMBOL_SCATTER))) time = Math.Max(time, scatter.PlayInFront(ANI_STATE.WIN1, false));
        return time;
    }

    private void DrawBoxes(List<Cell> cells, float time, bool isAll)
    {
        foreach (var cell in cells)
            if (Reels.GetResultSymbol(cell) is { } symbol) Machine.PayLines.DrawBoxLine(symbol, -1, cell, time, isAll);
    }
}
