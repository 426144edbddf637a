/*
 * Draws every pay line of the theme once, in the constructor, and keeps the nodes hidden. OpenPop
 * darkens the window and starts Reveal, which shows the lines in turn and then leaves them
 * standing. It does not close by itself: HidePop ends the show with a burst of sparkles, and Close
 * hides the panel when that is over. pop_hide marks the time from HidePop to the next OpenPop.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Slots.Zovo;

/// <summary>Shows the pay lines one after another when the machine opens, until the player does something.</summary>
public sealed class PopPaylineSuperWild : SlotPart
{
    private const double OpenTime = 0.5, CloseTime = 1;
    private const float total_time = 1;

    private readonly List<Node> list_line = [];
    private readonly Sprite shade;
    private readonly Emitter endFx;
    private Routine? reveal;
    private bool pop_hide;

    public PopPaylineSuperWild(SlotMachine machine)
        : base(machine)
    {
        Order = SlotMachine.BoxOrder;
        Active = false;
        var reels = machine.BaseReels;
        var window = new Vector2(reels.Layout.windowWidth, reels.Layout.WindowHeight);
        // The panel sits at the middle of the window, so cell positions from the reels must have Y
        // taken off before they are used inside it.
        Y = reels.Layout.windowMiddle;
        shade = Add(new Sprite(Pictures.White) { Name = "shade", Size = window, Tint = Color.Hex("#0A0216") });
        var edge = reels.Layout.symbolWidth / 2f;
        var starts = new int[reels.Layout.visibleRow];
        foreach (var line in machine.Theme.Lines)
        {
            var color = SlotPayLineManager.ColorOf(list_line.Count);
            // The lines that begin in one cell lie side by side.
            var place = starts[line[0]]++ - 1;
            // Place −1 lifts the whole line by 9, 0 leaves it in the middle, 1 lowers it by 9.
            var cells = line.Select((row, reel) => reels.Middle(new(reel, row)) - new Vector2(0, Y + place * 9)).ToArray();
            // The knob moves another 22 the same way, so three lines from one cell have their
            // numbers at +31, 0 and −31, 14 inside the cell's left edge.
            var number = cells[0] + new Vector2(14 - edge, place * -22);
            Vector2[] way = [number, .. cells, cells[^1] + new Vector2(edge, 0)];
            list_line.Add(Add(new Node($"{list_line.Count + 1}")
            {
                Active = false,
                Children =
                {
                    new Line(way) { Thickness = 13, Tint = color, Alpha = 0.3f, Additive = true },
                    new Line(way) { Thickness = 5, Tint = color },
                    new Line(way) { Thickness = 1.6f, Alpha = 0.8f },
                    new Sprite("knob") { Position = number, Size = new(28, 28), Tint = color },
                    new Label($"{list_line.Count + 1}")
                    {
                        Position = number, FontSize = 15, Weight = Weight.ExtraBold, Outline = Ramp.Violet.Ink,
                    },
                },
            }));
        }
        endFx = Add(new Emitter("common/sparkle")
        {
            Name = "EndFx", Active = false, Area = window, BurstWhenShown = 70, Life = (0.4f, 0.9f), Speed = (30, 160),
            StartScale = (0.3f, 1), Additive = true, AlphaOverLife = Curve.Lines((0, 1), (1, 0)),
            Colors = [.. list_line.Select((_, index) => SlotPayLineManager.ColorOf(index))],
        });
        Listen(machine.Manager.OnRefreshByButtonEvent, HidePop);
        CloseAtPressElsewhere(HidePop, _ => pop_hide);
    }

    public void OpenPop()
    {
        Active = true;
        pop_hide = false;
        shade.Alpha = 0;
        shade.FadeTo(0.55f, OpenTime);
        // Kept so that HidePop can stop it; a reveal still running would bring lines back after
        // they were hidden.
        reveal = Run(Reveal());
    }

    public void HidePop()
    {
        // Several inputs lead here, and a second call would burst in again and schedule another
        // Close.
        if (pop_hide) return;
        pop_hide = true;
        reveal?.Stop();
        // The opening fade may still be running and would work against the closing one.
        shade.CancelTweens();
        shade.FadeTo(0, CloseTime / 4);
        foreach (var line in list_line) line.Active = false;
        endFx.Active = true;
        Machine.Sounds.StopSFX("EffectintroBase");
        // The sparkles live 0.9 seconds at most, so they are gone before the panel closes after 1.
        After(CloseTime, Close);
    }

    protected override void OnShow() => BackManager.GetInstance().AddEvent(this, HidePop);

    /// <summary>
    /// Undoes the entry made in OnShow, so that a hidden panel is not called.
    /// </summary>
    protected override void OnHide() => BackManager.GetInstance().RemoveEvent(this);

    private void Close()
    {
        // The emitter bursts when it is shown, so it has to be hidden again before it can do so
        // another time.
        endFx.Active = Active = false;
        // A bet that was changed meanwhile has dimmed the symbols, and no spin has replaced them.
        if (Machine.Manager.EndState) Machine.Reels.AllSymbolLight();
    }

    private IEnumerator<Wait> Reveal()
    {
        yield return Wait.Seconds(OpenTime);
        Machine.Sounds.PlaySFX("EffectintroBase");
        foreach (var line in list_line)
        {
            line.Active = true;
            line.Alpha = 0;
            line.FadeTo(1, total_time / list_line.Count);
            // The lines share total_time: 20 of them come 0.05 seconds apart, and more lines only
            // come faster.
            yield return Wait.Seconds(total_time / list_line.Count);
        }
    }
}
