using System.Security.Cryptography;
using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// Players, each as one text, and the last answers that they got. Whatever a call changes is written in one transaction, so a server that is
/// killed has either all of it or nothing, and two games on this device don't overwrite each other.
/// <para>
/// Beside the store lies its copy, a minute old at most. One rule guards both: whoever can be read in a file is there in the one that takes its
/// place. So the store takes over whoever can only be read in the copy, before anybody plays in it and before the next copy is made; and a new
/// store does the same with a damaged one. Only one game at a time is at it.
/// </para>
/// </summary>
internal sealed class PlayerStore : IDisposable
{
    /// <summary>How many answers are kept for a player, in case he asks again.</summary>
    private const int KeptAnswers = 30;

    private const int CantBeWritten = 8, DiskFails = 10, Damaged = 11, NoDatabase = 26, CantBeRead = 8458, CantBeShared = 5386; // SQLite's own numbers

    /// <summary>So many seconds another game on this device may take to write. The player waits longer than that for an answer.</summary>
    private const int Patience = 3;

    /// <summary>So many milliseconds of play a damaged store may cost.</summary>
    private const int CopyEvery = 60_000;

    /// <summary>What lies on the disk of an open store.</summary>
    private static readonly string[] Parts = ["", "-wal", "-shm"];

    private readonly string folder, file, copy;

    /// <summary>How SQLite works with files; null as usual. Many network folders offer no memory that several games could share: there one plays alone.</summary>
    private string? access;

    /// <summary>When the copy is due, by the system's count.</summary>
    private long nextCopy;
    private bool isCopyOld;

    /// <summary>Null as long as the store can't be opened: the disk is full, or another has it.</summary>
    private SqliteConnection? opened;

    /// <summary>Whoever needs it tries again.</summary>
    private SqliteConnection database => opened ?? Open();

    private bool wasOpen;

    /// <summary>Those who are playing. What was changed without being saved is forgotten with <see cref="Forget"/>.</summary>
    private readonly Dictionary<ulong, Player> known = [];
    private long version;

    /// <summary>Chance that nobody else has. What is sealed with it can be proved again after years.</summary>
    public byte[] key { get; private set; } = RandomNumberGenerator.GetBytes(32);

    /// <summary>Those who came back from the copy and haven't heard of it.</summary>
    private readonly HashSet<ulong> restored = [];

    public PlayerStore(string folder)
    {
        (this.folder, file, copy) = (folder, Path.Combine(folder, "players.db"), Path.Combine(folder, "players.db.before"));
        try { Open(); }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Error("Players can't be kept yet", failure);
        }
    }

    // ---- the file -----------------------------------------------------------------------------------------------

    private SqliteConnection Open()
    {
        // A new store would be hidden by the disk that comes back, with all that was played in it.
        if (wasOpen && !File.Exists(file) && !File.Exists(copy)) throw new IOException($"{file} is gone");
        using var turn = WaitForTurn();
        opened = TryOpen(file, copy) ?? Renew();
        wasOpen = true;
        KeepKey(opened, key);
        using var command = Command(opened, "SELECT bytes FROM keys");
        key = command.ExecuteScalar() as byte[] ?? key;
        return opened;
    }

    /// <summary>Only one game at a time opens the store, or makes a copy. The others wait, as they do while somebody writes into the store.</summary>
    private SqliteConnection WaitForTurn()
    {
        Directory.CreateDirectory(folder);
        Folders.KeepToOwner(folder); // it holds all by which players sign in
        var turn = Connect(file + ".turn");
        turn.Open();
        turn.BeginTransaction();
        return turn;
    }

    /// <summary>Puts a damaged store aside, and in its place one with all who can still be read there.</summary>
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

    /// <summary>Opens a store that has taken over from another file; null for a damaged one.</summary>
    private SqliteConnection? TryOpen(string file, string other)
    {
        var store = Connect(file);
        try
        {
            foreach (string part in Parts) Folders.KeepToOwner(file + part);
            store.Open();
            Folders.KeepToOwner(file); // which may be new
            using (var check = Command(store, "PRAGMA integrity_check(1)"))
                if (check.ExecuteScalar() is not "ok")
                {
                    Run(store, "PRAGMA journal_mode = DELETE"); // refused while another game is in it, which would play on in a file that lies aside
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
            // A store that is only busy or can't be written is in order.
            if (IsDamage(failure)) return null;
            throw new IOException($"{file} can't be opened: {failure.Message}", failure);
        }
    }

    /// <summary>Brings over whoever can only be read in the other file. A lost page there costs only those who stood on it.</summary>
    private void TakeOver(SqliteConnection store, string other)
    {
        if (!File.Exists(other)) return;
        using var before = Connect(other);
        using var change = store.BeginTransaction();
        foreach (byte[] known in ReadAll(before, "SELECT bytes FROM keys", static row => (byte[])row.GetValue(0))) KeepKey(store, known);
        var missing = new SortedSet<long>();
        foreach (string way in new[] { "id", "id DESC", "device", "device DESC" }) // each may get to where another one is stopped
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
        if (back.Count > 0) Log.Info($"{back.Count} players come from {Path.GetFileName(other)}");
    }

    private static void KeepKey(SqliteConnection store, byte[] bytes) =>
        Run(store, "INSERT INTO keys SELECT $bytes WHERE NOT EXISTS (SELECT * FROM keys)", ("$bytes", bytes));

    /// <summary>
    /// Replaces the copy once the next one is whole on the disk. It comes from the open store: should somebody have deleted or moved that, all who
    /// are in it are there again with the next start.
    /// </summary>
    private void KeepCopy()
    {
        string fresh = copy + ".new";
        (nextCopy, isCopyOld) = (Environment.TickCount64 + CopyEvery, false);
        try
        {
            using var turn = WaitForTurn();
            TakeOver(database, copy);
            Run(database, "PRAGMA wal_checkpoint"); // whoever takes the store's file along without its other parts has as much as in the copy
            File.Delete(fresh);
            Run(database, "VACUUM INTO $fresh", ("$fresh", fresh));
            Folders.KeepToOwner(fresh);
            using (var written = File.OpenHandle(fresh, access: FileAccess.ReadWrite)) RandomAccess.FlushToDisk(written);
            Folders.Move(fresh, copy, overwrite: true);
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException)
        {
            Forget(failure);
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
            damaged.Open();
            using var command = Command(damaged, question);
            using var rows = command.ExecuteReader();
            while (rows.Read()) all.Add(read(rows));
        }
        catch (Exception end) when (end is SqliteException or InvalidCastException or InvalidOperationException) { } // a damaged row may have no values
        return all;
    }

    // ---- players ------------------------------------------------------------------------------------------------

    /// <summary>The player of an installation.</summary>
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
        isCopyOld = true; // before the next one is made, he is taken over from this one
        return null;
    }

    /// <summary>Null for one whose text is damaged: that must not keep the others from playing.</summary>
    private static Player? ReadPlayer(long id, string state)
    {
        try { return Json.Read<Player>(state); }
        catch (JsonException)
        {
            Log.WarnOnce($"Player {id} can't be read");
            return null;
        }
    }

    /// <summary>Some others who have won a mission, those who came last first: whoever only gives himself names is nobody to meet.</summary>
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

    /// <summary>Whoever changes something has the store for himself until he is answered.</summary>
    public SqliteTransaction Begin()
    {
        if (opened != null && isCopyOld && (Environment.TickCount64 > nextCopy || !Array.TrueForAll(Parts, part => File.Exists(file + part)))) KeepCopy();
        return database.BeginTransaction();
    }

    /// <summary>Notices that another server has written into the same store: a second game on this device.</summary>
    public void Refresh()
    {
        using var command = Command(database, "PRAGMA data_version");
        if (command.ExecuteScalar() is not long now || now == version) return;
        Forget();
        version = now;
    }

    /// <summary>Players are read anew after a call that ended half-way.</summary>
    public void Forget() => known.Clear();

    /// <summary>After a failure that only another connection can be free of, the next call makes one.</summary>
    public void Forget(Exception failure)
    {
        Forget();
        if (failure is not SqliteException broken || broken.SqliteErrorCode is not (CantBeWritten or DiskFails) && !IsDamage(broken)) return;
        opened?.Dispose();
        opened = null;
    }

    /// <summary>An installation begins anew. Whoever was there and can't be read keeps his place, for somebody who can mend him.</summary>
    public void Release(string device, string otherwise) =>
        Run(database, "UPDATE players SET device = $otherwise WHERE device = $device", ("$device", device), ("$otherwise", otherwise));

    /// <summary>His place stays, empty: else the copy would bring him back.</summary>
    public void Delete(Player player)
    {
        known.Remove(player.id);
        Run(database, "UPDATE players SET device = 'gone ' || id, state = 'null' WHERE id = $id", ("$id", (long)player.id));
    }

    /// <summary>Whether a player has come back from the copy. He hears it once.</summary>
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
        if (opened != null && isCopyOld) KeepCopy();
        if (opened == null) return;
        opened.Dispose();
        // A killed game leaves its log, and SQLite writes that into whatever store is copied over the game's own. These players bring an empty one along.
        try { File.Open(file + "-wal", FileMode.OpenOrCreate).Dispose(); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { } // the folder is gone, or another game is in it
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
