using System.Numerics;

namespace Client.Slots;

/// <summary>The light on a reel that turns on because a feature is one symbol away. It beats like a heart.</summary>
public sealed class ReelFocus : Node
{
    private const double Beat = 0.35;

    private readonly Node light = new("light");

    public ReelFocus(Vector2 size)
    {
        Order = SlotMachine.FrameOrder - 1;
        Active = false;
        var gold = Color.Hex("#FFC93A");
        // Light from both sides, strongest at the edges.
        foreach (var side in new[] { -1, 1 })
            light.Add(new Sprite(Pictures.White)
            {
                Size = new(size.Y, size.X * 0.45f), X = side * size.X * 0.275f, Rotation = -90 * side,
                Gradient = new(gold.WithAlpha(0.5f), gold.WithAlpha(0)), Additive = true,
            });
        Add(light);
        Add(new Sprite("slots/common/win-frame") { Border = 30, Size = size + new Vector2(20) });
    }

    protected override void OnShow()
    {
        light.CancelTweens();
        light.Alpha = 0.5f;
        light.FadeTo(1, Beat).With(Ease.InOutSine).PingPong();
    }
}
