using System.Numerics;
using Client.Net;
using Client.Ui;

namespace Client.Tables;

/// <summary>The faces at a seat: the player in his ring, and the partner at his side. A winner's face shines.</summary>
public sealed class SeatProfile : Node
{
    private static readonly Color Ring = Color.Hex("#C9D5FF"), GirlRing = Ramp.Pink.Tint, FoldedTint = new(0.42f, 0.44f, 0.55f);

    private readonly Node avatar = new("avatar"), girl = new("girl"), shine = new("shine") { Active = false };
    private readonly Sprite texture_avatar = new() { Name = "texture" }, texture_girl = new() { Name = "texture" },
        ring = new("ring") { Name = "ring" };
    private readonly Sprite spr_img_profile_bg_win = new("common/glow") { Name = "spr_img_profile_bg_win" };
    private readonly Sprite rays = new("common/rays") { Name = "rays", Additive = true, Alpha = 0.55f };
    private bool enlarged;

    /// <param name="radius">Of the player's face; his partner's is smaller.</param>
    /// <param name="girlPlace">Where the partner is, from the middle of the player's face.</param>
    public SeatProfile(float radius, Vector2 girlPlace)
    {
        Name = "profile";
        spr_img_profile_bg_win.Size = new(radius * 4.4f);
        rays.Size = new(radius * 4.6f);
        shine.Children.Add([spr_img_profile_bg_win, rays]);
        shine.Add(Sparkles.Glitter(new(radius * 2), 14));
        Add(shine);
        Face(avatar, texture_avatar, ring, radius);
        Face(girl, texture_girl, new Sprite("ring") { Tint = GirlRing }, radius * 0.46f);
        girl.Position = girlPlace;
        ring.Tint = Ring;
    }

    /// <summary>The player's face in its ring.</summary>
    public Node Avatar => avatar;

    /// <summary>Shows who sits here.</summary>
    public void Show(PlayerInfo player) => Show(player.Avatar, player.Costume);

    public void Show(string? id_avatar, string? id_costume)
    {
        texture_avatar.Picture = AddressableManager.ToPicture(ViewAvatarCircle.GetFile(id_avatar));
        texture_girl.Picture = Portraits.OfCostume(id_costume);
    }

    /// <summary>Larger while the seat has the turn or has won.</summary>
    public void Enlarge(bool large)
    {
        if (large == enlarged) return;
        enlarged = large;
        foreach (var face in new[] { avatar, girl }) face.ScaleTo(large ? 1.1f : 1, 0.2).With(Ease.OutBack);
    }

    /// <summary>Gives the ring the colour of the turn.</summary>
    public void Light(bool turn) => ring.Tint = turn ? Ramp.Gold.Mid : Ring;

    /// <summary>The player gave up.</summary>
    public void Fold(bool folded) => TintTo(folded ? FoldedTint : Color.White, 0.4);

    /// <summary>Lets the face shine in a colour, or not.</summary>
    public void Shine(Color? color)
    {
        shine.Active = color != null;
        rays.CancelTweens();
        if (color is not { } light) return;
        spr_img_profile_bg_win.Tint = Color.Mix(light, Ramp.Gold.Mid, 0.4f);
        rays.Tint = Ramp.Gold.Mid;
        rays.Rotation = 0;
        rays.TurnTo(-360, 14).Repeat();
    }

    private void Face(Node face, Sprite texture, Sprite rim, float radius)
    {
        Add(face);
        face.Add(new Sprite("ring:shadow") { Size = new(2 * radius + 8), Y = -2 });
        texture.Size = new(2 * radius);
        rim.Size = new(2 * radius + 6);
        face.Add(texture);
        face.Add(rim);
    }
}
