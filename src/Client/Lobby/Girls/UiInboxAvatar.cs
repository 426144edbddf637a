/*
 * Lists the player's avatars in a scrolling tab of the inbox. Display rebuilds list_key from
 * avatarData, and the row list then asks OnInitializeItem_Avatar to fill a row by its place in
 * that list, so scroll.Count has to match list_key. GetDatas runs Display alone, while a change in
 * the avatars or the settings also lets the worn row shine. After a timeout the tab waits a moment
 * and then asks for a refresh.
 */
using Client.Lobby.Shop;
using Client.Lobby.Social;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>The inbox's tab with the player's avatars: what he wears comes first.</summary>
public sealed class UiInboxAvatar : UiInboxBase
{
    private const float Step = 104;

    private readonly List<string> list_key = [];
    private readonly EmptyView objNoData;
    private readonly RowList<myAvatarItem> scroll;

    public UiInboxAvatar()
        : base(E_STATE.AVATAR)
    {
        scroll = Add(new RowList<myAvatarItem>(Step, () => new(), OnInitializeItem_Avatar) { Name = "Scroll View", Size = Room });
        var btnDirectGo = new GameButton("gold", LocalizingManager.GetStr("scene_tile_shop"), new(180, 54), OnClickDirectGo)
        {
            Name = "btnGoShop",
        };
        objNoData = Add(new EmptyView("NoData", "icon/account", LocalizingManager.GetStr("nodata_avatar"), btnDirectGo)
        {
            Y = -30, Active = false,
        });
        Add(new ScrollThumb(scroll, -12));
        Listen(Data.OnChange, OnChange);
        Listen(WebServerData.GetInstance().settingData.OnChange, OnChange);
        Listen(Data.OnTimeout, () => After(1, AvatarData.SendRefresh));
    }

    private static AvatarData Data => WebServerData.GetInstance().avatarData;

    protected override void GetDatas() => Display();

    private static void OnClickDirectGo() => ProductPopupManager.GoShop(Consts.PRD_CATEGORY_AVATAR);

    private void OnInitializeItem_Avatar(myAvatarItem row, int place) => row.Init(list_key[place], Data.data[list_key[place]]);

    private void OnChange()
    {
        // The rows must be filled first, because PlayEffect looks at the selected mark that Init
        // sets.
        Display();
        foreach (var row in scroll.Rows) row.PlayEffect();
    }

    private void Display()
    {
        var worn = WebServerData.GetInstance().settingData.avatar;
        // Endless avatars stay whatever their time span says. The comparison is strict, so one
        // with exactly zero left is still listed and its row shows the "exit" text.
        foreach (var (id, avatar) in Data.data)
            if (!myAvatarItem.IsEndless(avatar) && Data.GetTimeSpan(id) < TimeSpan.Zero) Data.data.Remove(id);
        // A change is told before the default is back in the record.
        Data.CheckDefaultAvatar();
        list_key.Clear();
        // False sorts before true and OrderBy is stable, so only the worn id moves: with B worn,
        // A, B, C becomes B, A, C.
        list_key.AddRange(Data.data.Keys.OrderBy(id => id != worn));
        // Owning just the default avatar counts as having none, so the hint with the shop button
        // appears over a list of one row.
        objNoData.Active = list_key is [AvatarData.DEFAULT_AVATAR];
        scroll.Count = list_key.Count;
        scroll.Reset();
    }
}
