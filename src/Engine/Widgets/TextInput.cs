using System.Numerics;

namespace Engine;

/// <summary>
/// A line of text that the player writes. Pressing it gives it the keyboard, pressing elsewhere takes it away; one field has it at a time.
/// </summary>
public class TextInput : Node, IDraggable
{
    internal static readonly Vector2 CaretSize = new(2, 22);

    private const float Padding = 14;

    private readonly string picture;
    private readonly Node window;
    private readonly Sprite caret, marked, underline;
    private readonly Label text;
    private readonly Label hint;
    private string value = "", composed = "";

    // The selection lies between the caret's place and the one where it began.
    private int place, begin;
    private double blinkFrom;

    /// <param name="picture">The well; with ":focus" behind its name where such a picture exists.</param>
    public TextInput(string picture, Vector2 size, string hint = "")
    {
        this.picture = picture;
        Size = size;
        Touchable = true;
        Name = "input";
        Face = Add(new Sprite(picture) { Size = size });
        window = Add(new Node("window") { Size = size - new Vector2(2 * Padding, 0), Clip = true });
        var left = new Vector2(0, 0.5f);
        marked = window.Add(new Sprite(Pictures.White)
        {
            Name = "marked", Pivot = left, Tint = Color.Hex("#19DBFF"), Alpha = 0.35f, Active = false,
        });
        text = window.Add(new Label { FontSize = 17, Markup = false, Align = Align.Left, Pivot = left });
        this.hint = window.Add(new Label(hint)
        {
            FontSize = 17, Color = Color.Hex("#93A0DC"), Align = Align.Left, Pivot = left, X = window.Bounds.Low.X + 5,
        });
        underline = window.Add(new Sprite(Pictures.White) { Name = "underline", Pivot = left, Y = -11, Active = false });
        caret = window.Add(new Sprite(Pictures.White) { Size = CaretSize, Tint = Color.Hex("#19DBFF"), Active = false });
        Listen(App.Pointer.PressBegan, met => { if (met != this) Focused = false; });
        Show();
    }

    public Sprite Face { get; }

    /// <summary>The longest text; 0 for any length.</summary>
    public int Limit { get; set; }

    /// <summary>Which characters may be written; all without it.</summary>
    public Func<char, bool>? Allowed { get; set; }

    /// <summary>Shows dots in place of the characters.</summary>
    public bool Hidden { get; set; }

    /// <summary>Takes the letters that stand on the keys, as an id or a code does: no input method makes others of them.</summary>
    public bool Plain { get; set; }

    public string Text
    {
        get => value;
        set
        {
            if (this.value == value) return;
            this.value = value;
            place = begin = value.Length;
            Show();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Runs after every change.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>Runs when the player presses enter.</summary>
    public Action<string>? Submitted { get; set; }

    /// <summary>The keyboard writes here.</summary>
    public bool Focused
    {
        get => App.Keyboard.Field == this;
        set
        {
            if (Focused == value) return;
            var before = App.Keyboard.Field;
            App.Keyboard.Field = value ? this : null;
            before?.ShowFocus();
            if (value) ShowFocus();
        }
    }

    /// <summary>Where the next letter will stand.</summary>
    internal Vector2 Caret => caret.WorldPosition;

    private int From => Math.Min(place, begin);

    private int To => Math.Max(place, begin);

    bool IDraggable.DragBegin(Vector2 at, Vector2 direction) => Math.Abs(direction.X) > Math.Abs(direction.Y);

    void IDraggable.Drag(Vector2 at, Vector2 delta) => Move(GapAt(at), selects: true);

    void IDraggable.DragEnd(Vector2 at) { }

    protected override void OnPress(bool down)
    {
        if (!down) return;
        var selects = Focused && App.Pointer.Shift;
        Focused = true;
        if (App.Pointer.Second) SelectWord(GapAt(App.Pointer.Position));
        else Move(GapAt(App.Pointer.Position), selects);
    }

    protected override void OnHide() => Focused = false;

    protected override void OnFrame()
    {
        if (!Focused) return;
        for (var i = 0; i < App.Keyboard.Strokes.Count; i++)
        {
            var stroke = App.Keyboard.Strokes[i];
            if (stroke.Key is { } key) Press(key, stroke);
            else Write(stroke.Text);
        }
        if (composed != App.Keyboard.Composing)
        {
            composed = App.Keyboard.Composing;
            Show();
        }
        caret.Active = Focused && (App.Clock.RealTime - blinkFrom) % 1.0 < 0.6;
    }

    private void ShowFocus()
    {
        begin = place;
        composed = App.Keyboard.Composing = "";
        blinkFrom = App.Clock.RealTime;
        Face.Picture = Focused && App.Pictures.Has(picture + ":focus") ? picture + ":focus" : picture;
        Show();
    }

    private void Press(Key key, Stroke stroke)
    {
        switch (key)
        {
            case Key.A when stroke.Control:
                begin = 0;
                Move(value.Length, selects: true);
                break;
            case Key.C or Key.X when stroke.Control && From < To:
                // Nobody else may read what is hidden here.
                if (!Hidden) App.Platform.Clipboard = value[From..To];
                if (key == Key.X) Replace("");
                break;
            case Key.V when stroke.Control:
                Write(App.Platform.Clipboard);
                break;
            case Key.Backspace or Key.Delete:
                if (From == To) begin = Beside(place, key == Key.Delete ? 1 : -1);
                if (From < To) Replace("");
                break;
            case Key.Left or Key.Right:
                var step = key == Key.Right ? 1 : -1;
                // Without Shift a selection ends at its edge.
                Move(stroke.Shift || From == To ? Beside(place, step) : step > 0 ? To : From, stroke.Shift);
                break;
            case Key.Home or Key.End:
                Move(key == Key.Home ? 0 : value.Length, stroke.Shift);
                break;
            case Key.Enter:
                Submitted?.Invoke(value);
                break;
        }
    }

    private void Write(string typed)
    {
        if (Fitting(typed) is { Length: > 0 } written) Replace(written);
    }

    // What of a text may stand in the place of the selection.
    private string Fitting(string typed)
    {
        var allowed = string.Concat(typed.Where(character => !char.IsControl(character) && (Allowed?.Invoke(character) ?? true)));
        var room = Limit - value.Length + To - From;
        if (Limit == 0 || allowed.Length <= room) return allowed;
        allowed = allowed[..Math.Max(0, room)];
        return allowed.Length > 0 && char.IsHighSurrogate(allowed[^1]) ? allowed[..^1] : allowed;
    }

    // The gap next to another one. An emoji is two characters that are never parted.
    private int Beside(int gap, int step)
    {
        gap = Math.Clamp(gap + step, 0, value.Length);
        return gap > 0 && gap < value.Length && char.IsSurrogatePair(value[gap - 1], value[gap]) ? gap + step : gap;
    }

    // The nearest gap between two characters.
    private int GapAt(Vector2 point)
    {
        float x = window.ToLocal(point).X - text.X, best = float.MaxValue;
        var nearest = 0;
        for (var i = 0; ; i = Beside(i, 1))
        {
            var away = Math.Abs(WidthTo(i) - x);
            if (away >= best) break;
            (best, nearest) = (away, i);
            if (i == value.Length) break;
        }
        return nearest;
    }

    private void SelectWord(int at)
    {
        // Dots tell nothing of the words behind them.
        var end = Hidden ? -1 : value.IndexOf(' ', at);
        begin = Hidden ? 0 : value[..at].LastIndexOf(' ') + 1;
        Move(end < 0 ? value.Length : end, selects: true);
    }

    private void Move(int to, bool selects)
    {
        place = to;
        if (!selects) begin = to;
        blinkFrom = App.Clock.RealTime;
        Show();
    }

    private void Replace(string by)
    {
        var from = From;
        value = value.Remove(from, To - from).Insert(from, by);
        place = begin = from + by.Length;
        blinkFrom = App.Clock.RealTime;
        Show();
        Changed?.Invoke(value);
    }

    private float WidthTo(int end)
    {
        var shown = text.Text;
        // A label counts no spaces at its end.
        var width = Measure(shown[..end] + "|") - Measure("|");
        text.Text = shown;
        return width;
    }

    private float Measure(string printed)
    {
        text.Text = printed;
        return text.PrintedSize.X;
    }

    private void Show()
    {
        // Open letters stand where they will be written.
        var open = Fitting(composed);
        var (from, to) = open.Length == 0 ? (place, place) : (From, From + open.Length);
        text.Text = Hidden ? new string('●', value.Length) : open.Length == 0 ? value : value.Remove(From, To - From).Insert(From, open);
        hint.Active = text.Text.Length == 0;
        // A long text moves no further than the caret needs.
        float left = window.Bounds.Low.X, room = window.Size.X - 4, before = WidthTo(to), all = WidthTo(text.Text.Length);
        text.X = Math.Clamp(Math.Max(text.X, left + Math.Min(0, room - all)), left - before, left + Math.Min(0, room - before));
        caret.X = text.X + before + 1;
        caret.Active = Focused;
        Mark(underline, open.Length > 0, from, to, 2);
        Mark(marked, open.Length == 0 && From < To, From, To, 26);
    }

    private void Mark(Sprite mark, bool shown, int from, int to, float height)
    {
        mark.Active = shown;
        if (!shown) return;
        mark.X = text.X + WidthTo(from);
        mark.Size = new(WidthTo(to) - WidthTo(from), height);
    }
}
