/*
 * Runs the lobby's events as one server part: OnLobby gathers their states into the lobby reply,
 * and Take hands a claim to the first event that lists its id. Ids also name events that are not
 * running, so refusing those is left to the event's own Take.
 */
namespace Server;

/// <summary>The events of the lobby. A new one is one line here.</summary>
internal sealed class Events(ServerContext context) : IServerPart
{
    private readonly LobbyEvent[] events =
    [
        new GoalRewards(context), new LinkedInvite(context), new LuckyEntry(context), new PackageRewards(context), new PiggyBank(context),
        new SpecialMission(context),
    ];

    public void AddHandlers(WebHandlers handlers) => handlers.Add<ToS_EVENT, ToC_EVENT>(Take);

    public void OnLobby(WebCall call, ToC_LOBBY reply)
    {
        // Greeting comes first because it can change what Show then reads, as when LuckyEntry
        // draws and empties old entries.
        foreach (var running in events)
            running.Greet(call, reply);
        // A bought package that is fully paid comes from both Show and Finished; its null is
        // written last and wins.
        foreach (var (id, state) in events.SelectMany(running => running.Show(call)))
            reply.C_EventData![id] = state;
        // The client keeps an event until it is told that there is none.
        foreach (var id in events.SelectMany(running => running.Finished(call)))
            reply.C_EventData![id] = null!;
        var own = events.SelectMany(running => running.Ids).ToHashSet();
        reply.eventBanners = reply.eventBanners?.FindAll(banner =>
            !own.Contains(banner.link ?? "") || reply.C_EventData!.GetValueOrDefault(banner.link!) != null);
    }

    private ToC_EVENT Take(WebCall call, ToS_EVENT request)
    {
        var running = events.FirstOrDefault(running => running.Ids.Contains(request.eventId)) ?? throw new WebError("진행 중인 이벤트가 아닙니다.");
        running.Take(call, request.eventId!, request.eventVal ?? "");
        return new()
        {
            eventId = request.eventId, eventVal = request.eventVal,
            C_EventData = running.Show(call).ToDictionary(shown => shown.Id, shown => shown.State),
        };
    }
}
