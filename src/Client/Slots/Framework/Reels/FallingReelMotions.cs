namespace Client.Slots;

/// <summary>The motions of a <see cref="FallingReel"/>: its symbols go one after another, the lowest first.</summary>
/// <param name="reel">What it moves.</param>
/// <param name="pace">The pace of the present kind of play.</param>
public sealed class FallingReelMotions(FallingReel reel, Func<FallingPace> pace)
{
    private const int velocity_offset = 20;

    /// <summary>A symbol less than this above its row lies in it.</summary>
    private const float LeastFall = 50;

    /// <summary>The old symbols drop out of the window; a skip empties it at once.</summary>
    public State GetFakeSpin() => new(CoroutineResultSymbolMove, skippable: true, atEnd: reel.ResultSymbolRemove);

    /// <summary>Every symbol falls into its row and bounces.</summary>
    /// <param name="waits">Whether the step lasts until the last bounce, or only until the last symbol is on its way.</param>
    /// <param name="firstLanded">Hears of each landing of a symbol that is <see cref="FallingSymbol.DropFirst"/>.</param>
    public IEnumerator<Wait> GetMoveSpin(bool waits, Action firstLanded)
    {
        var falls = new List<(FallingSymbol Symbol, Tween Fall)>(reel.VisibleRows);
        var landed = Landing(firstLanded);
        for (var row = 0; reel.GetSymbol(row) is { } symbol; row++)
        {
            if (row > 0) yield return Wait.Seconds(pace().drop_symbol_delay);
            if (Fall(symbol, row, landed) is { } fall)
            {
                symbol.DropFirst |= falls.Count == 0;
                falls.Add((symbol, fall));
            }
            if (pace().drop_symbol_frame) yield return Wait.Frame;
        }
        if (!waits) yield break;
        foreach (var (symbol, fall) in falls)
        {
            yield return Wait.For(fall);
            if (symbol.Bounce is { } bounce) yield return Wait.For(bounce);
        }
    }

    /// <summary>The symbols in the window close their gaps while the new ones still wait above.</summary>
    public IEnumerator<Wait> GetMoveSpin_Multi()
    {
        var landed = Landing(null);
        for (var row = 0; reel.GetSymbol(row) is { } symbol; row++)
        {
            if (row > 0) yield return Wait.Seconds(pace().drop_symbol_delay);
            if (!symbol.NewSymbol) Fall(symbol, row, landed);
        }
    }

    private IEnumerator<Wait> CoroutineResultSymbolMove()
    {
        var height = reel.Layout.WindowHeight;
        Tween? last = null;
        for (var row = 0; reel.GetSymbol(row) is { } symbol; row++)
        {
            if (row > 0) yield return Wait.Seconds(pace().drop_symbol_delay);
            last = Move(symbol, symbol.Y - height, pace().fake_symbol_drop_velocity, pace().fake_tween_type);
        }
        if (last != null) yield return Wait.For(last);
    }

    private Tween? Fall(FallingSymbol symbol, int row, Action<FallingSymbol> landed) => symbol.Y - reel.RowY(row) <= LeastFall ? null
        : Move(symbol, reel.RowY(row), pace().result_symbol_drop_velocity, pace().result_tween_type, landed);

    private Action<FallingSymbol> Landing(Action? firstLanded) => symbol =>
    {
        reel.SetResultDepthType(symbol);
        symbol.MoveEndBounce();
        if (symbol.DropFirst) firstLanded?.Invoke();
        symbol.NewSymbol = false;
    };

    private static Tween Move(FallingSymbol symbol, float y, float velocity, string ease, Action<FallingSymbol>? landed = null) =>
        symbol.FallTo(y, (symbol.Y - y) / (velocity * velocity_offset), landed).With(Clips.Easing(ease));
}
