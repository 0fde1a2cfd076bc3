using Net;
using static GameConfig;

namespace Tests.Data;

public sealed class ModelTests : WorldTest
{
    private static readonly DateTime Noon = new(2026, 5, 6, 12, 30, 0); // a Wednesday

    private static ExternalData store => ExternalData.instance;

    public ModelTests()
    {
        ResourceManager.instance.getLanguageString = new();
        NetworkManager.instance.startUpData = new();
        TimeUtility.SetServerTime(Noon);
    }

    [Fact]
    public void MissingPlayerDataReturnsTheValuesOfANewPlayer()
    {
        (store.userInfo.playerData, store.userInfo.dateData) = (null, null);
        NetworkManager.instance.startUpData = null;
        Assert.Equal((1u, 0u, "", 1u, 1u, true, 0), (store.getPlayerRank, store.getStamina, store.getPlayerName, store.getCharaListMax,
            store.getPlayerContinuityLogin, store.isFinishedTutorial, store.getPlayerNextTutorialProgress));
        Assert.Equal((20u, 20u, 20000u, 999u), (store.getCharaListLimit, store.getFriendListAddLimit, store.getFriendPointLimit, store.getGashaTicketLimit));
        Assert.Equal((null, 0, 0ul, 1), (store.getCurrentTeamName, store.getCurrentTeamCharaNos.Count, store.helperCharaNo, store.getCurrentMissionTeamNo));
        Assert.Equal((false, 0, 0), (store.IsOpenStage(1001), store.getSelectMissionStamina, store.userInfo.UpdateStamina(0)));
    }

    [Fact]
    public void FreeAndPaidJewelsShareOneLimit()
    {
        store.userInfo.playerData = new() { u_status = new() { stone_free = 60_000_000, stone_purchase = 60_000_000 } };
        Assert.Equal((60_000_000u, 99_999_999u, 120_000_000u),
            (store.getPlayerFreeJewel, store.getPlayerJewel, store.getPlayerConsumePointUnlimit(PresentItemType.Jewel, 0)));
        store.userInfo.playerData.u_status.stone_free = uint.MaxValue;
        Assert.Equal(99_999_999u, store.getPlayerJewel);
    }

    [Theory]
    [InlineData("20000229", true)]
    [InlineData("20010229", false)]
    [InlineData("2001022", false)]
    [InlineData("20010431", false)]
    [InlineData("19260506", true)]
    [InlineData("19260505", false)]
    [InlineData("20260507", false)]
    [InlineData("abcdefgh", false)]
    public void BirthdayMustBeThatOfALivingPerson(string text, bool isGood) => Assert.Equal(isGood, store.checkBirthday(text));

    [Fact]
    public void AgeChangesOnTheBirthday()
    {
        store.SaveAgeConfirm(new(2004, 2, 29));
        TimeUtility.SetServerTime(new(2024, 2, 28));
        Assert.Equal(19, store.getPlayerAge);
        TimeUtility.SetServerTime(new(2024, 3, 1));
        Assert.Equal(20, store.getPlayerAge);
    }

    // ---- teams --------------------------------------------------------------------------------------------------

    [Fact]
    public void FirstMarkedTeamIsTheCurrentOne()
    {
        store.userInfo.playerData = Player();
        Assert.Equal(("2", 2), (store.getCurrentTeamName, store.getCurrentMissionTeamNo));
        Assert.Equal([1ul, 2, 0, 3, 0, 4], store.getCurrentTeamCharaNos);
        Assert.Equal([1, 2, 0, 0], new ulong[] { 1, 2, 4, 9 }.Select(store.GetCharaNoLocationId));
        Assert.Equal(1ul, store.helperCharaNo);

        store.CacheCharaTeamMissionData();
        store.selectCharaList = [new(2, 2), new(4, 5)];
        store.ChangeMissionTeamLocation();
        Assert.Equal([1ul, 4, 0, 3, 0, 2], store.getCurrentTeamCharaNos);
        Assert.True(store.ModifiedCharaTeamMissionData());

        store.SetCurrentMissionTeam(7);
        Assert.Equal("3", store.getCurrentTeamName);
        Assert.True(store.isMemberChange);
    }

    // ---- available stages and missions --------------------------------------------------------------------------

    [Fact]
    public void ClearedMissionOpensTheNextOne()
    {
        store.userInfo.playerData = new() { u_mission = new(), u_mission_sub = new() };
        store.stageInfo.stages = Enumerable.Range(0, 9).Select(_ => new StageList()).ToList();
        store.stageInfo.stages[0].stageList = [Stage(1, 11, 12), Stage(2, 21)];
        store.stageInfo.stages[1].stageList = [Stage(5, 51, 52)];
        store.stageInfo.stages[2].stageList = [Stage(3, 31)];
        store.missionInfoList = new() { [51] = new() { onlyOnce = true } };
        store.ApplyAllStageData();
        Assert.Equal([(1, false)], store.progressStoryStages.Select(stage => (stage.Key, stage.Value)));
        Assert.Equal([11], store.GetMissionList(StageCategory.Story, 1).Keys);
        Assert.True(store.IsNewStage(StageCategory.Story, 1));

        store.userInfo.selectMissionData.subMisisons = [new() { id = 7, clear = true }, new() { id = 8 }];
        foreach (uint mission in (uint[])[11, 12, 51]) store.UpdateMissionProgress(mission, 1, []);
        store.ApplyAllStageData();
        Assert.Equal([1, 2], store.progressStoryMissions.Keys);
        Assert.Equal([52], store.GetMissionList(StageCategory.Event, 5).Keys);
        Assert.True(store.IsReleaseStoryHard(3));
        Assert.Equal(UserInfo.HardMissionState.OpenNow, store.userInfo.hardMissionState);
        Assert.Equal([7u], store.GetSubMissionClearData(11));
        Assert.True(store.IsSubMissionClear(11, 7));

        static StageData Stage(int id, params uint[] missions) => new() { id = id, missionList = [.. missions] };
    }

    [Theory]
    [InlineData("1111111", "000000000000110000000000", 15, "05-07 12:00")] // two hours at noon
    [InlineData("0000001", "", 12, "05-09 00:00")]                          // Saturdays
    [InlineData("0000001", "000000000000110000000000", 12, "05-09 12:00")]
    [InlineData("0001000", "000000000000110000000000", 15, "05-13 12:00")] // today, but its hours are over
    [InlineData("1111111", "000000000000000000000000", 12, "12-31 00:00")]
    [InlineData("0000000", "", 12, "12-31 00:00")]
    public void NextOpeningOfAStageIsFound(string weeks, string hours, int hour, string expected)
    {
        var open = new StageOpenData { weeks = weeks, hours = hours, op_date = Noon.AddMonths(-1), ed_date = Noon.AddYears(900) };
        Assert.Equal(expected, store.GetAgainDate(open, Noon.Date.AddHours(hour)).ToString("MM-dd HH:mm"));
    }

    [Fact]
    public void StageIsOpenForItsGroupDuringItsHours()
    {
        store.userInfo.playerData = new() { group_id = 2 };
        var openings = NetworkManager.instance.startUpData.m_mission_stage_open;
        openings["1"] = Open("111111111111000000000000");
        Assert.False(store.IsOpenStage(9));
        openings["2"] = Open("000000000000100000000000");
        Assert.Equal((true, 13), (store.IsOpenStage(9), store.GetRemainGuerrilla(openings["2"], Noon).Hour));
        store.userInfo.playerData.group_id = 1;
        Assert.False(store.IsOpenStage(9));

        static StageOpenData Open(string hours) =>
            new() { mission_stage_id = 9, weeks = "1111111", hours = hours, group_ids = "01", op_date = Noon.AddDays(-1), ed_date = Noon.AddDays(1) };
    }

    // ---- growth -------------------------------------------------------------------------------------------------

    [Fact]
    public void TrainingAtLevelThirtyWithThreeMaterialsCosts9000()
    {
        store.userInfo.playerData = new() { u_chara = new() { ["1"] = new(10u) { chara_no = 1, chara_level = 30 },
            ["2"] = new(11u) { chara_no = 2, chara_level = 5 } } };
        store.units = new() { [10] = new() { id = 10, attr = 1 }, [11] = new() { id = 11, attr = 1, mixExp = 500 },
            [20] = new() { id = 20, type3 = 90, attr = 1, mixExp = 500 } };
        store.SetSelectCharaData(1ul);
        store.AddSelectCharaData(11, 0, 2, 0);
        store.AddSelectCharaData(11, 0, 2, 0);
        store.AddSelectCharaData(20, 90, 0, 0);
        store.AddSelectCharaData(20, 90, 0, 0);
        Assert.Equal((3u, 9000u, 3000u), (store.GetSelectCharaCount(), store.getMixCost, store.getMixAddExp));
        store.SetGrowthCampaignListData(new() { ["1"] = new() { camp_growth_id = 1, camp_growth_type = 2, correction = 500, op_date = Noon,
            ed_date = Noon.AddDays(1) } });
        Assert.Equal(4500u, store.getMixCost);
    }

    [Fact]
    public void UnitsAreSelectedOneByOneAndMaterialsByTheirNumber()
    {
        store.userInfo.playerData = Player();
        store.units = new() { [1] = new() { id = 1, rare = 5, cost = 7 }, [2] = new() { id = 2, cost = 3 }, [20] = new() { id = 20, type3 = 90 } };
        foreach (ulong no in (ulong[])[1, 2, 2]) store.AddSelectCharaData((uint)no, 0, no, 0);
        for (int i = 0; i < 3; i++) store.AddSelectCharaData(20, 90, 0, 0);
        Assert.Equal((5u, 2, 10, 3u), (store.GetSelectCharaCount(), store.GetActiveCharaCount(), store.getSelectCharaCost, store.GetSelectMaterialNum(20)));
        Assert.Equal([1ul], store.GetSelectRareCharas(4));
        store.SubSelectCharaData(20, 0);
        store.RemoveSelectChara(0, 1);
        Assert.Equal([(2u, 1u), (20u, 2u)], store.selectCharaList.Select(entry => (entry.chara_id, entry.num)));
        store.RemoveSelectChara(20, 0);
        Assert.Equal((false, true, 1), (store.IsExistSelectChara(20, 0), store.IsExistSelectChara(2ul), store.GetSelectCharaIndex(9)));
    }

    [Fact]
    public void MaterialsAreTakenFromTheStock()
    {
        store.userInfo.playerData = new() { u_chara_material = new() { ["20"] = new(20, 1) } };
        store.units = new()
        {
            [10] = new() { id = 10, rare = 4, evoId = 11, sozaiId0 = 20, sozaiId1 = 20, sozaiId2 = 21, sozaiId3 = 10, paramDatas = [new() { endLevel = 50 }] },
            [20] = new() { id = 20, type3 = 91, rare = 3 }, [21] = new() { id = 21, type3 = 91, rare = 5 },
        };
        Assert.Equal([("20", 2u)], store.GetEvolveRecipeMaterials(10, EvolveType.Evolve).Select(material => (material.Key, material.Value.num)));
        Assert.Empty(store.GetEvolveRareMaterialCharas(10, EvolveType.Evolve, 4));
        store.SetSelectCharaData(10u);
        Assert.Equal((20000u, 0u), (store.getEvolveCost(EvolveType.Evolve), store.getEvolveCost(EvolveType.Exlimit)));
        store.SetAfterAwakeCharaData(11u);
        store.RestoreAfterAwakeCharaData();
        Assert.Equal((10u, false), (store.selectCharaData.chara_id, store.validbeforeAwakeCharaData));
    }

    [Fact]
    public void TheFirstCampaignOfAKindCounts()
    {
        DateTime end = Noon.AddDays(1);
        store.stageInfo.stages = [new() { stageList = [new() { id = 3, subCategory = 6 }] }];
        store.SetMissionCampaignListSubcategoryData(new() { ["1"] = new() { camp_mission_subcategory_id = 1, camp_mission_type = 3,
            correction = 3000, subcategory_list = "6", op_date = Noon, ed_date = end } });
        store.SetMissionCampaignListData(new()
        {
            ["1"] = new() { camp_mission_id = 1, camp_mission_type = 3, correction = 1500, mission_stage_id_list = "2,3", op_date = Noon, ed_date = end },
            ["2"] = new() { camp_mission_id = 2, camp_mission_type = 1, correction = 900, mission_stage_id_list = "3", op_date = Noon, ed_date = end },
            ["3"] = new() { camp_mission_id = 3, camp_mission_type = 5, correction = 900, mission_stage_id_list = "3", op_date = end, ed_date = end },
        });
        Assert.Equal([(MissionCampaignType.ExpCampaign, 1.5f), (MissionCampaignType.StaminaHalfCampaign, 0.5f)],
            store.GetMissionCampaigns(3).Select(campaign => (campaign.Key, campaign.Value)));
        store.missionInfoList = new() { [31] = new() { stamina = 15 } };
        (store.userInfo.selectMissionData.stage_id, store.userInfo.selectMissionData.mission_id) = (3, 31);
        Assert.Equal((7, 1f), (store.getSelectMissionStamina, store.GetMissionFPCampaignValue(3)));
        Assert.Equal(["[9DCCE0]7[-]", " 15"], ((int[])[3, 4]).Select(stage => MissionListItem.StaminaText(store.missionInfoList[31], stage)));
    }

    // ---- rewards ------------------------------------------------------------------------------------------------

    [Fact]
    public void AllGiftsThatFitAreReceivedTogether()
    {
        ResourceManager.instance.getLanguageString = new() { ["system_274"] = "some {0}", ["system_276"] = "no {0}", ["common_name_463"] = "x" };
        NetworkManager.instance.startUpData.friend_point_max_cap = 100;
        store.userInfo.playerData = new() { u_status = new() { friend_point = 90, jewel_normal = 99_999_990 } };
        store.userInfo.boxListData = new() { u_box = new() };
        Put(1, PresentItemType.FriendPoint, 5);
        Put(2, PresentItemType.FriendPoint, 10);
        Put(3, PresentItemType.FriendPoint, 5);
        Put(4, PresentItemType.Gem, 10);
        Put(200, PresentItemType.LotteryTicket, 1, 7);
        for (ulong no = 5; no < 105; no++) Put(no, PresentItemType.Coin, 2);
        var all = store.getAllPresentBoxList;
        Assert.Equal(80, all.getList.Count);
        Assert.Equal([1ul, 3, 200], all.getList.Take(3));
        Assert.Contains(all.gifts, static gift => (gift.ItemType, gift.SeqId, gift.num) == (PresentItemType.LotteryTicket, 7, 1));
        Assert.Equal("\nsome common_name_79\nsystem_275\n\nno common_name_555\nsystem_277\n", all.error.ToString());

        NetworkManager.instance.SetBoxExpired([5]);
        Assert.StartsWith("common_name_79 x10\ncommon_name_72 x152\n", all.message);
        Assert.Equal((104, null), (store.userInfo.boxListData.u_box.Count, NetworkManager.instance.GetBoxExpired()));

        static void Put(ulong no, PresentItemType type, uint num, uint id = 0) =>
            store.userInfo.boxListData.u_box[$"{no}"] = new() { box_no = no, type = (uint)type, num = num, id = id };
    }

    [Fact]
    public void SkippedBattlesAreListedOneByOne()
    {
        store.userInfo.playerData = new() { u_status = new() { coin = 100, player_exp = 10, player_rank = 2 },
            u_jewel_limited = new() { ["1"] = new() { jewel_limited_id = 7, num = 3 } } };
        store.units = new() { [5] = new() { id = 5, albumId = 5 } };
        store.CreateBattleSkipRewards(new() { ["0"] = Battle(130, 15, 5), ["1"] = Battle(170, 25, 8) });
        Assert.Equal([(0, 20, 5, 10u, 2u), (1, 30, 10, 15u, 2u)], // without the coins from the lucky box
            store.battleSkipRewards.Select(battle => (battle.listNo, battle.coin, battle.exp, battle.beforeExp, battle.beforeRank)));
        Assert.Equal([2u, 3], store.battleSkipRewards.Select(battle => battle.limitedCoins[7].num));
        Assert.Equal([48u, 48], store.battleSkipRewards.Select(battle => battle.trialCoin));
        Assert.Equal([(true, true), (true, false)], store.battleSkipRewards[0].dropResultDataList.Select(drop => (drop.isNew, drop.isFirst)));

        static MissionSkipData Battle(uint coin, uint exp, uint gems) => new()
        {
            item_save_info = new() { u_status = new() { coin = coin, player_exp = exp, player_rank = 3 },
                u_jewel_limited = new() { ["1"] = new() { jewel_limited_id = 7, num = gems } } },
            drop_event_info = new() { ["1"] = new() { type = 1, chara_id = 5 }, ["2"] = new() { type = 1, chara_id = 5 }, ["3"] = new() { type = 1 } },
            drop_luck_event_info = new() { ["1"] = new() { type = (uint)PresentItemType.Coin, num = 10 } },
            mission_bonus_event_info = new() { ["1"] = new() { type = (uint)PresentItemType.Gem_Rare, num = 32 } }, sa_correction_jewel_rare = 1500,
        };
    }

    [Fact]
    public void LotteryPrizesAreListedByRank()
    {
        store.lotteryTicketDataList = [new(4) { nameLangId = "draw", headerBannerName = "head" }];
        store.lotteryTicketRewardList = new() { ["4"] = [new() { lotteryRank = 2, bannerName = "b2", coin = 100 },
            new() { bannerName = "b0", jewel = 1 }, new() { lotteryRank = 1, bannerName = "b1" }] };
        store.userInfo.playerData = new() { u_lottery_win = new() { ["a"] = new() { ["1"] = Win(4, 0), ["2"] = Win(4, 2, 3),
            ["3"] = Win(4, 1) }, ["b"] = new() { ["1"] = Win(5, 1) } } };
        string text = store.GetLotteryWinMessage(false);
        string[] parts = ["(2D)head]", "plate_01]", "b1]", "plate_02]", "b2]", "common_name_72 common_name_463100", "plate_00]", "system_564"];
        int[] places = parts.Select(part => text.IndexOf(part, StringComparison.Ordinal)).ToArray();
        Assert.DoesNotContain(-1, places);
        Assert.Equal(places.Order(), places);
        Assert.DoesNotContain("b0]", text);

        static LotteryWinData Win(uint lottery, uint prize, ushort num = 1) => new() { lottery_id = lottery, reward_id = prize, num = num };
    }

    [Fact]
    public void JewelRewardsAreShownAtTheirMissions()
    {
        store.stageInfo.stages = [new(), new() { stageList = [new() { missionList = [1, 2, 3] }] }];
        store.rewardJewelDataList.rewardJewelList = [new() { missionIdList = ["1", "2", "3"], reward = 5 }, new() { missionIdList = ["3", "9"], reward = 7 }];
        foreach (uint cleared in (uint[])[1, 2]) store.playerMissions[cleared] = new(cleared, 1, []);
        Assert.Equal(["", "system_725"], new uint[] { 1, 3 }.Select(store.GetRewardJewelText));
        var info = store.GetRewardJewelInfo([1, 2, 3]);
        Assert.Equal((2, 0, 0, 5), (info.groupCount, info.clearCount, info.jewelNow, info.jewelTotal));
        store.playerMissions[3] = new(3, 1, []);
        Assert.Equal((1, 5), (store.GetRewardJewelInfo([1, 2, 3]).clearCount, store.GetRewardJewelInfo([1, 2, 3]).jewelNow));
    }

    // ---- lists --------------------------------------------------------------------------------------------------

    [Fact]
    public void EachListRemembersItsSortOrder()
    {
        store.transitParam = new(SceneList.SceneFriend, TransitMode.Friend_Top);
        store.LoadPrevSortState(ExternalData.FriendListType.List);
        Assert.Equal(((int)InfiniteScrollItemBase.SortType.LastPlay, 1), (store.sortFilterState.data.sortType, store.sortFilterState.data.sortOrder));
        store.sortFilterState.data.sortType = 9;
        store.transitParam = new(SceneList.SceneUnit, TransitMode.Unit_Album_Top);
        store.LoadPrevSortState(ExternalData.FriendListType.List);
        Assert.Equal((int)InfiniteScrollItemBase.SortType.ListNo, store.sortFilterState.data.sortType);
        store.transitParam = new(SceneList.SceneFriend, TransitMode.Friend_Top);
        store.LoadPrevSortState(ExternalData.FriendListType.List);
        Assert.Equal((9, 2), (store.sortFilterState.data.sortType, store.userInfo.sfStates.Count));
    }

    [Theory]
    [InlineData(1.5, "system_463")]
    [InlineData(0.5, "system_464")]
    [InlineData(0.01, "system_465")]
    [InlineData(0.0001, "common_name_532")]
    [InlineData(-3, "common_name_532")]
    public void RemainingTimeIsShownInItsLargestUnit(double days, string text)
    {
        int calls = 0;
        Assert.Equal(text, store.GetStageRemainTime(Noon.AddDays(days), () => calls++));
        Assert.Equal(days < 0 ? 1 : 0, calls);
    }

    [Fact]
    public void DataOfThePreviousPlayerIsCleared()
    {
        (store.selectedSeasonId, store.currentTowerTeamNo, store.damageTo, store.isMemberChangeConnectSkillAnimFlag) = (5, 3, 9, false);
        store.playerMissions[1] = new(1, 1, []);
        store.SetSelectMailData(new() { mail_no = 3 });
        store.rankTable = [new()];
        store.RestartExternalDataInfo();
        Assert.Equal((0u, 1u, 0, true), (store.selectedSeasonId, store.currentTowerTeamNo, store.damageTo, store.isMemberChangeConnectSkillAnimFlag));
        Assert.Equal((0, 0ul, 1), (store.playerMissions.Count, store.selectMailData.mail_no, store.rankTable.Count));
    }

    // ---- recovery over time -------------------------------------------------------------------------------------

    [Fact]
    public void TwoPointsRecoverInTwoIntervals()
    {
        var player = store.userInfo;
        player.playerData = new() { u_status = new() { pvp_energy = 1, pvp_energy_recovery_time = 300, stamina_recovery_time = 300 } };
        player._pvpLastUpdate = TimeUtility.GetNowTime() - 899;
        int start = player._pvpLastUpdate;
        Assert.Equal((300, 3u, start + 600), (player.UpdatePvPEnergy(), player.playerData.u_status.pvp_energy, player._pvpLastUpdate));
        Assert.InRange(player.UpdatePvPEnergy(), 0, 1);
        store.rankTable = [new() { rank = 0, stamina = 50 }];
        foreach (var (stamina, expected) in new[] { (10u, 12u), (49u, 50u), (90u, 90u) })
        {
            player.playerData.u_status.stamina = stamina;
            player.UpdateStamina(TimeUtility.GetNowTime() - 600);
            Assert.Equal((expected, expected >= 50), (player.playerData.u_status.stamina, player.IsMaxStamina()));
        }
    }

    [Theory]
    [InlineData(1, 0, "05-05", true)]
    [InlineData(1, 0, "05-06", false)]
    [InlineData(3, 0, "05-04", false)]
    [InlineData(3, 0, "05-03", true)]
    [InlineData(8, 3, "05-04", true)]
    [InlineData(8, 4, "05-04", false)]
    [InlineData(8, 3, "04-30", true)]
    [InlineData(8, 4, "04-30", false)]
    [InlineData(9, 0, "01-01", false)]
    public void ExplanationIsShownAgainWhenItIsDue(int dayLimit, int dayOfWeek, string last, bool isDue)
    {
        store.userInfo.AddPlayDescriptionDateTime(5, DateTime.Parse($"2026-{last}"), false);
        Assert.Equal(isDue, store.userInfo.UpdatePlayDescriptionDate(5, dayLimit, dayOfWeek, false));
    }

    /// <summary>The queries that home's bars and buttons make in each frame.</summary>
    [Fact]
    public void RepeatedQueriesAllocateNothing()
    {
        store.userInfo.playerData = Player();
        NetworkManager.instance.startUpData.m_mission_stage_open["1"] = new() { mission_stage_id = 8 };
        store.rankTable = Enumerable.Range(1, 50).Select(rank => new RankTableData { rank = rank, stamina = 50 }).ToList();
        (DateTime start, DateTime end) = (Noon.AddDays(-1), Noon.AddDays(3));
        NetworkManager.instance.startUpData.m_pvp["1"] = new() { op_date = start, ed_date = end };
        store.m_rtpvp_open = new() { ["1"] = new() { rtpvp2_id = 1, op_date = start, ed_date = end } };
        store.achievementsDataList = [new() { id = 11000, category = 11 }];
        store.achievementData = new() { u_achievement = new() { ["11000"] = new() { ["0000-00-00"] = new() { achievement_id = 11000,
            achieved_flag = 1, send_flag = 1 } } } };
        Assert.Equal(RTPvPChampSeasonData.SeasonType.Exhibition, store.GetCurrentLeagueSeasonType(store.getLeagueOpenData));
        Ask();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < 100; frame++) Ask();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        static void Ask()
        {
            store.userInfo.UpdateStamina(TimeUtility.GetNowTime());
            store.userInfo.UpdatePvPEnergy();
            store.userInfo.UpdateStaminaForDisplay();
            _ = store.getStamina + store.getMaxStamina + store.getPvPStamina + store.getPlayerJewel + store.getPlayerCoin_Unlimit
                + store.getPlayerRank + store.getPlayerExp;
            _ = store.GetCurrentLeagueSeasonType(store.getLeagueOpenData);
            _ = store.isExsistOpenPvP && store.GetPvPRemainTime(store.getOpenPvPData.ed_date) == store.GetRemainTime(Noon) && store.getAcceptListCount > 0;
            _ = store.isTutorialOpen || store.IsOpenStage(9) || store.getPlayerName == "" || store.userInfo.IsNewBeginner();
        }
    }

    private static NetworkManager.ResPlayer Player() => new()
    {
        player_name = "Mori", u_status = new() { player_rank = 40, stamina_recovery_time = 300 },
        u_chara = new(Enumerable.Range(1, 5).Select(no => KeyValuePair.Create($"{no}", new CharaData((uint)no) { chara_no = (ulong)no }))),
        u_chara_team_mission = new()
        {
            ["1"] = new() { team_no = 1 },
            ["2"] = new() { team_no = 2, main_team_flag = 1, member1_chara_no = 1, member2_chara_no = 2, member3_chara_no = 99,
                member4_chara_no = 3, member5_chara_no = 4 },
            ["3"] = new() { team_no = 3, main_team_flag = 1 },
        },
    };
}
