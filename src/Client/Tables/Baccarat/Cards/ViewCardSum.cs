/*
 * Shows a side's title on a coloured badge with the point beside it. Setting num shows or hides
 * the whole badge, and Flash adds a short-lived ring around the number.
 */
using System.Globalization;
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>A side's name and its point, above its cards.</summary>
public sealed class ViewCardSum : Node
{
    private readonly Sprite go;
    private readonly Label tf = new() { Name = "tf", FontSize = 25, Weight = Weight.Black, Color = Ramp.Navy.Ink, X = 47 };
    private int? _num;

    public ViewCardSum(AreaShape side)
    {
        Name = "viewCardSum";
        go = Add(new Sprite("baccarat/point-" + side.Colour) { Name = "go", Active = false });
        go.Add(new Label(side.Title) { FontSize = 16, Weight = Weight.Black, Shadow = side.Ramp.Ink.WithAlpha(0.6f), X = -16 });
        go.Add(tf);
    }

    /// <summary>The point; none while no card is open.</summary>
    public int? num
    {
        get => _num;
        set
        {
            // Zero is a point like the others and keeps the badge up; only null hides it and
            // blanks the text.
            _num = value;
            go.Active = value != null;
            tf.Text = value?.ToString(CultureInfo.InvariantCulture) ?? "";
        }
    }

    /// <summary>Lets the point leap out for a moment.</summary>
    public void Flash(int point)
    {
        // The argument only names the ring; the number shown stays that of num. The ring is
        // destroyed when its fade ends, so repeated flashes do not pile up.
        var fx = go.Add(new Sprite("common/ring") { Name = $"fx_{point}", Size = new(44, 44), X = tf.X, Tint = Ramp.Gold.Tint });
        fx.ScaleTo(2.4f, 0.5).With(Ease.OutCubic);
        fx.FadeTo(0, 0.5).Then(fx.Destroy);
        tf.Animate(1.9f, 1, 0.4, scale => tf.Scale = new(scale)).With(Ease.OutBack);
    }
}
