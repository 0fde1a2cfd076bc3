using System.Collections;
using Net;
using static CommonManager;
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

    public static ConfirmDialogType whyAlone =>
        rooms.wasLeft ? ConfirmDialogType.LeagueFriendBattleResultOpponentLeftFromRoom : ConfirmDialogType.LeagueConnectOut;

    /// <param name="isFirst">They tell each other that they have set out. After a first battle they have done so before.</param>
    /// <param name="end">Nobody fights. It gets the reason, unless the player has read it.</param>
    public static IEnumerator SetOut(bool isFirst, Action<ConfirmDialogType?> end)
    {
        ed.isMatched = true;
        cm.OpenLeagueMatching(null);
        while (!cm.IsMatchingMyTeamFinished) yield return null;
        StatusCode? answer = null;
        if (HasOpponent) TellServer(heard => answer = (StatusCode)heard.status_code);
        while (answer == null && HasOpponent) yield return null;
        if (!HasOpponent || answer == StatusCode.ConflictGuest)
        {
            End(whyAlone);
            yield break;
        }
        if (!NetworkManager.IsLeagueResponseOk(answer.Value, false, false))
        {
            End(null);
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
            End(whyAlone);
            yield break;
        }
        ed.lastFriendBattleRoomName = rooms.CurrentRoom.Name;
        rooms.SetUpdateCallback(null);
        rooms.ClearSync();
        yield return LeagueBattleRoad.Enter(ExternalData.MissionPlayMode.FriendBattle);

        void End(ConfirmDialogType? reason)
        {
            ed.DeleteLeagueSaveData(); // the next start would tell of a defeat
            end(reason);
        }
    }

    private static void TellServer(Action<CommonData> heard)
    {
        if (rooms.IsHost)
            NetworkManager.instance.RtPvP2PracticeStartHost(ed.getOpenLeagueCycleId, ed.otherLeagueTeam.playerID, ed.userInfo.hash, heard,
                ed.DeleteLeagueSaveData);
        else NetworkManager.instance.RtPvP2PracticeStartGuest(ed.getOpenLeagueCycleId, heard);
    }

    /// <summary>Both have set out, and the guest counts bonuses from the same time as the host.</summary>
    private static bool IsAgreed(bool isFirst) => HasOpponent && (rooms.IsHost || um.isReceiveTokkouStartTime) &&
        (!isFirst || rooms.LastSyancKey is SyncKeyString.LeagueReady or SyncKeyString.BattleStart);
}
