using static Client.Slots.ZizuZoDu.Consts_ZizuZoDu;

namespace Client.Slots.ZizuZoDu;

/// <summary>The intro of free spins, whenever it is shown: the book turns its pages ever slower, and stops on the chosen symbol.</summary>
public sealed class SlotTransFX_ZizuZoDu : SlotPart
{
    private const double FadeTime = 0.3;

    private readonly ZizuZoDuSlot machine;
    private readonly Figure chamber = new(Art + "intro-chamber") { PlaysWhenShown = "idle" };
    private readonly Book_ZizuZoDu book;

    public SlotTransFX_ZizuZoDu(ZizuZoDuSlot machine)
        : base(machine)
    {
        this.machine = machine;
        Name = "TransitionFree";
        Order = SlotMachine.PopupOrder - 2;
        Group = true;
        Size = new(Stage.MaxWidth, Stage.Height);
        Touchable = true;
        Children.Add([chamber, book = new(machine.Theme)]);
    }

    /// <summary>The last page has been turned.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>
    /// The symbol of every page, with its group. No two in a row are the same, the last is the chosen one, and that is in none of the
    /// group before the last.
    /// </summary>
    public static IEnumerable<(int SymbolId, TransFxPageData Group)> Plan(TransFxPageData[] groups, int chosen, Random random)
    {
        var before = -1;
        foreach (var (index, group) in groups.Index())
        {
            for (var page = 0; page < group.repeat; page++)
            {
                bool lands = index == groups.Length - 1 && page == group.repeat - 1, teases = index == groups.Length - 2;
                int[] open = [.. Enumerable.Range(0, symbolAniIds.Count).Where(id => id != before && !(teases && id == chosen))];
                yield return (before = lands ? chosen : open[random.Next(open.Length)], group);
            }
        }
    }

    protected override void OnShow()
    {
        Machine.Sounds.PlaySFX("EffectPopupFreespinsIntro");
        chamber.Alpha = 0;
        chamber.FadeTo(1, FadeTime);
        Run(StartBookAnimation(machine.Result.specialExpandingSymbol));
    }

    protected override void OnHide() => IsComplete = false;

    private IEnumerator<Wait> StartBookAnimation(int chosen)
    {
        yield return Wait.For(book.Open());
        Figure? last = null;
        // A symbol without a page is not waited for.
        var groups = chosen >= 0 && chosen < symbolAniIds.Count ? machine.Config.TransFxPageDatas : [];
        foreach (var (symbolId, group) in Plan(groups, chosen, App.Random))
        {
            yield return Wait.Frame;
            last = book.Turn(symbolId, group.timeScale);
            book.SetTag(group.timeScale);
            yield return Wait.Seconds(group.nextpagedelay);
        }
        IsComplete = true;
        if (last == null) yield break;
        yield return Wait.Seconds(machine.Config.DurationSymbolEndAniDelay);
        Machine.Sounds.PlaySFX("EffectPopupFreespinsBookFix");
        Machine.Sounds.PlaySFX($"EffectSelectSymbol{chosen}");
        book.End(last, chosen);
    }
}
