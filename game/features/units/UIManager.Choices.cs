using static SceneList;
using static TransitMode;

/// <summary>A unit's portrait was tapped. What that means is up to the page.</summary>
public partial class UIManager
{
    private static TransitMode page => (TransitMode)ed.transitParamTo;

    /// <param name="locationId">The portrait's place in a team; 0 elsewhere.</param>
    public void OnClickSelectChara(UnitIconBase icon, int locationId)
    {
        if (ChooseForTeam(icon, locationId)) return;
        switch (PageBook.Of(page).units)
        {
            case UnitUse.Food: Collect(icon, MostFood); break;
            case UnitUse.Leaving: Collect(icon, MostSold); break;
            case UnitUse.Learner:
                ed.RemoveSelectChara(icon);
                Work(icon, Mix_Top);
                break;
            case UnitUse.Evolving: Work(icon, Evolve_Top); break;
            case UnitUse.LimitBreaking: Work(icon, ExceedLimit_Top); break;
            case UnitUse.ChosenFood:
                if (sm.GetSceneCache(nameof(SceneMix)) is MixPageManager mix && mix != null) mix.OnClickSelectMaterialCharas();
                break;
            case UnitUse.Materials: ShowSources(icon.id); break;
            case UnitUse.Helper:
                Play(SE_Type.SE_SELECT);
                ed.helperCharaNo = icon.charaNo;
                sm.Go(PageBook.Of(page).back);
                break;
            case UnitUse.Owned or UnitUse.Gifts:
                ed.SetLongPressCharaDataDetail(icon.charaData);
                ed.userInfo.DeleteNewChara(icon.charaData);
                ed.userInfo.DeleteNewCharaMaterial(icon.id);
                LookAt();
                break;
            case UnitUse.Album:
                ed.ClearLongPressCharaDataDetail();
                ed.SetSelectCharaData(icon.id);
                ed.userInfo.DeleteNewAlbum(icon.id);
                LookAt();
                break;
            case UnitUse.Friends or UnitUse.Rivals or UnitUse.Rewards or UnitUse.Goods:
                Play(SE_Type.SE_SELECT);
                ed.ClearLongPressCharaDataDetail();
                ed.SetSelectCharaData(icon.charaData);
                sm.Go(UnitDetail_Status);
                break;
        }
    }

    private static void LookAt()
    {
        Play(SE_Type.SE_SELECT);
        sm.Go(page == Title_UnitAlbum_Top ? Title_UnitAlbum_Detail_Status : UnitDetail_Status);
    }

    /// <summary>The scene is about this unit from now on.</summary>
    private static void Work(UnitIconBase icon, TransitMode top)
    {
        Play(SE_Type.SE_SELECT);
        if (ed.IsExsistCharaData(icon.charaNo)) ed.SetSelectCharaData(icon.charaNo);
        else ed.SetSelectCharaData(icon.id);
        sm.Go(top);
    }

    private static void RefreshUnitList()
    {
        if (sm.GetSceneCache(nameof(SceneUnit)) is UnitPageManager units && units != null) units.UpdateSelection();
    }

    // ---- several to be used up or sent away ---------------------------------------------------------------------

    private const int MostCopies = 20, MostFood = 10, MostSold = 20;

    /// <summary>Units are chosen and left again; of a material each tap takes one more, until there is none left or no room for it.</summary>
    private static void Collect(UnitIconBase icon, int most)
    {
        uint chosen = ed.GetSelectMaterialNum(icon.id);
        bool isAdded = icon.charaNo != 0 ? !ed.IsExistSelectChara(icon) : chosen < Math.Min(MostCopies, icon.charaNum) && ed.GetSelectCharaCount() < most;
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
    private void ShowSources(uint id)
    {
        Play(SE_Type.SE_SELECT);
        string sources = string.Concat(ed.GetMaterialAchievementsLimitedText(id), ed.GetMaterialLeagueRankingText(id), ed.GetMaterialLeagueTitleText(id),
            ed.GetMaterialArenaFloorText(id), ed.GetMaterialArenaRankingText(id), ed.GetMaterialJewelShopText(id), ed.GetMaterialMissionText(id));
        if (sources == "") cm.OpenConfirmFrameWindow(CommonManager.ConfirmFrameWindowType.NoUnitDropAdress, static close => close());
        else TutorialManager.instance.OpenExceedLimitWindow(ed.GetLanguageData("common_name_557"), sources);
    }
}
