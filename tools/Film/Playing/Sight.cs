using System.Numerics;
using Client;
using Client.Ui;
using Engine;

namespace Work.Playing;

/// <summary>What a player sees of a game, and where he can press. Its text tells where he is, for the message of a failure.</summary>
public sealed class Sight(App app)
{
    // Where a finger tries its luck, in shares of the touch area: a dimmed background is free only at its rim.
    private static readonly float[] Shares = [0.5f, 0.1f, 0.9f];

    /// <summary>All that takes a press right now, lowest first.</summary>
    public IEnumerable<Node> Pressable => app.Stage.Drawn.ToArray().Where(node => node.Touchable && Reach(node) != null);

    /// <summary>The texts in view, lowest first.</summary>
    public IEnumerable<Label> Texts => app.Stage.InView().OfType<Label>().Where(label => label.Text.Trim().Length > 0);

    /// <summary>The open popups, lowest first.</summary>
    public IEnumerable<PopupBase> Popups => app.Stage.Drawn.OfType<PopupBase>();

    /// <summary>A label's text as it is read, in one line.</summary>
    public static string Read(Label label) => (label.Markup ? Markup.Plain(label.Text) : label.Text).Replace('\n', ' ');

    /// <summary>The nearest node at or above one that takes presses, or none.</summary>
    public static Node? Control(Node? node) => node == null || node.Touchable ? node : Control(node.Parent);

    /// <summary>Scrolls the lists around a node until it is in their middle.</summary>
    public static void ScrollTo(Node node)
    {
        for (var list = node.Parent?.Above<ScrollArea>(); list != null; list = list.Parent?.Above<ScrollArea>()) list.CenterOn(node, true);
    }

    /// <summary>
    /// The nodes on the stage that a name means, lowest first; "pop_common/btn_close" means one anywhere below another.
    /// Where none has the name: the labels with this text, or else those that hold it.
    /// </summary>
    public List<Node> Find(string what)
    {
        var path = what.Split('/');
        var named = app.Stage.Drawn.Where(node => node.Name == what || Follows(node, path)).ToList();
        if (named.Count > 0) return named;
        var holding = Texts.Where(label => Read(label).Contains(what)).ToList();
        var same = holding.FindAll(label => Read(label) == what);
        return [.. same.Count > 0 ? same : holding];
    }

    /// <summary>What a press on a name or text means, lowest first: a caption or a picture stands for the button that it lies on.</summary>
    public List<Node> Controls(string what)
    {
        var found = Find(what);
        var controls = found.Where(node => node.Touchable);
        return [.. (controls.Any() ? controls : found.Select(Control).OfType<Node>()).Distinct()];
    }

    /// <summary>Something of this name or text is in view.</summary>
    public bool Shows(string what) => Find(what) is { Count: > 0 } found && app.Stage.InView().Intersect(found).Any();

    /// <summary>A point of the plane at which a press counts for a node; none when it is covered, out of the window, or too soon.</summary>
    public Vector2? Reach(Node node)
    {
        var area = node.TouchArea;
        var corner = app.Stage.View / 2;
        foreach (var share in Shares.SelectMany(x => Shares.Select(y => new Vector2(x, y))))
        {
            var point = node.ToWorld(area.Low + area.Size * share);
            if (new Box(-corner, corner).Contains(point) && app.Stage.At(point) == node)
                return app.Pointer.Ignores(node, point) ? null : point;
        }
        return null;
    }

    public override string ToString()
    {
        var controls = Pressable.Select(NameOf).Distinct();
        var page = app.Scenes.Active?.All<LobbySceneControl>().SelectMany(pages => pages.Children).FirstOrDefault(page => page.Active);
        return $"Scene: {(page ?? app.Scenes.Active)?.Name}. Popups: {string.Join(", ", Popups.Select(NameOf))}. "
            + $"To press: {string.Join(", ", controls)}.";
    }

    /// <summary>What a node is called: its name, or else its class.</summary>
    public static string NameOf(Node node) => node.Name.Length > 0 ? node.Name : node.GetType().Name;

    private static bool IsCalled(Node node, string name) => node.Name == name || node.GetType().Name == name;

    private static bool Follows(Node node, string[] path)
    {
        if (!IsCalled(node, path[^1])) return false;
        var next = path.Length - 2;
        for (var above = node.Parent; above != null && next >= 0; above = above.Parent)
            if (IsCalled(above, path[next])) next--;
        return next < 0;
    }
}
