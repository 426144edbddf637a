namespace Server;

/// <summary>The rules of one machine, pure: where the player stands and a bet give a round and where he stands then.</summary>
public abstract class SlotMachine(SlotTheme theme)
{
    public SlotTheme Theme { get; } = theme;

    protected PayTable Pays { get; } = new(theme.Pays);

    /// <summary>Plays one round of the game that comes next.</summary>
    protected abstract SlotOutcome Spin(SlotTurn turn);

    /// <summary>What a spin costs at this moment: nothing within a feature.</summary>
    public long Stake(SlotProgress progress, SlotOrder order) =>
        progress.Next == GAME_TYPE_BASE ? order.LineBet * Theme.LineCount * (order.Bought ? Theme.BuyPrice : 1) : 0;

    /// <summary>Plays the next round. Within a feature the bet is that of the round which won it, whatever is asked.</summary>
    public SlotRound Play(SlotProgress progress, SlotOrder order, SlotDraw draw)
    {
        var isBase = progress.Next == GAME_TYPE_BASE;
        var lineBet = isBase ? order.LineBet : progress.Base!.spin!.lineBet;
        var totalBet = lineBet * Theme.LineCount;
        var outcome = Spin(new(progress, lineBet, totalBet, order.Bought && isBase, order.Choices, draw));
        var data = new SlotResultData
        {
            betCoin = Stake(progress, order),
            winningCoin = outcome.Won,
            slotState = new() { nextSubGameKey = outcome.Next, totalBet = totalBet },
            spinResult = outcome.Result with { subGameKey = progress.Next, bet = totalBet },
        };
        return new(data, progress.After(data));
    }

    /// <summary>The rules as the client reads them, with what it needs to go on where the player left.</summary>
    public SlotRuleData Rules(SlotProgress progress) => new()
    {
        MaxBetLine = Theme.LineCount,
        buyFreeSpinsPriceRate100 = Theme.BuyPrice,
        slotState = new() { nextSubGameKey = progress.Next, totalBet = progress.Last?.bet ?? 0 },
        payLines = Theme.Lines,
        PayTable = new()
        {
            Data = Pays.Rows,
            WildData = Theme.Wilds.Where(wild => wild.Value > 1).ToDictionary(wild => $"{wild.Key}", wild => new[] { wild.Value }),
            WildIdList = [.. Theme.Wilds.Keys.Select(id => $"{id}")],
        },
        Revision = Theme.Revision,
        // A bonus game inside free spins says nothing of the spins left: their last window does.
        prevWindow = progress.Bonus is null ? progress.Base : progress.Spin ?? progress.Base,
        prevResult = progress.Last,
    };

    /// <summary>The visible part of a window.</summary>
    protected int[][] Visible(int[][] window) => Array.ConvertAll(window, column => column[Theme.HiddenRows..^Theme.HiddenRows]);
}
