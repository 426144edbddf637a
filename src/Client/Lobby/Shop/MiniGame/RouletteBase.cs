/*
 * Draws a wheel, spins it and sets it on a given number; the result comes from the caller, not
 * from the spin. SetData lays out the fields, Play raises a flag that OnFrame and Tick read to
 * turn the wheel and to sound it, and Stop lowers the flag and jumps to the angle of the number.
 * Init should come first, since its index chooses the sounds. The second type only shows the day's
 * numbers on four balls.
 */
using System.Globalization;
using System.Numerics;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>One wheel with two to six numbers; the number that stands on top is drawn.</summary>
public sealed class RouletteBase : Node
{
    /// <summary>
    /// The speed is 1380 degrees a second, which makes 23 degrees in a frame of 1/60 second.
    /// </summary>
    private const float Diameter = 196, DegreesPerSecond = 23 * 60, LabelRadius = 60;
    private const double SoundStep = 0.1;
    private const int LeastNumbers = 2, MostNumbers = 6;

    // The centre ring and the colour of the fields, by a wheel's key.
    private static readonly Dictionary<string, (string Ring, Color Colour)> Looks = new()
    {
        ["R0"] = ("red", Ramp.Ruby.Mid),
        ["R1"] = ("yellow", Ramp.Orange.Mid),
        ["R2"] = ("green", Ramp.Jade.Mid),
        ["GROUP"] = ("blue", Ramp.Sky.Mid),
    };

    /// <summary>
    /// Only what hangs on rotateObj turns, the fields and their numbers. The rim, the centre and
    /// the mark of the winning field stand still.
    /// </summary>
    private readonly Node rotateObj = new("rotateObj"), textList = new("textList");
    private readonly Sprite img = new() { Name = "img" }, spr_selected = new() { Name = "spr_selected" };
    private readonly Sprite spr_round = new() { Name = "spr_round" };
    private readonly Node group = new("group");
    private readonly Label lbNumber = new Label { Name = "lbNumber", FontSize = 38 }.Golden(Weight.Black);
    private readonly Label lbGroup = new Label { Name = "lbGroup", FontSize = 38 }.Golden(Weight.Black);
    private readonly Figure rim = new("roulette/rim") { PlaysWhenShown = "idle" };
    private readonly Emitter fx = Sparkles.Burst(30, 150);
    private readonly Emitter fx_spin = new("common/sparkle")
    {
        Name = "fx_spin", Rate = 70, Life = (0.35f, 0.5f), Speed = (220, 300),
        StartScale = (0.15f, 0.36f), Additive = true, Emitting = false,
        AlphaOverLife = Curve.Lines((0, 0), (0.55f, 0), (0.7f, 1), (1, 0)), Colors = [Ramp.Gold.Mid, Ramp.Gold.Tint],
    };

    /// <summary>
    /// Counts from zero, while the names of the sounds count from one.
    /// </summary>
    private int index;
    private bool isRotating;

    public RouletteBase()
    {
        Size = new(Diameter);
        fx.Name = "fx";
        fx.Y = Diameter / 2;
        rotateObj.Children.Add([img, textList]);
        Children.Add([rotateObj, spr_selected, rim, spr_round, lbNumber, group, fx_spin, fx]);
        group.Add(lbGroup);
        Reset();
    }

    public List<int> list_num { get; private set; } = [];

    /// <summary>The number it stopped on.</summary>
    public int value { get; private set; }

    public bool isGroup { get; private set; }

    /// <summary>It stands on a number that was drawn.</summary>
    public bool IsSelected { get => spr_selected.Active; set => spr_selected.Active = fx.Active = value; }

    /// <summary>How far it is turned.</summary>
    public float Angle => rotateObj.Rotation;

    /// <param name="index">Its place, which chooses its sounds.</param>
    public void Init(int index) => this.index = index;

    /// <summary>Gives it a colour and its numbers.</summary>
    public void SetData(string key, List<int> numbers)
    {
        // Comes before the checks, so the old labels and marks go even when there is nothing new
        // to show.
        Reset();
        if (key.Length == 0 || numbers.Count == 0) return;
        // Keeps the caller's own list, not a copy, and Stop looks the number up in it.
        list_num = numbers;
        isGroup = key == "GROUP";
        // A key without a look gets no centre ring and a navy wheel.
        var known = Looks.TryGetValue(key, out var look);
        (spr_round.Picture, img.Tint) = known ? ("roulette/img_number_" + look.Ring, look.Colour) : ("", Ramp.Navy.Mid);
        // Outside two to six numbers the wheel gets neither new pictures nor labels, though the
        // list and the colour are already set.
        if (numbers.Count is < LeastNumbers or > MostNumbers) return;
        img.Picture = $"roulette/img_roulette_{numbers.Count}";
        spr_selected.Picture = img.Picture + "_result";
        foreach (var (place, number) in numbers.Index())
        {
            // Counted clockwise from the top: of four numbers, place 1 is at 90 degrees and so at
            // (60, 0), on the right.
            var turn = 360f * place / numbers.Count;
            var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
            // 6 and 9 must read apart on their heads.
            var text = number is 6 or 9 ? $"[u]{number}[/u]" : number.ToString(CultureInfo.InvariantCulture);
            // Each label is tilted against its place, so that it stands upright once Stop has
            // turned its field to the top.
            textList.Add(new Label(text)
            {
                FontSize = 30, Weight = Weight.Black, Outline = Ramp.Navy.Ink,
                Position = new Vector2(sin, cos) * LabelRadius, Rotation = -turn,
            });
        }
    }

    /// <summary>Begins to spin.</summary>
    public void Play()
    {
        lbNumber.Text = "";
        group.Active = false;
        isRotating = fx_spin.Emitting = true;
        rim.Play("spin");
    }

    /// <summary>Stands still on a number; one that it does not have leaves it where it is.</summary>
    public void Stop(int number)
    {
        // Done before the number is looked up, so the spin ends even for a number the wheel lacks.
        isRotating = fx_spin.Emitting = false;
        rim.Play("win").Then("idle");
        var place = list_num.IndexOf(number);
        if (place < 0) return;
        value = number;
        var text = number.ToString(CultureInfo.InvariantCulture);
        lbNumber.Text = isGroup ? "" : text;
        lbGroup.Text = text;
        group.Active = isGroup;
        // Replaces the angle the spin had reached. The division leaves no remainder, since 2 to 6
        // all divide 360: place 3 of five gives 3 * 360 / 5 = 216.
        rotateObj.Rotation = place * 360 / list_num.Count;
        IsSelected = true;
        // Jumps a little larger and settles back to full size within a quarter of a second.
        Scale = new(1.08f);
        ScaleTo(1, 0.25).With(Ease.OutBack);
        SoundManager.GetInstance().PlaySFXAddressable($"SFX_MINIGAME_STOP_{index + 1}");
    }

    /// <summary>
    /// Clears what is seen and stops the spin, but list_num and value keep their last contents.
    /// </summary>
    public void Reset()
    {
        textList.Clear();
        lbNumber.Text = "";
        rotateObj.Rotation = 0;
        IsSelected = isRotating = fx_spin.Emitting = group.Active = false;
    }

    protected override void OnShow() => Run(Tick());

    protected override void OnFrame()
    {
        // Scaled by the time of the frame, so the speed does not depend on the frame rate. The
        // angle grows past 360 until Stop or Reset sets it.
        if (isRotating) rotateObj.Rotation += DegreesPerSecond * App.Clock.Delta;
    }

    /// <summary>
    /// Runs on while the wheel stands still and only then stays silent, so Play needs to start
    /// nothing. The first sound may come up to 0.1 second after it.
    /// </summary>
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
            // Centred in a row with gaps of 10: balls of 96 stand at -159, -53, 53 and 159.
            var ball = Add(new Sprite(picture) { Name = $"{place}", Size = new(size), X = (place - 1.5f) * (size + 10) });
            return ball.Add(new Label { Name = "tf", FontSize = size * 0.54f, Weight = Weight.Black, Color = Ramp.Navy.Ink, Y = -1 });
        })];
    }

    /// <summary>Shows the numbers when there are four.</summary>
    public void Init(List<int> list)
    {
        // Any other count blanks all the balls, so the index never leaves the list.
        foreach (var (place, label) in labels.Index())
            label.Text = list.Count == labels.Length ? list[place].ToString(CultureInfo.InvariantCulture) : "";
    }
}
