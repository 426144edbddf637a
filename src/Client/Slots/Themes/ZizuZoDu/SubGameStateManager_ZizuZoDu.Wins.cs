using static Client.Slots.Consts_Common;
using static Client.Slots.ZizuZoDu.Consts_ZizuZoDu;

namespace Client.Slots.ZizuZoDu;

/// <content>The show of wins: books that are wild and scatter in one round, and the fast lines of the expanding symbol.</content>
public sealed partial class SubGameStateManager_ZizuZoDu
{
    private const float FastScatter = 2;

    private bool isExpandingPayline;

    protected override List<WinWindowInfoData> Wins => isExpandingPayline ? Result.listExtandWinWindowInfoData : base.Wins;

    public override void ClearState()
    {
        base.ClearState();
        isExpandingPayline = false;
    }

    /// <summary>A book that stands in no line has a motion of its own, faster than when it celebrates.</summary>
    protected override float ShowWin(WinWindowInfoData win, float time, bool isAll)
    {
        time = base.ShowWin(win, time, isAll);
        if (win.Kind != WinKind.Scatter || !isAll) return time;
        foreach (var cell in win.listCell.Where(cell => !Result.IsScatterPayLineInclude(cell)))
            machine.Reels.GetSymbolTrim(cell)?.SetAnimation(ScatterSymbolWinName, false, FastScatter);
        return time;
    }

    protected override IEnumerator<Wait> ScatterWinEffectState()
    {
        if (!Result.IsScatterWinCheck) yield break;
        if (!Spin.FreeSpinFlag) Sounds.StopBGM();
        yield return Wait.For(base.ScatterWinEffectState());
    }

    protected override float RepeatAllWins() => ShowAllWins(isOverflow: false);

    // Books alone are shown too, before they celebrate.
    private IEnumerator<Wait> State_DrawPayLine() => DrawAllWins(endless: Result.IsBigWin && !Result.IsScatterWinCheck);

    private void BeginExtandingWins()
    {
        isExpandingPayline = true;
        StopSymbolWinAniRoutine();
        machine.PayLines.ClearLines();
        if (!Tuning.winSymbolDimmedUse) FreeReels.AllSymbolLight();
    }

    /// <summary>Shows one expanding line below the total so far, and says for how long.</summary>
    private float WinSymbolPaylineByOrder_Extanding_ZizuZoDu(WinWindowInfoData win)
    {
        if (Tuning.winSymbolDimmedUse) FreeReels.AllExtandingSymbolSpineDimmed();
        machine.BottomUI.ChangeBottomInfo(Spin.FreeSpinTotalWinMoney,
            string.Format(null, SlotTextData.line_get_money, win.payLine + 1, SlotStringUtil.GetLastSize(win.Earning, 20)));
        float time = Tuning.winLeastTime, speed = Config.ExtandingPayLineSpeed;
        foreach (var cell in win.listCell)
        {
            if (FreeReels.GetSymbolTrim(cell) is not { } symbol) continue;
            symbol.SetAnimation(MOTION_WIN, false, speed);
            symbol.Light();
            time = symbol.GetAnimationDuration(MOTION_WIN) / speed;
            machine.PayLines.DrawBoxLine(symbol, win.payLine, cell, time, false);
        }
        machine.PayLines.DrawPayLine(win.payLine, [.. Symbols(win)], time, false);
        return time;
    }
}
