/*
 * Keeps the wins as a single list in the ledger, under the house and not under a player. Start
 * hangs Remember on the jackpot, which adds a win and prunes the list; Tell answers players from
 * that list. Both go by calendar days in the server's time zone.
 */
namespace Server;

/// <summary>Remembers who won the jackpot of the card tables, for the page that lists them.</summary>
internal sealed class JackpotHistory(ServerContext context) : IServerPart
{
    private const string Owner = "house", Name = "jackpot wins";
    private const int Listed = 100;

    private sealed class Win
    {
        /// <summary>
        /// In Unix seconds, while JackpotInfo counts milliseconds.
        /// </summary>
        public long Time { get; set; }
        public int Game { get; set; }
        public string Winners { get; set; } = "";
        public string Seconds { get; set; } = "";
        public long Chip { get; set; }
    }

    public void AddHandlers(WebHandlers handlers) => handlers.Add<ToS_JACKPOT_INFO, ToC_JACKPOT_INFO>(Tell);

    public void Start() => context.Jackpot.Won = Remember;

    private void Remember(JackpotInfo info) => context.Accounts.Commit(ledger =>
    {
        var wins = ledger.Read<List<Win>>(Owner, Name);
        wins.Add(new()
        {
            Time = info.Time / 1000, Game = (int)info.GameType, Chip = info.Chip,
            Winners = info.WinNicks ?? "", Seconds = info.SecNicks ?? "",
        });
        // Pruning happens only when a win is added: Monday's win in 150th place outlasts Tuesday
        // and goes with the first win noted on Wednesday.
        var yesterday = Day(context.Now).AddDays(-1);
        // The largest stay for good, the others until their day has been told of.
        ledger.Write(Owner, Name,
            wins.OrderByDescending(win => win.Chip).Where((win, place) => place < Listed || Day(win.Time) >= yesterday).ToList());
    });

    private ToC_JACKPOT_INFO Tell(WebCall call, ToS_JACKPOT_INFO request)
    {
        var wins = call.Ledger.Read<List<Win>>(Owner, Name).OrderByDescending(win => win.Chip).ToList();
        var yesterday = wins.FindAll(win => Day(win.Time) == Day(context.Now).AddDays(-1));
        // ydPlayer counts names, not people: winners "A,B" and seconds "C" make 3, and who won
        // twice counts twice.
        return new()
        {
            ydChip = yesterday.Sum(win => win.Chip),
            ydPlayer = yesterday.Sum(win => $"{win.Winners},{win.Seconds}".Split(',', StringSplitOptions.RemoveEmptyEntries).Length),
            ydRank = [.. yesterday.Select(Record)],
            topRank = [.. wins.Take(Listed).Select(Record)],
        };
    }

    /// <summary>
    /// Comparing dates instead of subtracting 86,400 seconds keeps "yesterday" right when the
    /// clocks change.
    /// </summary>
    private DateTime Day(long second) =>
        TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(second), context.Time.LocalTimeZone).Date;

    private static P_Jackpot Record(Win win) =>
        new() { gameType = win.Game, winNicks = win.Winners, secNicks = win.Seconds, chip = win.Chip };
}
