using System.Collections;
using Net;
using static SceneList;
using static TransitMode;

/// <summary>Sends changed teams to the server before the player leaves the pages on which they were changed, and before the game ends or restarts.</summary>
public partial class SceneManager
{
    /// <summary>Calls one of the two callbacks at the end. If the server rejects any team, the player stays on the current page.</summary>
    public IEnumerator CheckSceneEvent(SceneList _nextSceneName, TransitMode _nextTransit, Action _succeeded, Action _failed)
    {
        bool isSaved = true;
        if (nowScene != null)
        {
            if (ed.isTutorialOpen && _nextSceneName == SceneLocation && IsExsistNowScene(SceneUnit))
                yield return SaveMissionTeams(isOk => isSaved &= isOk);
            else if (!PageBook.Of(_nextSceneName).savesTeams || _nextTransit is League_Top or League_TopNotAchieved or Unit_SellAddMulti or Unit_MixSelect)
                yield return SaveChangedTeams(isOk => isSaved &= isOk);
        }
        if (isSaved) _succeeded?.Invoke();
        else _failed?.Invoke();
    }

    /// <summary>Called when the player closes the game, which is also possible on the pages where teams are changed.</summary>
    public void SaveTeamsAtEnd()
    {
        if (nowScene != null && !ed.isTutorialOpen) StartRoutine(SaveChangedTeams(null));
    }

    private static IEnumerator SaveChangedTeams(Action<bool> answered)
    {
        if (ed.IsLocalPlayMode) yield break;
        int shown = ed.getCurrentMissionTeamNo;
        ed.LeaveTeamWithoutLeader();
        var missions = ed.ModifiedCharaTeamMissionData() ? SaveMissionTeams(answered) : null;
        ed.SetCurrentMissionTeam(shown); // only the server's copy needs a leader: if any team is rejected, the page stays open and still shows this one
        bool isPvP = ed.ModifiedCharaTeamPvPData(), isLeague = ed.ModifiedCharaTeamLeagueData();
        if (missions != null) yield return missions;
        if (isPvP) yield return SavePvPTeams(answered);
        if (isLeague) yield return SaveLeagueTeams(answered);
    }

    private static IEnumerator SaveMissionTeams(Action<bool> answered) => Save(
        ed.CopyMissionTeams(), nm.TeamMission, NetworkManager.IsTeamMissionCostResponseOk, static sent => ed.charaTeamMissionTemp = sent, answered);

    private static IEnumerator SavePvPTeams(Action<bool> answered) => Save(
        ed.CopyArenaTeams(), nm.TeamPvP, NetworkManager.IsTeamMissionCostResponseOk, static sent => ed.charaTeamPvPTemp = sent, answered);

    private static IEnumerator SaveLeagueTeams(Action<bool> answered) => Save(
        ed.CopyLeagueTeams(), nm.TeamRtPvP2, static code => NetworkManager.IsLeagueResponseOk(code, false, true),
        static sent => ed.charaTeamLeagueTemp = sent, answered);

    /// <param name="teams">
    /// A copy, because the list of teams may still move on to another team. If the request is repeated, the server would reject one without a leader.
    /// </param>
    /// <param name="keep">Stores what the server has, so that later changes are sent, too.</param>
    private static IEnumerator Save<T>(T teams, Action<T, Action<CommonData>, Action<string>> send, Func<StatusCode, bool> isAccepted, Action<T> keep,
        Action<bool> answered)
    {
        bool? isOk = null;
        send(teams, answer =>
        {
            isOk = isAccepted((StatusCode)answer.status_code);
            if (isOk != true) return;
            keep(teams);
            TeamsAreSaved();
        }, _ => isOk = false);
        while (isOk == null) yield return null;
        answered?.Invoke(isOk.Value);
    }

    private static void TeamsAreSaved()
    {
        ed.userInfo.Save();
        ed.isMemberChange = false;
    }
}
