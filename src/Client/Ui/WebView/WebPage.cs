using System.Text.RegularExpressions;
using AngleSharp.Dom;
using AngleSharp.Html.Dom;
using AngleSharp.Html.Parser;

namespace Client.Ui;

/// <summary>What the game can draw of a web page: headings, text, tables with pictures, and forms, from top to bottom.</summary>
/// <param name="Title">Its main heading.</param>
/// <param name="NeedsBrowser">It has scripts, which only a browser runs.</param>
public sealed partial record WebPage(string Title, IReadOnlyList<WebPage.Block> Blocks, bool NeedsBrowser = false)
{
    public abstract record Block;

    public sealed record Heading(string Text) : Block;

    /// <param name="Text">With the signs of a label.</param>
    /// <param name="Kind">The paragraph's class: "note", "error", or none.</param>
    public sealed record Paragraph(string Text, string Kind = "") : Block;

    /// <summary>A text that is meant to be copied.</summary>
    public sealed record Code(string Text) : Block;

    public sealed record Table(IReadOnlyList<Row> Rows) : Block;

    public sealed record Row(IReadOnlyList<Cell> Cells, bool IsHead);

    /// <param name="Pictures">Their addresses; they stand in place of the text.</param>
    public sealed record Cell(string Text, IReadOnlyList<string> Pictures);

    public sealed record Form(string Action, IReadOnlyList<Field> Fields, string Button) : Block;

    /// <param name="Type">As in HTML: "hidden", "password", "tel" for digits, or any other for text.</param>
    public sealed record Field(string Name, string Type, string Caption, string Hint, string Value, int Limit);

    public static WebPage Parse(string html)
    {
        using var document = new HtmlParser().ParseDocument(html);
        var title = document.QuerySelector("h1");
        title?.Remove();
        Block[] blocks = [.. document.Body?.Children.SelectMany(Read) ?? []];
        return new(Line(title?.TextContent ?? document.Title ?? ""), blocks, document.Scripts.Length > 0);
    }

    private static IEnumerable<Block> Read(IElement element) => element switch
    {
        IHtmlHeadingElement => [new Heading(Line(element.TextContent))],
        IHtmlParagraphElement => [new Paragraph(Styled(element).Trim(), element.ClassName ?? "")],
        IHtmlListItemElement => [new Paragraph("· " + Styled(element).Trim())],
        IHtmlPreElement => [new Code(Line(element.TextContent))],
        IHtmlTableElement table => [new Table([.. table.Rows.Select(ReadRow)])],
        IHtmlFormElement form => [ReadForm(form)],
        _ => element.Children.SelectMany(Read),
    };

    private static Row ReadRow(IHtmlTableRowElement row) =>
        new([.. row.Cells.Select(ReadCell)], row.Cells.All(cell => cell is IHtmlTableHeaderCellElement));

    private static Cell ReadCell(IHtmlTableCellElement cell) =>
        new(Line(cell.TextContent), [.. cell.QuerySelectorAll("img").Select(image => image.GetAttribute("src") ?? "")]);

    private static Form ReadForm(IHtmlFormElement form) => new(
        form.GetAttribute("action") ?? "",
        [.. form.QuerySelectorAll<IHtmlInputElement>("input").Select(input => new Field(
            input.Name ?? "",
            input.Type,
            Line(input.Closest("label")?.TextContent ?? ""),
            input.Placeholder ?? "",
            input.Value,
            Math.Max(0, input.MaxLength)))],
        Line(form.QuerySelector("button")?.TextContent ?? ""));

    private static string Styled(INode node) => string.Concat(node.ChildNodes.Select(child => child switch
    {
        IText => Markup.Escape(Blanks().Replace(child.TextContent, " ")),
        IElement { LocalName: "br" } => "\n",
        IElement { LocalName: "b" or "strong" } => $"[FFFFFF]{Styled(child)}[-]",
        _ => Styled(child),
    }));

    private static string Line(string text) => Blanks().Replace(text, " ").Trim();

    [GeneratedRegex(@"\s+")]
    private static partial Regex Blanks();
}
