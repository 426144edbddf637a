/*
 * Puts the girl chosen in DatingManager.select beside a panel with two tabs of costumes. Display
 * sets the background, the badges and whether the season tab exists, and it runs on each showing
 * and on each change of the stores it listens to. The tabs fill their own lists; this page only
 * decides which of them can be reached.
 */
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>One girl: she herself, the costumes of her dates and those of the season.</summary>
[Page(Consts.SCENE_DATING)]
public sealed class SceneDating : LobbyPage
{
    private const float Side = 20;

    private readonly UIDatingViewGirl uiDatingViewGirl = new();
    private readonly DatingPlace place;
    private readonly Node right = new("Group");
    private readonly PageTabs tabs = new(176);
    private readonly PageTab toggle1, toggle2;

    public SceneDating()
        : this(new DatingPlace()) { }

    /// <summary>
    /// The base constructor needs the background before any field can be set in the body. Passing
    /// it through this second constructor gives the base and the field the same object.
    /// </summary>
    private SceneDating(DatingPlace place)
        : base(LocalizingManager.GetStr("scene_tile_girlchar"), place)
    {
        this.place = place;
        Content.Add(uiDatingViewGirl);
        Content.Add(right);
        right.Add(new Sprite("panel") { Size = new(UICostumeInventory.Room.X + 24, 562), Alpha = 0.88f });
        tabs.Position = new(-UICostumeInventory.Room.X / 2, 240);
        right.Add(tabs);
        toggle1 = tabs.Tab(LocalizingManager.GetStr("dating_costume"), right.Add(new UIDatingInventory { Y = -40 }));
        toggle2 = tabs.Tab(LocalizingManager.GetStr("dating_season_costume"), right.Add(new UIDatingSpecialInventory { Y = -40 }));
        var store = WebServerData.GetInstance();
        Listen(store.datingData.OnChange, Display);
        Listen(store.girlCharData.OnChange, Display);
        Listen(store.costumeData.OnChange, Display);
        Listen(store.settingData.OnChange, Display);
        Listen(store.shopDatas.OnChange, Display);
    }

    protected override void Back() => GameSceneManager.GetInstance().Go(Consts.SCENE_DATINGLIST);

    protected override void OnShow()
    {
        base.OnShow();
        Display();
        // Has to follow Display, which decides whether the season tab is active. The first tab is
        // taken when none is chosen yet or when this girl has no season costumes; otherwise the
        // player's last tab stays.
        if (tabs.Index < 0 || !toggle2.Active) tabs.Index = 0;
    }

    protected override void Fit(float width, float height)
    {
        right.X = width / 2 - Side - UICostumeInventory.Room.X / 2;
        // Centres the girl in the room left of the panel. At a width of 1280 the panel's X is 640
        // - 20 - 352 = 268, its room begins at -84, and she stands at (-84 - 640) / 2 = -362.
        uiDatingViewGirl.X = (right.X - UICostumeInventory.Room.X / 2 - width / 2) / 2;
    }

    private void Display()
    {
        // With no girl chosen the page keeps what it shows, since a store can change before one is
        // picked.
        if (DatingManager.GetInstance().select is not { id_girl: var girl }) return;
        place.Show(DatingPlace.Of(GirlCharManager.GetInstance().GetCostume(girl)));
        toggle1.Alert = DatingManager.IsComplete(girl);
        toggle2.Alert = DatingManager.IsAlertSeasonCostume(girl);
        toggle2.Active = UIDatingSpecialInventory.GetList(girl).Count > 0;
        // Comes last, once it is settled whether the season tab is active.
        tabs.Lay();
    }
}
