namespace Server;

/// <summary>Three reels and nine lines: wilds multiply each other and pay even alone. A bought spin turns reels full of wilds.</summary>
public sealed class ZovoMachine(SlotTheme theme) : SlotMachine(theme)
{
    private readonly int[] rows = [theme.Rows, theme.Rows, theme.Rows];
    private readonly LineEvaluator lines = new(new(theme.Pays), theme.Lines, theme.Wilds.Keys, wildsAnywhere: true);

    protected override SlotOutcome Spin(SlotTurn turn)
    {
        var window = turn.Draw.Window(Theme.Reels[turn.Bought ? "super" : GAME_TYPE_BASE], rows, Theme.HiddenRows);
        var visible = Visible(window);
        var wins = new List<WinPayLineData>();
        var won = lines.Evaluate(visible, turn.LineBet, wins,
            Array.ConvertAll(visible, column => Array.ConvertAll(column, id => Theme.Wilds.GetValueOrDefault(id, 1))));
        return new(new() { spin = new() { lineBet = turn.LineBet, window = window, winPayLine = wins, scatterBonus = [], option = [] } }, won, GAME_TYPE_BASE);
    }
}
