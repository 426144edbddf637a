/*
 * Builds a popup that ranks the hands from 1 to 10, with a name, a text and five example cards in
 * each row. The constructor does all the work: it draws the headings, then takes the text and the
 * example of the same index for each row. Card and Text make the single parts. Nothing changes
 * after that.
 */
using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>The ten hands of Hold'em, the best one first.</summary>
[Popup("pop_holdemGenealogy")]
public sealed class PopHoldemGenealogy : PopupBase
{
    /// <summary>
    /// Examples must have at least this many entries, or the loop runs past its end.
    /// </summary>
    private const int Rows = 10;
    private const float RowWidth = 860, RowHeight = 49, Top = 170;
    private static readonly Color Red = Color.Hex("#E0143C"), Black = Color.Hex("#1A1B45");

    // An example of each hand; what makes it stands in front.
    private static readonly (string Cards, int Made)[] Examples =
    [
        ("sA sK sQ sJ s10", 5), ("h9 h8 h7 h6 h5", 5), ("sQ hQ dQ cQ h3", 4), ("sK hK dK c9 h9", 5), ("dA dJ d9 d6 d2", 5),
        ("s9 h8 c7 d6 s5", 5), ("s7 h7 d7 cK h2", 3), ("sJ hJ d5 c5 hA", 4), ("sA dA c9 h7 s4", 2), ("sA hJ d9 c6 s3", 1),
    ];

    public PopHoldemGenealogy()
    {
        Body.Add(new PopupFrame(new(RowWidth + 40, 592), LocalizingManager.GetStr("holdem_zocbo_title"), Close));
        DimmedArea!.Clicked = Close;
        float[] columns = [-390, -280, -50, 290];
        for (var i = 0; i < columns.Length; i++)
            Body.Add(Text(LocalizingManager.GetStr($"holdem_genealogy_pop_column{i + 1}"), columns[i], Top + 53, Ink.Hint, 14));
        for (var i = 0; i < Rows; i++)
        {
            // The rows go down from the top: the first lies at 188, the tenth at 188 - 9 * 49 =
            // -253.
            var y = Top + 18 - i * RowHeight;
            // The text before the first slash is the name; the rest is joined with blanks, so
            // "A/B/C" gives "A" and "B C".
            var parts = LocalizingManager.GetStr($"holdem_genealogy_pop_str{i + 1}").Split('/');
            Body.Add(new Sprite("row") { Size = new(RowWidth, RowHeight - 3), Y = y });
            Body.Add(Text($"{i + 1}", columns[0], y, Ramp.Gold.Mid, 17));
            Body.Add(Text(parts[0], columns[1], y, Color.White, 17));
            Body.Add(Text(string.Join(' ', parts.Skip(1)), columns[2], y, Ink.Second, 15));
            var (cards, made) = Examples[i];
            // Cards from place made on are dimmed: with 4, the fifth card does not count. The
            // first letter is the suit and the rest the rank, so "s10" works too. The five stand
            // 55 apart around the column, from 180 to 400.
            foreach (var (place, card) in cards.Split(' ').Index())
                Body.Add(Card(card, place < made)).Position = new(columns[3] + (place - 2) * 55, y);
        }
    }

    // A whole card would be too small to read in a row: only rank and suit are shown.
    private static Node Card(string card, bool counts) => new("card")
    {
        Tint = counts ? Color.White : new(0.5f, 0.5f, 0.58f),
        Children =
        {
            new Sprite("card-tile") { Size = new(51, 38) },
            new Label(card[1..])
            {
                FontSize = 22, Weight = Weight.ExtraBold, Color = card[0] is 'h' or 'd' ? Red : Black,
                Fit = true, Size = new(24, 30), X = -11,
            },
            new Sprite("card/suit-" + card[0]) { Size = new(19, 19), X = 12 },
        },
    };

    private static Label Text(string text, float x, float y, Color color, float size) =>
        new(text) { FontSize = size, Weight = Weight.Bold, Color = color, Position = new(x, y) };
}
