namespace Server;

/// <summary>
/// Five reels and 25 lines. Three scatters bring free spins with one large symbol on the three reels in the middle; six cash symbols,
/// or a large one in free spins, bring the cash respin: cash stays, the other cells spin until nothing lands three times in a row.
/// </summary>
public sealed class PrairieWolfMachine : SlotMachine
{
    private const int Scatter = 9, Cash = 10;

    private sealed record Odds(
        int FreeSpins, int ExtraSpins, int ScatterPay, int CashNeeded, int Respins, double Landing,
        Dictionary<string, double> Labels, Dictionary<string, double> CentreLabels);

    private static readonly int[] baseRows = [3, 3, 3, 3, 3], freeRows = [3, 1, 3];

    private readonly Odds odds;
    private readonly LineEvaluator lines;
    private readonly WeightedLabels labels, centreLabels;

    public PrairieWolfMachine(SlotTheme theme) : base(theme)
    {
        odds = SlotTheme.Read<Odds>(theme.Features);
        lines = new(Pays, theme.Lines, theme.Wilds.Keys);
        labels = new(odds.Labels);
        centreLabels = new(odds.CentreLabels);
    }

    protected override SlotOutcome Spin(SlotTurn turn) => turn.Progress.Next switch
    {
        GAME_TYPE_FREE_BASIC => FreeSpin(turn),
        GAME_TYPE_BONUS_CASH_RESPIN => Respin(turn),
        _ => BaseSpin(turn),
    };

    private SlotOutcome BaseSpin(SlotTurn turn)
    {
        int[][] window, visible;
        int scatters, cash;
        do
        {
            window = turn.Draw.Window(Theme.Reels[GAME_TYPE_BASE], baseRows, Theme.HiddenRows);
            if (turn.Bought)
                for (var reel = 0; reel < window.Length; reel += 2)
                    if (!window[reel].AsSpan(Theme.HiddenRows, Theme.Rows).Contains(Scatter))
                        window[reel][Theme.HiddenRows + turn.Draw.Random.Next(Theme.Rows)] = Scatter;
            visible = Visible(window);
            scatters = Count(visible, Scatter);
            cash = Count(visible, Cash);
        }
        // A round brings one feature only.
        while (scatters >= 3 && cash >= odds.CashNeeded && !turn.Draw.IsForced);

        var wins = new List<WinPayLineData>();
        var won = lines.Evaluate(visible, turn.LineBet, wins);
        var spin = new S_SlotSpinData
        {
            lineBet = turn.LineBet,
            window = window,
            windowLabel = Labels(window, turn.Draw),
            winPayLine = wins,
            scatterBonus = [],
            option = [],
        };
        if (scatters >= 3)
            return new(new() { spin = Award(spin, scatters, odds.FreeSpins, odds.FreeSpins, turn, ref won) }, won, GAME_TYPE_FREE_BASIC);
        if (cash >= odds.CashNeeded)
            return new(new() { spin = spin with { option = new() { ["RESPIN_STARTCOUNT"] = odds.Respins } } }, won, GAME_TYPE_BONUS_CASH_RESPIN);
        return new(new() { spin = spin }, won, GAME_TYPE_BASE);
    }

    private SlotOutcome FreeSpin(SlotTurn turn)
    {
        var window = turn.Draw.Window(Theme.Reels[GAME_TYPE_FREE_BASIC], freeRows, Theme.HiddenRows);
        var visible = Visible(window);
        var centre = visible[1][0];
        int[] large = [centre, centre, centre];
        var wins = new List<WinPayLineData>();
        var won = lines.Evaluate([visible[0], large, large, large, visible[2]], turn.LineBet, wins);
        var isRespin = centre == Cash;
        var left = SpinsLeft(turn.Progress) - 1;
        var spin = new S_SlotSpinData
        {
            lineBet = turn.LineBet,
            window = window,
            // The respin's grid takes these labels over cell by cell.
            windowLabel = Labels(isRespin ? visible : window, turn.Draw),
            winPayLine = wins,
            scatterBonus = [],
            leftNum = left,
            option = isRespin ? new() { ["RESPIN_STARTCOUNT"] = odds.Respins } : [],
        };
        if (centre == Scatter)
            spin = Award(spin, 3, odds.ExtraSpins, left += odds.ExtraSpins, turn, ref won);
        return new(new() { spin = spin }, won, isRespin ? GAME_TYPE_BONUS_CASH_RESPIN : left > 0 ? GAME_TYPE_FREE_BASIC : GAME_TYPE_BASE);
    }

    private SlotOutcome Respin(SlotTurn turn)
    {
        var before = turn.Progress.Bonus?.respin ?? FirstGrid((turn.Progress.Spin ?? turn.Progress.Base)!.spin!);
        var grid = Array.ConvertAll(before.ReelDisplay!, column => (int[])column.Clone());
        var texts = Array.ConvertAll(before.Label!, column => (string[])column.Clone());
        var (landed, empty) = (0, 0);
        for (var reel = 0; reel < grid.Length; reel++)
            for (var row = 0; row < grid[reel].Length; row++)
            {
                if (grid[reel][row] == Cash)
                    continue;
                if (turn.Draw.Lands(reel, row, Cash, odds.Landing))
                {
                    (grid[reel][row], texts[reel][row]) = (Cash, turn.Draw.Label(labels));
                    landed++;
                }
                else
                {
                    // What a strip stops on without cash is decoration, but the client shows it.
                    grid[reel][row] = turn.Draw.Random.Next(8);
                    empty++;
                }
            }
        var left = empty == 0 ? 0 : landed > 0 ? odds.Respins : before.Left - 1;
        var bets = Array.ConvertAll(texts, column => Array.ConvertAll(column, Worth));
        var isOver = left == 0;
        var won = 0L;
        if (isOver)
        {
            for (var reel = 0; reel < bets.Length; reel++)
                won += bets[reel].Sum() * (IsLarge(reel) ? 9 : 1) * turn.TotalBet;
            if (empty == 0)
                won += Theme.Jackpots["MEGA"] * turn.TotalBet;
        }
        return new(new()
        {
            respin = new()
            {
                ReelDisplay = grid,
                BetX = bets,
                Label = texts,
                CashSymbolNum = Count(grid, Cash),
                AddRespinNum = landed > 0 && !isOver ? left - before.Left + 1 : 0,
                Left = left,
                Mega = empty == 0 ? 1u : 0u,
            },
        }, won, !isOver ? GAME_TYPE_BONUS_CASH_RESPIN : turn.Progress.Spin is { spin.leftNum: > 0 } ? GAME_TYPE_FREE_BASIC : GAME_TYPE_BASE);

        // In free spins the grid has three columns, and the one in the middle is a single large cell.
        bool IsLarge(int reel) => grid[reel].Length == 1;
    }

    /// <summary>The cash of the spin that won the respin.</summary>
    private CashRespinData FirstGrid(S_SlotSpinData spin)
    {
        var grid = Visible(spin.window!);
        return new()
        {
            ReelDisplay = grid,
            Label = [.. grid.Select((column, reel) => column.Select((id, row) =>
                id == Cash ? spin.windowLabel![reel][row + (spin.windowLabel[reel].Length - column.Length) / 2] : "").ToArray())],
            Left = odds.Respins,
        };
    }

    private S_SlotSpinData Award(S_SlotSpinData spin, int scatters, int spins, int left, SlotTurn turn, ref long won)
    {
        var earning = odds.ScatterPay * turn.TotalBet;
        won += earning;
        return spin with
        {
            scatterBonus = [new() { Symbol = Scatter, Num = scatters, Earning = earning, LineIndex = -1 }],
            addFreeSpinNum = spins,
            leftNum = left,
        };
    }

    private static int SpinsLeft(SlotProgress progress) => (progress.Spin ?? progress.Base)!.spin!.leftNum;

    private string[][] Labels(int[][] window, SlotDraw draw) => [.. window.Select((column, reel) =>
        Array.ConvertAll(column, id => id != Cash ? "" : window.Length == 3 && reel == 1 ? draw.Label(centreLabels) : draw.Label(labels)))];

    /// <summary>What a cash label pays, in total bets.</summary>
    private int Worth(string label) => label == "" ? 0 : Theme.Jackpots.TryGetValue(label, out var bets) ? bets : int.Parse(label);

    private static int Count(int[][] cells, int id)
    {
        var count = 0;
        foreach (var column in cells)
            foreach (var cell in column)
                if (cell == id)
                    count++;
        return count;
    }
}
