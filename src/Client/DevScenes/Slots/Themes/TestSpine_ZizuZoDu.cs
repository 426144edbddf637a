using Client.Slots.ZizuZoDu;

namespace Client.DevScenes.Slots;

/// <summary>ZizuZoDu's book alone: its pages turn fast, then slowly. The key 1 takes the motion off its first page.</summary>
public sealed class TestSpine_ZizuZoDu : DevScene
{
    private static readonly Phase Fast = new(10, NextPageDelay: 0.2, OffSet: 0.01, TimeScale: 2, TimeScale_OffSet: 0.1f);
    private static readonly Phase Slow = new(5, NextPageDelay: 0.3, OffSet: 0.1, TimeScale: 1, TimeScale_OffSet: 0.1f);

    private readonly Book_ZizuZoDu book = new(SlotTheme.Load(SlotCatalogue.Find("zizu_zo_du")!));

    public TestSpine_ZizuZoDu() => View.Add(book);

    protected override IEnumerable<DevRow> Rows() =>
        [new("ButtonClick_1", "Play the intro", StartAnimation), new("ButtonClick_2", "End face", SetBookAniEnd)];

    protected override void OnFrame()
    {
        if (App.Keyboard.Typed.Contains('1')) book.Pages[0].Stop();
    }

    private void StartAnimation()
    {
        StopRoutines();
        Run(StartBookAnimation());
    }

    private IEnumerator<Wait> StartBookAnimation()
    {
        yield return Wait.For(book.Open());
        foreach (var phase in new[] { Fast, Slow })
        {
            var speed = phase.TimeScale;
            var wait = phase.NextPageDelay;
            for (var page = 0; page < phase.PageCount; page++)
            {
                yield return Wait.Frame;
                book.Turn(GetRandomSymbol(), speed);
                speed -= phase.TimeScale_OffSet;
                book.SetTag(phase == Fast ? speed : phase.TimeScale_OffSet);
                yield return Wait.Seconds(wait += phase.OffSet);
            }
        }
        SetBookAniEnd();
    }

    private void SetBookAniEnd() => book.End(book.Pages[0], GetRandomSymbol());

    private int GetRandomSymbol() => App.Random.Next(Consts_ZizuZoDu.symbolAniIds.Count);

    /// <summary>A row of pages; from each to the next the wait grows by its offset, and the speed drops by its own.</summary>
    private sealed record Phase(int PageCount, double NextPageDelay, double OffSet, float TimeScale, float TimeScale_OffSet);
}
