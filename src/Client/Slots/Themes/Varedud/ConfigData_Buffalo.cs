namespace Client.Slots.Varedud;

/// <summary>The "settings" of the machine's record. Times in seconds.</summary>
public sealed record ConfigData_Buffalo
{
    /// <summary>The pause after a reel has revealed its multipliers.</summary>
    public float stopDelayTime_WildWinReel { get; init; } = 1.75f;

    /// <summary>The pause of a free spin whose wilds multiply nothing.</summary>
    public float stopDelayTime_NoWildWinReel { get; init; }

    /// <summary>The reels that a win of the buffalo must span to get a show of its own.</summary>
    public int count_Buffalo_OnlyDir { get; init; } = 5;
}
