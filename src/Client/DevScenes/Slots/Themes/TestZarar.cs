namespace Client.DevScenes.Slots;

/// <summary>Zarar on the development slot server.</summary>
public sealed class TestZarar() : MachineScene("zedoz");
