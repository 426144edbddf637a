/*
 * Draws a foil as a stack of horizontal strips that empty one after another while a coin and its
 * flakes sweep over them. The constructor cuts the picture up and leaves the node inactive; Play
 * switches it on and hands Show to a tween. Show derives the fills, the coin and the flakes from
 * the share done alone.
 */
using System.Numerics;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>A ticket's foil being scratched off: a coin goes to and fro, and takes a strip with every stroke.</summary>
public sealed class ScratchFoil : Node
{
    public const string Foil = "advertising/img_scratching_area";

    private const int Strokes = 6;
    private const double Length = 0.45;

    private static readonly Vector2 Area = new(420, 120);

    private readonly Sprite[] strips = new Sprite[Strokes];
    private readonly Sprite coin = new("icon/coin") { Size = new(64, 64) };
    private readonly Emitter flakes = new("common/disc")
    {
        Rate = 260, Life = (0.4f, 0.8f), Speed = (60, 260), Gravity = new(0, -700), Area = new(Area.X, Area.Y / Strokes),
        StartScale = (0.04f, 0.1f), Colors = [Ramp.Steel.Tint, Ramp.Steel.Mid],
        AlphaOverLife = Curve.Lines((0, 1), (0.6f, 1), (1, 0)),
    };

    public ScratchFoil()
    {
        Name = "scratch";
        Active = false;
        for (var i = 0; i < Strokes; i++)
        {
            // Strip 0 is the top one. Even strips keep their rest at the right, because the coin
            // crosses them from left to right.
            strips[i] = Add(new Sprite(Foil)
            {
                Part = new(new(0, 1 - (i + 1f) / Strokes), new(1, 1 - (float)i / Strokes)),
                Size = Area with { Y = Area.Y / Strokes },
                Y = Area.Y * (0.5f - (i + 0.5f) / Strokes),
                FillFrom = i % 2 == 0 ? FillFrom.Right : FillFrom.Left,
            });
        }
        Children.Add([flakes, coin]);
    }

    /// <summary>Scratches; the tween ends when nothing is left.</summary>
    public Tween Play()
    {
        Active = coin.Active = flakes.Emitting = true;
        // Fills the strips again before the tween's first step, so a second Play starts from a
        // whole foil.
        Show(0);
        return Animate(Length, Show);
    }

    protected override void OnHide() => CancelTweens();

    private void Show(float share)
    {
        var done = share * Strokes;
        // At share 0.25, done is 1.5: strip 0 is empty, strip 1 half full, the others full.
        for (var i = 0; i < Strokes; i++) strips[i].FillAmount = Math.Clamp(i + 1 - done, 0, 1);
        // The remainder by 2 folds the way to and fro: done 0 is the left edge, 1 the right, 2 the
        // left again.
        coin.Position = new((0.5f - Math.Abs(done % 2 - 1)) * Area.X, (0.5f - share) * Area.Y);
        flakes.Y = coin.Y;
        coin.Active = flakes.Emitting = share < 1;
    }
}
