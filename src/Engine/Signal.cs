namespace Engine;

/// <summary>An event: handlers run in the order in which they came; a raise leaves out those that ended during it.</summary>
/// <remarks>Nodes hear it through <see cref="Node.Listen{T}"/>; everything else through <see cref="Listen"/>.</remarks>
public sealed class Signal<T>
{
    private readonly List<Subscription<T>> subscriptions = [];
    private int raising;

    public Subscription<T> Listen(Action<T> handler)
    {
        var subscription = new Subscription<T>(handler);
        Add(subscription);
        return subscription;
    }

    public void Raise(T value)
    {
        raising++;
        var count = subscriptions.Count;
        for (var i = 0; i < count; i++)
        {
            var subscription = subscriptions[i];
            if (subscription.Hears) subscription.Call(value);
        }
        if (--raising == 0) subscriptions.RemoveAll(static subscription => subscription.Ended);
    }

    internal void Add(Subscription<T> subscription)
    {
        // Screens come and go while a signal stays silent: clear out the ended ones now and then.
        if (raising == 0 && subscriptions.Count >= 16 && subscriptions.Count == subscriptions.Capacity)
            subscriptions.RemoveAll(static old => old.Ended);
        subscriptions.Add(subscription);
    }
}

/// <summary>An event without a value.</summary>
public sealed class Signal
{
    private readonly Signal<bool> inner = new();

    public Subscription Listen(Action handler) => inner.Listen(_ => handler());

    public void Raise() => inner.Raise(true);

    internal Signal<bool> Inner => inner;
}

/// <summary>One handler's hold on a signal.</summary>
public abstract class Subscription : IDisposable
{
    internal bool Ended { get; private set; }

    /// <summary>Ends it, also in the middle of a raise.</summary>
    public void Dispose()
    {
        Ended = true;
        Forget();
    }

    /// <summary>Lets go of whoever listened: a silent signal keeps ended subscriptions for a while.</summary>
    protected abstract void Forget();
}

/// <inheritdoc/>
public sealed class Subscription<T> : Subscription
{
    private Action<T>? handler;
    private Node? owner;
    private readonly bool always;

    internal Subscription(Action<T> handler, Node? owner = null, bool always = false)
    {
        this.handler = handler;
        this.owner = owner;
        this.always = always;
    }

    protected override void Forget()
    {
        handler = null;
        owner = null;
    }

    internal bool Hears => !Ended && (owner == null || always || owner.OnStage);

    internal void Call(T value)
    {
        try
        {
            handler?.Invoke(value);
        }
        catch (Exception error) when (App.Running is { } app)
        {
            app.Log.Error($"A handler{(owner == null ? "" : " of " + owner.Path)} failed", error);
        }
    }
}
