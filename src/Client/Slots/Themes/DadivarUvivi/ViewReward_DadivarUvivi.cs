/*
 * Shows a free spin's win as the bonus column reports it through three events: the reward starts a
 * count, the multiplied total replaces it, and the last event hides the board. The number is a
 * child of the board's picture, so switching the picture hides both.
 */
using Client.Ui;

namespace Client.Slots.DadivarUvivi;

/// <summary>The board over the reels that counts a free spin's win, and takes the multiplier that flies to it.</summary>
public sealed class ViewReward_DadivarUvivi : Node
{
    private readonly DadivarUviviSlot machine;
    private readonly Sprite go = new(Consts_DadivarUvivi.Art + "reward") { Name = "go", Active = false };
    private readonly WinAmount text_count = new("text_count", 38, new(270, 48));
    private Routine? counting;

    public ViewReward_DadivarUvivi(DadivarUviviSlot machine, BonusReel_DadivarUvivi column)
    {
        this.machine = machine;
        Name = "reward";
        Add(go).Add(text_count);
        Listen(column.OnShowReward, OnShowReward);
        Listen(column.OnMultiplied, OnMultiplied);
        // The same handler serves the column's event and the hiding of this node itself.
        Listen(column.OnHideReward, OnHide);
    }

    protected override void OnHide() => go.Active = false;

    private void OnShowReward(long reward)
    {
        // A spin without a win leaves the board as it is.
        if (reward <= 0) return;
        go.Active = true;
        counting?.Stop();
        counting = Run(SlotMoneyCountCallback.MoneyCount(reward, machine.Config.freespinRewardCountdownDuration, (sum, _) => Write(sum)));
    }

    private void OnMultiplied(long total)
    {
        // A count still running would write its smaller sums over the total.
        counting?.Stop();
        Write(total);
        go.Bump(1.35f);
    }

    private void Write(long sum) => text_count.WriteLastSize(sum, 20);
}
