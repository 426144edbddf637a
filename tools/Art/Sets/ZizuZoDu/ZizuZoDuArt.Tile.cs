/*
 * Paints the backdrop that Draw hands to Tile, from back to front: evening sky, rays, a
 * gold-rimmed sun, and last two pyramids, which overlap whatever lies behind them.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The tile in the lobby: the mask before the setting sun.</content>
public sealed partial class ZizuZoDuArt
{
    private static void TileDesert(Canvas c)
    {
        c.Fill(Box(0, 0, 208, 224), Down(Lapis.Ink, Lapis.Deep.At(0.3), Carnelian.Deep.At(0.6), Sunset.Horizon.At(0.8)));
        c.Rays(0, -30, 190, Carnelian.Mid.Alpha(0.8), 18);
        c.Fill(Circle(0, -22, 84), Down(Carnelian.Deep, Carnelian.Mid, Orange.Mid));
        c.Line(Circle(0, -22, 84), Gold.Mid, 2);
        foreach (var x in new[] { -84, 86 }) Pyramid(c, Sunset, (x, 62), 56, 0.6);
    }
}
