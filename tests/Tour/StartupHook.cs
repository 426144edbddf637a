using System.Runtime.Loader;
using Tests;
using Work.Films;

/// <summary>The runtime calls it before the program's own first line, when DOTNET_STARTUP_HOOKS names the tests' assembly.</summary>
internal static class StartupHook
{
    /// <summary>The variable of the environment that lists the places to visit.</summary>
    public const string Places = "TOUR";

    public static void Initialize()
    {
        // The program does not know the workshop, which lies beside the tests.
        var tests = Path.GetDirectoryName(typeof(StartupHook).Assembly.Location)!;
        AssemblyLoadContext.Default.Resolving += (context, name) =>
            Path.Combine(tests, name.Name + ".dll") is var file && File.Exists(file)
                ? context.LoadFromAssemblyPath(file)
                : null;
        Accompany();
    }

    // A method of its own: it is compiled only once the workshop can be found.
    private static void Accompany()
    {
        VirtualScreen.Open(854, 480);
        App.Watcher.Value = app => app.Post(() => app.Tools.Add(new Tourist(Environment.GetEnvironmentVariable(Places)!.Split(' '))));
    }
}
