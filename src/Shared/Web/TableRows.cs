using System.Text.Json;

namespace Shared;

/// <summary>The data tables by the name of their file; client and server read the same ones.</summary>
public enum TableFileName
{
    data_client_dating,
    data_client_girlchar_item,
    data_client_girlchar_text,
    data_client_mission,
    data_client_channel,
    data_client_achievement,
    data_client_avatar_item,
    data_client_costume_item,
    data_client_exp_level,
    data_client_url,
}

/// <summary>Reads a data table: a JSON array with one object a row.</summary>
public static class TableText
{
    public static List<T> Read<T>(string json) =>
        JsonSerializer.Deserialize<List<T>>(json, WebCodec.Json) ?? throw new JsonException("A data table is a list of rows.");
}

public sealed class TableRowDating
{
    public string ID = "";
    public string? GIRLCHAR, TYPE, MT;
    public long GOAL;
    public string? COMPLETEPRICE, COSTUME, NAME;
    public long CHIP;
    public string? MISSION_TYPE, MISSION_EXPANATION, DATING_BACKGROUND;
}

public sealed class TableRowGirl
{
    public string ID = "";
    public string? NAME, ICN, SPINE, PID_G, PID_O, PID_A;
    public int AGE;
    public string? PROFILE, LABEL;

    /// <summary>The product id in the store this client buys from.</summary>
    public string? PID => PID_G;
}

public sealed class TableRowGirlText
{
    public int ID;
    public string? ID_GIRL;
    public int ET;
    public string? ID_COSTUME, TXT;
    public int EMO;
    public string? FILE_NAME;
}

public sealed class TableRowMission
{
    public string ID = "";
    public string? ACT, TYPE;
    /// <summary>0 for daily missions, 1 for those of the lounge.</summary>
    public int TAB;
    public long GOAL;
    public string? TEXT, GOAL_RWD_DATA, VIPRWD, GO;
}

public sealed class TableRowChannel
{
    /// <summary>The bets where half of the pot is the highest one, whatever the channel has; written as <see cref="SB"/>.</summary>
    public const string HalfBets = "1,2,4,5,6,7";

    /// <summary>Friends' rooms have numbers of five digits, and only they.</summary>
    public const int FirstFriendNumber = 10_000, LastFriendNumber = 99_999;

    /// <summary>What a channel is played for, as <see cref="MT"/> has it.</summary>
    public const int Coins = 0, Chips = 1;

    public string ID = "";
    public string? LOG;
    /// <summary>The look of the channel's button; a row without one is no channel.</summary>
    public string? RES;
    public string? TXT;
    /// <summary>The numbers of the game, of its tab, of the money and of the rule.</summary>
    public int GT, CHANNERL_TAP, MT, RT;
    public long SEED, JPM, MIN, MAX;
    /// <summary>The number of the kind of channel.</summary>
    public int CT;
    /// <summary>The bets, joined by ",".</summary>
    public string? SB;
    public long POTFX, BCR_BET_MIN, BCR_BET_MAX, BCR_TIE_MIN, BCR_TIE_MAX, HOLDEM_MAX;

    public GameType Game => (GameType)GT;
    public bool IsClassic => Game is GameType.Poker7 or GameType.Baduki;
    public BaccaratRuleType BaccaratRule => (BaccaratRuleType)RT;
    public bool IsForCoins => MT == Coins;
    public bool IsListedLast => CT == 1;
    public bool IsForFriends => CT == 2;
    public bool IsDuel => CT == 3;
    public bool HasMaximum => MAX > 0;
    /// <summary>The first bets at Baduki are made on cards unseen.</summary>
    public bool IsBlind => Game == GameType.Baduki && RT == 2;
    /// <summary>High stakes of Hold'em are played by the plain rule only.</summary>
    public bool IsPlain => Game == GameType.Holdem && SEED >= 10_000;
}

public sealed class TableRowAchievement
{
    public string ID = "";
    public string? ACT, GOAL_RWD_DATA, TEXT;
    public int SORT;
    public string? GO;
}

public sealed class TableRowAvatar
{
    public string ID = "";
    public string? DEFAULT, NAME, IMAGE;
}

public sealed class TableRowCostumeItem
{
    public string ID = "";
    public string? ATTR, GIRLCHAR, NAME, SPINE, UV;
    /// <summary>"Y" for a season costume.</summary>
    public string? SPECIAL;
}

public sealed class TableLevelReward
{
    /// <summary>The level.</summary>
    public string ID = "";
    public string? REWARD;
}

public sealed class TableUrl
{
    public string NAME = "", URL = "";
}

/// <summary>All that a product of the shop can say in its options.</summary>
public static class ProductOption
{
    /// <summary>What the player gets: "CHIP:1000,AVATAR:AVT03*30", the avatar for 30 days.</summary>
    public const string PRODUCT = "PRODUCT";
    /// <summary>Its picture, or a costume, in which its partner is shown.</summary>
    public const string IMG = "IMG";
    /// <summary>The words on the ribbon of its card.</summary>
    public const string TAG = "TAG";
    /// <summary>With "Y" its card has a button that tells more.</summary>
    public const string INFO = "INFO";
    /// <summary>The currency of a price in real money.</summary>
    public const string PRICE_UNIT = "PRICE_UNIT";
    /// <summary>Whatever it says, each player can buy the product only once.</summary>
    public const string CODE = "CODE";
    /// <summary>It can be bought once a day, a week or a month: "DAILY", "WEEKLY", "MONTHLY".</summary>
    public const string CONDITION = "CONDITION";
    /// <summary>The kind of offer that a player must have earned to buy it.</summary>
    public const string OFFER = "OFFER";
    /// <summary>The ticket that a plan paid in won brings every week.</summary>
    public const string WEEKLY = "WEEKLY";
    /// <summary>What an event's package promises before it is bought; the table "event_package" has what it pays.</summary>
    public const string REWARDS = "REWARDS";
}

/// <summary>A product of the shop.</summary>
public sealed class TableRowProduct
{
    public string CATEGORY = "", ID = "", TYPE = "", NAME = "", PRICE = "";
    public int ORDER;
    /// <summary>By <see cref="ProductOption"/>.</summary>
    public Dictionary<string, string> OPTS = [];

    public P_Product ToProduct() => new() { type = TYPE, name = NAME, price = PRICE, order = ORDER, opts = OPTS };
}
