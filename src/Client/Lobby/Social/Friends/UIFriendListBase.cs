using Client.Net;
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>One list of the friends' page. It follows the store while it is seen.</summary>
/// <remarks>Its texts have the keys friend_TEXT_empty_txt and friend_TEXT_info_txt.</remarks>
public abstract class UIFriendListBase : Node
{
    /// <summary>The room below the tabs, and the foot in it with the list's own buttons.</summary>
    protected const float RoomWidth = 1104, ListHeight = 430, FootY = -251, HeadY = 252;

    private readonly RowList<SlotFriend> scrollView;
    private readonly EmptyView empty;
    private readonly GameButton btn_invite;
    private readonly PageNote tf_friendCount = new("tf_friendCount", "", Align.Right) { Position = new(RoomWidth / 2, HeadY) };
    private readonly string count;
    private List<FriendInfoData> shown = [];

    /// <param name="text">The part of the texts' keys that is its own.</param>
    /// <param name="count">The key of the text that counts the players, if they are counted.</param>
    protected UIFriendListBase(TYPE_STATUS type_list, string text, string icon, string count = "")
    {
        this.type_list = type_list;
        this.count = count;
        Name = GetType().Name;
        scrollView = Add(new RowList<SlotFriend>(SlotFriend.Measure.Y + 8, () => new SlotFriend(),
            (row, place) => row.Init(shown[place], this.type_list), lanes: 2)
        {
            Name = "scrollView", Size = new(RoomWidth, ListHeight),
        });
        Add(new ScrollThumb(scrollView, -10));
        btn_invite = new GameButton("sky", LocalizingManager.GetStr("friend_tab5"), new(190, 50), () => Page?.GoEvent()) { Name = "btn" };
        Add(empty = new EmptyView("empty", icon, LocalizingManager.GetStr($"friend_{text}_empty_txt"), btn_invite));
        empty.Active = false;
        empty.Y = 24;
        Add(new PageNote("txt", LocalizingManager.GetStr($"friend_{text}_info_txt"), Align.Left) { Position = new(-RoomWidth / 2, FootY) });
        Add(tf_friendCount);
        Listen(Friends.OnChange, Display);
        Listen(WebServerManager.GetInstance().OnWebServerClose, () => Show([]));
    }

    /// <summary>The list whose players are shown.</summary>
    protected TYPE_STATUS type_list { get; set; }

    protected static FriendManager Friends => FriendManager.GetInstance();

    protected SceneFriend? Page => Above<SceneFriend>();

    protected virtual List<FriendInfoData> GerFriends() => Friends.GetList(type_list);

    /// <summary>Shows the players anew, from the top.</summary>
    protected virtual void Display()
    {
        Show(GerFriends());
        // Until the answer has come, nobody knows whether there is somebody.
        empty.Active = Friends.isLoaded && shown.Count == 0;
        btn_invite.Active = WebServerData.GetInstance().eventDatas.UseLinkedInvite();
    }

    protected void Show(List<FriendInfoData> players)
    {
        shown = players;
        scrollView.Active = shown.Count > 0;
        scrollView.Count = shown.Count;
        scrollView.Reset();
        if (count.Length > 0) tf_friendCount.Text = LocalizingManager.GetStr(count, shown.Count);
    }

    protected override void OnShow() => Display();
}
