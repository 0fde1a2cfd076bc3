using System.Collections;
using Net;
using static GameConfig;

/// <summary>Saves both teams and starts the league battle.</summary>
public static class LeagueBattleRoad
{
    private static ExternalData ed => ExternalData.instance;

    /// <summary>Also clears what the last mission left in the player's record.</summary>
    /// <param name="kind">A ranked match of the season, or a friend battle.</param>
    public static IEnumerator Enter(ExternalData.MissionPlayMode kind)
    {
        CommonManager.instance.ConnectOpen();
        ed.SetMissionPlayMode(kind);
        (ed.battleMode, ed.missionId) = (BattleMode.League, ed.selectedLeagueMissionId);
        var mission = ed.GetMissionInfo(ed.missionId);
        ed.subMissionAchievementInfo = new(mission?.subMission ?? []);
        ed.userInfo.ResetCurrentTeamLuck();
        var sets = new uint[mission?.mapCount ?? 0];
        yield return ABRManager.instance.Together([.. sets.Select((_, i) =>
            ABRManager.instance.LoadMapInfo(mission.mapList[i], map => sets[i] = (uint)(map.enemySetList.FirstOrDefault()?.enemySetId ?? 0), null))]);
        ed.userInfo.enemySets = [.. sets];
        ed.userInfo.Save();
        var battle = BattleInterruptedData.Load();
        battle.useInterruption = false;
        (battle.startUnits, battle.startEnemies) = (ed.GetLeagueHostTeam.teamCharacters, ed.GetLeagueGuestTeam.teamCharacters);
        (battle.map.missionId, battle.version) = (ed.missionId, NetworkManager.appVersion);
        battle.Save();
        CommonManager.instance.ConnectClose();
        SceneManager.instance.Go(TransitMode.Battle_Main);
    }
}
