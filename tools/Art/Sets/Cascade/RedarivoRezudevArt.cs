/*
 * Draws the symbols of this world, and the figures and colour ramps that its scenery borrows. Draw
 * is the entry point: it registers each symbol with a method that paints it, then calls DrawWorld
 * and DrawEffects. Within a figure the order of calls is the order of painting, so what comes
 * later covers what came before. Movement is either wrapped round the drawing where it happens,
 * or, in Multiplier, keyed afterwards on named layers. Figures are drawn about their own origin,
 * and callers place, scale and tilt them with At.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The forge of stars, where a golem hammers out the night sky. This part draws its symbols.</summary>
public sealed partial class RedarivoRezudevArt() : CascadeWorld("RedarivoRezudev")
{
    private static readonly Ramp Granite = new("#DCD4F0", "#8E86B4", "#4E4678", "#17122E");
    private static readonly Ramp Copper = new("#FFD0A8", "#F0783C", "#A23A1C", "#3A0E08");
    private static readonly Ramp DarkIron = new("#A8A0D0", "#4E4874", "#2A2548", "#0C081C");

    /// <summary>
    /// Spines of the comet's five tails. Each starts within 72 of the origin, inside the fiery disc
    /// that Comet joins them to, so the union has no gaps, and each runs off to the upper right.
    /// </summary>
    private static readonly string[] Tail =
        ["-42,-26 -14,-70 26,-100", "-14,-44 28,-72 66,-104", "16,-20 58,-60 104,-100", "44,10 74,-26 106,-60", "28,42 70,18 102,-18"];

    protected override WorldStyle Style { get; } = new()
    {
        Trim = Metal(Brass),
        Plate = Polygon("-46,-68 46,-68 79,0 46,68 -46,68 -79,0"),
        Pattern = Patterns.Stars,
        Typeface = Typeface.Slab,
        Band = Band.Scroll,
        RimLight = "#FFB88A",
        OnRing = (c, _) =>
        {
            // The rivets follow the six corners of Plate, drawn in by 1 to 3 units: the corner
            // (79, 0) gets its bead at (76, 0). A new plate outline needs new points here.
            foreach (var at in Points("-45,-66 45,-66 76,0 45,66 -45,66 -76,0")) c.Bead(at, 4.6, Steel);
        },
    };

    protected override void Draw()
    {
        High("phoenix", Navy, c => c.At(0, 3, () => Phoenix(c), 0.95), top: true);
        High("golem", Orange, c => c.At(0, -4, () => GolemBust(c)));
        High("hammer", Teal, Blow, whole: true);
        High("ring", Crimson, Ring, whole: true);
        Free("spark", Spark);
        Free("planet", Planet);
        Free("moon", Moon);
        Free("gear", Cogwheel);
        Free("ore", Ore);
        Special("scatter", "SCATTER", Sky, StarMap, Shape.Empty);
        // The ramp decides more than the glow: with Fire the comet and its fragments are crimson
        // rock, with any other ramp navy.
        Symbol("multiplier-01", 260, 260, c => Multiplier(c, Sky));
        Symbol("multiplier-02", 260, 260, c => Multiplier(c, Fire));
        DrawWorld();
        DrawEffects();
    }

    // Without a plate; each moving part takes its shadow along.
    private void Free(string name, Action<Canvas> figure) => Symbol(name, c => c.Layer("figure", (0, 20), () => figure(c)));

    // It throws back its head and screams, and wings of fire open over the frame.
    private static void Phoenix(Canvas c)
    {
        var plume = Gloss(Fire) with { Shine = 0.2 };
        // Max can only raise the value: 0.5 would become 0.8, while 1.2 would stay.
        c.Finest = Math.Max(c.Finest, 0.8);
        c.At(4, 0, () => c.Wings((16, 20), 92, Orange, Gold));
        c.Fur(new((-18, 30), 13, 6.5, "-20,20 -24,40 10,10 22,34") { Feathered = true }, () =>
            c.Solid(Smooth("-20,6 26,0 40,34 60,76! -46,76! -34,40"), Matte(Crimson)).Mark(Ellipse(-26, 56, 20, 32), Gold, 6));
        // The whole head moves in this group about the base of the neck. The crest and the lower
        // beak lie in groups of their own inside it, so their turns are added to the head's.
        c.Acts((8, 32), [Turns(24).Wound(0.7), Rises(2), Grows(-0.1).AtOnce()], () =>
        {
            c.Acts((-2, -26), [Turns(10).After(0.04).Beating(3, 0.7), Grows(0.04)], () =>
            {
                foreach (var (line, ramp) in new (string, Ramp)[]
                {
                    ("10,-6 40,-4 54,-16 72,-12", Crimson), ("6,-24 34,-30 46,-48 68,-50", Orange),
                    ("-4,-30 16,-50 20,-68 42,-80", Crimson), ("-16,-32 -10,-54 -16,-68 -2,-84", Fire),
                })
                    c.Solid(Taper(line, 16, 22, 12, 0), plume with { Ramp = ramp }).Light(Taper(line, 4, 8, 0), 0.8, 1.5);
            });
            c.Acts((-24, 0), [Turns(-40).AtOnce().Beating(3, 0.14), Grows(0.25)], () =>
            {
                // The lower beak is drawn before the head, which covers its root, so that no gap
                // opens at the hinge when it drops. The tongue is in the same group and goes down
                // with it. The upper beak follows after the head and lies on top.
                c.Solid(Smooth("-14,-12! -54,-4! -45,7 -14,9!"), Gloss(Gold.Shifted(-0.18)));
                c.Solid(Taper("-16,-5 -34,-4 -46,-2", 10, 8, 2), Gloss(Pink).Edged(0.4));
            });
            c.Fur(new((-18, -16), 13, 6.5, "0,-30 20,-26  10,10 24,30") { Feathered = true }, () =>
                c.Solid(Smooth("-34,-22 -14,-42 14,-36 28,-6 34,26 22,42 -16,42 -20,16 -30,0"), Matte(Crimson))
                    .Mark(Ellipse(-12, -14, 34, 30), Orange, 5).Mark(Ellipse(-22, -14, 20, 18), Gold, 4));
            c.Solid(Smooth("-30,-27! -50,-24 -65,-8 -63,10! -54,-2 -22,-4! -30,-14"), Gloss(Gold));
            c.Fill(Taper("-27,-15 -10,-20 14,-30", 3, 17, 0), Violet.Ink);
            c.Eye(-13, -20, 7, Teal, frown: 0.8, lid: Crimson);
        });
    }

    // Its jaw falls, and the fire within breaks out of mouth and eyes.
    private static void GolemHead(Canvas c)
    {
        c.Solid(Mirrored("0,-58! 24,-56! 40,-40! 42,10! 30,40! 0,44!"), Stone(Granite).Cut(9));
        // The dark behind eyes and mouth repeats the last colour of Granite as a literal, so a
        // change to that ramp has to be carried over here by hand.
        c.Fill(Box(0, -8, 66, 22, 4).With(Box(0, 24, 50, 14)), "#17122E");
        c.Alive(Flicker(0.5, 0.6), default, () =>
        {
            c.Both(() =>
            {
                var eye = Polygon("8,-5 30,-13 28,-2 12,1");
                c.Glow(eye, Teal.Mid, 3);
                c.Fill(eye, Teal.Tint);
            });
            c.Neon(Segment((-20, 22), (20, 22)), Teal, 4);
        });
        c.Solid(Mirrored("0,-10! 6,-10! 12,12! 0,15!"), Matte(Granite).Cut());
        // The first callback paints what the open mouth shows, the glow and the teeth, and the
        // second the jaw itself, which lies over them until it falls.
        c.Jaw((0, 20), 22, () =>
        {
            c.Fill(Mirrored("0,18! 30,18! 26,52! 0,56!"), Down(Teal.Ink, Teal.Mid, Colour.White));
            c.Both(() => c.Solid(Polygon("6,17 18,17 15,27 9,27"), Stone(Granite.Shifted(0.1)).Cut()));
        }, () => c.Solid(Mirrored("0,27! 11,27! 13,20! 22,20! 24,26! 34,16! 44,14! 40,42! 22,56! 0,58!"), Stone(Granite).Cut(6)));
        // The blazing eye is cut larger than the resting one on every side, so it hides that eye
        // completely while it shows.
        c.Both(() => c.Appears((19, -6), [Unfolds(0.3).Beating(3, 0.12)], () =>
        {
            c.Halo(19, -6, 27, Teal.Tint);
            c.Fill(Polygon("5,-3 32,-16 31,1 11,5"), Colour.White);
        }));
        // The brow comes last and lies over the eyes, and it rises by itself, so the face can
        // widen while the skull stays put.
        c.Acts((0, -14), [Rises(4)], () =>
        {
            c.Solid(Mirrored("0,-22! 40,-36! 47,-20! 10,-8! 0,-10!"), Stone(Granite.Shifted(0.08)).Cut(5));
            c.Gem(Star(0, -40, 13, 6, 4), Teal);
        });
    }

    // It lifts both fists beside its head.
    private static void GolemBust(Canvas c)
    {
        c.Solid(Box(0, 66, 90, 50), Matte(DarkIron).Cut(6));
        c.Both(() => c.Solid(Polygon("30,44 50,30 80,44 84,80 34,80"), Stone(Granite.Shifted(-0.14)).Cut(8)));
        // The head is drawn over the chest and under the fists, and moves as one piece; the jaw
        // and brow movements inside GolemHead run on top of this rise.
        c.Acts((0, 50), [Rises(7).Wound(0.8)], () => c.At(0, -6, () => GolemHead(c), 1.04));
        c.Both(() => c.Appears((72, -34), [Rises(60) with { Rest = -60, Swing = 0.1, Beats = 3, Gather = 0 }, Unfolds(0.4)], () =>
        {
            c.Solid(Polygon("60,-14 84,-14 66,18 56,48 34,48 48,10"), Stone(Granite.Shifted(-0.14)).Cut(5));
            c.Solid(Box(72, -34, 46, 44, 10), Stone(Granite.Shifted(0.05)).Cut(5))
                .Engrave(Curves("61,-52 61,-30 | 72,-53 72,-30 | 83,-52 83,-30"), 2.6);
        }));
    }

    // It strikes the star that lies on the anvil.
    private static void Blow(Canvas c)
    {
        Anvil(c);
        // The star widens and flattens about (-24, 38), a point on the anvil's face, so it is
        // squeezed against the iron and doesn't float.
        c.Acts((-24, 38), [Widens(0.35), Stretches(-0.4)], () => c.Solid(Star(-24, 24, 20, 9), Gloss(Fire.Shifted(0.15)).Cut()));
        // The pivot (60, 10) is the hand's end of the handle: that end, some 74 below the hammer's
        // origin, comes to about (57, 10) once scaled by 0.8 and tilted by -52. Turn 40 is
        // contact, reached at 0.28 and, after a bounce to 20, again at 0.56. The last key returns
        // to 0, the pose at rest.
        c.Plays((60, 10), [("turn", "0:0 0.14:-40 0.18:-42 0.28:40 0.36:20 0.46:24 0.56:40 0.66:18 0.8:16 1.1:0")], () =>
            c.At(10, -26, () => Hammer(c), 0.8, -52));
        c.Burst((-24, 28), Fire, 76);
    }

    /// <summary>
    /// The face lies at y = 38 and runs from x = -60 to 30. Blow and Forging rest their stars on it
    /// and squash them about that height, so moving the face means moving their pivots.
    /// </summary>
    private static void Anvil(Canvas c) =>
        c.Solid(Smooth("-60,38! 30,38! 18,48 2,53! 8,66! -44,66! -38,53! -54,49"), Metal(Iron.Shifted(0.12)).Cut(4));

    /// <summary>Upright, its head at y = -32 and the end of its handle at y = 78.</summary>
    private static void Hammer(Canvas c)
    {
        // The handle goes in first, since the collar and head drawn later cover its upper end. The
        // origin lies on the handle a little below the head, and callers tilt the hammer about
        // that point.
        c.Solid(Box(0, 24, 15, 100, 5), Matte(Walnut))
            .Engrave(All(Steps(6).Select(share => Segment((-8, 18 + 40 * share), (8, 24 + 40 * share)))), 2);
        c.Solid(Regular(0, 73, 13, 6), Metal(Brass).Cut(5));
        c.Solid(Polygon("-13,-6 13,-6 9,12 -9,12").With(Polygon("-11,-56 0,-72 11,-56")), Metal(Brass).Cut(3));
        c.Solid(Box(0, -31, 76, 48, 3), Metal(Iron).Cut(5));
        c.Both(() => c.Solid(Polygon("30,-58 44,-62 54,-52 54,-10 44,0 30,-4"), Metal(Steel).Cut(6)));
        c.Both(() => c.Solid(Box(29, -31, 7, 56, 2), Metal(Brass)));
        c.Glow(Star(0, -30, 19, 9), Fire.Deep, 4);
        c.Solid(Star(0, -30, 20, 9), Gloss(Fire).Cut());
    }

    // It turns round once, and its stone blazes.
    private static void Ring(Canvas c)
    {
        c.Appears((0, -32), [Unfolds(0.2).Beating(2, 0.1), Turns(30)], () =>
        {
            c.Halo(0, -32, 62, Violet.Tint);
            c.Rays(0, -32, 84, Colour.White, 12);
        });
        // The two callbacks are the front and the back. Both draw the same hoop and the same
        // octagon, so the outline matches when one gives way to the other, and only gem and bare
        // gold differ.
        c.TurnsRound(default, () =>
        {
            Hoop(c);
            c.Gem(Regular(0, -32, 31, 8).Turn(22.5, (0, -32)), Violet, Metal(Gold));
        }, () =>
        {
            Hoop(c);
            c.Solid(Regular(0, -32, 31, 8).Turn(22.5, (0, -32)), Metal(Gold.Shifted(-0.12)).Cut(9));
        });
        c.Alive(Pulse(0.3, 0.6), (0, -32), () => c.Glint(0, -32, 19));
        c.Appears((0, -32), [Unfolds(0.2).After(0.08).Beating(3, 0.2)], () => c.Glint(0, -32, 54));
    }

    private static void Hoop(Canvas c)
    {
        // The darker band is the inner wall. Its hole is 30 wide to each side against 33 in the
        // front band, so 3 units of it show within the front at the sides and 4 at the bottom,
        // which gives the ring its depth.
        c.Solid(Ellipse(0, 20, 42, 40) - Ellipse(0, 17, 30, 30), Metal(Gold.Shifted(-0.2)));
        c.Solid(Ellipse(0, 20, 46, 43) - Ellipse(0, 22, 33, 29), Metal(Gold));
        c.Both(() =>
        {
            c.Solid(Smooth("14,-26! 36,-26 50,-36! 46,-10 36,4! 14,-6!"), Metal(Gold));
            c.Gem(Regular(35, -12, 7, 4), Snow);
        });
    }

    // It turns a cartwheel and throws off small ones.
    private static void Spark(Canvas c)
    {
        // A five-pointed star looks the same after every 72, and -144 is two such steps. The quick
        // return to 0 between 0.8 and 0.82 is therefore hardly seen. The five-sided gem shares the
        // pivot and the symmetry; another number of points needs another angle.
        c.Plays((0, 5), [("turn", "0:0 0.12:20 0.42:-144 0.8:-144 0.82:0"), ("scale", "0:1 0.12:0.86 0.34:1.14 0.8:1.08 1.1:1")], () =>
        {
            c.Lifted(() => c.Solid(Star(0, 5, 70, 36).Rounded(3), Gloss(Gold).Cut() with { Edge = 1.8 }));
            c.Gem(Regular(0, 5, 17, 5).Turn(36, (0, 5)), Orange);
        });
        c.Alive(Pulse(0.4, 0.6), (-20, -20), () => c.Glint(-20, -20, 12));
        foreach (var index in Enumerable.Range(0, 5))
        {
            // The angles are -54, 18, 90, 162 and 234, each 36 away from a point if the big star
            // has one straight up at -90. The small stars so leave through its notches.
            var way = Point.Polar(index * 72 - 54);
            c.Flies(way * 30 + (0, 5), way * 88 + (0, 5), 0.2, 0.42, () =>
                c.Solid(Star(0, 0, 15, 7), Gloss(Gold.Shifted(0.1)).Cut()), turn: 160);
        }
    }

    // Its ring whirls round it like a hoop.
    private static void Planet(Canvas c) => c.At(0, 0, () =>
    {
        // The ring is painted twice, whole behind the planet and then its lower half, from y = 0
        // down, in front, so that it seems to pass round. Both share the one whirl array, because
        // different movements would tear the halves apart.
        var ring = Ellipse(0, 2, 77, 23) - Ellipse(0, -1, 56, 12);
        Act[] whirl = [Turns(34).Wound(1).Beating(2, 1.7), Grows(0.08)];
        c.Acts(default, whirl, () => c.Solid(ring, Gloss(Violet.Shifted(0.1)).Flat(3)));
        c.Acts((0, 50), [Turns(-9).Wound(1).Beating(2, 1.7), Stretches(0.07)], () =>
            c.Solid(Circle(0, 0, 50), Gloss(Pink).Edged(1.6))
                .Mark(Taper("-52,-22 0,-12 52,-22", 11), Pink.Shifted(0.2), 1)
                .Mark(Taper("-50,28 0,38 50,28", 10), Pink.Shifted(-0.2), 1));
        // The clip sits inside the movement and turns with the ring, so the cut stays on the
        // ring's own long axis.
        c.Acts(default, whirl, () =>
            c.Inside(Box(0, 30, 170, 60), () => c.Solid(ring, Gloss(Violet.Shifted(0.2)).Flat(3))));
        c.Alive(Pulse(0.6, 1), (-22, -22), () => c.Glint(-22, -22, 13));
    }, turn: -22);

    // It rocks like a cradle, and its star leaps from one horn to the other.
    private static void Moon(Canvas c)
    {
        c.Acts((0, 10), [Turns(-30).Wound(0.9).Beating(2, 0.5)], () =>
            c.Solid((Circle(0, 0, 62) - Circle(27, -17, 47)).Rounded(1.5), Gloss(Sky).Cut() with { Edge = 1.8 })
                .Engrave(All(Circle(-42, 6, 6), Circle(-20, 38, 8), Circle(14, 48, 4), Circle(-38, -24, 3.5)), 1.8));
        // The star makes one full turn of 360 by 0.5 and holds it, so the jump to 0 by 0.82 lands
        // on the same picture. Its place and size take until 1.1 to come home.
        c.Plays((26, -14),
        [
            ("y", "0:0 0.14:-8 0.32:46 0.5:34 0.8:40 1.1:0"), ("turn", "0:0 0.14:-30 0.5:360 0.8:360 0.82:0"),
            ("scale", "0:1 0.14:0.8 0.32:1.5 0.8:1.4 1.1:1"),
        ], () => c.Alive(Sway(18, 1.2), (26, -14), () => c.Solid(Star(26, -14, 25, 9, 4), Gloss(Frost).Cut())));
    }

    /// <summary>
    /// The tooth is drawn for a wheel of radius 63 with 8 teeth, then narrowed for more teeth and
    /// scaled to the radius. Cog(96, 12) has a disc of 74.9 and teeth from 67 to 96, so each tooth
    /// is rooted in the disc. The 8.0 matters: as whole numbers 8 / 12 would be 0 and flatten the
    /// teeth away.
    /// </summary>
    private static Shape Cog(double radius, int teeth) =>
        Circle(0, 0, radius * 0.78) + Polygon("-15,-44 -9,-63 9,-63 15,-44").Scale(8.0 / teeth, 1).Scale(radius / 63).Around(teeth);

    /// <summary>
    /// The 14 hole and the beads at 43 are fixed for a wheel of 63, so callers change its size
    /// through At. Eight beads go with eight teeth, which keeps the look unchanged after a turn of
    /// 45.
    /// </summary>
    private static void Gear(Canvas c, Material metal)
    {
        c.Solid(Cog(63, 8) - Circle(0, 0, 14), metal.Cut(6) with { Edge = 1.6 });
        c.Solid(Circle(0, 0, 36) - Circle(0, 0, 20), Matte(metal.Ramp.Shifted(-0.24)).Flat(3).Sunk());
        c.Ring(Circle(0, 0, 18), metal, 9);
        c.Around(8, () => c.Bead((0, -43), 3, metal.Ramp.Shifted(0.15)));
    }

    // It jerks on, tooth by tooth.
    private static void Cogwheel(Canvas c)
    {
        // Each jerk adds -45, one tooth of eight, and the wheel springs back by 5 before the next.
        // After four teeth it stands at -180, which looks like 0, so the reset at 0.82 doesn't
        // show.
        c.Plays(default,
        [
            ("turn", "0:0 0.1:14 0.2:-45 0.26:-40 0.36:-90 0.42:-85 0.52:-135 0.58:-130 0.68:-180 0.8:-180 0.82:0"),
            ("scale", "0:1 0.1:0.92 0.2:1.12 0.8:1.12 1.1:1"),
        ], () => c.Alive(Spin(45, 6), default, () => c.Lifted(() => Gear(c, Metal(Copper)))));
        foreach (var (angle, start) in new[] { (-60, 0.18), (-20, 0.34), (-100, 0.5), (-150, 0.22), (200, 0.4) })
            c.Flies(Point.Polar(angle, 52), Point.Polar(angle, 92), start, 0.26, () => c.Spark(0, 0, 13, Fire.Tint));
    }

    // Its crystals draw back into the rock and shoot up, one after the other.
    private static void Ore(Canvas c)
    {
        // Each crystal has its foot at its own origin, and that foot is placed on the pivot (x,
        // 44), so stretching lengthens it upwards only. The tall middle one is last in the list,
        // to stand in front, yet has no delay and moves first. The rocks drawn afterwards hide the
        // feet.
        foreach (var (x, turn, size, late) in new[] { (-16, -32, 0.8, 0.05), (16, 30, 0.88, 0.1), (0, -2, 1.14, 0) })
            c.Acts((x, 44), [Stretches(0.22).Wound(2.2).After(late), Widens(0.1).After(late)], () =>
                c.At(x, 44, () => c.Gem(Polygon("0,-98 23,-72 15,0 -15,0 -23,-72"), Jade), size, turn));
        c.Acts((0, 60), [Widens(0.1), Stretches(-0.12)], () =>
        {
            string[] rocks = ["-52,54 -44,32 -20,30 -8,58 -30,62", "12,58 20,32 42,30 54,52 36,62", "-22,60 -14,38 8,34 24,50 16,64"];
            foreach (var rock in rocks) c.Solid(Polygon(rock), Matte(Granite.Shifted(-0.1)).Cut());
        });
        c.Alive(Pulse(0.7, 1), (4, -34), () => c.Glint(4, -34, 14));
        c.Burst((0, -14), Jade, 78);
    }

    // The sky in it begins to whirl, and stars pour out.
    private static void StarMap(Canvas c) => c.At(0, -10, () =>
    {
        // The frame has eight points, so -90 is two steps of 45 and the return to 0 passes unseen.
        c.Plays(default, [("turn", "0:0 0.14:14 0.42:-90 0.8:-90 0.82:0"), ("scale", "0:1 0.14:0.94 0.3:1.12 0.8:1.1 1.1:1")], () =>
            c.Solid(Star(0, 0, 80, 46, 8), Metal(Gold).Cut()));
        c.Field(Circle(0, 0, 56), Sky.Shifted(-0.22), Patterns.Stars);
        c.Alive(Sway(14, 1.2), default, () => c.Vanishes(default, [Turns(120).AtOnce()], () =>
        {
            // The last point repeats the third, which closes the line into a loop. Points reads
            // the plain text, while Curve gets a "!" after each point but the last. Distinct keeps
            // the shared star from getting two glints.
            const string stars = "-36,4 -20,-22 -2,-10 14,-32 36,-12 22,16 -2,-10";
            c.Line(Circle(0, 0, 42).With(Ellipse(0, 0, 20, 54)).With(Segment((-54, 0), (54, 0))), Sky.Tint.Alpha(0.4), 1.2);
            c.Neon(Curve(stars.Replace(" ", "! ")), Frost, 2.4);
            foreach (var at in Points(stars).Distinct()) c.Glint(at.X, at.Y, 12);
        }));
        c.Plays(default, [("show", "0:0 0.15:1 1.02:0"), ("turn", "0.15:0 1.02:-300"), ("scale", "0.15:0.4 0.34:1 0.9:1 1.02:0.5")], () =>
        {
            c.Fill(Circle(0, 0, 53), Outward(Colour.White, Gold.Tint.At(0.14), Pink.Mid.At(0.34), Violet.Deep.At(0.7), Violet.Ink));
            // Shares of 0, 0.5 and 1 turn the spiral arm by 0, 120 and 240, so the three arms are
            // evenly spread.
            c.Soft(All(Steps(3).Select(share => Taper(Spiral(0, 0, 50, 0.8), 3, 16, 0).Turn(share * 240))), Frost.Tint.Alpha(0.85), 0.8);
        });
        c.Ring(Circle(0, 0, 57), Metal(Gold), 10);
        c.Beads(Circle(0, 0, 57), 1.8, Sky, 11);
        foreach (var index in Enumerable.Range(0, 7))
        {
            // The seven paths run from -168 to -12 in steps of 26, evenly to both sides of
            // straight up. The start takes index * 3 % 7, which gives 0, 3, 6, 2, 5, 1, 4: every
            // delay from 0.24 to 0.6 occurs once, and neighbours don't leave one after another.
            var way = Point.Polar(index * 26 - 168);
            c.Flies(way * 16, way * 88, 0.24 + index * 3 % 7 * 0.06, 0.38, () =>
                c.Solid(Star(0, 0, 19, 9), Gloss(index % 2 == 0 ? Gold : Frost).Cut()), turn: 140);
        }
    });

    private static void Comet(Canvas c, Ramp ramp)
    {
        c.Alive(Pulse(0.07, 0.3), default, () =>
        {
            // The largest flame comes first, so each smaller one lies on it. Their discs have
            // radii of 72, 64.8 and 57.6, and the rock reaches about 56, which leaves a rim of
            // fire all round it.
            foreach (var (size, tone) in new[] { (1, 0.3), (0.9, 0.58), (0.8, 0.9) })
                c.Soft((Circle(0, 0, 72) + Union(Tail.Select(line => Taper(line, 46, 26, 0)))).Scale(size),
                    ramp.At(tone), 2.6 - size * 1.6);
        });
        // Multiplier makes the same choice for its fragments, and the two must agree or the comet
        // would burst into rock of another colour.
        var rock = ramp == Fire ? Crimson : Navy;
        c.Solid(Smooth("-55,-8 -40,-40 -8,-54 28,-48 52,-20 54,16 32,46 -4,55 -38,40"), Stone(rock).Flat(34)).Inside(() =>
        {
            foreach (var (at, radius) in new (Point, double)[] { ((-22, -34), 9), ((24, 33), 10), ((-14, 40), 5) })
                c.Solid(Circle(at, radius), Matte(rock.Shifted(-0.14)).Sunk());
            c.Neon(Curves("-56,14! -40,22! -32,38! -38,46 | 8,-56! 14,-40! 34,-34! 52,-22 | 34,-34 38,-46"), ramp, 2.6);
        });
        foreach (var at in Points("70,-78 -34,-72 86,8")) c.Glint(at.X, at.Y, 11);
    }

    // It shakes, swells and bursts, the more fiercely the more it is worth, and leaves a ring of dust.
    private static void Multiplier(Canvas c, Ramp ramp)
    {
        // The hollow lies under everything and starts hidden. It appears at the bang and no key
        // takes it away, so it is what remains once glow, rocks and boom have faded out.
        c.Layer("hollow", default, hidden: true, draw: () =>
        {
            c.Halo(0, 0, 70, ramp.Deep.Alpha(0.7));
            c.Line(Dots(Circle(0, 0, 52).Along(18).Select(on => on.At * c.Dice.Between(0.85, 1.15))), ramp.Mid.Alpha(0.8), 5);
        });
        c.Layer("glow", default, () => c.Halo(0, 0, 120, ramp.Mid));
        c.Layer("figure", default, () => c.At(0, 0, () => Comet(c, ramp), 1.12));
        c.Layer("rocks", default, hidden: true, draw: () =>
        {
            foreach (var index in Enumerable.Range(0, 9))
            {
                // Nine rocks at steps of 40 go right round, and the dice shift the angle and
                // distance of each so that the ring doesn't look regular.
                var at = Point.Polar(index * 40 + c.Dice.Within(12), c.Dice.Between(54, 104));
                var rock = Regular(0, 0, c.Dice.Between(11, 22), 5).Scale(1, 0.8);
                c.At(at, () => c.Solid(rock, Stone(ramp == Fire ? Crimson : Navy).Cut(3)), turn: index * 53);
            }
        });
        c.Layer("boom", default, hidden: true, draw: () =>
        {
            c.Halo(0, 0, 126, ramp.Tint);
            c.Fill(Star(0, 0, 126, 66, 14), Outward(Colour.White, ramp.Tint.At(0.4), ramp.Mid.At(0.75), ramp.Deep.Alpha(0.3)));
            c.Fill(Circle(0, 0, 66), Outward(Colour.White, Colour.White.At(0.5), Colour.White.Alpha(0)));
        });
        // The three clips share one plan, and only length and size grow. With size 1.3 the boom
        // ends at scale 1.3 and the rocks at 1.32; with 2.5 they end at 2.5 and 1.8.
        foreach (var (clip, length, size) in new[] { ("win", 0.5, 1.3), ("win02", 0.7, 1.8), ("win03", 0.9, 2.5) })
        {
            // Everything hinges on this moment: 0.225, 0.315 and 0.405 for the three clips. The
            // figure goes and hollow, rocks and boom come at the same instant, so there is no
            // empty frame between them. It has to stay below 0.6 of the length, where the boom's
            // fading starts, to keep the keys in order.
            var bang = length * 0.45;
            // Seven keys spread from 0 to the bang give 0, 7, -7, 7, -7, 7, 0. The first and last
            // are forced to 0, so the comet starts and bursts upright. A longer clip has the same
            // number of swings, only slower.
            var shakes = Enumerable.Range(0, 7).Select(shake => (bang * shake / 6, shake % 6 == 0 ? 0 : shake % 2 * 14 - 7.0));
            c.Motions.Clip(clip, length).Key(clip, "figure", "scale", (0, 1), (bang * 0.4, 0.8), (bang, 1.36))
                .Key(clip, "figure", "turn", shakes)
                .Key(clip, "rocks", "show", (0, 0), (bang, 1))
                .Key(clip, "rocks", "scale", (bang, 0.5), (length * 0.7, 0.6 + size * 0.4), (length, 0.8 + size * 0.4))
                .Key(clip, "rocks", "turn", (bang, 0), (length, 40)).Key(clip, "rocks", "alpha", (bang, 1), (length * 0.8, 1), (length, 0))
                .Key(clip, "figure", "show", (0, 1), (bang, 0)).Key(clip, "glow", "alpha", (bang, 1), (length, 0))
                .Key(clip, "hollow", "show", (0, 0), (bang, 1)).Key(clip, "boom", "show", (0, 0), (bang, 1))
                .Key(clip, "boom", "scale", (bang, 0.9), (length * 0.7, size * 0.85), (length, size))
                .Key(clip, "boom", "alpha", (length * 0.6, 1), (length, 0));
        }
    }
}
