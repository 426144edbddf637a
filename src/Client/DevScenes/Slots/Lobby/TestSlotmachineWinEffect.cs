/*
 * Builds the rays, coins, caption and close button of a large win once, below a single node. That
 * node starts hidden, and the two buttons only switch it on and off, so nothing is built again for
 * the next showing.
 */
using System.Numerics;
using Client.Ui;

namespace Client.DevScenes.Slots.Lobby;

/// <summary>Shows and hides the light and coins of a large win.</summary>
public sealed class TestSlotmachineWinEffect : DevScene
{
    private readonly Node pop_winEffect = new("pop_winEffect") { Active = false };

    public TestSlotmachineWinEffect()
    {
        View.Add(pop_winEffect);
        pop_winEffect.Add(new Sprite("common/rays") { Size = new(620, 620), Tint = Ramp.Gold.Mid, Alpha = 0.6f });
        // The coins start below the middle and fly up within 20 degrees of the vertical. One
        // rising straight at 620 stops after a second, 310 higher, and is back after two, about as
        // long as it lives.
        pop_winEffect.Add(new Emitter("icon/coin")
        {
            Y = -340, Rate = 24, Life = (1.6f, 2.2f), Speed = (560, 760), Direction = (70, 110), Gravity = new Vector2(0, -620),
            Spin = (-220, 220), StartScale = (0.5f, 0.9f),
        });
        pop_winEffect.Add(new Label("BIG WIN")
        {
            FontSize = 92, Weight = Weight.Display, Gradient = Ink.Money, Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink,
        });
        pop_winEffect.Add(new SoundButton("close")
        {
            Name = "btn_close", Position = new(300, 200), Clicked = () => pop_winEffect.Active = false,
        });
    }

    protected override IEnumerable<DevRow> Rows() => [new("btn_test", "Show", () => pop_winEffect.Active = true)];
}
