using System.Collections;
using static UIManager;

namespace Speed;

/// <summary>The same as <see cref="WayIn"/> for two who fight each other: one opens a room, and the other looks for its number.</summary>
internal sealed class WayToMatch(bool isHost)
{
    private const string Number = "0200015";
    private const double ReadingTime = 2;

    private double next;
    private bool hasBegun, hasMet;

    private static ExternalData ed => ExternalData.instance;
    private static UIManager um => UIManager.instance;
    private static MultiplayManager rooms => MultiplayManager.instance;

    /// <summary>A frame of it. True as soon as he is on the way to the battle.</summary>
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

    private void BeginAgain() => (hasBegun, ed.isMatched, next) = (false, false, Time.unscaledNow + ReadingTime);

    /// <summary>The host sets out as soon as the guest knows his team, and the guest follows him.</summary>
    private void Agree()
    {
        hasMet = true;
        if (rooms.LastSyancKey == (isHost ? SyncKeyString.LeagueHost : SyncKeyString.LeagueGuest))
            um.StartRoutine(FriendBattleRoad.SetOut(_ => BeginAgain()));
    }
}
