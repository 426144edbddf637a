using static Client.Slots.Consts_Common;

namespace Client.Slots.Poseidon;

/// <summary>The wild of one cell. Its figure carries the multiplier with which it has been charged so far.</summary>
public sealed class Symbol_Poseidon_Wild(PoseidonSlot machine) : Symbol_Poseidon(machine, Consts_Poseidon.WILD)
{
    /// <summary>The multiplier at which the power-up will leave it.</summary>
    public int Multi { get; set; }

    /// <summary>Is charged to 2, 3 or 5; says how long that takes.</summary>
    public float PlayAnimationForcedMulti(int multi)
    {
        WildMulti = multi;
        string clip = ClipOf("win", "");
        SetAnimation(clip, false);
        return GetAnimationDuration(clip);
    }

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        Multi = 0;
    }

    public override void RefreshSpine()
    {
        WildMulti = Multi = 0;
        base.RefreshSpine();
    }

    // Once it is charged it wins with the second stage of its clip.
    protected override string ClipOf(string aniName) => aniName switch
    {
        MOTION_WIN => ClipOf("win", "_"),
        MOTION_STOP => ClipOf("stop", ""),
        MOTION_WAITING or MOTION_IDLE when IsCharged => ClipOf("waiting", ""),
        _ => aniName,
    };

    protected override void ShowMultiplier() { }

    private bool IsCharged => WildMulti is 2 or 3 or 5;

    private string ClipOf(string motion, string stage) => IsCharged ? $"{motion}_x{WildMulti}{stage}" : $"{motion}_wild";
}
