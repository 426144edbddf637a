/*
 * Registers the symbols, money plates, transitions and popups of the PrairieWolf world, and paints
 * the full-screen transitions. Draw is the entry: Howl runs twice, once for each Mood, and Eyes
 * once. Both set up a clip named "play" and then paint layers, and a key finds its layer by name,
 * so the two names have to agree. Heaven, Moon, Land and Wolf paint one layer each for Howl, while
 * Call and Claw add keys as well as a layer. Moon, WolfShapes and WolfFace also serve the popups'
 * crests.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>PrairieWolf's popups, and its ways between games: the howl before the moon, and the eyes in the dark that lead back.</summary>
public sealed partial class PrairieWolfArt() : SlotWorld("PrairieWolf")
{
    /// <summary>
    /// The scene is centred on the origin, so it runs from -693 to 693 and from -320 to 320. Land
    /// writes these edges out as plain numbers, which have to follow a change here.
    /// </summary>
    private const double Width = 1386, Height = 640, MoonRadius = 246;

    /// <summary>
    /// The colours of one howl. The scene's painters get them as an argument, which lets the same
    /// drawing serve night and dawn.
    /// </summary>
    private sealed record Mood(Colour Rim, Colour Sky, Colour Dark, Ramp Moon, Ramp Coat, Ramp Bib);

    private static readonly Mood Night = new(
        "#B9C6FF", "#4340A4", "#050823", new("#FFFFFF", "#EEF0FF", "#A9ADE8", "#5E60B0"), "#3A437E", "#8C99D2");

    private static readonly Mood Dawn = new(
        "#FFC98A", "#C0405A", "#22061F", new("#FFFBE0", "#FFE49A", "#FFAE52", "#C8602E"), "#5A2C4E", "#C08A92");

    /// <summary>
    /// The colours of the wolf's face from the front, one ramp for each zone that WolfFace marks.
    /// </summary>
    private sealed record Pelt(Ramp Coat, Ramp Ridge, Ramp Cheeks, Ramp Brows, Ramp Muzzle);

    private static readonly Pelt InTheDark = new("#232B68", "#2C3576", "#6572B2", "#7F8CC8", "#8F9BD4");
    private static readonly Pelt Pale = new("#46528F", "#38427E", "#C2CCF0", "#D8E0FA", "#E4EAFF");

    private static readonly Shape Screen = Box(0, 0, Width, Height);

    protected override void Draw()
    {
        High("bison", Orange.Shifted(-0.1), Bison, top: true);
        High("eagle", Sky.Shifted(-0.1), Eagle);
        High("horse", Jade.Shifted(-0.1), Horse);
        High("owl", Violet.Shifted(-0.1), Owl);
        Low("ace", "A", Ruby, c => c.Feather((-14, 24), (14, -24), 15, Ivory, Walnut, 4));
        Low("king", "K", Sky, Horseshoe);
        Low("queen", "Q", Pink, c => c.Flower(0, 0, 23, Gold, Walnut));
        Low("jack", "J", Jade, Badge);
        Special("wild", "WILD", Violet, PrairieWolf);
        Special("scatter", "SCATTER", Sky, Howler, Shape.Empty);
        Money("cash", Crimson);
        Money("cash-mini", Jade, "MINI");
        Money("cash-major", Sky, "MAJOR");
        Money("cash-mega", Violet, "MEGA");
        // These are the names registered above, repeated by hand. A symbol that is added or
        // renamed there has to be changed here too if it is to have a big form.
        Big("bison", "eagle", "horse", "owl", "ace", "king", "queen", "jack", "wild", "scatter", "cash", "cash-mini", "cash-major",
            "cash-mega");
        Figure("slots/PrairieWolf/transition", Width, Height, c => Howl(c, Night));
        Figure("slots/PrairieWolf/transition-dawn", Width, Height, c => Howl(c, Dawn));
        Figure("slots/PrairieWolf/transition-back", Width, Height, Eyes);
        Popups();
    }

    protected override void MoreClips(string symbol, Motions motions)
    {
        // The end of the name is compared, so a prefixed form of a symbol gets the same event as
        // the plain one. The comparison is exact about case.
        if (symbol.EndsWith("bison", StringComparison.Ordinal)) motions.Event("win", "coins", 0.3);
        if (symbol.EndsWith("wild", StringComparison.Ordinal)) motions.Event("win", "stars", 0.3);
    }

    // The machine changes in its first frame, so it begins with a stroke that hides everything.
    private static void Howl(Canvas c, Mood mood)
    {
        c.Coarse(0.75);
        c.RimLight = mood.Rim;
        // The wolf rises until about 0.55, holds during the calls, and from 1.75 drops away while
        // the moon grows. Night, the last to fade, is gone at 2.3, the clip's end.
        c.Motions.Clip("play", 2.3).Event("play", "EffectWolfHowl", 0.45)
            .Key("play", "night", "alpha", "0:1 1.8:1 2.3:0")
            .Key("play", "moon", "scale", "0:0.8 0.7:1 1.75:1.05 2.3:2.2").Key("play", "moon", "alpha", "0:1 1.8:1 2.25:0")
            .Key("play", "land", "y", "0:-50 0.6:0 1.75:0 2.2:-260")
            .Key("play", "wolf", "y", "0:-170 0.55:-18 1.75:-16 2.2:-640").Key("play", "wolf", "turn", "0:-9 0.6:0 1.7:2.5")
            .Key("play", "flash", "alpha", "0:0.85 0.35:0").Key("play", "flash", "show", "0:1 0.35:0");
        // The layers are painted back to front: sky, moon, land, wolf, then calls, claws and the
        // flash over everything.
        c.Layer("night", default, () => Heaven(c, mood));
        c.Layer("moon", default, () => Moon(c, mood));
        c.Layer("land", default, () => Land(c, mood));
        c.Layer("wolf", (-80, 380), () => Wolf(c, mood));
        // The calls start at 0.5, 0.8 and 1.1 and last 0.75 each, so they overlap and the last is
        // over at 1.85, about when the scene begins to fade.
        foreach (var ring in new[] { 0, 1, 2 }) Call(c, $"call-{ring + 1}", 0.5 + 0.3 * ring, mood);
        // Claw -1 becomes "claw-1" at (-170, 24), 0 sits in the middle and 1 becomes "claw-3" at
        // (170, -24), a row that climbs to the right.
        foreach (var claw in new[] { -1, 0, 1 }) Claw(c, $"claw-{claw + 2}", (claw * 170, claw * -24), mood);
        // The layer is hidden by default, and its "show" key turns it on at 0 and off at 0.35.
        c.Layer("flash", default, () => c.Fill(Screen, mood.Rim), hidden: true);
    }

    private static void Heaven(Canvas c, Mood mood)
    {
        // From the middle to a corner it is about 763, so a radius of 760 reaches the darkest
        // colour just at the corners.
        c.Fill(Screen, Radial(default, 760, mood.Sky, mood.Sky.Mix(mood.Dark, 0.6).At(0.55), mood.Dark));
        // ToLookup throws the dice once for each star and keeps the result, so a star is either
        // faint or bright and not both. A group that stays empty gives an empty sequence rather
        // than an error.
        var stars = c.Dice.Scatter(Box(0, -80, Width, 480), 62).ToLookup(_ => c.Dice.Next() < 0.2);
        c.Line(Dots(stars[false]), "#FFFFFF70", 1.6);
        c.Line(Dots(stars[true]), "#FFFFFFD0", 2.8);
    }

    private static void Moon(Canvas c, Mood mood)
    {
        var disc = Circle(0, -16, MoonRadius);
        c.Halo(0, -16, 430, mood.Rim.Alpha(0.9));
        c.Fill(disc, Radial((-70, -90), 380, mood.Moon.Tint, mood.Moon.Mid.At(0.5), mood.Moon.Deep));
        c.Inside(disc, () =>
        {
            c.Soft(All(c.Dice.Scatter(disc, 120).Select(at => Pebble(c.Dice, at, c.Dice.Between(30, 62)))), mood.Moon.Ink.Alpha(0.17), 9);
            foreach (var at in c.Dice.Scatter(disc, 74))
            {
                // Squaring the throw favours small craters: 0.5 gives a radius of 8.25, and only
                // throws near 1 come close to 21.
                var crater = Circle(at, 4 + 17 * Math.Pow(c.Dice.Next(), 2));
                c.Fill(crater, mood.Moon.Ink.Alpha(0.1));
                // What a copy shifted to the lower right leaves uncovered is the upper left rim,
                // here in shadow. The next line subtracts the other way round and lights the lower
                // right.
                c.Fill(crater - crater.Move(2, 2.5), mood.Moon.Ink.Alpha(0.2));
                c.Fill(crater.Move(1.2, 1.6) - crater, "#FFFFFF90");
            }
        });
    }

    private static void Land(Canvas c, Mood mood)
    {
        var mesas = Polygon("-693,320 -693,196 -610,190 -590,128 -470,122 -452,176 -400,186 -372,226 -250,250 250,250 330,224 352,160 "
            + "384,156 396,206 452,200 470,142 590,136 612,198 693,214 693,320");
        c.Fill(mesas, Down(mood.Sky.Mix(mood.Dark, 0.55), mood.Sky.Mix(mood.Dark, 0.2)));
        c.Fill(Smooth("-693,320! -693,252! -430,268 -100,300 300,284 693,246! 693,320!"), mood.Dark);
        // Shares of 0, 0.5 and 1 put a root at x -693, 0 and 693, and y 322 lies just below the
        // edge, so no root shows. The cast makes the pair a Point, as a bare tuple could not be
        // added to.
        var blades = Steps(150).Select(share => (Point)((share - 0.5) * Width, 322))
            .Select(root => Sliver(root, root + (c.Dice.Within(26), -c.Dice.Between(46, 104)), 3, c.Dice.Within(6)));
        c.Fill(All(blades), mood.Dark);
    }

    // The head is drawn looking to the right, and then lifted.
    private static Shape Lifted(Shape part) => part.Turn(-50).Scale(1.62).Move(14, -52);

    /// <summary>
    /// The ear is kept apart because Wolf paints it in its own finish and uses it again for the far
    /// ear. The ruff throws the dice, so two calls need not give the same shape; keep the result
    /// when it is needed twice.
    /// </summary>
    private static (Shape Whole, Shape Ear) WolfShapes(Canvas c)
    {
        var skull = Lifted(
            Smooth("-46,-14 -22,-42 12,-46 38,-35 58,-26 100,-21 112,-13 107,1 84,6 44,13! 78,19 97,19! 93,30 56,40 14,58 -34,44"));
        var ear = Lifted(Smooth("14,-38! -14,-74 -54,-100! -56,-56 -38,-12!"));
        // The body runs down to y 400, 80 past the lower edge of the scene, so that its cut end
        // lies out of sight.
        var body = Smooth("-62,-30 40,-60 92,-12 106,60 128,150 112,250 108,400! -330,400! -262,262 -170,150 -108,56");
        var ruff = Tufts(c, Curve("-58,-26 -104,54 -166,148 -256,256"), 13, 120, 46)
            + Tufts(c, Curve("86,-16 100,60 120,150 106,270"), 12, 72, 44);
        return (skull + body + ruff, ear);
    }

    private static void Wolf(Canvas c, Mood mood)
    {
        var (whole, ear) = WolfShapes(c);
        var flow = "100,-170 70,-120  40,-110 10,-70  -20,-20 -50,30  60,20 58,80  -90,120 -130,180  80,180 70,250  -190,260 -230,320";
        // The glow comes before the solid parts, which leave only its outer fringe to be seen.
        c.Glow(whole + ear, mood.Rim.Alpha(0.7), 7);
        // The far ear is the near one shifted, turned by 10 about its own middle and darkened, and
        // lies behind it.
        c.Solid(ear.Move(20, -16).Turn(10, ear.Middle), Matte(mood.Coat.Shifted(-0.25)));
        // The dark of the mouth and the fangs on it are painted before the head. They show only
        // through the notch between the jaws in the skull's outline, so a change to that notch
        // concerns them too.
        c.Fill(Lifted(Polygon("40,10 102,0 94,22")), "#1A0618");
        c.Fill(Lifted(Polygon("90,2 97,1 94,12").With(Polygon("83,21 89,21 87,12"))), mood.Bib.Tint);
        c.Fur(new(ear.Middle + (70, 0), 11, 3.4), () =>
            c.Solid(ear, Matte(mood.Coat).Edged(0)).Mark(ear.Scale(0.56, ear.Middle + (0, 14)), mood.Coat.Shifted(-0.45), 3));
        c.Fur(new((110, -190), 26, 5.5, flow) { Roughness = 0.13 }, () =>
            c.Solid(whole, Matte(mood.Coat) with { Rim = 0.9, Depth = 0.8, Edge = 0 })
                .Mark(Smooth("112,-128 84,-40 110,50 140,160 110,400 20,400 6,220 30,110 14,20 52,-70"), mood.Bib, 12)
                .Mark(Lifted(Smooth("30,-4 70,-8 108,-6 104,6 60,14 20,22")), mood.Bib, 5)
                .Shade(Taper("-40,-10 -100,110 -190,230 -250,400", 30, 90, 150), 0.6, 18)
                .Shade(Taper("-22,-26 -6,34 44,44", 0, 26, 0), 0.6, 7)
                .Shade(Taper("-70,110 -10,170 70,150", 0, 34, 0), 0.45, 10)
                .Shade(Box(-60, 380, 600, 200), 0.7, 36));
        c.Solid(Lifted(Smooth("96,-22 110,-21 116,-11 108,-3 98,-9")), Gloss(Coal));
        // The lip follows the corner points of the skull's mouth, (107, 1), (84, 6) and (44, 13),
        // and has to be changed along with them.
        c.Fill(Lifted(Taper("107,1 84,6 44,13 36,19", 2, 3.4, 3, 0)), mood.Coat.Ink);
        c.Soft(Lifted(Ellipse(28, -18, 16, 7)), mood.Bib.Tint.Alpha(0.55), 4);
        c.Fill(Lifted(Taper("14,-22 27,-15 42,-18", 0, 4.6, 0)), Colour.Night);
        c.Fill(Lifted(Taper("12,-31 28,-30 43,-24", 0, 3.4, 0)), mood.Coat.Deep);
    }

    /// <summary>Pointed locks that stand off a line in a direction.</summary>
    private static Shape Tufts(Canvas c, Shape line, int count, double angle, double reach) =>
        Union(line.Along(count).ToArray().Select(on =>
    {
        // The lock's tip bends away from the given angle: 120, used along the back, becomes 154,
        // and 72, used for the chest, becomes 64, before the dice vary it.
        var tip = on.At + Point.Polar(angle + (angle > 90 ? 34 : -8) + c.Dice.Within(9), reach);
        // The root is set 20 back against the angle, inside the body, so that no gap opens between
        // lock and outline.
        return Leaf(on.At - Point.Polar(angle, 20), tip, 22, c.Dice.Within(4));
    }));

    // The howl spreads from the muzzle.
    private static void Call(Canvas c, string name, double start, Mood mood)
    {
        // The layer turns and grows about this point, which has to stay at the muzzle that Lifted
        // produces.
        Point mouth = (132, -176);
        // The second call, started at 0.8, is brightest at 0.95 and gone at 1.55. Linear easing
        // keeps the ring spreading at an even pace.
        c.Motions.Key("play", name, "show", (0, 0), (start, 1), (start + 0.75, 0)).Key("play", name, "ease", "linear")
            .Key("play", name, "scale", (start, 0.25), (start + 0.75, 1.9))
            .Key("play", name, "alpha", (start, 0), (start + 0.15, 0.9), (start + 0.75, 0));
        // The arc has a radius of 130, so the scale keys carry it from about 33 to 247 around the
        // mouth.
        var wave = Taper(Arc(mouth.X, mouth.Y, 130, -78, 8), 0, 9, 0);
        c.Layer(name, mouth, hidden: true, draw: () =>
        {
            c.Glow(wave, mood.Sky, 5);
            c.Fill(wave, Colour.White);
        });
    }

    private static void Claw(Canvas c, string name, Point middle, Mood mood)
    {
        // Shown from time 0 although the layer is hidden by default, the slashes are there
        // together with the flash and gone by 0.4.
        c.Motions.Key("play", name, "show", "0:1 0.4:0").Key("play", name, "alpha", "0:1 0.15:1 0.4:0")
            .Key("play", name, "scale", "0:0.7 0.2:1.1");
        var slash = Sliver(middle - (260, 250), middle + (260, 250), 30, -30);
        c.Layer(name, middle, hidden: true, draw: () =>
        {
            c.Glow(slash, mood.Rim, 9);
            c.Fill(slash, Colour.White);
        });
    }

    private static void Eyes(Canvas c)
    {
        // The eyes open between 0.35 and 0.55 and are shut again at 1.32, before the face has
        // faded at 1.4. The night lifts last.
        c.Motions.Clip("play", 1.7)
            .Key("play", "night", "alpha", "0:0 0.35:1 1.25:1 1.7:0")
            .Key("play", "face", "alpha", "0:0 0.25:0 0.6:1 1.1:1 1.4:0").Key("play", "face", "scale", "0:0.9 1.1:1 1.7:1.3")
            .Key("play", "eyes", "scaleY", "0:0 0.35:0 0.55:1 1.15:1 1.32:0");
        c.Layer("night", default, () => c.Fill(Screen, Radial(default, 700, "#141A52", Night.Dark)));
        // With blinks set, WolfFace paints the layer "eyes" inside this one. Without it the "eyes"
        // keys above would have no layer to move, and being nested it also takes on the face's
        // scale and fade.
        c.Layer("face", default, () => c.At(0, 0, () => WolfFace(c, InTheDark, blinks: true), 0.92));
    }

    private static void WolfFace(Canvas c, Pelt pelt, bool blinks)
    {
        var ears = Smooth("70,-170! 140,-262 222,-316! 250,-220 226,-90!").Both();
        var head = Mirrored("0,-196 120,-178 218,-106 262,-10 318,70! 256,88! 280,140! 200,160 130,230 80,286 0,304");
        var coat = Matte(pelt.Coat) with { Rim = 0, Edge = 0 };
        c.Fur(new((0, 120), 26, 6) { Roughness = 0.18 }, () =>
        {
            // Ears first, since the head has to cover their lower ends.
            c.Solid(ears, coat).Shade(Leaf((150, -130), (214, -280), 64).Both(), 0.9, 8);
            c.Solid(head, coat)
                .Mark(Taper("44,-40 96,-92 176,-104", 0, 40, 0).Both(), pelt.Brows, 8)
                .Mark(Smooth("70,70 150,30 260,40 220,130 130,200").Both(), pelt.Cheeks, 14)
                .Mark(Mirrored("0,90 52,110 92,200 70,268 0,296"), pelt.Muzzle, 8)
                .Mark(Taper("0,-150 0,170", 70, 44, 66), pelt.Ridge, 10)
                .Shade(Taper("44,40 80,-16 190,-56", 14, 66, 10).Both(), 0.9, 8);
        });
        c.Fill(Taper("0,226 0,252", 6, 5) + Taper("0,248 36,258 78,250", 5, 6, 0).Both(), Night.Dark);
        c.Solid(Mirrored("0,160 40,163 50,186 22,220 0,228"), Gloss(Coal.Shifted(-0.2)) with { Shine = 0.3 });
        // The layer is pivoted at the height of the eyes, -24, so that scaling it in y shuts them
        // on their own line. A still crest paints them without a layer.
        if (blinks) c.Layer("eyes", (0, -24), Gaze);
        else Gaze();

        void Gaze() => c.Both(() =>
        {
            c.Halo(108, -24, 110, Gold.Deep.Alpha(0.5));
            // The eye is painted at the origin and then placed, so the turn of -8 tilts it about
            // its own centre.
            c.At(108, -24, () => c.Eye(0, 0, 31, Gold, frown: 1), turn: -8);
        });
    }
}
