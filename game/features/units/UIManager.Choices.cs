using static SceneList;
using static TransitMode;

/// <summary>Handles taps on unit portraits. The current page defines what a tap does.</summary>
public partial class UIManager
{
    private static TransitMode page => (TransitMode)ed.transitParamTo;

    /// <param name="locationId">The portrait's place in a team, or 0.</param>
    public void OnClickSelectChara(UnitIconBase icon, int locationId)
    {
        if (!ChooseForTeam(icon, locationId)) PageBook.Of(page).units.choose(icon);
    }

    /// <summary>Selects the unit and opens a page that works on it.</summary>
    public static void Work(UnitIconBase icon, TransitMode top)
    {
        Play(SE_Type.SE_SELECT);
        ed.userInfo.DeleteNewChara(icon.charaData);
        ed.userInfo.DeleteNewCharaMaterial(icon.id);
        if (ed.IsExsistCharaData(icon.charaNo)) ed.SetSelectCharaData(icon.charaNo);
        else ed.SetSelectCharaData(icon.id);
        sm.Go(top);
    }

    private static void RefreshUnitList()
    {
        if (sm.GetSceneCache(nameof(SceneUnit)) is UnitPageManager units && units != null) units.UpdateUnitAddMulti();
    }

    // ---- selecting several units to use up or sell --------------------------------------------------------------

    private const int MostCopies = 20;

    /// <summary>Taps that follow each other faster than this only add units, and never clear the selection. In seconds.</summary>
    private const double Haste = 0.6;

    private static (uint id, double time) lastTap;

    /// <summary>
    /// Selects or deselects a unit. For materials, each tap adds one more while there are any, and while there is room. The next tap removes all of them,
    /// unless it follows quickly.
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

    /// <summary>Confirms the selection, without the unit that is being trained.</summary>
    public void OnClickMixAddMultiCommit()
    {
        if (ed.IsExistSelectChara(ed.selectCharaData)) ed.RemoveSelectChara(ed.selectCharaData);
        sm.Go(Mix_Top);
    }

    /// <summary>Shows where a material can be found.</summary>
    public static void ShowSources(uint id)
    {
        Play(SE_Type.SE_SELECT);
        string sources = string.Concat(ed.GetMaterialAchievementsLimitedText(id), ed.GetMaterialLeagueRankingText(id), ed.GetMaterialLeagueTitleText(id),
            ed.GetMaterialArenaFloorText(id), ed.GetMaterialArenaRankingText(id), ed.GetMaterialJewelShopText(id), ed.GetMaterialMissionText(id));
        if (sources == "") cm.OpenConfirmFrameWindow(CommonManager.ConfirmFrameWindowType.NoUnitDropAdress, static close => close());
        else TutorialManager.instance.OpenExceedLimitWindow(ed.GetLanguageData("common_name_557"), sources);
    }
}
