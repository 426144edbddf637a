/*
 * Checks how a machine's sound manager starts, fades and ends effects and music. The manager is
 * added to a loaded scene, since its sounds are tied to that scene's life. The tests keep the
 * sounds it returns and read their volume and playing state while they step the clock.
 */
using Client.Slots;

namespace Tests;

public sealed class SlotSoundManagerTests : IDisposable
{
    private readonly App app = new();
    private readonly SlotSoundManager sounds;

    public SlotSoundManagerTests()
    {
        app.Scenes.Load(() => new Node("machine"));
        app.Step(0.1);
        sounds = app.Scenes.Active!.Add(new SlotSoundManager());
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void ALoopingEffectEndsByItselfTenSecondsAfterItsLastStart()
    {
        var focus = sounds.PlaySFX("CoReelFocus", isLoop: true)!;
        app.StepFor(6);
        // A second start returns the same sound and only renews its time. Started again at 6
        // seconds, it still plays at 15 and has ended at 16.5.
        Assert.Same(focus, sounds.PlaySFX("CoReelFocus", isLoop: true));
        app.StepFor(9);
        Assert.True(focus.IsPlaying);
        app.StepFor(1.5);
        Assert.False(focus.IsPlaying);
        // The missing clip is reported in the log, which has to be allowed here.
        WatchfulAttribute.Allow("sound */NoSuchClip");
        Assert.Null(sounds.PlaySFX("NoSuchClip"));

        focus = sounds.PlaySFX("CoReelFocus", isLoop: true)!;
        sounds.isEnableSFX = false;
        Assert.Null(sounds.PlaySFX("CoReelFocus"));
        // Switching effects off refuses new ones but leaves this one to be stopped by name.
        sounds.StopSFX("CoReelFocus");
        Assert.False(focus.IsPlaying);
    }

    [Fact]
    public void MusicGivesWayToAnEffectComesBackAndFollowsItsSwitch()
    {
        app.Prefs.Set("SLOT_BGM", 2);
        var music = sounds.PlayBGM("Lobby")!;
        // The stored setting of 2 mutes the music but does not keep it from playing, so the switch
        // can raise it at once.
        Assert.Equal(0, music.Volume);
        sounds.isEnableBGM = true;
        Assert.Equal(1, music.Volume);

        sounds.PlaySFX("CoWinBgmFreespins1", isBgmDecrescendo: true, isLoop: true);
        app.StepFor(1.1);
        Assert.Equal(0, music.Volume);
        sounds.StopSFX("CoWinBgmFreespins1", isBgmCrescendo: true);
        app.StepFor(0.5);
        sounds.BgmDecrescendo();
        // Half a second into a fade of one second the volume is about 0.5; turning round starts
        // from there without a jump.
        Assert.InRange(music.Volume, 0.4f, 0.6f);
        sounds.BgmCrescendo();
        app.StepFor(1.1);
        Assert.Equal(1, music.Volume);
        Assert.Same(music, sounds.PlayBGM("Lobby"));
        // The track ran on while it was silent: 1.1 + 0.5 + 1.1 = 2.7 seconds.
        Assert.Equal(2.7f, music.Time, 0.1f);

        sounds.StopBGM(isDecrescendo: true);
        app.StepFor(0.5);
        // Wanted again while it fades out, it stays.
        sounds.PlayBGM("Lobby");
        app.StepFor(2);
        Assert.Equal((true, 1), (music.IsPlaying, music.Volume));

        sounds.StopBGM(isDecrescendo: true);
        app.StepFor(0.5);
        // Music that is fading out still counts as playing until the fade of one second is over.
        Assert.True(sounds.IsPlayingBGM());
        app.StepFor(0.7);
        Assert.False(sounds.IsPlayingBGM());
        Assert.False(music.IsPlaying);
    }

    [Fact]
    public void TheMachinesSoundsEndWithItsScene()
    {
        sounds.Machine = "PrairieWolf";
        var music = sounds.PlayBGM("BgmNormal")!;
        Assert.Equal("PrairieWolf/BgmNormal", music.Name);
        app.Scenes.Load(() => new Node("lobby"));
        app.StepFor(0.1);
        Assert.False(music.IsPlaying);
    }
}
