using static Shared.Consts_Poseidon;

namespace Client.Slots.Poseidon;

/// <summary>The sea god, as tall as a reel. He covers the wilds that he stands for, and gives way when they take part in a win.</summary>
public sealed class Symbol_Poseidon_MegaWild(PoseidonSlot machine)
    : Symbol_Poseidon(machine, MEGA_WILD, ReelSymbolTrimCount * machine.ClientData.Base.itemHeight)
{
    private const double FadeTime = 0.18;

    public MEGA_WILD_TYPE WildType { get; set; } = MEGA_WILD_TYPE.NONE;

    /// <summary>Comes or goes.</summary>
    public void OnOff(bool isActive)
    {
        Body.CancelTweens();
        Body.FadeTo(isActive ? 1 : 0, FadeTime);
    }

    /// <summary>Celebrates once, and says for how long.</summary>
    public float PlayWin()
    {
        Light();
        return Perform(Consts_Common.MOTION_WIN);
    }

    /// <summary>A whole one that stays bounces with the reel that stops behind it.</summary>
    public void Dir_MegaWildUpDown()
    {
        if (WildType != MEGA_WILD_TYPE.ALL) return;
        var times = Config.reelLastUpDuration;
        var eases = Config.lastTweenType;
        MoveYTo(-Config.reelLastUpOffset, times.ElementAtOrDefault(0)).With(Clips.Easing(eases.FirstOrDefault("linear")))
            .Then(() => MoveYTo(0, times.ElementAtOrDefault(1)).With(ReelSpinBehaviors.WayBack(eases, Config.lastAniCurve)));
    }

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        Body.CancelTweens();
        Body.Alpha = 1;
        WildType = MEGA_WILD_TYPE.NONE;
    }
}
