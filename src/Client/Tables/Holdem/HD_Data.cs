namespace Client.Tables;

/// <summary>Times of the Hold'em table in seconds, and how large its cards are.</summary>
public static class HD_Data
{
    public const double CardToHandTime = 0.28, handEndToScaleTime = 0.1;
    public const double CardDealing_OneDelayTime = 0.07, CardDealing_NineDelayTime = 0.3, CardDealing_EndDelayTime = 0.7;
    public const double ResultUserHandCardOpenIntvTime = 0.7, ShowdownUserHandCardOpenIntvTime = 0.1;
    public const double Community_MoveDownTime = 2 / 15.0, Community_MoveTime = 0.5, Community_OpenIntvTime = 0.16;

    /// <summary>What the slow turns of the fourth and the fifth card take beyond their own curves.</summary>
    public const double Community_ShowdownOpenTime_Card3 = 0.5, Community_ShowdownOpenTime_Card4 = 1;

    /// <summary>Between two steps of a result.</summary>
    public const double winTimeDelay = 0.6;

    /// <summary>How long the word of the showdown stands.</summary>
    public const double ShowdownTime = 2;

    /// <summary>Stars that fill in a second, and how long each one swells.</summary>
    public const float PocKetSpeed = 5;
    public const double PocKetStarScaleTime = 0.2;

    public const float MyCardScaleUp = 1.2f, BackCardScale = 0.36f, OpenCardScale = 0.5f, OpenCardMyScale = 0.84f;
    public const float Community_CardScale = 0.74f, Community_CardMoveY = 10;

    /// <summary>Before each common card comes.</summary>
    public static readonly double[] Community_MoveIntvTime = [0, 0.12, 0.24, 0.5, 1.9];

    /// <summary>How far each common card lies from the middle.</summary>
    public static readonly float[] Community_CardPos = [-186, -93, 0, 93, 186];
}
