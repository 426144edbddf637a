using Client.Slots;
using Client.Slots.Cascade;

namespace Client.DevScenes.Slots;

/// <summary>The harness of a cascade machine: it also tries the round's box and the flights, and lets the server answer too late.</summary>
public sealed class SlotTestManager_Cascade(SlotMachine machine) : SlotTestManager(machine)
{
    private const float Silence = 18, ForgeRowDelay = 0.1f;

    private readonly bool forge = machine.Entry.Theme == "RedarivoRezudev";
    private Routine? flights;
    private bool silent;

    private ReelMachine_Cascade Reels => ((CascadeSlot)Machine).Reels;

    protected override IEnumerable<(string Caption, Action Clicked)> Buttons() =>
    [
        .. base.Buttons(),
        ("Test1", Test1), ("TestClear", () => Reels.round_box.Refresh()), ("WildMultiTest", WildMultiTest), ("응답 없음", SpinUnanswered),
    ];

    protected override void Send(ToS_SLOTMACHINE_SPIN request)
    {
        flights?.Stop();
        if (silent) After(Silence, () => base.Send(request));
        else base.Send(request);
    }

    private void SpinUnanswered()
    {
        silent = true;
        Machine.Manager.PressSpin();
        silent = false;
    }

    private void Test1() => Reels.round_box.Test1(forge ? ForgeRowDelay : 0);

    private void WildMultiTest()
    {
        if (flights is not { Ended: false }) flights = Run(MultiplierCheckState());
    }

    // From every cell, so that each way to the box can be seen.
    private IEnumerator<Wait> MultiplierCheckState()
    {
        for (var reel = 0; reel < Reels.Count; reel++)
            for (var row = 0; row < Machine.Theme.Rows; row++)
            {
                if (Reels.GetSymbol(new(reel, row)) is not { } symbol) continue;
                if (forge) Reels.round_box.SetTotalWildMulti(symbol.WildMulti);
                yield return Wait.For(Reels.FlyMultiplier(symbol, Reels.round_box.GetWinCoinPos));
            }
    }
}
