namespace Server;

/// <summary>The jackpot of the card tables as every lobby sees it: the pot and who just won it. Any thread may use it.</summary>
public sealed class JackpotTicker
{
    // Who was away longer has missed the older ones.
    private const int Kept = 10;

    private readonly Lock gate = new();
    private readonly Queue<JackpotInfo> wins = new();
    private int told;
    private long pot;

    /// <summary>The pot in chips.</summary>
    public long Pot
    {
        get => Interlocked.Read(ref pot);
        set => Interlocked.Exchange(ref pot, value);
    }

    /// <summary>How many wins there were; a place in their order.</summary>
    public int Count
    {
        get { lock (gate) return told; }
    }

    /// <summary>Runs with every win, on the thread that tells of it.</summary>
    public Action<JackpotInfo>? Won { get; set; }

    /// <summary>Tells everyone of a win.</summary>
    public void Add(JackpotInfo win)
    {
        lock (gate)
        {
            told++;
            wins.Enqueue(win);
            if (wins.Count > Kept) wins.Dequeue();
        }
        Won?.Invoke(win);
    }

    /// <summary>The wins after a place, oldest first; moves the place behind them.</summary>
    public JackpotInfo[] News(ref int place)
    {
        lock (gate)
        {
            var news = wins.TakeLast(told - place).ToArray();
            place = told;
            return news;
        }
    }
}
