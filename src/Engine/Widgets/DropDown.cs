/*
 * Shows the current choice on a button and, when clicked, builds a scrolling list of rows in the
 * app's overlay. The panel field is the whole open state: it is set while the list is unfolded and
 * null otherwise. Choosing a row, clicking the button again, pressing elsewhere, Escape and hiding
 * the button all end in Close, which destroys the panel, so each opening builds its rows afresh
 * from Choices.
 */
using System.Numerics;

namespace Engine;

/// <summary>A choice that unfolds a list, above everything else, and folds it up when something else is pressed.</summary>
public class DropDown : Node
{
    private const float Gap = 4;

    private readonly string panelPicture;
    private readonly float rowHeight;
    private Node? panel;
    private int index = -1;

    public DropDown(string picture, string panelPicture, Vector2 size, params string[] choices)
    {
        this.panelPicture = panelPicture;
        rowHeight = size.Y;
        Choices = choices;
        Size = size;
        Touchable = true;
        Name = "dropdown";
        Add(new Sprite(picture) { Size = size });
        Label = Add(new Label { FontSize = 17, Width = size.X - 44, X = -8, Align = Align.Left });
        Arrow = Add(new Line(new(-5, 2.5f), new(0, -2.5f), new(5, 2.5f)) { Thickness = 2.4f, X = size.X / 2 - 20 });
        // Presses on the button itself are left out, since closing here would let the click that
        // follows unfold the list again. Presses inside the list are left out so that a row lives
        // long enough to get its click.
        Listen(App.Pointer.PressBegan, met => { if (panel != null && met?.Above<DropDown>() != this && !Holds(met)) Close(); });
        // Comes after Label and Choices are set, because the setter uses both.
        Index = 0;
    }

    public Label Label { get; }

    public Line Arrow { get; }

    /// <summary>
    /// Replacing it changes neither the label nor an unfolded list; set Index again to renew the
    /// label.
    /// </summary>
    public IReadOnlyList<string> Choices { get; set; }

    public int Index
    {
        get => index;
        set
        {
            index = value;
            // The cast turns -1 into a huge number, so one comparison catches both ends; an index
            // out of range shows an empty label. Changed is not run from here.
            Label.Text = (uint)value < Choices.Count ? Choices[value] : "";
        }
    }

    /// <summary>Runs when the player has chosen.</summary>
    public Action<int>? Changed { get; set; }

    public bool Open => panel != null;

    public void Close()
    {
        panel?.Destroy();
        panel = null;
    }

    /// <summary>Whether a node belongs to the unfolded list, which hangs above everything and not below this one.</summary>
    public bool Holds(Node? node) => panel?.IsAbove(node) == true;

    protected internal override bool Answers => true;

    protected override void OnClick()
    {
        if (panel != null)
        {
            Close();
            return;
        }
        // Below the button, or above it where there is more room; what fits nowhere scrolls.
        float length = Choices.Count * rowHeight, half = App.Stage.Size.Y / 2;
        var (low, high) = (ToWorld(new(0, Bounds.Low.Y)), ToWorld(new(0, Bounds.High.Y)));
        // One gap parts the list from the button, the other from the stage's edge. With half =
        // 360, a button from -200 to -160 has 152 below and 512 above, so a list of 200 opens
        // upwards, centred at -56.
        float roomBelow = low.Y + half - 2 * Gap, roomAbove = half - high.Y - 2 * Gap;
        var above = length > roomBelow && roomAbove > roomBelow;
        var size = Size with { Y = Math.Min(length, above ? roomAbove : roomBelow) };
        var middle = above ? high.Y + size.Y / 2 + Gap : low.Y - size.Y / 2 - Gap;
        panel = new Node("choices") { Group = true, Position = new(low.X, middle), Size = size, Touchable = true };
        panel.Add(new Sprite(panelPicture) { Size = size });
        var list = panel.Add(new ScrollArea { Size = size });
        for (var i = 0; i < Choices.Count; i++) list.Body.Add(Row(i));
        list.Length = length;
        App.Overlay.Add(panel);
    }

    // The key that leads back folds the list up first.
    protected override void OnFrame()
    {
        if (panel != null && App.Keyboard.Take(Key.Escape)) Close();
    }

    /// <summary>
    /// The panel hangs in the overlay, not below this node, so it has to be removed separately.
    /// </summary>
    protected override void OnHide() => Close();

    private Node Row(int item)
    {
        // Rows are placed by their middles, downwards from 0: with a row height of 40 they lie at
        // -20, -60 and so on, each 36 high.
        var row = new Node(Choices[item]) { Size = new(Size.X - 8, rowHeight - 4), Position = new(Size.X / 2, -(item + 0.5f) * rowHeight) };
        if (item == index) row.Add(new Sprite(Pictures.White) { Size = row.Size, Alpha = 0.12f });
        row.Add(new Label(Choices[item]) { FontSize = 17, Width = Size.X - 28, Align = Align.Left });
        row.Clicked = () =>
        {
            // The index is set and the list folded before Changed runs, so its handler sees the
            // new state. Choosing the current row runs it too.
            Index = item;
            Close();
            Changed?.Invoke(item);
        };
        return row;
    }
}
