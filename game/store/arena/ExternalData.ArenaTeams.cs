using Net;

/// <summary>The teams that fight in the arena.</summary>
public partial class ExternalData
{
    private const int ArenaTeamSize = 3;

    /// <summary>The three members, with null for empty places. Empty if there is no team.</summary>
    public CharaData[] getCurrentPvPTeamCharaDatas => currentArenaTeam is { } team ? team.members.Select(GetPlayerCharaData).ToArray() : [];

    /// <summary>The same units by their places in a battle, without partners.</summary>
    public CharaData[] getCurrentPvPTeamAddFriendCharaDatas =>
        getCurrentPvPTeamCharaDatas.SelectMany(chara => new[] { chara, null }).ToArray();

    /// <summary>The opponent's units, which the server has sent at the start. Empty places have an empty unit.</summary>
    public CharaData[] getPvPOpponentTeam
    {
        get
        {
            var team = nm.pvpStartData?.opponent_chara_list?.Values.Select(chara => chara is { chara_id: not 0 } ? new CharaData(chara)
                : new()).ToList() ?? [];
            while (team.Count < ArenaTeamSize) team.Add(new());
            return [.. team];
        }
    }
}
