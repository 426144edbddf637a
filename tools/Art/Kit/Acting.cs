using static Work.Art.Kit;

namespace Work.Art;

/// <summary>
/// What a part does when its symbol wins. All follow the same beats: gather until 0.14 s, strike at 0.3 and again at 0.66, hold until
/// 0.8, rest from 1.1 on. So the parts of a symbol belong together, and five symbols side by side act as one.
/// </summary>
/// <param name="Channel">The channel of its layer.</param>
/// <param name="By">How far it goes from its rest.</param>
public sealed record Act(string Channel, double By)
{
    private const double Length = 1.2, Gathered = 0.14, Struck = 0.3, Settled = 0.4, Held = 0.8, Back = 1.02;
    private const double Eased = 0.54, StruckAgain = 0.66;

    /// <summary>How far it first goes the other way, as a share.</summary>
    public double Gather { get; init; } = 0.22;

    /// <summary>Seconds behind the others: ears, manes and tails follow the head.</summary>
    public double Late { get; init; }

    /// <summary>So many times it swings while the others hold: a roar trembles, a wing beats.</summary>
    public int Beats { get; init; }

    /// <summary>How far it swings, as a share of its way.</summary>
    public double Swing { get; init; } = 0.12;

    /// <summary>The same, so many seconds behind the others.</summary>
    public Act After(double seconds) => this with { Late = seconds };

    /// <summary>The same, trembling or beating while it is held.</summary>
    public Act Beating(int times, double swing = 0.12) => this with { Beats = times, Swing = swing };

    /// <summary>The same after winding up by another share of its way; 1 is as far back as it then goes on.</summary>
    public Act Wound(double share) => this with { Gather = share };

    /// <summary>The same without winding up.</summary>
    public Act AtOnce() => Wound(0);

    /// <summary>Its value at rest, where that isn't the channel's own: 0 for a size that unfolds from nothing.</summary>
    public double? Rest { get; init; }

    private double Still => Rest ?? (Channel is "scale" or "scaleX" or "scaleY" or "alpha" ? 1 : 0);

    /// <summary>What winds up strikes a second time instead of standing still; lids, doors and what unfolds stay open.</summary>
    private bool Twice => Beats == 0 && Gather > 0 && Rest == null;

    /// <summary>Its value while it is held.</summary>
    internal double Acted => Still + By;

    internal IEnumerable<(double Time, double Value)> Keys(double length, double factor)
    {
        double rest = Still * factor, stretch = Math.Min(1, length / Length);
        (double, double) At(double time, double share) => (Math.Min(length - 0.02, (time + Late) * stretch), rest + By * factor * share);
        yield return (0, rest);
        if (Late > 0) yield return (Late * stretch / 2, rest);
        yield return At(Gathered, -Gather);
        yield return At(Struck, Channel == "alpha" ? 1 : 1.12);
        for (var beat = 0; beat < 2 * Beats; beat++)
            yield return At(double.Lerp(Settled, Held, beat / (2.0 * Beats)), 1 + Swing * (beat % 2 == 0 ? -1 : 1));
        if (Beats == 0) yield return At(Settled, 1);
        if (Twice)
        {
            yield return At(Eased, 0.5);
            yield return At(StruckAgain, 1.1);
        }
        yield return At(Held, 1);
        yield return At(Back, Channel == "alpha" ? 0 : -0.05);
        yield return (Math.Min(length, Length + Late), rest);
    }
}

public static partial class Kit
{
    /// <summary>Clockwise, as everything in a drawing.</summary>
    public static Act Turns(double degrees) => new("turn", -degrees);

    /// <summary>Upwards; a jaw falls by less than 0.</summary>
    public static Act Rises(double units) => new("y", units);

    /// <summary>To the right.</summary>
    public static Act Slides(double units) => new("x", units);

    /// <summary>By a share of its size.</summary>
    public static Act Grows(double share) => new("scale", share);

    public static Act Widens(double share) => new("scaleX", share);

    public static Act Stretches(double share) => new("scaleY", share);

    public static Act Fades(double share) => new("alpha", -share) { Gather = 0 };

    /// <summary>Grows out of nothing, or out of a share of its size.</summary>
    public static Act Unfolds(double from = 0) => new("scale", 1 - from) { Gather = 0, Rest = from };

    /// <summary>Turns into its place from so many degrees clockwise of it.</summary>
    public static Act Swings(double degrees) => new("turn", degrees) { Gather = 0, Rest = -degrees };

    /// <summary>Opens downwards or upwards from its pivot.</summary>
    public static Act Opens(double from = 0) => new("scaleY", 1 - from) { Gather = 0, Rest = from };
}

/// <summary>
/// The parts of a symbol that acts. In a figure without a win, such as a tile, it is drawn at rest, or standing in its act.
/// </summary>
public static class Acting
{
    private const string Seen = "0:0 0.15:1 1.02:0", Gone = "0:1 0.15:0 1.02:1";

    extension(Canvas c)
    {
        /// <summary>A thing that acts once in any clip, from a moment on: the sign of a transition.</summary>
        public void ActsIn(string clip, double start, Action draw)
        {
            c.Motions.Acts(clip).Delay = start;
            draw();
            c.Motions.Acts().Delay = 0;
        }

        /// <summary>A part that acts about a pivot.</summary>
        public void Acts(Point pivot, Act[] acts, Action draw) => c.Acts(pivot, acts, null, draw);

        /// <summary>What is only seen in the act: an open mouth, spread wings, steam, rays. It comes as the symbol strikes.</summary>
        public void Appears(Point pivot, Act[] acts, Action draw) => c.Acts(pivot, acts, Seen, draw);

        /// <summary>What another pose takes the place of in the act: closed lips, folded wings.</summary>
        public void Vanishes(Point pivot, Act[] acts, Action draw) => c.Acts(pivot, acts, Gone, draw);

        /// <summary>
        /// A mouth from the front, below the muzzle that is drawn after it. The throat, drawn as deep as it opens, unfolds from the
        /// hinge, and the chin, drawn closed, falls by so many units.
        /// </summary>
        public void Jaw(Point hinge, double falls, Action throat, Action chin)
        {
            c.Appears(hinge, [Opens().Beating(3, 0.07)], throat);
            c.Acts(hinge, [Rises(-falls).AtOnce().Beating(3, 0.07)], chin);
        }

        /// <summary>A head, a coin or a card that turns once about its upright axis and shows its back on the way.</summary>
        public void TurnsRound(Point pivot, Action front, Action back)
        {
            if (!c.Motions.HasActs)
            {
                front();
                return;
            }
            string face = c.FreeName("front"), other = c.FreeName("back");
            foreach (var clip in c.Motions.Acting)
                c.Motions.Key(clip, face, "scaleX", "0:1 0.12:1 0.22:0.3 0.4:0.3 0.5:1").Key(clip, face, "show", "0:1 0.22:0 0.4:1")
                    .Key(clip, other, "scaleX", "0.22:0.3 0.31:1 0.4:0.3").Key(clip, other, "show", "0:0 0.22:1 0.4:0");
            c.Layer(face, pivot, front);
            c.Layer(other, pivot, back, hidden: true);
        }

        /// <summary>
        /// Two wings that open behind a body and beat, far over the frame. Their roots stand so far from the middle.
        /// </summary>
        public void Wings(Point root, double length, Ramp ramp, Ramp? tips = null) => c.Both(() =>
            c.Appears(root, [Unfolds(0.3).Beating(2, 0.08), Swings(50).Beating(2, 0.2)], () =>
            {
                // Long pinions at the hand, shorter ones towards the body, and two rows of coverts over them.
                foreach (var (reach, tone, count) in new[] { (1.0, -0.1, 10), (0.62, 0.02, 8), (0.34, 0.14, 6) })
                {
                    foreach (var share in Steps(count))
                    {
                        var quill = root + new Point(0.34 * Math.Sin(share * 1.9), -0.46 * share) * length;
                        var tip = quill + Point.Polar(double.Lerp(52, -74, share), length * reach * (0.4 + 0.24 * share));
                        var feather = c.Solid(Leaf(quill, tip, length * (0.11 + 0.05 * reach), -2),
                            Matte(ramp.Shifted(tone)) with { Depth = 0.6 });
                        if (reach == 1 && tips != null) feather.Mark(Circle(tip, length * 0.2), tips, 2);
                    }
                }
            }));

        /// <summary>Sparks that fly out of something as it strikes.</summary>
        public void Burst(Point middle, Ramp ramp, double reach = 84)
        {
            c.Flash(c.FreeName("burst"), middle, "0:0 0.24:0 0.3:1 0.6:1 0.9:0", "0:0.2 0.24:0.2 0.6:1 0.9:1.15", () =>
            {
                foreach (var index in Enumerable.Range(0, 9))
                {
                    var at = middle + Point.Polar(index * 40 + 12, reach * (index % 2 == 0 ? 1 : 0.76));
                    c.Spark(at.X, at.Y, index % 3 == 0 ? 13 : 8, ramp.Tint);
                }
            });
        }

        /// <summary>Light that a symbol throws on its neighbours as it strikes. It grows beyond the picture.</summary>
        public void Spill(Point middle, Ramp light)
        {
            // One that fills the reels has no neighbours.
            if (c.Unit > 2) return;
            const double reach = 94;
            c.Flash("spill", middle, "0:0 0.14:0 0.3:1 0.8:0.8 1.1:0", "0:0.7 0.14:0.7 0.32:1.5 1.1:1.4", () =>
                c.Fill(Circle(middle, reach),
                    Outward(light.Tint, light.Tint.Alpha(0.8).At(0.5), light.Mid.Alpha(0.36).At(0.72), light.Mid.Alpha(0))));
        }

        /// <summary>A hidden layer that comes and goes in the win by keys of its alpha and its scale.</summary>
        public void Flash(string name, Point middle, string alpha, string scale, Action draw)
        {
            if (!c.Motions.HasActs) return;
            foreach (var clip in c.Motions.Acting)
                c.Motions.Key(clip, name, "show", "0:1 1.1:0").Key(clip, name, "alpha", alpha).Key(clip, name, "scale", scale);
            c.Layer(name, middle, () => c.Apart(draw), hidden: true);
        }

        private void Acts(Point pivot, Act[] acts, string? show, Action draw)
        {
            if (!c.Motions.HasActs)
            {
                if (c.IsInTheAct && show != Gone) c.Posed(pivot, acts, draw);
                if (!c.IsInTheAct && show != Seen) draw();
                return;
            }
            var name = c.FreeName("act");
            foreach (var clip in c.Motions.Acting)
            {
                if (show != null) c.Motions.Key(clip, name, "show", show);
                foreach (var act in acts) c.Perform(clip, name, act);
            }
            c.Layer(name, pivot, draw, hidden: show == Seen);
        }
    }
}
