namespace Client.Slots.Cascade;

/// <summary>The dragon beside the reels. It goes back to its rest by itself when it has landed or roared.</summary>
public sealed class Dragon : Figure
{
    public const string
        BG_DRAGON_ANI_ARRIVED = "arrived",
        BG_DRAGON_ANI_FLY = "fly",
        BG_DRAGON_ANI_IDLE = "idle01",
        BG_DRAGON_ANI_IDLE02 = "idle02",
        BG_DRAGON_ANI_STOP = "stop2";

    public Dragon(string picture)
        : base(picture)
    {
        Name = "spine_dragon";
        Listen(Passed, clip =>
        {
            if (clip is BG_DRAGON_ANI_ARRIVED or BG_DRAGON_ANI_IDLE02) SetBgSpineAni(BG_DRAGON_ANI_IDLE, true);
        });
    }

    /// <summary>Starts a clip, unless it plays already.</summary>
    public void SetBgSpineAni(string aniName, bool loop)
    {
        if (Playing != aniName) Play(aniName, loop);
    }
}
