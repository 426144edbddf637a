using System.Numerics;

namespace Client.Slots;

/// <summary>A prepared flight or scale of one node, played on demand.</summary>
public abstract class DirBase : Node
{
    /// <summary>Units of the plane for one unit in which machines give their flights.</summary>
    public const float Unit = 64;

    /// <summary>What moves.</summary>
    public Node? DirGO { get; set; }

    public float PlayTime { get; set; } = 1;

    public float DelayTime { get; set; }

    public Func<float, float> LeanType { get; set; } = Ease.Linear;

    /// <summary>Raised before the way is worked out.</summary>
    public Signal<DirBase> OnBeforeEvent { get; } = new();

    /// <summary>Raised when the motion begins, after the delay.</summary>
    public Signal OnStartEvent { get; } = new();

    public Signal<DirBase> OnFinishEvent { get; } = new();

    public Tween PlayDirection()
    {
        PlayInit(true);
        return Move(DirGO ?? this).With(LeanType).Delay(DelayTime).AtStart(OnStartEvent.Raise).Then(() => OnFinishEvent.Raise(this));
    }

    /// <summary>Works out start, end and way.</summary>
    protected abstract void InitDirData();

    protected abstract Tween Move(Node target);

    /// <summary>Puts what moves at a place of the plane.</summary>
    public void SetPosDirObject(Vector2 place) => DirGO?.WorldPosition = place;

    public void OnOffDirGO(bool shown)
    {
        if (DirGO != null) DirGO.Active = shown;
    }

    public void PlayInit(bool isCancel)
    {
        if (isCancel) DirGO?.CancelTweens();
        OnBeforeEvent.Raise(this);
        InitDirData();
        OnOffDirGO(true);
    }
}

/// <summary>Plays the directions below it by their paths.</summary>
public class DirManager : Node
{
    /// <summary>The direction at a path of names, or none.</summary>
    public DirBase? FindDir(string path) => Find(path) as DirBase;

    public Tween? PlayDir(string path) => FindDir(path)?.PlayDirection();
}

/// <summary>A straight flight from one node to another.</summary>
public class DirMoveBase : DirBase
{
    public Node? StartGO { get; set; }

    public Node? DestGO { get; set; }

    protected Vector2 StartPos { get; private set; }

    protected Vector2 DestPos { get; private set; }

    protected override void InitDirData()
    {
        OnOffDirGO(false);
        StartPos = StartGO?.WorldPosition ?? Vector2.Zero;
        DestPos = DestGO?.WorldPosition ?? new(-2 * Unit, 0);
    }

    protected override Tween Move(Node target)
    {
        target.WorldPosition = StartPos;
        return target.MoveWorldTo(DestPos, PlayTime);
    }
}

/// <summary>A change of scale, of its own node when no other is set.</summary>
public class DIrScaleBase : DirBase
{
    public Vector2 StartScale { get; set; } = Vector2.One;

    public Vector2 DestScale { get; set; } = Vector2.One;

    protected override void InitDirData()
    {
        DirGO ??= this;
        SetDestScale();
        DirGO.Scale = StartScale;
    }

    /// <summary>Where a machine works out <see cref="DestScale"/> anew for every play.</summary>
    protected virtual void SetDestScale() { }

    protected override Tween Move(Node target) => target.ScaleTo(DestScale, PlayTime);
}

/// <summary>A flight along a smooth curve past some markers. Places count from the start; a fixed axis is the marker's own.</summary>
public class DirPathBase : DirMoveBase
{
    /// <summary>A point of the way.</summary>
    public readonly record struct PathGO(Node go, bool isFixedX = false, bool isFixedY = false);

    /// <summary>Where one is set, its children are the markers.</summary>
    public Node? TargetPathRoot { get; set; }

    public IReadOnlyList<PathGO> ArrayPathGO { get; set; } = [];

    /// <summary>The points of the curve: start and end twice, so that it begins and stops there.</summary>
    public Vector2[] Vec { get; private set; } = [];

    protected override void InitDirData()
    {
        base.InitDirData();
        SetPathGO();
        Vec = ArrayPathGO.Count < 2
            ? []
            : [Start(), .. ArrayPathGO.Select((marker, index) => index == 0 ? Start() : Place(marker)), Place(ArrayPathGO[^1])];
    }

    protected override Tween Move(Node target)
    {
        target.WorldPosition = StartPos;
        return Vec.Length > 3 ? target.MoveAlong(MotionPath.Spline(Vec), PlayTime) : base.Move(target);
    }

    /// <summary>Takes the children of the root as markers. As long as they are the same ones, they keep their fixed axes.</summary>
    protected virtual void SetPathGO()
    {
        if (TargetPathRoot is { Children: { Count: > 0 } markers } && !markers.SequenceEqual(ArrayPathGO.Select(marker => marker.go)))
            ArrayPathGO = [.. markers.Select(marker => new PathGO(marker))];
    }

    private Vector2 Start()
    {
        var (marker, fixedX, fixedY) = ArrayPathGO[0];
        var at = marker.WorldPosition;
        return new(fixedX ? at.X : StartPos.X, fixedY ? at.Y : StartPos.Y);
    }

    private Vector2 Place(PathGO marker)
    {
        var at = marker.go.WorldPosition;
        return new(marker.isFixedX ? at.X : StartPos.X + at.X, marker.isFixedY ? at.Y : StartPos.Y + at.Y);
    }
}

/// <summary>A flight on one curve that rises from the start and falls onto the end.</summary>
public class DirPathCurveBase : DirMoveBase
{
    public float AdjustX { get; set; }

    public float AdjustY { get; set; } = 1;

    /// <summary>Start, the control point at the end, the one at the start, end.</summary>
    public Vector2[] Vec { get; private set; } = [];

    protected override void InitDirData()
    {
        base.InitDirData();
        Vec = SetPathPoint(StartPos / Unit, DestPos / Unit, AdjustX, AdjustY).Select(point => point * Unit).ToArray();
    }

    protected override Tween Move(Node target)
    {
        target.WorldPosition = StartPos;
        return target.MoveAlong(MotionPath.Bezier(Vec[0], Vec[2], Vec[1], Vec[3]), PlayTime);
    }

    /// <summary>The curve between two places, in machine units.</summary>
    public static Vector2[] SetPathPoint(Vector2 start, Vector2 dest, float adjustX, float adjustY)
    {
        var rightwards = start.X <= dest.X;
        float width = MathF.Abs(dest.X - start.X), height = Math.Clamp(MathF.Abs(dest.Y - start.Y), 3.7f, 5f);
        var nearEnd = rightwards ? dest.X + adjustX : (dest.X + adjustX) * adjustY;
        return [start, new(nearEnd, (dest.Y + 0.6f * height) * adjustY),
            new(start.X + width / (rightwards ? 2.5f : -2.5f) + adjustX, (start.Y + height) * adjustY), dest];
    }
}
