/*
 * Drives one SampleMachine from a list of buttons. The win buttons and the free spins go through
 * Spin, which writes the payout into the machine and then presses its spin button; the others open
 * popups directly or change how the machine answers. All of them work on the same machine, so a
 * setting such as the latency lasts until a button changes it again.
 */
using Client.Slots;
using Client.Ui;

namespace Client.DevScenes.Slots;

/// <summary>A machine's whole screen without a server: bars, buttons, popups and the shows of every win.</summary>
public sealed class TestSlotScreen : DevScene
{
    /// <summary>
    /// Payouts in tenths of the bet: 5 pays half of it, 1200 pays it 120 times. The number also
    /// makes the button's name, so no two rows may share one.
    /// </summary>
    private static readonly (string Name, long Tenths)[] Wins =
    [
        ("Nothing", 0), ("Half the bet", 5), ("Twice the bet", 20), ("Big win", 35), ("Massive win", 70), ("Huge win", 150),
        ("Mega win", 400), ("Super mega win", 1200),
    ];

    private readonly SampleMachine machine = new() { Left = DevMenu.Return };

    public TestSlotScreen() => AddScreen(machine);

    protected override IEnumerable<DevRow> Rows() =>
    [
        .. Wins.Select(win => new DevRow("btn_" + win.Tenths, win.Name, () => Spin(win.Tenths))),
        new("btn_free", "Free spins", () => { machine.FreeSpins = 5; Spin(60); }),
        new("btn_question", "Leave?", machine.Popups.AskToLeave),
        new("btn_limit", "Holds too much", () => machine.Popups.Ask(new(SlotTextData.coin_limit, SlotTextData.coin_limit_alert,
            new(SlotTextData.leave)) { Cancel = new(SlotTextData.confirm) })),
        new("btn_lack", "Too little credit", () => machine.Manager.CheckCredit(long.MaxValue)),
        new("btn_pays", "Pay table", machine.Popups.OpenPayTable),
        new("btn_page", "Page", () => machine.Popups.OpenWebview("", "http://localhost/pages/policy")),
        new("btn_wait", "Waiting", () =>
        {
            machine.Popups.NetworkLoading.Active = true;
            machine.After(3, machine.Popups.NetworkLoading.Close);
        }),
        new("btn_time", "Time played", GameTimeMsgManager.GetInstance().Open),
        new("btn_slow", "Slow answers", () => machine.Latency = machine.Latency > 1 ? 0.1f : 3),
    ];

    private void Spin(long tenths)
    {
        // The payout is set before the press, so that the spin finds it. When the machine refuses
        // the press, the value stays set.
        machine.TenthsOfBet = tenths;
        machine.Manager.PressSpin();
    }
}
