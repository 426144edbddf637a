namespace Client.DevScenes;

/// <summary>Poseidon on the development slot server.</summary>
public sealed class TestPoseidon() : MachineScene("poseidon");
