/*
 * Drives AddressableManager for two pieces of content and shows for each a title with its state
 * and a bar with its progress. The constructor builds both pairs and listens to the manager; the
 * rows start a removal or an install, and what follows reaches the screen only through the two
 * events.
 */
using Client.Net;

namespace Client.DevScenes;

/// <summary>Installs and removes the content of the start and of one slot machine.</summary>
[Feature("Lobby")]
public sealed class TestAddressableManager : DevScene
{
    private const string KEY_SLOT = "zedoz";

    private readonly AddressableManager content = AddressableManager.GetInstance();
    /// <summary>
    /// Finds the title and bar by content key. Events with another key have no entry and are
    /// ignored.
    /// </summary>
    private readonly Dictionary<string, (Label Title, ProgressBar Bar)> shown = [];

    public TestAddressableManager()
    {
        // Index pairs each key with its place, and the second pair stands 140 lower: titles at 100
        // and -40, bars at 60 and -80.
        foreach (var (place, key) in new[] { AddressableManager.INSTALL_TIME_CONTENT, KEY_SLOT }.Index())
        {
            var title = View.Add(new Label(key) { FontSize = 20, Y = 100 - place * 140 });
            var bar = View.Add(new ProgressBar("well", "bar:sky", new(420, 24)) { Name = key, Y = 60 - place * 140 });
            shown[key] = (title, bar);
        }
        Listen(content.OnChangeInstalled, state =>
        {
            if (shown.TryGetValue(state.Key, out var row)) row.Title.Text = $"{state.Key}: {(state.Installed ? "installed" : "missing")}";
        });
        Listen(content.OnProgress, progress =>
        {
            if (shown.TryGetValue(progress.Key, out var row)) row.Bar.Value = progress.Share;
        });
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("game_btn_reset", "Start: remove", () => content.GameReset()),
        new("game_btn_download", "Start: install", () => content.GameDownload()),
        new("slot_btn_reset", "Machine: remove", () => content.SlotReset(KEY_SLOT)),
        new("slot_btn_download", "Machine: install", () => content.SlotDownload(KEY_SLOT)),
    ];

    /// <summary>
    /// Checks both pieces each time the scene is shown, by which point the constructor's listeners
    /// are in place.
    /// </summary>
    protected override void OnShow()
    {
        content.GameCheckInstalled();
        content.SlotCheckInstalled(KEY_SLOT);
    }
}
