namespace Work.Art;

/// <summary>What a machine shows that has no world of its own yet.</summary>
public sealed class CommonArt() : SlotWorld("common")
{
    protected override WorldStyle Style { get; } = new();

    protected override void Draw() { }
}
