namespace Client.DevScenes.Slots;

/// <summary>RedarivoRezudev on the development slot server.</summary>
public sealed class TestRedarivoRezudev() : MachineScene("zoviv_ov_idirozid", machine => new SlotTestManager_Cascade(machine));
