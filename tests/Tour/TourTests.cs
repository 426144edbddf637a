using System.Diagnostics;
using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Tests.TourFirst", "Tests")]

namespace Tests;

/// <summary>The real program, in real time, on a screen of its own and with a new data folder.</summary>
public sealed class TourTests
{
    /// <summary>The very program that ./play opens: it is compiled in another way than the tests.</summary>
    internal static readonly Lazy<Task<string>> Program = new(Build);

    [Fact]
    public async Task AStrangerGetsFromTheTitleIntoEveryMachineAndToEveryTable()
    {
        // The screen and the presses come from the X server's tools; ./test brings both.
        if (!OperatingSystem.IsLinux()) return;
        var machines = SlotCatalogue.Machines.Select(entry => entry.Id).ToArray();
        var program = await Program.Value;
        await Task.WhenAll(machines.Chunk(8).Append([.. Tourist.Tables.Keys, .. Tourist.Pages.Keys]).Select(places => Tour(program, places)));
    }

    private static async Task<string> Build()
    {
        string[] arguments = [Path.Combine(new Content().Root, "..", ".ci", "built"), "src/Play", "Play"];
        using var build = Process.Start(new ProcessStartInfo("bash", arguments) { RedirectStandardOutput = true })!;
        return await build.StandardOutput.ReadLineAsync() ?? throw new InvalidOperationException("./play cannot build the program.");
    }

    private static async Task Tour(string program, string[] places)
    {
        var data = Directory.CreateTempSubdirectory("tour");
        string[] arguments = [program, "--size", "854x480", "--data", data.FullName];
        using var process = Process.Start(new ProcessStartInfo("dotnet", arguments)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment =
            {
                ["DOTNET_STARTUP_HOOKS"] = typeof(StartupHook).Assembly.Location,
                [StartupHook.Places] = string.Join(' ', places),
            },
        })!;
        try
        {
            using var patience = new CancellationTokenSource(TimeSpan.FromMinutes(8));
            var complaints = process.StandardError.ReadToEndAsync(patience.Token);
            string seen = await process.StandardOutput.ReadToEndAsync(patience.Token), faults = await complaints;
            await process.WaitForExitAsync(patience.Token);
            Assert.True(faults.Length == 0, faults);
            Assert.Equal(["title", "lobby", .. places], seen.Split('\n', StringSplitOptions.RemoveEmptyEntries));
            Assert.Equal(0, process.ExitCode);
        }
        finally
        {
            process.Kill();
            data.Delete(true);
        }
    }
}

/// <summary>The tour takes longest and mostly waits, so all other tests run beside it.</summary>
public sealed class TourFirst : ITestCollectionOrderer
{
    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections) =>
        testCollections.OrderBy(collection => !collection.DisplayName.EndsWith(nameof(TourTests)));
}
