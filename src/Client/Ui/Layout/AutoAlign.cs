namespace Client.Ui;

/// <summary>A row of nodes that closes its gaps when some are hidden.</summary>
public class AutoAlign : Node
{
    /// <summary>Which point of the row lies on the node's own.</summary>
    public enum MODE { LEFT, CENTER, RIGHT }

    private (float, MODE, int) arranged;

    /// <summary>Room between two children.</summary>
    public float div { get; set; } = 10;

    public MODE anchor { get; set; } = MODE.RIGHT;

    /// <summary>Places the children now; it happens by itself when one appears or goes.</summary>
    public void Align()
    {
        float x = 0;
        foreach (var child in Children.Where(child => child.Active))
        {
            var box = child.Bounds;
            child.X = x - box.Low.X;
            x += box.Size.X + div;
        }
        float width = x - div, back = anchor switch { MODE.LEFT => 0, MODE.CENTER => width / 2, _ => width };
        foreach (var child in Children.Where(child => child.Active)) child.X -= back;
    }

    protected override void OnShow() => arranged = default;

    protected override void OnLateFrame()
    {
        var shown = 0;
        foreach (var child in Children)
            if (child.Active) shown++;
        if (arranged == (div, anchor, shown)) return;
        arranged = (div, anchor, shown);
        if (shown > 0) Align();
    }
}
