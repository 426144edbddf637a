/*
 * Draws the symbols of the set and fixes the style that its lettering and trim follow. Draw
 * registers the symbols one after another and ends with DrawWorld and DrawEffects from the class's
 * other part. Treasure and Rank wrap a bare drawing in named layers, while the static methods
 * below paint the figures around the origin and attach their movements. Within a figure the later
 * call lies on top, and a movement's point is its hinge or centre, so shapes and points have to be
 * changed together.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The dragon peak: ice under the moon, fire in free spins. This part draws its symbols.</summary>
public sealed partial class RizAvovirArt() : CascadeWorld("RizAvovir")
{
    /// <summary>
    /// Runs from light to dark. The border of the letters, the rune stone and the stonework of the
    /// frame and boxes are derived from it, so a change here shows in all of them.
    /// </summary>
    private static readonly Ramp Basalt = new("#9C9CC4", "#4C4A70", "#292744", "#0C0A1C");

    /// <summary>
    /// Draw cuts the first three characters off the skin to name its clip, so the prefix must stay
    /// two digits and an underscore.
    /// </summary>
    private static readonly (string Skin, Ramp Ramp)[] Orbs =
        [("01_Red", Crimson), ("02_Purple", Violet), ("03_Blue", Sky), ("04_Green", Jade)];

    /// <summary>
    /// Letter is a function because each rank brings its own ramp, which Carved passes in. From the
    /// scale material it takes just the grain, with Deep in place of the ink and a tint from 0.76
    /// along the ramp.
    /// </summary>
    protected override WorldStyle Style { get; } = new()
    {
        Trim = Metal(Steel),
        Pattern = Patterns.Waves,
        Typeface = Typeface.Carved,
        Letter = ramp =>
            Gloss(ramp).Cut(5) with { Shine = 0.5, Grain = Scales(ramp with { Ink = ramp.Deep, Tint = ramp.At(0.76) }, 15).Grain },
        LetterBorder = Matte(Basalt.Shifted(0.22)),
        Manner = Manners.Crack,
        Band = Band.Tablet,
    };

    protected override void Draw()
    {
        Treasure("eye", Eye, Fire, top: true);
        Treasure("helmet", Helmet, Gold);
        Treasure("sword", Sword, Sky);
        Treasure("horn", Horn, Teal);
        Rank("ace", "A", Ruby, c => c.Flame(0, 24, 54, Fire));
        Rank("king", "K", Sky, c => Crystals(c, Frost));
        Rank("queen", "Q", Violet, Claw);
        Rank("jack", "J", Moss, Rune);
        Rank("ten", "10", Orange, null);
        Special("scatter", "SCATTER", Sky, Gate, Shape.Empty);
        // For "01_Red" this makes the symbol "multiplier-01_Red" with the clip "win_Red".
        foreach (var (skin, ramp) in Orbs) Symbol("multiplier-" + skin, c => Multiplier(c, ramp, "win_" + skin[3..]));
        DrawWorld();
        DrawEffects();
    }

    // The precious things glow, so that they stand out from the ranks without a plate.
    private void Treasure(string name, Action<Canvas> figure, Ramp light, bool top = false) => Symbol(name, c =>
    {
        if (top) c.Spill(default, light);
        // The glow fades to zero alpha at its rim, so the circle shows no edge. It is a layer
        // apart from the figure, which lets a clip move or fade one without the other.
        c.Layer("glow", default, () =>
            c.Fill(Circle(0, 0, 86), Outward(light.Mid.Alpha(0.8), light.Deep.Alpha(0.45).At(0.6), light.Deep.Alpha(0))));
        c.Layer("figure", (0, 20), () => c.Lifted(() => figure(c)));
    });

    private void Rank(string name, string rank, Ramp ramp, Action<Canvas>? ornament) => Symbol(name, c =>
    {
        c.Layer("letter", (0, 46), () =>
        {
            // One outline serves the carving, the clipping of the crack and the win effect, so
            // these cannot drift apart.
            var letter = Letter(rank);
            c.Lifted(() => Carved(c, letter, ramp));
            // The crack reaches full strength at 0.06, holds until 0.26 and is gone at 0.3. Its
            // lines run past the letter and are cut to its outline.
            c.Flash("crack", default, "0:0 0.06:1 0.26:1 0.3:0", "0:1", () => c.Inside(letter, () =>
                c.Line(Curves("-50,-30! -18,-14! -6,-34! 12,-2! 50,-12 | 12,-2! -4,14! 8,50 | -18,-14! -34,16! -24,50"),
                    Colour.White, 2.4)));
            Wins(c, letter);
        });
        // The ornament sits at the lower right, except on the Q, where it moves to the upper right
        // and leaves the letter's tail free.
        Point place = (42, rank == "Q" ? -32 : 32);
        if (ornament != null) c.Layer("ornament", place, () => c.Apart(() => c.At(place, () => c.Lifted(() => ornament(c), 3.5))));
    });

    private static Shape Letter(string rank)
    {
        // Fit brings letters of different widths into 130 by 124; the move then centres them by
        // their real middle. A middle at (65, -40) is moved by (-69, 38) and ends at (-4, -2),
        // while "10" ends at (0, -2), since it gets no shift to the left for an ornament.
        var letter = Typeface.Poster.Write(rank, 110).Grow(2).Fit(130, 124);
        return letter.Move(-letter.Middle.X - (rank == "10" ? 0 : 4), -letter.Middle.Y - 2);
    }

    /// <summary>
    /// Not static, because it reads Style; the tumble guide carves its letters through it as well.
    /// </summary>
    private void Carved(Canvas c, Shape letter, Ramp ramp) => c.Lettering(letter, Style.Letter(ramp), Style.LetterBorder, 6);

    // It blinks, and then tears itself open and blazes.
    private static void Eye(Canvas c)
    {
        var hide = Dragons.OfFire.Hide;
        // The spikes come before the hide, which covers their roots, so they can grow without
        // showing a gap.
        c.Acts(default, [Grows(0.2).Beating(3, 0.2)], () =>
        {
            foreach (var spike in new[] { "-34,-34 -38,-54 -28,-70", "-4,-42 0,-60 16,-74", "26,-38 38,-54 60,-64",
                "46,-20 62,-28 79,-26" })
                c.Solid(Taper(spike, 24, 15, 0), Gloss(Ivory).Cut());
            foreach (var spike in new[] { "-16,48 -6,62 6,70", "22,44 36,56 54,60", "46,24 62,32 77,28" })
                c.Solid(Taper(spike, 22, 13, 0), Gloss(hide.Shifted(-0.12)).Cut());
        });
        c.Solid(Smooth("-76,22! -58,-22 -14,-48 38,-44 68,-12 58,32 8,58 -44,50"), Scales(hide, 13, -10));
        // The iris, the shadow in it and the lid are all built from this outline; change it here
        // and they follow.
        var opening = Smooth("-60,20! -32,-24 12,-38 58,-18! 40,30 -6,45");
        c.Solid(opening, Glowing(Fire).Edged(2.6)).Inside(() =>
        {
            // Thirty rays run from radius 13 to 46. The added (0, 3) puts their centre on the
            // point about which the pupil moves.
            c.Line(All(Steps(30).Select(share => Segment(Point.Polar(share * 360, 13) + (0, 3), Point.Polar(share * 360, 46) + (0, 3)))),
                Fire.Deep.Alpha(0.4), 1.2);
            // Taking away the same shape moved down by 10 leaves a crescent along the upper rim,
            // the shadow of the lid.
            c.Soft(opening - opening.Move(0, 10), "#4A040890", 2.5);
        });
        // The point (0, 3) is halfway between the slit's ends at -28 and 34, so it narrows evenly
        // to both sides.
        c.Acts((0, 3), [Widens(-0.5).Wound(1).Beating(2, 0.3)], () => c.Fill(Sliver((1, -28), (0, 34), 17), "#1A0408"));
        c.Fill(Ellipse(-17, -4, 7, 5).Turn(-30, (-17, -4)), Colour.White);
        c.Appears((0, 3), [Unfolds(0.3).Beating(3, 0.1)], () =>
        {
            c.Halo(0, 3, 62, Fire.Tint.Alpha(0.7));
            c.Fill(Sliver((1, -30), (0, 36), 8), "#1A0408");
        });
        // Grown by 2 so that no bright rim of the eye shows around the closed lid.
        c.Lid((0, 4), opening.Grow(2), hide);
        // The lower lid gets -8 and the brow scales below get 9. The opposite signs pull them
        // apart, and that tears the eye open.
        c.Acts((0, 30), [Rises(-8).Wound(0.8)], () => c.Solid(Taper("-62,24 -6,41 38,27 60,-12", 4, 15, 13, 2), Gloss(hide)));
        c.Acts((0, -20), [Rises(9).Wound(0.8)], () =>
        {
            foreach (var (at, angle) in Curve("66,-22 14,-35 -32,-21 -68,22").Along(7))
                c.At(at, () => c.Solid(Smooth("-16,-5! 0,-11 14,-4 12,7 -4,8"), Gloss(hide.Shifted(0.05))), turn: angle);
        });
    }

    // Its cheeks spring open, and who wears it is all fire: it blazes up behind the horns.
    private static void Helmet(Canvas c)
    {
        // Painted before the warrior, so the flames show behind the helmet and horns.
        c.Appears((0, 0), [Unfolds(0.2).Beating(4, 0.09)], () =>
        {
            c.Both(() => c.At(26, -10, () => c.Flame(0, 0, 66, Fire), turn: 32));
            c.Flame(0, -22, 70, Fire);
        });
        c.Acts((0, 72), [Grows(-0.14).Wound(0)], () => Warrior(c));
    }

    private static void Warrior(Canvas c)
    {
        c.Both(() => c.Solid(Taper("34,-12 60,-22 70,-46 58,-73", 28, 22, 13, 0), Gloss(Ivory))
            .Engrave(Curves("52,-36 60,-28 68,-18 | 58,-44 68,-42 78,-36 | 58,-54 66,-56 74,-54")));
        c.Solid(Mirrored("0,-10 40,-6 42,44 0,54"), Matte(Coal.Shifted(-0.2)));
        c.Alive(Flicker(0.7, 1.2), (0, 14), () => c.Both(() => c.Neon(Segment((13, 17), (27, 12)), Fire, 4)));
        // The blazing face covers the two glowing eyes and carries dark eyes and teeth of its own.
        // It has to stay before the cheek plates, which hide its sides until they open.
        c.Appears((0, 50), [Unfolds(0.2).Beating(3, 0.12)], () =>
        {
            c.Halo(0, 26, 52, Fire.Mid);
            c.Flame(0, 66, 76, Fire);
            c.Both(() => c.Fill(Polygon("9,26 36,6 30,28"), "#2A0408"));
            c.Fill(Polygon("-26,40 -17,48 -8,41 0,48 8,41 17,48 26,40 13,60 -13,60"), "#2A0408");
        });
        // The hinge (48, 2) is at the plate's upper outer corner, and Both mirrors the swing for
        // the other side. The dome and brim come later and cover the place where the plates are
        // hung.
        c.Both(() => c.Acts((48, 2), [Turns(-36).Wound(0.2).Beating(3, 0.12)], () =>
            c.Solid(Smooth("47,-2! 50,34 36,60 14,72! 12,34! 32,26! 38,6!"), Metal(Gold).Flat(5)).Engrave(Curve("42,22 38,44 22,60"))));
        c.Solid(Mirrored("0,-62! 28,-48 44,-22 46,2! 0,2"), Metal(Steel));
        c.Both(() => c.Solid(Box(43, -15, 11, 32, 5).Turn(-14, (43, -15)), Metal(Gold)));
        c.Solid(Mirrored("0,-2! 48,-12! 49,4! 8,12! 7,36! 0,46!"), Metal(Gold).Flat(4));
        c.Solid(Mirrored("0,-74! 9,-56! 6,-10! 0,-6"), Metal(Gold).Cut());
        c.Both(() => c.Beads(Segment((16, 3), (46, -3)), 2.2, Steel, 5));
        c.Gem(Polygon("0,-17 11,-2 0,13 -11,-2"), Crimson, Metal(Gold));
        c.Glint(-22, -40, 12);
    }

    // It strikes across the shield.
    private static void Sword(Canvas c)
    {
        var shield = Mirrored("0,-62! 28,-52 54,-54! 54,4 36,42 0,68!");
        // The two marked boxes meet at the middle, upper right and lower left, and so quarter the
        // shield.
        c.Solid(shield, Gloss(Sky.Shifted(-0.2)) with { Depth = 0.5, Shine = 0.2 })
            .Mark(Box(30, -32, 60, 64).With(Box(-30, 36, 60, 72)), Navy);
        c.Ring(shield, Metal(Steel), 9);
        // The streak stays invisible until 0.18 and peaks at 0.24. It shares the point (-30, 30)
        // with the sword's turn, so it follows the sweep of the blade.
        c.Flash("slash", (-30, 30), "0:0 0.18:0 0.24:1 0.34:0.9 0.5:0", "0:1", () =>
        {
            var arc = Taper(Arc(-30, 30, 104, -84, 4), 0, 10, 34, 0);
            c.Glow(arc, Sky.Mid, 6);
            c.Fill(arc, Colour.White);
        });
        // The sword is drawn upright and then tilted by 44 degrees. That carries the top of its
        // grip, (0, 42), to about (-29, 30), which is why it swings around (-30, 30).
        c.Acts((-30, 30), [Turns(42).Wound(1.1)], () => c.At(0, 0, () =>
        {
            c.Solid(Mirrored("0,-100! 14,-76! 11,24! 15,36! 0,36"), Metal(Snow).Cut());
            c.Neon(Segment((0, -56), (0, 22)), Sky, 2.4);
            c.Solid(Box(0, 60, 13, 36, 4), Matte(Crimson)).Engrave(Curves("-7,50 7,54 | -7,58 7,62 | -7,66 7,70"));
            c.Solid(Mirrored("0,28! 14,32 28,28 36,16! 39,34 26,45 10,45 0,52!"), Metal(Gold));
            c.Gem(Regular(0, 39, 8, 4), Crimson);
            c.Gem(Regular(0, 82, 8, 6), Crimson, Metal(Gold));
        }, turn: 44));
        c.Burst((20, 0), Sky, 70);
    }

    // It is blown: the sound rolls out of its mouth in rings.
    private static void Horn(Canvas c)
    {
        c.Acts((-66, -30), [Turns(-8).Wound(1.4).Beating(3, 0.6), Grows(-0.12).Wound(0)], () => Bugle(c));
        Point mouth = (34, -46);
        // One set of rings is played as two blasts. It grows to full size by 0.5, when its alpha
        // is 0, jumps back to a quarter and is visible again at 0.52, so the jump is not seen.
        c.Plays(mouth,
        [
            ("show", "0:0 0.24:1 0.9:0"), ("scale", "0.24:0.25 0.5:1 0.52:0.25 0.82:1.1"),
            ("alpha", "0.24:1 0.4:1 0.5:0 0.52:1 0.7:1 0.82:0"),
        ], () => c.Apart(() =>
        {
            foreach (var reach in new[] { 22, 36, 50 }) c.Neon(Arc(mouth.X, mouth.Y, reach, -148, -8), Frost, 6);
        }));
    }

    private static void Bugle(Canvas c)
    {
        c.Acts((-50, -6), [Turns(9).After(0.06).Beating(2, 0.9)], () => c.Rope(Curve("-54,-4 -34,-44 -4,-58 30,-36"), 7, Teal));
        // The body, its gold bands and the gem are all placed along this curve, so they follow
        // when it is bent.
        var line = Curve("-68,-34 -60,12 -22,44 24,28 46,-26");
        // The horn widens from 9 to 56, and the box, tilted by 14, cuts its end straight. The
        // bell's rim below has the same tilt and covers the cut.
        c.Solid(Taper(line, 9, 22, 38, 50, 56) - Box(54, -60, 110, 60).Turn(14, (46, -28)), Gloss(Ivory))
            .Shade(Circle(-66, -10, 30), 0.5, 10).Engrave(Spiral(4, 38, 11).With(Spiral(-38, 34, 7)), 1.8);
        // The second number is the band's length across the horn and must stay a little above the
        // horn's width at that share. The thickness grows with it, from about 11 at the mouthpiece
        // to about 17 near the bell.
        foreach (var (share, width) in new[] { (0.03, 15), (0.24, 27), (0.45, 41), (0.76, 56) })
            c.At(line.On(share).At, () => c.Solid(Box(0, 0, 9 + width * 0.14, width, 4), Metal(Gold)), turn: line.On(share).Angle);
        // The share 0.76 is that of the last band, so that the gem sits on it.
        c.Gem(Regular(0, 0, 10, 6).Move(line.On(0.76).At), Teal, Metal(Gold));
        c.Acts((46, -30), [Grows(0.2).Beating(3, 0.7)], () => c.At(46, -30, () =>
        {
            c.Solid(Ellipse(0, 0, 34, 19), Metal(Gold).Flat(6));
            c.Solid(Ellipse(0, -1, 26, 12), Matte(Walnut.Shifted(-0.25)).Sunk());
        }, turn: 14));
        c.Glint(22, -46, 12);
    }

    private static void Crystals(Canvas c, Ramp ramp)
    {
        // The three crystals fan out from one root at (0, 22); the upright one is the largest and
        // comes last, in front of the others.
        foreach (var (turn, size) in new[] { (-36, 0.7), (34, 0.76), (0, 1) })
            c.At(0, 22, () => c.Solid(Polygon("0,-50 11,-36 7,0 -7,0 -11,-36"), Gloss(ramp).Cut()), size, turn);
    }

    private static void Claw(Canvas c)
    {
        c.Solid(Taper("-8,-12 10,0 12,16 2,28", 22, 16, 9, 0), Gloss(Ivory));
        // The bronze band covers the blunt end of the claw.
        c.Solid(Box(-8, -13, 26, 11, 4).Turn(-48, (-8, -13)), Metal(Bronze));
    }

    private static void Rune(Canvas c)
    {
        c.Solid(Smooth("-16,-20 8,-25 20,-8 17,20 -6,25 -20,10"), Matte(Basalt.Shifted(0.15)));
        c.Neon(Curves("-5,-14 -5,15 | -5,-14! 8,-6! -5,1! 8,14"), Jade, 2.6);
    }

    // A dragon looks out of it and roars.
    private static void Gate(Canvas c)
    {
        // Used twice, as the glowing surface and as the edge that keeps the swirl inside the gate.
        var opening = Mirrored("0,-54! 24,-36 35,-6 35,50! 0,50");
        c.Solid(opening, Glowing(Sky));
        c.Inside(opening, () => c.Alive(Flicker(0.6, 0.6), default, () =>
            c.Fill(All(Steps(4).Select(share => Taper(Spiral(0, 0, 44, 0.8), 0, 8, 0).Turn(share * 270))), "#FFFFFFB0")));
        c.Both(() =>
        {
            c.Acts((42, -36), [Turns(18)], () => c.Solid(Taper("40,-36 62,-50 66,-76", 18, 12, 0), Gloss(Ivory)));
            // These blocks form the right half of the arch and Both adds the left. Facing edges
            // lie about 1 apart, as with 20 and 19, which leaves a joint. The topmost block stops
            // at x 4, and the large gem covers the gap between the halves.
            string[] blocks =
                ["34,50 34,20 62,20 66,50", "34,19 34,-8 58,-14 60,19", "34,-9 25,-34 44,-50 58,-15", "24,-35 4,-52 10,-72 43,-51"];
            foreach (var block in blocks) c.Solid(Polygon(block), Metal(Gold).Cut(4));
            foreach (var at in Points("47,5 41,-27 23,-52")) c.Gem(Regular(at.X, at.Y, 7, 4), Sky);
        });
        c.Gem(Polygon("0,-80 14,-62 0,-42 -14,-62"), Sky, Metal(Gold));
        // Comes after the arch, so the head reaches out over its frame.
        c.Appears((0, 6), [Unfolds(0.1).Beating(3, 0.05)], () => c.Apart(() => c.At(-4, -2, () =>
            Dragons.Head(c, Dragons.OfIce, 16), 0.74)));
    }

    private static void Orb(Canvas c, Ramp ramp)
    {
        // The wings come before the glass ball and the gold claws after it, so the ball seems to
        // be held from the front.
        c.Both(() => c.Acts((32, 16), [Turns(-30).Beating(3, 1), Grows(0.25)], () =>
            c.At(30, 22, () => Dragons.SmallWing(c, Gold, ramp.Shifted(-0.1)), 0.38, -2, flip: true)));
        c.Solid(Circle(0, 0, 54), Glass(ramp));
        c.Both(() =>
        {
            c.Solid(Taper("8,64 40,54 54,28 50,6", 15, 13, 9, 0), Metal(Gold));
            c.Solid(Taper("2,66 18,54 22,34", 14, 12, 0), Metal(Gold));
            c.Solid(Taper("14,-48 26,-60 24,-76", 13, 9, 0), Metal(Gold));
        });
        c.Gem(Regular(0, 63, 9, 4), ramp, Metal(Gold));
    }

    // It flares up as its value leaves, and stays behind burnt out.
    private static void Multiplier(Canvas c, Ramp ramp, string clip)
    {
        c.Motions.Clip(clip, 0.7).Acts("win", "win1", clip);
        Aura(c, ramp, default);
        c.Layer("figure", default, () => c.Lifted(() => Orb(c, ramp)));
        // Hidden at rest; the clip's own show keys bring it out.
        c.Layer("flare", default, hidden: true, draw: () =>
        {
            c.Halo(0, 0, 92, ramp.Tint);
            c.Neon(Circle(0, 0, 62), ramp, 5);
        });
        // The figure's last keys, a scale of 0.9 and a dull tint, leave it burnt out at the end.
        // The flare reaches alpha 0 at 0.66 and is switched off at 0.68, so it does not vanish
        // with a jerk.
        c.Motions.Key(clip, "glow", "alpha", "0:1 0.1:0")
            .Key(clip, "figure", "scale", "0:1 0.16:1.3 0.3:0.86 0.7:0.9").Key(clip, "figure", "tint", "0:#FFFFFF 0.26:#70749C")
            .Key(clip, "flare", "show", "0:1 0.68:0").Key(clip, "flare", "scale", "0:0.6 0.2:1.2 0.7:2")
            .Key(clip, "flare", "alpha", "0:0 0.18:1 0.66:0");
    }
}
