using System.Numerics;

namespace Client;

/// <summary>Covers the whole screen for a moment while an action changes what is shown.</summary>
public sealed class SceneTransition : cSingletonObject<SceneTransition>
{
    private const double FadeTime = 0.1;

    private readonly Sprite spr;
    private readonly List<Action> covered = [];
    private Routine? change;

    public SceneTransition()
    {
        Order = 1000;
        spr = Add(new Sprite(Pictures.White)
        {
            Name = "spr", Size = new Vector2(2 * Stage.MaxWidth), Tint = Color.Hex("#04041A"), Alpha = 0, Touchable = true,
            Active = false,
        });
    }

    /// <summary>It keeps the player from pressing.</summary>
    public bool IsRunning => spr.Active;

    public void SetAlpha(float a) => spr.Alpha = a;

    /// <summary>Leads to a page of the lobby; a name that is no page leads nowhere.</summary>
    /// <param name="page">Its name.</param>
    /// <param name="choice">What an <see cref="IQuickSelect"/> opens on.</param>
    /// <param name="then">Runs once the page is there, before it is seen.</param>
    public void Go(string page, string? choice = null, Action<Node>? then = null)
    {
        var pages = GameSceneManager.GetInstance();
        // Its pictures come while the screen darkens.
        if (pages.Get(page) is not { } next) return;
        next.Prepare();
        Run(() =>
        {
            pages.Go(page, choice);
            then?.Invoke(next);
        });
    }

    /// <summary>Darkens the screen, runs the action, and lifts again once the pictures are there; also when the action fails.</summary>
    public void Run(Action func)
    {
        covered.Add(func);
        // What is asked for while the screen is dark or darkens changes it together with the first.
        if (change is not { Ended: false }) change = Run(Change());
    }

    private IEnumerator<Wait> Change()
    {
        spr.CancelTweens();
        spr.Active = true;
        SetAlpha(0);
        yield return Wait.For(spr.FadeTo(1, FadeTime));
        while (covered.Count > 0)
        {
            for (int i = 0; i < covered.Count; i++) Change(covered[i]);
            covered.Clear();
            // Frames may take longer while there is nothing to see.
            App.Pictures.Hurry = true;
            yield return Wait.For(App.Stage.UntilWhole());
            App.Pictures.Hurry = false;
        }
        spr.FadeTo(0, FadeTime).Then(() => spr.Active = false);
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
