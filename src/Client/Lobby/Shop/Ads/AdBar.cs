using System.Numerics;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>The look of the lobby's tickets and videos: an icon on a small well, behind which light breathes while one is due.</summary>
public sealed class AdBar : Node
{
    private const double Breath = 2.4;
    private const float IconX = -32;

    private static readonly Vector2 Measure = new(98, 34);

    private readonly Sprite effect = new("common/glow")
    {
        Name = "effect", Size = new(76, 76), X = IconX, Additive = true, Tint = Ramp.Gold.Mid,
    };
    private readonly Sprite icon;

    /// <summary>Makes itself the body of a button.</summary>
    /// <param name="money">A small icon of what it can win.</param>
    public AdBar(BtnLobbyAlertBase button, string icon, string money = "")
        : base("body")
    {
        this.icon = new(icon) { Name = "icon", Size = new(34, 34), Position = new(IconX, 1) };
        if (money.Length > 0) this.icon.Add(new Sprite(money) { Size = new(17, 17), Position = new(7, -10) });
        Children.Add([new Sprite("well") { Name = "face", Size = Measure }, effect, this.icon, Label]);
        button.Size = Measure;
        button.TouchMargin = 4;
        button.Add(this);
        // Four of them stand side by side: badges of the usual size would be all that is seen.
        Add(new Node { Position = new(IconX + 14, 15), Scale = new(0.7f) }).Add(button.objAlert);
    }

    public Label Label { get; } = new()
    {
        Name = "tf", FontSize = 13.5f, Weight = Weight.Bold, EvenDigits = true, Fit = true, Size = new(56, 24), X = 15,
    };

    /// <param name="glows">It is due.</param>
    /// <param name="covered">It cannot be pressed.</param>
    public void Show(string text, bool glows, bool covered = false)
    {
        Label.Text = text;
        effect.Active = glows;
        icon.Tint = covered ? Ramp.Steel.Deep : Color.White;
        Label.Color = glows ? Ramp.Gold.Tint : Ink.Second;
    }

    // By the game's clock, so that all bars breathe as one.
    protected override void OnFrame() => effect.Alpha = 0.45f + 0.25f * (float)Math.Sin(App.Clock.Time * Math.Tau / Breath);
}
