namespace Client.Slots.DadivarUvivi;

/// <summary>What only this machine's record has. Times in seconds.</summary>
public sealed record ConfigData_DadivarUvivi
{
    // The whale: the speed of its clip, the pause between two passes, and the range of their heights.
    public float freespinWhaleTimeScale { get; init; } = 0.2f;
    public float freespinWhaleInterval { get; init; } = 5;
    public float freespinWhaleRandomY { get; init; } = 1000;

    // The gold wild: before it opens on a spin that wins or doesn't, and after it.
    public float freespinGoldWildWinWatingTime { get; init; } = 1.2f;
    public float freespinGoldWildFailWatingTime { get; init; } = 1;
    public float freespinGoldWildDelayTime { get; init; } = 1;

    // The bonus column.
    public float freespinWinShockDuration { get; init; } = 0.3f;
    public float freespinWinShockPower { get; init; } = 10;
    public float freespinShockToTriggerDelayTime { get; init; } = 0.3f;
    public float freespinExistSymbolAfterTriggerDelayTime { get; init; } = 0.3f;
    public float freespinRewardCountdownDuration { get; init; } = 0.3f;
    public float freespinBonusReelTriggerTime1 { get; init; } = 2;
    public float freespinBonusReelTriggerTime2 { get; init; } = 1.4f;
    public float freespinBonusReelTriggerTime3 { get; init; } = 0.7f;
    public float freespinBonusReelMoveTime { get; init; } = 0.5f;

    /// <summary>How long the bubble takes to the top row: wilds on two or three reels hurry it.</summary>
    public float GetDuration(int wildCount) => wildCount switch
    {
        2 => freespinBonusReelTriggerTime2,
        3 => freespinBonusReelTriggerTime3,
        _ => freespinBonusReelTriggerTime1,
    };
}
