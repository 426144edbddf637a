/*
 * Tests Baccarat from the single hand up to all tables with people and bots. Hands are dealt from
 * a shoe of chosen cards and checked against the house rules, results are paid area by area, and a
 * long row of random hands must leave the house its known edge. For the tables a Person stands in
 * for a client: the rooms send him messages, he keeps list and seat from them, and on each betting
 * step he plans random presses on the world's scheduler. The last test lets such persons and bots
 * play thousands of hands and then balances the accounts, the purses and the bets still lying.
 */
using Server;
using Xunit.Abstractions;
using Area = Shared.BaccaratBettingType;
using Step = Shared.BaccaratGameStep;

namespace Tests;

public sealed class BaccaratTests(ITestOutputHelper output)
{
    /// <summary>Someone at a Baccarat table who knows only what the messages say, and presses anything.</summary>
    private sealed class Person(TableWorld world, string id, Random chance) : ITableConnection
    {
        private readonly BaccaratRooms rooms = world.Rooms.Baccarat;
        private GS2C_BACCARAT_ROOM_LIST list = new();
        /// <summary>
        /// Zero while he watches or is nowhere; a seat at the table has a number from 1 on.
        /// </summary>
        private int seat;

        public string Player => id;
        public int Bets { get; private set; }
        public bool Gone { get; private set; }
        public HashSet<Type> Heard { get; } = [];

        public void Close() => Gone = true;

        public void Enter(int room)
        {
            Gone = false;
            // The room list must have come through Send before this returns, as the next lines
            // choose from it.
            rooms.Enter(this, rooms.All);
            // Whoever has bets on a table is led back to it.
            room = Math.Min(room, list.RoomList.Length - 1);
            rooms.Receive(this,
                new C2GS_BACCARAT_ROOM_ACTION { Action = RoomActionType.EnterRoom, EnterRoomId = list.RoomList[room].RoomId }, rooms.All);
        }

        public void Ask(BaccaratActionType action, int data = 0) =>
            rooms.Receive(this, new C2GS_BACCARAT_ACTION { ActionType = action, ActionData = data }, rooms.All);

        public void Send(SocketMessage message)
        {
            Heard.Add(message.GetType());
            // Each message goes through encoding and decoding once, so one that the wire cannot
            // carry fails here.
            Assert.IsType(message.GetType(), MessageCodec.Decode(message.Id, MessageCodec.Encode(message)));
            if (message is GS2C_BACCARAT_ROOM_LIST rooms) list = rooms;
            if (message is GS2C_BACCARAT_PLAYER_EXIT exit)
            {
                Assert.Equal(id, exit.PlayerId);
                Gone = true;
            }
            // The seat follows from messages alone: the whole room, his own entry, or someone
            // standing up from the seat he holds. With seat 3, a sit-out of seat 5 changes
            // nothing.
            seat = message switch
            {
                GS2C_BACCARAT_ROOMDATA { MySeatIndex: >= 0 } whole => whole.MySeatIndex,
                GS2C_BACCARAT_PLAYER_ENTER { IsMyData: true } enter => enter.PlayerData!.SeatIndex,
                GS2C_BACCARAT_PLAYER_SITOUT stood when stood.SeatIndex == seat => 0,
                _ => seat,
            };
            // Counts a hand in which he had a bet, seen at its result. The coins shown at the
            // table must by then be those of his account, which is kept in smaller units and so is
            // divided first.
            if (message is GS2C_BACCARAT_ROOMDATA { Game.Step: Step.GAMERESULT } room
                && room.PlayerList.FirstOrDefault(player => player.SeatIndex == seat) is { PrevBetCoin: > 0 } own)
            {
                Bets++;
                Assert.Equal(world.Accounts.Balance(id, Asset.Coin) / AccountPurse.UnitOf(Asset.Coin), own.Coin);
            }
            if ((message as GS2C_BACCARAT_GAMEDATA)?.Game is not { Step: Step.BETTING } game) return;
            // None to five presses, spread over the time left and 4,000 beyond it, so that some
            // arrive when betting is closed.
            for (var presses = chance.Next(6); presses > 0; presses--)
                world.Scheduler.After(chance.NextInt64(game.LeftStepTime + 4_000), Press);
        }

        private void Press()
        {
            // A press may have been planned before he left.
            if (Gone) return;
            // Of 40 numbers, five go to one rare action each, 7 to sitting down, 4 to bets with
            // data from -2 to 3 and 24 to bets with data from 10 to 69. Seats and bets that do not
            // exist are asked for on purpose: the table has to withstand them.
            var (action, data) = chance.Next(40) switch
            {
                0 => (BaccaratActionType.PlayerSitOut, 0),
                1 => (BaccaratActionType.ExitGame, 0),
                2 => (BaccaratActionType.CancelExit, 0),
                3 => (BaccaratActionType.Emotion, 1),
                4 => (BaccaratActionType.RefreshGameData, 0),
                < 12 => (BaccaratActionType.PlayerSitIn, chance.Next(0, 9)),
                < 16 => (BaccaratActionType.Betting, chance.Next(-2, 4)),
                _ => (BaccaratActionType.Betting, chance.Next(10, 70)),
            };
            Ask(action, data);
        }
    }

    /// <summary>
    /// The cards in the order in which they leave the shoe: player, banker, player, banker, then the third ones; "|" is the cut card.
    /// </summary>
    [Theory]
    [InlineData("9 2 K 3", "PW 9", "natural: nobody draws")]
    [InlineData("2 K 4 8", "BW 8", "the banker's natural ends it too")]
    [InlineData("2 2 4 5", "BW 7", "both stand")]
    [InlineData("2 2 4 3 9", "PW 6", "player stands on 6, banker draws on 5: 14")]
    [InlineData("K K 5 3 8", "TIE 3", "banker keeps 3 against an 8")]
    [InlineData("K K 5 3 9 K", "PW 4", "banker draws on 3 against a 9")]
    [InlineData("2 K K 5 3", "TIE 5", "banker keeps 5 against a 3")]
    [InlineData("K K 5 6 6 A", "BW 7", "banker draws on 6 against a 6")]
    [InlineData("K K 5 6 5", "BW 6", "banker keeps 6 against a 5")]
    [InlineData("Q Q Q Q A 8", "BW 8 pp bp", "two queens are a pair")]
    [InlineData("K Q Q K A 8", "BW 8", "a king and a queen are none")]
    [InlineData("| 9 2 K 3", "PW 9", "the cut card comes first")]
    [InlineData("K K 5 3 | 9 K", "PW 4", "and before a third card")]
    public void HandsArePlayedByTheHouseRules(string cards, string result, string because)
    {
        // All cards are spades, since suits play no part in the points or pairs tested here.
        static CardType Read(string name) => name == "|" ? CardType.Cut : Enum.Parse<CardType>("S" + name);
        // No more cards than the hand needs: drawing another one would throw.
        var shoe = new BaccaratShoe(cards.Split(' ').Select(Read));
        var hand = new BaccaratHand(shoe);
        var cuts = 0;
        var told = new List<Step>();
        // The hand is played by walking through its steps, and what both sides show is looked at
        // after each. For "K K 5 3 9 K" the player has 5, draws a 9 and ends with 4; the banker
        // stays at 3 after a king, so the player wins with 4.
        foreach (var step in hand.Play())
        {
            told.Add(step);
            // The cut card lies among the hands for one step only. Seen twice, it would make the
            // count differ from the number of bars.
            var cut = hand.PlayerCards.Concat(hand.BankerCards).Contains(CardType.Cut);
            if (cut) cuts++;
            // Relies on the order of the enum: real cards come below Cut, the hidden ones above.
            // Before the first opening no face may be told, or a client could read the hand while
            // bets are open.
            if (step < Step.OPEN_CARDS_1ST)
                Assert.All(hand.PlayerCards.Concat(hand.BankerCards), card => Assert.True(card >= CardType.Cut));
            // The banker's second card stays covered until its own step, even when the others lie
            // open.
            if (step < Step.OPEN_BANKER_2ND && hand.BankerCards.Length > 1) Assert.Equal(CardType.Unknown2, hand.BankerCards[1]);
        }
        var (winner, point, playerPair, bankerPair) = hand.Result;
        // The reason is compared with itself just to have it shown when a case fails.
        Assert.Equal((result, because), ($"{winner} {point}{(playerPair ? " pp" : "")}{(bankerPair ? " bp" : "")}", because));
        // Nothing may be left in the shoe: a hand that wrongly stands leaves a card over, one that
        // wrongly draws runs out.
        Assert.Equal((0, cards.Count(letter => letter == '|')), (shoe.Left, cuts));
        // The steps must come in rising order, though a hand may leave some out.
        Assert.Equal(told.Order(), told);
    }

    /// <summary>
    /// Pay gives back the whole sum, stake included. A tie returns 15 on either side and pays 9
    /// times on TIE; a pair pays 12 times. The banker gets 1.95 times, 1950 for 1000, but 30 for 15
    /// because 29.25 is rounded up. Under Super6 he is paid double, except with 6 points, where
    /// 1000 brings 1500. The low digit of the code is the winner's points, as in 0x46 for a
    /// banker's 6.
    /// </summary>
    [Theory]
    [InlineData("3 4 | 2 2 3", 15, "PP 0, PW 15, TIE 135, BW 15, BP 180", 0x17)]
    [InlineData("9 K | 2 5", 15, "PP 0, PW 30, TIE 0, BW 0, BP 0", 0x89)]
    [InlineData("K K | 2 5", 1000, "PP 12000, PW 0, TIE 0, BW 1950, BP 0", 0x67)]
    [InlineData("K K | 2 5", 15, "PP 180, PW 0, TIE 0, BW 30, BP 0", 0x67)]
    [InlineData("2 3 | 4 2", 15, "PP 0, PW 0, TIE 0, BW 30, BP 0", 0x46)]
    [InlineData("K K | 2 5", 15, "PP 180, PW 0, TIE 0, BW 30, BP 0", 0x67, BaccaratRuleType.Super6)]
    [InlineData("2 3 | 4 2", 1000, "PP 0, PW 0, TIE 0, BW 1500, BP 0", 0x46, BaccaratRuleType.Super6)]
    public void EveryAreaPaysExactly(string cards, long bet, string pays, byte code, BaccaratRuleType rule = BaccaratRuleType.Normal)
    {
        CardType[][] sides =
            [.. cards.Split(" | ").Select(side => side.Split(' ').Select(card => Enum.Parse<CardType>("H" + card)).ToArray())];
        // The first side is the player's, the second the banker's; swapping them would swap PW
        // with BW and PP with BP.
        var result = BaccaratResult.Of(sides[0], sides[1]);
        Assert.Equal(pays,
            string.Join(", ", Enumerable.Range(0, (int)Area.Count).Select(area => $"{(Area)area} {result.Pay((Area)area, bet, rule)}")));
        Assert.Equal(code, result.Code);
    }

    [Fact]
    public void WhoCannotWatchSitsDownAtOnceAndPutsNobodyOut()
    {
        using var world = new TableWorld();
        var room = world.Rooms.Baccarat.All[0];
        Person Come(string id, long coins)
        {
            world.Accounts.Commit(ledger => ledger.Change(id, Asset.Coin, coins * AccountPurse.UnitOf(Asset.Coin), "test"));
            var person = new Person(world, id, new(1));
            person.Enter(0);
            return person;
        }
        // Minus one means not in the room, 0 watching, and anything above is a seat.
        int SeatOf(string id) => room.Guests.SingleOrDefault(guest => guest.Player.Id == id)?.Seat ?? -1;
        // Fills all places for watchers with people who cannot afford a seat, so whoever comes
        // next has to sit down or is not let in.
        var watchers = Enumerable.Range(0, Room.MostWatchers).Select(i => Come($"watcher{i}", coins: 0)).ToArray();
        Come("poor", coins: 0);
        Assert.Equal(-1, SeatOf("poor"));
        // They have coins, so they are seated at once from seat 1 upwards, although there is no
        // place to watch.
        var players = Enumerable.Range(1, BaccaratRoom.Seats).Select(i => Come($"player{i}", coins: 100_000)).ToArray();
        Assert.Equal(Enumerable.Range(1, BaccaratRoom.Seats), players.Select(person => SeatOf(person.Player)));
        // Coins alone do not help: seats and places to watch are both taken, and nobody is moved
        // for him.
        Come("late", coins: 100_000);
        Assert.Equal(-1, SeatOf("late"));
        Assert.All(watchers, person => Assert.Equal((false, 0), (person.Gone, SeatOf(person.Player))));

        // Standing up makes a watcher of a player, and there is no room for one, so he has to
        // leave.
        players[0].Ask(BaccaratActionType.PlayerSitOut);
        Assert.True(players[0].Gone);
        // Frees one place to watch, so the next player who stands up can stay, with seat 0.
        watchers[0].Ask(BaccaratActionType.ExitGame);
        players[1].Ask(BaccaratActionType.PlayerSitOut);
        Assert.Equal((false, 0), (players[1].Gone, SeatOf("player2")));
    }

    /// <summary>What the house keeps of a long row of equal bets is known for eight decks.</summary>
    [Fact]
    public void AHundredThousandRoundsLeaveTheHouseItsEdge()
    {
        const int rounds = 100_000, bet = 1_000;
        var chance = new Random(7);
        var shoe = new BaccaratShoe(chance);
        var back = new Dictionary<string, long>();
        for (var round = 0; round < rounds; round++)
        {
            // A shoe is changed between hands, never within one.
            if (shoe.Over) shoe = new(chance);
            var hand = new BaccaratHand(shoe);
            // The steps are of no interest, but without walking through them no card is drawn and
            // there is no result.
            foreach (var _ in hand.Play()) { }
            for (var area = Area.PP; area < Area.Count; area++) Add($"{area}", area, BaccaratRuleType.Normal);
            // The same hands are paid by both rules, so the two banker edges differ by the rule
            // and not by luck.
            Add("BW Super6", Area.BW, BaccaratRuleType.Super6);

            void Add(string name, Area area, BaccaratRuleType rule) =>
                back[name] = back.GetValueOrDefault(name) + hand.Result.Pay(area, bet, rule);
        }
        // The share of the stakes that did not come back: 98,760,000 returned of 100,000,000 gives
        // 1.24. The 100d keeps the division from being cut to whole numbers.
        var edges = back.ToDictionary(area => area.Key, area => 100 - 100d * area.Value / bet / rounds);
        foreach (var (area, edge) in edges) output.WriteLine($"{area}: the house keeps {edge:0.00} %");
        // The spread grows with the pay, because rare large wins make the average wander more. A
        // pair comes in about 7.47 % of hands and returns 12 times the bet, which leaves 10.36 %.
        foreach (var (area, edge, spread) in new[] { ("PW", 1.24, 1), ("BW", 1.06, 1), ("BW Super6", 1.46, 1), ("TIE", 14.36, 3),
            ("PP", 10.36, 4), ("BP", 10.36, 4) })
            Assert.InRange(edges[area], edge - spread, edge + spread);
    }

    /// <summary>People and the server's own bet, take back, sit, stand and leave at random: no coin appears or gets lost.</summary>
    [Fact]
    public void TheMoneyOfAllTablesAddsUp()
    {
        using var world = new TableWorld();
        var rooms = world.Rooms.Baccarat;
        var chance = new Random(3);
        long won = 0;
        int hands = 0, bets = 0;
        // The handlers are set before the rooms open, so that no settled hand is missed. For the
        // bots the gains are summed here, as they are checked against their purses at the end.
        foreach (var room in rooms.All)
            room.Settled += () =>
            {
                hands++;
                bets += room.Guests.Count(guest => guest.Bets.Total > 0);
                won += room.Guests.Where(guest => guest.Player.IsBot).Sum(guest => guest.Changed);
            };
        rooms.Open();
        const long coins = 100_000;
        var people = Enumerable.Range(0, 6).Select(number => new Person(world, $"person{number}", chance)).ToArray();
        foreach (var person in people)
        {
            world.Accounts.Commit(ledger => ledger.Change(person.Player, Asset.Coin, coins * AccountPurse.UnitOf(Asset.Coin), "test"));
            person.Enter(chance.Next(rooms.All.Count));
        }
        while (hands < 3_000)
        {
            world.Run(20);
            foreach (var person in people)
            {
                // Who is out comes back to some table. Now and then one is torn away without a
                // word, like a lost connection, and returns at once, perhaps with bets still
                // lying.
                if (person.Gone) person.Enter(chance.Next(rooms.All.Count));
                else if (chance.Next(60) == 0)
                {
                    rooms.Leave(person);
                    person.Enter(chance.Next(rooms.All.Count));
                }
            }
        }
        // Who has a bet may have to wait for the end of the hand, hence the time allowed for
        // leaving.
        foreach (var person in people) person.Ask(BaccaratActionType.ExitGame);
        Assert.True(world.Run(() => people.All(person => person.Gone), seconds: 120));
        // The account must hold the starting coins and the sum of all plays, nothing more or less.
        foreach (var person in people)
            Assert.Equal(world.Accounts.Balance(person.Player, Asset.Coin), world.Accounts.Commit(ledger => ledger.Plays(new()
            {
                Player = person.Player, Count = int.MaxValue,
            }).Sum(play => play.Win - play.Bet)) + coins * AccountPurse.UnitOf(Asset.Coin));
        // Bets that are laid but not yet settled have left the purses. At GAMERESULT and READY
        // they are settled already and would be counted twice.
        var inPlay = rooms.All.Where(room => room.Step is not (Step.GAMERESULT or Step.READY))
            .Sum(room => room.Guests.Sum(guest => guest.Bets.Total));
        // With the people gone, the guests are bots: what they brought and what they won must lie
        // in their purses or on the table.
        Assert.Equal(world.Rooms.Crowd.Brought + won, rooms.All.Sum(room => room.Guests.Sum(guest => guest.Player.Purse.Money)) + inPlay);
        // Guards against a run in which the persons hardly ever got a bet through and the sums
        // would agree for nothing.
        Assert.True(people.Sum(person => person.Bets) > 200);
        // Everything that a table can say was said, and survived the wire.
        Assert.Equal(9, people.SelectMany(person => person.Heard).Distinct().Count(message => message.Name.Contains("BACCARAT")));
        output.WriteLine($"{hands} hands, {bets / (double)hands:0.0} bettors in each, {rooms.All.Average(room => room.Seated):0.0} seated");
        Assert.InRange(bets / (double)hands, 1.5, 6);
    }
}
