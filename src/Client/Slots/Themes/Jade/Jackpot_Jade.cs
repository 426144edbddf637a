/*
 * Shows four plates, each with the amount its jackpot would pay at the present bet and, in free
 * spins, how many times the base ratio it is worth. Coming into view writes all values at once,
 * while a change of bet counts the amounts to their new value. Both ways end in SetUpdateText.
 * Celebrate works apart from this and animates only the plate of the won grade.
 */
using Client.Ui;

namespace Client.Slots.Jade;

/// <summary>The four jackpots on the roof, of the base game or of free spins. They follow the bet.</summary>
public sealed class Jackpot_Jade : Node
{
    private const float CountTime = 0.3f, PlateStep = 178, PlateHeight = 238, LastGroupSize = 16, Beats = 3;

    /// <summary>
    /// Both dictionaries are filled together in the constructor, so the keys of one are good for
    /// the other.
    /// </summary>
    private readonly Dictionary<ESTATE_JACKPOT, Label> amounts = [];
    private readonly Dictionary<ESTATE_JACKPOT, Label> factors = [];
    private readonly JadeSlot machine;
    private readonly bool IsFreeSpin;

    public Jackpot_Jade(JadeSlot machine, bool isFreeSpin)
    {
        this.machine = machine;
        IsFreeSpin = isFreeSpin;
        Name = "Jackpot";
        // The grades run from left to right in reverse order, centred on the node: places 0 to 3
        // give x -267, -89, 89 and 267.
        foreach (var (place, grade) in Enumerable.Reverse(Consts_Jade.Grades).Index())
        {
            var plate = Add(new Sprite(Plate(grade)) { Name = $"{grade}", Position = new((place - 1.5f) * PlateStep, PlateHeight) });
            amounts[grade] = plate.Add(new Label
            {
                Name = "Num", Position = new(74, 0), Pivot = new(1, 0.5f), Size = new(80, 46), Fit = true, Align = Align.Right,
                // The two lines are one number.
                FontSize = 21, LineSpacing = 0.56f, Weight = Weight.Black, Color = Ramp.Gold.Mid,
                Outline = Ramp.Gold.Ink, EvenDigits = true,
            });
            factors[grade] = plate.Add(new Label
            {
                Name = "factor", Position = new(-43, -25), FontSize = 22, Weight = Weight.Black, Color = Color.Hex("#71F410"),
                Outline = Ramp.Jade.Ink, OutlineWidth = 0.2f,
            });
        }
        Listen(machine.Rules.OnChangeTotalBet, ProcessUpdateJackpot);
    }

    /// <summary>The picture of a jackpot's plate: its name at the left, room for an amount at the right.</summary>
    public static string Plate(ESTATE_JACKPOT grade) => $"slots/Jade/plate-{grade.ToString().ToLowerInvariant()}";

    /// <summary>The plate of a jackpot that has been won beats and shines for a while.</summary>
    public void Celebrate(ESTATE_JACKPOT grade, float seconds)
    {
        // The plate is reached through its label; a grade without a plate is passed over.
        if (amounts.GetValueOrDefault(grade)?.Parent is not { } plate) return;
        var glow = plate.Add(new Sprite("common/glow") { Size = new(300, 150), Tint = Ramp.Gold.Mid, Additive = true, Alpha = 0 });
        // Raised while it swells, so that it lies over its neighbours.
        plate.Order = 1;
        // The share runs from 0 to 1 and the sine makes three beats of it. The first peak, at a
        // sixth of the time, gives scale 1.1 and glow 0.7. The last beat ends at zero, so the
        // plate is back at scale 1 when the glow is destroyed.
        plate.Animate(seconds, share =>
        {
            var beat = MathF.Abs(MathF.Sin(share * Beats * MathF.PI));
            plate.Scale = new(1 + 0.1f * beat);
            glow.Alpha = 0.7f * beat;
        }).Then(() =>
        {
            plate.Order = 0;
            glow.Destroy();
        });
    }

    protected override void OnShow() => UpdateJackpot();

    private void UpdateJackpot()
    {
        var ratios = machine.Rules.JacpotRatioJade;
        foreach (var grade in amounts.Keys)
        {
            SetUpdateText(grade, machine.Rules.GetWinMoneyJackpot(grade, IsFreeSpin));
            // A free ratio of 30 over a base ratio of 10 shows ×3. The floor of 1 keeps a base
            // ratio of zero from dividing. In the base game both ratios are the same, so the
            // factor never exceeds 1 and the text stays empty.
            var factor = ratios.Ratio(grade, IsFreeSpin) / Math.Max(1, ratios.Ratio(grade, free: false));
            factors[grade].Text = factor > 1 ? $"×{factor}" : "";
        }
    }

    private void ProcessUpdateJackpot()
    {
        // A count still running for the former bet would go on writing into the same labels.
        StopRoutines();
        // Who comes in finds them standing.
        if (!machine.Uncovered.Ended) UpdateJackpot();
        else foreach (var grade in amounts.Keys) Count(grade);
    }

    /// <summary>
    /// Every step of the count writes the label anew, until the amount for the present bet is
    /// reached.
    /// </summary>
    private void Count(ESTATE_JACKPOT grade) => Run(SlotMoneyCountCallback.MoneyCount(
        machine.Rules.GetWinMoneyJackpot(grade, IsFreeSpin), CountTime, (money, _) => SetUpdateText(grade, money)));

    /// <summary>
    /// The text is put together in a buffer on the stack, which suits a call repeated at each step
    /// of four counts. The last group of digits is set at size 16 against the label's 21.
    /// </summary>
    private void SetUpdateText(ESTATE_JACKPOT grade, long money) =>
        amounts[grade].Write(SlotStringUtil.LastSize(stackalloc char[SlotStringUtil.Room], money, LastGroupSize, true, "right"));
}
