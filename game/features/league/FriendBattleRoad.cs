using System.Collections;
using Net;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>Two friends in a room have agreed to fight: each tells the server, sees who meets whom, and enters the field.</summary>
public static class FriendBattleRoad
{
    /// <summary>So long a player waits for the other's last word.</summary>
    private const float Patience = 30;

    private static ExternalData ed => ExternalData.instance;
    private static MultiplayManager rooms => MultiplayManager.instance;
    private static UIManager um => UIManager.instance;
    private static CommonManager cm => CommonManager.instance;

    /// <summary>The other player is still there.</summary>
    public static bool HasOpponent => rooms.PlayerCountInRoom > 1;

    /// <param name="isFirst">They tell each other that they have set out. After a first battle they have done so before.</param>
    /// <param name="left">The other player has gone, or says nothing any more.</param>
    public static IEnumerator SetOut(bool isFirst, Action left)
    {
        ed.isMatched = true;
        cm.OpenLeagueMatching(null);
        while (!cm.IsMatchingMyTeamFinished) yield return null;
        bool? isAllowed = null;
        TellServer(answer => isAllowed = answer);
        while (isAllowed == null && HasOpponent) yield return null;
        if (isAllowed == false) yield break; // it has been said why not, and leads away
        if (!HasOpponent)
        {
            left();
            yield break;
        }
        ed.opponentPlayerData = ed.GetOpponentPlayerData();
        if (isFirst) rooms.Announce(rooms.IsHost ? SyncKeyString.LeagueGuest : SyncKeyString.LeagueReady, Code.Prepare);
        rooms.StandbyToBattle();
        bool isSeen = false;
        OnDemandManager.OnDemand(OnDemandManager.OnDemandType.ToLeagueMatching, () => cm.StartLeagueMatchingEffect(() => isSeen = true));
        while (!isSeen) yield return null;
        if (rooms.IsHost) um.SendTokkouStartTime();
        float waited = 0;
        while (!IsAgreed(isFirst) && HasOpponent && waited < Patience)
        {
            waited += Time.unscaledDelta;
            yield return null;
        }
        if (!IsAgreed(isFirst))
        {
            left();
            yield break;
        }
        ed.lastFriendBattleRoomName = rooms.CurrentRoom.Name;
        rooms.SetUpdateCallback(null);
        rooms.ClearSync();
        yield return LeagueBattleRoad.Enter(ExternalData.MissionPlayMode.FriendBattle);
    }

    private static void TellServer(Action<bool> told)
    {
        Action<CommonData> heard = answer => told(NetworkManager.IsLeagueResponseOk((StatusCode)answer.status_code, false, false));
        if (rooms.IsHost)
            NetworkManager.instance.RtPvP2PracticeStartHost(ed.selectedCycleId, ed.otherLeagueTeam.playerID, ed.userInfo.hash, heard,
                ed.DeleteLeagueSaveData);
        else NetworkManager.instance.RtPvP2PracticeStartGuest(ed.selectedCycleId, heard);
    }

    /// <summary>Both have set out, and the guest counts bonuses from the same time as the host.</summary>
    private static bool IsAgreed(bool isFirst) => HasOpponent && (rooms.IsHost || um.isReceiveTokkouStartTime) &&
        (!isFirst || rooms.LastSyancKey is SyncKeyString.LeagueReady or SyncKeyString.BattleStart);
}
