/*
 * Shows the total that the slot manager keeps, either as a number or as one of two cap frames. An
 * arriving badge enters through DirPunchScaleAccrueMultiple, which updates the manager first and
 * then punches the number or the frame. Every switch between the two goes through Show, so they
 * exclude each other. The tag with the limit stays hidden until SetActiveTextAccrueMultiples has
 * filled its label.
 */
using System.Numerics;
using Client.Ui;
using static Shared.Consts_Prosper88;

namespace Client.Slots.Prosper88;

/// <summary>The gathered multiplier on its board above the reels. At the cap a golden frame takes the number's place.</summary>
public sealed class MultiplierMeter : Node
{
    private const double PunchBackTime = 0.1;

    private static readonly Gradient SuperRoyalInk = new(Color.White, Ramp.Pink.Mid);

    private readonly Prosper88Slot machine;
    private readonly Figure board = new(Art + "meter") { PlaysWhenShown = "idle" };
    private readonly Label text = new("1x")
    {
        Name = "AccrueMultiple", FontSize = 46, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, OutlineWidth = 0.12f,
        Y = 1,
    };
    private readonly Label limit = new() { Name = "limit", FontSize = 13, Weight = Weight.Black, Color = Ramp.Gold.Tint };
    private readonly Sprite tag = new(Art + "limit") { Y = -33, Active = false };
    private readonly Figure Max88 = new(Art + "max-88") { Name = "Max88", PlaysWhenShown = "idle", Active = false };
    private readonly Figure Max888 = new(Art + "max-888") { Name = "Max888", PlaysWhenShown = "idle", Active = false };
    private readonly Sprite glow = new("common/glow") { Size = new(420, 220), Tint = Ramp.Gold.Mid, Additive = true, Alpha = 0 };
    private readonly Twinkles sparks = new(new(190, 60));

    public MultiplierMeter(Prosper88Slot machine)
    {
        this.machine = machine;
        Name = "Multiple";
        Order = SlotMachine.BoxOrder + 10;
        // The board's figure must have a layer of this name; a null here would throw.
        board.Layer("sample")!.Destroy();
        tag.Add(limit);
        Children.Add([glow, board, sparks, text, tag, Max88, Max888]);
    }

    /// <summary>What it reads; nothing at the cap.</summary>
    public string Text => text.Text;

    /// <summary>The frame that stands for the cap, once that is reached.</summary>
    public Figure? MaxMultiple => Max88.Active ? Max88 : Max888.Active ? Max888 : null;

    private SlotManager_Prosper88 Manager => machine.Manager;

    private bool IsSuperRoyal => Manager.SelectFreeSpinType == ETYPE_FREESPIN.FREE_EXTRA;

    /// <summary>Gives the number the colour of these free spins, and tells how far it can grow in them.</summary>
    public void SetActiveTextAccrueMultiples()
    {
        text.Gradient = IsSuperRoyal ? SuperRoyalInk : Ink.Money;
        limit.Text = $"MAX {Manager.Cap}x";
        tag.Active = true;
    }

    /// <summary>
    /// Passes 0 without asking the manager, so the number returns even if the manager still stands
    /// at its cap.
    /// </summary>
    public void ReSetTextAccrueMultiple() => Show("1x", 0);

    public void SetTextAccrueMultiple(string number) => Show(number, Manager.IsMaxFortune() ? Manager.Cap : 0);

    /// <summary>A badge has arrived: its number is added, and the sum jumps.</summary>
    public void DirPunchScaleAccrueMultiple(int multi)
    {
        // This comes before the cap is tested, so the badge that reaches the cap already brings up
        // the frame.
        Manager.SetAddMulti(multi);
        if (!Manager.IsMaxFortune())
        {
            // The old number stays until the punch begins, and the total is read only then, not
            // when the badge arrives.
            Punch(text, () => SetTextAccrueMultiple($"{Manager.AccrueMultiple}x"));
            return;
        }
        // The frame must be active before it is punched: MaxMultiple finds only an active one, and
        // would give null.
        Show("", Manager.Cap);
        DirPunchScaleMaxMultiple();
    }

    /// <summary>The frame of the cap jumps.</summary>
    public void DirPunchScaleMaxMultiple()
    {
        // Together with the 24 sparks of Punch, the frame throws 54.
        if (MaxMultiple is { } frame) Punch(frame, () => sparks.Burst(30));
    }

    /// <summary>
    /// A cap of 0 means "not reached". Otherwise the kind of free spins, not the cap's size, picks
    /// the frame.
    /// </summary>
    private void Show(string number, int cap)
    {
        text.Text = cap == 0 ? number : "";
        Max88.Active = cap > 0 && !IsSuperRoyal;
        Max888.Active = cap > 0 && IsSuperRoyal;
        tag.Active = cap == 0 && limit.Text.Length > 0;
    }

    /// <summary>
    /// The sound plays at once, while atStart, sparks and glow wait for the configured delay. The
    /// node ends at scale 1, whatever it had before.
    /// </summary>
    private void Punch(Node node, Action atStart)
    {
        var config = machine.Config;
        machine.Sounds.PlaySFX("EffectTotalMultiplierSaving");
        node.ScaleTo(config.Scale_PunchScaleAccrueMultiple, config.Time_PlayPunchScaleAccrueMultiple)
            .Delay(config.Time_DelayPunchScaleAccrueMultiple)
            .AtStart(() =>
            {
                atStart();
                sparks.Burst(24);
                // Ends the fade of an earlier punch, which would otherwise write the same alpha.
                glow.CancelTweens();
                glow.Animate(0.9f, 0, 0.6, alpha => glow.Alpha = alpha);
            })
            .Then(() => node.ScaleTo(Vector2.One, PunchBackTime));
    }
}
