/*
 * Builds three cards with switches for music, effects and voice, the last with a drop-down of four
 * voices. The music and effects switches pass their state on to SoundManager. Setting the voice
 * switch or choosing another voice calls PlaySample, so that the player can hear the choice.
 */
using Client.Ui;

namespace Client.Lobby.Progression;

/// <summary>Music, effects and the voice that speaks at the tables.</summary>
public sealed class UISettingSound : Node
{
    private const int Samples = 6;

    private readonly DropDown select_voice;

    public UISettingSound()
    {
        var music = Row(0, "bgMusic", "BGM", "lobby_setting_bgm", "icon/music");
        var effects = Row(1, "effectSound", "SOUND", "lobby_setting_sound", "icon/sound");
        var voice = Row(2, "voice", "VOICE", "lobby_setting_voice", "icon/voice");
        select_voice = ((SettingCard)voice.Parent!)
            .More("select_voice", "setting_vce_m1", "setting_vce_m2", "setting_vce_f1", "setting_vce_f2");
        // Place 1 is "on"; this runs at each SetIndex and not on showing.
        music.OnChange = () => Sounds.isEnableBGM = music.GetIndex() == 1;
        effects.OnChange = () => Sounds.isEnableSFX = effects.GetIndex() == 1;
        voice.OnChange = () =>
        {
            DrawVoices();
            PlaySample();
        };
        select_voice.Changed = ChooseVoice;
    }

    private static SoundManager Sounds => SoundManager.GetInstance();

    private static PlayerSettingData Settings => PlayerSettingData.GetInstance();

    protected override void OnShow() => DrawVoices();

    private SettingItem Row(int place, string name, string key, string text, string icon) =>
        Add(new SettingCard(place, 3, text, new Sprite(icon) { Size = new(104, 104) }) { Name = name })
            .Choice(SettingItem.Switch(key, text));

    private void DrawVoices() => SettingCard.Draw(select_voice, Sounds.isEnableVoice, (int)Settings.voice);

    private void ChooseVoice(int type)
    {
        // Choosing the current voice again neither stores anything nor starts a sample.
        if (type == (int)Settings.voice) return;
        // The place in the drop-down is cast to VoiceType, so the order of its entries must match
        // that enum.
        Settings.voice = (VoiceType)type;
        PlaySample();
    }

    private void PlaySample()
    {
        // Ends a running sample first, so that quick choices do not overlap.
        Sounds.StopVoice();
        // The upper bound of Next is excluded, hence Samples + 1: the names run from ENTERGAME_01
        // to ENTERGAME_06.
        Sounds.PlayVoiceAddressable(Settings.voice, $"ENTERGAME_{App.Random.Next(1, Samples + 1):00}");
    }
}
