using System.Numerics;
using static Client.Slots.Consts_Common;

namespace Client.Slots;

/// <summary>A symbol on a reel. Its place is the top centre of its cell.</summary>
public class Symbol : SlotPart
{
    /// <summary>Where a symbol is drawn: inside the reel window, above its frame, or above the pay lines.</summary>
    public enum TypeDepth { NONE, UNDER_FRAME, OVER_FRAME, OVER_LINE }

    /// <summary>The name of a symbol that shows nothing.</summary>
    public const string Blank = "blank";

    private const float BadgeMargin = 22;

    private readonly Sprite? blurred;
    private readonly float drawnFor;
    private readonly List<SlotSpineEventFx> effects = [];
    private Dictionary<string, Figure>? others;
    private TypeDepth typeDepth = TypeDepth.UNDER_FRAME;
    private int depth;

    /// <param name="machine">Where it plays.</param>
    /// <param name="symbolId">Names its figure in the machine's record.</param>
    /// <param name="height">The height of the cell for which it is drawn; by default the machine's own.</param>
    public Symbol(SlotMachine machine, int symbolId, int height = 0)
        : base(machine)
    {
        symbol_id = symbolId;
        Name = $"Symbol_{symbolId}";
        Group = true;
        var layout = machine.ClientData.Base;
        Pitch = drawnFor = height > 0 ? height : layout.symbolHeight;
        CellSize = new(layout.symbolWidth, drawnFor);
        Add(Body);
        Body.Y = drawnFor / -2;
        if (machine.Theme.Symbols[symbolId] == Blank) return;
        var art = $"slots/{machine.Entry.Theme}/{machine.Theme.Symbols[symbolId]}";
        Figure = AddFigure(art);
        blurred = Body.Add(new Sprite(SymbolBlur.Of(art)) { Size = Figure.Size, Scale = Figure.Scale, Active = false });
    }

    public int symbol_id { get; }

    /// <summary>The cell in which it stands.</summary>
    public Vector2 CellSize { get; private set; }

    /// <summary>The room that it takes on its strip.</summary>
    public float Pitch { get; private set; }

    /// <summary>The middle of its cell on the plane.</summary>
    public Vector2 Middle => Body.WorldPosition;

    /// <summary>Rushes past too fast to be seen sharply.</summary>
    public bool Rushing { get; set => Look(field = value, Hidden); }

    /// <summary>The clip that it plays; empty for none.</summary>
    public string Playing => Figure?.Playing ?? "";

    /// <summary>Nothing moves on it.</summary>
    public bool IsResting => Figure is { Playing: "" or MOTION_STOP };

    /// <summary>The multiplier that it shows; below 2 none. It is forgotten in the pool.</summary>
    public int WildMulti
    {
        get;
        set
        {
            field = value;
            ShowMultiplier();
        }
    }

    /// <summary>What it shows, around the middle of its cell.</summary>
    protected Node Body { get; } = new("body");

    /// <summary>The moving picture; a blank has none.</summary>
    protected Figure? Figure { get; private set; }

    /// <summary>Its multiplier, once it has had one.</summary>
    protected MultiplierBadge? Badge { get; private set; }

    /// <summary>Shown as an empty cell.</summary>
    protected bool Hidden { get; set => Look(Rushing, field = value); }

    /// <summary>Stands in the middle of a cell; in one lower than it was drawn for it shrinks, evenly.</summary>
    public virtual void Fit(Vector2 cell, float pitch)
    {
        CellSize = cell;
        Pitch = pitch;
        Body.Y = cell.Y / -2;
        Body.Scale = new(Math.Min(1, cell.Y / drawnFor));
    }

    /// <summary>Puts it at rest, ready for another place.</summary>
    public virtual void ResetAnimation()
    {
        Figure?.Stop();
        ForcedAllFXOff();
        if (WildMulti != 0) WildMulti = 0;
    }

    /// <summary>It lands: those of more weight, which lie above the others, with a flash.</summary>
    public virtual void Land() =>
        SetAnimation(Machine.ClientData.GetReelDepthOffset(symbol_id) > 0 ? MOTION_LAND_SPECIAL : MOTION_LAND, false);

    /// <summary>It is a part of the result: those that live even at rest begin to.</summary>
    public virtual void SetSpineActive()
    {
        if (Tuning.listIdleSymbolId.Contains(symbol_id)) SetAnimation(MOTION_IDLE, true);
    }

    /// <summary>Plays a motion from its start; one that it lacks changes nothing, and is told as missing.</summary>
    public virtual void SetAnimation(string aniName, bool isAniLoop, float timeScale = 1)
    {
        if (!HasAnimation(aniName))
        {
            if (Figure != null) App.Log.Missing("clip", $"{Figure.Picture}:{ClipOf(aniName)}");
            return;
        }
        PlayAnimationFx(aniName);
        Figure!.Play(ClipOf(aniName), isAniLoop).Speed = timeScale;
    }

    /// <summary>Plays a motion from its start, and says how long one pass of it is.</summary>
    public float Perform(string aniName, bool isAniLoop = false)
    {
        SetAnimation(aniName, isAniLoop);
        return GetAnimationDuration(aniName);
    }

    /// <summary>Steps forward into a layer, in full light, and plays its win once; says for how long.</summary>
    public float Celebrate(TypeDepth layer)
    {
        SetDepthType(layer);
        Light();
        return Perform(MOTION_WIN);
    }

    public virtual bool HasAnimation(string aniName) => Figure?.Has(ClipOf(aniName)) == true;

    /// <summary>The length of a motion in seconds, 0 without it.</summary>
    public virtual float GetAnimationDuration(string aniName) => HasAnimation(aniName) ? Figure!.Length(ClipOf(aniName)) : 0;

    public virtual void Light() => Tint = Color.White;

    public virtual void Dimmed()
    {
        Tint = Color.Hex(Tuning.symbolDimmedColor);
        ForcedAllFXOff();
    }

    public virtual void RefreshSpine()
    {
        SetAnimation(MOTION_STOP, true);
        ForcedAllFXOff();
    }

    /// <summary>Ends the effects that its clips have set off.</summary>
    public void ForcedAllFXOff()
    {
        foreach (var effect in effects) effect.ForcedAllOffFX();
    }

    public void SetDepthType(TypeDepth type) => SetDepthAndDepthType(type, depth);

    public void SetDepth(int newDepth) => SetDepthAndDepthType(typeDepth, newDepth);

    /// <summary>Places it in one of the layers, above its neighbours as far as its depth says.</summary>
    public void SetDepthAndDepthType(TypeDepth type, int newDepth)
    {
        typeDepth = type;
        depth = newDepth;
        UpdateDepth();
    }

    protected virtual void UpdateDepth()
    {
        Unclipped = typeDepth != TypeDepth.UNDER_FRAME;
        Order = depth + typeDepth switch
        {
            TypeDepth.OVER_LINE => Tuning.reelOverLineWatingDepth,
            TypeDepth.OVER_FRAME => Tuning.reelOverFrameWatingDepth,
            _ => 0,
        };
    }

    /// <summary>The clip that stands for a motion. With a multiplier that is "win_x3" for "win", where the figure has one.</summary>
    protected virtual string ClipOf(string aniName) =>
        WildMulti > 1 && $"{aniName}_x{WildMulti}" is var own && Figure?.Has(own) == true ? own : aniName;

    /// <summary>A motion is about to begin: for effects that belong to it.</summary>
    protected virtual void PlayAnimationFx(string aniName) { }

    /// <summary>A clip has come to its end, a looping one to the end of a pass.</summary>
    protected virtual void OnCompleteAnimation(string clip) { }

    /// <summary>Shows <see cref="WildMulti"/>; a symbol whose figure carries the number does that in its own way.</summary>
    protected virtual void ShowMultiplier()
    {
        Badge?.Active = WildMulti > 1;
        if (WildMulti < 2) return;
        Badge ??= Body.Add(CreateBadge());
        Badge.Show(WildMulti);
    }

    protected virtual MultiplierBadge CreateBadge() => new() { Y = BadgeMargin - drawnFor / 2 };

    /// <summary>Shows it as another figure of the machine; it keeps all that it has ever shown.</summary>
    protected void Wear(string picture)
    {
        if (Figure == null || Figure.Picture == picture) return;
        others ??= new(StringComparer.Ordinal) { [Figure.Picture] = Figure };
        Figure.Active = false;
        if (!others.TryGetValue(picture, out var figure)) others[picture] = figure = AddFigure(picture);
        Figure = figure;
        Look(Rushing, Hidden);
    }

    /// <summary>It rushes past as another figure of the machine.</summary>
    protected void RushAs(string picture) => blurred?.Picture = SymbolBlur.Of(picture);

    private Figure AddFigure(string picture)
    {
        var figure = Body.Add(new Figure(picture) { Scale = new(Machine.ClientData.Base.symbolScale) });
        ListenAlways(figure.Passed, OnCompleteAnimation);
        if (SlotSpineEventFx.Of(figure) is { } effect)
        {
            effect.Scale = new(drawnFor / Machine.ClientData.Base.symbolHeight);
            effects.Add(Body.Add(effect));
        }
        return figure;
    }

    private void Look(bool rushing, bool hidden)
    {
        if (Figure == null) return;
        Figure.Active = !rushing && !hidden;
        blurred!.Active = rushing && !hidden;
    }
}
