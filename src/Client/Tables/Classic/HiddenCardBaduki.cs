using System.Numerics;

namespace Client.Tables;

/// <summary>Covers the cards drawn in the last exchange until their player wants to know them.</summary>
public sealed class HiddenCardBaduki : Node
{
    private const int Most = 4;

    private readonly List<Sprite> list_spr = [];
    private readonly SeatMark go_open = new("go_open", "ingame_hidden_open", "gold", 17) { Active = true, Y = -52 };

    /// <param name="step">From one place of the hand to the next.</param>
    public HiddenCardBaduki(float step)
    {
        (Name, Active) = ("hidden_card_baduki", false);
        // Drawn cards lie at the right end; each cover lies over the one to its right's strip.
        for (int i = 0; i < Most; i++)
            list_spr.Add(Add(new Sprite("card/back") { Name = $"spr{i}", X = step * (Most - 1 - i), Order = Most - i, Clicked = Open }));
        Add(go_open).Order = Most + 1;
    }

    /// <summary>The player looks at the cards.</summary>
    public Action? OnOpen { get; set; }

    /// <summary>Covers the last cards of the hand.</summary>
    public void Init(int num)
    {
        for (int i = 0; i < Most; i++) list_spr[i].Active = i < num;
        go_open.X = list_spr.Take(num).Select(spr => spr.X).DefaultIfEmpty().Average();
    }

    private void Open()
    {
        Active = false;
        OnOpen?.Invoke();
    }
}
