using Net;
using Server;
using static GameConfig;
using static GameManager;
using static MapItem;

namespace Speed;

/// <summary>The player's battles.</summary>
internal sealed partial class CuriousPlayer
{
    private const ushort Lost = 2;

    /// <summary>The missions that were lost today. They are tried again on the next day.</summary>
    private HashSet<uint> lost = [];
    /// <summary>The number of battles of each unit. In missions that have been won before, the units with the fewest battles are used.</summary>
    private readonly Dictionary<uint, int> journeys = [];
    private int matches;
    /// <summary>The map that the last battle has reached, and the highest number of hits in a row.</summary>
    private ushort floor;
    private uint hits;
    private uint seed;

    /// <summary>Plays the first mission that hasn't been won. If there is none, plays one that a task requires, or any other.</summary>
    private bool Travel(StageKind road)
    {
        ed.ApplyAllStageData();
        var missions = road.missionProgress(ed).Where(static stage => ed.IsOpenStage((uint)stage.Key)).SelectMany(static stage => stage.Value)
            .Where(mission => !lost.Contains((uint)mission.Key) && IsOpen((uint)mission.Key)).ToList();
        if (missions.Count == 0) return false;
        uint id = (uint)missions.Find(static mission => !mission.Value).Key;
        bool isKnown = id == 0;
        if (isKnown) id = missions.Select(static mission => (uint)mission.Key).OrderByDescending(IsWanted).ThenBy(static _ => Random.Shared.Next()).First();
        var stage = ed.GetCacheStageData(id);
        UIManager.instance.SetSelectStageData(0, stage, static () => { });
        UIManager.instance.SetSelectMissionData(id, null);
        if (ed.getStamina < ed.getSelectMissionStamina) return false;

        Own.u_chara_team_mission = StoryPlayer.ChooseTeam(Own, isKnown ? scout => -journeys.GetValueOrDefault(LineOf(scout)) : null);
        Ask(static heard => nm.TeamMission(Own.u_chara_team_mission, heard, null));
        foreach (uint line in ed.getCurrentTeamCharaDatas.Where(static scout => scout != null).Select(LineOf))
            journeys[line] = journeys.GetValueOrDefault(line) + 1;
        Ask(nm.SupportList);
        var helper = ed.userInfo.friendData = nm.supportListData.support_list.Values.ElementAt((int)(seed % nm.supportListData.support_list.Count));
        if (!Ask(heard => nm.StartSolo(id, [], helper.player_id, helper.chara_id, helper.chara_level, helper.skill_level, helper.ability_count, helper.luck + 1,
            helper.add_friend_point, heard), $"the way to {id}")) return false;
        if (!Fight(id, BattleMode.Normal))
        {
            lost.Add(id);
            return Ask(static heard => nm.GiveUp(Lost, ed.userInfo.hash, 1, heard));
        }
        diary.Meet(stage);
        foreach (var campaign in ed.GetMissionCampaigns((uint)stage.id).Keys) diary.Meet(campaign);
        uint[] reached = [.. ed.getSubMissionAchievements];
        foreach (var goal in ed.GetMissionInfo(id).subMission.Where(goal => reached.Contains((uint)goal.id))) diary.Meet(goal);
        return Ask(heard => nm.ResultSolo(ed.userInfo.hash, reached, ed.userInfo.selectMissionData.getCoin, [], [], heard));

        static bool IsOpen(uint mission) => ed.GetLimitedMission(mission)?.count != 0 && ed.GetMissionInfo(mission).openJewelLimitedTotalCount
            <= ed.getPlayerGemLimitedTotalCount(nm.GetStageLimitedGemId((uint)ed.GetCacheStageData(mission).id));
        static bool IsWanted(uint mission) =>
            ed.getAchievementOpenDataList.Exists(task => task.getSettingData.value2 == mission && !ed.IsCompleteAchievement(new((uint)task.id, false)));
    }

    /// <summary>Uses a ticket to skip a mission that has been won before.</summary>
    private bool Skip()
    {
        int id = StageKind.All.Where(static road => road.hasLists).SelectMany(static road => road.missionProgress(ed))
            .Where(static stage => ed.IsOpenStage((uint)stage.Key)).SelectMany(static stage => stage.Value).Where(static mission => mission.Value && ed.GetLimitedMission((uint)mission.Key)?.count != 0)
            .MaxBy(static _ => Random.Shared.Next()).Key;
        if (id == 0) return false;
        UIManager.instance.SetSelectStageData(0, ed.GetCacheStageData((uint)id), static () => { });
        UIManager.instance.SetSelectMissionData((uint)id, null);
        return ed.IsValidBattleSkip() && ed.getStamina >= ed.getSelectMissionStamina
            && Ask(heard => nm.Skip((uint)id, 1, ed.userInfo.selectMissionData.getCoin, heard));
    }

    /// <summary>Refills the stamina for a jewel.</summary>
    private bool Rest() => ed.getStamina < ed.getMaxStamina / 2 && ed.getPlayerJewel > 0 && Ask(nm.Stamina);

    /// <summary>Enters the tower once a day, with all units.</summary>
    private bool Climb()
    {
        if (!ed.SetTowerMissionData() || ed.getStamina < ed.selectedTowerStamina || !lost.Add(ed.selectedTowerMissionId)) return false;
        for (ed.currentTowerTeamNo = 1; ed.GetTowerTeamCharaDatas(ed.currentTowerTeamNo).Count > 0; ed.currentTowerTeamNo++) ed.AutoBrigadeTeam();
        if (!Ask(static heard => nm.StartSRoad(ed.selectedTowerMissionId, ed.GetTowerTeamAllCharaNos(), heard))) return false;
        return Fight(ed.selectedTowerMissionId, BattleMode.Tower)
            ? Ask(heard => nm.ResultSRoad(ed.userInfo.hash, ed.GetUsedTowerTeam(), "", [.. ed.getSubMissionAchievements],
                ed.userInfo.selectMissionData.getCoin, hits, heard))
            : Ask(heard => nm.GiveUpSRoad(ed.userInfo.hash, ed.GetUsedTowerTeam(), "", Lost, floor, heard));
    }

    /// <summary>
    /// Fights against a phantom if there is one, or else against the opponent with the fewest points. Sometimes, the one with the most points is selected.
    /// </summary>
    private bool FightInArena()
    {
        if (ed.getPvPStamina == 0) return false;
        var best = StoryPlayer.ChooseTeam(Own)["1"];
        Own.u_chara_team_pvp["1"] = new()
        {
            team_no = 1, main_team_flag = 1, member1_chara_no = best.member1_chara_no, member2_chara_no = best.member2_chara_no,
            member3_chara_no = best.member3_chara_no,
        };
        Ask(static heard => nm.TeamPvP(Own.u_chara_team_pvp, heard, null));
        Ask(nm.PvPTop);
        Ask(nm.OpponentList);
        ed.PvPOopponentData = ed.GetAllEncountPhantom() is [var phantom, ..] ? new() { player_id = phantom.phantom_id }
            : ed.getOpponentDatas.OrderBy(static other => other.pvp_point).ElementAt(seed % 5 == 0 ? ^1 : 0);
        if (!Ask(static heard => nm.PvPStart(ed.getOpenPvPId, ed.PvPOopponentData.player_id, [], heard))) return false;
        foreach (var campaign in ed.GetPvPCampaigns().Keys) diary.Meet(campaign);
        uint result = Fight(ExternalData.ArenaMission, BattleMode.PvP) ? 1u : 2;
        return Ask(heard => nm.Result(ed.userInfo.hash, result, ed.damageTo, ed.damageFrom, 1, heard));
    }

    /// <summary>Plays two matches a day against the computer, when the beginners' tasks have been completed.</summary>
    private bool FightInLeague()
    {
        const int MostMatches = 2;
        if (!ed.isCompleteBeginnerAchievement || matches == MostMatches || !ed.SetLeagueMissionData()) return false;
        bool isRead = false;
        ResourceManager.instance.StartRoutine(ResourceManager.instance.LoadLeagueResources(ed.getOpenLeagueCycleId, ed.getCurrentLeagueSeasonId,
            () => isRead = true, null));
        while (!isRead) World.Step();
        Ask(static heard => nm.RtPvP2Top(ed.getOpenLeagueCycleId, true, heard));
        if (ed.selectedSeasonType == RTPvPChampSeasonData.SeasonType.Final && !(ed.isCompleteJoinFinal && ed.isOpenFinal)) return false;
        ed.CreateLeagueCPUOtherTeamData();
        ed.userInfo.hash = $"match {seed}";
        if (!Ask(static heard => nm.RtPvP2StartHost(ed.selectedCycleId, ed.selectedSeasonId, ed.otherLeagueTeam.playerID, ed.userInfo.hash, heard, null)))
            return false;
        matches++;
        foreach (var campaign in ed.GetRtPvP2Campaigns().Keys) diary.Meet(campaign);
        foreach (var limit in ed.GetLeagueSpecialRuleData(ed.GetCurrentSpecialRuleIds()) ?? []) diary.Meet(limit.rule);
        (ed.opponentPlayerData, ed.myLeagueTeam) = (ed.GetOpponentPlayerData(), ExternalData.LeagueTeam.ConvertLeagueTeamData(ed));
        UIManager.instance.isStartMatchingCpu = true;
        Fight(ed.selectedLeagueMissionId, BattleMode.League);
        UIManager.instance.isStartMatchingCpu = false;
        var end = ed.opponentPlayerData;
        return Ask(heard => nm.RtPvP2Result(ed.userInfo.hash, end.leagueResultType, end.giveupType, end.turn, end.combo, "", heard));
    }

    private bool Fight(uint mission, BattleMode mode)
    {
        BattleInterruptedData.gAutoType = StoryPlayer.HabitOf(seed);
        BattleWitness.heard = (kind, _) =>
        {
            diary.Meet(kind);
            if (mode == BattleMode.League) return;
            foreach (var potion in Enum.GetValues<MainType>())
                if (kind.Equals(BattleItemManager.ItemStatus.Of(new() { mainType = potion })?.potionType)) diary.Meet(potion);
        };
        ed.battleMode = mode;
        BareBattle.Enter(mission, ++seed);
        Clock.Ahead += BattleTime;
        if (mode != BattleMode.League) BareBattle.Play();
        else while (!BareBattle.PlayMatchTurn()) { }
        var end = BareBattle.Battle.GetPhase();
        if (end is not (Phase.GameClear or Phase.GameOver or Phase.VSResult)) diary.Complain($"the battle of {mission} stops at {end}");
        (floor, hits) = ((ushort)BareBattle.Battle.mapIndex, (uint)BareBattle.Battle.getMaxCombo);
        BareBattle.Leave();
        (ed.battleMode, BattleWitness.heard) = (BattleMode.Normal, null);
        return end == Phase.GameClear;
    }
}
