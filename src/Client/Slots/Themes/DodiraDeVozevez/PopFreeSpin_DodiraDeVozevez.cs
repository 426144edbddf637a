using Client.Ui;

namespace Client.Slots.DodiraDeVozevez;

/// <summary>Announces the free spins of the machine's kind and counts their total, under falling confetti.</summary>
public sealed class PopFreeSpin_DodiraDeVozevez : PopFreeSpin
{
    private readonly DodiraDeVozevezSlot fiesta;
    private readonly Confetti shower = Confetti.Shower();
    private bool is_start_mode;

    public PopFreeSpin_DodiraDeVozevez(DodiraDeVozevezSlot machine)
        : base(machine)
    {
        fiesta = machine;
        Body.Insert(0, shower);
    }

    public override Ending OpenStart(int spins, string face = StartFace)
    {
        var over = base.OpenStart(spins, face);
        // The choice has a sound of its own.
        is_start_mode = true;
        Button!.Sound = "";
        return over;
    }

    public override Ending OpenTotal(long total, string info, string face = TotalFace)
    {
        shower.Colors = fiesta.IsHeat ? [Ramp.Sky.Mid, Ramp.Sky.Tint, Ramp.Gold.Mid] : [Ramp.Ruby.Mid, Ramp.Pink.Tint, Ramp.Gold.Mid];
        return base.OpenTotal(total, info, fiesta.Own(face));
    }

    protected override void OnClickStart()
    {
        PlaySFX(fiesta.IsHeat ? "EffectPoupFreespinsChooseHeat" : "EffectPoupFreespinsChooseCooey");
        Machine.Manager.PlayBgm();
        SelectStartMode();
    }

    protected override void OnTimeOver()
    {
        if (is_start_mode) OnClickStart();
        else base.OnTimeOver();
    }

    // The key is no choice: the free spins begin without its sound and without their music.
    protected override void OnClickBackKey()
    {
        if (is_start_mode) SelectStartMode();
        else base.OnClickBackKey();
    }

    protected override void OnHide()
    {
        base.OnHide();
        shower.Empty();
    }

    private void SelectStartMode()
    {
        is_start_mode = false;
        Leave();
    }
}
