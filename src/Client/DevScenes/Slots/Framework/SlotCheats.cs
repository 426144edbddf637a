using Client.Slots;

namespace Client.DevScenes.Slots;

/// <summary>Gives every machine that comes on the stage its cheat panel: the class SlotCheatKey_THEME where there is one.</summary>
public sealed class SlotCheats : Node
{
    public SlotCheats() => ListenAlways(App.Scenes.Changed, Attend);

    private void Attend(Node scene)
    {
        Clear();
        if (scene.All<SlotMachine>().FirstOrDefault() is not { } machine) return;
        var type = typeof(SlotCheatKey).Assembly.GetType($"{typeof(SlotCheatKey).FullName}_{machine.Entry.Theme}") ?? typeof(SlotCheatKey);
        Add((SlotCheatKey)Activator.CreateInstance(type, machine)!);
    }
}
