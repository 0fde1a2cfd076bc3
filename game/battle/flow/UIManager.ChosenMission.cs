using static TransitMode;

/// <summary>The mission that is played next, and its cost.</summary>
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

    /// <summary>Plays the mission again, or the next one, with the same helper. Going back leads to the other helpers.</summary>
    public void OnClickSoloModeRematch()
    {
        ed.friendListType = ExternalData.FriendListType.FriendSelect;
        CheckPlayerStamina(ed.getSelectMissionStamina, BattleResult_StaminaRecovery, static () => sm.Go(Location_Top_mission_Solo_Setting));
    }

    /// <summary>If the player lacks stamina, opens a page to recover some, unless even a full bar wouldn't be enough.</summary>
    public void CheckPlayerStamina(int needed, TransitMode recovery, Action continuation)
    {
        if (ed.getStamina >= needed) continuation();
        else if (ed.getMaxStamina >= needed) sm.Go(recovery);
        else if (CommonManager.isInstance) cm.OpenConfirmDialog(CommonManager.ConfirmDialogType.StaminaLow, static close => close());
    }
}
