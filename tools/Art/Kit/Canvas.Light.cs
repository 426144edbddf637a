using static Work.Art.Kit;

namespace Work.Art;

public sealed partial class Canvas
{
    /// <summary>The shadow that a shape throws, down and a little to the right.</summary>
    public void Shadow(Shape shape, double height = 6, double strength = 0.5)
    {
        var placed = Place(shape);
        var far = height * Unit;
        Upright(() => Soft(placed.Move(far * 0.43, far), Colour.Night.Alpha(strength), far / 2));
    }

    /// <summary>Draws something with the shadow of its whole outline below it.</summary>
    public void Lifted(Action draw, double height = 6, double strength = 0.5) => Backed(draw, outline => Shadow(outline, height, strength));

    /// <summary>The flat shadow under something that stands.</summary>
    public void Ground(double x, double y, double width) =>
        Fill(Ellipse(x, y, width / 2, width / 9), Outward(Colour.Night.Alpha(0.6), Colour.Night.Alpha(0.4), Colour.Night.Alpha(0)));

    /// <summary>Light round a shape; draw it before the shape.</summary>
    public void Glow(Shape shape, Colour colour, double reach = 7) => Blurred(shape, reach, () =>
    {
        Fill(shape, colour);
        Line(shape, colour, reach * 0.8);
    });

    /// <summary>A round light that fades to nothing.</summary>
    public void Halo(double x, double y, double radius, Colour colour) =>
        Fill(Circle(x, y, radius),
            Outward(colour, colour.Alpha(colour.A * 0.55).At(0.3), colour.Alpha(colour.A * 0.16).At(0.66), colour.Alpha(0)));

    /// <summary>A white star of four rays, where light strikes something precious.</summary>
    public void Glint(double x, double y, double radius)
    {
        var at = Place((x, y));
        var size = radius * Unit;
        Upright(() =>
        {
            Halo(at.X, at.Y, size, "#FFF3B8C0");
            Shape star = "M0-14c1 11 3 13 14 14-11 1-13 3-14 14-1-11-3-13-14-14 11-1 13-3 14-14z";
            Fill(star.Scale(size / 14).Move(at), Colour.White);
        });
    }

    /// <summary>Rays from a point that fade towards their ends.</summary>
    public void Rays(double x, double y, double radius, Colour colour, int count = 18)
    {
        var ray = Polygon([(0, 0), Point.Polar(-90.0 / count, radius), Point.Polar(90.0 / count, radius)]);
        var rays = All(Enumerable.Range(0, count).Select(index => ray.Turn(360.0 * index / count)));
        Fill(rays.Move(x, y), Radial((x, y), radius, colour, colour.Alpha(colour.A * 0.7), colour.Alpha(0)));
    }

    /// <summary>A line that shines by itself: a seam of lava, a neon tube, a rune.</summary>
    public void Neon(Shape line, Ramp ramp, double width = 2)
    {
        Blurred(line.Stroke(width * 3), width * 1.3, () => Line(line, ramp.Deep.Mix(ramp.Mid, 0.4), width * 2.6));
        Line(line, ramp.Mid, width);
        Line(line, ramp.At(0.96), width * 0.45);
    }
}
