using System.Globalization;

namespace Server;

/// <summary>
/// Attendance: the first lobby of a day counts it and pays the day's reward, in the daily calendar and in the campaign that runs.
/// </summary>
internal sealed class Attendance(ServerContext context) : IServerPart
{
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
        /// <summary>The number of the day on which the player's campaign began.</summary>
        public int Begin;
        /// <summary>The campaigns before this one, newest first: a wrong clock may have ended them too early.</summary>
        public List<Book> Before = [];
    }

    /// <summary>What the lobby tells until it is known to have arrived.</summary>
    private sealed class News
    {
        public const string Name = "attendance_news";

        /// <summary>The day's gifts by their calendars; empty for one that went to the bag.</summary>
        public Dictionary<string, string> Gifts = [];

        /// <summary>The lobby of this session has told them.</summary>
        public bool Told;
    }

    private const int MostBefore = 4;

    private readonly List<Day> days = context.Tables.Read<Day>("attendance"), specialDays = context.Tables.Read<Day>("attendance_special");

    public void AddHandlers(WebHandlers handlers) { }

    /// <summary>The player has gone on: the lobby's answer has arrived. Who begins a new session may do so because it has not.</summary>
    public static void GoOn(Ledger ledger, string player, bool newSession = false)
    {
        if (ledger.Read<News>(player, News.Name) is not { Told: true } news)
            return;
        news.Told = false;
        ledger.Write(player, News.Name, newSession ? news : null);
    }

    public void OnRequest(WebCall call, ToS_PACKETBASE request) => GoOn(call.Ledger, call.Player, request is ToS_INIT);

    public void OnLobby(WebCall call, ToC_LOBBY reply)
    {
        var now = context.Time.GetLocalNow().DateTime;
        var events = reply.C_EventData ??= [];
        var news = call.Read<News>(News.Name);
        events["EVT_ATTENDANCE"] = Count(call, reply, "attendance", days, now, news, call.Read<Book>("attendance"));
        if (call.Ledger.Wrote(call.Player, "attendance"))
            Deeds.Note(context, call, "ATTEND");
        var campaign = Campaign(call.Read<Book>("attendance_special"), DateOnly.FromDateTime(now).DayNumber);
        events["EVT_SPECIALREWARD"] = Count(call, reply, "attendance_special", specialDays, now, news, campaign);
        if (news.Gifts.Count > 0)
        {
            news.Told = true;
            call.Write(News.Name, news);
        }
        var end = DateOnly.FromDayNumber(campaign.Begin + specialDays.Count).ToDateTime(default);
        events["EVT_SPECIALREWARD"]["LEFTSEC"] = Text((long)(end - now).TotalSeconds);
        events["EVT_SPECIALREWARD"]["IMAGE"] = "/art/poker/spe_attendevt1_bg.svg";
    }

    /// <summary>
    /// The campaign that runs today, or a new one. It lasts one day for each of its rewards, from the first that the player was there: all are
    /// within his reach. Where a wrong clock began another, he goes on with the one in which he has come further.
    /// </summary>
    private Book Campaign(Book last, int today)
    {
        // One that is yet to begin for more than two days was noted by a wrong clock.
        List<Book> books = [last, .. last.Before];
        var running = books
            .Where(book => today >= book.Begin - 2 && today < book.Begin + specialDays.Count)
            .MaxBy(book => (book.Days, book.Begin)) ?? new() { Begin = today };
        if (running == last)
            return last;
        last.Before = [];
        running.Before = [.. books.Where(book => book != running).Take(MostBefore)];
        return running;
    }

    /// <summary>Counts today once. The daily calendar begins again after its last reward.</summary>
    private static P_Event Count(WebCall call, ToC_LOBBY reply, string name, List<Day> days, DateTime now, News news, Book book)
    {
        if (Calendar.IsNewDay(book.LastDate, now))
        {
            book.Streak = book.LastDate == Text(now.AddDays(-1)) ? book.Streak + 1 : 1;
            book.Days = book.Days % days.Count + 1;
            book.LastDate = Text(now);
            call.Write(name, book);
            var reward = days[book.Days - 1].REWARD;
            // The calendar itself shows what has come; only the way to the bag must be told.
            var (text, arrived) = Reward.Present(call, reward, name, "출석 선물");
            news.Gifts[name] = arrived ? reward : "";
            if (!arrived)
                (reply.C_PopupList ??= []).Add(new() { type = Consts.POPUP_TOAST_TOP, text = "출석 선물로 " + text });
        }
        var record = new P_Event
        {
            ["REWARDS"] = string.Join('&', days.Select(day => $"{day.ID}={day.REWARD}")),
            ["DAYS"] = Text(book.Days),
            ["FEVER"] = Text(book.Streak),
            ["POPUP"] = news.Gifts.ContainsKey(name) ? "Y" : "N",
        };
        if (news.Gifts.GetValueOrDefault(name) is { Length: > 0 } gift)
            record["GIFT"] = gift;
        return record;
    }

    private static string Text(DateTime date) => date.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    private static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);
}
