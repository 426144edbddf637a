/*
 * Goes through each partner's wardrobe and registers a layered figure, a cell and a round portrait
 * for each costume, then her avatar and emoticons. Whole, Cell and Portrait each make a new
 * Sitting for their canvas: Whole asks it for the layers, the other two for a still picture.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets.Partners;

/// <summary>The four partners in all their costumes: figures, pictures for cells, round portraits and emoticons.</summary>
public sealed class PartnersArt : ArtSet
{
    internal static readonly Partner[] Everyone = [Seoyeon.Partner, Yuna.Partner, Sohee.Partner, Jian.Partner];

    protected override void Draw()
    {
        foreach (var who in Everyone)
        {
            foreach (var costume in who.Wardrobe)
            {
                // The costume's letter completes the id: "GCR00" and 'A' give "partner/GCR00A" and
                // "costume/CTEGCR00A".
                var name = who.Id + costume.Letter;
                Figure("partner/" + name, Box(0, 400, 600, 800), c => Whole(c, "partner/" + name, who, costume));
                Picture("costume/CTE" + name, 180, 240, c => Cell(c, who, costume));
                Picture("costume/round/CTE" + name, 100, 100, c => Portrait(c, who, costume));
            }
            Picture($"avatar/girl-{who.Number + 1}", 100, 100, c => Portrait(c, who, who.Wardrobe[0]));
            foreach (var mood in Enumerable.Range(0, Emoticons.Count))
                Picture($"emoticon/emo_{who.Number:D2}_{mood:D2}", Emoticons.Side, Emoticons.Side, c => Emoticons.Still(c, who, mood));
            Figure($"emoticon/partner-{who.Number:D2}", Emoticons.Side, Emoticons.Side, c => Emoticons.Figure(c, who));
        }
    }

    private static void Whole(Canvas c, string name, Partner who, Costume costume)
    {
        c.Finest = 0.7;
        Acting.Direct(c.Motions);
        // The skin names its mouth as figure#layer, so name has to be the one under which the
        // figure is registered.
        c.Motions.Skin("02", Acting.LayerOf(Lips.Closed), $"{name}#{Acting.LayerOf(Lips.Smile)}");
        new Sitting(c, who, costume).Figure();
    }

    private static void Cell(Canvas c, Partner who, Costume costume)
    {
        c.Finest = 0.8;
        // At 0.335 the 800 units come to 268, more than the cell's 240. Starting at the top edge,
        // the cell shows her down to about y 716.
        c.At(0, -120, () => new Sitting(c, who, costume).Still(), 0.335);
    }

    private static void Portrait(Canvas c, Partner who, Costume costume) => c.Inside(Circle(0, 0, 50), () =>
    {
        c.Finest = 0.7;
        Ground(c, Circle(0, 0, 50), costume.Accent);
        // Her eyes, at y 204, land at 204 * 0.25 - 59 = -8, the centre of the gradient in Ground.
        c.At(0, -59, () => new Sitting(c, who, costume).Still(withHands: false), 0.25);
    });

    internal static void Ground(Canvas c, Shape disc, Ramp ramp) =>
        c.Fill(disc, Radial((0, -8), 66, ramp.At(0.94), ramp.At(0.8).At(0.6), ramp.At(0.46)));
}
