/*
 * Builds the whole show once, and Play fills in the costume and starts it from the beginning, so
 * one instance can serve many dates. Picture and name come from the static helpers of SlotCostume,
 * which keeps them the same as in the costume row. Play makes the node active, and nothing in this
 * class hides it again.
 */
using Client.Lobby.Shop;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Girls;

/// <summary>The show of a date that went well: its words spring up and the new costume turns into view among hearts and petals.</summary>
public sealed class DatingSuccess : Node
{
    private const float CardY = 10;

    private readonly Label tf_success = new(LocalizingManager.GetStr("dating_success"))
    {
        Name = "tf_success", Weight = Weight.Display, FontSize = 68, Gradient = Ink.Money,
        Outline = Ramp.Gold.Ink, Shadow = Ramp.Gold.Ink, Y = 212,
    };
    private readonly Node card = new("card") { Y = CardY + 20 };
    private readonly Sprite texture = new() { Name = "texture", Size = new(180, 240), Y = 8 };
    private readonly Label tf_costume = new() { Name = "tf_costume", FontSize = 19, Weight = Weight.ExtraBold };
    private readonly Radiance radiance = new("fx", Ramp.Pink.Tint, 820, Hearts()) { Y = CardY };

    public DatingSuccess()
    {
        Name = "go_result";
        // The dark sheet is twice the stage's height and as wide as its greatest width, so it
        // reaches beyond the upper and lower edges.
        Add(new Sprite(Pictures.White) { Size = new(Stage.MaxWidth, 2 * Stage.Height), Tint = Ramp.Navy.Ink, Alpha = 0.5f });
        Children.Add([radiance, Radiance.Rain("common/petal", 26), card, tf_success]);
        card.Children.Add([new Sprite("glow:pink") { Size = new(196, 268) }, new Sprite("plate:pink") { Size = new(196, 268) }, texture]);
        card.Add(new Sprite("plate-dark") { Size = new(186, 38), Y = -110 }).Add(tf_costume);
    }

    public void Play(string id_costume)
    {
        Active = true;
        texture.Picture = AddressableManager.ToPicture(SlotCostume.GetFile(id_costume));
        tf_costume.Text = SlotCostume.NameOf(id_costume);
        radiance.Restart();
        Spring(tf_success, new(0), 0);
        // The card starts with no width and 0.8 of its height, which looks like a turn about its
        // upright axis. It waits 0.2 seconds while the title springs up from nothing, and is done
        // at 0.6.
        Spring(card, new(0, 0.8f), 0.2);
    }

    private static void Spring(Node part, System.Numerics.Vector2 from, double delay)
    {
        // Tweens of an earlier Play must go first, or they would keep writing the scale that is
        // set here. The scale is set at once, not after the delay, so the part stays unseen while
        // it waits.
        part.CancelTweens();
        part.Scale = from;
        part.ScaleTo(1, 0.4).With(Ease.OutBack).Delay(delay);
    }

    /// <summary>
    /// Static because a field initializer calls it, where instance methods cannot be used.
    /// </summary>
    private static Emitter Hearts()
    {
        var hearts = Radiance.Fountain("icon/heart", 34);
        hearts.StartScale = (0.25f, 0.6f);
        return hearts;
    }
}
