/*
 * Draws two icons of 64 by 64, a phone with a tick and a pair of bank cards, each built up from
 * back to front.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <summary>The two ways in which a player proves who he is.</summary>
public sealed class VerificationIcons : ArtSet
{
    protected override void Draw()
    {
        Picture("icon/phone", 64, 64, c =>
        {
            c.Solid(Box(0, 0, 36, 58, 7), Metal(Steel).Flat(2));
            c.Solid(Box(0, -1, 29, 44, 3), Gloss(Navy).Flat(1));
            c.Solid(Circle(0, -2, 11), Gloss(Jade).Flat(2));
            // The tick comes after the disc of radius 11 and fits inside it.
            c.Line("M-5 -2L-1.5 2L5.5 -6", Snow.Tint, 3);
            c.Line("M-4 25H4", Steel.Deep, 2);
        });
        Picture("icon/bankcard", 64, 64, c =>
        {
            c.Solid(Box(3, -2, 52, 34, 5), Gloss(Sky).Flat(2));
            // The front card lies 5 to the left and 11 lower, so the blue one shows above and to
            // the right.
            c.Solid(Box(-2, 9, 54, 36, 5), Gloss(Snow).Flat(2)).Mark(Box(-2, -1, 60, 7), Navy);
            c.Solid(Box(-17, 12, 12, 9, 2), Metal(Gold).Flat(1));
            c.Line("M-22 21H-14M-10 21H-2M2 21H10", Steel.Deep, 2.2);
            c.Solid(Circle(16, 11, 4), Gloss(Ruby).Flat(1));
        });
    }
}
