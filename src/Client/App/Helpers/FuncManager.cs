namespace Client;

/// <summary>A chain of actions in which each one, when it is done, asks for the next.</summary>
public sealed class FuncManager
{
    private readonly List<Action?> list = [];

    public void Add(Action? func) => list.Add(func);

    public void Insert(int index, Action? func) => list.Insert(index, func);

    public void Start() => Next();

    /// <summary>Takes the first action out and runs it; an empty entry only goes away.</summary>
    public void Next()
    {
        if (list.Count == 0) return;
        var func = list[0];
        list.RemoveAt(0);
        func?.Invoke();
    }

    /// <summary>Drops all actions that wait.</summary>
    public void Remove() => list.Clear();

    public int GetLength() => list.Count;
}
