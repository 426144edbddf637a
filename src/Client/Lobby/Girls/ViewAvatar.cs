using Client.Net;

namespace Client.Lobby.Girls;

/// <summary>The picture that the player wears, on a square plate.</summary>
public sealed class ViewAvatar : Node
{
    private readonly Sprite texture = new() { Name = "texture", Size = new(88, 88) };

    public ViewAvatar()
    {
        Size = new(100, 100);
        Children.Add([new Sprite("plate:navy") { Size = Size }, texture]);
        Listen(WebServerData.GetInstance().settingData.OnChange, OnChange);
    }

    /// <summary>The content key of an avatar's picture; no id means the one everybody has.</summary>
    public static string GetFile(string? id) => $"Assets/AssetBundle/texture/profile/{AvatarData.OrDefault(id)}.png";

    public void OnChange() => texture.Picture = AddressableManager.ToPicture(GetFile(WebServerData.GetInstance().settingData.avatar));

    protected override void OnShow() => OnChange();
}
