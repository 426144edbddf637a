using static Shared.Consts_Prosper88;

namespace Client.Slots.Prosper88;

/// <summary>Keeps the kind of the free spins and the gathered multiplier, and sends the spins of a super royal run as such.</summary>
public sealed class SlotManager_Prosper88(SlotMachine machine) : SlotManager_Base(machine)
{
    private const int SuperRoyalOffer = 1, SuperRoyalMethod = 2;

    private readonly Prosper88Odds odds = SlotTheme.Read<Prosper88Odds>(machine.Theme.Features);

    /// <summary>The kind of the free spins that run or have just been won.</summary>
    public ETYPE_FREESPIN SelectFreeSpinType { get; set; }

    /// <summary>The server's multiplier before this spin.</summary>
    public long OldBetX { get; private set; } = 1;

    /// <summary>The server's multiplier after it.</summary>
    public long CurrentBetX { get; set; }

    /// <summary>The multiplier as far as it has been counted up on the screen.</summary>
    public long AccrueMultiple { get; set; }

    /// <summary>Why the server doubled this spin's fortunes; empty when chance did not.</summary>
    public string FortuneX2 { get; set; } = "";

    /// <summary>The last free spin won more of them, so the next one's fortunes are doubled.</summary>
    public bool IsDoubleFortunePoints { get; set; }

    /// <summary>This spin's fortunes are doubled, for either reason.</summary>
    public bool DoublesFortune => IsDoubleFortunePoints || FortuneX2 == "RANDOM";

    /// <summary>Where the multiplier of these free spins stops.</summary>
    public int Cap => SelectFreeSpinType == ETYPE_FREESPIN.FREE ? odds.RoyalCap : odds.SuperRoyalCap;

    /// <summary>The kind of the free spins to which a round belongs.</summary>
    public static ETYPE_FREESPIN KindOf(SlotSpinResultData round) =>
        round is { freeSpinPrice: > 0, freeSpinMethod: SuperRoyalMethod } ? ETYPE_FREESPIN.FREE_EXTRA : ETYPE_FREESPIN.FREE;

    /// <summary>How much the multiplier grew with this spin.</summary>
    public long GetBetX() => CurrentBetX - OldBetX;

    public void ForcedMergeOldBetX() => OldBetX = CurrentBetX;

    public void ForcedResetBetX() => OldBetX = CurrentBetX = 1;

    public string GetTextCurrentBex() => $"{Math.Max(1, CurrentBetX)}x";

    public void ResetAccrueMultiple() => AccrueMultiple = 1;

    /// <summary>A badge has arrived.</summary>
    public void SetAddMulti(int multi) =>
        AccrueMultiple = Math.Min(AccrueMultiple + multi, SelectFreeSpinType == ETYPE_FREESPIN.NONE ? long.MaxValue : Cap);

    /// <summary>The multiplier stands at its cap, on the screen too.</summary>
    public bool IsMaxFortune() =>
        Spin.FreeSpinFlag && SelectFreeSpinType != ETYPE_FREESPIN.NONE && Math.Min(AccrueMultiple, CurrentBetX) >= Cap;

    public override void SlotSpinData(bool rolyalSpin)
    {
        // Each of its free spins names the second offer again; within a feature nothing is charged for that.
        var superRoyal = InFeature && SelectFreeSpinType == ETYPE_FREESPIN.FREE_EXTRA;
        if (superRoyal) Offer = SuperRoyalOffer;
        base.SlotSpinData(rolyalSpin || superRoyal);
    }
}
