namespace Client;

/// <summary>Carries the pages of the lobby: its children, by name. One at a time is shown.</summary>
public sealed class LobbySceneControl : Node
{
    public Node? Get(string scene_name) => Children.FirstOrDefault(page => page.Name == scene_name);

    public void AllOff()
    {
        foreach (var page in Children) page.Active = false;
    }
}
