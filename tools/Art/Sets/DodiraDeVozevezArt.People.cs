/*
 * Draws the dancer, the musicians and a turning flare of light. Dancer and Musician build a body
 * from back to front inside nested moving groups and set SugarSkull on the neck, adding hair or
 * hat afterwards. A kind that burns gets a guitar through Strumming; otherwise Shaking draws one
 * arm with a maraca and is mirrored for the other. The clip has to be declared first with a length
 * that the movements divide evenly.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The dancer and the musicians, who wear the painted masks of the feast.</content>
public sealed partial class DodiraDeVozevezArt
{
    private static void SugarSkull(Canvas c, Ramp petals)
    {
        c.Solid(Mirrored("0,-40 26,-33 36,-8 32,12 22,22 19,38 0,44"), Gloss(Ivory) with { Shine = 0.3 });
        c.Both(() =>
        {
            // The nine petals are set round the origin and only then moved to the eye; the socket
            // painted next covers their inner halves.
            c.Fill(Circle(0, -11, 4.4).Around(9).Move(16, -5), petals.Mid);
            c.Fill(Circle(16, -5, 10.4), Down(Violet.Ink, Violet.Deep));
            c.Spark(15, -5, 8, Gold.Mid);
            c.Line(Spiral(25, 14, 4.4), Orange.Deep, 1.3);
        });
        c.Fill(Heart(0, 0, 5.6).Turn(180).Move(0, 12), Violet.Ink);
        var smile = Curve("-18,23 0,30 18,23");
        c.Line(All(smile.Along(6).Select(on => Segment(on.At - (0, 4), on.At + (0, 4))).Append(smile)), Ivory.Ink, 1.5);
    }

    private static void Dancer(Canvas c)
    {
        c.Finest = 0.8;
        c.Motions.Clip("idle", 4.8, loop: true).Lively(("idle", 1));
        c.Ground(0, 150, 170);
        c.Hazed("#40145A", 0.24, () => c.Alive(Sway(2.6, 2.4), (0, 150), () =>
        {
            c.Both(() => c.Solid(Taper("10,110 11,142 20,146", 11, 10, 9), Gloss(Pepper)));
            c.Alive(Sway(-7, 2.4), (0, 0), () =>
            {
                // The ruffles run from longest to shortest, so each shorter one leaves the hem of
                // the last in view.
                foreach (var (reach, ramp) in new[] { (1.0, Pink), (0.84, Lemon), (0.68, Teal), (0.5, Pepper) })
                {
                    // The hem sweeps from -8 to 188 degrees, a fan that opens downward and rises a
                    // little above level at both ends. The sine makes it longest in the middle: at
                    // full reach 94 at the ends and 122 straight down.
                    Point[] hem = [.. Steps(17).Select(share =>
                        Point.Polar(-8 + 196 * share, reach * (94 + 28 * Math.Sin(share * Math.PI))))];
                    var ruffle = Polygon([(0, -4), .. hem]) + Union(hem.Select(at => Circle(at, 6 + 6 * reach)));
                    // Pairing the hem with itself shifted by one gives 16 folds from 17 points,
                    // each running out between two scallops.
                    c.Solid(ruffle, Cloth(ramp), All(hem.Zip(hem.Skip(1), (a, b) => Segment(a * 0.55, a.Toward(b, 0.5) * 1.1))));
                }
            });
            c.Both(() => c.Solid(Taper("22,-50 52,-28 90,-22", 11, 8, 6) + Circle(92, -21, 7), Gloss(Ivory)));
            c.Solid(Box(0, -64, 11, 22, 3), Matte(Ivory));
            c.Solid(Mirrored("0,-54 22,-56 21,-30 13,-4! 0,0"), Satin(Violet));
            c.Solid(Union(Curve("-30,-52 0,-42 30,-52").Along(7).Select(on => Circle(on.At, 9))), Cloth(Snow));
            c.Solid(Box(0, -4, 34, 10, 4), Satin(Lemon));
            c.Alive(Sway(6, 2.4), (0, -66), () => c.At(0, -94, () =>
            {
                c.Solid(Mirrored("0,-52 36,-40 48,0 44,34 0,20"), Gloss(Coal));
                SugarSkull(c, Pink);
                c.Both(() => c.Solid(Smooth("0,-48! 28,-40 40,-8! 24,-26 0,-34!"), Gloss(Coal)));
                foreach (var (at, ramp) in Points("-38,-32 38,-32 -21,-50 21,-50 0,-57").Zip([Orange, Orange, Ruby, Ruby, Lemon]))
                    Marigold(c, at.X, at.Y, 16, ramp, Gold);
            }, 0.68));
        }));
    }

    // He stands on the picture's lower edge.
    private static void Musician(Canvas c, Kind kind)
    {
        var clip = kind.Burns ? "idle_guitar" : "idle_maracas";
        var suit = kind.Burns ? Sky.Shifted(-0.16) : Pepper.Shifted(-0.06);
        c.Finest = 0.8;
        // The loop of 0.9 holds whole beats of the movements below: two bobs of 0.45, one sway of
        // 0.9 and four strums of 0.225. A new length must keep this or the loop will jump.
        c.Motions.Clip(clip, 0.9, loop: true).Lively((clip, 1));
        c.Both(() =>
        {
            c.Solid(Taper("15,146 18,158 38,160", 20, 18, 12), Gloss(Coal));
            c.Solid(Taper("14,56 24,102 17,142", 32, 24, 26), Cloth(suit));
            c.Beads(Curve("28,66 33,102 27,142"), 2.4, Gold, 7);
        });
        c.Alive(Bob(4, 0.45), (0, 60), () =>
        {
            c.Solid(Mirrored("0,-34 32,-28 28,56! 0,60"), Cloth(Snow));
            c.Solid(Box(0, 56, 62, 14, 4), Satin(Lemon));
            c.Both(() => c.Solid(Smooth("10,-34! 38,-27 36,46! 14,42 9,8"), Cloth(suit))
                .Inside(() => c.Line(Spiral(25, 6, 7).With(Spiral(25, 28, 7)), Gold.Mid, 2.2)));
            c.Both(() => c.Solid(Smooth("0,-24! 20,-32 20,-10"), Satin(Lemon)));
            if (kind.Burns) Strumming(c, suit);
            else c.Both(() => Shaking(c, suit));
            c.Alive(Sway(6, 0.9), (0, -32), () => c.At(0, -70, () =>
            {
                SugarSkull(c, kind.Paint);
                c.Both(() => c.Solid(Taper("2,19 14,21 28,19 36,8", 6, 9, 6, 0), Gloss(Coal)));
                c.At(0, -34, () => Sombrero(c, suit, Lemon), 0.86);
            }, 0.95));
        });
    }

    private static void Shaking(Canvas c, Ramp suit)
    {
        c.Solid(Taper("32,-18 58,18", 22, 18), Cloth(suit));
        // The pivot is the elbow, where the upper sleeve ends and the lower begins, so the joint
        // stays closed while forearm, maraca and hand swing together.
        c.Alive(Sway(14, 0.45), (58, 18), () =>
        {
            c.Solid(Taper("58,18 74,-4", 18, 15), Cloth(suit));
            c.At(78, -12, () => Maraca(c, Lemon, Teal), 0.56, 8);
            c.Solid(Circle(78, -11, 10), Gloss(Ivory)).Engrave(Curves("72,-15 84,-14 | 72,-9 84,-8"));
        });
    }

    private static void Strumming(Canvas c, Ramp suit)
    {
        c.Solid(Taper("32,-18 56,22 72,0", 22, 18, 15), Cloth(suit));
        // The guitar goes between the arms: over the sleeve that holds its neck, but under that
        // arm's hand and the whole strumming arm.
        c.At(18, 16, () => Guitar(c), 0.92, 68);
        c.Solid(Circle(70, -3, 9.5), Gloss(Ivory));
        c.Solid(Taper("-32,-18 -60,8", 22, 18), Cloth(suit));
        c.Alive(Sway(11, 0.225), (-60, 8), () =>
        {
            c.Solid(Taper("-60,8 -26,24", 18, 15), Cloth(suit));
            c.Solid(Circle(-16, 27, 10), Gloss(Ivory));
        });
    }

    private static void Flare(Canvas c, Kind kind)
    {
        c.Coarse(0.5);
        c.Motions.Clip("idle", 3, loop: true).Lively(("idle", 1));
        // Twelve rays stand 30 degrees apart, so a turn of 60 degrees in the clip's 3 ends on the
        // same picture and the loop shows no jump. Another number of rays needs a turn that is a
        // multiple of their spacing.
        c.Alive(Spin(60, 3), default, () =>
        {
            c.Halo(0, 0, 196, kind.Colour.Mid);
            c.Rays(0, 0, 196, kind.Colour.Tint, 12);
        });
    }
}
