using System.Numerics;
using Client.Ui;

namespace Client.Slots.PrairieWolf;

/// <summary>An amount that flies from its coin into the bottom bar, with a tail of light.</summary>
public sealed class DIrTextCash_PrairieWolf : Node
{
    private const int LABEL_NOMAL_SIZE = 22;

    private readonly PrairieWolfSlot machine;
    private readonly Sprite trail = new("slots/common/spark")
    {
        Size = new(170, 36), Pivot = new(1, 0.5f), Tint = Ramp.Gold.Mid, Additive = true,
    };

    public DIrTextCash_PrairieWolf(PrairieWolfSlot machine, long winMoney)
    {
        this.machine = machine;
        Order = SlotMachine.BarOrder + 10;
        Add(trail);
        Add(new Sprite("common/glow") { Size = new(120, 90), Tint = Ramp.Gold.Mid, Alpha = 0.7f, Additive = true });
        Add(new Label(SlotStringUtil.GetLastSize(winMoney, LABEL_NOMAL_SIZE, true))
        {
            FontSize = 28, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, LineSpacing = 0.76f,
        });
    }

    /// <summary>Flies from a place of the plane; it is gone when it has arrived.</summary>
    public void DirectingMoveCash(Vector2 from)
    {
        var to = machine.BottomUI.MoneyPlace;
        var config = machine.Config;
        WorldPosition = from;
        Scale = new(1.25f);
        trail.Rotation = float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X));
        ScaleTo(0.8f, config.timeMoveCash).With(Ease.InQuad);
        MoveWorldTo(to, config.timeMoveCash).With(Clips.Easing(config.cashFlyTweenType)).Then(Destroy);
    }
}
