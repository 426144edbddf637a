using System.Numerics;

namespace Client;

/// <summary>The loading screen between the title and the lobby: the emblem stays where it was, the palace has gone.</summary>
public sealed class PopSceneLoading : Node, ISceneLoading
{
    private const double FadeTime = 0.2;

    public PopSceneLoading()
    {
        Add(new Night { Touchable = true });
        Add(new TitleEmblem { Y = SceneIntro.EmblemY });
        Add(new WaitingFlower { Y = SceneIntro.LoadingY });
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
