using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>An object on the stage and a part of the game at once.</summary>
/// <remarks>
/// Its place is a point; its box of <see cref="Size"/> lies around that point as <see cref="Pivot"/> says; children count from the point.
/// y is up. Hooks: Create once, Show, Start before the first frame, Frame, LateFrame, Hide, Destroy. Building a tree runs none of them.
/// </remarks>
public partial class Node
{
    private static readonly ConcurrentDictionary<Type, (bool Frame, bool LateFrame)> Overridden = new();

    private readonly List<Node> children;
    private List<Routine>? routines;
    private List<Subscription>? untilHide;
    private List<Subscription>? forLife;
    private bool active = true;
    private bool creating;
    private bool shown;

    public Node() => Children = new(this, children = []);

    public Node(string name)
        : this() => Name = name;

    public string Name { get; set; } = "";

    public Node? Parent { get; private set; }

    /// <summary>The children in tree order. Setting the list in an object initialiser adds to it.</summary>
    public ChildList Children { get; }

    /// <summary>The running game: the node's own once it has been on the stage, before that the one of this thread.</summary>
    public App App => app ?? App.Current;
    private App? app;

    /// <summary>The node's own switch; it is seen when all its parents are active too.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || Destroyed) return;
            active = value;
            if (value)
            {
                if (Parent is { OnStage: true } || IsRoot) Enter();
            }
            else if (OnStage)
            {
                Leave();
            }
        }
    }

    /// <summary>Active, with all parents active, in a running game.</summary>
    public bool OnStage { get; private set; }

    public bool Destroyed { get; private set; }

    internal bool Started { get; private set; }

    private bool IsRoot { get; set; }

    private bool Created { get; set; }

    /// <summary>The names from the root to here, for messages.</summary>
    public string Path => (Parent == null ? "" : Parent.Path + "/") + (Name.Length > 0 ? Name : GetType().Name);

    /// <summary>Once, at the first activation, parents first.</summary>
    protected virtual void OnCreate() { }

    /// <summary>Each time the node comes onto the stage.</summary>
    protected virtual void OnShow() { }

    /// <summary>Once, before the node's first frame.</summary>
    protected virtual void OnStart() { }

    /// <summary>Every frame on the stage.</summary>
    protected virtual void OnFrame() { }

    /// <summary>Every frame, after all motion: for what follows a motion.</summary>
    protected virtual void OnLateFrame() { }

    /// <summary>Each time the node leaves the stage, children first.</summary>
    protected virtual void OnHide() { }

    /// <summary>Once, at the end, if Create has run.</summary>
    protected virtual void OnDestroy() { }

    /// <summary>Puts a node last among the children; it leaves its old parent.</summary>
    public T Add<T>(T child) where T : Node
    {
        Insert(children.Count, child);
        return child;
    }

    /// <summary>Puts a node at a place among the children.</summary>
    public void Insert(int index, Node child)
    {
        ObjectDisposedException.ThrowIf(child.Destroyed, child);
        for (var node = this; node != null; node = node.Parent)
            if (node == child) throw new InvalidOperationException($"{child.Path} cannot be put into itself.");
        var stays = OnStage && child.OnStage;
        if (child.Parent is { } old)
        {
            if (old == this && children.IndexOf(child) < index) index--;
            old.children.Remove(child);
            if (!stays && child.OnStage) child.Leave();
        }
        child.Parent = this;
        children.Insert(Math.Min(index, children.Count), child);
        StructureChanged();
        if (OnStage && child.active && !stays) child.Enter();
    }

    /// <summary>Takes a node out without ending it; it can be put in again.</summary>
    public void Remove(Node child)
    {
        if (child.Parent != this) return;
        if (child.OnStage) child.Leave();
        children.Remove(child);
        child.Parent = null;
        StructureChanged();
    }

    /// <summary>Ends the node and all below it; it is out of the tree at once.</summary>
    public void Destroy()
    {
        if (Destroyed) return;
        if (OnStage) Leave();
        Parent?.children.Remove(this);
        Parent?.StructureChanged();
        Parent = null;
        End();
    }

    /// <summary>Destroys all children.</summary>
    public void Clear()
    {
        while (children.Count > 0) children[^1].Destroy();
    }

    /// <summary>The node at a path of names below this one, "a/b", or none.</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var name in path.Split('/'))
        {
            node = node.children.Find(child => child.Name == name);
            if (node == null) return null;
        }
        return node;
    }

    /// <summary>All nodes of a kind at and below this one, in tree order, hidden ones too.</summary>
    public IEnumerable<T> All<T>()
    {
        var waiting = new Stack<Node>();
        for (var node = this; node != null; waiting.TryPop(out node))
        {
            if (node is T match) yield return match;
            for (var i = node.children.Count - 1; i >= 0; i--) waiting.Push(node.children[i]);
        }
    }

    /// <summary>The nearest node of a kind at or above this one.</summary>
    public T? Above<T>() where T : class
    {
        for (var node = this; node != null; node = node.Parent)
            if (node is T match) return match;
        return null;
    }

    /// <summary>Whether a node is this one or lies anywhere below it.</summary>
    public bool IsAbove(Node? node)
    {
        for (; node != null; node = node.Parent)
            if (node == this) return true;
        return false;
    }

    /// <summary>Starts a routine; its first step runs now. On a hidden node it has ended at once.</summary>
    public Routine Run(IEnumerator<Wait> steps)
    {
        var routine = new Routine(this, OnStage ? steps : null);
        if (OnStage) (routines ??= []).Add(routine);
        App.Routines.Begun++;
        routine.Advance();
        if (!OnStage && !routine.Ended) routine.Stop();
        return routine;
    }

    /// <summary>Runs an action after some seconds of game time, if the node is still shown then.</summary>
    public Routine After(double seconds, Action action) => Run(Later(Wait.Seconds(seconds), action));

    /// <summary>Runs an action once a test holds, if the node is still shown then.</summary>
    public Routine When(Func<bool> test, Action action) => Run(Later(Wait.Until(test), action));

    private static IEnumerator<Wait> Later(Wait wait, Action action)
    {
        yield return wait;
        action();
    }

    /// <summary>Ends all routines of this node.</summary>
    public void StopRoutines()
    {
        if (routines == null) return;
        using var running = new Snapshot<Routine>(routines);
        foreach (var routine in running) routine.Stop();
    }

    /// <summary>Hears a signal while on the stage: for life when called in the constructor or in Create, else until Hide.</summary>
    public void Listen<T>(Signal<T> signal, Action<T> handler) => Hold(signal, handler, false);

    /// <inheritdoc cref="Listen{T}"/>
    public void Listen(Signal signal, Action handler) => Hold(signal.Inner, _ => handler(), false);

    /// <summary>Hears a signal for life, also while hidden.</summary>
    public void ListenAlways<T>(Signal<T> signal, Action<T> handler) => Hold(signal, handler, true);

    /// <inheritdoc cref="ListenAlways{T}"/>
    public void ListenAlways(Signal signal, Action handler) => Hold(signal.Inner, _ => handler(), true);

    private void Hold<T>(Signal<T> signal, Action<T> handler, bool always)
    {
        if (Destroyed) return;
        var subscription = new Subscription<T>(handler, this, always);
        signal.Add(subscription);
        var lasting = always || creating || !Created;
        (lasting ? forLife ??= [] : untilHide ??= []).Add(subscription);
    }

    internal void Forget(Routine routine) => routines?.Remove(routine);

    internal void EnterAsRoot(App running)
    {
        app = running;
        IsRoot = true;
        if (active) Enter();
    }

    internal void RunStart()
    {
        if (Started || !OnStage) return;
        Started = true;
        Guard(static node => node.OnStart(), "Start");
    }

    internal void RunFrame(bool late)
    {
        if (!Started || !OnStage) return;
        try
        {
            if (late) OnLateFrame();
            else OnFrame();
        }
        catch (Exception error)
        {
            App.Log.Error($"{(late ? "LateFrame" : "Frame")} of {Path} failed", error);
        }
    }

    private void Enter()
    {
        // Inside an activation from above, that one comes here by itself, in its own order.
        if (creating) OnStage = true;
        if (creating || Parent is { shown: false }) return;
        CreateBranch();
        ShowBranch();
    }

    private void CreateBranch()
    {
        app = Parent?.app ?? app;
        OnStage = true;
        StructureChanged();
        if (!Created)
        {
            Created = true;
            creating = true;
            Guard(static node => node.OnCreate(), "Create");
            creating = false;
        }
        if (!OnStage || children.Count == 0) return;
        using var present = new Snapshot<Node>(children);
        foreach (var child in present)
            if (child.active && child.Parent == this && !child.OnStage && OnStage) child.CreateBranch();
    }

    private void ShowBranch()
    {
        if (!OnStage || shown) return;
        shown = true;
        App.Loop.Shown(this);
        Guard(static node => node.OnShow(), "Show");
        if (children.Count == 0) return;
        using var present = new Snapshot<Node>(children);
        foreach (var child in present)
        {
            if (!OnStage || !shown) return;
            if (child.Parent != this || !child.active) continue;
            if (!child.OnStage) child.CreateBranch();
            child.ShowBranch();
        }
    }

    private void Leave()
    {
        using var present = new Snapshot<Node>(children);
        foreach (var child in present)
            if (child.OnStage) child.Leave();
        OnStage = false;
        StructureChanged();
        if (!shown) return;
        shown = false;
        App.Pointer.Forget(this);
        Guard(static node => node.OnHide(), "Hide");
        StopRoutines();
        if (untilHide == null) return;
        foreach (var subscription in untilHide) subscription.Dispose();
        untilHide.Clear();
    }

    private void End()
    {
        Destroyed = true;
        using var present = new Snapshot<Node>(children);
        foreach (var child in present) child.End();
        children.Clear();
        if (forLife != null)
            foreach (var subscription in forLife) subscription.Dispose();
        CancelTweens();
        if (Created) Guard(static node => node.OnDestroy(), "Destroy");
        Parent = null;
    }

    // Takes the node as an argument, so that showing and hiding in a clip makes no new delegates.
    private void Guard(Action<Node> hook, string name)
    {
        try
        {
            hook(this);
        }
        catch (Exception error)
        {
            App.Log.Error($"{name} of {Path} failed", error);
        }
    }

    /// <summary>Which of the hooks that run every frame this kind of node has.</summary>
    internal (bool Frame, bool LateFrame) FrameHooks =>
        Overridden.GetOrAdd(GetType(), static type => (Overrides(type, nameof(OnFrame)), Overrides(type, nameof(OnLateFrame))));

    private static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])!.DeclaringType != typeof(Node);

    /// <summary>
    /// The children of a node; it can stand in an object initialiser: <c>Children = { new Sprite("a"), new Label("b") }</c>.
    /// </summary>
    public sealed class ChildList(Node owner, List<Node> list) : IReadOnlyList<Node>
    {
        public int Count => list.Count;

        public Node this[int index] => list[index];

        public void Add(Node child) => owner.Add(child);

        /// <summary>Adds several, so that a loop can stand in an initialiser.</summary>
        public void Add(IEnumerable<Node> more)
        {
            foreach (var child in more) owner.Add(child);
        }

        public List<Node>.Enumerator GetEnumerator() => list.GetEnumerator();

        IEnumerator<Node> IEnumerable<Node>.GetEnumerator() => list.GetEnumerator();

        System.Collections.IEnumerator System.Collections.IEnumerable.GetEnumerator() => list.GetEnumerator();
    }
}
