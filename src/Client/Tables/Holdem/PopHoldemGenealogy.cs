using System.Numerics;
using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>The ten hands of Hold'em, the best one first.</summary>
[Popup("pop_holdemGenealogy")]
public sealed class PopHoldemGenealogy : PopupBase
{
    private const int Rows = 10;
    private const float RowWidth = 860, RowHeight = 49, Top = 170;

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
        for (int i = 0; i < columns.Length; i++)
            Body.Add(Text(LocalizingManager.GetStr($"holdem_genealogy_pop_column{i + 1}"), columns[i], Top + 53, Ink.Hint, 14));
        for (int i = 0; i < Rows; i++)
        {
            float y = Top + 18 - i * RowHeight;
            var parts = LocalizingManager.GetStr($"holdem_genealogy_pop_str{i + 1}").Split('/');
            Body.Add(new Sprite("row") { Size = new(RowWidth, RowHeight - 3), Y = y });
            Body.Add(Text($"{i + 1}", columns[0], y, Ramp.Gold.Mid, 17));
            Body.Add(Text(parts[0], columns[1], y, Color.White, 17));
            Body.Add(Text(string.Join(' ', parts.Skip(1)), columns[2], y, Ink.Second, 15));
            var (cards, made) = Examples[i];
            foreach (var (place, card) in cards.Split(' ').Index())
                Body.Add(new Sprite("card/" + card)
                {
                    // Only its upper part, so that rank and suit are large.
                    Size = new(50, 42), Part = new(new(0, 0.52f), new(0.8f, 1)), Position = new(columns[3] + (place - 2) * 53, y),
                    Tint = place < made ? Color.White : new(0.55f, 0.55f, 0.6f),
                });
        }
    }

    private static Label Text(string text, float x, float y, Color color, float size) => new(text) { FontSize = size, Weight = Weight.Bold, Color = color, Position = new(x, y) };
}
