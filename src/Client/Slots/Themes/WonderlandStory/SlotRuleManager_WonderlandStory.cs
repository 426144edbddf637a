using static Shared.Consts_WonderlandStory;

namespace Client.Slots.WonderlandStory;

/// <summary>Knows which feature runs or comes next, and whether it was bought.</summary>
public sealed class SlotRuleManager_WonderlandStory(SlotMachine machine) : SlotRuleManager(machine)
{
    /// <summary>The feature that runs or comes was bought: more wilds in free spins, higher values on the wheel of the cards.</summary>
    public bool IsMegaFreeSpin { get; set; }

    /// <summary>The next round is a pick.</summary>
    public bool IsBonusGame => NextSlotSubGameKey == GAME_TYPE_FREE_HOOD_BONUS;

    public bool StartBonusModeFromBaseSpin => CurSlotSubGameKey == GAME_TYPE_BASE && IsBonusGame;

    public bool StartBaseSpinModeFromBonus => CurSlotSubGameKey == GAME_TYPE_FREE_HOOD_BONUS && NextSlotSubGameKey == GAME_TYPE_BASE;

    protected override void ServerExceptionHandling() =>
        IsMegaFreeSpin = (SlotRuleData.prevResult ?? SlotRuleData.prevWindow)?.freeSpinPrice > 0;
}
