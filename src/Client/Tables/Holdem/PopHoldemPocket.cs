/*
 * Builds a popup with one row for each star group of HD_PocketGrade, the pairs of that group in
 * it, and a last row of one star for the pairs not listed. The constructor stores the label of
 * each listed pair in keys. SetPocket can then be called again and again to move the mark, since
 * it colours the labels and places the plate anew.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>How many stars each pair of first cards has; the player's own pair is marked.</summary>
[Popup("pop_holdemPocket")]
public sealed class PopHoldemPocket : PopupBase
{
    private const float RowWidth = 880, RowHeight = 50, KeyStep = 66;
    private const int KeysInLine = 10;

    private readonly Dictionary<string, Label> keys = [];
    private readonly Sprite spr_textBG = new("plate-turn") { Name = "spr_textBG", Active = false };
    private readonly Label others;

    public PopHoldemPocket()
    {
        Body.Add(new PopupFrame(new(RowWidth + 44, 592), LocalizingManager.GetStr("holdem_pocket_title"), Close));
        DimmedArea!.Clicked = Close;
        Body.Add(new Label(LocalizingManager.GetStr("holdem_pocket_text"))
        {
            Name = "tf_text", FontSize = 15, Color = Ink.Second, Y = 220,
        });
        Body.Add(new Label(LocalizingManager.GetStr("holdem_pocket_legend")) { FontSize = 14, Color = Ink.Hint, Y = -267 });
        Body.Add(spr_textBG);
        float y = 177;
        foreach (var (stars, pairs) in HD_PocketGrade.Groups)
        {
            Row(y, stars);
            for (var i = 0; i < pairs.Length; i++)
            {
                // Many stand in two lines.
                float line = pairs.Length <= KeysInLine ? 0 : i < KeysInLine ? 11 : -11;
                // With 12 pairs the first ten stand 11 above the middle of the row and the last
                // two 11 below it, beginning again at -236.
                keys[pairs[i]] = Body.Add(Key(pairs[i], -236 + KeyStep * (i % KeysInLine), y + line));
            }
            y -= RowHeight;
        }
        Row(y, 1);
        others = Body.Add(Key(LocalizingManager.GetStr("holdem_pocket_etc"), 0, y));
        others.Baseline(-256, 0, Align.Left).Y = y;
    }

    /// <summary>Marks a pair; an empty key marks nothing.</summary>
    public void SetPocket(string key)
    {
        spr_textBG.Active = key.Length > 0;
        // A pair that is not listed belongs to the last row. An empty key lands there too, but the
        // plate is off then and the labels stay white.
        var marked = keys.GetValueOrDefault(key, others);
        foreach (var label in keys.Values.Append(others)) label.Color = spr_textBG.Active && label == marked ? Ramp.Gold.Mid : Color.White;
        spr_textBG.Size = new(marked == others ? marked.PrintedSize.X + 24 : key.Length == 2 ? 38 : 46, 24);
        // The label of the last row is aligned left, so its position is its left edge, and the
        // plate has to move by half the printed width to sit behind it.
        spr_textBG.Position = marked.Position + (marked == others ? new Vector2(marked.PrintedSize.X / 2, 0) : default);
    }

    private static Label Key(string text, float x, float y) => new(text) { FontSize = 15.5f, Weight = Weight.Bold, Position = new(x, y) };

    private void Row(float y, float stars)
    {
        Body.Add(new Sprite("row") { Size = new(RowWidth, RowHeight - 3), Y = y });
        for (var i = 0; i < 5; i++)
        {
            var place = new Vector2(-414 + i * 24, y);
            Body.Add(new Sprite("common/star-off") { Size = new(21, 21), Position = place });
            // The last star can be filled in part: 3.5 stars give three full ones, a fourth filled
            // by 0.5 and a fifth that stays off.
            if (stars > i)
                Body.Add(new Sprite("common/star") { Size = new(21, 21), Position = place, FillAmount = Math.Min(stars - i, 1) });
        }
    }
}
