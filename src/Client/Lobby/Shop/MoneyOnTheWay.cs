using Client.Net;

namespace Client.Lobby.Shop;

/// <summary>
/// What is the player's already but has not reached his purse for the eye: it flies there, lies in a box, or waits for the calendar to be
/// opened. The displays of money leave it out.
/// </summary>
public sealed class MoneyOnTheWay : cSingletonDestroyObject<MoneyOnTheWay>
{
    /// <summary>Every currency that flies.</summary>
    public static readonly string[] All = [Consts.ASSET_TYPE_CHIP, Consts.ASSET_TYPE_COIN, Consts.ASSET_TYPE_RUBY];

    private readonly Dictionary<Node, List<MoneyData>> held = [];

    public MoneyOnTheWay() => ListenAlways(Events.OnChange, OnChange.Raise);

    public Signal OnChange { get; } = new();

    private static EventData Events => WebServerData.GetInstance().eventDatas;

    /// <summary>How much of a currency is still to come.</summary>
    public long Of(string kind) =>
        held.Values.SelectMany(money => money).Concat(Read(Events.UnseenGifts))
            .Where(money => money.type == kind).Sum(money => money.value);

    /// <summary>Keeps money back; a list such as "CHIP:1000,RUBY:5" also names what is no money.</summary>
    /// <param name="holder">Whoever lets it arrive.</param>
    /// <param name="kinds">Only these currencies.</param>
    public void Hold(Node holder, IEnumerable<string> goods, params string[] kinds)
    {
        held[holder] = [.. Read(goods).Where(money => kinds.Contains(money.type))];
        OnChange.Raise();
    }

    /// <summary>What someone kept back has arrived.</summary>
    public void Land(Node holder)
    {
        if (held.Remove(holder)) OnChange.Raise();
    }

    private static IEnumerable<MoneyData> Read(IEnumerable<string> goods) =>
        goods.SelectMany(list => list.Replace("@FREE", "").Split(',')).Select(MoneyData.Parse).OfType<MoneyData>();
}
