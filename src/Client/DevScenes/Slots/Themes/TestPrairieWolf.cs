namespace Client.DevScenes.Slots;

/// <summary>PrairieWolf on the development slot server.</summary>
public sealed class TestPrairieWolf() : MachineScene("prairie_wolf");
