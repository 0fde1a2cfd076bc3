using System.Collections;
using static SceneList;
using static TransitMode;

/// <summary>Notices that the player has to see before another page opens. If one opens, it decides what happens next.</summary>
public partial class SceneManager
{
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
            if (page == Boot_Top) Restart(null); // the player may have read the notice already
            else if (CommonManager.isInstance) cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.GameDataUpdate, Restart);
            return true;
        }
        if (IsCurrentTeamCostOverLocationClose(page) || IsNextDay(page)) return true;
        return ChecksUnitList(request._nextSceneName, page) && UIManager.instance.CheckCharaListFull(null);

        void Restart(Action close)
        {
            close?.Invoke();
            nm.ResetUpdateRevision();
            StartRoutine(SaveTeamsAndGo(Boot_Top));
        }
    }

    /// <summary>Whether the player needs room for the units that a battle can bring.</summary>
    private bool ChecksUnitList(SceneList scene, TransitMode page)
    {
        if (!PageBook.Of(scene).bringsUnits || PageBook.Of(page).isWithoutGain) return false;
        if (IsNow(SceneBattleResult)) return scene == SceneLocation;
        return !IsNow(SceneGachaResult) && nowScene?.to != (uint)Location_BattleSkip_Result;
    }

    private bool IsGameDataUpdateScene() => HasScenes && PageBook.Of(nowScene.scene).takesUpdates
        && (TransitMode)nowScene.to is not (Arena_ResultPrepare or Arena_Result);

    private bool IsCurrentTeamCostOverLocationClose(TransitMode _nextTransitMode)
    {
        if (nowScene == null) return false;
        bool isLeaving = IsNow(SceneLocation) && !PageBook.Of((TransitMode)ed.transitParamTo).isTeamEdit;
        if (!isLeaving && !PageBook.Of(_nextTransitMode).isCostChecked) return false;
        int team = ed.GetTeamCostOverDeckIndex();
        if (team >= 0) TellTeamCostOver(team);
        return team >= 0;
    }

    /// <summary>Returns whether the team costs too much to start the mission. If so, a notice is shown.</summary>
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

    /// <summary>Returns whether the last access was on another day. If so, a notice is shown.</summary>
    public bool IsNextDay(TransitMode _nextTransit)
    {
        if (ed.isNowTutorialPlay || nowScene == null) return false;
        if (CheckActionScene(_nextTransit))
        {
            if (ed.isNextDay)
            {
                cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.NextDay, BeginDay);
                return true;
            }
        }
        else if (!IsNow(SceneTitle)) return false;
        ed.userInfo.SetLastAccessDay();
        return false;
    }

    /// <summary>The day is only stored here, because another window may have replaced the notice before the player has read it.</summary>
    private void BeginDay(Action close)
    {
        close?.Invoke();
        ed.userInfo.SetLastAccessDay();
        StartRoutine(SaveTeamsAndGo(ed.playerParamInfo.isNextDayToTitle ? Boot_Top : Connect_DateConnecting));
    }

    /// <summary>Restarts the game. Without saving, the server's teams would replace changed ones.</summary>
    private IEnumerator SaveTeamsAndGo(TransitMode page)
    {
        yield return SaveChangedTeams(null);
        Go(page);
    }

    public bool CheckActionScene(TransitMode _transitMode) => CommonManager.isInstance && nowScene != null && !cm.isOpenCommonDialogOpen &&
        CheckTransitNextDay(_transitMode);

    /// <summary>A new day can only begin on the main pages.</summary>
    public bool CheckTransitNextDay(TransitMode _transitMode) => !isConnectOpen && PageBook.Of(_transitMode).isMain;
}
