namespace Client.Tables;

/// <summary>Marks a seat that the table has and nobody has taken.</summary>
public sealed class EmptySeat : Node
{
    /// <param name="radius">Of the face that will be here.</param>
    public EmptySeat(float radius)
    {
        Name = "place";
        Active = false;
        Add(new Sprite("plate-dark:round") { Size = new(2 * radius) });
        Add(new Sprite("icon/seat") { Size = new(1.1f * radius), Alpha = 0.5f });
    }
}
