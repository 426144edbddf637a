/*
 * Times how long four kinds of press take to be answered, and yields one line of text for each.
 * Measure is an iterator: nothing runs until a caller enumerates it, and the film closes when the
 * enumeration ends. The four share that film and its meter, so their order counts: Spin leaves the
 * player at a slot machine, and Bet begins by leaving it. Each one repeats a turn that first
 * restores its starting point, untimed, and then goes through Press.
 */
using Client;
using Client.Net;
using Client.Tables.Baccarat;
using Server;
using Work.Films;
using Work.Playing;

namespace Bench;

/// <summary>How long a player waits: from the moment he lets go of a button to the first frame that shows the server's answer.</summary>
internal static class Answers
{
    private const int Times = 15;
    private const double Most = 0.1, MostToPage = 0.3;

    /// <param name="cache">The folder with the finished pictures.</param>
    public static IEnumerable<string> Measure(string cache)
    {
        VirtualScreen.Open(Tour.Width, Tour.Height);
        using var film = new Film(FilmOptions.Read(["--size", Tour.Size]), cache);
        var meter = new Meter(film);
        PlaceWords.Lobby(film);
        // A page darkens the screen for a tenth of a second, and is seen once it lightens.
        yield return Told("page", MostToPage, Page(film, meter));
        yield return Told("purchase", Most, Purchase(film, meter));
        yield return Told("spin", Most, Spin(film, meter));
        yield return Told("bet", Most, Bet(film, meter));
    }

    private static string Told(string what, double most, List<double> waits)
    {
        // Sorted in place, so the median and the worst can both be read by index: of fifteen
        // waits, the eighth smallest and the last.
        waits.Sort();
        var median = waits[waits.Count / 2];
        // Only the median is held against the limit. With a limit of 0.1, a median of 0.12 prints
        // as 120!, while a single slow turn shows only in the worst.
        return $"{what,-10}{median * 1000,6:0}{(median > most ? "!" : " ")} ms, at worst {waits[^1] * 1000:0} (at most {most * 1000:0})";
    }

    private static List<double> Page(Film film, Meter meter) => Repeat(() =>
    {
        PlaceWords.Page(film, Consts.SCENE_LOBBY);
        var cover = film.App.Service<SceneTransition>();
        // The scene's name alone is not enough, for the cover may still be opaque over it.
        return Press(film, meter, "btn_shop", () => film.App.Service<GameSceneManager>().sceneName == Consts.SCENE_SHOP && cover.Alpha < 1);
    });

    private static List<double> Purchase(Film film, Meter meter) => Repeat(() =>
    {
        WorldWords.Have(film, Asset.RubyFree, 10_000);
        PlaceWords.Page(film, Consts.SCENE_SHOP);
        HandWords.Press(film, "btnPurchase");
        return Press(film, meter, "btn_Buy", Answered<ToC_PURCHASE_PRODUCT>(film));
    });

    private static List<double> Spin(Film film, Meter meter)
    {
        SlotWords.Machine(film, "Jade");
        return Repeat(() =>
        {
            SlotWords.Idle(film);
            return Press(film, meter, "btn_spin", Answered<ToC_SLOTMACHINE_SPIN>(film));
        });
    }

    private static List<double> Bet(Film film, Meter meter)
    {
        SlotWords.Leave(film);
        WorldWords.Have(film, Asset.Chip, 1_000_000_000);
        TableWords.Table(film, "CPP10K");
        return Repeat(() =>
        {
            TableWords.Turn(film);
            // New in each turn, so an earlier bet cannot count as this one's answer. The results
            // of other players at the table leave it unset.
            var told = false;
            var me = film.Game.Store.authData.userId;
            using var ear = film.App.Service<GameServerIO>().On<GS2C_BETTING_RESULT>().Listen(result => told |= result.PlayerId == me);
            return Press(film, meter, TablePlay.Call(film.App)!.Name, () => told);
        });
    }

    private static List<double> Repeat(Func<double> once) => [.. Enumerable.Range(0, Times).Select(_ => once())];

    /// <summary>
    /// Listens from the moment it is called, which is before Press lets go of the button, so an
    /// early reply is not missed. Once true, the returned test stays true.
    /// </summary>
    private static Func<bool> Answered<T>(Film film) where T : WebReply
    {
        var answered = false;
        film.App.Service<WebServerIO>().OnData.Listen(reply => answered |= reply is T);
        return () => answered;
    }

    private static double Press(Film film, Meter meter, string button, Func<bool> shown)
    {
        // Held down before the clock starts: only the time from the release onwards is measured.
        HandWords.Hold(film, button);
        return meter.Time(film =>
        {
            HandWords.Release(film);
            film.Await(shown, 10, () => $"{button} is not answered.");
        });
    }
}
