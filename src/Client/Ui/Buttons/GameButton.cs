using System.Numerics;

namespace Client.Ui;

/// <summary>
/// A raised button in one of the game's colours, with its text in the right ink. Gold is for the one main action of a screen.
/// </summary>
public class GameButton : SoundButton
{
    private readonly ButtonSheen sheen;
    private string ramp;

    /// <param name="ramp">The colour: gold, navy, jade, ruby and so on, see <see cref="Ramp"/>.</param>
    public GameButton(string ramp, string text, Vector2 size, Action? clicked = null)
        : base("button:" + ramp, text)
    {
        this.ramp = ramp;
        Size = size;
        Clicked = clicked;
        Style(Label, ramp);
        Label.FontSize = Math.Clamp(size.Y * 0.4f, 14, 24);
        Label.Fit = true;
        Label.Size = size - new Vector2(24, 8);
        Insert(1, sheen = new ButtonSheen(size) { Active = ramp == "gold" });
    }

    /// <summary>Gives it another colour.</summary>
    public void Paint(string ramp)
    {
        this.ramp = ramp;
        Picture = "button:" + ramp;
        OnEnabled();
    }

    // A button that is off does not shine, and the dark ink of gold cannot be read on it.
    protected override void OnEnabled()
    {
        Style(Label, Enabled ? ramp : "navy");
        sheen.Active = Enabled && ramp == "gold";
    }

    /// <summary>Gives a text on a colour its ink: dark on gold and steel, else white with a hard copy below.</summary>
    public static void Style(Label label, string ramp)
    {
        var ink = Ramp.All[ramp].Ink;
        var bright = ramp is "gold" or "steel";
        label.Weight = Weight.ExtraBold;
        label.Color = bright ? ink : Color.White;
        label.Shadow = bright ? null : ink.WithAlpha(0.6f);
    }
}
