/*
 * Paints the plates, frames and small marks that surround a figure in its cell, and the pay table
 * pictures built from the same pieces. Cells registers the stills by name, and its plates go
 * through Flag, whose precious switch chooses between a gold ring and a scalloped paper edge.
 * Flag, CellWord, Rosette and Syrup are shared with the larger pictures, so a change to one shows
 * both in play and in the pay table.
 */
using static Work.Art.Kit;

namespace Work.Art.Sets;

/// <content>What stands behind and before a figure in its cell. Plates are stretched between their upper and lower 24 units.</content>
public sealed partial class DodiraDeVozevezArt
{
    private void Cells()
    {
        (string Name, Ramp Field)[] flags =
        [
            ("maracas", Teal.Shifted(-0.14)), ("guitarra", Navy), ("bird", Moss), ("piggy", Sky), ("lizard", Pink), ("donkey", Fire),
        ];
        foreach (var (name, field) in flags) Still("plate-" + name, 120, 120, c => Flag(c, Box(0, 0, 116, 116, 6), field, precious: false));
        foreach (var (name, field) in new[] { ("wild", Violet), ("2", Jade), ("3", Gold), ("scatter", Navy.Shifted(-0.1)) })
            Still("plate-" + name, 120, 120, c => Flag(c, Box(0, 0, 114, 114, 9), field, precious: true));
        Still("plate-low", 120, 120, c =>
        {
            c.Fill(Box(0, 0, 116, 116, 7), Down("#FFFFFF1C", "#FFFFFF06 0.3", "#05031A20"));
            c.Line(Box(0, 0, 115, 115, 7), Down("#FFFFFF30", "#FFFFFF0C"), 1.2);
        });
        Still("lace", 116, 204, c =>
        {
            var sprig = Leaf((0, -2), (0, -15), 7).Around(6) + (Leaf((20, 3), (42, -5), 8) + Circle(48, 4, 2.6)).Both();
            c.Fill(sprig.Move(0, -80).With(sprig.Turn(180).Move(0, 80)), "#FFFFFF38");
        });
        Still("word-wild", 124, 44, c => CellWord(c, "WILD", 94));
        Still("word-scatter", 124, 44, c => CellWord(c, "SCATTER", 108));
        foreach (var times in new[] { 2, 3 }) Still($"times-{times}", 64, 64, c => Rosette(c, times));
        Still("wild-frame", 100, 100, c => c.Neon(Box(0, 0, 80, 80, 9), Gold, 3));
        Still("confetti", 14, 10, c => c.Fill(Polygon("-6,-3 5,-4.5 6,3 -5,4.5"), Across("#FFFFFF", "#D0D0E0")));
        Still("trail", 120, 150, c =>
        {
            foreach (var (x, end) in Points("-44,10 -24,60 0,72 22,40 44,56"))
                c.Fill(Taper($"{x},-72 {x},{end}", 26, 8, 12), Down(Pink.Tint, Pink.Mid.Alpha(0.8), Ruby.Mid.Alpha(0.1)));
        });
    }

    private static void Flag(Canvas c, Shape outline, Ramp field, bool precious)
    {
        c.Line(outline, field.Ink, 2.4);
        c.Fill(outline, Radial((0, -8), 84, field.At(0.72), field.At(0.42).At(0.55), field.At(0.14)));
        c.Inside(outline, () =>
        {
            c.Rays(0, -6, 110, field.Tint.Alpha(precious ? 0.5 : 0.22), 14);
            // This leaves only the clipped callback, not Flag: the border below is still drawn for
            // precious plates, which just go without scallops.
            if (precious) return;
            foreach (var edge in new[] { outline.Top, outline.Bottom })
            {
                // Nine circles of radius 9 stand 14.5 apart, so they overlap into one scalloped
                // strip. The width of 116 is fixed here and matches the box that plain plates pass
                // in. With 2 units of margin the scallops reach 11 units into the picture, within
                // the 24 that are not stretched.
                var places = Steps(9).Select(share => new Point(share * 116 - 58, edge)).ToArray();
                c.Fill(Union(places.Select(at => Circle(at, 9))), field.Tint.Alpha(0.75));
                // The sign of the edge moves the dots inward on both sides, down from the top and
                // up from the bottom, which holds only for an outline centred on y = 0.
                c.Line(Dots(places.Select(at => at + (0, -4.6 * Math.Sign(edge)))), field.Deep, 3);
            }
        });
        if (precious) c.Ring(outline, Metal(Gold), 4.4);
        else c.Line(outline.Grow(-1), Slant(field.Tint, field.Mid, field.Deep), 2.4);
    }

    private static void Rosette(Canvas c, int times)
    {
        var ramp = times == 2 ? Sky : Ruby;
        c.Lifted(() => c.Solid(Star(0, 0, 26, 21, 12), Gloss(ramp.Shifted(-0.08)).Flat(3)), 2);
        c.Word(Typeface.Plump.Write($"x{times}", 24), Snow, ramp.Ink);
    }

    private static void CellWord(Canvas c, string word, double width) =>
        c.Lettering(Typeface.Plump.Write(word, 25, 0.4).Fit(width, 26).Move(0, -3), Gloss(Lemon).Flat(2.4), null, 6.5);

    /// <summary>A special symbol whole, as the pay table shows it.</summary>
    private static void Card(Canvas c, Ramp field, Action figure, string word)
    {
        c.Finest = Rough;
        c.Motions.Clip("idle", 1.4, loop: true).Lively(("idle", 0.6));
        Flag(c, Box(0, 0, 136, 210, 10), field, precious: true);
        c.At(0, -6, figure, 0.92);
        c.At(0, 78, () => CellWord(c, word, 108), 1.12);
    }

    /// <summary>Syrup that hangs from the origin, or flames that stand on it.</summary>
    private static void Hold(Canvas c, Kind kind)
    {
        c.Motions.Clip("idle", 3.2, loop: true).Lively(("idle", 1));
        if (!kind.Burns)
        {
            c.Layer("syrup", default, () => Syrup(c, 120, 34, 9));
            // The keys begin and end at 1 over the clip's full 3.2, so the loop closes without a
            // jump. Scaling from the origin keeps the upper edge in place while the drops lengthen
            // by 22 percent.
            c.Motions.Key("idle", "syrup", "scaleY", "0:1 1.6:1.22 3.2:1");
            return;
        }
        foreach (var (x, height) in Points("-53,48 53,44 -38,26 39,28"))
            c.Alive(Pulse(0.14, c.Dice.Between(0.4, 0.7)), (x, 0), () => c.Flame(x, 0, height, GasFlame));
    }

    /// <summary>A band of syrup along y = 0, with drops that are longest at its ends.</summary>
    private static void Syrup(Canvas c, double width, double longest, int drops)
    {
        var runs = Steps(drops).Select(share =>
        {
            var x = (share - 0.5) * (width - 12);
            // The square is 1 at both ends and 0 in the middle. With a longest of 34, an end drop
            // reaches between 7 + 30.6 * 0.6 = 25.4 and 7 + 30.6 * 1.1 = 40.7, and the middle one
            // only 9 to 10.7.
            var end = 7 + longest * (0.1 + Math.Pow(2 * share - 1, 2) * 0.8) * c.Dice.Between(0.6, 1.1);
            return Taper($"{x},3 {x},{end}", 15, 7, 9.5);
        });
        c.Solid(Union(runs) + Box(0, 2, width, 9, 4), Gloss(Pink));
    }

    private static void Multipliers(Canvas c)
    {
        c.Finest = Rough;
        c.Motions.Clip("idle", 1.4, loop: true);
        c.At(-58, -44, () => Rosette(c, 2), 2);
        c.At(58, -44, () => Rosette(c, 3), 2);
        // The product is plain text, so it has to be changed by hand with the two rosettes above.
        c.Word(Typeface.Plump.Write("= x6", 52).Move(0, 62), Lemon);
    }

    private static void Heights(Canvas c)
    {
        c.Motions.Clip("idle", 1.4, loop: true);
        foreach (var (reel, count) in new[] { 3, 5, 2, 7, 4, 6 }.Index())
        {
            // Whatever its count, a reel fills the same 164 units from y = -104 to 60: four rows
            // are 41 high, drawn as boxes of 37. Papers needs a colour for each of the six reels.
            double x = reel * 48 - 120, height = 164.0 / count;
            c.Fill(All(Enumerable.Range(0, count).Select(row => Box(x, (row + 0.5) * height - 104, 43, height - 4, 5))),
                Down(Papers[reel].Mid, Papers[reel].Deep));
            c.Word(Typeface.Plump.Write($"{count}", 26).Move(x, 88), Snow);
        }
    }

    // Three reels of the free spins, for the pay table.
    private static void Guide(Canvas c, Kind kind)
    {
        c.Finest = Rough;
        c.Motions.Clip("idle", 1.4, loop: true);
        foreach (var (x, count) in Points("-96,3 0,2 96,3"))
        {
            var height = 216 / count;
            for (var row = 0; row < count; row++)
            {
                var cell = Box(x, (row + 0.5) * height - 108, 90, height - 5, 7);
                c.Fill(cell, Navy.At(0.22));
                // With a kind that burns, the marked cell steps down with the reels: x = -96, 0
                // and 96 give rows 0, 1 and 2, so the middle reel's two rows are just enough.
                // Otherwise the top row is marked on each reel. Other cells keep only their plain
                // ground.
                if (row != (kind.Burns ? (int)(x + 96) / 96 : 0)) continue;
                c.Fill(cell, Outward(Violet.Mid, Violet.Deep));
                c.At(cell.Middle, () => Pod(c, Pepper), 1.05, 40);
                if (!kind.Burns) c.At(x, cell.Top, () => Syrup(c, 88, 22, 5));
                c.Line(cell, Gold.Mid, 3);
                if (kind.Burns) c.At(x, cell.Bottom, () => c.Both(() => c.Flame(38, 0, 38, GasFlame)));
                else c.Solid(Polygon("0,-20 18,0 8,0 8,18 -8,18 -8,0 -18,0").Move(x, cell.Bottom + 34), Gloss(Pink).Flat(3));
            }
        }
    }
}
