namespace Client.Slots.WonderlandStory;

/// <summary>The pace of wheels, flights and cards. Times in seconds, easings by their names.</summary>
public sealed record ConfigData_WonderlandStory
{
    // The choice of what to buy.
    public float timeScale { get; init; } = 1;
    public float scaleSmall { get; init; } = 1;
    public float timeSpine { get; init; } = 2;
    public string scaleAniCurve { get; init; } = "linear";

    /// <summary>From the start of a transition until the wheel comes.</summary>
    public float totalTimeTransitionAfter { get; init; } = 0.2f;

    /// <summary>The time in which a ring makes two rounds; it makes more than that.</summary>
    public float wheelDuringTime { get; init; } = 6;

    // From the moment in which the wheel has settled: until it shines, until it leaves, until its values stand out.
    public float delay_SFXWinAreaWinTime { get; init; } = 1;
    public float delayWheelOffTime { get; init; } = 1;
    public float delayTimeStartDirecting { get; init; } = 1;

    // From there until they fly, and their flights.
    public float delayTimeMiddleDirecting { get; init; } = 1;
    public float durationTimeFreeSpinMulti { get; init; } = 1;
    public float durationTimeBonusMulti { get; init; } = 1;
    public string easeTypeFreeSpin { get; init; } = "inOutSine";
    public string easeTypeBonus { get; init; } = "inOutSine";

    /// <summary>Where a card's face starts when it turns in: x and y; degrees round the upright and in the plane.</summary>
    public float[] cardOffsetPos { get; init; } = [0, 0];
    public float[] cardOffsetRot { get; init; } = [0, 0];

    // A pair: to its two marks, together, the wait before its gain flies, that flight, and the count of it.
    public float duringClear_StartCardTime { get; init; }
    public float duringClear_CenterTime { get; init; }
    public float delayCardMatching_GainTime { get; init; }
    public float duringClear_GainTime { get; init; }
    public float winMoneyEffectTimeBonus { get; init; }

    // From the end of the game of cards until its total.
    public float delayTimeTotalWinPopup_BonusJackpot { get; init; }
    public float delayTimeTotalWinPopup_BonusFail { get; init; }

    // The multiplier of a total: until it stands out, until it flies, its flight.
    public float delayPopupFreeSpin_ReadyTime { get; init; }
    public float delayPopupFreeSpin_StartTime { get; init; }
    public float duringPopupFreeSpin_DirTime { get; init; }
    public string easeType_PopupFreeSpin { get; init; } = "inOutSine";
}
