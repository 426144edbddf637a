using System.Runtime.InteropServices;

namespace Play;

/// <summary>Hears Ctrl+C and the system's wish to end. The server's host would swallow them, and nothing would end.</summary>
internal sealed class Interruption(Action end) : IDisposable
{
    private readonly PosixSignalRegistration[] heard =
    [
        .. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM }.Select(kind => PosixSignalRegistration.Create(kind, signal =>
        {
            signal.Cancel = true;
            end();
        })),
    ];

    public void Dispose()
    {
        foreach (var registration in heard) registration.Dispose();
    }
}
