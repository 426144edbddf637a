/*
 * Answers a player who enters the lobby, and explains single events by their code. Banners,
 * notices and event texts are read from the tables once, when the part is built; wallet and
 * possessions come from the player's own data at each call. Enter fills in the reply first and
 * then hands it to each part's OnLobby, which may add to it, as LevelRewards does with its popup.
 */
namespace Server;

/// <summary>The reply from which the lobby is drawn, and its notices.</summary>
internal sealed class Lobby(ServerContext context) : IServerPart
{
    /// <summary>An event's rules, which the client asks for by their code.</summary>
    private sealed class EventNotice
    {
        public string ID = "", TEXT = "";
    }

    /// <summary>The pictures are without words: title and text of a banner's popup record belong onto them.</summary>
    private readonly List<P_EventBanner> banners = context.Tables.Read<P_EventBanner>("banner");
    private readonly List<P_NoticeData> notices = context.Tables.Read<P_NoticeData>("notice");
    /// <summary>
    /// A code that stands twice in the table makes ToDictionary throw while the part is being
    /// built.
    /// </summary>
    private readonly Dictionary<string, string> eventNotices = context.Tables.Read<EventNotice>("event_notice")
        .ToDictionary(notice => notice.ID, notice => notice.TEXT);

    public void AddHandlers(WebHandlers handlers)
    {
        handlers.Add<ToS_LOBBY, ToC_LOBBY>(Enter);
        handlers.Add<ToS_EVENT_NOTICE, ToC_EVENT_NOTICE>(Explain);
    }

    private ToC_LOBBY Enter(WebCall call, ToS_LOBBY request)
    {
        var reply = new ToC_LOBBY
        {
            eventBanners = banners,
            C_PlayerData = PlayerState.Wallet(call.Ledger, call.Player),
            C_ChannelData = context.Tables.Channels.Where(channel => !string.IsNullOrEmpty(channel.RES))
                .ToDictionary(channel => channel.ID, _ => "ENTER:Y,COUNT:0"),
            C_DatingData = [],
            C_ShopData = [],
            C_EventData = [],
            C_MissionData = [],
            C_AchievementData = [],
        };
        PlayerState.WriteOwned(reply, call.Read<Profile>("profile"), context.Now);
        // The flag is stored with the visit, so a second entry during the same visit brings no
        // notices; a visit that is null brings none either.
        if (call.Read<Visit>("visit") is { Noticed: false } visit)
        {
            reply.noticeData = notices;
            visit.Noticed = true;
            call.Write("visit", visit);
        }
        foreach (var part in context.Parts)
            part.OnLobby(call, reply);
        return reply;
    }

    /// <summary>
    /// A null or unknown code gets the fallback text and no error.
    /// </summary>
    private ToC_EVENT_NOTICE Explain(WebCall call, ToS_EVENT_NOTICE request) => new()
    {
        noticeCode = request.noticeCode,
        noticeData = eventNotices.GetValueOrDefault(request.noticeCode ?? "", "등록된 안내가 없습니다."),
    };
}
