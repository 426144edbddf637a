namespace Client.Slots;

/// <summary>A row of a round's table: rows of one order run together, the next order begins when all of them have ended.</summary>
public sealed record Row(int Order, State State, bool When = true)
{
    /// <param name="order">Its place in the round; gaps mean nothing.</param>
    /// <param name="step">The work.</param>
    /// <param name="skip">A skip cuts it short or leaves it out.</param>
    /// <param name="when">Only then the row is a part of this round.</param>
    /// <param name="atEnd">Runs at its end, also after a skip.</param>
    public Row(int order, Func<IEnumerator<Wait>> step, bool skip = false, bool when = true, Action? atEnd = null)
        : this(order, new State(step, skip, atEnd), when)
    {
    }

    /// <summary>A row that is done as soon as it begins.</summary>
    public Row(int order, Action step, bool skip = false, bool when = true)
        : this(order, () => Once(step), skip, when)
    {
    }

    private static IEnumerator<Wait> Once(Action step)
    {
        step();
        yield break;
    }
}
