using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Tables.Rooms;

/// <summary>One of the open tables: who sits there, its title, stake and rule, who may play, and the way in.</summary>
/// <typeparam name="TRoom">What the game tells of a room.</typeparam>
public abstract class UIListRoom<TRoom> : Node
    where TRoom : LoungeRoomData
{
    public static readonly Vector2 Measure = new(546, 100);

    /// <summary>The colours of the special rules.</summary>
    protected static readonly Color Blind = new(0, 227 / 255f, 134 / 255f), Choice = new(1, 193 / 255f, 59 / 255f);

    /// <summary>Where the texts begin, and the rules among them.</summary>
    protected const float Left = -108, RuleX = 16;

    private const float ButtonX = 206;

    private readonly RoomTable table;
    private readonly Label tf_title, tf_seed, tf_limite;
    private readonly Label tf_count = new() { Name = "tf_count", FontSize = 16, Weight = Weight.Bold, Position = new(ButtonX + 14, 29) };
    private readonly GameButton btn_connect, btn_observe;
    private TRoom? room;

    protected UIListRoom(GameType game)
    {
        Size = Measure;
        Add(new Sprite("board") { Size = Measure });
        table = Add(new RoomTable(game) { X = -192 });
        tf_title = Line("tf_title", Left, 28, 18, 250);
        Line("txt_seed", Left, 0, 13, 30, Ink.Hint).Text = LocalizingManager.GetStr("holdem_lobby_seed");
        Add(new Sprite("icon/coin") { Size = new(22, 22), Position = new(Left + 42, 0) });
        tf_seed = Line("tf_seed", Left + 57, 0, 20, 60);
        (tf_seed.Gradient, tf_seed.Weight) = (Ink.Money, Weight.Black);
        Line("txt_limite", Left, -28, 13, 60, Ink.Hint).Text = LocalizingManager.GetStr("attend_limite");
        tf_limite = Line("tf_limite", Left + 60, -28, 13.5f, 180, Ink.Second);
        Add(new Sprite("icon/friend") { Size = new(24, 24), Position = new(ButtonX - 18, 29) });
        Add(tf_count);
        btn_connect = Way("btn_connect", "jade", "holdem_lobby_list_btn_ingame");
        btn_observe = Way("btn_observe", "navy", "lounge_observe_msg");
    }

    public void InitData(TRoom room)
    {
        this.room = room;
        var channels = ChannelData.GetInstance();
        if (channels.GetData(room.channelName) is not { } channel) return;
        table.Show(room);
        tf_title.Text = room.title;
        tf_seed.Text = StringUtil.ParseMoney(channel.SEED);
        InitRule(room);
        tf_limite.Text = channel.MAX < 1 ? LocalizingManager.GetStr("lounge_limit", StringUtil.ParseMoney(channel.MIN)) : $"{StringUtil.ParseMoney(channel.MIN)} ~ {StringUtil.ParseMoney(channel.MAX)}";
        tf_count.Text = $"{room.count}/{room.maxCount}";
        btn_connect.Active = channels.IsActive(room.channelName) && room.count < room.maxCount;
        btn_observe.Active = !btn_connect.Active;
    }

    /// <summary>Names the room's rules.</summary>
    protected abstract void InitRule(TRoom room);

    /// <summary>Adds a text that begins at a point and gets smaller where its room ends.</summary>
    protected Label Line(string name, float x, float y, float size, float width, Color? color = null) => Add(new Label
    {
        Name = name, FontSize = size, Weight = Weight.Bold, Color = color ?? Color.White, Fit = true, Size = new(width, size * 1.5f),
        Align = Align.Left, Pivot = new(0, 0.5f), Position = new(x, y),
    });

    private GameButton Way(string name, string ramp, string text) =>
        Add(new GameButton(ramp, LocalizingManager.GetStr(text), new(108, 50), OnClickConnect)
        {
            Name = name, Position = new(ButtonX, -14),
        });

    private void OnClickConnect()
    {
        if (room is not { } chosen) return;
        if (chosen.enterable) WebServerManager.GetInstance().EnterGame("LOUNGE", str_room_idx: chosen.roomID);
        else PopCommon.Create(LocalizingManager.GetStr("info"), LocalizingManager.GetStr("holdem_move_room_full_txt"), LocalizingManager.GetStr("ok"), useClose: true);
    }
}
