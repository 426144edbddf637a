using System.Numerics;

namespace Client;

/// <summary>Covers the whole screen for a moment while an action changes what is shown.</summary>
public sealed class SceneTransition : cSingletonObject<SceneTransition>
{
    private const double FadeTime = 0.1;

    // Real seconds of darkness after which it would look like a crash.
    private const double Wordless = 0.4;

    private readonly WaitingFlower flower = new();
    private readonly List<Action> covered = [];
    private Routine? change;

    public SceneTransition()
    {
        Order = 1000;
        Active = false;
        Add(new Sprite(Pictures.White)
        {
            Name = "spr", Size = new Vector2(2 * Stage.MaxWidth), Tint = Color.Hex("#04041A"), Touchable = true,
        });
        Add(flower).Prepare();
    }

    /// <summary>It keeps the player from pressing.</summary>
    public bool IsRunning => Active;

    public void SetAlpha(float a) => Alpha = a;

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
        if (change is not { Ended: false }) Begin(FadeTime);
    }

    /// <summary>For a change without a fade whose pictures are long in coming: the screen is dark at once, until they are there.</summary>
    public void Cover()
    {
        if (change is not { Ended: false }) Begin(0);
    }

    private void Begin(double fadeTime)
    {
        CancelTweens();
        Active = true;
        change = Run(Change(fadeTime));
    }

    private IEnumerator<Wait> Change(double fadeTime)
    {
        Alpha = fadeTime > 0 ? 0 : 1;
        flower.Active = false;
        // Behind the cover of a whole way nothing is seen that could darken.
        if (fadeTime > 0) yield return Wait.For(FadeTo(App.Stage.Covered ? 0 : 1, fadeTime));
        var sign = Run(ShowFlower());
        do
        {
            for (var i = 0; i < covered.Count; i++) Change(covered[i]);
            covered.Clear();
            yield return Wait.For(App.Stage.UntilWhole());
        }
        while (covered.Count > 0);
        sign.Stop();
        FadeTo(0, FadeTime).Then(() => Active = false);
    }

    private IEnumerator<Wait> ShowFlower()
    {
        yield return Wait.RealSeconds(Wordless);
        flower.Active = true;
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
