/*
 * Tests how text recipes become sounds: reading effects.txt and music files, rendering, packing,
 * and keeping the results on disk. Library writes the given texts into a temporary folder and
 * builds a SoundLibrary on it, with a DiskCache where the test needs one; several libraries over
 * one folder show what outlives the one that rendered it. Samples unpacks a sound into left and
 * right values in turn, to be compared or measured. The two tests on the game's own sounds read
 * the Content folder instead and hold them to limits of loudness, length and shape.
 */
using System.IO.Enumeration;
using System.Numerics;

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
    public void AWrongRecipeSaysWhatAndWhere(string recipe, string message)
    {
        // Building the library must accept the faulty text: it stands outside Throws, and only
        // asking for the length may fail.
        var library = Library(("effects.txt", $"Test: {recipe}\n"));
        Assert.Equal(message, Assert.Throws<FormatException>(() => library.Length("Test")).Message);
    }

    [Theory]
    [InlineData("chords | C\nlead | 1 [3 5", "music, Test: section A, lead, bar 1: expected \"]\", found the end")]
    [InlineData("chords | Cmajor\nlead | 1", "music, Test: section A, lead, bar 1: expected a chord, found \"Cmajor\"")]
    [InlineData("chords | C\nlaed | 1", "music, Test: line 5: expected a part, found \"laed\"")]
    public void AWrongScoreSaysWhatAndWhere(string bars, string message)
    {
        var library = Library(("music/Test.txt", $"part lead sine\nplay A\nsection A\n{bars}\n"));
        Assert.Equal(message, Assert.Throws<FormatException>(() => library.Length("Test")).Message);
    }

    [Fact]
    public void ASoundIsTheSameEachTimeAsLongAsPromisedAndKeptOnDisk()
    {
        (string, string)[] files =
        [
            ("effects.txt", "Coins: coin 1900 every .03 times 9 loose .02 vary 3 soften 6 | pluck C5+E5>G5 at .2\n"),
            ("music/Tune.txt", "tempo 120\npart harp pluck\nplay A A\nsection A\nchords | Am7 D7\nharp | 1 [3 5] c _\n"),
        ];
        var kept = new DiskCache(Path.Combine(folder, "kept"));
        var first = Library(files, kept);
        foreach (var name in new[] { "Coins", "Tune" })
        {
            var rendered = first.Load(name)!;
            Assert.Equal(first.Length(name), rendered.Length, 4);
            Assert.Equal(Samples(rendered), Samples(Library(files).Load(name)!));
            Assert.Equal(Samples(rendered), Samples(Library(files, kept).Load(name)!));
        }
        // One bar of four beats is played twice at 120 a minute: 8 beats of 0.5 s make 4 s.
        Assert.Equal(4, first.Length("Tune"), 3);
        Assert.Equal(2, Directory.GetFiles(kept.Sounds).Length);
    }

    [Fact]
    public void OutdatedAndDamagedFilesAreReplaced()
    {
        (string, string)[] files = [("effects.txt", "Hiss: noise decay 1\n")];
        var kept = new DiskCache(Path.Combine(folder, "kept"));
        var outdated = Path.Combine(kept.Sounds, "Hiss-0123456789abcdef.wav");
        File.WriteAllText(outdated, "RIFF");
        File.SetLastWriteTimeUtc(outdated, DateTime.UtcNow.AddHours(-1));
        // Prepare must both render Hiss and remove the file that has the same sound but another
        // ending in its name, or two would be left.
        Library(files, kept).Prepare(CancellationToken.None);
        var path = Assert.Single(Directory.GetFiles(kept.Sounds));
        var whole = File.ReadAllBytes(path);
        // Empty, one byte short, cut at 100, reversed, and zeros of full length: each time a new
        // library has to notice and write the same bytes again.
        foreach (var damaged in new[] { [], whole[..^1], whole[..100], [.. whole.Reverse()], new byte[whole.Length] })
        {
            File.WriteAllBytes(path, damaged);
            Library(files, kept).Load("Hiss");
            Assert.Equal(whole, File.ReadAllBytes(path));
        }

        // Damage inside a block is not noticed, and must not throw on the sound card's thread.
        foreach (var noise in new[] { [], new byte[900], whole[3..900] }) RiceCode.Read(noise, new int[1024]);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1024)]
    [InlineData(9001)]
    public void APackedSoundComesBackWithinAFaintHissWhereverItIsEntered(int frames)
    {
        // The hardest for it: silence, then a tone as loud as can be, then loud noise.
        var chance = new Chance(1);
        var sound = new Vector2[frames];
        // With 1024 frames, 256 are silent, the tone runs to frame 511 and noise fills the rest;
        // with one frame there is only noise.
        for (var i = frames / 4; i < frames; i++)
            sound[i] = i < frames / 2 ? new(MathF.Sin(i * 0.05f)) : new(chance.Next(), chance.Next() / 2);
        var bytes = new MemoryStream();
        PackedSound.Write(bytes, frames, sound);
        var packed = PackedSound.Open(bytes)!;

        var samples = Samples(packed);
        Assert.Equal(2 * frames, samples.Length);
        Assert.InRange(samples.Select((sample, i) => Math.Abs(sample - sound[i / 2][i % 2] * short.MaxValue)).Max(), 0, 16);
        // Entering at the first, the last or a middle frame has to give the left value that
        // reading from the start gave there.
        foreach (var frame in new[] { 0, frames - 1, frames / 3 }) Assert.Equal(samples[2 * frame], packed.From(frame)[0]);
    }

    [Fact]
    public void ALongLoopHasNoSeamsAndIsRenderedWithLittleGarbage()
    {
        // Equal notes that ring into each other: every second sounds as the one in the middle, also the first.
        var instruments = new Instruments("", "");
        var song = EffectRecipe.Read("saw A3 decay 4 room .5 every 1 times 30 | all space 3 loop 30", instruments);
        var path = Path.Combine(folder, "loop");
        // The counter only grows, so garbage already collected counts too; the recipe is read
        // before it starts. The limit is 2 MiB.
        var before = GC.GetAllocatedBytesForCurrentThread();
        SoundFile.Write(path, song);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 2 << 20);

        var seconds = Samples(SoundFile.Read(path)!).Chunk(2 * Pcm.Rate).ToArray();
        // Second 16 has the tails of earlier notes in it. The first can only match if the tails of
        // the last notes are carried round to the beginning.
        Assert.All(seconds, second => Assert.InRange(second.Zip(seconds[16], (one, other) => Math.Abs(one - other)).Max(), 0, 40));
    }

    [Fact]
    public void SoundsShareOneBoundWithThePicturesAndOnlyThoseInUsePushOthersOut()
    {
        var kept = new DiskCache(Path.Combine(folder, "kept"), bound: 1_000_000);
        var picture = new FileInfo(Path.Combine(kept.Pictures, "old"));
        File.WriteAllBytes(picture.FullName, new byte[890_000]);
        picture.LastWriteTimeUtc = DateTime.UtcNow.AddDays(-1);
        var library = Library([("effects.txt", "Hiss: noise decay 4 room 0\n")], kept);
        // Nobody has asked for Hiss yet, so Prepare must leave it out rather than push the picture
        // away; Load may do so.
        library.Prepare(CancellationToken.None);
        Assert.Empty(Directory.GetFiles(kept.Sounds));
        library.Load("Hiss");
        Assert.Single(Directory.GetFiles(kept.Sounds));
        Assert.Empty(Directory.GetFiles(kept.Pictures));
    }

    [Fact]
    public async Task WhoeverWaitsForASoundComesBeforeThoseThatNobodyHasAskedFor()
    {
        var kept = new DiskCache(Path.Combine(folder, "kept"));
        var others = string.Concat(Enumerable.Range(10, 20).Select(i => $"Tap{i}: noise decay .0{i} room 0\n"));
        var library = Library([("effects.txt", $"{others}Long: saw A3 decay 4 room .5 every 1 times 30 | all space 3 loop 30\n")], kept);
        using var stop = new CancellationTokenSource();
        var ahead = LongWork.Run(() => library.Prepare(stop.Token));
        Assert.True(SpinWait.SpinUntil(() => Finished() > 0, 20_000));
        library.Load("Long");
        // Long and the sound finished before it make two; had Long waited behind all twenty taps,
        // there would be 21.
        Assert.InRange(Finished(), 2, 19);
        stop.Cancel();
        // Prepare has to return quietly when cancelled, or this would throw. Waiting also keeps it
        // from writing into the folder that Dispose deletes.
        await ahead;

        int Finished() => Directory.GetFiles(kept.Sounds).Length;
    }

    [Fact]
    public void TheQuietAfterASoundDoesNotMakeItLouder()
    {
        var library = Library(("effects.txt", "Dry: sine A4 decay .5 room 0\nRinging: sine A4 decay .5 room .03 | all space 5\n"));
        // Ringing has nearly the same tone and then a long, almost silent tail. If that counted in
        // its loudness, it would be raised above Dry.
        Assert.InRange(Peak("Ringing") / Peak("Dry"), 0.9, 1.1);

        double Peak(string name) => Samples(library.Load(name)!).Max();
    }

    [Theory]
    [InlineData("*/Bgm*", -7, -7)]
    [InlineData("BGM_MidCourse_*", -3, -1)] // is played at 0.55
    [InlineData("CoWinBgm*Start", -3, -2)]
    [InlineData("CoWinEffect*Win*", -7, -4)]
    [InlineData("*EffectReelStop", -4, -4)]
    [InlineData("*ScatterWaiting?", -5, -1)]
    [InlineData("Card_*", -8, -6)]
    public void EachKindOfSoundKeepsToItsLoudness(string names, float softest, float loudest)
    {
        var library = new SoundLibrary(new Content().Root + "/sounds");
        var kind = library.Names.Where(name => FileSystemName.MatchesSimpleExpression(names, name, ignoreCase: false)).ToList();
        // Assert.All passes on an empty list, so a pattern that matches nothing would go unseen.
        Assert.NotEmpty(kind);
        Assert.All(kind, name => Assert.InRange(library.Song(name)!.Loudness, softest, loudest));
    }

    [Fact]
    public void EverySoundOfTheGameCanBeReadAndSoundsClean()
    {
        var library = new SoundLibrary(new Content().Root + "/sounds");
        var faults = new List<string>();
        foreach (var name in library.Names)
        {
            if (!library.Has(name)) faults.Add($"{name} leads nowhere");
            else if (library.Length(name) is < 0.02f or > 120) faults.Add($"{name} lasts {library.Length(name)} s");
            // Strokes that grow by a decibel each begin below all that is heard.
            else if (library.Song(name)?.Notes.Max(note => Growth(note.Tone)) is > 16) faults.Add($"{name} begins below all that is heard");
        }
        // A few kinds stand for all; rendering everything is what the game does in its idle time.
        foreach (var name in new[]
        {
            "Sys_Mouse_Click", "CoReelFocus", "CoWinCoinCountBasicStart", "CoWinBgmBigWinStart",
        }.Where(library.Has))
        {
            var samples = Samples(library.Load(name)!);
            // Widened to int first, as Math.Abs throws on the lowest short, -32768.
            var peak = samples.Max(sample => Math.Abs((int)sample));
            if (peak is < 3000 or > 31000) faults.Add($"{name} peaks at {peak}");
            if (Math.Abs(samples.Average(sample => (double)sample)) > 30) faults.Add($"{name} is off centre");
            // From the last sample to the first it must not leap further than inside.
            var widest = 0;
            // Left and right alternate, so the value two places back is the same side one frame
            // earlier.
            for (var i = 2; i < samples.Length; i++) widest = Math.Max(widest, Math.Abs(samples[i] - samples[i - 2]));
            if (Math.Abs(samples[0] - samples[^2]) > widest) faults.Add($"{name} clicks at its seam");
        }
        Assert.Empty(faults);

        // Between n strokes lie n - 1 steps: 20 strokes at 1 dB give 19, which is over the limit
        // of 16.
        static float Growth(Tone tone) => tone[ToneSetting.Fall] * (tone[ToneSetting.Times] - 1);
    }

    /// <summary>
    /// From gives a run of values that may stop short of the end, so reading goes on at the frame
    /// after those already taken. The loop ends only if the runs keep bringing values.
    /// </summary>
    private static short[] Samples(Pcm sound)
    {
        List<short> samples = [];
        while (samples.Count < 2 * sound.Frames) samples.AddRange(sound.From(samples.Count / 2));
        return [.. samples];
    }

    private SoundLibrary Library(params (string, string)[] files) => Library(files, null);

    /// <summary>
    /// Names may hold a folder, as in music/Test.txt, so it is made first. Files that are there
    /// already are written over, which lets a test call this repeatedly.
    /// </summary>
    private SoundLibrary Library((string Name, string Text)[] files, DiskCache? kept)
    {
        foreach (var (name, text) in files)
        {
            var path = Path.Combine(folder, name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text);
        }
        return new SoundLibrary(folder, kept);
    }
}
