namespace Bench;

/// <summary>The three visits of one place.</summary>
internal sealed record Row(Visit Cold, Visit Warm, Visit Again)
{
    public FrameCosts Frames => Warm.Frames!;
}

/// <summary>Prints the table, and holds it against the figures that the game must reach.</summary>
internal static class Report
{
    // Code that is compiled late and gaps in the heaps: nothing that grows from round to round.
    private const double Allowance = 1.02;

    // The strict ones are those that do not depend on how fast or how busy the machine is.
    private static readonly Column[] Columns =
    [
        new("quads", "0", row => row.Warm.Quads),
        new("calls", "0", row => row.Warm.Calls),
        new("work ms", "0.000", row => row.Frames.Median, 0.25),
        new("worst ms", "0.0", row => row.Frames.Worst, 4),
        new("on core", "0.0", row => row.Frames.WorstOnCore, 4),
        new("1st ever", "0.0", row => row.Cold.Frames!.Worst, 4),
        new("feature", "0.0", row => row.Warm.Feature, 4),
        new("at rest", "0", row => row.Warm.Rest?.Bytes, 0, Strict: true),
        new("w. msgs", "0", row => row.Warm.Rest?.BytesWithMessages, 4096, Strict: true),
        new("bytes", "0", row => row.Frames.Bytes, 0, Strict: true),
        new("w. texts", "0", row => row.Frames.BytesWithTexts, 4096, Strict: true),
        new("mean", "0", row => row.Frames.MeanBytes),
        new("most KB", "0", row => row.Frames.MostBytes / 1024.0),
        new("clean %", "0", row => row.Frames.Clean * 100),
        new("ratio", "0.000", row => row.Warm.Ratio.Value, 1.02, Strict: true),
        new("+-", "0.000", row => row.Warm.Ratio.Doubt),
        new("open s", "0.00", row => row.Warm.Opening, 0.7),
        new("first s", "0.00", row => row.Cold.Opening, 1.5),
        new("MB", "0", row => row.Warm.Memory, 600, Strict: true),
        new("MB first", "0", row => row.Cold.Memory, 600, Strict: true),
        new("MB again", "0", row => row.Again.Memory, 600, Strict: true),
    ];

    /// <returns>Whether all strict figures are reached.</returns>
    public static bool Print(IReadOnlyList<Row> rows)
    {
        Line("", Columns.Select(column => column.Title + " "));
        Line("at most", Columns.Select(column => column.Most?.ToString(column.Format) + " "));
        foreach (var row in rows)
            Line(row.Warm.Place, Columns.Select(column => column.Value(row)?.ToString(column.Format) + (column.Misses(row) ? "!" : " ")));
        var once = rows[^1].Warm.MemoryAfter;
        var twice = rows[^1].Again.MemoryAfter;
        var grows = twice > once * Allowance;
        Console.WriteLine($"\nBack in the lobby: {once} MB after the first round, {twice}{(grows ? "!" : "")} MB after the second.");
        return !grows && !Columns.Any(column => column.Strict && rows.Any(column.Misses));
    }

    private static void Line(string name, IEnumerable<string> cells) =>
        Console.WriteLine(name.PadRight(20) + string.Concat(cells.Select(cell => cell.PadLeft(9))));

    private sealed record Column(string Title, string Format, Func<Row, double?> Value, double? Most = null, bool Strict = false)
    {
        public bool Misses(Row row) => Value(row) > Most;
    }
}
