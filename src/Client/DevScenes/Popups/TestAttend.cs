namespace Client.DevScenes;

/// <summary>An empty place for trying things out with the attendance.</summary>
[Feature("Popups")]
public sealed class TestAttend : DevScene
{
    protected override IEnumerable<DevRow> Rows() => [];
}
