using System.Runtime.CompilerServices;
using Code = MultiplayPlayer.ActionStateCode;

namespace Speed;

/// <summary>
/// Does the work of the pages between the selection of a team and a battle with others, because there are no pages here. Where a player would read that
/// something has failed, it starts again.
/// </summary>
/// <param name="guests">The number of guests that a host waits for. 0 for a guest.</param>
internal sealed class WayIn(int guests, BadPost post)
{
    private const string Number = "48151";
    private const int RoomSize = 3;
    private const double ReadingTime = 2;

    private double next, idleSince;
    private bool hasBegun, isAsked, isInside, isLeaving;

    private static ExternalData ed => ExternalData.instance;
    private static UIManager um => UIManager.instance;
    private static MultiplayManager rooms => MultiplayManager.instance;
    private static Code state => rooms.CurrentPlayerState;

    /// <summary>Runs a frame. Returns true as soon as the battle is about to open.</summary>
    public bool Step()
    {
        if ((TransitMode)ed.transitParamTo == TransitMode.Battle_Main) return true;
        if (Time.unscaledNow < next) return false;
        if (!hasBegun) Begin();
        else if (isLeaving) WaitForStart();
        else if (isInside) Wait();
        else Enter();
        if (hasBegun && rooms.isFailed) BeginAgain();
        return false;
    }

    private void Begin()
    {
        (hasBegun, isAsked, isInside, isLeaving) = (true, false, false, false);
        rooms.ConnectStop();
        rooms.GetAndResetLeaveCause();
        (rooms.isFailed, um.isClickStandbyOk, um.isChangePlayerList) = (false, true, false);
        ed.userInfo.roomSetting = new(true, Number, false, "", "");
        ed.InitializeMultiPlayerList();
        if (guests > 0) um.ConnectMultiHost();
        else um.ConnectMultiGuest(Number);
    }

    private void BeginAgain() => (hasBegun, next) = (false, Time.unscaledNow + ReadingTime);

    private void Enter()
    {
        if (!um.CheckConnectMulti(null)) return;
        isAsked &= state is not (Code.Disconnect or Code.Connecting);
        if (guests > 0)
        {
            if (state == Code.Entered) isInside = true;
            else if (state == Code.InLobby && !(isAsked = !isAsked && OpenRoom())) um.FailedCreateRoom();
        }
        else if (um.IsTransitToGuestStandby()) isInside = true;
        else if (state is not (Code.InLobby or Code.Entering)) { }
        else if (!isAsked) isAsked = um.CheckRoomList(null) && state == Code.InLobby && rooms.JoinRoom(rooms.RoomInfoList.Values.First(), "");
        else if (rooms.GetAndResetLeaveCause() is var cause and not (LeaveCause.None or LeaveCause.MySelf)) um.FailedJoinRoom(cause, null);
    }

    private static bool OpenRoom()
    {
        var leader = ed.getCurrentTeamLeaderData;
        return rooms.CreateRoom(ed.getPlayerRank, leader, RoomSize, "", "", ed.stageId, ed.stageTypeIndex, ed.missionId, 0, ed.getTeamTrendPoint, leader.grade);
    }

    private void Wait()
    {
        if (guests == 0 && um.CheckReceiveMissionDataGuest())
        {
            (isLeaving, idleSince) = (true, Time.unscaledNow);
            um.OnClickSelectMissionStageMultiGuest();
        }
        else if (state is Code.Disconnect or Code.Connecting or Code.Entering ? !rooms.isCurrentRoom : state == Code.InLobby) BeginAgain();
        else if (guests > 0 && ed.multi_player_list.multi_guest.Count == guests)
        {
            (isLeaving, idleSince) = (true, Time.unscaledNow);
            um.OnClickSelectMissionStageMultiHost();
        }
    }

    /// <summary>If no request is running for a while, the game has shown a notice that the battle doesn't start.</summary>
    private void WaitForStart()
    {
        if (!post.isIdle) idleSince = Time.unscaledNow;
        if (Time.unscaledNow - idleSince < ReadingTime) return;
        if (guests == 0) BeginAgain();
        else
        {
            isLeaving = false;
            WaitOn(um);
        }
    }

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "WaitOn")]
    private static extern void WaitOn(UIManager hub);
}
