/*
 * Draws the moving pictures of the intro: a fire-lit chamber, a book that lands and opens, a page
 * that turns to show a symbol, and a swinging ribbon. DrawIntro registers each through Moving with
 * its size and painter. The book and the turning page share Page and Sheet, so a change to the
 * leaf shows in both. Left-hand parts are right-hand drawings flipped about x = 0, so the spine
 * must stay there.
 */
using Client.Slots.ZizuZoDu;
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The book that chooses the expanding symbol. Its spine is the line x = 0.</content>
public sealed partial class ZizuZoDuArt
{
    /// <summary>
    /// Centre of the text block on a right page, and also how far the closed book is shifted so
    /// that its cover sits near the middle of the picture.
    /// </summary>
    private const double PageMiddle = 180;

    /// <summary>The right page.</summary>
    private static Shape Page => "M0-196Q60-222 170-210Q270-202 352-210V206Q270 214 170 206Q60 196 0 216Z";

    private void DrawIntro()
    {
        Moving("intro-chamber", Scenery.Width, Scenery.Height, Chamber);
        Moving("intro-book", 820, 520, OpeningBook);
        Moving("intro-page", 820, 520, TurningPage);
        Moving("intro-tag", 120, 620, c =>
        {
            // The charm peaks 0.02 seconds after the ribbon and swings further, so it seems to
            // trail. Both end at 0, the pose they began in.
            c.Motions.Clip("tag", 0.34).Key("tag", "ribbon", "turn", "0:0 0.1:2 0.24:-1.4 0.34:0")
                .Key("tag", "charm", "turn", "0:0 0.12:16 0.26:-10 0.34:0");
            // The pivot is at the top of the ribbon, whose box runs from -201 to 245; the charm's
            // pivot at 240 is its lower end.
            c.Layer("ribbon", (0, -200), () =>
            {
                c.Solid(Box(0, 22, 13, 446), Satin(Teal).Flat(3));
                c.Layer("charm", (0, 240), () => c.At(0, 270, () => Ankh(c), 1.3));
            });
        });
    }

    private static void Chamber(Canvas c)
    {
        c.Finest = 1.1;
        c.Motions.Clip("idle", 12, loop: true).Lively(("idle", 1));
        c.Fill(c.View, Radial(default, 760, "#B0682C", "#5A2618 0.55", "#180818"));
        c.Patterned(c.View, Writing, "#1A060630", 2.6);
        c.Alive(Spin(20), default, () => c.Rays(0, 0, 320, Gold.Tint.Alpha(0.5)));
        c.Both(() =>
        {
            c.Hazed("#2A0C14", 0.4, () => c.At(640, 0, () => Column(c, 160), 2));
            c.Alive(Flicker(0.4, 1.5), (480, -10), () => c.Halo(480, -10, 220, Fire.Mid.Alpha(0.6)));
            c.Solid(Polygon("440,160 520,160 530,330 430,330"), Matte(Sand.Shifted(-0.25)).Cut(5));
            // The brazier's foot is at y = 60, so at scale 1.6 it lands on 66 + 96 = 162, just
            // inside the pedestal whose top is at 160.
            c.At(480, 66, () => Brazier(c), 1.6);
        });
        c.Motes(14, Flight.Rise, () => c.Spark(0, 0, 8, Fire.Mid));
    }

    private static void OpeningBook(Canvas c)
    {
        c.Finest = 1.1;
        // The closed book grows out of a tilt and slides to -180, which brings the cover, drawn
        // about x = 192, to about 12. The left half stays hidden until the next clip.
        c.Motions.Clip("start1", 0.9)
            .Key("start1", "book", "scale", "0:0.1 0.5:1.06 0.7:0.98 0.9:1").Key("start1", "book", "turn", "0:40 0.5:-4 0.9:0")
            .Key("start1", "book", "x", (0, 0), (0.5, -PageMiddle))
            .Key("start1", "cover", "show", "0:1").Key("start1", "left", "show", "0:0");
        // Starts at the -180 where start1 ends, so the two must play in that order to avoid a
        // jump. The cover narrows to nothing by 0.32, and only then does the left half widen from
        // the spine.
        c.Motions.Clip("start2", 0.7)
            .Key("start2", "book", "x", (0, -PageMiddle), (0.7, 0))
            .Key("start2", "cover", "show", "0:1 0.32:0").Key("start2", "cover", "scaleX", "0:1 0.32:0")
            .Key("start2", "left", "scaleX", "0:0 0.32:0 0.7:1");
        c.Layer("book", default, () =>
        {
            c.Layer("right", default, Side);
            c.Layer("left", default, () => c.Apart(() => c.At(0, 0, Side, flip: true)));
            c.Layer("cover", default, hidden: true, draw: () => c.Apart(() => c.At(192, 4, () => Cover(c), 4.45)));
        });

        void Side()
        {
            // The board spans x from -2 to 382, so it and its flipped twin overlap at the spine
            // and leave no gap.
            c.Solid(Box(190, 6, 384, 452, 14), Gloss(Carnelian.Shifted(-0.2)).Flat(8) with { Shine = 0.2 });
            foreach (var side in new[] { -1, 1 })
                c.Solid(Polygon("0,0 -70,0 0,-70").Scale(1, side).Move(384, 6 + 228 * side).Rounded(5), Metal(Gold).Flat(6));
            // Largest first, so that each smaller sheet leaves a rim of the one beneath it in
            // sight.
            foreach (var sheet in new[] { 3, 2, 1 })
            {
                // Scaling keeps x = 0 on the spine: sheet 3 reaches 352 * 1.042, about 367, and
                // lies 9 lower.
                var edge = Page.Scale(1 + 0.014 * sheet, 1).Move(0, 3 * sheet);
                c.Fill(edge, Papyrus.At(0.6 - 0.08 * sheet));
                c.Line(edge, Papyrus.Ink.Alpha(0.5), 1);
            }
            Sheet(c, written: true);
        }
    }

    private static void Sheet(Canvas c, bool written)
    {
        var text = Box(PageMiddle, 0, 280, 340);
        c.Fill(Page, Linear(default, (352, 0), Papyrus.At(0.2), Papyrus.At(0.5).At(0.08), Papyrus.At(0.8).At(0.4), Papyrus.At(0.54)));
        c.Line(Page, Papyrus.Ink.Alpha(0.6), 1.2);
        c.Line(text, Gold.Deep, 9);
        Inlay(c, text, 6);
        // Writing keeps a sign whenever its centre is in the area, so the clip cuts off what would
        // stick out over the inlaid frame.
        if (written) c.Inside(text.Grow(-10), () => c.Patterned(text.Grow(-12), Writing, Papyrus.Ink.Alpha(0.42), 1.7));
    }

    // A leaf rises on the left and comes down on the right, washed in the colour of the symbol that hangs on its layer "face".
    private static void TurningPage(Canvas c)
    {
        // Ids and signs are paired by position, so both lists must keep the same order; Zip stops
        // at the end of the shorter one.
        foreach (var (face, sign) in Consts_ZizuZoDu.symbolAniIds.Zip(Signs))
        {
            string wash = "0:" + sign.Ramp.Mid.Hex, end = face + "_end";
            // The halves meet at 0.14: the back has narrowed to nothing at height 1.14, and the
            // front widens from that same height.
            c.Motions.Clip(face, 0.34).Key(face, "wash", "tint", wash)
                .Key(face, "back", "ease", "inSine").Key(face, "back", "show", "0:1 0.14:0")
                .Key(face, "back", "scaleX", "0:1 0.14:0").Key(face, "back", "scaleY", "0:1 0.14:1.14")
                .Key(face, "front", "ease", "outSine")
                .Key(face, "front", "scaleX", "0:0 0.14:0 0.34:1").Key(face, "front", "scaleY", "0:1.14 0.14:1.14 0.34:1");
            // The tint is set again for this clip, and the face settles at 1.18 instead of
            // returning to 1.
            c.Motions.Clip(end, 0.7).Key(end, "wash", "tint", wash).Key(end, "face", "scale", "0:1 0.16:1.4 0.4:1.1 0.7:1.18");
        }
        c.Layer("back", default, hidden: true, draw: () => c.At(0, 0, () => Sheet(c, written: true), flip: true));
        c.Layer("front", default, () =>
        {
            Sheet(c, written: false);
            c.Line(Script(c, Steps(8).SelectMany(share => new Point[] { (68 + share * 224, -144), (68 + share * 224, 144) }), 1.5),
                Papyrus.Ink.Alpha(0.65), 2.4);
            // Drawn in white, so that the tint keyed in each clip gives the colour.
            c.Layer("wash", (PageMiddle, 0), () =>
            {
                c.Halo(PageMiddle, 0, 136, Colour.White);
                c.Rays(PageMiddle, 0, 136, "#FFFFFFB0");
            });
            c.Layer("light", (PageMiddle, 0), () => { });
            c.Layer("face", (PageMiddle, 0), () => { });
        });
    }
}
