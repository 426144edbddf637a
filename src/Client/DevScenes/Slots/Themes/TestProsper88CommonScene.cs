namespace Client.DevScenes.Slots;

/// <summary>An empty place for trying things out.</summary>
public sealed class TestProsper88CommonScene : DevScene
{
    protected override IEnumerable<DevRow> Rows() => [new("start", "start", () => { })];
}
