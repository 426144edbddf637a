using System.Numerics;
using static Client.Slots.Consts_Common;

namespace Client.Slots;

/// <summary>A symbol on a reel. Its place is the top centre of its cell.</summary>
public class Symbol : SlotPart
{
    /// <summary>Where a symbol is drawn: inside the reel window, above its frame, or above the pay lines.</summary>
    public enum TypeDepth { NONE, UNDER_FRAME, OVER_FRAME, OVER_LINE }

    private readonly Sprite? blurred;
    private readonly Vector2 middle;
    private Dictionary<string, Figure>? others;
    private TypeDepth typeDepth = TypeDepth.UNDER_FRAME;
    private int depth;

    /// <param name="machine">Where it plays.</param>
    /// <param name="symbolId">Names its figure in the machine's record.</param>
    /// <param name="height">The height of its cell; by default the machine's own.</param>
    public Symbol(SlotMachine machine, int symbolId, int height = 0)
        : base(machine)
    {
        (symbol_id, Name, Group) = (symbolId, $"Symbol_{symbolId}", true);
        var art = $"slots/{machine.Entry.Theme}/{machine.Theme.Symbols[symbolId]}";
        if (!App.Content.Has($"figures/{art}.svg")) return;
        middle = new(0, (height > 0 ? height : Tuning.symbolHeight) / -2f);
        Figure = Add(new Figure(art) { Scale = new(Tuning.symbolScale), Position = middle });
        blurred = Add(new Sprite(SymbolBlur.Of(art)) { Size = Figure.Size, Scale = Figure.Scale, Position = middle, Active = false });
    }

    public int symbol_id { get; }

    /// <summary>The moving picture; a blank has none.</summary>
    protected Figure? Figure { get; private set; }

    /// <summary>Rushes past too fast to be seen sharply.</summary>
    public bool Rushing { get; set => Look(field = value, Hidden); }

    /// <summary>Nothing moves on it.</summary>
    public bool IsResting => Figure is { Playing: "" or MOTION_STOP };

    /// <summary>Shown as an empty cell.</summary>
    protected bool Hidden { get; set => Look(Rushing, field = value); }

    /// <summary>Puts it at rest, ready for another place.</summary>
    public virtual void ResetAnimation() => Figure?.Stop();

    /// <summary>It lands: those of more weight, which lie above the others, with a flash.</summary>
    public virtual void Land() => SetAnimation(Machine.ClientData.GetReelDepthOffset(symbol_id) > 0 ? MOTION_LAND_SPECIAL : MOTION_LAND, false);

    /// <summary>It is a part of the result: those that live even at rest begin to.</summary>
    public virtual void SetSpineActive()
    {
        if (Tuning.listIdleSymbolId.Contains(symbol_id)) SetAnimation(MOTION_IDLE, true);
    }

    /// <summary>Plays a motion from its start; a name it doesn't have changes nothing.</summary>
    public virtual void SetAnimation(string aniName, bool isAniLoop)
    {
        if (Figure?.Has(aniName) == true) Figure.Play(aniName, isAniLoop);
    }

    /// <summary>The length of a motion in seconds, 0 without it.</summary>
    public float GetAnimationDuration(string aniName) => Figure?.Length(aniName) ?? 0;

    /// <summary>Shows it as another figure of the machine; it keeps all that it has ever shown.</summary>
    protected void Wear(string picture)
    {
        if (Figure == null || Figure.Picture == picture) return;
        others ??= new(StringComparer.Ordinal) { [Figure.Picture] = Figure };
        Figure.Active = false;
        if (!others.TryGetValue(picture, out var figure)) others[picture] = figure = Add(new Figure(picture) { Scale = Figure.Scale, Position = middle });
        Figure = figure;
        Look(Rushing, Hidden);
    }

    private void Look(bool rushing, bool hidden)
    {
        if (Figure != null) (Figure.Active, blurred!.Active) = (!rushing && !hidden, rushing && !hidden);
    }

    public void Light() => Tint = Color.White;

    public void Dimmed() => Tint = Color.Hex(Tuning.symbolDimmedColor);

    public void RefreshSpine() => SetAnimation(MOTION_STOP, true);

    public void SetDepthType(TypeDepth type) => SetDepthAndDepthType(type, depth);

    /// <summary>Places it in one of the layers, above its neighbours as far as its depth says.</summary>
    public void SetDepthAndDepthType(TypeDepth type, int newDepth)
    {
        (typeDepth, depth) = (type, newDepth);
        Unclipped = type != TypeDepth.UNDER_FRAME;
        Order = depth + typeDepth switch
        {
            TypeDepth.OVER_LINE => Tuning.reelOverLineWatingDepth,
            TypeDepth.OVER_FRAME => Tuning.reelOverFrameWatingDepth,
            _ => 0,
        };
    }
}
