using static Work.Art.Kit;

namespace Work.Art.Sets.Partners;

/// <summary>How an arm is held.</summary>
public enum Carriage { Hanging, OnHip, Across, Raised, Cheering }

/// <summary>Cloth on an arm. Places along it count 0 at the shoulder, 1 at the elbow, 2 at the wrist.</summary>
/// <param name="Cloth">What it is made of.</param>
/// <param name="To">Where it ends.</param>
/// <param name="Ease">How much wider than the arm it is, spread from its start to its end.</param>
public sealed record Sleeve(Material Cloth, double To, params double[] Ease)
{
    public double From { get; init; }

    /// <summary>Bands round it: where each starts and ends, and its colour.</summary>
    public (double From, double To, Ramp Ramp)[] Bands { get; init; } = [];

    /// <summary>A cuff or a turned-up end.</summary>
    public Material? Cuff { get; init; }

    /// <summary>It covers the hand too.</summary>
    public bool IsGlove { get; init; }

    public Action<Canvas, Shape>? Print { get; init; }

    public static Sleeve Glove(Material cloth, double from) => new(cloth, 2, 2) { From = from, IsGlove = true };
}

/// <summary>The arm on the picture's right; the other is drawn mirrored.</summary>
public sealed record Arm(Carriage Carriage, Point Elbow, Point Wrist)
{
    public static readonly Arm Hanging = new(Carriage.Hanging, (140, 612), (186, 836));
    public static readonly Arm OnHip = new(Carriage.OnHip, (196, 578), (116, 676));
    public static readonly Arm Across = new(Carriage.Across, (132, 614), (-8, 664));

    private static readonly Point Shoulder = (104, 410);
    private static readonly double[] Widths = [62, 58, 50, 43, 46, 36, 27];

    /// <summary>Degrees by which the hand turns away from the forearm's line.</summary>
    public double Bend { get; init; }

    /// <summary>The fingers of a raised hand close away from the body.</summary>
    public bool GripsOutward { get; init; }

    /// <summary>The forearm lies before the body, so it is drawn apart from the upper arm.</summary>
    public bool IsFolded => Carriage is not (Carriage.Hanging or Carriage.OnHip);

    /// <summary>The bare arm, as far as it is one form with the body.</summary>
    public Shape Bare => Part(0, IsFolded ? 1 : 2, _ => 0);

    /// <summary>The sleeves on <see cref="Bare"/>.</summary>
    public void Dress(Canvas c, Sleeve[] sleeves)
    {
        foreach (var sleeve in sleeves) Cover(c, sleeve, 0, IsFolded ? 1 : 2);
    }

    /// <summary>What lies before the clothes: a folded forearm, the hand, and the thing that it holds.</summary>
    public void Front(Canvas c, Partner who, Costume costume)
    {
        if (Carriage == Carriage.Hanging) return;
        var glove = Array.Find(costume.Sleeves, sleeve => sleeve.IsGlove)?.Cloth;
        var skin = Features.Skin(who.Face.Skin) with { Casts = 0.3, Edge = 0.6 };
        var grips = Carriage == Carriage.Raised;
        var turn = (Wrist - Elbow).Angle + 90 + Bend;
        Shape Placed(Shape part) => (GripsOutward ? part.Flip() : part).Turn(turn).Move(Wrist);

        if (grips)
        {
            c.Solid(Placed(Hand.Thumb), glove ?? skin);
            c.At(Placed(Circle(Hand.Held, 1)).Middle, () => who.Thing(c, costume.Accent));
        }
        var hand = grips ? Hand.Gripping : Carriage == Carriage.Cheering ? Hand.Victory : Hand.Resting;
        var form = IsFolded && glove == null ? Placed(hand.Outline) + Part(1, 2, _ => 0) : Placed(hand.Outline);
        if (IsFolded && glove != null) c.Solid(Part(1, 2, _ => 0), skin);
        c.Solid(form, glove ?? skin, Placed(hand.Gaps)).Inside(() =>
        {
            c.Line(Placed(hand.Gaps), (glove ?? skin).Ramp.Ink.Alpha(0.55), 1.1);
            if (glove == null && hand != Hand.Victory) c.Fill(Placed(hand.Nails), who.Face.Lips.At(0.7));
        });
        foreach (var curled in hand == Hand.Victory ? Hand.Curled : []) c.Solid(Placed(curled), glove ?? skin);
        foreach (var sleeve in costume.Sleeves) Cover(c, sleeve, IsFolded ? 1 : 1.86, 2);
        if (costume.Bracelet is { } beads) c.Beads(Around(1.94, 15), 3.6, beads);
    }

    private Point At(double place) => place <= 1 ? Shoulder.Toward(Elbow, place) : Elbow.Toward(Wrist, place - 1);

    private double Heading(double place) => (place <= 1 ? Elbow - Shoulder : Wrist - Elbow).Angle;

    private Shape Around(double place, double half) =>
        Curve([(-5, -half), (3, 0), (-5, half)]).Turn(Heading(place)).Move(At(place));

    // Round at the joints, cut straight anywhere else.
    private Shape Part(double from, double to, Func<double, double> ease)
    {
        if (from < 1 && to > 1) return Part(from, 1, ease) + Part(1, to, ease);
        double[] widths = [.. Steps(7).Select(share => double.Lerp(from, to, share)).Select(at => Blend(Widths, at / 2) + ease(at))];
        var (start, end) = (At(from), At(to));
        var limb = Taper(Segment(start, end), widths);
        var heading = (end - start).Angle;
        if (from is not (0 or 1)) limb -= Box(-98, 0, 200, 300).Turn(heading).Move(start) - Ellipse(0, 0, 8, 60).Turn(heading).Move(start);
        if (to != 1 && ease(to) > 0) limb -= Box(100, 0, 200, 300).Turn(heading).Move(end) - Ellipse(0, 0, 6, 60).Turn(heading).Move(end);
        return limb;
    }

    private void Cover(Canvas c, Sleeve sleeve, double first, double last)
    {
        double from = Math.Max(first, sleeve.From), to = Math.Min(last, sleeve.To);
        if (to <= from) return;
        double Ease(double at) => Blend(sleeve.Ease, (at - sleeve.From) / (sleeve.To - sleeve.From));
        Shape Band(double start, double end) =>
            Around(Math.Max(start, from + 0.001), 70).Then(Around(end >= sleeve.To ? to + 0.1 : Math.Min(end, to), 70).Backwards());

        // Over the hip only the cuff is drawn again, to lie on the hand.
        if (first <= 1)
        {
            var shape = Part(from, to, Ease);
            var folds = All(new[] { 0.4, 0.74, 0.9, 1.18, 1.7 }.Where(at => at > from && at < to && Ease(at) > 4).Select(at =>
                Curve("-22,-30 0,-6 26,8").Scale(1, at is > 0.5 and < 1.3 ? 1 : -0.6).Turn(Heading(at)).Move(At(at))));
            var cloth = c.Solid(shape, sleeve.Cloth, folds.IsEmpty ? null : folds);
            cloth.Inside(() => sleeve.Print?.Invoke(c, shape));
            foreach (var band in sleeve.Bands.Where(band => band.From < to && band.To > from))
                cloth.Mark(Band(band.From, band.To), band.Ramp);
            c.Drape(cloth, sleeve.Cloth.Ramp, folds, 5);
        }
        if (sleeve.Cuff != null && to == sleeve.To) c.Solid(Part(to - 0.12, to, at => Ease(at) + 5), sleeve.Cuff.Flat(6));
    }
}
