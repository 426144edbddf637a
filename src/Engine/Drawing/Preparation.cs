namespace Engine;

/// <summary>Brings the pictures of a whole branch before it is seen.</summary>
public static class Preparation
{
    // Pictures that do not come must not keep the player in the dark for ever.
    private const double Patience = 8;

    /// <summary>Asks for every picture at and below a node, hidden ones too.</summary>
    public static void Prepare(this Node branch)
    {
        foreach (var sprite in branch.All<Sprite>()) sprite.Source.Prepare();
    }

    /// <summary>Asks for them and waits until all have arrived, or until some seconds have passed.</summary>
    public static IEnumerator<Wait> Arrival(this Node branch, double atMost = double.PositiveInfinity)
    {
        branch.Prepare();
        var sprites = branch.All<Sprite>().ToList();
        var latest = branch.App.Clock.RealTime + atMost;
        return branch.App.Arrival(() => sprites.TrueForAll(sprite => sprite.Ready) || branch.App.Clock.RealTime > latest);
    }

    /// <summary>Waits until a test of pictures holds, as long as some arrive: without any it ends after some seconds.</summary>
    public static IEnumerator<Wait> Arrival(this App app, Func<bool> complete)
    {
        var waiting = -1;
        var latest = 0.0;
        while (!complete())
        {
            if (waiting != app.Pictures.Waiting)
            {
                waiting = app.Pictures.Waiting;
                latest = app.Clock.RealTime + Patience;
            }
            if (app.Clock.RealTime > latest) yield break;
            yield return Wait.Frame;
        }
    }
}
