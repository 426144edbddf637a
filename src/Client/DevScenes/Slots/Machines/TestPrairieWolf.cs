namespace Client.DevScenes;

/// <summary>PrairieWolf on the development slot server.</summary>
public sealed class TestPrairieWolf() : MachineScene("prairie_wolf");
