namespace Server;

/// <summary>
/// The roulette of numbers: every day has its own, and who hits more of them wins more. Each number of a wheel is equally likely.
/// </summary>
internal sealed class Roulette(ServerContext context) : IServerPart
{
    private const int GroupNumbers = 6, HighestNumber = 9;

    // How many numbers the other wheels have, by their colours.
    private static readonly (string Colour, int Count)[] wheelsAfterFirst = [("R0", 4), ("R1", 5), ("R2", 6)];

    private sealed class Prize
    {
        public string PRICE = "", GRADE = "";
        public long REWARD { get; set; }
    }

    private readonly Random chance = context.Chance("roulette");
    private readonly Dictionary<string, Dictionary<string, long>> prizes = context.Tables.Read<Prize>("roulette")
        .GroupBy(prize => prize.PRICE)
        .ToDictionary(price => price.Key, price => price.ToDictionary(prize => prize.GRADE, prize => prize.REWARD));

    public void AddHandlers(WebHandlers handlers)
    {
        handlers.Add<ToS_ROULETTE_INFO, ToC_ROULETTE_INFO>(Tell);
        handlers.Add<ToS_PLAY_ROULETTE, ToC_PLAY_ROULETTE>(Play);
    }

    private ToC_ROULETTE_INFO Tell(WebCall call, ToS_ROULETTE_INFO request)
    {
        var (wheels, numbers) = Today();
        return new()
        {
            numbers = numbers,
            wheels = wheelsAfterFirst.Index().ToDictionary(wheel => wheel.Item.Colour, wheel => wheels[wheel.Index + 1]),
            prices = [.. prizes.Keys],
            rewards = prizes,
        };
    }

    private ToC_PLAY_ROULETTE Play(WebCall call, ToS_PLAY_ROULETTE request)
    {
        if (!prizes.TryGetValue(request.price ?? "", out var rewards))
            throw new WebError("룰렛 정보가 바뀌었습니다. 다시 들어와 주세요.");
        HoldingLimit.Demand(call, Asset.Chip);
        Price.Pay(call, request.price!, "roulette");
        var (wheels, numbers) = Today();
        int[] drawn;
        lock (chance)
            drawn = [.. wheels.Select(wheel => wheel[chance.Next(wheel.Count)])];
        // All four hit is the first grade, one or none the last.
        var grade = $"G{Math.Min(4, 5 - drawn.Zip(numbers).Count(pair => pair.First == pair.Second))}";
        call.Change(Asset.Chip, rewards[grade], "roulette");
        Deeds.Note(context, call, "EVENT");
        return new() { grade = grade, price = request.price, result = "success", resultNumber = string.Join(',', drawn) };
    }

    /// <summary>The wheels and the numbers of the day; the same for everyone.</summary>
    private (List<List<int>> Wheels, List<int> Numbers) Today()
    {
        var random = new Random(DateOnly.FromDateTime(context.Time.GetLocalNow().Date).DayNumber);
        List<List<int>> wheels = [[.. Enumerable.Range(1, GroupNumbers)]];
        foreach (var (_, count) in wheelsAfterFirst)
        {
            int[] all = [.. Enumerable.Range(1, HighestNumber)];
            random.Shuffle(all);
            wheels.Add([.. all.Take(count).Order()]);
        }
        return (wheels, [.. wheels.Select(wheel => wheel[random.Next(wheel.Count)])]);
    }
}
