using static Shared.Consts_Jade;

namespace Server;

/// <summary>Five reels pay lines; five of a kind that run into the jackpot symbol on the sixth pay a jackpot on top.</summary>
public sealed class JadeMachine(SlotTheme theme) : SlotMachine(theme)
{
    /// <param name="Jackpots">What they pay.</param>
    /// <param name="Stacked">The symbols for which the placeholder of the strips can stand in a spin, with their weights.</param>
    private sealed record Odds(JacpotRatio_Jade.Info Jackpots, Dictionary<int, double> Stacked);

    private readonly Odds odds = SlotTheme.Read<Odds>(theme.Features);
    private readonly int stackedId = theme.Tune(SlotPlay.Base).stackedId;

    public override SlotRuleData Rules(SlotProgress progress) =>
        base.Rules(progress) with { misc = SlotJson.Node(new JacpotRatio_Jade(odds.Jackpots))!.AsObject() };

    public override long Jackpot(long lineBet) => lineBet * odds.Jackpots.Ratio(ESTATE_JACKPOT.GRAND, free: false);

    protected override void Play(SlotTurn turn)
    {
        var window = turn.TurnReels();
        turn.Spin.selSym = turn.Draw.Value("stacked", odds.Stacked);
        foreach (var column in window.Cells)
            column.AsSpan().Replace(stackedId, turn.Spin.selSym);
        turn.PayWins();
        foreach (var win in turn.Spin.winPayLine!)
            if (win.Num >= JackpotReel)
                PayJackpot(turn, win);
        turn.PayScatters();
    }

    private void PayJackpot(SlotTurn turn, WinPayLineData win)
    {
        var cells = turn.Window.Visible();
        int[] line = [.. Theme.Lines[win.LineIndex].Select((row, reel) => cells[reel][row])];
        var grade = GetStateJackpot(win.Symbol, line.Contains(SYMBOL_WILD));
        if (line[JackpotReel] != SYMBOL_JACKPOT || grade == ESTATE_JACKPOT.NONE)
            return;
        var amount = turn.LineBet * odds.Jackpots.Ratio(grade, free: !turn.InBase);
        win.Desc = Describe(grade);
        win.Earning += amount;
        turn.Won += amount;
    }
}
