namespace Server;

/// <summary>What kind of room a table stands in.</summary>
public enum RoomKind
{
    /// <summary>Found by quick entry into a channel.</summary>
    Common,
    /// <summary>Listed, opened by players, with a host, watchers and a waiting list.</summary>
    Lounge,
    /// <summary>For those who know its number.</summary>
    Friend,
    /// <summary>Two players.</summary>
    Versus,
}

/// <summary>A room's fixed properties.</summary>
/// <param name="Channel">The channel with its stakes and rules.</param>
/// <param name="Kind">The kind of room.</param>
/// <param name="Number">The number that players see.</param>
/// <param name="Seats">How many can play.</param>
/// <param name="Options">
/// The option letters. Baduki: "F" or "H" for the highest bet, "Y" for a blind first betting. Hold'em: "N" plain, "C" with a choice of
/// cards, "B" with a blind first betting.
/// </param>
public sealed record RoomSetup(TableRowChannel Channel, RoomKind Kind, int Number, int Seats, string Options)
{
    private const int CapInSeeds = 10_000;

    /// <summary>The key of the room lists; its last part names the room.</summary>
    public string Id { get; } = $"{Channel.ID}_{Channel.GT}_{Number}";
    public GameType Game => Channel.Game;
    public Asset Asset => AssetOf(Channel);
    public bool Blind => Options.Contains('Y');
    /// <summary>Half betting leaves out the doubled and the full bet.</summary>
    public Stakes Stakes { get; } = new(Channel.SEED, Channel.HOLDEM_MAX > 0 ? Channel.HOLDEM_MAX : Channel.SEED * CapInSeeds,
        (Options.Contains('H') ? TableRowChannel.HalfBets : Channel.SB!).Split(',').Select(bet => (BettingType)int.Parse(bet)).ToHashSet());

    /// <summary>
    /// Whether a player's money fits the channel: with the safe box it reaches the minimum, without it stays below the maximum.
    /// </summary>
    public static bool Welcomes(TableRowChannel channel, Func<Asset, long> balance)
    {
        var (wallet, all) = Money(channel, balance);
        return wallet >= channel.SEED && all >= channel.MIN && (!channel.HasMaximum || wallet < channel.MAX);
    }

    /// <summary>The words for who is not welcome.</summary>
    public static string Terms(TableRowChannel channel, Func<Asset, long> balance)
    {
        var name = channel.IsForCoins ? "코인" : "칩";
        var least = Math.Max(channel.MIN, channel.SEED);
        var (wallet, all) = Money(channel, balance);
        if (wallet < channel.SEED && all >= least) return $"{name}이 금고에 있습니다.\n출금하신 후 입장해 주세요.";
        var range = $"{StringUtil.ParseMoney(least)} 이상" + (channel.HasMaximum ? $" {StringUtil.ParseMoney(channel.MAX)} 미만" : "");
        return $"보유 금액이 채널의 입장 조건에 맞지 않습니다.\n입장 조건: {range} ({name})";
    }

    /// <summary>What a channel plays for.</summary>
    public static Asset AssetOf(TableRowChannel channel) => channel.IsForCoins ? Asset.Coin : Asset.Chip;

    private static (long Wallet, long All) Money(TableRowChannel channel, Func<Asset, long> balance)
    {
        var (asset, safe) = channel.IsForCoins ? (Asset.Coin, Asset.CoinSafe) : (Asset.Chip, Asset.ChipSafe);
        var unit = AccountPurse.UnitOf(asset);
        return (balance(asset) / unit, (balance(asset) + balance(safe)) / unit);
    }
}
