using System.Globalization;
using System.Numerics;

namespace Client.Slots;

/// <summary>Draws the pages of a machine's pay table from its record. Each page carries its title as its name.</summary>
/// <remarks>What the record's guide lists is explained by the text slot_rule_THEME_ENTRY; its first line is the title.</remarks>
public sealed class PayTablePages(SlotMachine machine)
{
    private const int PaysOnPage = 8, GuideOnPage = 3, LinesOnPage = 25;

    private readonly SlotTheme theme = machine.Theme;

    public IEnumerable<Node> Build()
    {
        var pays = theme.Pays.Where(entry => !theme.Wilds.ContainsKey(entry.Key)).OrderByDescending(entry => entry.Value.Values.Max()).ThenBy(entry => entry.Key).ToList();
        foreach (var part in pays.Chunk(PaysOnPage)) yield return Page("slot_page_pays", Cells(part, Math.Min(4, (part.Length + 1) / 2), new(208, 168), entry => Pay(entry.Key, entry.Value)), "slot_page_pays_note");
        foreach (var part in theme.Guide.Chunk(GuideOnPage)) yield return Page("slot_page_guide", Cells(part, GuideOnPage, new(280, 340), entry => Explain(entry.Key, entry.Value)));
        if (theme.Jackpots.Count > 0) yield return Page("slot_page_jackpots", Cells([.. theme.Jackpots.Index()], 1, new(520, 300f / theme.Jackpots.Count), jackpot => Jackpot(jackpot.Index, jackpot.Item.Key, jackpot.Item.Value)), "slot_page_jackpots_note");
        foreach (var part in theme.Lines.Index().Chunk(LinesOnPage))
        {
            int columns = part.Length > 10 ? 5 : 3;
            yield return Page("slot_page_lines", Cells(part, columns, new(840f / columns, 335f / ((part.Length + columns - 1) / columns)), line => Line(line.Index, line.Item, columns == 5 ? 14 : 22)), "slot_page_lines_note");
        }
    }

    private static Node Page(string title, Node content, string? note = null)
    {
        var page = new Node(LocalizingManager.GetStr(title)) { Children = { content } };
        if (note != null) page.Add(new Label(LocalizingManager.GetStr(note)) { FontSize = 14, Color = Ink.Hint, Y = -186 });
        return page;
    }

    // Fills rows from the upper left; the last row stands in the middle.
    private static Node Cells<T>(IReadOnlyList<T> entries, int columns, Vector2 cell, Func<T, Node> draw)
    {
        var cells = new Node("cells");
        int rows = (entries.Count + columns - 1) / columns;
        for (int i = 0; i < entries.Count; i++)
        {
            int inRow = Math.Min(columns, entries.Count - i / columns * columns);
            var node = cells.Add(draw(entries[i]));
            node.Position = new((i % columns - (inRow - 1) / 2f) * cell.X, ((rows - 1) / 2f - i / columns) * cell.Y);
        }
        return cells;
    }

    private Node Art(string symbol, Vector2 room)
    {
        var figure = new Figure($"slots/{machine.Entry.Theme}/{symbol}") { PlaysWhenShown = "idle" };
        var scale = room / Vector2.Max(figure.Size, Vector2.One);
        figure.Scale = new(Math.Min(scale.X, scale.Y));
        // A coin is never without an amount.
        if (figure.Layer("value") is Sprite { Picture.Length: 0 } value) value.Add(new Label(SlotStringUtil.GetLastSize(100_000, 22, true)) { FontSize = 28, Weight = Weight.Black, Gradient = Ink.Money, Outline = Color.Hex("#3E040A"), OutlineWidth = 0.13f, LineSpacing = 0.76f });
        return figure;
    }

    private Node Pay(int symbol, Dictionary<int, int> steps)
    {
        var art = Art(theme.Symbols[symbol], new(138, 132));
        art.X = -36;
        var cell = new Node(theme.Symbols[symbol]) { Children = { new Sprite("row") { Size = new(200, 158) }, art } };
        float y = (steps.Count - 1) * 15;
        foreach (var (count, pay) in steps.OrderByDescending(step => step.Key))
        {
            cell.Add(new Label(count.ToString(CultureInfo.InvariantCulture)) { FontSize = 16, Color = Ink.Second, Position = new(32, y) });
            cell.Add(new Label(SlotStringUtil.GetComma(pay)) { FontSize = 21, Weight = Weight.ExtraBold, Gradient = Ink.Money, Pivot = new(1, 0.5f), Position = new(90, y) });
            y -= 30;
        }
        return cell;
    }

    private Node Explain(string entry, string symbol)
    {
        var text = LocalizingManager.GetStr($"slot_rule_{machine.Entry.Theme}_{entry}").Split('\n', 2);
        var art = Art(symbol, new(240, 190));
        art.Y = 76;
        // Wilds are not on the page of the pays, but some pay by themselves.
        var pays = entry == "wild" ? theme.Pays.GetValueOrDefault(theme.Wilds.Keys.First()) : null;
        return new Node(entry)
        {
            Children =
            {
                new Sprite("row") { Size = new(268, 336) },
                art,
                new Label(text[0]) { FontSize = 21, Weight = Weight.ExtraBold, Color = Ramp.Gold.Tint, Y = -26, Size = new(240, 30), Fit = true },
                new Label(text[^1]) { FontSize = 16, Wrap = true, Size = new(236, 112), AlignY = AlignY.Top, Fit = true, Y = -104 },
                new Label(string.Join("    ", (pays ?? []).OrderBy(step => step.Key).Select(step => $"[B9C6FF]{step.Key}[-]  {SlotStringUtil.GetComma(step.Value)}"))) { FontSize = 17, Weight = Weight.ExtraBold, Color = Ramp.Gold.Tint, Y = -146 },
            },
        };
    }

    // The largest comes first and is the widest.
    private static Node Jackpot(int rank, string name, int bets)
    {
        string[] ramps = ["pink", "sky", "jade", "violet"];
        float width = 520 - 50 * rank;
        return new Node(name)
        {
            Children =
            {
                new Sprite("plate:" + ramps[rank % ramps.Length]) { Size = new(width, 74) },
                new Label(name) { FontSize = 34, Weight = Weight.Display, Shadow = Ramp.Navy.Ink, Pivot = new(0, 0.5f), X = 32 - width / 2 },
                new Label("× " + SlotStringUtil.GetComma(bets)) { FontSize = 34, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Pivot = new(1, 0.5f), X = width / 2 - 32 },
            },
        };
    }

    private Node Line(int number, int[] rows, float size)
    {
        float left = -(rows.Length - 1) / 2f * size + 10;
        var cell = new Node($"line{number + 1}") { Children = { new Label((number + 1).ToString(CultureInfo.InvariantCulture)) { FontSize = 15, Weight = Weight.Bold, Color = Ink.Second, Pivot = new(1, 0.5f), X = left - size } } };
        for (int reel = 0; reel < rows.Length; reel++)
            for (int row = 0; row < theme.Rows; row++)
                cell.Add(new Sprite(Pictures.White) { Size = new(size - 2), Position = new(left + reel * size, ((theme.Rows - 1) / 2f - row) * size), Tint = row == rows[reel] ? Ramp.Gold.Mid : Color.Hex("#2A3678") });
        return cell;
    }
}
