/*
 * Draws the lobby picture in two passes that Draw hands to Tile: TileTown lays rays, a disc and
 * two coins, TileCat the cat and an ingot over it.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The tile in the lobby: the cat beckons between its ingots.</content>
public sealed partial class Prosper88Art
{
    private static void TileTown(Canvas c)
    {
        c.Rays(0, -30, 190, Orange.Mid.Alpha(0.9), 14);
        c.Fill(Circle(0, -34, 68), Outward(Sunset.Light, Gold.Mid.At(0.7), Gold.Deep));
        // Each coin's x doubles as its tilt, so the two lean opposite ways, by 80 and by -82.
        foreach (var (index, at) in Points("80,-28 -82,20").Index())
            c.Layer($"toss-{index + 1}", at, () => c.At(at, () => Cash(c), 0.5, at.X));
    }

    private static void TileCat(Canvas c)
    {
        c.At(2, 8, () => Cat(c), 0.6);
        c.At(52, 42, () => Ingot(c), 0.36, -10);
    }
}
