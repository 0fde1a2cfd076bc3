using Net;

namespace Tests.Data;

public class ResultTests : WorldTest
{
    private static readonly OrderedDictionary<string, EventInfoData> Nothing = new();

    [Fact]
    public void MissionResultKeepsOnlyValidRewards()
    {
        ExternalData.instance.units[5] = new Unit { id = 5 };
        var subMissions = new OrderedDictionary<string, MissionSubEventInfoData>
        {
            ["1"] = new() { info = new() { ["0"] = new EventInfoData(), ["1"] = new(0, 5, 2, 0, 0), ["2"] = new(0, 6, 6, 0, 0) } },
        };
        var charas = new OrderedDictionary<string, CharaData> { ["1"] = new(5u), ["2"] = new(6u) };
        var result = new ExternalData.MissionResultData(
            [false], [true], 1, 2, 3, 1, 1, 1, 4, 5, 6, 7, Nothing, null, null, null, subMissions, charas, 8);
        Assert.Null(result.drop_event_info);
        Assert.Equal([5u, 6u], result.mission_sub_event_info.Select(box => box.num));
        Assert.Equal(5u, Assert.Single(result.afterCharas).chara_id);

        var tower = new ExternalData.SRoadResultData(
            [], [], 1, 2, 3, 1, 1, 1, 5, 6, 7, Nothing, null, null, null, null, null, null, null, null);
        Assert.Empty(tower.drop_event_info);
        Assert.Equal((7u, 6), (tower.tokkouTavolenCoinCorrection, tower.rankAfter));
    }

    [Fact]
    public void ArenaResultHasOneRewardForEachFloor()
    {
        var floors = new OrderedDictionary<string, PvPFloorEventInfo>
        {
            ["a"] = new() { pvp_floor_id = 3, info = new() { ["0"] = new(), ["1"] = new(0, 5, 2, 0, 0), ["2"] = new(0, 6, 2, 0, 0) } },
            ["b"] = new() { pvp_floor_id = 4, info = new() { ["0"] = new() } },
        };
        var phantoms = new OrderedDictionary<string, BoxData> { ["7"] = new() { type = 2 }, ["x"] = new() { type = 2 }, ["8"] = new() };
        var result = new ExternalData.PvPResultData(1, 2, [], new(), 5, floors, 0, phantoms);
        Assert.Equal((3u, 5u), (Assert.Single(result.pvp_floor_event_dict).Key, result.pvp_floor_event_info[0].num));
        Assert.Equal([7u], result.phantom_win_event_info.Keys);
    }

    [Fact]
    public void GrowthIsNeverNegative()
    {
        var growth = new ExternalData.MixResultData();
        growth.SetCharaData(new() { chara_level = 9, luck = 98 }, new() { chara_level = 5, luck = 99 });
        Assert.Equal((0u, 1u, true), (growth.GetLevelDiff(), growth.GetLuckDiff(), growth.GetMaxLuckAchievement()));
        growth.UpdateStatusData();
        Assert.False(growth.GetMaxLuckAchievement());
    }

    [Fact]
    public void CampaignCorrectionDependsOnItsKind()
    {
        var campaign = new MissionCampData { camp_mission_type = 3, correction = 1500, mission_stage_id_list = "1,2," };
        var stages = new ExternalData.MissionCampaignData(campaign);
        Assert.Equal((1.5f, 3, "0"), (stages.correction, stages.missionList.Length, stages.subcategory_list[0]));
        var halfStamina = new MissionCampSubCategoryData { camp_mission_type = 1, correction = 300 };
        Assert.Equal(0.5f, new ExternalData.MissionCampaignData(halfStamina).correction);
        Assert.Equal(150, new ExternalData.GrowthCampaignData(new GrowthCampData { correction = 150 }).correction);
        Assert.Equal([1.2f, 0], new ushort[] { 1, 2 }
            .Select(type => new ExternalData.PvPCampaignData(new PvPCampData { camp_pvp_type = type, correction = 1200 }).correction));
    }

    [Fact]
    public void BonusUnitsGainOnlyWhatTheCampaignGrants()
    {
        var param = new ExternalData.TokkouParam(new SpecialAttackInputParam
        {
            isStatus = 1, hpRate = 20, connectSkillIds = [1, 2, 3, 4, 5], isReward = 2, tolvemarCoinRate = 9,
        });
        Assert.Equal([true, false, false], param.GetValidTokkouType());
        Assert.Equal(5, param.GetStatusTokkouParam(ExternalData.TokkouType.Status, ExternalData.StatusTokkouType.CSkill5));
        Assert.Equal(0, param.GetRewardTokkouParam(ExternalData.TokkouType.Reward, ExternalData.RewardTokkouType.TavolenCoin));
    }

    [Fact]
    public void LimitedMissionsAreResetAfterADay()
    {
        TimeUtility.SetServerTime(new DateTime(2026, 5, 2, 12, 0, 0));
        var mission = new ExternalData.LimitedMissionInfo { resetTime = new(2026, 5, 2, 2, 0, 0), EndTime = new(2026, 5, 3) };
        mission.CalculateTimeLimit();
        Assert.Equal((14, false, false), (mission.timeLimit.Hours, mission.isOverResetTime, mission.CanResetUntilED()));
        mission.resetTime = mission.resetTime.AddDays(-1);
        mission.CalculateTimeLimit();
        Assert.True(mission.isOverResetTime);
    }
}
