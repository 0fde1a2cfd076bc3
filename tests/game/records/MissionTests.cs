namespace Tests.Features;

public class MissionTests
{
    private static StageInfo Stages => new()
    {
        stages = [.. Enumerable.Range(0, StageInfo.Length).Select(type => new StageList
        {
            stageList = [.. Enumerable.Range(0, 4).Select(index => new StageData { id = type * 10 + index, missionList = [1, 2, 3] })],
        })],
    };

    [Fact]
    public void StageOutOfRangeIsReplacedByTheNearest()
    {
        var asked = new[] { (12, 0), (-3, 0), (0, 99) };
        Assert.Equal([90, 0, 3], asked.Select(at => Stages.GetStageData((StageInfo.Type)at.Item1, at.Item2).id));
        Assert.Equal(3u, Stages.GetMissionId(StageInfo.Type.Storys, 1, 99));
    }

    [Theory]
    [InlineData(3u, "", "")]
    [InlineData(1u, "mission_constraint_solo", "system_639")]
    [InlineData(2u, "mission_constraint_multi", "system_640")]
    [InlineData(0u, "", "")]
    public void StageWithOnePlayModeShowsIt(uint condition, string sprite, string warning)
    {
        var stage = new StageData { condition = condition };
        Assert.Equal((sprite, warning), (StageEnum.GetPlayModeSpriteName(stage), StageEnum.GetPlayModeWarningLangID(stage)));
    }

    [Fact]
    public void FlavourTextsCountOnlyWhereTheyAreShown()
    {
        var (story, other) = (new StageData { flavorTextLangId = "a" }, new StageData { flavorTextLangId = "b" });
        Assert.False(story.Equal(other));
        story.category = other.category = (int)GameConfig.StageCategory.Event;
        Assert.True(story.Equal(other));
    }

    [Fact]
    public void CopiedMissionSharesNothing()
    {
        var mission = new MissionInfo { subMission = [new()], rule = 3, missionDropComplete = new() { dropUnits = [1, 2] } };
        var copy = mission.Clone();
        copy.subMission[0].limited[4] = true;
        copy.subMission[0].subMissionReward.units[0].unitId = 9;
        Assert.False(mission.subMission[0].limited[4]);
        Assert.Equal(0u, mission.subMission[0].subMissionReward.units[0].unitId);
        Assert.Equal([0u, 0u, 0u], copy.missionDropComplete.dropUnits);
        Assert.Equal(["mission_constraint_continue"], MissionEnum.GetMissionRuleSpriteName(mission));
        Assert.Empty(MissionEnum.GetMissionRuleSpriteName(new MissionInfo { rule = 2 }));
    }

    [Fact]
    public void FriendsAreInvitedOnce()
    {
        var mission = new SelectMissionData { stage_id = 1001, isLastMission = true, invitedMailFriends = null };
        mission.SetInvitedFriend(5);
        mission.SetInvitedFriend(5);
        Assert.Equal([5ul], mission.invitedMailFriends);
        Assert.True(mission.IsOpenReview());
    }

    [Fact]
    public void DropsAndEvolutionLinesAreLookedUpByUnit()
    {
        var drops = new UnitDropMissionData();
        drops.Add(5, 100, true);
        drops.Add(5, 100, false);
        drops.Add(7, 100, true);
        drops.Add(5, 200, true);
        Assert.Equal([(100u, true), (200u, true)], drops[5].Select(mission => (mission.missionId, mission.enabled)));
        Assert.Null(drops[-1]);

        var line = new EvoAbilityTree { unitIds = [100, 200, 300], evoIds = [new(), new() { dat = [7] }, new()] };
        Assert.Equal([7u], line.Find(200));
        Assert.Empty(line.Find(250));
    }
}
