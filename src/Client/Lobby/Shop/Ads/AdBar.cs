using System.Numerics;

namespace Client;

/// <summary>The look of the lobby's ways to a video: a small bar with an icon, behind which light breathes while one can be seen.</summary>
public sealed class AdBar : Node
{
    private const double Breath = 2.4;

    private static readonly Vector2 Measure = new(146, 38);

    private readonly Sprite effect = new("glow:gold") { Name = "effect", Size = Measure + new Vector2(8, 8), Additive = true };
    private readonly Sprite face = new() { Name = "face", Size = Measure };
    private readonly Sprite icon;

    /// <summary>Makes itself the body of a button.</summary>
    public AdBar(BtnLobbyAlertBase button, string icon)
        : base("body")
    {
        this.icon = new(icon) { Name = "icon", Size = new(38, 38), Position = new(-50, 4) };
        Children.Add([effect, face, this.icon, Label]);
        (button.Size, button.TouchMargin) = (Measure, 3);
        button.Add(this);
        LobbyTile.Top(button, new(Measure.X / 2 - 5, 14));
    }

    public Label Label { get; } = new() { Name = "tf", FontSize = 16, Weight = Weight.ExtraBold, EvenDigits = true, Position = new(19, 2) };

    /// <param name="glows">A video can be seen.</param>
    /// <param name="covered">It cannot be pressed.</param>
    public void Show(string text, bool glows, bool covered = false)
    {
        (Label.Text, effect.Active) = (text, glows);
        face.Picture = covered ? "button:violet:off" : "button:violet";
        icon.Tint = covered ? Ramp.Steel.Deep : Color.White;
        (Label.Color, Label.Shadow) = covered ? (Ink.Second, (Color?)null) : (Color.White, Ramp.Violet.Ink.WithAlpha(0.6f));
    }

    // By the game's clock, so that two bars breathe as one.
    protected override void OnFrame() => effect.Alpha = 0.7f + 0.3f * (float)Math.Sin(App.Clock.Time * Math.Tau / Breath);
}
