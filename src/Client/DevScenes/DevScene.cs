using System.Numerics;
using Client.Start;
using Client.Ui;

namespace Client.DevScenes;

/// <summary>One control of a developer scene: its name, what stands on it, what it does.</summary>
/// <param name="Control">The node's name; a path such as "grid/btn_test1" puts it below a node "grid".</param>
public sealed record DevRow(string Control, string Caption, Action Run)
{
    /// <summary>Controls named "btn_test1", "btn_test2" and so on.</summary>
    public static IEnumerable<DevRow> Numbered((string Caption, Action Run)[] rows) =>
        rows.Select((row, index) => new DevRow($"btn_test{index + 1}", row.Caption, row.Run));
}

/// <summary>A scene that shows real parts of the game with sample data: views on the right, a column of buttons on the left.</summary>
/// <example><code>
/// public sealed class TestToggle : DevScene
/// {
///     private readonly Toggle toggle = new("switch");
///     public TestToggle() => View.Add(toggle);
///     protected override IEnumerable&lt;DevRow&gt; Rows() => [new("btn_on", "On", () => toggle.On = true)];
/// }
/// </code></example>
[Feature("Engine")]
public abstract class DevScene : Node
{
    private const float PanelWidth = 190;

    /// <summary>The buttons of the rows.</summary>
    public List<Node> RowButtons { get; } = [];

    /// <summary>What the scene shows; its origin is the middle of the free room.</summary>
    protected Node View { get; } = new("view") { X = PanelWidth / 2 };

    /// <summary>Leave out the column for scenes that fill the plane themselves.</summary>
    protected virtual bool ShowsPanel => true;

    protected abstract IEnumerable<DevRow> Rows();

    protected override void OnCreate()
    {
        Insert(0, new Night());
        Add(View);
        if (!ShowsPanel) return;
        var rows = Rows().ToList();
        var panel = Add(new Anchor(-1, 0) { Children = { new Sprite(Pictures.White) { Size = new(PanelWidth, Stage.Height), X = PanelWidth / 2, Tint = Color.Hex("#05051C"), Alpha = 0.6f } } });
        var list = panel.Add(new ScrollArea { Name = "controls", Size = new(PanelWidth, Stage.Height - 24), X = PanelWidth / 2 });
        float y = -20;
        foreach (var row in rows)
        {
            Place(list.Body, row.Control, new Button("button:navy", row.Caption) { Size = new(PanelWidth - 24, 38), Position = new(PanelWidth / 2, y), Clicked = row.Run, Label = { FontSize = 15, Width = PanelWidth - 44, Fit = true } });
            y -= 46;
        }
        // Controls below a named node are not measured by the list.
        list.Length = -y - 20;
    }

    /// <summary>Changes what stands on a control.</summary>
    protected void SetCaption(string control, string caption) =>
        RowButtons.OfType<Button>().First(button => button.Name == control).Label.Text = caption;

    /// <summary>Adds a control below the nodes that its path names.</summary>
    protected void Place(Node parent, string path, Node control)
    {
        var names = path.Split('/');
        foreach (var name in names[..^1]) parent = parent.Find(name) ?? parent.Add(new Node(name));
        control.Name = names[^1];
        RowButtons.Add(parent.Add(control));
    }
}

/// <summary>The list of all developer scenes; a press opens one, the back key or the corner button comes back.</summary>
public sealed class DevMenu : Node
{
    protected override void OnCreate()
    {
        Add(new Night());
        Add(new Label("Developer scenes") { FontSize = 25, Weight = Weight.ExtraBold, Y = 290 });
        Add(new GameButton("jade", "Play the game", new(170, 40), () => Game.Open(App)) { Name = "btn_game", Position = new(-448, 290) });
        var list = Add(new ScrollArea { Size = new(1080, 550), Y = -20 });
        const int columns = 5;
        var cell = new Vector2(1080f / columns, 50);
        int row = 0;
        foreach (var feature in DevSceneList.ByFeature)
        {
            list.Body.Add(new Label(feature.Key) { FontSize = 19, Weight = Weight.ExtraBold, Position = new(540, (-row - 0.6f) * cell.Y) });
            row++;
            foreach (var names in feature.Chunk(columns))
            {
                foreach (var (column, name) in names.Index())
                    list.Body.Add(new Button("button:navy", name)
                    {
                        Name = name, Size = new(cell.X - 12, 40), Position = new Vector2(column + 0.5f, -row - 0.5f) * cell,
                        Clicked = () => Open(name), Label = { FontSize = 14, Width = cell.X - 30, Fit = true },
                    });
                row++;
            }
        }
    }

    /// <summary>Shows one scene with a way back to the list.</summary>
    public static void Open(string name) => App.Current.Scenes.Load(() => DevSceneList.Build(name));
}

/// <summary>Leads from a developer scene back to the list.</summary>
public sealed class DevBack : Node
{
    private static bool IsDevScene => App.Current.Scenes.Active is DevScene;

    public DevBack()
    {
        var corner = Add(new Anchor(1, 1));
        button = corner.Add(new Button("button:navy", "Scenes") { Size = new(84, 36), Position = new(-54, -28), Clicked = Back, Label = { FontSize = 15 } });
    }

    private readonly Button button;

    protected override void OnFrame()
    {
        button.Active = IsDevScene;
        if (IsDevScene && App.Keyboard.WentDown(Key.F1)) Back();
    }

    private void Back() => App.Scenes.Load(() => new DevMenu());
}
