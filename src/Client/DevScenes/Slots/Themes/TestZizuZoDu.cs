namespace Client.DevScenes.Slots;

/// <summary>ZizuZoDu on the development slot server.</summary>
public sealed class TestZizuZoDu() : MachineScene("zizu_zo_du");
