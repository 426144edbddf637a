namespace Client.DevScenes;

/// <summary>A scene that shows a whole table: its controls are small and stand in the lower left corner.</summary>
public abstract class TableDevScene : DevScene
{
    protected sealed override bool ShowsPanel => false;

    protected override void OnCreate()
    {
        base.OnCreate();
        View.X = 0;
        var corner = Add(new Anchor(-1, -1) { Name = "controls", Order = 20_000 });
        float y = 30;
        foreach (var row in Rows().Reverse())
        {
            var button = new Button("button:steel", row.Caption) { Name = row.Control, Size = new(96, 24), Clicked = row.Run };
            (button.Position, button.Alpha, button.Label.FontSize) = (new(52, y), 0.6f, 12);
            RowButtons.Insert(0, corner.Add(button));
            y += 28;
        }
    }
}
