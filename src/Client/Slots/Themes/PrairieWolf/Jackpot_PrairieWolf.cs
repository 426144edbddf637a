/*
 * Shows three jackpot plates with an amount on each, and writes the amounts anew when the total
 * bet changes. The constructor builds the labels and keeps them by jackpot name;
 * ProcessUpdateJackpot uses the same name to ask for the worth.
 */
using System.Numerics;
using Client.Ui;
using static Shared.Consts_PrairieWolf;

namespace Client.Slots.PrairieWolf;

/// <summary>The three jackpots above the reels. They follow the bet.</summary>
public sealed class Jackpot_PrairieWolf : SlotPart
{
    private const float CountTime = 0.3f, AmountDrop = 7.5f;

    /// <summary>
    /// The name also picks the plate's picture, in lower case, so a new name needs a picture to
    /// match.
    /// </summary>
    private static readonly (string Name, Vector2 Plate, float Width, float Size)[] Plates =
    [
        (MAJOR, new(-222, 246), 184, 22),
        (MEGA, new(0, 247.5f), 206, 25),
        (MINI, new(222, 246), 184, 22),
    ];

    private readonly Dictionary<string, Label> amounts = [];

    public Jackpot_PrairieWolf(SlotMachine machine)
        : base(machine)
    {
        Name = "Jackpot";
        foreach (var (name, plate, width, size) in Plates)
        {
            Add(new Sprite($"slots/{machine.Entry.Theme}/plate-{name.ToLowerInvariant()}") { Position = plate });
            // The amount sits 7.5 below its plate's middle: 246 gives 238.5, and 247.5 gives 240.
            amounts[name] = Add(new Label
            {
                Name = "Num",
                Position = plate - new Vector2(0, AmountDrop),
                Size = new(width, 34),
                Align = Align.Center,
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
        // A count still running from an earlier bet would go on writing into the same labels.
        StopRoutines();
        // Who comes in finds them standing.
        var time = Machine.Uncovered.Ended ? CountTime : 0;
        foreach (var (name, amount) in amounts)
        {
            var worth = Symbol_PrairieWolf_Cash.WorthOf(Machine, name);
            Run(SlotMoneyCountCallback.MoneyCount(worth, time, (value, _) => amount.WriteLastSize(value, 18)));
        }
    }
}
