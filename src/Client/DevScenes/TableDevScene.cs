namespace Client.DevScenes;

/// <summary>A scene that shows a whole table: its controls are small and stand in the lower left corner.</summary>
public abstract class TableDevScene : DevScene
{
    private const int RowsInColumn = 18;

    /// <summary>They begin above the bar of bets.</summary>
    private const float Bottom = 92;

    protected sealed override bool ShowsPanel => false;

    protected override void OnCreate()
    {
        base.OnCreate();
        View.X = 0;
        var corner = Add(new Anchor(-1, -1) { Name = "controls", Order = 20_000 });
        var rows = Rows().ToList();
        int height = Math.Min(rows.Count, RowsInColumn);
        foreach (var (index, row) in rows.Index())
        {
            var (column, line) = Math.DivRem(index, RowsInColumn);
            var button = new Button("button:navy", row.Caption) { Size = new(96, 24), Clicked = row.Run, Alpha = 0.85f };
            button.Position = new(52 + 100 * column, Bottom + 28 * (height - 1 - line));
            (button.Label.FontSize, button.Label.Width, button.Label.Fit) = (12, 88, true);
            Place(corner, row.Control, button);
        }
    }
}
