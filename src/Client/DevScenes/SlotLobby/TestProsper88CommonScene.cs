namespace Client.DevScenes;

/// <summary>An empty place for trying things out.</summary>
[Feature("SlotLobby")]
public sealed class TestProsper88CommonScene : DevScene
{
    protected override IEnumerable<DevRow> Rows() => [new("start", "start", () => { })];
}
