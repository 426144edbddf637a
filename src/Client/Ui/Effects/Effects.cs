using System.Numerics;

namespace Client.Ui;

/// <summary>Small motions of whole nodes.</summary>
public static class Effects
{
    /// <summary>Begins an effect anew that plays whenever it is shown.</summary>
    public static void Restart(this Node effect)
    {
        effect.Active = false;
        effect.Active = true;
    }

    /// <summary>A short swelling: something has arrived here.</summary>
    public static void Bump(this Node node, float size = 1.14f)
    {
        node.CancelTweens();
        node.Scale = new(size);
        node.ScaleTo(Vector2.One, 0.25).With(Ease.OutBack);
    }

    /// <summary>Shakes a node around its place, less and less; it ends exactly there.</summary>
    /// <param name="power">Units at the start.</param>
    public static Tween Shake(this Node node, double duration, float power)
    {
        var origin = node.Position;
        var random = node.App.Random;
        return node.Animate(duration, share =>
            node.Position = origin + new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1) * ((1 - share) * power));
    }
}
