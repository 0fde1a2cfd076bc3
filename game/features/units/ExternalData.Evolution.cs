using Net;
using static GameConfig;

/// <summary>Evolves units and breaks their limits, then opens the page that celebrates the change.</summary>
public partial class ExternalData
{
    private const int Rare7 = 7, AskedRarity = 3;

    /// <summary>The kind of change that the current page is for.</summary>
    public EvolveType getSelectEvolveType => evolveTypeTransitTable.FirstOrDefault(way =>
        (TransitMode)transitParamTo == way.Value[EvolveTypeTransitIndex.Top] || (TransitMode)transitParamTo == way.Value[EvolveTypeTransitIndex.Confirm]).Key;

    public bool isEnableAction => !SceneManager.instance.isConnectOpen && !SceneManager.instance.isTransitBackButton;

    public bool IsRare7(uint unitId) => GetMaster(unitId).rare >= Rare7;

    public bool IsGlimmax(uint unitId) => GetMaster(unitId) is var master && (master.IsEvo2Enabled() || master.IsDegEnabled());

    public bool IsNextEvolveRare7(uint unitId) => getSelectEvolveType != EvolveType.Exlimit && GetMaster(unitId).evoId is not 0 and var next && IsRare7(next);

    // ---- questions before rare units are used up ----------------------------------------------------------------

    /// <summary>Called by its name from the dialog that asks before an evolution.</summary>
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

    /// <summary>Returns the key of the question before a change, or null if the question about rare materials is enough. {0} is the new level.</summary>
    public string FindEvolveQuestion(uint unitId, EvolveType way) => way switch
    {
        EvolveType.Revert => "evolve_back",
        EvolveType.Evolve when IsNextEvolveRare7(unitId) => IsGlimmax(unitId) ? "system_1247" : "system_1246",
        EvolveType.Evolve when GetMaster(unitId).CanBattle && FindRareQuestion(unitId, way) == null => "evolve_anew",
        _ => null,
    };

    /// <summary>Returns null if no rare materials are used up. Units that fight have their own question, since only they have a level to lose.</summary>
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
            close(); // before the connection indicator replaces it
            answer();
        };
    }

    /// <summary>Starts the change that was selected before.</summary>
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

    /// <summary>Returns whether a change may start. Further taps are ignored until a page allows changes again.</summary>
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
