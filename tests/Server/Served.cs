using System.Diagnostics;

namespace Tests;

/// <summary>The real program in a process of its own, without a screen.</summary>
internal sealed class Served : IDisposable
{
    public Served(params string[] arguments)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Play.dll"), .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        start.Environment.Remove("DISPLAY");
        Process = Process.Start(start)!;
    }

    public Process Process { get; }

    /// <summary>Waits for its end, and gives its exit code and what it complained of.</summary>
    public async Task<(int Code, string[] Lines)> End()
    {
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(60));
        var text = await Process.StandardError.ReadToEndAsync(patience.Token);
        await Process.WaitForExitAsync(patience.Token);
        return (Process.ExitCode, text.Split('\n', StringSplitOptions.RemoveEmptyEntries));
    }

    public void Dispose()
    {
        Process.Kill();
        Process.WaitForExit();
        Process.Dispose();
    }
}
