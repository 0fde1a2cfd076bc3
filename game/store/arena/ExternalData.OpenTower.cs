using Net;

/// <summary>The tower that is open now. Home reads it in every frame.</summary>
public partial class ExternalData
{
    public StageOpenData openTowerStageOpenData
    {
        get
        {
            if (isNowTutorialPlay || stageOpenings == null || stageInfo.stages.Count <= (int)GameConfig.StageCategory.SRoad) return null;
            // If several towers are open, the first one in the order of the stages counts.
            foreach (var stage in stageInfo.stages[(int)GameConfig.StageCategory.SRoad].stageList)
                foreach (var open in stageOpenings.Values)
                    if (open.mission_stage_id == stage.id && IsOpenDateStageConditions(open)) return open;
            return null;
        }
    }

    public bool isExistOpenTower => openTowerStageOpenData != null;

    [Offered]
    public DateTime openTowerEdDate => openTowerStageOpenData?.ed_date ?? TimeUtility.GetNow();

    public uint openTowerStageId => openTowerStageOpenData?.mission_stage_id ?? 0;
}
