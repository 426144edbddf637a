namespace Server;

/// <summary>Lines and free spins as the record has them. In bought ones the wilds multiply, but not those of the outer reels.</summary>
public sealed class ZazoruzuRovovizAvEVMachine(SlotTheme theme) : SlotMachine(theme)
{
    protected override void Play(SlotTurn turn)
    {
        var window = turn.TurnReels();
        window.Multipliers ??= Array.ConvertAll(window.Cells, column => new int[column.Length]);
        Array.Clear(window.Multipliers[0]);
        Array.Clear(window.Multipliers[^1]);
        turn.PayWins();
        turn.PayScatters();
    }
}
