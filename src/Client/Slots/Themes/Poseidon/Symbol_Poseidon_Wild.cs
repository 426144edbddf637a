using static Client.Slots.Consts_Common;

namespace Client.Slots.Poseidon;

/// <summary>The wild of one cell. Its figure carries the multiplier with which it has been charged so far.</summary>
public sealed class Symbol_Poseidon_Wild(PoseidonSlot machine) : Symbol_Poseidon(machine, Consts_Poseidon.WILD)
{
    private const string spriteWild = "slots/Poseidon/wild";

    /// <summary>The pictures with which it passes: the god looks ahead, or to one side.</summary>
    public static IReadOnlyList<string> sprites { get; } = [spriteWild, spriteWild + "-left", spriteWild + "-right"];

    /// <summary>Which of them it has drawn.</summary>
    public int DummySymbolId { get; private set; }

    /// <summary>The multiplier at which the power-up will leave it.</summary>
    public int Multi { get; set; }

    /// <summary>It enters a reel, with any of its pictures.</summary>
    public void SetDummySymbolId()
    {
        DummySymbolId = App.Random.Next(sprites.Count);
        Wear(sprites[DummySymbolId]);
        RushAs(sprites[DummySymbolId]);
    }

    /// <summary>Is charged to 2, 3 or 5; says how long that takes.</summary>
    public float PlayAnimationForcedMulti(int multi)
    {
        ReturnImageMegaWild();
        WildMulti = multi;
        return Perform(ClipOf("win", ""));
    }

    public override void ResetAnimation()
    {
        ReturnImageMegaWild();
        base.ResetAnimation();
        Multi = 0;
    }

    public override void RefreshSpine()
    {
        WildMulti = Multi = 0;
        base.RefreshSpine();
        Wear(sprites[DummySymbolId]);
    }

    // Only the plain picture moves, so from its landing on it is the plain wild.
    public override void SetAnimation(string aniName, bool isAniLoop, float timeScale = 1)
    {
        ReturnImageMegaWild();
        base.SetAnimation(aniName, isAniLoop, timeScale);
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

    private void ReturnImageMegaWild() => Wear(spriteWild);

    private bool IsCharged => WildMulti is 2 or 3 or 5;

    private string ClipOf(string motion, string stage) =>
        IsCharged ? KnownName.Of($"{motion}_x{WildMulti}{stage}") : KnownName.Of($"{motion}_wild");
}
