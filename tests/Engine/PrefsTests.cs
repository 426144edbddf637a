/*
 * Checks that settings written to a temporary folder reach the disk and are read back by a later
 * App or Prefs, also after many quick changes and after a failed write.
 */
using Engine;

namespace Tests;

public sealed class PrefsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("prefs").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void TheLastOfManyQuickChangesOutlivesTheGame()
    {
        using (var first = new App(folder))
        {
            first.Prefs.Set("gone", 1);
            // The loop goes 40 times through 50 keys, so "bet0" ends at 2000 and "bet49" at 1999.
            for (var bet = 1; bet <= 2000; bet++) first.Prefs.Set($"bet{bet % 50}", bet);
            // A write that is still under way would take the deletion along.
            first.Prefs.Flush();
            first.Prefs.Delete("gone");
        }
        using var second = new App(folder);
        Assert.Equal((2000, 1999, false), (second.Prefs.GetInt("bet0"), second.Prefs.GetInt("bet49"), second.Prefs.Has("gone")));
    }

    [Fact]
    public void AFailedWriteIsToldAndMadeUpForByTheNext()
    {
        var file = Path.Combine(folder, "prefs.json");
        using var log = new Log();
        var prefs = new Prefs(file, log);
        // A directory with the file's name makes the write fail. The value must not be lost by
        // that: the write for "second" has to bring "first" along.
        Directory.CreateDirectory(file);
        prefs.Set("first", 1);
        prefs.Flush();
        Assert.StartsWith("The settings could not be kept", Assert.Single(log.Errors));

        Directory.Delete(file);
        prefs.Set("second", 2);
        prefs.Flush();
        Assert.Equal(1, new Prefs(file, log).GetInt("first"));
    }
}
