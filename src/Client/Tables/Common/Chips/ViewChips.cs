using System.Numerics;

namespace Client.Tables;

/// <summary>Money as stacks of chips: one for each digit of the amount. What comes to a stack drops onto it.</summary>
public sealed class ViewChips : Node
{
    private const float ChipHeight = 4, DropHeight = 50;
    private const double DropTime = 0.25, DropDelay = 0.05, MoveTime = 0.25;

    // From left to right, every second stack a little nearer.
    private static readonly Vector2[] Places =
    [
        new(-139, -14), new(-93, 0), new(-47, -14), new(0, 0), new(47, -14), new(93, 0), new(139, -14),
    ];

    private readonly Node stacks = new("stacks");
    private readonly Dictionary<int, int> dic = [];

    public ViewChips() => Add(stacks);

    /// <summary>Shows an amount in place of the one before.</summary>
    public void Init(long amount)
    {
        stacks.Clear();
        var place = 0;
        // What lies beyond the twelfth digit is too little to be seen.
        var least = amount / 1_000_000_000_000;
        foreach (var (power, count) in ChipObject.Split(amount).Where(digit => Math.Pow(10, digit.Power) > least))
        {
            var before = dic.GetValueOrDefault(power, count);
            dic[power] = count;
            if (place < Places.Length) Stack(Places[place++], power, count, Math.Min(before, count));
        }
        if (place == 0) return;
        // However many there are, they stand in the middle.
        var middle = -(Places[0].X + Places[place - 1].X) / 2;
        stacks.CancelTweens();
        stacks.MoveXTo(middle, dic.Count > 1 ? MoveTime : 0).With(Ease.OutQuad);
    }

    /// <summary>Forgets what lay there: the next amount simply lies there.</summary>
    public void Reset()
    {
        stacks.Clear();
        dic.Clear();
    }

    /// <summary>Lets the lowest chips slide apart, as when a pot is pushed over the table.</summary>
    public void Scatter(Vector2 direction)
    {
        foreach (var stack in stacks.Children)
        {
            var random = App.Random;
            var away = stack.Position * new Vector2(1.3f * (0.1f + 0.5f * random.NextSingle()), 1.1f * (0.1f + 0.5f * random.NextSingle()));
            // Those that slide the way of the pot take longer.
            var along = away == default || direction == default
                ? 0
                : Vector2.Dot(Vector2.Normalize(direction), Vector2.Normalize(stack.Position + away));
            var chip = stack.Children[1];
            chip.Order = -1;
            chip.MoveTo(chip.Position + away, 1 + 0.4 * (along + 1) / 2).With(Ease.InOutCubic);
        }
    }

    private void Stack(Vector2 place, int power, int count, int before)
    {
        var stack = stacks.Add(new Node("stack") { Position = place, Order = -(int)place.Y });
        stack.Add(new Sprite("common/ground") { Size = new(60, 37), Position = new(4, -9) });
        for (var i = 0; i < count; i++)
        {
            var chip = stack.Add(new ChipObject(power, i < count - 1) { Y = i * ChipHeight });
            if (i < before) continue;
            chip.Y += DropHeight;
            chip.Alpha = 0;
            chip.MoveYTo(i * ChipHeight, DropTime).With(Ease.OutBounce).Delay((i - before) * DropDelay).AtStart(() => chip.Alpha = 1);
        }
    }
}
