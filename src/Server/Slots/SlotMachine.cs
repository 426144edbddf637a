namespace Server;

/// <summary>
/// The rules of one machine, pure: where the player stands and an order give a round and where he stands then. As it is, it plays a
/// record's reels, pays and free spins; a machine that does more derives from it.
/// </summary>
public class SlotMachine(SlotTheme theme)
{
    /// <summary>A round that is refused so often can never be drawn: the record is wrong.</summary>
    private const int MostDraws = 100_000;

    private readonly LineEvaluator lines = new(new(theme.Pays), theme.Lines, theme.Wilds.Keys, theme.Together, theme.WildsAnywhere);
    private readonly WaysEvaluator ways = new(new(theme.Pays), theme.Wilds.Keys, theme.Together);
    private readonly AnywhereEvaluator anywhere = new(new(theme.Pays));
    private readonly bool wildsMultiply = theme.Wilds.Values.Any(multiplier => multiplier > 1);

    public SlotTheme Theme { get; } = theme;

    protected PayTable Pays { get; } = new(theme.Pays);

    /// <summary>What the player can pick now; nothing while the next round needs no choice.</summary>
    public virtual IReadOnlyList<int> Picks(SlotProgress progress) => [];

    /// <summary>What a spin costs at this moment: nothing within a feature.</summary>
    public virtual long Stake(SlotProgress progress, SlotOrder order) =>
        progress.InBase ? order.LineBet * Theme.LineCount * (order.Offer?.Price ?? 1) : 0;

    /// <summary>The order that a request stands for; null for a price, an offer or a pick that the machine doesn't have.</summary>
    /// <param name="progress">Where the player stands.</param>
    /// <param name="lineBet">The request's line bet.</param>
    /// <param name="price">The price that it names for a feature, 0 for none. Within a feature it means nothing.</param>
    /// <param name="method">Its method of buying.</param>
    /// <param name="numbers">Its further numbers: those of an offer, or a pick.</param>
    public SlotOrder? Read(SlotProgress progress, long lineBet, long price, int method, IReadOnlyList<int> numbers)
    {
        if (Picks(progress) is { Count: > 0 } open)
            return numbers is [var pick] && open.Contains(pick) ? new(lineBet, Pick: pick) : null;
        if (price == 0 || !progress.InBase)
            return new(lineBet);
        var offer = Array.Find(Theme.Offers, offer => offer.Price == price && offer.Method == method
            && offer.Params.SequenceEqual(numbers));
        return offer is null ? null : new(lineBet, offer);
    }

    /// <summary>Plays the next round. Within a feature the bet is that of the round which won it, whatever is asked.</summary>
    public SlotRound Play(SlotProgress progress, SlotOrder order, SlotDraw draw)
    {
        for (var draws = 0; draws < MostDraws; draws++)
        {
            var turn = new SlotTurn(this, progress, order, draw);
            Play(turn);
            // A bought round always brings what was paid for.
            if (!turn.Refused && (!turn.InBase || turn.Offer is null || turn.Next == turn.Offer.Game))
                return turn.End();
            draw.Complain("a round that cannot happen was drawn anew");
        }
        throw new InvalidOperationException($"No round of \"{progress.Next}\" can be drawn.");
    }

    /// <summary>Plays the next round for somebody who picks blindly.</summary>
    public SlotRound PlayBlind(SlotProgress progress, SlotOrder order, SlotDraw draw) =>
        Play(progress, Picks(progress) is { Count: > 0 } open ? order with { Pick = open[draw.Random.Next(open.Count)] } : order, draw);

    /// <summary>The rules as the client reads them, with what it needs to go on where the player left.</summary>
    public virtual SlotRuleData Rules(SlotProgress progress) => new()
    {
        MaxBetLine = Theme.LineCount,
        buyFreeSpinsPriceRate100 = Theme.BuyPrice,
        buyFreeSpinsPrice2Rate100 = Theme.BuyPrice2,
        slotState = new() { nextSubGameKey = progress.Next, totalBet = progress.Last?.bet ?? 0 },
        payLines = Theme.Lines,
        PayTable = new()
        {
            Data = Pays.Rows,
            WildData = Theme.Wilds.Where(wild => wild.Value > 1).ToDictionary(wild => $"{wild.Key}", wild => new[] { wild.Value }),
            WildIdList = [.. Theme.Wilds.Keys.Select(id => $"{id}")],
        },
        Revision = Theme.Revision,
        // A price says that a bought feature is open.
        prevWindow = progress is { InBase: true, Base: { } last } ? last with { freeSpinPrice = 0, freeSpinMethod = 0 } : progress.Base,
        prevResult = progress.Last,
        freeSpinsSoFar = progress.SpinsPlayed + progress.SpinsLeft > 0 ? new(progress.SpinsPlayed, TotalPaid(progress)) : null,
    };

    /// <summary>The largest jackpot at a line bet; 0 on a machine without any.</summary>
    public virtual long Jackpot(long lineBet) => lineBet * Theme.LineCount * Theme.Jackpots.Values.DefaultIfEmpty().Max();

    /// <summary>How much of the total of running free spins has gone into the credit.</summary>
    protected virtual long TotalPaid(SlotProgress progress) => progress.Won;

    /// <summary>Plays one round of the game that comes next.</summary>
    protected virtual void Play(SlotTurn turn)
    {
        turn.TurnReels();
        turn.PayWins();
        turn.PayScatters();
    }

    internal long Evaluate(int[][] cells, int[][]? multipliers, long lineBet, List<WinPayLineData> wins) => Theme.Kind switch
    {
        SlotKind.Ways => ways.Evaluate(cells, lineBet, wins, multipliers),
        SlotKind.Anywhere => anywhere.Evaluate(cells, lineBet, wins),
        _ => lines.Evaluate(cells, lineBet, wins, multipliers),
    };

    /// <summary>The multipliers of wilds that always have the same one; null on a machine without such.</summary>
    internal int[][]? FixedMultipliers(int[][] cells) =>
        wildsMultiply ? Array.ConvertAll(cells, column => Array.ConvertAll(column, id => Theme.Wilds.GetValueOrDefault(id))) : null;
}
