using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>The threads that draw pictures, first asked, first drawn.</summary>
internal sealed class PictureLoader : IDisposable
{
    public static readonly int Threads = Math.Clamp(Environment.ProcessorCount - 1, 1, 6);

    private readonly BlockingCollection<(Delivery Delivery, PictureCache? Cache)> orders = [];
    private readonly ConcurrentQueue<Delivery> done = new();
    private bool started;
    private int open;

    /// <summary>Some picture is not drawn yet.</summary>
    public bool Busy => Volatile.Read(ref open) > 0;

    public void Add(Delivery delivery, PictureCache? cache)
    {
        if (!started)
        {
            started = true;
            for (int i = 0; i < Threads; i++)
                new Thread(Work) { IsBackground = true, Name = "pictures", Priority = ThreadPriority.BelowNormal }.Start();
        }
        Interlocked.Increment(ref open);
        orders.Add((delivery, cache));
    }

    public bool TryTake([MaybeNullWhen(false)] out Delivery delivery) => done.TryDequeue(out delivery);

    public void Dispose() => orders.CompleteAdding();

    private void Work()
    {
        foreach (var (delivery, cache) in orders.GetConsumingEnumerable())
        {
            delivery.Draw(cache);
            done.Enqueue(delivery);
            if (Interlocked.Decrement(ref open) == 0) Heaps.Trim();
        }
    }
}
