using Net;

/// <summary>Who fights in the arena.</summary>
public partial class ExternalData
{
    private const int ArenaTeamSize = 3;

    /// <summary>The three members, null in empty places; nobody without a team.</summary>
    public CharaData[] getCurrentPvPTeamCharaDatas => currentArenaTeam is { } team ? team.members.Select(GetPlayerCharaData).ToArray() : [];

    /// <summary>The same by their places in a battle, where nobody stands behind them.</summary>
    public CharaData[] getCurrentPvPTeamAddFriendCharaDatas =>
        getCurrentPvPTeamCharaDatas.SelectMany(chara => new[] { chara, null }).ToArray();

    /// <summary>The opponent's units as the server told them at the start; an empty unit in an empty place.</summary>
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
