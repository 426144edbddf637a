/*
 * Tries out symbol parts without a running slot scene. The constructor builds a zedoz machine just
 * to own one wild symbol, and lays out three effect figures that start hidden. The rows then work
 * on these shared nodes: they toggle an effect, spin or stop the wild, turn a line about its
 * middle, or run a nested chain of states that writes to the log.
 */
using System.Numerics;
using Client.Slots;
using Client.Slots.Zarar;
using Client.Ui;
using static Client.Slots.Zarar.Consts_Zedoz;

namespace Client.DevScenes.Slots;

/// <summary>
/// A bench of symbols: the jungle's wild with its reel of jewels, the effects of others, the point at which a line meets a symbol's box,
/// and the skeleton of a round.
/// </summary>
public sealed class TestSpineSymbol : DevScene
{
    private const float LineLength = 170, LineStep = 25;

    private static readonly int[] Jewels = [SYMBOL_WILD_4, SYMBOL_WILD_3, SYMBOL_WILD_5];
    private static readonly (string Figure, string Clip)[] Effects = [("jaguar", "win"), ("scatter", "win1"), ("scatter-light", "idle")];

    /// <summary>
    /// Created here and not by a machine scene, so this scene must destroy it itself in OnDestroy.
    /// </summary>
    private readonly ZararSlot machine = new(SlotCatalogue.Find("zedoz")!);
    private readonly Symbol_Zedoz spinSymbol;
    private readonly List<Figure> listEffect = [];
    /// <summary>
    /// The pivot at the left end makes the line turn about its starting point, not about its own
    /// centre.
    /// </summary>
    private readonly Sprite line = new(Pictures.White) { Name = "line", Size = new(LineLength, 3), Pivot = new(0, 0.5f), Active = false };
    private readonly Sprite crossing = new(Pictures.White) { Name = "crossing", Size = new(12), Tint = Ramp.Ruby.Mid, Active = false };
    private readonly Label log = new() { Name = "log", FontSize = 16, Position = new(300, 130) };

    public TestSpineSymbol()
    {
        spinSymbol = new(machine, SYMBOL_WILD) { Y = 190 };
        View.Children.Add([spinSymbol, line, crossing, log]);
        foreach (var (index, (figure, clip)) in Effects.Index())
        {
            // Indexes 0, 1 and 2 stand at -220, 0 and 220.
            var effect = View.Add(new Figure("slots/Zarar/" + figure) { Position = new((index - 1) * 220, -150), Active = false });
            listEffect.Add(effect.Play(clip, true));
        }
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        .. Effects.Select((effect, index) => new DevRow("btn_" + effect.Figure, effect.Figure, () => OnClickButton(index))),
        new("btnSpin", "Spin", OnClickSpinBtn),
        new("btnSpinStop", "Stop", OnClickStopSpinBtn),
        new("btn_cross", "Turn the line", TurnLine),
        new("btn_state", "A round", TestState),
    ];

    protected override void OnDestroy() => machine.Destroy();

    private void OnClickButton(int index) => listEffect[index].Active ^= true;

    private void OnClickSpinBtn()
    {
        spinSymbol.StartSpin(Jewels, Jewels);
        spinSymbol.SetAnimation(Consts_Common.MOTION_WIN, true);
    }

    private void OnClickStopSpinBtn() => spinSymbol.StopSpin(isLastWild: true);

    /// <summary>
    /// Each press turns the line by 25 degrees and looks for the point where it meets the symbol's
    /// cell. The far end is worked out from the angle: the first press, at 25 degrees, puts it
    /// about 154 across and 72 up or down from the middle.
    /// </summary>
    private void TurnLine()
    {
        // The symbol's middle is brought into the view's space, where line and crossing have their
        // positions.
        var middle = View.ToLocal(spinSymbol.Middle);
        line.Position = middle;
        line.Rotation += LineStep;
        line.Active = true;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(line.Rotation));
        // The middle goes in twice, as the start of the line and as the centre of the box.
        var point = SlotPayLineManager.getCrossPoint(middle + new Vector2(cos, sin) * LineLength, middle, middle, spinSymbol.CellSize);
        crossing.Position = point ?? middle;
        // Without a crossing the marker is hidden; its position falls back to the middle only to
        // have a value.
        crossing.Active = point != null;
    }

    /// <summary>
    /// Builds the whole tree of states afresh on each press. Its leaves stand in this order: added
    /// step, free spin mode, free spin popup, end of the spin.
    /// </summary>
    private void TestState()
    {
        log.Text = "";
        new SequencialState(new(0, GetBaseGameState()), new(1, SpinEndDelayState())).onStart(this);
    }

    private SequencialState GetBaseGameState() => new(new Row(0, GetNextSubGameStart_Base()));

    private SequencialState GetNextSubGameStart_Base() => new(new(0, StateAdd()), new(1, GetFreeSpinStartState()));

    private SequencialState GetFreeSpinStartState() =>
        new(new(0, Step("free spin mode", 2, skippable: true)), new(1, Step("free spin popup", 1, skippable: true)));

    private State StateAdd() => Step("added step", 2, skippable: false);

    private State SpinEndDelayState() => new(atEnd: () => Tell("end of the spin"));

    /// <summary>
    /// The name is logged from the end callback, so the time beside it is when the step finished,
    /// not when it began.
    /// </summary>
    private WaitSecondState Step(string name, double seconds, bool skippable)
    {
        var step = new WaitSecondState(seconds, skippable);
        step.addOnEndCallback(() => Tell(name));
        return step;
    }

    private void Tell(string what) => log.Text += $"{App.Clock.Time:0.00}  {what}\n";
}
