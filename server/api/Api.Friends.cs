using Net;
using static NetworkManager;

namespace Server;

/// <summary>Friends, and requests for friendship.</summary>
internal sealed partial class Api
{
    /// <summary>The number of requests that can wait for an answer.</summary>
    private const int MostRequests = 50;

    private const int MostNamed = 200;

    private void AddFriends()
    {
        Change<FriendListRequestBodyData, ResFriendList>((_, visit) =>
        {
            visit.player.newFriends = 0;
            return new ResFriendList { friend_list = List(FriendsOf(visit.player)) };
        });
        Change<RequestRequestBodyData, ResRequest>(AskForFriendship);
        Tell<RequestListRequestBodyData, ResRequestList>((_, visit) => new ResRequestList { request_list = List(Describe(visit.player.asked, visit.player)) });
        Tell<AcceptListRequestBodyData, ResAcceptList>((_, visit) => new ResAcceptList { accept_list = List(Describe(visit.player.askedBy, visit.player)) });
        Change<AcceptRequestBodyData, ResAccept>(Accept);
        Change<DenyRequestBodyData, ResDeny>((request, visit) =>
        {
            foreach (ulong id in Named(request.deny_player_id_list)) Withdraw(id, visit.player, visit);
            return new ResDeny { friend_new_count = visit.player.newFriends, friend_accept_count = (uint)visit.player.askedBy.Count };
        });
        Change<CancelRequestBodyData, ResCancel>((request, visit) =>
        {
            var cancelled = request.cancel_type == (ushort)GameConfig.FriendListRequestCancelType.All ? [.. visit.player.asked]
                : Named(request.cancel_player_id_list);
            bool isLate = cancelled.Length > 0 && cancelled.All(visit.player.friends.Contains);
            bool isGone = cancelled.Length > 0 && !cancelled.Any(visit.player.asked.Contains);
            foreach (ulong id in cancelled) Withdraw(visit.player, id, visit);
            return isLate ? Refuse<ResCancel>(StatusCode.AlreadyFriend) : isGone ? Refuse<ResCancel>(StatusCode.NoDataPlayerId) : new ResCancel();
        });
        Change<DeleteRequestBodyData, ResDelete>((request, visit) =>
        {
            var player = visit.player;
            player.friends.Remove(request.partner_player_id);
            player.favourites.Remove(request.partner_player_id);
            if (store.Find(request.partner_player_id) is { } partner && partner.friends.Remove(player.id))
            {
                partner.favourites.Remove(player.id);
                visit.others.Add(partner);
            }
            return new ResDelete();
        });
        Change<FavoriteRequestBodyData, ResFavorite>((request, visit) =>
        {
            var marked = visit.player.favourites;
            marked.Remove(request.partner_player_id);
            if (request.favorite_type == (ushort)GameConfig.FriendListFavoriteType.On
                && visit.player.friends.Contains(request.partner_player_id)) marked.Add(request.partner_player_id);
            return new ResFavorite();
        });
        Tell<SearchRequestBodyData, ResSearch>((request, visit) =>
            FindByPublicId(request.public_id, visit.player) is { } found ? new ResSearch { search_result = found }
                : Refuse<ResSearch>(StatusCode.NoDataPlayerId));
        Tell<DetailRequestBodyData, ResDetail>((request, visit) =>
        {
            var details = new OrderedDictionary<string, PlayerData>();
            foreach (ulong id in Named(request.player_id_list))
                if ((Describe([id], visit.player).FirstOrDefault() ?? DescribeComputer(id, visit.player)) is { } other) details[$"{id}"] = other;
            return new ResDetail { player_detail_list = details };
        });
    }

    /// <summary>Shortens lists that are longer than any page needs, since they would keep other players waiting.</summary>
    private static ulong[] Named(ulong[] players) => [.. (players ?? []).Distinct().Take(MostNamed)];

    private ResRequest AskForFriendship(RequestRequestBodyData request, Visit visit)
    {
        var (player, id) = (visit.player, request.partner_player_id);
        if (player.friends.Contains(id)) return Refuse<ResRequest>(StatusCode.AlreadyFriend);
        if (player.asked.Contains(id)) return Refuse<ResRequest>(StatusCode.AlreadyFriendRequest);
        if (player.friends.Count >= player.status.friend_list_max) return Refuse<ResRequest>(StatusCode.FullMyFriendList);
        if (player.asked.Count >= MostRequests) return Refuse<ResRequest>(StatusCode.FullMyFriendRequestList);
        if (IsKnownToAll(id) && player.askedBy.Contains(id))
        {
            MakeFriends(player, id, visit);
            player.newFriends++;
        }
        else if (IsKnownToAll(id)) player.asked.Add(id); // these players accept after the next mission
        else if (DescribeComputer(id, player) != null) return Refuse<ResRequest>(StatusCode.FullPartnerFriendList); // the computer's other players never accept
        else if (id == player.id || store.Find(id) is not { } partner) return Refuse<ResRequest>(StatusCode.NoDataPlayerId);
        else if (partner.friends.Count >= partner.status.friend_list_max) return Refuse<ResRequest>(StatusCode.FullPartnerFriendList);
        else if (partner.askedBy.Count >= MostRequests) return Refuse<ResRequest>(StatusCode.FullPartnerFriendAcceptList);
        else if (player.askedBy.Contains(id)) // both have asked each other
        {
            MakeFriends(player, partner, visit);
            player.newFriends++;
        }
        else
        {
            player.asked.Add(id);
            partner.askedBy.Add(player.id);
            visit.others.Add(partner);
        }
        return new ResRequest();
    }

    private ResAccept Accept(AcceptRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        ulong id = request.partner_player_id;
        var partner = store.Find(id);
        if (!player.askedBy.Contains(id) || partner == null && !IsKnownToAll(id)) return Refuse<ResAccept>(StatusCode.NoDataPlayerId);
        if (player.friends.Count >= player.status.friend_list_max) return Refuse<ResAccept>(StatusCode.FullMyFriendList);
        if (partner?.friends.Count >= partner?.status.friend_list_max) return Refuse<ResAccept>(StatusCode.FullPartnerFriendList);
        if (partner != null) MakeFriends(player, partner, visit);
        else MakeFriends(player, id, visit);
        return new ResAccept { friend_new_count = player.newFriends, friend_accept_count = (uint)player.askedBy.Count };
    }

    /// <summary>Also ends the requests of both players.</summary>
    private void MakeFriends(Player player, ulong partner, Visit visit)
    {
        Withdraw(partner, player, visit);
        Withdraw(player, partner, visit);
        Befriend(player, partner, visit);
    }

    /// <summary>Adds each player to the other's friends.</summary>
    private void MakeFriends(Player player, Player partner, Visit visit)
    {
        MakeFriends(player, partner.id, visit);
        Befriend(partner, player.id, new Visit(visit.request, visit.address) { known = partner });
        partner.newFriends++;
        visit.Change(partner);
    }

    /// <summary>After a mission, the computer's players accept the requests that were sent to them.</summary>
    private void AnswerRequests(Visit visit)
    {
        var player = visit.player;
        foreach (ulong id in player.asked.Where(IsKnownToAll).ToList())
        {
            player.asked.Remove(id);
            if (player.friends.Count >= player.status.friend_list_max) continue;
            MakeFriends(player, id, visit);
            player.newFriends++;
        }
    }

    private void Befriend(Player player, ulong id, Visit visit)
    {
        if (player.friends.Contains(id)) return;
        player.friends.Add(id);
        Count(visit, Deed.Friend, total: (uint)player.friends.Count);
    }

    /// <summary>Ends the player's own request.</summary>
    private void Withdraw(Player player, ulong asked, Visit visit)
    {
        player.asked.Remove(asked);
        if (store.Find(asked) is { } other && other.askedBy.Remove(player.id)) visit.Change(other);
    }

    /// <summary>Ends another player's request to this player.</summary>
    private void Withdraw(ulong asking, Player player, Visit visit)
    {
        player.askedBy.Remove(asking);
        if (store.Find(asking) is { } other && other.asked.Remove(player.id)) visit.Change(other);
    }

    /// <summary>Whether the id belongs to one of the computer's players who lend units.</summary>
    private bool IsKnownToAll(ulong id) => tables.Helpers.Exists(helper => helper.player_id == id);

    // ---- how players see each other -----------------------------------------------------------------------------

    private Player? FindByPublicId(ulong publicId) => store.Find(Player.IdOf(publicId)) is { } player && player.record.public_id == publicId ? player : null;

    private FriendData? FindByPublicId(ulong publicId, Player viewer)
    {
        if (publicId == viewer.record.public_id) return null;
        return FindByPublicId(publicId) is { } found ? Describe(found, viewer)
            : tables.Helpers.Find(helper => Player.PublicIdOf(helper.player_id) == publicId) is { } helper ? Describe(helper, viewer) : null;
    }

    private IEnumerable<FriendData> FriendsOf(Player player) => Describe(player.friends, player);

    private IEnumerable<FriendData> Describe(IEnumerable<ulong> ids, Player viewer) =>
        ids.Select(id => store.Find(id) is { } other ? Describe(other, viewer) : DescribeHelper(id, viewer)).OfType<FriendData>();

    private FriendData? DescribeHelper(ulong id, Player viewer) =>
        tables.Helpers.Find(helper => helper.player_id == id) is { } helper ? Describe(helper, viewer) : null;

    /// <summary>The computer's players always count as having been here today, and whenever they sent a message.</summary>
    private FriendData Describe(FriendData helper, Player viewer)
    {
        var shown = KeepUp(helper, viewer.status.player_rank);
        shown.player_name = tables.Text(viewer.language, helper.player_name);
        shown.last_access_date = shown.last_login_date = viewer.letters.Values.Where(letter => letter.partner_player_id == helper.player_id)
            .Select(static letter => letter.in_date).Append(Clock.Now.AddHours(-1 - (double)(helper.player_id % 12))).Max();
        shown.public_id = Player.PublicIdOf(helper.player_id);
        return SetRelation(SetStanding(shown, viewer), viewer);
    }

    /// <summary>Raises a helper's level with the player's rank: quickly after the first stages, then more slowly.</summary>
    private FriendData KeepUp(FriendData known, uint rank)
    {
        const uint FirstRoads = 10;
        const double Pace = 12;
        var helper = (FriendData)known.Clone();
        if (rank <= FirstRoads) return helper;
        var forms = tables.Forms(helper.chara_id).ConvertAll(tables.Unit);
        helper.player_rank = Math.Min(helper.player_rank + rank - FirstRoads, (uint)tables.LastRank);
        helper.chara_level = Math.Min(helper.chara_level + (uint)(Pace * Math.Sqrt(rank - FirstRoads)), forms[^1].GetMaxLevel());
        var scout = forms.First(form => form.GetMaxLevel() >= helper.chara_level);
        (helper.chara_id, helper.ability_count) = (scout.id, (uint)scout.abilityCount);
        while (scout.GetMaxLevel(helper) < helper.chara_level) helper.exlimit_count++;
        return helper;
    }

    /// <summary>Describes a player, with the unit that the player lends.</summary>
    private FriendData Describe(Player player, Player viewer)
    {
        var record = player.record;
        var leader = record.u_chara.GetValueOrDefault($"{record.support_chara_no}") ?? record.u_chara.Values.First();
        return SetRelation(new FriendData(record.player_name, leader)
        {
            player_id = player.id, public_id = record.public_id, player_rank = player.status.player_rank,
            last_access_date = isInRoom(player.id) ? Clock.Now : player.lastSeen == default ? player.lastLogin : player.lastSeen,
            last_login_date = player.lastLogin, in_date = player.registered,
            rtpvp2_title_id = player.league.standing.title_id, rtpvp2_title_pt = player.league.standing.title_pt,
            rtpvp2_ranking = player.league.standing.ranking,
            rtpvp2_ranking_pt = player.league.standing.ranking_pt, rtpvp2_frame_id = record.rtpvp2_frame_id,
        }, viewer);
    }

    /// <summary>Describes one of the computer's players who only appear in rankings and battles. Null if there is none with that id.</summary>
    private PlayerData? DescribeComputer(ulong id, Player viewer)
    {
        if (tables.LeagueOpponent(id) is { } opponent)
            return new FriendData(opponent.userName,
                new CharaData(opponent.chara_id[0]) { chara_level = opponent.chara_level[0], luck = opponent.chara_luck[0] })
            {
                player_id = id, public_id = Player.PublicIdOf(id), player_rank = opponent.rank, rtpvp2_title_id = opponent.titleId,
                rtpvp2_title_pt = opponent.titlePoint,
                last_access_date = Clock.Now.AddHours(-1), last_login_date = Clock.Now.AddHours(-1),
            };
        if (Computers(OpenRound, viewer, Contest.League).FirstOrDefault(entry => entry.id == id).row is not { } ranked) return null;
        return SetStanding(new FriendData(ranked.player_name, new CharaData(ranked.u_chara.Values.First()))
        {
            player_id = id, public_id = Player.PublicIdOf(id), player_rank = ranked.player_rank,
            last_access_date = Clock.Now.AddHours(-1), last_login_date = Clock.Now.AddHours(-1),
        }, viewer);
    }

    /// <summary>Sets the same results that the league's rankings show for a computer's player.</summary>
    private FriendData SetStanding(FriendData computer, Player viewer)
    {
        var standing = LeagueComputers(OpenRound, viewer).First(entry => entry.id == computer.player_id).standing;
        (computer.rtpvp2_title_pt, computer.rtpvp2_title_id, computer.rtpvp2_ranking_pt) = (standing.title_pt, standing.title_id, standing.ranking_pt);
        if (standing.ranking_pt > 0) computer.rtpvp2_ranking = PlaceOf(computer.player_id, viewer, OpenRound);
        return computer;
    }

    private static FriendData SetRelation(FriendData other, Player viewer)
    {
        other.friend_status = (uint)(viewer.friends.Contains(other.player_id) ? FriendStatus.Friend
            : viewer.asked.Contains(other.player_id) ? FriendStatus.Accept_Friend : FriendStatus.None);
        other.favorite_flag = (byte)(viewer.favourites.Contains(other.player_id) ? 1 : 0);
        return other;
    }

    private static OrderedDictionary<string, FriendData> List(IEnumerable<FriendData> players)
    {
        var list = new OrderedDictionary<string, FriendData>();
        foreach (var player in players) list[$"{player.player_id}"] = player;
        return list;
    }
}
