using Client.Net;

namespace Client.Lobby.Shop;

/// <summary>What the player has already of that which the shop lends.</summary>
public static class Possession
{
    /// <summary>How long he still has a product's partner or avatar; no time for what he does not have, or has for good.</summary>
    public static TimeSpan Left(P_Product? product)
    {
        if (product?.opts?.GetValueOrDefault("PRODUCT")?.Split(':', '*') is not [var type, var id, ..]) return TimeSpan.Zero;
        return type switch
        {
            Consts.PRD_CATEGORY_GIRLCHAR => TimeSpan.FromSeconds(new GirlCharInfoData(id).GetLeftTime()),
            Consts.PRD_CATEGORY_AVATAR when WebServerData.GetInstance().avatarData.GetTimeSpan(id) is var left && left < TimeSpan.MaxValue => left,
            _ => TimeSpan.Zero,
        };
    }
}
