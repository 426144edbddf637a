/*
 * One class serves as two cards: index 0 is the plan, any other index its gift. The constructor
 * builds every well and state for both, several of them on the same spot, and Init then switches
 * on those that fit the index, the renewal time and the mail. Init may run again whenever the plan
 * or the mail changes, so it replaces the click handler and the countdown instead of adding to
 * them.
 */
using Client.Lobby.Social;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>One card of the player's membership: first the plan with the time it still runs, then its gift.</summary>
public sealed class MyMembership : Node
{
    private const string Sender = "MEMBERSHIP";
    private const float Beside = 116;

    private readonly UIMembershipCDN imageLoader = new() { Name = "image" };
    private readonly Label tf_Name = new Label { Name = "name", FontSize = 30, Y = 168 }.Golden();
    private readonly Label tf_Time = Amount("val"), tf_TimeRemain = Amount("tf_TimeRemain"), tf_Gift = Amount("tf_Gift");
    /// <summary>
    /// The first three lie on one spot, and the last two share theirs with btnAcquire. Init must
    /// therefore leave just one visible in each place.
    /// </summary>
    private readonly Node time, timeRemaining, gift, usedObj, completeObj;
    private readonly GameButton btnAcquire;
    private readonly SoundButton btnInfo = new("icon/info")
    {
        Name = "btnInfo", Size = new(32, 32), TouchMargin = 8, Position = new(238, 168),
    };
    private Routine? counting;

    /// <param name="showMail">Leads to where a gift that waits is taken.</param>
    public MyMembership(Action showMail)
    {
        Size = ListItemMembership.Card;
        Children.Add([imageLoader, tf_Name, btnInfo]);
        time = Well("time", "membership_ruby_remain_info", tf_Time);
        timeRemaining = Well("timeRemaining", "membership_reward_remain_time1", tf_TimeRemain);
        gift = Well("gift", "membership_gift_first", tf_Gift);
        usedObj = State("usedObj", "icon/crown", "bag_membership_used");
        completeObj = State("completeObj", "icon/check", "bag_membership_complete");
        btnAcquire = Add(new GameButton("gold", LocalizingManager.GetStr("bag_membership_acquire"), new(300, 60), showMail)
        {
            Name = "btnAcquire", Y = -144,
        });
    }

    private static MembershipPlanData Plan => WebServerData.GetInstance().membershipPlanData;

    public void Init(int index, string key, P_Product data)
    {
        // Only a time above zero counts as a renewal to come; at zero the gift well replaces the
        // countdown.
        bool plan = index == 0, renews = Plan.GetRenewTimeSpan() > TimeSpan.Zero;
        // A gift waits as long as the inbox holds any message from this sender.
        var waits = MessageManager.GetInstance().dicMessages.Values.Any(message => message.sender == Sender);
        btnInfo.Clicked = () => ProductPopupManager.ShowProductInfo(key, data, true);
        time.Active = usedObj.Active = btnInfo.Active = plan;
        timeRemaining.Active = !plan && renews;
        gift.Active = !plan && !renews;
        btnAcquire.Active = !plan && waits;
        completeObj.Active = !plan && !waits;

        // With no renewal left but a gift still in the mail, the weekly ware and its picture are
        // shown. The chips appear only when neither holds.
        var weekly = renews || waits;
        // Find gives null when the product has no such ware, and the label then stays empty.
        var given = Ware.Of(data).Find(ware => ware.Type == (weekly ? ProductOption.WEEKLY : Consts.ASSET_TYPE_CHIP));
        imageLoader.Init(Plan.membership, plan ? ProductPicture.ReferenceOf(key, data) : weekly ? "shop/tickets" : "shop/chips-mountain");
        tf_Name.Text = plan ? data.name ?? "" : LocalizingManager.GetStr("membership_gift");
        tf_Gift.Text = given?.Text ?? "";
        counting?.Stop();
        // On the gift card the countdown starts even without a renewal to come; its label is then
        // in a hidden well.
        counting = plan ? OnMembershipTimer() : OnRenewTimer();
    }

    /// <summary>
    /// Static, because field initialisers call it, and those cannot use the instance.
    /// </summary>
    private static Label Amount(string name) =>
        new() { Name = name, FontSize = 32, Weight = Weight.ExtraBold, Size = new(250, 46), Fit = true, Y = -18 };

    private Routine OnMembershipTimer() => this.CountDown(Plan.GetTimeSpan, left => tf_Time.Text = StringUtil.GetTimeShortString(left));

    private Routine OnRenewTimer() => this.CountDown(Plan.GetRenewTimeSpan,
        left => tf_TimeRemain.Text = LocalizingManager.GetStr("membership_reward_remain_time2", StringUtil.GetTimeShortString(left)));

    /// <summary>
    /// The caller passes the amount label in and keeps it, so that Init and the countdowns can
    /// write to it later.
    /// </summary>
    private Sprite Well(string name, string caption, Label amount)
    {
        var well = Add(new Sprite("row") { Name = name, Size = new(276, 224), Position = new(Beside, 24) });
        well.Children.Add([new Label(LocalizingManager.GetStr(caption)) { FontSize = 19, Color = Ink.Second, Y = 28 }, amount]);
        return well;
    }

    private Sprite State(string name, string icon, string text)
    {
        var state = Add(new Sprite("well") { Name = name, Size = new(300, 56), Y = -144 });
        state.Add(new Sprite(icon) { Size = new(36, 36), X = -66 });
        state.Add(new Label(LocalizingManager.GetStr(text))
        {
            Name = "Label", FontSize = 23, Weight = Weight.Bold, Color = Ramp.Jade.Tint, X = 16,
        });
        return state;
    }
}
