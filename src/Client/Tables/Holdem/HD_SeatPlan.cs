using System.Numerics;

namespace Client.Tables.Holdem;

/// <summary>Where everything lies at a Hold'em seat, from the seat's middle, and how large it is.</summary>
public sealed record HD_SeatPlan : SeatPlan
{
    /// <summary>The player's own seat is larger and lies flat.</summary>
    public static readonly HD_SeatPlan Own = new()
    {
        Radius = 45, Partner = new(194, -4), Host = new(0, 52), Membership = new(-34, -34), Mouth = -30, GirlZoom = 0.94f,
        Plate = new(104, -4), PlateSize = new(232, 66), Chips = new(104, -4),
        Texts = (56, Align.Left, LineWidth), Name = (15, 10), Money = (20, -14), Result = (106, 24, 36),
        TimeBar = new(112, -27), TimeBarSize = new(112, 7), TimeVolume = 1,
        ClosedHand = new(22, 2), OpenHand = new(319, 6), Button = new(432, -48),
        Roles = (250, 1, new(-24, 76)), Deeds = (166, 1, new(56, 47)),
    };

    private const float LineWidth = 112;

    private HD_SeatPlan()
    {
        ChipScale = 0.6f;
        BadgeSize = 22;
        AllInSize = 14;
        BustRamp = "ruby";
        Folded = 0.6f;
        Tick = "HOLDEM_REMAIN_TIME";
    }

    /// <summary>The mark of the host, from the face.</summary>
    public required Vector2 Host { get; init; }
    /// <summary>What was won or lost stands on the plate, clear of the partner's picture.</summary>
    public required (float X, float Size, float Height) Result { get; init; }
    /// <summary>Where the cards lie that nobody sees, and where they are shown.</summary>
    public required Vector2 ClosedHand { get; init; }
    public required Vector2 OpenHand { get; init; }
    /// <summary>The dealer's button.</summary>
    public required Vector2 Button { get; init; }
    /// <summary>The rows of marks: the most room that they take, to which side they grow, and from where.</summary>
    public required (float Room, int Side, Vector2 Place) Roles { get; init; }
    public required (float Room, int Side, Vector2 Place) Deeds { get; init; }

    /// <summary>Another player's seat: the face sits at the rim, and the cards lie towards the middle of the table.</summary>
    /// <param name="inward">1 when the middle lies to the right, -1 when to the left.</param>
    public static HD_SeatPlan Other(int inward) => new()
    {
        Inward = inward, Radius = 28, Face = new(-50 * inward, 2), Chair = new(50 * inward, -22),
        Partner = new(-10 * inward, -57), Host = new(-16 * inward, 33), Membership = new(-22 * inward, -22), Mouth = 27, GirlZoom = 0.76f,
        Plate = new(0, -55), PlateSize = new(160, 42), Chips = new(0, -55),
        Texts = (14 * inward, Align.Center, LineWidth), Name = (13, -51), Money = (16.5f, -69), Result = (20 * inward, 19, 28),
        TimeBar = new(14 * inward, -75), TimeBarSize = new(108, 4), TimeVolume = 0.4f,
        ClosedHand = new(22 * inward, 2), OpenHand = new(35 * inward, 6), Button = new(100 * inward, -22), BetHeight = 25,
        Roles = (164, 0, new(0, 57)), Deeds = (172, 0, new(0, -90)),
    };
}
