using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The tile in the lobby: the carp in its pond, seen from above.</content>
public sealed partial class JadeArt
{
    private static void TilePond(Canvas c)
    {
        c.Fill(Box(0, 0, 208, 224), Radial((-10, -24), 150, Nephrite.Mid, Nephrite.Deep.At(0.5), Pine.Deep));
        c.Line(All(Steps(4).Select(share => Circle(-10, -20, 52 + 66 * share))), Celadon.Tint.Alpha(0.3), 1.6);
        foreach (var (at, radius) in Points("94,44 -94,50").Zip([26, 24])) LilyPad(c, Circle(at, radius), Moss);
        foreach (var (index, at) in Points("-80,-10 -30,-88 84,-60").Index())
            c.Layer($"fall-{index + 1}", at, () => Plum(c, at, 7));
    }
}
