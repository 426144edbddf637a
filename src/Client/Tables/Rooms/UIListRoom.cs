/*
 * Draws one row of a room list and handles its click. The constructor builds all the parts once;
 * InitData then fills them from a room and can run again on the same row, so it sets both outcomes
 * of each switch. The game's own subclass adds its rule labels with Line and writes them in
 * InitRule. The last room is kept, because a change of coins fills the row again from it and a
 * click enters it.
 */
using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Tables.Rooms;

/// <summary>One of the open tables: its channel, title, stake and rule, who may play, who sits there, and the way in.</summary>
/// <typeparam name="TRoom">What the game tells of a room.</typeparam>
public abstract class UIListRoom<TRoom> : Node
    where TRoom : LoungeRoomData
{
    /// <summary>
    /// SceneTableRoomList takes its row pitch from this, 64 + 5 = 69, as well as the width of its
    /// scroll view.
    /// </summary>
    public static readonly Vector2 Measure = new(1106, 64);

    /// <summary>The colours of the special rules.</summary>
    protected static readonly Color Blind = new(0, 227 / 255f, 134 / 255f), Choice = new(1, 193 / 255f, 59 / 255f);

    /// <summary>The middle of the column of the rules.</summary>
    protected const float RuleX = 26;

    /// <summary>
    /// Middles of the columns, measured from the middle of the row. Headings uses the same numbers,
    /// so a column and its heading move together.
    /// </summary>
    private const float NumberX = -462, TitleX = -290, SeedX = -106, LimitX = 186, CountX = 344, ButtonX = 482;

    private readonly RoomChannel place;
    private readonly RoomTable table;
    private readonly Sprite go_lock;
    private readonly Label tf_title, tf_seed, tf_limite;
    private readonly GameButton btn_connect, btn_observe;
    /// <summary>
    /// Null until the first InitData; the coin listener and the click both do nothing until then.
    /// </summary>
    private TRoom? room;

    protected UIListRoom(GameType game)
    {
        Size = Measure;
        Add(new Sprite("board") { Size = Measure });
        // RoomChannel counts from its left end, so it is moved half a row's width to the left, to
        // -553.
        place = Add(new RoomChannel(Measure.Y) { X = -Measure.X / 2 });
        tf_title = Line("tf_title", TitleX, 20, 240);
        tf_title.Shadow = Ramp.Navy.Ink.WithAlpha(0.6f);
        Add(new Sprite("pill") { Size = new(96, 34), X = SeedX + 2 });
        Add(new Sprite("icon/coin") { Size = new(34, 34), X = SeedX - 32 });
        // The text spans -118 to -66: it starts 3 right of the coin's edge at -121 and ends 10
        // inside the pill's edge at -56.
        tf_seed = Line("tf_seed", SeedX + 14, 21, 52);
        tf_seed.Gradient = Ink.Money;
        tf_seed.Weight = Weight.Black;
        tf_limite = Line("tf_limite", LimitX, 15, 130);
        go_lock = Add(new Sprite("icon/lock") { Name = "go_lock", Size = new(22, 22), Position = new(LimitX, 12) });
        // At full size a seat reaches up to 33 + 12 = 45 from the table's middle; scaled by 0.68
        // that is 30.6, just within the row's half height of 32.
        table = Add(new RoomTable(game) { X = CountX, Scale = new(0.68f) });
        btn_connect = Way("btn_connect", "jade", "holdem_lobby_list_btn_ingame");
        btn_observe = Way("btn_observe", "navy", "lounge_observe_msg");
        // Who buys coins here may take a seat where he could only watch.
        Listen(WebServerData.GetInstance().playerData.OnChangeCoin, () =>
        {
            if (room is { } shown) InitData(shown);
        });
    }

    /// <summary>The headings above the rows.</summary>
    /// <param name="rule">The key of the one above the rules.</param>
    public static Node Headings(string rule)
    {
        (string Key, float X)[] columns =
        [
            ("holdem_lobby_room_num", NumberX), ("holdem_lobby_room_title", TitleX), ("holdem_lobby_seed", SeedX), (rule, RuleX),
            ("attend_limite", LimitX), ("holdem_lobby_count", CountX), ("holdem_lobby_state", ButtonX),
        ];
        var line = new Sprite("plate-dark") { Name = "columnName", Size = new(Measure.X, 32) };
        foreach (var (key, x) in columns)
            line.Add(new Label(LocalizingManager.GetStr(key)) { FontSize = 15, Weight = Weight.Bold, Color = Ink.Second, X = x });
        return line;
    }

    public void InitData(TRoom room)
    {
        this.room = room;
        var channels = ChannelData.GetInstance();
        // The stake and the limits come from the channel, so without its data the filling ends
        // before any text is changed.
        if (channels.GetData(room.channelName) is not { } channel) return;
        place.Show(room);
        table.Show(room);
        tf_title.Text = room.title;
        tf_seed.Text = StringUtil.ParseMoney(channel.SEED);
        InitRule(room);
        tf_limite.Text = channel.HasMaximum
            ? $"{StringUtil.ParseMoney(channel.MIN)} ~ {StringUtil.ParseMoney(channel.MAX)}"
            : LocalizingManager.GetStr("lounge_limit", StringUtil.ParseMoney(channel.MIN));
        // A channel that is not active for the player shows the lock 12 above the middle and moves
        // the limit to 12 below it in ruby; otherwise the limit goes back to the middle.
        var admitted = channels.IsActive(room.channelName);
        (go_lock.Active, tf_limite.Y, tf_limite.Color) = admitted ? (false, 0, Ink.Second) : (true, -12, Ramp.Ruby.Tint);
        // With 5 of 6 seats taken an admitted player sees btn_connect; with 6 of 6, or in a locked
        // channel, btn_observe takes its place.
        btn_connect.Active = admitted && room.count < room.maxCount;
        btn_observe.Active = !btn_connect.Active;
    }

    /// <summary>Names the room's rules.</summary>
    protected abstract void InitRule(TRoom room);

    /// <summary>Adds a text to a column; it gets smaller where its room ends.</summary>
    protected Label Line(string name, float x, float size, float width) => Add(new Label
    {
        Name = name, FontSize = size, Weight = Weight.Bold, Fit = true, Size = new(width, size * 1.5f), X = x,
    });

    /// <summary>
    /// Both buttons stand on the same spot and share one handler, which works only because InitData
    /// shows exactly one of them.
    /// </summary>
    private GameButton Way(string name, string ramp, string text) =>
        Add(new GameButton(ramp, LocalizingManager.GetStr(text), new(116, 46), OnClickConnect)
        {
            Name = name, Position = new(ButtonX, 1),
        });

    private void OnClickConnect()
    {
        if (room is not { } chosen) return;
        // Here enterable decides, not the seat count that chose the button; if it is false a popup
        // opens and no request to enter is made.
        if (chosen.enterable) WebServerManager.GetInstance().EnterGame("LOUNGE", str_room_idx: chosen.roomID);
        else PopCommon.Create(LocalizingManager.GetStr("info"), LocalizingManager.GetStr("holdem_move_room_full_txt"),
            LocalizingManager.GetStr("ok"), useClose: true);
    }
}
