using Net;
using static TransitMode;

/// <summary>From one unit to the next: in the list or the team from which the player came.</summary>
public partial class UnitDetailPageManager
{
    private static bool CanBrowse(TransitMode from) => from switch
    {
        Title_UnitAlbum_Top or Home_Home => true,
        Unit_ModeSelect or Unit_Sort or Unit_TypeSort or Unit_TypeFilter or Unit_LocationNoSelectOne or Unit_SortLoad or Unit_SellRareConfirm or Unit_SellConfirm
            or Unit_PvPNoSelectOne or Unit_TowerConfirmSelectOne or Unit_TowerConfirmAddMulti or Unit_LeagueConfirmSelectOne or Unit_LeagueConfirmAddMulti => false,
        >= Unit_Top and <= Unit_LocationAddMulti_BattleSkip => true,
        Location_Top or Location_BattleSkip_Top or Location_BattleSkip_LocationTop => Array.Exists(ed.getCurrentTeamCharaDatas, static chara => chara?.chara_no == ed.getDatailCharaData.chara_no),
        >= Location_Top_mission_Solo_Setting and <= Location_Top_mission_Guest_mode_Setting => true,
        Arena_Confirm => ed.getDatailCharaData.chara_no != 0,
        Arena_Location or Tower_BrigadeTeamTop or League_BrigadeTeam or League_BrigadeTeamLocked => true,
        Mix_Top => ed.IsLongPressCharaDataDetail() && ed.longPressCharaDataDetail != ed.selectCharaData,
        _ => false,
    };

    /// <summary>Empty places are passed over.</summary>
    private static List<CharaData> GetNeighbours() => ((TransitMode)sm.GetLastScene().to switch
    {
        Home_Home or Location_Top or Location_Top_mission_Host_Setting or Location_Top_mission_Guest_Setting or Location_Top_mission_Guest_mode_Setting
            or Location_BattleSkip_Top or Location_BattleSkip_LocationTop => ed.getCurrentTeamCharaDatas,
        Location_Top_mission_Solo_Setting => ed.getCurrentTeamAddFriendCharaDatas,
        Arena_Confirm or Arena_Location => ed.getCurrentPvPTeamCharaDatas,
        Tower_BrigadeTeamTop => ed.GetTowerTeamCharaDatas(ed.currentTowerTeamNo),
        League_BrigadeTeam or League_BrigadeTeamLocked => ed.currentLeagueTeamCharaDatas,
        Mix_Top => ed.selectCharaNoList.Select(ed.GetPlayerCharaData),
        _ => sm.GetSceneCache(SceneList.SceneUnit) is UnitPageManager list ? list.dataPageTop.list.units : Enumerable.Empty<CharaData>(),
    }).Where(static chara => chara is { chara_id: not 0 }).ToList();

    public void OnClickLeftArrow() => ToNextChara(-1);
    public void OnClickRightArrow() => ToNextChara(1);

    private void ToNextChara(int direction)
    {
        if (isFading) return;
        Play(AudioManager.SE_Type.SE_SELECT);
        var neighbours = GetNeighbours();
        if (neighbours.Count == 0) return;
        var shown = ed.getDatailCharaData;
        int place = neighbours.FindIndex(chara => chara == shown || chara.chara_no != 0 && chara.chara_no == shown.chara_no);
        ed.SetLongPressCharaDataDetail(neighbours[place < 0 ? 0 : (place + direction + neighbours.Count) % neighbours.Count]);
        Cover(done =>
        {
            if (SystemTextManager.isInstance) SystemTextManager.instance.stpm.OpenHeader();
            ShowUnit(isTabReset: false, done);
        });
    }
}
