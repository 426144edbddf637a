using System.Numerics;

namespace Client;

/// <summary>Covers the whole screen for a moment while an action changes what is shown.</summary>
public sealed class SceneTransition : cSingletonObject<SceneTransition>
{
    private const double FadeTime = 0.1;

    private readonly Sprite spr;
    private readonly List<Action> covered = [];

    public SceneTransition()
    {
        Order = 1000;
        spr = Add(new Sprite(Pictures.White)
        {
            Name = "spr", Size = new Vector2(Stage.MaxWidth) + new Vector2(8), Tint = Color.Hex("#04041A"), Alpha = 0, Touchable = true,
            Active = false,
        });
    }

    public void SetAlpha(float a) => spr.Alpha = a;

    /// <summary>Fades in, runs the action, fades out; also when the action fails.</summary>
    public void Run(Action func)
    {
        covered.Add(func);
        // What is asked for while the screen darkens changes it together with the first.
        if (covered.Count > 1) return;
        spr.CancelTweens();
        spr.Active = true;
        SetAlpha(0);
        spr.FadeTo(1, FadeTime).Then(() =>
        {
            for (int i = 0; i < covered.Count; i++) Change(covered[i]);
            covered.Clear();
            SetAlpha(1);
            spr.FadeTo(0, FadeTime).Then(() => spr.Active = false);
        });
    }

    private void Change(Action func)
    {
        try
        {
            func();
        }
        catch (Exception error)
        {
            App.Log.Error("What the fade covered failed", error);
        }
    }
}
