using Client.Ui;

namespace Client.Slots.ZizuZoDu;

/// <summary>The start of free spins lies on the open book, undimmed, and stays after its button until the round hides it.</summary>
public sealed class PopFreeSpin_ZizuZoDu : PopFreeSpin
{
    private readonly DimmedArea dark = new();
    private Ending started = new();

    public PopFreeSpin_ZizuZoDu(SlotMachine machine)
        : base(machine, darkens: false) => Body.Insert(0, dark);

    public override Ending OpenStart(int spins, string face = StartFace)
    {
        var left = base.OpenStart(spins, face);
        dark.Active = false;
        Hang(new Label(LocalizingManager.GetStr("slot_ZizuZoDu_chosen")) { FontSize = 20, Weight = Weight.Bold }, "info", 0);
        started = new();
        When(() => left.Ended, started.End);
        return started;
    }

    protected override void OnClickStart()
    {
        Face!.Layer("button")!.Clear();
        started.End();
    }

    protected override void OnHide()
    {
        base.OnHide();
        dark.Active = true;
        started.End();
    }
}
