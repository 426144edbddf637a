/*
 * Paints the large scenery of one slot game: the landscape, the frame round the reels and the
 * doors of a transition. City works from the sky forward to the poppies and takes its light from
 * the Hour it is given, while Casement fits itself to the window it is given. Both build on Tower,
 * and all three reuse Clock, Gate or Poppy from the same class at other sizes. Way is the one
 * outline that GoldenWay fills and PoppyField keeps clear, so road and flowers stay in step.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The city beyond the poppy field, the casement round the reels, and the gates between the two games.</content>
public sealed partial class ZazoruzuRovovizAvEVArt
{
    /// <summary>
    /// The widths grow from 18 to 120 as the points come down the picture, which makes the road
    /// seem to approach. GoldenWay and PoppyField both read this outline, so a new course needs no
    /// change in either.
    /// </summary>
    private static Shape Way => Taper("-478,110 -452,128 -492,152 -480,190 -420,250", 18, 26, 44, 76, 120);

    private static void City(Canvas c, Hour hour)
    {
        c.Finest = 0.6;
        c.Stars(-20, 120);
        c.Orb(-478, -110, 96, hour.Light);
        c.Cloud(520, -60, 240, hour, 0.5);
        c.Cloud(-590, -206, 160, hour, 0.5);
        c.Beams((-478, 80), -90, 420, hour.Light.Alpha(0.6), 70);
        // The distant towers are mixed towards the horizon's colour more strongly, 0.5, than the
        // near city at 0.16, which sets them back in depth.
        c.Hazed(hour.Horizon.Mix(hour.Middle, 0.7), 0.5, () =>
        {
            foreach (var (x, height) in Points("-660,110 -622,160 -585,200 -392,180 420,110 450,150 482,96 610,130 640,90"))
                Tower(c, x, 110, height, 28, hour.Land(0.7));
        });
        c.Hills(96, 26, hour, 0.6, 5);
        c.Hazed(hour.Middle, 0.16, () =>
        {
            // The tallest tower, 330, comes first so that the lower ones stand before it. Orb,
            // clock and gate share its x of -478 and have to move with it.
            foreach (var (x, height) in Points("-478,330 -514,256 -442,270 -546,190 -412,200 -496,170 -458,160 -570,120"))
                Tower(c, x, 104, height, 36, Emerald.Shifted(-0.06));
            c.At(-478, -100, () => Clock(c, 15));
            c.At(-478, 76, () => Gate(c), 0.72);
        });
        Shape meadow = "M-700 118Q-480 92-300 116T300 124Q520 96 700 122V330H-700Z";
        // The meadow goes down before the road and the poppies, which lie on it.
        c.Fill(meadow, Down(hour.Far(0.45), hour.Far(0.15).At(0.6), hour.Far(0)));
        GoldenWay(c);
        PoppyField(c);
        c.Alive(Bob(12, 8), (484, -150), () => c.Hazed(hour.Middle, 0.15, () => c.At(484, -150, () => Balloon(c))));
        c.Motes(12, Flight.Fall, () => c.Fill(Leaf((-6, 0), (7, 0), 9, 2), Scarlet.Mid));
        c.Motes(12, Flight.Wander, () => c.Spark(0, 0, 8, hour.Horizon));
    }

    /// <summary>A spire of cut glass that stands on a height: three faces, a pointed cap, brass rings and lit windows.</summary>
    private static void Tower(Canvas c, double x, double foot, double height, double width, Ramp glass)
    {
        // y grows downwards. With foot 110, height 200 and width 28, top is -90, eaves -57.8 and
        // half 14. Keep height above 1.15 widths, or the eaves drop below the foot; at 0.35 widths
        // or less the floor count turns negative and Enumerable.Range throws.
        double top = foot - height, eaves = top + width * 1.15, half = width / 2;
        // The outline is painted first, so the faces cover its inner half and only about 1 of its
        // width of 2 shows.
        c.Line(Polygon([(x, top), (x + half, eaves), (x + half, foot), (x - half, foot), (x - half, eaves)]), glass.Ink, 2);
        // Each row holds a face's left and right edge, in halves of the width, and its tone. The
        // edges must meet, -0.4 to -0.4 and 0.4 to 0.4, or a gap opens between the faces.
        foreach (var (from, to, tone) in new[] { (-1, -0.4, 0.76), (-0.4, 0.4, 0.52), (0.4, 1, 0.26) })
        {
            double left = x + from * half, right = x + to * half;
            c.Fill(Polygon([(left, eaves), (right, eaves), (right, foot), (left, foot)]), Down(glass.At(tone), glass.At(tone - 0.24)));
            c.Fill(Polygon([(x, top), (right, eaves), (left, eaves)]), glass.At(tone + 0.16));
        }
        // A floor is 0.8 widths high. In the example above 167.8 / 22.4 is cut to 7 windows, the
        // first 12.32 below the eaves; a tower too low for one floor simply gets none.
        var floors = Enumerable.Range(0, (int)((foot - eaves) / (width * 0.8))).Select(floor => eaves + (floor + 0.55) * width * 0.8);
        c.Line(All(floors.Select(y => Segment((x, y - width * 0.1), (x, y + width * 0.1)))), Gold.Tint, width * 0.13);
        c.Fill(Box(x, eaves, width + 3, width * 0.13, 1), Across(Brass.Tint, Brass.Mid, Brass.Deep));
        c.Bead((x, top), width * 0.08, Brass);
    }

    private static void GoldenWay(Canvas c)
    {
        c.Fill(Way, Down(Gold.At(0.76), Gold.At(0.4), Gold.At(0.14)));
        c.Inside(Way, () =>
        {
            // Each course of paving is 1.14 times as high as the last, 3, then 3.42, then 3.9, so
            // the rows start at 110, 113 and 116.42 and widen towards the viewer.
            for (double y = 110, course = 3; y < 250; y += course, course *= 1.14)
            {
                // The loop has a single y and a single course for all its passes, and the lambdas
                // below run lazily, so they read copies that belong to this pass.
                var level = y;
                var high = course;
                var shift = c.Dice.Next();
                // Fewer joints at wider spacing cover about the same 208 units in each row: 26
                // joints 7.8 apart when the course is 3. The one shift per row staggers the
                // joints.
                var joints = Enumerable.Range(0, (int)(80 / high)).Select(joint => -560 + (joint + shift) * high * 2.6);
                c.Line(All(joints.Select(x => Segment((x, level), (x, level + high))).Append(Segment((-560, y), (-340, y)))),
                    Gold.Ink.Alpha(0.4), course * 0.13);
            }
        });
    }

    private static void PoppyField(Canvas c)
    {
        // The flowers keep out of the middle 740 units and stay 5 clear of the road.
        var field = Box(0, 172, 1386, 104) - Box(0, 172, 740, 120) - Way.Grow(5);
        // Rows are 26 deep: y = 160 gives 40 / 26 = 1. GroupBy returns groups in the order their
        // first point appears, so index follows depth only as long as Scatter yields points from
        // the top down.
        foreach (var (index, far) in c.Dice.Scatter(field, 11).GroupBy(at => (int)(at.Y - 120) / 26).Index())
        {
            // Dots grow with index, 4.4, 6.8, 9.2, and each gets a smaller one up and to the left
            // as its lit side.
            c.Line(Dots(far), Scarlet.At(0.26), 4.4 + 2.4 * index);
            c.Line(Dots(far).Move(-0.6, -1 - 0.4 * index), Scarlet.At(0.54 - 0.03 * index), 3 + 1.6 * index);
        }
        foreach (var (at, radius) in Points("-556,160 -410,176 -528,196 -630,178 400,150 640,170").Zip([24, 18, 20, 26, 16, 24]))
        {
            // The pivot is the foot of the stem at y = 260, so the flower swings while the root
            // stays put.
            c.Alive(Sway(4, 5), (at.X, 260), () =>
            {
                c.Line(Curve([at, at + (5, 40), (at.X, 260)]), Moss.Deep, 3.4);
                c.At(at, () => Poppy(c, radius));
            });
        }
    }

    private static void Balloon(Canvas c)
    {
        var silk = Mirrored("0,-66 40,-52 55,-14 40,24 14,54! 0,54");
        c.Line(Curves("-13,54 -11,76 | 13,54 11,76 | 0,54 0,76"), Sacking.Deep, 1.4);
        // Stripes come from shape arithmetic: the silk beyond 72% of its width plus the middle
        // 26%. At the widest point, 55, that is red from 39.6 to 55 and again within 14.3.
        c.Solid(silk, Satin(Ivory)).Mark(silk - silk.Scale(0.72, 1) + silk.Scale(0.26, 1), Scarlet);
        c.Line(Curve("-54,-8 -28,0 0,3 28,0 54,-8"), Brass.Mid, 4);
        c.Solid(Box(0, 55, 32, 6, 3), Metal(Brass));
        c.Solid(Polygon("-14,74 14,74 11,94 -11,94").Rounded(3), Matte(Walnut.Shifted(0.15)));
    }

    private static void Casement(Canvas c, Shape window)
    {
        // The second run of points, from 312 on, falls in the gaps of the first and is painted
        // over it. Only towers above 44 take the darker glass.
        foreach (var (x, height) in Points("288,50 240,62 192,54 144,40 96,37 48,37 312,38 264,42 216,44 168,40 120,32 72,32 26,32"))
            c.Both(() => Tower(c, x, window.Top - 6, height, 25, Emerald.Shifted(height > 44 ? -0.14 : 0)));
        c.Bars(window, 21, Metal(Brass).Flat(3));
        c.Sides(window, 10.5, length =>
        {
            // Whole stones are fitted to each side and centred. For a length of 600 there are 11,
            // about 51.3 apart, from x = -256.4 to 256.4; a side shorter than 52 gets none.
            var count = (int)(length / 52);
            for (var index = 0; index < count; index++)
            {
                double step = (length - 36) / count, x = (index + 0.5 - count / 2.0) * step;
                var stone = StepCut(step - 9, 13).Move(x, 0);
                c.Line(stone, Brass.Ink, 2);
                c.Fill(stone, Slant(Emerald.At(0.86), Emerald.At(0.4), Emerald.At(0.16)));
                c.Fill(StepCut(step - 16, 6).Move(x, 0), Slant(Emerald.At(0.4), Emerald.At(0.8)));
            }
        });
        // Only the right-hand corners are given and mirrored across x = 0, so the window has to be
        // centred there.
        c.Both(() =>
        {
            c.At(window.Right + 8, window.Top - 8, () =>
            {
                c.Solid(Cog(19, 10, 5), Metal(Brass).Flat(3));
                c.Gem(Regular(0, 0, 12, 8), Emerald);
            });
            foreach (var (at, radius) in Points("14,-26 -26,12 8,6").Zip([14, 14, 21]))
                c.At(at + (window.Right, window.Bottom), () => Poppy(c, radius));
        });
        c.At(0, window.Top - 22, () => Clock(c, 25));
    }

    private static void Gates(Canvas c)
    {
        c.Finest = 0.8;
        c.Doors(() =>
        {
            // Only the door to the right of x = 0 is described. The brass wheel is centred on the
            // meeting edge, so clipping to the leaf leaves half of it on this door.
            var leaf = Box(360, 0, 720, 660);
            c.Fill(leaf, Radial(default, 760, Emerald.Mid, Emerald.Deep.At(0.45), Emerald.Ink));
            // The pane outline and the two facet fills below repeat on the same 110 by 85 grid;
            // change the three together or the facets slip out of their frames.
            var panes = Patterns.Repeat(leaf, 110, 85, "M0-85L55 0L0 85L-55 0Z");
            c.Inside(leaf, () =>
            {
                c.Fill(Patterns.Repeat(leaf, 110, 85, "M0-85L0 85L-55 0Z"), Emerald.Tint.Alpha(0.16));
                c.Fill(Patterns.Repeat(leaf, 110, 85, "M-55 0L55 0L0 85Z"), Emerald.Ink.Alpha(0.2));
                // The narrower brass line lies on the dark one and leaves 1.7 of it as a rim on
                // either side.
                c.Line(panes, Emerald.Ink, 6);
                c.Line(panes, Brass.At(0.45), 2.6);
                c.Solid(Cog(236, 24, 26) - Circle(0, 0, 200), Metal(Brass).Flat(8));
                c.Solid(Box(14, 0, 28, 700), Metal(Brass).Flat(6));
            });
            c.Beads(Segment((14, -320), (14, 320)), 5, Brass, 30);
        });
        c.Emblem(Emerald, () => c.At(0, 10, () => Gate(c)), 2.4);
        c.Swarm(12, -20, 200, _ => Poppy(c, 24));
    }
}
