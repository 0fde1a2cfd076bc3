using Net;
using static TransitMode;

/// <summary>Switches to the next unit in the list or team from which the player came.</summary>
public partial class UnitDetailPageManager
{
    private static bool CanBrowse(TransitMode from) => from switch
    {
        Location_Top or Location_BattleSkip_Top or Location_BattleSkip_LocationTop =>
            Array.Exists(ed.getCurrentTeamCharaDatas, static chara => chara?.chara_no == ed.getDatailCharaData.chara_no),
        Arena_Confirm => ed.getDatailCharaData.chara_no != 0,
        Mix_Top => ed.IsLongPressCharaDataDetail() && ed.longPressCharaDataDetail != ed.selectCharaData,
        Home_Home or Location_Top_mission_Solo_Setting or Location_Top_mission_Host_Setting or Location_Top_mission_Guest_Setting or Location_Top_mission_Guest_mode_Setting
            or Arena_Location or Tower_BrigadeTeamTop or League_BrigadeTeam or League_BrigadeTeamLocked => true,
        _ => PageBook.Of(from) is { scene.scene: SceneList.SceneUnit } list && list.units != UnitUse.Nobody && list.units != UnitUse.Plain,
    };

    /// <summary>Leaves out empty places, and units that the player hasn't met.</summary>
    private static List<CharaData> GetNeighbours() => ((TransitMode)sm.GetLastScene().to switch
    {
        Home_Home or Location_Top or Location_Top_mission_Host_Setting or Location_Top_mission_Guest_Setting or Location_Top_mission_Guest_mode_Setting
            or Location_BattleSkip_Top or Location_BattleSkip_LocationTop => ed.getCurrentTeamCharaDatas,
        Location_Top_mission_Solo_Setting => ed.getCurrentTeamAddFriendCharaDatas,
        Arena_Confirm or Arena_Location => ed.getCurrentPvPTeamCharaDatas,
        Tower_BrigadeTeamTop => ed.GetTowerTeamCharaDatas(ed.currentTowerTeamNo),
        League_BrigadeTeam or League_BrigadeTeamLocked => ed.currentLeagueTeamCharaDatas,
        Mix_Top => ed.selectCharaNoList.Select(ed.GetPlayerCharaData),
        var from => sm.GetSceneCache(SceneList.SceneUnit) is UnitPageManager list
            ? list.dataPageTop.list.units.Where(chara => PageBook.Of(from).units != UnitUse.Album || ed.IsAlbumChara(chara.chara_id)) : [],
    }).Where(static chara => chara is { chara_id: not 0 }).ToList();

    public void OnClickLeftArrow() => ToNextChara(-1);
    public void OnClickRightArrow() => ToNextChara(1);

    private void ToNextChara(int direction)
    {
        if (isFading) return;
        Play(SE_Type.SE_SELECT);
        var neighbours = GetNeighbours();
        if (neighbours.Count == 0) return;
        var shown = ed.getDatailCharaData;
        int place = neighbours.FindIndex(chara => chara.chara_no == shown.chara_no && chara.chara_id == shown.chara_id);
        // If the unit isn't in the list, the right arrow keeps it, and the left one shows the last unit of the list.
        ed.SetLongPressCharaDataDetail(place < 0 && direction > 0 ? shown : neighbours[(Math.Max(place, 0) + direction + neighbours.Count) % neighbours.Count]);
        Cover(done => OnDemandManager.OnDemand(OnDemandManager.OnDemandType.ToUnitDetail, () =>
        {
            if (SystemTextManager.isInstance) SystemTextManager.instance.stpm.OpenHeader();
            if (unitDetail.isActiveAndEnabled) PageStart(isTabReset: false, done);
            else done(); // the player has left the page in the meantime
        }));
    }
}
