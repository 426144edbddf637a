namespace Client.Slots;

/// <summary>Brings pictures before they are seen.</summary>
public static class SlotPictures
{
    /// <summary>Brings every picture at and below a node, hidden ones too.</summary>
    public static void Prepare(this Node branch)
    {
        foreach (var sprite in branch.All<Sprite>()) _ = sprite.Ready;
    }
}
