using static Work.Art.Kit;

namespace Work.Art.Sets.Partners;

/// <summary>The four partners in all their costumes: figures, pictures for cells, round portraits and emoticons.</summary>
public sealed class PartnersArt : ArtSet
{
    // In the order of the figures that move them: greeting, joy, love, surprise, anger, tears, doubt, triumph.
    private static readonly (Gaze Gaze, Lips Lips, double Worry, double Tilt, Action<Canvas>? Sign)[] Moods =
    [
        (Gaze.Open, Lips.Smile, 0, 6, null),
        (Gaze.Laughing, Lips.Smile, 0, -10, Signs.Blush),
        (Gaze.Closed, Lips.Talk, 8, -4, Signs.Love),
        (Gaze.Open, Lips.Round, 14, 0, c => c.At(66, -50, () => Signs.Startle(c), 1.2)),
        (Gaze.Open, Lips.Pout, -20, 0, Signs.Temper),
        (Gaze.Closed, Lips.Pout, 22, 8, Signs.Tears),
        (Gaze.Open, Lips.Pout, 14, -12, Signs.Sweat),
        (Gaze.Wink, Lips.Smile, 0, 10, Signs.Blush),
    ];

    protected override void Draw()
    {
        foreach (var who in new[] { Seoyeon.Partner, Yuna.Partner, Sohee.Partner, Jian.Partner })
        {
            foreach (var costume in who.Wardrobe)
            {
                string name = who.Id + costume.Letter;
                Figure("partner/" + name, Box(0, 400, 600, 800), c => Whole(c, who, costume));
                Picture("costume/CTE" + name, 180, 240, c => Cell(c, who, costume));
                Picture("costume/round/CTE" + name, 100, 100, c => Portrait(c, who, costume));
            }
            Picture($"avatar/girl-{who.Number + 1}", 100, 100, c => Portrait(c, who, who.Wardrobe[0]));
            foreach (int mood in Enumerable.Range(0, Moods.Length))
                Picture($"emoticon/emo_{who.Number:D2}_{mood:D2}", 132, 132, c => Emoticon(c, who, mood));
        }
    }

    private static void Whole(Canvas c, Partner who, Costume costume)
    {
        c.Finest = 0.7;
        Acting.Direct(c.Motions);
        new Sitting(c, who, costume).Figure();
    }

    private static void Cell(Canvas c, Partner who, Costume costume)
    {
        c.Finest = 0.8;
        c.At(0, -120, () => new Sitting(c, who, costume).Still(), 0.335);
    }

    private static void Portrait(Canvas c, Partner who, Costume costume) => c.Inside(Circle(0, 0, 50), () =>
    {
        c.Finest = 0.7;
        Ground(c, Circle(0, 0, 50), costume.Accent);
        c.At(0, -59, () => new Sitting(c, who, costume).Still(withHands: false), 0.25);
    });

    // Her head stands out over the disc's upper edge.
    private static void Emoticon(Canvas c, Partner who, int mood)
    {
        var (gaze, lips, worry, tilt, sign) = Moods[mood];
        var (disc, costume) = (Circle(0, 8, 54), who.Wardrobe[0]);
        var face = lips == Lips.Round ? who.Face with { EyeHeight = 1.36 } : worry < 0 ? who.Face with { EyeHeight = 0.74 } : who.Face;
        c.Finest = 0.8;
        c.Fill(disc.Grow(3), Colour.White);
        Ground(c, disc, costume.Accent);
        c.Inside(disc + Box(0, -26, 132, 80), () => c.At(0, -86, () => new Sitting(c, who with { Tilt = tilt }, costume).Still(false, () =>
        {
            c.Eyes(face, gaze);
            c.Brows(face, worry);
            c.Mouth(face, lips);
        }, sign), 0.39));
    }

    private static void Ground(Canvas c, Shape disc, Ramp ramp) =>
        c.Fill(disc, Radial((0, -8), 66, ramp.At(0.94), ramp.At(0.8).At(0.6), ramp.At(0.46)));
}
