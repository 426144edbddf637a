using static Shared.Consts_PrairieWolf;

namespace Server;

/// <summary>
/// Five reels and 25 lines. Three scatters bring free spins with one large symbol on the three reels in the middle; six cash symbols,
/// or a large one in free spins, bring the cash respin: cash stays, the other cells spin until nothing lands three times in a row.
/// </summary>
public sealed class PrairieWolfMachine(SlotTheme theme) : SlotMachine(theme)
{
    private const int PlainSymbols = 8, Centre = 1, LargeCells = 9;

    private sealed record Odds(
        int CashNeeded, int Respins, double Landing, Dictionary<string, double> Labels, Dictionary<string, double> CentreLabels);

    private readonly Odds odds = SlotTheme.Read<Odds>(theme.Features);

    // A respin inside free spins says nothing of the spins left: their last window does.
    public override SlotRuleData Rules(SlotProgress progress) =>
        progress is { Bonus: not null, Spin: { } spin } ? base.Rules(progress) with { prevWindow = spin } : base.Rules(progress);

    protected override void Play(SlotTurn turn)
    {
        if (turn.InBase)
            BaseSpin(turn);
        else if (turn.Game == GAME_TYPE_FREE_BASIC)
            FreeSpin(turn);
        else
            Respin(turn);
    }

    private void BaseSpin(SlotTurn turn)
    {
        base.Play(turn);
        turn.Spin.windowLabel = Labels(turn.Window.Cells, turn);
        if (turn.Window.Count(SYMBOL_CASH) < odds.CashNeeded)
            return;
        // A round brings one feature only.
        turn.Refused = turn.SpinsLeft > 0;
        StartRespin(turn);
    }

    private void FreeSpin(SlotTurn turn)
    {
        var visible = turn.TurnReels().Visible();
        var centre = visible[Centre][0];
        int[] large = [centre, centre, centre];
        turn.PayWins([visible[0], large, large, large, visible[^1]]);
        turn.PayScatters(centre == Theme.FreeSpins!.Scatter ? large.Length : 0);
        // The respin's grid takes these labels over cell by cell.
        turn.Spin.windowLabel = Labels(centre == SYMBOL_CASH ? visible : turn.Window.Cells, turn);
        if (centre == SYMBOL_CASH)
            StartRespin(turn);
    }

    private void StartRespin(SlotTurn turn)
    {
        turn.Spin.option!["RESPIN_STARTCOUNT"] = odds.Respins;
        turn.Next = GAME_TYPE_BONUS_CASH_RESPIN;
    }

    private void Respin(SlotTurn turn)
    {
        var before = turn.Progress.Bonus?.respin ?? FirstGrid(turn.Progress.Last!.spin!);
        var (grid, labels) = Roll(before, turn.Draw);
        var coins = Coins(grid);
        var landed = coins > Coins(before.ReelDisplay!);
        var isFull = coins == grid.Sum(column => column.Length);
        var left = isFull ? 0 : landed ? odds.Respins : before.Left - 1;
        var bets = Array.ConvertAll(labels, column => Array.ConvertAll(column, Worth));
        turn.Result.respin = new()
        {
            ReelDisplay = grid,
            BetX = bets,
            Label = labels,
            CashSymbolNum = coins,
            AddRespinNum = landed && left > 0 ? left - before.Left + 1 : 0,
            Left = left,
            Mega = isFull ? 1u : 0u,
        };
        if (left > 0)
            turn.Next = GAME_TYPE_BONUS_CASH_RESPIN;
        else
            turn.Won = (bets.Sum(Pay) + (isFull ? Theme.Jackpots["MEGA"] : 0)) * turn.TotalBet;

        // In free spins the column in the middle is a single large cell.
        static int Pay(int[] column) => column.Sum() * (column.Length == 1 ? LargeCells : 1);
    }

    /// <summary>Every cell without cash spins once.</summary>
    private (int[][] Grid, string[][] Labels) Roll(CashRespinData before, SlotDraw draw)
    {
        var grid = Array.ConvertAll(before.ReelDisplay!, column => column.ToArray());
        var labels = Array.ConvertAll(before.Label!, column => column.ToArray());
        var forced = draw.ForcedCells();
        for (var reel = 0; reel < grid.Length; reel++)
            for (var row = 0; row < grid[reel].Length; row++)
            {
                if (grid[reel][row] == SYMBOL_CASH)
                    continue;
                if (forced is null
                    ? draw.Random.NextDouble() < odds.Landing
                    : forced.ElementAtOrDefault(reel)?.ElementAtOrDefault(row) == SYMBOL_CASH)
                {
                    grid[reel][row] = SYMBOL_CASH;
                    labels[reel][row] = draw.Value(SlotForce.Label, odds.Labels);
                }
                else
                    grid[reel][row] = draw.Random.Next(PlainSymbols);
            }
        return (grid, labels);
    }

    /// <summary>The cash of the spin that won the respin.</summary>
    private CashRespinData FirstGrid(S_SlotSpinData spin)
    {
        var grid = Array.ConvertAll(spin.window!, column => column[Theme.HiddenRows..^Theme.HiddenRows]);
        var labels = spin.windowLabel!.Zip(grid, (all, seen) => all[((all.Length - seen.Length) / 2)..][..seen.Length]);
        return new() { ReelDisplay = grid, Label = [.. labels], Left = odds.Respins };
    }

    private string[][] Labels(int[][] cells, SlotTurn turn)
    {
        var labels = new string[cells.Length][];
        for (var reel = 0; reel < cells.Length; reel++)
        {
            var (draw, weights) = !turn.InBase && reel == Centre ? ("centreLabel", odds.CentreLabels) : (SlotForce.Label, odds.Labels);
            labels[reel] = Array.ConvertAll(cells[reel], id => id == SYMBOL_CASH ? turn.Draw.Value(draw, weights) : "");
        }
        return labels;
    }

    /// <summary>What a cash label pays, in total bets.</summary>
    private int Worth(string label) => label == "" ? 0 : Theme.Jackpots.TryGetValue(label, out var bets) ? bets : int.Parse(label);

    private static int Coins(int[][] grid) => grid.Sum(column => column.AsSpan().Count(SYMBOL_CASH));
}
