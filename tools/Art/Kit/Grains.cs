namespace Work.Art;

// Materials with a grain. A grain turns with the drawing, so draw a plank or a fish lying, and place it with At.
public static partial class Kit
{
    /// <summary>Wood, its grain running at an angle.</summary>
    public static Material Wood(Ramp ramp, double angle = 0) => Matte(ramp) with
    {
        Grain = (c, shape, colours) =>
        {
            var dark = new List<Shape>();
            var light = new List<Shape>();
            foreach (var at in c.Dice.Scatter(shape, 6.5))
            {
                var half = c.Dice.Between(8, 30);
                (c.Dice.Next() < 0.6 ? dark : light).Add(
                    Sliver(at - Point.Polar(angle, half), at + Point.Polar(angle, half), c.Dice.Between(0.5, 1.5), c.Dice.Within(1.6)));
            }
            c.Fill(All(dark), colours.Ink.Alpha(0.36));
            c.Fill(All(light), colours.Tint.Alpha(0.28));
        },
    };

    /// <summary>Stone with chipped edges, stains, pits and a few cracks.</summary>
    public static Material Stone(Ramp ramp) => Matte(ramp).Cut(3) with
    {
        Rim = 0.25,
        Grain = (c, shape, colours) =>
        {
            Shape Flecks(double gap, double size) =>
                All(c.Dice.Scatter(shape, gap).Select(at => Pebble(c.Dice, at, size * c.Dice.Between(0.4, 1))));
            c.Fill(Flecks(17, 9), colours.Deep.Alpha(0.2));
            c.Fill(Flecks(19, 7), colours.Tint.Alpha(0.16));
            Cut(c, Flecks(11, 1.2), colours);
            Cut(c, Cracks(c.Dice, shape, 42), colours);
        },
    };

    /// <summary>Ice or crystal: cut edges, flaws that catch the light.</summary>
    public static Material Ice(Ramp ramp) => Gloss(ramp).Cut(4) with
    {
        Shine = 0.6,
        Sheen = ice => Slant("#FFFFFF70", ice.Deep.Alpha(0.34).At(0.55), ice.Tint.Alpha(0.5)),
        Grain = (c, shape, colours) =>
        {
            c.Fill(All(c.Dice.Scatter(shape, 22).Select(at => Sliver(at + (-14, 18), at + (14, -18), c.Dice.Between(2, 8), 0))),
                "#FFFFFF38");
            c.Fill(Cracks(c.Dice, shape, 30), colours.Tint.Alpha(0.8));
        },
    };

    /// <summary>Scales of a width, their round ends pointing at an angle (90 is down).</summary>
    public static Material Scales(Ramp ramp, double size = 9, double angle = 90) => Gloss(ramp) with
    {
        Shine = 0.3,
        Grain = (c, shape, colours) =>
        {
            var places = Rows(shape, size, size * 0.55, angle).ToArray();
            Shape Crescents(double lower, double thickness) => All(places.Select(at =>
                Sliver((-size / 2, lower), (size / 2, lower), thickness, size * 0.46).Turn(angle - 90).Move(at)));
            c.Fill(Crescents(0, size * 0.17), colours.At(0.08).Alpha(0.6));
            c.Fill(Crescents(-size * 0.17, size * 0.17), colours.Tint.Alpha(0.42));
        },
    };

    /// <summary>Cloth sewn all over with sequins.</summary>
    public static Material Sequins(Ramp ramp, double size = 5) => Satin(ramp) with
    {
        Grain = (c, shape, colours) =>
        {
            var places = c.Dice.Scatter(shape, size * 1.5).ToLookup(_ => (int)(Math.Pow(c.Dice.Next(), 2) * 4));
            Colour[] lights = [colours.Ink.Alpha(0.25), colours.Tint.Alpha(0.25), colours.Tint.Alpha(0.6), "#FFFFFFD0"];
            foreach (var (kind, light) in lights.Index()) c.Line(Dots(places[kind]), light, size * (kind == 3 ? 0.5 : 0.8));
        },
    };

    /// <summary>Knitted wool in upright rows of stitches.</summary>
    public static Material Knit(Ramp ramp, double size = 9) => Cloth(ramp) with
    {
        Grain = (c, shape, colours) =>
        {
            var rows = All(Enumerable.Range(0, (int)(shape.Width / size) + 2).Select(index => shape.Left + index * size)
                .Select(x => Curve([(x, shape.Top), (x + (x - shape.Middle.X) * 0.05, shape.Middle.Y), (x, shape.Bottom)])));
            c.Line(rows, colours.At(0.15).Alpha(0.22), size * 0.24);
            c.Line(rows.Move(size * 0.4, 0), colours.Tint.Alpha(0.22), size * 0.3);
        },
    };

    /// <summary>Places in staggered rows that cover a shape's box: for scales, tiles and printed patterns.</summary>
    public static IEnumerable<Point> Rows(Shape area, double across, double down, double angle = 90)
    {
        var upright = area.Turn(90 - angle);
        Point right = Point.Polar(angle - 90), below = Point.Polar(angle);
        for (var row = 0; upright.Top + (row - 1) * down < upright.Bottom; row++)
        {
            for (var x = upright.Left + row % 2 * across / 2; x < upright.Right + across / 2; x += across)
            {
                Point at = (x, upright.Top + row * down);
                Point[] near = [at, at + (across / 2, 0), at - (across / 2, 0), at + (0, down), at - (0, down)];
                if (near.Any(upright.Contains)) yield return right * at.X + below * at.Y;
            }
        }
    }

    /// <summary>Many points as one shape, to be drawn by Line as round dots: far smaller in a file than circles.</summary>
    public static Shape Dots(IEnumerable<Point> places) => All(places.Select(at => Segment(at, at + (0.1, 0))));

    /// <summary>A stroke that is pointed at both ends, bent sideways: the cheapest brush stroke.</summary>
    public static Shape Sliver(Point from, Point to, double width, double bend = 0) => Build(path =>
    {
        Point middle = from.Toward(to, 0.5), side = (to - from).Unit.Across;
        path.MoveTo(from.Skia);
        path.QuadTo((middle + side * (2 * bend + width)).Skia, to.Skia);
        path.QuadTo((middle + side * (2 * bend - width)).Skia, from.Skia);
    });

    /// <summary>An uneven stone round a point.</summary>
    public static Shape Pebble(Dice dice, Point at, double radius) =>
        Polygon(Enumerable.Range(0, 6).Select(index => at + Point.Polar(index * 60 + dice.Within(22), radius * dice.Between(0.65, 1.1)))
            .ToArray());

    /// <summary>Thin zigzag cracks all over a shape, about a gap apart.</summary>
    public static Shape Cracks(Dice dice, Shape area, double gap) => All(dice.Scatter(area, gap).ToArray().Select(start =>
    {
        var heading = dice.Between(20, 160);
        List<Point> line = [start];
        for (var step = 0; step < 4; step++) line.Add(line[^1] + Point.Polar(heading + dice.Within(50), dice.Between(3, 7)));
        return Polygon([.. line, .. line[1..^1].AsEnumerable().Reverse().Select(point => point + Point.Polar(heading + 90, 1))]);
    }));

    private static void Cut(Canvas c, Shape marks, Ramp colours)
    {
        c.Fill(marks.Move(0.4, 0.7), colours.Tint.Alpha(0.45));
        c.Fill(marks, colours.Ink.Alpha(0.5));
    }
}
