using System.Numerics;

namespace Client.Tables;

/// <summary>One card on the table: it lies on its place, flies to it and away from it, and turns over.</summary>
public sealed class CardObject : Node
{
    /// <summary>Height of a chosen card above the others.</summary>
    public const float RaisedHeight = 10;

    /// <summary>Lines around a chosen card: of a hand that wins, and of one that is only pointed out.</summary>
    public const string Gold = "card/select", Sky = "card/select-sky";

    private const double DarkenTime = 0.5, VanishTime = 0.25;
    private static readonly Color Grey = new(0.5f, 0.5f, 0.5f);

    private readonly Node go = new("go");
    private readonly Sprite spr = new() { Name = "spr" };
    private readonly Sprite back = new("card/back") { Name = "back" };
    private readonly Sprite hidden = new("card/hidden") { Name = "hidden" };
    private readonly Sprite select = new(Gold) { Name = "select" };
    private readonly Sprite shadow = new("card/shadow") { Name = "shadow" };
    private CardType _type;
    private bool _isHidden, _select, _dark;
    private float _rotate, _distance = 1;
    private Tween? turning;

    public CardObject(CardType type, bool isFront)
    {
        Name = "card";
        Group = true;
        Size = new(120, 168);
        Touchable = true;
        Add(go);
        go.Children.Add([shadow, spr, back, hidden, select]);
        this.type = type;
        this.isFront = isFront;
        _rotate = isFront ? 0 : 180;
        Display();
    }

    public CardType type
    {
        get => _type;
        set
        {
            _type = value;
            spr.Picture = Picture(value);
        }
    }

    /// <summary>The side that it shows, or is turning to.</summary>
    public bool isFront { get; private set; }

    /// <summary>Its owner sees the face of a card that lies face down, with a mark on it.</summary>
    public bool Hidden
    {
        get => _isHidden;
        set
        {
            _isHidden = value;
            Display();
        }
    }

    /// <summary>The line around it while it is chosen.</summary>
    public string Line { set => select.Picture = value; }

    /// <summary>Chosen: raised, with a line around it.</summary>
    public bool Select
    {
        get => _select;
        set
        {
            if (_select == value) return;
            _select = value;
            Display();
            go.MoveYTo(value ? RaisedHeight : 0, 0.25).With(Ease.OutExpo);
        }
    }

    /// <summary>Not a part of the made hand.</summary>
    public bool Dark
    {
        get => _dark;
        set
        {
            _dark = value;
            Display();
        }
    }

    /// <summary>Its turn about the upright axis in degrees: 0 shows the face, 180 the back.</summary>
    public float rotate
    {
        get => _rotate;
        set
        {
            _rotate = value;
            Stretch();
            Display();
        }
    }

    // A card that is still far away is smaller.
    private float distance
    {
        get => _distance;
        set
        {
            _distance = value;
            Stretch();
        }
    }

    /// <summary>The picture of a card.</summary>
    public static string Picture(CardType type) =>
        CardData.ToSpriteName(type) is { Length: 2 or 3 } name
            ? KnownName.Of($"card/{char.ToLowerInvariant(name[0])}{name.AsSpan(1)}")
            : "card/back";

    /// <summary>Shows a side at once.</summary>
    public void Show(bool front)
    {
        isFront = front;
        turning?.Cancel();
        rotate = front ? 0 : 180;
    }

    /// <summary>Turns to a side.</summary>
    /// <param name="way">How it turns; quickly without one.</param>
    public void Turn(bool front, CardTurn? way = null)
    {
        if (isFront == front && turning is not { Ended: false }) return;
        isFront = front;
        TurnToSide(way ?? CardTurn.Quick);
    }

    /// <summary>Shows its back until <see cref="DelayOpenEnd"/>, though it counts as lying on its side already.</summary>
    public void DelayOpenStart()
    {
        turning?.Cancel();
        rotate = 180;
    }

    /// <summary>Turns to the side that it has by now.</summary>
    public void DelayOpenEnd() => TurnToSide(CardTurn.Quick);

    /// <summary>Darkens the back: the hand was given up.</summary>
    public void Die() => back.TintTo(Grey, DarkenTime).With(Ease.OutExpo);

    /// <summary>Comes in an arc from a point around its place, spinning, and says when it has landed.</summary>
    /// <param name="size">How large it is over there.</param>
    public void FlyIn(Vector2 from, float size, double seconds, Action landed)
    {
        go.Position = from;
        go.Animate(size, 1, seconds, near => distance = near).With(Ease.OutQuart);
        go.Rotation = -180;
        go.TurnTo(0, seconds).With(Ease.OutQuart);
        Fly(from, Vector2.Zero, seconds).With(Ease.OutQuart).Then(landed);
    }

    /// <summary>Fades where it lies: the hand is over.</summary>
    public void Vanish()
    {
        Touchable = false;
        FadeTo(0, VanishTime).Then(Destroy);
    }

    /// <summary>Leaves in an arc for a point around its place.</summary>
    public void FlyOut(Vector2 to, float size, double seconds)
    {
        Touchable = false;
        go.CancelTweens();
        go.Animate(distance, size, seconds, far => distance = far).With(Ease.OutQuart);
        go.TurnTo(-160, seconds).With(Ease.OutQuart);
        Fly(go.Position, to, seconds).With(Ease.OutExpo).Then(Destroy);
    }

    private void TurnToSide(CardTurn way)
    {
        turning?.Cancel();
        float side = isFront ? 0 : 180;
        // An exponential curve never quite arrives.
        turning = Animate(_rotate, side, way.Seconds, angle => rotate = angle).With(way.Ease).Delay(way.Delay).Then(() => rotate = side);
    }

    private Tween Fly(Vector2 from, Vector2 to, double seconds)
    {
        var way = to - from;
        var bulge = new Vector2(-way.Y, way.X) * (way.X < 0 ? 0.16f : -0.16f);
        return go.Animate(seconds, share => go.Position = from + way * share + bulge * (4 * share * (1 - share)));
    }

    // Seen from above, a card that turns rises a little.
    private void Stretch()
    {
        var (sine, cosine) = MathF.SinCos(_rotate * (MathF.PI / 180));
        go.Scale = new Vector2(Math.Max(MathF.Abs(cosine), 0.02f), 1 + 0.06f * sine) * _distance;
    }

    private void Display()
    {
        var front = _rotate < 90;
        spr.Active = front || _isHidden;
        spr.Tint = _dark ? Grey : Color.White;
        back.Active = !spr.Active;
        hidden.Active = !front && _isHidden;
        hidden.Tint = spr.Tint;
        select.Active = _select && spr.Active;
    }
}
