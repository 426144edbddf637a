/*
 * Moves a slanted band of light across a button for half a second in every six. OnShow sets the
 * starting time, and OnFrame works out the band's place and strength from the clock alone, so no
 * step is stored between frames.
 */
using System.Numerics;

namespace Client.Ui;

/// <summary>A light that runs over a golden button now and then.</summary>
public sealed class ButtonSheen : Node
{
    private const double Every = 6, Length = 0.5;

    private static readonly Gradient Light =
        new((0, Color.White.WithAlpha(0)), (0.5f, Color.White.WithAlpha(0.6f)), (1, Color.White.WithAlpha(0)));

    private readonly Sprite band;
    private double since;

    /// <param name="size">The button's.</param>
    public ButtonSheen(Vector2 size)
    {
        Name = "sheen";
        // Inside of the rim and above the lip.
        Size = size - new Vector2(8, 10);
        // With the height cut by 10 this leaves 3 free above and 7 below.
        Y = 2;
        Clip = true;
        band = Add(new Sprite(Pictures.White) { Size = new(size.Y * 2, 34), Rotation = 66, Gradient = Light, Active = false });
    }

    /// <summary>
    /// Dating the start back by 3 of the 6 seconds brings the first run 3 seconds after showing.
    /// </summary>
    protected override void OnShow() => since = App.Clock.RealTime - Every / 2;

    protected override void OnFrame()
    {
        // Runs from 0 to 12 in each period, and only the part below 1 is a run: 0.25 seconds in
        // gives 0.5, the middle of the button at full strength.
        var share = (float)((App.Clock.RealTime - since) % Every / Length);
        band.Active = share < 1;
        if (!band.Active) return;
        share = Ease.InOutQuad(share);
        band.X = (share - 0.5f) * (Size.X + 60);
        band.Alpha = MathF.Sin(share * MathF.PI);
    }
}
