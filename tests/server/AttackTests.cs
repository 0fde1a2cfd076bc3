using System.Security.Cryptography;
using System.Text;
using Net;
using Server;
using static NetworkManager;

namespace Tests.Servers;

/// <summary>Sends requests that only a modified client would send.</summary>
public sealed class AttackTests : ServedTest
{
    private const string Mallory = "mallory's";

    private int number = 1;

    private int Try<T>(RequestBody<T> request, ResAuth who, string device = Mallory) where T : CommonData =>
        Send(request, device, who.ssid, ++number).status_code;

    [Fact]
    public void PlayersCannotSignInAsOthers()
    {
        var (hana, taro, mallory) = (Join("Hana", "hers"), Join("Taro", "his"), Join("Mallory", Mallory));
        ulong PublicIdOf(ResAuth who) =>
            Send(new DetailRequestBodyData { player_id_list = [who.player_id] }, Mallory,
                mallory.ssid).player_detail_list.Values.Single().public_id;
        int Move(ResAuth whom, string code) =>
            Send(new InputRequestBodyData { public_id = PublicIdOf(whom), transfer_code = code }, Mallory, number: ++number).status_code;
        string CodeOf(ResAuth who, string device) => Send(new PublishRequestBodyData(), device, who.ssid).transfer_code;

        // The key that every client contains must not be enough to calculate a transfer code.
        byte[] known = Encoding.UTF8.GetBytes(DeploymentKeys.current.KEY32);
        foreach (string text in new[] { $"transfer/{hana.player_id}", $"{hana.player_id}", $"{hana.player_id}/{Clock.Now:yyyyMM}" })
            Assert.Equal(436, Move(hana, Convert.ToHexString(HMACSHA256.HashData(known, Encoding.UTF8.GetBytes(text)))[..12]));
        for (int i = 0; i < 40; i++) Move(hana, "000000000000"); // wrong codes open nothing and don't block the account
        Assert.Equal(200, Move(taro, CodeOf(taro, "his")));
        // The account that a transfer replaced on a device must not be open to others.
        Assert.Equal(433, Send(new AuthRequestBodyData(), $"left by {mallory.player_id}").status_code);
        Assert.Equal(200, Move(hana, CodeOf(hana, "hers")));

        // Nor does a player get the stored answer to a request of another player.
        var aki = Join("Aki", "aki's");
        Send(new ShopCharaListRequestBodyData { count = 1 }, "aki's", aki.ssid, 1000);
        mallory = Send(new AuthRequestBodyData(), Mallory);
        Assert.Equal(mallory.player_id, Send(new ShopCharaListRequestBodyData { count = 1 }, "aki's", mallory.ssid, 1000).player_id);
        Assert.Equal((400, 400), (Send(new AuthRequestBodyData(), "").status_code, Send(new RegistRequestBodyData { player_name = "Nobody" }, "").status_code));
        Assert.All(["\u200b", "a\nb", "a\0", "\u202eab", "\ufe0f\ufe0f", "\u3164"],
            name => Assert.Equal(434, Try(new NameRequestBodyData { player_name = name }, mallory)));
    }

    [Theory]
    [InlineData("api/player/regist.json", "http://evil.example", "localhost")]
    [InlineData("api/player/regist.json", "null", "localhost")]
    [InlineData("api/player/regist.json", null, "evil.example")] // a domain that leads to this machine
    [InlineData("rooms", "http://evil.example", "localhost")]
    public void RequestsFromBrowserPagesAreRefused(string path, string origin, string host)
    {
        using var browser = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        using var call = new HttpRequestMessage(HttpMethod.Post, server.address + path) { Headers = { Host = host }, Content = new StringContent("") };
        if (origin != null) call.Headers.Add("Origin", origin);
        Assert.Equal(403, (int)browser.Send(call, TestContext.Current.CancellationToken).StatusCode);
    }

    [Fact]
    public void DrawsCannotBeMadeForFree()
    {
        var mallory = Join("Mallory", Mallory);
        foreach (uint free in new uint[] { 2, 3, 5, 9 })
        {
            Assert.Equal(461, Try(new RareRequestBodyData { gasha_rare_id = free, gasha_count = 1 }, mallory));
            Assert.Equal(461, Try(new EventRequestBodyData { gasha_rare_id = free, gasha_count = 1 }, mallory));
        }
        Try(new ModTutorialRequestBodyData { tutorial_id = 6 }, mallory);
        Assert.Equal([461, 200], new uint[] { 1, 5 }.Select(Draw));
        Try(new ModTutorialRequestBodyData { tutorial_id = 7 }, mallory);
        Assert.Equal(471, Draw(5));

        // Draws that only come in series have no price for a single one.
        Assert.Equal(200, Try(new StepupRequestBodyData { gasha_stepup_id = 1, gasha_rare_id = 6, gasha_count = 1 }, mallory));
        Assert.Equal(409, Try(new StepupRequestBodyData { gasha_stepup_id = 1, gasha_rare_id = 7, gasha_count = 1 }, mallory));

        int Draw(uint letter) => Try(new TutorialGashaRequestBodyData { gasha_rare_id = letter, gasha_count = 1 }, mallory);
    }

    [Fact]
    public void OversizedAndInvalidRequestsDoNotBlockTheServer()
    {
        var (hana, mallory) = (Join("Hana", "hers"), Join("Mallory", Mallory));
        Assert.Equal("", Post("api/player/detail.json", new string(' ', 1 << 20))); // refused without being read
        ulong[] many = [.. Enumerable.Range(0, 40_000).Select(static id => (ulong)id)];
        Assert.Equal(200, Try(new DetailRequestBodyData { player_id_list = many }, mallory));
        Assert.Equal(200, Try(new DenyRequestBodyData { deny_player_id_list = many }, mallory));

        Try(new RequestRequestBodyData { partner_player_id = hana.player_id }, mallory);
        Assert.Equal(200, Send(new AcceptRequestBodyData { partner_player_id = mallory.player_id }, "hers", hana.ssid).status_code);
        Assert.Equal(400, Try(new SendRequestBodyData { partner_player_id = hana.player_id, message = "Hi", room_id = new string('x', 100_000) }, mallory));

        string payment = Json.Write(new Dictionary<string, string>
        {
            ["orderId"] = new('x', 100_000), ["productId"] = "jewels_5",
            ["developerPayload"] = Send(new AndroidCheckRequestBodyData { platform_product_id = "jewels_5" }, Mallory, mallory.ssid, ++number).token,
        });
        byte[] signature = HMACSHA256.HashData(Encoding.UTF8.GetBytes(DeploymentKeys.current.KEY32), Encoding.UTF8.GetBytes(payment));
        Assert.Equal(438, Try(new AndroidVerifyRequestBodyData { purchase_data = payment, signature = Convert.ToBase64String(signature) }, mallory));

        var teams = new OrderedDictionary<string, CharaTeamMissionData>();
        ulong own = Player.BeforeUnitsOf(mallory.player_id) + 1;
        for (uint i = 1; i <= 50; i++) teams[$"{i}"] = new() { team_no = i, member1_chara_no = i == 1 ? own : 0, main_team_flag = (byte)(i == 1 ? 1 : 0) };
        Assert.Equal(400, Try(new TeamMissionRequestBodyData { u_chara_team_mission = teams }, mallory));
        Assert.Equal(400, Try(new TeamMissionRequestBodyData { u_chara_team_mission = new() { ["1"] = null } }, mallory));
        Assert.Equal(400, Try(new AchievementGetRequestBodyData { achievement_list = new() { ["1"] = null } }, mallory));
        Assert.Equal(999, HttpConnect.JsonToObject<CommonData>(Post("", "{}"), true).status_code);
        Assert.Empty(errors);
    }

    [Fact]
    public void RegistrationsPerMinuteAreLimited()
    {
        string other = Directory.CreateTempSubdirectory("players").FullName;
        using (var busy = LocalServer.Start(other, hasLessons: true))
        {
            var hana = Join("Hana", "hers", busy);
            int[] answers = [.. Enumerable.Range(0, 20).Select(i => Send(new RegistRequestBodyData { player_name = "Mallory" }, $"{Mallory} {i}", to: busy).status_code)];
            Assert.Equal([.. Enumerable.Repeat(200, 9), .. Enumerable.Repeat(540, 11)], answers);
            var helpers = Send(new SupportListRequestBodyData(), "hers", hana.ssid, to: busy).support_list.Values;
            Assert.NotEmpty(helpers);
            Assert.DoesNotContain(helpers, static helper => helper.player_name == "Mallory");
        }
        Directory.Delete(other, recursive: true);
    }

    [Fact]
    public void ClockChangesNeitherRepeatNorRemoveRewards()
    {
        var hana = Join("Hana", "hers");
        var noon = new DateTime(Clock.Now.Year, Clock.Now.Month, 10, 12, 0, 0) - Clock.Now;
        uint[] Come(int day)
        {
            Clock.Ahead = noon + TimeSpan.FromDays(day);
            hana = Send(new AuthRequestBodyData(), "hers");
            var answer = Send(new DateRequestBodyData(), "hers", hana.ssid, ++number);
            return [answer.login_total_count, answer.login_continuity_count, answer.login_continuity_flag];
        }
        Assert.Equal([[1, 1, 1], [2, 2, 1], [3, 1, 1], [3, 2, 0], [3, 1, 0], [4, 3, 1]], new[] { 0, 1, 40, 1, 40, 2 }.Select(Come));

        uint cycle = (uint)Clock.Now.Month;
        Send(new RtPvP2TopRequestBodyData { rtpvp2_id = cycle }, "hers", hana.ssid, ++number);
        Send(new RtPvP2StartHostRequestBodyData { rtpvp2_id = cycle, opponent_player_id = 203, hash = "1" }, "hers", hana.ssid, ++number);
        Clock.Ahead -= TimeSpan.FromHours(1); // the clock changes during the match
        uint points = Send(new RtPvP2ResultRequestBodyData { hash = "1", result = 1, turn = 5 }, "hers", hana.ssid, ++number).u_rtpvp2.Values.Single().title_pt;
        int Presents() => Send(new BoxListRequestBodyData(), "hers", hana.ssid).u_box.Count;
        Go(40);
        int presents = Presents();
        Assert.Equal((points, 0u), (Go(2), Go(40)));
        Assert.Equal((points, presents), (Go(2), Presents()));

        uint arena = Send(new PvPTopBodyData(), "hers", hana.ssid, ++number).m_pvp_phantom_reward.Keys.Select(uint.Parse).Single();
        string hash = Send(new PvPStartRequestBodyData { pvp_id = arena, opponent_player_id = Send(new OpponentListRequestBodyData(),
            "hers", hana.ssid).opponent_list.Values.First().player_id }, "hers", hana.ssid, ++number).hash;
        uint won = Send(new PvPResultRequestBodyData { hash = hash, win_lose = 1 }, "hers", hana.ssid, ++number).get_pvp_point;
        foreach (int day in new[] { 40, 2 })
        {
            Go(day);
            Send(new PvPTopBodyData(), "hers", hana.ssid, ++number);
        }
        Assert.Equal(won, Send(new PlayerRequestBodyData(), "hers", hana.ssid).u_pvp[$"{arena}"].pvp_point);

        uint Go(int day)
        {
            Clock.Ahead = noon + TimeSpan.FromDays(day);
            Send(new RtPvP2CheckTitleRewardRequestBodyData(), "hers", hana.ssid, ++number);
            var standing = Send(new RtPvP2TopRequestBodyData { rtpvp2_id = (uint)Clock.Now.Month }, "hers", hana.ssid, ++number).u_rtpvp2.Values.Single();
            return standing.win_count == 0 ? 0 : standing.title_pt;
        }
    }
}
