namespace Server;

/// <summary>Rewards and prices as tables write them: "CHIP:1000,RUBY:5". Coins are whole here.</summary>
internal static class Reward
{
    private static readonly Dictionary<string, (Asset Asset, long Unit, string Name)> kinds = new()
    {
        ["CHIP"] = (Asset.Chip, 1, "칩"),
        ["COIN"] = (Asset.Coin, PlayerState.Coin, "코인"),
        ["RUBY"] = (Asset.RubyFree, 1, "루비"),
    };

    /// <summary>Gives a reward and notes why.</summary>
    public static void Give(WebCall call, string reward, string reason)
    {
        foreach (var (kind, amount) in PairText.ReadAmounts(reward))
            call.Change(kinds[kind].Asset, amount * kinds[kind].Unit, reason);
    }

    /// <summary>A reward as a player reads it: "1억 칩, 5 루비".</summary>
    public static string Describe(string reward) =>
        string.Join(", ", PairText.ReadAmounts(reward).Select(pair => $"{StringUtil.ParseMoney(pair.Value)} {kinds[pair.Key].Name}"));
}
