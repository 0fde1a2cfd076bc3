using Net;
using static GameConfig;

namespace Tests.Data;

public class TokkouTests : WorldTest
{
    private static readonly DateTime Now = new(2026, 5, 2, 12, 0, 0);

    private static ExternalData store => ExternalData.instance;

    private static OrderedDictionary<string, TokkouCharaData> open => NetworkManager.instance.startUpData.m_special_attack_open;

    public TokkouTests()
    {
        NetworkManager.instance.startUpData = new();
        TimeUtility.SetServerTime(Now);
        foreach (uint id in new uint[] { 10001, 10013, 10020 }) store.units[id] = new() { id = id };
        store.stageInfo.stages = Enumerable.Range(0, StageInfo.Length).Select(_ => new StageList()).ToList();
        store.stageInfo.stages[0].stageList = [new() { id = 5, langStageNameId = "five" }, new() { id = 6, langStageNameId = "six" }];
        (store.userInfo.selectMissionData.category, store.userInfo.selectMissionData.stage_id, store.userInfo.stageId) = (0, 5, 5);
    }

    [Fact]
    public void BonusCountsInItsStagesUntilTheBattleEnds()
    {
        Campaign(1, StageCategory.Story, 0, Now.AddHours(2), 10013, 10020);
        Campaign(2, StageCategory.Story, 5, Now.AddHours(1), 10001, 10013);
        Campaign(3, StageCategory.Event, 0, Now.AddHours(1), 10001);
        Assert.Equal(1, store.GetTokkouChara(StageCategory.Story, 10013, 5, false).attackRate);
        Assert.Null(store.GetTokkouChara(StageCategory.Story, 10001, 6, false));
        Assert.Equal([10013u, 10001, 10020, 10013], store.GetTokkouCharaInStage().Select(unit => unit.unit.id));
        Assert.Equal(["common_name_786", "five"], store.GetTokkouStageInChara(10013).Single().stages.Select(stage => stage.tokkouStageData.stageName));

        store.userInfo.specialAttackStartTime = Now;
        TimeUtility.SetServerTime(Now.AddHours(3));
        Assert.Equal((2, false), (store.GetBattleTokkouChara(10001).attackRate, store.IsTokkouChara(10001, true)));
    }

    [Fact]
    public void EndOfABonusIsAnnouncedOnceADay()
    {
        Campaign(1, StageCategory.Story, 5, Now.AddDays(2), 10013);
        NetworkManager.instance.startUpData.m_gasha_rare["50"] = new() { special_attack_chara_ids = "10013,x,,10020" };
        var gasha = new SelectGashaData { gasha_type = (int)SelectGashaData.GashaType.Stepup, gasha_id = 50, gasha_stepup_id = 3 };
        store.SetGashaTokkouInfo(50, SelectGashaData.GashaType.Stepup);
        Assert.Equal([true, false], [store.IsOpenEndTokkouNoticeDialog(gasha), store.IsOpenEndTokkouNoticeDialog(gasha)]);
        Assert.True(store.userInfo.playEndTokkouNoticeList.ContainsKey("s3"));
        store.units[10013].langId2 = "hibana";
        ResourceManager.instance.getLanguageString["hibana"] = "Hibana";
        Assert.Equal($"five: Hibana\n{store.GetTokkouEnd(Now.AddDays(2))}", store.TokkouListRareGasha[50].TellEnding());

        Campaign(2, StageCategory.Story, 6, Now.AddDays(2), 10013, 10020);
        Assert.False(store.IsChangeTokkou(SelectGashaData.GashaType.Rare, 50));
        open.Remove("1");
        Assert.True(store.IsChangeTokkou(SelectGashaData.GashaType.Rare, 50));
        Assert.Equal("five: Hibana", store.TokkouListRareGasha[50].TellEnded());
    }

    private static void Campaign(int id, StageCategory category, int target, DateTime end, params int[] units)
    {
        store.specialAttackDataList.Add(new()
        {
            specialId = id, category = (int)category, targetId = target,
            specialAttackInputParamList = units.Select(unit => new SpecialAttackInputParam { charaId = unit, attackRate = id }).ToList(),
        });
        open[$"{id}"] = new((uint)id, (uint)id, Now.AddHours(-1), end);
    }
}
