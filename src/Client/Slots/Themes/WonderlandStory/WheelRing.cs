using System.Numerics;

namespace Client.Slots.WonderlandStory;

/// <summary>One ring of a wheel. The piece at angle 0 stands under the pointer.</summary>
public sealed class WheelRing : Sprite
{
    private const int MostOvershoot = 14;
    private const float SettleSpeed = 0.05f;

    private readonly long[] prices;
    private readonly Numeral?[] numbers;
    private readonly float radius;
    private Func<long, Numeral> write = value => Numeral.Spins(value);

    public WheelRing(string picture, int pieces, float radius)
        : base(WonderlandStorySlot.Art(picture))
    {
        prices = new long[pieces];
        numbers = new Numeral[pieces];
        this.radius = radius;
    }

    /// <summary>The values of its pieces, anticlockwise.</summary>
    public IReadOnlyList<long> Prices => prices;

    /// <summary>The value under the pointer.</summary>
    public long Pointed => prices[(int)MathF.Round(Turned(-Rotation) / Step) % prices.Length];

    /// <summary>Where that value stands on the plane.</summary>
    public Vector2 Mark => Parent!.ToWorld(new(0, radius));

    private float Step => 360f / prices.Length;

    /// <summary>Writes values round the ring, again and again.</summary>
    public void SetNumbers(IReadOnlyList<long> values, Func<long, Numeral> numeral)
    {
        write = numeral;
        for (var piece = 0; piece < prices.Length; piece++) Write(piece, values[piece % values.Count]);
    }

    /// <summary>
    /// Turns a little past the first piece with a value and settles back on it. A value that no piece has is written on one.
    /// </summary>
    /// <param name="value">What is to stand under the pointer.</param>
    /// <param name="forward">Anticlockwise, and fewer rounds.</param>
    /// <param name="twoRounds">The seconds that two rounds take.</param>
    /// <param name="passed">Runs between the turn and the settling, with the degrees by which it went too far.</param>
    public IEnumerator<Wait> TurnTo(long value, bool forward, float twoRounds, Action<int> passed)
    {
        if (!prices.Contains(value)) Write(App.Random.Next(prices.Length), value);
        CancelTweens();
        int overshoot = App.Random.Next(1, MostOvershoot + 1), direction = forward ? 1 : -1;
        float speed = (overshoot + 720) / twoRounds, from = Rotation = Turned(Rotation), rotZ = Array.IndexOf(prices, value) * Step;
        float angle = overshoot + (forward ? 360 - from + 720 - rotZ : rotZ + from - 360 + 1440), beyond = from + direction * angle;
        yield return Wait.For(Turn(beyond, angle / speed).With(Ease.OutSine));
        passed(overshoot);
        yield return Wait.For(Turn(beyond - direction * overshoot, overshoot / (speed * SettleSpeed)).With(Ease.OutElastic));
    }

    /// <summary>Empties the piece with a value, which is about to fly off.</summary>
    public void SetOffWheelNumber(long value) => numbers[Array.IndexOf(prices, value)]?.Active = false;

    private Tween Turn(float to, float seconds) => Animate(Rotation, to, seconds, angle => Rotation = angle);

    private void Write(int piece, long value)
    {
        numbers[piece]?.Destroy();
        var (sin, cos) = float.SinCosPi(piece * Step / 180);
        var number = numbers[piece] = Add(write(prices[piece] = value));
        number.Position = new Vector2(-sin, cos) * radius;
        number.Rotation = piece * Step;
    }

    private static float Turned(float degrees) => (degrees % 360 + 360) % 360;
}
