/*
 * Layers the lobby's backdrop from the left edge of the screen, in the order in which the pieces
 * are added. The LobbyColorChanger pieces recolour themselves when the tab changes; this class
 * only places them and lets the glow pulse while it is shown.
 */
using Client.Ui;

namespace Client.Lobby;

/// <summary>Night, moon and window lattice in the colours of the chosen tab, with falling petals.</summary>
public sealed class LobbyBackground : Node
{
    private const float DarkGlow = 0.55f, BrightGlow = 0.75f;

    /// <summary>
    /// The first argument is more than a label: LobbyColorChanger picks the colour by this name,
    /// and an unknown one leaves the piece uncoloured.
    /// </summary>
    private readonly LobbyColorChanger glow = new("spr_glow", "lobby/spr_glow") { Pivot = new(0, 0.5f) };

    public LobbyBackground()
    {
        Name = "background";
        var left = Add(new Anchor(-1, 0));
        var side = new System.Numerics.Vector2(0, 0.5f);
        left.Add(new LobbyColorChanger("bg", Pictures.White) { Pivot = side, Size = new(Stage.MaxWidth, Stage.Height) });
        left.Add(new LobbyColorChanger("bg_light", "lobby/bg_light") { Pivot = side });
        left.Add(glow);
        left.Add(new LobbyColorChanger("spr_line", "lobby/spr_line") { Pivot = side });
        left.Add(new Sprite("lobby/shade") { Pivot = side });
        // It grows from behind the channels.
        left.Add(new Sprite("lobby/branch")).Corner(116, 134 - Stage.Height / 2);
        // With a rate of 1.2 and lives of 8 to 12, roughly 10 to 14 petals are in the air. One
        // that lives 10 seconds has faded in after 0.8 and starts to fade out at 7.5, so none pops
        // in or out.
        left.Add(new Emitter("common/petal")
        {
            Name = "petals",
            Position = new(230, 230),
            Area = new(300, 120),
            Rate = 1.2f,
            Life = (8, 12),
            Speed = (18, 34),
            Direction = (235, 275),
            StartScale = (0.35f, 0.7f),
            StartTurn = (0, 360),
            Spin = (-40, 40),
            AlphaOverLife = Curve.Lines((0, 0), (0.08f, 0.9f), (0.75f, 0.7f), (1, 0)),
        });
    }

    protected override void OnShow()
    {
        // Starts at the lower end of the pulse, so the first swing begins without a jump.
        glow.Alpha = DarkGlow;
        glow.Animate(DarkGlow, BrightGlow, 2, alpha => glow.Alpha = alpha).With(Ease.InOutSine).PingPong();
    }
}
