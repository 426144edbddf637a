using System.Numerics;

namespace Client.Slots.PrairieWolf;

/// <summary>An amount that flies from its coin into the bottom bar, with a tail of light.</summary>
public sealed class DIrTextCash_PrairieWolf : Node
{
    private const int LABEL_NOMAL_SIZE = 22;

    private readonly PrairieWolfSlot machine;
    private readonly Sprite trail = new("slots/common/spark") { Size = new(170, 36), Pivot = new(1, 0.5f), Tint = Ramp.Gold.Mid, Additive = true };

    public DIrTextCash_PrairieWolf(PrairieWolfSlot machine, long winMoney)
    {
        this.machine = machine;
        Order = SlotMachine.BarOrder + 10;
        Add(trail);
        Add(new Sprite("common/glow") { Size = new(120, 90), Tint = Ramp.Gold.Mid, Alpha = 0.7f, Additive = true });
        Add(new Label(SlotStringUtil.GetLastSize(winMoney, LABEL_NOMAL_SIZE)) { FontSize = 30, Weight = Weight.Black, Gradient = Ink.Money, Outline = Ramp.Gold.Ink });
    }

    /// <summary>Flies from a place of the stage; it is gone when it has arrived.</summary>
    public Tween Fly(Vector2 from)
    {
        machine.Add(this);
        var to = machine.BottomUI.MoneyPlace;
        WorldPosition = from;
        var way = to - from;
        trail.Rotation = MathF.Atan2(way.Y, way.X) * (180 / MathF.PI);
        Scale = new(1.25f);
        ScaleTo(0.8f, machine.Config.TimeMoveCash).With(Ease.InQuad);
        return MoveWorldTo(to, machine.Config.TimeMoveCash).With(Clips.Easing(machine.Config.CashFlyTweenType)).Then(Destroy);
    }
}
