/*
 * Draws the settings of the jungle world: the backdrop, a small shrine, the frame round the reels
 * and the stone door. Jungle works from the sky forwards to the nearest leaves and takes its
 * colours from the Hour it is given. Pyramid serves both Jungle and Shrine, and the Mask sits on
 * both Wall and Door, so a change to either shows in two places. Door also writes its own motion
 * keys, under the same names as the layers it makes.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The temple in the water, the wall that holds the reels, and the door that opens on free spins.</content>
public sealed partial class ZararArt
{
    private static readonly Hour Morning = new("#06241A", "#1E7A3C", "#E8E27A", "#FFF8C8");
    private static readonly Hour Torchlight = new("#080A2A", "#1C3C78", "#48C8B8", "#D8FFF4");

    private static void Jungle(Canvas c, Hour hour)
    {
        // Only Torchlight counts as night; any other hour, however dark, gets the day version
        // without stars or craters, with a larger orb, a gold light in the temple and fewer,
        // smaller motes.
        var night = hour == Torchlight;
        c.Finest = 1;
        if (night) c.Stars(-20, 200);
        c.Orb(-480, -128, night ? 62 : 88, hour.Light, craters: night);
        c.Hills(50, 110, hour, 0.8, 7);
        // The decimal points in the first tuple make the array hold doubles. The palms stand at y
        // = 110, so the mist and the water drawn after them hide their feet.
        foreach (var (x, y, height, distance) in new[]
        {
            (-650.0, 110.0, 250.0, 0.55), (-372, 110, 190, 0.6), (420, 110, 230, 0.6), (540, 110, 300, 0.45), (650, 110, 240, 0.55),
        })
            Palm(c, (x, y), height, hour.Far(distance));
        c.Mist(90, 120, hour.Horizon.Alpha(0.5));
        c.Water(112, hour, -480);
        c.Hazed(hour.Middle, night ? 0.4 : 0.2, () => c.At(-474, 126, () => Pyramid(c, night ? Frost : Gold), 1.08));
        // The temple's base is 112 * 1.08, about 121, to either side, so the first ring at 132 - 8
        // = 124 runs just outside it.
        Ripples(c, (-474, 126), 132, hour);
        Ripples(c, (476, 128), 78, hour);
        // The head is placed with its foot at 144, but the box ends at 128, so its lowest part is
        // cut away as if under water. The ellipse lets a little more show in the middle, down to
        // 135, which curves the waterline.
        c.Inside(Box(476, 18, 240, 220) + Ellipse(476, 128, 66, 7), () =>
            c.Hazed(hour.Middle, 0.3, () => c.At(474, 144, () => Statue(c), 1, 7)));
        // Zip stops at the shorter list, so a new point needs a size too or its pad is left out.
        // The first pad lies under the frog and the second under the flower.
        foreach (var (at, size) in Points("-506,202 412,150 548,146 -410,160").Zip([58, 24, 20, 22])) LilyPad(c, at, size, hour);
        c.Flower(412, 143, 11, Pink, Citrine, pointed: true);
        c.Beams((-420, -330), 96, 480, hour.Light.Alpha(0.5));
        c.Hazed(hour.Top, 0.2, () => c.At(-506, 170, () => Frog(c), 0.62));
        c.Hazed(hour.Top, 0.25, () => c.Both(() =>
        {
            foreach (var line in new[] { "700,250 640,150 570,120", "690,260 660,120 690,40", "380,260 392,190 436,160" })
                c.Frond(Curve(line), 46, Green.Shifted(-0.14));
            foreach (var line in new[] { "700,-320 610,-270 540,-200", "620,-330 500,-290 420,-240", "700,-250 650,-190 630,-110" })
                c.Frond(Curve(line), 50, Green.Shifted(-0.22));
        }));
        // It sways from its upper end at y = -320, and the flowers are inside the same callback so
        // that they stay on the vine.
        c.Hazed(hour.Top, 0.15, () => c.Alive(Sway(2, 6), (470, -320), () =>
        {
            c.Vine(Curve("440,-320 452,-190 490,-110 540,-150 580,-320"), 18, Green);
            foreach (var (x, y) in Points("456,-176 494,-108 536,-146")) c.Flower(x, y, 17, Pink, Citrine, pointed: true);
        }));
        c.Motes(night ? 30 : 20, Flight.Wander, () => c.Spark(0, 0, night ? 9 : 6, Lime.Tint));
    }

    // Rings in the water before something that stands in it.
    private static void Ripples(Canvas c, Point middle, double reach, Hour hour)
    {
        c.Soft(Ellipse(middle.X, middle.Y + 12, reach * 0.85, 11), hour.Top.Alpha(0.55), 5);
        c.Alive(Pulse(0.04, 4), middle, () =>
        {
            // Half circles make the near side of the rings. They are flattened about the origin
            // and only then moved, as the other order would squash their position too. For a reach
            // of 132, ring 0 is 124 wide to a side and about 6.6 deep, and ring 2 is 148 and about
            // 21.
            foreach (var ring in new[] { 0, 1, 2 })
                c.Line(Arc(0, 0, reach + 12 * ring - 8, 0, 180).Scale(1, (7.0 + 6 * ring) / reach).Move(middle),
                    hour.Light.Alpha(0.6 - 0.18 * ring), 1.8);
        });
    }

    /// <summary>
    /// The notch is cut in units of the radius, so it grows with the pad, and cut before
    /// flattening, so it is foreshortened with it.
    /// </summary>
    private static void LilyPad(Canvas c, Point at, double size, Hour hour) => c.Hazed(hour.Top, 0.25, () =>
        c.Solid((Circle(0, 0, size) - Polygon("0.2,0.2 1,0.6 0.6,1").Scale(size)).Scale(1, 0.3).Move(at), Gloss(Green).Flat(2)));

    private static void Undergrowth(Canvas c)
    {
        c.Both(() =>
        {
            c.Fill(Polygon("104,110 104,-20 88,-20 88,4 76,4 76,28 64,28 64,110"), Across(Ruin.Deep, Ruin.Mid));
            c.Frond(Curve("110,-112 84,-84 78,-44"), 30, Green.Shifted(-0.14));
            c.Frond(Curve("100,-116 56,-104 24,-84"), 26, Green.Shifted(-0.22));
        });
        // Index counts from 0, so the layers are named rise-1, rise-2 and so on.
        foreach (var (index, at) in Points("-86,-6 88,-14 -78,24").Index())
            c.Layer($"rise-{index + 1}", at, () => c.Spark(at.X, at.Y, 7, Lime.Tint));
    }

    private static void Palm(Canvas c, Point foot, double height, Colour colour)
    {
        var top = foot + (height * 0.08, -height);
        c.Fill(Taper(Curve([foot, foot + (-6, -height / 2), top]), 12, 7), colour);
        // The fronds pair up about -90, straight up: -190 with 10, -155 with -25, -120 with -60.
        // The bend changes sign at the middle, so that the two sides mirror each other.
        foreach (var turn in new[] { -190, -155, -120, -60, -25, 10 })
            c.Fill(Sliver(top, top + Point.Polar(turn, height * 0.36), height * 0.06, turn < -90 ? 12 : -12), colour);
    }

    /// <summary>A stepped temple, 220 wide and 200 high, with a light in its door; its foot is the origin.</summary>
    private static void Pyramid(Canvas c, Ramp light)
    {
        c.Solid(Box(0, -156, 60, 44, 2), Stone(Ruin).Flat(3));
        // The beam is drawn before the roof, which covers its foot until the roof lifts by 34.
        c.Appears((0, -176), [Opens() with { By = 1.4 }], () => c.Fill(Polygon("-26,-176 26,-176 60,-252 -60,-252"),
            Linear((0, -176), (0, -252), Colour.White, light.Mid.Alpha(0.8).At(0.3), light.Mid.Alpha(0))));
        c.Acts((0, -176), [Rises(34).Beating(2, 0.1), Turns(-9)], () =>
        {
            c.Solid(Box(0, -188, 44, 22, 2), Stone(Ruin).Flat(3));
            c.Solid(Box(0, -177, 72, 9, 2), Stone(Ruin.Shifted(0.1)).Flat(2));
        });
        // The tiers go from the top down, so a lower one overlaps the one above. Tier 4 spans 44
        // to a side from y = -108 to -135, and tier 0 spans 112 from 0 to -27. The stair, the
        // doorway and the upper chamber rely on that total of 135.
        for (var tier = 4; tier >= 0; tier--)
        {
            double half = 112 - 17 * tier, y = -27 * tier;
            c.Solid(Polygon([(-half, y), (7 - half, y - 27), (half - 7, y - 27), (half, y)]), Stone(Ruin.Shifted(-0.05)).Flat(3))
                .Mark(All(c.Dice.Scatter(Box(0, y - 24, 2 * half, 8), 24).Select(at => Ellipse(at.X, at.Y, 11, 5))), Green, 1.4)
                .Shade(Box(half, y - 13, half * 1.3, 30), 0.4, 8);
        }
        c.Solid(Polygon("-30,0 -15,-135 15,-135 30,0"), Stone(Ruin.Shifted(0.14)).Flat(2))
            .Engrave(All(Steps(15).Select(share => Segment((-30, -135 * share), (30, -135 * share)))), 1.2);
        c.Halo(0, -152, 40, light.Mid.Alpha(0.8));
        c.Fill(Polygon("-12,-135 -9,-166 9,-166 12,-135"), Down(Colour.White, light.Tint, light.Mid));
    }

    /// <summary>A great stone head that has sunk to its chin; the waterline is the origin.</summary>
    private static void Statue(Canvas c)
    {
        var stone = Stone(Ruin.Shifted(-0.08));
        c.Both(() => c.Solid(Box(68, -64, 22, 62, 8), stone));
        c.Solid(Mirrored("0,-140 56,-128 66,-60 58,0! 0,0"), stone).Shade(Box(60, -60, 60, 160), 0.4, 10);
        c.Solid(Mirrored("0,-168 50,-158 70,-112! 0,-112"), stone).Mark(Ellipse(-18, -162, 54, 22), Green, 3);
        c.Solid(Box(0, -110, 142, 18, 4), stone.Flat(4));
        c.Both(() => c.Solid(Leaf((12, -80), (50, -84), 18), stone).Engrave(Curve("14,-80 31,-77 48,-84"), 2));
        c.Solid(Mirrored("0,-96 7,-92 11,-64 22,-52 0,-46"), stone);
        c.Solid(Ellipse(0, -26, 31, 13), stone).Engrave(Curve("-29,-25 0,-28 29,-25"), 2.4);
    }

    private static void Shrine(Canvas c)
    {
        c.Finest = 0.7;
        c.At(0, 38, () => Pyramid(c, Frost), 0.53);
        // The spark and the burst sit in the temple's doorway: -152 * 0.53 + 38 is about -43.
        // Moving or scaling the pyramid means working this out again.
        c.Alive(Pulse(0.3, 0.6), (0, -43), () => c.Spark(0, -43, 20, Frost.Mid));
        c.Burst((0, -43), Frost, 66);
    }

    // Blocks of stone that the jungle is taking back.
    private static void Wall(Canvas c, Shape window)
    {
        c.Finest = 0.8;
        c.Blocks(window, 22, 76, Stone(Ruin).Flat(4));
        c.Corners(window, 10, () =>
        {
            c.Solid(Box(0, 0, 42, 42, 4), Stone(Ruin.Shifted(0.08)).Flat(4));
            c.Gem(Regular(0, 0, 12, 4), Jade, Metal(Gold));
        });
        double top = window.Top - 16, side = window.Right + 15;
        c.Solid(Polygon([(-150, top), (-150, top - 14), (-104, top - 14), (-104, top - 27), (104, top - 27), (104, top - 14),
            (150, top - 14), (150, top)]), Stone(Ruin).Flat(4));
        // The right side is drawn and mirrored, so the window must be centred on x = 0. The fixed
        // points suit a large window: with window.Right under 295 or window.Top below -138 on the
        // page, a vine would double back on itself.
        c.Both(() =>
        {
            c.Vine(Curve([(160, top - 4), (220, top + 6), (280, top - 8), (side - 30, top)]), 15, Green);
            c.Vine(Curve([(side, top + 44), (side + 8, -110), (side - 3, -40), (side + 7, 30)]), 15, Green);
            c.Flower(222, top, 13, Pink, Citrine, pointed: true);
            Leaves(c, (side + 6, window.Bottom - 12), -60, 40);
        });
        // The gems leave the middle free for the mask, which is drawn last. Zip stops at the
        // shorter list, so a fifth place needs a fifth jewel.
        foreach (var (x, (_, stone, _)) in new[] { -84, -52, 52, 84 }.Zip(Jewels.Skip(1)))
            c.Gem(Regular(x, top - 12, 10, 6), stone, Metal(Gold));
        c.At(0, top - 20, () => Mask(c), 0.5);
    }

    // The world changes in the first moment, so the door is shut at once; then its halves grind apart.
    private static void Door(Canvas c)
    {
        const string play = Curtains.Play;
        c.Finest = 1.5;
        // Both passes draw the whole door and clip it to their own leaf, so the disc and the mask
        // match along the seam at x = 0 however the design changes.
        foreach (var side in new[] { -1, 1 })
        {
            // The layer and the keys below share this name, and each leaf needs its own to slide
            // its own way.
            var half = c.FreeName("door");
            var leaf = Box(360 * side, 0, 720, 664);
            c.Layer(half, default, () => c.Apart(() => c.Inside(leaf, () =>
            {
                c.Fill(leaf, Radial(default, 760, Ruin.Mid, Ruin.Deep, Ruin.Ink));
                // Drawn at a third of its size and scaled by 3, the brickwork covers 1440 by 672,
                // just over the height of 664 that the leaves need.
                c.At(0, 0, () => Patterns.Bricks(c, Box(0, 0, 480, 224), Ruin.Ink.Alpha(0.5)), 3);
                c.Solid(Circle(0, 0, 250), Stone(Ruin).Flat(12));
                c.Fill(Polygon("-20,-198 0,-236 20,-198").Around(24), Ruin.Deep);
                c.Solid(Circle(0, 0, 184), Matte(Lagoon).Sunk());
                c.Ring(Circle(0, 0, 184), Metal(Gold), 10);
                c.At(0, 10, () => Mask(c), 2.3);
                foreach (var x in new[] { 330, 450, 580 })
                    c.Vine(Curve([(x * side, -334), ((x + 22) * side, -160), ((x - 8) * side, x * 0.3 - 60)]), 34, Green);
                c.Line(Segment((0, -332), (0, 332)), Ruin.Ink, 4);
            })));
            // The leaves jolt 10 apart, settle back to 6 and then slide off. A leaf is 720 wide
            // from the seam, so 740 carries its inner edge 20 past where its outer edge had been.
            c.Motions.Key(play, half, "x", (0.55, 0), (0.63, 10 * side), (0.75, 6 * side), (1.5, 740 * side));
        }
        c.Layer("flash", default, () => c.Fill(Box(0, 0, 1440, 660), Lime.Tint));
        // The flash is gone by 0.35, before the leaves first stir at 0.55, so the shut door is
        // seen clearly for a moment.
        c.Motions.Key(play, "flash", "alpha", "0:0.7 0.35:0");
    }
}
