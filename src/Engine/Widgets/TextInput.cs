using System.Numerics;

namespace Engine;

/// <summary>A line of text that the player writes. Pressing it gives it the keyboard, pressing elsewhere takes it away.</summary>
public class TextInput : Node
{
    private const float Padding = 14;

    private readonly string picture;
    private readonly Node window;
    private readonly Sprite caret, marked;
    private readonly Label text;
    private readonly Label hint;
    private string value = "";
    private int place;
    private bool selected;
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
        caret = window.Add(new Sprite(Pictures.White) { Size = new(2, 22), Tint = Color.Hex("#19DBFF"), Active = false });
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

    public string Text
    {
        get => value;
        set
        {
            if (this.value == value) return;
            this.value = value;
            place = value.Length;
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
        get => focused;
        set
        {
            if (focused == value) return;
            focused = value;
            selected = false;
            blinkFrom = App.Clock.RealTime;
            Face.Picture = value && App.Pictures.Has(picture + ":focus") ? picture + ":focus" : picture;
            Show();
        }
    }
    private bool focused;

    protected override void OnPress(bool down)
    {
        if (!down) return;
        Focused = true;
        selected = false;
        // The nearest gap between two characters.
        float x = window.ToLocal(App.Pointer.Position).X - text.X, best = float.MaxValue;
        for (var i = 0; i <= value.Length; i = Beside(i, 1))
        {
            var away = Math.Abs(WidthTo(i) - x);
            if (away >= best) break;
            best = away;
            place = i;
        }
        Show();
    }

    protected override void OnHide() => Focused = false;

    protected override void OnFrame()
    {
        if (!focused) return;
        var keyboard = App.Keyboard;
        if (keyboard.Typed.Length > 0) Write(keyboard.Typed);
        foreach (var key in keyboard.Down) Press(key, keyboard.Control);
        caret.Active = focused && (App.Clock.RealTime - blinkFrom) % 1.0 < 0.6;
    }

    private void Press(Key key, bool control)
    {
        switch (key)
        {
            case Key.A when control:
                selected = value.Length > 0;
                Show();
                break;
            case Key.C or Key.X when control && selected:
                // Nobody else may read what is hidden here.
                if (!Hidden) App.Platform.Clipboard = value;
                if (key == Key.X) Replace(0, value.Length, "");
                break;
            case Key.Backspace or Key.Delete when selected:
                Replace(0, value.Length, "");
                break;
            case Key.Backspace when place > 0:
                var before = Beside(place, -1);
                Replace(before, place - before, "");
                break;
            case Key.Delete when place < value.Length:
                Replace(place, Beside(place, 1) - place, "");
                break;
            case Key.Left or Key.Right or Key.Home or Key.End:
                place = key switch
                {
                    Key.Left => Math.Max(0, Beside(place, -1)),
                    Key.Right => Math.Min(value.Length, Beside(place, 1)),
                    Key.Home => 0,
                    _ => value.Length,
                };
                selected = false;
                Show();
                break;
            case Key.V when control:
                Write(App.Platform.Clipboard);
                break;
            case Key.Enter:
                Submitted?.Invoke(value);
                break;
        }
    }

    private void Write(string typed)
    {
        var allowed = string.Concat(typed.Where(character => !char.IsControl(character) && (Allowed?.Invoke(character) ?? true)));
        var (at, replaced) = selected ? (0, value.Length) : (place, 0);
        var room = Limit - value.Length + replaced;
        if (Limit > 0 && allowed.Length > room)
        {
            allowed = allowed[..Math.Max(0, room)];
            if (allowed.Length > 0 && char.IsHighSurrogate(allowed[^1])) allowed = allowed[..^1];
        }
        if (allowed.Length > 0) Replace(at, replaced, allowed);
    }

    // The gap next to another one. An emoji is two characters that are never parted.
    private int Beside(int gap, int step)
    {
        gap += step;
        return gap > 0 && gap < value.Length && char.IsSurrogatePair(value[gap - 1], value[gap]) ? gap + step : gap;
    }

    private void Replace(int at, int length, string by)
    {
        value = value.Remove(at, length).Insert(at, by);
        place = at + by.Length;
        selected = false;
        blinkFrom = App.Clock.RealTime;
        Show();
        Changed?.Invoke(value);
    }

    private float WidthTo(int end)
    {
        var shown = Shown;
        text.Text = shown[..end];
        var width = end == 0 ? 0 : text.PrintedSize.X;
        text.Text = shown;
        return width;
    }

    private string Shown => Hidden ? new string('●', value.Length) : value;

    private void Show()
    {
        text.Text = Shown;
        hint.Active = value.Length == 0;
        float before = WidthTo(place), room = window.Size.X - 4;
        text.X = window.Bounds.Low.X - Math.Max(0, before - room);
        caret.X = text.X + before + 1;
        caret.Active = focused;
        marked.Active = selected;
        if (selected)
        {
            marked.X = text.X;
            marked.Size = new(text.PrintedSize.X, 26);
        }
    }
}
