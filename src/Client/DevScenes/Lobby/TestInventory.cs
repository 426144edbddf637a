/*
 * Holds one inbox page, hidden at first, and offers three separate steps: signing in with a fixed
 * id, toggling the page, and asking for the messages whether or not the page is shown.
 */
namespace Client.DevScenes;

/// <summary>The inbox on the real server.</summary>
public sealed class TestInventory : DevScene
{
    private readonly SceneInventory Inventory = new() { Name = "SceneInbox", Active = false };

    public TestInventory()
    {
        View.X = 0;
        View.Add(Inventory);
    }

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("btn_auth", "Auth", () => DevSignIn.Run("5555")),
        new("btn_show", "Show or hide", () => Inventory.Active = !Inventory.Active),
        new("btn_request", "Ask for the mail", () => MessageManager.GetInstance().GetMessageList()),
    ];
}
