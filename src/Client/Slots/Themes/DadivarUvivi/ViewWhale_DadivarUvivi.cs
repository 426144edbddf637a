/*
 * Sends the whale past again and again: showing the node starts a routine that picks a height,
 * waits for one pass of the clip, then pauses. The settings are read once, when that routine
 * starts.
 */
namespace Client.Slots.DadivarUvivi;

/// <summary>The whale that swims by behind the reels of free spins, each time at another depth.</summary>
public sealed class ViewWhale_DadivarUvivi : Node
{
    private const float MiddleDepth = -25;

    private readonly DadivarUviviSlot machine;
    private readonly Figure spine = new(Consts_DadivarUvivi.Art + "passing-whale");

    public ViewWhale_DadivarUvivi(DadivarUviviSlot machine)
    {
        this.machine = machine;
        Name = "whale";
        Y = MiddleDepth;
        Add(spine);
    }

    protected override void OnShow() => Run(Swim());

    private IEnumerator<Wait> Swim()
    {
        var config = machine.Config;
        spine.Speed = config.freespinWhaleTimeScale;
        while (true)
        {
            // With a range of 1000 the offset runs from -500 to just under 500 around the node's
            // own Y: a draw of 0.75 gives 250.
            spine.Y = (App.Random.NextSingle() - 0.5f) * config.freespinWhaleRandomY;
            yield return Wait.For(spine.Play(Consts_Common.MOTION_IDLE, false).EndOfPass());
            yield return Wait.Seconds(config.freespinWhaleInterval);
        }
    }
}
