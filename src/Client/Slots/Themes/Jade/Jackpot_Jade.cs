using Client.Ui;

namespace Client.Slots.Jade;

/// <summary>The four jackpots on the roof, of the base game or of free spins. They follow the bet.</summary>
public sealed class Jackpot_Jade : Node
{
    private const float CountTime = 0.3f, PlateStep = 178, PlateHeight = 238, LastGroupSize = 16;

    private readonly Dictionary<ESTATE_JACKPOT, Label> amounts = [];
    private readonly JadeSlot machine;
    private readonly bool IsFreeSpin;

    public Jackpot_Jade(JadeSlot machine, bool isFreeSpin)
    {
        (this.machine, IsFreeSpin, Name) = (machine, isFreeSpin, "Jackpot");
        foreach (var (place, grade) in Enumerable.Reverse(Consts_Jade.Grades).Index())
        {
            var plate = Add(new Sprite(Plate(grade)) { Name = $"{grade}", Position = new((place - 1.5f) * PlateStep, PlateHeight) });
            amounts[grade] = plate.Add(new Label
            {
                Name = "Num", Position = new(74, 0), Pivot = new(1, 0.5f), Size = new(80, 46), Fit = true, Align = Align.Right,
                FontSize = 24, LineSpacing = 0.72f, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, EvenDigits = true,
            });
        }
        Listen(machine.Rules.OnChangeTotalBet, ProcessUpdateJackpot);
    }

    /// <summary>The picture of a jackpot's plate: its name at the left, room for an amount at the right.</summary>
    public static string Plate(ESTATE_JACKPOT grade) => $"slots/Jade/plate-{grade.ToString().ToLowerInvariant()}";

    protected override void OnShow() => UpdateJackpot();

    private void UpdateJackpot()
    {
        foreach (var grade in amounts.Keys) SetUpdateText(grade, machine.Rules.GetWinMoneyJackpot(grade, IsFreeSpin));
    }

    private void ProcessUpdateJackpot()
    {
        StopRoutines();
        // Who comes in finds them standing.
        if (!machine.Uncovered.Ended) UpdateJackpot();
        else foreach (var grade in amounts.Keys) Count(grade);
    }

    private void Count(ESTATE_JACKPOT grade) => Run(SlotMoneyCountCallback.MoneyCount(
        machine.Rules.GetWinMoneyJackpot(grade, IsFreeSpin), CountTime, (money, _) => SetUpdateText(grade, money)));

    private void SetUpdateText(ESTATE_JACKPOT grade, long money) =>
        amounts[grade].Text = SlotStringUtil.GetLastSize(money, LastGroupSize, true, "right");
}
