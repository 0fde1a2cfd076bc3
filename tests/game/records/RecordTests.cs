using Net;

namespace Tests.Records;

public class RecordTests
{
    private static readonly Type[] Tables =
    [
        typeof(Unit), typeof(UnitLeagueData), typeof(UnitTypeData), typeof(Skill), typeof(AbilitySkill), typeof(PassiveSkill),
        typeof(PlayerParamInfo), typeof(RankTableData), typeof(CircleData), typeof(EnemySetData), typeof(SpecialAttackData), typeof(RulesData),
        typeof(DadododAchievementsData), typeof(LotteryTicketListAsset.Contents), typeof(SRoadMapClearReward), typeof(AtlasSpriteDatas),
        typeof(CombinedMissionData), typeof(CombinedOnDemandMissionData), typeof(StageInfo), typeof(UnitDropMissionData), typeof(EvoAbilityTree),
        typeof(MapInfo), typeof(MapBgInfo), typeof(AIPattern.AIPatternList), typeof(Gimmick.Status), typeof(Gimmick.Variable),
        typeof(ArenaListBin), typeof(ArenaParamBin), typeof(ArenaPhantomData), typeof(RTPvPChampTitleData), typeof(RTPvPChampSeasonData),
        typeof(RTPvPChampTitleRewardAssetData), typeof(RTPvPChampCombinedRankingData), typeof(RTPvPChampCPUAsset.RTPvPChampCPUList),
        typeof(RTPvPChampCycleData), typeof(RTPvPChampItemInfo), typeof(RTPvPChampLeagueListData), typeof(LeagueParamData),
        typeof(RTPvPChampMatching.RTPvPChampMatchingAssetData), typeof(RTPvPChamp.ClientRuleData), typeof(MatchBonusReward),
        typeof(CardTrimmingController), typeof(LanguageStringData), typeof(TransitModeParamData), typeof(BeginnerSignDataAsset),
        typeof(DescriptionDisplayData), typeof(HelpDirectoryWrapper2), typeof(RewardJewelDataList), typeof(UserInfo), typeof(ExternalData.LeagueTeamHost),
        typeof(BossListData), typeof(ConnectSkill), typeof(GimmickData), typeof(TtPDataList), typeof(TutorialData), typeof(TitleCallListData),
        typeof(MultiStampData), typeof(AchievementsCategoryRankData), typeof(CombinedStoryTextureData), typeof(AssetBundleCaches),
    ];

    public static TheoryData<Type> Records => [.. typeof(CommonData).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(ServerRecord)) && !type.IsAbstract && type.GetConstructor([]) != null).Concat(Tables)];

    [Theory, MemberData(nameof(Records))]
    public void RecordsCanBeWrittenAndReadAsJson(Type type)
    {
        var record = Activator.CreateInstance(type);
        var text = Json.Write(record);
        var read = typeof(Json).GetMethod(nameof(Json.Read), [typeof(string)]).MakeGenericMethod(type).Invoke(null, [text]);
        Assert.Equal(text, Json.Write(read));
    }

    [Fact]
    public void MissingValuesOfAnAnswerKeepTheirDefaults()
    {
        var answer = Json.Read<NetworkManager.ResPlayer>("""{"status_code":200,"u_chara":{"7":{"chara_no":7},"3":{"chara_no":3}}}""");

        Assert.Equal(200, answer.status_code);
        Assert.Equal("", answer.dialog_message.header);
        Assert.Null(answer.achievement_id_list);
        Assert.Null(answer.u_status);
        Assert.Equal(["7", "3"], answer.u_chara.Keys);
        Assert.Equal(1u, answer.u_chara["7"].luck);
        Assert.Empty(answer.GetGashaTicketPossessDatas());
        Assert.Empty(Json.Read<NetworkManager.ResResultSolo>("{}").rare_map_event_info);
        Assert.Null(Json.Read<NetworkManager.ResStartUp>("{}").m_rtpvp2_open);
    }

    [Fact]
    public void DefaultsOfUnitsDependOnTheirSource()
    {
        Assert.Equal((1u, 1, 0ul), (new CharaData().luck, new CharaData().grade, new CharaData().chara_no));
        Assert.Equal((0u, 1u), (new CharaData(10013u).luck, new CharaData(10013u).chara_level));
        Assert.Equal((5, 1u), (new FriendData().add_friend_point, new FriendData().player_rank));
        Assert.Equal(0, new FriendData(new PlayerData("A")).add_friend_point);
        Assert.Equal("A", new FriendData(new PlayerData("A")).player_name);
        Assert.Equal(ulong.MaxValue, new FriendData().GetCharaData().chara_no);
    }

    [Fact]
    public void PackageIsConvertedToBoxEntries()
    {
        var units = new ItemPackageData
        {
            type = 1, num = 1, g_ticket_id = 9, chara_id = [5, 6], chara_level = [10, 20], skill_level = [1, 1], ability_count = [0, 0],
            luck = [1, 1], plus_s = [0, 0], plus_a = [0, 0], plus_d = [0, 0],
        };
        var boxes = BoxData.GetConvertItemPackageDataToBoxData(units);
        Assert.Equal([(5u, 10u, 0u), (6u, 20u, 0u)], boxes.Select(box => (box.chara_id, box.chara_level, box.g_ticket_id)));
        Assert.All(boxes, box => Assert.Equal(1, box.grade));

        var ticket = Assert.Single(BoxData.GetConvertItemPackageDataToBoxData(new ItemPackageData { type = 10, num = 2, id = 4 }));
        Assert.Equal((4u, 2u), (ticket.SeqId, ticket.Num));

        var phantom = new PvPPhantomRewardData { item_package = """[{"type":2,"num":"many"},{"type":1,"num":1,"chara_id":[5]},{"type":2,"num":3}]""" };
        Assert.Equal([(1u, 5u, 1u), (2u, 0u, 3u)], phantom.GetPhantomRewardBoxData().Select(box => (box.type, box.chara_id, box.num)));

        var reward = new RewardCommon { jewel = 1, coin = 2, gemNormal = 3, lottery_id = 4, lottery_num = 5 };
        var entries = BoxData.GetConvertRewardDataToBoxData(reward);
        Assert.Equal([(2u, 1u), (6u, 2u), (3u, 3u), (10u, 5u)], entries.Select(box => (box.type, box.num)));
    }

    [Fact]
    public void OnlyNewlyFoundDropsAreReturned()
    {
        var before = new MissionDropCompleteData(7) { drop_normal_1_flag = 1 };
        var after = new MissionDropCompleteData(7) { drop_normal_1_flag = 1, drop_luck_flag = 1 };
        var changed = MissionDropCompleteData.GetOnChanged(before, after);
        Assert.Equal((7u, 0, 1), (changed.mission_id, changed.drop_normal_1_flag, changed.drop_luck_flag));
    }

    [Fact]
    public void TicketsAreOfferedCheapestFirst()
    {
        var gasha = new GashaTicketOpenData
        {
            type1_g_ticket_id = 8, type1_once_consume_num = 10, type2_g_ticket_id = 9, type2_once_consume_num = 1,
            special_attack_chara_ids = "12,x,34", ed_date = new(9999, 12, 31, 23, 59, 59),
        };
        Assert.Equal([9u, 8u], gasha.GetSheets().Select(sheet => sheet.type_g_ticket_id));
        Assert.Equal([12u, 34u], gasha.GetTokkouCharaIds());
        Assert.True(gasha.isInfinity);
        Assert.Empty(new GashaTicketOpenData().GetSheets());
    }

    [Fact]
    public void RecordIsFilledFromADecodedObject()
    {
        var values = new Dictionary<string, object>
        {
            ["status_code"] = 409L, ["error_message"] = "late", ["date"] = "2026-01-02 03:04:05", ["main_revision"] = "x",
            ["dialog_message"] = new Dictionary<string, object> { ["0"] = new Dictionary<string, object> { ["header"] = "Sorry" } },
        };
        var answer = new CommonData(values);
        Assert.Equal((409, "late", 0), (answer.status_code, answer.error_message, answer.main_revision));
        Assert.Equal(new DateTime(2026, 1, 2, 3, 4, 5), answer.date);
        Assert.Equal("Sorry", answer.dialog_message.header);
        Assert.Equal(0, new JewelShopMasterData(new Dictionary<string, object>()).shop_type);
        Assert.Equal(1, new JewelShopMasterData().shop_type);
    }

    [Fact]
    public void IncompleteLeagueInformationHasNoUnits()
    {
        var values = new[] { 1, 30, 500, 8, 40, 3 }.Concat(Enumerable.Range(1, 60)).ToList();
        var info = ExternalData.GetConvertRtPvPPlayerInfo(string.Join(',', values));
        Assert.Equal((30u, 3u, 6), (info.rank, info.ranking, info.charas_list.Count));
        Assert.Equal((2u, 8u, 60), (info.charas_list[1].chara_id, info.charas_list[1].chara_level, (int)info.charas_list[5].grade));

        Assert.Empty(ExternalData.GetConvertRtPvPPlayerInfo(string.Join(',', values.SkipLast(1))).charas_list);
        var foreign = ExternalData.GetConvertRtPvPPlayerInfo("2,30");
        Assert.Equal((2, 0u), ((int)foreign.format_version, foreign.rank));
        Assert.Equal(0u, ExternalData.GetConvertRtPvPPlayerInfo("").rank);
    }
}
