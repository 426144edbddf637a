using Client.Net;

namespace Client.Lobby.Shop;

/// <summary>What the player has already of that which the shop lends.</summary>
public static class Possession
{
    /// <summary>How long he still has a product's partner or avatar; no time for what he does not have, or has for good.</summary>
    public static TimeSpan Left(P_Product? product)
    {
        if (product?.opts?.GetValueOrDefault(ProductOption.PRODUCT)?.Split(':', '*') is not [var type, var id, ..]) return TimeSpan.Zero;
        var left = type switch
        {
            Consts.PRD_CATEGORY_GIRLCHAR => TimeSpan.FromSeconds(new GirlCharInfoData(id).GetLeftTime()),
            Consts.PRD_CATEGORY_AVATAR => WebServerData.GetInstance().avatarData.GetTimeSpan(id),
            _ => TimeSpan.Zero,
        };
        return left < TimeSpan.MaxValue ? left : TimeSpan.Zero;
    }
}
