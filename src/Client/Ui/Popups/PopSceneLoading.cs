using System.Numerics;

namespace Client;

/// <summary>The plain loading screen: night and a turning flower.</summary>
public sealed class PopSceneLoading : Node, ISceneLoading
{
    private const double FadeTime = 0.2;

    public PopSceneLoading()
    {
        Add(new Night { Touchable = true });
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
