using Net;

/// <summary>The team that the players of a room form together.</summary>
public partial class ExternalData
{
    private const int MostGuests = 2, UnitsOfEach = 2, RoomTeamSize = 6;

    /// <summary>
    /// Each player brings two units. With one guest, the host brings four. Without guests, the other places are empty. The team ends at a player with fewer
    /// than two units.
    /// </summary>
    public List<CharaData> getMultiTeamCharaData
    {
        get
        {
            var guests = multi_player_list?.multi_guest?.Values.Where(guest => guest != null).ToList() ?? [];
            if (multi_player_list?.multi_host is not { } host || guests.Count > MostGuests) return [];
            var team = host.u_chara_multi.Take(UnitsOfEach);
            bool isWhole = host.u_chara_multi.Count >= UnitsOfEach;
            foreach (var guest in guests)
            {
                isWhole &= guest.u_chara_multi.Count >= UnitsOfEach;
                if (isWhole) team = team.Concat(guest.u_chara_multi);
            }
            if (isWhole && guests.Count == 1 && host.u_chara_multi.Count >= 2 * UnitsOfEach) team = team.Concat(host.u_chara_multi.Skip(UnitsOfEach));
            if (isWhole && guests.Count == 0) team = team.Concat(new CharaData[RoomTeamSize]);
            return team.Take(RoomTeamSize).Select(static chara => chara ?? new()).ToList();
        }
    }

    /// <summary>Whether this player has brought the unit. The number alone doesn't prove it, since other players' units may have the same one.</summary>
    public bool IsOwnInRoom(CharaData chara) => chara != null && IsExsistCharaData(chara.chara_no)
        && (multi_player_list.multi_guest?.Values ?? Enumerable.Empty<MultiJoinPlayerData>()).Prepend(multi_player_list.multi_host)
            .Any(player => player?.player_id == getPlayerId && player.u_chara_multi.Contains(chara));

    /// <summary>Whether a team that another player's program has sent is possible. Places may be empty, except the leader's.</summary>
    public bool CanBe(IReadOnlyList<CharaData> team) => team is [{ chara_id: not 0 }, ..] && team.Count <= RoomTeamSize
        && team.All(scout => scout is null or { chara_id: 0 } || units.GetValueOrDefault(scout.chara_id) is { } unit && scout.chara_level > 0 && scout.chara_level <= unit.GetMaxLevel());

    /// <summary>Whether the team of a room's member is possible.</summary>
    public bool CanBe(MultiJoinPlayerData player) => player is { u_chara_multi: { } team } && CanBe(team);

    /// <summary>Whether the teams of all members are possible. Empty teams are allowed, since a host may send the list before it knows all teams.</summary>
    public bool CanBe(MultiPlayerListData room) => room != null && (room.multi_guest?.Values ?? Enumerable.Empty<MultiJoinPlayerData>()).Append(room.multi_host)
        .All(player => player is null or { u_chara_multi.Count: 0 } || CanBe(player));

    public void ResetMultiPlayerListData() => multi_player_list = new();
}
