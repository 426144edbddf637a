using System.Numerics;
using Client.Ui;

namespace Client.Tables.Holdem;

/// <summary>Times of the Hold'em table in seconds, and how large its cards are.</summary>
public static class HD_DataScriptable
{
    public const double ChipMoveTime = 0.5, ChipAlphTime = 0.3;
    public const double CardToHandTime = 0.28, handEndToScaleTime = 0.2;
    public const double CardDealing_OneDelayTime = 0.07, CardDealing_NineDelayTime = 0.3;
    public const double ResultUserHandCardOpenIntvTime = 0.7, ShowdownUserHandCardOpenIntvTime = 0.1;
    public const double Community_MoveDownTime = 2 / 15.0, Community_MoveTime = 0.5, Community_OpenIntvTime = 0.16;
    public const EaseUtil.EaseType Community_MoveTweenType = EaseUtil.EaseType.easeOutCubic;

    /// <summary>The slow turns of the fourth and the fifth card.</summary>
    public const double Community_ShowdownOpenTime_Card3 = 1.4, Community_ShowdownOpenTime_Card4 = 2.2;

    /// <summary>Between two steps of a result.</summary>
    public const double winTimeDelay = 0.6;

    /// <summary>How long the word of the showdown stands.</summary>
    public const double ShowdownTime = 2;

    /// <summary>Stars that fill in a second, and how long each one swells.</summary>
    public const float PocKetSpeed = 5;
    public const double PocKetStarScaleTime = 0.2;

    public const float MyCardScaleUp = 1.2f, BackCardScale = 0.34f, OpenCardScale = 0.43f, OpenCardMyScale = 0.8f;
    public const float Community_CardScale = 0.7f, Community_CardMoveY = 10;

    /// <summary>Before each common card comes.</summary>
    public static readonly double[] Community_MoveIntvTime = [0, 0.12, 0.24, 0.5, 0.8];

    /// <summary>How far each common card lies from the middle.</summary>
    public static readonly float[] Community_CardPos = [-176, -88, 0, 88, 176];

    /// <summary>How far the screen seats 3, 4 and 5 move at a table for six.</summary>
    public static readonly Vector2[] PosMaxPlayer6 = [new(2, 0), new(102, 0), new(203, -18)];
}
