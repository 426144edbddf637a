/*
 * Draws the golden letters of amounts, the banner and crest of a win, and one animated figure for
 * each entry of Moods. Letter fits a glyph into a given width; Mood turns an entry's channel, keys
 * and sign into a clip with a face and three signs. An entry's place in Moods becomes the number
 * in its picture's name, so new moods belong at the end.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>
/// What celebrates at the card tables: the golden letters of amounts, the banner, the crest, and the moods round a partner.
/// </summary>
public sealed class CardTables : ArtSet
{
    /// <summary>
    /// In seconds. The keys in Moods are written by hand for this length, so shortening it means
    /// rewriting them too.
    /// </summary>
    private const double MoodTime = 2;

    // How the face moves and what flies round it: greeting, joy, love, surprise, anger, tears, doubt, triumph.
    private static readonly (string Channel, string Keys, Action<Canvas> Sign)[] Moods =
    [
        ("y", "0:0 0.3:-14 0.6:0 0.9:-14 1.2:0", c => c.Flower(0, 0, 13, Pink, Gold)),
        ("y", "0:0 0.2:22 0.4:0 0.6:22 0.8:0 1:12 1.2:0", c => c.Solid(Star(0, 0, 15, 5, 4), Glowing(Fire))),
        ("y", "0:0 0.5:-18 1.1:-18 1.6:0", c => c.Solid(Heart(0, 0, 13), Gloss(Ruby))),
        ("scale", "0:1 0.12:1.16 0.3:1.07 1.3:1.07 1.7:1", c => c.Word(Typeface.Plump.Write("!", 26), Ruby)),
        ("turn", "0:0 0.25:9 0.6:-9 0.95:9 1.3:-9 1.7:0", c => c.Flame(0, 14, 30, Fire)),
        ("turn", "0:0 0.6:-10 1.5:-12 2:0", c => c.Solid(Mirrored("0,-14! 8,2 6,10 0,12"), Glass(Sky))),
        ("x", "0:0 0.1:-6 0.2:6 0.3:-6 0.4:0 0.9:0 1:6 1.1:-6 1.2:6 1.3:0", c => c.Word(Typeface.Plump.Write("?", 24), Sky)),
        ("scale", "0:1 0.2:1.12 0.4:1 0.6:1.12 0.8:1 1:1.12 1.2:1", c => c.Solid(Star(0, 0, 14, 7), Metal(Gold).Cut())),
    ];

    protected override void Draw()
    {
        foreach (var digit in Enumerable.Range(0, 10)) Letter($"num{digit}", Typeface.Slab.Write($"{digit}", 31), 23);
        Letter("num_a1", Typeface.Shout.Write("억", 28).Move(0, 1.5), 25);
        Letter("num_a2", Typeface.Shout.Write("만", 28).Move(0, 1.5), 25);
        Letter("num_a3", Typeface.Shout.Write("돌", 31), 31);
        Letter("num_a4", Typeface.Shout.Write("파", 31), 31);
        Letter("num_a5", Typeface.Slab.Write("!", 31), 14);
        Picture("table/banner", 480, 120, Banner);
        Picture("table/win", 280, 110, Crest);
        foreach (var (index, mood) in Moods.Index())
            Figure($"emoticon/mood-{index}", 200, 200, c => Mood(c, mood.Channel, mood.Keys, mood.Sign));
    }

    /// <summary>
    /// Only the width is squeezed, and never stretched: a glyph 46 wide with 23 allowed is scaled
    /// by 0.5, one 20 wide stays as it is. The 10 added to the picture leave 5 on either side for
    /// the outline.
    /// </summary>
    private void Letter(string name, Shape letter, double width) => Picture("font/gold/" + name, width + 10, 48, c =>
        c.Word(letter.Scale(Math.Min(1, width / letter.Width), 1), Gold));

    private static void Banner(Canvas c) => c.Lifted(() =>
    {
        c.Both(() =>
        {
            // The tail starts at x = 170, and the plate painted later reaches 198, so the joint is
            // hidden.
            var tail = Polygon("170,-26 234,-26 214,12 234,50 170,50");
            c.Solid(tail, Satin(Crimson.Shifted(-0.16)).Flat(6))
                .Inside(() => c.Line(Curves("170,-20 234,-20 | 170,44 234,44"), Gold.Mid, 2));
            c.Fill(Polygon("170,42 196,42 170,50"), Crimson.Ink);
        });
        c.Solid(Box(0, -2, 396, 92, 9), Metal(Gold).Flat(4));
        // Smaller than the golden plate by 10 and 12, which leaves a golden rim of 5 at the sides
        // and 6 above and below.
        c.Solid(Box(0, -2, 386, 80, 5), Matte(Crimson.Shifted(-0.28)).Flat(10).Sunk() with { Sheen = null }).Inside(() =>
        {
            c.Halo(0, -10, 170, "#FF6A5A70");
            c.Line(Box(0, -2, 376, 70, 3), "#FFC93A70", 1);
        });
        c.Both(() => c.Gem(Regular(196, -2, 12, 4), Sky, Metal(Gold)));
        c.Glint(-150, -46, 11);
    }, 4);

    private static void Crest(Canvas c) => c.Lifted(() =>
    {
        c.Both(() => c.Wing(Curve("48,22 74,4 96,-14"), 20, -30, 38, Gold, Ivory));
        c.Solid(Mirrored("0,-50! 11,-32! 27,-44! 22,-16! 0,-16"), Metal(Gold).Flat(3));
        c.Gem(Regular(0, -27, 6, 4), Ruby);
        c.Lettering(Typeface.Shout.Write("승리", 48, 2).Move(0, 12), Metal(Gold).Flat(3), Gloss(Crimson.Shifted(-0.12)), 5);
        c.Glint(-42, -12, 10);
    }, 3);

    // The game hangs the partner's figure on the layer "face".
    private static void Mood(Canvas c, string channel, string keys, Action<Canvas> sign)
    {
        c.Motions.Clip("idle", MoodTime);
        c.Layer("face", (0, 0), () => c.Halo(0, 0, 84, "#FFF3B8A0"));
        // The keys act on the whole layer, so whatever hangs on the face moves together with its
        // halo.
        c.Motions.Key("idle", "face", channel, keys);
        // Above her head: beside a seat are the window's edge and the player's cards.
        foreach (var (index, place) in Points("-44,-62 46,-60 6,-80").Index())
        {
            var name = $"sign-{index}";
            // The signs start at 0.1, 0.35 and 0.6 seconds.
            var start = 0.1 + index * 0.25;
            // Later signs are smaller (1.15, 1.03, 0.91), and each leans outwards by a fifth of
            // its x: at -44 that is -8.8 degrees.
            c.Layer(name, place, () => c.At(place, () => sign(c), 1.15 - index * 0.12, place.X / 5));
            // A sign stays at 0 until its start, swells to 1.3, settles at 1 and shrinks away in
            // the last 0.2 seconds. Keys must rise in time, so start + 0.35 has to stay below 1.8;
            // the third sign settles at 0.95. In clips y grows upwards, so it floats up by 22
            // meanwhile.
            c.Motions
                .Key("idle", name, "scale", (0, 0), (start, 0), (start + 0.2, 1.3), (start + 0.35, 1), (MoodTime - 0.2, 1), (MoodTime, 0))
                .Key("idle", name, "y", (start, -8), (MoodTime, 14));
        }
    }
}
