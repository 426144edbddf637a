namespace Client.Slots.Prosper88;

/// <summary>The jackpots of a game of coins, which no round of the machine opens yet.</summary>
public enum Grade { NONE, MINI, MINOR, MAJOR, GRAND }

/// <summary>The show of such a jackpot.</summary>
public sealed class PopJackPot_Prosper88(SlotMachine machine) : PopJackpot(machine)
{
    private const float CountTime = 3, Stay = 1;
    private const long NineDigits = 100_000_000;

    public Ending Open(Grade grade, long totalMoney) => Open(grade.ToString(), totalMoney, CountTime, Stay);

    protected override float LastSize(long amount) => amount < NineDigits ? 75 : 70;
}
