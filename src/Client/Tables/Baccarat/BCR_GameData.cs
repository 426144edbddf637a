using System.Globalization;
using Client.Net;
using Area = Shared.BaccaratBettingType;
using Road = Client.Tables.Baccarat.BCR_ScoreboardData;

namespace Client.Tables.Baccarat;

/// <summary>A coin that can be bet.</summary>
/// <param name="Number">By which the server knows it: its place in the channel's list, from 1.</param>
public readonly record struct BetCoin(int Number, long Value)
{
    public string Text => StringUtil.ParseMoney(Value);
}

/// <summary>The state of the Baccarat table between two messages: step, own seat, coins and limits, the last bets and the roads.</summary>
public sealed class BCR_GameData : cSingletonNative<BCR_GameData>
{
    /// <summary>Far more than a stack shows; it keeps a huge amount from becoming a huge list.</summary>
    private const int MostOfOneCoin = 100;

    private int _mySeatIndex;

    /// <summary>Raised whenever the own seat is told, also when it stays.</summary>
    public Signal OnChangeMySeatIndex { get; } = new();

    /// <summary>The roads were laid out anew.</summary>
    public Signal OnChangeScoreBoard { get; } = new();

    public BaccaratGameStep step { get; set; }
    public string roomId { get; set; } = "";

    /// <summary>1 to 7; 0 while the player watches.</summary>
    public int mySeatIndex
    {
        get => _mySeatIndex;
        set
        {
            _mySeatIndex = value;
            OnChangeMySeatIndex.Raise();
        }
    }

    /// <summary>The <see cref="BetCoin.Number"/> of the chosen coin; 0 for none.</summary>
    public int type_coin { get; private set; }

    /// <summary>The player has ended his betting for this round.</summary>
    public bool isBetDone { get; set; }

    /// <summary>The channel's coins, the smallest first. Buttons, bets and stacks all follow this one list.</summary>
    public List<BetCoin> list_bet { get; } = [];

    public long max_bet { get; set; }
    public long min_bet { get; set; }
    public long max_tie { get; set; }
    public long min_tie { get; set; }
    public BaccaratRuleType rule { get; private set; }

    /// <summary>The player's bets of the previous round.</summary>
    public Dictionary<Area, long> dic_prev { get; } = [];

    /// <summary>The hands of the shoe, the first one first.</summary>
    public List<BCR_ScoreboardCellData> list_scoreboard { get; } = [];

    public Road scoreboard1 { get; } = new(Road.TYPE.beadPlate);
    public Road scoreboard2 { get; } = new(Road.TYPE.bigRoad);
    public Road scoreboard3 { get; } = new(Road.TYPE.bigEyeBoy);
    public Road scoreboard4 { get; } = new(Road.TYPE.smallRoad);
    public Road scoreboard5 { get; } = new(Road.TYPE.cockroachPig);

    /// <summary>The place of the chosen coin in <see cref="list_bet"/>; -1 when this table has no such coin.</summary>
    public int CoinIndex => list_bet.FindIndex(coin => coin.Number == type_coin);

    private static C_BaccaratPlayer? Mine => BCR_PlayerDataManager.GetInstance().Mine;

    /// <summary>Takes coins, limits and rule of a channel; an unknown one has none.</summary>
    public void InitBetList(string channel)
    {
        var row = ChannelData.GetInstance().GetData(channel) ?? new();
        list_bet.Clear();
        list_bet.AddRange((row.SB ?? "").Split(',')
            .Select((text, place) => new BetCoin(place + 1, long.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : 0))
            .Where(coin => coin.Value > 0)
            .OrderBy(coin => coin.Value));
        max_bet = row.BCR_BET_MAX;
        min_bet = row.BCR_BET_MIN;
        max_tie = row.BCR_TIE_MAX;
        min_tie = row.BCR_TIE_MIN;
        rule = row.BaccaratRule;
    }

    /// <summary>Chooses a coin by its place in <see cref="list_bet"/>.</summary>
    public void SetCoinType(int index) => type_coin = list_bet.ElementAtOrDefault(index).Number;

    /// <summary>The request for the chosen coin on an area. None without a coin: the bare area would be read as a command.</summary>
    public int? GetActionData(Area type) => CoinIndex < 0 ? null : type_coin * 10 + (int)type;

    public long GetMax(Area type) => Limit(type, max_bet, max_tie);

    public long GetMin(Area type) => Limit(type, min_bet, min_tie);

    /// <summary>An amount as places in <see cref="list_bet"/>, the largest first; the place behind the list is the maximum chip.</summary>
    public List<int> GetCoinSplit(long num)
    {
        if (num >= max_bet) return [list_bet.Count];
        var split = new List<int>();
        for (var index = list_bet.Count - 1; index >= 0; index--)
        {
            var value = list_bet[index].Value;
            split.AddRange(Enumerable.Repeat(index, (int)Math.Min(num / value, MostOfOneCoin)));
            num %= value;
        }
        // What is left is less than the smallest coin, and shown as one.
        if (num > 0) split.Add(0);
        return split;
    }

    public bool IsSeat() => mySeatIndex != 0;

    public bool GetIsExistReserved() => Mine is { ExitReserved: true };

    /// <summary>Whether the player may stand up or move: bets hold him once they cannot be taken back.</summary>
    public bool GetIsMoveEnable() => step == BaccaratGameStep.BETTING && !isBetDone || Mine is not { TotalBetting: > 0 };

    public void SetPrevBet(Area type, long betting) => dic_prev[type] = betting;

    public long GetPrevBet(Area type) => dic_prev.GetValueOrDefault(type);

    public void ResetPrevBet() => dic_prev.Clear();

    /// <summary>Takes a room's record in place of the hands that were known.</summary>
    public void UpdateScoreboard(string? record)
    {
        list_scoreboard.Clear();
        list_scoreboard.AddRange(Road.Parsing(record));
        LayRoads();
    }

    /// <summary>Lays <see cref="list_scoreboard"/> out on the five roads.</summary>
    public void LayRoads()
    {
        foreach (var road in new[] { scoreboard1, scoreboard2, scoreboard3, scoreboard4, scoreboard5 }) road.SetData(list_scoreboard);
        OnChangeScoreBoard.Raise();
    }

    private static long Limit(Area type, long sides, long others) => type switch
    {
        Area.PW or Area.BW => sides,
        Area.PP or Area.TIE or Area.BP => others,
        _ => 0,
    };
}
