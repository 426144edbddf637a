using Client.Net;

namespace Client.Tables;

/// <summary>
/// A chip on the table, a coin where coins are played for. Its colour is the unit (1, 만, 억, 조), its number 1, 10, 100 or 1000.
/// </summary>
public sealed class ChipObject : Sprite
{
    /// <summary>The size of chips that lie on the table.</summary>
    public const float OnTable = 0.88f;

    private static readonly string[] Colors = ["sky", "ruby", "gold", "violet"];
    private static readonly string[] Metals = ["coin-orange", "coin-steel", "coin-gold", "coin-violet"];
    private static readonly string[] Numbers = ["1", "10", "100", "1000"];

    /// <param name="power">The power of ten that it stands for.</param>
    /// <param name="covered">Another one lies on it, so that its number is not seen.</param>
    public ChipObject(int power, bool covered = false)
        : base(GetSpriteName(power, covered)) => Scale = new(OnTable);

    /// <summary>Of all chips that can lie on a table of the channel.</summary>
    public static IEnumerable<string> PicturesOfChannel =>
        Enumerable.Range(0, Colors.Length * Numbers.Length).SelectMany(power => new[] { GetSpriteName(power), GetSpriteName(power, true) })
            .Distinct();

    public static string GetSpriteName(int power, bool covered = false)
    {
        var color = (ChannelData.GetInstance().Current is { IsForCoins: true } ? Metals : Colors)[power / 4 % 4];
        return covered ? KnownName.Of($"chip/{color}") : KnownName.Of($"chip/{color}-{Numbers[power % 4]}");
    }

    /// <summary>An amount as chips: how many of each power of ten, the largest first.</summary>
    public static IEnumerable<(int Power, int Count)> Split(long amount)
    {
        long unit = 1;
        var power = 0;
        for (; amount / unit >= 10; power++) unit *= 10;
        for (; power >= 0; power--, unit /= 10)
            if (amount / unit % 10 is > 0 and var count) yield return (power, (int)count);
    }
}
