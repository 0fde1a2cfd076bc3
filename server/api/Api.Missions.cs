using static NetworkManager;

namespace Server;

/// <summary>Teams, and what keeps a player going.</summary>
internal sealed partial class Api
{
    private void AddMissions()
    {
        On<TeamMissionRequestBodyData, CommonData>(SaveTeams);
        On<StaminaRequestBodyData, ResStamina>(Refresh);
    }

    private CommonData SaveTeams(TeamMissionRequestBodyData request, Visit visit)
    {
        var owned = visit.player.record.u_chara;
        var teams = request.u_chara_team_mission ?? new();
        bool isSound = teams.Values.Count(static team => team.main_team_flag != 0) == 1 && teams.Values.All(team =>
            new[] { team.member1_chara_no, team.member2_chara_no, team.member3_chara_no, team.member4_chara_no, team.member5_chara_no }
                .Where(static member => member != 0).ToList() is { Count: > 0 } members &&
            members.Distinct().Count() == members.Count && members.All(member => owned.ContainsKey($"{member}")));
        if (!isSound) return Refuse<CommonData>(StatusCode.BadRequest);
        visit.player.record.u_chara_team_mission = teams;
        return new CommonData();
    }

    /// <summary>One jewel fills the bar.</summary>
    private ResStamina Refresh(StaminaRequestBodyData request, Visit visit)
    {
        var status = visit.player.status;
        uint most = tables.Rank(status.player_rank).stamina;
        if (status.stamina >= most) return Refuse<ResStamina>(StatusCode.FullStamina);
        if (status.stone_free + status.stone_purchase == 0) return Refuse<ResStamina>(StatusCode.Conflict);
        if (status.stone_free > 0) status.stone_free--;
        else status.stone_purchase--;
        status.stamina = most;
        return new ResStamina { u_status = status };
    }
}
