/*
 * Lets one press at a time run a motion of the free-spin bonus column. When the machine has
 * opened, it is switched to replay and free spin and the column appears; that sets isAppeared,
 * which opens the buttons. A press clears the flag, runs its motion and lets the column appear
 * again, which sets it once more.
 */
using Client.Slots.DadivarUvivi;
using Client.Ui;

namespace Client.DevScenes.Slots;

/// <summary>The bonus column through each of its motions, without spins.</summary>
public sealed class TestBonusReel_DadivarUvivi : MachineScene
{
    private const long Reward = 300_000_000;

    private static readonly int[] Multipliers = [2, 3, 5];

    private bool isAppeared;

    public TestBonusReel_DadivarUvivi()
        : base("dadivar_uvivi")
    {
        var btns = Add(new Node("btns") { Position = new(508, 190), Order = 1 });
        Offer("nopay", NoPay);
        Offer("disappear", () => StartTrigger(-1));
        foreach (var row in new[] { 0, 1, 2 }) Offer($"trigger{row + 1}", () => StartTrigger(row));
        Listen(Machine.Opened, () =>
        {
            Machine.Manager.is_replay = true;
            Machine.Manager.ChangeFreeSpin();
            Run(StartAppear());
        });

        // The count is read before the button is added, so the buttons stand at 0, -48, -96 and so
        // on.
        void Offer(string name, Func<IEnumerator<Wait>> motion) => btns.Add(new GameButton("jade", name, new(112, 40), () => Press(motion))
        {
            Name = "btn_" + name, Y = -48 * btns.Children.Count,
        });
    }

    private BonusReel_DadivarUvivi Column => ((DadivarUviviSlot)Machine).BonusReel;

    private void Press(Func<IEnumerator<Wait>> motion)
    {
        if (!isAppeared) return;
        // Cleared before the routine starts, so a second press can't start another motion over
        // this one.
        isAppeared = false;
        Run(Cycle());

        IEnumerator<Wait> Cycle()
        {
            yield return Wait.For(motion());
            yield return Wait.For(StartAppear());
        }
    }

    private IEnumerator<Wait> StartAppear()
    {
        yield return Wait.For(Column.AppearState());
        isAppeared = true;
    }

    private IEnumerator<Wait> NoPay()
    {
        Machine.Sounds.PlaySFX("EffectBonusReelBubbleBusrtFail");
        yield return Wait.For(Column.PlayNoPay());
    }

    /// <summary>
    /// A negative row stands for a result without a trigger: it pays the bare Reward and passes no
    /// row, symbol or multiplier. With a row, a drawn multiplier of 3 makes 300,000,000 into
    /// 900,000,000. wildCount is 0 to 3 either way.
    /// </summary>
    private IEnumerator<Wait> StartTrigger(int row)
    {
        int wild = Multipliers[App.Random.Next(Multipliers.Length)], wildCount = App.Random.Next(4);
        return Column.ResultState(row < 0
            ? new(true, Reward, wildCount)
            : new(true, Reward * wild, wildCount, row, Consts_DadivarUvivi.SYMBOL_BONUS, wild));
    }
}
