/*
 * Draws animals and objects round the origin, for callers to move and scale with `c.At`. A drawing
 * is a stack of parts from back to front, and the order hides roots and hinges under the part
 * painted next. Motion wraps the parts: `Acts`, `Plays`, `Appears` and `Alive` nest with a pivot
 * of their own, so a flipper moves on top of the body that carries it. Parts that must stay put,
 * such as the water, stand outside the moving group. `Surf`, `Lighthouse` and `Octopus` are used
 * inside larger drawings, which rely on their fixed heights.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The creatures and things of the sea, each round the origin.</content>
public sealed partial class DadivarUviviArt
{
    /// <summary>
    /// Starts and ends on x = 0, so that the mirrored half closes against the drawn one. `Whale`
    /// and `Sounding` both use it, so a change here alters both tails.
    /// </summary>
    private static readonly Shape Flukes = Mirrored("0,-15! 11,-24 24,-25 35,-33! 30,-13 15,-2 6,8! 0,8");

    /// <summary>
    /// Built anew on each access, and `with` works on a copy, so `Humpback` can take another ramp
    /// for one flipper without changing the rest.
    /// </summary>
    private static Material Hide => Gloss(WhaleBlue) with { Shine = 0.5 };

    // It leaps out of the water and sings, under a fountain of its own.
    private static void Whale(Canvas c)
    {
        c.Acts((16, 44), [Turns(22).Wound(0.7), Rises(10).Wound(1.4)], () =>
        {
            // The fountain and, after it, the tail are painted before the body, which hides where
            // they are rooted.
            c.Acts((-32, -26), [Grows(0.5).Wound(0.8).Beating(4, 0.2)], () =>
                c.Alive(Pulse(0.1, 0.6), (-32, -28), () => c.At(-32, -28, () => Fountain(c))));
            c.Acts((58, -22), [Turns(-26).Wound(1).Beating(3, 0.9)], () => c.Alive(Sway(6, 1.2), (58, -26), () =>
                c.At(58, -32, () => c.Solid(Flukes, Hide, Curve("0,-14 0,0")), 0.98, 8)));
            // Marks are drawn larger than the part they colour and show only within it: the white
            // belly goes down to about 60, while the body ends near 49.
            c.Solid(Smooth("-78,8 -68,-16 -36,-31 2,-25 32,-8 47,-14 52,-34! 64,-32! 68,-6 54,24 18,47 -28,49 -64,33"), Hide)
                .Mark(Smooth("-84,6! -54,15 -26,13! -8,27 26,36 44,36! 20,60 -70,56"), Snow)
                .Engrave(Curves("-68,22 -46,33 -14,38 | -58,33 -38,41 -6,45 | -56,21 -36,25 -18,27"), 1.2)
                .Engrave(Curve("-78,7 -54,15 -32,14 -23,8"), 2.8)
                .Inside(() =>
                    c.Line(Dots(Points("-64,-6 -56,-14 -52,-4 -45,-19 -42,-9 14,-6 22,2 10,4 30,8")), WhaleBlue.Tint.Alpha(0.7), 3.6));
            // The upper edge runs close to the engraved smile, from (-78, 7) by way of (-54, 13),
            // so the open mouth covers the closed one when it appears.
            c.Appears((-40, 11), [Opens(0.2).Beating(3, 0.14)], () =>
            {
                c.Solid(Smooth("-78,7! -54,13 -21,6! -26,28 -46,37 -66,30"), Matte(Crimson.Shifted(-0.34)).Sunk());
                c.Solid(Smooth("-62,25 -46,20 -32,25 -46,33"), Gloss(Pink).Edged(0.5));
            });
            c.Acts((-4, 20), [Turns(-34).Beating(3, 0.5)], () => c.Alive(Sway(8, 1.2), (-4, 20), () =>
                c.Solid(Smooth("-12,18 4,16 20,34 36,60! 10,54 -8,38"), Hide).Mark(Circle(34, 62, 18), Snow, 5)));
            c.Eye(-19, -3, 6, Sky, frown: 0, lid: WhaleBlue);
            c.Acts((-19, -12), [Rises(4)], () => c.Line(Curve("-27,-12 -19,-15 -11,-11"), WhaleBlue.Ink, 1.8));
        });
        // Outside the moving group, so the water stays level while the whale turns, and last, so
        // it covers the belly. The pivot at 68 is the foot of `Surf`.
        c.Appears((0, 68), [Opens(0.1).Beating(2, 0.16)], () => Surf(c));
    }

    private static void Fountain(Canvas c)
    {
        c.Solid(Union([Taper("0,0 -3,-24 -14,-37 -26,-30", 4, 8, 11, 7), Taper("0,0 3,-28 14,-42 27,-35", 4, 8, 12, 7)]), Gloss(Frost));
        foreach (var drop in Points("-31,-19 33,-24 -2,-48")) c.Bead(drop, 3.4, Frost);
    }

    // It breaks against what stands in it, 170 wide, with its foot at 68.
    private static void Surf(Canvas c)
    {
        c.Solid(Smooth("-86,66! -72,56 -70,40 -60,28! -56,46 -42,52 -40,30 -26,18! -26,40 -8,50 0,30 12,24! 12,42 26,50 34,28 48,20! 44,42 "
            + "56,48 72,34! 74,54 88,64! 40,73 -40,74"), Gloss(Sky.Shifted(0.1)));
        c.Fill(All(Taper("-60,30 -60,48 -42,57", 2, 6, 2), Taper("-28,22 -30,46 -8,56", 2, 7, 2), Taper("10,28 8,48 26,56", 2, 7, 2),
            Taper("46,24 40,46 58,54", 2, 6, 2)), "#FFFFFFE0");
        foreach (var (at, size) in Points("-74,18 -44,12 -14,8 20,8 56,10 78,24").Zip([4, 3.4, 4.6, 3.6, 4.6, 3.2]))
            c.Bead(at, size, Frost);
    }

    /// <summary>
    /// It faces left, from the snout at -152 to the tail at 174. `PassingWhale` and `Breaker` key x
    /// from high to low, so it swims head first; a mirrored drawing would need those keys reversed.
    /// </summary>
    private static void Humpback(Canvas c)
    {
        c.Solid(Smooth("-76,24! -56,28 -50,52 -36,72! -62,58"), Hide with { Ramp = WhaleBlue.Shifted(-0.2) });
        c.Solid(Smooth("-152,0 -134,-19 -90,-32 -30,-36 18,-30 34,-39! 46,-25 88,-16 114,-18 126,-38 156,-56! 150,-32 140,-18! "
            + "156,-10 174,8! 142,8 120,-2 80,17 20,34 -50,42 -110,31 -143,13"), Hide)
            .Mark(Smooth("-158,0! -120,6 -88,8! -60,24 10,28 60,24! 0,56 -140,44"), Snow, 1)
            .Engrave(Curves("-138,12 -100,21 -50,30 | -126,20 -90,30 -30,36 | -118,12 -90,15 -72,20"), 0.8)
            .Engrave(Curve("-152,0 -120,6 -94,8 -84,4"), 1.6)
            .Inside(() => c.Line(Dots(Points("-138,-8 -128,-14 -124,-5 -114,-18 -110,-8 -100,-22")), WhaleBlue.Tint.Alpha(0.7), 3));
        // The near flipper, painted over the body, turns about (-52, 16), a point inside the body,
        // and so stays joined to it as it sways. The far one above is darker and lies behind.
        c.Alive(Sway(9, 1.5), (-52, 16), () =>
            c.Solid(Smooth("-62,14! -40,14 -16,42 16,70! -18,62 -48,40"), Hide).Mark(Circle(10, 72, 34), Snow, 8));
        c.Eye(-80, -3, 3.4, Sky, frown: 0);
    }

    // It barks and claps its flippers.
    private static void Seal(Canvas c)
    {
        var coat = Gloss(new("#FFFFFF", "#D5DCEC", "#8590B4", "#2A3054")) with { Shine = 0.3 };
        // One set of spots serves body and head alike; either shows just those that fall within
        // its outline, and the head takes its own along when it moves.
        var spots = All(Points("-30,-40 -16,-52 22,-48 34,-34 6,-56 -40,44 36,50 44,34 -28,58 24,62")
            .Select(at => Ellipse(at.X, at.Y, 3.4, 2.4)));
        c.Solid(Mirrored("0,-20 40,-4 52,40 60,80! 0,80"), coat).Mark(Ellipse(0, 56, 24, 30), Snow, 6).Mark(spots, Iron, 0.7);
        c.Acts((0, 40), [Rises(9).Wound(1.3), Grows(0.06), Turns(-5).Beating(4, 1)], () =>
        {
            c.Solid(Mirrored("0,-69 30,-60 47,-32 50,-4 34,22 0,30"), coat)
                .Mark(Ellipse(0, -70, 34, 26), Steel.Shifted(-0.16), 9).Mark(spots, Iron, 0.7);
            // The closed and the open mouth change places. Muzzle and nose are painted after both
            // and stay.
            c.Vanishes((0, 12), [], () => c.Alive(Bob(1.6, 0.6), (0, 12), () =>
                c.Solid(Ellipse(0, 16, 13, 11), Matte(Snow)).Mark(Ellipse(0, 13, 8, 9), Coal).Mark(Ellipse(0, 19, 5.5, 4), Ruby)));
            c.Appears((0, 6), [Opens(0.4).Beating(4, 0.24)], () =>
            {
                c.Solid(Ellipse(0, 19, 17, 19), Matte(Snow));
                c.Solid(Ellipse(0, 17, 12.6, 16), Matte(Crimson.Shifted(-0.4)).Sunk());
                c.Solid(Ellipse(0, 26, 8, 6), Gloss(Pink).Edged(0.5));
            });
            c.Both(() =>
            {
                c.Solid(Ellipse(13, 3, 16, 12.5), Matte(Snow).Edged(0.5));
                c.Line(Dots(Points("12,3 18,1 23,3 16,7 21,8")), Iron.Deep, 1.7);
                c.Line(Curves("24,1 44,-3 62,1 | 25,5 45,6 61,14 | 23,9 39,14 52,25 | 20,-41 24,-49 30,-52"), Colour.White, 1.3);
                c.Soft(Ellipse(22, -24, 13, 13), Iron.Deep.Alpha(0.5), 3);
                c.Eye(22, -24, 9.4, Walnut.Shifted(-0.3), frown: 0, lid: Steel);
            });
            c.Solid(Mirrored("0,-13 10,-11 8,-3 0,3!"), Gloss(Coal));
        });
        // The flippers stand outside the head's group, so they do not rise with it. The inner edge
        // lies at x = 5 and its mirror image at -5, so a short swing brings them together.
        c.Both(() => c.Appears((38, 48), [Unfolds(0.3), Swings(26).Beating(4, 1.1)], () =>
            c.Solid(Smooth("43,42 38,30 26,24 9,22! 6,30! 9,35! 5,41! 10,45! 10,52! 26,57 37,52"), coat,
                Curves("11,32 28,36 | 10,38 28,42 | 12,46 28,48")).Mark(Circle(4, 38, 14), Steel.Shifted(-0.2), 6)));
    }

    // It dives, and comes up with its beak full of fish.
    private static void Puffin(Canvas c)
    {
        var black = Satin(Coal) with { Shine = 0.25 };
        c.Solid(Smooth("-22,0 30,-12 56,26 64,80! -40,80! -38,36"), black).Mark(Smooth("-44,34 -14,24 14,36 22,84 -50,84"), Snow, 1);
        c.Acts((38, 24), [Turns(-46).Wound(0.4).Beating(4, 0.6)], () => c.Alive(Sway(5, 0.6), (36, 26), () =>
            c.Solid(Smooth("28,28 44,20 62,50 58,80! 32,62"), black, Curves("38,40 48,72 | 48,38 56,66"))));
        c.Acts((18, 6), [Turns(13).Wound(3.2), Rises(5).Wound(2)], () =>
        {
            c.Solid(Smooth("-28,-36 -10,-64 20,-68 46,-48 50,-14 32,14 0,18 -24,0"), black)
                .Mark(Smooth("-30,-38 -8,-52 18,-50 36,-30 28,-4 2,8 -26,-2"), Snow, 0.6)
                .Shade(Ellipse(12, -8, 16, 8), 0.2, 5);
            // Lower beak, fish and upper beak are painted in this order, so the fish hang between
            // the halves. The lower half has a turn of its own about its root at (-16, -14); the
            // upper one moves only with the head.
            c.Acts((-16, -14), [Turns(-20).AtOnce()], () => c.Alive(Sway(3, 0.6), (-14, -18), () =>
                c.Solid(Smooth("-72,-17! -14,-20! -20,4! -48,0"), Gloss(Orange))
                    .Mark(Circle(-74, -14, 24), Signal, 3).Mark(Ellipse(-16, -8, 15, 24), Iron).Engrave(Curve("-44,-18 -42,-8 -44,0"))));
            // Three fish at x = -62, -47 and -32. The turn `fish % 2 * 24 - 12` gives -12, 12,
            // -12, so neighbours swing against each other, and the pivot at -16 lies where the
            // beak holds them.
            foreach (var fish in new[] { 0, 1, 2 })
                c.Appears((-62 + 15 * fish, -16), [Unfolds(0.5), Turns(fish % 2 * 24 - 12).Beating(4, 1.4)], () =>
                    c.At(-62 + 15 * fish, 2, () => Sprat(c), 1, 8 - 5 * fish));
            c.Solid(Smooth("-76,-16! -62,-40 -42,-53 -24,-55! -14,-19! -44,-18"), Gloss(Orange))
                .Mark(Circle(-78, -24, 28), Signal, 3).Mark(Ellipse(-14, -30, 23, 36), Gold).Mark(Ellipse(-14, -30, 18, 32), Iron)
                .Engrave(Curves("-46,-50 -48,-34 -45,-19 | -57,-43 -58,-30 -56,-19"));
            c.Solid(Ellipse(-12, -18, 5, 6), Gloss(Gold));
            c.Fill(Polygon("-2,-30 5,-46 12,-34 28,-26 6,-24"), Iron.Deep);
            c.Fill(Circle(5, -31, 7.4), Signal.Mid);
            c.Eye(5, -31, 5.2, Steel, frown: 0, lid: Snow);
        });
    }

    // It hangs down 20 from the origin, and as far up.
    private static void Sprat(Canvas c)
    {
        c.Solid(Polygon("-8,30 0,16 8,30 0,26"), Gloss(Teal));
        // The body covers the root of the tail fin. The eye sits at the upper end, so the fish
        // hangs head up from the beak.
        c.Solid(Leaf((0, -22), (0, 22), 15), Gloss(Frost)).Mark(Box(-6, 0, 8, 50), Teal, 2);
        c.Bead((2, -12), 2.2, Coal);
    }

    // It loops the loop.
    private static void Ray(Canvas c) => c.At(0, -4, () =>
    {
        var skin = Gloss(Violet.Shifted(-0.12)) with { Shine = 0.45 };
        c.Flash("air", default, "0:0 0.2:0 0.34:0.9 0.7:0.9 0.95:0", "0:0.7 0.2:0.7 0.95:1.2", () =>
        {
            foreach (var bubble in Enumerable.Range(0, 11))
            {
                // Steps of 33 degrees spread 11 bubbles over 330, almost a full circle. The
                // distance repeats after 3 and the size after 4, so no pair of them occurs twice:
                // bubble 5 lies at 165 degrees, 80 out, with a size of 5.8.
                var at = Point.Polar(bubble * 33, 62 + bubble % 3 * 9);
                c.Bubble(at.X, at.Y, 4 + bubble % 4 * 1.8, Frost);
            }
        });
        // It first turns 26 the other way, then on to -360, which looks the same as 0, so the end
        // does not jump; the scale comes back to 1 to the same effect. The bubbles above are
        // outside this group and do not turn.
        c.Plays(default, [("turn", "0:0 0.14:26 0.34:-90 0.72:-360"), ("scale", "0:1 0.14:0.86 0.34:1.12 0.8:1.12 1.04:1")], () =>
        {
            c.Acts((0, 32), [Turns(44).Beating(3, 1.4)], () => c.Alive(Sway(9, 1.2), (0, 34), () =>
                c.Solid(Taper("0,30 3,54 16,70 36,72", 10, 6, 4, 1), skin)));
            c.Both(() => c.Solid(Leaf((4, 24), (17, 50), 15), skin));
            // The second list of white dots is the first with x negated, so a dot moved in one
            // must be moved in the other.
            c.Acts(default, [Widens(-0.2).Wound(0.6).Beating(3, 1.1)], () => c.Alive(Pulse(0.03, 0.6), default, () =>
                c.Solid(Mirrored("0,-40 20,-38 46,-30 70,-12 82,16! 60,8 36,18 16,34 0,40"), skin,
                    Curves("24,-24 28,0 18,26 | -24,-24 -28,0 -18,26"))
                    .Mark(Ellipse(88, 10, 22, 26).Both(), Pink, 7)
                    .Inside(() => c.Line(Dots(Points("34,-20 46,-14 58,-8 38,-6 50,-1 34,7 68,0")).With(
                        Dots(Points("-34,-20 -46,-14 -58,-8 -38,-6 -50,-1 -34,7 -68,0"))), "#FFFFFFE0", 4.6))));
            c.Both(() => c.Solid(Taper("15,-38 20,-54 15,-66 9,-66", 12, 11, 8, 4), skin));
            c.Solid(Mirrored("0,-47 18,-44 24,-22 16,12 0,38"), skin.Edged(0.4))
                .Mark(Polygon("0,-6 18,-20 16,-8 0,6").Both(), Snow, 1.4)
                .Engrave(Curve("-7,-27 0,-23 7,-27"), 1.8);
            c.Both(() => c.Eye(15, -34, 5.6, Gold, frown: 0, lid: Violet));
        });
    }, turn: -14);

    // It dances from side to side and snaps its claws.
    private static void Crab(Canvas c)
    {
        var shell = Gloss(new("#FFD0A0", "#FF6A34", "#C0201C", "#4A0608"));
        c.Acts((0, 66), [Slides(-7).Wound(1).Beating(2, 2), Turns(-5).Wound(1).Beating(2, 2)], () =>
        {
            // Legs, arms and eye stalks come first, and the shell painted after them covers their
            // roots. The three legs given here make six, as `Both` adds the mirror image.
            c.Both(() =>
            {
                foreach (var leg in new[] { "22,36 38,48 36,66", "30,30 54,40 56,60", "36,20 64,22 74,44" })
                    c.Solid(Taper(leg, 11, 9, 2), shell);
                c.Acts((36, 10), [Turns(13).Wound(1.6).Beating(2, 0.5)], () =>
                {
                    c.Solid(Taper("34,12 56,2 58,-18", 13, 12, 12), shell);
                    // The moving finger turns about (50, -34) and is painted before the fixed
                    // claw, which covers the hinge.
                    c.Acts((50, -34), [Turns(-40).AtOnce().Beating(4, 0.9)], () => c.Alive(Sway(6, 0.6), (50, -36), () =>
                        c.Solid(Smooth("52,-30! 36,-36 28,-56! 42,-48 54,-44!"), shell)));
                    c.Solid(Smooth("56,-12 43,-24 46,-40 54,-48! 42,-70! 66,-60 76,-38 70,-18"), shell).Mark(Circle(42, -70, 13), Ivory, 3);
                });
                c.Acts((14, 0), [Rises(11).Wound(0.8)], () => c.Solid(Taper("11,10 15,-24", 8, 6), shell));
            });
            c.Solid(Mirrored("0,-13 24,-10 38,-4! 40,2! 49,8! 44,16 32,36 0,45"), shell, Curves("-20,-2 -14,8 -22,16 | 20,-2 14,8 22,16"))
                .Mark(Ellipse(0, 48, 34, 18), Ivory, 3)
                .Engrave(Curve("-13,18 0,25 13,18"), 2.6);
            c.Appears((0, 17), [Opens(0.3).Beating(4, 0.2)], () =>
            {
                c.Solid(Mirrored("0,18 17,15! 12,33 0,37"), Matte(Crimson.Shifted(-0.4)).Sunk());
                c.Solid(Mirrored("0,28 8,29 0,36"), Gloss(Pink).Edged(0.5));
            });
            // The stalks behind the shell and the eyes in front of it are separate groups.
            // `Rises(11).Wound(0.8)` must be the same in both, or the eyes would come off their
            // stalks.
            c.Both(() => c.Acts((15, -27), [Rises(11).Wound(0.8), Grows(0.15)], () =>
            {
                c.Solid(Circle(15, -27, 10), Gloss(Snow));
                c.Eye(14, -26, 5.4, Navy, frown: 0);
                c.Lid((15, -27), Circle(15, -27, 10.6), Orange);
            }));
        });
    }

    // An octopus comes out of the hub and whirls the helm round.
    private static void Helm(Canvas c) => c.At(0, -13, () =>
    {
        var teak = Gloss(Bronze) with { Shine = 0.4 };
        // Spokes, rim and knobs whirl as one and end at -360, the same position as 0; the gem of
        // the hub and the octopus are outside this group and do not turn with it.
        c.Plays(default, [("turn", "0:0 0.14:24 0.5:-180 0.85:-360")], () => c.Alive(Sway(6, 1.2), default, () =>
        {
            // One spoke repeated 8 times, 45 degrees apart. The rim is 14 wide round a radius of
            // 43, so it covers 36 to 50, and the rest up to 68 stays free as a handle.
            c.Solid(Taper("0,0 0,-68", 8, 6, 9, 6, 6, 12, 8).Around(8), teak);
            c.Ring(Circle(0, 0, 43), teak.Flat(4), 14);
            c.Line(Circle(0, 0, 43), Brass.Mid, 2.4);
            c.Around(8, () => c.Bead((0, -43), 3.6, Brass));
        }));
        c.Gem(Regular(0, 0, 13, 8), Violet, Metal(Brass));
        // The pivot is the middle of the hub, so the octopus unfolds out of it.
        c.Appears(default, [Unfolds(0.1).Beating(2, 0.04)], () => c.At(0, 4, () => Octopus(c), 0.86));
    }, 0.92);

    private static void Octopus(Canvas c)
    {
        var skin = Gloss(Pink) with { Shine = 0.5 };
        string[] arms = ["8,12 40,6 62,-14 72,-44 58,-52", "8,16 44,22 74,6 88,-12 80,-24", "6,18 34,36 64,34 80,44 74,54"];
        c.Both(() => c.Acts((0, 8), [Turns(9).Beating(3, 1.6)], () =>
        {
            foreach (var arm in arms.Select(arm => Curve(arm)))
            {
                c.Solid(Taper(arm, 17, 15, 12, 8, 3), skin);
                c.Line(Dots(arm.Along(9).Skip(2).Select(on => on.At)), Pink.Tint, 4);
            }
        }));
        c.Solid(Mirrored("0,-56 30,-46 38,-20 25,4 30,20 0,28"), skin).Mark(Ellipse(0, -58, 26, 14), Violet, 6);
        c.Both(() =>
        {
            c.Solid(Circle(14, -12, 12), Gloss(Snow));
            c.Eye(13, -11, 6.8, Navy, frown: 0);
        });
        c.Solid(Mirrored("0,6 13,3! 8,16 0,18"), Matte(Crimson.Shifted(-0.3)).Sunk());
    }

    /// <summary>It stands on the origin and is 120 high; its lamp burns at -92.</summary>
    private static void Lighthouse(Canvas c)
    {
        c.Solid(Polygon("-24,0 -14,-78 14,-78 24,0"), Matte(Snow).Edged(0.6))
            .Mark(All(Polygon("-30,-8 30,-18 30,-34 -30,-24"), Polygon("-30,-42 30,-52 30,-68 -30,-58")), Signal);
        c.Fill(All(Box(0, -5, 9, 14, 4), Box(0, -38, 5, 8, 2.5), Box(0, -70, 4.4, 6, 2)), Navy.Ink);
        // The lamp's box is centred on -92 and spans -102 to -82, the heights between which the
        // bars of the lantern run. `Headland` centres its beam and halo on -92, so the lamp cannot
        // move alone.
        c.Fill(Box(0, -92, 20, 20), Outward(Colour.White, Gold.Tint, Gold.Mid));
        c.Line("M-10-82V-102M-3.6-82V-102M3.6-82V-102M10-82V-102M-18-81V-88H18V-81M-14-81V-88M14-81V-88", Coal.Mid, 1.1);
        c.Solid(Polygon("-19,-82 19,-82 14,-76 -14,-76"), Gloss(Coal).Flat(2));
        c.Solid(Mirrored("0,-116! 8,-110 15,-101! 0,-101"), Gloss(Signal));
        c.Bead((0, -118), 2.4, Brass);
    }

    // The light goes round, and the sea breaks against the rocks.
    private static void Beacon(Canvas c)
    {
        (string, string)[] round =
            [("scaleX", "0:1 0.15:0.05 0.34:1.5 0.5:0.05 0.68:1.5 0.84:0.05 1.04:1"), ("scaleY", "0:1 0.34:1.4 0.68:1.4 1.04:1")];
        // Squeezing the flat pair of beams to 0.05 of its width and opening it again makes it seem
        // to turn. The narrow moments, 0.15, 0.5 and 0.84, are also those at which the "lamp"
        // flash below is brightest, as if the light then faced the viewer, so the two sets of
        // times belong together.
        c.Plays((0, -50), round, () => c.Alive(Sway(7, 1.2), (0, -50), () => c.Fill(Polygon("0,-50 88,-74 88,-26").Both(),
            Radial((0, -50), 88, Colour.White, Gold.Tint.Alpha(0.9), Gold.Mid.Alpha(0)))));
        foreach (var (x, y) in Points("-34,36 34,36")) c.Solid(Pebble(c.Dice, (x, y), 20), Stone(Basalt));
        // The foot at 40 and a scale of 1.02 bring the lamp to 40 - 92 * 1.02, about -54, where
        // the halo and the glints are centred.
        c.Acts((0, 40), [Stretches(0.08).Wound(1)], () => c.At(0, 40, () => c.Lifted(() => Lighthouse(c), 3), 1.02));
        c.Appears((0, 40), [Opens(0.05).Beating(2, 0.3)], () => c.At(0, -16, () => Surf(c), 0.95));
        c.Flash("lamp", (0, -54), "0:0 0.06:0 0.15:1 0.3:0.3 0.5:1 0.66:0.3 0.84:1 1.04:0",
            "0:0.4 0.15:1.4 0.32:0.8 0.5:1.4 0.68:0.8 0.84:1.4 1.04:0.4", () =>
            {
                c.Halo(0, -54, 40, Gold.Tint);
                c.Glint(0, -54, 34);
            });
        c.Alive(Pulse(0.3, 0.6), (0, -54), () => c.Glint(0, -54, 17));
    }

    /// <summary>It stands on the origin, about 70 high.</summary>
    private static void Coral(Canvas c, Ramp ramp) => c.Solid(Union(
        "0,0 -2,-30 4,-66|0,-8 -20,-24 -26,-52|0,-10 20,-22 28,-48|-20,-24 -36,-30|-1,-36 -12,-56|2,-40 16,-58|20,-22 38,-26"
            .Split('|')
            .Select(twig => Taper(twig, 13, 10, 9))), Matte(ramp));

    private static void Fish(Canvas c, Ramp ramp)
    {
        c.Solid(Polygon("12,0 28,-13 24,0 28,13").With(Leaf((-6, -10), (12, -20), 11)), Satin(Orange));
        c.Solid(Smooth("-25,1! -8,-15 10,-10 19,0! 10,10 -8,14"), Gloss(ramp))
            .Mark(All(Ellipse(-3, 0, 3, 18), Ellipse(8, 0, 2.4, 18)), Navy);
        c.Eye(-14, -3, 3, Navy, frown: 0);
    }

    private static void Conch(Canvas c) => c.At(0, 0, () =>
    {
        // Here `Points` holds pairs of height and size, not places: the whorls grow from 4.5 to 14
        // down the shell, and a later one covers the rim of the one above.
        foreach (var (y, size) in Points("-22,4.5 -15,9 -7,14")) c.Solid(Ellipse(0, y, size, size * 0.62), Pearl(Ivory));
        c.Solid(Smooth("-19,-2 0,-7 19,0 12,16 -2,28! -10,14"), Pearl(Ivory)).Mark(Leaf((10, -2), (0, 24), 14), Pink);
    }, turn: 32);

    /// <summary>
    /// `Steps(6)` runs 0, 0.2 and so on up to 1, and the last would turn by 360 and fall on the
    /// first, so `Take(5)` leaves five petals 72 degrees apart.
    /// </summary>
    private static void SandDollar(Canvas c) => c.Solid(Circle(0, 0, 19), Matte(Sand).Flat(7))
        .Engrave(All(Steps(6).Take(5).Select(share => Leaf((0, -2), (0, -15), 6).Turn(share * 360))), 1.2);

    private static void Buoy(Canvas c) => c.At(0, 0, () =>
    {
        c.Solid(Polygon("0,-28 17,-22 0,-16"), Cloth(Gold));
        c.Solid(Box(0, -14, 4, 28, 2), Metal(Steel));
        // The ball reaches from -9 to 25 and is painted last, over the foot of the pole at 0.
        c.Solid(Circle(0, 8, 17), Gloss(Signal)).Mark(Box(0, 8, 40, 10), Snow);
    }, turn: 14);

    private static void Froth(Canvas c)
    {
        foreach (var (at, size) in Points("0,8 14,-12 -8,-16").Zip([15, 9, 6])) c.Solid(Circle(at, size), Glass(Frost));
    }

    /// <summary>
    /// Coral, ring and conch are piled from back to front; swapping the calls changes what covers
    /// what.
    /// </summary>
    private static void Flotsam(Canvas c)
    {
        c.At(26, 44, () => Coral(c, Pink), 1.25, 10);
        c.At(-10, 14, () => LifeRing(c, 32, 17, Signal), turn: 20);
        c.At(38, 42, () => Conch(c), 1.1);
    }
}
