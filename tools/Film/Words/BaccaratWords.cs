/*
 * Takes a film from the lobby to a baccarat table and through its rounds. Baccarat opens the list
 * of rooms and SitIn takes a seat by pressing what is in view, whereas Round reads the client's
 * table data and Shoe reaches into the server's room. Shoe therefore needs a table whose roomId
 * the server knows.
 */
using Client.Lobby;
using Client.Net;
using Client.Tables.Baccarat;
using Server;

namespace Work.Films;

[Words("Baccarat. Areas are area_pp, area_pw, area_tie, area_bw and area_bp; coins are coin_10 and so on.")]
public static class BaccaratWords
{
    private const double LongestWait = 150;

    [Word("the list of rooms, from the lobby", "baccarat baccarat:Super6")]
    public static void Baccarat(Film film, BaccaratRuleType rule = BaccaratRuleType.Normal)
    {
        PlaceWords.Lobby(film);
        var lounge = rule == BaccaratRuleType.Normal ? LOUNGE_ENTER_TYPE.BACCARAT : LOUNGE_ENTER_TYPE.BACCARAT_SUPER_SIX;
        film.Game.Do(() => LoungeGameManager.GetInstance().Enter(ChannelTabs.GetInstance().loungeSelect = lounge));
        EyeWords.Seen(film, "btn_connect");
        film.Game.For(1);
    }

    [Word("takes a free seat, once the table is seen")]
    public static void SitIn(Film film)
    {
        // FreeSeat is asked again after the wait, because the seats that can be pressed may change
        // from frame to frame.
        film.Await(() => FreeSeat(film) != null, 30, () => "No seat is free.");
        HandWords.Press(film, FreeSeat(film)!.Name);
        film.Await(film.App.Service<BCR_GameData>().IsSeat, 5, () => "The seat is not given.");
    }

    [Word("waits until a step of the round begins", "round:BETTING round:GAMERESULT")]
    public static void Round(Film film, BaccaratGameStep step)
    {
        var table = film.App.Service<BCR_GameData>();
        // A step already running does not count: it must end first. Asked for BETTING in the
        // middle of BETTING, this waits for the next round's, with up to 150 s for each of the two
        // waits.
        film.Await(() => table.step != step, LongestWait, () => $"{step} does not end.");
        film.Await(() => table.step == step, LongestWait, () => $"No round comes to {step}.");
    }

    [Word("puts cards on top of the shoe: player, banker, player, banker, the third ones; Cut is the cut card", "shoe:S9,H2,DK,Cut,C3")]
    public static void Shoe(Film film, string cards) =>
        Room(film).Stack([.. cards.Split(',').Select(Enum.Parse<CardType>)]);

    private static BaccaratRoom Room(Film film) =>
        film.Game.Server.Context.Parts.OfType<CardRooms>().Single().Baccarat.All
            .First(room => room.Setup.Id == film.App.Service<BCR_GameData>().roomId);

    /// <summary>
    /// The seat nearest to X = 0 wins; with none to press, MinBy gives null, which SitIn waits out.
    /// </summary>
    private static BtnSitIn? FreeSeat(Film film) => film.Sight.Pressable.OfType<BtnSitIn>().MinBy(seat => Math.Abs(seat.X));
}
