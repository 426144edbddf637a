/*
 * Cuts a symbol at the edges of a mask that is not its parent. The symbol hangs below the clipping
 * node, in another branch than the mask, so the mask's rectangle has to be carried over by
 * calculation. SetTargetClippingRect does that at the start and after each change of scale;
 * nothing else keeps the two in step.
 */
using System.Numerics;

namespace Client.DevScenes.Slots;

/// <summary>A symbol that does not hang below its reel's mask, and is cut at that mask's edges all the same.</summary>
public sealed class TestSymbolClipping : DevScene
{
    private const float Way = 150;

    private readonly Sprite maskRectTransform = new("slots/DadivarUvivi/column") { Name = "mask", Size = new(140, 200), X = 30 };
    private readonly Node machine = new("SlotMachineFreeSpin") { Position = new(-40, 20), Scale = new(1.4f) };
    private readonly Node clipping = new("clipping") { Clip = true };
    private readonly Figure symbol = new("slots/DadivarUvivi/whale") { Name = "Symbol", Y = Way };

    public TestSymbolClipping()
    {
        View.Add(machine).Add(maskRectTransform);
        View.Add(clipping).Add(symbol);
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_small", "Small mask", () => ScaleMask(0.8f)),
        new("btn_large", "Large mask", () => ScaleMask(1.4f)),
        new("btn_clip", "Clip on / off", () => clipping.Clip = !clipping.Clip),
    ];

    protected override void OnStart()
    {
        SetTargetClippingRect();
        symbol.Play("win").MoveYTo(-Way, 2).With(Ease.InOutSine).PingPong();
    }

    private void ScaleMask(float scale)
    {
        machine.Scale = new(scale);
        SetTargetClippingRect();
    }

    /// <summary>
    /// Climbs from the mask to the View and applies each node's scale, then its position. At the
    /// start the mask's middle (30, 0) and size 140 x 200 become (2, 20) and 196 x 280 under the
    /// machine's scale of 1.4. Rotation is not carried along, and the mask must stay below the
    /// View, where the climb ends.
    /// </summary>
    private void SetTargetClippingRect()
    {
        var rect = (Middle: Vector2.Zero, maskRectTransform.Size);
        for (Node node = maskRectTransform; node != View; node = node.Parent!) rect = UpdateRectValues(rect, node);
        (clipping.Position, clipping.Size) = rect;
    }

    private static (Vector2, Vector2) UpdateRectValues((Vector2 Middle, Vector2 Size) rect, Node parent) =>
        (rect.Middle * parent.Scale + parent.Position, rect.Size * parent.Scale);
}
