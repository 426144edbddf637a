/*
 * Checks the words and options of film scripts, and one whole film played in a separate dotnet
 * process. Word.Read and FilmOptions.Read take the text apart and throw a UsageError for a
 * mistake, whose message shows a right form. The film is judged from outside, by its error stream,
 * its exit code and the pictures in a temporary folder.
 */
using System.Diagnostics;
using Work;
using Work.Films;

namespace Tests;

public sealed class FilmTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("films").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void EveryWordHasANameOfItsOwnAndItsExamplesCanBeRead()
    {
        Assert.Distinct(Word.All.Select(word => word.Name));
        // Examples are split at spaces and freed of their quotes; a word that cannot be read
        // throws and so fails the test.
        foreach (var example in Word.All.SelectMany(word => word.Help.Example.Split(' ', StringSplitOptions.RemoveEmptyEntries)))
            Word.Read(example.Trim('\''));
    }

    [Theory]
    [InlineData("dance", "no word \"dance\"")]
    [InlineData("run", "run:SECONDS")]
    [InlineData("run:long", "a number")]
    [InlineData("back:2", "back is written")]
    [InlineData("key:Any", "Escape")]
    public void AMistakeInAScriptIsToldBeforeAnythingIsPlayed(string word, string told) =>
        Assert.Contains(told, Assert.Throws<UsageError>(() => Word.Read(word)).Message);

    [Theory]
    [InlineData("--size", "10", "1136 to 1386")]
    [InlineData("--size", "wide", "2276x1280")]
    [InlineData("--date", "soon", "2026-03-01")]
    public void AWrongValueOfAnOptionIsToldWithARightOne(string option, string value, string told) =>
        Assert.Contains(told, Assert.Throws<UsageError>(() => FilmOptions.Read([option, value])).Message);

    // A process of its own: a process has one window at a time.
    [Fact]
    public async Task AFilmTypesPressesAndSavesAndFailsAtACoveredButtonNamingWhatLiesOnIt()
    {
        // The popup stays open and covers btn_shop. By then "keep" has saved a-1.png; the failed
        // press saves a-failed.png and ends the film with 1, so "shot:never" leaves no picture.
        var script = "lobby popup:pop_coupon press:pop_coupon/TextInput type:HELLO seen:HELLO:1 keep press:btn_shop shot:never";
        string[] arguments = [typeof(FilmCommand).Assembly.Location, "film", "--out", Path.Combine(folder, "a"), .. script.Split(' ')];
        using var film = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardError = true })!;
        // The stream is read to its end before the wait: a full pipe would block the film, and the
        // wait would not end.
        var told = await film.StandardError.ReadToEndAsync();
        await film.WaitForExitAsync();
        Assert.Matches("btn_shop is covered by .*pop_coupon", told);
        Assert.Equal(1, film.ExitCode);
        Assert.Equal(["a-1.png", "a-failed.png"], Directory.GetFiles(folder).Select(Path.GetFileName).Order());
    }
}
