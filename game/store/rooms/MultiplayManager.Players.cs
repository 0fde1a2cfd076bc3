/// <summary>The players of the room, the players who have left, and who controls which place.</summary>
public partial class MultiplayManager
{
    private const int Places = 3;

    /// <summary>The ids of the players by their places in the host's room, as last reported to the others.</summary>
    public string[] playerIdList { get; private set; }

    /// <summary>The players who had left before the mission was won.</summary>
    public readonly List<ulong> leftPlayerIdList = [];

    /// <summary>The players who started the battle together.</summary>
    public readonly MultiplayPlayer[] MultiPlayerList = new MultiplayPlayer[Places];

    /// <summary>The id of the player who controls each place of the battle, or "0". It changes when a player leaves.</summary>
    public string[] MultiList => Client?.OrderedIds;

    /// <summary>The random seed that all players of the room share.</summary>
    public uint randomSeed => Client?.randomSeed ?? 0;

    /// <summary>Whether the player who opened the room is in it.</summary>
    public bool IsHostPlayerExist => GetPlayerByUserId(RoomCreatePlayerID) != null;

    public int PlayerCountInRoom => CurrentRoom is not { } room ? 0
        : Math.Min(room.PlayerCount, MultiList?.Count(static id => id != MultiplayClient.Nobody) ?? int.MaxValue);

    [Offered]
    public int PlayerCountOnStart => isCurrentRoom ? Client.OrderedPlayers?.Length ?? 0 : 0;
    public bool isAnybodySilent => Client is { isAnybodySilent: true };
    public int LeftPlayerCount => Client?.leftIdsCount ?? 0;

    public MultiplayPlayer GetPlayerByIndex(int index) => isCurrentRoom ? Client.IndexedPlayers?.ElementAtOrDefault(index) : null;

    public MultiplayPlayer GetPlayerByUserId(string id) => CurrentRoom?.Players.Values.FirstOrDefault(player => player.UserId == id);

    /// <summary>Updates <see cref="playerIdList"/>. Returns whether a player has been added.</summary>
    public bool UpdatePlayerListInRoom()
    {
        if (playerIdList == null || !isCurrentRoom) return false;
        bool isChanged = false;
        for (int i = 0; i < playerIdList.Length; i++)
        {
            string id = GetPlayerByIndex(i)?.UserId;
            isChanged |= id != null && playerIdList[i] != id;
            playerIdList[i] = id;
        }
        return isChanged && playerIdList[0] != null;
    }

    /// <summary>Returns the next player who has lost the place. Each is returned only once. Empty if there is none.</summary>
    public string PullLeftPlayerId() => Client?.PullLeftPlayerId() ?? "";

    /// <summary>Returns the name of that player. Null if the player wasn't present when the battle began.</summary>
    public string PullLeftPlayerName()
    {
        string id = PullLeftPlayerId();
        return MultiPlayerList.FirstOrDefault(player => player != null && player.UserId == id)?.NickName;
    }

    /// <summary>Starts a battle with the players who are in the room now, in this order.</summary>
    public void StandbyToBattle()
    {
        if (Client?.SetOrderedIdsList(Places) == true) Client.OrderedPlayers.Take(Places).ToArray().CopyTo(MultiPlayerList, 0);
    }

    /// <summary>Gives the places of members who never arrived to the host. Returns their names, separated by commas.</summary>
    public string CheckAndRebuildPlayersOrder()
    {
        var members = ExternalData.instance.multi_player_list;
        if (MultiList is not { } ids || members?.multi_host == null) return "";
        string[] order = [.. ids.Select(_ => $"{members.multi_host.player_id}")];
        List<string> absent = [];
        int place = 1;
        foreach (var guest in members.multi_guest.Values)
        {
            if (!MultiPlayerList.Any(player => player?.UserId == $"{guest.player_id}")) absent.Add(guest.player_name);
            else if (place < order.Length) order[place] = $"{guest.player_id}";
            place++;
        }
        if (absent.Count > 0) order.CopyTo(ids, 0);
        return string.Join(", ", absent);
    }

    public void CheckLeftPlayerAtMissionClear()
    {
        var there = CurrentRoom?.Players.Values.Select(static player => player.UserId).ToList() ?? [Client?.UserId];
        leftPlayerIdList.Clear();
        leftPlayerIdList.AddRange(MultiPlayerList.Where(player => player != null && !there.Contains(player.UserId))
            .Select(static player => ulong.Parse(player.UserId)));
    }
}
