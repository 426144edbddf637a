namespace Client.Tables;

/// <summary>How a card turns over.</summary>
/// <param name="Seconds">From one side to the other.</param>
/// <param name="Delay">Before it begins.</param>
public sealed record CardTurn(double Seconds, double Delay, Func<float, float> Ease)
{
    public static readonly CardTurn Quick = new(0.46, 0, Engine.Ease.OutExpo);
}
