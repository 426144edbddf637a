namespace Server;

/// <summary>
/// Five reels and ten lines, with a book that is wild and scatter. Its free spins have one symbol that pays a second time on every line,
/// by the number of reels that show it; each of those reels may split and so double that pay.
/// </summary>
public sealed class ZizuZoDuMachine(SlotTheme theme) : SlotMachine(theme)
{
    private const string ExpandingSymbol = "expanding_symbol";

    /// <param name="Symbols">The weights of the symbols that can expand.</param>
    /// <param name="Split">The chance of each expanded reel to split.</param>
    private sealed record Odds(Dictionary<int, double> Symbols, double Split);

    private readonly Odds odds = SlotTheme.Read<Odds>(theme.Features);

    protected override void Play(SlotTurn turn)
    {
        base.Play(turn);
        if (turn.InBase && turn.SpinsLeft == 0)
            return;
        var symbol = turn.InBase ? turn.Draw.Value("symbol", odds.Symbols) : (int)turn.Progress.Base!.spin!.Option(ExpandingSymbol);
        turn.Spin.option![ExpandingSymbol] = symbol;
        if (!turn.InBase)
            Expand(turn, symbol);
    }

    private void Expand(SlotTurn turn, int symbol)
    {
        var window = turn.Window;
        int[] reels = [.. Enumerable.Range(0, window.Cells.Length).Where(reel => window.Shows(reel, symbol))];
        if (Pays[symbol, reels.Length] is not (> 0 and var pay))
            return;
        window.Multipliers = Array.ConvertAll(window.Cells, column => new int[column.Length]);
        var multiplier = 1;
        foreach (var reel in reels.Where(_ => turn.Draw.Chance("split", odds.Split)))
        {
            // One mark a reel: the client splits it once for each.
            window.Multipliers[reel][Array.IndexOf(window.Cells[reel], symbol, Theme.HiddenRows)] = 2;
            multiplier *= 2;
        }
        var win = new WinPayLineData
        {
            Symbol = symbol, Num = reels.Length, Earning = pay * turn.LineBet * multiplier, Multi = multiplier, Desc = "EXPANDING",
        };
        turn.Spin.winPayLine!.AddRange(Theme.Lines.Select((_, line) => win with { LineIndex = line }));
        turn.Won += win.Earning * Theme.Lines.Length;
    }
}
