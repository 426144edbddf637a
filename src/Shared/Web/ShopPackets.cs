namespace Shared;

public sealed class ToS_PURCHASE_PRODUCT : ToS_PACKETBASE, IRequest<ToC_PURCHASE_PRODUCT>
{
    public string? productType, productId, price;
    public Dictionary<string, string>? options;
}

public sealed class ToC_PURCHASE_PRODUCT : ToC_PACKETBASE
{
    public string? productType, productId, price;
    public Dictionary<string, string>? options;
    public List<string>? resultData;
}

public sealed class ToS_PRODUCT_INFO : ToS_PACKETBASE, IRequest<ToC_PRODUCT_INFO>
{
    public string? productType, productId;
}

public sealed class ToC_PRODUCT_INFO : ToC_PACKETBASE
{
    public string? productType, productId, productInfo;
}

public sealed class ToS_REFRESH_EXPIRED_ITEM : ToS_PACKETBASE, IRequest<ToC_REFRESH_EXPIRED_ITEM>
{
    /// <summary>"MEMBERSHIP", "AVATAR" or "GIRLCHAR".</summary>
    public string? itemType;
}

public sealed class ToC_REFRESH_EXPIRED_ITEM : ToC_PACKETBASE
{
    public string? itemType;
}

public sealed class ToS_SAFEBOX : ToS_PACKETBASE, IRequest<ToC_SAFEBOX>
{
    /// <summary>"CHIP_TO_SAFE", "COIN_TO_SAFE", "CHIP_TO_GAME" or "COIN_TO_GAME".</summary>
    public string? move;
    public long amount;
}

public sealed class ToC_SAFEBOX : ToC_PACKETBASE
{
    public string? move;
    public long amount;
}

public sealed class ToS_WITHDRAW_RAKEBACK_COIN : ToS_PACKETBASE, IRequest<ToC_WITHDRAW_RAKEBACK_COIN>
{
    public long amountWithdrawCoin;
}

public sealed class ToC_WITHDRAW_RAKEBACK_COIN : ToC_PACKETBASE;

public sealed class ToS_ADVERTISING : ToS_PACKETBASE, IRequest<ToC_ADVERTISING>
{
    /// <summary>"PLAYAD" or "REWARD".</summary>
    public string? action;
    /// <summary>"LOBBY", "DAILY", "GMCNT", "REFILL", "NULL", "FREECOIN" or "ADCOIN".</summary>
    public string? type;
    public string? data;
}

public sealed class ToC_ADVERTISING : ToC_PACKETBASE
{
    public string? action, type, result;
}

public sealed class ToS_LOTTERYTICKET : ToS_PACKETBASE, IRequest<ToC_LOTTERYTICKET>
{
    public string? type;
}

public sealed class ToC_LOTTERYTICKET : ToC_PACKETBASE
{
    public string? type;
}

public sealed class ToS_ROULETTE_INFO : ToS_PACKETBASE, IRequest<ToC_ROULETTE_INFO>;

public sealed class ToC_ROULETTE_INFO : ToC_PACKETBASE
{
    /// <summary>Today's numbers, one for each wheel.</summary>
    public List<int>? numbers;
    /// <summary>The numbers on each wheel after the first, by the wheel's colour: "R0", "R1", "R2".</summary>
    public Dictionary<string, List<int>>? wheels;
    public List<string>? prices;
    /// <summary>The chips won, by price and grade.</summary>
    public Dictionary<string, Dictionary<string, long>>? rewards;
}

public sealed class ToS_PLAY_ROULETTE : ToS_PACKETBASE, IRequest<ToC_PLAY_ROULETTE>
{
    public string? price;
}

public sealed class ToC_PLAY_ROULETTE : ToC_PACKETBASE
{
    public string? grade, price, result, resultNumber;
}

public sealed class P_Product
{
    public string? type, name;
    /// <summary>An asset type, ":" and an amount.</summary>
    public string? price;
    public int order;
    public Dictionary<string, string>? opts;
}

public sealed class P_Membership
{
    public string? type;
    /// <summary>Seconds until the plan ends, and until it is renewed; none when it does neither.</summary>
    public long? leftSec, renewSec;
}
