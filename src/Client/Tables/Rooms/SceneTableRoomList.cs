namespace Client.Tables;

/// <summary>The open tables of a game of the lounge: chosen by stake, entered or watched, or opened by the player himself.</summary>
public sealed class SceneTableRoomList : LobbyPage
{
    private const float TabWidth = 96;

    private static readonly string[] Headings = ["holdem_lobby_room_num", "holdem_lobby_room_title", "holdem_lobby_seed", "", "attend_limite", "holdem_lobby_count", "holdem_lobby_state"];

    private readonly RoomGame game;
    private readonly List<TableRowChannel> list_channel_data;
    private readonly PageTabs tabs = new(TabWidth);
    private readonly RowList<UIListRoom> scrollview;
    private readonly Label noData = new(LocalizingManager.GetStr("holdem_empty_info_txt")) { Name = "NoData", FontSize = 20, Color = Ink.Second, Active = false };
    private List<LoungeRoomData> rooms = [];
    private int channelIndex;

    public SceneTableRoomList(RoomGame game)
        : base(LocalizingManager.GetStr(game.Title))
    {
        this.game = game;
        list_channel_data = game.Channels;
        scrollview = new(UIListRoom.RowHeight + 2, () => new UIListRoom(game), (row, index) => row.InitData(rooms[index])) { Name = "scrollview", Size = new(UIListRoom.RowWidth, 390), Y = -18 };
        Add(new Anchor(-1, 1)).Add(tabs).Position = new(16, -94);
        Add(new Anchor(1, 1)).Add(new UILoungeButtonGroup { Position = new(-16, -92) });
        tabs.Tab(LocalizingManager.GetStr("lounge_channel_total"), new Node());
        foreach (var channel in list_channel_data) tabs.Tab($"{game.SeedText(channel)} {LocalizingManager.GetStr("asset_format_coin")}", new Node());
        tabs.Changed = OnClickChannel;
        for (int i = 0; i < Headings.Length; i++)
        {
            var heading = Content.Add(UIListRoom.Cell("tf_string", i));
            (heading.Text, heading.Color, heading.FontSize, heading.Y) = (LocalizingManager.GetStr(i == 3 ? game.RuleTitle : Headings[i]), Ink.Hint, 14, 192);
        }
        Content.Add(scrollview);
        Content.Add(noData);
        Content.Add(new GameButton("navy", LocalizingManager.GetStr("holdem_lobby_reload"), new(150, 50), Request) { Name = "btn_resetList", Position = new(270, -250) });
        Content.Add(new GameButton("gold", LocalizingManager.GetStr("holdem_lobby_room_make"), new(190, 54), OnClickCreateRoom) { Name = "btn_createRoom", Position = new(456, -250) });
        Listen(LoungeGameManager.GetInstance().OnRoomData, RoomDataByChannel);
    }

    /// <summary>The rows that are seen.</summary>
    public IEnumerable<UIListRoom> Rows => scrollview.Rows;

    protected override void OnShow()
    {
        base.OnShow();
        var lounge = LoungeGameManager.GetInstance();
        if (lounge.exitGame != LOUNGE_ENTER_TYPE.NONE)
        {
            PopupManager.GetInstance().Close("pop_inGameLoading");
            When(() => PopupManager.GetInstance().GetShowPopupCount() == 0, PopupManager.GetInstance().InitStartLobbyPopup);
        }
        tabs.Index = channelIndex = 0;
        RoomDataByChannel();
        SceneLobby.PlayBGM();
        CommunicationServerManager.GetInstance().SendUpdateStatus("GR");
    }

    protected override void Back()
    {
        LoungeGameManager.GetInstance().LoungeGameDataClear();
        GameServerManager.GetInstance().Close();
        CommunicationServerManager.GetInstance().SendUpdateStatus("LB");
        base.Back();
    }

    // The list follows when the answer has come.
    private void OnClickChannel(int index)
    {
        if (index == channelIndex) return;
        channelIndex = index;
        Request();
    }

    private void Request() => WebServerManager.GetInstance().SendRequestRoomList(game.Game, false);

    private void RoomDataByChannel()
    {
        rooms = game.Sorted(channelIndex == 0 ? null : list_channel_data[channelIndex - 1].ID);
        noData.Active = rooms.Count == 0;
        scrollview.Count = rooms.Count;
        scrollview.Reset();
    }

    private void OnClickCreateRoom()
    {
        if (list_channel_data.Count == 0) return;
        long least = list_channel_data[0].MIN;
        if (WebServerData.GetInstance().playerData.GetPlayerTotalMoney(0) >= least) game.Create();
        else PopCommon.Create(LocalizingManager.GetStr("info"), LocalizingManager.GetStr("lounge_limit_room_create", least), LocalizingManager.GetStr("ok"), useClose: true);
    }
}
