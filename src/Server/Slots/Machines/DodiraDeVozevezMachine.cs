using static Shared.Consts_DodiraDeVozevez;

namespace Server;

/// <summary>The street fiesta. In its gooey kind the wilds of free spins stay, and gather at the top of their reel.</summary>
public sealed class DodiraDeVozevezMachine(SlotTheme theme) : SlotMachine(theme)
{
    private sealed record Odds(bool WildsStay = false);

    private readonly Odds odds = SlotTheme.Read<Odds>(theme.Features);

    protected override void Play(SlotTurn turn)
    {
        turn.TurnReels();
        if (odds.WildsStay && turn.Progress.Spin?.spin is { } last)
            for (var reel = 0; reel < last.window!.Length; reel++)
                Keep(turn, reel, [.. last.wildMulti![reel].Where((_, row) => last.window[reel][row] == SYMBOL_WILD)]);
        turn.PayWins();
        turn.PayScatters();
    }

    private void Keep(SlotTurn turn, int index, int[] kept)
    {
        var cells = turn.Window.Cells;
        var multipliers = turn.Window.Multipliers!;
        var random = turn.Draw.Random;
        var reel = Theme.ReelsOf(turn.Game)[index];
        // A reel too short for its wilds turns again: among the heights that are left the odds stay as they are.
        while (cells[index].Length < kept.Length)
        {
            cells[index] = reel.Draw(random, reel.Heights!.Draw(random), 0, out _);
            multipliers[index] = Array.ConvertAll(cells[index], id =>
                id == SYMBOL_WILD ? Theme.Multipliers[turn.Game][SYMBOL_WILD].Draw(random) : 0);
        }
        Array.Fill(cells[index], SYMBOL_WILD, 0, kept.Length);
        kept.CopyTo(multipliers[index], 0);
    }
}
