namespace Client;

/// <summary>Keeps things that are not in use for the next time. It makes none itself.</summary>
public sealed class ObjectPool<T>
    where T : class
{
    private readonly Stack<T> stack = new();

    /// <summary>The one that was released last, or none.</summary>
    public T? GetObject() => stack.TryPop(out var free) ? free : null;

    /// <summary>Takes one back; released twice, it is kept once.</summary>
    public void ReleaseObject(T go)
    {
        if (!stack.Contains(go)) stack.Push(go);
    }

    public int GetObjectCount() => stack.Count;

    public void Reset() => stack.Clear();
}
