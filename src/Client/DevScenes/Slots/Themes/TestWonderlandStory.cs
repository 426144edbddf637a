namespace Client.DevScenes.Slots;

/// <summary>WonderlandStory on the development slot server, with a button for the panel of more spins, which no round opens.</summary>
public sealed class TestWonderlandStory : MachineScene
{
    public TestWonderlandStory()
        : base("wonderland_story") => Harness.AddButton("추가 스핀", () => Machine.Popups.FreeSpin.OpenExtra(8, new(1, Clips: 1)));
}
