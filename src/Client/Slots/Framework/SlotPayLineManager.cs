namespace Client.Slots;

/// <summary>Draws the winning lines over the reels and a box around every winning cell.</summary>
public class SlotPayLineManager(SlotMachine machine) : SlotPart(machine)
{
    public virtual void DrawPayLine(int lineIndex, IReadOnlyList<Symbol> listSymbol, float totalTime, bool isAll) { }

    public virtual void DrawBoxLine(Symbol symbol, int lineIndex, Cell cell, float totalTime, bool isAll) { }

    /// <summary>Takes every line and box away at once.</summary>
    public void ClearLines() => Clear();
}
