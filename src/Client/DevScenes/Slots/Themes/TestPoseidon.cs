using Client.Slots;
using Client.Slots.Poseidon;

namespace Client.DevScenes.Slots;

/// <summary>Poseidon on the development slot server, with a button that doubles the wilds in view for a moment.</summary>
public sealed class TestPoseidon : MachineScene
{
    public TestPoseidon()
        : base("poseidon") => Harness.AddButton("PowerUpMulti", PowerUpMulti);

    private void PowerUpMulti()
    {
        var wilds = Machine.Reels.Seen.OfType<Symbol_Poseidon_Wild>().ToList();
        new SequencialState(
            new(0, () => wilds.ForEach(wild => wild.PlayAnimationForcedMulti(2))),
            new(0, ((SubGameStateManager_Poseidon)Machine.Sequence).State_PowerUpMulti(wilds)),
            new(1, () => wilds.ForEach(wild => wild.ResetAnimation()))).onStart(this);
    }
}
