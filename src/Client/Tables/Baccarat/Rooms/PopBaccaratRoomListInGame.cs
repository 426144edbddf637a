/*
 * Lets a player at the table move to another room of the same channel, from a popup at the right
 * edge. The list sends a request each time it is shown or refreshed; the answer comes back through
 * its listener, which filters the rooms and passes them to Show. The scroller builds its rows on
 * demand and fills them by index from the current list. The popup hands its Close down through the
 * list to each row, so a press on a room ends the popup as well.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>The other rooms of the channel, for a move from the table. A press on one, or anywhere else, ends it.</summary>
[Popup("pop_baccaratRoomListInGame")]
public sealed class PopBaccaratRoomListInGame : PopupBase
{
    public PopBaccaratRoomListInGame()
        : base(darkens: false)
    {
        var list = Body.Add(new Anchor(1, 0)).Add(new UIRoomList(Close));
        // Half the width plus 8 leaves a gap of 8 between the panel and the edge of the screen.
        list.X = -list.Width / 2 - 8;
        CloseAtPressElsewhere(Close);
    }

    public static void Create() => PopupManager.GetInstance().Open<PopBaccaratRoomListInGame>();
}

/// <summary>Asks for the rooms whenever it is shown, and lists those of this channel but the own one.</summary>
public sealed class UIRoomList : BaccaratView
{
    private readonly Label tf_title = new()
    {
        Name = "tf_title", FontSize = 21, Weight = Weight.ExtraBold, Pivot = new(0, 0.5f), Position = new(-218, 242),
    };
    private readonly Label tf_sub = new()
    {
        Name = "tf_sub", FontSize = 14, Color = Ink.Second, Pivot = new(0, 0.5f), Position = new(-218, 218),
    };
    private readonly RowList<BCR_ViewRoomInGame> scroll;
    private List<BaccaratRoomData> lstRoomData = [];

    /// <param name="close">Ends the popup that holds it.</param>
    public UIRoomList(Action close)
    {
        Name = "uiRoomList";
        Size = new(476, 540);
        scroll = new(BigRoadRow.RowHeight + 6, () => new(close), (row, index) => row.InitData(lstRoomData[index]))
        {
            Name = "scrollview",
            Size = new(BCR_ViewRoomInGame.RowWidth, 452),
            Y = -32,
        };
        Children.Add([new Sprite("panel") { Size = Size, Touchable = true }, tf_title, tf_sub, scroll]);
        Add(new SoundButton("icon/refresh") { Name = "btn_refresh", Size = new(38, 38), Position = new(148, 232), Clicked = Request });
        Add(new SoundButton("close") { Name = "btn_close", Position = new(202, 232), Clicked = close });
        // The answer covers more than is wanted here: the room the player sits in and those of
        // other channels are dropped.
        Listen(GameServerIO.GetInstance().On<GS2C_BACCARAT_ROOM_LIST>(), list =>
            Show(BaccaratRoomData.Read(list).FindAll(room => room.roomID != Data.roomId && room.channelID == Channel)));
    }

    private static string Channel => ChannelData.GetInstance().str_channel;

    protected override void OnShow()
    {
        // A channel without a row leaves the title empty.
        tf_title.Text = ChannelData.GetInstance().GetData(Channel)?.TXT ?? "";
        tf_sub.Text = $"({StringUtil.ParseMoney(Data.min_bet)} ~ {StringUtil.ParseMoney(Data.max_bet)})";
        Request();
    }

    private static void Request() => Manager.SendBaccaratRoomAction(RoomActionType.GetRoomList);

    private void Show(List<BaccaratRoomData> rooms)
    {
        // The rows read this field by index, so it has to be replaced before the scroller gets its
        // new count and draws again.
        lstRoomData = rooms;
        scroll.Count = rooms.Count;
        scroll.Reset();
    }
}

/// <summary>A room in the list at the table; all of the row is its button.</summary>
public sealed class BCR_ViewRoomInGame : BigRoadRow
{
    public const float RowWidth = 446;

    private readonly Label tf_playerCount = new()
    {
        Name = "tf_playerCount", FontSize = 15, Weight = Weight.Bold, Color = Ink.Second, Y = -23,
    };

    private readonly Tag move = new("move", "jade", LocalizingManager.GetStr("ingame_move"), new(78, 24)) { Y = -48 };

    /// <param name="onSelectRoom">Runs at every press, whatever comes of it.</param>
    public BCR_ViewRoomInGame(Action onSelectRoom)
        : base(RowWidth, columns: 19)
    {
        Name = "room";
        // Handlers run in the order they are joined: the popup closes first, then the move is
        // tried, so a refusal opens its own message after that.
        Clicked = onSelectRoom + OnClickConnect;
        Number.Children.Add([tf_playerCount, move]);
    }

    /// <summary>
    /// The base fills number, road and rates; only the head count is added here.
    /// </summary>
    public override void InitData(BaccaratRoomData room)
    {
        base.InitData(room);
        tf_playerCount.Text = $"{room.playCount}/{room.maxCount}";
    }

    protected override void OnHover(bool over) => move.ScaleTo(over ? 1.12f : 1, 0.12).With(Ease.OutQuad);

    private void OnClickConnect()
    {
        // Whether the player may leave the table now is asked first, so TryEnter, which selects
        // the room at once, runs only if he may. A row without a room does nothing, since null
        // does not equal false.
        if (!BCR_GameData.GetInstance().GetIsMoveEnable()) Refuse("baccarat_move_room_fail_txt");
        else if (baccaratRoomData?.TryEnter() == false) Refuse("baccarat_move_room_full_txt");
    }
}
