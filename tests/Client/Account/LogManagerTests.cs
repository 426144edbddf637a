/*
 * Shows how LogManager limits repeated events, by moving the game's time and reading back what was
 * told. A day later a count starts again at 1, while "lobby" stays untold, even after Init.
 */
using Client;

namespace Tests;

public class LogManagerTests
{
    [Fact]
    public void EventsAreToldOnceADayOrCounted()
    {
        using var game = new Played();
        var app = game.App;
        var log = LogManager.GetInstance();
        string[] Told() => app.Events();
        log.Once("lobby");
        log.Once("lobby");
        log.LogCount("rewardads_r");
        log.LogCount("rewardads_r");
        Assert.Equal(["lobby", "rewardads_r count:1", "rewardads_r count:2"], Told());

        app.Step(24 * 3600);
        log.Once("lobby");
        log.LogCount("rewardads_r");
        Assert.Equal(["rewardads_r count:1"], Told()[3..]);
        log.Init();
        log.Once("lobby");
        Assert.Equal(4, Told().Length);

        // Sixty plays add only 50 events, so the total goes from 4 to 54.
        for (var i = 0; i < 60; i++) log.LogPlay();
        Assert.Equal("Play count:50", Told()[^1]);
        Assert.Equal(54, Told().Length);

        // From the second of January to the second of February.
        app.Step(31 * 24 * 3600);
        log.Init();
        log.Once("lobby");
        Assert.Equal("lobby", Told()[^1]);
    }
}
