/*
 * Runs the page that lists the Baccarat rooms of one lounge. Showing the page sets up the channel
 * tabs for the chosen lounge. A tab or the reload button only sends a request; InitData takes the
 * answer, filters it by the selected tab and shows it in the server's order. A press on a heading
 * sorts the rooms already on screen, without asking the server. Show is where both paths meet: it
 * swaps the list that the rows read by index and then resets the scroller. Leave ends the stay,
 * for the way back, for errors and for hiding while the line is still in use.
 */
using System.Numerics;
using Client.Lobby;
using Client.Net;
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>
/// The rooms of the classic or the super-six lounge, by channel and in six orders. The line is open while the page is shown.
/// </summary>
[Page(Consts.SCENE_BACCARAT_ROOMLIST)]
public sealed class SceneBaccaratRoomList : LobbyPage
{
    /// <summary>
    /// The tabs are built once and reused: one for the total and up to six for channels.
    /// </summary>
    private const int Channels = 7, ChannelsWidth = 1050;

    private readonly Label tf_titlesub = new()
    {
        Name = "tf_titlesub", FontSize = 17, Weight = Weight.Bold, Color = Ramp.Ruby.Tint, Pivot = new(0, 0.5f),
    };
    private readonly PageTabs list_channel = new(ChannelsWidth) { Name = "channels" };
    private readonly SortTab[] sortTabs;
    private readonly RowList<UIListBigRoad> scroll;
    private readonly EmptyView empty = new("NoData", "icon/game-baccarat", LocalizingManager.GetStr("baccarat_room_list_empty"));
    private List<BaccaratRoomData> lstTotalRoomData = [], lstRoomData = [];
    private List<TableRowChannel> list_channel_data = [];
    /// <summary>
    /// The tab that the rooms on screen belong to, which can lag behind the pressed tab until the
    /// answer comes.
    /// </summary>
    private int channelIndex;

    public SceneBaccaratRoomList()
        : base(LocalizingManager.GetStr("game_name_baccarat"), Scenery("hall-baccarat"))
    {
        tf_title.Parent!.Add(tf_titlesub).Position = tf_title.Position + new Vector2(tf_title.Width + 12, -2);
        Add(new Anchor(0, 1)).Add(list_channel).Position = new(-ChannelsWidth / 2 - 4, -92);
        Add(UILoungeButtonGroup.AtFoot());
        for (var index = 0; index < Channels; index++) list_channel.Tab("", new Node()).Name = $"btn_channel{index + 1}";
        list_channel.Changed = OnClickChannel;
        sortTabs = [.. Enumerable.Range(0, (int)SORT.MAX).Select(column => Content.Add(new SortTab((SORT)column, ClickTap)))];
        Content.Add(new GameButton("navy", LocalizingManager.GetStr("holdem_lobby_reload"), new(150, 50), Request)
        {
            Name = "btn_resetList",
            Position = new(478, -255),
            Order = 1,
            Guard = 1,
        });
        scroll = new(BigRoadRow.RowHeight + 6, () => new UIListBigRoad(), (row, index) => row.InitData(lstRoomData[index]))
        {
            Name = "scrollview",
            Size = new(UIListBigRoad.RowWidth, 408),
            Y = -20,
        };
        Content.Children.Add([scroll, new ScrollThumb(scroll, -7), empty]);
        Listen(UILoungeButtonGroup.OnChangeLounge, _ => Manager.RemoveEvent());
        Listen(GameServerIO.GetInstance().On<GS2C_NOTI_ERROR>(), error => TableNotices.NotiErrorFunc(error, GoLobby, Leave));
        // An invitation can lead from here to another game's table, which needs the line for itself.
        Listen(WebServerManager.GetInstance().OnEnterGameComplete, () =>
        {
            if (GameServerData.GetInstance().game_type != GameType.Baccarat) Manager.HangUp();
        });
    }

    /// <summary>
    /// The values serve as indexes into the headings and number their texts: PLAYER_RATE is 1 and
    /// reads baccarat_room_list_tab2. MAX is the count, not an order.
    /// </summary>
    public enum SORT { ROOM_NUMBER, PLAYER_RATE, TIE_RATE, BANKER_RATE, CONNECT, RANGE, MAX }

    /// <summary>The rooms that are listed, in their order.</summary>
    public IReadOnlyList<BaccaratRoomData> Rooms => lstRoomData;

    private static BCR_GameManager Manager => BCR_GameManager.GetInstance();

    /// <summary>Rooms in the order of a column; equal ones by their numbers.</summary>
    public static List<BaccaratRoomData> Sorted(IEnumerable<BaccaratRoomData> rooms, SORT column, bool descending)
    {
        // Descending only negates this key, so rooms with equal keys still follow their numbers
        // upwards. The exception is CONNECT ascending: full rooms 3, 7 and 9 with the same head
        // count come as 9, 7, 3.
        double Key(BaccaratRoomData room) => column switch
        {
            SORT.PLAYER_RATE => room.playerWinRate,
            SORT.TIE_RATE => room.tieWinRate,
            SORT.BANKER_RATE => room.bankerWinRate,
            SORT.CONNECT => room.playCount,
            SORT.RANGE => room.Channel.BCR_BET_MIN,
            _ => room.roomNum,
        };
        // By the number of players, upwards, the full rooms come with the highest number first.
        return [.. rooms.OrderBy(room => descending ? -Key(room) : Key(room))
            .ThenBy(room => column == SORT.CONNECT && !descending && room.IsFull ? -room.roomNum : room.roomNum)];
    }

    /// <summary>Shows a new list in the server's order.</summary>
    public void InitData(GS2C_BACCARAT_ROOM_LIST message)
    {
        lstTotalRoomData = BaccaratRoomData.Read(message);
        // Tab 0 stands for the whole lounge and the channels follow it, so tab 3 keeps the rooms
        // of entry 2 in list_channel_data.
        channelIndex = list_channel.Index;
        // All arrows go back to ascending, and since a press turns the arrow before it sorts, the
        // first press on any heading puts the highest values first.
        foreach (var tab in sortTabs) tab.Descending = false;
        Light(null);
        Show(lstTotalRoomData.FindAll(room => channelIndex == 0 || room.channelID == list_channel_data[channelIndex - 1].ID));
    }

    protected override void OnShow()
    {
        base.OnShow();
        GreetAfterTable();
        // The lounge may have changed since the page was last shown, so the tabs are set up at
        // each show, which also selects the total again.
        SetChannels(ChannelTabs.GetInstance().loungeSelect == LOUNGE_ENTER_TYPE.BACCARAT_SUPER_SIX);
        SceneLobby.PlayBGM();
        CommunicationServerManager.GetInstance().SendUpdateStatus("GR");
    }

    // Also the way to the shop ends the stay; only who goes into a room, and so no longer listens here, keeps the line.
    protected override void OnHide()
    {
        base.OnHide();
        if (Manager.isInitEvent) Leave();
    }

    protected override void Back()
    {
        Leave();
        base.Back();
    }

    /// <summary>
    /// Back, GoLobby and OnHide share this, so what has to end together with the stay belongs here.
    /// </summary>
    private static void Leave()
    {
        LoungeGameManager.GetInstance().LoungeGameDataClear();
        Manager.HangUp();
        CommunicationServerManager.GetInstance().SendUpdateStatus("LB");
    }

    private static void GoLobby()
    {
        Leave();
        ScenePopupManager.GoLobby(asks: true);
    }

    private void SetChannels(bool superSix)
    {
        tf_titlesub.Text = LocalizingManager.GetStr(superSix ? "lounge_baccarat_supersix" : "lounge_baccarat_classic");
        var channels = ChannelData.GetInstance();
        // The other lounge's mark is shut out rather than the own one required, so an id with
        // neither mark appears in both lounges.
        var ids = channels.GetList((int)GameType.Baccarat, isLounge: true).Where(id => !id.Contains(superSix ? "BCR" : "BSS"));
        list_channel_data = [.. ids.Select(id => channels.dic[id])];
        var coin = LocalizingManager.GetStr("asset_format_coin");
        // With three channels there are four texts: tabs 0 to 3 show, the rest are hidden and
        // emptied, and each is 1050 / 4 = 262 wide, as whole numbers divide.
        string[] texts = [LocalizingManager.GetStr("lounge_channel_total"),
            .. list_channel_data.Select(row => $"{StringUtil.ParseMoney(row.SEED)} {coin}")];
        foreach (var (index, tab) in list_channel.Tabs.Index())
        {
            tab.Active = index < texts.Length;
            tab.Label.Text = texts.ElementAtOrDefault(index) ?? "";
        }
        list_channel.TabWidth = ChannelsWidth / texts.Length;
        list_channel.Lay();
        // channelIndex is assigned before Index, so if that raises Changed, OnClickChannel sees no
        // difference and sends nothing.
        list_channel.Index = channelIndex = 0;
    }

    // The list follows when the answer has come.
    private void OnClickChannel(int index)
    {
        // channelIndex stays as it is here; InitData moves it on with the answer. A press on the
        // tab already listed asks for nothing.
        if (index != channelIndex) Request();
    }

    private static void Request() => Manager.SendBaccaratRoomAction(RoomActionType.GetRoomList);

    private void ClickTap(SORT column, bool descending)
    {
        Light(column);
        // Works on the rooms on screen, so the channel filter holds. The order is lost when a new
        // list arrives.
        Show(Sorted(lstRoomData, column, descending));
    }

    // The arrows keep their turn, so the colour says which heading the rooms follow.
    private void Light(SORT? column)
    {
        // With null no index matches, and every heading goes dim.
        foreach (var (index, tab) in sortTabs.Index()) tab.Light((SORT)index == column);
    }

    private void Show(List<BaccaratRoomData> rooms)
    {
        lstRoomData = rooms;
        empty.Active = rooms.Count == 0;
        scroll.Count = rooms.Count;
        scroll.Reset();
    }

    /// <summary>The heading of an order; each press turns its arrow over.</summary>
    private sealed class SortTab : SoundButton
    {
        /// <summary>
        /// The row's 1106 plus one gap of 6, divided by six headings, gives about 185.3 each. A
        /// plate is 6 narrower, so the first starts at the row's left edge, -553, and the last ends
        /// at 553.
        /// </summary>
        private const float RowY = 209, Step = (UIListBigRoad.RowWidth + 6) / (int)SORT.MAX;

        private readonly Sprite spr_arrow = new("baccarat/sort") { Name = "spr_arrow", X = Step / 2 - 22 };
        private bool descending;

        public SortTab(SORT column, Action<SORT, bool> sort)
            : base("plate-dark", column == SORT.RANGE ? "MIN/MAX" : LocalizingManager.GetStr($"baccarat_room_list_tab{(int)column + 1}"))
        {
            Name = $"btn_Tab{(int)column + 1}";
            Size = new(Step - 6, 36);
            Position = new(((int)column + 0.5f) * Step - 3 - UIListBigRoad.RowWidth / 2, RowY);
            Label.FontSize = 15;
            Label.Weight = Weight.Bold;
            Label.Color = Ink.Second;
            Label.X = -8;
            Add(spr_arrow);
            // The assignment yields the new value, so the arrow turns and the sort receives the
            // same direction.
            Clicked = () => sort(column, Descending = !Descending);
        }

        public void Light(bool lit) => (Label.Color, spr_arrow.Alpha) = lit ? (Ramp.Gold.Mid, 1) : (Ink.Second, 0.45f);

        public bool Descending
        {
            get => descending;
            set
            {
                descending = value;
                // A turn still running would go on pulling the arrow towards the former direction.
                spr_arrow.CancelTweens();
                spr_arrow.ScaleTo(new Vector2(1, value ? -1 : 1), 0.2);
            }
        }
    }
}
