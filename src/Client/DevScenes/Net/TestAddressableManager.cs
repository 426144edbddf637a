/*
 * Shows two rows, one for the content of the start and one for a single slot machine, each with
 * buttons to remove and install, an installed mark and a progress bar. The buttons just call the
 * content manager; a row changes through the manager's two events, whose key says which content
 * they concern. The constructor subscribes, and OnShow then asks for the installed state that sets
 * the buttons.
 */
using Client.Net;
using Client.Ui;

namespace Client.DevScenes.Net;

/// <summary>Installs and removes the content of the start and of one slot machine.</summary>
public sealed class TestAddressableManager : DevScene
{
    private const string KEY_SLOT = "zedoz";

    private readonly AddressableManager content = AddressableManager.GetInstance();

    public TestAddressableManager()
    {
        View.X = 0;
        AddGroup("game", AddressableManager.INSTALL_TIME_CONTENT, 110, () => content.GameReset(), () => content.GameDownload());
        AddGroup("slot", KEY_SLOT, -110, () => content.SlotReset(KEY_SLOT), () => content.SlotDownload(KEY_SLOT));
    }

    protected override bool ShowsPanel => false;

    protected override IEnumerable<DevRow> Rows() => [];

    protected override void OnShow()
    {
        content.GameCheckInstalled();
        content.SlotCheckInstalled(KEY_SLOT);
    }

    private void AddGroup(string name, string key, float y, Action reset, Action download)
    {
        var group = View.Add(new Sprite("row") { Size = new(500, 180), Y = y });
        group.Add(new Label(key) { FontSize = 20, Y = 60 });
        group.Add(new GameButton("ruby", "Remove", new(200, 50), reset) { Name = name + "_btn_reset", X = -110 });
        var btn_download = group.Add(new GameButton("navy", "Install", new(200, 50), download) { Name = name + "_btn_download", X = 110 });
        // Shares its place with the install button, so the two must be switched together, one on
        // and the other off.
        var btn_complete = group.Add(new Button("button:jade", "Installed")
        {
            Name = name + "_btn_complete", Size = new(200, 50), X = 110, Active = false,
        });
        var bar = group.Add(new ProgressBar("well", "bar:sky", new(420, 24)) { Name = name + "_bar", Y = -56, Active = false });
        Listen(content.OnChangeInstalled, state =>
        {
            if (state.Key == key)
            {
                btn_download.Active = !state.Installed;
                btn_complete.Active = state.Installed;
                // A report of the installed state ends the progress display, whichever way it
                // turned out.
                bar.Active = false;
            }
        });
        Listen(content.OnProgress, progress =>
        {
            if (progress.Key == key)
            {
                bar.Value = progress.Share;
                // The bar appears with the first progress report, not with the press.
                bar.Active = true;
            }
        });
    }
}
