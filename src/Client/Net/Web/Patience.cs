namespace Client.Net;

/// <summary>
/// How long one web request may stay without an answer. It is counted in the game's time: a sleep of the machine ends nothing.
/// </summary>
internal sealed class Patience(Clock clock, CancellationToken cancel)
{
    private const double Longest = 20;

    private readonly CancellationTokenSource over = CancellationTokenSource.CreateLinkedTokenSource(cancel);
    private double end = clock.Time + Longest;

    /// <summary>Cancelled once it is over.</summary>
    public CancellationToken Over => over.Token;

    /// <summary>Something has come: it begins anew.</summary>
    public void Renew() => Volatile.Write(ref end, clock.Time + Longest);

    /// <summary>Runs beside an exchange and ends it in time.</summary>
    public IEnumerator<Wait> Watch(Task exchange)
    {
        while (!exchange.IsCompleted)
        {
            if (clock.Time > Volatile.Read(ref end)) over.Cancel();
            yield return Wait.Frame;
        }
        over.Dispose();
    }
}
