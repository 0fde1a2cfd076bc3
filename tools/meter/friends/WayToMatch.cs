using System.Collections;
using static UIManager;

namespace Speed;

/// <summary>The same as <see cref="WayIn"/> for a match between two players: one opens a room, and the other searches for its number.</summary>
internal sealed class WayToMatch(bool isHost)
{
    private const string Number = "0200015";
    private const double ReadingTime = 2;

    private double next;
    private bool hasBegun, hasMet;

    private static ExternalData ed => ExternalData.instance;
    private static UIManager um => UIManager.instance;
    private static MultiplayManager rooms => MultiplayManager.instance;

    /// <summary>Runs a frame. Returns true as soon as the battle is about to open.</summary>
    public bool Step()
    {
        if ((TransitMode)ed.transitParamTo == TransitMode.Battle_Main) return true;
        if (Time.unscaledNow < next || ed.isMatched) return false;
        if (!hasBegun) Begin();
        else if (!um.CheckConnectMulti(null) || um.notFountTargetRoom || hasMet && !isHost && !FriendBattleRoad.HasOpponent) BeginAgain();
        else if (um.isInRoom && FriendBattleRoad.HasOpponent) Agree();
        return false;
    }

    private void Begin()
    {
        (hasBegun, hasMet) = (true, false);
        rooms.ConnectStop();
        rooms.GetAndResetLeaveCause();
        rooms.isFailed = false;
        ed.otherLeagueTeam = new();
        if (isHost) ed.SetFriendBattleId(Number);
        else um.originalPW = Number;
        um.SetupBattleOkFriendBattle(isHost ? FrienfBattleMatchingMode.Host : FrienfBattleMatchingMode.Guest);
    }

    private void BeginAgain()
    {
        rooms.ConnectStop();
        (hasBegun, ed.isMatched, next) = (false, false, Time.unscaledNow + ReadingTime);
    }

    /// <summary>The host starts the battle as soon as the guest has received the host's team, and the guest follows.</summary>
    private void Agree()
    {
        hasMet = true;
        if (rooms.LastSyancKey == (isHost ? SyncKeyString.LeagueHost : SyncKeyString.LeagueGuest))
            um.StartRoutine(FriendBattleRoad.SetOut(_ => BeginAgain()));
    }
}
