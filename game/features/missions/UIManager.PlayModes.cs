using Net;
using static GameConfig;
using static SceneList;
using static TransitMode;

/// <summary>The selected mission, and how it is played.</summary>
public partial class UIManager
{
    public void SetSelectStageData(int row, StageData stage, Action continuation)
    {
        var player = ed.userInfo;
        (player.stageTypeIndex, player.stageIndex, player.stageId, player.stagePublicId) = (stage.category, row, stage.id, stage.publicID);
        player.selectMissionData.SetStageData(stage.id, stage.publicID, $"{ed.GetLanguageData("STAGE")}{stage.publicID:#,0}",
            ed.GetLanguageData(stage.langStageNameId), stage.category);
        player.Save();
        continuation();
    }

    /// <summary>
    /// Opens the missions of a stage from another page, or with id 0 those of the last stage. If there are none, all stages of this kind are listed.
    /// </summary>
    public void OpenStage(StageCategory category, int stageId)
    {
        ed.userInfo.stageTypeIndex = (int)category;
        if (ed.GetStageData(category, stageId == 0 ? ed.stageId : stageId) is { } stage)
            SetSelectStageData(0, stage, () => sm.Go(StageKind.Of(category).missions));
        else sm.Go(StageKind.Of(category).stages);
    }

    // ---- play modes ---------------------------------------------------------------------------------------------

    /// <summary>Plays alone, with a helper. An outdated list of helpers is loaded again first.</summary>
    public void OnClickSoloMode()
    {
        if (!nm.CheckUpdateSupportList()) ToSoloMode();
        else nm.SupportList(answer =>
        {
            if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) ToSoloMode();
        });
    }

    public void ToSoloMode()
    {
        ed.friendListType = ExternalData.FriendListType.FriendSelect;
        Choose(BattleMode.Normal, ExternalData.MissionPlayMode.Solo);
        CheckPlayerStamina(ed.getSelectMissionStamina, Mission_StaminaRecovery, () => sm.Go(Friend_Top_Support));
    }

    /// <summary>Opens a room that other players can join.</summary>
    public void OnClickMultiMode()
    {
        Choose(BattleMode.Multi, ExternalData.MissionPlayMode.MultiHost);
        CheckPlayerStamina(ed.getSelectMissionStamina, Mission_StaminaRecovery, () => sm.Go(Location_Top_mission_Host_Setting));
    }

    /// <summary>Joins another player's room. Guests don't pay any stamina.</summary>
    public void OnClickMultiGuestMode()
    {
        Choose(BattleMode.Multi, ExternalData.MissionPlayMode.MultiGuest);
        MultiplayManager.instance.connectCaller = MultiplayManager.CallerType.SelectPlayMode;
        sm.Go(Location_Top_mission_Guest_mode_Setting);
    }

    /// <summary>Wins the battles with tickets, without playing them.</summary>
    public void OnClickBattleSkipMode()
    {
        Choose(BattleMode.Normal, ExternalData.MissionPlayMode.BattleSkip);
        CheckPlayerStamina(ed.getSelectMissionStamina, Mission_StaminaRecovery, () => sm.Go(Location_BattleSkip_Top));
    }

    private static void Choose(BattleMode battle, ExternalData.MissionPlayMode mode)
    {
        ed.battleMode = battle;
        ed.SetMissionPlayMode(mode);
    }

    // ---- start of the battle ------------------------------------------------------------------------------------

    public void OnClickSelectMissionStageSolo()
    {
        var (player, helper) = (ed.userInfo, ed.userInfo.friendData ?? new FriendData());
        SetMissionStart(false);
        ed.subMissionAchievementInfo = new(ed.GetMissionInfo(player.missionId)?.subMission ?? []);
        player.SaveCurrentTeamLuck(Transit_NONE);
        nm.StartSolo(player.missionId, [], helper.player_id, helper.chara_id, helper.chara_level, helper.skill_level, helper.ability_count, helper.luck + 1,
            helper.add_friend_point, answer =>
            {
                var status = (StatusCode)answer.status_code;
                if (status != StatusCode.OK) SetMissionStart(true);
                if (NetworkManager.IsMissionResponseOk(status, status == StatusCode.ClosedMission ? ToOpenStages : null)) SetOut(ed.getSelectMissionStamina);
            });
    }

    /// <summary>Called if the mission has closed while the player was preparing the team.</summary>
    private static void ToOpenStages() => LocationPageManager.BackSelectMissionPage(isStageList: true);

    /// <summary>Shows the stamina cost in the header, then loads the battle.</summary>
    private static void SetOut(int stamina)
    {
        ed.userInfo.DeleteNewMission(ed.missionId);
        sm.SetTransitBackButton(true);
        if (CommonManager.isInstance)
        {
            cm.SetTransitMaskCollider(true);
            cm.HeaderStaminaInfoUpdate(stamina, Load);
        }
        else Load();

        static void Load() => sm.Go(BattleLoader_PageTop);
    }

    private static void SetMissionStart(bool isActive)
    {
        if (sm.GetSceneCache(SceneLocation) is LocationPageManager departure) departure.SetMissionStartButtonActive(isActive);
    }
}
