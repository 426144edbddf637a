/*
 * Bubbles rise behind the total of the free spins. The emitter starts inactive as the first child
 * of the popup's body; OpenTotal switches it on once the base has opened the popup, and OnHide
 * switches it off.
 */
namespace Client.Slots.DadivarUvivi;

/// <summary>The total of free spins stands in the rising bubbles with which they began.</summary>
public sealed class PopFreeSpin_DadivarUvivi : PopFreeSpin
{
    private readonly Emitter bgFx = new(Consts_DadivarUvivi.Art + "air")
    {
        Name = "bgFx", Active = false, Area = new(Stage.MaxWidth, Stage.Height), Rate = 26, Life = (1.4f, 2.6f), Speed = (90, 240),
        Direction = (80, 100), StartScale = (0.4f, 1.5f), AlphaOverLife = Curve.Lines((0, 0), (0.2f, 1), (0.8f, 1), (1, 0)),
    };

    public PopFreeSpin_DadivarUvivi(SlotMachine machine)
        : base(machine) => Body.Insert(0, bgFx);

    public override Ending OpenTotal(long total, string info, string face = TotalFace)
    {
        var over = base.OpenTotal(total, info, face);
        bgFx.Active = true;
        return over;
    }

    protected override void OnHide()
    {
        base.OnHide();
        // Switched off at each hide, so a popup opened later by another way than OpenTotal starts
        // without bubbles.
        bgFx.Active = false;
    }
}
