using System.Buffers;

namespace Engine;

/// <summary>What a list holds now, to go through while the list may change. Unlike a new array it leaves no garbage.</summary>
internal readonly ref struct Snapshot<T>
{
    private readonly T[] lent;
    private readonly int count;

    public Snapshot(List<T> list)
    {
        lent = ArrayPool<T>.Shared.Rent(count = list.Count);
        list.CopyTo(lent);
    }

    public Span<T>.Enumerator GetEnumerator() => lent.AsSpan(0, count).GetEnumerator();

    public void Dispose() => ArrayPool<T>.Shared.Return(lent, clearArray: true);
}
