using System.Numerics;

namespace Client.Tables.Holdem;

/// <summary>Where everything lies at a Hold'em seat, from the seat's middle, and how large it is.</summary>
public sealed record HD_SeatPlan
{
    /// <summary>The player's own seat is larger and lies flat.</summary>
    public static readonly HD_SeatPlan Own = new()
    {
        Radius = 45, Partner = new(194, -4), Host = new(0, 52), Membership = new(-34, -34), Mouth = -30, GirlZoom = 0.94f,
        Plate = new(104, -4), PlateSize = new(232, 66), Touch = (Left: 40, Above: 10),
        Texts = new(112, 1), Side = Align.Left, Name = (15, -9), Money = (20, 15), Result = (24, 36), ResultX = -6,
        TimeBar = new(112, -27), TimeBarSize = new(112, 7), TimeVolume = 1,
        ClosedHand = new(22, 2), OpenHand = new(319, 6), BetHeight = 30,
        Roles = (250, 1, new(-24, 76)), Deeds = (166, 1, new(56, 47)), Button = new(432, -48),
    };

    public required float Radius { get; init; }
    /// <summary>The middle of the player's picture, and of the chair while nobody sits there.</summary>
    public Vector2 Face { get; init; }
    public Vector2 Chair { get; init; }
    /// <summary>From the face: the partner's picture, the mark of the host, the badge of the membership, and where words come from.</summary>
    public required Vector2 Partner { get; init; }
    public required Vector2 Host { get; init; }
    public required Vector2 Membership { get; init; }
    public required float Mouth { get; init; }
    public required float GirlZoom { get; init; }

    public required Vector2 Plate { get; init; }
    public required Vector2 PlateSize { get; init; }
    /// <summary>How far the seat takes presses beyond its plate.</summary>
    public required (float Left, float Above) Touch { get; init; }

    /// <summary>The middle of the texts on the plate, and to which side they stand.</summary>
    public required Vector2 Texts { get; init; }
    public required Align Side { get; init; }
    /// <summary>Size and depth of a line.</summary>
    public required (float Size, float Y) Name { get; init; }
    public required (float Size, float Y) Money { get; init; }
    /// <summary>What was won or lost stands clear of the partner's picture.</summary>
    public required (float Size, float Height) Result { get; init; }
    public required float ResultX { get; init; }

    public required Vector2 TimeBar { get; init; }
    public required Vector2 TimeBarSize { get; init; }
    public required float TimeVolume { get; init; }

    /// <summary>Where the cards lie that nobody sees, and where they are shown.</summary>
    public required Vector2 ClosedHand { get; init; }
    public required Vector2 OpenHand { get; init; }
    public required float BetHeight { get; init; }
    /// <summary>The rows of marks: the most room that they take, to which side they grow, and from where.</summary>
    public required (float Room, int Side, Vector2 Place) Roles { get; init; }
    public required (float Room, int Side, Vector2 Place) Deeds { get; init; }
    /// <summary>The dealer's button.</summary>
    public required Vector2 Button { get; init; }

    /// <summary>Another player's seat: the face sits at the rim, and the cards lie towards the middle of the table.</summary>
    /// <param name="inward">1 when the middle lies to the right, -1 when to the left.</param>
    public static HD_SeatPlan Other(int inward) => new()
    {
        Radius = 28, Face = new(-50 * inward, 2), Chair = new(0, -20),
        Partner = new(-10 * inward, -57), Host = new(-16 * inward, 33), Membership = new(-22 * inward, -22), Mouth = 27, GirlZoom = 0.76f,
        Plate = new(0, -55), PlateSize = new(160, 42), Touch = (Left: 0, Above: 74),
        Texts = new(14 * inward, -55), Side = Align.Center, Name = (13, -4), Money = (16.5f, 14), Result = (19, 28), ResultX = 6 * inward,
        TimeBar = new(14 * inward, -75), TimeBarSize = new(108, 4), TimeVolume = 0.4f,
        ClosedHand = new(22 * inward, 2), OpenHand = new(35 * inward, 6), BetHeight = 25,
        Roles = (164, 0, new(0, 57)), Deeds = (172, 0, new(0, -90)), Button = new(100 * inward, -22),
    };
}
