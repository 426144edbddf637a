namespace Server;

/// <summary>Brings the accounts of an older game up to date.</summary>
internal static class Migrations
{
    /// <summary>The version that the first step makes. Those below it were never released.</summary>
    public const int First = 6;

    /// <summary>
    /// Each makes the next version: a change of what is stored is one more at the end. A step that was ever released stays as it is.
    /// </summary>
    private static readonly string[] steps =
    [
        """
        CREATE TABLE balance (player TEXT, asset TEXT, amount INTEGER NOT NULL CHECK (amount >= 0),
            PRIMARY KEY (player, asset)) WITHOUT ROWID;
        CREATE TABLE change (id INTEGER PRIMARY KEY, time INTEGER, player TEXT, asset TEXT, amount INTEGER, reason TEXT);
        CREATE INDEX change_player ON change (player, time);
        CREATE TABLE stake (hand TEXT, player TEXT, asset TEXT, amount INTEGER NOT NULL, given_up INTEGER NOT NULL DEFAULT FALSE,
            PRIMARY KEY (hand, player, asset)) WITHOUT ROWID;
        CREATE TABLE play (id INTEGER PRIMARY KEY, time INTEGER, player TEXT, game TEXT, place TEXT, asset TEXT,
            bet INTEGER, win INTEGER, outcome TEXT, hand TEXT, allin INTEGER);
        CREATE INDEX play_by_player ON play (player);
        CREATE INDEX play_by_time ON play (player, time);
        CREATE INDEX play_great ON play (game) WHERE win >= bet * 10;
        CREATE TABLE record (player TEXT, name TEXT, json TEXT NOT NULL, PRIMARY KEY (player, name)) WITHOUT ROWID;
        CREATE TABLE reply (player TEXT, request TEXT, seq INTEGER, text TEXT, PRIMARY KEY (player, request)) WITHOUT ROWID;
        """,
    ];

    /// <summary>The version that this game writes.</summary>
    public static int Version => First + steps.Length - 1;

    /// <summary>Runs the steps that are missing. Inside one commit, so that a failure leaves the old accounts whole.</summary>
    public static void Run(Database database)
    {
        foreach (var step in steps[(database.IsEmpty ? 0 : database.Version - First + 1)..])
            database.Script(step);
        database.Version = Version;
    }
}
