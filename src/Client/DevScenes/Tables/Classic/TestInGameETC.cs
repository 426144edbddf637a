using Client.Tables;

namespace Client.DevScenes.Tables.Classic;

/// <summary>A table's way out, which leads straight to the lobby here.</summary>
public sealed class TestInGameETC : BoardScene
{
    public TestInGameETC() => View.Add(new Anchor(1, 1)).Add(new BtnExit
    {
        Position = new(-56, -28), Clicked = () => App.Scenes.Load(SceneList.Find(Consts.SCENE_LOBBY)),
    });

    protected override IEnumerable<DevRow> Rows() => [];
}
