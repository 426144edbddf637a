/*
 * Takes the inbox from the lobby's table of pages and keeps it hidden until UI is pressed, which
 * shows it if the web session is connected and hides it otherwise. Auth signs in with the typed
 * id, and the last row sends the message request without the page.
 */
namespace Client.DevScenes;

/// <summary>The inbox, and its request by itself.</summary>
public sealed class TestInventory : DevScene
{
    private readonly TextInput player_id = new("input", new(300, 46), "5555") { Name = "player_id", Y = 240, Text = "5555" };
    private readonly Node Inventory = LobbyPages.All["SceneInbox"]();

    public TestInventory()
    {
        View.X = 0;
        View.Add(player_id);
        Inventory.Active = false;
        View.Add(Inventory);
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_auth", "Auth", () => DevSignIn.Run(player_id.Text)),
        new("btn_ui", "UI", () => Inventory.Active = WebServerManager.GetInstance().IsConnected()),
        new("btn_data", "ToS_MESSAGE_DATAS << packet >>", () => WebServerIO.GetInstance().Request(new ToS_MESSAGE_DATA(), true)),
    ];
}
