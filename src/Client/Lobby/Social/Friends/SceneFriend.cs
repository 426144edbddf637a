using Client.Net;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>The friends' page: friends, requests in both directions, people to get to know, and the invitation by link.</summary>
[Page(Consts.SCENE_FRIEND)]
public sealed class SceneFriend : LobbyPage, IQuickSelect
{
    private const int Pool = 3, Event = 4;

    private readonly PageTabs tabs = new(148) { Position = new(-552, 250) };
    private readonly PageTab btn_tab1, btn_tab2, btn_tab5;
    private int quick_index = -1;

    public SceneFriend()
        : base(LocalizingManager.GetStr("scene_tile_friend"), Scenery("pond"))
    {
        Content.Add(tabs);
        btn_tab1 = Tab("friend_tab1", new UIFriendListFriend());
        btn_tab2 = Tab("friend_tab2", new UIFriendListInvited());
        Tab("friend_tab3", new UIFriendListInvite());
        Tab("friend_tab4", new UIFriendListSearchPool());
        btn_tab5 = Tab("friend_tab5", new UILinkedInvite());
        Listen(FriendManager.GetInstance().OnChange, ShowAlerts);
        Listen(LinkedInviteManager.GetInstance().OnChange, ShowAlerts);
    }

    /// <summary>The tab that the next visit opens on, once.</summary>
    public void QuickSelect(string choice) => quick_index = int.Parse(choice, System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>Shows people to get to know.</summary>
    public void GoPool() => tabs.Index = Pool;

    /// <summary>Shows the invitation by link.</summary>
    public void GoEvent() => tabs.Index = Event;

    protected override void OnShow()
    {
        base.OnShow();
        // Every visit loads the list once, whichever tab it begins on.
        FriendManager.GetInstance().SetLoadedFalse();
        FriendManager.GetInstance().FriendInfo();
        btn_tab5.Active = WebServerData.GetInstance().eventDatas.UseLinkedInvite();
        tabs.Lay();
        tabs.Index = quick_index < 0 || quick_index == Event && !btn_tab5.Active ? 0 : quick_index;
        quick_index = -1;
        ShowAlerts();
    }

    private void ShowAlerts()
    {
        btn_tab1.Alert = FriendAlertManager.IsFriends;
        btn_tab2.Alert = FriendAlertManager.IsInvited;
        btn_tab5.Alert = FriendAlertManager.IsInvitedLinked;
    }

    private PageTab Tab(string text, Node page) => tabs.Tab(LocalizingManager.GetStr(text), Content.Add(page));
}
