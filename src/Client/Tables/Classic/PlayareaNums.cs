/*
 * Shows up to three exchange counts for one seat, one below the other, each on a plate that stays
 * faint until its round is filled. No counter is kept: AddNum writes into the first label without
 * text, so the texts are the state, and Reset has to empty them before the counts of a new hand
 * can go in. One emitter serves all rows and is moved to the row where a zero was just written.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Tables.Classic;

/// <summary>How many cards a player exchanged, round by round; a player who stood pat stands out.</summary>
public sealed class PlayareaNums : Node
{
    private const int Most = 3;
    private const float Step = 26, Unused = 0.3f;
    private const double PatDelay = 0.86;
    private static readonly Color COLOR_NUM = new(1, 232 / 255f, 134 / 255f), COLOR_ZERO = new(1, 150 / 255f, 0);

    private readonly List<Label> list_tf = [];
    private readonly List<Sprite> plates = [];
    private readonly Emitter fx = Sparkles.Burst(16, 36);

    public PlayareaNums()
    {
        Name = "nums";
        Active = false;
        fx.Active = false;
        for (var i = 0; i < Most; i++)
        {
            var place = new Vector2(0, -i * Step);
            plates.Add(Add(new Sprite("plate-dark") { Size = new(24, 24), Position = place, Alpha = Unused }));
            list_tf.Add(Add(new Label
            {
                Name = $"tf{i}", FontSize = 17, Weight = Weight.ExtraBold, Position = place, OutlineWidth = 0.2f,
            }));
        }
        Add(fx);
    }

    /// <summary>
    /// Serves AddNum as the index of the next free row, because rows fill in order and are emptied
    /// together: after the counts 2 and 0 it gives 2.
    /// </summary>
    public int GetLength() => list_tf.Count(tf => tf.Text.Length > 0);

    /// <summary>Writes the count of the next round; after three there is no room.</summary>
    /// <param name="isQuick">Without any motion, for what happened before the player came.</param>
    public void AddNum(int num, bool isQuick)
    {
        if (GetLength() is var next && next == Most) return;
        var tf = list_tf[next];
        plates[next].Alpha = 1;
        tf.Text = num.ToString(System.Globalization.CultureInfo.InvariantCulture);
        fx.Active = false;
        tf.Color = num == 0 ? COLOR_ZERO : COLOR_NUM;
        tf.Outline = num == 0 ? Ramp.Gold.Ink : null;
        if (isQuick) return;
        var delay = num == 0 ? PatDelay : 0;
        fx.Position = tf.Position;
        fx.Active = num == 0;
        // The label vanishes at once and grows back after the delay, so a zero stays unseen for
        // 0.86 seconds while the burst plays in its row.
        tf.Scale = default;
        tf.ScaleTo(1, 0.3).With(Ease.OutBack).Delay(delay);
    }

    public void Reset()
    {
        fx.Active = false;
        foreach (var plate in plates) plate.Alpha = Unused;
        foreach (var tf in list_tf)
        {
            // A pop that is still delayed or running would otherwise go on changing the scale
            // after it is set back to one.
            tf.CancelTweens();
            tf.Text = "";
            tf.Scale = Vector2.One;
        }
    }
}
