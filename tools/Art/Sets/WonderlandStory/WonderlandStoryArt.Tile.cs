/*
 * Draws the lobby tile in two parts, a moon dial with a mushroom and twinkling stars, and the
 * hare.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The tile in the lobby: the hare before the moon that tells the time.</content>
public sealed partial class WonderlandStoryArt
{
    private static void TileGarden(Canvas c)
    {
        c.Fill(Circle(0, -22, 80), Slant(Colour.White, Dusk.Light));
        c.Line(Circle(0, -22, 75), Dusk.Middle.Alpha(0.5), 1.4);
        // The twelve marks are spread round the origin first and moved to the moon's centre
        // afterwards; the other order would swing them off it.
        c.Fill(Leaf((0, -56), (0, -74), 7).Around(12).Move(0, -22), Dusk.Middle.Alpha(0.5));
        c.At(-78, 84, () => Mushroom(c, Crimson), 0.7, -8);
        foreach (var (index, at) in Points("-82,-44 84,-50 -70,-70").Index())
            c.Layer($"twinkle-{index + 1}", at, () => c.Glint(at.X, at.Y, 10));
    }

    private static void TileHare(Canvas c)
    {
        c.Finest = 1.5;
        c.At(6, 4, () => Hare(c), 0.95);
    }
}
