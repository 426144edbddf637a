/*
 * Changes what surrounds the game: the account, the clock, the network line and the running
 * programs. Give and Have share Change, which writes to the server's accounts and then brings the
 * client up to date. Offline cuts the line and uses Drop to end a table's connection, and Online
 * only joins the line again.
 */
using Client.Net;
using Server;
using Work.Playing;

namespace Work.Films;

[Words("Money, time and the line", 4)]
public static class WorldWords
{
    private static readonly Dictionary<char, double> Units = new() { ['s'] = 1, ['m'] = 60, ['h'] = 3600, ['d'] = 86400 };

    [Word("adds to the account; Coin counts thousandths, as a machine's credit does", "give:Chip:5000000 give:RubyFree:100")]
    public static void Give(Film film, Asset asset, long amount) => Change(film, asset, _ => amount);

    /// <summary>
    /// Change adds a difference, so the wanted amount is turned into one: with 500 in the account,
    /// have:Coin:0 books -500.
    /// </summary>
    [Word("sets an amount of the account", "have:Coin:0")]
    public static void Have(Film film, Asset asset, long amount) => Change(film, asset, balance => amount - balance);

    [Word("moves the clock of game and server at once, as if the machine had slept", "skip:90s skip:5m skip:2h skip:1d")]
    public static void Skip(Film film, string time)
    {
        // The last character is the unit and all before it must be exactly one number above 0. So
        // 5m steps 5 * 60 = 300 seconds, while 0s, a bare 90 and an unknown letter fail.
        if (time is not [.. var number, var letter] || !Units.TryGetValue(letter, out var unit)
            || Aim.Numbers(number) is not [> 0 and var count])
            throw new PlayFailure("A time looks like 90s, 5m, 2h or 1d.");
        film.Game.Step(count * unit);
    }

    [Word("the next answer gets lost after the server has done its work")]
    public static void Lose(Film film) => film.Game.Line.Lose();

    [Word("the server ends the connection to the table")]
    public static void Drop(Film film)
    {
        // The link is held before the table closes, so the wait below is for the end of this very
        // connection. It lasts five seconds at most.
        var link = film.App.Service<GameServerIO>().Link;
        if (link == null || film.Game.Server.Context.GameServer.Find(film.Game.Store.authData.userId) is not { } table)
            throw new PlayFailure("No table is connected.");
        table.Close();
        link.Ended.Wait(TimeSpan.FromSeconds(5));
    }

    [Word("the network is gone: no request arrives, and a table's connection ends")]
    public static void Offline(Film film)
    {
        // The line is cut before the connection ends, so an attempt to come back already meets a
        // dead network. Drop fails without a table, hence the check.
        film.Game.Line.Cut = true;
        if (film.App.Service<GameServerIO>().Link is { Connected: true }) Drop(film);
    }

    [Word("the network is back")]
    public static void Online(Film film) => film.Game.Line.Cut = false;

    [Word("ends game and server, and starts both on the same data; a place must follow", "restart title")]
    public static void Restart(Film film) => film.Restart(server: true);

    [Word("the same while the server runs on, and a hand with it", "restart-game title")]
    public static void RestartGame(Film film) => film.Restart(server: false);

    private static void Change(Film film, Asset asset, Func<long, long> amount)
    {
        PlaceWords.SignIn(film);
        var accounts = film.Game.Server.Context.Accounts;
        var player = film.Game.Store.authData.userId;
        // The balance is read from the ledger inside the commit that changes it, so Have reckons
        // with the amount it is about to alter.
        accounts.Commit(ledger => ledger.Change(player, asset, amount(ledger[player, asset]), "film"));
        // A machine counts its credit by itself.
        if (SlotWords.Shown(film) is { } machine) film.Game.Do(() => machine.Manager.Credit = accounts.Balance(player, Asset.Coin));
        else PlaceWords.Refresh(film);
    }
}
