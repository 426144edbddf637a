using static Client.Slots.Consts_Common;
using static Client.Slots.ZazoruzuRovovizAvEV.Consts_ZazoruzuRovovizAvEV;
using static Client.Slots.ZazoruzuRovovizAvEV.GOLDEN_ANI_STATE;

namespace Client.Slots.ZazoruzuRovovizAvEV;

/// <summary>The clips of a golden wild, each under its name in small letters: closed, opening (WIN1), winning and open at rest.</summary>
public enum GOLDEN_ANI_STATE { STAY, STOP, STOP_3X, STOP_5X, STOP_WILD, WIN1_3X, WIN1_5X, WIN1_WILD, WIN_3X, WIN_5X, WIN_WILD }

/// <summary>A wild that lands closed. Once opened it shows its multiplier until it leaves the reel.</summary>
public sealed class GoldenWild(SlotMachine machine) : Symbol_ZazoruzuRovovizAvEV(machine, SYMBOL_WILD_GOLDEN)
{
    private static readonly string[] ClipNames = [.. Enum.GetNames<GOLDEN_ANI_STATE>().Select(name => name.ToLowerInvariant())];

    /// <summary>What it hides: 1, 3 or 5.</summary>
    public int Multi { get; set; }

    public GOLDEN_ANI_STATE CurrentAniState { get; set; }

    public static string GetSpineAniName(GOLDEN_ANI_STATE aniState) => ClipNames.ElementAtOrDefault((int)aniState) ?? "";

    /// <summary>Plays a clip, and says for how long.</summary>
    public float PlayAnimation(GOLDEN_ANI_STATE aniState, bool isAniLoop = false)
    {
        CurrentAniState = aniState;
        return Perform(GetSpineAniName(aniState), isAniLoop);
    }

    public GOLDEN_ANI_STATE GetAniStateWithMulti() => Multi switch { 1 => WIN1_WILD, 3 => WIN1_3X, _ => WIN1_5X };

    public GOLDEN_ANI_STATE GetAniStateWithMultiLoop() => Multi switch { 1 => WIN_WILD, 3 => WIN_3X, _ => WIN_5X };

    public GOLDEN_ANI_STATE GetAniStopState() => CurrentAniState switch
    {
        STOP_3X or WIN1_3X or WIN_3X => STOP_3X,
        STOP_5X or WIN1_5X or WIN_5X => STOP_5X,
        STOP_WILD or WIN1_WILD or WIN_WILD => STOP_WILD,
        _ => STOP,
    };

    public override void RefreshSpine() => PlayAnimation(GetAniStopState());

    // The motions that all symbols are asked for would close it again.
    public override void SetAnimation(string aniName, bool isAniLoop, float timeScale = 1)
    {
        if (aniName == MOTION_WIN) PlayAnimation(GetAniStateWithMultiLoop());
        else if (aniName != MOTION_IDLE) base.SetAnimation(aniName, isAniLoop, timeScale);
    }

    /// <summary>A show of wins doesn't wait for it.</summary>
    public override float GetAnimationDuration(string aniName) => aniName == MOTION_WIN ? 0 : base.GetAnimationDuration(aniName);

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        CurrentAniState = STAY;
    }
}
