/// <summary>Who is in the room, who was, and whose turn it is.</summary>
public partial class MultiplayManager
{
    private const int Places = 3;

    /// <summary>Who sits where in the host's room, as far as the others have been told.</summary>
    public string[] playerIdList { get; private set; }

    /// <summary>Who had gone when the mission was won.</summary>
    public readonly List<ulong> leftPlayerIdList = [];

    /// <summary>Those who went to battle together.</summary>
    public readonly MultiplayPlayer[] MultiPlayerList = new MultiplayPlayer[Places];

    /// <summary>Who plays each place of the battle; "0" is nobody. It changes when somebody goes.</summary>
    public string[] MultiList => Client?.OrderedIds;

    /// <summary>What all players of the room draw their chance from.</summary>
    public uint randomSeed => Client?.randomSeed ?? 0;

    /// <summary>The room's opener is in it.</summary>
    public bool IsHostPlayerExist => GetPlayerByUserId(RoomCreatePlayerID) != null;

    public int PlayerCountInRoom => CurrentRoom is not { } room ? 0
        : Math.Min(room.PlayerCount, MultiList?.Count(static id => id != MultiplayClient.Nobody) ?? int.MaxValue);

    [Offered]
    public int PlayerCountOnStart => isCurrentRoom ? Client.OrderedPlayers?.Length ?? 0 : 0;
    public bool isAnybodySilent => Client is { isAnybodySilent: true };
    public int LeftPlayerCount => Client?.leftIdsCount ?? 0;

    public MultiplayPlayer GetPlayerByIndex(int index) => isCurrentRoom ? Client.IndexedPlayers?.ElementAtOrDefault(index) : null;

    public MultiplayPlayer GetPlayerByUserId(string id) => CurrentRoom?.Players.Values.FirstOrDefault(player => player.UserId == id);

    /// <summary>True if somebody has come who isn't in <see cref="playerIdList"/>.</summary>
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

    /// <summary>The next who has lost his place. Each is told once; empty if there is none.</summary>
    public string PullLeftPlayerId() => Client?.PullLeftPlayerId() ?? "";

    /// <summary>His name. Null if he wasn't there when the battle began.</summary>
    public string PullLeftPlayerName()
    {
        string id = PullLeftPlayerId();
        return MultiPlayerList.FirstOrDefault(player => player != null && player.UserId == id)?.NickName;
    }

    /// <summary>The room goes to battle: who is there now plays, in this order.</summary>
    public void StandbyToBattle()
    {
        if (Client?.SetOrderedIdsList(Places) == true) Client.OrderedPlayers.Take(Places).ToArray().CopyTo(MultiPlayerList, 0);
    }

    /// <summary>The host plays for members who never arrived. Their names, with commas; empty if all are there.</summary>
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
