namespace Client.DevScenes.Tables;

/// <summary>A scene that shows a whole table: its controls are small and stand along the upper edge, clear of the seats.</summary>
public abstract class TableDevScene : DevScene
{
    private const int Columns = 9;

    /// <summary>What of the upper edge the table needs for itself.</summary>
    protected virtual float Above => 0;

    protected sealed override bool ShowsPanel => false;

    protected override void OnCreate()
    {
        base.OnCreate();
        View.X = 0;
        var edge = Add(new Anchor(0, 1) { Name = "controls", Order = 20_000 });
        foreach (var (index, row) in Rows().Index())
        {
            var (line, column) = Math.DivRem(index, Columns);
            Place(edge, row.Control, new Button("plate-dark", row.Caption)
            {
                Size = new(88, 22), Position = new(-400 + 91 * column, -13 - Above - 24 * line), Clicked = row.Run,
                Label = { FontSize = 12, Width = 80, Fit = true, Y = 0 },
            });
        }
    }
}
