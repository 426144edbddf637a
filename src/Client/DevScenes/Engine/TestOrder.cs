/*
 * Sets out samples of what the renderer can do, to be judged by eye. The constructor places them
 * all; the cards and the clipped window are kept in fields because the buttons change them later,
 * while the stretched picture is found again by its name.
 */
using System.Numerics;

namespace Client.DevScenes.Engine;

/// <summary>Drawing order, groups, clipping, fills and light.</summary>
public sealed class TestOrder : DevScene
{
    private readonly Node turning;
    private readonly Node cards = new("cards") { Position = new(-300, 180) };

    public TestOrder()
    {
        for (var i = 0; i < 5; i++) cards.Add(Card(i));
        View.Add(cards);

        // The disc is cut by the turned frame's upright box; the star escapes up to the group.
        turning = View.Add(new Node("window") { Size = new(180, 180), Clip = true, Position = new(60, 180), Group = true });
        // Wider than the window by 80, so 40 is cut off on each side while the window stands
        // upright.
        turning.Add(new Sprite("common/disc") { Size = new(260, 260), Tint = Color.Hex("#37B6FF") });
        turning.Add(new Sprite("card/hQ") { Position = new(80, 40), Rotation = 30 });
        // Its centre lies on the window's corner, 90 being half of 180; if it were clipped, about
        // a quarter would remain.
        turning.Add(new Sprite("common/star") { Position = new(90, -90), Unclipped = true });

        Vector2[] places = [new(240, 200), new(320, 200), new(400, 200)];
        // The index is cast to Fill, so the three pictures show its values 0 to 2 from left to
        // right.
        for (var i = 0; i < places.Length; i++) View.Add(new Sprite("icon/shop") { Position = places[i], Fill = (Fill)i });
        View.Add(new Sprite("icon/crown") { Position = new(240, 120), FlipX = true, Alpha = 0.5f });
        View.Add(new Sprite("common/glow")
        {
            Position = new(360, 110), Size = new(120, 120), Additive = true, Tint = Color.Hex("#FF4470"),
        });

        // The six coins take the FillFrom values 0 to 5, each filled to 0.7, so that only the
        // direction differs.
        for (var i = 0; i < 6; i++)
            View.Add(new Sprite("icon/coin") { Position = new(-380 + i * 70, 20), FillFrom = (FillFrom)i, FillAmount = 0.7f });
        // The border keeps the edges in shape while the width changes. The stretch button looks
        // for this name and relies on finding it.
        View.Add(new Sprite("button:violet")
        {
            Size = new(120, 44), Border = new(20, 20, 16, 16), Position = new(150, 20), Name = "stretched",
        });
        View.Add(new Line(new(0, 0), new(60, 40), new(120, -20), new(200, 30))
        {
            Thickness = 6, Tint = Color.Hex("#FFC93A"), Position = new(230, 10),
        });
        View.Add(new Sprite("lobby/bg_light") { Size = new(300, 160), Position = new(-280, -150), Tint = Color.Hex("#446EFF") });
        // The picture is plain white, so the colours seen are those of the gradient alone.
        View.Add(new Sprite(Pictures.White)
        {
            Size = new(200, 100), Position = new(20, -150),
            Gradient = new((0, Color.Hex("#FFF3B8")), (0.5f, Color.Hex("#FFC93A")), (1, Color.Hex("#4A1D00"))),
        });
        View.Add(new Sprite("chip/gold-100") { Position = new(220, -150), Scale = new(0.5f) });
        View.Add(new Sprite("chip/gold-100") { Position = new(300, -150) });
        View.Add(new Sprite("chip/gold-100") { Position = new(400, -150), Scale = new(2) });
    }

    /// <summary>
    /// The turn is counted from the rotation at the moment of the press: pressed at 30 degrees on
    /// the way, it aims at 120. Lifting switches the first card's order between 0 and 9, above its
    /// neighbours and back.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_turn", "Turn the window", () => turning.TurnTo(turning.Rotation + 90, 1)),
        new("btn_lift", "Lift the first card", () => cards.Children[0].Order = cards.Children[0].Order == 0 ? 9 : 0),
        new("btn_stretch", "Stretch a picture", () =>
        {
            var picture = View.Find("stretched")!;
            // From 120 it grows to 220, and from there it shrinks again; a press on the way
            // decides by the width reached, with 150 as the limit.
            picture.Animate(picture.Width, picture.Width > 150 ? 120 : 220, 0.4, width => picture.Width = width);
        }),
    ];

    /// <summary>
    /// Takes places 0 to 4, one per face. They form a fan: X goes from 0 to 140 and the rotation
    /// from 6 to -6. The order -1 puts the shadow beneath the face, and the group keeps that order
    /// within the card, so a shadow moves up together with its card.
    /// </summary>
    private static Node Card(int place)
    {
        string[] faces = ["card/sA", "card/hK", "card/dQ", "card/cJ", "card/h10"];
        return new Node($"card{place}")
        {
            Group = true, X = place * 35, Rotation = 6 - place * 3,
            Children = { new Sprite("card/shadow") { Order = -1 }, new Sprite(faces[place]) },
        };
    }
}
