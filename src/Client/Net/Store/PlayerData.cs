using System.Globalization;

namespace Client.Net;

/// <summary>The player's wallet. Every display of money hears the signal of its currency.</summary>
public sealed class PlayerData : IClearable
{
    private (long Chip, long Coin, long Ruby, long Credit, long Rakeback) held;

    public Signal OnChangeChip { get; } = new();
    public Signal OnChangeRuby { get; } = new();
    public Signal OnChangeCoin { get; } = new();
    public Signal OnChangeCredit { get; } = new();
    public Signal OnChangeRakeback { get; } = new();

    /// <summary>Raised with all that a reply says about the player, for the features that keep a part of it themselves.</summary>
    public Signal<Dictionary<string, string>> OnParts { get; } = new();

    /// <summary>Raised last, whatever a reply changed.</summary>
    public Signal OnChangeData { get; } = new();

    /// <summary>Chips in the game wallet.</summary>
    public long chip { get => held.Chip; set => Set(out held.Chip, value, OnChangeChip); }

    /// <summary>Coins in the game wallet.</summary>
    public long coin { get => held.Coin; set => Set(out held.Coin, value, OnChangeCoin); }

    /// <summary>Rubies, paid and free together.</summary>
    public long ruby { get => held.Ruby; set => Set(out held.Ruby, value, OnChangeRuby); }

    /// <summary>Slot credit.</summary>
    public long credit { get => held.Credit; set => Set(out held.Credit, value, OnChangeCredit); }

    /// <summary>Coins that wait to be withdrawn.</summary>
    public long rakeback { get => held.Rakeback; set => Set(out held.Rakeback, value, OnChangeRakeback); }

    public float rakebackAccumRate { get; private set; }

    public long chipSafe { get; private set; }
    public long chipMax { get; private set; }
    public long chipMaxSafe { get; private set; }
    public long coinSafe { get; private set; }
    public long coinMax { get; private set; }
    public long coinMaxSafe { get; private set; }

    public long chipTotal => chip + chipSafe;
    public long coinTotal => coin + coinSafe;

    /// <summary>What the player had when <see cref="BackUpChipCoin"/> was called last.</summary>
    public long chipBefore { get; private set; }

    /// <inheritdoc cref="chipBefore"/>
    public long coinBefore { get; private set; }

    /// <summary>What the last reply said.</summary>
    public long chipAfter { get; private set; }

    /// <inheritdoc cref="chipAfter"/>
    public long coinAfter { get; private set; }

    public int kickOutTicket { get; set; }

    /// <summary>The level: "LV", "EXP", "MIN", "MAX".</summary>
    public Dictionary<string, long> dic_exp { get; private set; } = [];

    /// <summary>Refills: "LEFT_CHIP_CNT", "LEFT_COIN_CNT", "MAX_CHIP_CNT", "MAX_COIN_CNT".</summary>
    public Dictionary<string, long> dic_refill { get; private set; } = [];

    /// <summary>The inbox: "NEW" is "Y" while mail is unread.</summary>
    public Dictionary<string, string> dic_msg { get; private set; } = [];

    /// <summary>Takes what a reply says about the wallet; what it does not name stays.</summary>
    public void Init(Dictionary<string, string>? C_PlayerData)
    {
        if (C_PlayerData == null) return;
        if (C_PlayerData.TryGetValue("CHIP", out var text))
        {
            var chips = StringUtil.GetMoneyData(text);
            chip = chipAfter = GetValue(chips, "GAME");
            chipSafe = GetValue(chips, "SAFE");
            chipMax = GetValue(chips, "MAX");
            chipMaxSafe = GetValue(chips, "MAX_SAFE");
        }
        if (C_PlayerData.TryGetValue("COIN", out text))
        {
            var coins = StringUtil.GetMoneyData(text);
            coin = coinAfter = GetValue(coins, "GAME");
            coinSafe = GetValue(coins, "SAFE");
            coinMax = GetValue(coins, "MAX");
            coinMaxSafe = GetValue(coins, "MAX_SAFE");
        }
        if (C_PlayerData.TryGetValue("RUBY", out text))
        {
            var rubies = StringUtil.GetMoneyData(text);
            ruby = GetValue(rubies, "PAID") + GetValue(rubies, "FREE");
        }
        if (C_PlayerData.TryGetValue("EXP", out text)) dic_exp = StringUtil.GetMoneyData(text);
        if (C_PlayerData.TryGetValue("REFILL", out text)) dic_refill = StringUtil.GetMoneyData(text);
        if (C_PlayerData.TryGetValue("MSGBOX", out text)) dic_msg = StringUtil.ParseTypeValue(text);
        OnParts.Raise(C_PlayerData);
        if (C_PlayerData.TryGetValue("RAKEBACK", out text))
        {
            var pairs = StringUtil.ParseTypeValue(text);
            if (pairs.TryGetValue("COIN", out var coins))
                rakeback = long.TryParse(coins, CultureInfo.InvariantCulture, out var amount) ? amount : 0;
            if (pairs.TryGetValue("ACCUM_RATE", out var rate))
                rakebackAccumRate = float.TryParse(rate, CultureInfo.InvariantCulture, out var share) ? share : 0;
        }
        if (C_PlayerData.TryGetValue("KICKOUTTICKET", out text)) kickOutTicket = (int)GetValue(StringUtil.GetMoneyData(text), "CNT");
        OnChangeData.Raise();
    }

    /// <summary>An amount of a record, 0 when it is missing.</summary>
    public static long GetValue(Dictionary<string, long> record, string key) => record.GetValueOrDefault(key);

    /// <summary>What the player has of a channel's money.</summary>
    public long GetPlayerMoney(int moneyType) => moneyType switch { TableRowChannel.Coins => coin, TableRowChannel.Chips => chip, _ => 0 };

    /// <summary>The same with what lies in the safe box.</summary>
    public long GetPlayerTotalMoney(int moneyType) =>
        moneyType switch { TableRowChannel.Coins => coinTotal, TableRowChannel.Chips => chipTotal, _ => 0 };

    /// <summary>
    /// Remembers chips and coins for displays that are to go back to them. The game itself holds money back by <see cref="MoneyOnTheWay"/>.
    /// </summary>
    public void BackUpChipCoin()
    {
        chipBefore = chip;
        coinBefore = coin;
    }

    /// <summary>The displays go back to the amounts remembered; the wallet keeps the true ones.</summary>
    public void ShowBeforeChipCoin()
    {
        ShowBeforeChip();
        Withhold(Consts.ASSET_TYPE_COIN, coin - coinBefore);
        OnChangeCoin.Raise();
    }

    /// <summary>The displays show all that there is.</summary>
    public void ShowAfterChipCoin()
    {
        Withhold(Consts.ASSET_TYPE_CHIP, 0);
        Withhold(Consts.ASSET_TYPE_COIN, 0);
        OnChangeChip.Raise();
        OnChangeCoin.Raise();
    }

    /// <summary>The same as <see cref="ShowBeforeChipCoin"/>, for chips alone.</summary>
    public void ShowBeforeChip()
    {
        Withhold(Consts.ASSET_TYPE_CHIP, chip - chipBefore);
        OnChangeChip.Raise();
    }

    public void Clear()
    {
        held = default;
        chipSafe = 0;
        chipMax = 0;
        chipMaxSafe = 0;
        coinSafe = 0;
        coinMax = 0;
        coinMaxSafe = 0;
        OnChangeRakeback.Raise();
        rakebackAccumRate = 0;
        kickOutTicket = 0;
        chipBefore = 0;
        coinBefore = 0;
        chipAfter = 0;
        coinAfter = 0;
        Withhold(Consts.ASSET_TYPE_CHIP, 0);
        Withhold(Consts.ASSET_TYPE_COIN, 0);
        dic_exp = [];
        dic_refill = [];
        dic_msg = [];
    }

    private static void Withhold(string kind, long amount) => MoneyOnTheWay.GetInstance().Set(kind, new MoneyData(kind, amount));

    private static void Set(out long place, long value, Signal changed)
    {
        place = value;
        changed.Raise();
    }
}
