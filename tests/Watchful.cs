using System.Collections.Concurrent;
using System.IO.Enumeration;
using System.Reflection;
using System.Runtime.CompilerServices;
using Xunit.Sdk;

[assembly: Tests.Watchful]

namespace Tests;

/// <summary>
/// Stands over every test and fails it for what a game passes over quietly: a sound, picture, figure, clip or text that isn't there,
/// and an assertion or any other code of the test that failed inside a routine or a handler.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class WatchfulAttribute : BeforeAfterTestAttribute
{
    private static readonly AsyncLocal<Watch?> Running = new();
    private static readonly ConditionalWeakTable<Log, Watch> Owners = [];

    private static Watch Current => Running.Value ??= new Watch([], []);

    /// <summary>Lets the running test ask for something that isn't there: "sound Nothing", with * for any letters.</summary>
    public static void Allow(params string[] holes) => Current.Allowed.AddRange(holes);

    /// <summary>What would fail the running test if it ended now.</summary>
    public static List<string> Findings()
    {
        var (logs, allowed) = Current;
        var holes = logs.SelectMany(log => log.Holes)
            .Where(hole => !allowed.Exists(pattern => FileSystemName.MatchesSimpleExpression(pattern, $"{hole.Kind} {hole.Name}", false)));
        var failures = logs.SelectMany(log => log.Errors).Where(error => error.Contains(typeof(XunitException).Namespace!)
            || error.Contains($" at {nameof(Tests)}.") && !error.Contains(nameof(DeliberateFault)));
        return [.. holes.Select(hole => hole.ToString()), .. failures];
    }

    public override void Before(MethodInfo methodUnderTest)
    {
        var watch = Current;
        Log.Watcher.Value = Adopt;
        // The test's class has been constructed already and may have begun a game; or an earlier test has left its own running.
        if (App.Running is { } app) Adopt(app.Log);

        void Adopt(Log log)
        {
            if (Owners.TryAdd(log, watch)) watch.Logs.Add(log);
        }
    }

    public override void After(MethodInfo methodUnderTest)
    {
        if (Findings() is { Count: > 0 } findings) Assert.Fail(string.Join('\n', findings));
    }

    private sealed record Watch(ConcurrentBag<Log> Logs, List<string> Allowed);
}
