/*
 * Paints the lobby tile: rays and three bubbles behind, then the god's bust, borrowed from the
 * full-length figure, and a swaying trident in front.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The tile in the lobby: the god with his trident.</content>
public sealed partial class PoseidonArt
{
    private static void TileHall(Canvas c)
    {
        c.Rays(0, -22, 190, Teal.Mid.Alpha(0.8), 14);
        foreach (var (index, at) in Points("-86,-30 88,-44 -72,-56").Index())
            c.Layer($"bubble-{index + 1}", at, () => c.Bubble(at.X, at.Y, 7 - index, Frost));
    }

    private static void TileGod(Canvas c)
    {
        c.Finest = 1.5;
        // ShouldersAndHead puts the head at -230, so it lands at 146 - 230 * 0.7 = -15.
        c.At(-6, 146, () =>
        {
            Breastplate(c);
            ShouldersAndHead(c);
        }, 0.7);
        c.Alive(Sway(3, 2), (56, 70), () => c.At(57, -8, () => Trident(c, 200), 0.46, 4));
    }
}
