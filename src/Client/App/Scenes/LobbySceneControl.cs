namespace Client;

/// <summary>Carries the lobby's pages and shows one at a time. A page is built when it is first wanted.</summary>
public sealed class LobbySceneControl : Node
{
    protected override void OnCreate() => Get(Consts.SCENE_LOBBY)!.Active = true;

    /// <summary>The page of a name; none for an unknown one.</summary>
    public Node? Get(string scene_name)
    {
        if (Children.FirstOrDefault(page => page.Name == scene_name) is { } known) return known;
        if (!SceneList.Pages.TryGetValue(scene_name, out var build)) return null;
        var page = build();
        page.Name = scene_name;
        page.Active = false;
        return Add(page);
    }

    public void AllOff()
    {
        foreach (var page in Children) page.Active = false;
    }
}
