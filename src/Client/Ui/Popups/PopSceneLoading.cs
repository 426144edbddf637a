using System.Numerics;

namespace Client;

/// <summary>The plain loading screen: night and a turning flower.</summary>
public sealed class PopSceneLoading : Node, ISceneLoading
{
    private const double FadeTime = 0.3;

    public PopSceneLoading()
    {
        Add(new Sprite(Pictures.White) { Size = new Vector2(Stage.MaxWidth, Stage.Height) + new Vector2(8), Gradient = new(Color.Hex("#1B2266"), Color.Hex("#0A0B33")), Touchable = true });
        Add(new WaitingFlower());
    }

    protected override void OnShow() => App.Pictures.Hurry = true;

    protected override void OnHide() => App.Pictures.Hurry = false;

    public void FadeIn(Action onEnd)
    {
        App.Pictures.Hurry = false;
        CancelTweens();
        FadeTo(0, FadeTime).Then(onEnd);
    }
}
