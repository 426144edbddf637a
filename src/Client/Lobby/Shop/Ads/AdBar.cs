using System.Numerics;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>The look of the lobby's tickets and videos: a small bar with an icon, behind which light breathes while one is due.</summary>
public sealed class AdBar : Node
{
    private const double Breath = 2.4;

    private static readonly Vector2 Measure = new(100, 38);

    private readonly Sprite effect = new("glow:gold") { Name = "effect", Size = Measure + new Vector2(8, 8), Additive = true };
    private readonly Sprite face = new() { Name = "face", Size = Measure };
    private readonly Sprite icon;
    private readonly string ramp;

    /// <summary>Makes itself the body of a button.</summary>
    public AdBar(BtnLobbyAlertBase button, string icon, string ramp = "violet")
        : base("body")
    {
        this.icon = new(icon) { Name = "icon", Size = new(30, 30), Position = new(-33, 3) };
        this.ramp = ramp;
        Children.Add([effect, face, this.icon, Label]);
        (button.Size, button.TouchMargin) = (Measure, 3);
        button.Add(this);
        LobbyTile.Top(button, new(Measure.X / 2 - 8, 19));
    }

    public Label Label { get; } = new()
    {
        Name = "tf", FontSize = 14, Weight = Weight.ExtraBold, EvenDigits = true, Fit = true, Size = new(62, 24), Position = new(15, 1),
    };

    /// <param name="glows">It is due.</param>
    /// <param name="covered">It cannot be pressed.</param>
    public void Show(string text, bool glows, bool covered = false)
    {
        (Label.Text, effect.Active) = (text, glows);
        face.Picture = covered ? $"button:{ramp}:off" : $"button:{ramp}";
        icon.Tint = covered ? Ramp.Steel.Deep : Color.White;
        (Label.Color, Label.Shadow) = covered ? (Ink.Second, (Color?)null) : (Color.White, Ramp.All[ramp].Ink.WithAlpha(0.6f));
    }

    // By the game's clock, so that two bars breathe as one.
    protected override void OnFrame() => effect.Alpha = 0.7f + 0.3f * (float)Math.Sin(App.Clock.Time * Math.Tau / Breath);
}
