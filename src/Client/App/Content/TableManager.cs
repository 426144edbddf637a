/*
 * Keeps each data table as a typed list and fills all of them through one loading routine that is
 * handed a way to get a table's text. The constructor runs it over the game's own content, and
 * PatchManager later runs it over the folder of downloaded files. Each table succeeds or fails
 * alone, so after a partly failed patch old and new tables stand side by side.
 */
using System.Text.Json;

namespace Client;

/// <summary>The game's data tables: those that come with it, replaced by the server's newer ones after the sign-in.</summary>
public sealed class TableManager : cSingletonNative<TableManager>
{
    private readonly App app = App.Current;

    /// <summary>
    /// The result is dropped here: a table that cannot be read stays the empty list of its
    /// initializer, which has run before this body.
    /// </summary>
    public TableManager() => Load(name => app.Content.ReadText($"tables/{name}.json"));

    public List<TableRowDating> TABLE_DATING { get; private set; } = [];
    public List<TableRowGirl> TABLE_GIRL { get; private set; } = [];
    public List<TableRowGirlText> TABLE_GIRLTEXT { get; private set; } = [];
    public List<TableRowMission> TABLE_MISSION { get; private set; } = [];
    public List<TableRowChannel> TABLE_CHANNEL { get; private set; } = [];
    public List<TableRowAchievement> TABLE_ACHIEVEMENT { get; private set; } = [];
    public List<TableRowAvatar> TABLE_AVATAR { get; private set; } = [];
    public List<TableRowCostumeItem> TABLE_COSTUME_ITEM { get; private set; } = [];
    public List<TableLevelReward> TABLE_LEVEL_REWARD { get; private set; } = [];
    public List<TableUrl> TABLE_URL { get; private set; } = [];

    /// <summary>The names under which the server hands the tables out.</summary>
    public static IEnumerable<string> GeTableFileList() => Enum.GetNames<TableFileName>().Select(name => name + ".txt");

    /// <summary>Reads the patched tables of a folder; false when one is missing or damaged, which leaves that table as it was.</summary>
    public bool LoadPatchTable(string folder) => Load(name => File.ReadAllText(Path.Combine(folder, name + ".txt")));

    /// <summary>
    /// The enum name doubles as the file name: data_client_url is read from
    /// tables/data_client_url.json or, when patched, from data_client_url.txt.
    /// </summary>
    private bool Load(Func<TableFileName, string> text)
    {
        // Read clears this captured flag, so one failure makes the result false while the tables
        // after it are still read.
        var all = true;
        TABLE_DATING = Read(TABLE_DATING, TableFileName.data_client_dating);
        TABLE_GIRL = Read(TABLE_GIRL, TableFileName.data_client_girlchar_item);
        TABLE_GIRLTEXT = Read(TABLE_GIRLTEXT, TableFileName.data_client_girlchar_text);
        TABLE_MISSION = Read(TABLE_MISSION, TableFileName.data_client_mission);
        TABLE_CHANNEL = Read(TABLE_CHANNEL, TableFileName.data_client_channel);
        TABLE_ACHIEVEMENT = Read(TABLE_ACHIEVEMENT, TableFileName.data_client_achievement);
        TABLE_AVATAR = Read(TABLE_AVATAR, TableFileName.data_client_avatar_item);
        TABLE_COSTUME_ITEM = Read(TABLE_COSTUME_ITEM, TableFileName.data_client_costume_item);
        TABLE_LEVEL_REWARD = Read(TABLE_LEVEL_REWARD, TableFileName.data_client_exp_level);
        TABLE_URL = Read(TABLE_URL, TableFileName.data_client_url);
        return all;

        List<T> Read<T>(List<T> old, TableFileName name)
        {
            // The text is fetched inside the try, so a missing file is handled like malformed
            // JSON; other kinds of exception end the whole load.
            try
            {
                return TableText.Read<T>(text(name));
            }
            catch (Exception error) when (error is IOException or JsonException)
            {
                app.Log.Warn($"The table {name} cannot be read: {error.Message}");
                all = false;
                return old;
            }
        }
    }
}
