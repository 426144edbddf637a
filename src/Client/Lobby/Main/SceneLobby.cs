using Client.Lobby.Girls;
using Client.Lobby.Progression;
using Client.Lobby.Shop;
using Client.Lobby.Social;
using Client.Net;
using Client.Ui;

namespace Client.Lobby;

/// <summary>The lobby's main view: who the player is, what he has, where he can go and what he can play.</summary>
[Page(Consts.SCENE_LOBBY, Pictures = ["pages/", "notice/", "popup/", "offer_product/"])]
public sealed class SceneLobby : Node
{
    private const double Away = 3;

    /// <summary>The system's clock was set when it differs by so many seconds from the time that went by.</summary>
    private const double ClockJump = 60;

    /// <summary>The pages that show how long something is lent ask by themselves in so many seconds after its end.</summary>
    private const double Overdue = 5;

    // The dock needs this much room for its full size.
    private const float FullDock = 1000;

    // The left edge of the second icon, in a window of the usual shape.
    private const float FirstIcon = 256;

    // From one ticket or video to the next, beside the channels' tabs.
    private const float GiftStep = 106;

    private readonly Node CC = new("CC");
    private readonly BtnLobbyEvent btn_event = new();
    private readonly EventBanner banner = new();
    private readonly UIChannel ui_channel = new();
    private readonly ViewJackpot btn_jackpot = new();
    private readonly LobbyInteractionCharacter girl = new() { Name = "girl", Size = new(290, 360) };
    private readonly Node topRight = new("topRight");
    private readonly EventButtonsGroup eventButtons = new();
    private readonly BtnLobbyAdStation lobbyAdStation = new();
    private readonly Node gifts = new("gifts");

    // Each with the name in its text's key.
    private readonly List<(BtnLobbyAlertBase Button, string Name)> docked;

    private Routine? wayBack;

    public SceneLobby()
    {
        Add(new LobbyBackground());
        Add(CC);
        var window = CC.Add(new Node("window") { Size = new(420, 456), Clip = true, Pivot = new(0, 1) });
        window.Add(girl).Middle(177, 280);
        // The tallest hat ends below the event buttons.
        girl.spine_char.Scale = new(0.58f);
        girl.spine_char.Y = -92;
        girl.viewBubble.isCenter = true;
        girl.viewBubble.MaxWidth = 240;
        girl.viewBubble.Position = new(-17, -80);
        // What she says lies over the tiles and their badges.
        girl.viewBubble.Order = 2;
        CC.Add(ui_channel);
        CC.Add(btn_jackpot);
        CC.Add(banner).Corner(16, 448);
        CC.Add(eventButtons).Corner(16, 68);
        CC.Add(Attendance("btn_attend", "lobby/tile-attend", "lobby_attend", () => PopupAttendance.CheckOpen)).Corner(12, 150);
        CC.Add(Attendance("btn_attendEvt", "lobby/tile-special", "lobby_attend_special", () => PopupAttendanceSpecial.CheckOpen))
            .Corner(12, 226);
        // A banner and a mission lead to the roulette.
        CC.Add(LobbyShopButtons.MiniGame()).Corner(12, 302).Active = false;
        docked =
        [
            (Shop(), "shop"),
            (new BtnLobbyAlertDating().InDock("btn_girl", "icon/partner"), "girlchar"),
            (new BtnLobbyInbox().InDock("btn_inbox", "icon/bag"), "bag"),
            (new btnLobbyAlertFriends().InDock("btn_friend", "icon/friend"), "friend"),
            (new BtnLobbyAlertMission().InDock("btn_mission", "icon/mission"), "mission"),
            (btn_event.InDock("btn_event", "icon/event"), "event"),
        ];
        foreach (var (button, _) in docked) CC.Add(button);
        var profile = CC.Add(new Button("") { Name = "btn_profile", Size = new(206, 60) }.Corner(8, 2));
        profile.Add(new ViewAvatarCircle()).Position = new(-71, -1);
        profile.Add(new ViewProfile()).Position = new(-33, 25);
        CC.Add(topRight);
        topRight.Add(gifts).Children.Add([new BtnLobbyLottery(), new BtnLobbyLotteryCoin(), new BtnLobbyAdCoin(), lobbyAdStation]);
        foreach (var (place, button) in gifts.Children.Index()) button.Corner(-10 - (gifts.Children.Count - place) * GiftStep, 139);
        foreach (var (place, button) in LobbyShopButtons.Safes().Index()) topRight.Add(button).Corner(-914 + place * 90, 14);
        topRight.Add(new ViewChip(196, add: true)).Corner(-632, 14);
        topRight.Add(new ViewCoin(172, add: true)).Corner(-412, 14);
        topRight.Add(new ViewRuby(136, add: true)).Corner(-216, 14);
        var setting = CC.Add(new Button("icon/setting") { Name = "btn_setting", Size = new(40, 40), TouchMargin = 4 });
        setting.Insert(0, new Sprite("common/ground") { Size = new(40, 10), Position = new(1, -17) });
        Wire();
        Listen(App.Stage.Resized, Place);
        Listen(App.Resumed, away =>
        {
            if (away > Away && WebServerManager.GetInstance().IsConnected()) WebServerManager.GetInstance().Lobby(true);
        });
        Listen(PopCoinChannel.OnEnter, EnterChannel);
        Listen(PopFriendCreate.OnCreate, EnterChannel);
        Listen(PopFriendEnter.OnEnter, number =>
        {
            PopupManager.GetInstance().Close<PopFriend>();
            WebServerManager.GetInstance().EnterGame("FRIEND", room_idx: number)?.OnTocError += refusal =>
            {
                // Once he has read that it was wrong, the player types it again.
                if (refusal.errorPopup?.options?.ContainsKey(Consts.WRONG_ROOM) == true)
                    ServerPopupManager.GetInstance().SystemPopAddAction(TypeNumber);
            };
        });
        Listen(WebServerManager.GetInstance().OnEnterGameFail, StayHere);
        Listen(WebServerManager.GetInstance().OnTurnBack, StayHere);
        Place();
    }

    /// <summary>The loading screen is gone: the lobby can be seen.</summary>
    public bool IsStart { get; private set; }

    /// <summary>Plays the music of the chosen girl.</summary>
    public static void PlayBGM()
    {
        var sounds = SoundManager.GetInstance();
        var girl = WebServerData.GetInstance().settingData.girlchar;
        sounds.PlayBGMAddressable("BGM_MidCourse_" + (girl.Length > 0 ? girl : GirlCharInfoData.DEFAULT));
        sounds.ReleaseBGM("BGM_Title");
    }

    /// <summary>Writes the names of the pages on their buttons.</summary>
    public void SetUIText()
    {
        foreach (var (button, name) in docked) ((Label)button.Find("tf")!).Text = LocalizingManager.GetStr("scene_tile_" + name);
    }

    /// <summary>Takes the way to the videos away; the other gifts close up.</summary>
    public void DisableAdStation()
    {
        lobbyAdStation.Active = false;
        gifts.X = GiftStep;
    }

    protected override void OnCreate()
    {
        SetUIText();
        GameTimeMsgManager.GetInstance();
        // It lives as long as the lobby, whatever page is shown.
        Parent!.Run(FollowTheClock());
    }

    protected override void OnShow()
    {
        Place();
        var server = CommunicationServerManager.GetInstance();
        server.Connect();
        server.SendUpdateStatus("LB");
        GirlTextManager.GetInstance().type_event = GirlTextManager.TypeEvent.Lobby;
        LogManager.GetInstance().Once("lobby");
        var left = LoungeGameManager.GetInstance().exitGame;
        if (left != LOUNGE_ENTER_TYPE.NONE) ScenePopupManager.GetInstance().Cover<PopInGameLoading>(wayBack = Run(ReturnTo(left)));
        Run(Begin(left != LOUNGE_ENTER_TYPE.NONE));
    }

    protected override void OnHide() => IsStart = false;

    private IEnumerator<Wait> Begin(bool fromLounge)
    {
        yield return Wait.For(App.Stage.UntilWhole());
        var covers = ScenePopupManager.GetInstance();
        if (!fromLounge) yield return Wait.Until(() => !covers.IsCovering);
        IsStart = true;
        Run(OnInitPopups());
        // Also what the next press uncovers is seen whole.
        this.Prepare();
        ui_channel.PrepareTabs();
        App.Pictures.ReadAhead("slots/tile/");
        // In the order in which players come to them.
        App.Pictures.DrawAhead(SceneList.PagePictures(Consts.SCENE_LOBBY, Consts.SCENE_EVENT, Consts.SCENE_SHOP, Consts.SCENE_PROFILE));
        var pages = GameSceneManager.GetInstance();
        var before = pages.sceneName;
        pages.sceneName = Consts.SCENE_LOBBY;
        if (!fromLounge) Welcome(before);
        WebServerManager.GetInstance().AutoLobbyCall();
    }

    // Ends when the page of that game takes the place of this one.
    private IEnumerator<Wait> ReturnTo(LOUNGE_ENTER_TYPE game)
    {
        yield return Wait.Seconds(1);
        // Another entry that is still unanswered would let this one go unheard.
        yield return Wait.Until(() => IsStart && !WebServerManager.GetInstance().CheckTimeLockEntergame());
        SelectLounge(game);
        yield return Wait.Until(() => !OnStage);
    }

    // Also who was on his way back to the lounge; and he is not led there later.
    private void StayHere()
    {
        wayBack?.Stop();
        LoungeGameManager.GetInstance().LoungeGameDataClear();
        PlayBGM();
    }

    private IEnumerator<Wait> OnInitPopups()
    {
        yield return Wait.Until(() => PopupManager.GetInstance().GetShowPopupCount() == 0);
        PopupManager.GetInstance().InitStartLobbyPopup();
    }

    private void Welcome(string before)
    {
        var sounds = SoundManager.GetInstance();
        if (before == Consts.SCENE_INTRO)
        {
            var theme = WebServerData.GetInstance().initData.setupData.LOBBY_THEME;
            if (theme.Length == 0) theme = App.Random.Next(2) == 0 ? "01" : "02";
            sounds.PlayVoiceAddressable(PlayerSettingData.GetInstance().voice, "ENTERLOBBY_" + theme);
        }
        else if (before is Consts.SCENE_INGAME_POKER or Consts.SCENE_INGAME_BADUKI)
        {
            sounds.PlaySFXAddressable("Sys_GameOut");
        }
        PlayBGM();
    }

    /// <summary>
    /// Asks for the lobby again at midnight, when missions and gifts begin anew,
    /// when somebody sets the clock, and when a partner or an avatar has to go.
    /// </summary>
    private IEnumerator<Wait> FollowTheClock()
    {
        var store = WebServerData.GetInstance();
        while (true)
        {
            var (day, start) = (App.Clock.Now.Date, Start());
            yield return Wait.Until(() =>
                App.Clock.Now.Date != day || Math.Abs((Start() - start).TotalSeconds) > ClockJump || IsOverdue());
            // After a night away the game begins anew.
            if (!WebServerManager.GetInstance().IsConnected()) yield break;
            var lobby = WebServerManager.GetInstance().Lobby(false);
            yield return Wait.For(lobby);
            // The gifts of a new day count at once: their calendars open only at the next return to the lobby.
            store.eventDatas.TakeGifts();
            // A server that refuses, or tells of nothing new, is not asked without a pause.
            if (lobby.Reply == null || IsOverdue()) yield return Wait.RealSeconds(60);
        }

        bool IsOverdue() => App.Clock.RealTime > Math.Min(store.girlCharData.Ends, store.avatarData.Ends) + Overdue;

        DateTime Start() => App.Clock.Now.AddSeconds(-App.Clock.RealTime);
    }

    // Button, page and sound of all that simply leads to a page.
    private static readonly (string Button, string Page, string Sound)[] Ways =
    [
        ("btn_friend", Consts.SCENE_FRIEND, "ETC_CLICK_FRIEND"),
        ("btn_profile", Consts.SCENE_PROFILE, ""),
        ("btn_inbox", Consts.SCENE_INBOX, "ETC_CLICK_INBOX"),
        ("btn_jackpot", Consts.SCENE_JACKPOT, ""),
        ("btn_shop", Consts.SCENE_SHOP, "ETC_CLICK_SHOP"),
        ("btn_girl", Consts.SCENE_DATINGLIST, "ETC_CLICK_DATE"),
        ("btn_setting", Consts.SCENE_SETTING, ""),
        ("btn_mission", Consts.SCENE_MISSION, "ETC_CLICK_MISSION"),
    ];

    private void Wire()
    {
        foreach (var (button, page, sound) in Ways) CC.Find(button)!.Clicked = () => Go(page, sound);
        btn_event.Clicked = OpenEvents;
        banner.Clicked = () =>
        {
            if (banner.Current is { } shown) ListItemEventBanner.Follow(shown);
            else OpenEvents();
        };
        CC.Find("btn_attend")!.Clicked = () =>
        {
            if (PopupAttendance.CheckOpen) PopupAttendance.Create();
        };
        CC.Find("btn_attendEvt")!.Clicked = () =>
        {
            if (PopupAttendanceSpecial.CheckOpen) PopupAttendanceSpecial.Create();
        };
        ui_channel.OnSelect = EnterChannel;
        ui_channel.OnLoungeSelect = SelectLounge;
    }

    private static void Go(string page, string sound = "")
    {
        SceneTransition.GetInstance().Go(page);
        if (sound.Length > 0) SoundManager.GetInstance().PlaySFXAddressable(sound);
    }

    private static void OpenEvents()
    {
        if (ServerPopupManager.GetInstance().GetEventBannerData().Count > 0) Go(Consts.SCENE_EVENT);
        else PopCommon.Create(LocalizingManager.GetStr("scene_event"), LocalizingManager.GetStr("event_nothing"), useClose: true);
    }

    private static void EnterChannel(string channel) => WebServerManager.GetInstance().EnterGame("CHANNEL", channel);

    private static void TypeNumber()
    {
        PopupManager.GetInstance().Open<PopFriend>();
        PopupManager.GetInstance().Open<PopFriendEnter>();
    }

    private static void SelectLounge(LOUNGE_ENTER_TYPE type)
    {
        UILoungeButtonGroup.useTabFx = false;
        LoungeGameManager.GetInstance().Enter(type);
    }

    private static BtnLobbyAttendance Attendance(string name, string picture, string text, Func<bool> isDue) =>
        new BtnLobbyAttendance(isDue).AtSide(name, picture, LocalizingManager.GetStr(text));

    private static BtnLobbyAlertShop Shop()
    {
        var button = new BtnLobbyAlertShop { Name = "btn_shop", Size = new(172, 76) };
        button.Add(new Sprite("common/ground") { Size = new(60, 16), Position = new(-41, -20) });
        button.Add(new Sprite("icon/shop") { Name = "icon", Size = new(60, 60), Position = new(-42, 4) });
        button.Add(new Label { Name = "tf", FontSize = 26, Weight = Weight.ExtraBold, Color = Ramp.Gold.Ink }).Baseline(32, 7);
        button.Add(new ButtonSheen(new(168, 76)));
        LobbyTile.Top(button, new(78, 34));
        return button;
    }

    // Everything counts from the upper left corner; what stands at the right goes with the window's width.
    private void Place()
    {
        var width = App.Stage.Width;
        CC.Position = new(-width / 2, Stage.Height / 2);
        topRight.Position = new(width, 0);
        CC.Find("btn_setting")!.Middle(width - 36, 32);
        btn_jackpot.Fit(width - 350);
        btn_jackpot.Corner(334, 72);
        ui_channel.Fit(width);
        float scale = Math.Min(1, width / FullDock), first = FirstIcon + (width - 1138) * 0.21f, last = width - 170 * scale;
        for (var i = 0; i < docked.Count; i++)
        {
            var button = docked[i].Button;
            button.Scale = new(scale);
            var left = first + (last - first) * (i - 1) / (docked.Count - 2);
            button.Position = i == 0 ? new(16 + 86 * scale, -588) : new(left + LobbyTile.IconLeft * scale, -582);
        }
    }
}
