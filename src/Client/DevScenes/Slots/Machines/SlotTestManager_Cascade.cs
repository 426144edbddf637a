/*
 * Extends the common test harness with buttons that drive a cascade machine's reels directly. Two
 * buttons fill and clear the round box, one starts multiplier flights on the cells now shown, and
 * one spins with a late request. Spins pass through Send, which ends running flights first and
 * reads the silent flag to choose between sending now and sending after a delay.
 */
using Client.Slots;
using Client.Slots.Cascade;

namespace Client.DevScenes;

/// <summary>The harness of a cascade machine: it also tries the round's box and the flights, and lets the server answer too late.</summary>
public sealed class SlotTestManager_Cascade(SlotMachine machine) : SlotTestManager(machine)
{
    private const float Silence = 18;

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

    /// <summary>
    /// The flag is up only during PressSpin, so only a Send made inside that call is delayed; later
    /// spins go out normally.
    /// </summary>
    private void SpinUnanswered()
    {
        silent = true;
        Machine.Manager.PressSpin();
        silent = false;
    }

    /// <summary>
    /// Next(1, 4) excludes its upper bound, so the box gets one to three equal lines.
    /// </summary>
    private void Test1() =>
        Reels.round_box.CreateRoundInfoItem([.. Enumerable.Repeat(new WinPayLineData { Symbol = 4, Num = 4 }, App.Random.Next(1, 4))]);

    private void WildMultiTest()
    {
        // A press during running flights is ignored, so flights never holds more than one live
        // routine for Send to stop.
        if (flights is { Ended: false }) return;
        flights = Run(Reels.MultiplierCheckState(
            from reel in Enumerable.Range(0, Reels.Count)
            from row in Enumerable.Range(0, Machine.Theme.Rows)
            where Reels.GetSymbol(new(reel, row))?.symbol_id == CascadeSlot.SYMBOL_MULTIPLIER
            select new Cell(reel, row)));
    }
}
