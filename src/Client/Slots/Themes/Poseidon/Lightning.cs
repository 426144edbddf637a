using System.Numerics;

namespace Client.Slots.Poseidon;

/// <summary>The storm of a power-up: it crackles round the window, fiercer with each step, and strikes from POWER into each wild.</summary>
public sealed class Lightning : Node
{
    private readonly Figure storm = new("slots/Poseidon/storm") { Order = SlotMachine.BoxOrder, Active = false };
    private readonly List<Figure> bolts = [];

    public Lightning()
    {
        Name = nameof(Lightning);
        Add(storm);
        AddBolt();
    }

    /// <summary>The storm of the step to a multiplier.</summary>
    public void Show(int multi)
    {
        storm.Active = true;
        storm.Play(Step(multi));
    }

    public void AllOff() => storm.Active = false;

    /// <summary>A bolt in the colour of a multiplier, between two places on the plane.</summary>
    public void Strike(Vector2 from, Vector2 to, int multi)
    {
        var bolt = bolts.Find(other => other.Playing.Length == 0) ?? AddBolt();
        var way = to - from;
        bolt.Active = true;
        bolt.WorldPosition = (from + to) / 2;
        bolt.Rotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        bolt.Scale = new(way.Length() / bolt.Width, 1);
        bolt.Play(Step(multi));
    }

    private static string Step(int multi) => multi is 3 or 5 ? $"x{multi}" : "x2";

    private Figure AddBolt()
    {
        bolts.Add(Add(new Figure("slots/Poseidon/bolt") { Order = SlotMachine.BoxOrder, Active = false }));
        return bolts[^1];
    }
}
