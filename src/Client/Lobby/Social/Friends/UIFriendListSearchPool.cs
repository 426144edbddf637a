/*
 * Shows two lists in one place by switching type_list between RECOMMEND and SEARCH, which the base
 * reads each time it displays. FriendManager raises OnSearch before it sends the search, so the
 * mode is already right when the reply changes the store.
 */
using Client.Ui;

namespace Client.Lobby.Social;

/// <summary>People whom the player could know: those recommended to him, or those he searched.</summary>
public sealed class UIFriendListSearchPool : UIFriendListBase
{
    private readonly GameButton btn_recommended;

    public UIFriendListSearchPool()
        : base(TYPE_STATUS.RECOMMEND, "recommended", "icon/search")
    {
        btn_recommended = Add(new GameButton("navy", LocalizingManager.GetStr("newfriend_update_activation_txt"), new(190, 50),
            ShowRecommended)
        {
            Name = "btn_recommended", Position = new(RoomWidth / 2 - 98, FootY),
        });
        var search = new GameButton("sky", LocalizingManager.GetStr("friend_btn_search"), new(96, 46))
        {
            X = 196,
            Label = { FontSize = 17 }
        };
        Add(new UISearch(new TextInput("input", new(280, 46), LocalizingManager.GetStr("friend_search_hint")) { Limit = 12 }, search)
        {
            Name = "search", Position = new(40, FootY), Search = Friends.FriendSearch,
        });
        Listen(Friends.OnSearch, SetSearchMode);
    }

    public void SetRecommendedMode() => type_list = TYPE_STATUS.RECOMMEND;

    public void SetSearchMode() => type_list = TYPE_STATUS.SEARCH;

    protected override void OnShow()
    {
        // Has to precede the base call, which displays at once by type_list.
        SetRecommendedMode();
        base.OnShow();
    }

    /// <summary>
    /// Asked every frame, because the pause ends by the clock alone and no signal tells of it.
    /// </summary>
    protected override void OnFrame() => btn_recommended.Enabled = Friends.IsRecommendReady();

    private void ShowRecommended()
    {
        SetRecommendedMode();
        // Empties the rows until the store next changes, normally with the reply.
        Show([]);
        Friends.RecommendedFriends();
    }
}
