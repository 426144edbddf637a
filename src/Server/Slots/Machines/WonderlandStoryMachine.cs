/*
 * Plays line wins in the base game and leads into one of two features, free spins or a card game,
 * each opened by a wheel draw. Free spins carry their running multiplier and pay in the option of
 * each spin, where the next spin reads them; the card game keeps its own in the Table state.
 * Neither adds to the won amount until its last round, which pays multiplier times pay.
 */
using static Shared.Consts_WonderlandStory;

namespace Server;

/// <summary>
/// Lines, with two features that each begin with a wheel: free spins, and a game of cards. Both gather a pay and a multiplier, and are
/// paid at their end as the one times the other.
/// </summary>
public sealed class WonderlandStoryMachine(SlotTheme theme) : SlotMachine(theme)
{
    private readonly WonderlandOdds odds = SlotTheme.Read<WonderlandOdds>(theme.Features);

    /// <summary>A card gets its value when it is picked, from those that are left.</summary>
    private sealed record Table
    {
        public List<int> Deck = [];
        public List<HoodData.Pick> Picks = [];
        public int Multiplier;
        public long Pay;
    }

    /// <summary>
    /// These are positions on the table, not values; a turned card drops out, so the base class
    /// refuses an order that picks it again.
    /// </summary>
    public override IReadOnlyList<int> Picks(SlotProgress progress) => progress.Next == GAME_TYPE_FREE_HOOD_BONUS
        ? [.. Enumerable.Range(0, odds.Cards).Except(progress.Read<Table>().Picks.Select(pick => pick.Card))]
        : [];

    /// <summary>
    /// Nothing of a running feature is credited before its last spin, so the client must be told 0.
    /// </summary>
    protected override long TotalPaid(SlotProgress progress) => 0;

    protected override void Play(SlotTurn turn)
    {
        if (turn.Game == GAME_TYPE_FREE_HOOD_BONUS)
        {
            OpenCard(turn);
            return;
        }
        turn.TurnReels();
        turn.PayWins();
        if (turn.InBase)
            AwardFeature(turn);
        else
            GatherFreeSpin(turn);
    }

    private void AwardFeature(SlotTurn turn)
    {
        var bonus = turn.Window.Count(SYMBOL_BONUS) >= BONUS_GAME_COUNT;
        if (HasScatters(turn))
        {
            // Only one feature can open, so a window that shows both is drawn anew.
            turn.Refused = bonus;
            // The pay starts at 0 because the line wins of this base round are paid at once.
            turn.Spin.option = new() { [CURRENT_BET_X] = TurnFreeSpinWheel(turn), [CURRENT_PAY] = 0 };
        }
        else if (bonus)
            TurnBonusWheel(turn);
    }

    private void GatherFreeSpin(SlotTurn turn)
    {
        // For the first free spin this is the base round, whose option holds the wheel's
        // multiplier.
        var before = turn.Progress.Last!.spin!;
        var multiplier = before.Option(CURRENT_BET_X, 1);
        var pay = before.Option(CURRENT_PAY) + turn.Won;
        if (HasScatters(turn))
        {
            // Scatters on the last spin are refused; this must be read before the wheel awards
            // further spins.
            turn.Refused = turn.SpinsLeft == 0;
            multiplier += TurnFreeSpinWheel(turn);
        }
        turn.Spin.option = new() { [CURRENT_BET_X] = multiplier, [CURRENT_PAY] = pay };
        turn.Shown = turn.Won;
        // With 3 and 200 gathered, a last win of 50 pays 3 * 250 = 750.
        turn.Won = turn.SpinsLeft == 0 ? multiplier * pay : 0;
    }

    /// <summary>Awards the spins of the outer ring, and gives the multiplier of the inner one.</summary>
    private int TurnFreeSpinWheel(SlotTurn turn)
    {
        turn.AwardSpins(turn.Draw.Value("spins", odds.SpinsFor(turn.Window.Count(SYMBOL_SCATTER))));
        return turn.Draw.Value("multiplier", odds.Multiplier);
    }

    private void TurnBonusWheel(SlotTurn turn)
    {
        var wheel = odds.BonusFor(mega: turn.Offer is not null);
        var table = turn.State<Table>();
        table.Multiplier = turn.Draw.Value("multiplier", wheel.Multiplier);
        table.Pay = turn.Draw.Value("prize", wheel.Prize) * turn.TotalBet;
        table.Deck = [CARD_NUMBER_LOSE, .. odds.Pairs.Keys, .. odds.Pairs.Keys];
        turn.Spin.option = new() { [HOOD_BONUS_START_BETX] = table.Multiplier, [HOOD_BONUS_START_PAY] = table.Pay };
        turn.Next = GAME_TYPE_FREE_HOOD_BONUS;
    }

    private void OpenCard(SlotTurn turn)
    {
        var table = turn.State<Table>();
        var value = turn.Draw.Take("card", table.Deck);
        // Only the second card of a pair gains. The losing card is in the deck once, so it finds
        // no twin here.
        var gain = table.Picks.Exists(pick => pick.Value == value) ? odds.Pairs[value] : new();
        turn.Shown = gain.Bets * turn.TotalBet;
        table.Pay += turn.Shown.Value;
        table.Multiplier += gain.Multiplier;
        table.Picks.Add(new(turn.Pick, value, table.Multiplier, table.Pay));
        // The round also ends when all pairs are out, as only the losing card is left.
        var complete = value == CARD_NUMBER_LOSE || table.Deck is [CARD_NUMBER_LOSE];
        turn.Result.hood = new HoodData(table.Picks, complete).Write();
        if (complete)
            turn.Won = table.Multiplier * table.Pay;
        else
            turn.Next = GAME_TYPE_FREE_HOOD_BONUS;
    }

    private static bool HasScatters(SlotTurn turn) => turn.Window.Count(SYMBOL_SCATTER) >= FREESPIN_BONUS_SCATTER_COUNT;
}
