/*
 * Paints ready-made ornaments onto a canvas, building their shapes with Kit and laying them back
 * to front, so that a later call covers an earlier one. Some are designed at a fixed size round
 * the origin, and Canvas.At brings them to their place and scale; others reckon their sizes from
 * the shape or width they get. Where light must keep coming from the upper left, points go through
 * Place and lengths through Unit first, and the painting then runs inside Upright. No state is
 * kept here between calls: layers and motions belong to the canvas.
 */
using static Work.Art.Kit;

namespace Work.Art;

/// <summary>Small things that many pictures have.</summary>
public static class Things
{
    extension(Canvas c)
    {
        /// <summary>A cut stone. Its outline is a polygon; a round one is cut into ten sides.</summary>
        public void Gem(Shape shape, Ramp ramp, Material? setting = null)
        {
            var size = Math.Min(shape.Width, shape.Height);
            // The minimums keep a setting visible round tiny stones: a size of 40 grows by 4.4, a
            // size of 10 by 1.6 rather than 1.1.
            if (setting != null) c.Solid(shape.Grow(Math.Max(1.6, size * 0.11)), setting.Flat(Math.Max(1.4, size * 0.1)));
            var placed = c.Place(shape);
            c.Touch(placed, size * 0.06 * c.Unit, setting == null ? 0.4 : 0);
            c.Line(shape, ramp.Ink, Math.Min(2.2, size * 0.12));
            // A single curved segment, such as a rounded corner, is enough to have the outline
            // sampled at ten points instead of using its own corners. Distinct drops a repeated
            // closing point, which would make a facet without width.
            var straight = shape.Path.SegmentMasks == SkiaSharp.SKPathSegmentMask.Line;
            Point[] outer = straight ? [.. placed.Path.Points.Distinct().Select(point => (Point)point)]
                : [.. placed.Along(10).Select(on => on.At)];
            c.Inside(shape, () => c.Upright(() => Facets(c, placed, outer, ramp)));
            // The limit is on the placed size: a stone of 10 gets no glint at a Unit of 1, but
            // does at 2.
            if (size * c.Unit > 12) c.Upright(() =>
                c.Glint(placed.Middle.X - placed.Width * 0.22, placed.Middle.Y - placed.Height * 0.24, size * c.Unit * 0.2));
        }

        /// <summary>A small ball, cheap enough for hundreds: a pearl, a rivet, a berry, a bulb.</summary>
        public void Bead(Point at, double radius, Ramp ramp)
        {
            var middle = c.Place(at);
            var size = radius * c.Unit;
            c.Upright(() =>
            {
                // Sits low and to the right, so the rim is heavier away from the light: at size 10
                // it reaches 13.2 below the middle, but its top stays hidden under the ball. The
                // two lighter discs lie wholly within the ball, so no clipping is needed.
                c.Fill(Circle(middle + new Point(0.1, 0.2) * size, size * 1.12), ramp.Ink.Alpha(0.8));
                c.Fill(Circle(middle, size), ramp.At(0.36));
                c.Fill(Circle(middle - new Point(0.12, 0.16) * size, size * 0.78), ramp.At(0.64));
                c.Fill(Circle(middle - new Point(0.3, 0.38) * size, size * 0.32), ramp.At(0.98));
            });
        }

        /// <summary>Beads along a line, a gap apart; by default they touch.</summary>
        public void Beads(Shape line, double radius, Ramp ramp, double gap = 0)
        {
            // The count is rounded down: a line of 105 with radius 4 and gap 2 gets 10 beads. A
            // line shorter than one bead still gets one.
            foreach (var (at, _) in line.Along(Math.Max(1, (int)(line.Length / (2 * radius + gap))))) c.Bead(at, radius, ramp);
        }

        /// <summary>A twisted rope or a braid along a line.</summary>
        public void Rope(Shape line, double width, Ramp ramp)
        {
            var twists = line.Along((int)(line.Length / (width * 0.72))).ToArray();
            // Each strand crosses the line at 42 degrees and reaches the given length to both
            // sides of its point. At width 10 the points are about 7.2 apart and a strand covers
            // 11.6 along the line, so neighbours overlap.
            Shape Strands(double length, double thickness, Point shift) => All(twists.Select(on =>
                Sliver(on.At - Point.Polar(on.Angle + 42, length) + shift, on.At + Point.Polar(on.Angle + 42, length) + shift, thickness)));
            c.Line(line, ramp.Ink, width + 1.4);
            c.Line(line, ramp.At(0.24), width * 0.9);
            c.Fill(Strands(width * 0.78, width * 0.46, default), ramp.Mid);
            c.Fill(Strands(width * 0.46, width * 0.17, (-width * 0.07, -width * 0.1)), ramp.Tint);
        }

        /// <summary>
        /// An animal's eye, drawn as the one on the picture's right: its nose is to the left. A frown of 0 is gentle, 1 fierce.
        /// With the ramp of a lid it blinks in a symbol's idle, and before its win.
        /// </summary>
        public void Eye(double x, double y, double radius, Ramp iris, double frown = 0.5, bool slit = false, Ramp? lid = null) =>
            c.At(x, y, () =>
        {
            // Drawn for a radius of 10 and scaled by At. A stronger frown lowers the nose side and
            // lifts the outer corner: at 1 they lie at -12,6 and 13,-7.
            var opening = frown <= 0 ? Circle(0, 0, 10)
                : Smooth($"-12,{3 + 3 * frown}! -5,{-9 + 5 * frown} 5,{-10 + 2 * frown} 13,{-2 - 5 * frown}! 8,6.4 -2,9");
            c.Soft(opening.Scale(1.45), iris.Ink.Mix(Colour.Night, 0.5).Alpha(0.45), 2.4);
            // The inner half of this line is painted over below. The shift leaves about 2.8
            // showing above the eye and 1.4 below, like a heavy upper lid.
            c.Line(opening.Move(0, -0.7), "#14070C", 4.2);
            c.Inside(opening, () =>
            {
                // The iris reaches only 9.6 from the middle, so this fills the corners beyond it.
                c.Fill(opening, iris.Ink);
                c.Fill(Circle(0, 0, 9.6), Radial((0, 4), 12, iris.Tint, iris.Mid.At(0.45), iris.Deep.At(0.85), iris.Ink));
                c.Fill(Ellipse(0, -0.4, slit ? 2 : 4.8, slit ? 7.6 : 4.8), "#0E0610");
                // Subtracting the lowered copy leaves a band along the top, the shadow of the lid.
                c.Fill(opening - opening.Move(0, 3.4), Colour.Night.Alpha(0.4));
                var middle = c.Place((0, 0));
                var size = c.Unit;
                c.Upright(() => c.Fill(Circle(middle + new Point(-3.2, -2.4) * size, 2.4 * size)
                    .With(Circle(middle + new Point(3.4, 3.4) * size, size)), Colour.White));
            });
            // Comes after the clipped part, because the lid has to reach over the dark line
            // outside the opening.
            if (lid != null) c.Lid(default, opening.Grow(2.6), lid);
        }, radius / 10);

        /// <summary>A closed lid over an eye. It falls in a symbol's idle, and before its win.</summary>
        public void Lid(Point middle, Shape shape, Ramp ramp)
        {
            if (!c.Motions.Has("idle")) return;
            // The motion keys and the layer find each other by this name, so each lid needs its
            // own, or two eyes would share one.
            var name = c.FreeName("lid");
            // Pairs of time and value; the layer shows while the value is above 0, here from 0.82
            // to 0.94.
            c.Motions.Key("idle", name, "show", "0:0 0.82:1 0.94:0");
            foreach (var clip in c.Motions.Acting) c.Motions.Key(clip, name, "show", "0:0 0.03:1 0.14:0");
            // Hidden at rest, so the eye is open wherever no clip shows the lid.
            c.Layer(name, middle, hidden: true, draw: () =>
            {
                c.Fill(shape, Down(ramp.At(0.4), ramp.Mid));
                var half = shape.Width / 2 - 2.4;
                c.Fill(Sliver(middle + (-half, half * 0.3), middle + (half, -half * 0.15), half * 0.2, half * 0.4), "#14070C");
            });
        }

        /// <summary>A blossom seen from the front, with one or more rings of round or pointed petals.</summary>
        public void Flower(double x, double y, double radius, Ramp petals, Ramp heart, int count = 5, int rings = 1,
            bool pointed = false) => c.At(x, y, () =>
        {
            // Petals narrow as they grow in number: 5 get the full 19, 8 get 12.
            var width = Math.Min(19, 96.0 / count);
            var petal = pointed ? Leaf((0, 0), (0, -21), width * 0.7) : Mirrored($"0,-20 {width * 0.44},-16.5 {width * 0.42},-9 0,0!");
            for (var ring = 0; ring < rings; ring++)
            {
                var material = Matte(petals.Shifted(0.1 * ring)) with { Depth = 0.6, Edge = 0.6, Rim = 0 };
                // Outer rings come first, so smaller ones lie on top. Each turns half a petal's
                // step further, 36 degrees for five petals, to fill the gaps; the scales run 1,
                // 0.73, 0.46, 0.19.
                c.At(0, 0, () => c.Around(count, () => c.Solid(petal, material)), 1 - 0.27 * ring, ring * 180.0 / count);
            }
            c.Halo(0, 0, 11, petals.Deep.Alpha(0.9));
            c.Bead((0, 0), 3.6, heart);
        }, radius / 20);

        /// <summary>A leaf with its veins.</summary>
        public void Foliage(Point root, Point tip, double width, Ramp ramp, double bend = 0)
        {
            // Must stay the same curve as the spine inside Leaf, or the rib leaves the middle of
            // the blade.
            var rib = Curve([root, root.Toward(tip, 0.5) + (tip - root).Unit.Across * bend, tip]);
            var veins = rib.Along(4)
                .SelectMany(on => new[] { -42, 42 }.Select(side => Segment(on.At, on.At + Point.Polar(on.Angle + side, width * 0.6))));
            // Side veins near the tip are longer than the blade is wide there; Inside cuts them
            // off at the outline.
            c.Solid(Leaf(root, tip, width, bend), Matte(ramp) with { Depth = 0.7, Edge = 0.7 }, rib)
                .Inside(() => c.Line(All(veins.Append(rib)), ramp.Tint.Alpha(0.45), Math.Max(0.5, width * 0.04)));
        }

        /// <summary>A flame that stands on a point.</summary>
        public void Flame(double x, double y, double height, Ramp ramp) => c.At(x, y, () =>
        {
            var flame = Smooth("0,2 -15,-4 -20,-20 -15,-38! -10,-29! -7,-46 5,-66! 6,-48 13,-36! 17,-46! 21,-22 15,-4");
            c.Halo(0, -24, 46, ramp.Deep.Alpha(0.6));
            c.Fill(flame, Down(ramp.At(0.26), ramp.At(0.42)));
            c.Soft(flame.Scale(0.76), ramp.Mid, 1.2);
            // The negative width mirrors the core, so its tongues don't repeat those around it.
            // Scaling from the origin keeps all three flames on the same foot.
            c.Soft(flame.Scale(-0.46, 0.46), ramp.At(0.95), 1.4);
        }, height / 66);

        /// <summary>A bubble or a ball of thin glass, over whatever is inside it.</summary>
        public void Bubble(double x, double y, double radius, Ramp ramp)
        {
            var at = c.Place((x, y));
            var size = radius * c.Unit;
            c.Upright(() =>
            {
                // Almost clear in the middle and dense only near the edge, so what was drawn
                // before shows through.
                c.Fill(Circle(at, size),
                    Outward(ramp.Mid.Alpha(0.04), ramp.Mid.Alpha(0.16).At(0.7), ramp.Mid.Alpha(0.5).At(0.92), ramp.Tint.Alpha(0.9)));
                c.Fill(Taper(Arc(at.X, at.Y, size * 0.76, -170, -100), 0, size * 0.17, 0), "#FFFFFFE0");
                c.Fill(Taper(Arc(at.X, at.Y, size * 0.84, 15, 85), 0, size * 0.09, 0), ramp.Tint.Alpha(0.7));
            });
        }

        /// <summary>Letters that stand out: a face of some material in a border of another, with thickness below.</summary>
        public void Lettering(Shape letters, Material face, Material? border = null, double borderWidth = 4)
        {
            var outline = letters.Grow(border == null ? borderWidth * 0.5 : borderWidth);
            var side = (border ?? face).Ramp;
            var thick = borderWidth * 0.9;
            c.Line(outline.Move(0, thick), side.Ink, 2);
            // Goes from the lowest copy to the highest, each a little lighter if there is a
            // border: with a borderWidth of 4 they lie 3.6, 2.34 and 1.08 down.
            foreach (var share in Steps(3))
                c.Fill(outline.Move(0, thick * (1 - share * 0.7)), border == null ? side.Ink : side.At(0.1 + 0.08 * share));
            if (border == null) c.Fill(outline, side.Ink);
            else c.Solid(outline, border.Flat(borderWidth * 0.8) with { Casts = 0, Grain = null });
            c.Solid(letters, face with { Edge = border == null ? 0 : face.Edge, Casts = 0 });
        }

        /// <summary>A word in shining gold, or another ramp, as on bands and coins.</summary>
        public void Word(Shape letters, Ramp ramp, Colour? ink = null)
        {
            var edge = letters.Height * 0.17;
            c.Line(letters.Move(0, edge * 0.36), ink ?? ramp.Ink, edge);
            c.Line(letters, ink ?? ramp.Ink, edge);
            // The first At picks a tone, the second its place on the way down. The stops at 0.46
            // and 0.52 are close together, which gives the hard break of polished metal.
            c.Fill(letters, Down(ramp.At(0.97), ramp.At(0.74).At(0.46), ramp.At(0.56).At(0.52), ramp.At(0.42).At(0.84), ramp.At(0.7)));
        }
    }

    /// <summary>
    /// Expects stone and corners already placed, with the corners in order round the outline. The
    /// first fill also colours the slivers between a round stone and its ten-sided cut.
    /// </summary>
    private static void Facets(Canvas c, Shape stone, Point[] outer, Ramp ramp)
    {
        var middle = outer.Aggregate((sum, corner) => sum + corner) * (1.0 / outer.Length);
        Point[] table = [.. outer.Select(corner => middle.Toward(corner, 0.54))];
        c.Fill(stone, Slant(ramp.At(0.8), ramp.At(0.2)));
        for (var index = 0; index < outer.Length; index++)
        {
            var next = (index + 1) % outer.Length;
            Point half = outer[index].Toward(outer[next], 0.5), facing = (half - middle).Unit;
            // Y grows downwards, so a side facing straight up gets about 0.78 and one facing down
            // 0.26.
            var tone = 0.52 - 0.3 * (facing.X * 0.5 + facing.Y * 0.86);
            c.Fill(Polygon([outer[index], outer[next], table[next], table[index]]), ramp.At(tone));
            // Lower sides gain more here, as if light left the stone through them: the lowest
            // rises from 0.26 to 0.60.
            c.Fill(Polygon([half, table[next], table[index]]), ramp.At(tone + (facing.Y > 0.3 ? 0.34 : 0.13)));
            c.Fill(Polygon([outer[index], half, table[index]]), ramp.At(tone - 0.12));
        }
        c.Fill(Polygon(table), Slant(ramp.At(0.42), ramp.Mid, ramp.At(0.86)));
        // A triangle over the upper left, stretched to the stone's size and kept within the table,
        // as a pale reflection.
        c.Fill(Polygon(table) & Polygon("-9,-9 9,-9 -9,7").Scale(stone.Width / 18, stone.Height / 18).Move(middle), "#FFFFFF38");
        c.Line(Polygon(table), ramp.Tint.Alpha(0.8), Math.Min(0.8, stone.Width * 0.025));
    }
}
