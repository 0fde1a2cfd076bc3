using Notice = CommonManager.ConfirmDialogType;

/// <summary>
/// Checks of status codes that only the screens can explain. They return true if the screen can continue. Otherwise they show a notice whose button leads to a
/// page where the player can continue.
/// </summary>
public partial class NetworkManager
{
    public static void ResetConflickResponseTransitMask(StatusCode code)
    {
        if (ed.playerParamInfo.m_resetConflickResponseTransit.Contains(code)) overlay?.ReleaseBackButton();
    }

    public static bool IsConflictResponseOk(StatusCode code)
    {
        ResetConflickResponseTransitMask(code);
        return code == StatusCode.OK || BeginAnew(code, true);
    }

    public static bool IsTutorialConflictResponseOk(StatusCode code)
    {
        ResetConflickResponseTransitMask(code);
        if (code == StatusCode.OK) return true;
        return code == StatusCode.Conflict ? Tell(Notice.GameDataUpdate, LoadBoot) : BeginAnew(code, true);
    }

    /// <summary>In local play mode, the game always continues.</summary>
    public static bool IsStartUpConflictResponseOk(StatusCode code)
    {
        ResetConflickResponseTransitMask(code);
        bool isTold = code is StatusCode.BadRequest or StatusCode.Forbidden or StatusCode.RequiredNewestVersion
            or StatusCode.InternalServerError;
        return code == StatusCode.OK || ed.IsLocalPlayMode || BeginAnew(code, !isTold);
    }

    public static bool IsMissionResponseOk(StatusCode code, Action callback)
    {
        ResetConflickResponseTransitMask(code);
        return code switch
        {
            StatusCode.OK => true,
            StatusCode.NotOpenMission => Tell(Notice.MissionNoOpen, callback),
            StatusCode.ClosedMission => Tell(Notice.MissionClose, callback),
            StatusCode.ExceedLimitedTimesMission => Tell(Notice.ExceedLimit, callback + LoadHome),
            _ => Tell(Notice.NetworkConflict, callback + LoadBoot),
        };
    }

    public static bool IsPvPResponseOk(StatusCode code)
    {
        ResetConflickResponseTransitMask(code);
        switch (code)
        {
            case StatusCode.OK:
                ed.UpdateMaintenance(StatusCode.ServiceUnavailablePvp, false);
                return true;
            case StatusCode.NotOpenPvp: return Tell(Notice.NoOpenPvP, null);
            case StatusCode.ClosedPvp: return Tell(Notice.ClosePvP, null);
            case StatusCode.ServiceUnavailablePvp:
                ed.UpdateMaintenance(code, true);
                return Tell(Notice.Maintenance, () =>
                {
                    LoadHome();
                    ed.UpdateMaintenance(code, false);
                });
            default: return Tell(Notice.NetworkConflict, LoadBoot);
        }
    }

    /// <param name="ticketList_state">Whether no ticket draw is open any more. The notice's button then leads to the page of all draws.</param>
    public static bool IsGashaResponseOk(StatusCode code, bool ticketList_state)
    {
        ResetConflickResponseTransitMask(code);
        ed.isViewGashaOtherDialog = code != StatusCode.OK;
        return code switch
        {
            StatusCode.OK => true,
            StatusCode.NotOpenGasha => Tell(Notice.GashaNoOpen, LoadGacha),
            StatusCode.ClosedGasha => Tell(Notice.GashaClose, ticketList_state ? LoadGacha : LoadTicketGacha),
            StatusCode.ServiceUnavailableGashaRare or StatusCode.ServiceUnavailableGashaEvent or StatusCode.ServiceUnavailableGashaFriend
                or StatusCode.ServiceUnavailableGashaTicket or StatusCode.ServiceUnavailableGashaStepup
                or StatusCode.ServiceUnavailableGashaFree =>
                Tell(Notice.Maintenance, LoadGacha),
            StatusCode.ServiceUnavailableGashaTutorial => Tell(Notice.Maintenance, LoadBoot),
            _ => Tell(Notice.NetworkConflict, LoadBoot),
        };
    }

    public static bool IsTeamMissionCostResponseOk(StatusCode code)
    {
        ResetConflickResponseTransitMask(code);
        if (code == StatusCode.OK) return true;
        if (code != StatusCode.ExceedCharaTeamMissionCostLimit) return Tell(Notice.NetworkConflict, LoadBoot);
        int team = ed.GetTeamCostOverDeckIndex();
        return team < 1 ? Tell(Notice.TeamCostOver, null) : Tell(Notice.TeamCostOver, null, team);
    }

    public static bool IsJewelShopResponseOk(StatusCode code)
    {
        ResetConflickResponseTransitMask(code);
        return code switch
        {
            StatusCode.OK => true,
            StatusCode.NotOpenJewelShopItem or StatusCode.ClosedJewelShopItem => Tell(Notice.TavolenCloseItem, null),
            StatusCode.ServiceUnavailableShopJewel => Tell(Notice.Maintenance, null),
            _ => Tell(Notice.NetworkConflict, LoadBoot),
        };
    }

    /// <param name="isDownloadScene">Whether the player is on the way to home. The notice is shown, and the player continues.</param>
    public static bool IsLeagueResponseOk(StatusCode code, bool isDownloadScene, bool isTeamRtPvP2)
    {
        ResetConflickResponseTransitMask(code);
        const StatusCode Whole = StatusCode.ServiceUnavailableRtpvp2, Part = StatusCode.ServiceUnavailableRtpvp2Portion;
        Action home = isDownloadScene ? null : LoadHome;
        switch (code)
        {
            case StatusCode.OK:
                if (!isTeamRtPvP2)
                {
                    ed.UpdateMaintenance(Whole, false);
                    ed.UpdateMaintenance(Part, false);
                }
                return true;
            case StatusCode.NotOpenRtpvp2Cycle: Tell(Notice.NotOpenCycle, home); break;
            case StatusCode.NotOpenRtpvp2Season: Tell(Notice.NotOpenPeriod, home); break;
            case StatusCode.ClosedRtpvp2Cycle: Tell(Notice.FinishCycle, home); break;
            case StatusCode.ClosedRtpvp2Season: Tell(Notice.FinishOpenPeriod, home); break;
            case StatusCode.ServiceUnavailableRtpvp: Tell(Notice.Maintenance, home); break;
            case Whole or Part:
                Tell(Notice.Maintenance, () =>
                {
                    if (!isDownloadScene)
                    {
                        if (code == Whole) LoadHome();
                        else LoadLeague();
                        ed.UpdateMaintenance(code == Whole ? Part : Whole, false);
                    }
                    ed.UpdateMaintenance(code, true);
                });
                break;
            default: Tell(Notice.NetworkConflict, LoadBoot); break;
        }
        return isDownloadScene;
    }

    private static bool Tell(Notice notice, Action then, params object[] values)
    {
        overlay?.OpenConfirmDialog(notice, then, values);
        return false;
    }

    /// <summary>Restarts the game after a notice. During the boot, its own error page shows the error.</summary>
    private static bool BeginAnew(StatusCode code, bool isBootTold)
    {
        if (isBootTold) overlay?.OpenBootError(0, LoadBoot);
        return Tell(Notice.NetworkConflict, LoadBoot);
    }
}
