using static Shared.Consts_Poseidon;

namespace Server;

/// <summary>
/// BONUS on the first reel wins free spins when the second or the fourth shows a wild. Those wilds stay through all of them, and POWER on
/// the first reel charges every wild with a multiplier.
/// </summary>
public sealed class PoseidonMachine(SlotTheme theme) : SlotMachine(theme)
{
    private readonly Odds odds = SlotTheme.Read<Odds>(theme.Features);

    public override SlotRuleData Rules(SlotProgress progress) =>
        base.Rules(progress) with { misc = progress.Base is { } paid ? new() { ["paid_window"] = SlotJson.Node(paid) } : null };

    protected override void Play(SlotTurn turn)
    {
        var window = turn.TurnReels();
        if (!turn.InBase)
            Stick(turn.Progress.Base!.spin!.window!, window.Cells);
        window.Multipliers = Array.ConvertAll(window.Cells, column => Array.ConvertAll(column, _ => 1));
        if (!turn.InBase && window.Shows(0, POWER))
            Charge(window, turn.Draw);
        turn.PayWins();
        if (turn.InBase && window.Shows(0, BONUS) && Array.Exists(MegaWildReels, reel => window.Shows(reel, WILD)))
            turn.PayScatters(1);
    }

    private IEnumerable<int> VisibleRows => Enumerable.Range(Theme.HiddenRows, Theme.Rows);

    private void Stick(int[][] won, int[][] cells)
    {
        foreach (var reel in MegaWildReels)
        {
            // A reel shows one block of wilds: one that would lie apart from those that stay lands at their end of the window.
            if (Blocks(row => won[reel][row] == WILD || cells[reel][row] == WILD) > 1)
                Array.Reverse(cells[reel]);
            foreach (var row in VisibleRows.Where(row => won[reel][row] == WILD))
                cells[reel][row] = WILD;
        }
    }

    private int Blocks(Func<int, bool> isWild) => VisibleRows.Count(row => isWild(row) && (row == Theme.HiddenRows || !isWild(row - 1)));

    private void Charge(SlotWindow window, SlotDraw draw)
    {
        for (var reel = 1; reel < window.Cells.Length; reel++)
            foreach (var row in VisibleRows.Where(row => window.Cells[reel][row] == WILD))
                window.Multipliers![reel][row] = draw.Value("power", odds.Power);
    }

    /// <param name="Power">The weights of what POWER makes of each wild; 1 leaves it as it is.</param>
    private sealed record Odds(Dictionary<int, double> Power);
}
