namespace Server;

/// <summary>What the house gives away: lottery tickets at their time, and more for a short advertisement seen to its end.</summary>
internal sealed class Advertising(ServerContext context) : IServerPart
{
    private const int DailyVideos = 5, InboxVideos = 2;
    private const long Hour = 3600, ShortestVideo = 5;

    /// <summary>Remembered under the name "ads".</summary>
    private sealed class Views
    {
        public DateTime Day { get; set; }
        public int Daily { get; set; }
        /// <summary>Videos seen today from the inbox.</summary>
        public int Inbox { get; set; }
        /// <summary>The Unix second at which each kind of ticket may be had again.</summary>
        public Dictionary<string, long> Next = [];
        /// <summary>Kinds of tickets after which one more may be had for a video.</summary>
        public HashSet<string> Chances = [];
        /// <summary>The video that runs, and since when.</summary>
        public string Playing { get; set; } = "";
        public long Since { get; set; }
    }

    // The tickets of the lobby: how long they take, and their key in the player's state.
    private static readonly Dictionary<string, (long Wait, string Key)> tickets = new()
    {
        ["LOBBY"] = (2 * Hour, "LOBBY_LEFTSEC"),
        ["FREECOIN"] = (4 * Hour, "FREECOIN_LEFTSEC"),
        ["ADCOIN"] = (1 * Hour, "ADCOIN_LEFTSEC"),
    };

    // What a video brings, by its kind.
    private static readonly Dictionary<string, string> grades = new()
    {
        ["LOBBY"] = "LOTTERYTICKET_JACKPOT",
        ["DAILY"] = "LOTTERYTICKET_LUCKY",
        ["GMCNT"] = "LOTTERYTICKET_LUCKY",
        ["REFILL"] = "LOTTERYTICKET_LUCKY",
        ["FREECOIN"] = "LOTTERYTICKET_FREECOIN",
        ["ADCOIN"] = "LOTTERYTICKET_ADCOIN",
    };

    private readonly LotteryTickets lottery = new(context, "lottery tickets");

    public void AddHandlers(WebHandlers handlers)
    {
        handlers.Add<ToS_ADVERTISING, ToC_ADVERTISING>(Watch);
        handlers.Add<ToS_LOTTERYTICKET, ToC_LOTTERYTICKET>(Open);
    }

    public void OnLobby(WebCall call, ToC_LOBBY reply) => Tell(reply, Read(call));

    /// <summary>Lets the player have a ticket for a video, once.</summary>
    public static void Offer(WebCall call, string kind)
    {
        var views = call.Read<Views>("ads");
        views.Chances.Add(kind);
        call.Write("ads", views);
    }

    private ToC_LOTTERYTICKET Open(WebCall call, ToS_LOTTERYTICKET request)
    {
        var views = Read(call);
        // The third ticket of the lobby comes with a video only.
        if (request.type is not ("LOBBY" or "FREECOIN") || !IsDue(views, request.type))
            throw new WebError("아직 복권이 준비되지 않았습니다.");
        var reply = new ToC_LOTTERYTICKET { type = request.type };
        views.Next[request.type] = context.Now + tickets[request.type].Wait;
        views.Chances.Add(request.type);
        var member = call.Read<Profile>("profile").Membership != "NONE";
        lottery.Open(call, reply, "LOTTERYTICKET_" + (request.type == "FREECOIN" ? "FREECOIN" : member ? "PREMIUM" : "NORMAL"));
        Save(call, reply, views);
        return reply;
    }

    private ToC_ADVERTISING Watch(WebCall call, ToS_ADVERTISING request)
    {
        var views = Read(call);
        var type = request.type ?? "";
        var reply = new ToC_ADVERTISING { action = request.action, type = type, result = "no" };
        if (request.action == "PLAYAD" && MayWatch(views, type))
        {
            // Nobody is to watch in vain.
            lottery.DemandRoom(call, grades[type]);
            views.Playing = type;
            views.Since = context.Now;
            reply.result = "ok";
        }
        else if (request.action == "REWARD" && type != "" && views.Playing == type && MayWatch(views, type)
            && Calendar.Left(views.Since + ShortestVideo, context.Now, ShortestVideo) == 0)
        {
            views.Playing = "";
            views.Chances.Remove(type);
            if (type == "DAILY")
                views.Daily++;
            if (type == "GMCNT")
                views.Inbox++;
            if (type == "ADCOIN")
                views.Next[type] = context.Now + tickets[type].Wait;
            lottery.Open(call, reply, grades[type]);
            Deeds.Note(context, call, "AD");
            reply.result = "ok";
        }
        Save(call, reply, views);
        return reply;
    }

    private bool MayWatch(Views views, string type) => type switch
    {
        "DAILY" => views.Daily < DailyVideos,
        "GMCNT" => views.Inbox < InboxVideos,
        "ADCOIN" => IsDue(views, type),
        _ => views.Chances.Contains(type),
    };

    private bool IsDue(Views views, string type) => Left(views, type) == 0;

    private long Left(Views views, string type) => Calendar.Left(views.Next.GetValueOrDefault(type), context.Now, tickets[type].Wait);

    private Views Read(WebCall call)
    {
        var views = call.Read<Views>("ads");
        var today = context.Time.GetLocalNow().Date;
        if (Calendar.IsNewDay(views.Day, today))
        {
            views.Day = today;
            views.Daily = 0;
            views.Inbox = 0;
        }
        return views;
    }

    private void Save(WebCall call, ToC_PACKETBASE reply, Views views)
    {
        call.Write("ads", views);
        Tell(reply, views);
    }

    private void Tell(ToC_PACKETBASE reply, Views views)
    {
        var state = reply.C_PlayerData ??= [];
        state["ADVERTISING"] =
            $"DAILY_MAXCNT={DailyVideos}&DAILY_RWDCNT={views.Daily}&GMCNT_MAXCNT={InboxVideos}&GMCNT_RWDCNT={views.Inbox}&REFILL_RWDCNT=0";
        state["LOTTERYTICKET"] = StringUtil.JoinTypeValue(tickets.Select(ticket => KeyValuePair.Create(ticket.Value.Key,
            Left(views, ticket.Key) is > 0 and var left ? left : -1)), '&', '=');
    }
}
