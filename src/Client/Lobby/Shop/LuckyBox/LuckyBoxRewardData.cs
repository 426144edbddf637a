using System.Globalization;
using Client.Net;

namespace Client.Lobby.Shop;

/// <summary>One reward of a draw, read from a text such as "CHIP:100000" or "AVATAR:AVT03*30@FREE".</summary>
public sealed class LuckyBoxRewardData
{
    /// <summary>Marks what comes on top as a present.</summary>
    public const string FREE = "@FREE";

    public string rwdType { get; private init; } = "";

    /// <summary>What stands below the reward; some have nothing.</summary>
    public string strTitle { get; private set; } = "";

    /// <summary>The picture of a currency.</summary>
    public string strRwd { get; private set; } = "";

    public string strAvatar { get; private set; } = "";
    public string strGirlChar { get; private set; } = "";
    public string strCard { get; private set; } = "";
    public bool bonus { get; private init; }

    /// <summary>The large picture of the reward, or nothing.</summary>
    public string Picture { get; private set; } = "";

    // What a currency looks like from which amount on.
    private static readonly Dictionary<string, (long Least, string Picture)[]> Heaps = new()
    {
        [Consts.ASSET_TYPE_CHIP] = [(1_000_000_000, "chips-mountain"), (200_000_000, "chips-sack"), (long.MinValue, "chips-few")],
        [Consts.ASSET_TYPE_COIN] = [(10_000, "coins-mountain"), (2_000, "coins-sack"), (long.MinValue, "coins-few")],
        [Consts.ASSET_TYPE_RUBY] = [(100, "rubies-chest"), (20, "rubies-dish"), (long.MinValue, "rubies-few")],
    };

    /// <summary>Reads one reward; none when it is not a type and a value.</summary>
    public static LuckyBoxRewardData? ParsReward(string text)
    {
        if (text.Split(':') is not [var type, var value]) return null;
        var reward = new LuckyBoxRewardData { rwdType = type, bonus = value.Contains(FREE) };
        reward.Read(value.Replace(FREE, ""));
        return reward;
    }

    /// <summary>The one or two rewards of an entry. Anything else is read as one.</summary>
    public static List<LuckyBoxRewardData?> ParsEntry(string entry) =>
        entry.Split(',') is [var first, var second] ? [ParsReward(first), ParsReward(second)] : [ParsReward(entry)];

    private void Read(string value)
    {
        var (id, days) = value.Split('*') is [var what, var time, ..] ? (what, time) : (value, null);
        switch (rwdType)
        {
            case Consts.ASSET_TYPE_CHIP or Consts.ASSET_TYPE_COIN or Consts.ASSET_TYPE_RUBY:
                long.TryParse(value, CultureInfo.InvariantCulture, out var amount);
                strTitle = StringUtil.ParseMoney(amount, rwdType);
                strRwd = Ware.IconOf(rwdType);
                Picture = "shop/" + Heaps[rwdType].First(heap => amount >= heap.Least).Picture;
                return;
            case Consts.PRD_CATEGORY_AVATAR:
                strAvatar = id;
                strTitle = AvatarData.GetTableRow(id)?.NAME ?? "";
                Picture = "avatar/" + id;
                break;
            case Consts.PRD_CATEGORY_GIRLCHAR:
                strGirlChar = id;
                strTitle = GirlCharManager.GetInstance().GetRowData(id).NAME ?? "";
                Picture = $"{ProductPicture.Costume}CTE{id}A";
                break;
            case "CARD":
                strCard = id;
                strTitle = id;
                break;
            default:
                return;
        }
        int.TryParse(days, CultureInfo.InvariantCulture, out var number);
        strTitle = days == null ? "" : $"{strTitle} {LocalizingManager.GetStr("shop_days", number)}";
    }
}
