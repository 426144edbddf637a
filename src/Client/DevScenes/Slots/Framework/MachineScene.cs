using Client.Slots;

namespace Client.DevScenes.Slots;

/// <summary>A whole machine on the development slot server.</summary>
public abstract class MachineScene : DevScene
{
    /// <param name="id">The machine's id in the catalogue.</param>
    /// <param name="harness">Builds a harness of the machine's own.</param>
    protected MachineScene(string id, Func<SlotMachine, SlotTestManager>? harness = null)
    {
        Machine = Add(SlotThemes.Build(id));
        Machine.Network = Harness = harness?.Invoke(Machine) ?? new(Machine);
        Machine.Left = DevMenu.Return;
    }

    protected SlotMachine Machine { get; }

    protected SlotTestManager Harness { get; }

    protected override bool ShowsPanel => false;

    protected override IEnumerable<DevRow> Rows() => [];
}
