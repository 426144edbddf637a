using Client.Net;

namespace Client.Tables;

/// <summary>How a bet is called and coloured, on buttons, at the seats and in the settings.</summary>
/// <param name="Key">Its colour in the pictures "bet:KEY" and "bet-mark:KEY".</param>
/// <param name="Strong">A raise that is worth a stronger light.</param>
public sealed record BetLook(string Key, string Name, Color Top, Color Bottom, bool Strong = false)
{
    private static readonly BetLook None = Of("none", "", 181, 168, 175, 140, 128, 140);

    /// <summary>All bets that a player can make by a button.</summary>
    public static readonly IReadOnlyDictionary<BettingType, BetLook> All = new Dictionary<BettingType, BetLook>
    {
        [BettingType.Die] = None with { Key = "die", Name = "다이" },
        [BettingType.Call] = Of("call", "콜", 255, 242, 129, 255, 163, 66),
        [BettingType.Double] = Of("double", "따당", 82, 181, 218, 39, 138, 190),
        [BettingType.Half] = Of("half", "하프", 49, 218, 126, 17, 172, 94, true),
        [BettingType.Quarter] = Of("quarter", "쿼터", 233, 96, 238, 181, 56, 200),
        [BettingType.Check] = Of("check", "체크", 224, 121, 20, 194, 66, 21),
        [BettingType.Seed] = Of("seed", "삥", 143, 91, 229, 152, 120, 235),
        [BettingType.Full] = Of("full", "풀", 233, 96, 238, 181, 56, 200, true),
        [BettingType.Max] = Of("max", "맥스", 255, 77, 59, 206, 28, 28, true),
        [BettingType.HoldemFree] = Of("free", "레이즈", 255, 59, 174, 208, 15, 151, true),
    };

    /// <summary>Colours a name from top to bottom.</summary>
    public Gradient Gradient { get; } = new(Top, Bottom);

    public static BetLook Of(BettingType type) => All.GetValueOrDefault(type, None);

    /// <summary>The name of a bet at the table that is played.</summary>
    public static string ToText(BettingType type) =>
        type == BettingType.Die && GameServerData.GetInstance().game_type == GameType.Holdem ? "폴드" : Of(type).Name;

    private static BetLook Of(string key, string name, int r, int g, int b, int r2, int g2, int b2, bool strong = false) =>
        new(key, name, new(r / 255f, g / 255f, b / 255f), new(r2 / 255f, g2 / 255f, b2 / 255f), strong);
}
