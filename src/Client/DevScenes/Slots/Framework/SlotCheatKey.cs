/*
 * Builds a panel for a machine and hooks into it: the network fetches the text to force from
 * GetCheatSpinData, and the machine can ask whether the panel is open. Spin sets up the test
 * harness, if the network is one, and then presses the machine's own spin. The typed fields are
 * emptied when they are read for a spin. Examples, automatic spins and speed work apart from those
 * fields, the last through the app's clock.
 */
using System.Numerics;
using Client.Slots;
using Client.Ui;

namespace Client.DevScenes.Slots;

/// <summary>
/// A developer's panel for a machine: the examples of its record, windows and wilds as JSON, automatic spins, the speed of time.
/// </summary>
public class SlotCheatKey : Node
{
    private const int ExamplesInColumn = 12, AutoSpins = 1000;

    private static readonly float[] speeds = [0.1f, 0.5f, 1, 5, 10];
    private static readonly Vector2 ExampleCell = new(176, 36);

    private readonly Node panel = new("panel") { Active = false, Position = new(-206, -290) };
    private readonly Label text_TimeScale = new() { Name = "TextTimeScale", FontSize = 14, Y = -116 };
    private bool isAuto, isTurbo;

    public SlotCheatKey(SlotMachine machine)
    {
        Machine = machine;
        // The method is virtual, so a derived panel's version is the one called through this
        // delegate.
        machine.Network.CheatText = GetCheatSpinData;
        machine.IsCheatShown = () => panel.Active;
        var opener = new Button("button:navy", "Cheat") { Size = new(84, 36), Position = new(-54, -112), Clicked = OpenCheat };
        opener.Label.FontSize = 15;
        Add(new Anchor(1, 1) { Children = { opener, panel } });
        panel.Children.Add([new Sprite("panel") { Size = new(400, 310), Touchable = true }, input_window, input_wild, text_TimeScale]);
        var grid = panel.Add(new Node("Grid"));
        AddButton(panel, "Button", "gold", "Spin", new(-124, 20), 112, OnClickSpin);
        AddButton(grid, "Button_Auto", "navy", "Auto", new(0, 20), 112, () => Toggle(ref isAuto, false));
        AddButton(grid, "Button_Turbo", "navy", "Turbo", new(124, 20), 112, () => Toggle(ref isTurbo, true));
        foreach (var (i, speed) in speeds.Index())
        {
            var name = i == 0 ? "Button" : $"Button ({i})";
            AddButton(grid, name, "steel", $"x{speed}", new(-146 + 73 * i, -32), 66, () => OnClickSpeed(speed));
        }
        AddButton(grid, "Button_Close", "ruby", "Close", new(0, -78), 112, OpenCheat);
        foreach (var (i, name) in machine.Theme.Examples.Keys.Index())
        {
            // Fills columns of twelve from the top down and goes on to the left: example 0 stands
            // at (-290, 136), example 12 at (-466, 136) and example 13 at (-466, 100).
            var place = new Vector2(-290, 136) - new Vector2(i / ExamplesInColumn, i % ExamplesInColumn) * ExampleCell;
            // Play's result decides: the panel closes if the example is played and stays open if
            // not.
            AddButton(panel, name, "steel", name, place, ExampleCell.X - 6, () => panel.Active = !new SlotExamples(machine).Play(name));
        }
        // Starts from the scale in force, so building the panel fills the label without changing
        // the speed.
        OnClickSpeed(App.Clock.Scale);
    }

    protected SlotMachine Machine { get; }

    protected TextInput input_window { get; } = new("input", new(360, 40), "[[[reel 1], [reel 2], ...]]") { Name = "window", Y = 120 };

    protected TextInput input_wild { get; } = new("input", new(360, 40), "[[[x], [x], ...]]") { Name = "wild", Y = 72 };

    /// <summary>Shows or hides the panel.</summary>
    public void OpenCheat() => panel.Active = !panel.Active;

    /// <summary>What the next spin forces. With the development server only the panel's own spin uses what is typed here.</summary>
    public virtual string GetCheatSpinData()
    {
        // Returns before the fields are read, so what is typed stays there for the panel's own
        // spin.
        if (Machine.Network is SlotTestManager harness && harness.GetIsCheatTypeNone()) return "";
        var data = new CheatKeyData { window = Read(input_window), wild = Read(input_wild) };
        // Both fields are read by now; emptying them makes the typed text count for one spin. Text
        // with a typing error is lost too.
        input_window.Text = input_wild.Text = "";
        return SlotJson.Write(data);
    }

    /// <summary>The layers typed into a field; a typing error forces nothing.</summary>
    protected int[][][]? Read(TextInput input)
    {
        if (input.Text.Length == 0) return null;
        try
        {
            // The text [[[3, 4], [5, 6]]] gives one layer with two reels of two symbols. Only a
            // FormatException is turned into null, the same result as an empty field.
            return SlotJson.Read<int[][][]>(input.Text);
        }
        catch (FormatException error)
        {
            App.Log.Warn($"{input.Name}: {error.Message}");
            return null;
        }
    }

    private static void AddButton(Node parent, string name, string ramp, string caption, Vector2 place, float width, Action clicked) =>
        parent.Add(new GameButton(ramp, caption, new(width, 34), clicked) { Name = name, Position = place });

    private void OnClickSpeed(float speed)
    {
        App.Clock.Scale = speed;
        text_TimeScale.Text = $"Speed: {speed}";
    }

    private void OnClickSpin()
    {
        if (Machine.Network is SlotTestManager harness)
        {
            // Leaves the panel open and sends nothing while the harness is not ready.
            if (!harness.IsEnable()) return;
            // Must come before the press, since GetCheatSpinData gives nothing while the harness
            // reports no cheat type.
            harness.SetSlotCheatKey();
        }
        Machine.Manager.PressSpin();
        panel.Active = false;
    }

    private void Toggle(ref bool on, bool turbo)
    {
        // The switch flips first, so its new value picks the branch: off stops the automatic
        // spins, on starts them. By ref, one method serves both switches.
        on = !on;
        if (!on) Machine.SpinState.StopAutoSpin();
        else if (Machine.Manager.TakesBets) Machine.Manager.PressAuto(AutoSpins, turbo);
        // They follow the spin that runs.
        else if (Machine.Manager.CheckCredit()) Machine.SpinState.StartAutoSpin(AutoSpins, 0, turbo);
    }
}
