namespace Engine;

/// <summary>Knows which nodes have hooks to run in a frame.</summary>
internal sealed class Loop
{
    private readonly List<Node> frames = [];
    private readonly List<Node> lateFrames = [];
    private readonly List<Node> moving = [];
    private List<Node> starting = [];
    private List<Node> starts = [];

    internal void Shown(Node node)
    {
        if (!node.Started) starting.Add(node);
        if (node.InLoop) return;
        var hooks = node.FrameHooks;
        if (hooks.Frame) frames.Add(node);
        if (hooks.LateFrame) lateFrames.Add(node);
        if (node is IMoving) moving.Add(node);
        node.InLoop = hooks.Frame || hooks.LateFrame || node is IMoving;
    }

    internal void RunStarts()
    {
        // A start may show more nodes, which start in the same turn.
        while (starting.Count > 0)
        {
            (starts, starting) = (starting, starts);
            foreach (var node in starts) node.RunStart();
            starts.Clear();
        }
    }

    internal void RunFrames() => Run(frames, false);

    /// <summary>Moves figures and particles, right after the tweens.</summary>
    internal void RunMoves(App app)
    {
        var count = moving.Count;
        for (var i = 0; i < count; i++)
        {
            var node = moving[i];
            if (!node.OnStage) continue;
            try
            {
                ((IMoving)node).Move(app.Clock);
            }
            catch (Exception error)
            {
                app.Log.Error($"The motion of {node.Path} failed", error);
            }
        }
    }

    internal void RunLateFrames()
    {
        Run(lateFrames, true);
        Sweep(frames);
        Sweep(lateFrames);
        Sweep(moving);
    }

    private static void Run(List<Node> nodes, bool late)
    {
        var count = nodes.Count;
        for (var i = 0; i < count; i++) nodes[i].RunFrame(late);
    }

    // Hidden nodes keep their place until the end of the frame, so that off and on again changes no order.
    private static void Sweep(List<Node> nodes)
    {
        var kept = 0;
        for (var i = 0; i < nodes.Count; i++)
        {
            var node = nodes[i];
            if (node.OnStage) nodes[kept++] = node;
            else node.InLoop = false;
        }
        nodes.RemoveRange(kept, nodes.Count - kept);
    }
}
