using Microsoft.Data.Sqlite;
using Net;
using Server;

namespace Tests.Servers;

/// <summary>Base class for tests with a real server, which has a store of its own, and a client with its tables.</summary>
public abstract class ServedTest : WorldTest
{
    protected readonly string folder = Directory.CreateTempSubdirectory("players").FullName;
    protected LocalServer server;

    protected static NetworkManager nm => NetworkManager.instance;
    protected static ExternalData ed => ExternalData.instance;
    protected static PlayerStatusData Status => ed.userInfo.playerData.u_status;

    protected ServedTest()
    {
        Start();
        LoadTables();
    }

    /// <summary>Restarts the game and the server.</summary>
    protected void StartAgain()
    {
        server.Dispose();
        NextRun.Begin();
        Start();
        LoadTables();
        SignIn();
    }

    /// <summary>Signs in like a start of the game.</summary>
    protected static void SignIn()
    {
        MustAnswer(heard => nm.StartUp(heard, failure => Assert.Fail(failure.Message)));
        MustAnswer(nm.Auth);
        MustAnswer(nm.Player);
    }

    private static void LoadTables()
    {
        Load("playerdatabin/playerparam.bytes", ed.SetPlayerParamInfo);
        Load("ranktablebin/ranktable.bytes", ed.SetRankTable);
        Load("stagedatabin/stages.bytes", ed.SetStageInfo);
        Load("missiondatalistbin/missiondatalist.bytes", ed.SetMissionInfos);
        Load("achievementsbin/achievements.bytes", ed.SetAchievementsData);
        Load("language/en/unitdata/unitlist.bytes", ed.SetUnitList);
    }

    protected static void Load(string bundle, Action<DataAsset, Action<bool>> set) =>
        Assert.True(Data.TableRoad.Load(set, Bundle.OpenPacked(bundle).Load<DataAsset>(Path.GetFileName(bundle))));

    protected void Start()
    {
        server = LocalServer.Start(folder, hasEditors: true);
        nm.kvqURL = server.address;
    }

    public override void Dispose()
    {
        Clock.Ahead = default;
        server.Dispose();
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    protected static void SignUp(string name)
    {
        MustAnswer(heard => nm.StartUp(heard, failure => Assert.Fail(failure.Message)));
        MustAnswer(heard => nm.Regist(name, heard));
        MustAnswer(nm.Auth);
        MustAnswer(nm.Player);
    }

    /// <summary>Waits for the server's permission before sending a body. Otherwise the reason of a refusal may get lost.</summary>
    private static readonly HttpClient client = new(new SocketsHttpHandler { Expect100ContinueTimeout = TimeSpan.FromMinutes(1), UseProxy = false }) { DefaultRequestHeaders = { ExpectContinue = true } };

    /// <summary>
    /// Sends a request from any installation, without the checks of the client. Before and after it, the server forgets what it hasn't saved about any player.
    /// </summary>
    protected T Send<T>(NetworkManager.RequestBody<T> request, string device, string session = "", int number = 1, LocalServer to = null) where T : CommonData
    {
        (request.uuid, request.ssid, request.request_id) = (device, session, number);
        if (to == null) UnloadPlayers();
        var answer = HttpConnect.JsonToObject<T>(Post(request.path, Json.Write(request), to), true);
        if (to == null) UnloadPlayers();
        return answer;
    }

    /// <summary>Writes into the store like a second game on this device, after which the server reads all players again.</summary>
    private void UnloadPlayers()
    {
        using var other = new SqliteConnection($"Data Source={folder}/players.db;Pooling=False");
        other.Open();
        using var command = other.CreateCommand();
        command.CommandText = "PRAGMA user_version = 1";
        command.ExecuteNonQuery();
    }

    protected string Post(string path, string body, LocalServer to = null) =>
        client.PostAsync((to ?? server).address + path, new StringContent(HttpConnect.GetEncryptValue(body))).Result.Content.ReadAsStringAsync().Result;

    /// <summary>Registers another player with an installation of their own.</summary>
    protected NetworkManager.ResAuth Join(string name, string device, LocalServer to = null)
    {
        Assert.Equal(200, Send(new NetworkManager.RegistRequestBodyData { player_name = name }, device, to: to).status_code);
        return Send(new NetworkManager.AuthRequestBodyData(), device, to: to);
    }

    protected static void SetClock(DateTime time) => Clock.Ahead += time - Clock.Now;

    /// <summary>Campaigns depend on the day of the week.</summary>
    protected static void GoTo(DayOfWeek day)
    {
        while (Clock.Now.DayOfWeek != day) Clock.Ahead += TimeSpan.FromDays(1);
    }
}
