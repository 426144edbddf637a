/*
 * Draws one animated jackpot show for each of five grades, and a small gem as a still picture.
 * Show stacks the layers from the halo up to the glints, and the grades differ only in name, ramp,
 * corners of the jewel and tips of the star. Wheel and Marquee build the metal parts and both end
 * in Lamps, which adds the running lights. The parts are placed by the shared points Jewel, Banner
 * and Plate.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The shows of jackpots. Big wins are gold and wings; a jackpot is one great jewel in a wheel of lamps, over a marquee.</summary>
public sealed class Jackpots : ArtSet
{
    private const string Word = "JACKPOT";
    /// <summary>
    /// Hold must stay a whole, even number of LampStep, here 24, so that the lamps end in the state
    /// they began in.
    /// </summary>
    private const double Hold = 6, LampStep = 0.25, WheelRadius = 168;

    private static readonly Point Jewel = (0, -112), Banner = (0, 66), Plate = (0, 206);

    protected override void Draw()
    {
        (string Name, Ramp Ramp, int Corners, int Tips)[] grades =
            [("MINI", Jade, 6, 12), ("MINOR", Violet, 6, 12), ("MAJOR", Sky, 8, 16), ("MEGA", Pink, 8, 24), ("GRAND", Crimson, 10, 24)];
        foreach (var (name, ramp, corners, tips) in grades)
            Figure("slots/common/jackpot-" + name.ToLowerInvariant(), 1000, 860, c => Show(c, name, ramp, corners, tips));
        Picture("slots/common/gem", 56, 56, c => c.Gem(Polygon("-14,-20 14,-20 25,-6 0,24 -25,-6"), Snow));
    }

    private static void Show(Canvas c, string name, Ramp ramp, int corners, int tips)
    {
        // Comes before the layers: Lamps adds keys to a clip named hold without opening one
        // itself.
        c.Motions.From("slots/show");
        c.Layer("all", default, () =>
        {
            c.Layer("halo", Jewel, () => c.Halo(Jewel.X, Jewel.Y, 315, ramp.Mid));
            c.Layer("rays-1", Jewel, () => c.Rays(Jewel.X, Jewel.Y, 315, ramp.Tint));
            c.Layer("badge", Jewel, () => Wheel(c, ramp, corners, tips));
            var title = Typeface.Carved.Write(name, 74).Fit(400, 110).Move(Jewel);
            c.Layer("title", Jewel, () => c.Lifted(() => c.Lettering(title, Pearl(Snow).Flat(3), Gloss(Coal), 7)));
            c.Layer("ribbon", Banner, () => Marquee(c, "banner", Box(Banner.X, Banner.Y, 780, 152, 76), Down(ramp.Deep, ramp.Ink), 44));
            Letters(c);
            c.Layer("panel", Plate, () => Marquee(c, "plate", Box(Plate.X, Plate.Y, 580, 120, 30), Down(Coal.Ink, Coal.Deep), 40));
            foreach (var (number, at) in Points("-96,-220 120,-194 -330,14 340,20 -212,-94 226,-124").Index())
                c.Layer($"star-{number + 1}", at, () => c.Glint(at.X, at.Y, 30));
        });
    }

    private static void Wheel(Canvas c, Ramp ramp, int corners, int tips)
    {
        // The outer radius grows with the number of tips, 192 for 12 and 204 for 24. The inner
        // radius, 160, is less than the gold disc's 168, so the valleys of the star are hidden.
        c.Solid(Star(Jewel.X, Jewel.Y, WheelRadius + 12 + tips, WheelRadius - 8, tips), Metal(Steel).Cut());
        c.Solid(Circle(Jewel, WheelRadius), Metal(Gold).Flat(7));
        c.Solid(Circle(Jewel, WheelRadius - 30), Velvet(Coal).Sunk());
        // The jewel is shaped round the origin, turned by half a corner step (30 degrees for six
        // corners) and only then moved, so the turn does not shift its centre.
        c.Gem(Regular(0, 0, WheelRadius - 42, corners).Turn(180.0 / corners).Move(Jewel), ramp, Metal(Gold));
        Lamps(c, "wheel", Circle(Jewel, WheelRadius - 15), 28);
    }

    private static void Marquee(Canvas c, string name, Shape outline, Paint field, int lamps)
    {
        c.Lifted(() => c.Solid(outline, Metal(Gold).Flat(6)));
        c.Fill(outline.Grow(-22), field);
        c.Line(outline.Grow(-22), Gold.Ink, 2);
        // The rim is 22 wide, so 11 inwards puts the lamps on its middle.
        Lamps(c, name, outline.Grow(-11), lamps);
    }

    // Every other lamp is lit in turn, so that the light runs.
    private static void Lamps(Canvas c, string name, Shape line, int count)
    {
        // Use an even count, as the callers do (28, 40 and 44): on a closed line an odd one would
        // put two lamps of the same turn side by side.
        var places = line.Along(count).Select(place => place.At).ToArray();
        c.Line(line, Gold.Ink, 12);
        c.Fill(All(places.Select(at => Circle(at, 4))), Gold.Deep);
        for (var turn = 0; turn < 2; turn++)
        {
            var layer = $"{name}-lamps-{turn + 1}";
            var lit = All(places.Where((_, index) => index % 2 == turn).Select(at => Circle(at, 5)));
            c.Layer(layer, line.Middle, () =>
            {
                c.Glow(lit.Grow(2), Gold.Tint, 5);
                c.Fill(lit, "#FFFFFF");
            });
            var beats = Enumerable.Range(0, (int)(Hold / LampStep) + 1);
            // The two layers are lit on opposite beats. Beats 0 to 24 cover 0 to 6 seconds, and
            // beat 24 is even like beat 0, so a repeat shows no break.
            c.Motions.Key("hold", layer, "alpha", [.. beats.Select(beat => (beat * LampStep, beat % 2 == turn ? 1 : 0.1))]);
        }
    }

    private static void Letters(Canvas c)
    {
        const double Gap = 9;
        var letters = Word.Select(letter => Typeface.Slab.Write($"{letter}", 80)).ToArray();
        // Adds a gap after each letter and takes the last one off, then starts at minus half the
        // total, which centres the word on x = 0.
        var x = (letters.Sum(letter => letter.Width + Gap) - Gap) / -2;
        foreach (var (number, letter) in letters.Index())
        {
            // x is the left edge of the letter, while the layer is pinned at the letter's middle;
            // hence the half width here and the full width plus gap afterwards.
            Point at = (x + letter.Width / 2, Banner.Y);
            c.Layer($"letter-{number + 1}", at, () => c.Lettering(letter.Move(at), Pearl(Snow).Flat(4), Metal(Gold)));
            x += letter.Width + Gap;
        }
    }
}
