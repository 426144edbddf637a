namespace Server;

/// <summary>The jackpot of the card tables as every lobby sees it: the pot and who just won it. Any thread may use it.</summary>
public sealed class JackpotTicker
{
    /// <summary>What the house puts into a new pot.</summary>
    public const long First = 50_000_000;

    private const string Owner = "tables", Name = "jackpot";

    // Who was away longer has missed the older ones.
    private const int Kept = 10;

    private sealed class Record
    {
        public long Pot = First;
    }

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

    /// <summary>Takes the pot as the accounts have it.</summary>
    public void Read(Ledger ledger) => Pot = ledger.Read<Record>(Owner, Name).Pot;

    /// <summary>Stores the pot, in the commit that pays what came out of it.</summary>
    public void Keep(Ledger ledger) => ledger.Write(Owner, Name, new Record { Pot = Pot });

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
