using System.Numerics;

namespace Client.Ui;

/// <summary>The tabs of a page, in one tray. Each shows its own part of the page and may wear a badge.</summary>
/// <example><c>tabs.Tab("소리", new UISettingSound()); … tabs.Index = 0;</c></example>
public sealed class PageTabs : Node
{
    private const float TabHeight = 46, Rim = 4;

    private readonly Sprite tray = new("tray");
    private readonly ToggleGroup group = new();

    /// <summary>Its origin is the left end of the tray.</summary>
    public PageTabs(float tabWidth)
    {
        TabWidth = tabWidth;
        Name = "tabbuttons";
        Add(tray);
        group.Changed = index => Changed?.Invoke(index);
    }

    /// <summary>Of every tab; another one holds from the next <see cref="Lay"/>.</summary>
    public float TabWidth { get; set; }

    /// <summary>The chosen tab.</summary>
    public int Index { get => group.Index; set => group.Index = value; }

    /// <summary>Runs with the tab that is now chosen, by the player or the code.</summary>
    public Action<int>? Changed { get; set; }

    /// <summary>The tabs in their order.</summary>
    public IEnumerable<PageTab> Tabs => group.Toggles.Cast<PageTab>();

    /// <summary>Adds a tab that shows a part of the page, wherever that part hangs.</summary>
    public PageTab Tab(string text, Node content)
    {
        var tab = Add(new PageTab(text, content, new(TabWidth, TabHeight)) { Name = $"tab{group.Toggles.Count + 1}" });
        group.Add(tab);
        Lay();
        return tab;
    }

    /// <summary>Closes the gaps of hidden tabs.</summary>
    public void Lay()
    {
        var x = Rim;
        foreach (var tab in Tabs.Where(tab => tab.Active))
        {
            tab.Resize(new(TabWidth, TabHeight));
            tab.X = x + TabWidth / 2;
            x += TabWidth;
        }
        tray.Size = new(x + Rim, TabHeight + Rim);
        tray.Position = new(tray.Size.X / 2, Rim / 2);
    }
}

/// <summary>One tab of a page.</summary>
public sealed class PageTab : Toggle
{
    private static readonly Color Resting = Color.Hex("#A9B4EA");

    private readonly Node content;
    private readonly Badge alert = new() { Order = 1, Active = false };

    internal PageTab(string text, Node content, Vector2 size)
        : base("tab", text)
    {
        this.content = content;
        content.Active = false;
        Add(alert).Position = new(Math.Min(size.X / 2 - 14, Label.PrintedSize.X / 2 + 18), 5);
        Resize(size);
        Label.Fit = true;
        ChangedByPlayer = _ => SoundManager.GetInstance().PlaySFX("Sys_Tap");
        OnChanged();
    }

    /// <summary>Something waits behind the tab.</summary>
    public bool Alert { get => alert.Active; set => alert.Active = value; }

    internal void Resize(Vector2 size)
    {
        Size = size;
        Label.Size = size - new Vector2(20, 10);
    }

    protected override void OnChanged()
    {
        content.Active = On;
        (Label.Weight, Label.Color) = On ? (Weight.ExtraBold, Color.White) : (Weight.SemiBold, Resting);
        Label.Shadow = On ? Ramp.Navy.Ink.WithAlpha(0.6f) : null;
    }
}
