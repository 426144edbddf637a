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

    /// <summary>A day as records name it; later days come later in the order of texts.</summary>
    public static string Name(DateTimeOffset day) => day.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
}
