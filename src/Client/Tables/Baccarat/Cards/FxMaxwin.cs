/*
 * Plays crown, ribbon and coins through OnShow each time the node becomes active. It does not
 * switch itself off: it stays active, with the spine faded out, until its owner sets Active to
 * false, and only after that can it be shown again.
 */
using Client.Ui;

namespace Client.Tables.Baccarat;

/// <summary>The player's highest bet has won: a crown comes down in a rain of coins, stays a second and goes up again.</summary>
public sealed class FxMaxwin : Node
{
    private const double Stay = 1, DownTime = 0.4, UpTime = 0.45;
    private const float Away = 520;

    private readonly Node spine = new("spine");
    private readonly Sprite rays = new("common/rays") { Size = new(620, 620), Tint = Ramp.Gold.Mid, Additive = true, Alpha = 0.7f };

    public FxMaxwin()
    {
        Name = "fx_max";
        // The coins hang on this node, not on the spine, so they neither slide nor fade with the
        // crown.
        Add(new Emitter("icon/coin")
        {
            BurstWhenShown = 46,
            Area = new(240, 40),
            Life = (1.6f, 2.2f),
            Speed = (260, 620),
            Direction = (30, 150),
            Gravity = new(0, -980),
            StartScale = (0.35f, 0.7f),
            Spin = (-240, 240),
        });
        Add(spine).Children.Add([rays, new Sprite("icon/crown") { Size = new(124, 124), Y = 84 }]);
        spine.Add(new Sprite("baccarat/ribbon-violet") { Size = new(442, 102), Y = -4 });
        spine.Add(new Label("MAX WIN")
        {
            FontSize = 52,
            Weight = Weight.Black,
            Gradient = Ink.Money,
            Outline = Ramp.Gold.Ink,
            Shadow = Ramp.Gold.Ink,
            Y = 3,
        });
    }

    protected override void OnShow()
    {
        spine.CancelTweens();
        spine.Y = Away;
        spine.Alpha = 1;
        rays.Rotation = 0;
        rays.TurnTo(-50, Stay + UpTime);
        spine.MoveYTo(0, DownTime).With(Ease.OutBack);
        // Stay counts from the showing: the crown is down after 0.4 s, leaves at 1 s and is gone
        // at 1.45 s, when the rays stop turning too.
        After(Stay, () =>
        {
            spine.MoveYTo(Away, UpTime).With(Ease.InBack);
            spine.FadeTo(0, UpTime).With(Ease.InQuart);
        });
    }
}
