using Client.Lobby;
using Client.Net;
using Client.Ui;

namespace Client.Tables.Rooms;

/// <summary>The open tables of a game of the lounge: chosen by stake, entered or watched, or opened by the player himself.</summary>
/// <typeparam name="TRoom">What the game tells of a room.</typeparam>
public abstract class SceneTableRoomList<TRoom> : LobbyPage
    where TRoom : LoungeRoomData
{
    private const float TabWidth = 150, HeadY = 212;

    private readonly GameType game;
    private readonly List<TableRowChannel> list_channel_data;
    private readonly PageTabs tabs = new(TabWidth);
    private readonly RowList<UIListRoom<TRoom>> scrollview;
    private readonly EmptyView noData = new("NoData", "icon/seat", LocalizingManager.GetStr("holdem_empty_info_txt")) { Active = false };
    private List<TRoom> rooms = [];
    private int channelIndex;

    /// <param name="game">Whose tables are listed.</param>
    /// <param name="rule">The key of the heading above its rules.</param>
    /// <param name="row">Makes a row.</param>
    protected SceneTableRoomList(GameType game, string rule, Func<UIListRoom<TRoom>> row)
        : base(StringUtil.ParseGameType((int)game), Scenery("hall-" + game.ToString().ToLowerInvariant()))
    {
        this.game = game;
        list_channel_data = LoungeChannels.Of(game);
        scrollview = new(UIListRoom<TRoom>.Measure.Y + 5, row, (shown, index) => shown.InitData(rooms[index]))
        {
            Name = "scrollview", Size = new(UIListRoom<TRoom>.Measure.X, 414), Y = -15,
        };
        Add(new Anchor(0, 1)).Add(tabs).Position = new(-scrollview.Width / 2, -92);
        Add(UILoungeButtonGroup.AtFoot());
        Content.Add(UIListRoom<TRoom>.Headings(rule)).Y = HeadY;
        tabs.Tab(LocalizingManager.GetStr("lounge_channel_total"), new Node());
        foreach (var channel in list_channel_data)
            tabs.Tab(LoungeChannels.SeedText(channel, " " + LocalizingManager.GetStr("asset_format_coin")), new Node());
        tabs.Changed = OnClickChannel;
        Content.Add(scrollview);
        Content.Add(new ScrollThumb(scrollview, -6));
        Content.Add(noData);
        Content.Add(new GameButton("navy", LocalizingManager.GetStr("holdem_lobby_reload"), new(150, 50), Request)
        {
            Name = "btn_resetList", Position = new(276, -255), Order = 1, Guard = 1,
        });
        Content.Add(new GameButton("gold", LocalizingManager.GetStr("holdem_lobby_room_make"), new(190, 54), OnClickCreateRoom)
        {
            Name = "btn_createRoom", Position = new(458, -255), Order = 1, Guard = 1,
        });
        Listen(LoungeGameManager.GetInstance().OnRoomData, RoomDataByChannel);
    }

    /// <summary>The rooms that the server told last.</summary>
    protected abstract IEnumerable<TRoom> list_roomData { get; }

    /// <summary>What puts two rooms of one stake in order: the smaller number stands first.</summary>
    protected abstract int RankOf(TRoom room);

    /// <summary>Opens the popup that makes a new table.</summary>
    protected abstract void OpenCreate();

    protected override void OnShow()
    {
        base.OnShow();
        GreetAfterTable();
        tabs.Index = channelIndex = 0;
        RoomDataByChannel();
        SceneLobby.PlayBGM();
        CommunicationServerManager.GetInstance().SendUpdateStatus("GR");
    }

    protected override void Back()
    {
        LoungeGameManager.GetInstance().LoungeGameDataClear();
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

    private void Request() => WebServerManager.GetInstance().SendRequestRoomList(game, false);

    private void RoomDataByChannel()
    {
        // A room of a channel that the player's tables do not know has nothing to show.
        var channels = channelIndex == 0 ? list_channel_data : [list_channel_data[channelIndex - 1]];
        rooms =
        [
            .. from room in list_roomData
               join channel in channels on room.channelName equals channel.ID
               orderby channel.SEED descending, RankOf(room), room.count
               select room,
        ];
        noData.Active = rooms.Count == 0;
        scrollview.Count = rooms.Count;
        scrollview.Reset();
    }

    private void OnClickCreateRoom()
    {
        if (list_channel_data.Count == 0) return;
        var least = list_channel_data[0].MIN;
        if (WebServerData.GetInstance().playerData.coinTotal >= least) OpenCreate();
        else PopCommon.Create(LocalizingManager.GetStr("info"), LocalizingManager.GetStr("lounge_limit_room_create", least),
            LocalizingManager.GetStr("ok"), useClose: true);
    }
}
