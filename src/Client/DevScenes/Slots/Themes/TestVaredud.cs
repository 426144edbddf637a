namespace Client.DevScenes.Slots;

/// <summary>Varedud on the development slot server.</summary>
public sealed class TestVaredud() : MachineScene("rada_vi_dida");
