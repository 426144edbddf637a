/*
 * Gives the popups of the PrairieWolf world their style, crests and foot ornaments. Popups
 * registers the boards and passes Crest, Feathers and Coins on as painters; the crests reuse Moon,
 * WolfShapes and WolfFace from the transitions, at a smaller scale.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The popups: boards in a wooden frame under the moon, with feathers or coins at their feet.</content>
public sealed partial class PrairieWolfArt
{
    protected override WorldStyle Style { get; } = new() { Trim = Wood(Walnut), Typeface = Typeface.Slab, Band = Band.Ribbon };

    private void Popups()
    {
        FreeSpinPopups(new(new("#FFB48A", "#B0405E", "#5E1A48", "#22061F"), Teal, c => Crest(c, Dawn), Feathers));
        Popup("respin-start", "캐시 리스핀", new(Navy, Sky, c => Crest(c, Night), Feathers), wellWidth: 0, onPanel: Coins);
        JackpotPopup("MEGA", new(Navy, Pink, c =>
        {
            c.At(0, 2, () => Moon(c, Night), 0.3);
            c.At(0, -8, () => WolfFace(c, Pale, blinks: false), 0.195);
        }, Feathers));
    }

    // The wolf as a shadow before the moon.
    private static void Crest(Canvas c, Mood mood) => c.At(0, 0, scale: 0.33, draw: () =>
    {
        Moon(c, mood);
        var (whole, ear) = WolfShapes(c);
        // The clip is the moon's own circle, so the shoulders end at its edge. Ear and body are
        // joined first, to take one gradient.
        c.Inside(Circle(0, -16, MoonRadius), () => c.Fill((whole + ear).Scale(0.86).Move(0, -10), Down(mood.Coat.Deep, mood.Dark)));
    });

    private static void Feathers(Canvas c)
    {
        // The middle feather, -70, is last and longer, 138 against 116, so it stands over the
        // other two.
        foreach (var angle in new[] { -38.0, -102, -70 })
            c.Feather((-8, 46), (-8, 46) + Point.Polar(angle, angle == -70 ? 138 : 116), 34, Ivory, Walnut, 6);
        c.Gem(Circle(-6, 40, 17), Teal, Metal(Steel));
    }

    private static void Coins(Canvas c)
    {
        // The outer coins come first, so the middle one overlaps them. Place 2 gives x 168, y 14
        // and scale 0.68; place 0 gives x 0, y -4 and scale 0.98.
        foreach (var place in new[] { -2, 2, -1, 1, 0 })
            c.At(place * 84, -4 + 9 * place * place / 2.0, scale: 0.98 - 0.15 * Math.Abs(place), draw: () =>
            {
                c.Lifted(() => c.Coin(Crimson, Metal(Gold)), 4);
                var toes = Points("-23,-7 -9,-21 9,-21 23,-7").Select(at => Ellipse(at.X, at.Y, 7, 9.5));
                c.Solid(Union(toes) + Mirrored("0,-5 11,1 20,17 11,24 0,21"), Metal(Gold));
            });
    }
}
