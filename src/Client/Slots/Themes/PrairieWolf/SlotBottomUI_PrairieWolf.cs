using System.Numerics;

namespace Client.Slots.PrairieWolf;

/// <summary>The bottom bar: in a respin it shows how many are left, and the amounts of the coins fly into it.</summary>
public sealed class SlotBottomUI_PrairieWolf : SlotBottomUI
{
    private readonly PrairieWolfSlot machine;
    private readonly Node respin = new("respin_spin") { Active = false };
    private readonly Sprite arrows = new("slots/common/spin-arrows") { Y = 2, Tint = Color.White.WithAlpha(0.5f), Scale = new(1.14f) };
    private readonly Sprite reset = new("common/ring") { Name = "btn_spinreset", Size = new(150, 150), Y = 2, Tint = Ramp.Sky.Tint, Additive = true, Active = false };
    private readonly Label textCountRespin = new() { Name = "textCountRespin", FontSize = 52, Weight = Weight.Black, Shadow = Ramp.Sky.Ink.WithAlpha(0.6f), Y = 12 };
    private readonly Twinkles cashWin = new(new(190, 30)) { Name = "Fx_S09_Cash_Win", Direction = (20, 160) };

    public SlotBottomUI_PrairieWolf(PrairieWolfSlot machine)
        : base(machine)
    {
        this.machine = machine;
        respin.Children.Add(
        [
            new Sprite($"slots/{machine.Entry.Theme}/respin"), reset, arrows, textCountRespin,
            new Label(LocalizingManager.GetStr("slot_respin_left")) { FontSize = 12, Weight = Weight.ExtraBold, Shadow = Ramp.Sky.Ink.WithAlpha(0.6f), Y = -22 },
        ]);
        SpinButton.Parent!.Add(respin);
        respin.Position = SpinButton.Position;
        Add(cashWin);
    }

    /// <summary>The respins left, as the button shows them.</summary>
    public int CountRespin
    {
        get;
        set
        {
            field = value;
            textCountRespin.Text = $"{value}";
        }
    }

    /// <summary>Shows the counter of the respins in place of the spin button, and no bets.</summary>
    public void ActiveRespinButton(bool active)
    {
        (respin.Active, SpinButton.Active) = (active, !active);
        FreeSpinState();
    }

    /// <summary>A new coin: the count starts again, with a ring of light.</summary>
    public void ResetRespins()
    {
        SlotTopUI.Bump(textCountRespin, 1.4f);
        (reset.Active, reset.Alpha, reset.Scale) = (true, 1, new(0.7f));
        reset.CancelTweens();
        reset.FadeTo(0, 0.5).Then(() => reset.Active = false);
        reset.ScaleTo(1.35f, 0.5).With(Ease.OutQuad);
    }

    /// <summary>The collected amount has grown.</summary>
    public void Collect(long sum)
    {
        ChangeBottomInfo(SlotStringUtil.GetLastSize(sum, 28), SlotTextData.win);
        cashWin.Position = ToLocal(MoneyPlace);
        cashWin.Burst(22);
        BumpMoney();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (respin.Active && machine.Manager.ManagerState == SlotManagerState.Playing) arrows.Rotation = (arrows.Rotation - 200 * App.Clock.Delta) % 360;
    }
}
