namespace Client.DevScenes;

/// <summary>Leads from a developer scene back to the list. It stands below the corner, which is the exit of many views.</summary>
public sealed class DevBack : Node
{
    private readonly Button button = new("button:navy", "Scenes")
    {
        Size = new(84, 36), Position = new(-54, -72), Clicked = DevMenu.Return, Label = { FontSize = 15 },
    };

    public DevBack() => Add(new Anchor(1, 1)).Add(button);

    protected override void OnFrame()
    {
        button.Active = App.Scenes.Active is DevScene;
        if (button.Active && App.Keyboard.WentDown(Key.F1)) DevMenu.Return();
    }
}
