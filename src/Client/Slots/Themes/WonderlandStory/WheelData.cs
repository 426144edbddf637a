namespace Client.Slots.WonderlandStory;

/// <summary>One wheel: two rings in their rim, the light under the pointer, and those who stand beside it.</summary>
public sealed class WheelData : Node
{
    private const int OuterPieces = 8;
    private const float OuterRadius = 186, InnerRadius = 106, CastX = 410, CastY = -210;

    /// <param name="name">Begins the names of its pictures.</param>
    /// <param name="innerPieces">The pieces of its inner ring.</param>
    public WheelData(string name, int innerPieces)
    {
        Name = name;
        Active = false;
        Out = new(name + "-out", OuterPieces, OuterRadius) { Name = "OutPiece" };
        In = new(name + "-in", innerPieces, InnerRadius) { Name = "InPiece" };
        Rim = new(WonderlandStorySlot.Art("wheel-rim")) { PlaysWhenShown = "idle" };
        Cast = Add(new Node("Spine") { Children = { Resident("whole-hare", -CastX), Resident("whole-cat", CastX) } });
        Body = Add(new Node("Wheel") { Children = { Out, In, Rim } });
    }

    public WheelRing In { get; }
    public WheelRing Out { get; }
    public Figure Rim { get; }
    public Node Cast { get; }

    /// <summary>What comes down and goes up again.</summary>
    public Node Body { get; }

    private static Figure Resident(string name, float x) =>
        new(WonderlandStorySlot.Art(name)) { Position = new(x, CastY), PlaysWhenShown = "idle" };
}
