using SDL;

namespace Tests;

public sealed class AudioTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("sounds").FullName;

    public AudioTests() =>
        File.WriteAllText(Path.Combine(folder, "effects.txt"), "Long: sine A4 decay 2 room 0\nShort: sine A5 decay .5 room 0\n");

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void WithoutASoundCardSoundsStillStartEndPauseAndFadeByTheClock()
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
    public void TakesTakeTurnsAndALateTuneBeginsAtItsBeginning()
    {
        var recipes = "Tap: wood 500 decay .05 room 0 | all takes 3\nTune: saw A3 decay 3 room 0\n";
        File.WriteAllText(Path.Combine(folder, "effects.txt"), recipes);
        using var audio = new Audio(new SoundLibrary(folder));
        var tune = audio.Play("Tune", loops: true)!;
        var card = new Card();
        audio.Open(card);
        audio.Update(5.5);
        // Nothing is rendered for nobody.
        Assert.Equal((false, false), (audio.IsOpen, audio.IsLoading));
        card.Arrival.SetResult();
        Load();
        Assert.Equal(0, tune.Time);
        audio.Update(7);
        Assert.Equal(1.5f, tune.Time, 3);
        tune.Stop();
        card.Hear();

        var tap = audio.Find("Tap")!;
        Assert.InRange(tap.Length, 0.05f, 0.12f);
        string[] heard = [.. Enumerable.Range(0, 4).Select(_ =>
        {
            tap.Play();
            Load();
            return card.Hear();
        })];
        Assert.Equal(3, heard.Distinct().Count());
        Assert.Equal(heard[0], heard[3]);

        void Load()
        {
            for (var step = 0; step < 2; step++)
            {
                Assert.True(SpinWait.SpinUntil(() => audio.IsOpen && !audio.IsLoading, 20_000));
                audio.Update(audio.Now);
            }
        }
    }

    [Fact]
    public void TheMixerLoopsWithoutAGapAndNeverBreaksTheCeiling()
    {
        var mixer = new Mixer();
        var ramp = Pcm.Of([.. Enumerable.Range(0, 100).SelectMany(i => new[] { (short)(i * 100), (short)(i * 100) })]);
        var voice = mixer.Start(ramp, 0, 1, loops: true);
        var heard = new float[500];
        mixer.Fill(heard);
        for (var i = 0; i < 250; i++) Assert.Equal(i % 100 * 100 / 32768f, heard[2 * i], 5);

        for (var i = 0; i < 8; i++) mixer.Start(Pcm.Of([.. Enumerable.Repeat((short)32000, 4000)]), 0, 1, false);
        mixer.Fill(heard);
        Assert.InRange(heard.Max(), 0.9f, 1f);

        voice.Ending = true;
        mixer.Fill(heard);
        Assert.False(voice.Ended);
        mixer.Fill(new float[Pcm.Rate]);
        Assert.True(voice.Ended);
    }

    [Fact]
    public async Task ASoundServerThatStartsAfterTheGameIsHeard()
    {
        const string place = "XDG_RUNTIME_DIR", other = "PULSE_SERVER";
        // With a card of its own the machine waits for no server.
        if (!OperatingSystem.IsLinux() || Directory.Exists("/dev/snd")) return;
        string? usual = Environment.GetEnvironmentVariable(place), server = Environment.GetEnvironmentVariable(other);
        Environment.SetEnvironmentVariable(place, folder);
        Environment.SetEnvironmentVariable(other, null);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy");
        try
        {
            var mixer = new Mixer();
            using var card = new SoundCard();
            var heard = card.Open(mixer);
            await Task.Delay(300);
            Assert.False(heard.IsCompleted);
            await File.WriteAllTextAsync(Path.Combine(folder, "pipewire-0"), "");
            await heard.WaitAsync(TimeSpan.FromSeconds(20));
            var voice = mixer.Start(Pcm.Of(new short[200]), 0, 1, loops: false);
            Assert.True(SpinWait.SpinUntil(() => voice.Ended, 20_000));
        }
        finally
        {
            SDL3.SDL_ResetHint(SDL3.SDL_HINT_AUDIO_DRIVER);
            Environment.SetEnvironmentVariable(place, usual);
            Environment.SetEnvironmentVariable(other, server);
        }
    }

    private sealed class Card : ISoundDevice
    {
        private Mixer? mixer;

        public TaskCompletionSource Arrival { get; } = new();

        public Task Open(Mixer mixer)
        {
            this.mixer = mixer;
            return Arrival.Task;
        }

        public void Dispose() { }

        /// <summary>The next moments, as something that can be compared.</summary>
        public string Hear()
        {
            var samples = new float[4000];
            mixer!.Fill(samples);
            // Until all of it has died away.
            mixer.Fill(new float[Pcm.Rate]);
            return string.Join(' ', samples);
        }
    }
}
