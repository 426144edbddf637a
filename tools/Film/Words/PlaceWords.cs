/*
 * Brings the running game to a place that a script names: title, lobby, lobby page, popup or
 * developer scene. Page and Popup fall back on Lobby when nothing is up to work from; Lobby builds
 * on Arrive, and Arrive on SignIn. Client calls go through film.Game.Do, after which film.Await
 * polls for the effect or film.Game.For gives it a fixed time. SignIn, Refresh and Know carry no
 * Word attribute, and serve the other word classes as well.
 */
using Client;
using Client.DevScenes;
using Client.Lobby;
using Client.Net;
using Client.Start;
using Client.Ui;
using Work.Playing;

namespace Work.Films;

[Words("Places. Each signs in by itself where it must.", 0)]
public static class PlaceWords
{
    [Word("starts as the program does: age splash, title, sign-in")]
    public static void Title(Film film) => film.Game.Do(() => Game.Open(film.App));

    [Word("the lobby, with all that greets the player; the greetings end on the page of events")]
    public static void Arrive(Film film)
    {
        SignIn(film);
        film.Game.Do(() => SceneLoadManager.GetInstance().NextLoadScene("SceneLobby"));
        film.Await(() => film.App.Stage.Drawn.OfType<SceneLobby>().Any(lobby => lobby.IsStart), 30, () => "The lobby does not open.");
    }

    [Word("the lobby, with the greetings closed")]
    public static void Lobby(Film film)
    {
        Arrive(film);
        Close(film);
        // The greetings end on the page of events.
        if (film.App.Service<GameSceneManager>().sceneName != "SceneLobby")
        {
            // Arrive may have ended on another page, so the way back is taken explicitly, and
            // popups are closed a second time for whatever the return brings.
            Page(film, "SceneLobby");
            Close(film);
        }
    }

    [Word("a page of the lobby, directly", "page:SceneShop")]
    public static void Page(Film film, string name, string? tab = null)
    {
        // A wrong name fails here, with the choices listed, before any time goes into signing in.
        Know(name, SceneList.Pages.Keys);
        if (film.App.Service<GameSceneManager>().GameSceneControl == null) Lobby(film);
        // The slot lobby is opened by the answer that lists its machines.
        if (name == Consts.SCENE_SLOTMACHINE_ROOMLIST) film.Game.Do(() => WebServerManager.GetInstance().SendRequestSlotmachineRoomList());
        else film.Game.Do(() => GameSceneManager.GetInstance().Go(name, tab));
        film.Game.For(1);
    }

    [Word("opens a popup by its name", "popup:pop_coupon")]
    public static void Popup(Film film, string name)
    {
        // Asked before the lobby is opened, so that a misspelt name fails at once.
        if (!PopupAttribute.Exists(name)) throw new PlayFailure($"There is no popup {name}.");
        if (film.App.Scenes.Active == null) Lobby(film);
        film.Game.Do(() => PopupManager.GetInstance().Open(name));
        film.Game.For(0.5);
    }

    [Word("closes all popups and those that they bring, by their own close button where they have one")]
    public static void Close(Film film) => film.Game.CloseAll(asPlayer: true);

    [Word("a developer scene", "dev:TestWidgets")]
    public static void Dev(Film film, string scene)
    {
        Know(scene, DevSceneList.Names);
        film.Game.Do(() => DevMenu.Open(scene));
        film.Game.For(0.5);
    }

    /// <summary>Signs the player in the short way, unless he is.</summary>
    public static void SignIn(Film film)
    {
        // A connected session is kept as it is, so words can call this without asking first; only
        // a new sign-in is followed by Refresh.
        if (film.Game.Session.IsConnected()) return;
        film.Game.SignIn(film.Options.Name);
        Refresh(film);
    }

    /// <summary>Lets the game ask what the server knows of the player.</summary>
    public static void Refresh(Film film)
    {
        RequestObject<ToC_LOBBY>? lobby = null;
        // Do only begins the request. It is kept in a variable outside so that the wait below can
        // poll its Ended, which relies on the action having run by then.
        film.Game.Do(() => lobby = film.Game.Session.Lobby(false));
        film.Await(() => lobby!.Ended, 30, () => "The server does not tell of the lobby.");
    }

    /// <summary>Fails, naming the choices, unless a name is one of them.</summary>
    public static void Know(string name, IEnumerable<string> names)
    {
        if (!names.Contains(name)) throw new PlayFailure($"There is no {name}. There are: {string.Join(", ", names)}.");
    }
}
