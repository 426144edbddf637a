using System.Globalization;
using System.Numerics;

namespace Client;

/// <summary>One wheel with two to six numbers; the number that stands on top is drawn.</summary>
public sealed class RouletteBase : Node
{
    public const float Diameter = 196;

    private const float DegreesPerSecond = 23 * 60, LabelRadius = 64;
    private const double SoundStep = 0.1;
    private const int LeastNumbers = 2, MostNumbers = 6;

    // The colour of each wheel by its key.
    private static readonly Dictionary<string, string> Colours = new() { ["R0"] = "ruby", ["R1"] = "orange", ["R2"] = "jade", ["GROUP"] = "sky" };

    private readonly Sprite spr_selected = new("common/glow") { Name = "spr_selected", Size = new(Diameter * 1.42f), Additive = true, Tint = Ramp.Gold.Mid };
    private readonly Node rotateObj = new("rotateObj");
    private readonly Sprite img = new() { Name = "img", Size = new(Diameter) };
    private readonly Node textList = new("textList");
    private readonly Label lbNumber = new() { Name = "lbNumber", FontSize = 40, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink };
    private readonly Emitter fx = new("common/sparkle")
    {
        Name = "fx",
        Life = (0.4f, 0.9f),
        Speed = (120, 320),
        Drag = 0.9f,
        StartScale = (0.2f, 0.55f),
        Additive = true,
        ScaleOverLife = Curve.Lines((0, 1), (1, 0)),
        Colors = [Ramp.Gold.Mid, Ramp.Gold.Tint],
    };

    private int index;
    private bool isRotating;

    public RouletteBase()
    {
        Size = new(Diameter);
        Add(spr_selected);
        Add(new Sprite("common/ground") { Size = new(170, 26), Y = -Diameter / 2 - 8 });
        Add(rotateObj).Add(img);
        rotateObj.Add(textList);
        Add(new Sprite("wheel-hub") { Size = new(70, 70) });
        Add(lbNumber);
        Add(new Sprite("wheel-pointer") { Size = new(30, 34), Y = Diameter / 2 + 2 });
        Add(fx);
        Reset();
    }

    public List<int> list_num { get; private set; } = [];

    /// <summary>The number it stopped on.</summary>
    public int value { get; private set; }

    public bool isGroup { get; private set; }

    /// <summary>It stands on a number that was drawn.</summary>
    public bool IsSelected { get => spr_selected.Active; set => spr_selected.Active = value; }

    /// <summary>How far it is turned.</summary>
    public float Angle => rotateObj.Rotation;

    /// <param name="index">Its place, which chooses its sounds.</param>
    public void Init(int index) => this.index = index;

    /// <summary>Gives it a colour and its numbers.</summary>
    public void SetData(string key, List<int> numbers)
    {
        Reset();
        if (key.Length == 0 || numbers.Count == 0) return;
        list_num = numbers;
        isGroup = key == "GROUP";
        img.Picture = $"wheel:{Colours.GetValueOrDefault(key, "navy")}:{numbers.Count}";
        if (numbers.Count is < LeastNumbers or > MostNumbers) return;
        foreach (var (place, number) in numbers.Index())
        {
            float turn = 360f * place / numbers.Count;
            var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
            // 6 and 9 must read apart on their heads.
            string text = number is 6 or 9 ? $"[u]{number}[/u]" : number.ToString(CultureInfo.InvariantCulture);
            textList.Add(new Label(text) { FontSize = 30, Weight = Weight.Black, Shadow = Ramp.Navy.Ink.WithAlpha(0.6f), Position = new Vector2(sin, cos) * LabelRadius, Rotation = -turn });
        }
    }

    /// <summary>Begins to spin.</summary>
    public void Play()
    {
        lbNumber.Text = "";
        isRotating = true;
    }

    /// <summary>Stands still on a number; one that it does not have leaves it where it is.</summary>
    public void Stop(int number)
    {
        isRotating = false;
        int place = list_num.IndexOf(number);
        if (place < 0) return;
        value = number;
        lbNumber.Text = number.ToString(CultureInfo.InvariantCulture);
        rotateObj.Rotation = place * 360 / list_num.Count;
        IsSelected = true;
        fx.Burst(24);
        Scale = new(1.08f);
        ScaleTo(1, 0.25).With(Ease.OutBack);
        SoundManager.GetInstance().PlaySFXAddressable($"SFX_MINIGAME_STOP_{index + 1}");
    }

    public void Reset()
    {
        textList.Clear();
        lbNumber.Text = "";
        rotateObj.Rotation = 0;
        (IsSelected, isRotating) = (false, false);
    }

    protected override void OnShow() => Run(Tick());

    protected override void OnFrame()
    {
        if (isRotating) rotateObj.Rotation += DegreesPerSecond * App.Clock.Delta;
    }

    private IEnumerator<Wait> Tick()
    {
        while (true)
        {
            yield return Wait.Seconds(SoundStep);
            if (isRotating) SoundManager.GetInstance().PlaySFXAddressable($"SFX_MINIGAME_SPIN_{index + 1}");
        }
    }
}

/// <summary>The day's four numbers.</summary>
public sealed class UILottoNums : Node
{
    private static readonly string[] Balls = ["ball:sky", "ball:ruby", "ball:orange", "ball:jade"];

    private readonly Label[] labels;

    /// <param name="size">The diameter of a ball.</param>
    public UILottoNums(float size)
    {
        Name = "lottoNums";
        labels = [.. Balls.Select((picture, place) =>
        {
            var ball = Add(new Sprite(picture) { Name = $"{place}", Size = new(size), X = (place - 1.5f) * (size + 10) });
            return ball.Add(new Label { Name = "tf", FontSize = size * 0.54f, Weight = Weight.Black, Color = Ramp.Navy.Ink, Y = -1 });
        })];
    }

    /// <summary>Shows the numbers when there are four.</summary>
    public void Init(List<int> list)
    {
        foreach (var (place, label) in labels.Index()) label.Text = list.Count == labels.Length ? list[place].ToString(CultureInfo.InvariantCulture) : "";
    }
}
