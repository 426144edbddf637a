/*
 * Opens the full view of a girl without the lobby around it and adds tools for speed, asset
 * address and picture loading. OnStart shows the first girl, and the same method serves the
 * button. On every frame OnFrame passes the pointer to the touch table and writes what lies under
 * it, with the distance dragged, into a label.
 */
using System.Numerics;
using Client.Lobby.Girls;
using Client.Net;
using Client.Ui;

namespace Client.DevScenes.Lobby.Girls;

/// <summary>The full view by itself: the turning of the plane, a picture from an asset host, and what the pointer does.</summary>
public sealed class TestFillView : DevScene
{
    /// <summary>
    /// Columns of posTouch: where a touch began and where it is now. The table's first index is the
    /// touch.
    /// </summary>
    private const int Start = 0, Current = 1;

    private readonly SceneDatingFillView popFillView = new();
    private readonly Label tfScale = new() { Name = "tfScale", FontSize = 22, Y = -110 };
    private readonly TextInput InputField = new("input", new(400, 44)) { Name = "InputField", Text = AssetHost + "1.09b/" };
    private readonly Slider slider = new("well", "bar:pink", "icon/heart", new(300, 20)) { Name = "slider", Y = -50, Value = 0.2f };
    private readonly ImageLoader imageLoader = new() { Room = new(200, 200), Position = new(110, -280) };
    private readonly Vector2[,] posTouch = new Vector2[2, 2];

    public TestFillView()
    {
        View.X = 0;
        View.Add(popFillView);
        View.Add(new Anchor(1, 1)).Add(new Node("tools") { Position = new(-220, -100) })
            .Children.Add([InputField, slider, tfScale, imageLoader]);
        // The figure is looked up when the slider moves, not here, so the speed goes to the one in
        // the view at that moment.
        slider.Changed = _ => popFillView.All<SpineCharacter>().First().GetSpine().Speed = GetSpeed();
        // There is no page to go back to.
        popFillView.btn_close.Active = false;
    }

    /// <summary>Notes where a touch began or where it is now; its first place is its beginning too.</summary>
    public void SetTouch(int touch, int column, Vector2 position)
    {
        posTouch[touch, column] = position;
        // A start of (0, 0) counts as not yet set. After (10, 10) and then (30, 10) the start
        // stays (10, 10) and the drag is (20, 0).
        if (column == Current && posTouch[touch, Start] == default) posTouch[touch, Start] = position;
    }

    /// <summary>
    /// Clears starts as well as current places, so the next press begins a new drag.
    /// </summary>
    public void ZeroTouch() => Array.Clear(posTouch);

    /// <summary>
    /// The slider's first value of 0.2 gives a speed of 1.
    /// </summary>
    public float GetSpeed() => slider.Value * 5;

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_girl1", "Show a girl", OnClickGirl1),
        new("btn_girl2", "Reset pan and zoom", () => popFillView.All<ZoomView>().First().Restart()),
        new("btn_girl3", "Load a picture", () => imageLoader.Load(AssetHost + "girl/character_w02_02.png")),
        new("btn_girl4", "Turn the plane", popFillView.ChangeOrientation),
    ];

    protected override void OnStart() => OnClickGirl1();

    /// <summary>
    /// While nothing lies under the pointer the label keeps its last text. With the pointer up both
    /// places are zero, and so is the distance.
    /// </summary>
    protected override void OnFrame()
    {
        if (App.Pointer.Down) SetTouch(0, Current, App.Pointer.Position);
        else ZeroTouch();
        if (App.Pointer.Hovered is { } hovered) tfScale.Text = $"{hovered.Name} / {posTouch[0, Current] - posTouch[0, Start]:0}";
    }

    /// <summary>
    /// Reads the address field at each call, so an edited address is used from the next click on,
    /// and hands it over before the girl is set.
    /// </summary>
    private void OnClickGirl1()
    {
        PlayAs("", InputField.Text);
        popFillView.SetGirlID("GCR01", "CTEGCR01B");
    }
}
