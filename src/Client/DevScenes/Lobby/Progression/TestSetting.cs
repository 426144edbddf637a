namespace Client.DevScenes.Lobby.Progression;

/// <summary>An empty place for trying things out with the settings.</summary>
public sealed class TestSetting : DevScene
{
    protected override IEnumerable<DevRow> Rows() => [];
}
