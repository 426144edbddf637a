using static Work.Art.Kit;

namespace Work.Art;

/// <summary>A thing that has been drawn, and what can still be painted on it. Every call gives the surface back.</summary>
public sealed class Surface
{
    private readonly Canvas canvas;
    private readonly Material material;
    private readonly Shape whole;
    private readonly Relief relief;
    private readonly Field tones;

    internal Surface(Canvas canvas, Shape shape, Material material, Shape? folds)
    {
        this.canvas = canvas;
        Shape = shape;
        this.material = material;
        whole = canvas.Place(shape);
        relief = new(whole, material.Bevel * canvas.Unit, material.IsCut, material.Depth, folds == null ? null : canvas.Place(folds),
            canvas.Finest);
        tones = relief.Lit(material.Tone);
    }

    public Shape Shape { get; }

    internal double Thickness => relief.Thickness;

    /// <summary>A patch of another colour in the same light: a stripe, a belly, a pattern. It can fade out at its edge.</summary>
    public Surface Mark(Shape patch, Ramp ramp, double blur = 0) => Inside(() =>
    {
        if (blur > 0) canvas.Soft(patch, Slant(ramp.At(0.7), ramp.Mid, ramp.At(0.46)), blur);
        else canvas.Inside(patch, () => Coat(ramp, canvas.Place(patch)));
    });

    /// <summary>Darkens a part softly.</summary>
    public Surface Shade(Shape patch, double strength = 0.4, double blur = 2.5) =>
        Inside(() => canvas.Soft(patch, material.Ramp.At(0.12).Alpha(strength), blur));

    /// <summary>Lightens a part softly.</summary>
    public Surface Light(Shape patch, double strength = 0.5, double blur = 2.5) =>
        Inside(() => canvas.Soft(patch, material.Ramp.Tint.Alpha(strength), blur));

    /// <summary>
    /// Lines cut into it, each with a lit lower lip: seams, wrinkles, veins, engraving. Open lines thin out at their ends.
    /// </summary>
    public Surface Engrave(Shape lines, double width = 1.4) => Inside(() =>
    {
        var cuts = canvas.Place(lines).Lines(2 * canvas.Unit);
        var wide = width * canvas.Unit;
        var grooves = All(cuts.Where(line => (line[0] - line[^1]).Length > 0.1).Select(line => Taper(Curve(line), 0, wide, wide, 0)));
        var rings = All(cuts.Where(line => (line[0] - line[^1]).Length <= 0.1).Select(Polygon));
        canvas.Upright(() =>
        {
            foreach (var (step, colour) in new[] { (wide * 0.6, material.Ramp.Tint.Alpha(0.5)), (0, material.Ramp.At(0.08).Alpha(0.75)) })
            {
                canvas.Fill(grooves.Move(step / 2, step), colour);
                canvas.Line(rings.Move(step / 2, step), colour, wide * 0.8);
            }
        });
    });

    /// <summary>Draws anything, cut to its outline.</summary>
    public Surface Inside(Action draw)
    {
        canvas.Inside(Shape, draw);
        return this;
    }

    internal void Draw()
    {
        var edge = material.Edge * canvas.Unit;
        // The outline is heavier away from the light.
        if (edge > 0) canvas.Upright(() => canvas.Line(whole.Move(edge * 0.14, edge * 0.24), material.Ramp.Ink, 2 * edge));
        Inside(() =>
        {
            Coat(material.Ramp, null);
            material.Grain?.Invoke(canvas, Shape, material.Ramp);
            if (material.Shine > 0) canvas.Upright(Highlights);
        });
    }

    // The tones lie on each other like terraces, and one blur melts their steps.
    private void Coat(Ramp ramp, Shape? patch) => canvas.Upright(() =>
    {
        var placed = patch ?? whole;
        var step = relief.Thickness < 4 ? 0.15 : relief.Thickness < 10 || material.Bevel > 0 ? 0.09 : 0.05;
        double flat = material.Tone(System.Numerics.Vector3.UnitZ), lowest = tones.Values.Where(tone => tone > Field.Nothing)
            .DefaultIfEmpty().Min();
        int first = (int)Math.Round((lowest - flat) / step), last = (int)Math.Round((tones.Values.Max() - flat) / step);
        canvas.Blurred(placed, relief.Softness, () =>
        {
            var levels = Enumerable.Range(first, Math.Max(1, last - first + 1)).Select(index => flat + index * step);
            canvas.Terraces(tones, levels.Select((tone, index) => (index == 0 ? -0.5 : tone - step / 2, ramp.At(tone))), patch);
            if (material.Rim == 0 || relief.Thickness < 3) return;
            var rim = relief.Lit(facing => facing.X * 0.97 + facing.Y * 0.1);
            canvas.Terraces(rim, [(0.74, canvas.RimLight.Alpha(material.Rim * 0.4)), (0.86, canvas.RimLight.Alpha(material.Rim))], patch);
        });
        if (material.Sheen != null && relief.Thickness >= 3)
            canvas.Fill(Box(whole.Middle.X, whole.Middle.Y, whole.Width, whole.Height), material.Sheen(ramp));
    });

    private void Highlights()
    {
        var strength = relief.Lit(Highlight);
        canvas.Fill(strength.Above(0.955), Colour.White.Alpha(material.Shine * 0.22));
        canvas.Fill(strength.Above(0.984), Colour.White.Alpha(material.Shine));
    }
}
