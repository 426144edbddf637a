/*
 * Splits the motion over two nested nodes so that fall and bounce do not disturb each other:
 * trTest moves down, and trImgAni inside it is scaled. Drop restarts the fall, and its landing
 * callback replaces any earlier bounce with a new Squash. The machine only supplies the symbol's
 * data and is not put on the stage.
 */
using System.Numerics;
using Client.Slots.DodiraDeVozevez;
using static Shared.Consts_DodiraDeVozevez;

namespace Client.DevScenes.Slots;

/// <summary>A wild that drops in and bounces like jelly.</summary>
public sealed class TestDidirezSpine : DevScene
{
    private const float DropFrom = 434;
    private const double DropTime = 0.3;

    /// <summary>The scales that the bounce passes, each with the thirtieths of a second that lead to it.</summary>
    private static readonly (Vector2 Scale, int Frames)[] Bounce =
    [
        (new(1.3f, 0.72f), 2), (new(0.9f, 1.05f), 2), (new(0.9f, 1.08f), 1), (new(1.1f, 0.85f), 2), (Vector2.One, 2),
        (new(1.05f, 0.93f), 2), (Vector2.One, 2),
    ];

    private readonly DodiraDeVozevezSlot machine = new(SlotCatalogue.Find(GOOEY_GAMEID)!);
    private readonly Node trTest = new("trTest"), trImgAni = new("trImgAni") { Y = -105 };
    private readonly Symbol_DodiraDeVozevez wild;
    private Routine? bounce;

    public TestDidirezSpine()
    {
        // The offsets put the scaling point at -105, below the wild, whose origin rests at 105. At
        // a height scale of 0.72 that origin sinks to about 46, so the wild is pressed towards its
        // foot.
        wild = View.Add(trTest).Add(trImgAni).Add(new Symbol_DodiraDeVozevez(machine, SYMBOL_WILD) { Y = 210, Held = true });
        wild.SetSymbolInfo(2, 1);
    }

    protected override IEnumerable<DevRow> Rows() => [new("btn_test1", "테스트1", Drop), new("btn_test2", "테스트2", static () => { })];

    /// <summary>
    /// The machine is not a child of View, so the scene has to destroy it itself.
    /// </summary>
    protected override void OnDestroy() => machine.Destroy();

    private void Drop()
    {
        // Stops a fall still under way, which would otherwise go on pulling the node from its new
        // start.
        trTest.CancelTweens();
        trTest.Position = new(0, DropFrom);
        trTest.MoveYTo(0, DropTime).Then(() =>
        {
            bounce?.Stop();
            bounce = Run(Squash());
        });
    }

    private IEnumerator<Wait> Squash()
    {
        // A stopped bounce can leave its last tween running and the scale halfway, so both are
        // reset first.
        trImgAni.CancelTweens();
        trImgAni.Scale = Vector2.One;
        wild.SetAnimation(MOTION_STOP2, false);
        foreach (var (scale, frames) in Bounce) yield return Wait.For(trImgAni.ScaleTo(scale, frames / 30.0));
    }
}
