using Net;
using static GameConfig;

/// <summary>Units take new forms and break their limits; a page of their details celebrates it.</summary>
public partial class ExternalData
{
    private const int Rare7 = 7, AskedRarity = 3;

    /// <summary>The way in which units change on the present page.</summary>
    public EvolveType getSelectEvolveType => evolveTypeTransitTable.FirstOrDefault(way =>
        (TransitMode)transitParamTo == way.Value[EvolveTypeTransitIndex.Top] || (TransitMode)transitParamTo == way.Value[EvolveTypeTransitIndex.Confirm]).Key;

    public bool isEnableAction => !SceneManager.instance.isConnectOpen && !SceneManager.instance.isTransitBackButton;

    public bool IsRare7(uint unitId) => GetMaster(unitId).rare >= Rare7;

    public bool IsGlimmax(uint unitId) => GetMaster(unitId) is var master && (master.IsEvo2Enabled() || master.IsDegEnabled());

    public bool IsNextEvolveRare7(uint unitId) => getSelectEvolveType != EvolveType.Exlimit && GetMaster(unitId).evoId is not 0 and var next && IsRare7(next);

    // ---- nobody loses rare scouts without a question ------------------------------------------------------------

    /// <summary>The window that celebrates a seventh star names it as its answer.</summary>
    public partial void OnClickNextEvolveIconYes() => SelectEvolveTypeRareConfirm();

    public void SelectEvolveTypeRareConfirm()
    {
        var chara = selectCharaData;
        if (getSelectEvolveType == EvolveType.Exlimit) OpenExLimitRareConfirm(() => ExceedLimitStart(chara), () => GoBackTo(TransitMode.ExceedLimit_Top));
        else OpenEvolveRareConfirm(() => EvolveStart(chara.chara_id), () => GoBackTo(TransitMode.Evolve_Top));

        static void GoBackTo(TransitMode page)
        {
            CommonManager.instance.pageManager.pageMixRareConfirm.Close();
            SceneManager.instance.Go(page);
        }
    }

    /// <summary>What is asked before a unit changes, unless the question about rare spirits says it all; {0} is the level that it has then.</summary>
    public string FindEvolveQuestion(uint unitId, EvolveType way) => way switch
    {
        EvolveType.Revert => "evolve_back",
        EvolveType.Evolve when IsNextEvolveRare7(unitId) => IsGlimmax(unitId) ? "system_1247" : "system_1246",
        EvolveType.Evolve when GetMaster(unitId).CanBattle && FindRareQuestion(unitId, way) == null => "evolve_anew",
        _ => null,
    };

    /// <summary>Null when no rare spirit leaves for the change. Only a scout has a level to lose.</summary>
    public string FindRareQuestion(uint unitId, EvolveType way) => GetEvolveRareMaterialCharas(unitId, way, AskedRarity).Count == 0 ? null
        : way == EvolveType.Evolve && GetMaster(unitId).CanBattle ? "system_482" : "system_868";

    public void OpenEvolveRareConfirm(Action yes, Action no) => AskForRare(GetEvolveRareMaterialCharas(selectCharaData.chara_id, cacheEvolveType, AskedRarity),
        FindRareQuestion(selectCharaData.chara_id, cacheEvolveType), yes, no);

    public void OpenExLimitRareConfirm(Action yes, Action no) => AskForRare(GetExLimitRareMaterialCharas(selectCharaData, AskedRarity), "system_792", yes, no);

    private void AskForRare(List<CharaMaterialData> rare, string question, Action yes, Action no)
    {
        if (rare.Count == 0)
        {
            yes();
            return;
        }
        CommonManager.instance.pageManager.pageMixRareConfirm.Open(rare, GetLanguageData("common_name_248"),
            GetLanguageData(question, AskedRarity), Answer(yes), Answer(no));
        if (evolveTypeTransitTable.TryGetValue(getSelectEvolveType, out var way))
            SceneManager.instance.Go(way[EvolveTypeTransitIndex.Confirm]);

        static Action<Action> Answer(Action answer) => close =>
        {
            close(); // before the sign of a call takes its place
            answer();
        };
    }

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
        if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
        if (CommonManager.isInstance) CommonManager.instance.SystemColliderEnable(false);
        SceneManager.instance.Go(evolveTypeTransitTable[type][EvolveTypeTransitIndex.Detail]);
    }
}
