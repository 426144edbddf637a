namespace Client.Tables;

/// <summary>How a card turns over.</summary>
/// <param name="Seconds">From one side to the other.</param>
/// <param name="Delay">Before it begins.</param>
public sealed record CardTurn(double Seconds, double Delay, Func<float, float> Ease)
{
    public static readonly CardTurn Quick = new(0.46, 0, Engine.Ease.OutExpo);

    /// <summary>The fourth common card of Hold'em: everybody waits for it.</summary>
    public static readonly CardTurn Fourth = new(0.6, 0.15, Engine.Ease.InOutCubic);

    /// <summary>The last one, slower still.</summary>
    public static readonly CardTurn Fifth = new(0.9, 0.25, Engine.Ease.InOutCubic);
}
