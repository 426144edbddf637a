/*
 * Shows either the two membership cards or a hint to join, depending on the player's plan. Init
 * redraws the tab and sets a timer for the next moment at which the plan changes; Display only
 * redraws. A change of the plan runs Init, while a change of the mail needs only Display, since it
 * moves no date.
 */
using Client.Lobby.Social;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>The inbox's tab with the player's membership: how long it still runs, and what it gives him.</summary>
public sealed class UiInboxMembership : UiInboxBase
{
    private const int MAX = 2;

    private readonly EmptyView objNoData;
    private readonly Node wrap = new("wrap") { Y = 8 };
    private readonly MyMembership[] lstScrollItem;
    private readonly Label tf_info = new(LocalizingManager.GetStr("mybag_membership_extend_info_msg"))
    {
        Name = "tf_Info", FontSize = 15, Color = Ink.Second, Y = -Room.Y / 2 - 8,
    };
    private Routine? timer;

    /// <param name="showMail">Changes to the tab where gifts are taken.</param>
    public UiInboxMembership(Action showMail)
        : base(E_STATE.MEMBERSHIP)
    {
        var btnGoMembership = new GameButton("gold", LocalizingManager.GetStr("membership_join"),
            new(240, 56), ProductPopupManager.GoMembership)
        {
            Name = "btnGoMembership",
        };
        objNoData = new("NoData", "icon/membership", LocalizingManager.GetStr("nodata_membership"), btnGoMembership);
        Children.Add([objNoData, wrap, tf_info]);
        // The two cards stand at -276 and 276, evenly about the middle.
        lstScrollItem = [.. Enumerable.Range(0, MAX).Select(place =>
            wrap.Add(new MyMembership(showMail) { Name = $"item{place + 1}", X = (place - 0.5f) * 552 }))];
        Listen(Plan.OnChange, Init);
        Listen(MessageManager.GetInstance().OnChangeData, Display);
    }

    private static MembershipPlanData Plan => WebServerData.GetInstance().membershipPlanData;

    protected override void GetDatas() => Init();

    private void Init()
    {
        Display();
        // Stopped before the check below, so that a membership that has ended leaves no timer
        // behind.
        timer?.Stop();
        if (Plan.IsNormal()) return;
        // A renewal puts its gift into the mail.
        timer = Plan.GetRenewTimeSpan() > TimeSpan.Zero
            ? Plan.RefreshAt(this, Plan.DateTime_membership_RenewSec, () => MessageManager.GetInstance().GetMessageList())
            : Plan.RefreshAt(this, Plan.DateTime_membershipEnd);
    }

    private void Display()
    {
        var key = Plan.GetProductKey(Plan.membership);
        objNoData.Active = Plan.IsNormal();
        tf_info.Active = !Plan.IsNormal();
        // An empty product key hides the cards and ends the method before the catalogue is asked
        // for it. Any other key must be in the catalogue.
        wrap.Active = !Plan.IsNormal() && key.Length > 0;
        if (!wrap.Active) return;
        foreach (var (place, row) in lstScrollItem.Index()) row.Init(place, key, WebServerData.GetInstance().shopDatas.membership[key]);
    }
}
