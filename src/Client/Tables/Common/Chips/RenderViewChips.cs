namespace Client.Tables;

/// <summary>Makes still pictures of an amount in chips, for places that have no table.</summary>
public sealed class RenderViewChips : cSingletonNative<RenderViewChips>
{
    private const float Side = 256;

    private long amount;

    public void Init(long amount) => this.amount = amount;

    public void Reset() => amount = 0;

    /// <summary>A new square picture of the amount, which later amounts leave as it is.</summary>
    public Node Rendering()
    {
        var picture = new Node("renderViewChips") { Size = new(Side), Clip = true, Group = true };
        picture.Add(new ViewChips { Scale = new(0.72f) }).Init(amount);
        return picture;
    }
}
