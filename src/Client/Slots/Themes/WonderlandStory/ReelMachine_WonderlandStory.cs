/*
 * Creates a controller with its own reel for each index, and offers the typed reels as Strips. A
 * reset lets symbols enter undimmed again.
 */
namespace Client.Slots.WonderlandStory;

/// <summary>The garden's reels.</summary>
public class ReelMachine_WonderlandStory(WonderlandStorySlot machine, bool isFreeSpin) : ReelMachine_Base(machine, isFreeSpin)
{
    public IEnumerable<Reel_WonderlandStory> Strips => this.Select(controller => (Reel_WonderlandStory)controller.Reel);

    protected WonderlandStorySlot Slot => (WonderlandStorySlot)Machine;

    public override void ResetReelMachine()
    {
        foreach (var reel in Strips) reel.IsReeEffect = false;
    }

    protected override ReelController_Base CreateReel(int index) => new ReelController_WonderlandStory(Slot, this, new(this, index));

    protected override void ChangeSpinState()
    {
        base.ChangeSpinState();
        // The waiting motion stopped here is started only during free spins, so other spins have
        // nothing to stop.
        if (!Spin.FreeSpinFlag) return;
        foreach (var reel in Strips) reel.StopAnimationOnlySctter();
    }
}
