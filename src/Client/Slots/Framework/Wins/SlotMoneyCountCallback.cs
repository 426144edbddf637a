namespace Client.Slots;

/// <summary>The rolling amounts of the machines.</summary>
public static class SlotMoneyCountCallback
{
    private const int Steady = 3;

    /// <summary>Counts from 0 to an amount: the first digits rise, the others roll. The last call carries the exact amount.</summary>
    public static IEnumerator<Wait> MoneyCount(long targetMoney, float duration, Action<long, bool> callback)
    {
        var clock = App.Current.Clock;
        duration = Math.Max(duration, 0.001f);
        for (double time = clock.Delta; time < duration; time += clock.Delta)
        {
            callback(FillRandomNumbers((long)(time * targetMoney / duration), Steady), false);
            yield return Wait.Frame;
        }
        callback(targetMoney, true);
    }

    /// <summary>Keeps the first digits of a number and draws the others.</summary>
    public static long FillRandomNumbers(long value, int offset)
    {
        long rolling = 1;
        for (var rest = value; rest >= Math.Pow(10, offset); rest /= 10) rolling *= 10;
        return value / rolling * rolling + App.Current.Random.NextInt64(rolling);
    }
}
