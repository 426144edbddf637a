namespace Client.Slots;

/// <summary>Coins that turn in the air.</summary>
public sealed class CoinCloud : Emitter
{
    /// <summary>The coin seen from its sides, one after the other.</summary>
    public static readonly string[] Sides = [.. Enumerable.Range(1, 8).Select(side => $"slots/common/coin-{side}")];

    /// <summary>Whole until shortly before its end.</summary>
    public static readonly Curve LateFade = Curve.Lines((0, 1), (0.85f, 1), (1, 0));

    public CoinCloud()
        : base(Sides[0])
    {
        Film = Sides;
        Life = (1.5f, 2.1f);
        Gravity = new(0, -900);
        StartTurn = (0, 360);
        Spin = (-200, 200);
        AlphaOverLife = LateFade;
    }
}
