using System.Security.Cryptography;
using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// Stores each player as one text, together with the latest answers to that player. All changes of a request are written in one transaction, so a server that
/// is killed has either all of them or none, and two games on this device don't overwrite each other.
/// <para>
/// A copy of the store is kept beside it. It lacks at most the last minute in which somebody played, and nothing once the store is closed. One rule protects
/// both files: every player who can be read in a file is also in the one that replaces it. So the store takes over the players who can only be read in the
/// copy, before anyone plays and before the next copy is made. A new store takes over the readable players of a damaged one in the same way. Only one game at
/// a time does any of this.
/// </para>
/// </summary>
internal sealed class PlayerStore : IDisposable
{
    /// <summary>The number of answers kept for each player, in case a request is repeated.</summary>
    private const int KeptAnswers = 30;

    // SQLite's error codes
    private const int CantBeWritten = 8, DiskFails = 10, Damaged = 11, CantBeOpened = 14, NoDatabase = 26, CantBeRead = 8458, CantBeShared = 5386;

    /// <summary>Seconds to wait while another game on this device writes. The client waits longer than that for an answer.</summary>
    private const int Patience = 3;

    /// <summary>In milliseconds. A damaged store costs no more playing time than this.</summary>
    private const int CopyEvery = 60_000;

    /// <summary>The endings of the files that belong to an open store.</summary>
    private static readonly string[] Parts = ["", "-wal", "-shm"];

    private readonly string folder, file, copy;

    /// <summary>
    /// The name of SQLite's VFS; null for the default one. Many network folders don't support memory that several games share, so only one game can play there.
    /// </summary>
    private string? access;

    /// <summary>The <see cref="Environment.TickCount64"/> at which the next copy is due.</summary>
    private long nextCopy;
    private bool isCopyOld;

    /// <summary>Null while the store can't be opened, because the disk is full or another game uses it.</summary>
    private SqliteConnection? opened;

    /// <summary>Opens the store if it isn't open.</summary>
    private SqliteConnection database => opened ?? Open();

    private bool wasOpen;

    /// <summary>The players that are loaded. <see cref="Forget"/> discards changes that weren't saved.</summary>
    private readonly Dictionary<ulong, Player> known = [];
    private long version;

    /// <summary>The server's random secret. It is stored, so that transfer codes signed with it stay valid.</summary>
    public byte[] key { get; private set; } = RandomNumberGenerator.GetBytes(32);

    /// <summary>The players who were restored from the copy and haven't been told yet.</summary>
    private readonly HashSet<ulong> restored = [];

    public PlayerStore(string folder)
    {
        (this.folder, file, copy) = (folder, Path.Combine(folder, "players.db"), Path.Combine(folder, "players.db.before"));
        try { Open(); }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Error("Players can't be saved yet", failure);
        }
    }

    // ---- the file -----------------------------------------------------------------------------------------------

    private SqliteConnection Open()
    {
        // The disk with the store may be missing. A new store in its place would be hidden when the disk returns, with everything that was played in it.
        if (wasOpen && !File.Exists(file) && !File.Exists(copy)) throw new IOException($"{file} is gone");
        using var turn = WaitForTurn();
        opened = TryOpen(file, copy) ?? Renew();
        wasOpen = true;
        KeepKey(opened, key);
        using var command = Command(opened, "SELECT bytes FROM keys");
        key = command.ExecuteScalar() as byte[] ?? key;
        return opened;
    }

    /// <summary>
    /// Makes sure that only one game at a time opens the store or makes a copy. The others wait, as they do while a game writes into the store.
    /// </summary>
    private SqliteConnection WaitForTurn()
    {
        Directory.CreateDirectory(folder);
        Folders.KeepToOwner(folder); // it contains everything that players sign in with
        string place = file + ".turn";
        try { return Lock(place); }
        catch (SqliteException failure) when (IsDamage(failure) || failure.SqliteErrorCode == CantBeOpened)
        {
            File.Delete(place); // it only serves as a lock and has no content
            return Lock(place);
        }
    }

    private SqliteConnection Lock(string place)
    {
        var turn = Connect(place);
        try
        {
            turn.Open();
            turn.BeginTransaction();
            return turn;
        }
        catch
        {
            turn.Dispose();
            throw;
        }
    }

    /// <summary>Moves a damaged store aside, and replaces it with a new one that has all players who can still be read.</summary>
    private SqliteConnection Renew()
    {
        string fresh = file + ".new";
        foreach (string part in Parts) File.Delete(fresh + part);
        TryOpen(fresh, file)?.Dispose();
        string aside = Folders.KeepAside(file, "no readable store of players");
        foreach (string part in Parts[1..])
            if (File.Exists(file + part)) Folders.Move(file + part, aside + part, overwrite: true);
        Folders.Move(fresh, file);
        return TryOpen(file, copy) ?? throw new IOException($"{file} can't be written");
    }

    private SqliteConnection Connect(string file) =>
        new(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false, DefaultTimeout = Patience, Vfs = access }.ToString());

    private static bool IsDamage(SqliteException failure) =>
        failure.SqliteErrorCode is Damaged or NoDatabase || failure.SqliteExtendedErrorCode == CantBeRead;

    /// <summary>Opens a store and takes over players from another file. Null if the store is damaged.</summary>
    private SqliteConnection? TryOpen(string file, string other)
    {
        var store = Connect(file);
        try
        {
            foreach (string part in Parts) Folders.KeepToOwner(file + part);
            store.Open();
            Folders.KeepToOwner(file); // the file may be new
            using (var check = Command(store, "PRAGMA integrity_check(1)"))
                if (check.ExecuteScalar() is not "ok")
                {
                    // Fails while another game uses the store, which would otherwise continue in the file that is moved aside.
                    Run(store, "PRAGMA journal_mode = DELETE");
                    throw new SqliteException("damaged", Damaged);
                }
            Run(store, """
                PRAGMA journal_mode = WAL;
                PRAGMA synchronous = FULL; -- what was answered is on the disk, should the power fail
                CREATE TABLE IF NOT EXISTS players (id INTEGER PRIMARY KEY, device TEXT NOT NULL UNIQUE, state TEXT NOT NULL);
                CREATE TABLE IF NOT EXISTS answers (device TEXT NOT NULL, path TEXT NOT NULL, request INTEGER NOT NULL, text TEXT NOT NULL, PRIMARY KEY (device, path, request));
                CREATE TABLE IF NOT EXISTS keys (bytes BLOB NOT NULL);
                """);
            TakeOver(store, other);
            return store;
        }
        catch (SqliteException failure)
        {
            store.Dispose();
            if (failure.SqliteExtendedErrorCode == CantBeShared && access == null)
            {
                access = "unix-excl";
                return TryOpen(file, other);
            }
            // A store that is only busy or read-only isn't damaged.
            if (IsDamage(failure)) return null;
            throw new IOException($"{file} can't be opened: {failure.Message}", failure);
        }
    }

    /// <summary>Adds the players who can only be read in the other file. A damaged page there costs only the players on that page.</summary>
    private void TakeOver(SqliteConnection store, string other)
    {
        if (!File.Exists(other)) return;
        using var before = Connect(other);
        using var change = store.BeginTransaction();
        foreach (byte[] known in ReadAll(before, "SELECT bytes FROM keys", static row => (byte[])row.GetValue(0))) KeepKey(store, known);
        var missing = new SortedSet<long>();
        // A damaged page stops each order at a different row, so together they find more players.
        foreach (string way in new[] { "id", "id DESC", "device", "device DESC" })
            missing.UnionWith(ReadAll(before, $"SELECT id FROM players ORDER BY {way}", static row => row.GetInt64(0)));
        missing.ExceptWith(ReadAll(store, "SELECT id FROM players WHERE json_valid(state)", static row => row.GetInt64(0)));
        var back = new List<ulong>();
        foreach (long id in missing)
        {
            foreach (var (device, state) in ReadAll(before, $"SELECT device, state FROM players WHERE id = {id}",
                static row => (row.GetString(0), row.GetString(1))))
                if (ReadPlayer(id, state) != null && Run(store, """
                    INSERT INTO players VALUES ($id, $device, $state)
                    ON CONFLICT (id) DO UPDATE SET state = json_set($state, '$.device', device) WHERE json_valid(state) IS NOT 1 ON CONFLICT DO NOTHING
                    """, ("$id", id), ("$device", device), ("$state", state)) > 0) back.Add((ulong)id);
        }
        change.Commit();
        if (other == copy) restored.UnionWith(back);
        if (back.Count > 0) Log.Info($"{back.Count} players are restored from {Path.GetFileName(other)}");
    }

    private static void KeepKey(SqliteConnection store, byte[] bytes) =>
        Run(store, "INSERT INTO keys SELECT $bytes WHERE NOT EXISTS (SELECT * FROM keys)", ("$bytes", bytes));

    /// <summary>
    /// Replaces the copy once the next one is completely on the disk. It is made from the open store, so that all players are back after the next start even if
    /// the store's file was deleted or moved meanwhile.
    /// </summary>
    private void KeepCopy()
    {
        string fresh = copy + ".new";
        (nextCopy, isCopyOld) = (Environment.TickCount64 + CopyEvery, false);
        try
        {
            using var turn = WaitForTurn();
            TakeOver(database, copy);
            // The store's main file, when copied without its other files, then has at least what the copy has.
            Run(database, "PRAGMA wal_checkpoint");
            File.Delete(fresh);
            Run(database, "VACUUM INTO $fresh", ("$fresh", fresh));
            Folders.KeepToOwner(fresh);
            using (var written = File.OpenHandle(fresh, access: FileAccess.ReadWrite)) RandomAccess.FlushToDisk(written);
            Folders.Move(fresh, copy, overwrite: true);
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            Forget(failure);
            if (File.Exists(fresh)) File.Delete(fresh); // an incomplete copy would only waste space
            Log.WarnOnce($"The copy of all players can't be updated: {failure.Message}");
        }
    }

    /// <summary>Returns all rows up to the first one that can't be read.</summary>
    private static List<T> ReadAll<T>(SqliteConnection damaged, string question, Func<SqliteDataReader, T> read)
    {
        var all = new List<T>();
        try
        {
            damaged.Open();
            using var command = Command(damaged, question);
            using var rows = command.ExecuteReader();
            while (rows.Read()) all.Add(read(rows));
        }
        catch (Exception end) when (end is SqliteException or InvalidCastException or InvalidOperationException) { } // values may be missing in a damaged row
        return all;
    }

    // ---- players ------------------------------------------------------------------------------------------------

    /// <summary>Returns the player of an installation. Null if there is none.</summary>
    public Player? FindByDevice(string device)
    {
        using var command = Command(database, "SELECT id FROM players WHERE device = $device", ("$device", device));
        return command.ExecuteScalar() is long id ? Find((ulong)id) : null;
    }

    public Player? Find(ulong id)
    {
        if (known.TryGetValue(id, out var player)) return player;
        using var command = Command(database, "SELECT state FROM players WHERE id = $id", ("$id", (long)id));
        if (command.ExecuteScalar() is not string state) return null;
        if (ReadPlayer((long)id, state) is { } found) return known[id] = found;
        // A new copy becomes due. Before it is made, the player is restored from the old one.
        isCopyOld = true;
        return null;
    }

    /// <summary>Null if the player's text is damaged, which must not keep the others from playing.</summary>
    private static Player? ReadPlayer(long id, string state)
    {
        try { return Json.Read<Player>(state); }
        catch (JsonException)
        {
            Log.WarnOnce($"Player {id} can't be read");
            return null;
        }
    }

    /// <summary>Returns other players who have won a mission, newest first. Players who have only chosen a name are left out.</summary>
    public List<Player> FindOthers(ulong id, int most)
    {
        var others = new List<ulong>();
        using (var command = Command(database, """
            SELECT id FROM players WHERE id <> $id AND json_valid(state) AND json_extract(state, '$.record.u_mission') <> '{}' ORDER BY id DESC LIMIT $most
            """, ("$id", (long)id), ("$most", most)))
        {
            using var rows = command.ExecuteReader();
            while (rows.Read()) others.Add((ulong)rows.GetInt64(0));
        }
        return [.. others.Select(Find).OfType<Player>()];
    }

    /// <summary>Begins a change. The store is locked for all others until the request is answered.</summary>
    public SqliteTransaction Begin()
    {
        if (opened != null && isCopyOld && (Environment.TickCount64 > nextCopy || !Array.TrueForAll(Parts, part => File.Exists(file + part)))) KeepCopy();
        return database.BeginTransaction();
    }

    /// <summary>Discards all loaded players if a second game on this device has written into the same store.</summary>
    public void Refresh()
    {
        using var command = Command(database, "PRAGMA data_version");
        if (command.ExecuteScalar() is not long now || now == version) return;
        Forget();
        version = now;
    }

    /// <summary>Discards all loaded players, so that they are read again, as after a request that failed halfway.</summary>
    public void Forget() => known.Clear();

    /// <summary>Also closes the connection if the failure can only be solved by a new one, which the next call opens.</summary>
    public void Forget(Exception failure)
    {
        Forget();
        if (failure is not SqliteException broken || broken.SqliteErrorCode is not (CantBeWritten or DiskFails) && !IsDamage(broken)) return;
        opened?.Dispose();
        opened = null;
    }

    /// <summary>
    /// Frees an installation for a new player. A former player whose record can't be read stays in the store, so that the record can still be repaired.
    /// </summary>
    public void Release(string device, string otherwise) =>
        Run(database, "UPDATE players SET device = $otherwise WHERE device = $device", ("$device", device), ("$otherwise", otherwise));

    /// <summary>Empties the player's row but keeps it, since the copy would otherwise restore the player.</summary>
    public void Delete(Player player)
    {
        known.Remove(player.id);
        Run(database, "UPDATE players SET device = 'gone ' || id, state = 'null' WHERE id = $id", ("$id", (long)player.id));
    }

    /// <summary>Whether the player was restored from the copy. True only once.</summary>
    public bool TellRestored(Player player) => restored.Remove(player.id);

    public ulong NextId()
    {
        using var command = Command(database, "SELECT max(id) FROM players");
        return command.ExecuteScalar() is long last ? (ulong)last + 1 : Player.FirstId;
    }

    // ---- answers ------------------------------------------------------------------------------------------------

    public string? FindAnswer(string asker, string path, int request)
    {
        using var command = Command(database, "SELECT text FROM answers WHERE device = $asker AND path = $path AND request = $request",
            ("$asker", asker), ("$path", path), ("$request", request));
        return command.ExecuteScalar() as string;
    }

    /// <summary>Saves the players that a request has changed, and its answer. Both take effect when the request's transaction is committed.</summary>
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
        if (opened != null && isCopyOld) KeepCopy();
        if (opened == null) return;
        opened.Dispose();
        // A game that is killed leaves its log behind, and SQLite would apply it to any store that is copied over the game's own. So this store has an empty
        // log that is copied with it.
        try { File.Open(file + "-wal", FileMode.OpenOrCreate).Dispose(); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { } // the folder is gone, or another game uses the store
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
