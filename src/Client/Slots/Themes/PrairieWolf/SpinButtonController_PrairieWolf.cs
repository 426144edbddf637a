using Client.Ui;

namespace Client.Slots.PrairieWolf;

/// <summary>The spin button with one more form: the counter of the respins, which follow by themselves and take no press.</summary>
public sealed class SpinButtonController_PrairieWolf : SpinButtonController
{
    private const float ResetTime = 0.5f;

    private static readonly Color Disabled = Color.Hex("#7F88AE");

    private readonly Node respin_spin = new("respin_spin") { Active = false };
    private readonly Sprite face;
    private readonly Sprite reset = new("common/ring")
    {
        Name = "btn_spinreset", Size = new(150, 150), Y = 2, Tint = Ramp.Sky.Tint, Additive = true, Active = false,
    };
    private readonly Label textCountRespin = new()
    {
        Name = "textCountRespin", FontSize = 52, Weight = Weight.Black, Shadow = Ramp.Sky.Ink.WithAlpha(0.6f), Y = 12,
    };

    public SpinButtonController_PrairieWolf(SlotMachine machine)
        : base(machine)
    {
        face = respin_spin.Add(new Sprite($"slots/{machine.Entry.Theme}/respin"));
        var caption = new Label(LocalizingManager.GetStr("slot_respin_left"))
        {
            FontSize = 12, Weight = Weight.ExtraBold, Shadow = textCountRespin.Shadow, Y = -22,
        };
        respin_spin.Children.Add([reset, textCountRespin, caption]);
        Insert(0, respin_spin);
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

    /// <summary>Shows the counter, bright.</summary>
    public void ActiveRespinButton() => Show(true, Color.White);

    /// <summary>Shows the counter, dull.</summary>
    public void DisableRespinButton() => Show(true, Disabled);

    /// <summary>Shows the usual button again.</summary>
    public void DeActiveRespinButton() => Show(false, Color.White);

    /// <summary>A ring of light: a new coin has started the count again.</summary>
    public void OnOffFx_TF_SpinButton(bool isActive)
    {
        reset.CancelTweens();
        reset.Active = isActive;
        reset.Alpha = 1;
        reset.Scale = new(0.7f);
        if (!isActive) return;
        textCountRespin.Bump(1.4f);
        reset.FadeTo(0, ResetTime);
        reset.ScaleTo(1.35f, ResetTime).With(Ease.OutQuad);
    }

    private void Show(bool respin, Color tint)
    {
        respin_spin.Active = respin;
        Forms.Active = !respin;
        face.Tint = tint;
    }
}
