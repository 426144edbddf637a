using Client;
using Client.Tables;

namespace Tests;

/// <summary>Sits down at a card table in the real window, plays by a script and saves what is seen.</summary>
/// <remarks>
/// The words of a script: <c>run:SECONDS</c>; <c>play:SECONDS</c>, checking and calling meanwhile; <c>press:NAME</c>; <c>open:NAME</c> and <c>close</c> for popups; <c>seen:NAME</c>, waiting until something is seen; <c>until:STEP</c>, playing on until the hand has come so far;
/// <c>shot</c> for one picture, <c>film:PICTURES:FRAMES</c> for a sheet.
/// </remarks>
public static class TableFilm
{
    /// <param name="arguments">The channel, the way to a room ("CREATE=CHD10#6!C") or "LOBBY", where the pictures go, the width of the window, then the script.</param>
    public static void Play(string[] arguments)
    {
        using var player = new Played();
        int width = int.Parse(arguments[2]);
        using var film = new Film(player.App, arguments[1], () => player.For(1 / 60.0), width, width * 640 / 1138);
        player.EnterLobby("달빛에이스").ShowPopups();
        var way = arguments[0].Split('=');
        if (way[0] == "LOBBY") player.Do(() => SceneLoadManager.GetInstance().NextLoadScene("SceneLobby"));
        else player.Do(() => player.Session.EnterGame(way.Length > 1 ? way[0] : "CHANNEL", str_room_idx: way[^1]));
        player.Until(() => player.App.Scenes.Active is TableScene or { Name: "SceneLobby" });
        while (way[0] != "LOBBY" && player.Popups.Length > 0)
        {
            film.Picture().Dispose();
            player.For(0.1);
        }
        foreach (var word in arguments[3..])
        {
            switch (word.Split(':'))
            {
                case ["run", var seconds]: player.For(double.Parse(seconds)); break;
                case ["play", var seconds]:
                    for (double time = 0; time < double.Parse(seconds); time += 0.25) Stay(0.25);
                    break;
                case ["until", var step]:
                    while (player.App.Service<GameServerData>().game_step != int.Parse(step)) Stay(1 / 60.0);
                    break;
                case ["seen", var name]:
                    while (!player.App.Stage.Drawn.Any(node => node.Name == name)) player.For(1 / 60.0);
                    break;
                case ["press", var name]: player.Press(name); break;
                case ["open", var name]: player.Do(() => PopupManager.GetInstance().Open(name)); break;
                case ["close"]: player.CloseAll(); break;
                case ["shot"]: film.Shot(); break;
                case ["film", var pictures, var frames]: film.Sheet(int.Parse(pictures), int.Parse(frames)); break;
                default: throw new FormatException($"A film has no word \"{word}\".");
            }
        }

        void Stay(double seconds)
        {
            player.For(seconds);
            if (player.App.Scenes.Active is TableScene table && table.uiBettingList.OnStage && table.uiBettingList.Buttons.FirstOrDefault(button => button.IsEnable && button.type is BettingType.Call or BettingType.Check) is { } button) player.Press(button.Name);
        }
    }
}
