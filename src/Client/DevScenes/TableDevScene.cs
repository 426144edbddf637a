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
            corner.Add(new Button("button:steel", row.Caption) { Name = row.Control, Size = new(96, 24), Position = new(52, y), Alpha = 0.6f, Label = { FontSize = 12 }, Clicked = row.Run });
            y += 28;
        }
    }
}
