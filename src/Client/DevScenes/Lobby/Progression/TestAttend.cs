namespace Client.DevScenes.Lobby.Progression;

/// <summary>An empty place for trying things out with the attendance.</summary>
public sealed class TestAttend : DevScene
{
    protected override IEnumerable<DevRow> Rows() => [];
}
