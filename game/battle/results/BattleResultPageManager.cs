using System.Collections;
using static ExternalData;
using static GameConfig;
using static TransitMode;

/// <summary>
/// The result of a battle, sheet by sheet: the mission's own reward, the experience of the team, and the found units and items. Trials and the tower also give
/// rewards for their maps.
/// </summary>
public partial class BattleResultPageManager : ManagerPageBase
{
    public Transform rootPageBattleResultTitle, rootPageBattleResultMainReward, rootPageBattleResultGetCharaExp, rootPageBattleResultGuestReward,
        rootPageBattleResultFirstMeeting, rootPageBattleResultTowerFirstClearReward, rootPageBattleResultTowerMapReward,
        rootPageBattleResultTowerRareBossReward,
        rootPageBattleResultTowerGetCharaExp;

    /// <summary>The experience that each unit has gained.</summary>
    public int totalCharaExp;

    /// <summary>The mission of this result. Another one may already be selected.</summary>
    private uint playedMission;
    private SelectMissionData playedSubject;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneBattleResult);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        (playedMission, playedSubject) = (ed.missionId, ed.userInfo.selectMissionData.Clone());
        if (ed.isBeginnerPopupDone) ed.beginnerPopupState = AchievementPopupState.before; // the home page shows the reward of a finished beginner's task again
        totalCharaExp = ed.GetMissionInfo(playedMission)?.charaExp ?? 0;
        pages.AddPage(new PageBattleResultTitle(this, rootPageBattleResultTitle));
        pages.AddPage(new PageBattleResultMainReward(this, rootPageBattleResultMainReward));
        pages.AddPage(new PageBattleResultGuestReward(this, rootPageBattleResultGuestReward));
        AddFirstMeetingPage();
        pages.AddPage(new PageBattleResultGetCharaExp(this, rootPageBattleResultGetCharaExp));
        pages.AddPage(new PageBattleResultTowerFirstClearReward(this, rootPageBattleResultTowerFirstClearReward));
        pages.AddPage(new PageBattleResultTowerMapReward(this, rootPageBattleResultTowerMapReward));
        pages.AddPage(new PageBattleResultTowerRareBossReward(this, rootPageBattleResultTowerRareBossReward));
        pages.AddPage(new PageBattleResultTowerGetCharaExp(this, rootPageBattleResultTowerGetCharaExp));
        pages.AddPage(new PageStaminaRecovery(this, BattleResult_StaminaRecovery, BattleResult_GuestReward,
            static () => sm.Go(Location_Top_mission_Solo_Setting), BattleResult_StaminaRecoveryJewelError));
        pages.AddPage(new PlainPage(this, null, BattleResult_StaminaRecoveryJewelError,
            static () => um.CheckJewellPurchaseDialog(static () => sm.Go(BattleResult_GuestReward))));
        OpenScene(BattleResult_MainRewardPrepare);
    }

    private partial void AddFirstMeetingPage();

    // ---- navigation -------------------------------------------------------------------------------------------------

    public void OnClickPageBattleResult_MainReward()
    {
        dataPageBattleResultMainReward.okButton.SetActive(false);
        Play(SE_Type.SE_SELECT);
        var mission = ed.GetMissionInfo(ed.missionId);
        switch ((StageCategory)ed.stageTypeIndex)
        {
            case StageCategory.Trial: LoadMapData(mission?.mapCount ?? 0, static () => sm.Go(BattleResult_TrialReward)); break;
            case StageCategory.SRoad:
                totalCharaExp = 0; // in the tower, units only gain experience from the enemies that their teams have met
                LoadMapData(ed.sroadResultData.clearMap, ed.sroadResultData.map_first_event_info is { Count: > 0 }
                    ? static () => sm.Go(BattleResult_TowerFirstClearReward) : toMapOrRareBossRewardPage);
                break;
            default: TransitToResultGuestReward(ed.missionResultData); break;
        }
    }

    /// <summary>Goes to the units if they have gained experience, otherwise to the found units and items.</summary>
    public static void TransitToResultGuestReward(MissionResultData result) =>
        sm.Go(IsGetCharaExp(result) ? BattleResult_GetCharaExp : BattleResult_GuestReward);

    public static bool IsGetCharaExp(MissionResultData result) => (result.beforeCharas ?? []).Exists(before => before is { chara_no: not 0 } &&
        result.afterCharas.Exists(after => after.chara_no == before.chara_no
            && (after.chara_level, after.chara_exp) != (before.chara_level, before.chara_exp)));

    public void OnClickPageBattleResultGetCharaExp() => sm.Go(BattleResult_GuestReward);

    private static void toMapOrRareBossRewardPage() =>
        sm.Go(ed.sroadResultData.map_event_info is { Count: > 0 } ? BattleResult_TowerMapReward : BattleResult_TowerRareBossReward);

    public void OnClickPageBattleResult_TowerFirstClearReward() => toMapOrRareBossRewardPage();

    public void OnClickPageBattleResult_TowerMapReward() => sm.Go(BattleResult_TowerRareBossReward);

    /// <summary>After the sums, only the experience of the units is left to show.</summary>
    public void OnClickPageBattleResult_TowerRareBossReward()
    {
        if ((StageCategory)ed.stageTypeIndex == StageCategory.Trial) TransitToResultGuestReward(ed.missionResultData);
        else if (IsGetCharaExp(ed.sroadResultData)) sm.Go(BattleResult_TowerGetCharaExp);
        else LeaveTower();
    }

    public void OnClickPageBattleResult_TowerGetCharaExp() => LeaveTower();

    /// <summary>Returns to the tower if it is still open.</summary>
    private static void LeaveTower()
    {
        bool isOver = ed.sroadResultData.denyContinue || !ed.SetTowerMissionData();
        sm.Go(isOver ? Home_Home : Tower_Top);
    }
}
