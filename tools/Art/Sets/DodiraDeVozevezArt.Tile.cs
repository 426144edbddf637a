/*
 * Draws the two lobby tiles, one for each Kind. DrawTiles passes Tile a backdrop method and a
 * closure that places the main figure with its own offset, scale and turn; the backdrops lay a
 * full field first and paint rays and details over it.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The tiles in the lobby: the donkey among its sweets, and the chili in its blue fire.</content>
public sealed partial class DodiraDeVozevezArt
{
    private void DrawTiles()
    {
        Tile("dodira_de_vozevez_gooey", Gooey.Title, Gooey.Evening, TileSquare, c => c.At(0, 17, () => Donkey(c), 0.92, -5));
        Tile("dodira_de_vozevez_heat", Heat.Title, Heat.Evening, TileMarket, c => c.At(4, 6, () => Chili(c, Heat), 0.76, 14));
    }

    private static void TileSquare(Canvas c)
    {
        c.Fill(Box(0, 0, 208, 224), Radial((0, -10), 150, Snow.Tint, Pink.Tint.At(0.3), Pink.Mid.At(0.66), Violet.Mid));
        c.Rays(0, -22, 190, Colour.White.Alpha(0.5), 14);
        c.At(0, -108, () => Syrup(c, 212, 62, 11));
        foreach (var (index, at) in Points("-76,-14 78,-20 -74,34 78,28").Index())
            c.Layer($"toss-{index + 1}", at, () => c.At(at, () => Sweet(c, Papers[index + 1]), 0.72, at.X * 0.4 + at.Y));
    }

    private static void TileMarket(Canvas c)
    {
        c.Fill(Box(0, 0, 208, 224), Radial((0, -10), 150, Cobalt.Mid, Cobalt.Deep.At(0.5), Cobalt.Ink));
        c.Rays(0, -22, 190, GasFlame.Mid.Alpha(0.35), 14);
        Garland(c, Curve("-112,-88 0,-70 112,-88"), 32);
        // Each pair is an x and a flame height, not a place: both flames stand on y = 100.
        foreach (var (index, (x, height)) in Points("-84,112 84,124").Index())
            c.Layer($"flicker-{index + 1}", (x, 100), () => c.Flame(x, 100, height, GasFlame));
    }
}
