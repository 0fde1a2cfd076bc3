using Net;

/// <summary>The tower that is open now. Home asks in every frame.</summary>
public partial class ExternalData
{
    public StageOpenData openTowerStageOpenData
    {
        get
        {
            if (isNowTutorialPlay || stageOpenings == null) return null;
            foreach (var open in stageOpenings.Values)
                if (IsOpenDateStageConditions(open) && IsTowerStage(open.mission_stage_id)) return open;
            return null;
        }
    }

    private bool IsTowerStage(uint stageId)
    {
        if (stageInfo.stages.Count <= (int)GameConfig.StageCategory.SRoad) return false;
        foreach (var stage in stageInfo.stages[(int)GameConfig.StageCategory.SRoad].stageList)
            if (stage.id == stageId) return true;
        return false;
    }

    public bool isExistOpenTower => openTowerStageOpenData != null;

    public DateTime openTowerEdDate => openTowerStageOpenData?.ed_date ?? TimeUtility.GetNow();

    public uint openTowerStageId => openTowerStageOpenData?.mission_stage_id ?? 0;
}
