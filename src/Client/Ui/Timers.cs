namespace Client;

/// <summary>The time left for a turn: a bar that empties, with a spark at its edge.</summary>
public class UITimebar : Node
{
    private float _value;

    public UITimebar(Sprite spr, Sprite spr_back, Node fx)
    {
        this.spr_back = Add(spr_back);
        this.spr = Add(spr);
        this.fx = Add(fx);
        Size = spr.Size;
        Value = 0;
    }

    public Sprite spr { get; }

    /// <summary>What the bar has already left free.</summary>
    public Sprite spr_back { get; }

    public Node fx { get; }

    /// <summary>From 1, all time left, to 0.</summary>
    public float Value
    {
        get => _value;
        set
        {
            _value = value;
            spr.FillAmount = value;
            spr_back.FillAmount = 1 - value;
            fx.Active = value is > 0 and < 1;
            fx.X = (value - 0.5f) * spr.Size.X;
        }
    }
}

/// <summary>A bar that follows the clock: full until half of the time is left, then empty at its end.</summary>
public class UITimebarSimple : Node
{
    private double start;
    private double left;
    private double total = 1;

    public UITimebarSimple(ProgressBar bar) => Bar = Add(bar);

    public ProgressBar Bar { get; }

    public void SetTimelimit(TimeSpan time_span, TimeSpan time_total)
    {
        (start, left, total) = (App.Clock.RealTime, time_span.TotalSeconds, time_total.TotalSeconds);
        Show();
    }

    protected override void OnShow() => Show();

    protected override void OnFrame() => Show();

    private void Show() => Bar.Value = (float)(2 * (left - (App.Clock.RealTime - start)) / total);
}

/// <summary>An amount or hand name written with pictures.</summary>
public class ViewImageFont : Node
{
    private const float SpaceWidth = 10, OtherWidth = 22;

    // Picture and the pen's way to the next character.
    private static readonly Dictionary<char, (string Picture, float Advance)> Pictures = new()
    {
        ['억'] = ("num_a1", 30),
        ['만'] = ("num_a2", 30),
        ['돌'] = ("num_a3", 35),
        ['파'] = ("num_a4", 35),
        ['!'] = ("num_a5", 20),
    };

    private readonly string folder;

    /// <param name="folder">Where the pictures "num0" to "num9" and "num_a1" to "num_a5" lie.</param>
    public ViewImageFont(string folder)
    {
        this.folder = folder;
        area = Add(new Node("area"));
    }

    public Node area { get; }

    public void Init(string str)
    {
        area.Clear();
        float pen = 0, width = 0;
        foreach (char character in str)
        {
            if (character == ' ')
            {
                pen += SpaceWidth;
                continue;
            }
            var (picture, advance) = char.IsAsciiDigit(character) ? ($"num{character}", 26) : Pictures.GetValueOrDefault(character, ("", OtherWidth));
            Node drawn = picture.Length > 0 ? new Sprite($"{folder}/{picture}") : new Label(character.ToString()) { FontSize = 30, Weight = Weight.Black };
            drawn.X = pen;
            area.Add(drawn);
            width = pen + drawn.Size.X / 2;
            pen += advance;
        }
        float first = area.Children.Count > 0 ? -area.Children[0].Size.X / 2 : 0;
        area.X = -(first + width) / 2;
    }
}
