using static TransitMode;

/// <summary>The mission that is fought next, and what it costs.</summary>
public partial class UIManager
{
    public void SetSelectMissionData(uint missionId, Action continuation)
    {
        ed.missionId = missionId;
        if (ed.GetMissionInfo(missionId) is { } mission)
            ed.userInfo.selectMissionData.SetMissionData((int)missionId, ed.IsMissionClear(missionId), mission.publicID,
                ed.GetLanguageData(mission.langMissionTitleId),
                ed.GetSubMissionProgress(missionId), false);
        ed.userInfo.Save();
        OnDemandManager.FetchBattleAhead();
        continuation?.Invoke();
    }

    /// <summary>Once more, or the next mission, with the same helper. The way back leads to the others.</summary>
    public void OnClickSoloModeRematch()
    {
        ed.friendListType = ExternalData.FriendListType.FriendSelect;
        CheckPlayerStamina(ed.getSelectMissionStamina, BattleResult_StaminaRecovery, static () => sm.Go(Location_Top_mission_Solo_Setting));
    }

    /// <summary>Who lacks stamina can get some on a page of its own, unless not even a full bar would do.</summary>
    public void CheckPlayerStamina(int needed, TransitMode recovery, Action continuation)
    {
        if (ed.getStamina >= needed) continuation();
        else if (ed.getMaxStamina >= needed) sm.Go(recovery);
        else if (CommonManager.isInstance) cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.StaminaLow, static close => close());
    }
}
