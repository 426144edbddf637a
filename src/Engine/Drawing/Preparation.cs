namespace Engine;

public static class Preparation
{
    /// <summary>Brings every picture at and below a node, hidden ones too, before they are seen.</summary>
    public static void Prepare(this Node branch)
    {
        foreach (var sprite in branch.All<Sprite>()) _ = sprite.Ready;
    }
}
