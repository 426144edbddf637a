namespace Shared;

/// <summary>Date-times as Unix milliseconds; the clock reading is taken as it is, whatever its time zone.</summary>
public static class TimeUtil
{
    public static DateTime ConvertFromUnixTimestamp(long timestamp) => DateTime.UnixEpoch.AddMilliseconds(timestamp);

    public static long ConvertToUnixTimestamp(DateTime date) => (date.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond;
}
