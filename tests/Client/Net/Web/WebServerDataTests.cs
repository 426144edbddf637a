/*
 * Puts replies straight into the WebServerData store, without a server, and checks what the
 * wallet, settings, shop, events, channels and costumes hold afterwards and in which order
 * listeners hear of it. Each test has an App of its own, and the store and the managers are
 * reached through their GetInstance methods. Time passes only as the tests step the App, so limits
 * of a minute or an hour are reached at once. A test also fails if the App has logged an error by
 * its end.
 */
using Client;
using Client.Lobby;
using Client.Lobby.Shop;
using Client.Lobby.Social;
using Client.Net;

namespace Tests;

public class WebServerDataTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the App exists before the store is asked for.
    /// </summary>
    private readonly App app = new();
    private readonly WebServerData store = WebServerData.GetInstance();

    public void Dispose()
    {
        Assert.Empty(app.Log.Errors);
        app.Dispose();
    }

    /// <summary>
    /// A space parts the entries and the first level of names ends at the equals sign:
    /// "CHIP=GAME:5,SAFE:2 COIN=GAME:7" gives CHIP with "GAME:5,SAFE:2" and COIN with "GAME:7".
    /// </summary>
    private static Dictionary<string, string> Map(string pairs) => StringUtil.ParseTypeValue(pairs, ' ', '=');

    [Fact]
    public void TheWalletTakesOnlyWhatAReplyNames()
    {
        var wallet = store.playerData;
        wallet.Init(Map(
            "CHIP=GAME:500,SAFE:20,MAX:900 COIN=GAME:7,SAFE:3 RUBY=PAID:100,FREE:5 RAKEBACK=COIN:x,ACCUM_RATE:0.5 KICKOUTTICKET=CNT:3"));
        // The total is the game's part and the safe's, 500 + 20 = 520. A part that the reply does
        // not name, as the safe's maximum here, is 0.
        Assert.Equal((500, 520, 900, 0), (wallet.chip, wallet.chipTotal, wallet.chipMax, wallet.chipMaxSafe));
        // Coins add up to 7 + 3 = 10 and rubies to 100 + 5 = 105. The rakeback "x" is no number
        // and counts as 0 without an exception.
        Assert.Equal((7, 10, 105, 0, 0.5f, 3),
            (wallet.coin, wallet.coinTotal, wallet.ruby, wallet.rakeback, wallet.rakebackAccumRate, wallet.kickOutTicket));

        var heard = new List<string>();
        wallet.OnChangeChip.Listen(() => heard.Add("chip"));
        wallet.OnChangeCoin.Listen(() => heard.Add($"coin {wallet.coin} beside {wallet.coinSafe}"));
        wallet.OnChangeData.Listen(() => heard.Add("data"));
        wallet.Init(Map("COIN=GAME:8"));
        // The listener for coins runs between two assignments: the new 8 is already there, but the
        // safe still holds its old 3.
        Assert.Equal(["coin 8 beside 3", "data"], heard);
        // What a reply leaves out is treated differently at the two levels: without a CHIP entry
        // the chips stay at 500, but a COIN entry without SAFE sets the safe to 0.
        Assert.Equal((500, 0), (wallet.chip, wallet.coinSafe));
    }

    [Fact]
    public void ARewardIsShownWhenItsPictureHasArrived()
    {
        Client.Start.Game.Prepare(app, new ClientOptions());
        var wallet = store.playerData;
        var chips = app.Overlay.Add(new ViewChip(200));
        // This node holds the reward back, and destroying it below is what lets the reward arrive.
        var flight = app.Overlay.Add(new Node("flight"));
        wallet.Init(Map("CHIP=GAME:100 COIN=GAME:10"));
        // The backup remembers 100 chips. ShowBeforeChipCoin goes back to that on the screen while
        // the wallet already has 150, and ShowAfterChipCoin lets the screen catch up.
        wallet.BackUpChipCoin();
        wallet.Init(Map("CHIP=GAME:150"));
        wallet.ShowBeforeChipCoin();
        Assert.Equal(("100", 150), (Shown(), wallet.chip));
        wallet.ShowAfterChipCoin();
        Assert.Equal("150", Shown());

        // Whatever holds a reward back, it arrives when its holder is gone.
        MoneyOnTheWay.GetInstance().Hold(flight, ["CHIP:30,AVATAR:AVT03*30", "COIN:2"]);
        MoneyOnTheWay.GetInstance().Hold(flight, ["CHIP:5@FREE"]);
        // Holds of one node add up, and of each text only the chips count here: 150 - 30 - 5 =
        // 115. The wallet itself keeps its 150.
        Assert.Equal(("115", 150), (Shown(), wallet.chip));
        wallet.Init(Map("CHIP=GAME:20"));
        // 20 chips less the 35 held back would be below zero, and is shown as 0.
        Assert.Equal("0", Shown());
        wallet.Init(Map("CHIP=GAME:150"));
        flight.Destroy();
        Assert.Equal("150", Shown());

        string Shown()
        {
            // The label follows the wallet only as frames go by, so a second passes before it is
            // read.
            app.StepFor(1);
            return ((Label)chips.Find("tf")!).Text;
        }
        // The comma parts "1,2" into two pieces, and the second has no name before it. That is an
        // error, unlike a named value that is not a number.
        Assert.Throws<FormatException>(() => wallet.Init(Map("CHIP=GAME:1,2")));
    }

    [Fact]
    public void WhoeverHearsOfAChangeSeesWhatCameBeforeIt()
    {
        var heard = new List<string>();
        store.playerData.OnChangeData.Listen(() => heard.Add("wallet"));
        store.settingData.OnChangeNick.Listen(() => heard.Add("nickname"));
        store.settingData.OnChange.Listen(() => heard.Add("setting"));
        store.avatarData.OnChange.Listen(() => heard.Add("avatar"));
        store.shopDatas.OnChange.Listen(() => heard.Add("shop"));
        store.eventDatas.OnChange.Listen(() => heard.Add("events"));
        store.popupListData.OnPopupListChange.Listen(lobby => heard.Add($"popups {lobby}"));
        store.missionData.OnChange.Listen(() => heard.Add("missions"));
        // The entries stand here in the reverse of the order expected below, so that order comes
        // from Init and not from the reply. The avatars are not named and their listener hears
        // nothing.
        store.Init(new ToC_LOBBY
        {
            C_MissionData = [],
            C_PopupList = [new P_Popup()],
            C_EventData = new() { ["EVT_PIGGYBANK"] = [] },
            C_ShopData = new() { ["RUBY"] = new() { ["r1"] = new P_Product { price = "CASH:9900" } } },
            C_SettingData = Map("NICKNAME=민수 AVATAR="),
            C_PlayerData = [],
        });
        Assert.Equal(["wallet", "nickname", "setting", "shop", "events", "popups True", "missions"], heard);
        // A popup without a type becomes "TXT", and an empty avatar becomes AVT00, which has more
        // than a year left though no reply gave it a time.
        Assert.Equal("TXT", store.popupListData.list![0].type);
        Assert.Equal(("민수", "AVT00"), (store.settingData.nickname, store.settingData.avatar));
        Assert.True(store.avatarData.GetTimeSpan("AVT00") > TimeSpan.FromDays(365));

        // An empty shop replaces the products, so r1 is gone. Events are merged instead: the piggy
        // bank stays although this reply names only another event.
        store.Init(new ToC_COUPON { C_ShopData = [], C_EventData = new() { ["EVT_ATTENDANCE"] = [] } });
        Assert.Null(store.shopDatas.GetProduct("r1"));
        Assert.NotNull(store.eventDatas.piggyEvent);
    }

    [Fact]
    public void AChannelIsOpenOnlyWhileTheServerSaysSo()
    {
        var channels = store.channelData;
        channels.Init(new() { ["A"] = "ENTER:Y,COUNT:7", ["B"] = "ENTER:N,COUNT:x", ["C"] = "" });
        Assert.Equal([true, false, false], new[] { "A", "B", "C" }.Select(channels.isEnter));
        // A count that is no number becomes 0. C, with nothing after its name, is not kept at all,
        // which leaves two channels.
        Assert.Equal((7, 0, 2), (channels.data["A"].count, channels.data["B"].count, channels.data.Count));
        channels.Init(new() { ["B"] = "ENTER:Y" });
        // Each Init replaces the whole list: A was open before, and is closed now because it is
        // missing.
        Assert.Equal([false, true], new[] { "A", "B" }.Select(channels.isEnter));
    }

    [Fact]
    public void TimesRunOutOnTheGamesClock()
    {
        store.Init(new ToC_COUPON
        {
            C_AvatarData = new() { ["AVT07"] = new P_Avatar { leftSec = 60 } },
            C_MembershipPlan = new P_Membership { type = "GOLD", leftSec = 3600 },
        });
        new ShopFeature().Join(app);
        // One lottery opens after 90 seconds. The other has -1 second left and is open from the
        // start.
        store.playerData.Init(new() { ["LOTTERYTICKET"] = "LOBBY_LEFTSEC=90&FREECOIN_LEFTSEC=-1" });
        var timeouts = 0;
        store.avatarData.OnTimeout.Listen(() => timeouts++);
        store.avatarData.CheckTimeout("AVT07");
        // At 59 of the 60 seconds the avatar still counts as owned, and at 61 it has run out.
        app.StepFor(59);
        store.avatarData.CheckTimeout("AVT07");
        Assert.Equal(0, timeouts);
        app.StepFor(2);
        store.avatarData.CheckTimeout("AVT07");
        // The second check after the end has to stay silent, as the avatar's timeout is told once.
        store.avatarData.CheckTimeout("AVT07");
        Assert.Equal(1, timeouts);

        var ads = AdvertisingManager.GetInstance();
        Assert.Equal((false, true), (ads.IsEnableLotteryOpen, ads.IsEnableCoinLotteryOpen));
        // 59 + 2 + 30 = 91 seconds have gone by, just past the 90 of the lottery. The membership
        // has 3600 - 91 = 3509 left.
        app.StepFor(30);
        Assert.True(ads.IsEnableLotteryOpen);
        Assert.Equal(MEMBERSHIP_GRADE.GOLD, store.membershipPlanData.membership);
        Assert.InRange(store.membershipPlanData.GetTimeSpan().TotalSeconds, 3508, 3510);
        Assert.True(store.membershipPlanData.GetRenewTimeSpan() < TimeSpan.Zero);
    }

    [Fact]
    public void OnlySeasonCostumesGainedOutsideTheLobbyAreNew()
    {
        var rows = TableManager.GetInstance().TABLE_COSTUME_ITEM;
        // The test needs at least three season costumes in the table, and one plain one beside
        // them.
        string[] season = [.. rows.Where(row => row.SPECIAL == "Y").Select(row => row.ID)];
        var plain = rows.First(row => row.SPECIAL != "Y").ID;
        static Dictionary<string, P_Costume> Owned(params string[] ids) => ids.ToDictionary(id => id, _ => new P_Costume());

        store.Init(new ToC_LOBBY { C_CostumeData = Owned(season[0]) });
        // What the player owns on entering the lobby is where the comparison starts, and is not
        // new.
        Assert.Equal("", PlayerPrefsManager.GetString(PlayerPrefsType.LOBBY_SEASON_COSTUME));
        store.Init(new ToC_COUPON { C_CostumeData = Owned(season[0], plain, season[1]) });
        store.Init(new ToC_COUPON { C_CostumeData = Owned(season[0], plain, season[1], season[2], "UNKNOWN") });
        // Each reply is compared with the one before it, and new season costumes are added to
        // those already noted, with @ between them. The plain costume and the id missing from the
        // table leave no trace.
        Assert.Equal($"{season[1]}@{season[2]}", PlayerPrefsManager.GetString(PlayerPrefsType.LOBBY_SEASON_COSTUME));
    }

    [Fact]
    public void FriendsChangeListsAndLeaveWithTheSession()
    {
        var friends = FriendManager.GetInstance();
        friends.UpdateData(new() { ["1"] = new() { status = "RCVDREQ" }, ["2"] = new() { status = "FRIEND" } });
        // Null removes a friend, while a new status moves him from one list to another.
        friends.UpdateData(new() { ["1"] = new() { status = "FRIEND" }, ["2"] = null! });
        Assert.Equal(["1"], friends.GetList(TYPE_STATUS.FRIEND).Select(friend => friend.pid));
        // Whoever is a friend cannot be invited. The one just removed can be again.
        Assert.Equal((false, true), (friends.IsInviteable("1"), friends.IsInviteable("2")));
        WebServerManager.GetInstance().Close();
        Assert.Empty(friends.dic);
    }
}
