using Viewer;

namespace Tests.Games;

/// <summary>The download page with its packed layout.</summary>
public sealed class DownloadTests : WorldTest
{
    private static ExternalData ed => ExternalData.instance;

    private static bool IsHome => (TransitMode)ed.transitParamTo == TransitMode.Home_Home;

    private static void ReadFirstTables()
    {
        SceneManager.GoWithoutOverlay();
        var boot = new SceneObject("boot").Add<UIWidget>();
        bool isRead = false;
        boot.StartRoutine(Read());
        StepUntil(() => isRead);

        System.Collections.IEnumerator Read()
        {
            yield return MasterLoader.Load(MasterKind.First);
            isRead = true;
        }
    }

    [Fact]
    public void TipsAreShownWhileTablesLoadAndHomeFollows()
    {
        ReadFirstTables();
        SceneManager.instance.Go(TransitMode.DownLoader_DownLoader);
        // On a fast disk, the tables are loaded before the first tip has its picture.
        StepUntil(static () => IsHome
            || (World.Find<LoadingRollListAdviser>() is { } tips
                && tips.contents.GetAllBelow<UITexture>().Any(static tip => tip.mainTexture != null)));
        StepUntil(static () => IsHome);
        Assert.Empty(errors);
    }

    [Fact]
    public void LoginBonusScrollsToTheNextDaysAndBack()
    {
        ReadFirstTables();
        NetworkManager.instance.startUpData = new() { m_loginbonus_continuity =
            new(Enumerable.Range(1, 7).Select(static day => KeyValuePair.Create($"{day}", new Net.LoginBonusContinuityData { login_count = (ushort)day }))) };
        ed.userInfo.playerData = new() { tutorial_id = 7, u_status = new() };
        ed.userInfo.dateData = new() { login_continuity_count = 5, login_continuity_flag = 1 };
        SceneManager.instance.Go(TransitMode.DownLoader_DownLoader);
        StepUntil(static () => World.Find<DownLoaderPageManager>()?.dataPageDownLoaderLoginBonus.loginBonusOKButton.isActive == true);
        World.Step(60);
        var days = World.FindAll<LoginBonusItem>().Where(static day => day.transform.parent.sceneObject.name == "loginBonusContinuityListContents").ToList();
        Assert.Equal([-256f, -128, 0, 128, 256], Places()[5..]);
        Pupil.Pull(new(-200, -170), new(200, -170));
        World.Step(60);
        Pupil.Pull(new(-200, -170), new(200, -170));
        World.Step(60);
        Assert.InRange(Places()[4], 200, 256); // today is the last of its page
        Assert.Empty(errors);

        List<float> Places() => [.. days.Select(static day => MathF.Round(day.transform.localPosition.x + day.transform.parent.localPosition.x))];
    }

    [Fact]
    public void InterruptedFriendBattleIsReportedAsDisconnected()
    {
        using var server = new AnsweringServer(static (path, _) => path switch
        {
            "api/rtpvp2/practiceresult.json" => new NetworkManager.ResRtPvP2PracticeResult { status_code = 200 },
            _ => new NetworkManager.ResDetail { status_code = 200, player_detail_list = new() { ["8"] = new() { player_id = 8, player_name = "Ada" } } },
        });
        SceneManager.GoWithoutOverlay();
        ExternalData.SetInstance();
        var player = ed.userInfo;
        (player.hash, player.isMatchingHash, player.playerData) = ("h", true, new() { tutorial_id = 7, u_status = new() });
        var opponent = player.opponentPlayerData;
        (opponent.opponentId, opponent.opponentCharaId, opponent.opponentCharaLv) = (8, 10013, 5);
        ed.SetMissionPlayMode(ExternalData.MissionPlayMode.FriendBattle);
        new SceneObject("downloads").Add<DownLoaderPageManager>().CheckSpecialLoginBonus();
        StepUntil(static () => ed.otherLeagueTeam?.playerID == 8);
        var report = server.Asked[0];
        Assert.Equal(("api/rtpvp2/practiceresult.json", (int)GameConfig.LeagueResultType.Lose, (int)GameConfig.LeagueGiveupType.Disconnect),
            (report.path, (int)report.body["result"], (int)report.body["giveup_type"]));
        Assert.Equal(("", "Ada"), (player.hash, ed.otherLeagueTeam.playerName));
    }

    [Fact]
    public void TipsWrapAroundWithTheirDots()
    {
        ExternalData.SetInstance();
        var page = Assets.Load<SceneObject>("download/download").Copy();
        var tips = page.Get<LoadingRollListAdviser>();
        var picture = Assets.Load<SceneObject>("download/tip");
        for (int i = 0; i < 11; i++) picture.Copy(tips.contents);
        tips.Initialize(0);
        World.Step(60);
        foreach (var (way, lit) in new[] { (-1, 10), (1, 0), (1, 1) })
        {
            tips.ImageMove(way);
            World.Step(90);
            var dots = tips.loadingParent.GetAllBelow<UISprite>().ToList();
            Assert.Equal((11, lit, lit), (dots.Count, tips.target, dots.FindIndex(static dot => dot.spriteName == "slide_paging_on")));
        }
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(7, 1, "1 2 3 4 5", "6 7 8 9 10", false)] // the row starts again after seven days
    [InlineData(7, 5, "1 2 3 4 5", "6 7 8 9 10", true)]
    [InlineData(7, 6, "6 7 8 9 10", "", false)]
    [InlineData(10, 10, "6 7 8 9 10", "11 12 13 14 15", true)]
    [InlineData(3, 2, "1 2 3", "", false)]
    [InlineData(0, 1, "", "", false)]
    public void LoginBonusShowsThePageOfFiveDaysWithToday(int days, int today, string shown, string next, bool turns)
    {
        var row = Enumerable.Range(1, days).Select(static day => new Net.LoginBonusContinuityData { login_count = (ushort)day }).ToList();
        var pages = DownLoaderPageManager.GetLoginBonusContinuityDatas(row, today, out bool isLast);
        Assert.Equal((shown, next, turns), (Say(pages.today), Say(pages.next), isLast));

        static string Say(List<Net.LoginBonusContinuityData> days) => string.Join(' ', days.Select(static day => day.login_count));
    }

    [Theory]
    [InlineData(8, 8, 0)]
    [InlineData(14, 1, 0)]
    [InlineData(14, 6, 4)]
    [InlineData(14, 13, 8)]
    public void LongSpecialLoginBonusShowsTwoRowsOfDays(int days, int today, int first) => Assert.Equal(first, SpecialLoginBonusManager.GetFirstDay(days, today));
}
