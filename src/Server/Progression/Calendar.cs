using System.Globalization;

namespace Server;

/// <summary>
/// What a time that was noted is worth, and the days and weeks by which missions and events begin anew. Computers start with a wrong clock
/// and put it right a moment later: whatever a part of the server has noted to be over, or to begin anew, is judged here.
/// </summary>
internal static class Calendar
{
    /// <summary>A day is noted further ahead than so many only by a wrong clock.</summary>
    private const int MostAhead = 2;

    /// <summary>
    /// What is left of a wait that ends at a time. One that takes longer than it ever can was noted by a clock that was ahead, and is over.
    /// </summary>
    /// <param name="until">The end; it, the time and the longest wait have one unit.</param>
    /// <param name="now">The time.</param>
    /// <param name="longest">How long the wait can be at its beginning.</param>
    public static long Left(long until, long now, long longest) => until - now is > 0 and var left && left <= longest ? left : 0;

    /// <summary>When today began.</summary>
    public static DateTimeOffset Today(ServerContext context) => DayOf(context.Time.GetLocalNow());

    /// <summary>When the day of a local time began.</summary>
    public static DateTimeOffset DayOf(DateTimeOffset time) => new(time.Date, time.Offset);

    /// <summary>When this week began, on a Monday.</summary>
    public static DateTimeOffset Week(ServerContext context) => WeekOf(Today(context));

    /// <summary>The seconds until this week ends.</summary>
    public static long LeftOfWeek(ServerContext context) => (long)(Week(context).AddDays(7) - context.Time.GetLocalNow()).TotalSeconds;

    /// <summary>
    /// Whether another day has begun since the one that was noted. A clock that was set back a little, or has travelled, brings no day
    /// again; a day noted further ahead came from a wrong clock.
    /// </summary>
    public static bool IsNewDay(DateTime noted, DateTime today) => today > noted || noted > today.AddDays(MostAhead);

    /// <summary>The same for a day that was noted by its name.</summary>
    public static bool IsNewDay(string noted, DateTimeOffset today) => IsNew(noted, today, Name);

    /// <summary>The same for a week that was noted by the name of its Monday.</summary>
    public static bool IsNewWeek(string noted, DateTimeOffset today) => IsNew(noted, today, day => Name(WeekOf(day)));

    /// <summary>The same for a month that was noted by its name.</summary>
    public static bool IsNewMonth(string noted, DateTimeOffset today) => IsNew(noted, today, MonthName);

    /// <summary>A day as records name it; later days come later in the order of texts.</summary>
    public static string Name(DateTimeOffset day) => day.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    /// <summary>The same for a month.</summary>
    public static string MonthName(DateTimeOffset day) => day.ToString("yyyyMM", CultureInfo.InvariantCulture);

    private static DateTimeOffset WeekOf(DateTimeOffset day) => day.AddDays(-(((int)day.DayOfWeek + 6) % 7));

    private static bool IsNew(string noted, DateTimeOffset today, Func<DateTimeOffset, string> name) =>
        string.CompareOrdinal(name(today), noted) > 0 || string.CompareOrdinal(noted, name(today.AddDays(MostAhead))) > 0;
}
