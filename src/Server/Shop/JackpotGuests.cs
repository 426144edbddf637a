namespace Server;

/// <summary>
/// The server's people also play at jackpot tables that nobody watches, and while the server is off: the pot grows by their hands,
/// and every few hours two of them share it.
/// </summary>
internal sealed class JackpotGuests(ServerContext context) : IServerPart
{
    private const string Owner = "house", Name = "jackpot guests";
    private const int Minute = 60, Hour = 3600, ShortestPause = 3 * Hour, LongestPause = 11 * Hour, LongestAbsence = 5 * 24 * Hour;

    /// <summary>In Unix seconds: until when their hands are in the pot, and when it is won next.</summary>
    private sealed class Record
    {
        public long Counted, NextWin;
    }

    private readonly Random chance = context.Chance("jackpot guests");
    private readonly TableRowChannel[] channels = [.. context.Tables.Channels.Where(channel => channel.JPM > 0)];

    public void AddHandlers(WebHandlers handlers) { }

    public void Start()
    {
        if (context.Options.Company)
            context.Scheduler.Post(Play);
    }

    private void Play()
    {
        context.Scheduler.After(Minute * 1000, Play);
        context.Accounts.Commit(ledger =>
        {
            var record = ledger.Read<Record>(Owner, Name);
            var now = context.Now;
            // What lies ahead was noted by a wrong clock.
            var known = Math.Clamp(record.Counted, now - LongestAbsence, now);
            if (known != record.Counted)
                record = new() { Counted = known, NextWin = known + Pause() };
            for (; record.NextWin <= now; record.NextWin += Pause())
            {
                Feed(record, record.NextWin);
                Win(record.NextWin);
            }
            Feed(record, now);
            ledger.Write(Owner, Name, record);
            context.Jackpot.Keep(ledger);
        });
    }

    private int Pause() => chance.Next(ShortestPause, LongestPause);

    // One hand a minute in each channel.
    private void Feed(Record record, long until)
    {
        var hands = Math.Max(0, until - record.Counted) / Minute;
        context.Jackpot.Pot += hands * channels.Sum(channel => channel.JPM);
        record.Counted += hands * Minute;
    }

    private void Win(long second)
    {
        var people = context.Neighbours.All.Where(person => !person.Playing).ToArray();
        if (people.Length < 2)
            return;
        chance.Shuffle(people);
        var pot = context.Jackpot.Pot;
        context.Jackpot.Pot = JackpotTicker.First;
        context.Jackpot.Add(new()
        {
            GameType = channels[chance.Next(channels.Length)].Game,
            WinNicks = people[0].Nickname,
            SecNicks = people[1].Nickname,
            Chip = pot,
            Time = second * 1000,
        });
    }
}
