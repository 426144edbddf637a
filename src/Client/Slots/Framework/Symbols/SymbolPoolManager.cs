namespace Client.Slots;

/// <summary>
/// The machine's symbols at rest, for each id the one that came back first at the front. Turning reels take from here and give back.
/// </summary>
public sealed class SymbolPoolManager(SlotMachine machine) : SlotPart(machine)
{
    private readonly Dictionary<int, Queue<Symbol>> dicPool = [];

    /// <summary>Symbols that are on a reel now.</summary>
    public int InUse { get; private set; }

    /// <summary>A hidden symbol to put on a reel; none for an id that the machine does not have.</summary>
    public Symbol? GetSymbolOff(int symbolId)
    {
        if (!Machine.Theme.Symbols.ContainsKey(symbolId)) return null;
        InUse++;
        return dicPool.TryGetValue(symbolId, out var idle) && idle.TryDequeue(out var symbol) ? symbol : CreateSymbolOff(symbolId);
    }

    /// <summary>Takes a symbol back.</summary>
    public void ReleaseSymbol(Symbol symbol)
    {
        InUse--;
        Rest(symbol);
    }

    /// <summary>Makes symbols ahead of play.</summary>
    public void PreCachedPoolSymbol(int symbolId, int createCount)
    {
        if (!Machine.Theme.Symbols.ContainsKey(symbolId)) return;
        while (createCount-- > 0) Rest(CreateSymbolOff(symbolId));
    }

    private Symbol CreateSymbolOff(int symbolId)
    {
        var symbol = Machine.CreateSymbol(symbolId);
        symbol.Active = false;
        return symbol;
    }

    private void Rest(Symbol symbol)
    {
        symbol.Active = false;
        Add(symbol);
        if (!dicPool.TryGetValue(symbol.symbol_id, out var idle)) dicPool[symbol.symbol_id] = idle = new();
        idle.Enqueue(symbol);
    }
}
