using System.Text;
using Microsoft.Data.Sqlite;
using Net;
using Server;

namespace Tests.Servers;

/// <summary>Tests what happens to the players if their store is damaged or lost.</summary>
public sealed class StoreTests : ServedTest
{
    private const int PageSize = 4096;
    private const byte TableLeaf = 13;

    private string file => Path.Combine(folder, "players.db");
    private string copy => file + ".before";

    /// <summary>Damages the first page of the file that contains one text but not the other.</summary>
    private void Damage(string text, string without)
    {
        using var store = new FileStream(file, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite); // a running game may have it open
        byte[] bytes = new byte[store.Length];
        store.ReadExactly(bytes);
        int page = Enumerable.Range(1, bytes.Length / PageSize - 1)
            .First(page => bytes[page * PageSize] == TableLeaf && Has(page, text) && !Has(page, without));
        store.Position = page * PageSize;
        store.Write(Enumerable.Repeat<byte>(255, 100).ToArray());

        bool Has(int page, string what) => bytes.AsSpan(page * PageSize, PageSize).IndexOf(Encoding.UTF8.GetBytes(what)) >= 0;
    }

    /// <summary>Cuts the text of a player in half. The rest of the store stays valid.</summary>
    private void Tear(string device)
    {
        using var store = new SqliteConnection($"Data Source={file};Pooling=False");
        store.Open();
        using var tear = store.CreateCommand();
        tear.CommandText = $"UPDATE players SET state = substr(state, 1, length(state) / 2) WHERE device = '{device}'";
        tear.ExecuteNonQuery();
    }

    private static void CopyAll(string from, string to)
    {
        foreach (string part in Directory.GetFiles(from)) File.Copy(part, Path.Combine(to, Path.GetFileName(part)), overwrite: true);
    }

    private static string NameIn(PlayerStore store, string device)
    {
        store.Refresh();
        return store.FindByDevice(device)?.record.player_name;
    }

    private static void Rename(PlayerStore store, string device, string name)
    {
        using var change = store.Begin();
        store.Refresh();
        var player = store.FindByDevice(device);
        player.record.player_name = name;
        store.Save([player], device, "name", 1, "");
        change.Commit();
    }

    [Fact]
    public void DamagedSectorLosesNoPlayers()
    {
        const int Sector = 512;
        Join("Hana", "hers");
        Join("Taro", "his");
        server.Dispose();
        var (whole, before) = (File.ReadAllBytes(file), File.ReadAllBytes(copy));
        for (int start = 0; start < whole.Length; start += Sector)
        {
            foreach (string old in Directory.GetFiles(folder)) File.Delete(old);
            File.WriteAllBytes(copy, before);
            File.WriteAllBytes(file, [.. whole[..start], .. new byte[Sector], .. whole[(start + Sector)..]]);
            using var store = new PlayerStore(folder);
            Assert.Equal((start, "Hana", "Taro"), (start, NameIn(store, "hers"), NameIn(store, "his")));
        }
        Start();
        errors.Clear();
    }

    [Fact]
    public void NewBackupKeepsPlayersWhoBecameUnreadable()
    {
        Join("Hana", "hers");
        Join("Taro", "his");
        server.Dispose();
        using (var store = new PlayerStore(folder))
        {
            Tear("hers"); // while others play
            for (int i = 0; i < 2; i++) Rename(store, "his", $"Taro {i}");
        }
        File.Delete(file);
        Start();
        Assert.Equal(200, Send(new NetworkManager.AuthRequestBodyData(), "hers").status_code);
    }

    [Theory]
    [InlineData("noise")]
    [InlineData("")]
    [InlineData(null)]
    public void TwoGamesThatRestoreALostStoreShareIt(string left)
    {
        Join("Hana", "hers");
        server.Dispose();
        for (int i = 0; i < 5; i++)
        {
            File.Delete(file);
            if (left != null) File.WriteAllText(file, left);
            var games = new PlayerStore[2];
            Parallel.For(0, 2, place => games[place] = new PlayerStore(folder));
            Rename(games[0], "hers", $"Hana {i}");
            Assert.Equal($"Hana {i}", NameIn(games[1], "hers"));
            foreach (var game in games) game.Dispose();
        }
        Start();
        errors.Clear();
    }

    [Fact]
    public void DamagedStoreStaysInPlaceWhileAnotherGameUsesIt()
    {
        for (int i = 0; i < 30; i++) Join($"No. {i}", $"device {i}");
        server.Dispose();
        using var first = new PlayerStore(folder);
        Rename(first, "device 0", "Hana");
        Damage("device 17", "device 0");
        using var second = new PlayerStore(folder);
        Rename(first, "device 0", "Taro");
        first.Dispose();
        Assert.Equal("Taro", NameIn(second, "device 0"));
        Start();
        errors.Clear();
    }

    [Fact]
    public void ReadablePlayersAreRecoveredFromADamagedStore()
    {
        const int Players = 30;
        for (int i = 0; i < Players; i++) Join($"No. {i}", $"device {i}");
        string code = CodeOf("device 29");
        Assert.Equal(Players, After(() => Damage("regist.json", "no text has this")));
        Assert.InRange(After(() => Damage("device 17", "regist.json")), Players - 8, Players - 1);
        Assert.Equal(code, CodeOf("device 29"));
        Assert.Equal(0, After(() => File.WriteAllText(file, "This was a store once, before somebody opened it with an editor.")));
        Join("Hana", "device 0");
        Assert.Equal(["players.db.damaged", "players.db.damaged2", "players.db.damaged3"], Directory.GetFiles(folder, "*.damaged*")
            .Select(Path.GetFileName).Where(static name => !name.Contains('-')).Order());
        Assert.All(errors, static error => Assert.Contains("players.db is damaged", error));
        Assert.Equal(3, errors.Count);

        int After(Action accident)
        {
            server.Dispose();
            File.Delete(copy);
            accident();
            Start();
            return Enumerable.Range(0, Players).Count(i => Send(new NetworkManager.AuthRequestBodyData(), $"device {i}").status_code == 200);
        }

        string CodeOf(string device) =>
            Send(new NetworkManager.PublishRequestBodyData(), device, Send(new NetworkManager.AuthRequestBodyData(), device).ssid).transfer_code;
    }

    [Theory]
    [InlineData("noise")]
    [InlineData("")]
    [InlineData(null)]
    public void LostStoreIsRestoredFromItsBackupAndThePlayerIsTold(string left)
    {
        Join("Hana", "hers");
        server.Dispose();
        if (left == null) File.Delete(file);
        else File.WriteAllText(file, left);
        Start();
        Assert.Equal([(200, 1), (200, 0)], new[] { Return(), Return() });

        if (OperatingSystem.IsWindows()) return; // open files can't be deleted there
        Join("Taro", "his");
        Directory.Delete(folder, true); // while the game runs
        server.Dispose();
        Start();
        Assert.Equal((200, 1), Return());
        errors.Clear();

        (int, int) Return()
        {
            var answer = Send(new NetworkManager.AuthRequestBodyData(), "hers");
            return (answer.status_code, answer.restored_flag);
        }
    }

    [Fact]
    public void DamagedLockDoesNotKeepPlayersOut()
    {
        Join("Hana", "hers");
        server.Dispose();
        File.WriteAllText(file + ".turn", "noise");
        Start();
        Assert.Equal(200, Send(new NetworkManager.AuthRequestBodyData(), "hers").status_code);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void StoreCopiedOverThatOfAKilledGameIsUsed(bool isClosed)
    {
        string there = Directory.CreateTempSubdirectory("players").FullName;
        Join("Hana", "hers");
        CopyAll(folder, there); // a killed game leaves the files as they are at any moment
        server.Dispose();
        foreach (string part in Directory.GetFiles(folder)) File.Delete(part);
        Start();
        Join("Taro", "his");
        if (isClosed) server.Dispose();
        CopyAll(folder, there);
        using (var store = new PlayerStore(there)) Assert.Equal((null, "Taro"), (NameIn(store, "hers"), NameIn(store, "his")));
        Directory.Delete(there, recursive: true);
    }

    [Fact]
    public void StoreIsWrittenAgainWhenItsDiskReturns()
    {
        Join("Hana", "hers");
        server.Dispose();
        using (var store = new PlayerStore(folder))
        {
            Rename(store, "hers", "Hana 1");
            string gone = folder + ".gone";
            Directory.Move(folder, gone);
            store.Forget(new SqliteException("disk I/O error", 10));
            Assert.Throws<IOException>(() => Rename(store, "hers", "Nobody"));
            Directory.CreateDirectory(folder);
            CopyAll(gone, folder);
            Rename(store, "hers", "Hana 2");
            Directory.Delete(gone, true);
        }
        using var next = new PlayerStore(folder);
        Assert.Equal("Hana 2", NameIn(next, "hers"));
        Start();
    }

    [Fact]
    public void ReadOnlyStoreIsMadeWritable()
    {
        if (OperatingSystem.IsWindows()) return;
        SignUp("Hana");
        server.Dispose();
        File.SetUnixFileMode(file, UnixFileMode.UserRead);
        Start();
        MustAnswer(nm.Auth);
        foreach (string part in Directory.GetFiles(folder)) Assert.True(File.GetUnixFileMode(part).HasFlag(UnixFileMode.UserWrite), part);
    }

    [Fact]
    public void UnreadablePlayerDoesNotAffectOthers()
    {
        SignUp("Hana");
        Join("Taro", "his");
        server.Dispose();
        File.Delete(copy);
        Tear("his");
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file)); // the file contains the keys of all installations
        Start();
        MustAnswer(nm.Auth);
        MustAnswer(nm.SupportList);
        Assert.DoesNotContain(nm.supportListData.support_list.Values, static helper => helper.player_name == "Taro");
        Join("Taro", "his"); // the player can start again
        Assert.Contains("can't be read", Assert.Single(errors));
    }

    [Fact]
    public void TwoGamesCanUseTheSameFolder()
    {
        var hana = Join("Hana", "hers");
        using var second = LocalServer.Start(folder);
        var taro = Join("Taro", "his", second);
        Assert.NotEqual(hana.player_id, taro.player_id);
        string[] sessions = [hana.ssid, Send(new NetworkManager.AuthRequestBodyData(), "hers", to: second).ssid];
        var before = Send(new NetworkManager.PlayerRequestBodyData(), "hers", hana.ssid).u_status;
        Parallel.For(0, 2, place =>
        {
            for (int i = 0; i < 5; i++)
                Assert.Equal(200, Send(new NetworkManager.ShopCharaListRequestBodyData { count = 1 }, "hers", sessions[place],
                    2 * i + place + 2, place == 0 ? server : second).status_code);
        });
        // Another number, as the answer to the first request is stored.
        var after = Send(new NetworkManager.PlayerRequestBodyData(), "hers", hana.ssid, number: 12).u_status;
        Assert.Equal((before.stone_free - 10, before.chara_list_max + 50), (after.stone_free, after.chara_list_max));
    }

    [Fact]
    public void OpeningTheStoreIsRetriedWithEachRequest()
    {
        SignUp("Hana");
        server.Dispose();
        string file = Path.Combine(folder, "players.db");
        File.Move(file, file + ".away");
        Directory.CreateDirectory(file);
        Start();
        Assert.Equal(530, Ask(nm.Auth));
        Directory.Delete(file);
        File.Move(file + ".away", file);
        MustAnswer(nm.Auth);
        Assert.Equal(2, errors.Count);
        errors.Clear();
    }
}
