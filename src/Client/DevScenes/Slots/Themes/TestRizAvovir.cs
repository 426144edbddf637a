namespace Client.DevScenes.Slots;

/// <summary>RizAvovir on the development slot server.</summary>
public sealed class TestRizAvovir() : MachineScene("dovu_zade_zuzodev", machine => new SlotTestManager_Cascade(machine));
