/*
 * Builds four fixed wells, one a grade, and keeps their amount labels by place, so that Show only
 * has to rewrite the texts when the price changes.
 */
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>What each grade of the roulette wins at the chosen price.</summary>
public sealed class PrizeStrip : Node
{
    private const int Grades = 4;
    private const float Step = 220;

    private readonly Label[] amounts = new Label[Grades];

    public PrizeStrip()
    {
        Name = "prizes";
        for (var place = 0; place < Grades; place++)
        {
            // Centred on the strip: the places stand at -330, -110, 110 and 330.
            var well = Add(new Sprite("well") { Size = new(Step - 10, 46), X = (place - (Grades - 1) / 2f) * Step });
            well.Add(new Sprite($"shop/rank-{place + 1}") { Size = new(45, 48), Position = new(-82, -2) });
            well.Add(new Label(LocalizingManager.GetStr($"minigame_hits_{place + 1}")) { FontSize = 14, Color = Ink.Second }
                .Column(-56, 64, Align.Left));
            amounts[place] = well.Add(new Label { FontSize = 20, Weight = Weight.ExtraBold, Gradient = Ink.Money }
                .Column(92, 82, Align.Right));
        }
    }

    /// <param name="prizes">Chips by grade.</param>
    public void Show(Dictionary<string, long>? prizes)
    {
        // Place 0 reads the key "G1". A missing table, a missing grade and a prize of zero all
        // fail the test and leave the label empty.
        foreach (var (place, label) in amounts.Index())
            label.Text = prizes?.GetValueOrDefault($"G{place + 1}") is > 0 and var chips ? StringUtil.ParseMoney(chips) : "";
    }
}
