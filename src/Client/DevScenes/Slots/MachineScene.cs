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

/// <summary>Zovo, with sevens or a line of wilds on demand.</summary>
public sealed class TestZovo() : MachineScene("vevud_odor_izo", new Dictionary<CheatType, CheatKeyData>
{
    [CheatType.HighSymbol] = Window([0, 6, 0, 4, 0], [4, 0, 9, 0, 4], [0, 4, 0, 8, 0]),
});
