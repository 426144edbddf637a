/*
 * Draws the two fittings that costumes hang on, a rail and a hanger, as separate pictures; the
 * hanger's hook is shaped to lie over the rail.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>What a partner's costumes hang on.</summary>
public sealed class Wardrobe : ArtSet
{
    protected override void Draw()
    {
        Picture("costume/rail", 704, 24, c =>
        {
            c.Solid(Box(0, 0, 680, 7, 3.5), Metal(RoseGold));
            c.Both(() => c.Solid(Circle(342, 0, 8), Metal(RoseGold)));
        });
        Picture("costume/hanger", 120, 110, c =>
        {
            // The hook lies over the rail, which runs at -40.
            c.Line("M0 -14V-24C0 -30 9 -32 9 -40A9 9 0 0 0 -9 -40", Steel.Deep, 5);
            // The same path again, thinner and lighter, leaves a dark rim of 1.2 on both sides, so
            // change both paths together.
            c.Line("M0 -14V-24C0 -30 9 -32 9 -40A9 9 0 0 0 -9 -40", Steel.Tint, 2.6);
            c.Solid(Taper("-50,20 -30,2 0,-12 30,2 50,20", 8, 11, 13, 11, 8), Wood(Walnut));
            c.Solid(Taper("-46,22 0,25 46,22", 5, 5, 5), Wood(Walnut));
            c.Solid(Heart(0, -6, 9), Satin(Pink));
        });
    }
}
