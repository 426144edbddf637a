/*
 * Lists the players' results in a fixed set of row slots, built once and refilled by each Init.
 * Init sorts the data, fits the background to the number of rows, and fades the used slots in one
 * after another. Remove just hides the list, so the slots can be used again.
 */
namespace Client.Tables.Classic;

/// <summary>One player's hand and money at the end.</summary>
public sealed record GameResultData(string nickname, string made, long resultMoney, bool isWin);

/// <summary>The list at the end of a hand: who had what, and who won and lost how much.</summary>
public sealed class GameResult : Node
{
    private const float RowWidth = 340, RowHeight = 27, Padding = 7;
    private static readonly Color COLOR_WIN = new(1, 232 / 255f, 134 / 255f), COLOR_LOSE = new(157 / 255f, 165 / 255f, 165 / 255f);

    private readonly Sprite bg = new("plate-dark") { Name = "bg", Pivot = new(0, 0) };
    private readonly List<(Node Row, Node Win, Label Id, Label Made, Label Money)> slots = [];

    public GameResult()
    {
        Name = "result";
        Active = false;
        Add(bg);
        for (var i = 0; i < CardGame.MAX_USER; i++)
        {
            var row = Add(new Node("row"));
            var win = row.Add(new Sprite("icon/crown") { Name = "spr_win", Size = new(22, 22), X = 18 });
            // The columns run from 32 to 138, 146 to 230 and 232 to 328, so they stay apart within
            // the row width of 340.
            slots.Add((row, win, Text(row, "tf_id", 32, 0, 106), Text(row, "tf_made", 146, 0, 84),
                Text(row, "tf_money", RowWidth - 12, 1, 96)));
        }
    }

    /// <summary>A change of money with its sign; "-" for none.</summary>
    public static string GetSigndString(long amount) => amount == 0 ? "-" : (amount > 0 ? "+" : "") + StringUtil.ParseMoney(amount);

    /// <summary>Shows the rows: winners first, then who won more.</summary>
    public void Init(IEnumerable<GameResultData> rows)
    {
        Active = true;
        // Among losers the smaller loss comes first: -100 stands above -500. Players beyond the
        // number of slots are dropped.
        var sorted = rows.OrderByDescending(row => row.isWin).ThenByDescending(row => row.resultMoney).Take(slots.Count).ToList();
        // Three rows give 3 * 27 + 14 = 95.
        bg.Size = new(RowWidth, sorted.Count * RowHeight + 2 * Padding);
        for (var i = 0; i < slots.Count; i++)
        {
            var (row, win, id, made, money) = slots[i];
            row.Active = i < sorted.Count;
            if (!row.Active) continue;
            var data = sorted[i];
            // Y counts up from the bottom edge of the background. With three rows the centres lie
            // at 74.5, 47.5 and 20.5.
            row.Y = bg.Size.Y - Padding - (i + 0.5f) * RowHeight;
            win.Active = data.isWin;
            id.Text = data.nickname;
            made.Text = data.made;
            money.Text = GetSigndString(data.resultMoney);
            id.Color = made.Color = money.Color = data.isWin ? COLOR_WIN : COLOR_LOSE;
            row.Alpha = 0;
            row.FadeTo(1, 0.2).Delay(0.06 * i);
        }
    }

    public void Remove() => Active = false;

    /// <summary>
    /// A pivot of 0 makes x the left edge of the text, 1 the right edge. Markup is off, so a
    /// nickname is printed as it is written.
    /// </summary>
    private static Label Text(Node row, string name, float x, float pivot, float width) => row.Add(new Label
    {
        Name = name, FontSize = 14, Weight = Weight.Bold, Markup = false, Fit = true, Size = new(width, 22), X = x,
        Pivot = new(pivot, 0.5f), Align = pivot == 0 ? Align.Left : Align.Right,
    });
}
