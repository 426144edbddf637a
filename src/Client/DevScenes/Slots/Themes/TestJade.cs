namespace Client.DevScenes.Slots;

/// <summary>Jade on the development slot server.</summary>
public sealed class TestJade() : MachineScene("jade");
