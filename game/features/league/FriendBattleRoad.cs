using System.Collections;
using Net;
using static CommonManager;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>Starts a battle between two friends in a room: each registers it on the server, sees the opponent and enters the battle.</summary>
public static class FriendBattleRoad
{
    /// <summary>How long a player waits for the other one's last message, in seconds.</summary>
    public const float Patience = 30;

    private static ExternalData ed => ExternalData.instance;
    private static MultiplayManager rooms => MultiplayManager.instance;
    private static UIManager um => UIManager.instance;
    private static CommonManager cm => CommonManager.instance;

    /// <summary>Whether the other player is still in the room.</summary>
    public static bool HasOpponent => rooms.PlayerCountInRoom > 1;

    public static ConfirmDialogType whyAlone =>
        rooms.wasLeft ? ConfirmDialogType.LeagueFriendBattleResultOpponentLeftFromRoom : ConfirmDialogType.LeagueConnectOut;

    /// <summary>
    /// The host registers the battle first, then the guest. Each step waits for the other player's message, so that a lost connection never leaves one of them
    /// alone in the battle.
    /// </summary>
    /// <param name="end">Called if the battle doesn't start, with the reason, or null if the player has already read it.</param>
    public static IEnumerator SetOut(Action<ConfirmDialogType?> end)
    {
        bool isHost = rooms.IsHost, isOver = false;
        yield return StartMyMatching();
        if (!isHost) yield return Await(static () => rooms.HasHeard(SyncKeyString.LeagueGuest));
        if (isOver) yield break;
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
        SendBattleReady();
        yield return StartOtherMatching();
        yield return Await(isHost ? static () => rooms.HasHeard(SyncKeyString.LeagueReady) : static () => um.isReceiveTokkouStartTime);
        if (isOver) yield break;
        if (isHost) um.SendTokkouStartTime(); // the guest waits for it
        ed.lastFriendBattleRoomName = rooms.CurrentRoom.Name;
        rooms.SetUpdateCallback(null);
        rooms.ClearSync();
        yield return LeagueBattleRoad.Enter(ExternalData.MissionPlayMode.FriendBattle);

        IEnumerator Await(Func<bool> isSaid)
        {
            for (float waited = 0; !isSaid() && HasOpponent && waited < Patience; waited += Time.unscaledDelta) yield return null;
            if (!HasOpponent) End(whyAlone);
            else if (!isSaid()) End(ConfirmDialogType.LeagueConnectOut);
        }

        void End(ConfirmDialogType? reason)
        {
            isOver = true;
            ed.DeleteLeagueSaveData();
            end(reason);
        }
    }

    /// <summary>Shows the player's own team.</summary>
    private static IEnumerator StartMyMatching()
    {
        ed.isMatched = true;
        cm.OpenLeagueMatching(null);
        while (!cm.IsMatchingMyTeamFinished) yield return null;
    }

    private static void SendBattleReady()
    {
        ed.opponentPlayerData = ed.GetOpponentPlayerData();
        rooms.Announce(rooms.IsHost ? SyncKeyString.LeagueGuest : SyncKeyString.LeagueReady, Code.Prepare);
    }

    /// <summary>Shows the opponent's team.</summary>
    private static IEnumerator StartOtherMatching()
    {
        bool isSeen = false;
        rooms.StandbyToBattle();
        OnDemandManager.OnDemand(OnDemandManager.OnDemandType.ToLeagueMatching, () => cm.StartLeagueMatchingEffect(() => isSeen = true));
        while (!isSeen) yield return null;
    }

    private static void TellServer(Action<CommonData> heard)
    {
        if (rooms.IsHost)
            NetworkManager.instance.RtPvP2PracticeStartHost(ed.getOpenLeagueCycleId, ed.otherLeagueTeam.playerID, ed.userInfo.hash, heard,
                ed.DeleteLeagueSaveData);
        else NetworkManager.instance.RtPvP2PracticeStartGuest(ed.getOpenLeagueCycleId, heard);
    }
}
