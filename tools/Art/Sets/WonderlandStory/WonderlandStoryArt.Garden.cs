/*
 * Paints the scenery behind the reels, and the frame in which a single figure is animated. Garden
 * builds the view from back to front, sky, moon, hills, lawn and grass, so the order of its calls
 * decides what covers what. Grounds adds the castle, hedges and mushrooms, each sunk in more haze
 * the further off it should look. Resident wraps a drawing given by its caller in an idle clip and
 * a finale.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The world behind the reels.</content>
public sealed partial class WonderlandStoryArt
{
    private static void Garden(Canvas c, Hour hour)
    {
        c.Stars(count: 90);
        MoonClock(c, hour);
        c.Cloud(-620, -20, 240, hour, 0.6);
        c.Cloud(560, -210, 260, hour, 0.45);
        c.Hills(90, 70, hour, 0.8);
        c.Mist(96, 70, hour.Horizon.Alpha(0.5));
        Lawn(c, hour);
        c.Blades(-693, -360, 232, 44, hour.Far(0), 7);
        c.Blades(360, 693, 232, 44, hour.Far(0), 7);
        c.Motes(14, Flight.Wander, () => c.Spark(0, 0, 10, Pink.Tint), top: -60);
    }

    // What stands in the garden at every hour.
    private static void Grounds(Canvas c)
    {
        // One haze colour serves all the things here at falling strengths, 0.42 for the castle,
        // then 0.3 and 0.1 for the mushrooms. The hedge has it mixed into its ramp instead.
        Colour haze = "#5A3C96";
        c.Hazed(haze, 0.42, () => c.At(474, 76, () => Castle(c), 0.96));
        var hedge = Ramp.Of(Ivy.Mid.Mix(haze, 0.35).Times(0.75));
        c.Both(() =>
        {
            c.Thicket(Box(540, 104, 350, 50, 16), hedge, 22);
            c.Fill(Box(640, 64, 7, 50), hedge.Ink);
            c.Thicket(Heart(640, 14, 46), hedge, 17);
            foreach (var at in Points("420,100 480,112 548,96 616,112 622,2 656,18")) c.Bead(at, 5, Ruby);
        });
        c.Hazed(haze, 0.3, () => c.At(-596, 236, () => Mushroom(c, Teal), 1.25, -10));
        c.Hazed(haze, 0.1, () => c.At(-474, 250, () => Mushroom(c, Crimson), 1.7));
    }

    // They stand on the origin.
    private void Resident(string name, Action<Canvas> draw) => Moving(name, 330, 780, c =>
    {
        // The keys find their target by the layer name "all". In the finale it makes two hops, 46
        // and then 30, squashed at each landing.
        c.Motions.Clip("idle", 6, loop: true).Clip("finale", 1.2).Lively(("idle", 1), ("finale", 1.6))
            .Key("finale", "all", "y", "0:0 0.2:46 0.42:0 0.62:30 0.84:0")
            .Key("finale", "all", "scaleY", "0:0.92 0.2:1.05 0.42:0.94 0.62:1.03 0.84:0.97 1:1");
        c.Layer("all", default, () => c.At(0, 0, () => draw(c), 1.5));
    });

    private static void MoonClock(Canvas c, Hour hour)
    {
        c.Orb(-472, -128, 92, hour.Light);
        c.At(-472, -128, () =>
        {
            var ink = hour.Middle.Alpha(0.4);
            c.Line(Circle(0, 0, 88).With(Circle(0, 0, 64)), ink, 1.4);
            c.Fill(Leaf((0, -66), (0, -87), 7).Around(12), ink);
            c.Alive(Spin(-360, 24), default, () => c.Fill(Leaf((0, 10), (0, -80), 7), ink));
        }, 0.96);
    }

    // Chequered, and running away to the horizon.
    private static void Lawn(Canvas c, Hour hour)
    {
        // Every column line runs through (0, 76), the vanishing point, because x and depth grow by
        // the same factor 1.3 per row. Row 0 starts at y 116, the top edge of the box filled
        // below, and row 7 ends near 327, past its bottom at 320.
        Point At(int column, int row) => new Point(column * 56, 40) * Math.Pow(1.3, row) + (0, 76);
        var squares = from row in Enumerable.Range(0, 7)
                      from column in Enumerable.Range(-13, 26)
                      where (row + column) % 2 == 0
                      select Polygon([At(column, row), At(column + 1, row), At(column + 1, row + 1), At(column, row + 1)]);
        c.Fill(Box(0, 218, Scenery.Width, 204), Down(hour.Far(0.5), hour.Far(0.05)));
        c.Fill(All(squares), Down(hour.Horizon.Alpha(0.5), hour.Middle.Alpha(0.3)));
    }

    // Crooked towers under heart-red roofs; it stands on the origin.
    private static void Castle(Canvas c)
    {
        // Walls narrow to a waist at half height. With height 176 and width 32 the roof's tip is
        // near -237 and its heart at -240.
        void Tower(double x, double height, double width, double lean) => c.At(x, 0, () =>
        {
            var wall = Mirrored($"0,{-height} {width * 0.56},{-height}! {width * 0.42},{-height * 0.5} {width * 0.56},6! 0,6");
            c.Fill(wall, Across(China.Deep, China.Tint.At(0.3), China.Deep.At(0.7), China.At(0.14)));
            var roof = Mirrored($"0,{-width * 1.9}! {width * 0.26},{-width * 0.8} {width * 0.82},2! 0,7").Move(0, -height);
            c.Fill(roof, Across(Crimson.Mid, Crimson.Tint.At(0.3), Crimson.Mid.At(0.5), Crimson.Ink));
            c.Fill(Heart(0, -height - width * 2, 6), Gold.Mid);
            foreach (var y in new[] { 0.78, 0.46 }) c.Fill(Box(0, -height * y, 7, 14, 3.5), Gold.Mid);
        }, turn: lean);
        Tower(-26, 140, 26, -4);
        Tower(14, 176, 32, 2);
        Tower(52, 116, 26, 7);
        // Drawn between the towers, so the first three stand behind this wall and the last two
        // before it.
        c.Solid(Box(2, -26, 120, 64) - All(Steps(6).Select(share => Box(share * 96 - 46, -58, 8, 14))), Matte(China).Flat(4));
        Tower(-62, 78, 26, -8);
        Tower(74, 64, 22, 10);
        c.Halo(4, -18, 40, Gold.Mid.Alpha(0.6));
        c.Fill(Heart(4, -20, 20), Down(Gold.Tint, Orange.Mid));
    }
}
