using System.Numerics;

namespace Client;

/// <summary>Covers the screen while a table is entered or left.</summary>
[Popup("pop_inGameLoading")]
public sealed class PopInGameLoading : PopupBase
{
    private const double FadeTime = 0.3;

    public PopInGameLoading()
        : base(darkens: false)
    {
        Grows = false;
        Body.Add(new Sprite(Pictures.White) { Size = new Vector2(Stage.MaxWidth, Stage.Height) + new Vector2(8), Gradient = new(Color.Hex("#1B2266"), Color.Hex("#0A0B33")), Touchable = true });
        Body.Add(new WaitingFlower());
    }

    /// <summary>Lets go of the screen softly.</summary>
    public void FadeAway() => Body.FadeTo(0, FadeTime).With(Ease.OutQuad).Then(Close);

    protected override void OnBack() { }

    protected override void OnShow()
    {
        base.OnShow();
        Body.CancelTweens();
        Body.Alpha = 1;
    }
}
