namespace Server;

/// <summary>
/// Owns all money, the play log and what else the server remembers of a player. Everything goes through <see cref="Commit{T}"/>:
/// changes with their reasons, records and the reply to store are written together or not at all.
/// </summary>
public sealed class Accounts : IDisposable
{
    private readonly Lock gate = new();
    private readonly Database database;
    private readonly Ledger ledger;
    private bool open;

    /// <summary>Opens the accounts in the file, or in memory when there is none, and gives back the stakes of hands that never ended.</summary>
    public Accounts(string? file = null, TimeProvider? time = null)
    {
        database = new Database(file);
        database.Script(Ledger.Schema);
        ledger = new Ledger(database, time ?? TimeProvider.System);
        Commit(ledger => ledger.ReturnStakes());
    }

    /// <summary>
    /// Runs an action on the accounts as one transaction; when it throws, nothing of it was written. One runs at a time, so what it
    /// reads holds until it ends: keep it short, send messages only after it, and wait in it for nothing that may itself commit.
    /// A commit inside a commit belongs to the outer one.
    /// </summary>
    public T Commit<T>(Func<Ledger, T> action)
    {
        lock (gate)
        {
            if (open)
                return action(ledger);
            database.Run("BEGIN IMMEDIATE");
            ledger.Begin();
            open = true;
            try
            {
                var result = action(ledger);
                database.Run("COMMIT");
                return result;
            }
            catch
            {
                database.Run("ROLLBACK");
                throw;
            }
            finally
            {
                open = false;
            }
        }
    }

    /// <inheritdoc cref="Commit{T}"/>
    public void Commit(Action<Ledger> action) => Commit(ledger =>
    {
        action(ledger);
        return true;
    });

    /// <summary>What a player holds at this moment.</summary>
    public long Balance(string player, Asset asset) => Commit(ledger => ledger[player, asset]);

    public void Dispose()
    {
        lock (gate)
            database.Dispose();
    }
}
