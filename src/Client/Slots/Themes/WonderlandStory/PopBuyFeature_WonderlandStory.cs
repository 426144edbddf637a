/*
 * Hooks into the purchase control of the base popup through its Mark callback, which gets an
 * option's figure and whether it is chosen. Tint, glow, size and animation then follow that
 * choice, with sizes and times from the machine's config.
 */
namespace Client.Slots.WonderlandStory;

/// <summary>Sells mega free spins or the mega bonus; the chosen one grows and shows itself off.</summary>
public sealed class PopBuyFeature_WonderlandStory : PopBuyFeature
{
    private const string ANINAME = "megaspin";

    private static readonly Color COLOR_DIMM = Color.Hex("#646464");

    private readonly WonderlandStorySlot machine;

    public PopBuyFeature_WonderlandStory(WonderlandStorySlot machine)
        : base(machine)
    {
        this.machine = machine;
        Purchase.Mark = (art, chosen) => UpdateToggleDimmed((Figure)art, chosen);
    }

    private void UpdateToggleDimmed(Figure option, bool chosen)
    {
        var config = machine.Config;
        var tint = chosen ? Color.White : COLOR_DIMM;
        // The tint also records the last state, so marking an option again with the same choice
        // restarts neither its tween nor its animation.
        if (option.Tint == tint) return;
        option.Tint = tint;
        option.Layer("glow")?.Active = chosen;
        option.CancelTweens();
        option.ScaleTo(chosen ? 1 : config.scaleSmall, config.timeScale).With(Clips.Easing(config.scaleAniCurve));
        if (chosen && option.OnStage) option.Play(ANINAME).Speed = config.timeSpine;
    }
}
