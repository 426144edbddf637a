/*
 * Checks the order in which queued steps, back key handlers and scene switches run. xUnit makes a
 * new instance for each test, so each has its own app and an empty log. Steps and handlers write
 * into the log, and the test moves the app's clock by hand and compares the joined entries.
 */
using Client;
using Client.DevScenes.Engine;

namespace Tests;

public class QueueTests
{
    private readonly App app = new();
    private readonly List<string> log = [];

    [Fact]
    public void AnActionQueueGoesOnWhenAStepSaysSoOrFails()
    {
        // The first step runs as soon as it is added, and the others wait for Next. One call of
        // Next is enough for both, because the step that throws lets the queue go on to "c".
        var queue = new ActionQueue();
        queue.Add(() => log.Add("a"));
        queue.Add(() => throw new DeliberateFault());
        queue.Add(() => log.Add("c"));
        Assert.Equal("a", string.Join(",", log));
        queue.Next();
        Assert.Equal("a,c", string.Join(",", log));
        Assert.Single(app.Log.Errors);
    }

    [Fact]
    public void StepsRunInARowAndAPauseHoldsThemUntilItsTimeOrItsRelease()
    {
        var queue = app.Root.Add(new StepQueue { Watchdog = 15 });
        var stuck = 0;
        queue.Stuck.Listen(() => stuck++);
        queue.Add(() => log.Add("a"));
        queue.Add(() => throw new DeliberateFault());
        var pause = queue.AddPause(10);
        queue.Add(() => log.Add("b"));
        queue.Add(() => log.Add("c")).AddDelay(0.5);
        app.Step(0.01);
        Assert.Equal("a", string.Join(",", log));
        // Only half of the pause of 10 is over, so what runs "b" below is Resume and not the time.
        app.StepFor(5);
        Assert.Equal("a", string.Join(",", log));
        pause.Resume();
        app.Step(0.01);
        Assert.Equal("a,b", string.Join(",", log));
        app.StepFor(0.6);
        Assert.Equal("a,b,c", string.Join(",", log));
        // The pause outlasts the watchdog of 15. In 35 seconds that limit passes twice, yet Stuck
        // is raised once.
        queue.AddPause(40);
        app.StepFor(35);
        Assert.Equal(1, stuck);
    }

    [Fact]
    public void TheBackKeyServesTheNewestOnlyAndAsksWhenNothingIsOpen()
    {
        var back = BackManager.GetInstance();
        Node first = new(), second = new();
        back.AddEvent(first, () => log.Add("first"));
        back.AddEvent(second, null);
        back.ExitAsked.Listen(() => log.Add("exit?"));
        // The four presses give nothing, "first", "exit?" and nothing: the newest entry has no
        // handler and still hides the older one, and the poker scene keeps the question away.
        void Press()
        {
            app.Keyboard.Press(Key.Escape);
            app.StepFor(0.5);
        }
        app.Step(0.01);
        Press();
        back.RemoveEvent(second);
        Press();
        back.RemoveEvent(first);
        Press();
        GameSceneManager.GetInstance().sceneName = "SceneInGamePoker";
        Press();
        Assert.Equal("first,exit?", string.Join(",", log));
    }

    [Fact]
    public void ASceneSwitchGoesThroughTheEmptySceneAndDropsOthersMeanwhile()
    {
        var manager = SceneLoadManager.GetInstance();
        SceneList.Add("SceneTest", () => new Node());
        manager.LoadScene("SceneTest", () => log.Add("complete"));
        // Comes while the first switch is under way and is dropped, so its callback never runs.
        manager.LoadScene("SceneOther", () => log.Add("never"));
        app.Step(0.01);
        Assert.Equal("SceneEmpty", manager.GetCurrScene());
        app.StepUntil(() => log.Count > 0, 1);
        Assert.Equal("SceneTest", manager.GetCurrScene());
        Assert.Equal("complete", string.Join(",", log));
    }
}
