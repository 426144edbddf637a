using System.Collections.Concurrent;

namespace Server;

/// <summary>Tickets, codes and proofs: things in memory that are good for a short while.</summary>
internal sealed class Expiring<T>(TimeProvider time, TimeSpan life) where T : class
{
    private readonly ConcurrentDictionary<string, (T Value, DateTimeOffset Until)> entries = new();

    /// <summary>Keeps a thing under a key that nobody can guess, and tells the key.</summary>
    public string Add(T value)
    {
        var key = SecretStore.NewSecret();
        Put(key, value);
        return key;
    }

    public void Put(string key, T value)
    {
        var now = time.GetUtcNow();
        foreach (var entry in entries)
            if (entry.Value.Until <= now)
                entries.TryRemove(entry);
        entries[key] = (value, now + life);
    }

    public T? Find(string key) => entries.TryGetValue(key, out var entry) && entry.Until > time.GetUtcNow() ? entry.Value : null;

    /// <summary>Uses a thing up; of several who ask at once only one gets it.</summary>
    public T? Take(string key) => entries.TryRemove(key, out var entry) && entry.Until > time.GetUtcNow() ? entry.Value : null;
}
