/*
 * Draws the characters and props of one slot game, each round its own origin so that callers can
 * place and scale it. A figure is painted from back to front, and its parts are nested in
 * callbacks: whatever sits inside an outer Acts moves with it and adds its own motion on top.
 * Alive wraps the idle movement, while Appears and Vanishes exchange parts between rest and
 * action. Small pieces such as Paw, Stitches, Sheaf, Crow, Shoe and TopHat serve the larger
 * figures, and Gate, Clock and Poppy also appear in the scenery. Ramps are shared, so recolouring
 * one can touch several pictures.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The people and things of the city, each round the origin.</content>
public sealed partial class ZazoruzuRovovizAvEVArt
{
    private static readonly Ramp Tawny = new("#FFEDB8", "#F2B450", "#B86A1E", "#4A2008");
    private static readonly Ramp Mane = new("#F2A04A", "#B4561A", "#6A2810", "#2A0C06");
    private static readonly Ramp Straw = new("#FFF8C0", "#FFD84E", "#C88A1A", "#4E2A04");
    /// <summary>
    /// Besides the straw man's cloth this colours the balloon's ropes.
    /// </summary>
    private static readonly Ramp Sacking = new("#FFF0D0", "#E4BE88", "#A8784A", "#46260E");
    private static readonly Ramp Copper = new("#FFE2C4", "#EE9458", "#A8481E", "#3A1206");

    // He cowers, takes heart, and roars with raised paws, so that his crown jumps.
    private static void Lion(Canvas c)
    {
        // One lock of the mane, repeated round the head by Around(13). The circle joined to the
        // ring fills its middle, so no gap shows between the locks.
        var curl = Leaf((0, -26), (0, -76), 34, 7);
        // This group holds the whole head, so mane, face and crown swell and lift together; the
        // paws stand outside it and keep their own motion.
        c.Acts((0, 40), [Grows(0.08).Wound(1.4).Beating(3, 0.3), Rises(4).Wound(2)], () =>
        {
            c.Solid(curl.Around(13).Scale(0.92, 1) + Circle(0, 0, 40), Matte(Mane.Shifted(-0.14)));
            c.Fur(new((0, 0), 15, 4.4), () => c.Solid(Ellipse(0, 1, 49, 55), Matte(Mane.Shifted(0.08))));
            c.Both(() => c.Acts((28, -28), [Turns(18)], () =>
                c.Solid(Circle(31, -36, 13), Matte(Tawny)).Mark(Circle(31, -35, 7), Mane, 1.5)));
            c.Solid(Mirrored("0,-42 24,-38 37,-14 37,10 25,34 0,48"), Matte(Tawny))
                .Mark(Ellipse(18, -7, 13, 10).Both(), Ivory, 3)
                .Shade(Taper("10,-14 11,0 18,14", 3, 6, 3).Both(), 0.5, 2)
                .Engrave(Curves("0,-34 0,-22"));
            // The first callback paints the inside of the mouth with its tongue, the second the
            // chin. The dark lip sits under Vanishes and the fangs below under Appears, so the
            // closed mouth gives way to the open one.
            c.Jaw((0, 27), 19, () =>
            {
                c.Solid(Mirrored("0,24 19,25 20,46 12,58 0,61"), Matte(Crimson.Shifted(-0.4)).Sunk());
                c.Solid(Mirrored("0,41 9,42 10,52 0,58"), Gloss(Pink).Edged(0.5));
            }, () =>
            {
                c.Solid(Ellipse(0, 40, 13, 11), Matte(Ivory));
                c.Vanishes((0, 32), [], () => c.Fill(Ellipse(0, 32, 10, 6), Scarlet.Ink));
            });
            c.Both(() => c.Appears((12, 28), [Opens(0.2)], () => c.Solid(Taper("12,28 13,38 11,47", 8, 6, 0), Gloss(Snow).Edged(0.5))));
            // The with expression copies the material and changes Casts for this shape alone, so
            // the other Tawny parts keep their setting.
            c.Solid(Mirrored("0,-16 7,-12 12,12 0,16"), Matte(Tawny.Shifted(0.08)).Edged(0) with { Casts = 0.2 });
            c.Both(() =>
            {
                // The muzzle follows the jaw and the fangs, so its lower edge hides where both
                // begin.
                c.Solid(Ellipse(11.5, 24, 14, 11), Matte(Ivory).Edged(0.7));
                c.Line(Dots(Points("11,23 17,22 14,28 20,27")), Mane.Deep, 1.5);
                c.Fill(All(Sliver((22, 23), (50, 19), 1.2, -2), Sliver((22, 27), (48, 32), 1.2, -2)), Ivory.Tint);
                c.Eye(18, -9, 6.4, Emerald, frown: 0.3, lid: Tawny);
                c.Acts((18, -19), [Rises(-3), Turns(16)], () => c.Fill(Taper("8,-19 17,-22 29,-18", 2, 4.4, 0), Mane.Deep));
            });
            c.Solid(Mirrored("0,8 11,9 10,15 0,22!"), Gloss(Mane.Shifted(-0.3)));
            // Three motions are stacked: the head carries the crown, this Acts makes it jump and
            // tilt, and the Alive inside keeps it swaying.
            c.Acts((0, -46), [Rises(13).Wound(0.1).Beating(2, 0.5), Turns(-18).Beating(2, 1.2)], () =>
                c.Alive(Sway(4, 0.6), (0, -40), () => c.At(3, -56, () => c.Crown(Metal(Gold), Emerald), 1.15, 8)));
        });
        // The paws come last, in front of mane and face.
        c.Both(() => c.Appears((50, 52), [Unfolds(0.3), Swings(20).Beating(3, 1)], () => Paw(c, (51, 30))));
    }

    private static void Paw(Canvas c, Point at) => c.At(at, () =>
    {
        c.Solid(Taper("0,2 0,28", 25, 22), Matte(Tawny.Shifted(-0.06)));
        foreach (var (x, y) in Points("-14,-8 -5,-14 5,-14 14,-8"))
        {
            // Each claw runs outwards from its toe: the toe at (-14, -8) gives a tip at (-16.8,
            // -21). The toe is painted next and covers the claw's root.
            c.Solid(Taper(Segment((x, y), (x * 1.2, y - 13)), 6, 0), Gloss(Snow).Edged(0.5));
            c.Solid(Circle(x, y, 7), Matte(Tawny));
        }
        c.Solid(Ellipse(0, 2, 18, 14), Matte(Tawny));
        // The five pads are one shape and one fill, laid over palm and toes.
        c.Fill(All(Ellipse(0, 5, 8.4, 6), Circle(-13, -8, 3), Circle(-4.6, -13, 3), Circle(4.6, -13, 3), Circle(13, -8, 3)), Mane.Deep);
    });

    // Somebody winds him up: his hat whistles like a kettle, and his heart beats.
    private static void ClockworkMan(Canvas c)
    {
        (string, string)[] winding =
            [("scaleY", "0:1 0.1:1 0.2:-1 0.3:1 0.4:-1 0.5:1 0.6:-1 0.7:1 0.8:-1 0.92:1"), ("x", "0:0 0.14:-4 0.3:7 0.85:7 1.05:0")];
        // The keys read as time:value. Each swing of scaleY from 1 to -1 passes through 0, where
        // the winding key looks edge-on, so a flat drawing seems to rotate. It is painted before
        // the body, which hides the end of its shaft.
        c.Plays((46, -12), winding, () =>
            c.Alive(Sway(10, 0.6), (30, -8), () => c.At(34, -10, () => c.Solid(
                Union([Box(10, 0, 24, 7), Circle(25, -10, 11), Circle(25, 10, 11)]) - Circle(26, -11, 4.6).With(Circle(26, 11, 4.6)),
                Metal(Gold).Flat(3)), turn: -14)));
        c.Solid(Mirrored("0,42 34,44 58,60 62,90! 0,90"), Gloss(Iron)).Engrave(Curves("-22,42 -24,70 | 22,42 24,70"));
        c.Both(() => c.Solid(Ellipse(40, 50, 15, 10).Turn(24, (40, 50)), Metal(Copper)));
        c.Solid(Box(0, 40, 28, 18, 3), Metal(Iron), Curves("-14,37 14,37 | -14,43 14,43"));
        // Everything up to the hat belongs to this head group and tilts with it; the body above
        // and the heart below do not.
        c.Acts((0, 36), [Turns(-5).Wound(1).Beating(5, 1.6), Grows(-0.1).Wound(0)], () =>
        {
            // The cog swings back 20 and then goes to -360, a full turn that looks the same as 0,
            // so its return to rest cannot be noticed.
            c.Plays((-39, -4), [("turn", "0:0 0.14:20 0.9:-360")], () => c.At(-39, -4, () => c.Solid(Cog(12, 8, 4), Metal(Brass).Flat(2))));
            // The steam is painted before the head, so the puffs seem to come from behind it.
            c.Appears((0, -40), [Unfolds(0.2).Beating(4, 0.16)], () =>
            {
                foreach (var (at, size) in Points("0,-54 30,-50 48,-60 64,-74").Zip([20, 12, 14, 9]))
                    c.Both(() => c.Soft(Circle(at, size), "#FFFFFFE8", 2.6));
            });
            c.Solid(Mirrored("0,-48 28,-40 39,-12 37,16 24,35 0,40"), Gloss(Steel))
                .Mark(Mirrored("0,12 22,11 42,6! 42,50! 0,50"), Steel.Shifted(-0.12))
                .Engrave(Curve("-38,7 -20,11 0,12 20,11 38,7"));
            foreach (var rivet in Points("-31,16 31,16 -25,26 25,26")) c.Bead(rivet, 2, Brass);
            c.Acts((0, 20), [Stretches(0.5).Beating(5, 0.9), Widens(0.2)], () =>
            {
                // One outline serves twice: grown by 1.6 in black as the rim, then at its own size
                // as the fire. Reshape it here and both follow.
                var mouth = Mirrored("0,24 12,21! 8,29 0,31");
                c.Fill(mouth.Grow(1.6), Coal.Ink);
                c.Fill(mouth, Down(Fire.Deep, Fire.Mid, Fire.Tint));
            });
            c.Both(() =>
            {
                c.Acts((17, -12), [Grows(0.16)], () =>
                {
                    c.Solid(Circle(17, -12, 14), Metal(Brass).Flat(3));
                    c.Eye(17, -12, 8.6, Sky, frown: 0, lid: Brass);
                });
                c.Acts((3, 11), [Turns(-16).Beating(5, 1)], () => c.Solid(Taper("1,11 11,15 22,13 27,6", 6, 9, 5, 1.5), Metal(Gold)));
            });
            c.Solid(Mirrored("0,-6 4,-3 7,9 0,12"), Gloss(Copper));
            // The hat is drawn round its own origin at (-3, -38), which is also the pivot, so it
            // lifts and tips about its brim.
            c.Acts((-3, -38), [Rises(16).Wound(0.1).Beating(5, 0.3), Turns(12).Beating(5, 0.9)], () => c.At(-3, -38, () =>
            {
                c.Solid(Mirrored("0,-36 22,-29 30,0! 0,2"), Gloss(Copper)).Mark(Box(0, -7, 70, 10), Coal);
                c.Solid(Taper("-42,-3 -24,2 0,4 24,2 42,-3", 5, 8, 9, 8, 5), Metal(Copper));
            }, turn: -7));
        });
        // The beat of the action is wrapped round the steady idle pulse, so the heart can swell
        // strongly without the pulse having to stop.
        c.Acts((0, 60), [Grows(0.65).Wound(0.3).Beating(3, 0.5)], () =>
            c.Alive(Pulse(0.12, 0.6), (0, 55), () => c.Solid(Heart(0, 51, 11), Glass(Scarlet))));
    }

    // He raises his hat, and a crow sits under it.
    private static void StrawMan(Canvas c)
    {
        c.Solid(Mirrored("0,40 32,42 58,58 62,90! 0,90"), Cloth(Moss.Shifted(-0.12)));
        // An angle of 90 points down, so this straw falls from the neck over the coat; the sacking
        // collar comes next and covers where it starts.
        Sheaf(c, (0, 34), 90, 150, 32);
        c.Solid(Mirrored("0,30 14,32 27,50! 14,47! 8,55! 0,49!"), Cloth(Sacking));
        c.Acts((0, 40), [Turns(-6).Wound(1.4).Beating(2, 1.7), Grows(-0.12).Wound(0)], () =>
        {
            // The tufts at the sides come before the face, which hides their roots.
            c.Both(() => c.Acts((26, -22), [Grows(0.15).Beating(3, 1)], () => Sheaf(c, (26, -22), 32, 96, 38)));
            c.Solid(Mirrored("0,-44 30,-34 39,-2 31,25 12,37 0,38"), Cloth(Sacking.Shifted(0.1)), Curves("-12,38 -15,31 | 12,38 15,31"))
                .Mark(Ellipse(26, 9, 7, 4).Both(), Scarlet.Shifted(0.1), 4.4)
                .Inside(() => c.Patterned(Circle(0, 0, 44), Patterns.Lattice, Sacking.Deep.Alpha(0.3), 0.3));
            c.Rope(Curve("-17,37 0,41 17,37"), 5, Walnut);
            // The stitched smile vanishes as the open mouth appears. Both go through Stitches, and
            // the open one carries its seam along the lower lip.
            c.Vanishes((0, 20), [], () => Stitches(c, Curve("-22,13 -12,23 0,26 12,23 22,13")));
            c.Appears((0, 13), [Opens(0.3).Beating(3, 0.12)], () =>
            {
                c.Solid(Mirrored("0,14 24,9! 15,29 0,34"), Matte(Crimson.Shifted(-0.4)).Sunk());
                Stitches(c, Curve("-24,9 -15,28 0,33 15,28 24,9"));
            });
            c.Both(() =>
            {
                c.Eye(15, -5, 7, Walnut.Shifted(0.1), frown: 0, lid: Sacking);
                c.Acts((15, -18), [Rises(4)], () => c.Fill(Taper("7,-19 15,-20 25,-14", 2, 3.4, 0), Sacking.Ink));
            });
            c.Solid(Polygon("0,0 8,14 -8,14").Rounded(2), Cloth(Orange));
            // Hair and crow are painted before the hat, so they come out from under it as it
            // lifts.
            c.Appears((0, -28), [Unfolds(0.3)], () =>
            {
                Sheaf(c, (0, -26), -90, 150, 26);
                c.At(-6, -54, () => Crow(c), 1.25);
            });
            // The pivot lies at the right-hand end of the brim, so the turn of 62 swings the hat
            // open like a lid. Crown, brim and poppy follow in that order, each over the last.
            c.Acts((40, -30), [Turns(62).Wound(0.1).Beating(2, 0.08), Rises(-2), Slides(10)], () => c.Alive(Sway(3, 0.6), (0, -26), () =>
            {
                c.Solid(Smooth("-31,-32! -20,-58 2,-76 28,-76 46,-58! 24,-61! 31,-32!"), Cloth(Walnut.Shifted(0.1)), Curve("6,-62 23,-61"))
                    .Mark(Taper("-34,-40 0,-43 34,-40", 10), Teal);
                c.Solid(Smooth("-64,-16! -42,-34 0,-39 42,-35 64,-24! 38,-23 0,-26 -36,-21"), Cloth(Walnut.Shifted(0.16)));
                c.At(-24, -44, () => Poppy(c, 15));
            }));
        });
    }

    private static void Stitches(Canvas c, Shape seam)
    {
        c.Line(seam, Sacking.Ink, 2);
        // Crosses the seam with short threads at the points Along(7) yields. Adding 90 to the
        // seam's angle makes each one perpendicular, and 3.2 to either side gives a length of 6.4,
        // also where the seam bends.
        c.Line(All(seam.Along(7).Select(on => Segment(on.At - Point.Polar(on.Angle + 90, 3.2), on.At + Point.Polar(on.Angle + 90, 3.2)))),
            Sacking.Ink, 1.4);
    }

    // It looks to the left and caws.
    private static void Crow(Canvas c)
    {
        // The copy made by with raises the rim for wing and body only, so that their dark shapes
        // still stand apart.
        var black = Satin(Coal.Shifted(0.04)) with { Rim = 0.7 };
        // The wing comes before the body, which covers the shoulder it turns about.
        c.Acts((8, 4), [Turns(-30).Wound(0).Beating(4, 0.9)], () =>
            c.Solid(Smooth("2,4! 12,-14 38,-30! 36,-18! 44,-16! 36,-6! 40,-2! 20,12"), black));
        c.Solid(Smooth("-18,-14 -6,-22 6,-14 14,2 34,14! 10,22 -10,18 -18,4"), black);
        // Only the lower half of the beak moves. The upper half is painted after it and hides the
        // hinge.
        c.Acts((-16, -10), [Turns(-30).AtOnce().Beating(4, 0.8)], () => c.Solid(Polygon("-12,-10 -36,-5 -14,-2"), Gloss(Orange)));
        c.Solid(Smooth("-14,-18! -28,-16 -40,-8! -14,-7!"), Gloss(Orange.Shifted(0.1)));
        c.Solid(Circle(-8, -14, 5), Gloss(Snow));
        c.Fill(Circle(-9, -14, 2.4), Coal.Ink);
    }

    /// <summary>
    /// Spreads straw evenly over a fan and then disturbs it. With direction 90 and fan 150, a share
    /// of 0 points to 15, 0.5 to 90 and 1 to 165; the dice then vary angle and length so that the
    /// stalks do not look ruled.
    /// </summary>
    private static void Sheaf(Canvas c, Point root, double direction, double fan, double length)
    {
        // The three passes run from tone 0.36 to 0.84, each over the last, which gives the bundle
        // depth.
        foreach (var tone in new[] { 0.36, 0.62, 0.84 })
        {
            // The random stalks are built once and used for both line and fill; building them
            // again would give outlines that do not match.
            var stalks = All(Steps(10).Select(share => Sliver(
                root, root + Point.Polar(direction + (share - 0.5) * fan + c.Dice.Within(6), length * c.Dice.Between(0.8, 1.15)), 4)));
            c.Line(stalks, Straw.Ink.Alpha(0.7), 0.9);
            c.Fill(stalks, Straw.At(tone));
        }
    }

    // Heel to heel they click three times.
    private static void Shoes(Canvas c)
    {
        // Both shoes shrink to 0.68 by 0.27 and hold it until 0.86. The right one takes the same
        // values with a minus for scaleX, which mirrors it so that the heels face each other.
        const string small = "0.12:1 0.27:0.68 0.86:0.68 1.05:1";
        (string, string)[] right =
        [
            ("x", "0:0 0.12:-4 0.27:42 0.36:26 0.45:39 0.54:26 0.63:39 0.72:26 0.86:26 1.05:0"),
            ("y", "0.12:0 0.27:-30 0.86:-30 1.05:0"), ("scaleX", "0.12:1 0.27:-0.68 0.86:-0.68 1.05:1"), ("scaleY", small),
        ];
        (string, string)[] left =
        [
            ("x", "0:0 0.12:4 0.27:-49 0.36:-33 0.45:-46 0.54:-33 0.63:-46 0.72:-33 0.86:-33 1.05:0"),
            ("scaleX", small), ("scaleY", small),
        ];
        // The heels meet at 0.36, 0.54 and 0.72, when the right shoe is at 26 and the left at -33;
        // between the clicks each draws back 13. Change the times in both lists and in the flash
        // below together.
        c.Plays((8, -20), right, () => c.At(8, -20, () => Shoe(c, Steel.Shifted(-0.06)), 0.92, 4));
        c.Plays((0, 12), left, () => c.Alive(Sway(2, 0.6), (-50, 44), () => c.At(0, 12, () => Shoe(c, Steel.Shifted(0.1)), 1.02)));
        // The first list peaks at 1 on the three clicks. The second falls back, for example from
        // 1.3 at 0.45 to 0.6 at 0.51, while the first is at 0, so the reset is not seen.
        c.Flash("click", (0, 24), "0:0 0.33:0 0.36:1 0.45:0 0.51:0 0.54:1 0.63:0 0.69:0 0.72:1 0.95:0",
            "0:0.5 0.33:0.5 0.45:1.3 0.51:0.6 0.63:1.4 0.69:0.7 0.95:1.5", () =>
        {
            c.Halo(0, 24, 44, Emerald.Tint);
            c.Fill(Sliver((0, -22), (0, -54), 5).Around(8).Move(0, 24), Colour.White);
            c.Spark(0, 24, 26, Emerald.Tint);
        });
        // The glints belong to the resting picture and give way to the click's own light.
        c.Vanishes(default, [], () => c.Alive(Flicker(0.9, 0.6), default, () =>
        {
            c.Glint(40, -4, 13);
            c.Glint(-44, -30, 10);
        }));
    }

    private static void Shoe(Canvas c, Ramp silver)
    {
        c.Solid(Smooth("28,-2! 52,-10! 46,14 46,40! 37,40! 36,16"), Metal(silver));
        c.Solid(Smooth("-28,12! 6,-16 42,-42! 36,-14 -6,22"), Satin(Emerald.Shifted(-0.2)));
        // The shoe's upper covers the inner ends of heel and lining, so it follows them. The
        // sparkle is scattered over a larger box and clipped to the silver.
        c.Solid(Smooth("-64,37! -50,22 -28,9! -12,13 12,-6 30,-26 43,-43! 54,-24 51,-4 30,6 10,26 -12,39"), Gloss(silver))
            .Inside(() => c.Line(Dots(c.Dice.Scatter(Box(0, 0, 130, 90), 6)), Colour.White.Alpha(0.8), 1.4));
        c.Line(Curve("-63,38 -12,40 10,27 30,7"), Coal.Deep, 2.4);
        // The bow has its own origin, so loops and gem tilt together by -24; the gem comes last
        // and hides the knot.
        c.At(-30, 12, () =>
        {
            c.Both(() => c.Solid(Smooth("0,0! 15,-10 18,0 15,9"), Satin(Emerald)));
            c.Gem(Regular(0, 0, 6, 6), Emerald, Metal(Brass));
        }, turn: -24);
    }

    // He throws up his hands, green fire leaps out of them, and stars out of his hat.
    private static void Sorcerer(Canvas c, Ramp coat, Ramp lining)
    {
        var face = new Face(Face.Peach, Emerald, Face.Peach.Shifted(-0.25), "#E8ECF8") { IsMan = true, BrowTilt = 10, BrowArch = 8 };
        // The collar is painted before coat and head, so it stands up behind them.
        c.Both(() => c.Acts((14, 36), [Turns(14).Wound(0.6), Grows(0.14).Beating(3, 0.3)], () =>
            c.Solid(Smooth("10,34! 26,4 58,-16! 50,14 44,40!"), Satin(lining))));
        c.Solid(Mirrored("0,20 30,24 56,38 62,60! 0,60"), Satin(coat));
        c.Both(() => c.Solid(Union([Circle(29, -20, 10), Circle(33, -9, 9), Circle(29, 1, 7)]), Matte(Snow)));
        // The portrait is scaled to 0.44, but the features added below are in the figure's own
        // units, so moving or resizing the face means adjusting beard, moustache and eyeglass by
        // hand.
        c.At(0, -14, () => c.Portrait(face, Lips.Smile), 0.44);
        c.Acts((0, 20), [Stretches(0.14).Beating(3, 1)], () =>
            c.Solid(Mirrored("0,18 9,18 7,30 0,42!"), Matte(Snow), Curve("0,22 0,36")));
        c.Both(() => c.Acts((3, 4), [Turns(-16).Beating(3, 0.8)], () =>
            c.Solid(Taper("1,3 11,7 22,5 28,-3", 6, 9, 5, 1), Matte(Snow).Edged(0.7))));
        // The glass has an alpha of 0.25, which lets the eye show through, and the ring then
        // covers its edge.
        c.Fill(Circle(14, -14, 10.5), Emerald.Mid.Alpha(0.25));
        c.Ring(Circle(14, -14, 10.5), Metal(Gold), 2);
        // The stars come before the hat and so rise from behind it. Zip pairs each point with its
        // outer radius; the inner one is 0.46 of that, 4.14 for a star of 9.
        c.Appears((0, -46), [Unfolds(0.2).Beating(3, 0.1)], () =>
        {
            foreach (var (at, size) in Points("-44,-62 -24,-74 26,-74 46,-60 -60,-44 62,-42").Zip([9, 6, 7, 9, 5, 5]))
                c.Solid(Star(at.X, at.Y, size, size * 0.46), Metal(Gold).Cut());
        });
        c.Acts((0, -34), [Rises(15).Wound(0.2).Beating(3, 0.2), Turns(14).Beating(3, 0.7)], () =>
            c.Alive(Sway(3, 0.6), (0, -34), () => c.At(0, -35, () => TopHat(c, coat, lining), turn: -6)));
        // Flame, sleeve and glove are painted in that order, so the fire burns behind the hand.
        c.Both(() => c.Appears((46, 50), [Unfolds(0.3), Swings(24).Beating(3, 0.3)], () =>
        {
            c.Flame(63, -6, 46, Emerald);
            c.Solid(Taper("46,50 56,30 62,16", 22, 19, 15), Satin(coat));
            string[] fingers = ["60,6 55,-2 54,-8", "63,4 62,-7 62,-12", "67,5 70,-5 71,-9", "56,10 50,6 47,2"];
            // Palm and fingers are united into one shape, so the glove has a single outline with
            // no lines where the fingers join.
            c.Solid(Union([Circle(63, 8, 9.4), .. fingers.Select(finger => Taper(finger, 7, 6, 4))]), Matte(Snow));
        }));
    }

    private static void TopHat(Canvas c, Ramp felt, Ramp band)
    {
        // The crown comes first, the curved brim hides its lower edge, and the star lies over the
        // band.
        c.Solid(Mirrored("0,-44 31,-42! 25,-18 26,0! 0,2"), Satin(felt)).Mark(Box(0, -9, 70, 12), band);
        c.Solid(Taper("-45,-6 -28,0 0,3 28,0 45,-6", 5, 8, 9, 8, 5), Satin(felt));
        c.Solid(Star(0, -14, 12, 5.5), Metal(Gold).Cut());
    }

    // Its doors fly open, and a balloon rises over the city.
    private static void Gate(Canvas c)
    {
        // The balloon is painted before towers and arch, so it rises from behind the city instead
        // of across it.
        c.Appears((42, -20), [Rises(32).AtOnce().Beating(2, 0.1), Slides(6), Unfolds(0.4), Turns(4).Beating(2, 1.8)], () =>
            c.At(42, -42, () => Balloon(c), 0.42));
        // All the towers stand on y = 50, so each height is 50 - top: 134, 116 and 96. The lower,
        // outer ones are painted later and stand in front.
        foreach (var (x, top) in Points("0,-84 26,-66 50,-46")) c.Both(() => Tower(c, x, 50, 50 - top, 27, Emerald));
        // This one outline gives the brass frame when grown by 7, the lit opening, and the clip
        // for the doors.
        var arch = Mirrored("0,-34! 22,-18 30,8 30,50! 0,50");
        c.Solid(arch.Grow(7), Metal(Brass).Flat(4));
        c.Fill(arch, Radial((0, 14), 50, Colour.White, Gold.Tint, Gold.Mid));
        // Each door narrows towards its pivot at x = 30, on the jamb, which reads as swinging
        // open. At rest its inner edge is at 11, so a slit 22 wide already lets the light through.
        c.Both(() => c.Acts((30, 10), [Widens(-0.7).Wound(0.5)], () =>
            c.Solid(arch & Polygon("11,-20 40,-44 40,56 11,44"), Gloss(Emerald.Shifted(-0.16)).Cut(3))));
        c.Flash("light", (0, 12), "0:0 0.16:0 0.32:1 0.8:0.9 1.02:0", "0:0.4 0.16:0.4 0.34:1.1 0.5:1 0.65:1.1 0.8:1 1.02:0.6", () =>
        {
            c.Halo(0, 12, 62, Gold.Tint);
            c.Rays(0, 12, 84, Colour.White, 12);
        });
        // A faint glow flickers here apart from the burst above, so the gate is lit at rest too.
        c.Alive(Flicker(0.6, 0.6), (0, 10), () => c.Halo(0, 10, 38, Gold.Tint));
        c.Gem(Regular(0, -38, 8, 4), Scarlet, Metal(Brass));
    }

    /// <summary>
    /// The face is drawn at a fixed size and scaled by radius / 21, so a radius of 25 enlarges it
    /// about 1.19 times and 15 reduces it to about 0.71.
    /// </summary>
    private static void Clock(Canvas c, double radius) => c.At(0, 0, () =>
    {
        c.Solid(Cog(20, 12, 3.4), Metal(Brass).Flat(3));
        c.Fill(Circle(0, 0, 15.6), Brass.Ink);
        c.Fill(Circle(0, 0, 14.6), Slant(Ivory.Deep, Ivory.Tint.At(0.4), Ivory.Mid));
        c.Line(All(Steps(13).Select(share => Segment(Point.Polar(share * 360, 11), Point.Polar(share * 360, 13)))), Brass.Ink, 1);
        // Both hands are one path that bends at the centre, where the bead then covers the joint.
        c.Line("M-6-5L0 0L7-8", Coal.Deep, 2);
        c.Bead(default, 1.8, Scarlet);
    }, radius / 21);

    // Flat fills only: a field holds dozens.
    private static void Poppy(Canvas c, double radius) => c.At(0, 0, () =>
    {
        var petal = Mirrored("0,-20 8,-21 16,-14 11,-4 0,2!");
        (int, double, double)[] petals = [(0, 0.48, 1), (180, 0.48, 1), (90, 0.54, 1), (270, 0.54, 1), (40, 0.66, 0.74), (220, 0.62, 0.74)];
        // The list is the stacking order: two pairs of full petals, then two at 0.74 on top. The
        // extra 20 tilts the whole flower so that it does not sit square.
        foreach (var (turn, tone, size) in petals)
        {
            var shape = petal.Scale(size).Turn(turn + 20);
            // The line lies under the fill, so only its outer half shows and parts each petal from
            // the one below.
            c.Line(shape, Scarlet.At(0.14), 1.2);
            c.Fill(shape, Radial(default, 22 * size, Scarlet.At(0.16), Scarlet.At(tone).At(0.55), Scarlet.At(tone + 0.12)));
        }
        c.Fill(Circle(0, 0, 6.4), Coal.Ink);
        c.Line(Dots(Steps(11).Select(share => Point.Polar(share * 360, 6))), Straw.Mid, 1.3);
        c.Fill(Circle(-0.4, -0.4, 3), Moss.Mid);
    }, radius / 21);

    private static void Whirlwind(Canvas c)
    {
        // The rings climb from y = 22 to -16 while their first radius grows from 4.5 to 22.9, and
        // each wider ring overlaps the one beneath, which forms the funnel.
        foreach (var (index, at) in Points("5,22 0,15 -2,6 1,-5 3,-16").Index())
            c.Solid(Ellipse(at.X, at.Y, 4.5 + 4.6 * index, 4.4 + index * 0.9).Turn(-8, at),
                Gloss(Frost.Shifted(0.04 * index - 0.1)).Edged(0.8));
        // The darker ellipse lies inside the top ring and opens the funnel.
        c.Fill(Ellipse(3, -17.5, 15, 3).Turn(-8, (3, -17)), Frost.Deep);
    }

    private static void Posy(Canvas c)
    {
        // Towers go to the back, leaves spread from one root at (-4, 56), and the poppies come
        // last to cover that root.
        foreach (var (x, height) in Points("34,120 4,84 56,74")) Tower(c, x, 62, height, 28, Emerald);
        foreach (var tip in Points("-62,26 -46,-4 66,44")) c.Foliage((-4, 56), tip, 20, Moss, 6);
        foreach (var (at, radius) in Points("-30,40 42,50 6,44").Zip([23, 19, 29])) c.At(at, () => Poppy(c, radius));
    }
}
