using System.Runtime.CompilerServices;

namespace Tests.Masters;

public class PlayerTests : WorldTest
{
    private static string Key(string name, int slot) => UserInfo.ConvertSh256Hex(name, slot);

    [Fact]
    public void PlayerRecordIsKeptBetweenRuns()
    {
        var player = ExternalData.instance.userInfo;
        Assert.Equal((3, uint.MaxValue, true), (player.towerTeams.Count, player.opponentPlayerData.cycleId, player.isDownload1st));
        player.playerData.player_name = "鹿";
        player.selectMissionData.mission_id = 7;
        player.SavePvPRanking(9);
        player.Save();
        Assert.DoesNotContain("鹿", Preferences.GetText(Key("UserInfo", 0)));

        World.Clear();
        var again = ExternalData.instance.userInfo;
        Assert.Equal(("鹿", 7, 0), (again.playerData.player_name, again.selectMissionData.mission_id, again.pvpRanking));
        Assert.Equal("", UserInfo.Load(1).playerData.player_name ?? "");
    }

    /// <summary>Otherwise players wouldn't be told why their points and title are gone after the end of a month.</summary>
    [Fact]
    public void OldRecordCountsItsPointsAndTitleAsSeen()
    {
        var player = ExternalData.instance.userInfo;
        (player.playerData.u_pvp, player.playerData.rtpvp2_title_id) = (new() { ["2"] = new() { pvp_point = 300 } }, 13);
        player.Save();
        player = UserInfo.Load(0);
        Assert.Equal((300, 13u), (player.readArenaPoints, player.readLeagueTitle));
    }

    [Fact]
    public void DamagedRecordIsKeptAsideAndAffectsNoOther()
    {
        new UserInfo { birthDay = "2001/02/03" }.Save(0);
        Preferences.Set(Key("UserInfo", 1), "torn");
        Assert.Null(UserInfo.Load(1).birthDay);
        Assert.Equal("2001/02/03", UserInfo.Load(0).birthDay);
        Assert.Equal("torn", Preferences.GetText(Key("UserInfo.damaged", 1)));
        Assert.Contains("slot 1", Assert.Single(errors));
    }

    [Fact]
    public void NewPlayerKeepsTheSettingsOfTheDevice()
    {
        var player = UserInfo.Load(0);
        var key = player.consumekey;
        Assert.Matches("^[0-9A-F]{8}(-[0-9A-F]{4}){3}-[0-9A-F]{12}$", key);
        (player.language, player.region_code, player.ruleDataUpdate, player.bgm, player.hash) = (2, 1, 5, 0.5f, "battle");
        player.newCharas.Add(3);
        player.Reset();

        var next = UserInfo.Load(0);
        Assert.Equal((2, 1, 5, 1f, ""), (next.language, next.region_code, next.ruleDataUpdate, next.bgm, next.hash));
        Assert.Empty(next.newCharas);
        Assert.Equal(key, next.consumekey);
    }

    [Fact]
    public void EachServerHasItsOwnPlayerRecord()
    {
        Folders.data = Directory.CreateTempSubdirectory("home").FullName;
        Directory.CreateDirectory(Folders.players); // the player has already played there
        var home = UserInfo.Load(0);
        (home.playerData.player_name, home.language) = ("Hana", 2);
        home.Save();
        var guest = UserInfo.LoadFor("http://localhost:8730/");
        Assert.Equal(("", 2), (guest.playerData.player_name ?? "", guest.language));
        guest.playerData.player_name = "Taro";
        guest.Save();
        Assert.Equal("Hana", UserInfo.LoadFor("").playerData.player_name);
        Assert.Equal("Taro", UserInfo.LoadFor("http://localhost:8730/").playerData.player_name);
    }

    [Fact]
    public void NewThingsAreMarkedOnce()
    {
        var player = UserInfo.Load(0);
        player.AddNewBeginner([1999, 2000, 1999]);
        player.SetSupportCharas([new(5u), null, new(7u), new(5u)]);
        player.playerData.u_chara_book = new() { ["7"] = new(7, 1) };
        player.AddCharaBookData(player.supportCharas, 0);
        Assert.Equal([1999u], UserInfo.Load(0).newBeginners);
        Assert.Equal([5u, 7], player.supportCharas);
        Assert.Equal((1, true, false), (player.playerData.u_chara_book["7"].get_flag, player.IsNewAlbum(5), player.IsNewAlbum(7)));

        player.AddNewMission(4);
        Assert.True(player.IsNewMission(4));
        player.playerData.u_mission = new() { ["4"] = new() };
        Assert.False(player.IsNewMission(4));
        Assert.Equal([false, true], new[] { player.OpenApplicationReview(), player.OpenApplicationReview() });
    }

    [Fact]
    public void NotesOfABattleSurviveARestart()
    {
        var player = UserInfo.Load(0);
        player.GetTowerTavolenPoint(3, 12);
        player.GetTowerTavolenPoint(3, 7);
        player.GetTowerTavolenPoint(3, 12);
        player.SetUnlockMissionCount(4u, 2u, 5);
        player.playerLucks = new() { ["1"] = 10, ["2"] = 11 };
        player.hash = "battle";
        player.ClearMissionHash(true);
        player = UserInfo.Load(0);
        Assert.Equal(("12,7", true, false), (player.isGetTowerTavolenPoint["3"], player.IsGetTowerTavolenPoint(3, 7), player.IsGetTowerTavolenPoint(3, 1)));
        Assert.Equal((3, 71, ""), (player.GetUnlockMissionCount(4u, 2u, 8), player.getCurrentTeamLuckDropRate, player.hash));
        player.DecideCurrentTeamLuckDropRate([2]);
        Assert.Equal(34, player.getCurrentTeamLuckDropRate);
    }

    /// <summary>Otherwise windows would open again at each start. Each line restarts the game, which may end before anything else is saved.</summary>
    [Fact]
    public void NextRunRemembersWhatThePlayerHasSeenAndChosen()
    {
        var now = new DateTime(2026, 5, 5, 12, 0, 0);
        TimeUtility.SetServerTime(now);

        // windows that open once, or once a day
        Keeps(player => player.IsFirstNewsOfDay());
        Keeps(player => player.GetPlayNewsCount(5), player => player.SetPlayNewsNo(5));
        Keeps(player => player.GetPlayDescriptionCount(5), player => player.SetPlayDescriptionNo(5));
        Keeps(player => player.UpdatePlayDescriptionDate(5, 1, 0, true));
        Keeps(_ => store.IsSawBeginnerPanelMission, _ => store.SetSawBeginnerPanelMission());
        Keeps(_ => store.IsSawCanChallengeLeagueDialog, _ => store.SetSawCanChallengeLeagueDialog());
        Keeps(player => player.IsSawAchievementOpenRank(2), player => player.AddSawAchievementOpenRank(2));
        Keeps(_ => store.CheckCloseToExpireAlertDate(5, now), _ => store.ResetCloseToExpireGemLimitedAlertDate(5));
        Keeps(_ => store.CheckCloseToExpireAlertDate_GashaTicket(5, now), _ => store.ResetCloseToExpireGashaTicketAlertDate(5));
        Keeps(player => player.GetGashaEndTokkouNotice("5", default), player => player.SetGashaEndTokkouNotice("5", now));
        Keeps(player => player.isTowerFirstTime, player => player.OpenedTowerFirstTimeWarning());
        Keeps(player => player.IsChangeFrameInfo(new() { frame_id = 5 }), player => player.UpdateLeagueFrameId(new() { frame_id = 5 }));
        Keeps(_ => store.IsPlayPhantomCutIn(new() { phantom_id = 5 }));
        Keeps(_ => store.IsSawPhantomInfoDialog(2));
        Keeps(player => player.isPlayedEventDemo(1, 2), _ => store.EventDemoOnFinish(1, 2));
        Keeps(player => player.hardMissionState, player => player.SetHardMissionState(UserInfo.HardMissionState.IsOpen));
        Keeps(player => player.gaidenMissionState, player => player.SetGaidenMissionState(UserInfo.HardMissionState.IsOpen));
        Keeps(player => player.OpenApplicationReview());
        Keeps(player => player.isAgreeEula(5), player => player.SetRuleData(5));
        Keeps(_ => store.getPlayerAge, _ => store.SaveAgeConfirm(new(2001, 2, 3)));
        Keeps(_ =>
        {
            store.SetGDPRDataList(new() { list = new() { ["2"] = new() { id = 2, up_date = now }, ["3"] = new() { id = 3, up_date = now } } });
            return store.GetGDPRTrackingNum();
        }, _ => store.SetGDPRAgreement());

        // tasks, letters and new things
        Keeps(player => player.IsSawAchievements(5), player => player.AddSawAchievements(5));
        Keeps(player => player.IsSawDailyAchievements("2026/5/5", 5), player => player.AddSawDailyAchievementList("2026/5/5", 5));
        Keeps(player => player.readedMails.Count, _ => store.SetMailReaded(5));
        Keeps(_ => store.getNewCharaCount, player => player.SetItemSaveInfoData(new() { u_chara = new() { ["5"] = new(5u) } }));
        Keeps(player => (player.IsNewFriend(5), player.IsSawJewelShopItems(5), player.IsSawJewelLimitedShopItems(5)), player =>
        {
            player.AddNewFriend(5);
            player.AddSawJewelShopItems(5);
            player.AddSawJewelLimitedShopItems(5);
            player.Save();
        });

        // a league battle that hasn't been reported yet
        Keeps(_ => store.opponentPlayerData.opponentId, _ => store.opponentPlayerData = new(7) { opponentId = 5 });
        Keeps(player => (store.isLeagueResultData, player.isMatchingHash), _ => store.SetLeagueResultData(1, 0, 5, 3));

        // settings
        Keeps(player => (player.bgm, player.se, player.voice, player.isPush, player.isLocalPush, player.isStoryPlay), player =>
        {
            (player.bgm, player.se, player.voice, player.isPush, player.isLocalPush, player.isStoryPlay) = (0.1f, 0.2f, 0.3f, false, false, false);
            player.Save();
        });
        Keeps(player => (player.language, player.country_code, player.is_select_country), player =>
        {
            (player.language, player.country_code, player.is_select_country) = (2, "FR", true);
            player.Save();
        });
        Keeps(player => player.sfStates.GetValueOrDefault("Unit_5")?.sortType, player =>
        {
            player.sfStates["Unit_5"] = new() { sortType = 3 };
            player.Save();
        });
    }

    private static ExternalData store => ExternalData.instance;

    /// <summary>Otherwise, the record would be saved with the next change, even if nothing saves that.</summary>
    private static void SaveEarlierChanges() => Preferences.GetText(Key("UserInfo", 0));

    /// <summary>Checks that something changes an answer of the game, and that the next run gives the new answer, too.</summary>
    /// <param name="act">Null if the question itself changes the answer.</param>
    private static void Keeps<T>(Func<UserInfo, T> ask, Action<UserInfo> act = null, [CallerArgumentExpression(nameof(ask))] string what = "")
    {
        SaveEarlierChanges();
        T before = ask(store.userInfo);
        if (act != null) SaveEarlierChanges(); // the question may have changed something, too
        act?.Invoke(store.userInfo);
        T after = ask(store.userInfo);
        World.Clear();
        Assert.True(!Equals(before, after) && Equals(after, ask(store.userInfo)), what);
    }

    [Fact]
    public void FirstDatesAndRanksAreRemembered()
    {
        var player = UserInfo.Load(0);
        DateTime first = new(2026, 1, 2), later = new(2026, 3, 4);
        Assert.Equal([first, first], new[] { first, later }.Select(date => player.GetAlertGashaTicketDate(5, date)));
        player.AddSawAchievementOpenRank(2);
        Assert.Equal([false, true], new[] { 2, 3 }.Select(player.IsSawAchievementOpenRank));
        player.playerData.u_status = new() { player_rank = 7 };
        SaveEarlierChanges();
        Assert.Equal(7u, player.GetStartAchievementRank(1));
        player = UserInfo.Load(0);
        player.playerData.u_status.player_rank = 9;
        Assert.Equal(7u, player.GetStartAchievementRank(1));
        player.SetHardMissionState(UserInfo.HardMissionState.IsOpen);
        player.SetHardMissionState(UserInfo.HardMissionState.OpenNow);
        Assert.Equal(UserInfo.HardMissionState.IsOpen, player.hardMissionState);
    }

    [Fact]
    public void SameDayOfTheNextMonthIsANewDay()
    {
        var player = UserInfo.Load(0);
        Assert.False(player.IsNextDay());
        TimeUtility.SetServerTime(new(2026, 5, 5));
        player.SetLastAccessDay();
        Assert.False(player.IsNextDay());
        TimeUtility.SetServerTime(new(2026, 6, 5));
        Assert.True(player.IsNextDay());
    }

    [Fact]
    public void DeletedAccountLosesAllItsSettings()
    {
        var player = UserInfo.Load(0);
        (player.language, player.birthDay, player.hash) = (0, "2001/02/03", "battle");
        Assert.NotEmpty(player.consumekey);
        player.ResetAccountData();
        Assert.Equal((1, null, "", ""), (player.language, player.birthDay, player.hash, player.ckey));
        Assert.Equal("", UserInfo.LoadSystemData(0).ckey);
    }
}
