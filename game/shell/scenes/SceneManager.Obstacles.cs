using static SceneList;
using static TransitMode;

/// <summary>What has to be said before the player may go on. A dialog that opens here decides what comes next.</summary>
public partial class SceneManager
{
    private static readonly SceneList[] GameDataUpdateScenes =
    [
        SceneEvolve, SceneFriendMenu, SceneFriend, SceneHome, SceneLocation, SceneMission, SceneShop, SceneOtherMenu, SceneArena, SceneMix,
        ScenePresentBox, SceneMailBox, SceneTower, SceneLeague, ScenePanelMission, SceneDebugAPI,
    ];

    private static bool HasScenes => isInstance && instance.nowScene != null;

    private static bool IsNow(params ReadOnlySpan<SceneList> wanted)
    {
        if (!HasScenes) return false;
        foreach (var scene in wanted)
        {
            if (IsExsistNowScene(scene)) return true;
        }
        return false;
    }

    private bool OpensDialog(OnDemandParam request)
    {
        var page = request._nextTransit;
        if (nm.CheckRevisionUpdate() && IsGameDataUpdateScene())
        {
            if (CommonManager.isInstance) cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.GameDataUpdate, Restart);
            return true;
        }
        if (IsCurrentTeamCostOverLocationClose(page) || IsNextDay(page)) return true;
        return ChecksUnitList(request._nextSceneName, page) && UIManager.instance.CheckCharaListFull(null);

        void Restart(Action close)
        {
            close?.Invoke();
            nm.ResetUpdateRevision();
            LoadScene(SceneBoot, Boot_Top, false, false, null);
        }
    }

    /// <summary>What a battle brings must find room.</summary>
    private bool ChecksUnitList(SceneList scene, TransitMode page)
    {
        if (page is Location_Top or Location_Top_ChangePosition) return false;
        if (IsNow(SceneBattleResult)) return scene == SceneLocation;
        return scene is SceneLocation or SceneMission or SceneTower && !IsNow(SceneGachaResult) && !IsDrawBattleSkipResult(scene, page);
    }

    private bool IsDrawBattleSkipResult(SceneList scene, TransitMode page) => scene == SceneLocation && page == Location_BattleSkip_Result ||
        IsNow(SceneLocation) && nowScene.to == (uint)Location_BattleSkip_Result;

    private bool IsGameDataUpdateScene() => IsNow(GameDataUpdateScenes) && (TransitMode)nowScene.to is not (Arena_ResultPrepare or Arena_Result);

    private bool IsCurrentTeamCostOverLocationClose(TransitMode _nextTransitMode)
    {
        if (nowScene == null) return false;
        bool isLeaving = IsNow(SceneLocation) && !IsTeamEdit((TransitMode)ed.transitParamTo);
        if (!isLeaving && _nextTransitMode is not (Mission_Story_Stage_Normal or Mission_Story_Stage_Hard or Mission_Event_Stage
            or Mission_Event_Stage_Trial or Mission_Story_Stage_SideStoryNormal or Mission_Story_Stage_SideStoryHard
            or Location_Top_mission_Guest_Setting)) return false;
        int team = ed.GetTeamCostOverDeckIndex();
        if (team >= 0) TellTeamCostOver(team);
        return team >= 0;
    }

    /// <summary>On these pages of the departure a team may cost too much for a while.</summary>
    private static bool IsTeamEdit(TransitMode page) => page is >= Unit_Sort and <= Unit_LocationSelectOne_Mission_Guest
        or >= Unit_LocationAddMulti and <= Unit_LocationAddMulti_Mission_Guest_mode or >= Unit_PvPNoSelectOne and <= Unit_PvPAddMulti
        or Unit_LocationSelectOne_BattleSkip or Unit_LocationAddMulti_BattleSkip or UnitDetail_Status or UnitDetail_StatusPageJump
        or >= Location_Top and <= Location_Top_mission_Guest_mode_Setting
        or >= Location_Top_ChangePosition and <= Location_Top_ChangePosition_mission_Guest_mode_Setting or Location_BattleSkip_ChangePosition;

    /// <summary>The team is too dear for the departure, and a dialog says so.</summary>
    public bool IsCurrentTeamCostOverMissionStart()
    {
        int cost = ed.GetCurrentTeamCost();
        if (cost <= ed.currentCost || cost <= ed.getPlayerTeamCost) return false;
        TellTeamCostOver();
        return true;
    }

    private static void TellTeamCostOver(params object[] values)
    {
        if (CommonManager.isInstance) cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.TeamCostOver, static close => close?.Invoke(), values);
    }

    /// <summary>The last access was on another day, and a dialog says so.</summary>
    public bool IsNextDay(TransitMode _nextTransit)
    {
        if (ed.isNowTutorialPlay || nowScene == null) return false;
        if (CheckActionScene(_nextTransit))
        {
            if (ed.isNextDay)
            {
                cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.NextDay, BeginDay);
                ed.userInfo.SetLastAccessDay();
                return true;
            }
        }
        else if (!IsNow(SceneTitle)) return false;
        ed.userInfo.SetLastAccessDay();
        return false;
    }

    private void BeginDay(Action close)
    {
        close?.Invoke();
        if (ed.playerParamInfo.isNextDayToTitle) LoadScene(SceneBoot, Boot_Top, false, false, null);
        else LoadScene(SceneConnect, Connect_DateConnecting, false, false, null);
    }

    public bool CheckActionScene(TransitMode _transitMode) => CommonManager.isInstance && nowScene != null && !cm.isOpenCommonDialogOpen &&
        CheckTransitNextDay(_transitMode);

    /// <summary>The main pages, between which a new day may begin.</summary>
    public bool CheckTransitNextDay(TransitMode _transitMode) => !isConnectOpen && _transitMode is Home_Home or UnitMenu_Top
        or Mission_Story_Stage_Normal or Mission_Story_Mission_Normal or Mission_Story_Stage_Hard or Mission_Story_Mission_Hard
        or Mission_Event_Stage or Mission_Event_Mission or Arena_Top or >= Gasha_Top and <= Gasha_EventGashaConfirm or Friend_Menu_Top
        or Shop_MenuTop or OtherMenu_Top;
}
