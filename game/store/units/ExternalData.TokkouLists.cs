using static GameConfig;

/// <summary>The lists of bonus units: for each unit its stages, and for the chosen stage its units.</summary>
public partial class ExternalData
{
    /// <summary>A unit with every stage in which it is a bonus unit now.</summary>
    public partial class TokkouCharaWithStage(Unit unit, List<TokkouStageInChara> stages, bool[] validTokkou)
    {
        public Unit unit = unit;
        public List<TokkouStageInChara> stages = stages;
        /// <summary>Whether it gains values, rewards or points somewhere.</summary>
        public bool[] validTokkou = validTokkou is { Length: (int)TokkouType.MAX } ? validTokkou : new bool[(int)TokkouType.MAX];
    }

    /// <summary>All bonus units, or only one.</summary>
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

    /// <summary>The bonus units of the chosen stage; those whose campaign ends first come first.</summary>
    public List<TokkouInfoWithDate> GetTokkouCharaInStage()
    {
        var category = (StageCategory)userInfo.selectMissionData.category;
        var sets = GetTokkouChara(campaign => IsTokkouOf(campaign, category, userInfo.stageId), GetValidTokkouInfo());
        if (sets.Count == 0) return [];
        var stage = category switch
        {
            StageCategory.SRoad => new((int)openTowerStageId, 0, "common_name_561", 0),
            StageCategory.Arena => new((int)getOpenPvPId, 0, "common_name_55", 0),
            StageCategory.League or StageCategory.RTPvPChamp => new((int)getOpenLeagueSeasonId, 0, "common_name_633", 0),
            _ => DescribeStage(GetStageData(category, userInfo.stageId)) ?? new(userInfo.stageId, 0, "", 0),
        };
        return sets.OrderBy(set => set.endDate).SelectMany(set => set.sad.specialAttackInputParamList.Select(row =>
            new TokkouInfoWithDate(GetMaster((uint)row.charaId), row, set.endDate, stage, (StageCategory)set.sad.category))).ToList();
    }

    /// <summary>The campaigns that are wanted. Their units are put in order, the latest first, which stays so.</summary>
    public List<TokkouStageWithDate> GetTokkouChara(Predicate<SpecialAttackData> isWanted, List<TokkouStageWithDate> sets)
    {
        var wanted = sets.FindAll(set => isWanted(set.sad));
        foreach (var set in wanted)
            set.sad.specialAttackInputParamList = [.. set.sad.specialAttackInputParamList.OrderByDescending(row => row.charaId)];
        return wanted;
    }

    /// <summary>What a campaign aims at; null when there is no such thing.</summary>
    private TokkouStageData TargetOf(SpecialAttackData campaign)
    {
        int id = campaign.targetId;
        switch ((StageCategory)campaign.category)
        {
            case StageCategory.Story when id == 0: return new(0, 0, "common_name_786", 0);
            case StageCategory.StoryHard when id == 0: return new(0, 0, "common_name_787", 0);
            case StageCategory.SideStory when id == 0: return new(0, 0, "common_name_788", 0);
            case StageCategory.SideStoryHard when id == 0: return new(0, 0, "common_name_789", 0);
            case StageCategory.SRoad: return GetStageData(id) is { } tower ? new(tower.id, tower.publicID, "common_name_561", 0) : null;
            case StageCategory.Arena: return GetPvPData((uint)id) is { } arena ? new(arena.PvPId, 0, "common_name_55", 0) : null;
            case StageCategory.RTPvPChamp: return GetSeasonData((uint)id) is { } season ? new((int)season.seasonId, 0, "common_name_633", 0) : null;
            case StageCategory.League or < StageCategory.Story or > StageCategory.RTPvPChamp: return null;
            default: return DescribeStage(GetStageData(id));
        }
    }

    private static TokkouStageData DescribeStage(StageData stage) =>
        stage == null ? null : new(stage.id, stage.publicID, stage.langStageNameId, stage.imageId);
}
