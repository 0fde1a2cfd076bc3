using Net;
using static NetworkManager;

namespace Server;

/// <summary>Who goes on a mission.</summary>
internal sealed partial class Api
{
    private void AddTeams() => Change<TeamMissionRequestBodyData, CommonData>(SaveTeams);

    private CommonData SaveTeams(TeamMissionRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        var teams = request.u_chara_team_mission ?? new();
        if (teams.Values.Count(static team => team.main_team_flag != 0) != 1) return Refuse<CommonData>(StatusCode.BadRequest);
        foreach (var team in teams.Values)
        {
            var members = MembersOf(team);
            if (members.Count == 0 || members.Distinct().Count() < members.Count || !members.TrueForAll(member => player.record.u_chara.ContainsKey($"{member}")))
                return Refuse<CommonData>(StatusCode.BadRequest);
            if (members.Sum(member => CostOf(player.record.u_chara[$"{member}"])) > tables.Rank(player.status.player_rank).cost)
                return Refuse<CommonData>(StatusCode.ExceedCharaTeamMissionCostLimit);
        }
        player.record.u_chara_team_mission = teams;
        return new CommonData();
    }

    private static List<ulong> MembersOf(CharaTeamMissionData team) =>
        new[] { team.member1_chara_no, team.member2_chara_no, team.member3_chara_no, team.member4_chara_no, team.member5_chara_no }.Where(static member => member != 0).ToList();

    private int CostOf(CharaData unit)
    {
        int[] rates = tables.Parameters.abiCostDownRate;
        return tables.Unit(unit.chara_id).GetCostWithAbility(unit.ability_count, rates.Length > 0 ? rates[Math.Min(unit.ability_count, rates.Length - 1)] : 0);
    }
}
