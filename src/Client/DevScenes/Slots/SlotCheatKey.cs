/*
 * Follows the stage: at each scene change Attend looks for a slot machine, shows or hides the
 * opener, and hands the machine's network a delegate for the cheat text. A press on Spin arms the
 * harness if there is one, then presses the machine's own spin. The network calls GetCheatSpinData
 * back for the typed JSON, which is written out and then cleared, so typed text is used for one
 * spin. The speed buttons write the application's clock, which OnFrame reads back into the label.
 */
using Client.Slots;

namespace Client.DevScenes;

/// <summary>A developer's panel for the machine on the stage: forced windows and wilds as JSON, automatic spins, the speed of time.</summary>
public sealed class SlotCheatKey : Node
{
    private static readonly float[] speeds = [0.1f, 0.5f, 1, 5, 10];

    private readonly Button opener;
    private readonly Node panel = new("panel") { Active = false, Position = new(-200, -190) };
    private readonly TextInput input_window = new("input", new(360, 40), "[[[reel 1], [reel 2], ...]]") { Name = "window", Y = 120 };
    private readonly TextInput input_wild = new("input", new(360, 40), "[[[x], [x], ...]]") { Name = "wild", Y = 72 };
    private readonly Label text_TimeScale = new() { Name = "TextTimeScale", FontSize = 14, Y = -116 };
    private SlotMachine? machine;
    private bool isAuto, isTurbo;

    public SlotCheatKey()
    {
        var corner = Add(new Anchor(1, 1));
        opener = corner.Add(new Button("button:navy", "Cheat") { Size = new(84, 36), Position = new(-54, -72), Clicked = OpenCheat, Active = false, Label = { FontSize = 15 } });
        corner.Add(panel);
        panel.Add(new Sprite("panel") { Size = new(400, 310), Touchable = true });
        panel.Add(input_window);
        panel.Add(input_wild);
        panel.Add(new GameButton("gold", "Spin", new(112, 40), OnClickSpin) { Name = "Button", Position = new(-124, 20) });
        panel.Add(new GameButton("navy", "Auto", new(112, 40), () => Toggle(ref isAuto, false)) { Name = "Button_Auto", Y = 20 });
        panel.Add(new GameButton("navy", "Turbo", new(112, 40), () => Toggle(ref isTurbo, true)) { Name = "Button_Turbo", Position = new(124, 20) });
        for (int i = 0; i < speeds.Length; i++)
        {
            // Each button needs its own copy: a lambda that captured i would see its final value,
            // 5, which is past the end of speeds.
            float speed = speeds[i];
            panel.Add(new GameButton("steel", $"x{speed}", new(66, 36), () => App.Clock.Scale = speed) { Name = i == 0 ? "Button" : $"Button ({i})", Position = new(-146 + 73 * i, -32) });
        }
        panel.Add(new GameButton("ruby", "Close", new(112, 36), OpenCheat) { Name = "Button_Close", Y = -78 });
        panel.Add(text_TimeScale);
        ListenAlways(App.Scenes.Changed, Attend);
    }

    /// <summary>Shows or hides the panel.</summary>
    public void OpenCheat() => panel.Active = !panel.Active;

    /// <summary>
    /// Read from the clock each frame, so a scale set elsewhere is shown too.
    /// </summary>
    protected override void OnFrame() => text_TimeScale.Text = $"Speed: {App.Clock.Scale}";

    private void Attend(Node scene)
    {
        // Null in a scene without a machine, which keeps the opener hidden. Both automatic flags
        // are dropped as well, since they described the previous machine.
        machine = scene.All<SlotMachine>().FirstOrDefault();
        (opener.Active, panel.Active, isAuto, isTurbo) = (machine != null, false, false, false);
        if (machine != null) machine.Network.CheatText = GetCheatSpinData;
    }

    private void OnClickSpin()
    {
        if (machine?.Network is SlotTestManager harness)
        {
            // A harness that is not at rest leaves the panel open and the typed text in place. The
            // type must be set before PressSpin, because GetCheatSpinData checks it.
            if (!harness.IsEnable()) return;
            harness.curCheatType = CheatType.SlotCheatKey;
        }
        machine?.Manager.PressSpin();
        panel.Active = false;
    }

    /// <summary>
    /// The first press starts 1000 automatic spins and the next one stops them; the flag is passed
    /// by reference so that Auto and Turbo share this code.
    /// </summary>
    private void Toggle(ref bool on, bool turbo)
    {
        on = !on;
        if (on) machine?.Manager.PressAuto(1000, turbo);
        else machine?.SpinState.StopAutoSpin();
    }

    // With the development server only the panel's own spin uses what is typed here.
    private string GetCheatSpinData()
    {
        // A spin begun in another way returns before the fields are read, so their text waits for
        // the panel's Spin.
        if (machine?.Network is SlotTestManager { curCheatType: not CheatType.SlotCheatKey }) return "";
        // Both fields are read before either is cleared. Text that could not be parsed is cleared
        // too, and its part is sent as null.
        var data = new CheatKeyData { window = Read(input_window), wild = Read(input_wild) };
        input_window.Text = input_wild.Text = "";
        return SlotJson.Write(data);
    }

    // A typing error forces nothing.
    private int[][][]? Read(TextInput input)
    {
        // The nesting is windows, then reels, then rows: [[[5, 0], [4, 8]]] is one window of two
        // reels with two rows each. An empty field gives null without a warning.
        if (input.Text.Length == 0) return null;
        try
        {
            return SlotJson.Read<int[][][]>(input.Text);
        }
        catch (FormatException error)
        {
            App.Log.Warn($"{input.Name}: {error.Message}");
            return null;
        }
    }
}
