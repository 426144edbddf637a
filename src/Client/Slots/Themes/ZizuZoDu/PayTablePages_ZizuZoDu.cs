/*
 * Builds four cards of a picture above a text and lays them out two to a page. The numbers in the
 * texts come from the theme's free-spin rules, its lines and the machine's reel count, so they
 * follow the configuration. Two of the pictures are miniature reel windows from one method, which
 * draws the chosen symbol either whole or partly split.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Slots.ZizuZoDu;

/// <summary>Explains the book and its free spins, and shows in small windows how the chosen symbol grows and splits.</summary>
public sealed class PayTablePages_ZizuZoDu(SlotMachine machine) : PayTablePages(machine)
{
    private static readonly Vector2 CellSize = new(62, 58), Card = new(420, 340);

    /// <summary>The reels on which the small windows show the symbol; the first and the last of them split.</summary>
    private static readonly int[] Grown = [0, 2, 3];

    private SlotTheme Theme => Machine.Theme;

    protected override IEnumerable<Node> GuidePages()
    {
        // The theme must have free-spin rules with at least one award and one extra entry, or
        // building the pages throws. The split card states the highest multiplier, one doubling
        // per reel: 1 << 5 = 32 with five reels.
        var rules = Theme.FreeSpins!;
        Node[] cards =
        [
            Explain("book", Art("book", new(240, 200)), string.Join(", ", rules.Pays.Keys), string.Join(", ", rules.Pays.Values)),
            Explain("free_basic", OpenBook(), rules.Award.Values.First(), rules.Extra.Values.First()),
            Explain("expanding", Window(split: false), Theme.Lines.Length),
            Explain("split", Window(split: true), 1 << Machine.BaseReels.Count),
        ];
        return cards.Chunk(2).Select(pair => Page("slot_page_guide", Cells(pair, 2, Card, card => card)));
    }

    private static Node Explain(string entry, Node picture, params object[] values)
    {
        // Only the first line break divides the text, into title and body; later breaks stay in
        // the body. A text without one would appear as both.
        var text = LocalizingManager.GetStr($"slot_rule_ZizuZoDu_{entry}", values).Split('\n', 2);
        picture.Y = 66;
        return new Node(entry)
        {
            Children =
            {
                new Sprite("row") { Size = Card - new Vector2(12, 4) },
                picture,
                new Label(text[0]) { FontSize = 21, Weight = Weight.ExtraBold, Color = Ramp.Gold.Tint, Y = -52 },
                new Label(text[^1]) { FontSize = 16, Wrap = true, Size = new(366, 84), AlignY = AlignY.Top, Fit = true, Y = -116 },
            },
        };
    }

    private Node OpenBook()
    {
        var page = new Figure(Consts_ZizuZoDu.Art + "intro-page");
        page.Layer("face")!.Add(Art(Theme.Symbols[Consts_ZizuZoDu.SYMBOL_HIGH_END], new(330, 330)));
        return new Node { Scale = new(0.39f), Children = { new Figure(Consts_ZizuZoDu.Art + "intro-book"), page } };
    }

    /// <summary>
    /// Places count along the rows, so the remainder by the reel count is the reel: with five
    /// reels, place 7 is reel 2 in the second row.
    /// </summary>
    private Node Window(bool split)
    {
        var reels = Machine.BaseReels.Count;
        var chosen = Theme.Symbols[Consts_ZizuZoDu.SYMBOL_HIGH_END];
        return Cells([.. Enumerable.Range(0, reels * Theme.Rows)], reels, CellSize, place =>
        {
            var reel = place % reels;
            // Two reels split here, hence the picture for 4 (2 × 2). It takes the end of the
            // second row, place 9 of five reels, and must be tested first, or that cell would get
            // a faded symbol.
            if (split && place == 2 * reels - 1) return new Sprite(SlotFreeSpinResultLine_ZizuZoDu.PictureOf(4)) { Scale = new(0.28f) };
            // The formula scatters ids 0 to 6 over the other cells, for example place 6 gives 18 %
            // 7 = 4. The chosen symbol, id 8, therefore cannot turn up among them.
            if (!Grown.Contains(reel))
                return new Node { Alpha = 0.35f, Children = { Art(Theme.Symbols[place * 3 % 7], CellSize * 1.15f) } };
            var cell = new Node { Children = { new Sprite(Consts_ZizuZoDu.Art + "mark") { Size = CellSize * 1.2f } } };
            // Reels 0 and 3 get two halves, one above the other; reel 2 has grown too but stays
            // whole.
            cell.Add(split && (reel == Grown[0] || reel == Grown[^1])
                ? Cells([0, 1], 1, CellSize / 2, _ => Art("half-" + chosen, CellSize * 1.22f))
                : Art(chosen, CellSize * 1.15f));
            return cell;
        });
    }
}
