using System.Net;

namespace Server;

/// <summary>
/// Connections of which only so many may be open. Anybody can open as many as he likes, and a process that may open no more ends. So when
/// there are too many, the user of this machine who has most of them loses the older half of his: the others are not cut off.
/// </summary>
internal sealed class OpenLines(int most, ServerOptions options)
{
    private sealed record Line(object Key, EndPoint? There, Action Close);

    private readonly List<Line> lines = [];

    /// <param name="key">What <see cref="Remove"/> knows the connection by.</param>
    /// <param name="there">The other end.</param>
    /// <param name="here">The server's end.</param>
    /// <param name="close">Ends it.</param>
    public void Add(object key, EndPoint? there, EndPoint? here, Action close)
    {
        HashSet<Line> surplus;
        lock (lines)
        {
            lines.Add(new(key, there, close));
            if (lines.Count <= most)
                return;
            var users = options.UsersAt((IPEndPoint)here!);
            var his = lines.GroupBy(line => line.There is IPEndPoint end ? users.GetValueOrDefault(end, "") : "")
                .MaxBy(user => user.Count())!.ToArray();
            surplus = [.. his[..((his.Length + 1) / 2)]];
            lines.RemoveAll(surplus.Contains);
        }
        foreach (var line in surplus)
            line.Close();
    }

    public void Remove(object key)
    {
        lock (lines)
            lines.RemoveAll(line => line.Key == key);
    }
}
