using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>The threads that draw pictures, first asked, first drawn.</summary>
internal sealed class PictureLoader : IDisposable
{
    private readonly BlockingCollection<(Delivery Delivery, string? Cache)> orders = [];
    private readonly ConcurrentQueue<Delivery> done = new();
    private bool started;

    public void Add(Delivery delivery, string? cache)
    {
        if (!started)
        {
            started = true;
            for (int i = Math.Clamp(Environment.ProcessorCount - 1, 1, 4); i > 0; i--) new Thread(Work) { IsBackground = true, Name = "pictures", Priority = ThreadPriority.BelowNormal }.Start();
        }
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
        }
    }
}
