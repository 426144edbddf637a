/*
 * Checks sound playback, from the clock of single sounds down to the sound server of the system.
 * Audio is given absolute seconds through Update, and a Card lets a test decide when the device
 * opens and pull the samples itself. The Mixer is also tested alone, by filling arrays from it.
 * The last two tests run a SoundCard against a pretended and a real server; they change variables
 * of the whole process, put them back in finally, and return at once on machines that do not suit
 * them.
 */
using System.Diagnostics;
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
        // Playing a name again hands back the same sound and sets it to its beginning, so at 2.5
        // it is 1.5 s in.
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
        // The update to 3.1 found Short ended but did not move Long; only the 0.1 s from 3.1 to
        // 3.2 counts.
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
        // The tune had run 5.5 s unheard, yet begins anew once it can be heard. Load passes no
        // time, so at 7 it is 7 - 5.5 = 1.5 s in.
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
        // The takes come in turn as 1, 2, 3, 1, so the fourth sounds exactly as the first.
        Assert.Equal(3, heard.Distinct().Count());
        Assert.Equal(heard[0], heard[3]);

        void Load()
        {
            // The update of the first round can set a rendering going; the second round waits for
            // it and takes it up. Both pass the present time again, so the clock stands still.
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
        // 500 values are 250 frames of left and right, so the ramp of 100 frames is heard two and
        // a half times, and frame 100 must be 0 again.
        var heard = new float[500];
        mixer.Fill(heard);
        for (var i = 0; i < 250; i++) Assert.Equal(i % 100 * 100 / 32768f, heard[2 * i], 5);

        // Eight voices of 32000 / 32768 add up to about 7.8, which the mixer has to bring down to
        // 1 without becoming quiet.
        for (var i = 0; i < 8; i++) mixer.Start(Pcm.Of([.. Enumerable.Repeat((short)32000, 4000)]), 0, 1, false);
        mixer.Fill(heard);
        Assert.InRange(heard.Max(), 0.9f, 1f);

        // An ending voice does not break off: it lasts beyond the next 250 frames, but not beyond
        // another half second.
        voice.Ending = true;
        mixer.Fill(heard);
        Assert.False(voice.Ended);
        mixer.Fill(new float[Pcm.Rate]);
        Assert.True(voice.Ended);
    }

    [Fact]
    public async Task ASoundServerThatStartsAfterTheGameIsHeardAndLookedForWhenItIsLost()
    {
        const string place = "XDG_RUNTIME_DIR", other = "PULSE_SERVER";
        // With a card of its own the machine waits for no server.
        if (!OperatingSystem.IsLinux() || Directory.Exists("/dev/snd")) return;
        string? usual = Environment.GetEnvironmentVariable(place), server = Environment.GetEnvironmentVariable(other);
        // These variables lead the search for a server into the test's own folder, where none is
        // yet, and the dummy driver lets the card open without a real one.
        Environment.SetEnvironmentVariable(place, folder);
        Environment.SetEnvironmentVariable(other, null);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy");
        try
        {
            var mixer = new Mixer();
            using var card = new SoundCard(new Log());
            var heard = card.Open(mixer);
            await Task.Delay(300);
            Assert.False(heard.IsCompleted);
            var unheard = mixer.Start(Pcm.Of(new short[200]), 0, 1, loops: false);
            // Without a device voices must still run out, or sounds would never end for the game.
            Assert.True(SpinWait.SpinUntil(() => unheard.Ended, 20_000));
            var file = Path.Combine(folder, "pipewire-0");
            await File.WriteAllTextAsync(file, "");
            await heard.WaitAsync(TimeSpan.FromSeconds(20));
            var voice = mixer.Start(Pcm.Of(new short[200]), 0, 1, loops: false);
            Assert.True(SpinWait.SpinUntil(() => voice.Ended, 20_000));

            // The file goes first, so that the search after the loss finds nothing and the audio
            // system stays shut until it is written again.
            File.Delete(file);
            TellOfALostCard();
            Assert.True(SpinWait.SpinUntil(() => SDL3.SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) == 0, 20_000));
            await File.WriteAllTextAsync(file, "");
            Assert.True(SpinWait.SpinUntil(() => SDL3.SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0, 20_000));
        }
        finally
        {
            SDL3.SDL_ResetHint(SDL3.SDL_HINT_AUDIO_DRIVER);
            Environment.SetEnvironmentVariable(place, usual);
            Environment.SetEnvironmentVariable(other, server);
        }

        static unsafe void TellOfALostCard()
        {
            var lost = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED };
            SDL3.SDL_PushEvent(&lost);
        }
    }

    [Fact]
    public void ASoundServerMayLackAnOutputLoseItAndHang()
    {
        const string program = "/usr/bin/pulseaudio", place = "PULSE_SERVER";
        if (!File.Exists(program)) return;
        var socket = Path.Combine(folder, "server");
        string[] modules = ["-L", $"module-native-protocol-unix socket={socket}", "-L", "module-cli exit_on_eof=1"];
        using var server = Process.Start(new ProcessStartInfo(program, ["-n", "--use-pid-file=no", "--exit-idle-time=-1", .. modules])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        var usual = Environment.GetEnvironmentVariable(place);
        SetPlace(socket);
        try
        {
            Assert.True(SpinWait.SpinUntil(() => File.Exists(socket), 20_000));
            var log = new Log();
            var mixer = new Mixer();
            using var card = new SoundCard(log);
            card.Open(mixer);
            for (var outputs = 0; outputs < 3; outputs++)
            {
                server.StandardInput.WriteLine("unload-module module-null-sink");
                Thread.Sleep(500);
                // Each output that is found adds one entry and losing it adds none, so the log
                // holds 0, 1 and 2 here.
                Assert.Equal(outputs, log.Recent.Length);
                server.StandardInput.WriteLine("load-module module-null-sink");
                Assert.True(SpinWait.SpinUntil(() => log.Recent.Length > outputs, 20_000));
            }

            Signal("STOP");
            // 5 * Rate values in two channels last 2.5 s. Had the voice stood still while the
            // server hung, all of it would remain and outlast the 2 s allowed below.
            var voice = mixer.Start(Pcm.Of(new short[5 * Pcm.Rate]), 0, 1, loops: false);
            Thread.Sleep(2500);
            Signal("CONT");
            // What could not be heard in time is not heard later.
            Assert.True(SpinWait.SpinUntil(() => voice.Ended, 2000));
        }
        finally
        {
            SetPlace(usual);
            server.Kill();
        }

        void Signal(string name)
        {
            using var kill = Process.Start("sh", ["-c", $"kill -{name} {server.Id}"]);
            kill.WaitForExit();
        }

        // The server's library reads the process's own environment, which the runtime never changes.
        void SetPlace(string? value)
        {
            Environment.SetEnvironmentVariable(place, value);
            if (value == null) SDL3.SDL_unsetenv_unsafe(place);
            else SDL3.SDL_setenv_unsafe(place, value, 1);
        }
    }

    /// <summary>
    /// Takes the place of the sound card: it keeps the mixer it is given and plays nothing by
    /// itself, so the mixer moves on only when Hear fills from it.
    /// </summary>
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
