/*
 * Checks the arithmetic of raises, the order of dealing and the speed of queued animations in
 * Hold'em. The first three call static methods with plain numbers and names, the last runs an app
 * frame by frame.
 */
using Client.Tables.Holdem;

namespace Tests;

public class HoldemRulesTests
{
    /// <summary>A raise begins at the least, ends at the most and has whole steps in between.</summary>
    [Theory]
    [InlineData(0, 250)]
    [InlineData(0.01f, 300)]
    [InlineData(0.5f, 700)]
    [InlineData(0.9f, 1000)]
    [InlineData(1, 1050)]
    public void TheSliderStopsAtWholeSteps(float value, long amount) =>
        Assert.Equal(amount, HD_BettingSlide.AmountAt(value, 250, 1050, 100));

    /// <summary>
    /// An amount that is itself a multiple moves a full step: 500 goes to 600 or 400, not to 500.
    /// </summary>
    [Theory]
    [InlineData(500, 600, 400)]
    [InlineData(550, 600, 500)]
    public void AStepLeadsToTheNextMultiple(long amount, long up, long down) =>
        Assert.Equal((up, down), (HD_BettingSlide.NextMultiple(amount, 100), HD_BettingSlide.PreviousMultiple(amount, 100)));

    /// <summary>
    /// Dealing starts behind the boss and wraps round. An unknown boss leaves the order as it is.
    /// </summary>
    [Theory]
    [InlineData("a", "b c a")]
    [InlineData("b", "c a b")]
    [InlineData("c", "a b c")]
    [InlineData("nobody", "a b c")]
    public void TheBossGetsHisCardsLast(string boss, string order) =>
        Assert.Equal(order, string.Join(' ', HD_CardControl.DealOrder(["a", "b", "c"], boss)));

    [Fact]
    public void WaitingStepsSpeedTheGameUp()
    {
        using var app = new App(Directory.CreateTempSubdirectory("holdem").FullName);
        var queue = new EnumeratorQueue();
        app.Scenes.Load(() => queue);
        app.Step(0.1);
        var scales = new List<float>();
        for (var i = 0; i < 4; i++)
        {
            queue.Play(Long);
            scales.Add(app.Clock.Scale);
            // One frame lets the first entry start, so the later ones are really waiting behind
            // it.
            if (i == 0) app.Step(0.01);
        }
        // The four readings above are kept even when equal, from here on just the changes: up to
        // 1.5 with all queued, then down as the queue empties.
        for (var i = 0; i < 400; i++)
        {
            app.Step(0.01);
            if (app.Clock.Scale != scales[^1]) scales.Add(app.Clock.Scale);
        }
        Assert.Equal([1, 1, 1.2f, 1.4f, 1.5f, 1.4f, 1.2f, 1], scales);

        static IEnumerator<Wait> Long()
        {
            yield return Wait.Seconds(0.5);
        }
    }
}
