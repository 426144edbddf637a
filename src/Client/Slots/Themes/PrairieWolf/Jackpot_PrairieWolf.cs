using System.Numerics;
using static Client.Slots.PrairieWolf.Consts_PrairieWolf;

namespace Client.Slots.PrairieWolf;

/// <summary>The three jackpots above the reels. They follow the bet.</summary>
public sealed class Jackpot_PrairieWolf : SlotPart
{
    private const float CountTime = 0.3f;

    private static readonly (string Name, Vector2 Plate, Vector2 Amount, float Width, float Size)[] Plates =
    [
        (MAJOR, new(-222, 243), new(-133, 244), 100, 22),
        (MEGA, new(0, 247.5f), new(103, 240), 206, 25),
        (MINI, new(222, 243), new(311, 244), 112, 22),
    ];

    private readonly Dictionary<string, Label> amounts = [];

    public Jackpot_PrairieWolf(SlotMachine machine)
        : base(machine)
    {
        Name = "Jackpot";
        foreach (var (name, plate, amount, width, size) in Plates)
        {
            Add(new Sprite($"slots/{machine.Entry.Theme}/plate-{name.ToLowerInvariant()}") { Position = plate });
            amounts[name] = Add(new Label
            {
                Name = "Num",
                Position = amount,
                Pivot = new(1, 0.5f),
                Size = new(width, 34),
                Align = name == MEGA ? Align.Center : Align.Right,
                FontSize = size,
                Weight = Weight.Black,
                Gradient = Ink.Money,
                Outline = Ramp.Gold.Ink,
                EvenDigits = true,
                Fit = true,
            });
        }
        Listen(Rules.OnChangeTotalBet, ProcessUpdateJackpot);
    }

    private void ProcessUpdateJackpot()
    {
        StopRoutines();
        // Who comes in finds them standing.
        float time = Machine.Uncovered.Ended ? CountTime : 0;
        foreach (var (name, amount) in amounts)
        {
            long worth = Symbol_PrairieWolf_Cash.WorthOf(Machine, name);
            Run(SlotMoneyCountCallback.MoneyCount(worth, time, (value, _) => amount.Text = SlotStringUtil.GetLastSize(value, 18)));
        }
    }
}
