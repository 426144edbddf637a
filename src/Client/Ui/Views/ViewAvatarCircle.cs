using Client.Net;

namespace Client.Ui;

/// <summary>The round picture that the player wears, in a gold ring.</summary>
public sealed class ViewAvatarCircle : Node
{
    private readonly Sprite texture = new() { Name = "texture", Size = new(50, 50) };

    public ViewAvatarCircle()
    {
        Size = new(56, 56);
        Add(new Sprite("common/avatar-plate"));
        Add(texture);
        Add(new Sprite("common/avatar-ring"));
        Listen(WebServerData.GetInstance().settingData.OnChange, OnChange);
    }

    /// <summary>The content key of an avatar's round picture; no id means the one everybody has.</summary>
    public static string GetFile(string? id) => $"Assets/AssetBundle/texture/profile_circle/{AvatarData.OrDefault(id)}.png";

    public void OnChange() => texture.Picture = AddressableManager.ToPicture(GetFile(WebServerData.GetInstance().settingData.avatar));

    protected override void OnShow() => OnChange();
}
