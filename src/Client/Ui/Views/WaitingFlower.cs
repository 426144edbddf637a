/*
 * Turns a sprite round and round while it is shown, and cancels the tween when it is hidden.
 */
namespace Client.Ui;

/// <summary>Turns while something is on its way.</summary>
public sealed class WaitingFlower : Sprite
{
    public WaitingFlower()
        : base("common/flower-gold")
    {
        Name = "loading";
        Size = new(64, 64);
    }

    protected override void OnShow()
    {
        // Starting at 0 makes the way to -360 one whole turn.
        Rotation = 0;
        TurnTo(-360, 1.6).Repeat();
    }

    protected override void OnHide() => CancelTweens();
}
