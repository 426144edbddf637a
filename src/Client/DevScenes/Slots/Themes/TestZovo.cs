using Client.Slots.Zovo;

namespace Client.DevScenes.Slots;

/// <summary>Zovo on the development slot server, with a button for the show of its lines.</summary>
public sealed class TestZovo : MachineScene
{
    public TestZovo()
        : base("vevud_odor_izo") => Harness.AddButton("팝업테스트", ((ZovoSlot)Machine).Intro.OpenPop);
}
