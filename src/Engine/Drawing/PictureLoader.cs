using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>The threads that draw pictures, first asked, first drawn.</summary>
internal sealed class PictureLoader : IDisposable
{
    public static readonly int Threads = Math.Clamp(Environment.ProcessorCount - 1, 1, 6);

    // Bytes. Pictures are drawn much faster than they are sent to the card, and would fill the memory on their way.
    private const long MostHeld = 16 << 20;

    private readonly object room = new();
    private readonly BlockingCollection<(Delivery Delivery, PictureCache? Cache)> orders = [];
    private readonly ConcurrentQueue<Delivery> done = new();
    private bool started;
    private int open;
    private long held;

    /// <summary>Some picture is not drawn yet, and does not wait for room.</summary>
    public bool Busy => Volatile.Read(ref open) > 0 && Volatile.Read(ref held) < MostHeld;

    public void Add(Delivery delivery, PictureCache? cache)
    {
        if (!started)
        {
            started = true;
            for (var i = 0; i < Threads; i++)
                new Thread(Work) { IsBackground = true, Name = "pictures", Priority = ThreadPriority.BelowNormal }.Start();
        }
        Interlocked.Increment(ref open);
        orders.Add((delivery, cache));
    }

    public bool TryTake([MaybeNullWhen(false)] out Delivery delivery) => done.TryDequeue(out delivery);

    /// <summary>Gives the pixels of a taken picture back, which makes room for the next.</summary>
    public void Release(Delivery delivery)
    {
        Hold(-delivery.Bytes);
        delivery.Release();
    }

    public void Dispose()
    {
        orders.CompleteAdding();
        lock (room) Monitor.PulseAll(room);
    }

    private void Hold(long bytes)
    {
        lock (room)
        {
            if ((held += bytes) < MostHeld) Monitor.PulseAll(room);
        }
    }

    private void Work()
    {
        foreach (var (delivery, cache) in orders.GetConsumingEnumerable())
        {
            lock (room)
            {
                while (held >= MostHeld && !orders.IsAddingCompleted) Monitor.Wait(room);
            }
            delivery.Draw(cache);
            Hold(delivery.Bytes);
            done.Enqueue(delivery);
            Interlocked.Decrement(ref open);
        }
    }
}
