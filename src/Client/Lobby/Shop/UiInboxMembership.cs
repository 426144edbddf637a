/*
 * Shows the running membership as rows, or an empty view with a button to the shop while
 * Plan.IsNormal() holds. Init rebuilds everything from the plan data, on GetDatas and whenever the
 * plan changes, and sets a timer for the next renewal or the end. When that fires,
 * SendMembershipRefresh asks the server to refresh the expired membership. MyMembership draws one
 * row, and the plan's row counts its time down on its own.
 */
namespace Client;

/// <summary>The inbox's tab with the player's membership: what it gave him, and how long it still runs.</summary>
public sealed class UiInboxMembership : UiInboxBase
{
    private const float RowStep = 104;

    private readonly EmptyView objNoData = new("NoData", "icon/membership", LocalizingManager.GetStr("nodata_membership"),
        new GameButton("gold", LocalizingManager.GetStr("membership_join"), new(240, 56), () => ProductPopupManager.GoShop(Consts.PRD_CATEGORY_MEMBERSHIP)) { Name = "btnGoMembership" });
    private readonly Node plan = new("plan");
    private readonly Label tf_info = new(LocalizingManager.GetStr("mybag_membership_extend_info_msg")) { Name = "tf_Info", FontSize = 14, Color = Ink.Hint, Y = -Room.Y / 2 - 24 };
    private Routine? timer;

    public UiInboxMembership()
        : base(E_STATE.MEMBERSHIP)
    {
        Add(objNoData);
        Add(plan);
        Add(tf_info);
        Listen(Plan.OnChange, Init);
    }

    private static MembershipPlanData Plan => WebServerData.GetInstance().membershipPlanData;

    protected override void GetDatas() => Init();

    private void Init()
    {
        objNoData.Active = Plan.IsNormal();
        plan.Active = tf_info.Active = !Plan.IsNormal();
        plan.Clear();
        // An old timer would still send its request beside the one set below; without a plan no
        // new one is set.
        timer?.Stop();
        if (Plan.IsNormal()) return;
        ShowPlan();
        // A renewal still to come goes first: with 1 hour to it and 20 days of plan, the refresh
        // is asked for in 1 hour. With none ahead the timer waits for the plan's end, and a time
        // already past counts as 0.
        var next = Plan.GetRenewTimeSpan() > TimeSpan.Zero ? Plan.GetRenewTimeSpan() : Plan.GetTimeSpan();
        timer = After(Math.Max(0, next.TotalSeconds), SendMembershipRefresh);
    }

    private void SendMembershipRefresh() =>
        WebServerIO.GetInstance().Request(new ToS_REFRESH_EXPIRED_ITEM { itemType = Consts.REFRESH_EXPIRED_MEMBERSHIP }, true).OnComplete += _ =>
        {
            // Redraws from here only when the reply leaves no membership, so that the empty view
            // replaces the rows.
            if (Plan.IsNormal()) Init();
        };

    private void ShowPlan()
    {
        string key = Plan.GetProductKey(Plan.membership);
        // Null when the catalogue lacks the key: the row then takes the membership's own name, and
        // no others follow, as Ware.Of gives an empty list.
        var product = WebServerData.GetInstance().shopDatas.membership.GetValueOrDefault(key);
        plan.Add(new MyMembership(Ware.PlanArt(Plan.membership.ToString()), product?.name ?? Plan.membership.ToString(), time: true) { Name = "item1", Y = 150, OnClickInfo = () => ProductPopupManager.ShowProductInfo(key, product, true) });
        // What came with the plan is in the wallet already; what only one of its prices brings may not have come.
        string grade = Plan.membership.ToString().ToLowerInvariant();
        var offers = WebServerData.GetInstance().shopDatas.membership.Where(offer => offer.Key.Contains(grade)).Select(offer => Ware.Of(offer.Value)).ToList();
        // A ware gets a row only if each offer of the grade holds an equal one, in type, picture,
        // name and written amount. If one offer has 1,000 chips and 50 rubies and another just
        // 1,000 chips, only the chips are shown, at Y 150 - 104 = 46.
        foreach (var (place, ware) in Ware.Of(product).Where(ware => ware.Type != Consts.PRD_CATEGORY_MEMBERSHIP && offers.TrueForAll(offer => offer.Contains(ware))).Index())
            plan.Add(new MyMembership(ware.Picture, $"{ware.Name} {ware.Amount}", time: false) { Name = $"item{place + 2}", Y = 150 - (place + 1) * RowStep });
    }
}

/// <summary>One row of the membership: the plan with the time it still runs, or something that came with it.</summary>
public sealed class MyMembership : Node
{
    private readonly Label tf_Time = new() { Name = "time", FontSize = 19, Weight = Weight.Bold, Color = Ramp.Jade.Tint, Align = Align.Right, Pivot = new(1, 0.5f), X = 440 };
    private readonly SoundButton btnInfo = new("icon/info") { Name = "btnInfo", Size = new(34, 34), TouchMargin = 8, X = 492 };
    private readonly bool time;

    public MyMembership(string picture, string name, bool time)
    {
        this.time = time;
        Size = new(UiInboxBase.Room.X, 92);
        Add(new Sprite("row") { Size = Size });
        Add(new Sprite(picture) { Name = "image", Size = new(68, 68), X = -490 });
        Add(new Label(name) { Name = "name", FontSize = 22, Weight = Weight.ExtraBold, Align = Align.Left, Pivot = new(0, 0.5f), X = -436 });
        Add(tf_Time);
        btnInfo.Active = time;
        Add(btnInfo);
        if (!time) tf_Time.Text = LocalizingManager.GetStr("bag_membership_complete");
    }

    /// <summary>Shows the plan closely.</summary>
    public Action? OnClickInfo { get => btnInfo.Clicked; set => btnInfo.Clicked = value; }

    protected override void OnShow()
    {
        if (time) Run(OnMembershipTimer());
    }

    private IEnumerator<Wait> OnMembershipTimer()
    {
        var plan = WebServerData.GetInstance().membershipPlanData;
        // Asks the plan anew each second, so a changed end shows in the next text; at zero the
        // loop ends and the last text stays.
        while (plan.GetTimeSpan() > TimeSpan.Zero)
        {
            tf_Time.Text = LocalizingManager.GetStr("membership_ruby_remain_info") + StringUtil.GetTimeShortString(plan.GetTimeSpan());
            yield return Wait.Seconds(1);
        }
    }
}
