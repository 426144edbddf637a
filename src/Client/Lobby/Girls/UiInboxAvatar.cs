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
    private readonly EmptyView objNoData = new("NoData", "icon/account", LocalizingManager.GetStr("nodata_avatar")) { Active = false };
    private readonly RowList<myAvatarItem> scroll;

    public UiInboxAvatar()
        : base(E_STATE.AVATAR)
    {
        scroll = Add(new RowList<myAvatarItem>(Step, () => new myAvatarItem(), (row, place) => row.Init(list_key[place], Data.data[list_key[place]])) { Name = "Scroll View", Size = Room });
        Add(objNoData);
        Add(new ScrollThumb(scroll, -12));
        Add(new GameButton("navy", LocalizingManager.GetStr("scene_tile_shop"), new(150, 44), () => ProductPopupManager.GoShop(Consts.PRD_CATEGORY_AVATAR)) { Name = "btnGoShop", Position = new(Room.X / 2 - 75, Room.Y / 2 + 40) });
        Listen(Data.OnChange, OnChange);
        Listen(WebServerData.GetInstance().settingData.OnChange, OnChange);
        Listen(Data.OnTimeout, () => After(1, AvatarData.SendRefresh));
    }

    private static AvatarData Data => WebServerData.GetInstance().avatarData;

    protected override void GetDatas() => Display();

    private void OnChange()
    {
        Display();
        foreach (var row in scroll.Rows) row.PlayEffect();
    }

    private void Display()
    {
        string worn = WebServerData.GetInstance().settingData.avatar;
        list_key.Clear();
        list_key.AddRange(Data.data.Where(avatar => myAvatarItem.IsEndless(avatar.Value) || Data.GetTimeSpan(avatar.Key) >= TimeSpan.Zero).Select(avatar => avatar.Key).OrderBy(id => id != worn));
        objNoData.Active = list_key.Count == 0;
        scroll.Count = list_key.Count;
        scroll.Reset();
    }
}
