using Client.Slots;

namespace Client.DevScenes.Slots;

/// <summary>Tells the development server which spins are super royal ones: they are bought by a method of their own.</summary>
public sealed class SlotTestManager_Prosper88(SlotMachine machine) : SlotTestManager(machine)
{
    protected override CheatSpinData GetCheatSpinData(ToS_SLOTMACHINE_SPIN request) =>
        request.buyFreeSpinsMethod == 0 ? base.GetCheatSpinData(request) : GetCheatSpinDataExtra(request);

    private CheatSpinData GetCheatSpinDataExtra(ToS_SLOTMACHINE_SPIN request) =>
        base.GetCheatSpinData(request) with { buyFreeSpinsMethod = request.buyFreeSpinsMethod };
}
