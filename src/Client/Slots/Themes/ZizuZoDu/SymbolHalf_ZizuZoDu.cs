/*
 * Takes the place of a symbol's body once it is split. Symbol_ZizuZoDu shows this node, calls Init
 * for the cut, and from then on sends its motions to StartSpinAnimation.
 */
using Client.Ui;
using static Client.Slots.ZizuZoDu.Consts_ZizuZoDu;

namespace Client.Slots.ZizuZoDu;

/// <summary>The upper and the lower half of a split symbol, and the beam that cuts them apart.</summary>
public sealed class SymbolHalf_ZizuZoDu : Node
{
    private const float Apart = 31.5f;
    private const double PartTime = 0.22, BeamTime = 0.4;

    private readonly Figure[] halves;
    private readonly Sprite ground = new(Art + "mark");
    private readonly Sprite beam = new("common/glow") { Name = "beam", Tint = Ramp.Gold.Tint, Additive = true };

    public SymbolHalf_ZizuZoDu(SlotMachine machine, int symbolId)
    {
        var art = $"{Art}half-{machine.Theme.Symbols[symbolId]}";
        halves = [new(art) { Name = "Half_1" }, new(art) { Name = "Half_2" }];
        foreach (var half in halves) half.Scale = new(machine.ClientData.Base.symbolScale);
        Children.Add([ground, .. halves, beam]);
    }

    /// <summary>The beam strikes; after a delay the halves spring apart.</summary>
    public void Init(float delay)
    {
        beam.Alpha = 1;
        beam.Size = new(420, 150);
        // The beam thins faster than it fades: at share 0.5 its alpha is still 0.75, but its
        // height is 150 × 0.25 + 24 = 61.5.
        beam.Animate(BeamTime, share =>
        {
            beam.Alpha = 1 - share * share;
            beam.Height = 150 * (1 - share) * (1 - share) + 24;
        });
        foreach (var (index, half) in halves.Index())
        {
            half.Stop();
            half.Active = false;
            half.Y = 0;
            // Y grows upwards, so the first half is the upper one. Each half stays hidden until
            // its delay is over, so that the beam is seen alone first.
            half.MoveYTo(index == 0 ? Apart : -Apart, PartTime).With(Ease.OutBack).Delay(delay).AtStart(() => half.Active = true);
        }
    }

    public void StartSpinAnimation(string aniName, bool isAniLoop, float timeScale)
    {
        // Both halves get the same clip at the same speed, which keeps them in step.
        foreach (var half in halves) half.Play(aniName, isAniLoop).Speed = timeScale;
    }
}
