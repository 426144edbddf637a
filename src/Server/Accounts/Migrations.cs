namespace Server;

/// <summary>Brings the accounts of an older game up to date. Their version is the number of steps that they have gone through.</summary>
internal static class Migrations
{
    private const string FirstTables = """
        CREATE TABLE IF NOT EXISTS balance (player TEXT, asset TEXT, amount INTEGER NOT NULL CHECK (amount >= 0),
            PRIMARY KEY (player, asset)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS change (id INTEGER PRIMARY KEY, time INTEGER, player TEXT, asset TEXT, amount INTEGER, reason TEXT);
        CREATE INDEX IF NOT EXISTS change_player ON change (player, time);
        CREATE TABLE IF NOT EXISTS stake (hand TEXT, player TEXT, asset TEXT, amount INTEGER NOT NULL,
            PRIMARY KEY (hand, player, asset)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS play (id INTEGER PRIMARY KEY, time INTEGER, player TEXT, game TEXT, place TEXT, asset TEXT,
            bet INTEGER, win INTEGER, outcome TEXT, hand TEXT, allin INTEGER);
        CREATE INDEX IF NOT EXISTS play_player ON play (player, game, time);
        CREATE INDEX IF NOT EXISTS play_game ON play (game, time);
        CREATE TABLE IF NOT EXISTS record (player TEXT, name TEXT, json TEXT NOT NULL, PRIMARY KEY (player, name)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS reply (player TEXT, request TEXT, seq INTEGER, text TEXT, PRIMARY KEY (player, request)) WITHOUT ROWID;
        """;

    /// <summary>A change of what is stored is one more line at the end. A step that was ever released stays as it is.</summary>
    private static readonly Action<Database, Ledger>[] steps =
    [
        // The first games wrote no version: their accounts have these tables already.
        (database, _) => database.Script(FirstTables),
        // No request walks through the play log.
        (database, _) => database.Script("""
            DROP INDEX play_player;
            DROP INDEX play_game;
            CREATE INDEX play_by_player ON play (player);
            CREATE INDEX play_by_time ON play (player, time);
            CREATE INDEX play_great ON play (game) WHERE win >= bet * 10;
            """),
        (_, ledger) => NamedAccounts.Mark(ledger),
        (database, _) => database.Script("ALTER TABLE stake ADD COLUMN given_up INTEGER NOT NULL DEFAULT FALSE;"),
        (_, ledger) => FriendBook.ForgetDeleted(ledger),
        // They end with the server's process.
        (database, _) => database.Script("DELETE FROM record WHERE name = 'session'"),
    ];

    /// <summary>The version that this game writes.</summary>
    public static int Version => steps.Length;

    /// <summary>Runs the steps that are missing. Inside one commit, so that a failure leaves the old accounts whole.</summary>
    public static void Run(Database database, Ledger ledger)
    {
        if (database.Version == Version)
            return;
        foreach (var step in steps[database.Version..])
            step(database, ledger);
        database.Version = Version;
    }
}
