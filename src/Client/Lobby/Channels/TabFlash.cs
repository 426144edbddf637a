/*
 * Lays a glow and a spark emitter over a tab, both scaled from its size and idle until Play is
 * called.
 */
using System.Numerics;

namespace Client.Lobby;

/// <summary>The light and the sparks with which a tab answers its press.</summary>
public sealed class TabFlash : Node
{
    private readonly Sprite light = new("common/glow") { Additive = true, Alpha = 0 };
    private readonly Emitter sparks = new("common/sparkle")
    {
        Life = (0.3f, 0.6f), Speed = (20, 70), StartScale = (0.15f, 0.36f), Additive = true, ScaleOverLife = Curve.Lines((0, 1), (1, 0)),
    };

    /// <param name="size">The tab's.</param>
    public TabFlash(Vector2 size)
    {
        Name = "fx";
        light.Size = size * 1.6f;
        sparks.Area = size * 0.8f;
        Children.Add([light, sparks]);
    }

    public void Play()
    {
        // Without this, a fade still running from an earlier press would go on pulling down the
        // alpha set next.
        light.CancelTweens();
        light.Alpha = 0.8f;
        light.FadeTo(0, 0.4).With(Ease.OutQuad);
        sparks.Burst(12);
    }
}
