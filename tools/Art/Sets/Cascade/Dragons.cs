/*
 * Draws a dragon from vector shapes, in the colours of a Breed, and gives it its clips. Whole
 * paints from back to front: wings, far leg, trunk, neck, haunch, near leg and tail. Neck brings
 * the head, and Head the jaw, as layers nested in one another, so each follows the movement of its
 * parent. Clips addresses these layers by name, so a layer renamed in one place must be renamed in
 * the other. Head, Neck, SmallWing and Flying can also be used on their own.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The colours of a dragon.</summary>
internal sealed record Breed(Ramp Hide, Ramp Belly, Ramp Skin, Ramp Horn, Ramp Breath);

/// <summary>The dragon of the peak. It looks to the right, towards the reels.</summary>
internal static class Dragons
{
    /// <summary>
    /// A ramp takes its tones from light to dark; a single colour string, as for Skin, is turned
    /// into a whole ramp.
    /// </summary>
    public static readonly Breed OfIce = new(new("#9ADCFF", "#2F7FE0", "#173F9E", "#071446"), Frost, "#4A48B8", Ivory, Frost);
    public static readonly Breed OfFire = new(new("#FF9A6A", "#D8262A", "#84102A", "#2E0412"), Gold, "#B8401E", Ivory, Fire);

    /// <summary>
    /// Runs from the chest up. Its last point is the pivot of the layer "head", so moving the one
    /// means moving the other.
    /// </summary>
    private const string NeckLine = "-6,96 18,34 2,-24 -14,-72 4,-112";

    /// <summary>
    /// The fingers share the wrist at (-30, -176) and end at the sharp corners of Membrane. Both
    /// must be changed together, or the bones leave the skin.
    /// </summary>
    private static readonly string[] Fingers = ["-30,-176 -92,-196 -164,-170", "-30,-176 -104,-146 -160,-84", "-30,-176 -84,-108 -106,-22"];

    /// <summary>The outline of a wing, from its shoulder at the origin up and to the left.</summary>
    public static Shape Membrane =>
        Smooth("0,0! -2,-90! -30,-176! -92,-196 -164,-170! -140,-134 -160,-84! -118,-70 -106,-22! -66,-22 -36,24!");

    /// <summary>A head of about 170 x 120 round the hinge of its jaw, which is the layer "jaw".</summary>
    public static void Head(Canvas c, Breed breed, double gape = 0)
    {
        var horn = Gloss(breed.Horn) with { Shine = 0.4 };
        // The far horn, darker and painted first so that the head covers its root.
        c.Solid(Taper("4,-30 -8,-54 -28,-70 -42,-92", 15, 12, 7, 0), horn with { Ramp = breed.Horn.Shifted(-0.2) });
        c.Solid(Smooth("-14,-22! -66,-28! -50,-10 -72,4! -48,10 -60,34! -34,26 -30,50! -6,22!"), Satin(breed.Belly.Shifted(-0.1)),
            Curves("-20,-10 -62,-26 | -20,-2 -68,4 | -18,6 -56,32 | -12,12 -28,46"));
        // The wedge behind the teeth opens with the jaw: its lower corner lies at 16 degrees for
        // gape 0 and at 32 for gape 20.
        c.Fill(Polygon([(-4, 0), (64, 0), Point.Polar(16 + gape * 0.8, 52), (-4, 20)]), Across("#2A0410", "#8E1230"));
        // The inner move undoes the outer one, so the shapes keep the head's coordinates while the
        // turn by gape goes round the hinge at (-8, 10).
        c.Layer("jaw", (-8, 10), () => c.At(-8, 10, () => c.At(8, -10, () =>
        {
            // The teeth are painted before the jaw, which then covers their roots. The foremost,
            // at x = 60, is 12 high instead of 7.
            foreach (var (x, y) in Points("26,15 37,17 48,17 60,15"))
                Fang(c, Taper($"{x},{y + 2} {x + 1},{y - (x > 55 ? 12 : 7)}", 6, 0));
            c.Solid(Smooth("-26,6 2,8! 26,13 50,16 66,13! 65,23 52,29! 42,41! 37,31! 22,43! 18,32! -2,40! -4,32! -22,26"),
                Gloss(breed.Hide))
                .Mark(Taper("-24,36 20,40 68,33", 16), breed.Belly.Shifted(-0.16), 2);
        }), turn: gape));
        // The tooth at x = 54 is the long one, 18 instead of 9. The snout follows and covers the
        // roots.
        foreach (var (x, y) in Points("20,3 31,4 42,4 54,3 67,3"))
            Fang(c, Taper($"{x},{y - 2} {x - 1},{y + (x == 54 ? 18 : 9)}", x == 54 ? 8 : 6, 0));
        c.Solid(Taper("60,-18 60,-30 52,-42", 12, 7, 0), horn);
        c.Solid(Smooth("-36,-8 -28,-30 -4,-39 16,-35 30,-24 48,-19 62,-23 73,-17 80,-3 77,11! 68,3! 44,5 22,3 4,9! -12,22 -30,15"),
                Scales(breed.Hide, 7, 180), Curves("4,8 -4,-2 -2,-10 | 26,-12 42,-8 56,-10"))
            .Light(Taper("30,-20 50,-15 72,-14", 7), 0.6)
            .Shade(Ellipse(15, -17, 17, 9), 0.8);
        c.Solid(Taper("8,-2 -12,2 -32,-2 -48,-10", 3, 13, 9, 0), Gloss(breed.Hide.Shifted(0.08)));
        c.Solid(Taper("-10,-28 -34,-46 -62,-52 -92,-74", 21, 16, 10, 0), horn)
            .Engrave(Curves("-16,-46 -24,-36 -26,-28 | -30,-54 -36,-46 -38,-36 | -46,-58 -50,-50 -50,-42 | -62,-60 -66,-54 -66,-46"));
        // Any breed that does not equal OfIce gets the green eye, a new one included.
        c.At(15, -17, () => c.Eye(0, 0, 7.4, breed == OfIce ? Gold : Moss.Shifted(0.15), frown: 1, slit: true), flip: true);
        c.Solid(Taper("34,-17 20,-27 0,-33 -20,-48", 2, 10, 10, 0), Gloss(breed.Hide.Shifted(0.06)));
        c.Fill(Sliver((60, -14), (71, -9), 5, -2), breed.Hide.Ink);
    }

    /// <summary>A wing as an ornament, in flat strokes.</summary>
    public static void SmallWing(Canvas c, Ramp bone, Ramp skin)
    {
        var bones = Union(Fingers.Select(finger => Taper(finger, 13, 9, 2))) + Taper("0,4 -4,-96 -30,-176 -24,-214", 24, 16, 16, 0);
        // The outline goes under the fills, which cover its inner half; 3.5 of the 7 remain
        // visible.
        c.Line(Membrane + bones, skin.Ink, 7);
        c.Fill(Membrane, Down(skin.Mid, skin.Deep));
        c.Fill(bones, Down(bone.Tint, bone.Mid, bone.Deep));
    }

    private static void Wing(Canvas c, Ramp bone, Ramp skin)
    {
        // The folds in the skin follow the bones, as Curves takes several strokes parted by bars.
        c.Solid(Membrane, Satin(skin) with { Depth = 0.5 }, Curves(string.Join('|', Fingers)))
            .Light(Taper("-150,-160 -134,-96 -92,-34 -40,6", 30), 0.4, 12);
        foreach (var finger in Fingers) c.Solid(Taper(finger, 9, 6, 1.5), Gloss(bone) with { Shine = 0.3 });
        c.Solid(Taper("-30,-176 -20,-196 -24,-214", 12, 7, 0), Gloss(Ivory));
        c.Solid(Taper("0,4 4,-50 -4,-96 -30,-176", 26, 16, 15, 9, 14), Gloss(bone) with { Shine = 0.3 });
    }

    /// <summary>The neck from y = 140 up, with the head at y = -116.</summary>
    public static void Neck(Canvas c, Breed breed, double gape = 0)
    {
        // Painted before the neck, so that the neck hides the feet of the spines.
        Spines(c, Curve("-40,44 -24,10 -32,-34 -36,-80 -24,-112"), 7, breed);
        c.Solid(Taper(NeckLine, 92, 72, 56, 48, 46), Scales(breed.Hide, 14)).Inside(() =>
        {
            foreach (var (at, angle) in Curve("18,150 44,86 46,26 24,-26 8,-68 22,-100").Along(15))
                c.At(at, () =>
                {
                    // The plates grow towards the chest, as the neck does: 26 across at y = -100,
                    // 53.5 at y = 150. What reaches beyond the neck is clipped.
                    var plate = Box(0, 4, 23, 26 + (at.Y + 100) * 0.11, 7);
                    c.Line(plate, breed.Belly.Ink, 2);
                    c.Fill(plate, Down(breed.Belly.Deep, breed.Belly.Tint.At(0.5), breed.Belly.Mid));
                }, turn: angle);
        });
        c.Layer("head", (4, -112), () => c.Apart(() => c.At(16, -116, () =>
        {
            // The flame is painted before the head, so it comes out from behind the teeth. Flames
            // stand upright; the turn by 102 lays this one to the right, 12 degrees below level in
            // the head's frame. It stays hidden until a clip shows it.
            c.Layer("breath", (30, 12), hidden: true, draw: () => c.At(26, 12, () => c.Flame(0, 0, 170, breed.Breath), turn: 102));
            Head(c, breed, gape);
        }, 1.18, 6)));
    }

    /// <summary>The whole dragon, sitting with its feet at y = 180, in layers that its clips move.</summary>
    public static void Whole(Canvas c, Breed breed) => c.Layer("all", (0, 120), () =>
    {
        c.Finest = 0.7;
        var hide = Scales(breed.Hide, 14);
        var shaded = breed.Hide.Shifted(-0.2);
        c.Layer("wing-far", (14, 60), () =>
            c.Apart(() => c.At(14, 60, () => Wing(c, shaded, breed.Skin.Shifted(-0.22)), 0.9, 26, flip: true)));
        c.Layer("wing-near", (-40, 70), () => c.Apart(() => c.At(-40, 70, () => Wing(c, breed.Hide, breed.Skin), 1.04, -3)));
        Leg(c, "40,70 66,116 66,164", (70, 172), Gloss(shaded) with { Shine = 0.2 });
        c.Solid(Smooth("-20,20 30,44 44,100 14,156 -60,176 -112,150 -90,76"), hide);
        c.Layer("neck", (0, 90), () => Neck(c, breed));
        // The haunch comes after the neck, so it covers part of the neck's base and the trunk.
        c.Solid(Smooth("-66,92 -26,112 -22,152 -50,178 -100,168 -106,122"), hide);
        Foot(c, (-40, 178), Gloss(breed.Hide) with { Shine = 0.2 });
        Leg(c, "-8,64 -2,116 18,168", (24, 178), hide);
        // The pivot lies near the tail's root, so a turn swings the tip and hardly moves the
        // joint.
        c.Layer("tail", (-104, 160), () =>
        {
            const string tail = "-100,150 -118,186 -70,212 10,214 70,204 96,178";
            Spines(c, Curve("-90,190 -40,200 10,203 66,196"), 5, breed, 0.6);
            c.Solid(Taper(tail, 44, 34, 26, 17, 8), Scales(breed.Hide, 10, 0));
            c.At(96, 180, () => c.Solid(Mirrored("0,-36! 8,-14 17,2! 5,0! 0,8!"), Gloss(breed.Belly).Cut()), turn: 24);
        });
        Clips(c.Motions);
    });

    /// <summary>The outline of the dragon in flight, 680 long.</summary>
    public static Shape Flying => Union(
    [
        Membrane.Scale(1.25).Turn(26).Move(30, -10), Membrane.Scale(1.4).Turn(-10),
        Taper("-400,-20 -300,40 -160,20 -30,20 80,-4 160,-50", 0, 18, 42, 92, 56, 40), Polygon("-420,-50 -366,-16 -386,-6 -400,18"),
        Taper("-60,40 -80,84 -130,100", 44, 22, 10), Taper("40,36 40,76 70,92", 30, 16, 8),
        Smooth("140,-66 176,-90 206,-76 246,-74 254,-48! 190,-46! 236,-16! 200,-14 150,-26"), Taper("170,-80 130,-104 84,-126", 20, 12, 0),
    ]);

    private static void Spines(Canvas c, Shape back, int count, Breed breed, double size = 1)
    {
        foreach (var (at, angle) in back.Along(count))
            c.At(at, () => c.Solid(Smooth("-11,8! -10,-10 -18,-28! 2,-14 12,8!"), Gloss(breed.Belly).Cut()), size, angle);
    }

    private static void Fang(Canvas c, Shape shape)
    {
        c.Line(shape, Ivory.Ink, 1.3);
        c.Fill(shape, Across(Colour.White, Ivory.Mid, Ivory.Deep));
    }

    private static void Leg(Canvas c, string line, Point foot, Material material)
    {
        c.Solid(Taper(line, 50, 36, 24, 22), material);
        Foot(c, foot, Gloss(material.Ramp) with { Shine = 0.2 });
    }

    private static void Foot(Canvas c, Point at, Material material) => c.At(at, () =>
    {
        // Toes are painted from the right to the left, each over the one before. Their roots are
        // drawn together by the factor 0.4, while the tips stay 12 apart.
        foreach (double x in new[] { 12, 0, -12 })
        {
            // The claw comes before its toe, which covers the root.
            Fang(c, Taper($"{x + 10},-2 {x + 19},4 {x + 20},16", 9, 6, 0));
            c.Solid(Taper($"{x * 0.4 - 8},-12 {x + 2},-8 {x + 10},-2", 15, 13), material);
        }
    });

    /// <summary>
    /// Keys are written as time:value, in seconds. Signs differ from those used for drawing: y
    /// grows upwards, and the jaw opens with a negative turn, though a positive gape opens it in
    /// Head.
    /// </summary>
    private static void Clips(Motions motions)
    {
        void Keys(string clip, params (string Layer, string Channel, string Keys)[] tracks)
        {
            foreach (var (layer, channel, keys) in tracks) motions.Key(clip, layer, channel, keys);
        }
        // The far wing is drawn mirrored, so it needs the opposite turn to beat together with the
        // near one.
        void Flap(string clip, string beats) => Keys(clip, ("wing-near", "turn", beats), ("wing-far", "turn", Negated(beats)));
        // A minus goes in front of each value, and a double minus cancels out: "0.3:-10" becomes
        // "0.3:--10", then "0.3:10". This works only while the value follows the colon without a
        // space or a plus.
        static string Negated(string keys) => keys.Replace(":", ":-").Replace("--", "");

        // The clip "stop2" has no length: it is a single pose, in which the dragon is hidden.
        motions.Clip("stop2", 0).Clip("idle01", 6, loop: true).Clip("idle02", 2).Clip("fly", 1.5).Clip("arrived", 1.6);
        Keys("stop2", ("all", "show", "0:0"));
        Flap("idle01", "0:0 1.5:4 3:-1 4.5:5 6:0");
        // The clip loops, so each track ends on the value it starts with; otherwise the dragon
        // would jerk every 6 seconds.
        Keys("idle01", ("neck", "turn", "0:0 1.6:1.6 3:0 4.6:-1.2 6:0"), ("head", "turn", "0:0 1.9:-4 3.4:2 4.8:-2 6:0"),
            ("jaw", "turn", "0:0 2.6:0 3.4:-9 4.4:0"), ("tail", "turn", "0:0 1.5:2 3:-1 4.5:2 6:0"),
            ("all", "scaleY", "0:1 1.5:1.012 3:1 4.5:1.012 6:1"));
        Flap("idle02", "0:0 0.3:-10 0.55:20 1:12 1.4:18 2:0");
        // The jaw is already opening when the breath appears at 0.4, and it closes only after the
        // breath has gone at 1.75. The flame grows from 0.2 and shrinks back to it, so it does not
        // pop in or out.
        Keys("idle02", ("neck", "turn", "0:0 0.3:13 0.5:8 1.6:9 2:0"), ("head", "turn", "0:0 0.3:34 0.5:46 1:36 1.6:44 2:0"),
            ("jaw", "turn", "0:0 0.3:-6 0.45:-28 1.6:-25 1.9:0"), ("breath", "show", "0:0 0.4:1 1.75:0"),
            ("breath", "scale", "0.4:0.2 0.55:1.2 0.7:1 0.85:1.3 1:1.05 1.15:1.3 1.3:1.05 1.5:1.25 1.75:0.2"));
        Flap("fly", "0:0 0.25:-14 0.45:46 0.65:-12 0.85:46 1.05:-12 1.25:46 1.5:-12");
        // It ducks by 14, then climbs in step with the wing beats. The clip ends with the dragon
        // 640 up, 130 to the right and at 0.8 of its size, not at rest.
        Keys("fly", ("all", "y", "0:0 0.25:-14 0.55:70 0.7:80 0.95:250 1.1:290 1.5:640"), ("all", "x", "0.3:0 1.5:130"),
            ("all", "scale", "0.3:1 1.5:0.8"), ("head", "turn", "0:0 0.3:24"), ("jaw", "turn", "0:0 0.3:-22 1.2:-6"),
            ("tail", "turn", "0.3:0 0.8:-30"));
        Flap("arrived", "0:-12 0.2:44 0.4:-12 0.6:44 0.8:-14 1.05:22 1.6:0");
        // It comes down from 620 above and 120 to the left, sinks to -10 at 0.9 and is squashed to
        // 0.94 just after. The tracks end at rest, so an idle clip can follow without a jump.
        Keys("arrived", ("all", "y", "0:620 0.45:190 0.62:150 0.9:-10 1.1:3 1.3:0"), ("all", "x", "0:-120 0.9:0"),
            ("all", "scaleY", "0.8:1 0.95:0.94 1.25:1"), ("tail", "turn", "0:-30 0.7:-24 1:0"),
            ("head", "turn", "0:-10 0.9:-10 1.15:18 1.6:0"), ("jaw", "turn", "0.9:0 1.15:-26 1.6:0"));
    }
}
