/*
 * Builds a fixed, heavy scene once and then changes parts of it in each frame. The constructor
 * scatters sprites, labels and figures, and keeps the sprites that move and the labels that count
 * in two lists. OnFrame works through those lists as the two switches allow.
 */
using System.Numerics;
using Engine;

namespace Bench;

/// <summary>A screen as full as the fullest of the game: moving pictures, amounts that count, figures, clipped rows.</summary>
public sealed class BusyScreen : Node
{
    private static readonly string[] Pictures = ["icon/shop", "icon/coin", "icon/chip", "icon/ruby", "icon/crown", "icon/event", "chip/sky-1", "chip/ruby-10", "chip/gold-100", "common/star"];

    private readonly List<Sprite> moving = [];
    private readonly List<Label> amounts = [];
    private long amount = 123456789;

    public BusyScreen(IReadOnlyList<string> figures)
    {
        // A fixed seed gives the same layout in each run, so that runs can be compared.
        var random = new Random(1);
        Vector2 Anywhere() => new(random.Next(-540, 540), random.Next(-290, 290));
        Add(new Sprite(Engine.Pictures.White) { Size = new(1138, 640), Gradient = new(Color.Hex("#2A3591"), Color.Hex("#0E1142")) });
        var list = Add(new Node("clipped") { Size = new(800, 400), Clip = true });
        for (int i = 0; i < 600; i++)
        {
            // By remainder of three: 0 moves, 1 goes into the clipped list, 2 stands still; 200
            // sprites of each.
            var sprite = (i % 3 == 1 ? list : this).Add(new Sprite(Pictures[i % Pictures.Length]) { Position = Anywhere(), Order = i % 5 });
            if (i % 3 == 0) moving.Add(sprite);
        }
        for (int i = 0; i < 60; i++) amounts.Add(Add(new Label { Position = Anywhere(), FontSize = 18, Weight = Weight.Bold, EvenDigits = true, Order = 5 }));
        // Without figures the loop ends at once, which also keeps the remainder from dividing by
        // zero.
        for (int i = 0; i < 40 && figures.Count > 0; i++) Add(new Figure(figures[i % figures.Count]) { Position = Anywhere(), Scale = new(0.5f), Order = 2 }).Play("idle", true);
        CountUp();
    }

    /// <summary>Pictures move.</summary>
    public bool Moves { get; set; }

    /// <summary>All amounts change in every frame.</summary>
    public bool Counts { get; set; }

    protected override void OnFrame()
    {
        if (Counts) CountUp();
        if (!Moves) return;
        float time = (float)App.Clock.Time;
        for (int i = 0; i < moving.Count; i++)
        {
            moving[i].Rotation = i % 2 == 0 ? time * 90 : 0;
            moving[i].X += MathF.Sin(time + i);
        }
    }

    private void CountUp()
    {
        amount += 12345;
        // Adding the index keeps the texts different: after the first call they run from 123469134
        // to 123469193.
        for (int i = 0; i < amounts.Count; i++) amounts[i].Text = (amount + i).ToString();
    }
}
