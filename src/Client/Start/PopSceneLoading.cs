using Client.Ui;

namespace Client.Start;

/// <summary>Covers the way from the title to the lobby: the emblem stays where it was, the palace has gone.</summary>
[Popup("pop_sceneloading")]
public sealed class PopSceneLoading : SceneLoading
{
    private const double FadeTime = 0.2;

    // They are named after what happens to the scene behind.
    private static readonly Dictionary<string, float> Fades = new() { ["SceneLoading_FadeIn"] = 0, ["SceneLoading_FadeOut"] = 1 };

    public PopSceneLoading() => Body.Children.Add(
        [new TitleEmblem { Y = SceneIntro.EmblemY }, new WaitingFlower { Y = SceneIntro.LoadingY }]);

    public override void FadeIn(Action onEnd) => PlayAnimation("SceneLoading_FadeIn", onEnd);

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
        CancelAnimation();
        Body.FadeTo(alpha, FadeTime).Then(finishedAction);
        return true;
    }

    /// <summary>Stops the fade; what waited for it does not run.</summary>
    public void CancelAnimation() => Body.CancelTweens();
}
