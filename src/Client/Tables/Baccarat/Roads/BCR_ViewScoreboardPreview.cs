/*
 * Shows two wells, one for each side, with a mark for each derived road. Display asks every road
 * for the banker's next colour and derives the player's from it, both when shown and when the
 * scoreboard changes.
 */
using Result = Client.Tables.Baccarat.BCR_ScoreboardCellData.TYPE;

namespace Client.Tables.Baccarat;

/// <summary>What the three derived roads would get next if the player won, and if the banker did.</summary>
public sealed class BCR_ViewScoreboardPreview : BaccaratView
{
    /// <summary>
    /// One index serves this array and both arrays of marks, so their order must stay the same.
    /// </summary>
    private readonly BCR_ScoreboardData[] roads = [Data.scoreboard3, Data.scoreboard4, Data.scoreboard5];
    private readonly BCR_ViewScoreboardCell[] player, banker;

    /// <param name="step">The room of one mark; all of it is ten times as wide.</param>
    public BCR_ViewScoreboardPreview(float step)
    {
        Name = "preview";
        // Each well is 4.8 steps wide and centred 2.5 steps from the middle, which leaves 0.2
        // steps between them.
        player = Side("player", Result.player, -2.5f * step);
        banker = Side("banker", Result.banker, 2.5f * step);
        Listen(Data.OnChangeScoreBoard, Display);

        BCR_ViewScoreboardCell[] Side(string name, Result type, float x)
        {
            var side = Add(new Sprite("well") { Name = name, Size = new(4.8f * step, 1.45f * step), X = x });
            side.Add(new Label(BCR_ViewScoreboardCell.TypeToString(type))
            {
                FontSize = step * 0.92f,
                Weight = Weight.Black,
                Color = BCR_ViewScoreboardCell.GetColor(type),
                X = -1.5f * step,
            });
            return [.. roads.Select((road, index) =>
                side.Add(new BCR_ViewScoreboardCell(road.type, step * 0.9f) { Name = $"spr_{index + 1}", X = (index - 0.45f) * step }))];
        }
    }

    protected override void OnShow() => Display();

    private void Display()
    {
        foreach (var (index, road) in roads.Index())
        {
            // After a run of 3 player wins and 1 banker win, the bigEyeBoy road compares a second
            // banker win with the run before: its length 3 is not 1, so the banker gets red and
            // the player blue. While a road has too few runs to compare, the answer is none and
            // both marks are hidden.
            var next = road.GetNextIsRed();
            player[index].Active = banker[index].Active = next != Result.none;
            banker[index].SetData(new(false, false, 0) { type = next });
            // None also ends up as banker here, which does not show, as the mark is inactive then.
            player[index].SetData(new(false, false, 0) { type = next == Result.banker ? Result.player : Result.banker });
        }
    }
}
