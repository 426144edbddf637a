using System.Numerics;
using Client.Ui;

namespace Client.Slots.Jade;

/// <summary>Lights that travel along pay lines, from the middle of the first cell to an edge of the sixth.</summary>
public sealed class PayLineEffects(JadeSlot jade) : SlotPart(jade)
{
    private const float StartDelay = 0.1f, StartDelayAlone = 0.2f;

    private readonly Queue<Node> queuePoolEffectPayline = [];

    /// <summary>No light is on its way, or about to start.</summary>
    public bool IsIdle => queuePoolEffectPayline.Count == Children.Count;

    /// <summary>Sends a light along each line; those that start on one row keep apart.</summary>
    /// <param name="lines">Their numbers; one that the machine doesn't have gets none.</param>
    /// <param name="isExpect">They stop before the sixth cell instead of crossing it.</param>
    /// <param name="deleteTime">How long a light stays where it has arrived.</param>
    /// <param name="isQueue">It is kept for another line afterwards.</param>
    public void PlayPlayLine(IEnumerable<int> lines, bool isExpect, float deleteTime = 0, bool isQueue = true)
    {
        var started = new int[Tuning.visibleRow];
        foreach (var line in lines)
        {
            if (Rules.GetPayLineByIndex(line) is not [var row, ..] || PointsOf(line, isExpect) is not { } points) continue;
            var apart = new Vector2(0, GetOffSetPosY(started[row]++));
            Run(Travel([.. points.Select(point => point + apart)], StartDelay, deleteTime, isQueue));
        }
    }

    /// <summary>Sends a light along one line, through the middle of its cells.</summary>
    public void PlayPlayLineByIndex(int line, bool isExpect, float deleteTime = 0, bool isQueue = true)
    {
        if (PointsOf(line, isExpect) is { } points) Run(Travel(points, StartDelayAlone, deleteTime, isQueue));
    }

    /// <summary>Sends lights across the whole of these lines again and again, until it is stopped.</summary>
    public IEnumerator<Wait> ProcessPlayPlayLineByIndex(IReadOnlyList<int> lines)
    {
        while (true)
        {
            PlayPlayLine(lines, isExpect: false);
            yield return Wait.Seconds(jade.Config.DurationPaylineEffect);
        }
    }

    /// <summary>How far a light keeps from the middle of its cells, after so many others: 0, one step down, one up, two down…</summary>
    public float GetOffSetPosY(int count) => Tuning.symbolHeight / 20 * ((count + 1) / 2) * (count % 2 == 1 ? -1 : 1);

    /// <summary>Puts out all that are on their way.</summary>
    public void ForcedReturnEffectPayline() => StopRoutines();

    private Vector2[]? PointsOf(int line, bool isExpect)
    {
        var points = Machine.PayLines.PayLinePoints(line);
        if (points != null) points[^2].X += Tuning.symbolWidth / (isExpect ? -2 : 2);
        return points;
    }

    private IEnumerator<Wait> Travel(Vector2[] points, float delay, float deleteTime, bool isQueue)
    {
        var light = queuePoolEffectPayline.TryDequeue(out var idle) ? idle : Add(CreateEffectExpectPayline());
        try
        {
            yield return Wait.Seconds(delay);
            light.Position = points[1];
            light.Active = true;
            yield return Wait.For(light.MoveAlong(MotionPath.Spline(points), jade.Config.DurationPaylineEffect));
            yield return Wait.Seconds(deleteTime);
        }
        finally
        {
            light.CancelTweens();
            light.Active = false;
            if (isQueue) queuePoolEffectPayline.Enqueue(light);
            else light.Destroy();
        }
    }

    private static Node CreateEffectExpectPayline() => new("light")
    {
        Active = false,
        Children =
        {
            new Sprite("common/glow") { Size = new(110, 110), Tint = Ramp.Jade.Mid, Additive = true },
            new Sprite("common/sparkle") { Size = new(56, 56), Additive = true },
        },
    };
}
