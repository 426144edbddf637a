/*
 * Tests rooms from the outside: what people are told when they enter, play, fall asleep, are cut
 * off, watch or are sent away, and what the accounts hold afterwards. People act through
 * TablePerson, which also checks the messages it gets, and a test lets time pass with world.Run,
 * mostly until a condition holds or a limit in seconds is reached. xUnit makes a new instance for
 * each test, so the world and the random source are not shared between them. Two tests build
 * worlds of their own, one after the other on the same directory, to see what outlives a server.
 */
using Server;
using State = Shared.PlayerState;

namespace Tests;

public sealed class RoomTests : IDisposable
{
    private readonly TableWorld world = new(seed: 2);
    private readonly Random chance = new(1);

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Seats p0 to p(count - 1) in one new room. The first has to enter before the others, because
    /// they need the number of his room to follow him; p0 is therefore the one who is offered the
    /// start.
    /// </summary>
    private (Room Room, TablePerson[] People) Friends(string channelId, int count)
    {
        var channel = world.Channel(channelId);
        var people = Enumerable.Range(0, count).Select(i => world.Person($"p{i}", channel, chance)).ToArray();
        people[0].Enter(new(channel, New: true));
        foreach (var person in people.Skip(1)) person.Enter(new(channel, people[0].Room!.Setup.Id));
        return (people[0].Room!, people);
    }

    /// <summary>
    /// Each looks himself up in the message that he got on entering. The numbers are in order of
    /// arrival, so p1 gets seat 4 and p3 seat 2, and seat order is not the order of arrival.
    /// </summary>
    [Fact]
    public void PeopleSpreadRoundTheTable() =>
        Assert.Equal([0, 4, 6, 2], Friends("CHD1", 4).People.Select(person => person.Last<GS2C_ENTER_GAME>().PlayerInfos.Single(
            player => player.PlayerId == person.Player).TableIdx));

    /// <summary>He is not led back to the table that he has just left.</summary>
    [Fact]
    public void WhoLeavesATableMeetsPeopleAtTheNextOne()
    {
        // The wish names no room, so the server chooses. The same wish must lead to the standing
        // room at first and elsewhere after he has left it. Seated counts him as well, so he meets
        // two to four others.
        var channel = world.Channel("CPP10K");
        var first = world.Rooms.Open(new(channel), standing: true);
        var person = world.Person("p", channel, chance);
        person.Enter(new(channel));
        Assert.Same(first, person.Room);
        person.HangUp();
        person.Enter(new(channel));
        Assert.NotSame(first, person.Room);
        Assert.InRange(person.Room!.Seated.Count(), 3, 5);
    }

    [Fact]
    public void WhoHoldsCardsIsNotLetIntoAnotherGame()
    {
        // The start puts both into a hand. The wish for the other channel is then answered with an
        // error as the last message, and he keeps his seat in the old room.
        var (room, people) = Friends("CPPFR", 2);
        people[0].Ask(ActionType.DecideStartGame);
        people[1].Enter(new(world.Channel("CBD10K")));
        Assert.IsType<GS2C_NOTI_ERROR>(people[1].Heard[^1]);
        Assert.Equal(2, room.Seated.Count());
    }

    [Fact]
    public void TheBossIsOfferedTheStartAndAHandFollowsItsSteps()
    {
        var (room, people) = Friends("CPPFR", 3);
        Assert.InRange(room.Setup.Number, 10000, 99999);
        Assert.True(people[0].Last<GS2C_NOTI_START_STATUS>().Start);
        Assert.DoesNotContain(people[1].Heard, message => message is GS2C_NOTI_START_STATUS);
        people[0].Ask(ActionType.DecideStartGame);
        Assert.False(people[0].Last<GS2C_NOTI_START_STATUS>().Start);

        Assert.True(world.Run(() => room.Records.Games == 1 && room.Dealer.Hand == null, seconds: 600));
        // Betting results and changes of info are left out, since how many there are depends on
        // what the players do by chance. What remains has a fixed beginning and end: one choice
        // for each of the three players, the cards, then the first question for a bet.
        MessageId[] course =
        [
            .. people[1].Heard.Select(message => message.Id)
                .Where(id => id is not (MessageId.GS2C_BettingResult or MessageId.GS2C_NotiChangeInfo)),
        ];
        var dealt = Array.IndexOf(course, MessageId.GS2C_NotiGameStart);
        Assert.Equal(
        [
            MessageId.GS2C_ChoiceCardsResult, MessageId.GS2C_ChoiceCardsResult, MessageId.GS2C_ChoiceCardsResult,
            MessageId.GS2C_NotiDrawCard, MessageId.GS2C_ReadyBetting,
        ],
            course[(dealt + 1)..(dealt + 6)]);
        Assert.Equal([MessageId.GS2C_NotiGameEnd, MessageId.GS2C_NotiBreakTime], course[^2..]);
        // All are told that somebody has chosen, but the dropped card is named only to the one who
        // dropped it; for the others it is None.
        Assert.All(people[1].Heard.OfType<GS2C_CHOICE_CARDS_RESULT>(), choice =>
            Assert.Equal(choice.PlayerId == "p1", choice.DropCard != CardType.None));
        // Hidden cards of others have no code, and the own ones their real one.
        foreach (var cards in people[1].Heard.OfType<GS2C_NOTI_DRAW_CARD>().SelectMany(draw => draw.CardInfos))
            Assert.All(cards.Cards, card => Assert.Equal(cards.PlayerId == "p1" || card.Open, card.Card != CardType.None));
    }

    [Fact]
    public void WhoDoesNotAnswerIsFoldedAfterTheTimeAndAMoment()
    {
        // Nobody answers, so the dealer alone drives the hand. The fold must come exactly at the
        // limit plus Grace, not at the limit that the client is shown, and with two players one
        // fold ends the hand in favour of the other.
        var (room, people) = Friends("CBDFR", 2);
        foreach (var person in people) person.Awake = false;
        Assert.True(world.Run(() => people[0].Heard.Any(message => message is GS2C_READY_BETTING), seconds: 60));
        var turn = people[0].Last<GS2C_READY_BETTING>();
        // The clients have dealt the cards before.
        Assert.InRange(world.Now - people[0].Last<GS2C_NOTI_GAME_START>().Time, 1335, 1340);
        Assert.Equal(world.Now + TableDealer.TurnTime, turn.LimitTime);
        // Over becomes true while Hand is still there; it is null only later, when the table has
        // been cleared.
        Assert.True(world.Run(() => room.Dealer.Hand!.Over, seconds: 60));
        var fold = people[0].Last<GS2C_BETTING_RESULT>();
        Assert.Equal((turn.LimitTime + TableDealer.Grace, turn.PlayerId), (fold.Time, fold.PlayerId));
        Assert.Equal([people.Single(person => person.Player != turn.PlayerId).Player], people[0].Last<GS2C_NOTI_GAME_END>().Winners);
    }

    /// <summary>A clock that is put right, or a machine that sleeps, costs nobody his turn and stops no table.</summary>
    [Theory]
    [InlineData(-3600)]
    [InlineData(3600)]
    [InlineData(50)]
    public void AClockThatIsSetLeavesATurnItsTime(long seconds)
    {
        // The turn is measured in time that has really run: 5 seconds before the clock is set and
        // 7 after it bring no message at all, and the fold comes within the next one, so between
        // 12 and 13 seconds after the question whatever the clock says. A second finished hand
        // shows that the table goes on.
        var (room, people) = Friends("CBDFR", 2);
        foreach (var person in people) person.Awake = false;
        Assert.True(world.Run(() => people[0].Heard.Any(message => message is GS2C_READY_BETTING), seconds: 60));
        world.Run(seconds: 5);
        var asked = people[0].Heard.Count;
        world.SetClock(seconds);
        world.Run(seconds: 7);
        Assert.Equal(asked, people[0].Heard.Count);
        Assert.True(world.Run(() => people[0].Heard.Any(message => message is GS2C_BETTING_RESULT), seconds: 1));
        Assert.True(world.Run(() => room.Records.Games == 2, seconds: 120));
    }

    [Theory]
    [InlineData("CPP10K", false)]
    [InlineData("CPP10K", true)]
    [InlineData("COB10", true)]
    public void WhoFallsAsleepLosesThreeStakes(string channelId, bool gameFolds)
    {
        // Six hands are played at the table, but only three are booked for the sleeper, so he was
        // out after the third. It must make no difference whether the server folds for him or his
        // client does.
        var channel = world.Channel(channelId);
        var sleeper = world.Person("sleeper", channel, chance);
        sleeper.Awake = false;
        sleeper.Enter(new(channel, world.Rooms.Open(new(channel, New: true), standing: true).Setup.Id));
        var room = sleeper.Room!;
        Assert.True(world.Run(() =>
        {
            // Run asks this condition again and again, so the answer is given only while his turn
            // is the latest message. Answer works although he is not Awake, since Awake only
            // governs the answers that TablePerson gives by itself.
            if (gameFolds && sleeper.Heard[^1] is GS2C_READY_BETTING { PlayerId: "sleeper" } turn)
                sleeper.Answer(new C2GS_BETTING
                {
                    Betting = BettingType.Die, TimeOut = true, GameStep = turn.GameStep, BettingRound = turn.BettingRound,
                });
            return room.Records.Games == 6;
        }, seconds: 3600));
        Assert.Equal(3, world.Accounts.Commit(ledger => ledger.Plays(new() { Player = "sleeper" })).Count);
        // A lounge keeps him as a watcher and tells him by an error message; other rooms send him
        // out, and the words come with the exit message, which is why Sent is looked at first.
        Assert.Equal(room.Setup.Kind == RoomKind.Lounge, room.Watchers.Any(player => player.Id == "sleeper"));
        var told = sleeper.Sent?.Message ?? sleeper.Last<GS2C_NOTI_GAME_ERROR>().Message;
        Assert.Contains("자리를 오래 비우셔서", told!.Message);
        if (room.Setup.Kind != RoomKind.Lounge) return;

        // Having sat down again he must last two more hands. If the missed hands from before still
        // counted, he would lose the seat too early.
        sleeper.Awake = true;
        sleeper.Ask(ActionType.PlayerSitIn);
        Assert.True(world.Run(() => room.Seated.Any(player => player.Id == "sleeper"), seconds: 3600));
        var games = room.Records.Games;
        Assert.True(world.Run(() => room.Records.Games == games + 2, seconds: 3600));
        Assert.Contains(room.Seated, player => player.Id == "sleeper");
    }

    [Fact]
    public void WhoAnswersNowAndThenKeepsHisSeat()
    {
        // p1 sleeps while 0 or 1 hands of each three are finished and wakes for the third: asleep
        // for hands 1 and 2, awake for 3, asleep for 4 and 5. He never misses three in a row, so
        // he must still be seated after nine.
        var (room, people) = Friends("CPPFR", 2);
        people[0].Calls = people[1].Calls = true;
        Assert.True(world.Run(() =>
        {
            people[1].Awake = room.Records.Games % 3 == 2;
            return room.Records.Games == 9;
        }, seconds: 3600));
        Assert.Equal(2, room.Seated.Count());
    }

    /// <summary>Nobody can bet any more: each card is seen by itself, and the players uncover the last one before the hands are shown.</summary>
    [Theory]
    [InlineData("CPPFR", MessageId.GS2C_NotiDrawCard)]
    [InlineData("CBDFR", MessageId.GS2C_ExchangeCardsResult)]
    public void AnAllInLeavesTimeForEveryCard(string channel, MessageId dealt)
    {
        var (room, people) = Friends(channel, 2);
        foreach (var person in people)
        {
            person.Calls = true;
            // Change takes a difference, not a new balance: with 1000 chips and a SEED of 100 it
            // books -900. Both are left with exactly SEED.
            world.Accounts.Commit(ledger =>
                ledger.Change(person.Player, Asset.Chip, room.Setup.Channel.SEED - ledger[person.Player, Asset.Chip], "test"));
        }
        var times = new List<(MessageId Message, long Time)>();
        Assert.True(world.Run(() =>
        {
            // Notes when each new message was heard. The count of times is also the index of the
            // first message not yet noted, so none is noted twice.
            for (var i = times.Count; i < people[0].Heard.Count; i++) times.Add((people[0].Heard[i].Id, world.Now));
            return people[0].Heard.Any(message => message is GS2C_NOTI_GAME_END);
        }, seconds: 120));
        var cards = times.Where(told => told.Message == dealt).Select(told => told.Time).ToArray();
        // Zip pairs each card with the one before it: times 1000, 2500 and 4000 give the gaps 1500
        // and 1500. Times are in milliseconds. The wait after the last card is checked apart,
        // because it must leave room for uncovering it.
        Assert.All(cards.Skip(1).Zip(cards), pair => Assert.InRange(pair.First - pair.Second, 400, 20_000));
        Assert.InRange(times[^1].Time - cards[^1], 4_500, 8_000);
    }

    [Fact]
    public void LeavingDuringAHandIsReservedAndCanBeTakenBack()
    {
        // Asking to leave during a hand only adds WaitExit to his state, which the others are
        // told; cancelling takes it off again. The second request is left standing, and he is sent
        // out when the hand is over.
        var (room, people) = Friends("CBDFR", 3);
        Assert.True(world.Run(() => room.Dealer.Hand != null, seconds: 60));
        people[1].Ask(ActionType.ExitGame);
        Assert.Equal([new() { PlayerId = "p1", PlayerState = State.Play | State.WaitExit }],
            people[0].Last<GS2C_NOTI_CHANGE_INFO>().PlayerStates);
        people[1].Ask(ActionType.CancelExitGame);
        Assert.Equal(State.Play, people[0].Last<GS2C_NOTI_CHANGE_INFO>().PlayerStates[0].PlayerState);
        people[1].Ask(ActionType.ExitGame);
        Assert.True(world.Run(() => room.Dealer.Hand == null, seconds: 900));
        Assert.Equal(State.Play | State.Exit, people[1].Sent!.PlayerState);
        Assert.Equal(2, room.Seated.Count());
    }

    /// <summary>
    /// Being cut off during a hand frees no seat until the hand is over. Whoever returns before
    /// that is led back to the room by the channel alone, without its number; whoever does not is
    /// gone from Players afterwards.
    /// </summary>
    [Fact]
    public void WhoIsCutOffComesBackToCardsAndTurn()
    {
        var (room, people) = Friends("CPPFR", 2);
        foreach (var person in people) person.Awake = false;
        Assert.True(world.Run(() => people[1].Heard.Any(message => message is GS2C_NOTI_GAME_START), seconds: 60));
        var cards = people[1].Cards;
        people[1].HangUp();
        Assert.Equal(State.Play | State.Disconnected, people[0].Last<GS2C_NOTI_CHANGE_INFO>().PlayerStates[0].PlayerState);
        world.Run(seconds: 2);
        people[1].Awake = true;
        people[1].Enter(new(world.Channel("CPPFR")));
        Assert.Same(room, people[1].Room);
        // Enter has emptied his cards, so these can only have come back from the server. The open
        // question is put to him again as well, or he would not know that a choice is still
        // awaited.
        Assert.Equal(cards, people[1].Cards);
        Assert.Equal("p1", people[1].Last<GS2C_READY_CHOICE_CARDS>().PlayerId);

        people[1].HangUp();
        Assert.True(world.Run(() => room.Records.Games == 1 && room.Dealer.Hand == null, seconds: 900));
        Assert.Equal(["p0"], room.Players.Select(player => player.Id));
    }

    [Fact]
    public void HighStakesOfHoldemArePlayedByThePlainRule()
    {
        // A wish is written as channel, # and the number of seats, ! and options. Read gives null
        // when the channel does not allow the options: this one takes N but not C.
        Assert.NotNull(RoomWish.Read("CHD10K#9!N", world.Channel));
        Assert.Null(RoomWish.Read("CHD10K#9!C", world.Channel));
    }

    [Fact]
    public void AFullRoomOfTheLoungeIsWatchedUntilASeatIsFree()
    {
        var channel = world.Channel("COB10");
        var host = world.Person("host", channel, chance);
        var second = world.Person("second", channel, chance);
        var third = world.Person("third", channel, chance);
        // Two seats and three people: host and second fill the room, so third can only watch. He
        // is counted as a watcher at first and is listed as waiting only after he asks for a seat.
        host.Enter(RoomWish.Read("COB10#2!HY", id => world.Channel(id))!);
        var room = host.Room!;
        second.Enter(new(channel, room.Setup.Id));
        third.Enter(new(channel, room.Setup.Id));
        Assert.Equal(("HY", 2, "host"), (host.Last<GS2C_ENTER_GAME>().GameRoomInfo!.LoungeGameOptions,
            host.Last<GS2C_ENTER_GAME>().GameRoomInfo!.MaxPlayerCnt, host.Last<GS2C_ENTER_GAME>().LoungeGameRoomHostId));
        Assert.DoesNotContain("third", third.Seats.Values);
        Assert.Equal(1, host.Last<GS2C_NOTI_CHANGE_INFO>().LoungeGameSpectatorCount);

        third.Ask(ActionType.PlayerSitIn);
        Assert.Equal(["third"], host.Last<GS2C_NOTI_CHANGE_INFO>().LoungeGameWaitingPlayers);
        Assert.True(world.Run(() => room.Dealer.Hand != null, seconds: 60));
        // Blind: nobody sees cards before the first betting is over.
        Assert.All(host.Cards, card => Assert.Equal(CardType.Back, card));
        // One request moves three things once the hand is over: third gets the free seat, the
        // waiting list is empty again and second becomes host.
        host.Ask(ActionType.ExitGame);
        Assert.True(world.Run(() => third.Seats.ContainsValue("third"), seconds: 900));
        Assert.Equal(("second", 0), (third.Last<GS2C_NOTI_CHANGE_INFO>().LoungeGameRoomHostId,
            third.Last<GS2C_NOTI_CHANGE_INFO>().LoungeGameWaitingPlayers.Length));
        // Players act by chance and a hand can end before anybody exchanges, so several hands may
        // pass here. The count of games keeps the wait from going on for ever.
        Assert.True(world.Run(() => room.Dealer.Hand is { Phase: ExchangePhase } || room.Records.Games > 4, seconds: 900));
        Assert.All(third.Cards, card => Assert.NotEqual(CardType.Back, card));
    }

    [Fact]
    public void AWatcherSitsDownOnlyWithWhatTheChannelAsksFor()
    {
        var channel = world.Channel("COB10");
        var host = world.Person("host", channel, chance);
        var watcher = world.Person("watcher", channel, chance);
        host.Enter(new(channel));
        // Sets the balance to the given number of coins by booking the difference. Accounts count
        // in finer units, so the coins are multiplied first.
        void Own(long coins) => world.Accounts.Commit(ledger => ledger.Change(
            "watcher", Asset.Coin, coins * AccountPurse.UnitOf(Asset.Coin) - ledger["watcher", Asset.Coin], "test"));
        // One coin short of MIN he is only put on the waiting list, although the host sits alone.
        // With exactly MIN the same request seats him at once, so the lower bound is inclusive.
        Own(channel.MIN - 1);
        watcher.Enter(new(channel, host.Room!.Setup.Id));
        watcher.Ask(ActionType.PlayerSitIn);
        Assert.Equal(["watcher"], host.Last<GS2C_NOTI_CHANGE_INFO>().LoungeGameWaitingPlayers);
        Own(channel.MIN);
        watcher.Ask(ActionType.PlayerSitIn);
        Assert.Contains("watcher", host.Seats.Values);
    }

    /// <summary>
    /// In the first case 9,999 and 990,001 make the million that is asked for, but too little of it
    /// is in the wallet, so he is pointed to his safe. One chip less, 999,999 in all, and he reads
    /// the terms instead. The third case has exactly 5 billion, which the upper bound already
    /// excludes.
    /// </summary>
    [Theory]
    [InlineData("CPP10K", 9_999, 990_001, "칩이 금고에 있습니다.")]
    [InlineData("CPP10K", 9_999, 990_000, "입장 조건: 100만 이상 50억 미만 (칩)")]
    [InlineData("CPP10K", 5_000_000_000, 1_000_000, "입장 조건: 100만 이상 50억 미만 (칩)")]
    [InlineData("COB1", 0, 100, "코인이 금고에 있습니다.")]
    public void WhoIsNotLetInReadsWhatIsInTheWay(string id, long wallet, long safe, string words)
    {
        var channel = world.Channel(id);
        var unit = AccountPurse.UnitOf(RoomSetup.AssetOf(channel));
        // Stands in for the accounts: chips and coins are the wallet, and any other asset asked
        // for is answered with the safe.
        long Balance(Asset asset) => (asset is Asset.Chip or Asset.Coin ? wallet : safe) * unit;
        Assert.False(RoomSetup.Welcomes(channel, Balance));
        Assert.Contains(words, RoomSetup.Terms(channel, Balance));
    }

    /// <summary>
    /// Counterpart to the cases above: 10,000 in the wallet and 990,000 in the safe make exactly
    /// one million, and one chip more in the wallet than there is enough.
    /// </summary>
    [Fact]
    public void WhoKeepsTheRestInHisSafeBoxIsLetIn() =>
        Assert.True(RoomSetup.Welcomes(world.Channel("CPP10K"), asset => asset == Asset.Chip ? 10_000 : 990_000));

    [Fact]
    public void WhoIsRuinedInTheLoungeIsHelpedInHisSeatAsOftenAsInTheLobby()
    {
        world.HelpTheRuined();
        var (room, people) = Friends("COB1", 2);
        // Takes all coins of p1, has the room look at its players again and tells whether p0 still
        // sees him seated. Each call can use up one help, so the order and number of calls matter.
        bool StaysWithNothing()
        {
            world.Accounts.Commit(ledger => ledger.Change("p1", Asset.Coin, -ledger["p1", Asset.Coin], "test"));
            room.Renew();
            return people[0].Seats.ContainsValue("p1");
        }
        Assert.True(StaysWithNothing());
        Assert.Equal(1000 * AccountPurse.UnitOf(Asset.Coin), world.Accounts.Balance("p1", Asset.Coin));
        // A popup would darken the next hand, which takes his ante.
        Assert.Equal("TOAST", people[1].Last<GS2C_NOTI_GAME_ERROR>().Message!.Type);
        // The first help was given above. Two more follow here, and the fourth time he loses his
        // seat. The calls in the tuple run from left to right.
        Assert.Equal((true, true, false), (StaysWithNothing(), StaysWithNothing(), StaysWithNothing()));
    }

    [Fact]
    public void ARareHandThatLosesBringsBothPlayersTheJackpotAndTheWinnerBeginsTheNextHand()
    {
        var channel = world.Channel("CBD1M");
        TablePerson[] people = [.. new[] { "loser", "winner" }.Select(id => world.Person(id, channel, new KeepsHisCards()))];
        people[0].Enter(new(channel, New: true));
        var room = people[0].Room!;
        people[1].Enter(new(channel, room.Setup.Id));
        Assert.True(room.Setup.Blind);
        people[0].Calls = people[1].Calls = true;
        // The first four cards are A 2 3 5 and the next four A 2 3 4, each in four different
        // suits, so a rare hand loses to a slightly better one. Both must call to the end and
        // exchange nothing, or the stacked hands would not meet.
        room.Dealer.Stack([CardType.HA, CardType.D2, CardType.C3, CardType.S5, CardType.SA, CardType.H2, CardType.D3, CardType.C4]);
        long Chips() => people.Sum(person => world.Accounts.Balance(person.Player, Asset.Chip));
        // Nobody else plays, so the chips of the two afterwards must be their old ones plus the
        // whole jackpot, including the JPM of this channel.
        var all = Chips() + world.Jackpot + channel.JPM;
        Assert.True(world.Run(() => room.Records.Games == 1 && room.Dealer.Hand == null, seconds: 600));
        Assert.Equal((all, "winner"), (Chips(), room.Dealer.Boss!.Id));
    }

    /// <summary>Whoever acts by it exchanges none.</summary>
    private sealed class KeepsHisCards : Random
    {
        /// <summary>
        /// TablePerson exchanges as many cards as Next(5) says, so 0 sends an empty exchange.
        /// </summary>
        public override int Next(int maxValue) => 0;
    }

    [Fact]
    public void ATicketSendsAnotherAwayWhenTheHandIsOver()
    {
        var channel = world.Channel("CPP10K");
        var (first, second) = (world.Person("first", channel, chance), world.Person("second", channel, chance));
        first.Enter(new(channel));
        second.Enter(new(channel, first.Room!.Setup.Id));
        var room = first.Room!;
        // The request has to fall into a hand that second plays, as it is meant to be carried out
        // only afterwards.
        Assert.True(world.Run(() => room.Dealer.Plays(room.Players.First(player => player.Id == "second")), seconds: 900));

        first.Ask(ActionType.KickOut, "second");
        Assert.Equal(new()
        {
            Result = true, Action = ActionType.KickOut, TargetId = "second", ActionInfo = 4,
        }, first.Last<GS2C_NOTI_ACTION>());
        // A second request against the same player is refused while the first one stands.
        // Cancelling gives the ticket back, so ActionInfo goes from 4 to 5, and then he can be
        // chosen again.
        first.Ask(ActionType.KickOut, "second");
        Assert.False(first.Last<GS2C_NOTI_ACTION>().Result);
        first.Ask(ActionType.CancelKickOut, "second");
        Assert.Equal(5, first.Last<GS2C_NOTI_ACTION>().ActionInfo);
        first.Ask(ActionType.KickOut, "second");
        Assert.True(first.Last<GS2C_NOTI_ACTION>().Result);

        Assert.True(world.Run(() => second.Sent != null, seconds: 900));
        Assert.Equal("안내", second.Sent!.Message!.Title);
        // He names only the channel, and the server must not lead him back to the room that he was
        // sent out of.
        second.Enter(new(channel));
        Assert.NotSame(room, second.Room);
    }

    [Fact]
    public void AHandThatTheServerDidNotFinishGivesTheStakesBack()
    {
        // Both worlds work on this directory. The first is closed in the middle of a hand, after a
        // bet has been taken from the accounts; the second must find both players with their full
        // 8 * MIN together.
        var data = Directory.CreateTempSubdirectory().FullName;
        using (var first = new TableWorld(data: data))
        {
            var channel = first.Channel("CBDFR");
            var people = Enumerable.Range(0, 2).Select(i => first.Person($"p{i}", channel, chance)).ToArray();
            people[0].Enter(new(channel));
            people[1].Enter(new(channel, people[0].Room!.Setup.Id));
            Assert.True(first.Run(() => people[0].Heard.Any(message => message is GS2C_BETTING_RESULT { BetMoney: > 0 }), seconds: 900));
            Assert.True(first.Accounts.Balance("p0", Asset.Chip) + first.Accounts.Balance("p1", Asset.Chip) < 8 * channel.MIN);
        }
        using (var second = new TableWorld(data: data))
            Assert.Equal(8 * second.Channel("CBDFR").MIN,
                second.Accounts.Balance("p0", Asset.Chip) + second.Accounts.Balance("p1", Asset.Chip));
        Directory.Delete(data, true);
    }

    /// <summary>
    /// With Max he stays in the hand and with Die he is out, but either way he has nothing left to
    /// choose. The server ends right after that, and the next one must have exactly one play booked
    /// for him, with the outcome DIE only if he gave up.
    /// </summary>
    [Theory]
    [InlineData(BettingType.Max)]
    [InlineData(BettingType.Die)]
    public void WhoHasNothingMoreToDecideDoesNotEscapeTheHandByEndingTheServer(BettingType last)
    {
        var data = Directory.CreateTempSubdirectory().FullName;
        using (var first = new TableWorld(data: data))
        {
            var channel = first.Channel("CHD10");
            var player = first.Person("player", channel, chance);
            player.Awake = false;
            player.Enter(new(channel, first.Rooms.Open(new(channel, New: true, Options: "N"), standing: true).Setup.Id));
            // Waits for a question that carries offers, because the answer must repeat its step
            // and round.
            Assert.True(first.Run(() => player.Heard.OfType<GS2C_READY_BETTING>().Any(turn => turn.Bettings.Length > 0), seconds: 900));
            var turn = player.Last<GS2C_READY_BETTING>();
            player.Answer(new C2GS_BETTING { Betting = last, GameStep = turn.GameStep, BettingRound = turn.BettingRound });
            Assert.Equal(last, player.Last<GS2C_BETTING_RESULT>().Select);
        }
        using (var second = new TableWorld(data: data))
            Assert.Equal(last == BettingType.Die, second.Accounts.Commit(ledger => ledger.Plays(new())).Single().Outcome == "DIE");
        Directory.Delete(data, true);
    }

    [Fact]
    public void WhoGaveUpMayLookForAnotherRoomAtOnce()
    {
        var channel = world.Channel("COB10");
        var player = world.Person("mover", channel, chance);
        var room = world.Rooms.Open(new(channel, New: true, Options: "FN"), standing: true);
        // A second table must stand ready, so that the server has somewhere else to lead him.
        world.Rooms.Open(new(channel, New: true, Options: "FN"), standing: true);
        player.Awake = false;
        player.Enter(new(channel, room.Setup.Id));
        Assert.True(world.Run(() =>
            player.Heard.Any(message => message is GS2C_BETTING_RESULT { PlayerId: "mover", Select: BettingType.Die }), seconds: 900));
        // The hand must still be running without him; otherwise this would only test an ordinary
        // change of rooms.
        Assert.False(room.Dealer.Hand!.Over);
        // At a lounge table the client leaves without a word and enters the channel again.
        player.HangUp();
        player.Enter(new(channel));
        Assert.NotSame(room, player.Room);
        // Both tables count their hand for him.
        Assert.True(world.Run(() => Hands().Played == 2, seconds: 900));
        Assert.Equal(2, Hands().Counted);

        (int Played, long Counted) Hands() => world.Accounts.Commit(ledger =>
        {
            // Reads the plays and the totals in one commit. Both must come to 2, so the hand he
            // left early is neither lost nor counted twice.
            var records = ledger.Read<PlayerRecords>("mover", PlayerRecords.Name(GameType.Baduki));
            return (ledger.Plays(new() { Player = "mover" }).Count, records.TotalWin + records.TotalLose);
        });
    }
}
