using static GameConfig;

/// <summary>The lists of bonus units: the stages of each unit, and the units of the selected stage.</summary>
public partial class ExternalData
{
    /// <summary>A unit with all stages in which it is a bonus unit now.</summary>
    public partial class TokkouCharaWithStage(Unit unit, List<TokkouStageInChara> stages, bool[] validTokkou)
    {
        public Unit unit = unit;
        public List<TokkouStageInChara> stages = stages;
        /// <summary>Whether the unit gets higher values, rewards or points in any stage.</summary>
        public bool[] validTokkou = validTokkou is { Length: (int)TokkouType.MAX } ? validTokkou : new bool[(int)TokkouType.MAX];
    }

    /// <summary>Returns all bonus units, or only the given one.</summary>
    public List<TokkouCharaWithStage> GetTokkouStageInChara(int? charaId = null)
    {
        var sets = GetValidTokkouInfo();
        var ids = charaId is { } only ? [only] : sets.SelectMany(set => set.sad.specialAttackInputParamList).Select(row => row.charaId).Distinct();
        var units = new List<TokkouCharaWithStage>();
        foreach (uint id in ids)
        {
            var stages = new List<TokkouStageInChara>();
            foreach (var set in sets)
            {
                if (RowOf(set.sad, id) is { } row && TargetOf(set.sad) is { } stage)
                    stages.Add(new(set.endDate, new(row), (StageCategory)set.sad.category, stage));
            }
            if (stages.Count == 0) continue;
            var kinds = stages.ConvertAll(stage => stage.param.GetValidTokkouType());
            units.Add(new(GetMaster(id), stages, Enumerable.Range(0, (int)TokkouType.MAX).Select(kind => kinds.Exists(valid => valid[kind])).ToArray()));
        }
        return units;
    }

    /// <summary>Returns the bonus units of the selected stage, sorted by the end of their campaigns.</summary>
    public List<TokkouInfoWithDate> GetTokkouCharaInStage()
    {
        var category = (StageCategory)userInfo.selectMissionData.category;
        var sets = GetTokkouChara(campaign => IsTokkouOf(campaign, category, userInfo.stageId), GetValidTokkouInfo());
        if (sets.Count == 0) return [];
        var kind = StageKind.Of(category);
        var stage = kind.openNow != null ? new((int)kind.openNow(this), 0, kind.name, 0)
            : DescribeStage(GetStageData(category, userInfo.stageId)) ?? new(userInfo.stageId, 0, "", 0);
        return sets.OrderBy(set => set.endDate).SelectMany(set => set.sad.specialAttackInputParamList.Select(row =>
            new TokkouInfoWithDate(GetMaster((uint)row.charaId), row, set.endDate, stage, (StageCategory)set.sad.category))).ToList();
    }

    /// <summary>Returns copies of the matching campaigns, with their latest units first.</summary>
    public List<TokkouStageWithDate> GetTokkouChara(Predicate<SpecialAttackData> isWanted, List<TokkouStageWithDate> sets) =>
        sets.FindAll(set => isWanted(set.sad)).ConvertAll(static set => new TokkouStageWithDate(new(set.sad, -1, -1)
        {
            specialAttackInputParamList = [.. set.sad.specialAttackInputParamList.OrderByDescending(static row => row.charaId)],
        }, set.endDate));

    /// <summary>Returns the target of a campaign. Null if it doesn't exist.</summary>
    private TokkouStageData TargetOf(SpecialAttackData campaign)
    {
        int id = campaign.targetId;
        var kind = StageKind.Of(campaign.category);
        if (kind.isStory && id == 0) return new(0, 0, kind.whole, 0);
        switch (kind.category)
        {
            case StageCategory.SRoad: return GetStageData(id) is { } tower ? new(tower.id, tower.publicID, kind.name, 0) : null;
            case StageCategory.Arena: return GetPvPData((uint)id) is { } arena ? new(arena.PvPId, 0, kind.name, 0) : null;
            case StageCategory.RTPvPChamp: return GetSeasonData((uint)id) is { } season ? new((int)season.seasonId, 0, kind.name, 0) : null;
            case StageCategory.League or < StageCategory.Story: return null; // also for unknown categories
            default: return DescribeStage(GetStageData(id));
        }
    }

    private static TokkouStageData DescribeStage(StageData stage) =>
        stage == null ? null : new(stage.id, stage.publicID, stage.langStageNameId, stage.imageId);
}
