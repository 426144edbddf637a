/*
 * Draws a small graph for every easing and runs a chip along it, and moves one card through a
 * sequence or along a spline. The constructor finds the easings by reflection, plots them in a
 * grid and keeps each chip with its function in a list. RunAll later reads that list and moves the
 * chips with the same scale as the graphs. Deal is an iterator whose waits put the card's motions
 * one after another.
 */
using System.Numerics;
using System.Reflection;

namespace Client.DevScenes.Engine;

/// <summary>Every easing as a curve with a chip that runs along it, and motions in a row.</summary>
public sealed class TestTweens : DevScene
{
    private readonly List<(Node Chip, Func<float, float> Ease)> runners = [];
    private readonly Sprite card = new("card/back") { Name = "card", Position = new(-380, -235), Scale = new(0.6f) };

    public TestTweens()
    {
        // A new public static method of Ease appears here by itself, but it must take a float and
        // return a float, or CreateDelegate throws and the page can't be built.
        var easings = typeof(Ease).GetMethods(BindingFlags.Static | BindingFlags.Public)
            .Select(method => (method.Name, Function: method.CreateDelegate<Func<float, float>>())).ToList();
        for (var i = 0; i < easings.Count; i++)
        {
            // Eight graphs to a row, 114 apart, with rows 108 apart: number 9 has column 1 and row
            // 1 and so stands at (-286, 128).
            var place = new Vector2(-400 + i % 8 * 114, 236 - i / 8 * 108);
            var curve = View.Add(new Line { Position = place, Thickness = 2, Tint = Color.Hex("#37B6FF") });
            // 41 points span 80 across and 50 up about the centre: a share of 0 with the value 0
            // lies at (-40, -25), and 1 with 1 at (40, 25). An easing that goes beyond 0 to 1
            // leaves this box.
            for (var step = 0; step <= 40; step++) curve.Points.Add(new(step * 2 - 40, easings[i].Function(step / 40f) * 50 - 25));
            View.Add(new Label(easings[i].Name) { FontSize = 12, Position = place - new Vector2(0, 50), Color = Color.Hex("#B9C6FF") });
            var chip = View.Add(new Sprite("common/disc")
            {
                Size = new(9, 9), Tint = Color.Hex("#FFC93A"), Position = place + new Vector2(-40, -25),
            });
            runners.Add((chip, easings[i].Function));
        }
        View.Add(card);
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_run", "Run all", RunAll),
        new("btn_sequence", "Card: a row of motions", () => Run(Deal())),
        new("btn_spline", "Card: along a spline", () => card.MoveAlong(MotionPath.Spline(card.WorldPosition, card.WorldPosition,
            new(0, -100), new(250, -280), new(400, -200), new(400, -200)), 1.2).With(Ease.InOutSine)),
    ];

    private void RunAll()
    {
        foreach (var (chip, ease) in runners)
        {
            // Earlier tweens must end before the position is read, since that position is both the
            // base of the run and the place the chip returns to.
            chip.CancelTweens(true);
            var start = chip.Position;
            // The factors 80 and 50 are those of the plotted points. Change them in both places or
            // the chip leaves its curve.
            chip.Animate(1.5, share => chip.Position = start + new Vector2(share * 80, ease(share) * 50))
                .Then(() => After(0.5, () => chip.Position = start));
        }
    }

    /// <summary>
    /// Motions inside Wait.For hold up the next step; those started without it run beside what
    /// follows, as the turn does beside the first move.
    /// </summary>
    private IEnumerator<Wait> Deal()
    {
        card.CancelTweens();
        card.Position = new(-380, -235);
        card.Rotation = 0;
        card.Picture = "card/back";
        card.TurnTo(360, 0.5);
        yield return Wait.For(card.MoveTo(new(0, -235), 0.5).With(Ease.OutCubic));
        // A card that turns about its upright axis becomes as narrow as the cosine.
        yield return Wait.For(card.ScaleTo(new Vector2(0, 0.6f), 0.15).With(Ease.InSine));
        // The picture changes while the card has no width, so the swap from back to face can't be
        // seen.
        card.Picture = "card/sA";
        yield return Wait.For(card.ScaleTo(new Vector2(0.6f), 0.15).With(Ease.OutSine));
        yield return Wait.For(card.ScaleTo(0.75f, 0.3).PingPong(2).With(Ease.InOutQuad));
        // The fade and the last move start together and the iterator ends at once; the fade back
        // to full opacity hangs on the end of the move.
        card.FadeTo(0.3f, 0.4);
        card.MoveTo(new(380, -235), 0.6).With(Ease.InOutBack).Then(() => card.FadeTo(1, 0.2));
    }
}
