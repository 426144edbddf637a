using static Shared.Consts_Prosper88;

namespace Server;

/// <summary>
/// Five reels of ways. The wilds of a spin that wins add to one multiplier for all that it pays: 1 each in the base game, and in free
/// spins the fortune that was drawn for their cell. There the multiplier is kept from spin to spin, up to a cap.
/// </summary>
public sealed class Prosper88Machine(SlotTheme theme) : SlotMachine(theme)
{
    private const int SuperRoyal = 2;

    private sealed class Run
    {
        public int Gathered = 1;
    }

    private readonly Prosper88Odds odds = SlotTheme.Read<Prosper88Odds>(theme.Features);

    // The client looks for an open run's multiplier in the last base round first, and takes the fortunes from the first that has some.
    public override SlotRuleData Rules(SlotProgress progress)
    {
        var rules = base.Rules(progress);
        if (progress.InBase || rules.prevWindow is not { spin: { } spin } trigger)
            return rules;
        var option = SlotJson.Node(new Dictionary<string, int> { [CURRENT_BET_X] = progress.Read<Run>().Gathered })!.AsObject();
        return rules with { prevWindow = trigger with { spin = spin with { option = option, wildMulti = null } } };
    }

    protected override void Play(SlotTurn turn)
    {
        var window = turn.TurnReels();
        turn.PayWins(window.Visible());
        turn.PayScatters();
        var multiplier = turn.InBase ? 1 + (turn.Won > 0 ? window.Count(SYMBOL_WILD) : 0) : Gather(turn);
        turn.Spin.option![CURRENT_BET_X] = multiplier;
        turn.Won *= multiplier;
    }

    private int Gather(SlotTurn turn)
    {
        var run = turn.State<Run>();
        var window = turn.Window;
        window.Multipliers = Fortunes(turn);
        if (turn.Won == 0)
            return run.Gathered;
        var cells = window.Visible().SelectMany(column => column).Zip(window.Trim(window.Multipliers).SelectMany(column => column));
        var cap = turn.Offer?.Method == SuperRoyal ? odds.SuperRoyalCap : odds.RoyalCap;
        return run.Gathered = Math.Min(cap, run.Gathered + cells.Where(cell => cell.First == SYMBOL_WILD).Sum(cell => cell.Second));
    }

    /// <summary>A number for every cell of the reels that carry wilds, doubled by chance and after more spins were won.</summary>
    private int[][] Fortunes(SlotTurn turn)
    {
        var doubled = turn.Progress.Spin?.spin?.addFreeSpinNum > 0;
        if (!doubled && turn.Draw.Chance("doubled", odds.Doubling))
        {
            doubled = true;
            turn.Spin.option!["FORTUNEX2"] = "RANDOM";
        }
        var fortunes = turn.Window.Multipliers ?? Array.ConvertAll(turn.Window.Cells, column => new int[column.Length]);
        foreach (var column in fortunes[1..^1])
            for (var row = 0; row < column.Length; row++)
                column[row] = (column[row] > 0 ? column[row] : odds.Fortunes.Draw(turn.Draw.Random)) * (doubled ? 2 : 1);
        return fortunes;
    }
}
