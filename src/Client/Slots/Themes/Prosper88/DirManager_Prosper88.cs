using System.Numerics;

namespace Client.Slots.Prosper88;

/// <summary>The motions of badges, at the pace of the present kind of play. Several run side by side on one badge.</summary>
public sealed class DirManager_Prosper88(Prosper88Slot machine)
{
    private ConfigData_Prosper88 Config => machine.Config;
    private ConfigData_Prosper88_Fortune Fortune => Config.Fortune;

    /// <summary>Flies a badge to a place on the plane, over the others.</summary>
    public Tween PlayDirMove(SymbolMultiple badge, Vector2 to)
    {
        badge.DirGO.Order = 1;
        return badge.DirGO.MoveWorldTo(to, Config.Time_PlayMoveSymbolMultiple)
            .Delay(Config.Time_DelayMoveSymbolMultiple).With(Clips.Easing(Config.TweenType_MoveSymbolMultiple));
    }

    /// <summary>Swells a badge that is collected.</summary>
    public void PlayDirScale(SymbolMultiple badge) =>
        Scale(badge, 1, Config.SymbolMultipleScale, Config.Time_PlayScaleSymbolMultiple, Config.TweenType_ScaleSymbolMultiple)
            .Delay(Config.Time_DelayScaleSymbolMultiple);

    /// <summary>Swells a badge that shows a new fortune; it snaps back.</summary>
    public void PlayDirFreeScale(SymbolMultiple badge) =>
        Scale(badge, 1, Config.SymbolMultipleScaleFree, Config.Time_PlayFreeScaleSymbolMultiple, Config.TweenType_ScaleFreeSymbolMultiple)
            .Then(() => badge.DirGO.Scale = Vector2.One);

    /// <summary>Swells a badge whose fortune is about to be doubled.</summary>
    public void PlayDirFreeScaleUp(SymbolMultiple badge) =>
        Scale(badge, 1, Fortune.SymbolMultipleScaleFree, Fortune.Duration_PlayFreeScaleUp, Fortune.TweenType_ScaleFreeSymbolMultiple);

    /// <summary>Shrinks it again with its new number; it snaps back.</summary>
    public void PlayDirFreeScaleDown(SymbolMultiple badge) =>
        Scale(badge, Fortune.SymbolMultipleScaleFree, Fortune.SymbolMultipleScaleDown, Fortune.Duration_PlayFreeScaleDown,
            Fortune.TweenType_ScaleFreeDown).Then(() => badge.DirGO.Scale = Vector2.One);

    private static Tween Scale(SymbolMultiple badge, float from, float to, float seconds, string ease)
    {
        badge.DirGO.Scale = new(from);
        return badge.DirGO.ScaleTo(to, seconds).With(Clips.Easing(ease));
    }
}
