using System.Globalization;
using static Client.Tables.RoomColumns;

namespace Client.Tables;

/// <summary>A row of the open tables: number, title, stake, rule, who may play, how many do, and the way in.</summary>
/// <typeparam name="TRoom">What the game tells of a room.</typeparam>
public abstract class UIListRoom<TRoom> : Node
    where TRoom : LoungeRoomData
{
    private readonly Label tf_roomNum = Cell("tf_roomNum", 0), tf_title = Cell("tf_title", 1), tf_seed = Cell("tf_seed", 2);
    private readonly Label tf_limite = Cell("tf_limite", 4), tf_count = Cell("tf_count", 5);
    private readonly GameButton btn_connect, btn_observe;
    private TRoom? room;

    protected UIListRoom()
    {
        Size = new(RowWidth, RowHeight);
        Add(new Sprite("row") { Size = new(RowWidth, RowHeight - 2) });
        Children.Add([tf_roomNum, tf_title, tf_seed, tf_limite, tf_count]);
        tf_seed.Gradient = Ink.Money;
        btn_connect = Add(new GameButton("jade", LocalizingManager.GetStr("holdem_lobby_list_btn_ingame"), new(112, 38), OnClickConnect)
        {
            Name = "btn_connect", X = ButtonX,
        });
        btn_observe = Add(new GameButton("navy", LocalizingManager.GetStr("lounge_observe_msg"), new(112, 38), OnClickConnect)
        {
            Name = "btn_observe", X = ButtonX,
        });
    }

    public void InitData(TRoom room)
    {
        this.room = room;
        var channels = ChannelData.GetInstance();
        if (channels.GetData(room.channelName) is not { } channel) return;
        tf_roomNum.Text = room.roomNum.ToString(CultureInfo.InvariantCulture);
        tf_title.Text = room.title;
        tf_seed.Text = StringUtil.ParseMoney(channel.SEED);
        InitRule(room);
        tf_limite.Text = channel.MAX < 1 ? LocalizingManager.GetStr("lounge_limit", StringUtil.ParseMoney(channel.MIN)) : $"{StringUtil.ParseMoney(channel.MIN)} ~ {StringUtil.ParseMoney(channel.MAX)}";
        tf_count.Text = $"{room.count}/{room.maxCount}";
        btn_connect.Active = channels.IsActive(room.channelName) && room.count < room.maxCount;
        btn_observe.Active = !btn_connect.Active;
    }

    /// <summary>Fills the column of rules.</summary>
    protected abstract void InitRule(TRoom room);

    private void OnClickConnect()
    {
        if (room is not { } chosen) return;
        if (chosen.enterable) WebServerManager.GetInstance().EnterGame("LOUNGE", str_room_idx: chosen.roomID);
        else PopCommon.Create(LocalizingManager.GetStr("info"), LocalizingManager.GetStr("holdem_move_room_full_txt"), LocalizingManager.GetStr("ok"), useClose: true);
    }
}
