namespace Tests;

public sealed class AudioTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("sounds").FullName;

    public AudioTests() =>
        File.WriteAllText(Path.Combine(folder, "effects.txt"), "Long: sine A4 decay 2 room 0\nShort: sine A5 decay .5 room 0\n");

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void Without_a_sound_card_sounds_still_start_end_pause_and_fade_by_the_clock()
    {
        using var audio = new Audio(new SoundLibrary(folder));
        Assert.Null(audio.Play("Missing"));

        var sound = audio.Play("Long")!;
        audio.Update(1);
        Assert.Same(sound, audio.Play("Long"));
        Assert.Equal(0, sound.Time);
        audio.Update(2.5);
        Assert.True(sound.IsPlaying);

        var other = audio.Play("Short")!;
        sound.PauseWhile(other);
        audio.Update(2.9);
        Assert.Equal(1.5f, sound.Time, 3);
        audio.Update(3.1);
        Assert.False(other.IsPlaying);
        audio.Update(3.2);
        Assert.Equal(1.6f, sound.Time, 3);
        audio.Update(4);
        Assert.False(sound.IsPlaying);

        sound.Play(0.8f, loops: true);
        audio.Update(50);
        Assert.True(sound.IsPlaying);
        sound.Fade(0, 1, thenStop: true);
        audio.Update(50.5);
        Assert.Equal(0.4f, sound.Volume, 3);
        audio.Update(51);
        Assert.False(sound.IsPlaying);
    }

    [Fact]
    public void The_mixer_loops_without_a_gap_and_never_breaks_the_ceiling()
    {
        var mixer = new Mixer();
        var ramp = Pcm.Of([.. Enumerable.Range(0, 100).SelectMany(i => new[] { (short)(i * 100), (short)(i * 100) })]);
        var voice = mixer.Start(ramp, 0, 1, loops: true);
        var heard = new float[500];
        mixer.Fill(heard);
        for (int i = 0; i < 250; i++) Assert.Equal(i % 100 * 100 / 32768f, heard[2 * i], 5);

        for (int i = 0; i < 8; i++) mixer.Start(Pcm.Of([.. Enumerable.Repeat((short)32000, 4000)]), 0, 1, false);
        mixer.Fill(heard);
        Assert.InRange(heard.Max(), 0.9f, 1f);

        voice.Ending = true;
        mixer.Fill(heard);
        Assert.True(voice.Ended);
    }
}
