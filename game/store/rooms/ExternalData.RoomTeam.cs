using Net;

/// <summary>Who fights together in a room.</summary>
public partial class ExternalData
{
    private const int MostGuests = 2, UnitsOfEach = 2, RoomTeamSize = 6;

    /// <summary>Everybody brings two units. With one guest the host brings four, and alone the other places are empty.</summary>
    public List<CharaData> getMultiTeamCharaData
    {
        get
        {
            var guests = multi_player_list?.multi_guest?.Values.Where(guest => guest != null).ToList() ?? [];
            if (multi_player_list?.multi_host is not { } host || guests.Count > MostGuests) return [];
            var team = host.u_chara_multi.Take(UnitsOfEach).Concat(guests.SelectMany(guest => guest.u_chara_multi));
            if (guests.Count == 1) team = team.Concat(host.u_chara_multi.Skip(UnitsOfEach));
            if (guests.Count == 0) team = team.Concat(Enumerable.Range(0, RoomTeamSize).Select(_ => new CharaData()));
            return team.Take(RoomTeamSize).ToList();
        }
    }

    /// <summary>The player has brought it himself. Others' units may bear the numbers of his.</summary>
    public bool IsOwnInRoom(CharaData chara) => chara != null && IsExsistCharaData(chara.chara_no)
        && (multi_player_list.multi_guest?.Values ?? Enumerable.Empty<MultiJoinPlayerData>()).Prepend(multi_player_list.multi_host)
            .Any(player => player?.player_id == getPlayerId && player.u_chara_multi.Contains(chara));

    public void ResetMultiPlayerListData() => multi_player_list = new();
}
