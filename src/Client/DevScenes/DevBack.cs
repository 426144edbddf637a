namespace Client.DevScenes;

/// <summary>Leads from a developer scene back to the list.</summary>
public sealed class DevBack : Node
{
    private readonly Button button = new("button:navy", "Scenes")
    {
        Size = new(84, 36), Position = new(-54, -28), Clicked = Back, Label = { FontSize = 15 },
    };

    public DevBack() => Add(new Anchor(1, 1)).Add(button);

    protected override void OnFrame()
    {
        button.Active = App.Scenes.Active is DevScene;
        if (button.Active && App.Keyboard.WentDown(Key.F1)) Back();
    }

    private static void Back() => App.Current.Scenes.Load(() => new DevMenu());
}
