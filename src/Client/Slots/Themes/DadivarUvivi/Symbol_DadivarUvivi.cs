using static Shared.Consts_DadivarUvivi;

namespace Client.Slots.DadivarUvivi;

/// <summary>A symbol of the sea. The gold wild and the bonus symbol carry their multipliers in clips of their own: "win_x3".</summary>
public sealed class Symbol_DadivarUvivi(SlotMachine machine, int symbolId) : Symbol(machine, symbolId)
{
    /// <summary>So far into its opening the multiplier has been seen.</summary>
    private const float PalesAt = 0.8f;

    /// <summary>The gold wild opens to its multiplier, and pales when the spin has nothing to multiply.</summary>
    public void PlayAnimationWin1(int wild, bool isWinSymbol)
    {
        WildMulti = wild;
        SetAnimation(Consts_Common.MOTION_WIN1, false);
        Machine.Sounds.PlaySFX(isWinSymbol ? "EffectSymbolGoldWildFreespinsOpen" : "EffectSymbolGoldWildFreespinsOpenFail");
        if (!isWinSymbol) After(GetAnimationDuration(Consts_Common.MOTION_WIN1) * PalesAt, Dimmed);
    }

    /// <summary>It comes out of the burst bubble.</summary>
    public void Emerge(int wild)
    {
        if (symbol_id != SYMBOL_BONUS)
        {
            Land();
            return;
        }
        WildMulti = wild;
        Figure!.Play(ClipOf(MOTION_BUBBLE_START)).Then(ClipOf(MOTION_BUBBLE_IDLE), true);
    }

    protected override void ShowMultiplier() => Hidden = symbol_id == SYMBOL_BONUS && !IsDrawn(WildMulti);

    protected override void OnCompleteAnimation(string clip)
    {
        if (symbol_id == SYMBOL_GOLDWILD && clip == Consts_Common.MOTION_WAITING) Figure!.Then(MOTION_STAY, true);
    }
}
