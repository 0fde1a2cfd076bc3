using Net;
using Server;

namespace Tests.Servers;

/// <summary>Tests the client's requests with the real server, from the first start to the first missions.</summary>
public sealed class PlayerRequestTests : RequestTest
{
    private const uint FirstMission = 100101;

    private static void Begin(ulong helper = 0) => MustAnswer(heard => nm.StartSolo(FirstMission, [], helper, 10068, 12, 1, 0, 1, 5, heard));

    private static int Win(string hash, uint coins = 1_000_000) => Ask(heard => nm.ResultSolo(hash, [1, 2, 3, 999], coins, [], [], heard));

    [Fact]
    public void NewPlayerGetsANameThreeUnitsAndALoginDay()
    {
        Assert.Equal(433, Ask(nm.Auth));
        SignUp("Hana");
        MustAnswer(nm.Date);
        Assert.Equal(("Hana", 3, 1u, 1u), (ed.getPlayerName, (int)ed.getPlayerCharaCount, ed.getPlayerRank, ed.getPlayerTotalLogin));
        Assert.Equal([10013u, 10014, 10113, 0, 0], ed.getCurrentTeamCharaDatas.Select(static unit => unit?.chara_id ?? 0));
        Assert.True(ed.isFinishedTutorial && ed.IsOpenStage(1001) && !ed.IsOpenStage(1000));
        ed.ApplyAllStageData();
        AssertBanners(ed.IsOpenStage(2005) ? [1, 5, 2, 3] : [1, 2, 3]); // banner 5 belongs to a stage that is open at weekends
        MustAnswer(heard => nm.ModMission(new(ed.GetStageData(2005).missionList.Select(static letter =>
            KeyValuePair.Create($"{letter}", new Net.MissionData { mission_id = letter, clear_flag = 1 }))), heard));
        ed.ApplyAllStageData();
        AssertBanners([1, 2, 3]); // all missions of that stage are cleared

        MustAnswer(nm.Date);
        Assert.Equal(1u, ed.getPlayerTotalLogin);
        Clock.Ahead = TimeSpan.FromDays(1);
        MustAnswer(nm.Date);
        Assert.Equal((2u, 2u), (ed.getPlayerTotalLogin, ed.getPlayerContinuityLogin));
        Clock.Ahead = TimeSpan.FromDays(3);
        MustAnswer(nm.Date);
        Assert.Equal((3u, 1u), (ed.getPlayerTotalLogin, ed.getPlayerContinuityLogin));
        Assert.Empty(errors);
    }

    private static void AssertBanners(uint[] banners) => Assert.Equal(banners,
        ed.GetDivisionBannsers(GameConfig.BannerType.Home).Where(ed.IsOpenHomeBanner).Select(static banner => (uint)banner.banner_id));

    [Fact]
    public void LoginBonusIsPaidOnceADayAndRestartsAfterItsLastDay()
    {
        SignUp("Hana");
        var (row, total) = (nm.startUpData.m_loginbonus_continuity, nm.startUpData.m_loginbonus_total);
        List<string> paid = [];
        for (int day = 1; day <= row.Count + 1; day++, Clock.Ahead += TimeSpan.FromDays(1))
        {
            MustAnswer(nm.Date);
            MustAnswer(nm.Date); // again, before the game has shown anything
            string inRow = $"{(day - 1) % row.Count + 1}";
            Assert.Equal((inRow, true, total.ContainsKey($"{day}")), ($"{ed.getPlayerContinuityLogin}", ed.isPlayerContinuityItem, ed.isPlayerTotalItem));
            paid.Add(row[inRow].item_package);
            if (total.GetValueOrDefault($"{day}") is { } bonus) paid.Add(bonus.item_package);
            if (day == 1) AnotherRun();
        }
        MustAnswer(nm.BoxList);
        var presents = ed.userInfo.boxListData.u_box.Values.Where(static present => present.message_title.StartsWith("Login gift"))
            .ToList(); // tasks send gifts, too
        Assert.Equal(paid.SelectMany(ItemPackageData.ReadAll).Select(static item => (item.type, item.num)),
            presents.Select(static present => (present.type, present.num)));
        Assert.Equal("Login gift: day 8 in a row", presents[^1].message_title);
        ed.userInfo.language = (int)LanguageStringParams.LANGUAGE.ja; // earlier gifts are translated, too
        MustAnswer(nm.BoxList);
        Assert.Equal("連続8日目の贈り物", ed.userInfo.boxListData.u_box[$"{presents[^1].box_no}"].message_title);

        void AnotherRun()
        {
            server.Dispose();
            Start();
            MustAnswer(nm.Auth);
            MustAnswer(nm.Date);
            Assert.False(ed.isPlayerContinuityItem || ed.isPlayerTotalItem);
        }
    }

    [Fact]
    public void TransferCodesMovePlayersBetweenDevices()
    {
        int moves = 0;
        Send(new NetworkManager.RegistRequestBodyData { player_name = "Taro" }, "new");
        var (taroId, taroCode) = NoteCode("new");
        Send(new NetworkManager.RegistRequestBodyData { player_name = "Hana" }, "old");
        var (id, code) = NoteCode("old");
        Assert.Equal([436, 436, 437], [Move(id, "000000000000", "new"), Move(id + 1000, code, "new"), Move(id, code, "old")]);
        Assert.Equal(200, Move(id, code.ToLowerInvariant(), "new"));
        Assert.Equal(433, Send(new NetworkManager.AuthRequestBodyData(), "old").status_code);
        Assert.Equal("Hana", NameOn("new"));
        Clock.Ahead = TimeSpan.FromDays(700); // transfer codes never expire
        Assert.Equal(200, Move(taroId, taroCode, "old"));
        Assert.Equal("Taro", NameOn("old"));

        int Move(ulong id, string code, string device) =>
            Send(new NetworkManager.InputRequestBodyData { public_id = id, transfer_code = code }, device, number: ++moves).status_code;
        string NameOn(string device) => Send(new NetworkManager.PlayerRequestBodyData(), device, SignIn(device)).player_name;
        string SignIn(string device) => Send(new NetworkManager.AuthRequestBodyData(), device).ssid;

        (ulong id, string code) NoteCode(string device) => (Send(new NetworkManager.PlayerRequestBodyData(), device, SignIn(device)).public_id,
            Send(new NetworkManager.PublishRequestBodyData(), device, SignIn(device)).transfer_code);
    }

    /// <summary>A second window of the game has registered another player, after the first one had moved to another device.</summary>
    [Fact]
    public void RequestsOfAWindowNeverChangeThePlayerOfAnotherWindow()
    {
        SignUp("Hana");
        MustAnswer(nm.Publish);
        var move = new NetworkManager.InputRequestBodyData { public_id = ed.getPublicId, transfer_code = ed.getSecretCode };
        Assert.Equal(200, Send(move, "another device").status_code);
        ulong taro = Join("Taro", ed.userInfo.consumekey).player_id;
        using var calls = new SeenCalls();
        nm.Name("Sora", static _ => { });
        StepUntil(() => calls.Pages.Count > 0);
        Assert.Equal(("GameDataUpdate", "Taro"), (Assert.Single(calls.Pages), server.store.Find(taro).record.player_name));
    }

    /// <summary>The first mission's own helper has no player id but gives friend points, and is listed as met. Once received, the unit is new.</summary>
    [Fact]
    public void AlbumListsHelpersAsMetAndReceivedUnitsAsNew()
    {
        const uint Kogane = 10496;
        SignUp("Hana");
        uint points = Status.friend_point;
        MustAnswer(heard => nm.StartSolo(FirstMission, [], 0, Kogane, 20, 1, 0, 1, 500, heard));
        Assert.Equal(200, Win(ed.userInfo.hash));
        Assert.Equal(points + 5, Status.friend_point);
        MustAnswer(nm.Player);
        Assert.Equal(0, ed.userInfo.playerData.u_chara_book[$"{Kogane}"].get_flag);

        ed.userInfo.DeleteNewAlbum(Kogane);
        MustAnswer(heard => nm.AddBox(new() { ["1"] = new() { type = (uint)GameConfig.PresentItemType.Charactor, chara_id = Kogane, num = 1 } }, heard));
        MustAnswer(nm.BoxList);
        MustAnswer(heard => nm.BoxGet([ed.userInfo.boxListData.u_box.Values.Last().box_no], heard));
        Assert.Equal((1, true), (ed.userInfo.playerData.u_chara_book[$"{Kogane}"].get_flag, ed.userInfo.IsNewAlbum(Kogane)));
        MustAnswer(nm.Player);
        Assert.Equal(1, ed.userInfo.playerData.u_chara_book[$"{Kogane}"].get_flag);
    }

    [Fact]
    public void PlayerWhoseUnitHelpedIsRewardedAtTheNextLogin()
    {
        SignUp("Hana");
        Send(new NetworkManager.RegistRequestBodyData { player_name = "Taro" }, "another device");
        var taro = Send(new NetworkManager.AuthRequestBodyData(), "another device");
        Begin(taro.player_id);
        Assert.Equal(200, Win(ed.userInfo.hash));
        uint Ask(int number, out uint points)
        {
            var day = Send(new NetworkManager.DateRequestBodyData(), "another device", taro.ssid, number);
            points = day.u_status.friend_point;
            return day.support_passive_friend_count + day.support_passive_guest_count;
        }
        Assert.Equal((1u, 205u), (Ask(1, out uint points), points));
        Assert.Equal((1u, 205u), (Ask(2, out points), points));
        taro = Send(new NetworkManager.AuthRequestBodyData(), "another device");
        Assert.Equal((0u, 205u), (Ask(3, out points), points));
    }

    [Fact]
    public void NamesAreChecked()
    {
        MustAnswer(heard => nm.StartUp(heard, failure => Assert.Fail(failure.Message)));
        Assert.Equal(434, Ask(heard => nm.Regist("", heard)));
        Assert.Equal(434, Ask(heard => nm.Regist("NineChars", heard)));
        MustAnswer(heard => nm.Regist("EightCh.", heard));
        MustAnswer(heard => nm.Regist("Another", heard)); // a second registration changes nothing
        MustAnswer(nm.Auth);
        MustAnswer(nm.Player);
        Assert.Equal("EightCh.", ed.getPlayerName);
        Assert.Equal(434, Ask(heard => nm.Name("[b]", heard)));
        MustAnswer(heard => nm.Name("Hana", heard));
        MustAnswer(nm.Player);
        Assert.Equal("Hana", ed.getPlayerName);
    }

    [Fact]
    public void PlayerIsSignedInAgainAfterAServerRestart()
    {
        SignUp("Hana");
        server.Dispose();
        Start();
        MustAnswer(nm.Player); // the session is lost, so the game signs in again
        Assert.Equal("Hana", ed.getPlayerName);
        Assert.Empty(errors);
    }

    [Fact]
    public void RequestIsRetriedWhileTheDiskIsFullAndPaidOnce()
    {
        SignUp("Hana");
        Begin();
        uint jewels = Status.stone_free;
        Limit(1); // SQLite raises this to the current size
        int status;
        while ((status = Ask(static heard => nm.Continue(ed.userInfo.hash, 0, heard))) == 200) jewels--;
        Assert.Equal((530, jewels), (status, Status.stone_free));
        Assert.Contains("disk is full", Assert.Single(errors));

        using var seen = new SeenCalls();
        bool isKept = false;
        nm.Continue(ed.userInfo.hash, 0, _ => isKept = true);
        for (int press = 1; press <= 5; press++)
        {
            StepUntil(() => seen.Pages.Count == press);
            Assert.Equal(ed.GetLanguageData("server_full"), nm.lossText.body);
            if (press == 5) Limit(int.MaxValue);
            seen.Press();
        }
        StepUntil(() => isKept);
        Assert.Equal(jewels - 1, Status.stone_free);
        MustAnswer(nm.Player);
        Assert.Equal(jewels - 1, Status.stone_free);

        void Limit(int pages)
        {
            using var change = server.store.Begin();
            using var command = change.Connection.CreateCommand();
            (command.Transaction, command.CommandText) = (change, $"PRAGMA max_page_count = {pages}");
            command.ExecuteNonQuery();
        }
    }

    [Fact]
    public void InterruptedMissionCanBeFinishedAfterARestart()
    {
        SignUp("Hana");
        MustAnswer(nm.Date);
        StartAgain();
        Assert.Equal(("Hana", 1u), (ed.getPlayerName, ed.getPlayerTotalLogin));

        Clock.Ahead = TimeSpan.FromDays(1);
        MustAnswer(nm.Auth);
        MustAnswer(nm.Date);
        Assert.Equal((2u, true), (ed.getPlayerTotalLogin, ed.isPlayerContinuityItem));
        server.Dispose();
        Start(); // the server has lost the session
        MustAnswer(nm.SupportList);

        ed.missionId = FirstMission;
        Begin();
        Assert.Equal(200, Win(ed.userInfo.hash));
        Begin();
        uint coins = Status.coin;
        World.Step(); // saves are written at the end of a frame
        StartAgain();
        string outcome = "";
        nm.RejoinMission(ed.userInfo.hash, _ => outcome = "open", _ => outcome = "closed");
        StepUntil(() => outcome != "");
        Assert.Equal("open", outcome);
        Assert.NotNull(BattleInterruptedData.Load().startUnits[0]); // the team was saved
        Assert.Equal(200, Win(ed.userInfo.hash));
        Assert.True(Status.coin > coins);
        Assert.Empty(errors);
    }

    [Fact]
    public void WonMissionPaysOnceAndOnlyTheServersAmounts()
    {
        SignUp("Hana");
        MustAnswer(nm.SupportList);
        Assert.True(nm.supportListData.support_list.Count >= NetworkManager.MinSupportSelect);
        var (mission, stamina, coins, jewels, points) = (ed.GetMissionInfo(FirstMission), Status.stamina, Status.coin, Status.stone_free, Status.friend_point);
        ed.missionId = FirstMission;
        Begin(nm.supportListData.support_list.Values.First().player_id);
        string hash = ed.userInfo.hash;
        Assert.Equal((mission.mapCount, stamina - (uint)mission.stamina), (ed.userInfo.enemySets.Count, Status.stamina));
        MustAnswer(heard => nm.RejoinMission(hash, heard, heard));
        Assert.Equal(409, Ask(heard => nm.RejoinPvP(hash, heard, heard)));

        Begin(); // starts the mission again without finishing it
        Assert.Equal(409, Win(hash));
        string open = ed.userInfo.hash;
        MustAnswer(heard => nm.GiveUp(2, hash, 1, heard)); // the first battle; the second one stays open
        ed.userInfo.hash = open;
        MustAnswer(heard => nm.Continue(ed.userInfo.hash, 0, heard));
        Assert.Equal(jewels - 1, Status.stone_free);
        server.Dispose();
        Start();
        hash = ed.userInfo.hash;
        Assert.Equal(200, Win(hash));
        Assert.Equal((coins + (uint)mission.maxCoin, (uint)mission.exp), (Status.coin, Status.player_exp));
        Assert.Equal(points, Status.friend_point);
        Assert.All(ed.getCurrentTeamCharaDatas.Where(static unit => unit != null), static unit => Assert.True(unit.chara_exp > 0 || unit.chara_level > 1));
        Assert.True(ed.IsMissionClear(FirstMission));
        Assert.Equal(2, nm.resultSoloData.mission_sub_event_info.Count); // the goal without a continue is missed, and there is no goal 999
        Assert.Contains(1001u, nm.resultSoloData.achievement_id_list);

        uint afterwards = Status.coin;
        Assert.Equal(409, Win(hash));
        Begin();
        uint presents = nm.box_count;
        Assert.Equal(200, Win(ed.userInfo.hash, 0));
        Assert.Single(nm.resultSoloData.mission_sub_event_info); // the goal that was missed before; its reward is in the box
        uint forAll = (uint)nm.resultSoloData.drop_complete_event_info.Count; // if all units are found by now, there is a reward for that, too
        Assert.Equal((afterwards + (uint)mission.minCoin, presents + 1 + forAll), (Status.coin, nm.box_count));
        Assert.Empty(errors);
    }

    [Fact]
    public void AbandonedMissionReturnsNothingAndCannotBeWon()
    {
        SignUp("Hana");
        Begin();
        var (hash, stamina, coins) = (ed.userInfo.hash, Status.stamina, Status.coin);
        MustAnswer(heard => nm.GiveUp(2, hash, 1, heard));
        Assert.Equal(409, Win(hash));
        MustAnswer(nm.Player);
        Assert.Equal((stamina, coins, false, ""), (Status.stamina, Status.coin, ed.IsMissionClear(FirstMission), ed.userInfo.hash));
    }

    /// <summary>Such a mission can't be continued, whatever the player does. One that was started after the update can, so it returns nothing.</summary>
    [Fact]
    public void MissionEndedByAnUpdateReturnsItsStaminaOnce()
    {
        SignUp("Hana");
        uint stamina = Status.stamina;
        Begin();
        string hash = ed.userInfo.hash;
        uint left = Status.stamina;
        Assert.True(left < stamina);
        using (var change = server.store.Begin())
        {
            var player = server.store.Find(ed.getPlayerId);
            player.battle.mission = 999; // as if the update had removed the mission
            server.store.Save([player], "", "", 0, "");
            change.Commit();
        }
        SystemConfig.appAuthKey["99.0.0"] = SystemConfig.appAuthKey[NetworkManager.appVersion];
        try
        {
            for (int time = 0; time < 2; time++)
            {
                MustAnswer(heard => nm.GiveUp(3, hash, 1, heard));
                Assert.Equal((stamina, 0u), (Status.stamina, Status.stamina_over));
            }
            Begin();
            hash = ed.userInfo.hash;
            MustAnswer(heard => nm.GiveUp(3, hash, 1, heard));
            Assert.Equal(left, Status.stamina);
        }
        finally { SystemConfig.appAuthKey.Remove("99.0.0"); }
    }

    [Fact]
    public void CollectionTaskCountsTheUnitsFound()
    {
        const uint Hideout = 100203;
        const string Task = "3004";
        SignUp("Hana");
        Give(100103); // a mission that is set as won counts all its units as found
        Give(ed.stageInfo[StageInfo.Type.Storys].stageList.SelectMany(static stage => stage.missionList).TakeWhile(static id => id != Hideout).Last());
        ed.missionId = Hideout;
        for (int i = 0; i < 20; i++)
        {
            MustAnswer(heard => nm.ModStamina(99, heard));
            MustAnswer(heard => nm.StartSolo(Hideout, [], 0, 0, 0, 0, 0, 0, 0, heard));
            Assert.Equal(200, Win(ed.userInfo.hash));
            MustAnswer(nm.AchievementList);
            var flags = nm.resultSoloData.u_mission_drop_complete[$"{Hideout}"];
            int found = flags.drop_normal_1_flag + flags.drop_normal_2_flag + flags.drop_normal_3_flag + flags.drop_luck_flag;
            var task = ed.achievementData.u_achievement[Task].Values.Single();
            Assert.Equal((found, found == ed.GetTargetProgressNumber(uint.Parse(Task))), ((int)task.counter, task.achieved_flag != 0));
        }
    }

    [Fact]
    public void CampaignsChangeMissionCostsAndRewards()
    {
        const uint Ferry = 200201, Express = 200301;
        SignUp("Hana");
        MustAnswer(heard => nm.ModStamina(99, heard));
        uint stamina = Status.stamina;
        MustAnswer(heard => nm.StartSolo(Express, [], 0, 0, 0, 0, 0, 0, 0, heard));
        Assert.Equal(stamina - (uint)ed.GetMissionInfo(Express).stamina / 2, Status.stamina);
        uint coins = Status.coin;
        MustAnswer(heard => nm.StartSolo(Ferry, [], 0, 0, 0, 0, 0, 0, 0, heard));
        Assert.Equal(200, Win(ed.userInfo.hash));
        Assert.Equal(coins + 2 * (uint)ed.GetMissionInfo(Ferry).maxCoin, Status.coin);
    }

    [Fact]
    public void TrialPaysTokensForRareEnemiesAndBonusUnits()
    {
        const uint Trial = 500102;
        GoTo(DayOfWeek.Monday); // a day on which trials pay no more than usual
        SignUp("Hana"); // the first team includes Mio, a bonus unit
        MustAnswer(heard => nm.ModStamina(99, heard));
        ed.missionId = Trial;
        MustAnswer(heard => nm.StartSolo(Trial, [], 0, 0, 0, 0, 0, 0, 0, heard));
        Assert.Equal(2, ed.missionGemDrops.Sum(static map => map.enemy.Length));
        Assert.Equal(200, Win(ed.userInfo.hash));
        var paid = nm.resultSoloData;
        Assert.Equal((uint)ed.GetMissionInfo(Trial).gemRare + 2, paid.mission_bonus_event_info.Values.Single().num); // includes the tokens that were picked up
        var rare = Assert.Single(paid.rare_map_event_info.Values);
        Assert.Equal((2u, 10u, 1500u), (rare.map_id, rare.info.Values.Single().num, paid.sa_correction_jewel_rare));
        long tokens = paid.mission_bonus_event_info.Values.Single().num + 10 + paid.drop_luck_event_info.Values.Sum(static line => line.num);
        Assert.True(tokens >= 30);
        Assert.Equal((uint)Math.Ceiling(tokens * 1.5), Status.jewel_rare);
    }

    [Fact]
    public void LotteryTicketsAreDrawnTheNextDay()
    {
        const int Tickets = 20;
        SignUp("Hana");
        Load("lotteryticketlistbin/lotteryticketlist.bytes", ed.SetLotteryTicketList);
        MustAnswer(nm.Date);
        MustAnswer(heard => nm.AddBox(new() { ["1"] = new() { type = (uint)GameConfig.PresentItemType.LotteryTicket, id = 1, num = Tickets } }, heard));
        MustAnswer(nm.BoxList);
        MustAnswer(heard => nm.BoxGet([.. ed.userInfo.boxListData.u_box.Values.Select(static present => present.box_no)], heard));
        MustAnswer(nm.Player);
        Assert.Equal((Tickets, ""), ((int)NetworkManager.getLotteryTicketCount.count, ed.GetLotteryWinMessage(false)));

        Clock.Ahead = TimeSpan.FromDays(1);
        MustAnswer(nm.Player); // as at a start
        MustAnswer(nm.Date);
        var wins = ed.getLotteryWinList;
        Assert.Equal((0, Tickets), ((int)NetworkManager.getLotteryTicketCount.count, wins.Sum(static win => win.num)));
        Assert.NotEqual("", ed.GetLotteryWinMessage(false));
        MustAnswer(nm.BoxList);
        Assert.Equal(Tickets, ed.userInfo.boxListData.u_box.Values.Count(static present => present.message_title.StartsWith("Lantern lottery")));
        MustAnswer(heard => nm.LotteryWinConfirm(ed.getLotteryId, heard));
        MustAnswer(nm.Player);
        Assert.Empty(ed.getLotteryWinList);
    }

    [Fact]
    public void AnnouncementsAppearWithinTwoWeeksAfterTheTutorial()
    {
        const int Rest = 14; // days without progress in the middle of the tutorial
        SignUp("Hana");
        MustAnswer(static heard => nm.ModTutorial((uint)GameConfig.TutorialProgress.Start, heard));
        var met = new Dictionary<string, int>();
        for (int day = -Rest; day <= 14; day++, Clock.Ahead += TimeSpan.FromDays(1))
        {
            if (day == 0) MustAnswer(static heard => nm.Tutorial((uint)GameConfig.TutorialProgress.Gasha, heard));
            SignIn();
            Note("a notice", ed.IsOpenImportantNotice());
            Note("words for her", nm.startUpData.u_notification.Count > 0);
            Note("news with a page", ed.GetAllNewsData((uint)TransitMode.Shop_LimitedCoinFirst).Count > 0);
            if (nm.startUpData.u_notification.Count > 0) MustAnswer(heard => nm.Notification([1], heard));

            void Note(string what, bool isThere)
            {
                if (isThere) met.TryAdd(what, day);
            }
        }
        Assert.Equal(3, met.Count);
        Assert.All(met.Values, static day => Assert.True(day > 0));
        Assert.Empty(nm.startUpData.u_notification);
    }

    [Fact]
    public void MissionsOpenOneAfterTheOther()
    {
        SignUp("Hana");
        int Try(uint mission) => Ask(heard => nm.StartSolo(mission, [], 0, 0, 0, 0, 0, 0, 0, heard));
        Assert.All(new uint[] { 100001, 100102, 100201, 300101, 900101, 7 }, mission => Assert.Equal(460, Try(mission)));
        Give(100101);
        Assert.Equal(200, Try(100102));
        Assert.Equal(460, Try(100103));
        Assert.Equal(200, Try(200202)); // events don't depend on each other
        MustAnswer(heard => nm.ModStamina(0, heard));
        Assert.Equal(409, Try(100101)); // the game loads the player again
        MustAnswer(heard => nm.Stamina(heard));
        Assert.Equal(ed.userInfo.GetStamina(), Status.stamina);
        Assert.Equal(450, Ask(heard => nm.Stamina(heard)));
    }

    private static void Give(uint mission, byte isWon = 1) =>
        MustAnswer(heard => nm.ModMission(new() { [$"{mission}"] = new() { mission_id = mission, clear_flag = isWon } }, heard));

    [Fact]
    public void ProgressSetByDevelopersCountsAsEarned()
    {
        const uint Hideout = 100203, StageOfHideout = 3001, AllOfHideout = 3004, Rank20 = 3003;
        SignUp("Hana");
        MustAnswer(static heard => nm.ModItem((uint)GameConfig.PresentItemType.BattleSkipBill, 3, heard));
        MustAnswer(static heard => nm.ModPlayerRank(20, heard));
        Give(Hideout);
        MustAnswer(nm.AchievementList);
        Assert.All(new[] { StageOfHideout, AllOfHideout, Rank20 }, static task => Assert.True(ed.IsClearAchievement(task, false), $"{task}"));
        Assert.Equal(ed.GetMissionInfo(Hideout).subMission.Count, ed.userInfo.playerData.u_mission_sub[$"{Hideout}"].Count);
        Assert.Equal(200, Ask(static heard => nm.Skip(Hideout, 1, 0, heard)));
        Give(Hideout, 0);
        Assert.Equal(409, Ask(static heard => nm.Skip(Hideout, 1, 0, heard)));
    }

    [Fact]
    public void SkippedBattlesCostAndPayLikePlayedOnes()
    {
        SignUp("Hana");
        var mission = ed.GetMissionInfo(FirstMission);
        ed.missionId = FirstMission;
        ed.userInfo.selectMissionData.mission_id = (int)FirstMission;
        MustAnswer(heard => nm.ModItem((uint)GameConfig.PresentItemType.BattleSkipBill, 3, heard));
        MustAnswer(heard => nm.ModStamina(99, heard));
        Assert.Equal(409, Ask(heard => nm.Skip(FirstMission, 2, 0, heard))); // the mission isn't cleared yet
        Begin();
        Assert.Equal(200, Win(ed.userInfo.hash));
        Assert.True(ed.IsValidBattleSkip());
        Assert.Equal(409, Ask(heard => nm.Skip(FirstMission, 4, 0, heard)));

        var (stamina, coins) = (Status.stamina, Status.coin);
        MustAnswer(heard => nm.Skip(FirstMission, 2, 1_000_000, heard));
        Assert.Equal((1u, stamina - 2 * (uint)mission.stamina, coins + 2 * (uint)mission.maxCoin), (Status.battle_skip_bill, Status.stamina, Status.coin));
        Assert.Equal([mission.maxCoin, mission.maxCoin], ed.battleSkipRewards.Take(2).Select(static run => run.coin));
    }

    [Fact]
    public void EndedTaskSendsItsRewardAndRestarts()
    {
        const string Task = "9002";
        const uint Mission = 200101;
        SignUp("Hana");
        MustAnswer(nm.Date);
        for (int day = 0; day < 14 && !IsOpen(); day++)
        {
            Clock.Ahead += TimeSpan.FromDays(1);
            SignIn();
            MustAnswer(nm.Date);
        }
        ed.missionId = Mission;
        for (int battle = 0; battle < 5; battle++)
        {
            MustAnswer(heard => nm.ModStamina(99, heard));
            MustAnswer(heard => nm.StartSolo(Mission, [], 0, 0, 0, 0, 0, 0, 0, heard));
            Assert.Equal(200, Win(ed.userInfo.hash));
        }
        MustAnswer(nm.AchievementList);
        var done = ed.achievementData.u_achievement[Task].Values.Single();
        Assert.Equal((1, $"{nm.startUpData.m_achievement_open.Values.Single(static open => $"{open.achievement_id}" == Task).ed_date:yyyy-MM-dd HH:mm:ss}"),
            (done.achieved_flag, done.expire_date));

        MustAnswer(heard => nm.ModStamina(99, heard));
        MustAnswer(heard => nm.StartSolo(Mission, [], 0, 0, 0, 0, 0, 0, 0, heard));
        Clock.Ahead += TimeSpan.FromDays(14);
        Assert.Equal(200, Win(ed.userInfo.hash));
        Assert.False(ed.limitedTavolenDropDatas.canOpen); // the event's tokens have expired, too
        MustAnswer(nm.Date);
        MustAnswer(nm.AchievementList);
        Assert.False(ed.achievementData.u_achievement.GetValueOrDefault(Task)?.Count > 0);
        MustAnswer(nm.BoxList);
        Assert.Contains(ed.userInfo.boxListData.u_box.Values, static present => present.ItemType == GameConfig.PresentItemType.Gem_Limited);

        static bool IsOpen() => nm.startUpData.m_achievement_open.Values.Any(static open => $"{open.achievement_id}" == Task
            && TimeUtility.IsOpenDateTime(open.op_date, open.ed_date));
    }

    [Theory]
    [InlineData("1.0.0", StatusCode.RequiredNewestVersion)]
    [InlineData("99.0.0", StatusCode.OK)] // the newer game itself reports that the server is older
    public void OutdatedGameIsAskedToUpdate(string version, StatusCode expected) =>
        Assert.Equal((int)expected, Send(new NetworkManager.StartUpRequestBodyData { app_version = version }, "hers").status_code);

    /// <summary>A reward that isn't collected on the home page is sent to the box the next day.</summary>
    [Fact]
    public void UncollectedTaskRewardIsSentToTheBoxOnce()
    {
        SignUp("Hana");
        MustAnswer(nm.Date);
        Begin();
        Assert.Equal(200, Win(ed.userInfo.hash));
        int before = CountJewels();
        for (int day = 0; day < 2; day++)
        {
            Clock.Ahead += TimeSpan.FromDays(1);
            SignIn();
            MustAnswer(nm.Date);
            MustAnswer(heard => nm.AchievementGet(new() { ["1001"] = new() { ["0000-00-00"] = new(1001, false) } }, heard));
            Assert.Equal(before + 1, CountJewels());
        }

        int CountJewels()
        {
            MustAnswer(nm.BoxList);
            return ed.userInfo.boxListData.u_box.Values.Count(static present => present.ItemType == GameConfig.PresentItemType.Jewel && present.message_title == "Task completed");
        }
    }

    [Fact]
    public void MissionsCanHaveADailyLimitOrNeedEventTokens()
    {
        const uint Limited = 200302, Giving = 200101, Gated = 200103;
        SignUp("Hana");
        int Play(uint mission)
        {
            MustAnswer(heard => nm.ModStamina(99, heard));
            ed.missionId = mission;
            int status = Ask(heard => nm.StartSolo(mission, [], 0, 0, 0, 0, 0, 0, 0, heard));
            return status == 200 ? Win(ed.userInfo.hash) : status;
        }

        Assert.Equal(200, Play(Limited));
        Assert.Equal((0, false), (ed.GetLimitedMission(Limited).count, ed.GetLimitedMission(Limited).CanChallenge()));
        Assert.Equal(491, Play(Limited));
        Clock.Ahead = TimeSpan.FromDays(1);
        MustAnswer(nm.Date);
        Assert.Equal(1, ed.GetLimitedMission(Limited).count);
        MustAnswer(static heard => nm.ModItem((uint)GameConfig.PresentItemType.BattleSkipBill, 1, heard));
        MustAnswer(static heard => nm.Skip(Limited, 1, 0, heard));
        Assert.Equal((0, 491), (ed.GetLimitedMission(Limited).count, Play(Limited)));

        Clock.Ahead += Clock.Now.Date.AddDays(2).AddMinutes(-1) - Clock.Now;
        MustAnswer(heard => nm.StartSolo(Limited, [], 0, 0, 0, 0, 0, 0, 0, heard));
        Clock.Ahead += TimeSpan.FromMinutes(2);
        Assert.Equal((200, 1), (Win(ed.userInfo.hash), ed.GetLimitedMission(Limited).count)); // the mission counts for the day on which it was started
        Assert.Equal((200, 491), (Play(Limited), Play(Limited)));

        Assert.Equal(460, Play(Gated));
        Assert.Equal((200, 200, 200), (Play(Giving), Play(Giving), Play(Giving)));
        Assert.Equal(3u, ed.getPlayerGemLimitedTotalCount(nm.GetStageLimitedGemId(2001)));
        Assert.Equal(200, Play(Gated));
        Assert.Empty(errors);
    }

    [Fact]
    public void RewardsStayInTheBoxUntilThePlayerHasRoom()
    {
        SignUp("Hana");
        MustAnswer(nm.AchievementList);
        Begin();
        Assert.Equal(200, Win(ed.userInfo.hash));
        Assert.True(ed.IsCompleteAchievement(new(1001, false))); // the home page offers the reward at once
        MustAnswer(nm.AchievementList);
        uint jewels = Status.stone_free, goals = nm.box_count;
        var wanted = new OrderedDictionary<string, OrderedDictionary<string, AchievementKeyData>> { ["1001"] = new() { ["0000-00-00"] = new(1001, false), } };
        MustAnswer(heard => nm.AchievementGet(wanted, heard));
        MustAnswer(heard => nm.AchievementGet(wanted, heard));
        Assert.Equal(goals + 1, nm.box_count);

        MustAnswer(heard => nm.AddBox(new() { ["1"] = new() { type = (uint)GameConfig.PresentItemType.FriendPoint, num = 99_999 },
            ["2"] = new() { type = (uint)GameConfig.PresentItemType.Coin, num = 99_999_999 } }, heard));
        MustAnswer(nm.BoxList);
        var presents = ed.userInfo.boxListData.u_box.Values.Select(static present => present.box_no).Order().TakeLast(3).ToList();
        MustAnswer(heard => nm.BoxGet(presents, heard));
        Assert.Equal((jewels + 2, goals + 2), (Status.stone_free, (uint)ed.userInfo.boxListData.u_box.Count)); // the friend points and coins don't fit
        Assert.Empty(errors);
    }

    [Fact]
    public void HelpersCanBecomeFriends()
    {
        SignUp("Hana");
        MustAnswer(nm.SupportList);
        ulong helper = nm.supportListData.support_list.Values.First().player_id;
        MustAnswer(heard => nm.Request(helper, heard));
        Assert.Equal(481, Ask(heard => nm.Request(helper, heard))); // the first request isn't answered yet
        Assert.Equal(480, Ask(heard => nm.Request(12345, heard)));
        Begin();
        Assert.Equal(200, Win(ed.userInfo.hash));
        Assert.Equal(486, Ask(heard => nm.Request(helper, heard)));
        MustAnswer(nm.AcceptList);
        ulong asking = nm.acceptListData.accept_list.Values.Single(other => other.player_id != helper).player_id;
        MustAnswer(heard => nm.Request(asking, heard)); // a request to a player who has sent one accepts it
        MustAnswer(nm.FriendList);
        MustAnswer(nm.RequestList);
        Assert.True(ed.GetFriendData(helper).IsFriend() && ed.GetFriendData(asking).IsFriend());
        Assert.Empty(nm.requestListData.request_list);
    }

    /// <summary>Tests the computer's helpers, which every player is offered.</summary>
    [Theory]
    [InlineData(1, 6, 22)]
    [InlineData(18, 35, 60)]
    [InlineData(46, 75, 95)]
    [InlineData(100, 99, 99)]
    public void HelpersGrowWithThePlayersRank(int rank, int weakest, int strongest)
    {
        SignUp("Hana");
        MustAnswer(heard => nm.ModPlayerRank((uint)rank, heard));
        MustAnswer(nm.SupportList);
        var helpers = nm.supportListData.support_list.Values;
        Assert.All(helpers, helper => Assert.InRange((int)helper.chara_level, weakest, strongest));
        Assert.All(helpers, static helper => Assert.InRange(helper.chara_level, 1u, ed.GetUnit(helper.chara_id, GameConfig.BattleMode.Normal).GetMaxLevel(helper)));
    }

    [Fact]
    public void PlayersBecomeFriendsWhenBothAgree()
    {
        SignUp("Hana");
        ulong hana = ed.userInfo.authData.player_id;
        Send(new NetworkManager.RegistRequestBodyData { player_name = "Taro" }, "another device");
        var taro = Send(new NetworkManager.AuthRequestBodyData(), "another device");
        MustAnswer(heard => nm.Request(taro.player_id, heard));
        Assert.Equal(481, Ask(heard => nm.Request(taro.player_id, heard)));
        var asking = Send(new NetworkManager.AcceptListRequestBodyData { language = "ja" }, "another device", taro.ssid).accept_list.Values;
        Assert.Equal(["ナギ", "Hana"], asking.Select(static player => player.player_name));
        Assert.InRange(asking.First().last_access_date, Clock.Now.AddMinutes(-1), Clock.Now); // the computer player has just sent the request
        MustAnswer(heard => nm.Search(Send(new NetworkManager.DetailRequestBodyData { player_id_list = [taro.player_id] }, "another device",
            taro.ssid).player_detail_list.Values.Single().public_id, heard));
        Assert.Equal(("Taro", (uint)FriendStatus.Accept_Friend), (ed.searchFriend.player_name, ed.searchFriend.friend_status));
        Assert.Equal((int)StatusCode.FullPartnerFriendList, AcceptHana(room: 0));
        Assert.Equal(200, AcceptHana(room: 30));
        Assert.Equal(486, Ask(heard => nm.Cancel((ushort)GameConfig.FriendListRequestCancelType.One, [taro.player_id], heard))); // already accepted
        MustAnswer(nm.FriendList);
        MustAnswer(nm.RequestList);
        Assert.True(ed.GetFriendData(taro.player_id).IsFriend());
        Assert.Empty(nm.requestListData.request_list);
        Assert.InRange(ed.GetFriendData(taro.player_id).last_access_date, Clock.Now.AddMinutes(-1), Clock.Now);

        var aki = Join("Aki", "her device");
        MustAnswer(heard => nm.Request(aki.player_id, heard));
        Send(new NetworkManager.DenyRequestBodyData { deny_player_id_list = [hana] }, "", aki.ssid);
        Assert.Equal((int)StatusCode.NoDataPlayerId, Ask(heard => nm.Cancel((ushort)GameConfig.FriendListRequestCancelType.One, [aki.player_id], heard)));
        MustAnswer(heard => nm.Request(aki.player_id, heard));
        Send(new NetworkManager.RequestRequestBodyData { partner_player_id = hana }, "", aki.ssid); // a request to a player who has sent one accepts it
        MustAnswer(nm.FriendList);
        Assert.True(ed.GetFriendData(aki.player_id).IsFriend());
        Assert.Contains(Send(new NetworkManager.AchievementListRequestBodyData(), "",
            aki.ssid).u_achievement.Values.SelectMany(static days => days.Values), static task => task.achieved_flag != 0);

        for (int lent = 0; lent < 2; lent++)
        {
            Begin(taro.player_id);
            Assert.Equal(200, Win(ed.userInfo.hash));
        }
        var letters = Send(new NetworkManager.MailListRequestBodyData(), "another device", taro.ssid).u_mail.Values;
        Assert.Equal(ed.GetLanguageData("mail_thanks"), ed.ConvertMailMessage(letters.Single(letter => letter.partner_player_id == hana).message));

        MustAnswer(heard => nm.FriendFavorite((ushort)GameConfig.FriendListFavoriteType.On, aki.player_id, heard));
        Send(new NetworkManager.DeleteRequestBodyData { partner_player_id = hana }, "", aki.ssid);
        MustAnswer(nm.SupportList);
        var parted = nm.supportListData.support_list[$"{aki.player_id}"];
        Assert.Equal((false, 0), (parted.IsFriend(), parted.favorite_flag));

        int AcceptHana(uint room)
        {
            using (var change = server.store.Begin())
            {
                var player = server.store.Find(hana);
                player.status.friend_list_max = room;
                server.store.Save([player], "", "", 0, "");
                change.Commit();
            }
            return Send(new NetworkManager.AcceptRequestBodyData { partner_player_id = hana }, "another device", taro.ssid, 10 + (int)room).status_code;
        }
    }

    [Fact]
    public void RepeatedRequestIsAnsweredAgainButExecutedOnce()
    {
        SignUp("Hana");
        Begin();
        uint jewels = Status.stone_free;
        var (device, session) = (NetworkManager.consumekey, ed.getSSId);
        var again = new NetworkManager.ContinueRequestBodyData { hash = ed.userInfo.hash };
        Assert.Equal(jewels - 1, Send(again, device, session, 7).u_status.stone_free);
        server.Dispose();
        Start();
        MustAnswer(nm.Player); // signs in again
        Assert.Equal(jewels - 1, Send(again, device, ed.getSSId, 7).u_status.stone_free);
        Assert.Equal(jewels - 2, Send(again, device, ed.getSSId, 8).u_status.stone_free);
        Assert.Equal(435, Send(again, device, "no session", 9).status_code);
    }

    [Fact]
    public void EditorRequestsWorkOnlyIfTheServerAllowsThem()
    {
        SignUp("Hana");
        MustAnswer(heard => nm.ModPlayerRank(20, heard));
        Assert.Equal(20u, ed.getPlayerRank);
        server.Dispose();
        server = LocalServer.Start(folder);
        nm.kvqURL = server.address;
        Assert.Equal(999, Ask(heard => nm.ModPlayerRank(30, heard)));
        MustAnswer(nm.Player);
        Assert.Equal(20u, ed.getPlayerRank);
    }
}
