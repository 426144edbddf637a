/*
 * Shows two cells of owned girls and the avatar view side by side. Choose writes the chosen girl
 * into the settings and then fills both cells again; the other rows empty the second cell or
 * change the avatar setting.
 */
using Client.Lobby.Girls;
using Client.Net;

namespace Client.DevScenes.Lobby.Girls;

/// <summary>The cell of an owned girl, chosen or not, and the square view of the worn avatar.</summary>
public sealed class TestGirlCells : DevScene
{
    private readonly mygirlItem first = new() { X = -290 }, second = new() { X = 10 };

    public TestGirlCells() => View.Children.Add([first, second, new ViewAvatar { X = 290 }]);

    private static WebServerData Store => WebServerData.GetInstance();

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_first", "The first is chosen", () => Choose("GCR01")),
        new("btn_second", "The second is chosen", () => Choose("GCR02")),
        new("btn_empty", "An empty cell", () => second.SetData("", null)),
        new("btn_avatar", "Another avatar", () => Store.settingData.Init(new() { ["AVATAR"] = "AVT03" })),
    ];

    protected override void OnStart() => Choose("GCR01");

    /// <summary>
    /// The setting comes first, so that the cells are filled with the new choice in place. The
    /// times lie on either side of a unit: 90,000 s is a day and an hour, 3599 s one second short
    /// of an hour.
    /// </summary>
    private void Choose(string id_girl)
    {
        Store.settingData.Init(new() { ["GIRLCHAR"] = id_girl });
        first.SetData("GCR01", new P_GirlChar { leftSec = 90_000 });
        second.SetData("GCR02", new P_GirlChar { leftSec = 3599 });
    }
}
