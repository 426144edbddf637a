/*
 * Plays the client's part in the tests. Requests go out through Enter, Ask, Answer and HangUp; the
 * server's messages come in through Send, which notes them in Heard, brings Seats and Cards up to
 * date and checks that they fit what was known before. A question to this person leads through
 * Later to an answer at a random moment within the time allowed. Seats and Cards rest on messages
 * alone, so a test can compare them with the server's own state.
 */
using Server;
using State = Shared.PlayerState;

namespace Tests;

/// <summary>
/// A person at the tables as the game's client would be: keeps seats and cards from the messages alone, and answers when asked.
/// Acts at random, but for what a test tells it to do.
/// </summary>
internal sealed class TablePerson(TableWorld world, string id, Random chance) : ITableConnection
{
    public string Player => id;
    /// <summary>
    /// Asks the server and not the messages, so it can still give a room after HangUp, while a hand
    /// keeps the seat.
    /// </summary>
    public Room? Room => world.Rooms.Rooms.FirstOrDefault(room => room.Players.Any(player => player.Id == id));
    public List<SocketMessage> Heard { get; } = [];
    /// <summary>Who sits where, as the client's screen has it.</summary>
    public Dictionary<int, string> Seats { get; private set; } = [];
    public List<CardType> Cards { get; private set; } = [];
    public bool Connected { get; private set; }
    /// <summary>Whether the person answers at all.</summary>
    public bool Awake { get; set; } = true;
    /// <summary>Whether the person only checks and calls.</summary>
    public bool Calls { get; set; }
    /// <summary>
    /// The message that sent this person out, or null since the last Enter.
    /// </summary>
    public GS2C_NOTI_PLAYER_EXIT? Sent { get; private set; }

    public void Enter(RoomWish wish)
    {
        // All this has to be set before the server is called: it answers during the call, and Send
        // insists on Connected and fills Seats and Cards.
        Connected = true;
        Sent = null;
        Seats = [];
        Cards = [];
        world.Rooms.Enter(this, VoiceType.VCE_F1, wish);
    }

    public void Ask(ActionType action, string? target = null, int info = 0) =>
        Answer(new C2GS_ACTION { Action = action, TargetId = target, ActionInfo = info });

    public void HangUp()
    {
        // Set first, so that any message sent to him while he leaves, or later, fails the test in
        // Send.
        Connected = false;
        world.Rooms.Leave(this);
    }

    public void Close() => Connected = false;

    public void Answer(SocketMessage message)
    {
        // An answer planned by Later may fall due after he has hung up or been sent out, and is
        // then dropped.
        if (Connected) world.Rooms.Receive(this, message);
    }

    public T Last<T>() where T : SocketMessage => Heard.OfType<T>().Last();

    public void Send(SocketMessage message)
    {
        Assert.True(Connected);
        Heard.Add(message);
        switch (message)
        {
            case GS2C_ENTER_GAME enter:
                Sit(enter.PlayerInfos);
                Cards = Own(enter.PlayerInfos);
                break;
            case GS2C_NOTI_PLAYER_ENTER enter:
                Seats.Add(enter.PlayerInfo!.TableIdx, enter.PlayerInfo.PlayerId!);
                break;
            // Has to stand before the general exit case, which would only clear a seat. Leaving is
            // posted to the scheduler, so that the room is not changed while it is still sending.
            case GS2C_NOTI_PLAYER_EXIT exit when exit.PlayerId == id:
                Sent = exit;
                Connected = false;
                world.Scheduler.Post(() => world.Rooms.Leave(this));
                break;
            case GS2C_NOTI_PLAYER_EXIT exit:
                Assert.True(Seats.Remove(Seats.First(seat => seat.Value == exit.PlayerId).Key));
                break;
            case GS2C_NOTI_PLAYER_SITOUT sitOut:
                Assert.True(Seats.Remove((int)sitOut.TableIdx));
                break;
            case GS2C_NOTI_GAME_START start:
                Sit(start.PlayerInfos);
                Cards = Own(start.PlayerInfos);
                // With a LimitTime the deal itself is already the question which card to drop;
                // otherwise the question comes as a message of its own.
                if (start.PlayerInfos.FirstOrDefault(player => player.PlayerId == id) is { LimitTime: > 0 } dealt) Choose(dealt.LimitTime);
                break;
            case GS2C_READY_CHOICE_CARDS choice:
                Choose(choice.LimitTime);
                break;
            case GS2C_CHOICE_CARDS_RESULT choice when choice.PlayerId == id:
                Assert.True(Cards.Remove(choice.DropCard));
                break;
            case GS2C_NOTI_DRAW_CARD draw when draw.CardInfos.FirstOrDefault(cards => cards.PlayerId == id) is { } own:
                // New cards may be added, but none that he knew may disappear. Covered ones are
                // left out, as they are replaced by their real codes.
                Assert.Empty(Cards.Where(card => card != CardType.Back).Except(own.Cards.Select(card => card.Card)));
                Cards = [.. own.Cards.Select(card => card.Card)];
                break;
            case GS2C_EXCHANGE_CARDS_RESULT exchange when exchange.PlayerId == id:
                // Holding A B C D and getting A B E F means two exchanged cards, and the server
                // must name the same number.
                Assert.Equal(exchange.ExchangeCardCount, Cards.Except(exchange.Cards).Count());
                Cards = [.. exchange.Cards];
                break;
            case GS2C_CHECK_PLAYER_CARDS check:
                Cards = [.. check.Cards];
                break;
            case GS2C_READY_BETTING turn when turn.PlayerId == id:
                Assert.NotEmpty(turn.Bettings);
                // Who only calls relies on a check or a call being among the offers; First throws
                // if neither is.
                var bet = Calls
                    ? turn.Bettings.First(offer => offer.Betting is BettingType.Check or BettingType.Call)
                    : turn.Bettings[chance.Next(turn.Bettings.Length)];
                Later(turn.LimitTime, new C2GS_BETTING
                {
                    Betting = bet.Betting, FreeBet = bet.BetMoney, GameStep = turn.GameStep, BettingRound = turn.BettingRound,
                });
                break;
            case GS2C_READY_EXCHANGE_CARDS turn when turn.PlayerId == id:
                Later(turn.LimitTime, new C2GS_EXCHANGE_CARDS { ExchangeCards = [.. Cards.Take(chance.Next(5))] });
                break;
            case GS2C_NOTI_GAME_END end:
                Sit(end.PlayerInfos);
                break;
            case GS2C_NOTI_BREAK_TIME rest:
                Sit(rest.PlayerInfos);
                break;
        }
    }

    private void Choose(long limit)
    {
        var picks = Cards.ToArray();
        chance.Shuffle(picks);
        // Of three cards one is dropped and none opened; with more, a second one is opened.
        // Shuffling first makes the two picks random and different.
        Later(limit, new C2GS_CHOICE_CARDS { DropCard = picks[0], OpenCard = picks.Length == 3 ? CardType.None : picks[1] });
    }

    private void Later(long limit, SocketMessage answer)
    {
        // Who comes back in the last moment may still answer in the time that the server waits longer.
        Assert.InRange(world.Now, 0, limit + TableDealer.Grace);
        // The delay is below what is left up to the limit plus Grace, so the answer is always in
        // time. Awake counts when the question comes: falling asleep later does not stop an answer
        // already planned.
        if (Awake) world.Scheduler.At(world.Now + chance.NextInt64(limit + TableDealer.Grace - world.Now), () => Answer(answer));
    }

    private void Sit(PlayerInfo[] players)
    {
        Assert.DoesNotContain(players, player => player.TableIdx < 0);
        // Replaces the whole picture, and throws if two players are given the same seat.
        Seats = players.ToDictionary(player => player.TableIdx, player => player.PlayerId!);
        // Cards of others must be covered exactly when they are not open. Players who wait for the
        // next game are left out of this.
        foreach (var player in players.Where(player => player.PlayerId != id && !player.State.HasFlag(State.WaitGame)))
            Assert.All(player.Cards, card => Assert.Equal(!card.Open, card.Card == CardType.Back));
    }

    /// <summary>
    /// Empty for somebody who is not in the list, such as a watcher.
    /// </summary>
    private List<CardType> Own(PlayerInfo[] players) =>
    [
        .. players.FirstOrDefault(player => player.PlayerId == id)?.Cards.Select(card => card.Card) ?? [],
    ];
}
