using Client.Ui;

namespace Client.Slots;

/// <summary>The spin button in all its forms: spin, stop, automatic spins. Holding it opens the choice of automatic spins.</summary>
public class SpinButtonController : SlotPart
{
    private const double PressLock = 0.5;
    private const float HoldFxTime = 0.5f, HoldTime = 2;

    private static readonly Color OnGold = Color.Hex("#B95E0A").WithAlpha(0.8f), OnOthers = Color.White.WithAlpha(0.5f);

    private readonly Sprite glow = new("slots/common/spin-glow") { Name = "glow", Y = 2, Alpha = 0.35f };
    private readonly Sprite arrows = new("slots/common/spin-arrows") { Name = "arrows", Y = 2 };
    private readonly Sheen sheen = new(130) { Y = 4 };
    private readonly Sprite btn_hold_fx = new("common/ring")
    {
        Name = "Fx_Hold_SpinButton", Size = new(178, 178), Y = 2, Tint = Ramp.Sky.Tint, FillFrom = FillFrom.Clockwise, Additive = true,
        Active = false,
    };
    private readonly Node tr_regular_spin = new("regular_spin"), tr_auto_spin = new("auto_spin");
    private readonly RoundButton btn_regular_spin, btn_regular_stop, btn_stop_auto_spin;
    private readonly Sprite regular_spin_disable = new("slots/common/spin-off") { Name = "btn_spindisable", Active = false };
    private readonly Sprite regular_stop_disable = new("slots/common/spin-stop-off") { Name = "btn_stopdisable", Active = false };
    private readonly Label text_auto_count = new()
    {
        Name = "text_count", FontSize = 40, Weight = Weight.Black, Shadow = Ramp.Jade.Ink.WithAlpha(0.6f), Y = 12, Size = new(92, 50),
        Fit = true,
    };
    private bool is_active = true, is_spin_btn_down;
    private float spin_btn_down_time;

    public SpinButtonController(SlotMachine machine)
        : base(machine)
    {
        Name = "SpinStateBtns";
        btn_regular_spin = new("slots/common/spin")
        {
            Name = "btn_spin", Clicked = OnClickRegularSpinButton, Pressing = OnRegularSpinBtn, Steady = true,
        };
        // It takes the place of the spin button, and many press both at once. The other way a further spin would cost a bet.
        btn_regular_stop = new("slots/common/spin-stop")
        {
            Name = "btn_stop", Clicked = machine.Manager.PressStop, TakesSecondPress = true, Steady = true, Active = false,
        };
        btn_stop_auto_spin = new("slots/common/spin-auto")
        {
            Name = "btn_auto", Clicked = machine.Manager.PressStopAuto, Children = { text_auto_count },
        };
        tr_regular_spin.Children.Add([btn_regular_spin, regular_spin_disable, btn_regular_stop, regular_stop_disable]);
        tr_auto_spin.Add(btn_stop_auto_spin);
        Forms.Children.Add([tr_regular_spin, tr_auto_spin]);
        Children.Add([glow, Forms, arrows, sheen, btn_hold_fx]);
        Listen(Spin.OnChangeSpinState, OnChangeSpinState);
        Listen(Spin.OnChangeAutoSpinCount, OnChangeAutoSpinCount);
        Listen(machine.Manager.OnChangeManagerState, OnChangeSpinState);
        OnChangeSpinState();
    }

    /// <summary>The button was held long enough: the choice of automatic spins opens.</summary>
    public Action<bool>? OnChangeAutoSpinUI { get; set; }

    /// <summary>All its usual forms; a machine with one of its own hides them meanwhile.</summary>
    protected Node Forms { get; } = new("forms");

    protected override void OnCreate()
    {
        foreach (var form in All<Sprite>().ToList()) App.Pictures.Prepare(form.Picture);
    }

    protected override void OnShow()
    {
        is_active = true;
        glow.FadeTo(0.6f, 1).With(Ease.InOutSine).PingPong();
    }

    protected override void OnHide()
    {
        glow.CancelTweens();
        EndHold();
    }

    protected override void OnFrame()
    {
        // The arrows turn as long as the reels do.
        if (Machine.Manager.ManagerState == SlotManagerState.Playing) arrows.Rotation = (arrows.Rotation - 200 * App.Clock.Delta) % 360;
        if (!is_spin_btn_down) return;
        spin_btn_down_time += App.Clock.Delta;
        if (spin_btn_down_time >= HoldFxTime && !btn_hold_fx.Active)
        {
            btn_hold_fx.Active = true;
            Machine.Sounds.PlaySFX("CoSpinHoldStart");
        }
        btn_hold_fx.FillAmount = (spin_btn_down_time - HoldFxTime) / (HoldTime - HoldFxTime);
        if (spin_btn_down_time < HoldTime) return;
        // The release that follows clicks nothing: the button is gone.
        Show(regular_spin_disable);
        Invite(false);
        EndHold();
        OnChangeAutoSpinUI?.Invoke(true);
    }

    private void OnClickRegularSpinButton()
    {
        if (!is_active) return;
        is_active = false;
        After(PressLock, () => is_active = true);
        EndHold();
        Machine.Manager.PressSpin();
        Machine.Sounds.PlaySFX("EffectReelStart");
    }

    private void OnRegularSpinBtn(bool down)
    {
        if (!is_active) return;
        EndHold();
        if (!down) return;
        Machine.Manager.RefreshByButtonEvent();
        is_spin_btn_down = !Spin.AutoSpinFlag && Machine.Rules.Ready;
    }

    private void OnChangeSpinState()
    {
        bool auto = Spin.AutoSpinFlag, idle = !auto && !Spin.Locked && Spin.CurrentState == SpinState.SPIN;
        tr_auto_spin.Active = auto;
        tr_regular_spin.Active = !auto;
        Node atRest = Rules.Ready ? btn_regular_spin : regular_spin_disable;
        if (!auto) Show(Spin.CurrentState == SpinState.SKIPABLE ? btn_regular_stop : idle ? atRest : regular_stop_disable);
        Invite(idle && Rules.Ready);
        // While they turn they keep clear of the word.
        arrows.Scale = new(idle ? 1 : 1.14f);
        if (idle) arrows.Rotation = 0;
    }

    // Only a button that can be pressed shines.
    private void Invite(bool ready)
    {
        glow.Active = sheen.Active = ready;
        arrows.Tint = ready ? OnGold : OnOthers;
    }

    private void OnChangeAutoSpinCount()
    {
        text_auto_count.Text = SlotStringUtil.GetComma(Spin.TotalAutoSpinCount - Spin.AutoSpinCount);
        text_auto_count.Bump();
    }

    private void Show(Node form)
    {
        foreach (var child in tr_regular_spin.Children) child.Active = child == form;
    }

    private void EndHold()
    {
        btn_hold_fx.Active = is_spin_btn_down = false;
        spin_btn_down_time = 0;
    }
}

/// <summary>A button with a picture of its own while it is held.</summary>
public sealed class RoundButton(string picture) : Button(picture)
{
    /// <summary>Runs when the pointer goes down on it and when it is lifted.</summary>
    public Action<bool>? Pressing { get; init; }

    protected override void OnPress(bool down)
    {
        base.OnPress(down);
        if (down) Face.Picture = Picture + "-pressed";
        Pressing?.Invoke(down);
    }
}
