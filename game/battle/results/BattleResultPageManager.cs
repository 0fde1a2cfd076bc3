using System.Collections;
using static AudioManager;
using static ExternalData;
using static TransitMode;

/// <summary>What a battle has brought: the mission's own reward, what the team has learnt, and what was found.</summary>
public partial class BattleResultPageManager : ManagerPageBase
{
    public Transform rootPageBattleResultTitle, rootPageBattleResultMainReward, rootPageBattleResultGetCharaExp, rootPageBattleResultGuestReward,
        rootPageBattleResultFirstMeeting;

    /// <summary>What each unit has learnt.</summary>
    public int totalCharaExp;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneBattleResult);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageBattleResultTitle(this, rootPageBattleResultTitle));
        pages.AddPage(new PageBattleResultMainReward(this, rootPageBattleResultMainReward));
        pages.AddPage(new PageBattleResultGuestReward(this, rootPageBattleResultGuestReward));
        pages.AddPage(new PageBattleResultGetCharaExp(this, rootPageBattleResultGetCharaExp));
        pages.AddPage(new PageBattleResultFirstMeeting(this, rootPageBattleResultFirstMeeting));
        pages.AddPage(new PageStaminaRecovery(this, BattleResult_StaminaRecovery, BattleResult_GuestReward,
            static () => sm.LoadScene(SceneList.SceneLocation, Location_Top_mission_Solo_Setting, false, false, null)));
        OpenScene(BattleResult_MainRewardPrepare);
    }

    private static void Play(SE_Type sound) => am.SE_UI_play(sound, ed.getSEVolume, false);

    private static void Open(TransitMode page) => sm.TransitTo(page, null);

    // ---- from page to page ------------------------------------------------------------------------------------------

    public void OnClickPageBattleResult_MainReward()
    {
        Play(SE_Type.SE_SELECT);
        totalCharaExp = ed.GetMissionInfo(ed.missionId)?.charaExp ?? 0;
        TransitToResultGuestReward(ed.missionResultData);
    }

    /// <summary>To the units, if they have learnt anything, else to what was found.</summary>
    public static void TransitToResultGuestReward(MissionResultData result) => sm.LoadScene(SceneList.SceneBattleResult,
        IsGetCharaExp(result) ? BattleResult_GetCharaExp : BattleResult_GuestReward, false, false, null);

    public static bool IsGetCharaExp(MissionResultData result) => (result.beforeCharas ?? []).Exists(before => before is { chara_no: not 0 } &&
        result.afterCharas.Exists(after => after.chara_no == before.chara_no && (after.chara_level, after.chara_exp) != (before.chara_level, before.chara_exp)));

    public void OnClickPageBattleResultGetCharaExp()
    {
        Play(SE_Type.SE_SELECT);
        Open(BattleResult_GuestReward);
    }
}
