/*
 * Ends the client in the middle of play, starts it again and compares the table it rebuilds with
 * the hand that went on at the server. Tests enter a channel, wait for the table, bring the hand
 * to the moment they need and call CutLine, which returns once the player sits at a table again.
 * The server's room and seat are read directly from memory and outlive the restart, so they serve
 * as the measure. Other tests sign in a second client and expect the first to be told.
 */
using Client.Net;
using Client.Tables;
using Client.Tables.Classic;
using Client.Tables.Holdem;
using Server;

namespace Tests;

/// <summary>The line breaks in the middle of a hand. The player comes back to his seat and finds the table as it is.</summary>
public sealed class ComingBackTests : IDisposable
{
    private readonly Played player = new Played().EnterLobby().ShowPopups();

    /// <summary>
    /// Looked up anew at each use. Single fails if the player is in no room or in two at once.
    /// </summary>
    private Room Room => player.Server.Context.Parts.OfType<CardRooms>().Single().Rooms.Single(room => room.Players.Contains(Guest));

    private TablePlayer Guest => player.Server.Context.Parts.OfType<CardRooms>().Single().Rooms
        .SelectMany(room => room.Players).Single(guest => guest.Id == player.Store.authData.userId);

    public void Dispose() => player.Dispose();

    /// <summary>Once in each step of a hand, in the player's turn and in others', the game ends and is started anew.</summary>
    [Theory]
    [InlineData("CPP10K", 14)]
    [InlineData("CBD10K", 20)]
    [InlineData("COB1", 20)]
    [InlineData("CHD1", 15)]
    public void EveryMomentOfAHandOutlastsACutLine(string channel, int moments)
    {
        player.Do(() => player.Session.EnterGame("CHANNEL", channel));
        AwaitTable();
        var room = Room;
        var guest = Guest;
        // A moment is the step together with whose turn it is and whether the others still act
        // after him. Each combination is cut once, so a hand may pass through the same step
        // several times with a cut in each new situation.
        var cut = new HashSet<(int Step, bool Mine, bool Between)>();
        for (double time = 0; cut.Count < moments; time += 0.25)
        {
            Assert.True(time < 900, $"Only these moments came: {string.Join(' ', cut)}");
            // While the player has no seat in the hand nothing is added, because the seat is
            // tested first.
            if (room.Dealer.SeatOf(guest) is { } seat && cut.Add((room.Dealer.Step, MyTurn(room, seat), Between(room, seat))))
            {
                CutLine();
                // He is asked for his cards once the last exchange has been seen.
                while (room.Dealer.Hand is { Phase: ExchangePhase, Waits: false, Over: false }) player.For(0.1);
                player.For(0.1);
                // Wrong gives an empty text when everything agrees. The moment stands on both
                // sides so that a failure names it.
                Assert.Equal($"{cut.Last()}: ", $"{cut.Last()}: {Wrong(room, seat)}");
            }
            TablePlay.Act(player);
            player.For(0.25);
        }
    }

    [Theory]
    [InlineData("CPP10K", false)]
    [InlineData("CHD1", true)]
    public void WhoGoesOnWithAnotherDeviceIsToldOnTheOld(string channel, bool atTheTable)
    {
        player.Do(() => player.Session.EnterGame("CHANNEL", channel));
        AwaitTable();
        // The second client signs in as the same player. In the first case that alone must end the
        // older one, in the second it also takes the table.
        using var newer = player.Another().EnterLobby();
        if (atTheTable) newer.Do(() => newer.Session.EnterGame("CHANNEL", channel));
        ReadsOfTheOtherDevice();
    }

    [Fact]
    public void WhoGoesOnWithAnotherDeviceIsToldAmongTheRoomsOfBaccarat()
    {
        player.OpenPage(Consts.SCENE_LOBBY).CloseAll();
        player.Do(() => player.Session.EnterGame("Baccarat", str_room_idx: "Normal"));
        // The button belongs to the list of rooms, so the player is known to be there before the
        // other device comes.
        player.Until(() => player.Sight.Shows("btn_resetList"));
        using var newer = player.Another().EnterLobby();
        ReadsOfTheOtherDevice();
    }

    /// <summary>
    /// The popup is looked for at every poll, not just at the end, so one that shows briefly also
    /// fails the test.
    /// </summary>
    private void ReadsOfTheOtherDevice() => player.Until(() =>
    {
        // The table adds no message of its own.
        Assert.DoesNotContain("pop_common", player.Popups);
        return player.Sight.Shows("다른 기기에서 접속하여 이 기기의 접속을 종료합니다.");
    });

    // The others go on after his own exchange, or have bet more than he.
    private static bool Between(Room room, HandSeat seat) => room.Dealer.Hand is { Waits: true } hand
        && (hand.Phase is ExchangePhase ? HasExchanged(hand, seat) : !MyTurn(room, seat) && Costs(hand, seat) > 0);

    /// <summary>
    /// What a call takes, capped by what he has left. If the highest bet of the round is 300 and he
    /// has put in 100 with 150 left, it is 150, not 200.
    /// </summary>
    private static long Costs(CardHand hand, HandSeat seat) =>
        seat.Folded || hand.Over ? 0 : Math.Min(hand.Seats.Max(other => other.RoundMoney) - seat.RoundMoney, seat.Money);

    // Between two exchanges lies a step of bets.
    private static bool HasExchanged(CardHand hand, HandSeat seat) =>
        seat.ExchangeCounts.Count > (hand.Step - (int)BadukiGameStep.Exchange1) / 2;

    /// <summary>
    /// Without a hand or a phase the chain gives null, which counts as not his turn.
    /// </summary>
    private static bool MyTurn(Room room, HandSeat seat) => room.Dealer.Hand?.Phase?.Deciding.Contains(seat) == true;

    /// <summary>Who has booked his leave takes it back with one press, also at a table to which he came back.</summary>
    [Theory]
    [InlineData("CPP10K")]
    [InlineData("CHD1")]
    public void ABookedLeaveOutlastsACutLine(string channel)
    {
        player.Do(() => player.Session.EnterGame("CHANNEL", channel));
        AwaitTable();
        // The leave is asked for only when he has a move to make, so he is in a running hand and
        // the server books the leave for later.
        player.Until(() => TablePlay.Next(player.App) != null, 300);
        player.Press("btn_exit");
        player.Until(() => Guest.Leaving);
        CutLine();
        player.Press("btn_exit");
        // Read at the server: one press after the return must cancel the booking, which the new
        // client can know only from what it was sent on entering.
        player.Until(() => !Guest.Leaving, 2);
    }

    [Theory]
    [InlineData("CPP10K", "GameResult")]
    [InlineData("CHD1", "resultMade")]
    public void WhoComesBackDuringTheResultSeesIt(string channel, string result)
    {
        player.Do(() => player.Session.EnterGame("CHANNEL", channel));
        AwaitTable();
        var room = Room;
        var guest = Guest;
        // Goes on until a hand is over in which he has a seat and did not fold. A missing hand or
        // seat also keeps the loop running.
        for (double time = 0; room.Dealer is not { Hand.Over: true } || room.Dealer.SeatOf(guest) is not { Folded: false }; time += 0.25)
        {
            Assert.True(time < 400, "No hand that the player held to its end was over.");
            TablePlay.Act(player);
            player.For(0.25);
        }
        CutLine();
        player.Until(() => player.Sight.Find(result).Count > 0, 10);
    }

    [Fact]
    public void AfterTheLastExchangeNoCardIsRaisedAnyMore()
    {
        player.Do(() => player.Session.EnterGame("CREATE", str_room_idx: "COB1#5!FN"));
        AwaitTable();
        var room = Room;
        var guest = Guest;
        // Of one suit only a single card counts.
        room.Dealer.Stack([CardType.C3, CardType.C5, CardType.C7, CardType.C9]);
        // HasExchanged counts the exchanges he has made against the step. Exchange3 lies four
        // steps after Exchange1, so 4 / 2 = 2 and he needs a third exchange to pass.
        for (double time = 0; room.Dealer.Step < (int)BadukiGameStep.Exchange3 || !HasExchanged(room.Dealer.Hand!, room.Dealer.SeatOf(guest)!);
            time += 0.25)
        {
            Assert.True(time < 300, "His last exchange never came.");
            // The pass is preferred wherever it is offered, and TablePlay makes the other moves.
            if (player.Sight.Find("btn_pass").Count > 0) player.Press("btn_pass");
            else TablePlay.Act(player);
            player.For(0.25);
        }
        CutLine();
        var hand = ((SceneInGameBaduki)player.App.Scenes.Active!).cardGame.GetHand(0)!.data;
        // All four cards are back in his hand and none of them is marked as selected.
        Assert.Equal((4, 0), (hand.list.Count, hand.Selected.Count));
    }

    /// <summary>
    /// The listener has to stand before SignIn, whose reply tells which game to connect to again.
    /// Scenes and managers taken from the client before this call belong to the old run and must be
    /// fetched anew.
    /// </summary>
    private void CutLine()
    {
        player.Restart();
        player.Do(() => player.Session.OnInitComplete.Listen(reply => player.Session.ConnectFunc(reply.connectGame, true)));
        player.SignIn().ShowPopups();
        AwaitTable();
        player.For(0.2);
    }

    /// <summary>
    /// Names each thing in which the client differs from the server, joined by commas. One of
    /// classic and holdem is null, and checks that do not fit the game or the step pass by their
    /// first conditions.
    /// </summary>
    private string Wrong(Room room, HandSeat seat)
    {
        var table = (TableScene)player.App.Scenes.Active!;
        var classic = table as SceneInGameBase;
        var holdem = table as SceneInGameHoldem;
        var seats = PlayerInfoManager.GetInstance();
        var hand = room.Dealer.Hand!;
        var cards = classic?.cardGame.GetHand(0)!.data.list ?? holdem!.players.Seats[0].hand.Codes;
        // The cards as the server shows them to the player himself, with Back for those he may not
        // see yet.
        CardType[] known = [.. hand.CardsFor(seat, seat.Player, CardType.Back).Select(card => card.Card)];
        // True means that the thing is right. Hidden cards count towards the number in his hand,
        // but their faces are not compared.
        var lies = new Dictionary<string, bool>
        {
            ["his seat"] = room.Dealer.SeatOf(Guest) == seat && !table.IsObserver,
            ["the others"] = seats.GetList().Select(player => player.PlayerId).Order().SequenceEqual(room.Seated.Select(player => player.Id).Order()),
            ["his cards"] = seat.Folded
                || cards.Count == known.Length && known.Where(card => card != CardType.Back).All(cards.Contains),
            ["the board"] = holdem == null || holdem.cards.communityCards.Shown == hand.Community.Length,
            ["the pot"] = table.All<ViewPot>().Single().pot == hand.Pot,
            ["what staying costs him"] = classic == null || classic.cardGame.viewPot.call == Costs(hand, seat),
            ["his money"] = seats.GetInfo(0)!.Money == seat.Money,
            // Of bets made before he came only those of Hold'em lie there, and it clears them after each round.
            ["his bet"] = classic?.cardGame.Seats[0].viewBet.isOpen != true,
            ["the name of his hand"] = hand.Community.Length > 0 || holdem?.players.Seats[0].All<HandPlate>().Any(plate => plate.Active) != true,
            ["his exchange"] = seat.Folded || hand.Phase is not ExchangePhase
                || table.All<UILowbaSelect>().Single().OnStage != HasExchanged(hand, seat),
            ["what his hand makes"] = seat.Folded || hand is not Poker7Game || hand.Over || hand.Step < (int)Poker7GameStep.Choice
                || classic!.cardGame.Seats[0].All<SeatMade>().Single().Find("made") is { OnStage: true },
            ["the marks of cards that only he sees"] = hand is not Poker7Game || hand.Over || hand.Step < (int)Poker7GameStep.Choice
                || classic!.cardGame.GetHand(0)!.isHiddenHand,
            ["folding in advance"] = !LoungeGameManager.GetInstance().ingameLounge
                || table.uiBettingList.GetBtnBetting(BettingType.Die)!.IsEnable == (!seat.Folded && !hand.Over),
        };
        return string.Join(", ", lies.Where(thing => !thing.Value).Select(thing => thing.Key));
    }

    /// <summary>
    /// Popups must be gone as well, since one of them would take the presses that follow.
    /// </summary>
    private void AwaitTable() => player.Until(() => player.App.Scenes.Active is TableScene && player.Popups.Length == 0);
}
