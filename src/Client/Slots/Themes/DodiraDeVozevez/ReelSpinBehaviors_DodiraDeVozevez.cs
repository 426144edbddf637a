namespace Client.Slots.DodiraDeVozevez;

/// <summary>In heat free spins the reels turn the longer and the faster, the more wilds flare up.</summary>
public sealed class ReelSpinBehaviors_DodiraDeVozevez(DodiraDeVozevezSlot fiesta) : ReelSpinBehaviors(fiesta)
{
    private const float VelocityPerWild = 2;

    private int Wilds => fiesta.Result.FreeSpinWildCount;

    // Until the answer is there, the wilds are those of the last spin.
    protected override float Velocity(Reel_Base reel) => fiesta.IsHeatChiliWild && !fiesta.Network.Unanswered
        ? fiesta.Config.reelVelocity[reel.reel_index] + VelocityPerWild * Wilds
        : base.Velocity(reel);

    protected override float SpinTime(Reel_Base reel)
    {
        if (!fiesta.IsHeatChiliWild) return base.SpinTime(reel);
        var config = fiesta.Config;
        var time = config.GetReelDuration(reel.reel_index);
        return Wilds == 0 ? time : time - fiesta.ClientData.GetReelDuration(0) + config.GetAppearTime + config.GetBetweenTime * Wilds;
    }
}
