namespace Engine;

/// <summary>Brings the pictures of a whole branch before it is seen.</summary>
public static class Preparation
{
    /// <summary>Asks for every picture at and below a node, hidden ones too.</summary>
    public static void Prepare(this Node branch)
    {
        foreach (var sprite in branch.All<Sprite>()) _ = sprite.Ready;
    }

    /// <summary>Asks for them and waits until all have arrived, or until some seconds have passed.</summary>
    public static IEnumerator<Wait> Arrival(this Node branch, double atMost = 8)
    {
        branch.Prepare();
        var (sprites, latest) = (branch.All<Sprite>().ToList(), branch.App.Clock.RealTime + atMost);
        while (!sprites.TrueForAll(sprite => sprite.Ready) && branch.App.Clock.RealTime < latest) yield return Wait.Frame;
    }
}
