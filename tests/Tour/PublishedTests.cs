/*
 * Publishes the game as a self-contained folder, starts it from there on a virtual screen and
 * checks the picture that it takes of its title. The build that TourTests shares is awaited first,
 * and its path leads to the project. On systems other than Linux the test returns at once and
 * counts as passed.
 */
using System.Diagnostics;
using SkiaSharp;

namespace Tests;

public sealed class PublishedTests
{
    [Fact]
    public async Task APublishedFolderPlaysWhereThereIsNeitherTheCheckoutNorDotnet()
    {
        if (!OperatingSystem.IsLinux()) return;
        // Two builds at once would write the same files.
        var built = await TourTests.Program.Value;
        var folder = Directory.CreateTempSubdirectory("published");
        try
        {
            // The project lies two levels above the folder of the built program.
            var project = Path.Combine(Path.GetDirectoryName(built)!, "..", "..");
            await Run("dotnet", $"publish {project} --self-contained -c Release -m:1 -v q --nologo -o {folder}");
            var picture = Path.Combine(folder.FullName, "title.png");
            // On a screen of its own, where no other test presses. On a busy machine the title takes seconds to come.
            await Run("xvfb-run", $"-a {folder}/Play --size 854x480 --data {folder}/data --shot {picture} --after 10");
            using var title = SKBitmap.Decode(picture);
            Assert.True(title.Pixels.Distinct().Count() > 1000, "The picture of the title is blank.");
        }
        finally
        {
            folder.Delete(true);
        }
    }

    private static async Task Run(string program, string arguments)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        using var process = Process.Start(start)!;
        // Both streams are read while the program runs: a full pipe would block it, and the wait
        // for its exit would never end.
        Task<string> said = process.StandardOutput.ReadToEndAsync(), faults = process.StandardError.ReadToEndAsync();
        await process.WaitForExitAsync();
        Assert.True(process.ExitCode == 0, $"{Path.GetFileName(program)}: {await said}{await faults}");
    }
}
