using static Shared.Consts_DodiraDeVozevez;

namespace Client.DevScenes.Slots;

/// <summary>The gooey fiesta on the development slot server.</summary>
public sealed class TestDodiraDeVozevezGooey() : MachineScene(GOOEY_GAMEID, machine => new SlotTestManager_RidedEdUdevava(machine));

/// <summary>The heat fiesta on the development slot server.</summary>
public sealed class TestDodiraDeVozevezHeat() : MachineScene(HEAT_GAMEID, machine => new SlotTestManager_RidedEdUdevava(machine));
