using Client.Net;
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
/// namespace Client.DevScenes.Engine;
///
/// public sealed class TestToggle : DevScene
/// {
///     private readonly Toggle toggle = new("switch");
///     public TestToggle() => View.Add(toggle);
///     protected override IEnumerable&lt;DevRow&gt; Rows() => [new("btn_on", "On", () => toggle.On = true)];
/// }
/// </code></example>
public abstract class DevScene : Node
{
    private const float PanelWidth = 190;

    /// <summary>The buttons of the rows.</summary>
    public List<Node> RowButtons { get; } = [];

    /// <summary>What the scene shows; its origin is the middle of the free room. Nothing in it covers the buttons.</summary>
    protected Node View { get; } = new("view") { X = PanelWidth / 2, Group = true };

    /// <summary>Leave out the column for scenes that fill the plane themselves.</summary>
    protected virtual bool ShowsPanel => true;

    protected abstract IEnumerable<DevRow> Rows();

    protected override void OnCreate()
    {
        Insert(0, new Night());
        Children.Add([View, new BackKey()]);
        if (!ShowsPanel) return;
        var rows = Rows().ToList();
        if (rows.Count == 0 && View.Children.Count == 0) View.Add(new Label("An empty place for trying things out") { Color = Ink.Second });
        var panel = Add(new Anchor(-1, 0));
        panel.Add(new Sprite(Pictures.White)
        {
            Size = new(PanelWidth, Stage.Height), X = PanelWidth / 2, Tint = Color.Hex("#05051C"), Alpha = 0.6f,
        });
        var list = panel.Add(new ScrollArea { Name = "controls", Size = new(PanelWidth, Stage.Height - 24), X = PanelWidth / 2 });
        panel.Add(new ScrollThumb(list, 5));
        float y = -20;
        foreach (var row in rows)
        {
            Place(list.Body, row.Control, new Button("button:navy", row.Caption)
            {
                Size = new(PanelWidth - 24, 38), Position = new(PanelWidth / 2, y), Clicked = row.Run,
                Label = { FontSize = 15, Width = PanelWidth - 44, Fit = true },
            });
            y -= 46;
        }
        // Controls below a named node are not measured by the list.
        list.Length = -y - 20;
    }

    /// <summary>Shows what would fill the plane, a little smaller beside the column.</summary>
    protected T AddScreen<T>(T screen) where T : Node
    {
        View.Scale = new(0.83f);
        return View.Add(screen);
    }

    /// <summary>The pictures that the server has for developer scenes.</summary>
    protected static string AssetHost => App.Current.Service<ClientOptions>().LobbyAddress + "common/orvanta/";

    /// <summary>Is this user until the scene is left; nothing is saved under his name afterwards.</summary>
    /// <param name="assetUrl">Where his pictures come from, when not from the session's server.</param>
    protected void PlayAs(string user, string? assetUrl = null)
    {
        var auth = WebServerData.GetInstance().authData;
        if (!Children.Any(child => child is SessionKeeper)) Add(new SessionKeeper(auth));
        auth.Init(new ToC_AUTH { userId = user, assetUrl = assetUrl ?? auth.assetUrl });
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

    /// <summary>Takes the back key before any page, which would lead to a lobby that is not there; an open popup keeps it.</summary>
    private sealed class BackKey : Node
    {
        protected override void OnLateFrame()
        {
            var keys = BackManager.GetInstance();
            keys.RemoveEvent(this);
            if (PopupManager.GetInstance().GetShowPopupCount() == 0) keys.AddEvent(this, DevMenu.Return);
        }

        protected override void OnHide() => BackManager.GetInstance().RemoveEvent(this);
    }

    /// <summary>Brings back who was signed in when it was made.</summary>
    private sealed class SessionKeeper(AuthData auth) : Node
    {
        private readonly ToC_AUTH owner = new()
        {
            userId = auth.userId, assetUrl = auth.assetUrl, supportUrl = auth.supportUrl,
            sessionId = auth.sessionId, accessToken = auth.accessToken,
        };

        protected override void OnDestroy() => auth.Init(owner);
    }
}
