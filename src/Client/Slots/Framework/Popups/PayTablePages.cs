/*
 * Turns a machine's theme record into pay table pages, built as plain nodes. Build joins the
 * groups in a fixed order: pays, guide, jackpots, offers, then the ways to win. Each group cuts
 * its entries into page-sized parts, has Cells lay them out with a drawing method for the single
 * entry, and wraps the result with Page. Most groups can be overridden by a theme, as can Art,
 * through which symbols are drawn on several of the pages. Offers take their picture and
 * description from the machine's buy popup, so that must exist before Build is called.
 */
using System.Globalization;
using System.Numerics;
using Client.Ui;

namespace Client.Slots;

/// <summary>Draws the pages of a machine's pay table from its record. Each page carries its title as its name.</summary>
/// <remarks>
/// What the record's guide lists is explained by the text slot_rule_THEME_ENTRY; its first line is the title. Numbers are quoted from the
/// record, see <see cref="SlotTheme.Quote"/>.
/// </remarks>
public class PayTablePages(SlotMachine machine)
{
    /// <summary>
    /// Upper limits for one page; the smaller limit for lines applies when the window has more than
    /// four rows, because each drawing is then taller.
    /// </summary>
    private const int PaysOnPage = 8, GuideOnPage = 3, LinesOnPage = 25, TallLinesOnPage = 20;

    private static readonly Color Empty = Color.Hex("#2A3678");
    /// <summary>
    /// These must match the symbol names in the theme record exactly, or a letter is grouped with
    /// the pictures.
    /// </summary>
    private static readonly string[] Letters = ["nine", "ten", "jack", "queen", "king", "ace"];

    private readonly SlotTheme theme = machine.Theme;

    protected SlotMachine Machine => machine;

    /// <summary>
    /// The spread runs all the iterators at once, so every node of every page exists when this
    /// returns. A group without entries adds no page.
    /// </summary>
    public virtual IEnumerable<Node> Build() => [.. PayPages(), .. GuidePages(), .. JackpotPages(), .. OfferPages(), .. WinPages()];

    /// <summary>What each symbol pays, the best first; equals in the order of the record.</summary>
    protected virtual IEnumerable<Node> PayPages()
    {
        // The sort is stable, which keeps equal symbols in record order. Max throws on an empty
        // table, so every symbol here needs at least one step. Wilds are left out because Explain
        // quotes their own pays.
        var pays = theme.Pays.Where(entry => !theme.Wilds.ContainsKey(entry.Key))
            .OrderByDescending(entry => entry.Value.Values.Max()).ToList();
        var note = theme.Kind == SlotKind.Lines ? "slot_page_pays_note" : "slot_page_jackpots_note";
        // Where one page is not enough, pictures and letters part; more of one kind are spread evenly.
        foreach (var kind in pays.GroupBy(pay => pays.Count > PaysOnPage && Letters.Contains(theme.Symbols[pay.Key])))
        {
            // Both divisions round up. Ten pictures need (10 + 7) / 8 = 2 pages, and chunks of (10
            // + 1) / 2 = 5 give five and five instead of eight and two. With eight pays or fewer
            // in all, the grouping key is false throughout and everything stays in one group.
            int count = kind.Count(), pages = (count + PaysOnPage - 1) / PaysOnPage;
            foreach (var part in kind.Chunk((count + pages - 1) / pages))
            {
                // Two rows at most, with the odd entry in the upper one: five entries make three
                // columns of 276, eight make four of 208. The card is drawn 8 narrower than its
                // cell, which leaves the gap.
                var columns = (part.Length + 1) / 2;
                var width = Math.Min(276, 832f / columns);
                var cells = Cells(part, columns, new(width, 168), pay => Pay(pay.Key, pay.Value, width - 8));
                yield return Page("slot_page_pays", cells, note);
            }
        }
    }

    /// <summary>What the record's guide explains.</summary>
    protected virtual IEnumerable<Node> GuidePages() => theme.Guide.Chunk(GuideOnPage).Select(part =>
        Page("slot_page_guide", Cells(part, GuideOnPage, new(280, 340), entry => Explain(entry.Key, entry.Value))));

    protected virtual IEnumerable<Node> JackpotPages()
    {
        if (theme.Jackpots.Count == 0) yield break;
        // The rows share a height of 320. Four jackpots get 80 each, just enough for plates 74
        // high; more than four would overlap.
        var cell = new Vector2(520, 320f / theme.Jackpots.Count);
        var rows = Cells([.. theme.Jackpots.Index()], 1, cell, row => Jackpot(row.Index, row.Item.Key, row.Item.Value));
        yield return Page("slot_page_jackpots", rows, "slot_page_jackpots_note");
    }

    /// <summary>How symbols must lie to win: the pay lines, or a window that wins beside one that doesn't.</summary>
    protected virtual IEnumerable<Node> WinPages()
    {
        if (theme.Kind != SlotKind.Lines)
        {
            // One key does three jobs: title, stem of the note's key, and stem of the captions
            // that Example looks up.
            var page = theme.Kind == SlotKind.Ways ? "slot_page_ways" : "slot_page_anywhere";
            yield return Page(page, Cells([true, false], 2, new(420, 330), wins => Example(page, wins)), page + "_note");
        }
        foreach (var part in theme.Lines.Index().Chunk(theme.Rows > 4 ? TallLinesOnPage : LinesOnPage))
        {
            var columns = part.Length > 10 ? 5 : 3;
            var cell = new Vector2(840f / columns, 335f / ((part.Length + columns - 1) / columns));
            // The square is limited by the column count and by the cell's height less a gap of 8.
            // For 25 lines on 3 rows the cell is 67 high, 59 / 3 is about 19.7, and 14 wins; for
            // 20 lines on 6 rows, 75.75 / 6 gives about 12.6.
            var size = Math.Min(columns == 5 ? 14 : 22, (cell.Y - 8) / theme.Rows);
            yield return Page("slot_page_lines", Cells(part, columns, cell, line => Line(line.Index, line.Item, size)),
                "slot_page_lines_note");
        }
    }

    /// <summary>A page, by the keys of its title and of the note at its foot. Its field is 860 by 350.</summary>
    protected static Node Page(string title, Node content, string? note = null)
    {
        var page = new Node(LocalizingManager.GetStr(title)) { Children = { content } };
        if (note != null) page.Add(new Label(LocalizingManager.GetStr(note)) { FontSize = 14, Color = Ink.Hint, Y = -186 });
        return page;
    }

    /// <summary>Fills rows from the upper left; the last row stands in the middle.</summary>
    protected static Node Cells<T>(IReadOnlyList<T> entries, int columns, Vector2 cell, Func<T, Node> draw)
    {
        var cells = new Node("cells");
        var rows = (entries.Count + columns - 1) / columns;
        for (var i = 0; i < entries.Count; i++)
        {
            // The integer division finds the first index of the row, and what remains from there
            // is the row's length. With five entries in three columns, index 3 starts a row of
            // two, so it stands half a cell left of the middle and half a cell below it.
            var inRow = Math.Min(columns, entries.Count - i / columns * columns);
            var node = cells.Add(draw(entries[i]));
            node.Position = new((i % columns - (inRow - 1) / 2f) * cell.X, ((rows - 1) / 2f - i / columns) * cell.Y);
        }
        return cells;
    }

    /// <summary>A figure of the machine, as large as there is room.</summary>
    protected virtual Node Art(string symbol, Vector2 room)
    {
        var figure = new Figure($"slots/{machine.Entry.Theme}/{symbol}") { PlaysWhenShown = "idle" };
        // Sizes below one are raised to one, so an empty figure cannot cause a division by zero.
        // Taking the smaller ratio afterwards keeps the proportions.
        var scale = room / Vector2.Max(figure.Size, Vector2.One);
        figure.Scale = new(Math.Min(scale.X, scale.Y));
        // A coin is never without an amount.
        if (figure.Layer("value") is not Sprite { Picture.Length: 0 } value) return figure;
        // Reached only if the layer "value" is a sprite with no picture of its own. The amount is
        // a fixed sample, not taken from the record.
        value.Add(new Label(SlotStringUtil.GetLastSize(100_000, 22, true))
        {
            FontSize = 28, Weight = Weight.Black, Gradient = Ink.Money, Outline = Color.Hex("#3E040A"), OutlineWidth = 0.13f,
            LineSpacing = 0.76f,
        });
        return figure;
    }

    private IEnumerable<Node> OfferPages()
    {
        // A cell is 340 high and the field 350, so there is room for one row, which means two
        // offers.
        if (theme.Offers.Length > 0) yield return Page("slot_buy", Cells(theme.Offers, 2, new(420, 340), Offer), "slot_page_offers_note");
    }

    private Node Offer(SlotOffer offer)
    {
        var shop = machine.Popups.BuyFeature;
        string name = LocalizingManager.GetStr(offer.Text), price = LocalizingManager.GetStr("slot_page_offers_price", offer.Price);
        return new Node(offer.Text)
        {
            Children =
            {
                new Sprite("row") { Size = new(408, 336) },
                new Node { Y = 66, Children = { shop.FeatureArt(offer) } },
                new Label(name) { FontSize = 21, Weight = Weight.ExtraBold, Color = Ramp.Gold.Tint, Y = -46 },
                new Label(shop.Purchase.About(offer)) { FontSize = 17, Size = new(376, 26), Fit = true, Y = -80 },
                new WinAmount("price", 28, new(376, 40)) { Text = price, Y = -124 },
            },
        };
    }

    private Node Pay(int symbol, Dictionary<int, int> steps, float width)
    {
        // Ranges of counts need more room beside it.
        var ranges = theme.Kind == SlotKind.Anywhere;
        var art = Art(theme.Symbols[symbol], new(width * (ranges ? 0.54f : 0.63f), 140));
        art.X = width * (ranges ? -0.25f : -0.21f);
        var cell = new Node(theme.Symbols[symbol]) { Children = { new Sprite("row") { Size = new(width, 160) }, art } };
        // Steps stand 30 apart around the middle: three of them lie at 30, 0 and -30.
        float y = (steps.Count - 1) * 15;
        // Holds the next larger count while the loop goes down from the largest, with 0 meaning
        // there is none. Where symbols pay anywhere, steps of 8, 10 and 12 read "12+", "10-11" and
        // "8-9".
        var above = 0;
        foreach (var (count, pay) in steps.OrderByDescending(step => step.Key))
        {
            cell.Add(new Label(Counts(count, above))
            {
                FontSize = 17, Color = Ink.Second, Position = new(width * (ranges ? 0.1f : 0.13f), y), Size = new(36, 24), Fit = true,
            });
            // Except on line machines, Worth divides by the line count to quote total bets: 50 on
            // 20 lines shows as 2.5.
            cell.Add(new Label(Worth(pay))
            {
                FontSize = 23, Weight = Weight.ExtraBold, Gradient = Ink.Money, Align = Align.Right, Pivot = new(1, 0.5f),
                Position = new(width / 2 - 12, y), Size = new(width * 0.23f, 30), Fit = true,
            });
            y -= 30;
            above = count;
        }
        return cell;
    }

    // Where symbols pay by their number, a step holds up to the next one.
    private string Counts(int least, int nextStep) =>
        theme.Kind != SlotKind.Anywhere || nextStep == least + 1 ? $"{least}" : nextStep == 0 ? $"{least}+" : $"{least}-{nextStep - 1}";

    // A player without lines knows only his total bet.
    private string Worth(int lineBets) => theme.Kind == SlotKind.Lines
        ? SlotStringUtil.GetComma(lineBets)
        : (lineBets / (double)theme.LineCount).ToString("#,0.###", CultureInfo.InvariantCulture);

    // The best symbol in a small window. Ways break at the first reel without it; anywhere only the number counts.
    private Node Example(string page, bool wins)
    {
        // Wilds and the scatter are passed over, and at least one other paying symbol must remain,
        // or MaxBy throws.
        var (symbol, steps) = theme.Pays
            .Where(entry => !theme.Wilds.ContainsKey(entry.Key) && entry.Key != machine.ClientData.Base.scatterId)
            .MaxBy(entry => entry.Value.Values.Max());
        int reels = theme.Reels[GAME_TYPE_BASE].Length, rows = Math.Min(theme.Rows, 5), least = steps.Keys.Min();
        // Places run along the rows from the upper left, the same order in which Cells sets them
        // out, so a Cell holds reel and row as they appear on screen.
        var all = Enumerable.Range(0, reels * rows).Select(place => new Cell(place % reels, place / reels)).ToList();
        // Steps of seven scatter the symbols, and hit different cells as long as the cell count is
        // no multiple of seven: on 6 by 5 the places are 0, 7, 14, 21, 28, 5 and so on. For ways,
        // the losing window moves both symbols of the second reel to the fifth, which breaks the
        // chain after the first.
        HashSet<Cell> shown = theme.Kind == SlotKind.Anywhere
            ? [.. Enumerable.Range(0, wins ? least : least - 1).Select(place => all[place * 7 % all.Count])]
            : [new(0, 1), new(wins ? 1 : 4, 0), new(wins ? 1 : 4, rows - 1), new(2, 1), new(3, 0)];
        var cell = new Vector2(Math.Min(360f / reels, 250f / rows));
        var window = Cells(all, reels, cell, at =>
        {
            // In the losing window the symbols are drawn too, but their fields stay dark.
            var lit = wins && shown.Contains(at);
            var field = new Sprite(Pictures.White) { Size = cell - new Vector2(3), Tint = lit ? Ramp.Gold.Mid : Empty };
            return new Node { Children = { field, shown.Contains(at) ? Art(theme.Symbols[symbol], cell * 1.12f) : new Node() } };
        });
        window.Y = 26;
        var caption = new Label(LocalizingManager.GetStr(page + (wins ? "_wins" : "_loses"), least, least - 1))
        {
            FontSize = 18, Weight = Weight.Bold, Color = wins ? Ramp.Gold.Tint : Ink.Second, Y = -132,
        };
        return new Node(wins ? "wins" : "loses") { Children = { new Sprite("row") { Size = new(404, 330) }, window, caption } };
    }

    private Node Explain(string entry, string symbol)
    {
        // Only the first line break splits, so later ones stay in the body. A text without any
        // break appears both as title and as body.
        var text = theme.Quote(LocalizingManager.GetStr($"slot_rule_{machine.Entry.Theme}_{entry}")).Split('\n', 2);
        var art = Art(symbol, new(240, 176));
        art.Y = 74;
        // Wilds are not on the page of the pays, but some pay by themselves.
        var pays = entry == "wild" ? theme.Pays.GetValueOrDefault(theme.Wilds.Keys.First()) : null;
        // For entries other than "wild", and for a wild without pays, this is empty and the label
        // below shows nothing.
        var own = (pays ?? []).OrderBy(step => step.Key)
            .Select(step => LocalizingManager.GetStr("slot_wild_pay", step.Key, Worth(step.Value)));
        return new Node(entry)
        {
            Children =
            {
                new Sprite("row") { Size = new(268, 336) },
                art,
                new Label(text[0])
                {
                    FontSize = 21, Weight = Weight.ExtraBold, Color = Ramp.Gold.Tint, Y = -26, Size = new(240, 30), Fit = true,
                },
                new Label(text[^1]) { FontSize = 16, Wrap = true, Size = new(236, 112), AlignY = AlignY.Top, Fit = true, Y = -104 },
                new Label(string.Join("   ", own)) { FontSize = 17, Weight = Weight.ExtraBold, Y = -146, Size = new(250, 24), Fit = true },
            },
        };
    }

    // The largest comes first and is the widest.
    private static Node Jackpot(int rank, string name, int bets)
    {
        string[] ramps = ["pink", "sky", "jade", "violet"];
        // Each rank is 50 narrower: 520, 470, 420, 370. The colours start again after the fourth.
        float width = 520 - 50 * rank;
        return new Node(name)
        {
            Children =
            {
                new Sprite("plate:" + ramps[rank % ramps.Length]) { Size = new(width, 74) },
                new Label(name)
                {
                    FontSize = 34, Weight = Weight.Display, Shadow = Ramp.Navy.Ink, Pivot = new(0, 0.5f), X = 32 - width / 2,
                },
                new Label("× " + SlotStringUtil.GetComma(bets))
                {
                    FontSize = 34, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Pivot = new(1, 0.5f),
                    X = width / 2 - 32,
                },
            },
        };
    }

    private Node Line(int number, int[] rows, float size)
    {
        // This is the centre of the first square, moved right by 10 to make room for the number.
        // Five reels at size 14 give -28 + 10 = -18, and the number ends one square further left,
        // at -32.
        var left = -(rows.Length - 1) / 2f * size + 10;
        var cell = new Node($"line{number + 1}");
        cell.Add(new Label((number + 1).ToString(CultureInfo.InvariantCulture))
        {
            FontSize = 15, Weight = Weight.Bold, Color = Ink.Second, Pivot = new(1, 0.5f), X = left - size,
        });
        // Row 0 is the top one, and the entry in rows says which square of the reel is gold.
        // Squares are drawn 2 smaller than their step, which leaves the grid lines.
        for (var reel = 0; reel < rows.Length; reel++)
            for (var row = 0; row < theme.Rows; row++)
                cell.Add(new Sprite(Pictures.White)
                {
                    Size = new(size - 2), Position = new(left + reel * size, ((theme.Rows - 1) / 2f - row) * size),
                    Tint = row == rows[reel] ? Ramp.Gold.Mid : Empty,
                });
        return cell;
    }
}
