using System.Security.Cryptography;
using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// Players, each as one text, and the last answers that they got. Whatever a call changes is written in one transaction, so a server that is
/// killed has either all of it or nothing, and two games on this device don't overwrite each other. A copy, a minute old at most, lies beside the
/// store, and takes over for whoever can't be read there.
/// </summary>
internal sealed class PlayerStore : IDisposable
{
    /// <summary>How many answers are kept for a player, in case he asks again.</summary>
    private const int KeptAnswers = 30;

    private const int CantBeWritten = 8, Damaged = 11, NoDatabase = 26; // SQLite's own numbers

    /// <summary>So many seconds another game on this device may take to write. The player waits longer than that for an answer.</summary>
    private const int Patience = 3;

    /// <summary>So many milliseconds of play a damaged store may cost.</summary>
    private const int CopyEvery = 60_000;

    /// <summary>What lies on the disk of an open store.</summary>
    private static readonly string[] Parts = ["", "-wal", "-shm"];

    private readonly string file, copy;

    /// <summary>When the copy is due, by the system's count.</summary>
    private long nextCopy;
    private bool isCopyOld;

    /// <summary>Null as long as the store can't be opened: the disk is full, or another has it.</summary>
    private SqliteConnection database;

    /// <summary>Those who are playing. What was changed without being saved is forgotten with <see cref="Forget"/>.</summary>
    private readonly Dictionary<ulong, Player> known = [];
    private long version;

    /// <summary>Chance that nobody else has. What is sealed with it can be proved again after years.</summary>
    public byte[] key { get; private set; } = RandomNumberGenerator.GetBytes(32);

    /// <summary>Those who came back from the copy and haven't heard of it.</summary>
    private readonly HashSet<ulong> restored = [];

    public PlayerStore(string folder)
    {
        (file, copy) = (Path.Combine(folder, "players.db"), Path.Combine(folder, "players.db.before"));
        try { Open(); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { Log.Error("Players can't be kept yet", failure); }
    }

    // ---- the file -----------------------------------------------------------------------------------------------

    private void Open()
    {
        MakeFolder();
        bool isLost = File.Exists(copy) && (!File.Exists(file) || new FileInfo(file).Length == 0);
        database = (isLost ? null : TryOpen(file)) ?? Renew();
        using var command = Command(database, "SELECT bytes FROM keys");
        key = (byte[])command.ExecuteScalar();
    }

    /// <summary>It holds all by which players sign in.</summary>
    private void MakeFolder()
    {
        string folder = Path.GetDirectoryName(file);
        Directory.CreateDirectory(folder);
        Folders.KeepToOwner(folder);
    }

    /// <summary>Puts a damaged store aside, and in its place one with all who can still be read there or in the copy.</summary>
    private SqliteConnection Renew()
    {
        string fresh = file + ".new";
        foreach (string part in Parts) File.Delete(fresh + part);
        using (var rescued = TryOpen(fresh))
        {
            Rescue(rescued, file);
            restored.UnionWith(Rescue(rescued, copy));
        }
        string aside = File.Exists(file) ? Folders.KeepAside(file, "no readable store of players") : file + ".lost";
        foreach (string part in Parts[1..])
            if (File.Exists(file + part)) File.Move(file + part, aside + part, overwrite: true);
        File.Move(fresh, file);
        return TryOpen(file) ?? throw new IOException($"{file} can't be written");
    }

    private static SqliteConnection Connect(string file)
    {
        var database = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false, DefaultTimeout = Patience }.ToString());
        database.Open();
        return database;
    }

    private static SqliteConnection TryOpen(string file)
    {
        SqliteConnection database = null;
        try
        {
            foreach (string part in Parts) Folders.KeepToOwner(file + part);
            database = Connect(file);
            Folders.KeepToOwner(file); // which may be new
            using (var check = Command(database, "PRAGMA quick_check(1)"))
                if (check.ExecuteScalar() is not "ok") throw new SqliteException("damaged", Damaged);
            Run(database, """
                PRAGMA journal_mode = WAL;
                PRAGMA synchronous = FULL; -- what was answered is on the disk, should the power fail
                CREATE TABLE IF NOT EXISTS players (id INTEGER PRIMARY KEY, device TEXT NOT NULL UNIQUE, state TEXT NOT NULL);
                CREATE TABLE IF NOT EXISTS answers (device TEXT NOT NULL, path TEXT NOT NULL, request INTEGER NOT NULL, text TEXT NOT NULL, PRIMARY KEY (device, path, request));
                CREATE TABLE IF NOT EXISTS keys (bytes BLOB NOT NULL);
                """);
            using (var known = Command(database, "SELECT count(*) FROM keys"))
                if (known.ExecuteScalar() is 0L) Run(database, "INSERT INTO keys VALUES ($bytes)", ("$bytes", RandomNumberGenerator.GetBytes(32)));
            return database;
        }
        catch (SqliteException failure)
        {
            database?.Dispose();
            // A store that is only busy or can't be written is in order.
            if (failure.SqliteErrorCode is Damaged or NoDatabase) return null;
            throw new IOException($"{file} can't be opened: {failure.Message}", failure);
        }
    }

    /// <summary>Brings over who isn't there yet, and tells who they are. A lost page costs only those who stood on it.</summary>
    private static List<ulong> Rescue(SqliteConnection rescued, string file)
    {
        var ids = new SortedSet<long>();
        var back = new List<ulong>();
        if (!File.Exists(file)) return back;
        using var damaged = Connect(file);
        foreach (string way in new[] { "id", "id DESC", "device", "device DESC" }) // each may get to where another one is stopped
            ids.UnionWith(ReadAll(damaged, $"SELECT id FROM players ORDER BY {way}", static row => row.GetInt64(0)));
        using var transaction = rescued.BeginTransaction();
        foreach (byte[] known in ReadAll(damaged, "SELECT bytes FROM keys", static row => (byte[])row.GetValue(0)))
            Run(rescued, "UPDATE keys SET bytes = $bytes", ("$bytes", known));
        foreach (long id in ids)
        {
            foreach (var (device, state) in ReadAll(damaged, $"SELECT device, state FROM players WHERE id = {id}",
                static row => (row.GetString(0), row.GetString(1))))
                if (ReadPlayer(id, state) != null && Run(rescued, "INSERT OR IGNORE INTO players VALUES ($id, $device, $state)",
                    ("$id", id), ("$device", device), ("$state", state)) > 0) back.Add((ulong)id);
        }
        transaction.Commit();
        Log.Info($"{back.Count} of {ids.Count} players come from {Path.GetFileName(file)}");
        return back;
    }

    /// <summary>
    /// Replaces the copy once the next one is whole on the disk. It comes from the open store: should somebody have deleted or moved that, all who
    /// are in it are there again with the next start.
    /// </summary>
    private void KeepCopy()
    {
        string fresh = $"{copy}.{Environment.ProcessId}"; // another game may be at it too
        (nextCopy, isCopyOld) = (Environment.TickCount64 + CopyEvery, false);
        try
        {
            MakeFolder();
            File.Delete(fresh);
            Run(database, "VACUUM INTO $fresh", ("$fresh", fresh));
            Folders.KeepToOwner(fresh);
            using (var written = File.OpenHandle(fresh, access: FileAccess.ReadWrite)) RandomAccess.FlushToDisk(written);
            File.Move(fresh, copy, overwrite: true);
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            if (File.Exists(fresh)) File.Delete(fresh); // half a copy would only fill the disk
            Log.WarnOnce($"Players have no new copy: {failure.Message}");
        }
    }

    /// <summary>As far as it goes.</summary>
    private static List<T> ReadAll<T>(SqliteConnection damaged, string question, Func<SqliteDataReader, T> read)
    {
        var all = new List<T>();
        try
        {
            using var command = Command(damaged, question);
            using var rows = command.ExecuteReader();
            while (rows.Read()) all.Add(read(rows));
        }
        catch (Exception end) when (end is SqliteException or InvalidCastException) { }
        return all;
    }

    // ---- players ------------------------------------------------------------------------------------------------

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
        return command.ExecuteScalar() is string state && ReadPlayer((long)id, state) is { } found ? known[id] = found : null;
    }

    /// <summary>Null for one whose text is damaged: that must not keep the others from playing.</summary>
    private static Player ReadPlayer(long id, string state)
    {
        try { return Json.Read<Player>(state); }
        catch (JsonException)
        {
            Log.WarnOnce($"Player {id} can't be read");
            return null;
        }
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
        return [.. others.Select(Find).Where(static other => other != null)];
    }

    /// <summary>Whoever changes something has the store for himself until he is answered.</summary>
    public SqliteTransaction Begin()
    {
        if (database == null) Open();
        if (isCopyOld && (Environment.TickCount64 > nextCopy || !File.Exists(file))) KeepCopy();
        return database.BeginTransaction();
    }

    /// <summary>Notices that another server has written into the same store: a second game on this device.</summary>
    public void Refresh()
    {
        if (database == null) Open();
        using var command = Command(database, "PRAGMA data_version");
        long now = (long)command.ExecuteScalar();
        if (now != version) Forget();
        version = now;
    }

    /// <summary>Players are read anew after a call that ended half-way.</summary>
    public void Forget() => known.Clear();

    /// <summary>After a failure that only another connection can be free of, the next call makes one.</summary>
    public void Forget(Exception failure)
    {
        Forget();
        if (failure is not SqliteException { SqliteErrorCode: CantBeWritten or Damaged or NoDatabase }) return;
        database.Dispose();
        database = null;
    }

    /// <summary>An installation begins anew. Whoever was there and can't be read keeps his place, for somebody who can mend him.</summary>
    public void Release(string device, string otherwise) =>
        Run(database, "UPDATE players SET device = $otherwise WHERE device = $device", ("$device", device), ("$otherwise", otherwise));

    public void Delete(Player player)
    {
        known.Remove(player.id);
        Run(database, "DELETE FROM players WHERE id = $id", ("$id", (long)player.id));
    }

    /// <summary>Whether a player has come back from the copy. He hears it once.</summary>
    public bool TellRestored(Player player) => restored.Remove(player.id);

    public ulong NextId()
    {
        using var command = Command(database, "SELECT max(id) FROM players");
        return command.ExecuteScalar() is long last ? (ulong)last + 1 : Player.FirstId;
    }

    // ---- answers ------------------------------------------------------------------------------------------------

    public string FindAnswer(string asker, string path, int request)
    {
        using var command = Command(database, "SELECT text FROM answers WHERE device = $asker AND path = $path AND request = $request",
            ("$asker", asker), ("$path", path), ("$request", request));
        return (string)command.ExecuteScalar();
    }

    /// <summary>Whom a call has changed, and what it answered. It counts when the call's transaction is committed.</summary>
    public void Save(IReadOnlyList<Player> players, string asker, string path, int request, string answer)
    {
        isCopyOld = true;
        foreach (var player in players)
        {
            known[player.id] = player;
            Run(database,
                "INSERT INTO players (id, device, state) VALUES ($id, $device, $state) ON CONFLICT (id) DO UPDATE SET device = $device, state = $state",
                ("$id", (long)player.id), ("$device", player.device), ("$state", Json.Write(player)));
        }
        Run(database, "INSERT OR REPLACE INTO answers (device, path, request, text) VALUES ($asker, $path, $request, $text)",
            ("$asker", asker), ("$path", path), ("$request", request), ("$text", answer));
        Run(database,
            "DELETE FROM answers WHERE device = $asker AND rowid NOT IN (SELECT rowid FROM answers WHERE device = $asker ORDER BY rowid DESC LIMIT $most)",
            ("$asker", asker), ("$most", KeptAnswers));
    }

    public void Dispose()
    {
        if (database != null && isCopyOld) KeepCopy();
        database?.Dispose();
    }

    private static int Run(SqliteConnection database, string text, params (string name, object value)[] values)
    {
        using var command = Command(database, text, values);
        return command.ExecuteNonQuery();
    }

    private static SqliteCommand Command(SqliteConnection database, string text, params (string name, object value)[] values)
    {
        var command = database.CreateCommand();
        command.CommandText = text;
        foreach (var (name, value) in values) command.Parameters.AddWithValue(name, value);
        return command;
    }
}
