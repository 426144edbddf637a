namespace Client.Ui;

/// <summary>An on/off setting for a menu at a table, kept on this device like <see cref="SettingItem"/>.</summary>
public sealed class SettingItemToggle : Node
{
    private readonly string key;
    private readonly int defaultValue;
    private readonly bool isRevers;
    private readonly Toggle toggle = new("switch") { Name = "btn", TouchMargin = 6 };
    private readonly Label tf = new() { Name = "tf", FontSize = 17, Weight = Weight.Bold, Align = Align.Left, Pivot = new(0, 0.5f) };
    private readonly Label tf_state = new()
    {
        Name = "tf_state", FontSize = 14, Weight = Weight.Medium, Color = Ink.Second, Align = Align.Right, Pivot = new(1, 0.5f),
    };
    private string on = "", off = "";

    /// <param name="key">The name under which it is kept: 1 for on, 0 for off.</param>
    /// <param name="isRevers">The switch is on while the setting is off.</param>
    public SettingItemToggle(string key, float width, int defaultValue = 1, bool isRevers = false)
    {
        this.key = key;
        this.defaultValue = defaultValue;
        this.isRevers = isRevers;
        Size = new(width, 46);
        toggle.X = (width - toggle.Size.X) / 2;
        tf.X = -width / 2;
        tf_state.X = toggle.X - toggle.Size.X / 2 - 12;
        Children.Add([tf, tf_state, toggle]);
        toggle.Changed = Keep;
    }

    /// <summary>Runs when another value is kept.</summary>
    public Action? OnChange { get; set; }

    private bool Stored => App.Prefs.GetInt(key, defaultValue) == 1;

    /// <summary>Whether the switch is on.</summary>
    public bool GetValue() => toggle.On;

    /// <param name="on">Stands beside the switch while it is on.</param>
    /// <param name="off">The same while it is off.</param>
    public void InitText(string title, string on, string off)
    {
        tf.Text = title;
        this.on = on;
        this.off = off;
        DrawState();
    }

    protected override void OnShow()
    {
        toggle.Set(Stored ^ isRevers, false);
        DrawState();
    }

    private void Keep(bool value)
    {
        DrawState();
        if (Stored == (value ^ isRevers)) return;
        App.Prefs.Set(key, value ^ isRevers ? 1 : 0);
        OnChange?.Invoke();
    }

    private void DrawState() => tf_state.Text = toggle.On ? on : off;
}
