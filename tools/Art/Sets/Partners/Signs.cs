/*
 * Small marks of feeling for Sitting to lay over the head, which also scales and tilts them. Those
 * set on the face carry their own place there, and Both mirrors the ones that come in pairs.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets.Partners;

/// <summary>What tells a feeling beyond the features, in the head's units.</summary>
public static class Signs
{
    public static void Blush(Canvas c) => c.Both(() => c.Fill(Ellipse(37, 26, 24, 14), Outward("#FF5A7868", "#FF5A7838", "#FF5A7800")));

    /// <summary>
    /// Three strokes fan out up and to the right, widening from 2 to 9. They start round the
    /// origin, not at a place on the head, so the caller has to move them.
    /// </summary>
    public static void Startle(Canvas c) => c.Fill(All(new[] { -80, -45, -10 }.Select(angle =>
        Taper(Segment(Point.Polar(angle, 10), Point.Polar(angle, 40)), 2, 9))), Gold.Tint);

    public static void Love(Canvas c) => c.Both(() => c.Solid(Heart(32, 0, 23), Gloss(Ruby)));

    public static void Sweat(Canvas c) => c.Solid(Mirrored("0,-20! 11,4 8,15 0,18").Move(62, -40), Glass(Sky));

    public static void Temper(Canvas c) => c.At(52, -62, () => c.Around(4, () => c.Line("M5-20Q5-5 20-5", Ruby.Mid, 6)), turn: 15);

    public static void Tears(Canvas c) => c.Both(() =>
    {
        c.Fill(Taper("36,10 41,30 40,54", 7, 6, 9), Down("#BDF3FFE0", "#37B6FFC0"));
        c.Fill(Taper("35,14 39,30 38,48", 0, 2, 0), Colour.White);
    });
}
