/*
 * Provides earrings as drawing actions and head or dress ornaments as methods on the canvas. An
 * earring draws nothing when it is made: the action runs later, with the origin at the point where
 * it is fastened. Drop and PearlDrop only choose a pendant and leave the wire to Hanging.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets.Partners;

/// <summary>Earrings, and ornaments that several costumes share.</summary>
public static class Jewels
{
    /// <summary>
    /// Lies about the origin, from -11 to 10, so Drop can hang it and Tiara can move it.
    /// </summary>
    public static readonly Shape Teardrop = Polygon("0,-11 6,2 4,8 0,10 -4,8 -6,2");

    public static Action<Canvas> Stud(Ramp ramp) => c => c.Bead(default, 4, ramp);

    public static Action<Canvas> Hoop(Ramp metal) => c => c.Ring(Ellipse(1, 12, 8, 13), Metal(metal).Edged(0.5), 2.6);

    public static Action<Canvas> Drop(Ramp stone, Ramp metal) => Hanging(metal, c => c.Gem(Teardrop, stone));

    public static Action<Canvas> PearlDrop(Ramp pearl, Ramp metal) => Hanging(metal, c => c.Bead((0, -3), 5.4, pearl));

    public static Action<Canvas> Hanging(Ramp metal, Action<Canvas> pendant) => c =>
    {
        c.Line(Segment(default, (0, 14)), metal.Mid, 1.3);
        c.Bead(default, 2.4, metal);
        // The pendant's origin is 22 below the ear. A teardrop's top is then at 11, which covers
        // the wire's end at 14.
        c.At(0, 22, () => pendant(c));
    };

    extension(Canvas c)
    {
        /// <summary>A rose seen from above.</summary>
        public void Rose(double x, double y, double radius, Ramp ramp) => c.At(x, y, () =>
        {
            // The outer petals reach 11 + 10 = 21, hence the division by 21 in the scale.
            c.Solid(Circle(0, -11, 10).Around(6) + Circle(0, 0, 12), Matte(ramp.Shifted(-0.08)).Edged(0.6));
            c.Solid(Circle(0, -6, 8.5).Around(4).Turn(20), Matte(ramp).Edged(0.6)).Engrave(Spiral(0, 0, 10.5, 2.2), 1.6);
        }, radius / 21);

        /// <summary>A blossom with a little body, cheap enough for a wreath.</summary>
        public void Bloom(Point at, double radius, Ramp petals) => c.At(at, () =>
        {
            // The turn of at.X * 7 makes flowers at different places in a wreath face differently.
            c.Solid(Ellipse(0, -12, 7.2, 9).Around(5) + Circle(0, 0, 7), Matte(petals).Flat(4).Edged(0.6));
            c.Halo(0, 0, 13, petals.Deep);
            c.Line(Dots(Steps(6).Select(share => Point.Polar(share * 360, 4.4))), Gold.Tint, 2.2);
        }, radius / 20, at.X * 7);

        /// <summary>A diadem over the crown of the head, its points tipped with stones.</summary>
        public void Tiara(Ramp metal, Ramp stone, double height)
        {
            var band = Curve("-52,-84 0,-102 52,-84");
            foreach (var (index, (at, angle)) in band.Along(7).Index())
            {
                // Of the seven points the middle one, index 3, has the full height and the ends
                // 0.4 of it: a height of 30 gives 12, 18, 24, 30 and back.
                var tip = at + Point.Polar(angle - 90, height * (1 - Math.Abs(index - 3) * 0.2));
                c.Solid(Leaf(at, tip, 11), Metal(metal).Cut().Edged(0.6));
                c.Bead(tip, 3.2, stone);
            }
            // Drawn after the points to cover their feet.
            c.Solid(Taper(band, 3, 7, 3), Metal(metal).Edged(0.6));
            c.Gem(Teardrop.Move(0, -110), stone);
        }
    }
}
