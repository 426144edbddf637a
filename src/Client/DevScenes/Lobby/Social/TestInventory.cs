/*
 * Signs a player in, opens the inbox page and can ask the server for the message list by hand. The
 * page begins inactive and appears only through its row; OnFrame decides again in each frame which
 * controls are shown, from the connection, the page and the toggle.
 */
using Client.Lobby.Social;
using Client.Net;

namespace Client.DevScenes.Lobby.Social;

/// <summary>The inbox on the real server.</summary>
public sealed class TestInventory : DevScene
{
    private readonly SceneInventory Inventory = new() { Name = Consts.SCENE_INBOX, Active = false };
    private readonly TextInput player_id = new("input", new(260, 44)) { Name = "player_id", Text = "5555", Limit = 15 };
    private readonly Toggle isHide = new("check", "ON/OFF GUI PACKET TEST")
    {
        Name = "isHide", Position = new(-115, -56), Label = { X = 130, FontSize = 16 },
    };

    public TestInventory()
    {
        View.Children.Add([player_id, isHide]);
        AddScreen(Inventory);
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_auth", "Auth", () => DevSignIn.Run(player_id.Text)),
        new("btn_show", "UI", () => Inventory.Active = true),
        new("btn_request", "ToS_MESSAGE_DATAS << packet >>", () => MessageManager.GetInstance().GetMessageList()),
    ];

    /// <summary>
    /// Before the connection only Auth shows among the buttons; after it, Auth gives way to the
    /// others. The toggle hides the request button alone. The id field and the toggle also give way
    /// while the inbox is open, but the buttons don't.
    /// </summary>
    protected override void OnFrame()
    {
        var connected = WebServerManager.GetInstance().IsConnected();
        player_id.Active = !Inventory.Active;
        isHide.Active = connected && !Inventory.Active;
        foreach (var button in RowButtons)
            button.Active = button.Name switch
            {
                "btn_auth" => !connected,
                "btn_request" => connected && !isHide.On,
                _ => connected,
            };
    }
}
