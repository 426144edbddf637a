using static Shared.Consts_DadivarUvivi;

namespace Client.Slots.DadivarUvivi;

/// <summary>Five reels; those of free spins have the bonus column at their right and the reward's board above them.</summary>
public sealed class ReelMachine_DadivarUvivi : ReelMachine_Base
{
    private const float RewardAbove = 34;

    public ReelMachine_DadivarUvivi(DadivarUviviSlot machine, bool isFreeSpin)
        : base(machine, isFreeSpin)
    {
        if (!isFreeSpin) return;
        X = FreeReelsX;
        bonus_reel = Add(new BonusReel_DadivarUvivi(machine) { Position = new(BonusReelX, Layout.WindowHeight / -2) });
        Add(new ViewReward_DadivarUvivi(machine, bonus_reel) { Y = RewardAbove, Order = SlotMachine.BoxOrder + 1 });
    }

    public BonusReel_DadivarUvivi? bonus_reel { get; }

    // The windows of free spins have one column more than there are reels.
    public override S_SlotSpinData? LastSpin => (IsFreeSpin ? Rules.SlotRuleData.prevResult?.spin : null) ?? base.LastSpin;

    protected override int ReelCount => TurningReels;

    protected override ReelController_Base CreateReel(int index) =>
        new ReelController_DadivarUvivi(this, CreateStrip(index), new ReelSpinBehaviors(Machine));
}
