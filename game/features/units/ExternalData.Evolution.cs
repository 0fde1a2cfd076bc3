using Net;
using static GameConfig;

/// <summary>Units take new forms and break their limits; a page of their details celebrates it.</summary>
public partial class ExternalData
{
    private const int Rare7 = 7;

    /// <summary>The way in which units change on the present page.</summary>
    public EvolveType getSelectEvolveType => evolveTypeTransitTable.FirstOrDefault(way =>
        (TransitMode)transitParamTo == way.Value[EvolveTypeTransitIndex.Top] || (TransitMode)transitParamTo == way.Value[EvolveTypeTransitIndex.Confirm]).Key;

    public bool isEnableAction => !SceneManager.instance.isConnectOpen && !SceneManager.instance.isTransitBackButton;

    public bool IsRare7(uint unitId) => GetMaster(unitId).rare >= Rare7;

    public bool IsGlimmax(uint unitId) => GetMaster(unitId) is var master && (master.IsEvo2Enabled() || master.IsDegEnabled());

    public bool IsNextEvolveRare7(uint unitId) => getSelectEvolveType != EvolveType.Exlimit && GetMaster(unitId).evoId is not 0 and var next && IsRare7(next);

    /// <summary>In the way that was chosen before.</summary>
    public void EvolveStart(uint unitId)
    {
        if (!BeginChange() || GetMaster(unitId) is not { id: not 0 } master) return;
        var (type, cost, materials) = (cacheEvolveType, getEvolveCost(cacheEvolveType), GetEvolveRecipeMaterials(unitId, cacheEvolveType));
        if (master.CanBattle) nm.CharaAwake((uint)type, selectCharaData.chara_no, materials, cost, answer => Celebrate(answer, type));
        else nm.CharaAwakeMaterial(selectCharaData.chara_id, materials, cost, answer => Celebrate(answer, type));
    }

    public void ExceedLimitStart(CharaData chara)
    {
        if (BeginChange())
            nm.CharaExLimit(selectCharaData.chara_no, GetExLimitMaterialCharas(chara), getExceedLimitCost, answer => Celebrate(answer, EvolveType.Exlimit));
    }

    /// <summary>A second touch does nothing until a page allows it again.</summary>
    private bool BeginChange()
    {
        if (!isEnableAction || isDisableTelop) return false;
        return isDisableTelop = true;
    }

    private static void Celebrate(CommonData answer, EvolveType type)
    {
        if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code))
            SceneManager.instance.LoadScene(SceneList.SceneUnitDetail, evolveTypeTransitTable[type][EvolveTypeTransitIndex.Detail], false, false, null);
    }
}
