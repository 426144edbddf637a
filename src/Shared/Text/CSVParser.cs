namespace Shared;

/// <summary>Rows and cells of a comma-separated text; a cell in double quotes may hold commas, line breaks and doubled quotes.</summary>
public static class CSVParser
{
    /// <summary>The rows that have a key in their first cell and at least one cell more.</summary>
    public static List<string[]> Parser(string text)
    {
        text = text.Replace("_x000D_", "");
        var rows = new List<string[]>();
        var cells = new List<string>();
        var start = 0;
        var quoted = false;
        for (var i = 0; i <= text.Length; i++)
        {
            if (i < text.Length && text[i] == '"')
                quoted = !quoted;
            var ends = i == text.Length || (!quoted && text[i] == '\n');
            if (!ends && (quoted || text[i] != ','))
                continue;
            var end = ends && i > start && text[i - 1] == '\r' ? i - 1 : i;
            cells.Add(Cell(text[start..end]));
            start = i + 1;
            if (!ends)
                continue;
            if (cells.Count > 1 && cells[0] != "")
                rows.Add([.. cells]);
            cells.Clear();
        }
        return rows;
    }

    private static string Cell(string text) =>
        text.Length > 1 && text[0] == '"' ? text[1..^1].Replace("\"\"", "\"") : text;
}
