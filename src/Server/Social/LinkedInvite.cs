namespace Server;

/// <summary>
/// Invitations by link: whoever starts his first game with a player's link
/// counts for him once he has played a little, and at some numbers he is paid.
/// </summary>
internal sealed class LinkedInvite(ServerContext context) : LobbyEvent(context)
{
    private const string Name = "invited", Welcome = "CHIP:100000000";
    private const int RoundsToCount = 10;
    private const int Hour = 3_600, Month = 30 * 24 * Hour, LongestPause = 40 * Hour;

    private sealed class Row
    {
        public string ID = "", REWARD = "";
        public int GOAL = 0;
    }

    /// <summary>What a player's invitations brought. Remembered under the name "invited".</summary>
    private sealed class Record
    {
        public int Count;
        public HashSet<string> Paid = [];
        /// <summary>He has begun to play: a link does not make him new again.</summary>
        public bool Joined;
        /// <summary>Who has invited him, until he counts.</summary>
        public string Host = "";
        /// <summary>The Unix second from which one of the server's people has followed his link.</summary>
        public long NextFollower;
    }

    private readonly List<Row> rows = context.Tables.Read<Row>("event_invite");
    private readonly Random chance = context.Chance("followers");

    public override IReadOnlyCollection<string> Ids => [Consts.EVT_LINKEDINVITE];

    /// <summary>Notes a player's first visit, and by whose link he came.</summary>
    /// <param name="code">The inviting player's code, if there was a link.</param>
    public static void Join(ServerContext context, WebCall call, string? code)
    {
        var own = call.Read<Record>(Name);
        if (own.Joined) return;
        own.Joined = true;
        if (!call.Read<Identity>(Identity.Name).Returning && code != null && code != call.Player
            && call.Ledger.Read<Profile>(code, "profile") is { Nickname: { Length: > 0 } host })
        {
            own.Host = code;
            Mailbox.Send(call.Ledger, call.Player, new()
            {
                Sender = code, Text = $"{host}님의 초대 환영 선물", Reward = Welcome, Until = context.Now + Month,
            });
        }
        call.Write(Name, own);
    }

    public override void Greet(WebCall call, ToC_LOBBY reply)
    {
        var record = call.Read<Record>(Name);
        if (record.Host != "" && PlayTotals.Read(call.Ledger, call.Player).Ever.Sum(sum => sum.Count) >= RoundsToCount)
        {
            var host = call.Ledger.Read<Record>(record.Host, Name);
            host.Count++;
            call.Ledger.Write(record.Host, Name, host);
            record.Host = "";
            call.Write(Name, record);
        }
        if (!Context.Options.Company || Calendar.Left(record.NextFollower, Context.Now, LongestPause) > 0 || record.Count >= rows.Max(row => row.GOAL)) return;
        if (record.NextFollower > 0)
        {
            record.Count++;
            var follower = Context.Neighbours.All.ElementAt(chance.Next(Context.Neighbours.All.Count));
            (reply.C_PopupList ??= []).Add(new() { type = Consts.POPUP_TOAST_TOP, text = $"{follower.Nickname}님이 초대 링크로 찾아오셨습니다!" });
        }
        record.NextFollower = Context.Now + (record.Count == 0 ? chance.Next(Hour / 2, 2 * Hour) : chance.Next(10 * Hour, LongestPause));
        call.Write(Name, record);
    }

    public override IEnumerable<(string Id, P_Event State)> Show(WebCall call)
    {
        var record = call.Read<Record>(Name);
        var state = new P_Event
        {
            ["ID"] = call.Player,
            ["RWD_LIST"] = string.Join(',', rows.Select(row => row.ID)),
            ["RCVD"] = string.Join(',', record.Paid),
            ["COUNT"] = Text(record.Count),
        };
        foreach (var row in rows)
            state[row.ID] = $"{row.GOAL}={row.REWARD}";
        return [(Consts.EVT_LINKEDINVITE, state)];
    }

    public override void Take(WebCall call, string id, string value)
    {
        var record = call.Read<Record>(Name);
        var row = rows.Find(row => row.ID == value) ?? throw Ended;
        if (record.Count < row.GOAL) throw NotYet;
        if (!record.Paid.Add(row.ID)) throw Taken;
        Reward.Give(call, row.REWARD, id);
        call.Write(Name, record);
    }
}
