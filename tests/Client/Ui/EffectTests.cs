/*
 * Checks effects that run over time, the scene fade, position tweens and picture films, by
 * starting them and then moving an App's clock by hand, so that each check falls at a known moment
 * of the effect.
 */
using Client;
using Client.Ui;
using Client.Ui.ZOLT;

namespace Tests;

public class EffectTests
{
    private readonly App app = new();

    [Fact]
    public void AFadeCoversEveryChangeThatWasAskedFor()
    {
        var seen = new List<string>();
        var fade = SceneTransition.GetInstance();
        fade.Run(() => seen.Add("a"));
        app.Step(0.05);
        fade.Run(() =>
        {
            // This runs while the fade is under way, and the change it asks for must join the same
            // fade instead of being lost.
            seen.Add("b");
            fade.Run(() => seen.Add("c"));
        });
        Assert.Empty(seen);
        app.StepFor(0.1);
        Assert.Equal(["a", "b", "c"], seen);
        app.StepFor(0.2);
        Assert.False(fade.IsRunning);
        // A fade that has ended must accept a new change.
        fade.Run(() => seen.Add("d"));
        app.StepFor(0.3);
        Assert.Equal(4, seen.Count);
    }

    /// <summary>
    /// The rows fit a run of 2 s: after 2.5 s, or 1.25 runs, Loop is at 25 on its second pass and
    /// PingPong has come back to 75. Only Once reports an end, also when it runs backwards to 0.
    /// </summary>
    [Theory]
    [InlineData(TweenType.Once, false, 100, 1)]
    [InlineData(TweenType.Once, true, 0, 1)]
    [InlineData(TweenType.Loop, false, 25, 0)]
    [InlineData(TweenType.PingPong, false, 75, 0)]
    public void ATweenEndsOnceOrGoesOn(TweenType type, bool reverse, float x, int ends)
    {
        var node = app.Root.Add(new Node());
        var tween = node.Add(new TweenMove { mEndPos = new(100, 0), mSpeed = 0.02f, mAnimCurve = Curve.Lines((0, 0), (1, 1)) });
        var ended = 0;
        tween.tweenType = type;
        tween.m_OnCompleat = () => ended++;
        _ = reverse ? tween.ReversePlay() : tween.Play();
        app.StepFor(2.5);
        Assert.Equal(x, node.X, 2f);
        Assert.Equal(ends, ended);
    }

    [Fact]
    public void AFilmKeepsItsLastPictureAndCanBeginAnew()
    {
        WatchfulAttribute.Allow("picture ?");
        var film = app.Root.Add(new ImageAnimation("1", "2", "3", "4") { mLoop = false });
        app.StepFor(1);
        Assert.Equal(("4", false), (film.Picture, film.mActive));
        // Setting mActive again starts from the first picture, so the second is reached 0.05 s
        // later.
        film.mActive = true;
        app.StepFor(0.05);
        Assert.Equal("2", film.Picture);
    }
}
