/*
 * Checks what SoundManager plays, and when, while sounds load and switches change. The Addressable
 * calls load first and finish only as the app's clock is stepped, so a later call can replace or
 * cancel them before then. PlayBGM and PlaySFX answer at once. The last tests check the words
 * chosen for spoken hands and bets.
 */
using Client;
using Client.Net;
using Client.Tables;

namespace Tests;

public sealed class SoundManagerTests : IDisposable
{
    private readonly App app = new();
    private readonly SoundManager sounds;

    /// <summary>
    /// Field initializers run before this body, so the app exists when the instance is asked for.
    /// </summary>
    public SoundManagerTests() => sounds = SoundManager.GetInstance();

    public void Dispose() => app.Dispose();

    [Fact]
    public void MusicThatIsSwitchedOffPlaysSilentlyAndIsHeardOnceSwitchedOn()
    {
        sounds.isEnableBGM = false;
        var title = sounds.PlayBGM("BGM_Title")!;
        Assert.True(title.IsPlaying);
        Assert.Equal(0, title.Volume);
        sounds.isEnableBGM = true;
        Assert.Equal(0.55f, title.Volume);

        // Asking for music that already plays gives back the same sound and does not rewind it:
        // its time still stands at 2.
        app.StepFor(2);
        Assert.Same(title, sounds.PlayBGM("BGM_Title"));
        Assert.Equal(2, title.Time, 1);
        sounds.ReleaseBGM("BGM_Title");
        Assert.False(title.IsPlaying);
    }

    [Fact]
    public void OfMusicThatStillLoadsOnlyTheLastWishCounts()
    {
        sounds.PlayBGMAddressable("HOLDEM_BGM");
        sounds.PlayBGMAddressable("BACCART_BGM_INGAME");
        app.StepFor(0.2);
        Assert.Equal("BACCART_BGM_INGAME", sounds.currentBgm!.Name);

        // Stopping also cancels loads that have not ended, so neither of the two starts later.
        sounds.PlayBGMAddressable("HOLDEM_BGM");
        sounds.PlayBGMAddressable("BGM_MidCourse_Slot");
        sounds.StopBGM();
        app.StepFor(0.2);
        Assert.Null(sounds.currentBgm);

        sounds.PlayBGM("BGM_Title");
        WatchfulAttribute.Allow("sound Nothing_Like_It");
        // A name that does not exist still ends the music that was playing, and does so without a
        // step of the clock.
        sounds.PlayBGMAddressable("Nothing_Like_It");
        Assert.Null(sounds.currentBgm);
    }

    [Fact]
    public void OfTwoLoadsOfOneEffectTheFirstTellsAndAStoppedOneNeverPlays()
    {
        var told = new List<string>();
        sounds.PlaySFXAddressable("Card_Fly_1", callback: _ => told.Add("first"));
        sounds.PlaySFXAddressable("Card_Fly_1", callback: _ => told.Add("second"));
        sounds.PlaySFXAddressable("Card_Die_1", callback: _ => told.Add("stopped"));
        sounds.StopAddressableSFX("Card_Die_1");
        WatchfulAttribute.Allow("sound Nothing_Like_It");
        sounds.PlaySFXAddressable("Nothing_Like_It", callback: sound => told.Add(sound == null ? "none" : "some"));
        app.StepFor(0.2);
        // The missing sound calls back with null, and before the loaded one although it was asked
        // for last. The second request for Card_Fly_1 and the stopped sound do not call back at
        // all.
        Assert.Equal(["none", "first"], told);
        Sound? stopped = null, played = null;
        // GetSoundAddressable only hands the sound over, while PlaySFXAddressable also starts it.
        sounds.GetSoundAddressable("Card_Die_1", sound => stopped = sound);
        sounds.PlaySFXAddressable("Card_Shuffle", callback: sound => played = sound);
        app.StepFor(0.1);
        Assert.False(stopped!.IsPlaying);
        Assert.True(played!.IsPlaying);

        // An effect that is switched off gives no sound at all, unlike music, which goes on at
        // volume 0.
        sounds.isEnableSFX = false;
        Assert.Null(sounds.PlaySFX("Sys_Mouse_Click"));
    }

    /// <summary>
    /// The same number names different hands in different games: 5 is BACKSTRAIGHT in Poker7 but
    /// "5" in Holdem.
    /// </summary>
    [Theory]
    [InlineData(GameType.Baduki, 7, "MADE")]
    [InlineData(GameType.Baduki, 14, "GOLF")]
    [InlineData(GameType.Poker7, 0, "TOP")]
    [InlineData(GameType.Poker7, 5, "BACKSTRAIGHT")]
    [InlineData(GameType.Holdem, 0, "HIGH")]
    [InlineData(GameType.Holdem, 5, "5")]
    [InlineData(GameType.Baccarat, 3, "")]
    public void AVoiceNamesAHand(GameType game, int hand, string word) => Assert.Equal(word, SoundManager.GetHandFile(game, hand));

    [Fact]
    public void AVoiceCallsAFoldByTheGamesOwnWord()
    {
        // GetBettingFile takes the game from this shared data and not from a parameter, so it has
        // to be set before the call.
        GameServerData.GetInstance().game_type = GameType.Poker7;
        Assert.Equal("DIE", SoundManager.GetBettingFile(BettingType.Die));
        GameServerData.GetInstance().game_type = GameType.Holdem;
        Assert.Equal("FOLD", SoundManager.GetBettingFile(BettingType.Die));
        Assert.Equal("ALLIN", SoundManager.GetBettingFile(BettingType.AllIn));
    }
}
