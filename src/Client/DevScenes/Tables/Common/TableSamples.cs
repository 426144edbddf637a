using Client.Net;
using Client.Tables.Classic;
using static Shared.CardType;

namespace Client.DevScenes.Tables;

/// <summary>The made-up cards, amounts and people of the tables' developer scenes.</summary>
public static class TableSamples
{
    public const string ChipChannel = "CPP1M", CoinChannel = "CHD100", Nickname = "달빛에이스";

    public static PlayerInfo Player => new() { PlayerId = "5933", Nickname = Nickname, TableIdx = 1, Money = 9_999_775_625 };

    private static Random Chance => App.Current.Random;

    /// <summary>Any card but a high ace.</summary>
    public static CardType RandomCard() => (CardType)(101 + 100 * Chance.Next(4) + Chance.Next(13));

    /// <summary>From ten to the given power on, spread evenly over nine numbers of digits.</summary>
    public static long RandomMoney(int leastPower = 4) => (long)MathF.Pow(10, leastPower + 9 * Chance.NextSingle());

    /// <summary>Reads "DA H5↓ ?": a card face up, one face down, and one that nobody here can see.</summary>
    public static List<CardInfo> Cards(string names) =>
    [
        .. names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => name == "?"
            ? new CardInfo { Card = None }
            : new CardInfo { Card = Enum.Parse<CardType>(name.TrimEnd('↓')), Open = !name.EndsWith('↓') }),
    ];

    public static CardType[] Types(string names) => [.. Cards(names).Select(card => card.Card)];

    /// <summary>Five results whose hands are named with their cards.</summary>
    public static GameResultData[] TableA() => WithWinners(
    [
        Row("111", Poker7Hand.NoPair, [], -1_005_000),
        Row("222", Poker7Hand.FullHouse, [C3, D3, S3, H10, C10], -300_000_000),
        Row("333", Poker7Hand.FourOfAKind, [CA, DA, SA, HA], 40_301_010_000),
        Row("444", Poker7Hand.Straight, [C2, D3, S4, H5, H6, C7, S8], 5000),
        Row("555", Poker7Hand.TwoPair, [C2, D2, S4, H4], -40_000_000_000),
    ]);

    /// <summary>Five results with the bare names of their hands.</summary>
    public static GameResultData[] TableB() => WithWinners(
    [
        Row("111", Poker7Hand.OnePair, null, -1_005_000),
        Row("222", Poker7Hand.TwoPair, null, -300_000_000),
        Row("333", Poker7Hand.ThreeOfAKind, null, -40_000_000_000),
        Row("444", Poker7Hand.Straight, null, 5000),
        Row("555", Poker7Hand.RoyalFlush, null, 40_301_010_000),
    ]);

    private static GameResultData Row(string nickname, Poker7Hand hand, CardType[]? cards, long money) => new(
        nickname,
        cards == null
            ? HandNames.HandToString(GameType.Poker7, (int)hand, LocalizingManager.GetStr)
            : HandNames.GetHandString(GameType.Poker7, (int)hand, cards, LocalizingManager.GetStr),
        money,
        false);

    // The same row may be drawn twice: one or two win.
    private static GameResultData[] WithWinners(GameResultData[] rows)
    {
        int[] winners = [Chance.Next(rows.Length), Chance.Next(rows.Length)];
        return [.. rows.Select((row, index) => row with { isWin = winners.Contains(index) })];
    }

    /// <summary>Notes game and channel as the lobby does before a table opens; the scene before may have left others.</summary>
    public static void Choose(GameType game, string channel)
    {
        GameServerData.GetInstance().game_type = game;
        ChannelData.GetInstance().SetChannelName(channel);
    }
}
