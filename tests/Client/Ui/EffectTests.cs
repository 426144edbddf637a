using Client;
using Client.Ui;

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
            seen.Add("b");
            fade.Run(() => seen.Add("c"));
        });
        Assert.Empty(seen);
        app.StepFor(0.1);
        Assert.Equal(["a", "b", "c"], seen);
        app.StepFor(0.2);
        Assert.False(fade.Find("spr")!.Active);
        fade.Run(() => seen.Add("d"));
        app.StepFor(0.3);
        Assert.Equal(4, seen.Count);
    }

    [Fact]
    public void AFilmKeepsItsLastPictureAndCanBeginAnew()
    {
        WatchfulAttribute.Allow("picture ?");
        var film = app.Root.Add(new ImageAnimation("1", "2", "3", "4") { mLoop = false });
        app.StepFor(1);
        Assert.Equal(("4", false), (film.Picture, film.mActive));
        film.mActive = true;
        app.StepFor(0.05);
        Assert.Equal("2", film.Picture);
    }
}
