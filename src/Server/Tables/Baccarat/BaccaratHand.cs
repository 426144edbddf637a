namespace Server;

/// <summary>The cards of one hand: they come, are turned and are judged in fixed steps. Nobody decides anything.</summary>
public sealed class BaccaratHand(BaccaratShoe shoe)
{
    private readonly List<CardType> player = [], banker = [];
    private int playerOpen, bankerOpen;

    /// <summary>The player side's cards as everyone may see them.</summary>
    public CardType[] PlayerCards => Show(player, playerOpen);
    /// <summary>The banker side's cards as everyone may see them.</summary>
    public CardType[] BankerCards => Show(banker, bankerOpen);
    /// <summary>How the hand ended, once it has.</summary>
    public BaccaratResult Result => BaccaratResult.Of(player, banker);

    /// <summary>
    /// Plays the hand up to the comparison. A step in which the cut card comes
    /// is told twice: first with that card, then with the one behind it.
    /// </summary>
    public IEnumerable<BaccaratGameStep> Play()
    {
        foreach (var step in new[] { BaccaratGameStep.DRAW_CARDS_1ST, BaccaratGameStep.DRAW_CARDS_2ND })
        {
            foreach (var side in new[] { player, banker })
                foreach (var cut in Deal(side, step)) yield return cut;
            yield return step;
        }
        playerOpen = 1;
        bankerOpen = 1;
        yield return BaccaratGameStep.OPEN_CARDS_1ST;
        playerOpen = 2;
        yield return BaccaratGameStep.OPEN_PLAYER_2ND;
        bankerOpen = 2;
        yield return BaccaratGameStep.OPEN_BANKER_2ND;

        int ours = BaccaratResult.PointOf(player), theirs = BaccaratResult.PointOf(banker);
        if (ours < BaccaratResult.Natural && theirs < BaccaratResult.Natural)
        {
            playerOpen = 3;
            bankerOpen = 3;
            if (ours <= 5)
            {
                foreach (var cut in Deal(player, BaccaratGameStep.OPEN_PLAYER_3RD)) yield return cut;
                yield return BaccaratGameStep.OPEN_PLAYER_3RD;
            }
            if (BankerDraws(theirs, player.Count > 2 ? CardData.GetNumBaccarat(player[2]) % 10 : null))
            {
                foreach (var cut in Deal(banker, BaccaratGameStep.OPEN_BANKER_3RD)) yield return cut;
                yield return BaccaratGameStep.OPEN_BANKER_3RD;
            }
        }
        yield return BaccaratGameStep.COMPARING;
    }

    /// <summary>Whether the banker side takes a third card.</summary>
    /// <param name="point">The point of its two cards.</param>
    /// <param name="third">What the player side's third card counts; null when it took none.</param>
    public static bool BankerDraws(int point, int? third) => third is not { } card ? point <= 5 : point switch
    {
        <= 2 => true,
        3 => card != 8,
        4 => card is >= 2 and <= 7,
        5 => card is >= 4 and <= 7,
        6 => card is 6 or 7,
        _ => false,
    };

    private IEnumerable<BaccaratGameStep> Deal(List<CardType> side, BaccaratGameStep step)
    {
        if (shoe.CutNext)
        {
            side.Add(shoe.Draw());
            yield return step;
            side.RemoveAt(side.Count - 1);
        }
        side.Add(shoe.Draw());
    }

    private static CardType[] Show(List<CardType> side, int open) =>
        [.. side.Select((card, place) => place < open || card == CardType.Cut ? card : CardType.Unknown1 + (ushort)place)];
}
