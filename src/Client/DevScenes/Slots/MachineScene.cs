using Client.Slots;

namespace Client.DevScenes;

/// <summary>A whole machine on the development slot server.</summary>
public abstract class MachineScene : DevScene
{
    protected MachineScene(string id, IReadOnlyDictionary<CheatType, CheatKeyData> forced)
    {
        var machine = Add(SlotThemes.Build(id));
        machine.Network = new SlotTestManager(machine, forced);
        machine.Left = () => App.Scenes.Load(() => new DevMenu());
    }

    protected override bool ShowsPanel => false;

    protected override IEnumerable<DevRow> Rows() => [];

    /// <summary>One window: columns from the left, hidden rows included.</summary>
    protected static CheatKeyData Window(params int[][] columns) => new() { window = [columns] };
}

/// <summary>PrairieWolf, with five bisons, three scatters or six coins on demand.</summary>
public sealed class TestPrairieWolf() : MachineScene("prairie_wolf", new Dictionary<CheatType, CheatKeyData>
{
    [CheatType.HighSymbol] = Window([5, 0, 0, 7, 6], [4, 8, 0, 5, 7], [6, 0, 0, 4, 5], [7, 0, 0, 6, 4], [5, 0, 6, 7, 4]),
    [CheatType.FreeSpinStart] = Window([4, 9, 6, 7, 5], [4, 5, 6, 7, 4], [6, 7, 9, 5, 4], [5, 4, 0, 6, 7], [7, 5, 7, 9, 4]),
    [CheatType.FreeUniqueSlot] = Window([4, 10, 6, 7, 5], [5, 4, 10, 6, 7], [6, 7, 10, 5, 4], [5, 4, 10, 10, 7], [7, 10, 7, 6, 4]),
});

/// <summary>Zovo, with sevens or a line of wilds on demand.</summary>
public sealed class TestZovo() : MachineScene("vevud_odor_izo", new Dictionary<CheatType, CheatKeyData>
{
    [CheatType.HighSymbol] = Window([0, 6, 0, 4, 0], [4, 0, 9, 0, 4], [0, 4, 0, 8, 0]),
});
