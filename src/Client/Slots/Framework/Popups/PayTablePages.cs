using System.Globalization;
using System.Numerics;

namespace Client.Slots;

/// <summary>Draws the pages of a machine's pay table from its record. Each page carries its title as its name.</summary>
/// <remarks>
/// What the record cannot say stands in the texts: slot_rule_THEME_SYMBOL explains a special symbol, slot_rule_THEME_GAME a game within the machine
/// ("free_basic"); both take the words before the first line break as their title.
/// </remarks>
public sealed class PayTablePages(SlotMachine machine)
{
    /// <summary>The room of a page around its middle.</summary>
    private const float Width = 760, Height = 330;

    private const int PaysOnPage = 8, RulesOnPage = 3, LinesOnPage = 25;

    private readonly SlotTheme theme = machine.Theme;

    public IEnumerable<Node> Build()
    {
        var pays = theme.Pays.Where(entry => !theme.Wilds.ContainsKey(entry.Key)).OrderByDescending(entry => entry.Value.Values.Max()).ThenBy(entry => entry.Key).ToList();
        foreach (var part in pays.Chunk(PaysOnPage)) yield return Page("slot_page_pays", "slot_page_pays_note", Cells(part, 4, new(182, 150), entry => Pay(entry.Key, entry.Value)));
        var symbols = theme.Symbols.Where(symbol => LocalizingManager.Has(Rule(symbol.Value))).Select(symbol => (symbol.Value, Art(symbol.Value, 0.72f)));
        foreach (var part in symbols.Chunk(RulesOnPage)) yield return Page("slot_page_special", null, Cells(part, RulesOnPage, new(246, 310), rule => Explain(rule.Item1, rule.Item2)));
        var games = theme.Music.Keys.Concat(theme.Reels.Keys).Distinct().Where(game => LocalizingManager.Has(Rule(game))).Select(game => (game, new Node())).ToList();
        foreach (var part in games.Chunk(RulesOnPage)) yield return Page("slot_page_features", null, Cells(part, part.Length, new(246, 310), rule => Explain(rule.game, rule.Item2)));
        foreach (var part in theme.Lines.Index().Chunk(LinesOnPage)) yield return Page("slot_page_lines", "slot_page_lines_note", Cells(part, part.Length > 10 ? 7 : 5, new(104, part.Length > 10 ? 76 : 110), line => Line(line.Index, line.Item)));
    }

    private string Rule(string name) => $"slot_rule_{machine.Entry.Theme}_{name}";

    private static Node Page(string title, string? note, Node content)
    {
        var page = new Node(LocalizingManager.GetStr(title)) { Children = { content } };
        if (note == null) return page;
        content.Y = 12;
        page.Add(new Label(LocalizingManager.GetStr(note)) { FontSize = 14, Color = Ink.Hint, Y = -Height / 2 + 8 });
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

    private Node Art(string symbol, float scale) => new Figure($"slots/{machine.Entry.Theme}/{symbol}") { Scale = new(scale) };

    private Node Pay(int symbol, Dictionary<int, int> steps)
    {
        var cell = new Node(theme.Symbols[symbol]) { Children = { new Sprite("row") { Size = new(174, 142) } } };
        var art = cell.Add(Art(theme.Symbols[symbol], 0.58f));
        art.X = -36;
        float y = (steps.Count - 1) * 13;
        foreach (var (count, pay) in steps.OrderByDescending(step => step.Key))
        {
            cell.Add(new Label(count.ToString(CultureInfo.InvariantCulture)) { FontSize = 15, Color = Ink.Second, Position = new(24, y) });
            cell.Add(new Label(SlotStringUtil.GetComma(pay)) { FontSize = 18, Weight = Weight.ExtraBold, Gradient = Ink.Money, Pivot = new(1, 0.5f), Position = new(76, y) });
            y -= 26;
        }
        return cell;
    }

    private Node Explain(string name, Node art)
    {
        var text = LocalizingManager.GetStr(Rule(name)).Split('\n', 2);
        art.Y = 84;
        return new Node(name)
        {
            Children =
            {
                new Sprite("row") { Size = new(234, 306) },
                art,
                new Label(text[0]) { FontSize = 20, Weight = Weight.ExtraBold, Color = Ramp.Gold.Tint, Y = 4, Size = new(214, 28), Fit = true },
                new Label(text[^1]) { FontSize = 15, Wrap = true, Size = new(206, 118), AlignY = AlignY.Top, Fit = true, Y = -76 },
            },
        };
    }

    private Node Line(int number, int[] rows)
    {
        float size = Math.Min(62f / rows.Length, 46f / theme.Rows);
        var cell = new Node($"line{number + 1}") { Children = { new Label((number + 1).ToString(CultureInfo.InvariantCulture)) { FontSize = 13, Weight = Weight.Bold, Color = Ink.Second, X = -40 } } };
        for (int reel = 0; reel < rows.Length; reel++)
            for (int row = 0; row < theme.Rows; row++)
                cell.Add(new Sprite(Pictures.White) { Size = new(size - 2), Position = new((reel - (rows.Length - 1) / 2f) * size + 8, ((theme.Rows - 1) / 2f - row) * size), Tint = row == rows[reel] ? Ramp.Gold.Mid : Color.Hex("#2A3678") });
        return cell;
    }
}
