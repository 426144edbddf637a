using System.Numerics;

namespace Client.Tables.Classic;

/// <summary>Where everything lies at a seat of a classic table, from the upper left corner of a drawing of 290 x 140.</summary>
public sealed record PlayareaPlan : SeatPlan
{
    /// <summary>The player's own seat is larger; his cards and what is told of them lie in the middle of the table.</summary>
    public static readonly PlayareaPlan Own = new()
    {
        Radius = 45, Face = new(166, -494), Partner = new(202, -10), Membership = new(-36, -32), Mouth = -30.5f,
        Plate = new(273, -504), PlateSize = new(250, 72),
        Texts = (221, Align.Left, 116), Name = (15, -490), Money = (20, -514),
        TimeBar = new(281, -528), TimeBarSize = new(120, 8), TimeVolume = 1, Chips = new(300, -470),
        HandScale = 1, Hand = (new(569, -470), Share: 0.5f), Made = (new(569, -358), new(224, 31), 20),
        Roles = (112, new(166, -427)), News = (170, new(226, -419)), Deeds = (170, new(226, -449)),
        Exit = new(80, -466), Wait = new(569, -470), WaitSize = 22, Nums = new(408, -398),
    };

    public required float HandScale { get; init; }
    /// <summary>A point of the hand, and which share of its width lies to the left of it.</summary>
    public required (Vector2 Place, float Share) Hand { get; init; }
    /// <summary>The name of the hand.</summary>
    public required (Vector2 Place, Vector2 Size, float Font) Made { get; init; }

    /// <summary>The rows of marks, each with the most room that it takes: who he is, how he plays, what he did.</summary>
    public required (float Room, Vector2 Place) Roles { get; init; }
    public required (float Room, Vector2 Place) News { get; init; }
    public required (float Room, Vector2 Place) Deeds { get; init; }

    /// <summary>The marks of who leaves and who waits, and the counts of exchanged cards.</summary>
    public required Vector2 Exit { get; init; }
    public required Vector2 Wait { get; init; }
    public required Vector2 Nums { get; init; }

    /// <summary>Another player's seat. Above the face stands who he is, below it that he goes; towards the pot how he plays.</summary>
    /// <param name="right">It lies at the right, as the mirror image of one at the left.</param>
    public static PlayareaPlan Other(bool right)
    {
        var inward = right ? -1 : 1;
        return new()
        {
            Inward = inward, Radius = 37, Face = At(44, -84),
            Partner = new(200 * inward, -27), Membership = new(-30 * inward, -28), Mouth = -35,
            Plate = At(154.5f, -111), PlateSize = new(221, 42),
            Texts = (At(92, 0).X, right ? Align.Right : Align.Left, 126), Name = (13.5f, -107.5f), Money = (17.5f, -126),
            // Above the plate, since his words lie below it.
            TimeBar = At(160, -85), TimeBarSize = new(140, 6), TimeVolume = 0.4f, Chips = At(182, -60),
            HandScale = 0.5f, Hand = (At(100, -42), Share: right ? 1 : 0), Made = (At(350, -111), new(144, 30), 16),
            Roles = (90, At(44, -27)), News = (136, At(276, -76)), Deeds = (160, At(272, -111)),
            Exit = At(44, -141), Wait = At(182, -70), WaitSize = 13, Nums = At(260, -14),
        };

        Vector2 At(float x, float y) => new(right ? 290 - x : x, y);
    }
}
