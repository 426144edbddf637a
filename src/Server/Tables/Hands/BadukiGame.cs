/*
 * Lays out the hand as an iterator that CardHand.GoOn advances: a yielded phase lets players
 * decide, null only lets them watch. It resumes once a phase has nobody left to decide, and not at
 * all when a single player is still in, so later exchanges may never be reached. Until the dark
 * flag is cleared, CardsFor hides closed cards even from their owner.
 */
namespace Server;

/// <summary>
/// Baduki: four cards, a betting round, then three times an exchange and a betting round. The lowest hand of different suits wins.
/// </summary>
public sealed class BadukiGame(HandSetup setup, IHandTable table) : CardHand(setup, table)
{
    private bool dark = setup.Blind;

    protected override int ResultStep => (int)BadukiGameStep.Result;

    /// <summary>Whether the players still bet without having seen their cards.</summary>
    public bool Dark => dark;

    protected override IEnumerable<HandPhase?> Play()
    {
        // Set by hand, because a null yield leaves Step unchanged and the message below reads it.
        Step = (int)BadukiGameStep.Start;
        foreach (var seat in FromBoss())
            for (var i = 0; i < 4; i++) seat.Cards.Add(new(Setup.Deck.Draw(), Open: false));
        Table.Tell(to => new GS2C_NOTI_GAME_START
        {
            Time = to.Time,
            GameStep = Step,
            PotMoney = Pot,
            PlayerInfos = to.Players,
            GameId = Id,
        }, playing: 0.42 * Seats.Count + 0.5);
        yield return null;

        if (Setup.BadukiRule != BadukiRuleType.ExchangeStart)
            yield return Bet((int)BadukiGameStep.Betting1, raises: 1, last: false);
        // A blind hand that opens with an exchange skips the bet above, so its cards are shown
        // right after the deal.
        if (dark)
        {
            dark = false;
            Table.Tell(to =>
                Seats.FirstOrDefault(seat => seat.Player == to.Receiver) is { Folded: false } own && Judge(own) is var (grade, made)
                ? new GS2C_CHECK_PLAYER_CARDS { Cards = own.Codes, Hand = grade, HandCards = made }
                : null, playing: 0.5);
            yield return null;
        }
        // Relies on exchange and betting steps alternating in the enum: step + 1 is the bet after
        // each exchange.
        for (var step = BadukiGameStep.Exchange1; step < BadukiGameStep.Result; step += 2)
        {
            yield return new ExchangePhase(this, (int)step, Setup.Deck);
            yield return Bet((int)step + 1, raises: 2, last: step == BadukiGameStep.Exchange3);
        }
    }

    public override CardInfo[] CardsFor(HandSeat seat, string receiver, CardType hidden) =>
        base.CardsFor(seat, dark ? "" : receiver, hidden);

    public override (int Grade, CardType[] Cards) Judge(HandSeat seat) =>
        ((int)BadukiRank.Grade(Value(seat)), BadukiRank.HandCards(seat.Codes));

    public override int Value(HandSeat seat) => BadukiRank.Value(seat.Codes);
}
