using Net;

namespace Tests;

public sealed class CallTests : WorldTest
{
    private static readonly string Version = SystemConfig.appAuthKey.Keys.Last();

    private static readonly DateTime Noon = new(2026, 5, 4, 12, 0, 0);

    private static NetworkManager Manager => NetworkManager.instance;

    [Fact]
    public void ExpiredSessionIsRenewedAndAllCallsAreRepeated()
    {
        using var server = new AnsweringServer((path, body) =>
        {
            if (path == "api/base/auth.json") return new NetworkManager.ResAuth { status_code = 200, date = Noon, ssid = "new", player_id = 12_000_000_000 };
            return new CommonData { status_code = (string)body["ssid"] == "new" ? 200 : 435, reason_phrase = path, date = Noon };
        });
        var answers = new List<string>();
        Manager.Name("Mori", answer => answers.Add(answer.reason_phrase));
        Manager.Tutorial(3, answer => answers.Add(answer.reason_phrase));
        Manager.Notification([7], answer => answers.Add(answer.reason_phrase));
        StepUntil(() => answers.Count == 3);
        World.Step(10);

        Assert.Equal(["api/player/name.json", "api/player/notification.json", "api/player/tutorial.json"], answers.Order());
        foreach (var call in server.Asked.GroupBy(call => call.path).Where(call => call.Key != "api/base/auth.json"))
        {
            Assert.Equal(["", "new"], call.Select(attempt => (string)attempt.body["ssid"]));
            Assert.Single(call.Select(attempt => (int)attempt.body["request_id"]).Distinct());
        }
        Assert.Equal(4, server.Asked.Select(call => (int)call.body["request_id"]).Distinct().Count());
        Assert.Equal(Noon, TimeUtility.GetNow(), TimeSpan.FromMinutes(1));
        Assert.Equal(12_000_000_000u, ExternalData.instance.getPlayerId);
    }

    [Fact]
    public void VersionUnderReviewUsesTheReviewServer()
    {
        using var server = new AnsweringServer(static (path, _) => path.StartsWith("review/")
            ? new NetworkManager.ResStartUp { app_version = Version, status_code = 200, base_url_assetbundle = "http://bundles/" }
            : new NetworkManager.ResStartUp { status_code = 430, base_url_apple_review = NetworkManager.ownServer + "review/" });
        var answers = new List<int>();
        Manager.StartUp(answer => answers.Add(answer.status_code), static error => throw error);
        StepUntil(() => answers.Count > 0);
        Assert.Equal([200], answers);
        Assert.Equal("http://bundles/", NetworkManager.assetbundleURL);
    }

    /// <summary>Servers of the first versions don't report their version.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("1.0.9")]
    public void OlderServersAreRejected(string version)
    {
        using var server = new AnsweringServer((_, _) => new NetworkManager.ResStartUp { app_version = version, status_code = 200 });
        using var seen = new SeenCalls();
        Manager.StartUp(static _ => Assert.Fail("he goes on"), static error => throw error);
        StepUntil(() => seen.Pages.Count > 0);
        Assert.Equal(("boot 530", ExternalData.instance.GetLanguageData("boot_old_server")), (Assert.Single(seen.Pages), Manager.resData.dialog_message.body));
    }

    /// <summary>A server in a friend's program uses the friend's time zone.</summary>
    [Fact]
    public void DatesAreReadInTheServersTimeZone()
    {
        using var server = new AnsweringServer(static (_, _) => new NetworkManager.ResStartUp { app_version = Version, status_code = 200, clock_offset = -300 });
        var before = TimeUtility.serverOffset;
        try
        {
            bool hears = false;
            Manager.StartUp(_ => hears = true, static error => throw error);
            StepUntil(() => hears);
            Assert.Equal(Noon.AddHours(5), TimeUtility.ToUniversal(Noon));
        }
        finally { TimeUtility.serverOffset = before; }
    }

    /// <summary>Recovery has to be right even while no bar displays it, as during a battle.</summary>
    [Fact]
    public void RecoveryIsCountedFromTheServersAnswer()
    {
        using var server = new AnsweringServer(static (_, _) => new NetworkManager.ResPlayer { status_code = 200, date = Noon, u_status = new()
        {
            player_rank = 1, stamina = 3, stamina_recovery_time = 300, stamina_next_recovery_time = 120,
            pvp_energy = 1, pvp_energy_recovery_time = 1800, pvp_energy_next_recovery_time = 600,
        } });
        ExternalData.instance.rankTable = [new() { rank = 1, stamina = 40 }];
        bool hears = false;
        Manager.Player(_ => hears = true);
        StepUntil(() => hears);
        TimeUtility.SetServerTime(Noon.AddSeconds(100));
        var player = ExternalData.instance.userInfo;
        Assert.InRange(player.UpdateStamina(player.staminaLastUpdate), 15, 20);
        Assert.InRange(player.UpdatePvPEnergy(), 495, 500);
    }

    /// <summary>The other players shouldn't have to wait until the player has read about the lost connection.</summary>
    [Fact]
    public void ReturningPlayerIsSignedInAsSoonAsTheServerAnswers()
    {
        bool isLineWhole = false, isBack = false;
        using var server = new AnsweringServer((_, _) => isLineWhole ? new NetworkManager.ResAuth { status_code = 200, ssid = "new" } : null);
        Manager.SignInAgain(() => isBack = true);
        StepUntil(() => server.Asked.Length == 2);
        Assert.False(isBack);
        isLineWhole = true;
        StepUntil(() => isBack);
        Assert.Equal("new", ExternalData.instance.getSSId);
    }

    [Fact]
    public void CallerGetsExactlyOneAnswer()
    {
        using var server = new AnsweringServer((path, body) => (string)body["player_name"] switch
        {
            "refused" => new CommonData { status_code = 435 },
            "word" => new CommonData { status_code = 434 },
            "closed" => new CommonData { status_code = 530 },
            _ => path == "api/base/auth.json" ? new NetworkManager.ResAuth { status_code = 200, ssid = "useless" } : null,
        });
        var answers = new List<(string name, int status)>();
        foreach (string name in (string[])["refused", "word", "closed", "torn"]) Manager.Name(name, answer => answers.Add((name, answer.status_code)));
        StepUntil(() => answers.Count == 4);
        World.Step(10);
        Assert.Equal([("closed", 530), ("refused", 0), ("torn", 0), ("word", 434)], answers.Order());
        Assert.Single(errors, error => error.Contains("can't be read"));

        server.Dispose();
        Manager.Name("nobody there", answer => answers.Add(("lost", answer.status_code)));
        StepUntil(() => answers.Count == 5);
        Assert.Equal(("lost", 0), answers[^1]);
    }

    [Fact]
    public void AnswerThatCannotBeStoredIsAnError()
    {
        using var seen = new SeenCalls();
        using var server = new AnsweringServer(static (_, _) => new CommonData { status_code = 200 });
        bool hears = false;
        Manager.Player(_ => hears = true);
        var player = ExternalData.instance.userInfo;
        ExternalData.instance.userInfo = null; // so that the answer can't be stored
        StepUntil(() => seen.Pages.Count > 0);
        ExternalData.instance.userInfo = player;
        Assert.Equal($"{CommonManager.ConfirmDialogType.GameDataUpdate}", Assert.Single(seen.Pages));
        Assert.False(hears);
        Assert.Single(errors, static error => error.Contains("can't be stored"));
    }

    [Fact]
    public void CallsFromBeforeARestartAreDropped()
    {
        using var seen = new SeenCalls();
        using var server = new AnsweringServer(static (_, body) => (string)body["player_name"] == "lost" ? null : new CommonData { status_code = 200 });
        var answers = new List<string>();
        Manager.Name("lost", _ => answers.Add("lost"));
        StepUntil(() => seen.Pages.Contains("lost"));
        Manager.Name("late", _ => answers.Add("late"));
        Manager.ForgetCalls();
        Manager.Name("new", _ => answers.Add("new"));
        seen.Press();
        StepUntil(() => answers.Contains("new") && server.Asked.Length >= 3);
        World.Step(30);
        Assert.Equal("new", Assert.Single(answers));
        Assert.False(seen.IsConnecting);
    }

    /// <summary>Otherwise the player would wait forever as soon as the session expires again.</summary>
    [Fact]
    public void RestartDuringASignInDoesNotPreventTheNextOne()
    {
        bool canSignIn = false, isAnswered = false;
        using var seen = new SeenCalls();
        using var server = new AnsweringServer((path, body) => path != "api/base/auth.json" ? new CommonData { status_code = (string)body["ssid"] == "new" ? 200 : 435 }
            : canSignIn ? new NetworkManager.ResAuth { status_code = 200, ssid = "new" } : null);
        Manager.Name("old", static _ => Assert.Fail("the game has restarted"));
        StepUntil(() => seen.Pages.Contains("lost"));
        Manager.ForgetCalls();
        canSignIn = true;
        Manager.Name("new", _ => isAnswered = true);
        StepUntil(() => isAnswered);
    }

    [Fact]
    public void StartUpLoadsTheDataOfThePlayer()
    {
        using var server = new AnsweringServer((path, _) => path switch
        {
            "api/base/startup.json" => new NetworkManager.ResStartUp
            {
                app_version = Version, status_code = 200, date = Noon, main_revision = 3, base_url_assetbundle = "http://bundles/", mainte_function_status_code_list = [546, 546],
                m_camp_pvp = new() { ["1"] = new() { camp_pvp_id = 1, camp_pvp_type = 1, correction = 1500 } },
            },
            "api/base/auth.json" => new NetworkManager.ResAuth { status_code = 200, ssid = "s", player_id = 10_000_000_001, box_count = 2,
                friend_new_count = 1 },
            "api/base/player.json" => new NetworkManager.ResPlayer
            {
                status_code = 200, player_name = "Mori", tutorial_id = 7, u_status = new() { player_rank = 4 }, box_hash = "5", box_count = 5,
                u_mission = new() { ["100001"] = new() { mission_id = 100001, clear_flag = 1 } },
            },
            "api/base/date.json" => new NetworkManager.ResDate { status_code = 200, main_revision = 4, u_status = new() { player_rank = 5 },
                box_hash = "6", box_count = 6 },
            _ => new CommonData { status_code = 999 },
        });
        int answers = 0;
        for (int run = 0; run < 2; run++)
        {
            Manager.StartUp(_ => Manager.Auth(_ => Manager.Player(_ => Manager.Date(_ => answers++))), error => throw error);
            StepUntil(() => answers > run);
        }

        var model = ExternalData.instance;
        Assert.Equal("http://bundles/", NetworkManager.assetbundleURL);
        Assert.Equal([StatusCode.ServiceUnavailablePvp], model.mainteFunctionStatusCodeList);
        Assert.Equal(1.5f, model.pvpCampaignListData[1].correction);
        Assert.True(ExternalData.IsClearMission(model.playerMissions[100001]));
        Assert.Equal((6u, 1u, 4), (Manager.box_count, Manager.friend_new_count, Manager.main_revision));
        Assert.True(Manager.CheckRevisionUpdate());

        NextRun.Begin();
        Assert.Equal(("Mori", 5u, "s"), (ExternalData.instance.userInfo.playerData.player_name,
            ExternalData.instance.userInfo.playerData.u_status.player_rank, ExternalData.instance.getSSId));
    }

    /// <summary>Denies the permission, then sends the player to the device's settings, and then grants it.</summary>
    private sealed class Hesitant : IPermissions
    {
        public int questions;

        public bool IsGranted(string permission) => false;

        public void Ask(string permission, Action<PermissionAnswer> answer) =>
            answer(++questions switch { 1 => PermissionAnswer.Denied, 2 => PermissionAnswer.SentToSettings, _ => PermissionAnswer.Granted });
    }

    [Fact]
    public void StartUpWaitsUntilThePermissionIsGranted()
    {
        using var server = new AnsweringServer((_, _) => new NetworkManager.ResStartUp { app_version = Version, status_code = 200 });
        var (player, usual) = (new Hesitant(), Services.permissions);
        Services.permissions = player;
        try
        {
            int answers = 0;
            Manager.StartUp(_ => answers++, error => throw error);
            StepUntil(() => player.questions == 2);
            World.Pause(false); // the player returns from the device's settings
            StepUntil(() => answers == 1);
            Assert.Equal((3, 1), (player.questions, server.Asked.Length));
        }
        finally { Services.permissions = usual; }
    }

    [Fact]
    public void BundleListIsKeptForOfflinePlay()
    {
        string folder = Path.Combine(Folders.data, "Android");
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "assetbundlelist_param.json"), """{"bundleVersion": 7, "assetBundleCache": [{"url": "a", "crc": "FF"}]}""");
        string Ask()
        {
            string answer = null;
            Manager.GetAssetBundleCRC(list => answer = $"{list.bundleVersion} {list.assetBundleCache[0].crc}", error => answer = "failed");
            StepUntil(() => answer != null);
            return answer;
        }
        NetworkManager.assetbundleURL = Folders.data + "/";
        Assert.Equal("7 FF", Ask());
        Directory.Delete(folder, true);
        Assert.Equal("failed", Ask());
        ExternalData.instance.SetLocalPlayMode(true);
        Assert.Equal("7 FF", Ask());
        NetworkManager.assetbundleURL = "";
    }

    [Fact]
    public void FormsContainTheirKeyAndAChecksum()
    {
        Dictionary<string, string> form = new() { ["b"] = "2", ["a"] = "1" };
        Assert.Equal(HttpConnect.MakeKey(new() { ["a"] = "1", ["b"] = "2" }), HttpConnect.MakeKey(form));
        Assert.Matches("^[0-9A-F]{8}$", HttpConnect.MakeKey(form));
        Assert.Throws<InvalidOperationException>(() => HttpConnect.Validation(form));
        Assert.Equal("me", HttpConnect.CreateWWWForm("me", form)["ckey"]);
        Assert.Equal(404, HttpConnect.GetHttpStatusCode(new Dictionary<string, string> { ["STATUS"] = "HTTP/1.1 404 Not Found" }));
        Assert.Equal(-1, HttpConnect.GetHttpStatusCode(new Dictionary<string, string>()));
    }

    [Fact]
    public void OneRetryRepeatsAllLostCalls()
    {
        bool isThere = false;
        using var server = new AnsweringServer((path, _) => isThere || path == "api/player/notification.json" ? new CommonData { status_code = 200 } : null);
        using var seen = new SeenCalls();
        var answers = new List<string>();
        Manager.Name("Mori", _ => answers.Add("name"));
        Manager.Tutorial(3, _ => answers.Add("tutorial"));
        Manager.Notification([7], _ => answers.Add("notification"));
        StepUntil(() => seen.Pages.Count == 2 && answers.Count == 1);
        Assert.True(seen.IsConnecting); // otherwise the page would be closed
        Assert.Equal(["lost", "lost"], seen.Pages);

        isThere = true;
        seen.Press();
        StepUntil(() => answers.Count == 3);
        World.Step(10);
        Assert.Equal(["name", "notification", "tutorial"], answers.Order());
        Assert.False(seen.IsConnecting);
        Assert.Equal(3, server.Asked.Select(call => (int)call.body["request_id"]).Distinct().Count());
        Assert.Equal(5, server.Asked.Length);
    }

    [Fact]
    public void SearchForVisitorsKeepsTheConnectingSignOpen()
    {
        using var server = new AnsweringServer(static (_, _) => new CommonData { status_code = 200 });
        using var seen = new SeenCalls();
        seen.ConnectOpen(); // the player waits for a room
        int answers = 0;
        Manager.LookForVisitors(() => answers++);
        StepUntil(() => answers == 2);
        Assert.True(seen.IsConnecting);
        Manager.Name("Mori", _ => answers++);
        StepUntil(() => answers == 3);
        Assert.False(seen.IsConnecting);
    }

    [Theory]
    [InlineData(400, "BadRequest", "answered")]
    [InlineData(403, "Forbidden", "Boot_Top")]
    [InlineData(409, "GameDataUpdate", "Boot_Top")]
    [InlineData(433, "GameDataUpdate", "Boot_Top")]
    [InlineData(441, "TransferDenyInTutorial", "Boot_Top")]
    [InlineData(445, "GameDataUpdate", "Boot_Top")]
    [InlineData(530, "closed until noon", "Boot_Top")]
    [InlineData(541, "Maintenance", "Boot_Top")]
    [InlineData(404, "answered")]
    [InlineData(570, "answered")]
    public void EachErrorStatusShowsItsMessage(int status, params string[] pages)
    {
        using var server = new AnsweringServer((_, _) => new CommonData { status_code = status, date = Noon, error_message = "a word for the log",
            dialog_message = new() { body = "closed until noon" } });
        using var seen = new SeenCalls();
        Manager.Name("Mori", _ => seen.Pages.Add("answered"));
        StepUntil(() => seen.Pages.Count == 1);
        Assert.Equal(pages[..1], seen.Pages);
        if (status == 400) status = 200;
        seen.Press();
        StepUntil(() => seen.Pages.Count == pages.Length);
        Assert.Equal(pages, seen.Pages);
        Assert.Equal(status == 445, ExternalData.instance.IsLocalPlayMode);
    }

    /// <summary>Sign-in and league requests aren't repeated at all, and others only a few times.</summary>
    [Fact]
    public void RejectedRequestsAreNotRepeatedForever()
    {
        using var server = new AnsweringServer(static (_, _) => new CommonData { status_code = 400 });
        using var seen = new SeenCalls();
        foreach (var (ask, times) in new (Action, int)[] { (() => Manager.Auth(Hear), 1), (() => Manager.RtPvP2Top(1, false, Hear), 1),
            (() => Manager.Name("Mori", Hear), 3) })
        {
            seen.Pages.Clear();
            ask();
            for (int i = 1; i <= times; i++)
            {
                StepUntil(() => seen.Pages.Count == i);
                seen.Press();
            }
            Assert.Equal([.. Enumerable.Repeat("BadRequest", times), "Boot_Top"], seen.Pages);
        }

        static void Hear(CommonData answer) => Assert.Fail("it wasn't answered");
    }

    [Fact]
    public void ScreensShowTheirOwnErrorMessages()
    {
        using var seen = new SeenCalls();
        var closed = ExternalData.instance.mainteFunctionStatusCodeList;
        Assert.False(NetworkManager.IsPvPResponseOk(StatusCode.ServiceUnavailablePvp));
        Assert.Equal([StatusCode.ServiceUnavailablePvp], closed);
        seen.Press();
        Assert.Empty(closed);
        Assert.True(NetworkManager.IsLeagueResponseOk(StatusCode.ServiceUnavailableRtpvp2, true, false));
        seen.Press();
        Assert.Equal([StatusCode.ServiceUnavailableRtpvp2], closed);
        Assert.False(NetworkManager.IsMissionResponseOk(StatusCode.ExceedLimitedTimesMission, () => seen.Pages.Add("callback")));
        seen.Press();
        Assert.Equal(["Maintenance", "Home_Home", "Maintenance", "ExceedLimit", "callback", "Home_Home"], seen.Pages);
    }
}
