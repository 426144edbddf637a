namespace Client.Slots.Lobby;

/// <summary>The hall of the slot machines: one half and its mirror image, with rising lights once both are there.</summary>
public sealed class SlotmachineBG : Node
{
    private const string Picture = "slots/lobby/bg_slot";

    private readonly Sprite right = new(Picture) { Name = "texture_right", Pivot = new(0, 0.5f), FlipX = true };
    private readonly Emitter fx = new("common/glow")
    {
        Name = "fx", Active = false, Y = -340, Area = new(1300, 40), Rate = 3, Life = (7, 11), Speed = (28, 60), Direction = (80, 100),
        StartScale = (0.03f, 0.09f), AlphaOverLife = Curve.Lines((0, 0), (0.2f, 0.8f), (0.7f, 0.5f), (1, 0)), Tint = Color.Hex("#E0C4FF"),
    };

    public SlotmachineBG()
    {
        Name = "background";
        Add(new Sprite(Picture) { Name = "texture_left", Pivot = new(1, 0.5f) });
        Add(right);
        Add(fx);
    }

    protected override void OnShow()
    {
        fx.Active = false;
        When(() => right.Ready, () => fx.Active = true);
    }
}
