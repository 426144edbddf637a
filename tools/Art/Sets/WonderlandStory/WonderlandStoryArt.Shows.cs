/*
 * Draws the pictures and clips for the card game, the feature signs, the popups and the
 * transitions. DrawSigns, DrawCards and DrawShows each register a group of named pictures, and the
 * drawing happens in the callbacks they hand over. Card is the one outline from which the back,
 * the result faces and the places on the table are cut, so they fit one another. Clips reach their
 * layers by name, so a layer and its keys must be renamed together.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The game of cards, the signs of the features, popups and transitions.</content>
public sealed partial class WonderlandStoryArt
{
    /// <summary>
    /// The table's places lie 128 by 150 apart, so a change of this size alters the gaps there, now
    /// 16 across and 8 down.
    /// </summary>
    private static Shape Card => Box(0, 0, 112, 142, 11);

    private void DrawSigns()
    {
        Moving("multiplier-sign", 200, 230, c =>
        {
            c.Motions.Clip("idle", 4, loop: true).Lively(("idle", 1));
            c.Alive(Spin(40, 4), default, () => c.Rays(0, 0, 100, Gold.Tint, 18));
            c.Ring(Ellipse(0, -92, 18, 13), Metal(Gold), 6);
            c.Solid(Box(0, -78, 22, 18, 4), Metal(Gold));
            c.Solid(Circle(0, 0, 74), Metal(Gold).Flat(9));
            c.Plate(Circle(0, 0, 60), Navy, Style);
            // The beads run at radius 69, in the gold left showing between the plate's edge at 60
            // and the disc's at 74.
            c.Beads(Circle(0, 0, 69), 2.6, Sky, 30);
            c.At(0, 68, () => c.WordBand(Typeface.Shout.Write("당첨금 배수", 17), Ruby, Style), 0.92);
        });
        Moving("multiplier-heart", 200, 190, c =>
        {
            c.Motions.Clip("idle", 4, loop: true).Lively(("idle", 1));
            c.Alive(Spin(40, 4), default, () => c.Rays(0, 0, 94, Gold.Tint, 18));
            c.Plate(Heart(0, 6, 76), Crimson.Shifted(-0.12), Style);
            c.At(0, -58, () => c.Crown(Metal(Gold), Ruby), 1.2);
        });
        Plaque("option", 156, 62, Violet);
        Plaque("bet", 280, 64, Crimson.Shifted(-0.1));
        Moving("rose", 110, 110, c =>
        {
            // Scale starts at 0, so the rose is unseen at first. It overshoots to 1.6 halfway and
            // settles at 1 just as its turn reaches 0.
            c.Motions.Clip("bloom", 0.8).Key("bloom", "rose", "scale", "0:0 0.4:1.6 0.8:1").Key("bloom", "rose", "turn", "0:120 0.8:0");
            c.Layer("rose", default, () =>
            {
                c.Halo(0, 0, 52, Gold.Mid);
                c.At(0, 0, () => Rose(c, Gold), 1.1);
            });
        });
    }

    private void DrawCards()
    {
        Moving("card", 190, 210, CardBack);
        foreach (var (name, ramp) in new[] { ("card-pay", Jade), ("card-multiplier", Violet), ("card-lose", Coal) })
            Still(name, 132, 164, c =>
            {
                c.Shadow(Card, 4);
                // Coal doubles as the mark of the losing card: it alone gets a dark face and a
                // crimson line, and goes without the band at the foot.
                c.Solid(Card, Matte(ramp == Coal ? Coal : Ivory).Flat(3)).Inside(() =>
                {
                    c.Patterned(Card, Patterns.Harlequin, ramp.Mid.Alpha(0.14), 0.6);
                    // The band reaches y 73 while the card ends at 71. Drawing it inside the card
                    // trims it to the rounded corners.
                    if (ramp != Coal) c.Fill(Box(0, 54, 112, 38), Down(ramp.Deep, ramp.Ink));
                });
                c.Line(Card.Grow(-3), ramp == Coal ? Crimson.Mid : Gold.Deep, 2.2);
            });
        Still("card-table", 780, 560, c =>
        {
            var cloth = Box(0, 0, 672, 470, 18);
            c.Shadow(cloth.Grow(10), 12, 0.7);
            c.Field(cloth, Ivy.Shifted(-0.34), Patterns.Harlequin);
            // Five columns by three rows round the middle: place 0 falls at (-256, -150), place 7
            // at the origin and place 14 at (256, 150).
            var places = Enumerable.Range(0, 15).Select(place => new Point((place % 5 - 2) * 128, (place / 5 - 1) * 150)).ToArray();
            // The shape is shrunk once and its Move is then called with each centre, which gives
            // fifteen hollows of 104 by 134, a little smaller than the cards.
            c.Fill(All(places.Select(Card.Grow(-4).Move)), Colour.Night.Alpha(0.3));
            c.Line(All(places.Select(at => Heart(at.X, at.Y, 20))), Ivy.Tint.Alpha(0.2), 2);
            c.Ring(cloth, Porcelain, 12);
            c.Line(Dots(cloth.Along(150).Select(on => on.At)), Crimson.Mid, 4);
            c.Corners(cloth, 4, () =>
            {
                c.Vine(Curve("0,0 -6,40 0,80 -6,130"), 19, Ivy);
                c.At(0, 0, () => Rose(c, Ruby, leaves: false));
            });
        });
        Moving("card-end", 520, 520, c =>
        {
            // The gust spins up to full size by 0.9 and has faded by 1.8. The book layer jumps to
            // 1.3, settles at 1.16 and is gone by 1.9, well before the clip's 4 are over.
            c.Motions.Clip("play", 4).Key("play", "gust", "scale", "0:0.1 0.9:1.5").Key("play", "gust", "turn", "0:0 1.8:-260")
                .Key("play", "gust", "alpha", "0:0 0.2:1 1.2:1 1.8:0")
                .Key("play", "book", "scale", "0:0.62 0.5:1.3 0.62:1.1 0.8:1.16").Key("play", "book", "alpha", "0:0 0.2:1 1.6:1 1.9:0");
            c.Layer("gust", default, () =>
            {
                c.Fill(Swirl(250), Radial(default, 250, Crimson.Mid, Violet.Deep.At(0.5), Violet.Ink.Alpha(0)));
                c.Around(9, () => c.Fill(Spade(0, -170, 16), Coal.Ink));
            });
            c.Layer("book", default, () => c.Halo(0, 0, 120, Colour.Night));
        });
        Moving("card-jackpot", 720, 620, c =>
        {
            // No keys are set here, since the movement is taken from "slots/show". Each layer's
            // point matches the place where its content is drawn.
            c.Motions.From("slots/show").Lively(("hold", 1));
            c.Layer("rays-1", default, () =>
            {
                c.Halo(0, 0, 306, Gold.Mid);
                c.Rays(0, 0, 306, Gold.Tint);
            });
            c.Layer("badge", (0, -40), () => c.At(0, -40, () => c.Lifted(() => Winged(c, () => RoyalCards(c))), 2.2));
            c.Layer("title", (0, 100), () => c.At(0, 100, () => c.WordBand(Typeface.Poster.Write("PERFECT", 22), Ruby, Style), 3));
        });
    }

    // Each value has a light of its own, which flares as the back turns away.
    private static void CardBack(Canvas c)
    {
        c.Motions.Clip("stop", 2, loop: true).Key("stop", "heart", "scale", "0:1 0.2:1.12 0.4:1 0.6:1.08 0.8:1");
        c.Motions.Clip("off", 0.1).Key("off", "back", "tint", "0:#C4BAD6");
        (string Clip, string Light)[] openings =
        [
            ("open", "#5A4A8A"), ("open_m4", "#6AC8FF"), ("open_m3", "#FFA04A"), ("open_m2", "#4AF0A8"), ("open_m1", "#FF5A5A"),
            ("open_h2", "#FF7AB0"), ("open_scatter", "#8ADCFF"), ("open_wild", "#D08AFF"),
        ];
        // The back swells to 1.14, rocks, then narrows to 0.03 of its width, almost edge-on, while
        // its height returns to 1. The flare is brightest at 0.5, as the back starts to close, and
        // stays at 0.4 when it ends.
        foreach (var (clip, light) in openings)
            c.Motions.Clip(clip, 1).Key(clip, "flare", "show", "0:1").Key(clip, "flare", "tint", "0:" + light)
                .Key(clip, "flare", "alpha", "0:0 0.5:1 1:0.4")
                .Key(clip, "back", "scaleX", "0:1 0.4:1.14 0.6:1.14 1:0.03").Key(clip, "back", "scaleY", "0:1 0.4:1.14 1:1")
                .Key(clip, "back", "turn", "0:0 0.2:-5 0.4:4 0.6:-3 1:5.9")
                .Key(clip, "back", "x", "0.5:0 1:-13.8").Key(clip, "back", "y", "0.4:0 1:35.7");
        // White, so that the tint of each clip gives the glow its colour. It is drawn before the
        // back and is 6 larger, which leaves a rim of light showing.
        c.Layer("flare", default, hidden: true, draw: () => c.Glow(Card.Grow(6), Colour.White, 12));
        c.Layer("back", default, () =>
        {
            c.Shadow(Card, 4);
            c.Solid(Card, Porcelain.Flat(3));
            c.Field(Card.Grow(-7), Crimson.Shifted(-0.08));
            c.Inside(Card.Grow(-7), () => c.Patterned(Card, Patterns.Harlequin, Crimson.Ink.Alpha(0.4), 0.62));
            c.Line(Card.Grow(-11), Gold.Mid, 1.4);
            c.Solid(Plates.Baroque.Scale(0.46, 0.6), Porcelain.Flat(4));
            c.Line(Plates.Baroque.Scale(0.39, 0.52), Gold.Deep, 1.2);
            // Nested in the back, so the heart beats by itself in "stop" yet folds away with the
            // card in an opening.
            c.Layer("heart", default, () =>
            {
                c.Solid(Heart(0, 1, 22), Metal(Gold));
                c.Fill(Circle(0, -3, 4.6) + Polygon("0,-4 4.4,11 -4.4,11"), Gold.Ink);
            });
        });
    }

    private void DrawShows()
    {
        var face = new PopupFace(Violet, Ruby, c => c.At(0, -6, () => CatHead(c)), c => c.At(0, 20, () => Teacup(c), 1.4));
        // The with expression works on a copy, so the crest and side changed here leave the face
        // as it was for "free-total".
        Popup("free-extra", "추가 프리스핀", face with { Crest = Pointer, Side = null }, wellWidth: 184);
        Popup("free-total", "총 당첨금", face, onPanel: c => c.Layer("lights", (0, 4), hidden: true, draw: () =>
        {
            c.Neon(Box(0, 4, 380, 122, 22), Gold, 4);
            Bulbs(c, Box(0, 14, 552, 306, 26).Along(36).Select(on => on.At));
        }));
        Transition("transition", 2.6, c =>
        {
            c.Veil(Violet);
            c.Layer("hole", default, () => c.Fill(Swirl(440), Radial(default, 440, Teal.Tint, Pink.Mid.At(0.4), Violet.Deep.Alpha(0))));
            // The turn runs evenly over the whole 2.6 of the transition, but the hole is
            // transparent by 2.5. A change of length means changing these times too.
            c.Motions.Key(Curtains.Play, "hole", "ease", "linear").Key(Curtains.Play, "hole", "turn", "0:0 2.6:420")
                .Key(Curtains.Play, "hole", "scale", "0:0.2 0.8:1.7 2.6:2.4").Key(Curtains.Play, "hole", "alpha", "0:0 0.4:1 1.9:1 2.5:0");
            c.Swarm(10, -90, 160, index => c.At(0, 0, () => Rose(c, index % 2 == 0 ? Ruby : Snow, leaves: false), 1.4));
            c.Emblem(Sky, () => Watch(c));
        });
        Transition("transition-bonus", 2.6, c =>
        {
            c.Doors(() =>
            {
                // One leaf spans x 0 to 720, so its inner edge lies on the middle line.
                var leaf = Box(360, 0, 720, 680, 30);
                c.Fill(leaf, China.Mid);
                c.Field(leaf.Grow(-24), Crimson.Shifted(-0.12));
                c.Inside(leaf.Grow(-24), () => c.Patterned(leaf, Patterns.Harlequin, Crimson.Ink.Alpha(0.4), 3.4));
                c.Line(leaf.Grow(-42), Gold.Mid, 5);
            });
            (Ramp Ink, Shape Suit)[] suits = [(Crimson, Heart(0, 0, 18)), (Coal, Spade(0, 0, 17))];
            c.Swarm(14, 70, 240, index => PlayingCard(c, suits[index % 2].Ink, suits[index % 2].Suit));
            c.Emblem(Gold, () => c.At(0, 20, () => RoyalCards(c)));
        });
    }
}
