using static SceneList;
using static TransitMode;

/// <summary>
/// Fills teams: a tap on a place opens the list of units, and the unit that is tapped there takes the place. A whole team can be selected at once, too.
/// </summary>
public partial class UIManager
{
    /// <param name="page">The page that shows the team.</param>
    /// <param name="one">The list of units for a single place.</param>
    /// <param name="all">The list of units for the whole team.</param>
    /// <param name="collect">Selects the current members before the list opens.</param>
    /// <param name="change">Puts the unit that was selected last into the place that was selected first.</param>
    private sealed record TeamKind(SceneList scene, TransitMode page, TransitMode one, TransitMode all, int places, Action collect,
        Action change, Action takeOut, Action empty, Action<ulong, int> put);

    /// <summary>In mission teams, the fifth unit of the list takes the sixth place, since the fifth place is the helper's.</summary>
    private const int LastListed = GameConfig.friendLocation, LastPlace = LastListed + 1;

    private static readonly TeamKind[] Teams =
    [
        .. Enumerable.Range(0, 5).Select(static way => MissionTeam(Location_Top + way, Unit_LocationSelectOne + way, Unit_LocationAddMulti + way)),
        MissionTeam(Location_BattleSkip_LocationTop, Unit_LocationSelectOne_BattleSkip, Unit_LocationAddMulti_BattleSkip),
        new(SceneArena, Arena_Location, Unit_PvPSelectOne, Unit_PvPAddMulti, 3, static () => ed.SetUnitPvPAddMultiDeckMembers(),
            static () => ed.ChangePvPTeamLocation(),
            static () => ed.DeletePvPTeamLocation(), static () => ed.RemoveAllCurrentPvPTeamCharaNos(),
            static (unit, place) => ed.SetPvPTeamLocation(unit, place)),
        new(SceneTower, Tower_BrigadeTeamTop, Unit_TowerSelectOne, Unit_TowerAddMulti, 6,
            static () => ed.SelectTowerTeamAllCharacterDatas(), static () => ed.ChangeTowerTeamLocation(),
            static () => ed.RemoveTowerTeamSelectCharaData(), static () => ed.RemoveAllTowerTeamCharaNos(ed.currentTowerTeamNo), static (unit, place) =>
            {
                ed.RemoveTowerTeamCharaData(unit); // from any of the tower's teams
                ed.SetTowerTeamCharaData(unit, place, ed.currentTowerTeamNo);
            }),
        new(SceneLeague, League_BrigadeTeam, Unit_LeagueSelectOne, Unit_LeagueAddMulti, 6,
            static () => ed.SelectLeagueTeamAllCharacterDatas(), static () => ed.ChangeLeagueTeamLocation(),
            static () => ed.DeleteLeagueTeamLocation(), static () => ed.RemoveAllCurrentLeagueTeamCharaNos(),
            static (unit, place) => ed.SetLeagueTeamLocation(unit, place)),
    ];

    private static TeamKind MissionTeam(TransitMode page, TransitMode one, TransitMode all) => new(SceneLocation, page, one, all, LastListed,
        static () => ed.SetUnitAddMultiDeckMembers(), static () => ed.ChangeMissionTeamLocation(), static () => ed.DeleteMissionTeamLocation(),
        static () => ed.RemoveAllCurrentTeamCharaNos(), static (unit, place) => ed.SetMissionTeamLocation(unit, place == LastListed ? LastPlace : place));

    /// <summary>The current page, or the main team page if the current one is a variant of it.</summary>
    private static TransitMode TeamPage => page switch
    {
        Arena_Top => Arena_Location,
        League_BrigadeTeamLocked => League_BrigadeTeam,
        Location_SubMission_BattleSkip_LocationTop => Location_BattleSkip_LocationTop,
        _ => page,
    };

    /// <summary>Returns how many places the team has that is filled on this page, or 0 if the page fills no team.</summary>
    public static int PlacesToFill(TransitMode page) => Array.Find(Teams, team => team.all == page)?.places ?? 0;

    /// <summary>Returns whether the page selects a unit for a single place of a team.</summary>
    public static bool IsForPlace(TransitMode page) => Array.Exists(Teams, team => team.one == page);

    private static bool ChooseForTeam(UnitIconBase icon, int locationId)
    {
        var shown = TeamPage;
        if (Array.Find(Teams, team => team.page == shown) is { } open) OpenPlace(open, icon, locationId);
        else if (Array.Find(Teams, static team => team.one == page) is { } one) AskBeforeMoving(one, icon, () => Take(one, icon, locationId));
        else if (Array.Find(Teams, static team => team.all == page) is not { } all) return false;
        else if (ed.IsExistSelectChara(icon)) Toggle(all, icon);
        else AskBeforeMoving(all, icon, () => Toggle(all, icon));
        return true;
    }

    private static void OpenPlace(TeamKind team, UnitIconBase icon, int locationId)
    {
        var teams = icon.GetAbove<RollListAdviser>();
        if (teams != null && !teams.IsInCurrentItem(icon)) return; // the current team would lose a member instead
        Play(SE_Type.SE_SELECT);
        ed.ClearAllSelectCharaData();
        ed.AddSelectCharaData(icon, locationId);
        sm.Go(team.one);
    }

    /// <summary>Asks before a unit leaves another tower team, since it can only be in one of them.</summary>
    private static void AskBeforeMoving(TeamKind team, UnitIconBase icon, Action move)
    {
        int other = team.scene == SceneTower && icon.charaNo != 0 ? ed.GetTowerTeamContainsCharacter(icon.charaNo) : 0;
        if (other == 0 || other == ed.currentTowerTeamNo) move();
        else cm.OpenCommonDialog(CommonManager.CommonDialogType.TowerChangeCharacterConfirm, close =>
        {
            close();
            move();
        }, static close => close(), other);
    }

    private static void Take(TeamKind team, UnitIconBase icon, int locationId)
    {
        Play(SE_Type.SE_SELECT);
        if (icon.isDelete) team.takeOut();
        else
        {
            ed.AddSelectCharaData(icon, locationId);
            team.change();
        }
        BackToTeam(team);
    }

    private static void Toggle(TeamKind team, UnitIconBase icon)
    {
        Play(team.scene is SceneTower or SceneLeague ? SE_Type.SE_SELECT : SE_Type.SE_TAB_CHOICE);
        if (ed.IsExistSelectChara(icon)) ed.RemoveSelectChara(icon);
        else ed.AddSelectCharaData(icon, FreePlace(team.places));
        RefreshUnitList();
    }

    private static int FreePlace(int most) =>
        Enumerable.Range(1, most).FirstOrDefault(static place => !ed.selectCharaList.Exists(entry => entry.location_id == place), most);

    private static void BackToTeam(TeamKind team)
    {
        ed.ClearAllSelectCharaData();
        ed.isMemberChange = ed.isMemberChangeConnectSkillAnimFlag = true;
        ed.userInfo.Save(); // the tower's teams are only stored on the device
        sm.Go(team.page);
    }

    // ---- whole teams --------------------------------------------------------------------------------------------

    /// <summary>Opens the list of units for the team on the current page.</summary>
    public void OnClickUnitMemberAllChangeButton()
    {
        var shown = TeamPage;
        if (Array.Find(Teams, team => team.page == shown) is not { } team) return;
        team.collect();
        sm.Go(team.all);
    }

    /// <summary>Makes the selected units the current team. Only tower teams don't need a leader.</summary>
    public void OnClickAddMultiCommit()
    {
        if (Array.Find(Teams, static team => team.all == page) is not { } team || team.scene != SceneTower && !CanAddMultiCommit()) return;
        var chosen = ed.selectCharaList.Where(static entry => ed.IsExsistCharaData(entry.chara_no)).ToList();
        team.empty();
        foreach (var entry in chosen.Where(entry => entry.location_id <= team.places).DistinctBy(static entry => entry.location_id))
            team.put(entry.chara_no, entry.location_id);
        BackToTeam(team);
    }

    public bool CanAddMultiCommit()
    {
        if (ed.selectCharaList.Exists(static entry => entry.location_id == 1)) return true;
        cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.LocationMultiNoLeader, static close => close());
        return false;
    }

    /// <summary>Says that the team has no leader, and offers to open the team page.</summary>
    public static void AskForLeader(Action toTeams) => cm.OpenCommonDialog(CommonManager.CommonDialogType.TeamNeedsLeader, close =>
    {
        close();
        toTeams();
    }, static close => close());
}
