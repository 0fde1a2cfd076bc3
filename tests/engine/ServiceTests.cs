using System.Net.NetworkInformation;
using IPAddress = System.Net.IPAddress;
using IPEndPoint = System.Net.IPEndPoint;
using System.Net.Sockets;
using System.Text;

namespace Tests.Engines;

public class ServiceTests : IDisposable
{
    private readonly string before = Folders.data;
    private readonly string folder = Directory.CreateTempSubdirectory("scouts").FullName;

    public ServiceTests() => Folders.data = folder;

    public void Dispose()
    {
        Folders.data = before;
        Directory.Delete(folder, true);
    }

    /// <summary>Makes the next access read the file again, as after a restart.</summary>
    private void Restart()
    {
        Leave();
        Return();
    }

    private void Leave()
    {
        Preferences.Save();
        Folders.data = Path.Combine(folder, "elsewhere");
        _ = Preferences.Has("");
    }

    private string PreferencesFile => Path.Combine(folder, "preferences.json");

    private void Return() => Folders.data = folder;

    [Fact]
    public void PreferencesPersistAndADamagedFileIsSetAside()
    {
        Preferences.Set("text", "가나 \"x\"");
        Preferences.Set("int", int.MinValue);
        Restart();
        Assert.Equal(("가나 \"x\"", int.MinValue, 7), (Preferences.GetText("text"), Preferences.GetInt("int"), Preferences.GetInt("text", 7)));

        int made = 0;
        for (int i = 0; i < 3; i++) Preferences.Set("late", () => $"made {++made}");
        Assert.Equal(0, made);
        Restart();
        Assert.Equal(("made 1", 1), (Preferences.GetText("late"), made));

        foreach (byte[] damaged in (byte[][])[[.. "{\"text\": \"br"u8], [.. "{\"text\": \""u8, 0xE9, .. "\"}"u8]])
        {
            Leave();
            File.WriteAllBytes(PreferencesFile, damaged);
            Return();
            Assert.Equal("가나 \"x\"", Preferences.GetText("text")); // from the backup
            Assert.True(File.Exists(PreferencesFile + ".damaged"));
            Restart(); // without a change, as if the game could open no window
            Assert.Equal("가나 \"x\"", Preferences.GetText("text"));
        }
    }

    [Fact]
    public void PreferencesOfTwoGamesInOneFolderAreMerged()
    {
        foreach (string key in (string[])["here", "there", "both", "gone"]) Preferences.Set(key, 1);
        Preferences.Save();
        File.WriteAllText(PreferencesFile, """{"here": 1, "there": 2, "both": 2}""");
        File.SetLastWriteTimeUtc(PreferencesFile, DateTime.UnixEpoch); // the two writes must have different times
        Preferences.Set("here", 3);
        Preferences.Set("both", 3);
        Restart();
        Assert.Equal((3, 2, 3), (Preferences.GetInt("here"), Preferences.GetInt("there"), Preferences.GetInt("both")));
        Assert.False(Preferences.Has("gone"));
    }

    [Fact]
    public void PreferencesRefusedByAFullDiskAreWrittenLater()
    {
        string taken = $"{PreferencesFile}.{Environment.ProcessId}.new";
        Preferences.Set("here", 1);
        Preferences.Save();
        Directory.CreateDirectory(taken); // makes writing fail, like a full disk
        Preferences.Set("here", 2);
        Preferences.Save();
        Assert.True(Preferences.isStuck);
        Assert.Contains("\"here\":1", File.ReadAllText(PreferencesFile));
        File.WriteAllText(PreferencesFile, """{"here": 1, "there": 2}""");
        File.SetLastWriteTimeUtc(PreferencesFile, DateTime.UnixEpoch); // the two writes must have different times
        Directory.Delete(taken);
        Restart();
        Assert.Equal((2, 2, false), (Preferences.GetInt("here"), Preferences.GetInt("there"), Preferences.isStuck));
    }

    /// <summary>On Windows, a file can be missing for a moment while it is replaced, and it can't be replaced while it is open.</summary>
    [Fact]
    public async Task FileAlwaysExistsAndReadersOnlyDelayItsReplacement()
    {
        string file = Path.Combine(folder, "file"), copy = file + ".before";
        Folders.WriteWhole(file, [0], copy);
        int missed = 0;
        using var end = new CancellationTokenSource();
        var look = Task.Run(() =>
        {
            while (!end.IsCancellationRequested)
                if (!File.Exists(file)) missed++;
        }, TestContext.Current.CancellationToken);
        for (byte i = 1; i <= 100; i++) Folders.WriteWhole(file, [i], copy);
        end.Cancel();
        await look;
        Assert.Equal((0, 100, 99), (missed, File.ReadAllBytes(file)[0], File.ReadAllBytes(copy)[0]));

        var reader = File.OpenRead(file);
        var release = Task.Run(() =>
        {
            Thread.Sleep(50);
            reader.Dispose();
        }, TestContext.Current.CancellationToken);
        Folders.WriteWhole(file, [101]);
        Assert.Equal(101, File.ReadAllBytes(file)[0]);
        await release;
    }

    /// <summary>The game reports later that it can't write to the folder.</summary>
    [Fact]
    public void UnreachableFolderHasNoPreferences()
    {
        if (OperatingSystem.IsWindows()) return;
        string circle = Path.Combine(folder, "circle");
        File.CreateSymbolicLink(circle, circle);
        Folders.data = circle;
        Assert.Equal("", Preferences.GetText("account"));
    }

    [Fact]
    public void DeviceIdSurvivesDamagedPreferences()
    {
        string id = new PlainDevice().id;
        File.WriteAllText(Path.Combine(folder, "device"), id[1..]);
        _ = new PlainDevice().id; // writes the damaged file again
        Leave();
        foreach (string file in Directory.GetFiles(folder, "preferences.json*")) File.WriteAllText(file, "{\"text\": \"br");
        Return();
        Assert.Equal("", Preferences.GetText("device/id"));
        Assert.Equal(id, new PlainDevice().id);
        Preferences.Set("device/id", "x" + id[1..]);
        Assert.Equal(id, new PlainDevice().id);
    }

    [Fact]
    public void OtherUsersCannotReadThePlayersFolder()
    {
        if (OperatingSystem.IsWindows()) return;
        const UnixFileMode Others = UnixFileMode.GroupRead | UnixFileMode.GroupExecute | UnixFileMode.OtherRead | UnixFileMode.OtherExecute;
        File.SetUnixFileMode(folder, File.GetUnixFileMode(folder) | Others); // as older versions created it
        _ = new PlainDevice().id;
        Assert.Equal(UnixFileMode.None, File.GetUnixFileMode(folder) & Others);
    }

    /// <summary>Players who can't open the file themselves would seem to have a second window for ever.</summary>
    [Fact]
    public void ReadOnlyFileCanBeClaimed()
    {
        if (OperatingSystem.IsWindows()) return;
        string file = Path.Combine(folder, "match");
        File.WriteAllText(file, "");
        File.SetUnixFileMode(file, UnixFileMode.UserRead); // as a backup may have restored it
        using (Folders.Claim("match")) Assert.Null(Folders.Claim("match"));
        Assert.True(File.GetUnixFileMode(file).HasFlag(UnixFileMode.UserWrite)); // administrators could open it anyway
    }

    [Fact]
    public async Task LockedPreferencesAreAwaitedAndNeverReplaced()
    {
        var patience = Preferences.patience;
        Preferences.patience = TimeSpan.FromMinutes(1);
        Preferences.Set("account", "mine");
        Leave();
        var busy = new FileStream(PreferencesFile, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        var release = Task.Run(() =>
        {
            Thread.Sleep(50);
            busy.Dispose();
        }, TestContext.Current.CancellationToken);
        Return();
        Assert.Equal("mine", Preferences.GetText("account"));
        await release;

        Preferences.patience = TimeSpan.Zero;
        Leave();
        using (new FileStream(PreferencesFile, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Return();
            Assert.Equal("mine", Preferences.GetText("account")); // from the backup
            Preferences.Set("account", "another");
            Leave();
        }
        Return();
        Assert.Equal("mine", Preferences.GetText("account"));
        Preferences.patience = patience;
    }

    [Theory]
    [InlineData("ko_KR.UTF-8", "ko", "KR")]
    [InlineData("zh-Hans-CN", "zh", "CN")]
    [InlineData("de", "de", "")]
    [InlineData("C.UTF-8", "en", "")]
    [InlineData("", "en", "")]
    public void SystemLanguageIsRead(string text, string language, string country) =>
        Assert.Equal(new SystemLocale(language, country), SystemLocale.Read(text));

    [Fact]
    public void PurchaseIsOwnedUntilItIsConsumed()
    {
        var store = new LocalStore();
        var said = new List<string>();
        store.Buy("jewels", "me", (status, purchase) => said.Add($"paid {status} {purchase.productId}"), (status, _) => said.Add($"consumed {status}"));
        Restart();
        Assert.Equal("jewels", Assert.Single(store.owned).productId);
        store.Consume("jewels");
        Assert.Empty(store.owned);
        Assert.Equal(["paid Succeeded jewels", "consumed Succeeded"], said);
        foreach (string damaged in new[] { "nonsense", "[null]" })
        {
            Preferences.Set("store/owned", damaged);
            Assert.Empty(store.owned);
        }
    }

    [Fact]
    public void EveryWebRequestEnds()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        string address = $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";
        var server = Task.Run(() =>
        {
            using var client = listener.AcceptTcpClient();
            client.GetStream().ReadExactly(new byte[4]);
            client.GetStream().Write("HTTP/1.1 404 Gone away\r\nX-Hash: abc\r\nContent-Length: 5\r\n\r\n\uFEFFhi"u8);
        }, TestContext.Current.CancellationToken);
        using var answered = WebRequest.Post(address, Encoding.UTF8.GetBytes("body"), new Dictionary<string, string> { ["X-Zone"] = "東京" });
        WaitFor(answered);
        Assert.Equal((404, "hi", "abc", true), (answered.status, answered.text, answered.headers["X-HASH"], answered.headers["STATUS"].Contains("404")));
        Assert.NotNull(answered.error);

        using var aborted = WebRequest.Get(address); // accepted by the system, never answered
        aborted.Dispose();
        WaitFor(aborted);
        Assert.Equal("aborted", aborted.error);
        listener.Stop();

        File.WriteAllText(Path.Combine(folder, "a.txt"), "file");
        using var file = WebRequest.Get(Path.Combine(folder, "a.txt"));
        using var endless = WebRequest.Get("/dev/zero"); // a device without end, whose length is given as 0
        using var missing = WebRequest.Get(Path.Combine(folder, "b.txt"));
        using var nonsense = WebRequest.Get("http://");
        using var nothing = WebRequest.Get("");
        WaitFor(file, endless, missing, nonsense, nothing);
        Assert.Equal(("file", null), (file.text, file.error));
        Assert.True(endless.error != null && missing.error != null && nonsense.error != null && nothing.error != null);
    }

    [Theory]
    [InlineData("127.0.0.1")]
    [InlineData("udp://localhost:5055")]
    public void EchoProbeMeasuresAHost(string address)
    {
        var probe = new EchoProbe(address);
        bool isHeard = SpinWait.SpinUntil(() => probe.isDone, CanSendEchoes ? 60_000 : 100);
        Assert.Equal((CanSendEchoes, CanSendEchoes), (isHeard, probe.time >= 0));
    }

    /// <summary>Whether this machine allows programs to send echo requests.</summary>
    private static readonly bool CanSendEchoes = TrySendEcho();

    private static bool TrySendEcho()
    {
        try { return new Ping().Send("127.0.0.1").Status == IPStatus.Success; }
        catch (Exception) { return false; }
    }

    [Fact]
    public void PictureIsUnchangedAfterEncodingAsPng()
    {
        var picture = new Picture(2, 1, [1, 2, 3, 255, 200, 100, 50, 128]);
        var read = Picture.Decode(picture.EncodePng());
        Assert.Equal((2, 1), (read.width, read.height));
        Assert.Equal(picture.pixels, read.pixels);
        Assert.Null(Picture.Decode("no picture"u8.ToArray()));
        Assert.Null(Picture.Decode(new Picture(5000, 1, new byte[20_000]).EncodePng())); // larger than any picture of the game
    }

    private static void WaitFor(params WebRequest[] requests)
    {
        Errands.Await();
        Assert.All(requests, static request => Assert.True(request.isDone));
    }
}
