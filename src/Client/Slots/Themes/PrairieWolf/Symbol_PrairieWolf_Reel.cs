namespace Client.Slots.PrairieWolf;

/// <summary>The small reel in an open cell of the respin grid: paws and coins rush past until it lands on one of them.</summary>
/// <remarks>Its cells are numbered as they enter; its place is the number of the one in the window, with the share that has left.</remarks>
public sealed class Symbol_PrairieWolf_Reel : SlotPart
{
    private const int SlowCellsBeforeResult = 2;

    private readonly ConfigData_PrairieWolf config;
    private readonly Symbol_PrairieWolf_Dummy[] cells;
    private float place;
    private int entered, resultAt, decoyAt;
    private string? result;
    private bool slow;

    public Symbol_PrairieWolf_Reel(PrairieWolfSlot machine)
        : base(machine)
    {
        config = machine.Config;
        Size = new(machine.BaseReels.Layout.symbolWidth, machine.BaseReels.Layout.itemHeight);
        Clip = true;
        // Two are enough: the one that leaves below and the one that enters above.
        cells = [Add(new Symbol_PrairieWolf_Dummy(machine)), Add(new Symbol_PrairieWolf_Dummy(machine))];
    }

    /// <summary>How fast the last strips run, in cells a second.</summary>
    private float SlowVelocity => config.countLastRespinSymbol / config.timeLastDirectingRespin;

    /// <summary>Shows a paw, ready for the next respin.</summary>
    public void SetInitSymbolDummy()
    {
        CancelTweens();
        place = 0;
        entered = 1;
        resultAt = -1;
        decoyAt = -1;
        result = null;
        slow = false;
        foreach (var cell in cells) cell.Show(false);
        MoveTo(0);
    }

    /// <summary>Turns until the answer is there, and for as long as other strips take their turn.</summary>
    public void StartFakeSymbolReel()
    {
        SetInitSymbolDummy();
        Scroll(config.reelVelocity * config.reelDuration, config.reelDuration).Repeat();
    }

    /// <summary>Lands after a number of cells, with a bounce; with a label it lands on a coin.</summary>
    public IEnumerator<Wait> Land(string? label, int countDirecting)
    {
        yield return Wait.For(State_AdjustStart());
        yield return Wait.For(Turn(Aim(label, countDirecting, decoyFirst: false), config.reelVelocity));
        var over = config.reelLastUpOffset / Height;
        yield return Wait.For(Scroll(over, config.reelLastUpDuration[0]).With(Clips.Easing(config.lastTweenType[0])));
        yield return Wait.For(Scroll(-over, config.reelLastUpDuration[^1]).With(Clips.Easing(config.lastTweenType[^1])));
    }

    /// <summary>Lands slowly: it stops, lets the next cell be seen for a moment, and goes on to it or back.</summary>
    /// <param name="label">That of the coin on which it lands, or none.</param>
    /// <param name="hasWaited">It has turned on while others landed, and slows down at once.</param>
    public IEnumerator<Wait> LandSlowly(string? label, bool hasWaited)
    {
        if (hasWaited) CancelTweens();
        else yield return Wait.For(State_AdjustStart());
        slow = true;
        var isDownAndDown = App.Random.Next(2) == 0;
        yield return Wait.For(Turn(Aim(label, config.countLastRespinSymbol + SlowCellsBeforeResult, isDownAndDown), SlowVelocity));
        var seen = config.ratioLastSymbolView;
        var eases = isDownAndDown ? config.lastSymbolDownTweenType : config.lastSymbolUpTweenType;
        yield return Wait.For(Turn(seen, config.ratioTimeSlowSymbol * SlowVelocity).With(Clips.Easing(eases[0])));
        yield return Wait.Seconds(config.timeLastSymbolView);
        var last = Turn(isDownAndDown ? 1 - seen : -seen, config.ratioTimeSlowSymbolBack * SlowVelocity);
        yield return Wait.For(last.With(label != null ? Ease.Linear : Clips.Easing(eases[^1])));
    }

    /// <summary>Hands over the coin on which the strip has landed.</summary>
    public Symbol_PrairieWolf_Cash? TakeCoin() => cells[resultAt & 1].TakeCoin();

    // The answer is there: one cell more, and as much of another as has left already.
    private Tween State_AdjustStart()
    {
        CancelTweens();
        return Turn(1 + place % 1, config.reelVelocity);
    }

    // The cell before or after the outcome shows the opposite, so that the last look deceives. Gives the way to the first of them.
    private float Aim(string? label, int count, bool decoyFirst)
    {
        var stop = (int)MathF.Ceiling(place) + count + 1;
        result = label;
        (resultAt, decoyAt) = decoyFirst ? (stop + 1, stop) : (stop, slow ? stop + 1 : -1);
        return stop - place;
    }

    private Tween Turn(float distance, float velocity) => Scroll(distance, Math.Abs(distance) / velocity);

    private Tween Scroll(float distance, double seconds)
    {
        var from = place;
        return Animate(seconds, share => MoveTo(from + distance * share));
    }

    private void MoveTo(float at)
    {
        place = at;
        var lower = (int)MathF.Floor(at);
        // A new round of endless turning goes on from the cell in which the last one ended.
        if (lower + 1 < entered - 1) entered = lower;
        while (entered < lower + 1) Enter(++entered);
        cells[lower & 1].Y = (lower - at) * Height;
        cells[(lower + 1) & 1].Y = (lower + 1 - at) * Height;
    }

    private void Enter(int number)
    {
        var cell = cells[number & 1];
        if (number == resultAt) cell.SetCash(result != null, result);
        else if (number == decoyAt && decoyAt < resultAt) cell.SetCash(result == null, null);
        else if (number == decoyAt) cell.Show(result == null);
        else cell.Show(App.Random.Next(2) == 0, rushing: !slow);
    }
}
