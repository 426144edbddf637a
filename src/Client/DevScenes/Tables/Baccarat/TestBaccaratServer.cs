/*
 * Plays against the server with three groups of plain controls, of which sign-in, lobby and table
 * take turns. Button presses send requests, and the listeners set up in the constructor switch
 * groups when the answers come: a finished sign-in opens the lobby, a room list leads to a room,
 * room data opens the table, and an exit message goes back to the lobby. The room list and the
 * seat labels are nodes with listeners of their own.
 */
using System.Globalization;
using System.Numerics;
using Client.Net;
using Client.Tables.Baccarat;
using Client.Ui;

namespace Client.DevScenes.Tables.Baccarat;

/// <summary>The whole road of a Baccarat table against the server with plain buttons: sign in, choose a room, sit, bet, leave.</summary>
public sealed class TestBaccaratServer : DevScene
{
    private const string Channel = "BCR100";

    private readonly Node login_test = new("login_test");
    private readonly Node lobby = new("lobby") { Active = false };
    private readonly Node ingame = new("ingame") { Active = false };
    private readonly TextInput tf_input = new("input", new(260, 44)) { Name = "tf_input", Y = 40 };
    private readonly UIRoomListForTest roomList;
    private readonly Grid coins = new() { Name = "grid", Gap = new(8, 0), Y = -40 };

    public TestBaccaratServer()
    {
        View.X = 0;
        View.Children.Add([login_test, lobby, ingame]);
        tf_input.Text = App.Prefs.GetText("idpUserId", "");
        login_test.Children.Add([tf_input, Plain("btn_test", "Sign in", new(0, -20), OnClickTestLogin)]);

        lobby.Add(Plain("btn_quick", "Enter", new(-160, 260), () => Enter("")));
        lobby.Add(Plain("btn_list", "Rooms", new(0, 260), () => Enter("ROOMLIST")));
        lobby.Add(Plain("btn_close", "Hang up", new(160, 260), Manager.HangUp));
        lobby.Add(new BtnChannelBaccarat(Channel, _ => Enter("")) { Name = "btn_channel", X = -470 });
        roomList = lobby.Add(new UIRoomListForTest(OnSelectRoom) { Active = false });

        foreach (var seat in BaccaratLayout.SeatNumbers)
        {
            // Seat 4 stands in the middle and seat 1 at (1 - 4) * 152 = -456.
            var place = new Vector2((seat - 4) * 152, 150);
            var sitIn = ingame.Add(Request($"btn_sitIn{seat}", $"Seat {seat}", place, BaccaratActionType.PlayerSitIn, seat));
            ingame.Add(new BCR_ViewPlayerForTest(seat) { Position = place });
            // The button and the seat's label share a place, so the button shows only while nobody
            // sits there.
            Listen(Players.OnChange, _ => sitIn.Active = Players.GetData(seat) == null);
        }
        ingame.Add(coins);
        // Value 2 stands in the middle, value 0 at -304.
        foreach (var shape in AreaShape.All)
            ingame.Add(Plain("btn_bet_" + shape.Key, shape.Title, new(((int)shape.Type - 2) * 152, -110), () =>
                Manager.SendCoin(shape.Type)));
        // The four bet requests are one and the same action and differ in the number they send.
        ingame.Children.Add([
            Request("btn_bet_cancel", "Cancel", new(-228, -170), BaccaratActionType.Betting, BCR_GameManager.BET_CANCEL),
            Request("btn_bet_agin", "Again", new(-76, -170), BaccaratActionType.Betting, BCR_GameManager.BET_AGAIN),
            Request("btn_bet_doubleup", "Double", new(76, -170), BaccaratActionType.Betting, BCR_GameManager.BET_DOUBLEUP),
            Request("btn_bet_finish", "Finish", new(228, -170), BaccaratActionType.Betting, BCR_GameManager.BET_FINISH),
            Request("btn_sitOut", "Stand up", new(-152, -260), BaccaratActionType.PlayerSitOut),
            Request("btn_exit", "Leave", new(0, -260), BaccaratActionType.ExitGame),
            Request("btn_cancelExit", "Stay", new(152, -260), BaccaratActionType.CancelExit),
        ]);

        var line = GameServerIO.GetInstance();
        Listen(Session.OnInitComplete, _ =>
        {
            Session.Lobby(true);
            login_test.Active = false;
            lobby.Active = true;
        });
        Listen(line.On<GS2C_BACCARAT_ROOM_LIST>(), OnRoomList);
        Listen(line.On<GS2C_BACCARAT_ROOMDATA>(), _ => OnRoomData());
        // Leaving ends with the server's message and not with the press on Leave, which Stay can
        // still take back.
        Listen(line.On<GS2C_BACCARAT_PLAYER_EXIT>(), _ =>
        {
            Manager.HangUp();
            lobby.Active = true;
            ingame.Active = false;
        });
    }

    protected override bool ShowsPanel => false;

    private static BCR_GameManager Manager => BCR_GameManager.GetInstance();

    private static BCR_PlayerDataManager Players => BCR_PlayerDataManager.GetInstance();

    private static WebServerManager Session => WebServerManager.GetInstance();

    internal static Button Plain(string name, string text, Vector2 place, Action clicked) =>
        new("button:navy", text) { Name = name, Size = new(140, 44), Position = place, Clicked = clicked, Label = { FontSize = 16 } };

    protected override IEnumerable<DevRow> Rows() => [];

    /// <summary>
    /// The flag sits on the shared manager, so OnHide has to take it back for whatever runs next.
    /// </summary>
    protected override void OnShow() => Manager.isDoNotSceneChangeForTest = true;

    protected override void OnHide()
    {
        Manager.isDoNotSceneChangeForTest = false;
        Manager.HangUp();
    }

    /// <summary>
    /// Looked up in each frame, so the list goes away as soon as the line is cut.
    /// </summary>
    protected override void OnFrame() => roomList.Active = GameServerIO.GetInstance().IsConnected;

    private static Button Request(string name, string text, Vector2 place, BaccaratActionType action, int data = 0) =>
        Plain(name, text, place, () => Manager.SendBaccaratAction(action, data));

    /// <summary>
    /// An empty id does nothing. With a session already connected there is no new sign-in to wait
    /// for, so the lobby opens at once; otherwise OnInitComplete opens it.
    /// </summary>
    private void OnClickTestLogin()
    {
        if (tf_input.Text.Length == 0) return;
        App.Prefs.Set("idpUserId", tf_input.Text);
        if (Session.IsConnected())
        {
            login_test.Active = false;
            lobby.Active = true;
        }
        else DevSignIn.Run(tf_input.Text);
    }

    /// <summary>
    /// Lobby visibility doubles as the memory of the choice: an empty room hides it, and OnRoomList
    /// then takes the first room; ROOMLIST keeps it open for a pick.
    /// </summary>
    private void Enter(string room)
    {
        Session.EnterGame(Channel, str_room_idx: room);
        lobby.Active = room.Length > 0;
    }

    // The server answers every entry with its rooms: who did not ask for the list goes into the first.
    private void OnRoomList(GS2C_BACCARAT_ROOM_LIST list)
    {
        PopupManager.HideDimmed();
        // && binds first: a sole room is entered in either case, the first of several only with
        // the lobby hidden, and an empty list leads nowhere.
        if (list.RoomList.Length == 1 || list.RoomList.Length > 0 && !lobby.Active) OnSelectRoom(list.RoomList[0].RoomId ?? "");
    }

    private void OnSelectRoom(string id)
    {
        lobby.Active = false;
        Manager.SeleectRoom(id);
    }

    private void OnRoomData()
    {
        // Only the first room data after entering builds the coins; later ones would otherwise
        // throw away the chosen coin. The exit listener clears Active, so the next room builds
        // them anew.
        if (ingame.Active) return;
        ingame.Active = true;
        var data = BCR_GameData.GetInstance();
        data.InitBetList(ChannelData.GetInstance().str_channel);
        coins.Clear();
        // Changed is set before Index, so that the choice of the first coin can already reach
        // SetCoinType.
        _ = new ToggleGroup([.. data.list_bet.Select(coin => coins.Add(new CoinToggle(coin)))]) { Changed = data.SetCoinType, Index = 0 };
    }
}

/// <summary>The rooms of the last list by their ids, one button each.</summary>
public sealed class UIRoomListForTest : Node
{
    private readonly Grid grid = new() { Name = "grid", Columns = 5, Gap = new(10, 10) };

    public UIRoomListForTest(Action<string> onSelect)
    {
        Name = "roomList";
        var manager = BCR_GameManager.GetInstance();
        Add(TestBaccaratServer.Plain("btn_refresh", "Refresh", new(-80, 180), () =>
            manager.SendBaccaratRoomAction(RoomActionType.GetRoomList)));
        Add(TestBaccaratServer.Plain("btn_close", "Close", new(80, 180), manager.HangUp));
        Add(grid);
        ListenAlways(GameServerIO.GetInstance().On<GS2C_BACCARAT_ROOM_LIST>(), list =>
        {
            grid.Clear();
            foreach (var id in list.RoomList.Select(room => room.RoomId ?? ""))
                grid.Add(TestBaccaratServer.Plain(id, id, default, () => onSelect(id)));
        });
    }

    /// <summary>
    /// Drops the rooms of a closed connection, so that they can't be picked when the list shows
    /// again.
    /// </summary>
    protected override void OnHide() => grid.Clear();
}

/// <summary>A seat's record in plain lines.</summary>
public sealed class BCR_ViewPlayerForTest : Label
{
    public BCR_ViewPlayerForTest(int index_seat)
    {
        Name = $"seat{index_seat}";
        FontSize = 15;
        var players = BCR_PlayerDataManager.GetInstance();
        ListenAlways(players.OnChange, _ => Display(players.GetData(index_seat)));
        ListenAlways(players.OnChangeProfile, _ => Display(players.GetData(index_seat)));
    }

    /// <summary>
    /// Empty parts are joined too, so each value keeps its line: without bets the first line is
    /// blank.
    /// </summary>
    private void Display(C_BaccaratPlayer? data) => Text = data == null ? "" : ServerText.Plain(string.Join('\n',
        data.TotalBetting > 0 ? data.TotalBetting.ToString(CultureInfo.InvariantCulture) : "",
        data.Nickname,
        StringUtil.ParseMoney(data.Coin, Consts.ASSET_TYPE_COIN),
        data.Avatar,
        data.Costume,
        data.ExitReserved ? "leaves" : ""));
}
