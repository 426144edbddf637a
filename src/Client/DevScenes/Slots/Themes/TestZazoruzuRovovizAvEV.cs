namespace Client.DevScenes.Slots;

/// <summary>The emerald city on the development slot server.</summary>
public sealed class TestZazoruzuRovovizAvEV() : MachineScene("zazoruzu_rovoviz_av_ev");
