/*
 * Turns the messages of a room into lines of text with the time between them. The constructor
 * enters the room as a watcher with itself as connection, so what the room tells the watcher
 * arrives at Send, which has Tell put it into words and adds it to Lines. Messages only say that
 * something happened; the cards are read from the dealer's hand, which shows hidden ones too. The
 * lines about cards therefore need a hand that is still there when the message comes.
 */
using Server;

namespace Tests;

/// <summary>Watches a room and writes down what happens, with all cards open: for people who want to judge how the bots play.</summary>
internal sealed class TableNarrator : ITableConnection
{
    private readonly TableWorld world;
    private readonly Room room;
    private long last;

    public TableNarrator(TableWorld world, Room room)
    {
        this.world = world;
        this.room = room;
        last = world.Now;
        // Comes last, since a message sent during Enter already needs world, room and last.
        room.Enter(new("watcher", new BotPurse(0)) { Nickname = "구경꾼", Records = new(), Connection = this });
    }

    public string Player => "watcher";
    public List<string> Lines { get; } = [];

    public void Close() { }

    public void Send(SocketMessage message)
    {
        // Messages without words leave last as it is, so the time shown is always that since the
        // previous line: 1500 ms become 1.5s.
        if (Tell(message) is not { } text) return;
        Lines.Add($"{(world.Now - last) / 1000d,6:0.0}s  {text}");
        last = world.Now;
    }

    /// <summary>
    /// Records count finished games, so the running one is that number plus one. An info change is
    /// told only if it holds exactly one emotion. A shown card is the last of its seat, which is
    /// why the kept ones are all but the last.
    /// </summary>
    private string? Tell(SocketMessage message) => message switch
    {
        GS2C_NOTI_PLAYER_ENTER enter => $"→ {enter.PlayerInfo!.Nickname} sits down with {Money(enter.PlayerInfo.Money)}",
        GS2C_NOTI_PLAYER_EXIT exit => $"← {Name(exit.PlayerId)} leaves",
        GS2C_NOTI_CHANGE_INFO { EmotiInfo: [var emotion] } => $"   {Name(emotion.PlayerId)}: *{emotion.Emotion}*",
        GS2C_NOTI_GAME_START start => $"\n==== {room.Records.Games + 1}: {string.Join(", ", start.PlayerInfos.Select(player => $"{player.Nickname} {Money(player.Money)}"))}; pot {Money(start.PotMoney)}"
            + string.Concat(room.Dealer.Hand!.Seats.Select(seat => $"\n           {Name(seat.Player),-10} {string.Join(' ', seat.Codes)}")),
        GS2C_CHOICE_CARDS_RESULT choice => $"{Name(choice.PlayerId)} shows {Seat(choice.PlayerId).Cards[^1].Card}, keeps {string.Join(' ', Seat(choice.PlayerId).Codes[..^1])}",
        GS2C_NOTI_DRAW_CARD => "-- cards" + string.Concat(room.Dealer.Hand!.Live.Select(Cards)),
        GS2C_BETTING_RESULT bet => $"{Name(bet.PlayerId)} {bet.Select}{(bet.BetMoney > 0 ? " " + Money(bet.BetMoney) : "")}{(bet.Money == 0 && bet.Select != BettingType.Die ? " ALL IN" : "")}  (pot {Money(bet.PotMoney)})  {Made(bet.PlayerId)}",
        GS2C_EXCHANGE_CARDS_RESULT exchange => $"{Name(exchange.PlayerId)} draws {exchange.ExchangeCardCount} → {Made(exchange.PlayerId)}",
        GS2C_NOTI_GAME_END end => $"** {string.Join(", ", end.Winners.Select(Name))} {(room.Dealer.Hand!.GivenUp ? "wins, the others gave up" : "wins with " + Made(end.Winners[0]))}; "
            + string.Join(", ", end.PlayerInfos.Where(player => player.ResultMoney != 0)
                .Select(player => $"{player.Nickname} {player.ResultMoney:+#,0;-#,0}")),
        _ => null,
    };

    /// <summary>
    /// Cards that the other players cannot see stand in brackets.
    /// </summary>
    private string Cards(HandSeat seat) => $"\n           {Name(seat.Player),-10} {string.Join(' ', seat.Cards.Select(card => card.Open ? card.Card.ToString() : $"({card.Card})"))}  {Grade(seat)}";

    private string Made(string? player) => $"{string.Join(' ', Seat(player).Codes)}: {Grade(Seat(player))}";

    /// <summary>
    /// Only the part of the name's key after the last underscore is kept, so A_B would be written
    /// as B.
    /// </summary>
    private string Grade(HandSeat seat) =>
        HandNames.GetHandString(room.Setup.Game, room.Dealer.Hand!.Judge(seat).Grade, room.Dealer.Hand.Judge(seat).Cards, key =>
            key.Split('_')[^1]);

    private HandSeat Seat(string? player) => room.Dealer.Hand!.Seats.First(seat => seat.Player == player);

    /// <summary>
    /// Who is no longer among the players of the room has no name to be found.
    /// </summary>
    private string Name(string? player) => room.Players.FirstOrDefault(other => other.Id == player)?.Nickname ?? "someone";

    private static string Money(long money) => StringUtil.ParseMoney(money);
}
