/*
 * Paints the scene behind the reels and the stone gate around them. Desert works from the back to
 * the front, from stars and clouds through pyramids and dunes to the guardian, so the order of its
 * calls decides what covers what. The hour passed down supplies the colours, and a comparison with
 * Night switches a few details. Gate builds its sill, columns, lintel and cornice from the bounds
 * of the window it gets. Moving parts are keyed in the shared "idle" clip, whose keys here run to
 * 24.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The desert with its guardian, and the temple's gate in which the reels turn.</content>
public sealed partial class ZizuZoDuArt
{
    private static readonly Hour Sunset = new("#2A1038", "#B0522A", "#FFD27A", "#FFE6A8");
    private static readonly Hour Night = new("#050726", "#1E2C86", "#5FB4D6", "#D2ECFF");

    private static void Desert(Canvas c, Hour hour)
    {
        c.Finest = 0.8;
        // The choices below ask whether the hour is Night, so a third hour would be treated like
        // the sunset.
        c.Stars(hour == Night ? 20 : -190, hour == Night ? 220 : 50);
        c.Orb(-480, -104, 88, hour.Light, craters: hour == Night);
        c.Cloud(-600, -30, 240, hour, 0.5);
        c.Cloud(520, -190, 300, hour, 0.45);
        Ibises(c, hour);
        Pyramid(c, hour, (-630, 96), 150, 0.76);
        Pyramid(c, hour, (640, 96), 130, 0.8);
        Pyramid(c, hour, (478, 100), 200, 0.68);
        c.Mist(92, 60, hour.Horizon.Alpha(0.5));
        // From far to near: y grows while distance falls, and each row covers the feet of the one
        // before.
        foreach (var (y, distance) in new[] { (98, 0.86), (130, 0.66), (176, 0.46) }) Dunes(c, hour, y, distance);
        Palm(c, hour, (650, 220), (618, -60));
        c.Hazed(hour.Middle, 0.12, () => c.At(-478, 124, () => Jackal(c), 0.98));
        c.Hills(226, 24, hour, 0.14, 2);
        if (hour == Night) c.At(-620, 162, () => Brazier(c), 0.9);
        c.Motes(22, hour == Night ? Flight.Rise : Flight.Wander, () => c.Spark(0, 0, 8, hour == Night ? Teal.Mid : Gold.Mid), top: -120);
    }

    // They cross the sky once in each round of the scene, before the great light and behind the gate.
    private static void Ibises(Canvas c, Hour hour)
    {
        // The flight takes 17 of the 24 units; after that the birds wait at 860 until the round
        // starts again. The key's name has to match the layer below.
        c.Motions.Key("idle", "ibises", "ease", "linear").Key("idle", "ibises", "x", "0:-860 17:860 24:860")
            .Key("idle", "ibises", "y", "0:-40 17:50 24:50");
        c.Layer("ibises", (0, -160), () =>
        {
            // Each bird gets its own flapping about its own point, so the flock beats its wings
            // without being squeezed as a whole.
            foreach (var at in Points("40,-160 14,-172 12,-146 -14,-184 -18,-134 -44,-194"))
                c.Alive(new("scaleY", 0.9, 0.75), at, () => c.At(at, () =>
                {
                    c.Fill(Taper("-15,-7 -8,-9 0,1", 0, 3.4, 3).With(Taper("15,-7 8,-9 0,1", 0, 3.4, 3)), hour.Far(0.14));
                    c.Fill(Taper("-9,3 2,1 10,0 16,3", 0, 4.4, 1.6, 0.6), hour.Far(0.14));
                }));
        });
    }

    /// <summary>
    /// The shape is drawn 100 high and scaled by height / 100, with its foot near y 0. A height of
    /// 150 at foot y 96 puts the tip at -54.
    /// </summary>
    private static void Pyramid(Canvas c, Hour hour, Point foot, double height, double distance) => c.At(foot, () =>
    {
        // Both faces share the edge from the tip to (-26, 14), so there is no gap between them;
        // move that corner in both or in neither.
        Shape lit = Polygon("0,-100 -112,10 -26,14"), shaded = Polygon("0,-100 -26,14 112,10");
        c.Fill(shaded, Down(hour.Far(distance - 0.3), hour.Far(distance - 0.1)));
        c.Fill(lit, Down(hour.Far(distance).Mix(hour.Light, 0.5), hour.Far(distance + 0.06)));
        c.Inside(lit + shaded, () =>
        {
            // Seventeen courses from -82 to 10, one every 5.75. They are drawn wider than the
            // pyramid, and the surrounding clip trims them.
            c.Line(All(Steps(17).Select(share => Segment((-112, share * 92 - 82), (112, share * 92 - 82)))), hour.Far(0.1).Alpha(0.2), 0.7);
            // The box spans -103 to -85, above the topmost course line, and the clip turns it into
            // the gilded tip.
            c.Fill(Box(0, -94, 60, 18), Across(hour.Light, Gold.Mid.At(0.46), Gold.Deep.At(0.5)));
        });
        c.Alive(Flicker(0.8, 4), (0, -99), () => c.Glint(0, -99, 8));
    }, height / 100);

    // Each dune has a lit flank, and a shaded one behind its winding crest.
    private static void Dunes(Canvas c, Hour hour, double y, double distance)
    {
        // A dune is 520 wide and the next begins at most 300 further on, so neighbours overlap by
        // at least 220 and the row has no holes.
        for (var x = -760 + c.Dice.Between(0, 120); x < 800; x += c.Dice.Between(220, 300))
        {
            c.At(x, y, () =>
            {
                // The body goes down to 260, far below the crest, so that it hides the scenery
                // behind; the nearer rows then cover its lower part.
                c.Fill("M-260 40Q-110 14 0-20Q110 10 260 40V260H-260Z",
                    Linear((0, -20), (0, 90), hour.Far(distance).Mix(hour.Horizon, 0.4), hour.Far(distance - 0.16)));
                // The shade fades to nothing at 90, where its shape ends, so no lower edge shows.
                c.Fill("M0-20Q110 10 260 40V90H-20Q80 50 34 20Q8 2 0-20Z",
                    Linear((0, -20), (0, 90), hour.Far(distance - 0.26), hour.Far(distance - 0.2).Alpha(0)));
            });
        }
    }

    private static void Palm(Canvas c, Hour hour, Point foot, Point crown)
    {
        // The middle is pushed 12 to the right, which bends the trunk: between (650, 220) and
        // (618, -60) it passes (646, 80) instead of (634, 80).
        var trunk = Curve([foot, foot.Toward(crown, 0.5) + (12, 0), crown]);
        c.Silhouette(Taper(trunk, 20, 13, 10), hour, 0.2);
        c.Line(All(trunk.Along(22).Select(on => Segment(on.At - (6, 1), on.At + (5, 1)))), hour.Light.Alpha(0.16), 1.6);
        c.Alive(Sway(2.4, 6), crown, () =>
        {
            // The tips are offsets from the crown. Each frond bends over a point 55 percent of the
            // way out, raised by 22: the tip (-92, 34) gives (-50.6, -3.3).
            foreach (var tip in Points("-92,34 94,38 -104,-8 102,-6 -66,-52 70,-50 -6,-72 -50,62 46,64"))
                c.Frond(Curve([crown, crown + tip * 0.55 - (0, 22), crown + tip]), 40, Ramp.Of(hour.Far(0.24).Mix(Moss.Deep, 0.4)));
        });
    }

    // The guardian sits on his shrine and looks at the reels; the origin is the middle of its top.
    private static void Jackal(Canvas c)
    {
        // The stone is shared by the whole body; the far foreleg and far ear take a darker ramp so
        // that they recede.
        var stone = Gloss(Onyx) with { Shine = 0.25, Rim = 0.8 };
        c.Solid(Polygon("-74,10 74,10 82,110 -82,110"), Stone(Sand.Shifted(-0.2)))
            .Inside(() => Carve(c, Script(c, Rows(Box(0, 58, 112, 30), 28, 30), 1.3), Sand));
        c.Solid(Polygon("-88,0 88,0 78,20 -78,20"), Metal(Gold).Flat(3));
        Inlay(c, Segment((-78, 10), (78, 10)), 7);
        // The tail comes before the body, which covers its root, so the swaying shows no seam
        // there.
        c.Alive(Sway(9, 5), (-50, -12), () => c.Solid(Taper("-48,-11 -74,-16 -82,-44 -72,-70", 12, 14, 12, 0), stone));
        c.Solid(Taper("36,-112 42,-56 44,-10! 64,-6", 22, 13, 12, 11), stone with { Ramp = Onyx.Shifted(-0.12) });
        c.Solid(Smooth("-8,-186 28,-182 36,-150 46,-118 34,-80 8,-44 0,-2! -56,-2! -62,-36 -42,-84 -16,-130"), stone);
        c.Solid(Smooth("-56,-34 -38,-66 -8,-60 2,-36 -8,-14! 14,-11 18,-1! -48,-1!"), stone);
        c.Solid(Taper("16,-118 24,-60 25,-10! 48,-6", 30, 15, 13, 12), stone).Mark(Box(25, -28, 30, 9), Gold);
        c.Solid(Smooth("-15,-160! 10,-154 35,-160! 45,-128! 12,-118 -23,-132!"), Metal(Gold).Flat(4))
            .Mark(Taper("-22,-150 10,-143 42,-150", 6), Teal)
            .Mark(Taper("-24,-139 11,-130 46,-138", 6), Lapis);
        // The head, ears and eye sway together about the neck, so anything that belongs to the
        // head has to be drawn in here.
        c.Alive(Sway(2, 8), (10, -170), () =>
        {
            // Two quick twitches follow the time 6 and one follows 15. Repeating 0 before each
            // holds the ear still in between, and the 0 at 24 joins the end to the start.
            c.Motions.Key("idle", "ear", "turn", "0:0 6:0 6.1:-16 6.25:0 6.35:-12 6.55:0 15:0 15.1:-16 15.3:0 24:0");
            c.Layer("ear", (20, -206), () =>
                c.Solid(Smooth("10,-204! 16,-244 26,-274! 34,-240 30,-200!"), stone with { Ramp = Onyx.Shifted(-0.12) }));
            c.Solid(Smooth("-14,-188 -6,-212 20,-218 40,-205 84,-190 87,-181! 72,-174 40,-171 16,-160 -8,-166"), stone)
                .Engrave(Curve("80,-179 56,-180 36,-183"), 1.4);
            c.Solid(Smooth("-10,-202! -10,-242 -1,-280! 15,-244 17,-208!"), stone);
            c.Solid(Smooth("-4,-212! -4,-240 0,-264! 9,-240 10,-214!"), Metal(Gold).Sunk().Edged(0));
            c.Bead((85, -187), 4.4, Onyx);
            c.Fill(Taper("46,-196 32,-207 18,-205 6,-202", 0, 3, 2.4, 0), Gold.Mid);
            c.Alive(Flicker(0.8, 6), (32, -198), () => c.Spark(32, -198, 18, Teal.Mid));
            c.Fill(Sliver((22, -200), (42, -195), 6), Teal.Tint);
        });
    }

    /// <summary>
    /// Sill, lintel and columns are laid out about 0, so the window has to be centred on the origin
    /// for them to meet its edges.
    /// </summary>
    private static void Gate(Canvas c, Shape window)
    {
        c.Finest = 0.7;
        var wide = window.Width + 60;
        Shape Frieze(double y) => Script(c, Steps(30).Select(share => new Point((share - 0.5) * (window.Width - 30), y)), 0.95);
        c.Solid(Box(0, window.Bottom + 13, wide + 16, 26, 2), Stone(Sand)).Inside(() => Carve(c, Frieze(window.Bottom + 14), Sand));
        c.Ring(window.Grow(1), Metal(Gold), 4);
        c.Both(() => c.At(window.Right + 18, 0, () => Column(c, window.Height / 2)));
        c.Solid(Box(0, window.Top - 11, wide + 6, 22, 2), Stone(Sand)).Inside(() => Carve(c, Frieze(window.Top - 10), Sand));
        // From here y 0 is the foot of the cornice, 24 above the window. The lintel ends at 22,
        // and the gold bar drawn later hides the gap.
        c.At(0, window.Top - 24, () =>
        {
            var cornice = Mirrored($"0,-28 {wide / 2 + 16},-28! {wide / 2 + 5},-16 {wide / 2},0! 0,0");
            c.Solid(cornice, Matte(Sand).Flat(2)).Inside(() =>
            {
                // Four stripes 13 apart make a group of 52, so the groups follow one another
                // evenly. Seventeen groups reach from about -420 to 459; a cornice wider than that
                // would need more.
                foreach (var (index, ramp) in new[] { Lapis, Teal, Lapis, Carnelian }.Index())
                    c.Fill(All(Enumerable.Range(-8, 17).Select(group => Box(group * 52 + index * 13, -8, 9, 34, 4.5))), ramp.At(0.5));
                c.Fill(cornice, Down(Colour.Night.Alpha(0.6), Colour.Night.Alpha(0).At(0.7), Sand.Tint.Alpha(0.2)));
            });
            c.Solid(Box(0, -30, wide + 38, 8, 2), Matte(Sand).Flat(2));
            c.Solid(Box(0, 0, wide + 10, 6, 3), Metal(Gold));
            c.At(0, -10, () => c.Lifted(() => WingedSun(c), 4));
        });
    }

    private static void Column(Canvas c, double half)
    {
        c.Solid(Box(0, 0, 32, 2 * half), Matte(Sand)).Inside(() =>
        {
            // The signs take fixed places from -108 to 142, whatever the column's height.
            Carve(c, Script(c, Steps(11).Select(share => new Point(0, share * 250 - 108)), 1.15), Sand);
            foreach (var (index, ramp) in new[] { Lapis, Gold, Carnelian, Gold, Teal }.Index())
                foreach (var y in new[] { 46 - half, half - 38 })
                    c.Fill(Box(0, y + index * 5, 34, 4.4), Across(ramp.At(0.76), ramp.Mid, ramp.At(0.2)));
        });
        c.Solid(Box(0, half - 6, 40, 13, 4), Metal(Gold));
        c.At(0, -half, () => c.Solid(Mirrored("0,0 22,0! 20,16 16,34 15,43! 0,43"), Gloss(Teal))
            .Mark(All(Steps(3).Select(share => Leaf((share * 22 - 11, 46), (share * 40 - 20, 3), 12))), Lapis)
            .Mark(All(Steps(2).Select(share => Leaf((share * 12 - 6, 48), (share * 18 - 9, 20), 8))), Gold));
    }
}
