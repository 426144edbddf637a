using System.Numerics;

namespace Client.Tables;

/// <summary>Throws the chips of a bet from a seat towards the pot, where they melt into it.</summary>
public sealed class ChipThrow : Node
{
    public const double TIME_MOVE = 0.7, TIME_ALPHA_DELAY = 0.35, TIME_ALPHA = 0.35;

    private const int Most = 10;
    private const float UnitsPerMove = 250, Below = 30;
    private static readonly Vector2 Spread = new(150, 100);

    private readonly Node target;

    /// <param name="target">What they are thrown at; they land a little below it.</param>
    public ChipThrow(Node target) => this.target = target;

    /// <summary>The size of the chips; each kind of table has its own.</summary>
    public float ChipScale { get; init; } = 0.8f;

    /// <summary>Throws the first digits of an amount, ten chips at most, in place of what still flies.</summary>
    public void Run(long amount, bool useSound = true)
    {
        Clear();
        if (amount < 1) return;
        var place = ToLocal(target.WorldPosition) - new Vector2(0, Below);
        foreach (var power in ChipObject.Split(amount).SelectMany(digit => Enumerable.Repeat(digit.Power, digit.Count)).Take(Most))
            Throw(power, place);
        if (useSound) SoundManager.GetInstance().PlaySFXAddressable($"Chip_Throw_{App.Random.Next(2) + 1}");
    }

    private void Throw(int power, Vector2 place)
    {
        var random = App.Random;
        var goal = place + (new Vector2(random.NextSingle(), random.NextSingle()) - new Vector2(0.5f)) * Spread;
        var chip = Add(new ChipObject(power) { Scale = new(ChipScale), Order = -1 - Children.Count });
        chip.MoveTo(goal, goal.Length() / UnitsPerMove * TIME_MOVE).With(Ease.OutExpo);
        chip.FadeTo(0, TIME_ALPHA).Delay(TIME_ALPHA_DELAY).Then(chip.Destroy);
    }
}
