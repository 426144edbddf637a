using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// One SQLite connection whose statements are prepared once. Parameters are $1, $2 and so on. Not safe for several threads.
/// </summary>
internal sealed class Database : IDisposable
{
    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> commands = [];

    /// <summary>Opens the file, or a database in memory when there is none.</summary>
    public Database(string? file)
    {
        if (file is not null)
            KeepPrivate(file);
        connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = file ?? ":memory:",
            Pooling = false,
        }.ToString());
        connection.Open();
    }

    /// <summary>The version of what is stored; 0 in a new file.</summary>
    public int Version
    {
        get => (int)(long)Value("PRAGMA user_version")!;
        set => Script($"PRAGMA user_version = {value}");
    }

    public bool IsEmpty => Value("SELECT 1 FROM sqlite_schema") is null;

    /// <summary>A killed process loses nothing in this mode: what was committed is with the operating system.</summary>
    public void PrepareWriting() => Script("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA temp_store = MEMORY;");

    /// <summary>Whether a table is sound, or not there yet.</summary>
    /// <param name="rule">What must hold of each of its rows: SQLite does not notice a changed byte inside a text.</param>
    public bool IsSound(string table, string rule = "TRUE") =>
        Value("SELECT 1 FROM sqlite_schema WHERE name = $1", table) is null
        || Value($"PRAGMA quick_check({table})") is "ok" && Value($"SELECT 1 FROM {table} WHERE NOT ({rule})") is null;

    /// <summary>Runs several statements without parameters.</summary>
    public void Script(string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    /// <summary>Runs one statement and tells how many rows it changed.</summary>
    public int Run(string sql, params ReadOnlySpan<object?> values) => Prepare(sql, values).ExecuteNonQuery();

    /// <summary>Takes back the open transaction, if there still is one.</summary>
    public void Undo()
    {
        if (SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0)
            Run("ROLLBACK");
    }

    /// <summary>The first value of the first row, or null.</summary>
    public object? Value(string sql, params ReadOnlySpan<object?> values) =>
        Prepare(sql, values).ExecuteScalar() is { } value and not DBNull ? value : null;

    /// <summary>All rows, each read by the function.</summary>
    public List<T> Rows<T>(Func<SqliteDataReader, T> read, string sql, params ReadOnlySpan<object?> values)
    {
        using var reader = Prepare(sql, values).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    public void Dispose()
    {
        foreach (var command in commands.Values)
            command.Dispose();
        connection.Dispose();
    }

    // SQLite gives new files beside it the same rights. What it made while the file was read-only would keep that closed for ever.
    private static void KeepPrivate(string file)
    {
        if (OperatingSystem.IsWindows() || Directory.Exists(file))
            return;
        const UnixFileMode own = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        if (!File.Exists(file))
            new FileStream(file, new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, UnixCreateMode = own })
                .Dispose();
        var rights = File.GetUnixFileMode(file) & own;
        foreach (var part in new[] { file, file + "-wal", file + "-shm" }.Where(File.Exists))
            File.SetUnixFileMode(part, rights);
    }

    private SqliteCommand Prepare(string sql, ReadOnlySpan<object?> values)
    {
        if (!commands.TryGetValue(sql, out var command))
        {
            command = connection.CreateCommand();
            command.CommandText = sql;
            for (var i = 1; i <= values.Length; i++)
                command.Parameters.Add(new SqliteParameter { ParameterName = "$" + i });
            commands.Add(sql, command);
        }
        for (var i = 0; i < values.Length; i++)
            command.Parameters[i].Value = values[i] ?? DBNull.Value;
        return command;
    }
}
