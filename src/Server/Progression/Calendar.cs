using System.Globalization;

namespace Server;

/// <summary>The days and weeks by which missions and events begin anew.</summary>
internal static class Calendar
{
    /// <summary>When today began.</summary>
    public static DateTimeOffset Today(ServerContext context) => DayOf(context.Time.GetLocalNow());

    /// <summary>When the day of a local time began.</summary>
    public static DateTimeOffset DayOf(DateTimeOffset time) => new(time.Date, time.Offset);

    /// <summary>When this week began, on a Monday.</summary>
    public static DateTimeOffset Week(ServerContext context)
    {
        var today = Today(context);
        return today.AddDays(-(((int)today.DayOfWeek + 6) % 7));
    }

    /// <summary>The seconds until this week ends.</summary>
    public static long LeftOfWeek(ServerContext context) => (long)(Week(context).AddDays(7) - context.Time.GetLocalNow()).TotalSeconds;

    /// <summary>
    /// Whether another day has begun since the one that was noted. A clock that was set back a little, or has travelled, brings no day
    /// again; a day noted further ahead came from a wrong clock.
    /// </summary>
    public static bool IsNewDay(DateTime noted, DateTime today) => today > noted || noted > today.AddDays(2);

    /// <summary>The same for a day that was noted by its name.</summary>
    public static bool IsNewDay(string noted, DateTimeOffset today) =>
        string.CompareOrdinal(Name(today), noted) > 0 || string.CompareOrdinal(noted, Name(today.AddDays(2))) > 0;

    /// <summary>A day as records name it; later days come later in the order of texts.</summary>
    public static string Name(DateTimeOffset day) => day.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
}
