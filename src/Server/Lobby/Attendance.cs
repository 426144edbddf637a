using System.Globalization;

namespace Server;

/// <summary>
/// Attendance: the first lobby of a day counts it and pays the day's reward, in the daily calendar and in the campaign that runs.
/// </summary>
internal sealed class Attendance(ServerContext context) : IServerPart
{
    private const int CampaignDays = 28;

    private sealed class Day
    {
        public string ID = "", REWARD = "";
    }

    /// <summary>Remembered under the name of its table.</summary>
    private sealed class Book
    {
        public string LastDate = "";
        /// <summary>The place in the list of rewards, and the days without a gap.</summary>
        public int Days, Streak;
        /// <summary>The campaign in which the days were counted; a new one begins at the first day.</summary>
        public int Campaign;
    }

    private readonly List<Day> days = context.Tables.Read<Day>("attendance"), specialDays = context.Tables.Read<Day>("attendance_special");

    public void AddHandlers(WebHandlers handlers) { }

    public void OnLobby(WebCall call, ToC_LOBBY reply)
    {
        var now = context.Time.GetLocalNow().DateTime;
        var campaign = DateOnly.FromDateTime(now).DayNumber / CampaignDays;
        var end = DateOnly.FromDayNumber((campaign + 1) * CampaignDays).ToDateTime(default);
        var events = reply.C_EventData ??= [];
        events["EVT_ATTENDANCE"] = Count(call, reply, "attendance", days, now, 0);
        if (events["EVT_ATTENDANCE"]["POPUP"] == "Y")
            Deeds.Note(context, call, "ATTEND");
        events["EVT_SPECIALREWARD"] = Count(call, reply, "attendance_special", specialDays, now, campaign);
        events["EVT_SPECIALREWARD"]["LEFTSEC"] = Text((long)(end - now).TotalSeconds);
        events["EVT_SPECIALREWARD"]["IMAGE"] = "/art/poker/spe_attendevt1_bg.svg";
    }

    /// <summary>Counts today once. The daily calendar begins again after its last day; a campaign ends there.</summary>
    private static P_Event Count(WebCall call, ToC_LOBBY reply, string name, List<Day> days, DateTime now, int campaign)
    {
        var book = call.Read<Book>(name);
        if (book.Campaign != campaign)
            book = new() { Campaign = campaign };
        var isNew = Calendar.IsNewDay(book.LastDate, now) && (campaign == 0 || book.Days < days.Count);
        if (isNew)
        {
            book.Streak = book.LastDate == Text(now.AddDays(-1)) ? book.Streak + 1 : 1;
            book.Days = book.Days % days.Count + 1;
            book.LastDate = Text(now);
            call.Write(name, book);
            var reward = days[book.Days - 1].REWARD;
            var text = "출석 선물로 " + Reward.Present(call, reward, name, "출석 선물");
            (reply.C_PopupList ??= []).Add(new() { type = Consts.POPUP_TOAST_TOP, text = text });
        }
        return new()
        {
            ["REWARDS"] = string.Join('&', days.Select(day => $"{day.ID}={day.REWARD}")),
            ["DAYS"] = Text(book.Days),
            ["FEVER"] = Text(book.Streak),
            ["POPUP"] = isNew ? "Y" : "N",
        };
    }

    private static string Text(DateTime date) => date.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    private static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);
}
