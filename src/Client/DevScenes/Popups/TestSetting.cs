namespace Client.DevScenes;

/// <summary>An empty place for trying things out with the settings.</summary>
[Feature("Popups")]
public sealed class TestSetting : DevScene
{
    protected override IEnumerable<DevRow> Rows() => [];
}
