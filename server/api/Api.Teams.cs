using Net;
using static NetworkManager;

namespace Server;

/// <summary>The teams for missions, the arena and the league.</summary>
internal sealed partial class Api
{
    private const uint TeamsOfEach = 5, MostTeams = 20;

    private void AddTeams()
    {
        Change<TeamMissionRequestBodyData, CommonData>((request, visit) =>
        {
            var (player, teams) = (visit.player, request.u_chara_team_mission);
            if (Examine(player, teams) is not StatusCode.OK and var refusal) return Refuse<CommonData>(refusal);
            uint most = tables.Rank(player.status.player_rank).cost;
            if (teams.Values.Any(team => MembersOf(team).Sum(member => CostOf(player.record.u_chara[$"{member}"])) > most))
                return Refuse<CommonData>(StatusCode.ExceedCharaTeamMissionCostLimit);
            player.record.u_chara_team_mission = teams;
            EndLesson(player, GameConfig.TutorialProgress.Mission1);
            return new CommonData();
        });
        Change<TeamPvPRequestBodyData, CommonData>(static (request, visit) =>
        {
            if (Examine(visit.player, request.u_chara_team_pvp, canBeEmpty: true) is not StatusCode.OK and var refusal) return Refuse<CommonData>(refusal);
            visit.player.record.u_chara_team_pvp = request.u_chara_team_pvp;
            return new CommonData();
        });
        Change<TeamLeague2RequestBodyData, CommonData>(static (request, visit) =>
        {
            if (Examine(visit.player, request.u_chara_team_rtpvp2, canBeEmpty: true) is not StatusCode.OK and var refusal) return Refuse<CommonData>(refusal);
            visit.player.record.u_chara_team_rtpvp2 = request.u_chara_team_rtpvp2;
            return new CommonData();
        });
    }

    /// <summary>
    /// Checks that the teams are numbered, that exactly one is the main team and has a leader, and that no unit is in a team twice or belongs to another
    /// player. If the player doesn't have a unit any more, it was used up in another window, and this one has to load the player again.
    /// </summary>
    /// <param name="canBeEmpty">Whether the main team may be empty, since it is the one that the player has looked at last.</param>
    private static StatusCode Examine<T>(Player player, OrderedDictionary<string, T> teams, bool canBeEmpty = false) where T : CharaTeam
    {
        var (main, isOutdated) = (0, false);
        foreach (var (key, team) in teams ?? new())
        {
            var members = MembersOf(team);
            if (team.team_no is 0 or > MostTeams || key != $"{team.team_no}" || members.Distinct().Count() < members.Count) return StatusCode.BadRequest;
            if (team.main_team_flag != 0 && (team.members[0] == 0 && !canBeEmpty || ++main > 1)) return StatusCode.BadRequest;
            isOutdated |= !members.TrueForAll(member => player.record.u_chara.ContainsKey($"{member}"));
        }
        return main != 1 ? StatusCode.BadRequest : isOutdated ? StatusCode.Conflict : StatusCode.OK;
    }

    private static List<ulong> MembersOf(CharaTeam team) => [.. team.members.Where(static member => member != 0)];

    private int CostOf(CharaData unit)
    {
        int[] rates = tables.Parameters.abiCostDownRate;
        return tables.Unit(unit.chara_id).GetCostWithAbility(unit.ability_count, rates.Length > 0 ? rates[Math.Min(unit.ability_count, rates.Length - 1)] : 0);
    }
}
