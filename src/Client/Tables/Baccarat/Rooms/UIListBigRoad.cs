/*
 * Adds to the shared road row what the lobby's page needs: the channel's name and limits, the head
 * count and a button to enter or watch. InitData refills all of it for each room the row is given,
 * and the button acts on the room stored by the base class.
 */
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>A room on the lobby's page: its road, its limits, how many sit there, and the way in.</summary>
public sealed class UIListBigRoad : BigRoadRow
{
    public const float RowWidth = 1106;

    private readonly Label tf_channel = new()
    {
        Name = "tf_channel", FontSize = 13, Color = Ink.Second, Size = new(96, 20), Fit = true, Y = -30,
    };
    private readonly Label tf_betting = new()
    {
        Name = "tf_range", FontSize = 26, Weight = Weight.Black, Gradient = Ink.Money, Size = new(210, 36), Fit = true, Y = 4,
    };
    private readonly Label tf_limite = new() { Name = "tf_info", FontSize = 14, Color = Ink.Second, Y = -30 };
    private readonly Label tf_playerCount = new()
    {
        Name = "tf_playerCount", FontSize = 18, Weight = Weight.ExtraBold, Position = new(462, 36),
    };
    private readonly GameButton btn_connect;

    public UIListBigRoad()
        : base(RowWidth, columns: 32)
    {
        Number.Add(tf_channel);
        Add(new Node("tf_limite") { X = 232 })
            .Children.Add([new Label("MIN/MAX") { FontSize = 13, Color = Ink.Hint, Y = 34 }, tf_betting, tf_limite]);
        Add(new Sprite("icon/friend") { Size = new(26, 26), Position = new(426, 36) });
        Add(tf_playerCount);
        btn_connect = Add(new GameButton("jade", "", new(160, 56), OnClickConnect) { Name = "btn_connect", Position = new(448, -16) });
    }

    public override void InitData(BaccaratRoomData room)
    {
        base.InitData(room);
        // Each reading of Channel looks the row up again, so it is kept for the lines below. An
        // unknown channel yields an empty row, not null.
        var channel = room.Channel;
        // Both cases are set each time, because the row may have shown a room of the other kind
        // before.
        btn_connect.Paint(room.IsFull ? "navy" : "jade");
        btn_connect.Label.Text = LocalizingManager.GetStr(room.IsFull ? "baccarat_room_list_watching" : "baccarat_room_list_connect");
        tf_playerCount.Text = $"{room.playCount}/{room.maxCount}";
        tf_channel.Text = channel.TXT ?? "";
        tf_betting.Text = $"{StringUtil.ParseMoney(channel.BCR_BET_MIN)} ~ {StringUtil.ParseMoney(channel.BCR_BET_MAX)}";
        var least = StringUtil.ParseMoney(channel.MIN);
        tf_limite.Text = $"({LocalizingManager.GetStr("lobby_channel_miem", least, LocalizingManager.GetStr("asset_format_coin"))})";
    }

    private void OnClickConnect()
    {
        // TryEnter refuses only a closed room that is not full; a full one is entered to watch.
        // Without a room nothing happens.
        if (baccaratRoomData?.TryEnter() == false) Refuse("baccarat_move_room_fail_txt");
    }
}
