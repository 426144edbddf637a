/*
 * Shows the room's records as fixed rows that are built once and only refilled later. Init may be
 * called with no view present: it stores the records in a service of the app and raises its
 * signal. A living view redraws on that signal, and every view redraws when shown, so it also
 * catches up on records that came earlier.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>
/// What was played in this room: how many hands and players, how large the pots were, and who won the last hands with what.
/// </summary>
public sealed class UIRoomInfo : Node
{
    private const int Recent = 5;
    private const float WellWidth = 356, RowWidth = 328, RowStep = 27, WellRim = 5;

    private readonly Label tf_title = new()
    {
        Name = "tf_title", FontSize = 17, Weight = Weight.Bold, Size = new(RowWidth, 24), Fit = true, Align = Align.Left, Y = 167,
    };
    private readonly Label tf_none = new(LocalizingManager.GetStr("ingame_roominfo_no_games"))
    {
        Name = "tf_none", FontSize = 15, Color = Ink.Hint, Y = -138,
    };

    private readonly Textpair totalPlayGames, totalPlayers, averagePotMoney, maxPotMoney;
    private readonly Textpair[] list_recent = new Textpair[Recent];
    private readonly Sprite[] list_line = new Sprite[Recent];

    public UIRoomInfo()
    {
        Name = "roomInfo";
        // Each section is added before its rows, so that the well lies behind their texts.
        Section(0, tf_title.Y, 1);
        Add(tf_title);
        Section(1, 101, 2);
        totalPlayGames = Pair("totalPlayGames", 101);
        totalPlayers = Pair("totalPlayers", 101 - RowStep);
        Section(2, 8, 2);
        averagePotMoney = Pair("averagePotMoney", 8);
        maxPotMoney = Pair("maxPotMoney", 8 - RowStep);
        averagePotMoney.ValueColor = maxPotMoney.ValueColor = Ramp.Gold.Mid;
        Section(3, -84, Recent);
        Add(tf_none);
        for (var i = 0; i < Recent; i++)
        {
            // The rows stand at -84, -111, -138, -165 and -192; tf_none at -138 thus sits in the
            // middle of the empty well.
            var y = -84 - i * RowStep;
            list_recent[i] = Add(new Textpair(RowWidth) { Name = $"recent{i}", Y = y, FontSize = 15 });
            list_line[i] = Add(new Sprite(Pictures.White)
            {
                Name = $"spr_line{i}", Size = new(RowWidth, 1), Y = y - RowStep / 2, Alpha = 0.12f, Active = false,
            });
        }
        Listen(Shown.OnChange, Display);
    }

    private static Records Shown => App.Current.Service<Records>();

    /// <summary>Takes the records of the room as the server tells them.</summary>
    public static void Init(GameRoomData? info)
    {
        // A null is stored too; Display then returns early and leaves the texts as they are.
        Shown.Info = info;
        Shown.OnChange.Raise();
    }

    protected override void OnShow() => Display();

    private void Display()
    {
        if (Shown.Info is not { } info) return;
        tf_title.Text = ChannelData.GetInstance().GetRoomInfoString("");
        totalPlayGames.value = LocalizingManager.GetStr("ingame_roominfo_format_games", info.TotalPlayGames);
        totalPlayers.value = LocalizingManager.GetStr("ingame_roominfo_format_players", info.TotalPlayers);
        averagePotMoney.value = StringUtil.ParseMoney(info.AveragePotMoney);
        maxPotMoney.value = StringUtil.ParseMoney(info.MaxPotMoney);
        tf_none.Active = info.RecentGame.Length == 0;
        for (var i = 0; i < Recent; i++)
        {
            // Reads from the end, so the last entry of the array comes first. With three games,
            // row 0 shows index 2, row 2 shows index 0, and rows 3 and 4 stay blank; of more than
            // five, the earliest entries are left out.
            var game = i < info.RecentGame.Length ? info.RecentGame[^(i + 1)] : null;
            list_recent[i].text = game == null ? "" : LocalizingManager.GetStr("ingame_roominfo_format_games", game.GameIdx);
            // When the others gave up, the GiveUp value replaces the hand, so the winner's cards
            // are not named.
            list_recent[i].value = game == null ? "" : HandNames.HandToString(GameServerData.GetInstance().game_type,
                game.IsGiveupWin ? HandNames.GiveUp : game.Hand, LocalizingManager.GetStr);
            list_line[i].Active = game != null;
        }
    }

    /// <summary>A heading over a well for some rows, of which the first stands at <paramref name="y"/>.</summary>
    private void Section(int line, float y, int rows)
    {
        // The well is centred on its rows: five from -84 give a height of 145 around -138. Its top
        // is then -65.5, and the heading at -54 stands just above it.
        Add(new Sprite("row") { Size = new(WellWidth, rows * RowStep + 2 * WellRim), Y = y - (rows - 1) * RowStep / 2 });
        Add(new Label(LocalizingManager.GetStr($"ingame_roominfo_line{line}"))
        {
            Name = $"txt_line{line}", FontSize = 14, Weight = Weight.Bold, Color = Ink.Hint,
            Pivot = new(0, 0.5f), Position = new(-RowWidth / 2, y + 30),
        });
    }

    /// <summary>
    /// The node's name is also its text key, in lower case only for the totals: "totalPlayers"
    /// looks up "ingame_roominfo_totalplayers", while "maxPotMoney" keeps its capitals. Renaming a
    /// row therefore changes its caption.
    /// </summary>
    private Textpair Pair(string name, float y) =>
        Add(new Textpair(RowWidth)
        {
            Name = name,
            text = LocalizingManager.GetStr(name.StartsWith("total", StringComparison.Ordinal)
                ? $"ingame_roominfo_{name.ToLowerInvariant()}"
                : $"ingame_roominfo_{name}"),
            Y = y, FontSize = 15,
        });

    private sealed class Records
    {
        public GameRoomData? Info { get; set; }

        public Signal OnChange { get; } = new();
    }
}
