namespace Client.Ui;

/// <summary>
/// Takes all presses while something is on its way. A short wait is not seen; a longer one darkens the screen and turns a flower.
/// </summary>
public sealed class WaitingVeil : Node
{
    private readonly double grace;
    private readonly Node seen = new("seen");

    /// <param name="grace">The seconds that nobody sees.</param>
    public WaitingVeil(double grace)
    {
        this.grace = grace;
        Size = new(Stage.MaxWidth);
        Touchable = true;
        Add(seen);
        seen.Add(new Sprite(Pictures.White) { Size = Size, Tint = Color.Hex("#04041A"), Alpha = 0.5f });
        seen.Add(new WaitingFlower());
    }

    protected override void OnShow()
    {
        seen.CancelTweens();
        seen.Alpha = 0;
        seen.FadeTo(1, 0.2).Delay(grace);
    }
}
