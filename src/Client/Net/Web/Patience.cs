namespace Client.Net;

/// <summary>
/// How long one web request may stay without an answer, in real seconds. A sleep of the machine ends nothing.
/// </summary>
/// <param name="isFile">It may take longer than an answer for which the player waits, as long as more of it comes.</param>
internal sealed class Patience(Clock clock, bool isFile, CancellationToken cancel)
{
    private const double Longest = 20;

    private readonly CancellationTokenSource over = CancellationTokenSource.CreateLinkedTokenSource(cancel);
    private double end = clock.AwakeTime + Longest;

    /// <summary>Cancelled once it is over.</summary>
    public CancellationToken Over => over.Token;

    /// <summary>Some of the answer has come.</summary>
    public void HearMore()
    {
        if (isFile) Volatile.Write(ref end, clock.AwakeTime + Longest);
    }

    /// <summary>Runs beside an exchange and ends it in time.</summary>
    public IEnumerator<Wait> Watch(Task exchange)
    {
        while (!exchange.IsCompleted)
        {
            if (clock.AwakeTime > Volatile.Read(ref end)) over.Cancel();
            yield return Wait.Frame;
        }
        over.Dispose();
    }
}
