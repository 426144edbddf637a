/*
 * Runs prosper_88 under its own harness and adds a button that flies a jackpot coin along three
 * markers, shows a grade on it and opens the jackpot popup. The amount comes from the stored
 * Jackpots table and the machine's total bet. The coin's Active flag also tells the button whether
 * a run is still going.
 */
using Client.Slots;
using Client.Slots.Prosper88;

namespace Client.DevScenes.Slots;

/// <summary>Prosper88 on the development slot server, with a button for what no round shows: a flying coin with a jackpot.</summary>
public sealed class TestProsper88 : MachineScene
{
    private const string Jackpots = """{"misc":{"FORTUNE_JACKPOT":{"FREE":[36,176,776,1776],"PAID":[18,88,388,888]}}}""";

    private readonly JackpotCoin_Prosper88 coin = new() { Order = SlotMachine.BarOrder, Active = false };
    private readonly DirPath_Prosper88 flight;
    private Grade grade;

    public TestProsper88()
        : base("prosper_88", machine => new SlotTestManager_Prosper88(machine))
    {
        Node[] way = [new(), new() { Position = new(140, 260) }, new() { Position = new(260, 120) }];
        Children.Add([coin, .. way]);
        flight = Add(new DirPath_Prosper88
        {
            DirGO = coin, StartGO = Add(new Node { Y = -120 }), ArrayPathGO = [.. way.Select(marker => new DirPathBase.PathGO(marker))],
        });
        Harness.AddButton("팝업테스트", () =>
        {
            if (!coin.Active) Run(PickCoin());
        });
    }

    private IEnumerator<Wait> PickCoin()
    {
        // The field starts at 0, so the runs show grades 1, 2, 3, 4 and then 1 again.
        grade = (Grade)((int)grade % 4 + 1);
        flight.isRotate = !flight.isRotate;
        coin.Refresh();
        yield return Wait.For(flight.PlayDirection());
        // A flight may have turned the coin; the grade has to be shown upright.
        coin.Rotation = 0;
        coin.JackpotGrade(grade);
        yield return Wait.Seconds(1);
        // Only the alpha goes to zero: Active is left alone until the popup is done, because the
        // button reads it.
        coin.Alpha = 0;
        // Grades count from 1 and the list from 0, so grade 3 takes index 2.
        var bets = SlotJson.Read<JackpotData_Prosper88>(Jackpots).GetJackpotInfo(Machine.SpinState.FreeSpinFlag)[(int)grade - 1];
        yield return Wait.For(((PopJackPot_Prosper88)Machine.Popups.Jackpot).Open(grade, bets * Machine.Rules.TotalBet));
        coin.Active = false;
    }
}
