using Client.Ui;

namespace Client.Start;

/// <summary>The loading screen between the title and the lobby: the emblem stays where it was, the palace has gone.</summary>
public sealed class PopSceneLoading : Node, ISceneLoading
{
    private const double FadeTime = 0.2;

    // They are named after what happens to the scene behind.
    private static readonly Dictionary<string, float> Fades = new() { ["SceneLoading_FadeIn"] = 0, ["SceneLoading_FadeOut"] = 1 };

    public PopSceneLoading()
    {
        Add(new Night { Touchable = true });
        Add(new TitleEmblem { Y = SceneIntro.EmblemY });
        Add(new WaitingFlower { Y = SceneIntro.LoadingY });
    }

    protected override void OnShow() => App.Pictures.Hurry = true;

    protected override void OnHide() => App.Pictures.Hurry = false;

    public void FadeIn(Action onEnd) => PlayAnimation("SceneLoading_FadeIn", onEnd);

    /// <summary>Covers the scene again.</summary>
    public void FadeOut(Action onEnd) => PlayAnimation("SceneLoading_FadeOut", onEnd);

    /// <summary>Runs an action after a fade; at once for an unknown one, never while it is hidden.</summary>
    /// <returns>Whether a fade has begun.</returns>
    public bool PlayAnimation(string name, Action finishedAction)
    {
        if (!OnStage) return false;
        if (!Fades.TryGetValue(name, out var alpha))
        {
            finishedAction();
            return false;
        }
        // Pictures may hold a frame up only while nobody sees it.
        App.Pictures.Hurry = alpha > 0;
        CancelAnimation();
        FadeTo(alpha, FadeTime).Then(finishedAction);
        return true;
    }

    /// <summary>Stops the fade; what waited for it does not run.</summary>
    public void CancelAnimation() => CancelTweens();
}
