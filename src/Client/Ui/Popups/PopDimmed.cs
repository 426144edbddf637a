using System.Numerics;

namespace Client.Ui;

/// <summary>
/// Keeps the player from pressing while a request runs. A short request is not seen; a longer one darkens the screen and turns a flower.
/// </summary>
[Popup("pop_dimmed")]
public sealed class PopDimmed : PopupBase
{
    private const double Grace = 0.35;

    private readonly Node seen = new("seen");

    public PopDimmed()
        : base(darkens: false)
    {
        (useBackButton, Grows) = (false, false);
        var plane = new Vector2(Stage.MaxWidth);
        Body.Add(new Node("cover") { Size = plane, Touchable = true });
        Body.Add(seen);
        seen.Add(new Sprite(Pictures.White) { Size = plane, Tint = Color.Hex("#04041A"), Alpha = 0.5f });
        seen.Add(new WaitingFlower());
    }

    protected override void OnShow()
    {
        base.OnShow();
        seen.CancelTweens();
        seen.Alpha = 0;
        seen.FadeTo(1, 0.2).Delay(Grace);
    }
}
