using System.Numerics;
using Client.Ui;
using Area = Shared.BaccaratBettingType;

namespace Client.Tables.Baccarat;

/// <summary>Where everything lies on the Baccarat table, from the middle of the plane.</summary>
public static class BaccaratLayout
{
    public const int Seats = 7;

    /// <summary>The player's hand lies so far to the left, the banker's to the right.</summary>
    public const float HandX = 115, HandY = 186;

    /// <summary>The strip between the hands and the areas: the timer's place, and else the table's name.</summary>
    public const float StripY = 88;

    /// <summary>Where a card leaves the shoe.</summary>
    public static readonly Vector2 Shoe = new(394, 208);

    /// <summary>Where lost coins go and winnings come from.</summary>
    public static readonly Vector2 Dealer = new(0, 350);

    private static readonly Vector2[] SeatPlaces =
        [new(-415, -111), new(-282, -138), new(-147, -160), new(0, -177), new(147, -160), new(282, -138), new(415, -111)];

    /// <summary>The seat numbers.</summary>
    public static IEnumerable<int> SeatNumbers => Enumerable.Range(1, Seats);

    public static Vector2 Seat(int seat) => SeatPlaces[seat - 1];
}

/// <summary>One of the five areas: a piece of a band that bends around the dealer.</summary>
/// <param name="Colour">The name of its ramp.</param>
/// <param name="From">Its left edge, in degrees from the table's middle.</param>
/// <param name="To">Its right edge.</param>
public sealed record AreaShape(Area Type, string Title, string Odds, string Colour, float From, float To)
{
    /// <summary>The radii of the band, and the height of its centre.</summary>
    public const float Inner = 1098, Outer = 1282, CentreY = 1160;

    public static readonly IReadOnlyList<AreaShape> All =
    [
        new(Area.PP, "P.PAIR", "11 : 1", "sky", -22, -14.8f),
        new(Area.PW, "PLAYER", "1 : 1", "sky", -14.8f, -3.6f),
        new(Area.TIE, "TIE", "8 : 1", "jade", -3.6f, 3.6f),
        new(Area.BW, "BANKER", "0.95 : 1", "ruby", 3.6f, 14.8f),
        new(Area.BP, "B.PAIR", "11 : 1", "ruby", 14.8f, 22),
    ];

    /// <summary>How its names of nodes and pictures end.</summary>
    public string Key => Type.ToString().ToLowerInvariant();

    public Ramp Ramp => Ramp.All[Colour];

    /// <summary>The player's or the banker's, not a side bet.</summary>
    public bool IsSide => Type is Area.PW or Area.BW;

    /// <summary>How far it is turned, anticlockwise.</summary>
    public float Turn => (From + To) / 2;

    public Vector2 Size => new(float.DegreesToRadians(To - From) * (Inner + Outer) / 2, Outer - Inner);

    /// <summary>A point of the upright area, counted from its middle, on the table.</summary>
    public Vector2 At(float x, float y) => new Vector2(0, CentreY)
        + Vector2.Transform(new(x, y - (Inner + Outer) / 2), Matrix3x2.CreateRotation(float.DegreesToRadians(Turn)));

    /// <summary>Where a seat's coins lie: in two rows, in the order of the seats.</summary>
    public Vector2 Stack(int seat) => At((seat - 4) * (IsSide ? 29 : 18), seat % 2 == 0 ? -26 : -53);
}
