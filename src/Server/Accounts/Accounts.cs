using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// Owns all money, the play log and what else the server remembers of a player. Everything goes through <see cref="Commit{T}"/>:
/// changes with their reasons, records and the reply to store are written together or not at all.
/// </summary>
public sealed class Accounts : IDisposable
{
    // SQLite's numbers for them.
    private const int FailedWriting = 10, Damaged = 11, FullDisk = 13, NoDatabase = 26;

    private readonly Lock gate = new();
    private readonly Database database;
    private readonly Ledger ledger;
    private bool open;

    /// <summary>
    /// Opens the accounts in the file, or in memory when there is none, and gives back the stakes of hands that never ended.
    /// </summary>
    /// <exception cref="StartException">The file is damaged, or comes from a newer game or one that is too old; it stays as it is.</exception>
    public Accounts(string? file = null, TimeProvider? time = null)
    {
        var damage = $"The accounts in {file} are damaged. Put back a copy, or move the file away to begin anew.";
        try
        {
            database = new Database(file);
            ledger = new Ledger(database, time ?? TimeProvider.System);
            if (database.Version > Migrations.Version)
                throw new StartException($"The accounts in {file} come from a newer version of the game. Update the game to use them.");
            // The logs grow without end: reading them through would hold up every start.
            if (database.Version < 0 || !database.IsSound("balance") || !database.IsSound("record", "json_valid(json)"))
                throw new StartException(damage);
            if (database.Version < Migrations.First && !database.IsEmpty)
                throw new StartException($"The accounts in {file} come from a game that is too old. Move the file away to begin anew.");
            database.PrepareWriting();
            Commit(ledger =>
            {
                Migrations.Run(database);
                ledger.ReturnStakes();
            });
        }
        catch (Exception error)
        {
            database?.Dispose();
            if (error is not SqliteException refusal)
                throw;
            throw new StartException(refusal.SqliteErrorCode switch
            {
                FullDisk or FailedWriting =>
                    $"The disk is full, or refuses to be written: the accounts in {file} cannot be opened. Make some room and start again.",
                Damaged or NoDatabase => damage,
                _ => $"The accounts in {file} cannot be opened ({error.Message}) See that you may write there and no other program does.",
            }, error);
        }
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
                ledger.End();
                return result;
            }
            catch
            {
                // With a full disk SQLite has taken it back itself, and would complain of that in place of the disk.
                database.Undo();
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
