/*
 * Lists results by hand or by bet on a large card, each row with sample cards, a count, a rate and
 * a bar. Of and OfBets choose between the two layouts, since the constructor is private; it
 * computes the grid and lets Row build the changing parts and register them under the hand's key.
 * Show looks up the same key in handResults, so the keys given here must match those of the
 * record.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>The large field of a game's record, in which its rounds are told apart.</summary>
public abstract class ResultTable : ProfileCard
{
    protected const float Width0 = 672;

    protected ResultTable(string title)
        : base(new(406, 0), new(Width0, ScenePlayerProfile.RoomHeight), LocalizingManager.GetStr(title)) => Name = "cardDeck";

    public abstract void Show(P_PlayerInfo info);
}

/// <summary>How often each hand won and lost, in two columns; or each bet, in one.</summary>
public sealed class HandTable : ResultTable
{
    private const float Head = 44, LongestRow = 87, RowGap = 6, ColumnGap = 10, CountWidth = 84;

    /// <summary>The measures of a row: its cards' height, its texts' sizes and shifts, and what its bar leaves free.</summary>
    private sealed record Look(float Card, float Name, (float Size, float X) Count, (float Size, float Y) Rate, float BesideBar);

    /// <summary>
    /// In Narrow the rate stands 17 below the line, beside the bar, which leaves 66 free for it; in
    /// Wide the rate shares the line with the count, which moves 140 to the left, so the bar takes
    /// the full length.
    /// </summary>
    private static readonly Look Narrow = new(46, 16, (14.5f, 0), (12.5f, 17), 66), Wide = new(60, 20, (19, 140), (19, 0), 0);

    private readonly bool bets;
    private readonly Dictionary<string, (Label Count, Label Rate, ProgressBar Bar)> rows = [];

    private HandTable((string Key, string Text)[] hands, bool bets)
        : base(bets ? "profile_bets" : "profile_hands")
    {
        // Set before the loop, because Row picks its look by it.
        this.bets = bets;
        // Rounds up, so that an odd hand still gets a line: 9 hands in 2 columns make 5 lines, and
        // the hand at index 5 starts the second column, as 5 / 5 is 1 and 5 % 5 is 0.
        int columns = bets ? 1 : 2, lines = (hands.Length + columns - 1) / columns;
        // A cell includes its gap, so one extra ColumnGap is added before dividing; the last
        // column's gap then falls outside the room between the paddings.
        var cell = new Vector2((Width0 - 2 * Padding + ColumnGap) / columns, Math.Min(LongestRow, (Height - Head - 10) / lines));
        for (var i = 0; i < hands.Length; i++)
            Row(hands[i], new(Padding + i / lines * cell.X, Head + i % lines * cell.Y), cell with { X = cell.X - ColumnGap });
        if (!bets) return;
        foreach (var (name, x) in new[] { ("count", Width0 - 170), ("per", Width0 - 30) })
            Text(name, x, 28, 14, Weight.Medium, Align.Right, 0, Ink.Hint).Text =
                LocalizingManager.GetStr("scene_profile_baccarat_" + name);
    }

    /// <param name="text">What the keys of the hands' names begin with.</param>
    public static HandTable Of<T>(string text, params T[] hands) where T : struct, Enum =>
        new([.. hands.Select(hand => ($"{hand}", LocalizingManager.GetStr($"{text}{hand}".ToLowerInvariant())))], bets: false);

    public static HandTable OfBets() =>
        new([("PW", "Player"), ("BW", "Banker"), ("TIE", "Tie"), ("PP", "P.Pair"), ("BP", "B.Pair")], bets: true);

    public override void Show(P_PlayerInfo info)
    {
        foreach (var (key, row) in rows)
        {
            var result = info.handResults?.GetValueOrDefault(key) ?? new();
            row.Count.Text = bets
                ? $"{result.win + result.lose}"
                : LocalizingManager.GetStr("profile_hand_result", result.win, result.lose);
            row.Rate.Text = bets ? $"{UIProfileGame.Rate(result)}%" : $"({UIProfileGame.Rate(result)}%)";
            row.Bar.Value = UIProfileGame.Share(result);
        }
    }

    private void Row((string Key, string Text) hand, Vector2 at, Vector2 size)
    {
        var look = bets ? Wide : Narrow;
        var plate = size with { Y = size.Y - RowGap };
        Inside.Add(new Sprite("row") { Size = plate }).Corner(at.X, at.Y);
        float middle = at.Y + plate.Y / 2, right = at.X + size.X - 12;
        var cards = Inside.Add(new SampleHand(hand.Key, Math.Min(look.Card, plate.Y - 10)) { Position = new(at.X + 10, -middle) });
        // The bar begins 12 past the cards, so its length depends on how far this hand's cards
        // reach.
        float left = cards.X + cards.Reach + 12, line = middle - 1, length = right - left - look.BesideBar;
        Text("txt_" + hand.Key, left, line, look.Name, Weight.Bold, room: right - left - look.Count.X - CountWidth).Text = hand.Text;
        var count = Text(hand.Key, right - look.Count.X, line, look.Count.Size, Weight.Bold, Align.Right, CountWidth);
        var rate = Text(hand.Key + "_rate", right, line + look.Rate.Y, look.Rate.Size, Weight.Medium, Align.Right, CountWidth, Ink.Second);
        var bar = Inside.Add(new ProgressBar("track", "bar:sky", new(length, 8), 1)).Middle(left + length / 2, line + look.Name - 3);
        rows[hand.Key] = (count, rate, bar);
    }
}
