/*
 * Builds a small popup from the game records of whoever sits at a seat, with buttons to ask for
 * friendship or to kick. Create opens it through PopupManager and calls Init, which clears the old
 * content, adds the text rows, sets the buttons, has Lay place everything and then draws wells
 * behind two groups of rows. The order matters: Lay counts the rows and reads whether the buttons
 * are active, and Well reads heights that Lay has set. The seat stays in index, which later
 * presses and the leave event use.
 */
using System.Numerics;
using Client.Lobby.Social;
using Client.Net;
using Client.Ui;

namespace Client.Tables.Friends;

/// <summary>
/// A player's record, opened by a press on his seat: all his hands, today's, and those at this table. It closes by itself.
/// </summary>
[Popup("pop_playerInfo")]
public sealed class PopPlayerInfo : PopupBase
{
    private const double ShownTime = 3;
    private const float BoxWidth = 320, RowWidth = 276, RowHeight = 24, Padding = 14, FootHeight = 54, BetsHeight = 62;

    // What each game is played for.
    private static readonly Dictionary<GameType, string[]> Assets = new()
    {
        [GameType.Poker7] = [Consts.ASSET_TYPE_CHIP],
        [GameType.Baduki] = [Consts.ASSET_TYPE_CHIP, Consts.ASSET_TYPE_COIN],
        [GameType.Holdem] = [Consts.ASSET_TYPE_COIN],
    };

    // Where it opens for each seat of a table for five.
    private static readonly Vector2[] list_pos = [new(0, -161), new(-252, 4), new(-252, 160), new(249, 160), new(249, 4)];

    private readonly Node wells = new("wells"), rows = new("rows");
    private readonly Sprite bg = new("panel") { Name = "bg", Touchable = true };
    private readonly Sprite spr_icon = new() { Name = "spr_icon", Size = new(26, 26) };
    private readonly GameButton btn_friend;
    private readonly BtnKick btn_kick = new() { X = 74 };
    private int index;

    public PopPlayerInfo()
        : base(darkens: false)
    {
        Body.Add(bg);
        Body.Add(wells);
        Body.Add(rows);
        Body.Add(spr_icon);
        btn_friend = Body.Add(new GameButton("jade", LocalizingManager.GetStr("friend_btn_request"), new(140, 42), AskFriend)
        {
            Name = "btn_friend", X = -74, Label = { FontSize = 16 },
        });
        Body.Add(btn_kick).Clicked += Close;
        Listen(PlayerInfoManager.GetInstance().OnRemove, change =>
        {
            // Another player may leave the table without closing this record.
            if (change.Seat == index) Close();
        });
        CloseAtPressElsewhere(Close);
    }

    /// <summary>Shows the record of the player at a screen seat of a table for five.</summary>
    public static void Create(int index) => Create(index, list_pos[index]);

    /// <summary>The same at any table, around a place on the plane.</summary>
    public static void Create(int index, Vector2 place) => PopupManager.GetInstance().Open<PopPlayerInfo>().Init(index, place);

    public static void CloseIfOpen()
    {
        // Asked first, so that a call while no record is open does nothing.
        if (PopupManager.GetInstance().IsReady<PopPlayerInfo>()) PopupManager.GetInstance().Close<PopPlayerInfo>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        After(ShownTime, Close);
    }

    private void Init(int index, Vector2 place)
    {
        this.index = index;
        // Row positions and wells count from row 0, so rows of an earlier player must be gone
        // before new ones are added.
        rows.Clear();
        wells.Clear();
        if (PlayerInfoManager.GetInstance().GetInfo(index) is not { } player) return;
        var game = GameServerData.GetInstance().game_type;
        var me = player.PlayerId == WebServerData.GetInstance().authData.userId;
        Head(player.Nickname ?? "", me ? LocalizingManager.GetStr("ingame_playerinfo_myprofile") : "", 18, Color.White);
        Row(LocalizingManager.GetStr("ingame_playerinfo_total_play_games", StringUtil.ParseGameType((int)game)),
            Games(player, "TOTAL", "ingame_playerinfo_total_play_games_format"));
        // The index of the heading added next. Hold'em has 8 rows: today is 2 and room is 5, so
        // the wells cover rows 3 to 4 and 6 to 7 and leave the headings out.
        var today = rows.Children.Count;
        Head(LocalizingManager.GetStr("ingame_playerinfo_today"), "", 13, Ink.Hint);
        Row(LocalizingManager.GetStr("ingame_playerinfo_play_games"), Games(player, "TODAY", "ingame_playerinfo_play_games_format"));
        var caption = LocalizingManager.GetStr("ingame_playerinfo_change_money");
        // A game that Assets does not list gets no money row here. Baduki gets two, and the
        // caption is emptied after the first so that it stands once.
        foreach (var asset in Assets.GetValueOrDefault(game, []))
        {
            Gain(caption, Record(player, "TODAY_" + asset), asset);
            caption = "";
        }
        var room = rows.Children.Count;
        Head(LocalizingManager.GetStr("ingame_playerinfo_room"), "", 13, Ink.Hint);
        Row(LocalizingManager.GetStr("ingame_playerinfo_play_games"), Games(player, "ROOM", "ingame_playerinfo_play_games_format"));
        Gain(LocalizingManager.GetStr("ingame_playerinfo_change_money"), Record(player, "ROOM_CHANGE"),
            ChannelData.GetInstance().GetCurrentAssetType());
        spr_icon.Picture = Portraits.OfPlan(player.Membership);
        // Must come before Lay, which adds space at the foot when btn_friend is active. A player's
        // own record has neither button.
        btn_friend.Active = btn_kick.Active = !me;
        btn_kick.Init(index);
        btn_friend.Enabled = FriendManager.GetInstance().IsInviteable(player.PlayerId ?? "");
        Lay(place);
        Well(today + 1, room - 1);
        Well(room + 1, rows.Children.Count - 1);
    }

    private void AskFriend()
    {
        // The id is looked up at the press, not kept from Init. With nobody at the seat no request
        // goes out, but the popup still closes.
        if (PlayerInfoManager.GetInstance().GetInfo(index)?.PlayerId is { } id) FriendManager.GetInstance().RequestFriendIngame(id);
        Close();
    }

    /// <summary>
    /// Finds a record by its key, such as TODAY_WIN. If a key occurs twice the last one counts, and
    /// a missing one gives 0.
    /// </summary>
    private static long Record(PlayerInfo player, string key) => player.GameRecords.LastOrDefault(record => record.Key == key)?.Value ?? 0;

    private static string Games(PlayerInfo player, string time, string format)
    {
        long won = Record(player, time + "_WIN"), lost = Record(player, time + "_LOSE");
        // The share of wins in percent: 3 won and 1 lost give 75. Without a game it is 0, which
        // avoids a division by zero.
        return LocalizingManager.GetStr(format, won, lost, won + lost < 1 ? 0f : won * 100f / (won + lost));
    }

    private Textpair Row(string text, string value) =>
        rows.Add(new Textpair(RowWidth, RowHeight) { text = text, value = value, Color = Color.White, FontSize = 14 });

    private void Gain(string text, long money, string asset) =>
        Row(text, StringUtil.ParseMoney(money, asset)).ValueColor = money > 0 ? Ramp.Gold.Mid : money < 0 ? Ramp.Ruby.Tint : Color.White;

    /// <summary>
    /// Both ends are included: rows 3 to 4 give a height of 2 * 24 + 6 = 54, centred halfway
    /// between them.
    /// </summary>
    private void Well(int first, int last) => wells.Add(new Sprite("row")
    {
        Size = new(RowWidth + 20, (last - first + 1) * RowHeight + 6), Y = (rows.Children[first].Y + rows.Children[last].Y) / 2,
    });

    /// <summary>
    /// The text is escaped, so a nickname with markup characters appears as written. The value is
    /// passed on unescaped.
    /// </summary>
    private void Head(string text, string value, float size, Color color) => rows.Add(new Textpair(RowWidth, RowHeight)
    {
        text = Markup.Escape(text), value = value, Color = color, FontSize = size, Weight = Weight.ExtraBold,
    });

    /// <summary>
    /// Y counts upward from the middle of the box. With 8 rows and the buttons the height is 8 * 24
    /// + 28 + 54 = 274; the first row then lies at 137 - 14 - 12 = 111, the last at -57 and the
    /// buttons at -101.
    /// </summary>
    private void Lay(Vector2 place)
    {
        var size = new Vector2(BoxWidth, rows.Children.Count * RowHeight + 2 * Padding + (btn_friend.Active ? FootHeight : 0));
        btn_friend.Y = btn_kick.Y = Padding + 22 - size.Y / 2;
        bg.Size = size;
        for (var i = 0; i < rows.Children.Count; i++) rows.Children[i].Y = size.Y / 2 - Padding - (i + 0.5f) * RowHeight;
        // Row 0 holds the nickname, and the icon's middle lies 18 past its end: a name 100 wide
        // puts it at 100 + 18 - 138 = -20.
        spr_icon.Position = new(((Textpair)rows.Children[0]).TextWidth + 18 - RowWidth / 2, rows.Children[0].Y);
        // How far the middle of the box may move from the centre and still leave 12 to the edge of
        // the stage.
        var room = (new Vector2(App.Stage.Width, Stage.Height) - size) / 2 - new Vector2(12);
        // The lower limit is raised by BetsHeight, so the box stays clear of a strip at the
        // bottom.
        Body.Position = Vector2.Clamp(place, new(-room.X, BetsHeight - room.Y), room);
    }
}
