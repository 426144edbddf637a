using System.Globalization;

namespace Server;

/// <summary>Daily attendance: the first lobby of a day counts it and pays the day's reward.</summary>
sealed class Attendance(ServerContext context) : IServerPart
{
    sealed class Day
    {
        public string ID = "", REWARD = "";
    }

    /// <summary>Remembered under the name "attendance".</summary>
    sealed class Calendar
    {
        public string LastDate = "";
        /// <summary>The place in the list of rewards, and the days without a gap.</summary>
        public int Days, Streak;
    }

    readonly List<Day> days = context.Tables.Read<Day>("attendance");

    public void AddHandlers(WebHandlers handlers) { }

    public void OnLobby(WebCall call, ToC_LOBBY reply)
    {
        var calendar = call.Read<Calendar>("attendance");
        var today = context.Time.GetLocalNow().Date;
        var isNew = calendar.LastDate != Text(today);
        if (isNew)
        {
            calendar.Streak = calendar.LastDate == Text(today.AddDays(-1)) ? calendar.Streak + 1 : 1;
            calendar.Days = calendar.Days % days.Count + 1;
            calendar.LastDate = Text(today);
            call.Write("attendance", calendar);
            Reward.Give(call, days[calendar.Days - 1].REWARD, "attendance");
        }
        (reply.C_EventData ??= [])["EVT_ATTENDANCE"] = new()
        {
            ["REWARDS"] = string.Join('&', days.Select(day => $"{day.ID}={day.REWARD}")),
            ["DAYS"] = calendar.Days.ToString(CultureInfo.InvariantCulture),
            ["FEVER"] = calendar.Streak.ToString(CultureInfo.InvariantCulture),
            ["POPUP"] = isNew ? "Y" : "N",
        };
    }

    static string Text(DateTime date) => date.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
}
