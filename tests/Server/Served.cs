using System.Diagnostics;

namespace Tests;

/// <summary>The real program in a process of its own.</summary>
internal sealed class Served : IDisposable
{
    /// <summary>Starts it without a screen.</summary>
    public Served(params string[] arguments)
        : this(environment => environment.Remove("DISPLAY"), arguments) { }

    public Served(Action<IDictionary<string, string?>> surround, params string[] arguments)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Play.dll"), .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        surround(start.Environment);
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
