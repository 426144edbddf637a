using static Work.Art.Kit;

namespace Work.Art.Sets.Partners;

/// <summary>The partners without hair or hats, to be told apart by their features alone: large, and as small as on a card.</summary>
public sealed class PartnerFaces : ArtSet
{
    public override bool IsSample => true;

    protected override void Draw()
    {
        foreach (var who in PartnersArt.Everyone) Picture($"face/{who.Id}", 380, 400, c => Bald(c, who, 1.9));
        foreach (var who in PartnersArt.Everyone) Picture($"face/small-{who.Id}", 80, 100, c => Bald(c, who, 0.42));
        foreach (var who in PartnersArt.Everyone) Picture($"face/tiny-{who.Id}", 40, 50, c => Bald(c, who, 0.2));
        foreach (var who in PartnersArt.Everyone)
        {
            foreach (var lips in Enum.GetValues<Lips>())
            {
                var gaze = (Gaze)((int)lips % 4);
                Picture($"mood/{who.Id}-{gaze}-{lips}", 190, 200, c => Bald(c, who, 0.95, lips, gaze));
            }
        }
    }

    private static void Bald(Canvas c, Partner who, double scale, Lips lips = Lips.Closed, Gaze gaze = Gaze.Open) => c.At(0, 0, () =>
    {
        c.Neck(who.Face);
        c.Portrait(who.Face, lips, gaze);
    }, scale);
}
