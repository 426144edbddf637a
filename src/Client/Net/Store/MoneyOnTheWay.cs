namespace Client.Net;

/// <summary>
/// What is the player's already but has not reached his purse for the eye: it flies there, lies in a box, or waits for the calendar to be
/// opened. The wallet has it; only the displays of money leave it out.
/// </summary>
public sealed class MoneyOnTheWay : cSingletonNative<MoneyOnTheWay>
{
    private readonly Dictionary<object, MoneyData[]> held = [];

    public MoneyOnTheWay() => Events.OnChange.Listen(OnChange.Raise);

    public Signal OnChange { get; } = new();

    private static EventData Events => WebServerData.GetInstance().eventDatas;

    /// <summary>How much of a currency is still to come.</summary>
    public long Of(string kind) =>
        held.Values.SelectMany(money => money).Concat(Read(Events.UnseenGifts))
            .Where(money => money.type == kind).Sum(money => money.value);

    /// <summary>Keeps money back until the returned routine is stopped, or its holder leaves the stage.</summary>
    /// <param name="goods">Lists such as "CHIP:1000,RUBY:5,AVATAR:AVT03*30"; what is no money does not matter.</param>
    public Routine Hold(Node holder, IEnumerable<string> goods) => holder.Run(Keep([.. Read(goods)]));

    /// <summary>What someone keeps back from now on; nothing lets all of it arrive.</summary>
    internal void Set(object holder, params MoneyData[] money)
    {
        held[holder] = money;
        OnChange.Raise();
    }

    private IEnumerator<Wait> Keep(MoneyData[] money)
    {
        Set(money, money);
        try
        {
            yield return Wait.For(new Ending());
        }
        finally
        {
            held.Remove(money);
            OnChange.Raise();
        }
    }

    private static IEnumerable<MoneyData> Read(IEnumerable<string> goods) =>
        goods.SelectMany(list => list.Replace("@FREE", "").Split(',')).Select(MoneyData.Parse).OfType<MoneyData>();
}
