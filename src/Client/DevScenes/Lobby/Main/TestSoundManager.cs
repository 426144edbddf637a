/*
 * Builds one button for each sound call: the music on and off, the click twice, and four voice
 * lines for each girl in the table.
 */
namespace Client.DevScenes.Lobby;

/// <summary>Music, the click, and what the girls say.</summary>
public sealed class TestSoundManager : DevScene
{
    private static SoundManager Sounds => SoundManager.GetInstance();

    /// <summary>
    /// The voice rows follow TABLE_GIRL, so a new girl there brings four more buttons. Each key
    /// joins VCE_, her ID and a number from 1 to 4.
    /// </summary>
    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_test1", "Title music", () => Sounds.PlayBGM("BGM_Title")),
        new("btn_test2", "Stop music", () => Sounds.StopBGM()),
        new("btn_test3", "Click", () => Sounds.PlaySFX("Sys_Mouse_Click")),
        new("btn_test4", "Click again", () => Sounds.PlaySFX("Sys_Mouse_Click")),
        .. from girl in TableManager.GetInstance().TABLE_GIRL
           from mood in Enumerable.Range(1, 4)
           select new DevRow($"btn_{girl.ID}_{mood}", $"{girl.NAME} {mood}", () => Sounds.PlayBeautyVoice($"VCE_{girl.ID}_{mood}")),
    ];
}
