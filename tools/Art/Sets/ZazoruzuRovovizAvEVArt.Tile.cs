/*
 * Paints the lobby tile in two parts that Draw hands to Tile: TileCity gives the rays, towers and
 * glints, and TileSorcerer the figure with poppies beside it.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The tile in the lobby: the sorcerer before his city.</content>
public sealed partial class ZazoruzuRovovizAvEVArt
{
    private static void TileCity(Canvas c)
    {
        c.Rays(0, -22, 190, Emerald.Mid.Alpha(0.8), 14);
        foreach (var (x, height) in Points("66,186 90,156")) c.Both(() => Tower(c, x, 106, height, 25, Emerald));
        // Index counts from 0, so the layers are named twinkle-1 to twinkle-3.
        foreach (var (index, at) in Points("-58,-62 60,-70 88,-40").Index())
            c.Layer($"twinkle-{index + 1}", at, () => c.Glint(at.X, at.Y, 10));
    }

    private static void TileSorcerer(Canvas c)
    {
        c.InTheAct(() => c.At(0, 16, () => Sorcerer(c, Emerald.Shifted(-0.14), Scarlet), 0.94));
        foreach (var (at, radius) in Points("70,34 56,54").Zip([13, 17])) c.Both(() => c.At(at, () => Poppy(c, radius)));
    }
}
