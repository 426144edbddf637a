/*
 * Shows the inbox page with its four tabs and decides which one a visit opens on. OnShow empties
 * the stored mails and starts Open, which waits for the end of the frame, chooses the tab and asks
 * the server for a new list. The answer comes back through the signals of MessageManager, which
 * also keep the mark on the notices tab current.
 */
using Client.Lobby.Girls;
using Client.Lobby.Shop;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>The inbox: what was given to the player, and what the house has to say.</summary>
[Page(Consts.SCENE_INBOX)]
public sealed class SceneInventory : LobbyPage, IQuickSelect
{
    private const float Side = -552;

    private readonly PageTabs tabs = new(158) { Position = new(Side, 250) };
    /// <summary>
    /// In the order of the tabs, so that a place found here can be used as tabs.Index.
    /// </summary>
    private readonly List<UiInboxBase> lstTabPage = [];
    private readonly PageTab notices;
    private UiInboxBase.E_STATE quick_index;

    public SceneInventory()
        : base(LocalizingManager.GetStr("scene_tile_bag"), Scenery("gate"))
    {
        Content.Add(tabs);
        // The mail tab must stay first: the membership page returns to index 0, and Open falls
        // back to it.
        Tab("bag_tab1", new UiInboxMail(UiInboxBase.E_STATE.MAIL) { Name = "tabGift" });
        Tab("bag_tab2", new UiInboxAvatar { Name = "tabAvatar" });
        notices = Tab("bag_tab3", new UiInboxMail(UiInboxBase.E_STATE.NOTICE) { Name = "tabNotic" });
        Tab("bag_tab4", new UiInboxMembership(() => tabs.Index = 0) { Name = "tabMembership" });
        Listen(Messages.OnReadNotice, onUpdateAlert);
        Listen(Messages.OnNoticeMessage, onUpdateAlert);
        Listen(Messages.OnChangeData, onUpdateAlert);
    }

    private static MessageManager Messages => MessageManager.GetInstance();

    /// <summary>The tab that the next visit opens on, once: the number of an <see cref="UiInboxBase.E_STATE"/>.</summary>
    public void QuickSelect(string choice) => quick_index = Enum.Parse<UiInboxBase.E_STATE>(choice);

    protected override void OnShow()
    {
        base.OnShow();
        // Clears the mails of the last visit, so that tabs do not list them before the new reply.
        Messages.AllDelete();
        Run(Open());
    }

    private IEnumerator<Wait> Open()
    {
        yield return Wait.EndOfFrame;
        // FindIndex gives -1 when no page has the state, which Max turns into the first tab. The
        // choice is then reset, so it holds for one visit.
        tabs.Index = Math.Max(0, lstTabPage.FindIndex(page => page.eState == quick_index));
        quick_index = UiInboxBase.E_STATE.MAIL;
        Messages.GetMessageList();
    }

    private void onUpdateAlert() => notices.Alert = Messages.IsNewAlert();

    private PageTab Tab(string text, UiInboxBase page)
    {
        lstTabPage.Add(page);
        page.Y = -18;
        return tabs.Tab(LocalizingManager.GetStr(text), Content.Add(page));
    }
}
