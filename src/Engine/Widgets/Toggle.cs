using System.Numerics;

namespace Engine;

/// <summary>Something that is on or off: a switch, a check box, a tab. In a <see cref="ToggleGroup"/> only one is on.</summary>
/// <remarks>The picture "switch" becomes "switch:on" while it is on, if there is such a picture.</remarks>
public class Toggle : Node
{
    private readonly string picture;
    private bool on;

    public Toggle(string picture, string text = "")
    {
        this.picture = picture;
        Touchable = true;
        Name = picture;
        Add(Face);
        Add(Label);
        Face.Picture = picture;
        Label.Text = text;
        Size = Face.NaturalSize;
    }

    public Sprite Face { get; } = new() { Name = "face" };

    public Label Label { get; } = new() { Name = "label", FontSize = 20 };

    public bool On
    {
        get => on;
        set => Set(value, true);
    }

    /// <summary>Whether the player can switch it; otherwise it is pale.</summary>
    public bool Enabled
    {
        get => Touchable;
        set
        {
            Touchable = value;
            Alpha = value ? 1 : 0.45f;
        }
    }

    /// <summary>Runs after every change that is told, by the player or the code.</summary>
    public Action<bool>? Changed { get; set; }

    /// <summary>Runs when the player changes it.</summary>
    public Action<bool>? ChangedByPlayer { get; set; }

    internal ToggleGroup? Toggles { get; set; }

    public override Vector2 Size
    {
        get => base.Size;
        set
        {
            base.Size = value;
            Face.Size = value;
        }
    }

    /// <summary>Changes it, with or without telling anyone.</summary>
    public void Set(bool value, bool tell)
    {
        if (on == value) return;
        on = value;
        Face.Picture = value && App.Pictures.Has(picture + ":on") ? picture + ":on" : picture;
        OnChanged();
        if (value) Toggles?.SwitchedOn(this, tell);
        if (tell) Changed?.Invoke(value);
    }

    /// <summary>Shows the new state.</summary>
    protected virtual void OnChanged() { }

    protected internal override bool Answers => true;

    protected override void OnClick()
    {
        // The chosen one of a group cannot be switched off by hand.
        if (on && Toggles is { CanBeEmpty: false }) return;
        Set(!on, true);
        ChangedByPlayer?.Invoke(on);
        // Behind a tab there may be much that nobody has seen yet.
        App.Stage.Hold();
        base.OnClick();
    }
}

/// <summary>Toggles of which at most one is on: tabs, choices.</summary>
public sealed class ToggleGroup
{
    private readonly List<Toggle> toggles = [];

    public ToggleGroup(params Toggle[] members)
    {
        foreach (var toggle in members) Add(toggle);
    }

    public IReadOnlyList<Toggle> Toggles => toggles;

    /// <summary>The player may switch the last one off.</summary>
    public bool CanBeEmpty { get; set; }

    /// <summary>Runs with the place of the one that is now on.</summary>
    public Action<int>? Changed { get; set; }

    /// <summary>The place of the one that is on, -1 for none.</summary>
    public int Index
    {
        get => toggles.FindIndex(toggle => toggle.On);
        set => Choose(value, true);
    }

    public void Add(Toggle toggle)
    {
        toggles.Add(toggle);
        toggle.Toggles = this;
    }

    /// <summary>Switches one on, with or without telling anyone; a place without a toggle changes nothing.</summary>
    public void Choose(int index, bool tell)
    {
        if ((uint)index < toggles.Count) toggles[index].Set(true, tell);
    }

    /// <summary>Switches all off without telling anyone.</summary>
    public void Clear()
    {
        foreach (var toggle in toggles) toggle.Set(false, false);
    }

    internal void SwitchedOn(Toggle chosen, bool tell)
    {
        foreach (var toggle in toggles)
            if (toggle != chosen) toggle.Set(false, tell);
        if (tell) Changed?.Invoke(toggles.IndexOf(chosen));
    }
}
