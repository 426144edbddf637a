using System.Numerics;

namespace Client;

/// <summary>A light that now and then runs over the main button of a screen.</summary>
public sealed class Sheen : Node
{
    private const double RunTime = 0.5, Every = 6;

    private readonly Sprite light = new("common/sheen");

    /// <param name="size">The area it runs over; the round corners of the button stay outside.</param>
    public Sheen(Vector2 size)
    {
        Size = size;
        Clip = true;
        Add(light);
    }

    protected override void OnShow() => Run(Shine());

    protected override void OnHide() => light.CancelTweens();

    private IEnumerator<Wait> Shine()
    {
        float way = (Size.X + light.Size.X) / 2;
        light.X = -way;
        while (true)
        {
            yield return Wait.Seconds(Every);
            light.X = -way;
            yield return Wait.For(light.MoveXTo(way, RunTime).With(Ease.InOutQuad));
        }
    }
}
