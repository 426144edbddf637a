/*
 * Draws the pictures of the Baccarat table, from the table itself down to the small marks of the
 * roads. Draw names each picture, gives its size and hands over the method that paints it round
 * the origin, with y growing downwards. Shapes are painted from back to front, so the order of
 * calls decides what stays visible. Felt is the one outline from which the rail, the gold line and
 * the pattern are derived. The shoe alone has layers and clips; its clips address the layers by
 * name, so the two must be changed together.
 */
using Client.Tables.Baccarat;
using static Work.Art.Kit;
using static Work.Art.Sets.Riches;

namespace Work.Art.Sets;

/// <summary>
/// The Baccarat table: a half-round violet felt in a walnut rail, the shoe, the coins, ribbons and the marks of the roads.
/// </summary>
public sealed class BaccaratArt : ArtSet
{
    /// <summary>
    /// ShoeTurn is in degrees and sets both how the shoe lies and the direction in which a card is
    /// pulled from it.
    /// </summary>
    private const double ShoeTurn = -35, ChipScale = 1.18;

    private static readonly Shape Felt =
        "M-530 -276H530Q560 -276 560 -246V-150C560 92 430 170 0 170C-430 170 -560 92 -560 -150V-246Q-560 -276 -530 -276Z";
    private static readonly Paint GoldLine = Down("#FFF3B8", "#FFC93A 0.3", "#E8830C 0.8", "#FFD35A");

    /// <summary>
    /// The keys become the endings of the coin and chip pictures, so renaming one renames two
    /// pictures.
    /// </summary>
    private static readonly Dictionary<string, Ramp> Colours = new()
    {
        ["steel"] = Steel.Shifted(-0.14),
        ["sky"] = Sky,
        ["jade"] = Jade,
        ["violet"] = Violet,
        ["orange"] = Orange,
        ["pink"] = Pink,
        ["gold"] = Gold,
    };

    protected override void Draw()
    {
        // The rail's pad reaches y = -326 (felt at -276, grown by 50), while the picture ends at
        // -320, so the upper edge of the rail is cut off.
        Picture("baccarat/table", 1386, 640, Table);
        Picture("baccarat/logo", 420, 44, Logo);
        Figure("baccarat/shoe", 220, 200, Shoe);
        Picture("baccarat/cut-card", 128, 176, c => c.Lifted(() => CutCard(c), 2));
        Picture("baccarat/curl", 132, 44, Curl);
        Picture("baccarat/banner", 980, 104, Banner);
        foreach (var (name, ramp) in Colours)
        {
            Picture("baccarat/coin-" + name, 70, 70, c => Coin(c, ramp));
            // Unscaled, the chip is 70 wide plus its outline. Scaled by 1.18 that makes about 86,
            // which still fits into 90; a larger ChipScale needs a larger picture.
            Picture("baccarat/chip-" + name, 90, 76, c => c.At(0, 0, () => Chip(c, ramp, Snow, Snow), ChipScale));
        }
        Picture("baccarat/chip-max", 90, 76, c => c.At(0, 0, () => Chip(c, Coal, Gold, Crimson), ChipScale));
        // Half as wide as 43, a little more than the scaled chip's 41.3, and moved by (4, 8), so
        // it shows round the lower right. The wide margin leaves room for the blur.
        Picture("baccarat/chip-shadow", 116, 96, c => c.Soft(Ellipse(4, 8, 43, 32), Colour.Night.Alpha(0.6), 3));
        Picture("baccarat/chip-mine", 72, 58, c => c.Neon(Ellipse(0, 0.5, 24, 19), Gold, 2));
        Picture("baccarat/coin-chosen", 96, 96, c => c.Neon(Circle(0, 0, 34.5), Gold, 3));
        foreach (var (name, ramp) in new[] { ("sky", Sky), ("ruby", Ruby), ("jade", Jade), ("violet", Violet) })
            Picture("baccarat/ribbon-" + name, 260, 60, c => Ribbon(c, ramp.Shifted(-0.1)));
        Picture("baccarat/point-sky", 148, 50, c => PointPlate(c, Sky));
        Picture("baccarat/point-ruby", 148, 50, c => PointPlate(c, Ruby));
        Picture("baccarat/seat-on", 72, 72, c => FreeSeat(c, Jade.Tint, Jade.Ink.Alpha(0.9)));
        // The last two hex digits are the alpha: 80 is about a half, B0 about 0.69.
        Picture("baccarat/seat-off", 72, 72, c => FreeSeat(c, "#8088B880", "#0A0B33B0"));
        Picture("baccarat/sort", 12, 10, c => c.Fill(Polygon("0,-4.5 6,4 -6,4").Rounded(1), Navy.Tint));

        // White, to be tinted.
        Picture("baccarat/road-disc", 24, 24, c => c.Fill(Circle(0, 0, 10.6), Down("#FFF", "#C4C4C4")));
        Picture("baccarat/road-ring", 24, 24, c => c.Line(Circle(0, 0, 9.7), Colour.White, 2.5));
        Picture("baccarat/road-slash", 24, 24, c => c.Line(Segment((-7, 7), (7, -7)), Colour.White, 4));
        Picture("baccarat/road-pair", 12, 12, c =>
        {
            // The dark disc comes first and is 1.4 wider than the white one, which leaves it as a
            // rim.
            c.Fill(Circle(0, 0, 6), Colour.Night);
            c.Fill(Circle(0, 0, 4.6), Colour.White);
        });
    }

    private static void Table(Canvas c)
    {
        c.Fill(c.View, Down("#34126A", "#1A0A3C 0.4", "#07041A"));
        // Lights are kept off the felt and out of the strip below y = 230. Those that lie 20 to 50
        // outside the felt are covered by the pad of the rail, so none seems to stop short of it.
        foreach (var at in c.Dice.Scatter(c.View - Felt.Grow(20) - Box(0, 290, 1386, 120), 52))
            c.Fill(Circle(at, c.Dice.Between(4, 17)), c.Dice.Pick(Gold, Pink, Violet, Sky).Mid.Alpha(c.Dice.Between(0.04, 0.13)));
        // Rail fills whole shapes, middle included, so the felt has to be painted after it.
        Rail(c);
        c.Fill(Felt, Radial((0, -130), 680, "#7B4FD0", "#52309F 0.38", "#35197A 0.72", "#1E0B4C"));
        c.Inside(Felt, () =>
        {
            // Slanting lines at 45 degrees, 64 apart: number 0 runs through the origin, number 14
            // crosses y = 0 at x = 896. That is enough to pass the felt's upper right corner, and
            // the mirrored set does the same on the left.
            var lattice = All(Enumerable.Range(-14, 29).Select(line => Segment((64 * line - 320, -320), (64 * line + 320, 320))));
            c.Line(lattice.With(lattice.Flip()), "#E0C4FF1C", 1.2);
            // The lattice crosses at (0, 0) and (32, 32), so (32, 0) is the middle of a diamond;
            // the shift by 32 is half a diamond's width.
            c.Fill(All(Rows(Box(0, -32, 1216, 512), 64, 32).Select(at => Emblem.Scale(0.1).Move(at + (32, 0)))), "#E0C4FF12");
            // The stroke is centred on the edge and clipped to the felt, so only its inner 15
            // show, as a shadow cast by the rail.
            c.Soft(Felt.Stroke(30), "#0A0322A0", 8);
        });
        c.Line(Felt, "#3A1A00", 5.5);
        c.Line(Felt, GoldLine, 3.4);
        foreach (var (side, ramp) in new[] { (-1, Sky), (1, Ruby) })
        {
            // The places come from the constants of the layout, so they move along when those
            // change. HandY is negated because y grows downwards here.
            var place = Box(side * BaccaratLayout.HandX, -BaccaratLayout.HandY, 186, 134, 14);
            c.Fill(place, Down(ramp.Ink.Alpha(0.42), ramp.Deep.Alpha(0.16)));
            c.Line(place, ramp.Tint.Alpha(0.42), 1.6);
            c.Fill(Emblem.Scale(0.48).Move(place.Middle), ramp.Tint.Alpha(0.09));
        }
    }

    // Walnut next to the felt, a padded arm rest around it.
    private static void Rail(Canvas c)
    {
        // Three nested outlines: wood covers the first 15 outside the felt, pad goes on to 50, and
        // crest runs about midway across the pad, where the light falls.
        Shape wood = Felt.Grow(15), pad = Felt.Grow(50), crest = Felt.Grow(31);
        c.Soft(pad.Move(0, 34), "#020110E0", 14);
        c.Fill(pad.Move(0, 14), "#0C0420");
        c.Fill(pad, Down("#3C2478", "#2A1458 0.5", "#1A0A3A"));
        c.Inside(pad, () =>
        {
            c.Soft(crest.Stroke(13), Down("#9A7BE8B0", "#7A56D070"), 5);
            c.Soft(wood.Stroke(10), "#05031AD0", 3);
            c.Soft(pad.Stroke(10), "#05031AA0", 4);
        });
        c.Line(crest.Move(0, -3), Across("#FFFFFF50", "#FFFFFF20 0.4", "#FFFFFF08"), 2);
        c.Line(pad, "#8F7BD860", 1.4);
        c.Fill(wood, Across(Walnut.Deep, Walnut.At(0.7), Walnut.At(0.4), Walnut.At(0.66), Walnut.At(0.36), Walnut.At(0.55), Walnut.Deep));
        c.Line(Felt.Grow(10), Walnut.Tint.Alpha(0.35), 2);
        c.Line(wood, Brass.Deep, 1.6);
        foreach (var (at, _) in Felt.Grow(8.5).Along(64)) c.Bead(at, 2.2, Brass);
    }

    private static void Logo(Canvas c)
    {
        // Letters and ornaments must share this bend, and be moved only after bending, to lie on
        // the same arc.
        const double bend = -1070;
        c.Fill(Typeface.Carved.Write("BACCARAT", 18, 5).Arched(bend).Move(0, 10), Down("#FFF3B8D0", "#FFC93AB0"));
        c.Both(() =>
            c.Fill(Taper(Segment((112, 0), (180, 0)), 2.4, 0).With(Emblem.Scale(0.06).Move(102, 0)).Arched(bend).Move(0, 10), "#FFC93A90"));
    }

    // Seen from above, its mouth towards the middle of the table.
    private static void Shoe(Canvas c)
    {
        // The negative radius points away from the box, out of its mouth: away is about (-37.7,
        // 26.4), to the left and down.
        Point mouth = (-34, 22), away = Point.Polar(ShoeTurn, -46);
        // Shapes are given in the shoe's own frame, with the mouth at the origin and the box along
        // x. Turning has to come before moving, or the mouth would swing away from its place.
        Shape Lying(Shape shape) => shape.Turn(ShoeTurn).Move(mouth);
        var body = Lying(Polygon("-34,-48 104,-46 104,46 -34,48").Rounded(10));
        // The other layers are nested in this one and share its pivot, so turning the body carries
        // deck, card and front with it.
        c.Layer("body", mouth, () =>
        {
            c.Soft(body.Move(6, 22), Colour.Night.Alpha(0.6), 5);
            // Six copies, moved down by 0 to 16 and joined, give the box its height.
            c.Solid(Union(Steps(6).Select(share => body.Move(0, 16 * share))), Gloss(Coal).Flat(3) with { Shine = 0 });
            c.Line(body.Move(0, 9), Brass.Deep, 1.4);
            c.Solid(body, Gloss(Crimson.Shifted(-0.26)).Flat(5));
            c.Fill(Lying(Box(34, 0, 124, 78, 5)), "#12040F");
            c.Layer("deck", mouth, () =>
            {
                c.Fill(Lying(Box(54, 0, 60, 74, 3)), Slant("#FFFFFF", "#A3AFDC"));
                c.Line(Lying(All(Steps(18).Select(share => Segment((26 + 56 * share, -36), (26 + 56 * share, 36))))), "#343B7290", 0.8);
            });
            c.Solid(Lying(Box(89, 0, 12, 74, 4)), Metal(Gold));
            // At 0.45 the card reaches from -27 to 27 along the shoe. The front plate, painted
            // later, starts at -18, so 9 of the card stick out and more shows through the notch.
            c.Layer("card", mouth, () => c.At(mouth, () => CardBack(c), 0.45, ShoeTurn));
            // It starts hidden and lies over the card at the same size, so a clip only has to show
            // it to hide the card beneath.
            c.Layer("gold", mouth, () => c.At(mouth, () => CutCard(c), 0.45, ShoeTurn), hidden: true);
            c.Layer("front", mouth, () =>
            {
                c.Solid(Lying((Box(10, 0, 56, 92, 6) - Ellipse(-18, 0, 36, 30)).Rounded(2)), Metal(Gold).Flat(3));
                c.Fill(Lying(Emblem.Scale(0.085).Move(27.5, 0)), Gold.Ink.Alpha(0.75));
            });
        });

        var clips = c.Motions.Clip("normal_stop", 0.1).Clip("gold_stop", 0.1).Clip("empty", 1, loop: true).Clip("normal_shake", 2.4);
        clips.Key("gold_stop", "gold", "show", "0:1").Key("empty", "card", "show", "0:0").Key("empty", "deck", "show", "0:0");
        // A key every 0.12 seconds: odd steps give 4 degrees, even ones -4. The first and the last
        // are 0, so the shake starts and ends at rest.
        clips.Key("normal_shake", "body", "turn",
            Steps(21).Select((share, step) => (2.4 * share, step is 0 or 20 ? 0.0 : step % 2 * 8 - 4)));
        clips.Key("normal_shake", "deck", "y", "0:44 0.3:0 0.6:14 0.8:0 1.1:14 1.3:0 1.6:14 1.8:0")
            .Key("normal_shake", "deck", "alpha", "0:0 0.2:1");
        clips.Key("normal_shake", "card", "alpha", "0:0 1.9:0 2.3:1");
        // The card slides out and fades within 0.1 seconds, jumps back at 0.11 while its alpha is
        // 0, and fades in from 0.12 as the next one.
        foreach (var (clip, layer) in new[] { ("normal_pull", "card"), ("gold_pull", "gold") })
        {
            // In clips y grows upwards, hence the minus before away.Y.
            clips.Clip(clip, 0.3).Key(clip, layer, "x", (0, 0), (0.1, away.X), (0.11, 0))
                .Key(clip, layer, "y", (0, 0), (0.1, -away.Y), (0.11, 0));
            clips.Key(clip, layer, "alpha", "0:1 0.1:0 0.12:0 0.3:1");
        }
        // Hidden from 0.1 on, so the fade that brings back a normal card brings no second golden
        // one.
        clips.Key("gold_pull", "gold", "show", "0:1 0.1:0");
    }

    private static void CardBack(Canvas c)
    {
        c.Fill(Box(0, 0, 120, 168, 10), Snow.Mid);
        c.Fill(Box(0, 0, 106, 154, 6), Slant(Navy.Mid, Navy.Deep));
        c.Line(Box(0, 0, 92, 140, 4).With(Circle(0, 0, 32)), Gold.Mid, 2.4);
        c.Fill(Emblem.Scale(0.26), Gold.Mid);
    }

    private static void CutCard(Canvas c)
    {
        c.Solid(Box(0, 0, 120, 168, 10), Metal(Gold).Flat(4) with { Casts = 0 });
        c.Line(Box(0, 0, 100, 148, 6), Gold.Ink.Alpha(0.55), 1.6);
        c.Fill(Emblem.Scale(0.34).Move(0, -20), Gold.Ink.Alpha(0.7));
        c.Fill(Typeface.Slab.Write("CUT", 24).Move(0, 42), Gold.Ink.Alpha(0.8));
    }

    // The edge of a card's back where it is rolled up, and its shadow on the face.
    private static void Curl(Canvas c)
    {
        c.Fill(Box(0, 12, 118, 20), Down("#05031A70", "#05031A00"));
        var roll = Box(0, -8, 124, 24, 6);
        c.Line(roll, Snow.Ink.Alpha(0.7), 1.6);
        c.Fill(roll, Down("#A3AFDC", "#FFFFFF 0.35", "#EDF1FF 0.6", "#8390C8"));
    }

    private static void Banner(Canvas c)
    {
        // Full colour lies between 24 and 76 percent of the width; on 980 that leaves about 235 at
        // either end to fade out.
        Paint Fading(Colour colour) => Across(colour.Alpha(0), colour.At(0.24), colour.At(0.76), colour.Alpha(0));
        c.Fill(Box(0, 0, 980, 96), Fading("#0E0428F0"));
        c.Fill(Ellipse(0, 0, 300, 48), Outward("#8615F480", "#8615F400"));
        foreach (var y in new[] { -48, 48 }) c.Fill(Box(0, y, 980, 2.4), Fading(Gold.Mid));
        c.Both(() => c.Fill(Emblem.Scale(0.16).Move(216, -8).With(Taper(Segment((244, -8), (340, -8)), 2.6, 0)), Gold.Mid.Alpha(0.85)));
    }

    private static void Coin(Canvas c, Ramp ramp)
    {
        c.Soft(Circle(0.6, 2.4, 30), Colour.Night.Alpha(0.6), 1.2);
        c.Solid(Circle(0, 0, 31), Gloss(ramp.Shifted(-0.08)).Flat(3)).Mark(Box(0, -29, 10, 9).Around(8), Snow);
        Field(c, ramp, Snow, 21.5);
    }

    // A coin lying on the felt.
    private static void Chip(Canvas c, Ramp ramp, Ramp stripes, Ramp field)
    {
        const double flat = 0.74;
        // The disc, a copy 7 lower and the box between them join into the silhouette of a chip 7
        // thick.
        Shape top = Ellipse(0, -4, 35, 35 * flat), side = top + top.Move(0, 7) + Box(0, -0.5, 70, 7);
        // The blocks are set round a true circle before it is flattened; flattening first would
        // spoil their spacing.
        var marks = Box(0, -33, 11, 10).Around(8).Turn(22.5).Scale(1, flat).Move(0, -4);
        c.Line(side, ramp.Ink, 2.6);
        // On a ramp At picks a tone, on a colour it sets the place of a gradient stop:
        // ramp.At(0.5).At(0.3) is the middle tone at 30 percent.
        c.Fill(side, Across(ramp.At(0.2), ramp.At(0.5).At(0.3), ramp.At(0.12)));
        c.Inside(side, () => c.Fill(marks.Move(0, 7), stripes.At(0.45)));
        c.Fill(top, Slant(ramp.At(0.72), ramp.At(0.42)));
        c.Inside(top, () => c.Fill(marks, stripes.Mid));
        c.Line(top, ramp.Tint.Alpha(0.5), 1);
        var middle = Ellipse(0, -4, 26, 26 * flat);
        c.Fill(middle, Down(field.At(0.5), field.At(0.75)));
        c.Line(middle, ramp.At(0.2), 1.8);
    }

    private static void Field(Canvas c, Ramp ring, Ramp face, double radius)
    {
        c.Fill(Circle(0, 0, radius), Down(face.At(0.44), face.Tint.At(0.45), face.Mid));
        c.Line(Circle(0, 0, radius), ring.At(0.16), 2.8);
        c.Line(Circle(0, 0, radius), Slant(Gold.Tint, Gold.Mid, Gold.Deep), 1.5);
    }

    private static void Ribbon(Canvas c, Ramp ramp) => c.Lifted(() =>
    {
        // The tails begin at x = 88 and the band, painted over them, ends at 102, so no gap can
        // open between the two.
        c.Both(() => c.Solid(Polygon("88,-13 126,-13 116,5 126,23 88,23"), Satin(ramp.Shifted(-0.14)).Flat(3)));
        var band = Box(0, -4, 204, 44, 6);
        c.Solid(band, Metal(Gold).Flat(2.4));
        c.Solid(band.Grow(-3), Gloss(ramp).Flat(4) with { Shine = 0.3, Edge = 0.6 });
        c.Glint(-92, -22, 7);
    }, 2.4);

    private static void PointPlate(Canvas c, Ramp ramp) => c.Lifted(() =>
    {
        c.Solid(Box(-10, 0, 116, 26, 13), Gloss(ramp.Shifted(-0.14)).Flat(3) with { Shine = 0.4 });
        c.At(47, 0, () =>
        {
            c.Solid(Circle(0, 0, 20), Gloss(ramp).Flat(2.4));
            Field(c, ramp, Snow, 16.4);
        });
    }, 2);

    private static void FreeSeat(Canvas c, Colour line, Colour ground)
    {
        c.Fill(Circle(0, 0, 29), ground);
        // Thirteen steps run from 0 to 1 inclusive, so the first is skipped as the same place as
        // the last. Twelve dashes of 18 degrees remain, with gaps of 12.
        c.Line(All(Steps(13).Skip(1).Select(share => Arc(0, 0, 29, 360 * share, 360 * share + 18))), line, 2.2);
        // The ellipse is cut off at its middle, y = 18, which leaves the shoulders below the head.
        c.Fill(Circle(0, -8, 8.5).With(Ellipse(0, 18, 15, 14) & Box(0, 8, 40, 20)), line);
    }
}
