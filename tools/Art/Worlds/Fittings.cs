using static Work.Art.Kit;

namespace Work.Art;

/// <summary>The parts that symbols, frames and popups are built of.</summary>
public static class Fittings
{
    extension(Canvas c)
    {
        /// <summary>A coloured field, light in its middle and deep at its edge, with a pattern.</summary>
        public void Field(Shape shape, Ramp ramp, Pattern? pattern = null) => c.Inside(shape, () =>
        {
            var light = shape.Middle - (0, shape.Height * 0.1);
            c.Fill(shape, Radial(light, Math.Max(shape.Width, shape.Height) * 0.68, ramp.At(0.74), ramp.At(0.36).At(0.55), ramp.At(0.04)));
            c.Patterned(shape, pattern, Colour.White.Alpha(0.11), Math.Max(1, Math.Sqrt(shape.Width / 150)));
            c.Blurred(shape, 3.5, () => c.Line(shape.Move(1.5, 3), ramp.Ink.Alpha(0.8), 12));
        });

        /// <summary>A pattern over an area, so many times its own size.</summary>
        public void Patterned(Shape area, Pattern? pattern, Colour colour, double scale = 1) =>
            c.At(0, 0, () => pattern?.Invoke(c, area.Scale(1 / scale), colour), scale);

        /// <summary>A ring of some material along an outline.</summary>
        public Surface Ring(Shape outline, Material material, double width = 7.5) =>
            c.Solid(outline.Grow(width / 2) - outline.Grow(-width / 2), material with { Edge = Math.Max(material.Edge, 1.2), Casts = 0 });

        /// <summary>A plate: field, pattern and ring over their shadow.</summary>
        public void Plate(Shape outline, Ramp field, WorldStyle style)
        {
            c.Shadow(outline.Grow(3), 6, 0.55);
            c.Field(outline, field, style.Pattern);
            c.Ring(outline, style.Trim);
        }

        /// <summary>A band of 158 x 40 round the origin with a word on it.</summary>
        public void WordBand(Shape letters, Ramp ramp, WorldStyle style) => c.Apart(() =>
        {
            var cloth = Gloss(ramp.Shifted(-0.2))
                .Flat(3) with
            { Shine = 0, Rim = 0, Sheen = band => Down(band.Tint.Alpha(0.5), band.At(0.1).Alpha(0.7)) };
            var face = style.Band switch
            {
                Band.Swallowtail => "M-78-19Q0-13 78-19L71 0L78 19Q0 13-78 19L-71 0Z",
                Band.Ribbon => Box(0, -2, 130, 36, 2).Arched(330),
                Band.Tablet => Polygon("-68,-17 68,-17 79,0 68,17 -68,17 -79,0"),
                _ => Box(0, 0, 140, 32),
            };
            c.Shadow(face, 4);
            if (style.Band == Band.Ribbon)
                c.Both(() => c.Solid("M50-6L84-3L75 11L80 26L46 23Z", cloth with { Ramp = ramp.Shifted(-0.32) }));
            c.Solid(face, cloth);
            c.Ring(face, style.Trim, 3.4);
            if (style.Band == Band.Scroll) c.Both(() => c.Solid(Box(73, 0, 11, 40, 4) + Box(73, 0, 5, 48, 2.5), style.Trim));
            var fitted = letters.Fit(style.Band == Band.Ribbon ? 112 : 124, 26);
            c.Word(style.Band == Band.Ribbon ? fitted.Move(0, -2.4).Arched(330) : fitted.Move(0, -0.6), Gold, ramp.Ink);
        });

        /// <summary>A coin of radius 70 round the origin, with an enamel middle of radius 47 for its value.</summary>
        public void Coin(Ramp enamel, Material metal)
        {
            c.Shadow(Circle(0, 0, 70));
            c.Solid(Circle(0, 3.5, 69), Matte(metal.Ramp.Shifted(-0.3)).Flat(2));
            c.Solid(Circle(0, 0, 69), metal.Flat(5) with { Casts = 0 });
            var notches = All(Steps(61).Select(share => Segment(Point.Polar(share * 360, 62), Point.Polar(share * 360, 67.5))));
            c.Line(notches, metal.Ramp.At(0.14).Alpha(0.55), 1.5);
            c.Line(Circle(0, 0, 60.5), metal.Ramp.At(0.14).Alpha(0.7), 1.2);
            c.Beads(Circle(0, 0, 55.4), 2, metal.Ramp.Shifted(0.14), 6);
            c.Fill(Circle(0, 0, 48), Radial((6, 20), 66, enamel.At(0.42), enamel.At(0.2).At(0.5), enamel.Ink));
            c.Fill(Circle(0, 0, 46) - Ellipse(8, 40, 90, 56), Down("#FFFFFF50", "#FFFFFF08"));
            c.Ring(Circle(0, 0, 48.5), metal, 3);
        }

        /// <summary>The crown that means a jackpot, 44 wide round the origin.</summary>
        public void Crown(Material metal, Ramp jewel)
        {
            c.Solid(Polygon("-17,11 -22,-10 -9,0 0,-15 9,0 22,-10 17,11"), metal.Flat(3));
            c.Solid(Box(0, 12, 37, 6, 3), metal);
            foreach (var tip in Points("-22,-11 0,-16 22,-11")) c.Bead(tip, 2.8, metal.Ramp);
            c.Bead((0, 3), 3.4, jewel);
        }

        /// <summary>Four bars round a window, each drawn lying, so that a grain runs along it.</summary>
        public void Bars(Shape window, double thickness, Material material) =>
            c.Sides(window, thickness / 2, length => c.Solid(Box(0, 0, length + thickness, thickness, 3), material));

        /// <summary>Blocks of about a length round a window, some lighter and some darker: masonry, tiles, bamboo.</summary>
        public void Blocks(Shape window, double thickness, double length, Material material) => c.Sides(window, thickness / 2, between =>
        {
            var side = between + thickness;
            var count = (int)Math.Round(side / length);
            for (var index = 0; index < count; index++)
            {
                var block = Box((index + 0.5) * side / count - side / 2, 0, side / count - 1, thickness + c.Dice.Between(0, 3), 2.5);
                c.Solid(block, material with { Ramp = material.Ramp.Shifted(c.Dice.Within(0.07)), Casts = 0 });
            }
        });

        /// <summary>
        /// Draws along each side of a window, so far outside it: the origin is the side's middle, up is outwards. Tells the side's length.
        /// </summary>
        public void Sides(Shape window, double outside, Action<double> draw)
        {
            double wide = window.Width + 2 * outside, high = window.Height + 2 * outside;
            foreach (var turn in new[] { 90, 270, 180, 0 })
            {
                var upright = turn % 180 != 0;
                c.At(window.Middle + Point.Polar(turn - 90, (upright ? wide : high) / 2), () => draw(upright ? high : wide), turn: turn);
            }
        }

        /// <summary>
        /// Draws the upper left corner piece at all four corners, so far outside the window: its origin is on the corner.
        /// </summary>
        public void Corners(Shape window, double outside, Action draw)
        {
            foreach (var (x, y) in Points("-1,-1 1,-1 -1,1 1,1"))
            {
                var corner = window.Middle + (x * (window.Width / 2 + outside), y * (window.Height / 2 + outside));
                c.At(corner, () => c.Lifted(draw, 3), turn: y > 0 ? 180 : 0, flip: x * y < 0);
            }
        }

        /// <summary>A stem along a line with leaves on both sides: ivy, laurel, seaweed, holly.</summary>
        public void Vine(Shape line, double leaf, Ramp ramp)
        {
            c.Line(line, ramp.Ink, leaf * 0.12 + 1.6);
            c.Line(line, ramp.Deep, leaf * 0.12);
            foreach (var (index, (at, angle)) in line.Along((int)(line.Length / (leaf * 0.42))).Index())
            {
                var tip = at + Point.Polar(angle + (index % 2 * 2 - 1) * c.Dice.Between(32, 62), leaf * c.Dice.Between(0.8, 1.15));
                var blade = Sliver(at, tip, leaf * 0.5);
                var tone = c.Dice.Between(0.42, 0.62);
                c.Line(blade.Move(0.3, 0.7), ramp.Ink, 1.5);
                c.Fill(blade, ramp.At(tone));
                c.Fill(Sliver(at, tip, leaf * 0.24, leaf * 0.115 * (tip.X > at.X ? -1 : 1)), ramp.At(tone + 0.18));
            }
        }
    }
}
