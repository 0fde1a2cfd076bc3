using Net;
using static GameConfig;

/// <summary>Writes down who meets whom, and enters the league's field.</summary>
public static class LeagueBattleRoad
{
    private static ExternalData ed => ExternalData.instance;

    /// <param name="kind">A match of the season, or one between friends.</param>
    public static void Enter(ExternalData.MissionPlayMode kind)
    {
        ed.SetMissionPlayMode(kind);
        (ed.battleMode, ed.missionId) = (BattleMode.League, ed.selectedLeagueMissionId);
        ed.userInfo.Save();
        var battle = BattleInterruptedData.Load();
        battle.useInterruption = false;
        (battle.startUnits, battle.startEnemies) = (ed.GetLeagueHostTeam.teamCharacters, ed.GetLeagueGuestTeam.teamCharacters);
        (battle.map.missionId, battle.version) = (ed.missionId, NetworkManager.appVersion);
        battle.Save();
        SceneManager.instance.LoadScene(SceneList.SceneBattle, TransitMode.Battle_Main, false, false, null);
    }
}
