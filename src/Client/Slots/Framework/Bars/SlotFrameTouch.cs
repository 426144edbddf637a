using System.Numerics;

namespace Client.Slots;

/// <summary>A press on the reels, or the space key: spins, stops, and when held spins on and on.</summary>
public class SlotFrameTouch : SlotPart
{
    private const float HoldTime = 1;

    // Who presses again and again to get past a panel, a big win and a count must not buy a spin with the last press.
    private const double Pause = 1, LongestPause = 3;

    private static readonly Vector2 FrameWidth = new(52, 48);

    private bool is_touch_down, is_turbospin, fromKey;
    private float touch_time;
    private double coveredAt = double.NegativeInfinity, lateAt;
    // A press buys a spin, and did so when the last one began; the frame since which it does.
    private bool sells, soldAtPress;
    private long sellsSince;

    public SlotFrameTouch(SlotMachine machine)
        : base(machine)
    {
        Name = nameof(SlotFrameTouch);
        var layout = machine.ClientData.Base;
        var size = new Vector2(layout.windowWidth, layout.WindowHeight) + FrameWidth;
        Add(new Touch
        {
            Name = "TouchScreen", Size = size, Y = layout.windowMiddle, Touchable = true, Steady = true,
            YieldsToPanels = true, Changed = down => Change(down, key: false),
        });
        Listen(Spin.OnChangeSpinState, OnChangeSpinState);
        // The frame lies over what the player picks from.
        Listen(machine.Manager.OnChangeManagerState, () => Deaf = machine.Manager.WaitsForPicks);
    }

    /// <summary>A feature, a run of spins or a bought one: the frame takes no presses.</summary>
    private bool Busy => Spin.Locked || Spin.AutoSpinFlag || Spin.BuySpinFlag;

    /// <summary>Something lies over the reels, be it the way into the machine, or they belong to a feature until it is paid.</summary>
    private bool Covered => !Machine.Uncovered.Ended || Spin.Locked || Machine.Popups.IsOpenedPopup();

    protected override void OnFrame()
    {
        if (Covered) coveredAt = lateAt = App.Clock.RealTime;
        if (fromKey && !App.Keyboard.IsHeld(Key.Space)) Change(down: false, key: true);
        else if (!is_touch_down && App.Keyboard.WentDown(Key.Space, sellsSince) && !Machine.Popups.IsOpenedPopup())
            Change(down: true, key: true);
        if (!is_touch_down || is_turbospin) return;
        touch_time += App.Clock.Delta;
        if (touch_time < HoldTime) return;
        is_turbospin = true;
        if (Machine.Manager.ManagerState != SlotManagerState.Playing) Machine.Manager.HoldTurbo();
    }

    protected override void OnHide() => EndHold();

    private void Change(bool down, bool key)
    {
        if (down) OnTouchDown(key);
        else if (is_touch_down && key == fromKey) OnTouchUp();
    }

    private void OnTouchDown(bool key)
    {
        if (Busy || is_touch_down || !key && Spin.CurrentState != SpinState.SKIPABLE && ComesLate()) return;
        Machine.Manager.RefreshByButtonEvent();
        is_touch_down = true;
        fromKey = key;
        soldAtPress = sells;
    }

    // A late press begins the pause anew, but once the reels rest nobody waits for ever.
    private bool ComesLate()
    {
        var now = App.Clock.RealTime;
        if (now >= Math.Min(lateAt + Pause, coveredAt + LongestPause)) return false;
        lateAt = now;
        if (Spin.CurrentState != SpinState.SPIN) coveredAt = now;
        return true;
    }

    // Whatever has come up meanwhile: letting go ends the hold.
    private void EndHold()
    {
        is_touch_down = false;
        is_turbospin = false;
        fromKey = false;
        touch_time = 0;
        Machine.Manager.ReleaseTurbo();
    }

    // A feature is watched at its own pace, and what comes after it is pressed anew. Who wanted to stop the reels as they landed
    // buys no spin by pressing again.
    private void OnChangeSpinState()
    {
        if (Spin.Locked) EndHold();
        var before = sells;
        sells = Spin.CurrentState == SpinState.SPIN && !Busy;
        if (before || !sells) return;
        sellsSince = App.Clock.Frame;
        App.Pointer.Forget(this);
    }

    private void OnTouchUp()
    {
        EndHold();
        if (Busy || Spin.TurboSpinFlag || Machine.Popups.IsOpenedPopup() || Machine.IsCheatShown?.Invoke() == true) return;
        if (Spin.CurrentState == SpinState.SPIN)
        {
            if (!soldAtPress) return;
            Machine.Manager.PressSpin();
            Machine.Sounds.PlaySFX("EffectReelStart");
        }
        else Machine.Manager.PressStop();
    }

    private sealed class Touch : Node
    {
        public required Action<bool> Changed { get; init; }

        protected override bool Answers => true;

        protected override void OnPress(bool down) => Changed(down);
    }
}
