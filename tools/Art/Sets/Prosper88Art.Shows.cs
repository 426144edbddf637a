/*
 * Draws what announces a win or a bonus: badges, the multiplier's meter, caps, numbered coins,
 * firecrackers, popups and the gate between scenes. DrawShows registers each under its name with a
 * size and a drawing method; Idle adds a looping clip for those that only need to rest. The longer
 * shows set their own clips, and their keys reach a layer through its name, so a name has to agree
 * in both places. Popups share one face and replace only the crest, unless their colours differ
 * too.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>The multipliers, the firecrackers and the popups.</content>
public sealed partial class Prosper88Art
{
    /// <summary>
    /// Firecrackers bases both spacing and timing on this. Nine pairs end at y = 142 on a string
    /// that reaches 180, and the last bang is over at 1.32 + 0.36 = 1.68, within the 1.7 of the
    /// "bomb" clip. One more pair would overrun that clip.
    /// </summary>
    private const int CrackerPairs = 9;

    private void DrawShows()
    {
        Still("badge", 84, 84, Badge);
        Plaque("limit", 92, 20, Lacquer.Shifted(-0.1));
        Still("jackpot-coin", 150, 150, c => c.At(0, 0, () => Cash(c), 2.3));
        Idle("meter", 250, 100, Meter);
        Idle("max-88", 260, 130, c => Cap(c, "88x", Crimson));
        Idle("max-888", 260, 130, c => Cap(c, "888x", Violet));
        Idle("offer-royal", 170, 170, c => NumberCoin(c, "88", Crimson));
        Idle("offer-super", 170, 170, c => NumberCoin(c, "888", Pink));
        Moving("firecrackers", 170, 470, Firecrackers);
        Moving("double-fortune", 560, 400, DoubleFortune);
        Transition("transition", 2.4, Gate);

        // The common face; the popups below copy it using "with" and swap the crest. The super one
        // is built afresh, because its two ramps change as well.
        var face = new PopupFace(Lacquer, Crimson, c => Coarsely(c, () => c.At(0, 6, () => Ingot(c))), Heap);
        Popup("free-start", "로열 프리스핀", face with { Crest = c => Coarsely(c, () => NumberCoin(c, "88", Crimson), -14) }, 184);
        Popup("free-start-super", "슈퍼 로열 프리스핀",
            new(Violet, Pink, c => Coarsely(c, () => NumberCoin(c, "888", Pink), -14), Heap), 184);
        Popup("free-extra", "추가 프리스핀", face with { Crest = c => Coarsely(c, () => c.At(0, 8, () => Envelope(c), 0.86)) }, 184);
        Popup("free-total", "총 당첨금", face with { Crest = c => Coarsely(c, () => c.At(0, 30, () => Cat(c), 0.78)) });
    }

    private static void Coarsely(Canvas c, Action draw, double y = 0)
    {
        // Sets the value outright, unlike the creatures, which only raise it, and leaves it set
        // for whatever is drawn next on this canvas.
        c.Finest = 0.7;
        c.At(0, y, draw);
    }

    private static void Heap(Canvas c)
    {
        c.Heap(Ellipse(0, 40, 52, 14), 13, Piece.Coin);
        c.At(0, 4, () => Ingot(c), 0.8, -8);
    }

    private void Idle(string name, double width, double height, Action<Canvas> draw) => Moving(name, width, height, c =>
    {
        c.Finest = 0.4;
        // The clip is made before the drawing is called, so motions added by the drawing find
        // "idle" already there.
        c.Motions.Clip("idle", 3, loop: true).Lively(("idle", 0.4));
        draw(c);
    });

    private static void Badge(Canvas c)
    {
        // The eight lobes reach 30 + 9 = 39 from the middle, which leaves 3 for the shadow inside
        // the 84 wide still.
        var rosette = Circle(0, 0, 34) + Circle(0, -30, 9).Around(8);
        c.Shadow(rosette, 3);
        c.Solid(rosette, Gilt.Flat(3));
        c.Solid(Circle(0, 0, 33), Enamel.Flat(4) with { Ramp = Lacquer.Shifted(-0.12), Shine = 0 });
    }

    /// <summary>
    /// A tall box and a wide one joined, 176 by 62 in all. Meter sets its gems at x = 88, on the
    /// ends of the wide one, and Cap grows the same outline for its glow and rim.
    /// </summary>
    private static Shape Board => Box(0, 0, 150, 62, 14) + Box(0, 0, 176, 38, 19);

    private static void Meter(Canvas c)
    {
        c.Shadow(Board, 5);
        c.Field(Board, Lacquer.Shifted(-0.34), CoinLattice);
        c.Ring(Board, Gilt, 6);
        c.Both(() => c.Gem(Regular(88, 0, 9, 4), Teal, Gilt));
        c.Alive(Flicker(1, 1.5), (-66, -30), () => c.Glint(-66, -30, 10));
        // For the pay table; over the reels the game writes its own number.
        c.Layer("sample", default, () => c.Word(Typeface.Slab.Write("3x", 36), Gold));
    }

    private static void Cap(Canvas c, string number, Ramp ramp)
    {
        c.Alive(Flicker(1, 0.75), default, () => c.Glow(Board.Grow(4), Gold.Mid, 7));
        // The flames stand along the upper edge and come before the board, which covers their
        // feet.
        foreach (var (at, _) in Segment((-84, -22), (84, -22)).Along(7)) c.Flame(at.X, at.Y - 6, 26, Fire);
        c.Solid(Board.Grow(5), Gilt.Flat(6));
        // Fit holds both "88x" and "888x" to the same space, so the longer number does not run
        // over the rim.
        c.Lettering(Typeface.Slab.Write(number, 38).Fit(150, 44).Move(0, -5), Gloss(ramp).Flat(3), null, 4);
        c.Solid(Box(0, 32, 76, 22, 8), Gloss(ramp.Shifted(-0.15)).Flat(3));
        c.Word(Typeface.Slab.Write("MAX", 14).Move(0, 32), Gold, ramp.Ink);
    }

    /// <summary>A string that hangs at rest, trembles on its fuse, goes off from its foot to its head, and is hung anew.</summary>
    private static void Firecrackers(Canvas c)
    {
        c.Finest = 0.5;
        var motions = c.Motions.Clip("idle", 4, loop: true).Clip("fuse", 0.3, loop: true).Clip("bomb", 1.7).Clip("burnt", 1, loop: true)
            .Clip("appear", 0.7);
        // In "bomb" the string jerks from side to side, -2.5 on even steps and 2.5 on odd ones,
        // and the factor (1 - share) lets the swing die down towards the end.
        motions.Key("idle", "string", "turn", "0:0 1:1.2 3:-1.2 4:0").Key("fuse", "string", "turn", "0:0 0.08:1 0.22:-1 0.3:0")
            .Key("bomb", "string", "turn", Steps(18).Select((share, index) => (share * 1.7, (1 - share) * (index % 2 * 5 - 2.5))))
            .Key("fuse", "spark", "show", "0:1").Key("fuse", "spark", "scale", "0:0.7 0.15:1.3 0.3:0.7");
        c.Layer("string", (0, -190), () =>
        {
            c.Line(Segment((0, -205), (0, 180)), Gold.Deep, 3);
            // Counts down, so the lowest pair is drawn first and each higher pair overlaps the one
            // beneath it.
            for (var pair = CrackerPairs - 1; pair >= 0; pair--)
            {
                var name = $"pair-{pair}";
                var y = -122 + pair * 33;
                // The foot goes off first: pair 8 at 0, pair 7 at 0.165, and pair 0 at 1.32.
                var moment = (CrackerPairs - 1 - pair) * 0.165;
                c.Layer(name, (0, y - 14), () => c.Both(() => c.At(16, y, () => Cracker(c), 1.05, -48)));
                // A pair vanishes 0.03 after its bang begins, hidden by the burst, and "burnt"
                // keeps it away. In "appear" the pairs pop in from the top, 0.05 apart; the last
                // settles at 0.28 + 8 * 0.05 = 0.68, inside the clip's 0.7. The extra 0.01 keeps
                // the first pair's opening keys from falling on the same time.
                motions.Key("bomb", name, "show", (0, 1), (moment + 0.03, 0)).Key("burnt", name, "show", "0:0")
                    .Key("appear", name, "scale", (0, 0), (0.01 + pair * 0.05, 0), (0.16 + pair * 0.05, 1.2), (0.28 + pair * 0.05, 1));
                Bang(c, $"bang-{pair}", (pair % 2 * 24 - 12, y), moment);
            }
            // Hidden by default; the "fuse" clip is what shows it, at the foot of the string.
            c.Layer("spark", (0, 182), () => c.Glint(0, 182, 26), hidden: true);
            c.Solid(Regular(0, -168, 30, 4).Rounded(3), Enamel.Flat(4));
            c.Line(Regular(0, -168, 24, 4), Gold.Mid, 2);
            c.Word(Typeface.Slab.Write("x2", 15).Move(0, -168), Gold);
        });
    }

    private static void Bang(Canvas c, string name, Point at, double moment)
    {
        c.Layer(name, at, hidden: true, draw: () =>
        {
            c.Halo(at.X, at.Y, 70, Fire.Mid);
            // The star is turned at the origin and only then moved, so the random turn changes its
            // tilt and not its place.
            c.Fill(Star(0, 0, 52, 18, 9).Turn(c.Dice.Within(20)).Move(at), Outward(Colour.White, Fire.Tint.At(0.4), Fire.Deep));
            c.Fill(All(Steps(9).Select(share => Box(0, 0, 9, 5).Turn(share * 900).Move(at + Point.Polar(share * 320, 60)))),
                Crimson.At(0.66));
        });
        // The first key lies just before 0 because the lowest pair's moment is 0, and the hidden
        // and shown states need different times.
        c.Motions.Key("bomb", name, "show", (-0.01, 0), (moment, 1), (moment + 0.36, 0))
            .Key("bomb", name, "scale", (moment, 0.3), (moment + 0.1, 1.1), (moment + 0.36, 1.4))
            .Key("bomb", name, "alpha", (moment + 0.1, 1), (moment + 0.36, 0));
    }

    private void DoubleFortune(Canvas c)
    {
        c.Finest = 0.7;
        // The movement is taken from "slots/show", and this method sets no keys of its own. Layers
        // are found by name, so do not rename the ones below on their own.
        c.Motions.From("slots/show").Clip("idle", 1);
        c.Layer("rays-1", default, () =>
        {
            c.Halo(0, 0, 200, Fire.Deep);
            c.Rays(0, 0, 200, Gold.Tint.Alpha(0.8));
        });
        foreach (var side in new[] { -1, 1 })
            c.Layer(side < 0 ? "wing-left" : "wing-right", (60 * side, 40), () =>
            {
                // Each cracker points outward along its own radius: on the right, 70 gives the
                // direction -20 degrees and a tilt of 70. Multiplying by the side mirrors both for
                // the left wing.
                foreach (var turn in new[] { 70, 42 })
                    c.At(new Point(40 * side, 30) + Point.Polar(turn * side - 90, 120), () => Cracker(c, true), 2.5, turn * side);
            });
        c.Layer("badge", (0, -40), () => c.At(0, -40, () => NumberCoin(c, "x2", Crimson), 1.7));
        c.Layer("ribbon", (0, 100), () =>
            c.At(0, 100, () => c.WordBand(Typeface.Slab.Write("DOUBLE FORTUNE", 20).Scale(0.8, 1), Crimson, Style), 3));
    }

    /// <summary>The gate of the treasury slams shut in a flash, and opens on the night.</summary>
    private static void Gate(Canvas c)
    {
        c.Finest = 1;
        foreach (var side in new[] { -1, 1 })
        {
            var door = c.FreeName("door");
            c.Layer(door, default, () => c.Apart(() => c.At(0, 0, () =>
            {
                // Covers x from 0 to 720, the right half; the left door is the same drawing
                // flipped. The gold strip later in this block lies along the seam at x = 0.
                var leaf = Box(360, 0, 720, 660);
                c.Fill(leaf, Across(Lacquer.Mid, Lacquer.Deep));
                c.Inside(leaf, () => c.Patterned(leaf, CoinLattice, Gold.Mid.Alpha(0.12), 4));
                foreach (var at in Rows(Box(470, 0, 400, 520), 144, 144)) c.Bead(at, 17, Gold);
                c.Fill(Box(12, 0, 24, 660), Across(Gold.Deep, Gold.Tint, Gold.Deep));
            }, flip: side < 0)));
            // The door stands shut until 1.6 and is gone at 2.4, the full length of the
            // transition. Moving 780 takes its 720 clear of the view with 60 to spare.
            c.Motions.Key(Curtains.Play, door, "x", (1.6, 0), (2.4, 780 * side));
        }
        c.Emblem(Gold, () =>
        {
            c.Plate(Plates.Octagon.Scale(1.25), Navy, new() { Pattern = CoinLattice });
            c.At(0, 6, () => DragonHead(c));
        }, 2.4);
        c.Swarm(12, 90, 120, _ => c.LooseCoin(default, 26));
        // Drawn last, over doors and emblem. It is opaque at 0 and gone by 0.45, so it covers the
        // moment the shut gate appears.
        c.Layer("flash", default, () => c.Fill(Box(0, 0, 1440, 660), Radial(default, 720, Gold.Tint, Fire.Mid, Fire.Deep)));
        c.Motions.Key(Curtains.Play, "flash", "alpha", "0:1 0.45:0");
    }
}
