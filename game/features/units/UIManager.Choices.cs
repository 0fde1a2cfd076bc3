using static SceneList;
using static TransitMode;

/// <summary>A unit's portrait was tapped. What that means is up to the page.</summary>
public partial class UIManager
{
    private static TransitMode page => (TransitMode)ed.transitParamTo;

    /// <param name="locationId">The portrait's place in a team; 0 elsewhere.</param>
    public void OnClickSelectChara(UnitIconBase icon, int locationId)
    {
        if (!ChooseForTeam(icon, locationId)) PageBook.Of(page).units.choose(icon);
    }

    /// <summary>The scene is about this unit from now on.</summary>
    public static void Work(UnitIconBase icon, TransitMode top)
    {
        Play(SE_Type.SE_SELECT);
        ed.userInfo.DeleteNewChara(icon.charaData);
        if (ed.IsExsistCharaData(icon.charaNo)) ed.SetSelectCharaData(icon.charaNo);
        else ed.SetSelectCharaData(icon.id);
        sm.Go(top);
    }

    private static void RefreshUnitList()
    {
        if (sm.GetSceneCache(nameof(SceneUnit)) is UnitPageManager units && units != null) units.UpdateSelection();
    }

    // ---- several to be used up or sent away ---------------------------------------------------------------------

    private const int MostCopies = 20;

    /// <summary>Whoever taps as fast as this wants more, also when he has all.</summary>
    private const double Haste = 0.6;

    private static (uint id, double time) lastTap;

    /// <summary>
    /// Units are chosen and left again; of a material each tap takes one more, until there is none left or no room for it. The next one puts all
    /// back, unless it belongs to the same row of fast taps.
    /// </summary>
    public static void Collect(UnitIconBase icon, int most)
    {
        bool isHasty = icon.id == lastTap.id && Time.realNow - lastTap.time < Haste;
        lastTap = (icon.id, Time.realNow);
        uint chosen = ed.GetSelectMaterialNum(icon.id);
        bool isAdded = icon.charaNo != 0 ? !ed.IsExistSelectChara(icon) : chosen < Math.Min(MostCopies, icon.charaNum) && ed.GetSelectCharaCount() < most;
        if (!isAdded && isHasty && chosen > 1) return;
        if (isAdded) ed.AddSelectCharaData(icon, 0);
        else if (icon.charaNo != 0 || chosen > 0) ed.RemoveSelectChara(icon);
        Play(SE_Type.SE_TAB_CHOICE);
        RefreshUnitList();
    }

    public void OnClickAddMultiUnitsClear()
    {
        ed.ClearAllSelectCharaData();
        RefreshUnitList();
    }

    /// <summary>Nobody learns from himself.</summary>
    public void OnClickMixAddMultiCommit()
    {
        if (ed.IsExistSelectChara(ed.selectCharaData)) ed.RemoveSelectChara(ed.selectCharaData);
        sm.Go(Mix_Top);
    }

    /// <summary>Where the player can find a material.</summary>
    public static void ShowSources(uint id)
    {
        Play(SE_Type.SE_SELECT);
        string sources = string.Concat(ed.GetMaterialAchievementsLimitedText(id), ed.GetMaterialLeagueRankingText(id), ed.GetMaterialLeagueTitleText(id),
            ed.GetMaterialArenaFloorText(id), ed.GetMaterialArenaRankingText(id), ed.GetMaterialJewelShopText(id), ed.GetMaterialMissionText(id));
        if (sources == "") cm.OpenConfirmFrameWindow(CommonManager.ConfirmFrameWindowType.NoUnitDropAdress, static close => close());
        else TutorialManager.instance.OpenExceedLimitWindow(ed.GetLanguageData("common_name_557"), sources);
    }
}
