/*
 * Takes the player to a card table and plays there until something wanted has happened. Table and
 * Enter sign in and open it; most waiting words hand a test to the private PlayUntil, which makes
 * the player's moves while the test fails. Deck and Full reach past the client into the server's
 * room, found by the player's own id, so he must be sitting in one by then.
 */
using Client.Net;
using Client.Tables;
using Server;
using Work.Playing;

namespace Work.Films;

[Words("Card tables")]
public static class TableWords
{
    /// <summary>Seconds in which a hand is played to its end and the next one has gone round.</summary>
    private const double LongestWait = 300;

    [Word("sits down in a channel; KIND=DATA is another way into a room", "table:CPP10K table:CHD100 'table:CREATE=CHD10#6!C'")]
    public static void Table(Film film, string channel)
    {
        Enter(film, channel);
        // Enter stops as soon as the scene is there; the popups that cover the table are waited
        // out here.
        film.Await(() => film.Game.Popups.Length == 0, 60, () => "The table stays covered.");
    }

    /// <summary>The same, up to the moment in which the table stands behind its cover.</summary>
    public static void Enter(Film film, string channel)
    {
        PlaceWords.SignIn(film);
        var session = film.Game.Session;
        // Split only at the first "=", so the data may contain more of them. "CREATE=CHD10#6!C"
        // gives CREATE and CHD10#6!C, while "CPP10K" has one part and goes in as a CHANNEL.
        var way = channel.Split('=', 2);
        film.Game.Do(() => _ = way is [var kind, var data]
            ? session.EnterGame(kind, str_room_idx: data)
            : session.EnterGame("CHANNEL", channel));
        film.Await(() => film.App.Scenes.Active?.Name.StartsWith("SceneInGame") == true, 60, () => "No table opens.");
    }

    /// <summary>
    /// Only watches, and makes no move, so the turn is still open for the next word.
    /// </summary>
    [Word("waits until the player may bet")]
    public static void Turn(Film film) =>
        film.Await(() => TablePlay.Call(film.App) != null, LongestWait, () => "The player's turn does not come.");

    [Word("plays on for a while, checking, calling and choosing cards", "play:30")]
    public static void Play(Film film, double seconds)
    {
        var end = film.App.Clock.RealTime + seconds;
        // The limit lies one second beyond the end, so play:30 is ended by its test at 30 seconds
        // and not by the limit at 31.
        PlayUntil(film, () => film.App.Clock.RealTime >= end, seconds + 1, "");
    }

    [Word("lets the players at these screen seats say something: TXT_0 to TXT_7, IMG_0 to IMG_7", "say:TXT_4:0,2 say:IMG_1:3")]
    public static void Say(Film film, string emoticon, string seats)
    {
        foreach (var seat in seats.Split(','))
            ViewEmoti.Init(int.Parse(seat), Enum.Parse<EmotiType>(emoticon), ViewEmoti.GirlOf(null));
    }

    [Word("plays on until something is in view", "play-until:pop_emoti_bottom")]
    public static void PlayUntil(Film film, string what) =>
        PlayUntil(film, () => film.Sight.Shows(what), LongestWait, $"No {what} is seen.");

    [Word("plays on until the hand has come to a step, by the server's number", "step:11")]
    public static void Step(Film film, int number) =>
        PlayUntil(film, () => film.App.Service<GameServerData>().game_step == number, LongestWait, $"No hand comes to step {number}.");

    [Word("plays on until so many sit at the table and a hand is dealt to them", "seated:9")]
    public static void Seated(Film film, int players)
    {
        var dealt = false;
        var starts = film.App.Service<GameServerIO>().On<GS2C_NOTI_GAME_START>();
        // Each start overwrites the flag, so a smaller hand sets it back to false. A hand dealt
        // before this word began does not count, as listening starts here.
        film.Game.Do(() => starts.Listen(start => dealt = start.PlayerInfos.Length >= players));
        PlayUntil(film, () => dealt, 4 * LongestWait, $"No hand is dealt to {players}.");
    }

    [Word("puts cards on top of the next hand's deck; each player gets all his first cards in turn, from the boss on", "deck:SA,H2,D3,C4")]
    public static void Deck(Film film, string cards) => OwnRoom(film).Dealer.Stack([.. cards.Split(',').Select(Enum.Parse<CardType>)]);

    [Word("calls people to all free seats, and plays on until a hand is dealt to them")]
    public static void Full(Film film)
    {
        var room = OwnRoom(film);
        PlayUntil(film, () =>
        {
            // The test also fills the table: each call brings in at most one guest, and when the
            // crowd has none to give, a later call tries again.
            if (room.HasSeat && Rooms(film).Crowd.Fetch(room.Setup) is { } guest) room.Enter(guest);
            // Sitting down is not enough; everyone seated must also be playing in the hand, and
            // their count must equal the room's seats.
            return room.Seated.Count(room.Dealer.Plays) == room.Setup.Seats;
        }, LongestWait, "The table does not fill.");
    }

    private static CardRooms Rooms(Film film) => film.Game.Server.Context.Parts.OfType<CardRooms>().Single();

    /// <summary>
    /// First throws when the player sits in no room, so a word that seats him has to come earlier.
    /// </summary>
    private static Room OwnRoom(Film film) =>
        Rooms(film).Rooms.First(room => room.Players.Any(player => player.Id == film.Game.Store.authData.userId));

    /// <summary>
    /// The test comes before the move, so nothing more is played once the goal is reached. Moves
    /// are tried only in every thirtieth frame.
    /// </summary>
    private static void PlayUntil(Film film, Func<bool> test, double atMost, string failure) => film.Await(() =>
    {
        if (test()) return true;
        if (film.App.Clock.Frame % 30 == 0) TablePlay.Act(film.Game);
        return false;
    }, atMost, () => failure);
}
