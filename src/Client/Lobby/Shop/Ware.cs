using System.Globalization;
using Client.Net;
using Client.Ui;

namespace Client.Lobby.Shop;

/// <summary>One thing that a product holds, as a player reads it: "5억" of "칩", "30일" of an avatar.</summary>
/// <param name="Type">CHIP, COIN, RUBY, AVATAR, GIRLCHAR, COSTUME or MEMBERSHIP.</param>
/// <param name="Amount">How much or how long.</param>
public sealed record Ware(string Type, string Picture, string Name, string Amount)
{
    /// <summary>Its name and how much it is.</summary>
    public string Text => $"{Name} {Amount}";

    /// <summary>As a sentence names it: "5억 칩", "콧수염 탐정 아바타".</summary>
    public string Spoken => IconOf(Type).Length > 0 ? $"{Amount} {Name}"
        : Type == Consts.PRD_CATEGORY_AVATAR ? LocalizingManager.GetStr("shop_avatar", Name)
        : Name;

    /// <summary>The picture of a currency.</summary>
    public static string IconOf(string? type) => type switch
    {
        Consts.ASSET_TYPE_CHIP => "icon/chip",
        Consts.ASSET_TYPE_COIN => "icon/coin",
        Consts.ASSET_TYPE_RUBY or Consts.ASSET_TYPE_FREE => "icon/ruby",
        _ => "",
    };

    /// <summary>The round picture of a girl.</summary>
    public static string GirlOf(string id) => $"avatar/girl-{GirlCharManager.IdToIndex(id) + 1}";

    /// <summary>What a product holds; nothing when it does not say.</summary>
    public static List<Ware> Of(P_Product? product)
    {
        var wares = Read(product?.opts?.GetValueOrDefault(ProductOption.PRODUCT));
        if (product?.opts?.GetValueOrDefault(ProductOption.WEEKLY) is { } ticket)
            wares.Add(new(ProductOption.WEEKLY, "icon/ticket", LocalizingManager.GetStr(ticket.ToLowerInvariant()),
                LocalizingManager.GetStr("shop_weekly")));
        return wares;
    }

    /// <summary>Reads a list such as "CHIP:1000,AVATAR:AVT03*30"; what cannot be read is left out.</summary>
    public static List<Ware> Read(string? goods) => [.. (goods ?? "").Replace("@FREE", "").Split(',').Select(One).OfType<Ware>()];

    private static Ware? One(string text)
    {
        if (text.Split(':') is not [var type, var value]) return null;
        if (IconOf(type) is { Length: > 0 } icon)
        {
            long.TryParse(value, CultureInfo.InvariantCulture, out var amount);
            // Written like the player's money above; rubies like the price beside them.
            var money = type is Consts.ASSET_TYPE_CHIP or Consts.ASSET_TYPE_COIN;
            var written = money ? StringUtil.ParseMoney(amount) : StringUtil.GetComma(amount);
            return new(type, icon, StringUtil.ParseAsset(type), written);
        }
        var (id, days) = value.Split('*') is [var lent, var time]
            ? (lent, LocalizingManager.GetStr("shop_days", time))
            : (value, LocalizingManager.GetStr("shop_for_good"));
        return type switch
        {
            Consts.PRD_CATEGORY_AVATAR => new(type, "avatar/" + id, AvatarData.GetTableRow(id)?.NAME ?? "", days),
            Consts.PRD_CATEGORY_GIRLCHAR => new(type, GirlOf(id), GirlCharManager.GetInstance().GetRowData(id).NAME ?? "", days),
            "COSTUME" => new(type, Portraits.OfCostume(id),
                LocalizingManager.GetStr(CostumeItemManager.GetInstance().GetRowData(id)?.NAME), days),
            Consts.PRD_CATEGORY_MEMBERSHIP =>
                new(type, Portraits.OfPlan(id), LocalizingManager.GetStr("shop_plan_" + id.ToLowerInvariant()), days),
            _ => null,
        };
    }
}
