using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// Players, each as one text, and the last answers that they got. Whatever a call changes is written in one transaction, so a server that is
/// killed has either all of it or nothing.
/// </summary>
internal sealed class PlayerStore : IDisposable
{
    /// <summary>How many answers are kept for a player, in case he asks again.</summary>
    private const int KeptAnswers = 30;

    private readonly SqliteConnection database;

    public PlayerStore(string folder)
    {
        Directory.CreateDirectory(folder);
        string file = Path.Combine(folder, "players.db");
        database = TryOpen(file);
        if (database != null) return;
        Folders.KeepAside(file, "no readable store of players");
        database = TryOpen(file) ?? throw new IOException($"{file} can't be written");
    }

    private static SqliteConnection TryOpen(string file)
    {
        var database = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        try
        {
            database.Open();
            Run(database, """
                PRAGMA journal_mode = WAL;
                PRAGMA synchronous = NORMAL;
                CREATE TABLE IF NOT EXISTS players (id INTEGER PRIMARY KEY, device TEXT NOT NULL UNIQUE, state TEXT NOT NULL);
                CREATE TABLE IF NOT EXISTS answers (device TEXT NOT NULL, path TEXT NOT NULL, request INTEGER NOT NULL, text TEXT NOT NULL, PRIMARY KEY (device, path, request));
                """);
            return database;
        }
        catch (SqliteException)
        {
            database.Dispose();
            return null;
        }
    }

    /// <summary>The player of an installation, or null.</summary>
    public Player FindByDevice(string device) => Read("SELECT state FROM players WHERE device = $key", device);

    public Player Find(ulong id) => Read("SELECT state FROM players WHERE id = $key", (long)id);

    /// <summary>Other players, those who were last here first.</summary>
    public List<Player> Others(ulong id, int most)
    {
        using var command = Command(database, "SELECT state FROM players WHERE id <> $id ORDER BY rowid DESC LIMIT $most", ("$id", (long)id), ("$most", most));
        using var rows = command.ExecuteReader();
        var others = new List<Player>();
        while (rows.Read()) others.Add(Json.Read<Player>(rows.GetString(0)));
        return others;
    }

    public string FindAnswer(string device, string path, int request)
    {
        using var command = Command(database, "SELECT text FROM answers WHERE device = $device AND path = $path AND request = $request",
            ("$device", device), ("$path", path), ("$request", request));
        return (string)command.ExecuteScalar();
    }

    /// <summary>What a call has changed, and what it answered.</summary>
    public void Save(Player player, string device, string path, int request, string answer)
    {
        using var transaction = database.BeginTransaction();
        if (player != null)
            Run(database, "INSERT INTO players (id, device, state) VALUES ($id, $device, $state) ON CONFLICT (id) DO UPDATE SET device = $device, state = $state",
                ("$id", (long)player.id), ("$device", player.device), ("$state", Json.Write(player)));
        Run(database, "INSERT OR REPLACE INTO answers (device, path, request, text) VALUES ($device, $path, $request, $text)",
            ("$device", device), ("$path", path), ("$request", request), ("$text", answer));
        Run(database, "DELETE FROM answers WHERE device = $device AND rowid NOT IN (SELECT rowid FROM answers WHERE device = $device ORDER BY rowid DESC LIMIT $most)",
            ("$device", device), ("$most", KeptAnswers));
        transaction.Commit();
    }

    public ulong NextId()
    {
        using var command = Command(database, "SELECT max(id) FROM players");
        return command.ExecuteScalar() is long last ? (ulong)last + 1 : Player.FirstId;
    }

    public void Dispose() => database.Dispose();

    private Player Read(string query, object key)
    {
        using var command = Command(database, query, ("$key", key));
        return command.ExecuteScalar() is string state ? Json.Read<Player>(state) : null;
    }

    private static void Run(SqliteConnection database, string text, params (string name, object value)[] values)
    {
        using var command = Command(database, text, values);
        command.ExecuteNonQuery();
    }

    private static SqliteCommand Command(SqliteConnection database, string text, params (string name, object value)[] values)
    {
        var command = database.CreateCommand();
        command.CommandText = text;
        foreach (var (name, value) in values) command.Parameters.AddWithValue(name, value);
        return command;
    }
}
