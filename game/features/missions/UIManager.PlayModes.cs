using Net;
using static GameConfig;
using static SceneList;
using static TransitMode;

/// <summary>Which mission the player has chosen, and how he plays it.</summary>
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

    /// <summary>From elsewhere to a stage's missions; without an id to those that were shown last. If there are none, all stages of this kind are offered.</summary>
    public void OpenStage(StageCategory category, int stageId)
    {
        ed.userInfo.stageTypeIndex = (int)category;
        if (ed.GetStageData(category, stageId == 0 ? ed.stageId : stageId) is { } stage)
            SetSelectStageData(0, stage, () => sm.Go(StageKind.Of(category).missions));
        else sm.Go(StageKind.Of(category).stages);
    }

    // ---- ways to play -------------------------------------------------------------------------------------------

    /// <summary>Alone, with a helper. Those who can help are asked for when the last list is old.</summary>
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

    /// <summary>In a room of his own, which others join.</summary>
    public void OnClickMultiMode()
    {
        Choose(BattleMode.Multi, ExternalData.MissionPlayMode.MultiHost);
        CheckPlayerStamina(ed.getSelectMissionStamina, Mission_StaminaRecovery, () => sm.Go(Location_Top_mission_Host_Setting));
    }

    /// <summary>In somebody else's room, where guests pay nothing.</summary>
    public void OnClickMultiGuestMode()
    {
        Choose(BattleMode.Multi, ExternalData.MissionPlayMode.MultiGuest);
        MultiplayManager.instance.connectCaller = MultiplayManager.CallerType.SelectPlayMode;
        sm.Go(Location_Top_mission_Guest_mode_Setting);
    }

    /// <summary>Not at all: tickets win the battles.</summary>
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

    // ---- the battle begins --------------------------------------------------------------------------------------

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

    /// <summary>From a mission that has closed while the player made his team ready for it.</summary>
    private static void ToOpenStages() => LocationPageManager.ToMissions(isStageList: true);

    /// <summary>The bar above shows what it costs; then the battle is loaded.</summary>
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
