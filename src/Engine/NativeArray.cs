using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Room for pixels or samples outside the collector's heap.</summary>
/// <remarks>They pass through by the hundred megabytes, and it would keep the room.</remarks>
internal sealed unsafe class NativeArray<T>(int length) : IDisposable where T : unmanaged
{
    private void* memory = NativeMemory.AllocZeroed((nuint)length, (nuint)sizeof(T));

    /// <summary>All zero at first; empty once it is given back.</summary>
    public Span<T> Span => new(memory, memory == null ? 0 : length);

    public void Dispose()
    {
        NativeMemory.Free(memory);
        memory = null;
    }
}
