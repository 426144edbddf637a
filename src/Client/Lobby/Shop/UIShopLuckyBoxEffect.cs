/*
 * Plays the opening of one lucky box in two acts. Init drops the capsule and squashes it on
 * landing; Open shakes it, then bursts it in sparks and glow. Both acts first go through Begin,
 * which clears what an earlier one left running, so one node serves a whole draw. Both return a
 * tween as long as the act, for the caller to wait on.
 */
using System.Numerics;

namespace Client;

/// <summary>The lucky box that comes down, trembles and bursts open.</summary>
public sealed class UIShopLuckyBoxEffect : Node
{
    private const double Fall = 0.45, Tremble = 0.5, Burst = 0.28;

    private readonly Sprite rays = new("common/rays") { Size = new(760, 760), Additive = true };
    private readonly Sprite glow = new("common/glow") { Size = new(460, 460), Additive = true, Alpha = 0 };
    private readonly Sprite ground = new("common/ground") { Size = new(230, 36), Y = -108 };
    private readonly Sprite capsule = new("popup/luckybox") { Name = "capsule" };
    private readonly Emitter sparks = new("common/sparkle")
    {
        Life = (0.5f, 1.1f),
        Speed = (160, 460),
        Drag = 0.9f,
        Gravity = new(0, -160),
        StartScale = (0.2f, 0.75f),
        Additive = true,
        ScaleOverLife = Curve.Lines((0, 1), (1, 0)),
        Colors = [Ramp.Gold.Mid, Ramp.Gold.Tint, Ramp.Violet.Tint],
    };

    public UIShopLuckyBoxEffect()
    {
        Name = "Progress";
        Node[] parts = [rays, glow, ground, capsule, sparks];
        foreach (var part in parts) Add(part);
    }

    /// <summary>The box holds an avatar: its light is another one.</summary>
    public bool HoldsAvatar { set => rays.Tint = glow.Tint = value ? Ramp.Pink.Mid : Ramp.Gold.Mid; }

    /// <summary>The box comes down.</summary>
    public Tween Init()
    {
        Begin();
        (capsule.Position, ground.Alpha) = (new(0, 420), 0);
        ground.FadeTo(0.9f, Fall);
        capsule.MoveTo(default, Fall).With(Ease.InQuad).Then(() =>
        {
            capsule.Scale = new(1.22f, 0.8f);
            capsule.ScaleTo(1, 0.3).With(Ease.OutBack);
        });
        // The tween moves nothing itself and only marks the time: 0.45 s of fall and 0.3 s of
        // spring fit into its 0.8 s.
        return Animate(Fall + 0.35, _ => { });
    }

    /// <summary>The box trembles and bursts.</summary>
    public Tween Open()
    {
        Begin();
        capsule.Shake(Tremble, 9);
        glow.FadeTo(0.8f, Tremble).With(Ease.InQuad);
        // Lasts 0.5 + 0.28 = 0.78 s, so who waits for it goes on when the capsule and the glow
        // have faded out.
        return Animate(Tremble + Burst, _ => { }).AtStart(() => After(Tremble, () =>
        {
            sparks.Burst(46);
            capsule.ScaleTo(1.5f, Burst).With(Ease.OutQuad);
            capsule.FadeTo(0, Burst).With(Ease.InQuad);
            glow.ScaleTo(2.2f, Burst);
            glow.FadeTo(0, Burst);
        }));
    }

    protected override void OnFrame() => rays.Rotation -= 14 * App.Clock.Delta;

    private void Begin()
    {
        // A tween still running would overwrite the values set below. The ground is left out of
        // them, so it stays in sight from the fall through each later Open.
        CancelTweens();
        foreach (var part in Children) part.CancelTweens();
        (capsule.Position, capsule.Scale, capsule.Alpha, glow.Scale, glow.Alpha, rays.Alpha) = (default, Vector2.One, 1, Vector2.One, 0, 0.35f);
    }
}
