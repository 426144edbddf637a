using System.Numerics;

namespace Client;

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
        int shown = 0;
        foreach (var child in Children)
            if (child.Active) shown++;
        if (arranged == (div, anchor, shown)) return;
        arranged = (div, anchor, shown);
        if (shown > 0) Align();
    }
}

/// <summary>A picture scaled until it covers the whole plane.</summary>
public sealed class AutoSizeTextureBG : Sprite
{
    public AutoSizeTextureBG(string picture)
        : base(picture)
    {
        Listen(App.Stage.Resized, Cover);
        Cover();
    }

    protected override void OnShow() => Cover();

    private void Cover() => Scale = new(Math.Max(App.Stage.Width / NaturalSize.X, Stage.Height / NaturalSize.Y));
}

/// <summary>A line of text that runs through a window from right to left.</summary>
public class UILabelScroll : Node
{
    private const float UnitsPerSecond = 100;

    public UILabelScroll(Vector2 size)
    {
        Size = size;
        Clip = true;
        tf = Add(new Label { Name = "tf", Pivot = new(0, 0.5f) });
    }

    public Label tf { get; }

    /// <summary>Runs when the text has gone by.</summary>
    public Action? OnComplete { get; set; }

    public void SetText(string text)
    {
        tf.Text = text;
        tf.CancelTweens();
        Place(0);
        tf.Animate(tf.Size.X / UnitsPerSecond, Place).Then(() => OnComplete?.Invoke());
    }

    protected override void OnHide() => tf.CancelTweens();

    private void Place(float share) => tf.X = Size.X * 0.5f - (Size.X + tf.Size.X) * share;
}

/// <summary>The field in which a friend is searched.</summary>
public class UISearch : Node
{
    public UISearch(TextInput input, Button search)
    {
        tf_input = Add(input);
        btn_search = Add(search);
        input.Name = "tf_input";
        search.Name = "btn_search";
        search.Clicked = Ask;
        input.Submitted = _ => Ask();
    }

    public TextInput tf_input { get; }

    public Button btn_search { get; }

    /// <summary>Runs with what the player looks for; never with an empty text.</summary>
    public Action<string>? Search { get; set; }

    protected override void OnShow() => tf_input.Text = "";

    private void Ask()
    {
        if (tf_input.Text.Length > 0) Search?.Invoke(tf_input.Text);
    }
}

/// <summary>A picture that can be looked at closely: the wheel or two fingers zoom, one drags.</summary>
public class ZoomView : Node, IDraggable, IWheel
{
    private const float MinScale = 1, MaxScale = 5, WheelStep = 0.25f;
    private static readonly Vector2 MoveLimit = new(30, 250);

    private readonly Node picture;

    public ZoomView(Node picture, Vector2 size)
    {
        this.picture = Add(picture);
        Size = size;
        Touchable = true;
    }

    public float Zoom => picture.Scale.X;

    protected override void OnShow()
    {
        picture.Position = Vector2.Zero;
        picture.Scale = Vector2.One;
    }

    bool IDraggable.DragBegin(Vector2 at, Vector2 direction) => true;

    void IDraggable.Drag(Vector2 at, Vector2 delta) => Move(picture.Position + delta);

    void IDraggable.DragEnd(Vector2 at) { }

    void IWheel.Wheel(float steps)
    {
        // What lies under the pointer stays there.
        var under = ToLocal(App.Pointer.Position);
        float scale = Math.Clamp(Zoom + steps * WheelStep, MinScale, MaxScale);
        var place = under + (picture.Position - under) * (scale / Zoom);
        picture.Scale = new(scale);
        Move(place);
    }

    // The middle part of the picture never leaves the view whole.
    private void Move(Vector2 place)
    {
        var reach = MoveLimit * Zoom + Size / 2;
        picture.Position = Vector2.Clamp(place, -reach, reach);
    }
}
