/*
 * Plays short hands of Baduki, Poker7 and Holdem and checks whose turn it is, what may be bet, for
 * how much, and where the money ends. A test builds a HandFixture, drives it with Bet, Act and
 * PassCards, then reads the turn, the seats or the latest message to one receiver. After each
 * request the fixture plays on to the next question, so the calls must come in the order of play.
 * Stakes follow from the seed of 100 that every player pays before the first bet.
 */
using Server;

namespace Tests;

public class BettingTests
{
    /// <summary>
    /// Two seeds make a pot of 200. When B folds, A's half raise has found no taker, so both the
    /// pot and the winnings are announced as 200.
    /// </summary>
    [Fact]
    public void ARaiseThatNobodyCallsIsNoPartOfThePot()
    {
        var table = new HandFixture(GameType.Baduki, 2);
        // With rule 0 the cards have to be passed before anyone can bet; the tests with rule 1 bet
        // at once.
        table.PassCards();
        table.Bet(BettingType.Half);
        table.Bet(BettingType.Die);
        var end = table.Last<GS2C_NOTI_GAME_END>("A");
        Assert.Equal((2 * HandFixture.Seed, 2 * HandFixture.Seed), (end.PotMoney, end.TotalWinMoney));
    }

    /// <summary>Whole betting rounds: before each bet, whose turn it is and what is on offer.</summary>
    public static TheoryData<GameType, int, string[]> Rounds => new()
    {
        {
            // One raise each in the first betting of Baduki.
            GameType.Baduki, 4,
            [
                "A Die Check Seed Quarter Half > Seed", "B Die Call Double Quarter Half > Half", "C Die Call Double Quarter Half > Half",
                "D Die Call Quarter Half Double > Half", "A Die Call > Call", "B Die Call > Call", "C Die Call > Die", "ExchangePhase",
            ]
        },
        {
            // After a check the others call nothing; who called has no raise left.
            GameType.Baduki, 3,
            ["A Die Check Seed Quarter Half > Check", "B Die Call Seed Quarter Half > Call", "C Die Call Seed Quarter Half > Half",
                "A Die Call > Call", "B Die Call > Call", "ExchangePhase"]
        },
        {
            // Two raises each later.
            GameType.Poker7, 2,
            [
                "A Die Check Quarter Seed Half > Half", "B Die Call Double Quarter Half > Half", "A Die Call Quarter Half Double > Half",
                "B Die Call Quarter Half Double > Half", "A Die Call > Call", "A Die Check Seed Quarter Half > Check",
                "B Die Call Seed Quarter Half > Call",
                "A Die Check Seed Quarter Half > Die", "over",
            ]
        },
        {
            // Behind the button A stand the blinds; who has the big one may still raise when all have called. Later the small one begins.
            GameType.Holdem, 3,
            [
                "A Die Call Double Quarter Half HoldemFree Max > Call", "B Die Call Double Quarter Half HoldemFree Max > Call",
                "C Die Check Double Quarter Half HoldemFree Max > Check",
                "B Die Check Quarter Half HoldemFree Max > Check", "C Die Check Quarter Half HoldemFree Max > Half",
                "A Die Call Double Quarter Half HoldemFree Max > Half",
                "B Die Call Double Quarter Half HoldemFree Max > Die", "C Die Call Double Quarter Half HoldemFree Max > Call",
                "C Die Check Quarter Half HoldemFree Max > Die", "over",
            ]
        },
        {
            // Of two players the button has the small blind.
            GameType.Holdem, 2,
            ["A Die Call Double Half HoldemFree Max > Call", "B Die Check Double Half HoldemFree Max > Check",
                "B Die Check Half HoldemFree Max > Die", "over"]
        },
    };

    /// <summary>
    /// Each step reads "player offers &gt; bet": the part before the arrow must match Turn, the
    /// part after it is then played. A step without an arrow only names where the hand has got to,
    /// such as ExchangePhase or over.
    /// </summary>
    [Theory, MemberData(nameof(Rounds))]
    public void OffersFollowTheBets(GameType game, int players, string[] course)
    {
        // Open aces keep A the boss at the poker table.
        var table = new HandFixture(game, players, game == GameType.Poker7
            ? "CA C9 H7 D5 S3 S4 H8 DQ SA C2 HA D2 DA H2"
            : "", rule: game == GameType.Baduki ? 1 : 0);
        // Done only once, so a Baduki course must stop at its exchange, while later betting rounds
        // of the other games follow by themselves.
        table.PassCards();
        foreach (var turn in course)
        {
            var parts = turn.Split(" > ");
            Assert.Equal(Sorted(parts[0]), Sorted(table.Turn));
            // The step itself is the failure message, to tell which one was refused.
            if (parts.Length > 1) Assert.True(table.Bet(Enum.Parse<BettingType>(parts[1])), turn);
        }

        // Both sides are sorted, so a course checks which offers there are but not their order.
        static string Sorted(string turn) => string.Join(' ', turn.Split(' ').Order());
    }

    /// <summary>
    /// Three seeds make a pot of 300: a quarter is 75 and a half 150. Once something has to be
    /// called, the share is taken of the pot as it would be after calling, and the call is added to
    /// it.
    /// </summary>
    [Fact]
    public void AmountsAreSharesOfThePotAfterCalling()
    {
        var table = new HandFixture(GameType.Baduki, 3, rule: 1);
        // Reads the phase anew at each call, so it shows the offers of whoever is next. The cast
        // fails if the hand is not in a betting phase.
        Dictionary<BettingType, long> Offers() =>
            ((BettingPhase)table.Hand.Phase!).Offers.ToDictionary(offer => offer.Betting, offer => offer.BetMoney);

        // The whole dictionary is compared, so an offer too many fails as well.
        Assert.Equal(new()
        {
            [BettingType.Die] = 0, [BettingType.Check] = 0, [BettingType.Seed] = 100, [BettingType.Quarter] = 75, [BettingType.Half] = 150,
        }, Offers());
        // The pot is now 450. For B a quarter costs 150 + 600 / 4 = 300 and a half 150 + 600 / 2 =
        // 450; Double is twice the call.
        table.Bet(BettingType.Half);
        // To call 150, the pot would be 600.
        Assert.Equal(new()
        {
            [BettingType.Die] = 0, [BettingType.Call] = 150, [BettingType.Double] = 300, [BettingType.Quarter] = 300,
            [BettingType.Half] = 450,
        }, Offers());
        // B pays 450 and C has paid nothing yet, so C has to call 450 and Double costs 900.
        table.Bet(BettingType.Half);
        Assert.Equal(900, Offers()[BettingType.Double]);
    }

    /// <summary>
    /// After the seed B has 50 left and A bets 150. B can only fold or call, and his call takes the
    /// 50 and is marked as side betting.
    /// </summary>
    [Fact]
    public void WhoHasLessGoesAllInAndTheOthersPlayOnForASidePot()
    {
        var table = new HandFixture(GameType.Baduki, 3, rule: 1, moneys: [1_000_000, 150, 1_000_000]);
        table.Bet(BettingType.Half);
        Assert.Equal("B Die Call", table.Turn);
        table.Bet(BettingType.Call);
        Assert.Equal(0, table["B"].Money);
        Assert.Equal(50, table.Last<GS2C_BETTING_RESULT>("A").BetMoney);
        Assert.Equal(1, table.Last<GS2C_BETTING_RESULT>("A").SideBetting);
        table.Bet(BettingType.Call);
        table.PassCards();
        // A begins the next round too; after his bet the turn passes over B, who has nothing left,
        // to C.
        Assert.StartsWith("A ", table.Turn);
        table.Bet(BettingType.Half);
        Assert.StartsWith("C ", table.Turn);

        // Against one other there is none: what he cannot match goes back.
        var duel = new HandFixture(GameType.Baduki, 2, rule: 1, moneys: [1_000_000, 150]);
        duel.Bet(BettingType.Half);
        duel.Bet(BettingType.Call);
        Assert.Equal((0, 0), (duel["B"].Money, duel.Last<GS2C_BETTING_RESULT>("A").SideBetting));
    }

    /// <summary>
    /// Three kinds of refusal: a bet that is not on offer, a player whose turn it is not, and a
    /// request of another phase. Turn and pot must be the same afterwards.
    /// </summary>
    [Fact]
    public void ARefusedBetChangesNothing()
    {
        var table = new HandFixture(GameType.Baduki, 2, rule: 1);
        var before = table.Turn;
        Assert.False(table.Bet(BettingType.Double));
        Assert.False(table.Act(table["B"], new C2GS_BETTING { Betting = BettingType.Call }));
        Assert.False(table.Act(table["A"], new C2GS_EXCHANGE_CARDS()));
        Assert.Equal((before, 200), (table.Turn, table.Hand.Pot));
    }

    /// <summary>
    /// The deck gives A the first four cards and B the next four; CK and DK are left to be drawn.
    /// </summary>
    [Fact]
    public void OnlyCardsOfTheOwnHandAreExchangedAndEachOnce()
    {
        var table = new HandFixture(GameType.Baduki, 2, "SA S2 S3 S4 HA H2 H3 H4 CK DK", rule: 1);
        // A check and a call close the betting, which brings A to the exchange.
        table.Bet(BettingType.Check);
        table.Bet(BettingType.Call);
        bool Exchange(params CardType[] away) => table.Act(table["A"], new C2GS_EXCHANGE_CARDS { ExchangeCards = away });
        // Refused are a card of B, an own card together with one still in the deck, and the same
        // card twice. None of them uses up A's exchange, as the next one is accepted.
        Assert.False(Exchange(CardType.HA) || Exchange(CardType.SA, CardType.CK) || Exchange(CardType.SA, CardType.SA));
        Assert.True(Exchange(CardType.S3, CardType.S4));
        Assert.Equal([CardType.SA, CardType.S2, CardType.CK, CardType.DK], table["A"].Codes);
    }

    [Fact]
    public void ASidePotDoesNotMakeALoserAWinner()
    {
        // C holds the best hand but only 300; A and B play on for a side pot that is smaller than what they lose to C.
        var table = new HandFixture(GameType.Baduki, 3, "SK DQ HJ C10 SQ DJ H10 C9 S4 D3 H2 CA", rule: 1,
            moneys: [1_000_000, 1_000_000, 300]);
        // A bets 150, B 450, C calls with his last 200 and A adds 300. A and B have then paid 550
        // each and C 300, which makes a main pot of 900 and a side pot of 500.
        table.Bet(BettingType.Half);
        table.Bet(BettingType.Half);
        table.Bet(BettingType.Call);
        table.Bet(BettingType.Call);
        while (!table.Hand.Over)
        {
            table.PassCards();
            // The second offer is the one after Die, so nobody folds and the cards decide.
            if (!table.Hand.Over) table.Bet(((BettingPhase)table.Hand.Phase!).Offers[1].Betting);
        }
        var end = table.Last<GS2C_NOTI_GAME_END>("A");
        // B takes the side pot of 500 but has paid 550, so he is 50 down and only second. C gains
        // 600 and A loses 550, which adds up to zero.
        Assert.Equal(["C"], end.Winners);
        Assert.Equal(["B"], end.Seconds);
        Assert.Equal(0, end.PlayerInfos.Sum(player => player.ResultMoney));
        Assert.All(end.PlayerInfos, player => Assert.All(player.Cards, card => Assert.True(card.Open)));
    }
}
