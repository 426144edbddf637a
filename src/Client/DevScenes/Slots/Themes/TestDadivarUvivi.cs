namespace Client.DevScenes.Slots;

/// <summary>DadivarUvivi on the development slot server.</summary>
public sealed class TestDadivarUvivi() : MachineScene("dadivar_uvivi");
