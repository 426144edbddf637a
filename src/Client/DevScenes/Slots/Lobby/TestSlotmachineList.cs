using Client.Net;
using Client.Slots.Lobby;

namespace Client.DevScenes.Slots.Lobby;

/// <summary>Enters a machine by way of the launcher. It plays on an account, so a test player signs in first.</summary>
public sealed class TestSlotmachineList : DevScene
{
    protected override IEnumerable<DevRow> Rows() => [new("btn_start", "Start", OnClickSlot)];

    protected override void OnStart() => DevSignIn.Run("5555");

    private void OnClickSlot() =>
        When(WebServerManager.GetInstance().IsConnected, () => Run(SceneLauncher.LoadSceneAsync("vevud_odor_izo")));
}
