using static AudioManager;
using static SceneList;
using static TransitMode;

/// <summary>Choosing units: a place of a team opens the list of units, and whoever is tapped there takes it.</summary>
public partial class UIManager
{
    /// <summary>The fifth member of a list has the sixth place in his team: the one before it is the helper's.</summary>
    private const int LastListed = GameConfig.friendLocation, LastPlace = LastListed + 1;

    private static TransitMode page => (TransitMode)ed.transitParamTo;

    /// <summary>A unit's portrait was tapped. What that means is up to the page.</summary>
    /// <param name="locationId">The portrait's place in a team; 0 elsewhere.</param>
    public void OnClickSelectChara(UnitIconBase icon, int locationId)
    {
        switch (page)
        {
            case >= Location_Top and <= Location_Top_mission_Guest_mode_Setting:
                Play(SE_Type.SE_SELECT);
                ed.ClearAllSelectCharaData();
                ed.AddSelectCharaData(icon, locationId);
                Go(SceneUnit, page - Location_Top + Unit_LocationSelectOne);
                break;
            case >= Unit_LocationSelectOne and <= Unit_LocationSelectOne_Mission_Guest_mode:
                Play(icon.isDelete ? SE_Type.SE_CANCEL_AUDIO : SE_Type.SE_SELECT);
                if (icon.isDelete) ed.DeleteMissionTeamLocation();
                else
                {
                    ed.AddSelectCharaData(icon, locationId);
                    ed.ChangeMissionTeamLocation();
                }
                BackToTeam(page - Unit_LocationSelectOne + Location_Top);
                break;
            case >= Unit_LocationAddMulti and <= Unit_LocationAddMulti_Mission_Guest_mode:
                bool isChosen = ed.IsExistSelectChara(icon);
                Play(isChosen ? SE_Type.SE_CANCEL_AUDIO : SE_Type.SE_SELECT);
                if (isChosen) ed.RemoveSelectChara(icon);
                else ed.AddSelectCharaData(icon, FreePlace(LastListed));
                RefreshUnitList();
                break;
            case Unit_SellAddMulti: ChooseForSale(icon); break;
            case Unit_HelperSelect or Unit_HelperSelect_Location:
                Play(SE_Type.SE_SELECT);
                ed.helperCharaNo = icon.charaNo;
                Go(SceneFriend, page == Unit_HelperSelect ? Friend_HelperSetting : Friend_HelperSetting_Location);
                break;
            case Unit_Top or Unit_Material:
                ed.SetLongPressCharaDataDetail(icon.charaData);
                LookAt(icon);
                break;
            case Unit_Album_Top or Title_UnitAlbum_Top:
                ed.ClearLongPressCharaDataDetail();
                ed.SetSelectCharaData(icon.id);
                ed.userInfo.DeleteNewAlbum(icon.id);
                LookAt(icon);
                break;
        }
    }

    private static void LookAt(UnitIconBase icon)
    {
        Play(SE_Type.SE_SELECT);
        ed.userInfo.DeleteNewChara(icon.charaData);
        ed.userInfo.DeleteNewCharaMaterial(icon.id);
        Go(SceneUnitDetail, page == Title_UnitAlbum_Top ? Title_UnitAlbum_Detail_Status : UnitDetail_Status);
    }

    private static int FreePlace(int most) => Enumerable.Range(1, most).FirstOrDefault(static place => !ed.selectCharaList.Exists(entry => entry.location_id == place), most);

    private static void BackToTeam(TransitMode teamPage)
    {
        ed.ClearAllSelectCharaData();
        ed.isMemberChange = ed.isMemberChangeConnectSkillAnimFlag = true;
        Go(SceneLocation, teamPage);
    }

    private static void Play(SE_Type sound) => AudioManager.instance.SE_UI_play(sound, ed.getSEVolume, false);

    // ---- a whole team -------------------------------------------------------------------------------------------

    public void OnClickUnitMemberAllChangeButton()
    {
        ed.SetUnitAddMultiDeckMembers();
        Go(SceneUnit, page - Location_Top + Unit_LocationAddMulti);
    }

    /// <summary>Those who were chosen become the current team, if one of them leads it.</summary>
    public void OnClickAddMultiCommit()
    {
        if (!CanAddMultiCommit()) return;
        var chosen = ed.selectCharaList.Where(static entry => ed.IsExsistCharaData(entry.chara_no)).ToList();
        ed.RemoveAllCurrentTeamCharaNos();
        foreach (var entry in chosen) ed.SetMissionTeamLocation(entry.chara_no, entry.location_id == LastListed ? LastPlace : entry.location_id);
        BackToTeam(page - Unit_LocationAddMulti + Location_Top);
    }

    public bool CanAddMultiCommit()
    {
        if (ed.selectCharaList.Exists(static entry => entry.location_id == 1)) return true;
        cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.LocationMultiNoLeader, static close => close());
        return false;
    }

    public void OnClickAddMultiUnitsClear()
    {
        ed.ClearAllSelectCharaData();
        RefreshUnitList();
    }

    /// <summary>The tower's list shows anew who was collected.</summary>
    public void RefreshUnitTowerList(SceneList scene)
    {
        if (sm.GetSceneCache($"{scene}") is var units && units != null) units.sceneObject.Send("UpdateUnitTowerAddMulti");
    }

    private static void RefreshUnitList()
    {
        if (sm.GetSceneCache(nameof(SceneUnit)) is UnitPageManager units && units != null) units.UpdateUnitAddMulti();
    }
}
