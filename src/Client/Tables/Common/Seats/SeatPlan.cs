using System.Numerics;

namespace Client.Tables;

/// <summary>
/// Where everything lies at a seat, from its origin, how large it is, and the little in which the games' seats look and sound different.
/// Each game adds what only its seats have.
/// </summary>
public abstract record SeatPlan
{
    /// <summary>1 when the middle of the table lies to the right, -1 when to the left.</summary>
    public int Inward { get; init; } = 1;

    /// <summary>The player's face.</summary>
    public required float Radius { get; init; }
    public Vector2 Face { get; init; }
    /// <summary>From the face: the chair while nobody sits there, the partner, the membership's badge, and where words come from.</summary>
    public Vector2 Chair { get; init; }
    public required Vector2 Partner { get; init; }
    public required Vector2 Membership { get; init; }
    public required float Mouth { get; init; }
    public float GirlZoom { get; init; } = 1;

    public required Vector2 Plate { get; init; }
    public required Vector2 PlateSize { get; init; }

    /// <summary>Where the lines on the plate begin, end or have their middle, and how long they may be.</summary>
    public required (float X, Align Side, float Width) Texts { get; init; }
    /// <summary>Size and baseline of a line.</summary>
    public required (float Size, float Y) Name { get; init; }
    public required (float Size, float Y) Money { get; init; }

    public required Vector2 TimeBar { get; init; }
    public required Vector2 TimeBarSize { get; init; }
    public required float TimeVolume { get; init; }

    /// <summary>Where chips are thrown from.</summary>
    public required Vector2 Chips { get; init; }
    public float ChipScale { get; init; } = 0.8f;

    public float BadgeSize { get; init; } = 24;
    public float BetHeight { get; init; } = 30;
    /// <summary>The letters of the marks for who waits, and for who can put in no more.</summary>
    public float WaitSize { get; init; } = 12;
    public float AllInSize { get; init; } = 12;
    /// <summary>The colour in which a loss of everything is marked.</summary>
    public string BustRamp { get; init; } = "steel";
    /// <summary>How much of the texts is seen when the player has given up.</summary>
    public float Folded { get; init; } = 0.5f;
    /// <summary>The sound of each second at the end of a turn.</summary>
    public string Tick { get; init; } = "ETC_Time";
}
