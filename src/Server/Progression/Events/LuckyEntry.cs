/*
 * Keeps one record of entries per player, under "event entry", for the week it names. Take adds an
 * entry, Show reports the counts, and Greet draws a record whose week is over and starts an empty
 * one. Tickets are not stored: they are worked out from the week's counts, and the sum of the
 * entries is what has been used. Greet has to come before the first Take of a new week, because
 * Take writes over the old record.
 */
namespace Server;

/// <summary>
/// The draw of the week: missions earn tickets, each ticket is an entry for one of three prizes, and the next week tells who won.
/// </summary>
internal sealed class LuckyEntry(ServerContext context) : LobbyEvent(context)
{
    private const int MostTickets = 10;

    /// <summary>The others' entries for each prize.</summary>
    private const int Rivals = 12;

    /// <summary>What earns a ticket, each time that so much of it is done.</summary>
    private static readonly (string Action, long Goal)[] missions = [("ATTEND", 1), ("SEED", 20), ("SPIN", 100)];

    /// <summary>
    /// Each text is at once the reward, the key in the entries and the value that Take accepts.
    /// </summary>
    private static readonly string[] prizes = ["CHIP:10000000000", "COIN:20000", "RUBY:300"];

    /// <summary>Remembered under the name "event entry".</summary>
    private sealed class Entries
    {
        public string Week = "";
        public Dictionary<string, int> Count = [];
    }

    private readonly Random chance = context.Chance("lucky entry");

    public override IReadOnlyCollection<string> Ids => [Consts.EVT_SELECTPRIZE];

    private string ThisWeek => Calendar.Name(Calendar.Week(Context));

    public override IEnumerable<(string Id, P_Event State)> Show(WebCall call)
    {
        var entries = Read(call);
        var counter = Counter.Since(call, Calendar.Week(Context));
        var state = new P_Event
        {
            ["TICKET_MAX"] = Text(MostTickets),
            ["TICKET_CNT"] = Text(Tickets(counter)),
            ["TICKET_USED"] = Text(entries.Count.Values.Sum()),
            ["MISSION_LIST"] = string.Join(',', missions.Select(mission => mission.Action)),
            ["NOTICE"] = "SELECTPRIZE",
            ["IMAGE"] = "event/lucky-entry",
        };
        // PROG is the whole week's count, not the rest towards the next ticket: 45 rounds show as
        // GOAL=20&PROG=45.
        foreach (var (action, goal) in missions)
            state["MISSIONDATA_" + action] = $"GOAL={goal}&PROG={counter.Count(action)}";
        foreach (var (place, prize) in prizes.Index())
        {
            state[$"PRIZE_{place + 1}"] = prize;
            state[$"PRIZE_SELCNT_{place + 1}"] = Text(entries.Count.GetValueOrDefault(prize));
        }
        yield return (Consts.EVT_SELECTPRIZE, state);
    }

    public override void Take(WebCall call, string id, string value)
    {
        if (!prizes.Contains(value))
            throw Ended;
        var entries = Read(call);
        if (entries.Count.Values.Sum() >= Tickets(Counter.Since(call, Calendar.Week(Context))))
            throw new WebError("사용할 수 있는 응모권이 없습니다.");
        entries.Count[value] = entries.Count.GetValueOrDefault(value) + 1;
        call.Write("event entry", entries);
    }

    /// <summary>Draws last week's prizes once, and tells what the player won.</summary>
    public override void Greet(WebCall call, ToC_LOBBY reply)
    {
        var entries = call.Read<Entries>("event entry");
        if (!IsOver(entries) || entries.Count.Count == 0)
            return;
        // Storing an empty record leaves the next lobby nothing to draw again.
        call.Write("event entry", new Entries { Week = ThisWeek });
        // Each prize is drawn on its own, so several can be won: 4 entries win at 4 of 16, 10 at
        // 10 of 22.
        var won = entries.Count.Where(entry => chance.Next(entry.Value + Rivals) < entry.Value).Select(entry => entry.Key).ToList();
        // The prizes won go to Present as one reward, so a single one that does not fit sends them
        // all to the inbox.
        var text = won.Count == 0
            ? "아쉽게도 지난번 행운의 응모에는 당첨되지 않았습니다.\n이번 주에 다시 도전해 보세요!"
            : $"축하합니다! 지난번 행운의 응모에 당첨되어\n{Reward.Present(call, string.Join(',', won), "lucky entry", "행운의 응모 당첨").Words}";
        (reply.C_PopupList ??= []).Add(ServerMessage.Create(text, title: "행운의 응모"));
    }

    /// <summary>
    /// Each mission is rounded down by itself: 3 ATTEND, 45 SEED and 250 SPIN make 3 + 2 + 2 = 7
    /// tickets.
    /// </summary>
    private static long Tickets(Counter counter) =>
        Math.Min(MostTickets, missions.Sum(mission => counter.Count(mission.Action) / mission.Goal));

    private bool IsOver(Entries entries) => Calendar.IsNewWeek(entries.Week, Calendar.Today(Context));

    /// <summary>
    /// An old week reads as empty but is not written back, so its entries stay for Greet to draw.
    /// </summary>
    private Entries Read(WebCall call) =>
        call.Read<Entries>("event entry") is var entries && IsOver(entries) ? new() { Week = ThisWeek } : entries;
}
