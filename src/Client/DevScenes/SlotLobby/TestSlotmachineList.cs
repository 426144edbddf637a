using Client.Slots.Lobby;

namespace Client.DevScenes;

/// <summary>Enters a machine by way of the launcher.</summary>
[Feature("SlotLobby")]
public sealed class TestSlotmachineList : DevScene
{
    protected override IEnumerable<DevRow> Rows() => [new("btn_start", "Start", OnClickSlot)];

    private void OnClickSlot() =>
        Run(SceneLauncher.LoadSceneAsync("vevud_odor_izo"));
}
