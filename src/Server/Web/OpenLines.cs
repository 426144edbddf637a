namespace Server;

/// <summary>
/// Connections of which only so many may be open. Anybody can open as many as he likes, and a process that may open no more ends. So when
/// there are too many, the user of this machine who has most of them loses the older half of his: the others are not cut off.
/// </summary>
internal sealed class OpenLines(int most)
{
    private readonly List<(Caller Caller, Action Close)> lines = [];

    public void Add(Caller caller, Action close)
    {
        HashSet<(Caller Caller, Action Close)> surplus;
        lock (lines)
        {
            lines.Add((caller, close));
            if (lines.Count <= most)
                return;
            var his = lines.GroupBy(line => line.Caller.User).MaxBy(user => user.Count())!.ToArray();
            surplus = [.. his[..((his.Length + 1) / 2)]];
            lines.RemoveAll(surplus.Contains);
        }
        foreach (var line in surplus)
            line.Close();
    }

    public void Remove(Caller caller)
    {
        lock (lines)
            lines.RemoveAll(line => line.Caller == caller);
    }
}
