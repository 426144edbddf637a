using System.Numerics;
using Client.Ui;

namespace Client.Slots.WonderlandStory;

/// <summary>Something on its flight across the machine, on a shade of its own and with a tail of sparks.</summary>
public sealed class Flyer : Node
{
    private const int TailLength = 12;
    private const float TailFollows = 34, BurstTime = 1;

    private static readonly Curve Fading = Curve.Lines((0, 1), (1, 0));

    private readonly Sprite[] tail = new Sprite[TailLength];
    private readonly Vector2[] tailPlaces = new Vector2[TailLength];
    private readonly Node body;

    public Flyer(Node content, Vector2 place)
    {
        Name = "flyer";
        Position = place;
        Array.Fill(tailPlaces, place);
        body = Add(new Node("body"));
        for (var i = 0; i < TailLength; i++)
            tail[i] = body.Add(new Sprite("common/sparkle")
            {
                Size = new(46 - 3 * i), Tint = Ramp.Gold.Mid, Additive = true, Rotation = 25 * i,
            });
        // Gold cannot be read on white cards or on its own sparks.
        for (var coat = 0; coat < 2; coat++) body.Add(new Sprite("common/glow") { Size = new(300, 170), Tint = Ramp.Violet.Ink });
        body.Add(content);
    }

    /// <summary>Springs to a larger size, out of what lies below it.</summary>
    public Flyer StandOut(float size = 1.45f)
    {
        body.ScaleTo(size, 0.3).With(Ease.OutBack);
        return this;
    }

    /// <summary>It is there: it goes, and sparks stay behind for a moment.</summary>
    public void Arrive()
    {
        body.Destroy();
        Add(Burst(26));
        After(BurstTime, Destroy);
    }

    /// <summary>Sparks that fly apart once.</summary>
    public static Emitter Burst(int sparks) => new("slots/common/twinkle")
    {
        Name = "Fx_Trail_Arrive", BurstWhenShown = sparks, Area = new(90, 50), Life = (0.4f, 0.9f), Speed = (120, 420), Drag = 3,
        StartScale = (0.5f, 1.2f),
        ScaleOverLife = Fading, Colors = [Color.White, Ramp.Pink.Tint, Ramp.Gold.Tint], Additive = true,
    };

    protected override void OnLateFrame()
    {
        if (body.Destroyed) return;
        var share = Math.Min(1, TailFollows * App.Clock.Delta);
        for (var i = TailLength - 1; i >= 0; i--)
        {
            tailPlaces[i] = Vector2.Lerp(tailPlaces[i], i == 0 ? WorldPosition : tailPlaces[i - 1], share);
            tail[i].WorldPosition = tailPlaces[i];
        }
    }
}
