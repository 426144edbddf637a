using System.Numerics;
using Client.Ui;

namespace Client.Slots;

/// <summary>
/// A button of a machine: it clicks with the machine's own sound, so that the machine's switch for sounds holds for it too.
/// </summary>
public sealed class SlotButton : GameButton
{
    private readonly SlotMachine machine;

    public SlotButton(SlotMachine machine, string ramp, string text, Vector2 size, Action? clicked = null)
        : base(ramp, text, size, clicked)
    {
        this.machine = machine;
        HasSound = false;
    }

    /// <summary>The sound of a click; empty for a button whose handler plays one.</summary>
    public string Sound { get; set; } = "CoBaseButton";

    protected override void OnClick()
    {
        if (Enabled) machine.Sounds.PlaySFX(Sound);
        base.OnClick();
    }
}
