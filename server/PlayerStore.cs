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

    private const int Damaged = 11, NoDatabase = 26; // SQLite's own numbers

    /// <summary>So many seconds another game on this device may take to write. The player waits longer than that for an answer.</summary>
    private const int Patience = 3;

    private readonly string file;

    /// <summary>Null as long as the store can't be opened: the disk is full, or another has it.</summary>
    private SqliteConnection database;

    /// <summary>Those who are playing. What was changed without being saved is forgotten with <see cref="Forget"/>.</summary>
    private readonly Dictionary<ulong, Player> known = [];
    private long version;

    public PlayerStore(string folder)
    {
        file = Path.Combine(folder, "players.db");
        try { Open(); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { Log.Error("Players can't be kept yet", failure); }
    }

    private void Open()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file));
        database = TryOpen(file);
        if (database != null) return;
        Folders.KeepAside(file, "no readable store of players");
        foreach (string part in new[] { "-wal", "-shm" }) File.Delete(file + part); // they belong to the damaged one
        database = TryOpen(file) ?? throw new IOException($"{file} can't be written");
    }

    private static SqliteConnection TryOpen(string file)
    {
        var database = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false, DefaultTimeout = Patience }.ToString());
        try
        {
            database.Open();
            using (var check = Command(database, "PRAGMA quick_check(1)"))
                if (check.ExecuteScalar() is not "ok") throw new SqliteException("damaged", Damaged);
            Run(database, """
                PRAGMA journal_mode = WAL;
                PRAGMA synchronous = NORMAL;
                CREATE TABLE IF NOT EXISTS players (id INTEGER PRIMARY KEY, device TEXT NOT NULL UNIQUE, state TEXT NOT NULL);
                CREATE TABLE IF NOT EXISTS answers (device TEXT NOT NULL, path TEXT NOT NULL, request INTEGER NOT NULL, text TEXT NOT NULL, PRIMARY KEY (device, path, request));
                """);
            return database;
        }
        catch (SqliteException failure)
        {
            database.Dispose();
            // A store that is only busy or can't be written is in order.
            if (failure.SqliteErrorCode is Damaged or NoDatabase) return null;
            throw new IOException($"{file} can't be opened: {failure.Message}", failure);
        }
    }

    /// <summary>The player of an installation, or null.</summary>
    public Player FindByDevice(string device)
    {
        using var command = Command(database, "SELECT id FROM players WHERE device = $device", ("$device", device));
        return command.ExecuteScalar() is long id ? Find((ulong)id) : null;
    }

    public Player Find(ulong id)
    {
        if (known.TryGetValue(id, out var player)) return player;
        using var command = Command(database, "SELECT state FROM players WHERE id = $id", ("$id", (long)id));
        return command.ExecuteScalar() is string state ? known[id] = Json.Read<Player>(state) : null;
    }

    public Player FindByPublicId(ulong publicId)
    {
        using var command = Command(database, "SELECT id FROM players WHERE json_extract(state, '$.record.public_id') = $id", ("$id", (long)publicId));
        return command.ExecuteScalar() is long id ? Find((ulong)id) : null;
    }

    /// <summary>Some others, those who came last first.</summary>
    public List<Player> FindOthers(ulong id, int most)
    {
        var others = new List<ulong>();
        using (var command = Command(database, "SELECT id FROM players WHERE id <> $id ORDER BY id DESC LIMIT $most", ("$id", (long)id), ("$most", most)))
        {
            using var rows = command.ExecuteReader();
            while (rows.Read()) others.Add((ulong)rows.GetInt64(0));
        }
        return others.ConvertAll(Find);
    }

    /// <summary>Players are read anew after a call that ended half-way.</summary>
    public void Forget() => known.Clear();

    /// <summary>Begins each call. Notices that another server has written into the same store: a second game on this device.</summary>
    public void Refresh()
    {
        if (database == null) Open();
        using var command = Command(database, "PRAGMA data_version");
        long now = (long)command.ExecuteScalar();
        if (now != version) Forget();
        version = now;
    }

    public void Delete(Player player)
    {
        known.Remove(player.id);
        Run(database, "DELETE FROM players WHERE id = $id", ("$id", (long)player.id));
    }

    public string FindAnswer(string device, string path, int request)
    {
        using var command = Command(database, "SELECT text FROM answers WHERE device = $device AND path = $path AND request = $request",
            ("$device", device), ("$path", path), ("$request", request));
        return (string)command.ExecuteScalar();
    }

    /// <summary>Whom a call has changed, and what it answered.</summary>
    public void Save(IReadOnlyList<Player> players, string device, string path, int request, string answer)
    {
        using var transaction = database.BeginTransaction();
        foreach (var player in players)
        {
            known[player.id] = player;
            Run(database, "INSERT INTO players (id, device, state) VALUES ($id, $device, $state) ON CONFLICT (id) DO UPDATE SET device = $device, state = $state",
                ("$id", (long)player.id), ("$device", player.device), ("$state", Json.Write(player)));
        }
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

    public void Dispose() => database?.Dispose();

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
