/*
 * Draws the slot machine: Cabinet registers the drums, stills, frame and moving parts, most of
 * them paired with a method that paints round its own origin. The frame and the running bulbs are
 * separate pictures that have to lie over each other, so Case and RunningLights both take the
 * bulbs' places from Sockets, which rests on Window and FrameWidth. The moving parts declare their
 * clips before they set keys, and the keys find a layer by its name, so the two strings must
 * agree.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The machine: its drums, its chrome, and all that lights up on it.</content>
public sealed partial class ZovoArt
{
    /// <summary>
    /// Case draws its bars this wide and Sockets runs the bulbs along their middle: the window plus
    /// one FrameWidth puts that path 11 outside each edge.
    /// </summary>
    private const double FrameWidth = 22;
    private const int Phases = 3;

    private void Cabinet()
    {
        Reels("reels", Plum);
        Drum("reel", Plum.Shifted(-0.1), Plum.At(0.42));
        Drum("reel-wild", Violet, "#F6ECFF", c => c.Rays(0, 0, 250, Colour.White.Alpha(0.5), 26));
        Still("blank", 226, 66, Divider);
        Still("lit", 264, 216, Lit);
        Still("spot", 330, 500, Spot);
        Shade("#12021A");
        Frame(Case);
        Moving("bulbs", Window.Width + 180, Window.Height + 180, RunningLights);
        Moving("sign", 380, 76, Sign);
        Moving("lever", 90, 250, Lever);
    }

    /// <summary>The lit paper of a drum; only what runs along it, so that it seems to turn.</summary>
    private void Drum(string name, Ramp paper, Colour light, Action<Canvas>? onIt = null) => Still(name, 237, Window.Height, c =>
    {
        // Three columns share the window's 717, 239 each, so the paper is 2 narrower than its
        // column.
        var drum = Box(0, 0, 237, Window.Height);
        // The stops mirror each other, 0.2 against 0.8, so the paper darkens alike towards both
        // ends and looks round.
        c.Fill(drum, Down(paper.Ink, paper.At(0.2).At(0.2), light, paper.At(0.2).At(0.8), paper.Ink));
        c.Inside(drum, () => onIt?.Invoke(c));
    });

    // It falls from the sign, whose middle is its upper end.
    private static void Spot(Canvas c)
    {
        c.Coarse(0.5);
        // The picture is 500 high round its origin, so -250 is its upper edge; the cone has faded
        // to nothing where it ends at 236.
        var cone = Polygon("-16,-250 16,-250 128,236 -128,236");
        c.Soft(cone, Down("#FFFFFF", "#FFFFFFA0 0.3", "#FFFFFF80 0.7", "#FFFFFF00"), 7);
    }

    // A tube round a symbol that wins.
    private static void Lit(Canvas c)
    {
        // The picture is 264 by 216, which leaves 18 at the sides and 17 above and below for the
        // glow.
        var tube = Box(0, 0, 228, 182, 34);
        c.Fill(tube, Outward(Gold.Tint.Alpha(0.55), Pink.Mid.Alpha(0.4)));
        c.Neon(tube, Gold, 4);
    }

    // Painted on the strip between two symbols, so that the drum is never bare.
    private static void Divider(Canvas c)
    {
        c.Both(() =>
        {
            // The streaks start under the jewel and fade outwards; the longest ends at 20 + 84 =
            // 104, inside the half width of 113.
            foreach (var (y, length) in new[] { (-9.0, 62.0), (0, 84), (9, 62) })
                c.Fill(Sliver((20, y), (20 + length, y), 3.4), Across(Pink.Tint, Pink.Mid.Alpha(0.75).At(0.4), Pink.Mid.Alpha(0)));
        });
        c.Glow(Regular(0, 0, 19, 4), Pink.Mid.Alpha(0.5), 6);
        c.Solid(Polygon("0,-22 26,0 0,22 -26,0"), Metal(Chrome).Cut(5));
        c.Gem(Polygon("0,-12 14,0 0,12 -14,0"), Plum);
    }

    private void Case(Canvas c, Shape window)
    {
        c.Bars(window, FrameWidth, Metal(Chrome).Flat(5));
        var channel = Box(0, 0, window.Width + FrameWidth, window.Height + FrameWidth, 10);
        // Half as wide as the bars and sunk by its negative Depth, this groove holds the beads, so
        // it comes after the bars and before the beads.
        c.Solid(channel.Stroke(11), Gloss(Cherry.Shifted(-0.28)) with { Depth = -0.6, Rim = 0, Casts = 0, Shine = 0 });
        foreach (var (at, _) in Sockets) c.Bead(at, 4.4, Brass.Shifted(-0.16));
        c.Neon(window.Grow(1.5), Pink, 1.8);
        c.Corners(window, FrameWidth / 2, () =>
        {
            foreach (var (radius, ramp) in new[] { (30.0, Chrome), (22, Cherry), (14, Chrome) })
                c.Solid(Circle(0, 0, radius) & Box(8, 8, 40, 40, 3), Metal(ramp).Flat(3));
            c.Gem(Regular(0, 0, 8, 8), Sky);
        });
    }

    /// <summary>
    /// The phase is dealt out before the corner bulbs are dropped, so those that stay keep their
    /// turn. A bulb goes when it lies beyond the limit on both axes, which for the height is 408 /
    /// 2 - 14 = 190; Case has its corner plates there.
    /// </summary>
    private IEnumerable<(Point At, int Phase)> Sockets => Box(0, 0, Window.Width + FrameWidth, Window.Height + FrameWidth, 10)
        .Along(84).Select((on, index) => (on.At, index % Phases)).Where(bulb =>
            Math.Abs(bulb.At.X) < Window.Width / 2 - 14 || Math.Abs(bulb.At.Y) < Window.Height / 2 - 14);

    // The bulbs light up in turn, so that the light seems to run.
    private void RunningLights(Canvas c)
    {
        c.Coarse(0.5);
        c.Motions.Clip("idle", 2.4, loop: true).Clip("win", 0.6, loop: true).Clip("bigwin", 0.5, loop: true);
        for (var phase = 0; phase < Phases; phase++)
        {
            var name = $"lit-{phase + 1}";
            foreach (var (clip, low) in new[] { ("idle", 0.14), ("win", 0.0) })
            {
                var turn = c.Motions.Length(clip) / Phases;
                // One value more than there are phases, so the last equals the first and the loop
                // closes without a jump. In "idle" a turn is 2.4 / 3 = 0.8, and phase 1 gets 0.14,
                // 1, 0.14, 0.14 at 0, 0.8, 1.6 and 2.4.
                double[] values = [.. Enumerable.Range(0, Phases + 1).Select(step => step % Phases == phase ? 1 : low)];
                c.Motions.Key(clip, name, "alpha", values.Select((value, step) => (step * turn, value)));
            }
            // Here the bulbs don't run: the middle phase blinks against the two others.
            c.Motions.Key("bigwin", name, "alpha", phase == 1 ? "0:0 0.25:1 0.5:0" : "0:1 0.25:0 0.5:1");
            c.Layer(name, default, () =>
            {
                foreach (var (at, _) in Sockets.Where(bulb => bulb.Phase == phase)) c.Spark(at.X, at.Y, 15, Gold.Mid);
            });
        }
    }

    // Its clips come twice: a bought spin has a name of its own.
    private static void Sign(Canvas c)
    {
        c.Motions.Clip("idle", 9.7, loop: true).Clip("win", 1.2, loop: true);
        var board = Mirrored("0,-29 90,-29 132,-24! 140,-10! 170,-8! 178,26! 0,28");
        c.Shadow(board, 4);
        c.Solid(board, Metal(Chrome).Flat(4));
        c.Solid(board.Grow(-5), Gloss(Plum.Shifted(-0.34)).Flat(4) with { Shine = 0, Casts = 0 });
        c.Motions.Key("idle", "name", "alpha", "0:1 6:1 6.06:0.3 6.16:1 6.3:0.5 6.4:1 9.7:1")
            .Key("win", "name", "scale", "0:1 0.3:1.07 1.2:1").Key("win", "name", "alpha", "0:1 0.5:1 0.6:0.5 0.7:1 1.2:1");
        // Both names share this layer, so the blink and the swell act on whichever of them shows.
        c.Layer("name", default, () =>
        {
            c.Layer("club", default, () => Tubes(c, "네온 세븐", Pink));
            c.Layer("super", default, () => Tubes(c, "슈퍼 스핀", Gold), hidden: true);
        });
        foreach (var side in new[] { -1, 1 })
        {
            var star = $"star-{(side + 3) / 2}";
            // The stars dim in opposition. On a win they turn opposite ways by 72 degrees, a fifth
            // of a turn, which brings a five-pointed star back onto its own outline.
            c.Motions.Key("idle", star, "alpha", side < 0 ? "0:1 2.4:0.4 4.85:1 7.3:0.4 9.7:1" : "0:0.4 2.4:1 4.85:0.4 7.3:1 9.7:0.4")
                .Key("win", star, "turn", $"0:0 1.2:{-72 * side}").Key("win", star, "scale", "0:1 0.3:1.4 1.2:1");
            c.Layer(star, (side * 140, 8), () => c.Neon(Star(side * 140, 8, 12, 5.4), Sky, 2.2));
        }
        // Copied last, when both clips have their keys, so that the copies carry the blink and the
        // stars too; the two "show" keys then swap the names.
        foreach (var clip in new[] { "idle", "win" })
            c.Motions.Copy("super-" + clip, clip).Key("super-" + clip, "club", "show", "0:0").Key("super-" + clip, "super", "show", "0:1");
    }

    private static void Tubes(Canvas c, string text, Ramp light)
    {
        var name = Typeface.Shout.Write(text, 34).Fit(210, 38);
        // Measured after Fit, since fitting changes the size; both names thus share one middle and
        // can replace each other.
        name = name.Move(-name.Middle.X, 1 - name.Middle.Y);
        c.Glow(name, light.Mid.Alpha(0.8), 6);
        c.Line(name, light.Deep, 3);
        c.Fill(name, Down(Colour.White, light.Tint));
    }

    // It is pulled with every spin: towards the player, so that its arm shortens on the way.
    private static void Lever(Canvas c)
    {
        // Keys count y upwards, drawings downwards. At -0.8 the arm's end goes from -78 to about
        // 62, so the ball must drop 140; at 1.07 it overshoots by about 5. Change scaleY and y
        // together, or the ball leaves the arm. The ball has its own layer so that it isn't
        // squashed.
        c.Motions.Clip("idle", 0).Clip("pull", 0.9)
            .Key("pull", "arm", "scaleY", "0:1 0.2:-0.8 0.34:-0.8 0.62:1.07 0.9:1")
            .Key("pull", "ball", "y", "0:0 0.2:-140 0.34:-140 0.62:5 0.9:0")
            .Key("pull", "ball", "scale", "0:1 0.1:1.3 0.2:1.12 0.34:1.12 0.9:1");
        c.Solid(Box(-14, 0, 26, 46, 8), Metal(Chrome).Flat(5));
        c.Layer("arm", default, () => c.Apart(() => c.Solid(Taper("0,4 2,-78", 12, 7), Metal(Chrome))));
        c.Solid(Circle(0, 0, 15), Metal(Brass).Flat(5));
        c.Solid(Circle(0, 0, 7), Metal(Chrome));
        c.Layer("ball", (2, -78), () => c.Apart(() => c.Solid(Circle(2, -78, 15), Gloss(Cherry))));
    }
}
