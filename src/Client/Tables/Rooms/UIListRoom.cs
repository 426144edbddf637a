using System.Globalization;
using System.Numerics;

namespace Client.Tables;

/// <summary>A row of the open tables: number, title, stake, rule, who may play, how many do, and the way in.</summary>
public sealed class UIListRoom : Node
{
    /// <summary>Where the columns stand, from the middle, and how wide they are.</summary>
    public static readonly (float X, float Width)[] Columns = [(-500, 70), (-322, 260), (-142, 80), (-6, 170), (178, 170), (316, 70), (468, 150)];

    public const float RowWidth = 1106, RowHeight = 48;

    private readonly RoomGame game;
    private readonly Label tf_roomNum = Cell("tf_roomNum", 0), tf_title = Cell("tf_title", 1), tf_seed = Cell("tf_seed", 2), tf_rule = Cell("tf_rule", 3), tf_limite = Cell("tf_limite", 4), tf_count = Cell("tf_count", 5);
    private readonly GameButton btn_connect, btn_observe;
    private LoungeRoomData? room;

    public UIListRoom(RoomGame game)
    {
        this.game = game;
        Size = new(RowWidth, RowHeight);
        Add(new Sprite("row") { Size = new(RowWidth, RowHeight - 2) });
        Children.Add([tf_roomNum, tf_title, tf_seed, tf_rule, tf_limite, tf_count]);
        tf_seed.Gradient = Ink.Money;
        btn_connect = Add(new GameButton("jade", LocalizingManager.GetStr("holdem_lobby_list_btn_ingame"), new(112, 38), OnClickConnect) { Name = "btn_connect", X = Columns[6].X });
        btn_observe = Add(new GameButton("navy", LocalizingManager.GetStr("lounge_observe_msg"), new(112, 38), OnClickConnect) { Name = "btn_observe", X = Columns[6].X });
    }

    public void InitData(LoungeRoomData room)
    {
        this.room = room;
        var channels = ChannelData.GetInstance();
        if (channels.GetData(room.channelName) is not { } channel) return;
        tf_roomNum.Text = room.roomNum.ToString(CultureInfo.InvariantCulture);
        tf_title.Text = room.title;
        tf_seed.Text = StringUtil.ParseMoney(channel.SEED);
        (tf_rule.Text, tf_rule.Color) = game.Rule(room.option);
        tf_limite.Text = channel.MAX < 1 ? LocalizingManager.GetStr("lounge_limit", StringUtil.ParseMoney(channel.MIN)) : $"{StringUtil.ParseMoney(channel.MIN)} ~ {StringUtil.ParseMoney(channel.MAX)}";
        tf_count.Text = $"{room.count}/{room.maxCount}";
        btn_connect.Active = channels.IsActive(room.channelName) && room.count < room.maxCount;
        btn_observe.Active = !btn_connect.Active;
    }

    /// <summary>A text of the table in its column.</summary>
    public static Label Cell(string name, int column) =>
        new() { Name = name, FontSize = 16, Fit = true, Size = new(Columns[column].Width, 24), Position = new Vector2(Columns[column].X, 0) };

    private void OnClickConnect()
    {
        if (room is not { } chosen) return;
        if (chosen.enterable) WebServerManager.GetInstance().EnterGame("LOUNGE", str_room_idx: chosen.roomID);
        else PopCommon.Create(LocalizingManager.GetStr("info"), LocalizingManager.GetStr("holdem_move_room_full_txt"), LocalizingManager.GetStr("ok"), useClose: true);
    }
}
