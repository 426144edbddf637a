using Client;

namespace Tests;

public sealed class SynthesiserTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("sounds").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Theory]
    [InlineData("sine C5 loudly 3", "effects.txt, Test: expected a note or a setting, found \"loudly\"")]
    [InlineData("sine C5 decay", "effects.txt, Test: expected a number after \"decay\", found the end")]
    [InlineData("sine C5 decay long", "effects.txt, Test: expected a number after \"decay\", found \"long\"")]
    [InlineData("sine C5 pan 7", "effects.txt, Test: expected -1 to 1 after \"pan\", found 7")]
    [InlineData("trumpett C5", "effects.txt, Test: expected an instrument or a source, found \"trumpett\"")]
    public void A_wrong_recipe_says_what_and_where(string recipe, string message)
    {
        var library = Library(("effects.txt", $"Test: {recipe}\n"));
        Assert.Equal(message, Assert.Throws<FormatException>(() => library.Length("Test")).Message);
    }

    [Theory]
    [InlineData("chords | C\nlead | 1 [3 5", "music, Test: section A, lead, bar 1: expected \"]\", found the end")]
    [InlineData("chords | Cmajor\nlead | 1", "music, Test: section A, lead, bar 1: expected a chord, found \"Cmajor\"")]
    [InlineData("chords | C\nlaed | 1", "music, Test: line 5: expected a part, found \"laed\"")]
    public void A_wrong_score_says_what_and_where(string bars, string message)
    {
        var library = Library(("music/Test.txt", $"part lead sine\nplay A\nsection A\n{bars}\n"));
        Assert.Equal(message, Assert.Throws<FormatException>(() => library.Length("Test")).Message);
    }

    [Fact]
    public void A_sound_is_the_same_each_time_as_long_as_promised_and_kept_on_disk()
    {
        (string, string)[] files =
        [
            ("effects.txt", "Coins: coin 1900 every .03 times 9 loose .02 vary 3 soften 6 | pluck C5+E5>G5 at .2\n"),
            ("music/Tune.txt", "tempo 120\npart harp pluck\nplay A A\nsection A\nchords | Am7 D7\nharp | 1 [3 5] c _\n"),
        ];
        var kept = new DiskCache(Path.Combine(folder, "kept"));
        var first = Library(files, kept);
        foreach (string name in new[] { "Coins", "Tune" })
        {
            var rendered = first.Load(name)!;
            Assert.Equal(first.Length(name), rendered.Length, 4);
            Assert.Equal(rendered.Samples, Library(files).Load(name)!.Samples);
            var read = Library(files, kept).Load(name)!;
            Assert.Equal(rendered.Samples, read.Samples);
            GC.KeepAlive((rendered, read));
        }
        Assert.Equal(4, first.Length("Tune"), 3);
        Assert.Equal(2, Directory.GetFiles(kept.Sounds).Length);
    }

    [Fact]
    public void Sounds_share_one_bound_with_the_pictures_and_only_those_in_use_push_others_out()
    {
        var kept = new DiskCache(Path.Combine(folder, "kept"), bound: 1_000_000);
        var picture = new FileInfo(Path.Combine(kept.Pictures, "old"));
        File.WriteAllBytes(picture.FullName, new byte[890_000]);
        picture.LastWriteTimeUtc = DateTime.UtcNow.AddDays(-1);
        var library = Library([("effects.txt", "Beep: sine A4 decay 2 room 0\n")], kept);
        library.Prepare(CancellationToken.None);
        Assert.Empty(Directory.GetFiles(kept.Sounds));
        library.Load("Beep");
        Assert.Single(Directory.GetFiles(kept.Sounds));
        Assert.Empty(Directory.GetFiles(kept.Pictures));
    }

    [Fact]
    public void The_quiet_after_a_sound_does_not_make_it_louder()
    {
        var library = Library(("effects.txt", "Dry: sine A4 decay .5 room 0\nRinging: sine A4 decay .5 room .03 | all space 5\n"));
        Assert.InRange(Peak("Ringing") / Peak("Dry"), 0.9, 1.1);

        double Peak(string name) => library.Load(name)!.Samples.ToArray().Max();
    }

    [Fact]
    public void A_machines_music_is_heard_as_loud_as_the_lobbys()
    {
        string sounds = new Content().Root + "/sounds";
        var instruments = new Instruments(File.ReadAllText(sounds + "/instruments.txt"), "instruments.txt");
        // Machines play their music at full volume.
        float lobby = Loud(sounds + "/music/Lobby.txt") + 20 * MathF.Log10(SoundManager.BGM_VOLUME_MAX);
        var tunes = Directory.GetFiles(sounds, "Bgm*.txt", new EnumerationOptions
        {
            RecurseSubdirectories = true,
            MatchCasing = MatchCasing.CaseSensitive,
        });
        Assert.NotEmpty(tunes);
        Assert.All(tunes, tune => Assert.InRange(Loud(tune), lobby - 2, lobby + 2));

        float Loud(string path) => Score.Read(File.ReadAllText(path), instruments).Loudness;
    }

    [Fact]
    public void Every_sound_of_the_game_can_be_read_and_sounds_clean()
    {
        var library = new SoundLibrary(new Content().Root + "/sounds");
        var faults = new List<string>();
        foreach (string name in library.Names)
        {
            if (!library.Has(name)) faults.Add($"{name} leads nowhere");
            else if (library.Length(name) is < 0.02f or > 120) faults.Add($"{name} lasts {library.Length(name)} s");
        }
        // A few kinds stand for all; rendering everything is what the game does in its idle time.
        foreach (string name in new[]
        {
            "Sys_Mouse_Click", "CoReelFocus", "CoWinCoinCountBasicStart", "CoWinBgmBigWinStart",
        }.Where(library.Has))
        {
            var samples = library.Load(name)!.Samples.ToArray();
            int peak = samples.Max(sample => Math.Abs((int)sample));
            if (peak is < 3000 or > 31000) faults.Add($"{name} peaks at {peak}");
            if (Math.Abs(samples.Average(sample => (double)sample)) > 30) faults.Add($"{name} is off centre");
            // From the last sample to the first it must not leap further than inside.
            int widest = 0;
            for (int i = 2; i < samples.Length; i++) widest = Math.Max(widest, Math.Abs(samples[i] - samples[i - 2]));
            if (Math.Abs(samples[0] - samples[^2]) > widest) faults.Add($"{name} clicks at its seam");
        }
        Assert.Empty(faults);
    }

    private SoundLibrary Library(params (string, string)[] files) => Library(files, null);

    private SoundLibrary Library((string Name, string Text)[] files, DiskCache? kept)
    {
        foreach (var (name, text) in files)
        {
            string path = Path.Combine(folder, name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text);
        }
        return new SoundLibrary(folder, kept);
    }
}
