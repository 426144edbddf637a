using System.Numerics;

namespace Client.Tables.Classic;

/// <summary>Covers the cards drawn in the last exchange until their player wants to know them.</summary>
public sealed class HiddenCardBaduki : Node
{
    private const int Most = 4;

    private readonly List<Sprite> list_spr = [];
    private readonly SeatMark go_open = new("go_open", "ingame_hidden_open", "gold", 17) { Active = true, Y = -52 };

    /// <param name="step">From one place of the hand to the next.</param>
    public HiddenCardBaduki(float step)
    {
        Name = "hidden_card_baduki";
        Active = false;
        // Drawn cards lie at the right end; each cover lies over the one to its right's strip.
        for (var i = 0; i < Most; i++)
            list_spr.Add(Add(new Cover(Open) { Name = $"spr{i}", X = step * (Most - 1 - i), Order = Most - i }));
        Add(go_open).Order = Most + 1;
    }

    /// <summary>The player looks at the cards.</summary>
    public Action? OnOpen { get; set; }

    /// <summary>Covers the last cards of the hand.</summary>
    public void Init(int num)
    {
        for (var i = 0; i < Most; i++) list_spr[i].Active = i < num;
        go_open.X = list_spr.Take(num).Select(spr => spr.X).DefaultIfEmpty().Average();
    }

    private void Open()
    {
        Active = false;
        OnOpen?.Invoke();
    }

    /// <summary>Goes when it is pressed or pulled.</summary>
    private sealed class Cover : Sprite, IDraggable
    {
        private readonly Action open;

        public Cover(Action open)
            : base("card/back")
        {
            Clicked = this.open = open;
            YieldsToPanels = true;
        }

        bool IDraggable.DragBegin(Vector2 at, Vector2 direction)
        {
            open();
            return true;
        }

        void IDraggable.Drag(Vector2 at, Vector2 delta) { }

        void IDraggable.DragEnd(Vector2 at) { }
    }
}
