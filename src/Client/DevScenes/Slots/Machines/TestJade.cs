namespace Client.DevScenes;

/// <summary>Jade on the development slot server.</summary>
public sealed class TestJade() : MachineScene("jade");
