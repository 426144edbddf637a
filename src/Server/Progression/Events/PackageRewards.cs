namespace Server;

/// <summary>Packages that are bought once and then pay for a long time: at some levels, or on each of ten days of attendance.</summary>
internal sealed class PackageRewards(ServerContext context) : LobbyEvent(context)
{
    private sealed class Row
    {
        /// <summary>The event, the product that opens it, its rewards by goal, its picture.</summary>
        public string ID = "", PRODUCT = "", REWARDS = "", IMAGE = "";

        public long LastGoal => StringUtil.ParseTypeValue(REWARDS, '&', '=').Keys.Max(Number);
    }

    /// <summary>Remembered under the name "event package" and the event's id.</summary>
    private sealed class Package
    {
        /// <summary>The highest goal that is paid.</summary>
        public long Received;
        /// <summary>The days attended since the purchase, and the last of them.</summary>
        public long Days;
        public string LastDay = "";
    }

    private readonly List<Row> rows = context.Tables.Read<Row>("event_package");

    public override IReadOnlyCollection<string> Ids => [.. rows.Select(row => row.ID)];

    public override IEnumerable<(string Id, P_Event State)> Show(WebCall call) =>
        [.. rows.Where(row => Shop.HasBought(call, row.PRODUCT)).Select(row => (row.ID, Show(call, row)))];

    public override IEnumerable<string> Finished(WebCall call) =>
        [.. rows.Where(row => Read(call, row).Received >= row.LastGoal).Select(row => row.ID)];

    public override void Take(WebCall call, string id, string value)
    {
        var row = rows.Find(row => row.ID == id)!;
        var goal = Number(value);
        if (!Shop.HasBought(call, row.PRODUCT) || Reached(call, row) < goal)
            throw NotYet;
        var package = Read(call, row);
        if (goal <= package.Received)
            throw Taken;
        // Who takes a later goal first gets the earlier ones too.
        foreach (var (at, reward) in StringUtil.ParseTypeValue(row.REWARDS, '&', '='))
            if (Number(at) > package.Received && Number(at) <= goal)
                Reward.Give(call, reward, id);
        package.Received = goal;
        call.Write("event package " + id, package);
    }

    private P_Event Show(WebCall call, Row row)
    {
        var package = Read(call, row);
        var today = Calendar.Today(Context);
        if (Calendar.IsNewDay(package.LastDay, today))
        {
            package.Days = Math.Min(package.Days + 1, row.LastGoal);
            package.LastDay = Calendar.Name(today);
            call.Write("event package " + row.ID, package);
        }
        return new() { ["DAYS"] = Text(package.Days), ["RCVD"] = Text(package.Received), ["REWARDS"] = row.REWARDS, ["IMAGE"] = row.IMAGE };
    }

    private static long Reached(WebCall call, Row row) =>
        row.ID == Consts.EVT_REWARDLEVELUP ? Level.Of(call[Asset.Experience]) : Read(call, row).Days;

    private static Package Read(WebCall call, Row row) => call.Read<Package>("event package " + row.ID);
}
