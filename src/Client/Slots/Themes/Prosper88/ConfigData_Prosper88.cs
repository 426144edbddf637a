namespace Client.Slots.Prosper88;

/// <summary>The pace of the multipliers, in seconds. The record's "settings" change it for each kind of play.</summary>
public sealed record ConfigData_Prosper88
{
    /// <summary>How strong a badge is that waits.</summary>
    public float SymbolMultipleAlpha { get; init; } = 0.5f;

    // A badge is collected: it fades in, swells and flies side by side.
    public float Time_AlphaSymbolMultiple { get; init; } = 0.5f;
    public float Time_DelayMoveSymbolMultiple { get; init; } = 0.5f;
    public float Time_PlayMoveSymbolMultiple { get; init; } = 0.5f;
    public string TweenType_MoveSymbolMultiple { get; init; } = "outQuad";
    public float Time_DelayScaleSymbolMultiple { get; init; } = 0.5f;
    public float Time_PlayScaleSymbolMultiple { get; init; } = 0.5f;
    public string TweenType_ScaleSymbolMultiple { get; init; } = "outQuad";
    public float SymbolMultipleScale { get; init; } = 1.3f;

    // From its arrival until it counts, from there to the next badge, and from the last one to the wins.
    public float Time_DelayOffSymbolMultiple { get; init; } = 0.5f;
    public float Time_DelayNextSymbolMultiple { get; init; } = 0.5f;
    public float Time_DelayLastSymbolMultiple { get; init; } = 0.2f;

    // The gathered multiplier takes it in.
    public float Time_DelayPunchScaleAccrueMultiple { get; init; } = 0.2f;
    public float Time_PlayPunchScaleAccrueMultiple { get; init; } = 0.2f;
    public float Scale_PunchScaleAccrueMultiple { get; init; } = 1.6f;

    // A free spin shows its fortunes.
    public float FreeSpin_DelaySymbolMultiple { get; init; } = 0.5f;
    public float Time_PlayFreeScaleSymbolMultiple { get; init; } = 0.5f;
    public float SymbolMultipleScaleFree { get; init; } = 1.3f;
    public string TweenType_ScaleFreeSymbolMultiple { get; init; } = "outQuad";

    public ConfigData_Prosper88_Fortune Fortune { get; init; } = new();
}

/// <summary>The pace of a double fortune.</summary>
public sealed record ConfigData_Prosper88_Fortune
{
    // The banner and the firecrackers, from the show's start; the sparks from its end.
    public float Delay_DoubleFortunePoints { get; init; }
    public float Duration_DoubleFortunePoints { get; init; } = 3;
    public float Delay_FireCrackerBomb { get; init; }
    public float Delay_FireCrackerIn { get; init; }

    // The badges swell with their old numbers,
    public float Delay_FortuneMulti { get; init; }
    public float SymbolMultipleScaleFree { get; init; } = 1.3f;
    public string TweenType_ScaleFreeSymbolMultiple { get; init; } = "linear";
    public float Duration_PlayFreeScaleUp { get; init; } = 0.5f;

    // and shrink and fade with the new ones.
    public float SymbolMultipleScaleDown { get; init; } = 0.9f;
    public string TweenType_ScaleFreeDown { get; init; } = "linear";
    public float Duration_PlayFreeScaleDown { get; init; } = 0.5f;
    public float Delay_PlayAlphaSymbolMultiple { get; init; } = 0.5f;
    public float Duration_AlphaSymbolMultiple { get; init; } = 0.5f;
    public float SymbolMultipleAlpha { get; init; } = 0.5f;

    /// <summary>From the show's start until the badges have swollen; so long the reels turn on.</summary>
    public float Length => Delay_DoubleFortunePoints + Duration_DoubleFortunePoints + Delay_FortuneMulti + Duration_PlayFreeScaleUp;
}
