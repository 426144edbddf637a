/*
 * Draws the number of the running round and a row of five win counters, each a coloured tag with a
 * figure behind it. The constructor lays everything out once from the letter size and keeps only
 * the labels. Display then refills their texts, both when the view is shown and when the
 * scoreboard reports a change.
 */
using System.Globalization;
using System.Numerics;

namespace Client.Tables.Baccarat;

/// <summary>The number of the round, and how often each area has won in this shoe.</summary>
public sealed class ViewRoundInfo : BaccaratView
{
    /// <summary>
    /// The order here is the order on screen, and Display pairs these rows with the labels by
    /// position.
    /// </summary>
    private static readonly (string Name, string Letters, string Ramp, Func<BCR_ScoreboardData, int> Count)[] Counters =
    [
        ("tf_p", "P", "sky", road => road.player),
        ("tf_b", "B", "ruby", road => road.banker),
        ("tf_t", "T", "jade", road => road.tie),
        ("tf_pp", "PP", "sky", road => road.ppair),
        ("tf_bp", "BP", "ruby", road => road.bpair),
    ];

    private readonly Label tf_round;
    private readonly Label[] counts;

    /// <param name="round">Where the round's number begins.</param>
    /// <param name="counters">Where the row of counters begins.</param>
    /// <param name="size">Of the letters; everything else follows it.</param>
    public ViewRoundInfo(Vector2 round, Vector2 counters, float size)
    {
        Name = "viewRoundInfo";
        tf_round = Add(new Label
        {
            Name = "tf_round", FontSize = size * 1.15f, Weight = Weight.ExtraBold, Pivot = new(0, 0.5f), Position = round,
        });
        counts = [.. Counters.Select((counter, index) =>
        {
            // With size 20 the third counter begins 140 to the right of the first; a two-letter
            // mark is 39 wide, so its figure starts 42 further on.
            var place = counters + new Vector2(index * size * 3.5f, 0);
            var mark = new Vector2(size * (0.85f + 0.55f * counter.Letters.Length), size * 1.3f);
            Add(new Tag("mark", counter.Ramp, counter.Letters, mark) { Position = place + new Vector2(mark.X / 2, 0) }).tf.Size = default;
            place.X += mark.X + 3;
            return Add(new Label { Name = counter.Name, FontSize = size, Weight = Weight.Bold, Pivot = new(0, 0.5f), Position = place });
        })];
        Listen(Data.OnChangeScoreBoard, Display);
    }

    protected override void OnShow() => Display();

    private void Display()
    {
        // The list holds the rounds already played, so 12 entries give "Round 13" and an empty
        // shoe gives "Round 1".
        tf_round.Text = $"Round {Data.scoreboard1.list.Count + 1}";
        foreach (var (label, counter) in counts.Zip(Counters))
            label.Text = counter.Count(Data.scoreboard1).ToString(CultureInfo.InvariantCulture);
    }
}
