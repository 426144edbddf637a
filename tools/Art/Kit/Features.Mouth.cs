/*
 * Draws a mouth from a few curves that give a height for each way from the middle to a corner.
 * Mouth picks the measures for the kind of lips, and Between turns two curves into a closed shape
 * for each lip, the opening and the teeth. Across takes its ways from a sine, which crowds the
 * points near the corners and keeps them within 1, as the root in Bent requires.
 */
using static Work.Art.Kit;

namespace Work.Art;

public static partial class Features
{
    extension(Canvas c)
    {
        public void Mouth(Face face, Lips kind) => c.At(0, 53 + face.Chin * 0.7, () =>
        {
            // Half the width, how far the corners rise, how far the lips part, how much of that the teeth fill.
            (var half, var lift, var gap, var teeth) = kind switch
            {
                Lips.Smile => (22.5, 5.6, 9, 0.74),
                Lips.Talk => (17.5, 2, 7.4, 0.4),
                Lips.Round => (8.4, -5.4, 10.8, 0.4),
                Lips.Pout => (15, -2, 0, 0),
                _ => (19.5, face.Cheer, 0, 0),
            };
            half *= face.MouthWidth;
            var isRound = kind == Lips.Round;
            double outer = half + (isRound ? 3.4 : 0), full = face.IsMan ? 0.65 : 1;
            double upper = full * face.UpperLip, lower = full * face.LowerLip * (gap > 0 ? 0.84 : 1);

            // Heights, by the way from the middle, 0, to a corner, 1.
            double Bent(double way) => isRound ? 1 - Math.Sqrt(1 - way * way) : way * way;
            double Above(double way) => -lift * Bent(way);
            // Both edges meet at the corners, where Bent is 1. For Round, the upper edge runs from
            // 0 to 5.4 and the lower from 10.8 to 5.4, an exact ellipse; this holds only while the
            // lift is minus half the gap.
            double Below(double way) => Above(way) + gap * (1 - Math.Pow(Bent(way), isRound ? 1 : 1.7));
            // The second term dips the middle of the lip: 6.6 - 2.2 leaves 4.4 there at full size.
            // Multiplying by outer keeps the dip equally wide in a narrow or a broad mouth.
            double Top(double way) => Above(way)
                - upper * (6.6 * (1 - Math.Pow(way, 1.5)) - 2.2 * Math.Exp(-Math.Pow(way * outer / 3, 2)));
            double Foot(double way) => Below(way) + 7.8 * lower * (1 - Math.Pow(way, 3));

            if (lift > 1) c.Both(() => c.Soft(
                Taper($"{half + 4.4},{-lift - 4} {half + 6.2},{-lift} {half + 4.6},{-lift + 4}", 0, 2.4, 0),
                face.Skin.At(0.2).Alpha(0.6 * face.Dimples), 0.9));
            var lips = face.Lips;
            // The lower lip starts at Above, not Below, so it also fills the opening, which is
            // painted over it afterwards.
            var under = Between(outer, Above, Foot);
            c.Soft(under.Move(0.6, 2.4), face.Skin.At(0.2).Alpha(0.3), 1.6);
            c.Fill(under, Down(lips.At(0.46), lips.At(0.66).At(0.6), lips.At(0.5)));
            c.Fill(Between(outer, Top, Above), Down(lips.At(0.52), lips.At(0.36)));
            if (gap == 0)
            {
                var seam = Across(half + 0.4, way => Above(way) + 0.9 * Math.Exp(-way * way * 16));
                c.Fill(Taper(seam, 0.8, 1, 1.5, 1, 0.8), lips.At(0.1));
            }
            else
            {
                var mouth = Between(half - 1, Above, Below);
                c.Fill(mouth, "#5E1024");
                c.Inside(mouth, () =>
                {
                    c.Fill(Ellipse(0, gap + 1.4, half * 0.5, 3.6), "#D9667A");
                    // The teeth hang from the upper edge and cover part of the tongue: in a smile,
                    // 0.74 * 9 = 6.66 units at the middle.
                    c.Fill(Between(half, Above, way => double.Lerp(Above(way), Below(way), teeth)), "#FFFDFB");
                });
            }
            if (!face.IsMan) c.Soft(Sliver((-7, gap + 3.8 * lower), (3, gap + 4 * lower), 2), "#FFFFFFA0", 0.6);
        });
    }

    // A line from one corner of the mouth to the other.
    private static Shape Across(double half, Func<double, double> height) =>
        Curve(Steps(11).Select(share => Math.Sin((share - 0.5) * Math.PI)).Select(way => new Point(way * half, height(Math.Abs(way)))));

    private static Shape Between(double half, Func<double, double> above, Func<double, double> below) =>
        Across(half, above).Then(Across(half, below).Backwards());
}
