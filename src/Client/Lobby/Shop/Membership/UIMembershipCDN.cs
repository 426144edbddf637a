using Client.Net;

namespace Client.Lobby.Shop;

/// <summary>A plan's card without its words: the board in the colour of its grade, and a picture in its niche.</summary>
public sealed class UIMembershipCDN : Sprite
{
    private readonly ProductPicture niche = new(new(212, 200)) { Position = new(-146, 24) };

    public UIMembershipCDN() => Add(niche);

    /// <param name="reference">The picture in the niche.</param>
    public void Init(MEMBERSHIP_GRADE grade, string reference)
    {
        Picture = grade == MEMBERSHIP_GRADE.PREMIUM ? "shop/card-premium-plan" : "shop/card-gold-plan";
        niche.Load(reference);
    }
}
