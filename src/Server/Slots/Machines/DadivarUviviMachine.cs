using static Shared.Consts_DadivarUvivi;

namespace Server;

/// <summary>
/// Free spins have one gold wild at most, which multiplies its lines, and a sixth column with one symbol at most: a multiplier of the
/// whole win, or a scatter that counts with the others.
/// </summary>
public sealed class DadivarUviviMachine(SlotTheme theme) : SlotMachine(theme)
{
    protected override void Play(SlotTurn turn)
    {
        if (turn.InBase)
        {
            base.Play(turn);
            return;
        }
        var window = turn.TurnReels();
        var cells = window.Cells;
        var multipliers = window.Multipliers!;
        Replace(window, ..^1, id => id == SYMBOL_GOLDWILD, SYMBOL_WILD, kept: 1);
        Replace(window, ^1.., id => id != SYMBOL_EMPTY, SYMBOL_EMPTY, kept: 1);
        turn.PayWins();
        turn.PayScatters();
        // The bubble rises only for a win: without one the player sees an empty column.
        if (turn.Won == 0)
            Replace(window, ^1.., id => id != SYMBOL_EMPTY, SYMBOL_EMPTY, kept: 0);
        if (Array.IndexOf(cells[^1], SYMBOL_BONUS) is >= 0 and var row)
            Multiply(turn, Math.Max(1, multipliers[^1][row]));
    }

    /// <summary>Of the matching cells of some reels the first ones stay; the others show another symbol, without a multiplier.</summary>
    private static void Replace(SlotWindow window, Range reels, Predicate<int> matches, int other, int kept)
    {
        foreach (var (column, multipliers) in window.Cells[reels].Zip(window.Multipliers![reels]))
            for (var row = 0; row < column.Length; row++)
                if (matches(column[row]) && kept-- <= 0)
                {
                    column[row] = other;
                    multipliers[row] = 0;
                }
    }

    private static void Multiply(SlotTurn turn, int multiplier)
    {
        turn.Won *= multiplier;
        foreach (var win in turn.Spin.winPayLine!.Concat(turn.Spin.scatterBonus!))
        {
            win.Earning *= multiplier;
            win.Multi *= multiplier;
        }
    }
}
