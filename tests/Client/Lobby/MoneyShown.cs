using Client.Lobby;

namespace Tests;

/// <summary>The money that a player reads, which leaves out what is still on its way to him.</summary>
internal static class MoneyShown
{
    public static string Read<T>(this Played game) where T : ViewMoney =>
        ((Label)game.App.Stage.Drawn.OfType<T>().First().Find("tf")!).Text;

    /// <summary>Takes the gifts of the day as seen, for who goes to a page before their calendars open.</summary>
    public static Played SeeGifts(this Played game)
    {
        game.Do(game.Store.eventDatas.TakeGifts);
        return game;
    }
}
