/*
 * Shows the statistics of a room as rows of caption and value, built once in the constructor and
 * filled in by Display. The static Init keeps the room's data in the shared Records service and
 * raises its signal, so it needs no panel at hand. A panel redraws on that signal and whenever it
 * is shown, and so also catches up with data that came before it existed.
 */
using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>What was played in this room: how many hands and players, how large the pots were, and who won the last hands with what.</summary>
public sealed class UIRoomInfo : Node
{
    private const int Recent = 5;
    private const float RowWidth = 348;

    private readonly Label tf_title = new() { Name = "tf_title", FontSize = 17, Weight = Weight.Bold, Size = new(RowWidth, 24), Fit = true, Align = Align.Left, Y = 170 };
    private readonly Textpair totalPlayGames, totalPlayers, averagePotMoney, maxPotMoney;
    private readonly Textpair[] list_recent = new Textpair[Recent];
    private readonly Sprite[] list_line = new Sprite[Recent];

    public UIRoomInfo()
    {
        Name = "roomInfo";
        Add(tf_title);
        Head(0, 196);
        Head(1, 134);
        totalPlayGames = Pair("totalPlayGames", 108);
        totalPlayers = Pair("totalPlayers", 82);
        Head(2, 46);
        averagePotMoney = Pair("averagePotMoney", 20);
        maxPotMoney = Pair("maxPotMoney", -6);
        Head(3, -42);
        for (int i = 0; i < Recent; i++)
        {
            // Rows stand 30 apart, from -70 for the first to -190 for the fifth. The line lies 15
            // below its row, halfway to the next one.
            float y = -70 - i * 30;
            list_recent[i] = Add(new Textpair(RowWidth) { Name = $"recent{i}", Y = y, FontSize = 15 });
            list_line[i] = Add(new Sprite(Pictures.White) { Name = $"spr_line{i}", Size = new(RowWidth, 1), Y = y - 15, Alpha = 0.12f, Active = false });
        }
        Listen(Shown.OnChange, Display);
    }

    private static Records Shown => App.Current.Service<Records>();

    /// <summary>Takes the records of the room as the server tells them.</summary>
    public static void Init(GameRoomData? info)
    {
        // The data must be in place before the signal, because Display takes no argument and reads
        // it back from here.
        Shown.Info = info;
        Shown.OnChange.Raise();
    }

    protected override void OnShow() => Display();

    private void Display()
    {
        // Without data the panel keeps the texts it has.
        if (Shown.Info is not { } info) return;
        tf_title.Text = ChannelData.GetInstance().GetRoomInfoString("");
        totalPlayGames.value = LocalizingManager.GetStr("ingame_roominfo_format_games", info.TotalPlayGames);
        totalPlayers.value = LocalizingManager.GetStr("ingame_roominfo_format_players", info.TotalPlayers);
        averagePotMoney.value = StringUtil.ParseMoney(info.AveragePotMoney);
        maxPotMoney.value = StringUtil.ParseMoney(info.MaxPotMoney);
        for (int i = 0; i < Recent; i++)
        {
            // Counts from the end of the list, so the last entry comes on top. With three entries,
            // rows 0, 1 and 2 take entries 2, 1 and 0; rows 3 and 4 get null, which empties their
            // texts and hides their lines.
            var game = i < info.RecentGame.Length ? info.RecentGame[^(i + 1)] : null;
            list_recent[i].text = game == null ? "" : LocalizingManager.GetStr("ingame_roominfo_format_games", game.GameIdx);
            // A hand won because the others gave up is named by HandNames.GiveUp instead of by its
            // cards.
            list_recent[i].value = game == null ? "" : HandNames.HandToString(GameServerData.GetInstance().game_type, game.IsGiveupWin ? HandNames.GiveUp : game.Hand, LocalizingManager.GetStr);
            list_line[i].Active = game != null;
        }
    }

    private void Head(int line, float y) =>
        Add(new Label(LocalizingManager.GetStr($"ingame_roominfo_line{line}")) { Name = $"txt_line{line}", FontSize = 14, Weight = Weight.Bold, Color = Ink.Hint, Pivot = new(0, 0.5f), X = -RowWidth / 2, Y = y });

    /// <summary>
    /// The name also makes the text key. Names that begin with "total" are put in lower case, as in
    /// ingame_roominfo_totalplaygames; others keep their capitals, as in
    /// ingame_roominfo_averagePotMoney. A renamed row therefore needs a matching key.
    /// </summary>
    private Textpair Pair(string name, float y) =>
        Add(new Textpair(RowWidth) { Name = name, text = LocalizingManager.GetStr(name.StartsWith("total", StringComparison.Ordinal) ? $"ingame_roominfo_{name.ToLowerInvariant()}" : $"ingame_roominfo_{name}"), Y = y, FontSize = 15 });

    private sealed class Records
    {
        public GameRoomData? Info { get; set; }

        public Signal OnChange { get; } = new();
    }
}
