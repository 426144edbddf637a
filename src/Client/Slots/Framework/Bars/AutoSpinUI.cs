/*
 * Lets the player start a series of automatic spins from a panel that its owner opens by setting
 * Active. OnShow then resets the switch, plays the entrance and registers for the back button;
 * OnHide undoes the registration. A count goes with the switch's state to the manager's PressAuto.
 * If that starts a spin the panel merely hides, while every other way out runs through
 * HideAutoSpin, which also resets the spin button.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Slots;

/// <summary>The choice of automatic spins: how many, and whether in turbo.</summary>
public class AutoSpinUI : SlotPart
{
    /// <summary>
    /// One button for each count, from the top down. Five fit: the last stands at 52 - 4 * 50 =
    /// -148 and ends at -170, inside the panel's lower edge at -183; a sixth would reach beyond it.
    /// </summary>
    private static readonly int[] list_autospin_count = [10, 25, 50, 100, 1000];
    private static readonly Vector2 PanelSize = new(216, 366);

    private readonly Toggle toggl_turbo = new("switch") { Name = "Toggle", Position = new(60, 104), TouchMargin = 6 };
    private readonly Sprite shiny_curve_fx = new("common/ray")
    {
        Name = "shine", Size = new(560, 190), Rotation = 62, Alpha = 0.22f, Additive = true, Active = false,
    };

    public AutoSpinUI(SlotMachine machine)
        : base(machine)
    {
        Name = "auto_spin_panel";
        Add(new Sprite("panel") { Name = "mainbg", Size = PanelSize, Touchable = true });
        Add(new Node("shine_clip") { Size = PanelSize - new Vector2(10, 10), Clip = true, Children = { shiny_curve_fx } });
        Add(new Label(SlotTextData.auto) { Name = "title", FontSize = 22, Weight = Weight.ExtraBold, Position = new(0, 154) });
        Add(new SoundButton("close") { Name = "back", Position = new(98, 173), TouchMargin = 4, HasSound = false, Clicked = OnClickBack });
        // The whole row can be pressed, like its switch.
        Add(new Sprite("row") { Size = new(192, 46), Y = 104, Clicked = () => toggl_turbo.On = !toggl_turbo.On });
        Add(new Sprite("slots/common/turbo") { Size = new(22, 22), Position = new(-78, 104) });
        Add(new Label(SlotTextData.turbo_spin)
        {
            Name = "Label", FontSize = 13.5f, Weight = Weight.Bold, Pivot = new(0, 0.5f), Position = new(-62, 104),
        });
        Add(toggl_turbo);
        toggl_turbo.Changed = OnChangedToggle;
        var btns = Add(new Node("btns"));
        for (var i = 0; i < list_autospin_count.Length; i++)
        {
            // A fresh variable in each pass, so that each button keeps its own count; a lambda
            // that read i would see its value after the loop, 5, which is past the array's end.
            var count = list_autospin_count[i];
            btns.Add(new SlotButton(machine, "navy", SlotStringUtil.GetComma(count), new(192, 44), () => OnClickAutoSpin(count))
            {
                Name = $"btn_{count}", Y = 52 - i * 50, Sound = "CoSpinHoldSelect",
            });
        }
        Listen(machine.Manager.OnRefreshByButtonEvent, HideAutoSpin);
        CloseAtPressElsewhere(HideAutoSpin);
    }

    /// <summary>Closes the panel and gives the spin button back.</summary>
    public void HideAutoSpin()
    {
        Spin.SetCurrentState(SpinState.SPIN);
        Active = false;
    }

    protected override void OnShow()
    {
        Machine.Sounds.PlaySFX("CoSpinHoldStop");
        // Turbo has to be chosen anew at each opening.
        toggl_turbo.Set(false, false);
        ShinyFxOn();
        // Hiding does not stop the growth, so one left from a quick close and reopen must end
        // before Scale is set again.
        CancelTweens();
        Scale = new(0.92f);
        ScaleTo(1, 0.2).With(Ease.OutBack);
        BackManager.GetInstance().AddEvent(this, OnClickBack);
    }

    protected override void OnHide() => BackManager.GetInstance().RemoveEvent(this);

    private void OnClickAutoSpin(int count)
    {
        // The first spin sets the button's state; without one the panel gives the button back.
        if (Machine.Manager.PressAuto(count, toggl_turbo.On)) Active = false;
        else HideAutoSpin();
    }

    private void OnClickBack() => HideAutoSpin();

    private void OnChangedToggle(bool isTogle)
    {
        Machine.Sounds.PlaySFX(isTogle ? "CoSpinHoldTrubospinOn" : "CoBaseButton");
        if (isTogle) ShinyFxOn();
    }

    /// <summary>
    /// Runs at each opening and whenever turbo is switched on, so a sweep may still be under way;
    /// uncancelled, its end would switch the light off in the middle of the new one.
    /// </summary>
    private void ShinyFxOn()
    {
        shiny_curve_fx.CancelTweens();
        shiny_curve_fx.Active = true;
        // Far enough out to start unseen: the turned ray reaches about 215 to each side, so its
        // right edge is near -205, while the clip begins at -103.
        shiny_curve_fx.Position = new(-420, 120);
        shiny_curve_fx.MoveTo(new(420, -120), 0.7).With(Ease.InOutSine).Then(() => shiny_curve_fx.Active = false);
    }
}
