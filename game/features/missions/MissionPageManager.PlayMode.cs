using Net;
using static TransitMode;

/// <summary>The selected mission: its goals, its rewards, the field effects on its maps, and the ways to play it.</summary>
public partial class MissionPageManager
{
    [Serializable]
    public class DataPageMissionPlayMode
    {
        public MissionSubject missionSubject;
        public CommonMissionSpacialRewardItems missionSpacialRewardItems;
        public GimmickSymbolManager gimmickSymbolManager;
        /// <summary>The units that can join the player there.</summary>
        public SceneObject found;
        public List<UnitIconBase> drops = [];
        public UILabel staminaValue, playsLeft;
        /// <summary>Moves to the left if the button also shows the remaining attempts.</summary>
        public SceneObject stamina;
        public MissionPlayModeButton soloButton, multiButton, multiGuestButton, battleSkipButton;
        public UIGrid otherModes;
        public UILabel battleSkipBillValueLabel;
        /// <summary>Shown if the mission can only be played in one way.</summary>
        public SceneObject caution;
        public UILabel cautionLabel;
    }

    public DataPageMissionPlayMode dataPageMissionPlayMode = new();

    private sealed class PageMissionPlayMode(MissionPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageMissionPlayMode data = manager.dataPageMissionPlayMode;

        public override bool isOnTransitMode(TransitMode mode) => mode == Mission_PlayMode;

        public override void End()
        {
            base.End();
            LockBars(false);
        }

        public override void Start()
        {
            base.Start();
            LockBars(true);
            var chosen = ed.userInfo.selectMissionData;
            uint id = (uint)chosen.mission_id;
            data.missionSubject.SetMissionData(chosen, null);
            data.gimmickSymbolManager.InitGimmickData(id);
            SetPlayMode(ed.GetStageData((GameConfig.StageCategory)ed.stageTypeIndex, ed.stageId));
            if (ed.GetMissionInfo(id) is not { } mission) return;
            data.missionSpacialRewardItems.Initialize(id, mission);
            data.staminaValue.text = MissionListItem.StaminaText(mission, chosen.stage_id);
            var limited = ed.GetLimitedMission(id);
            data.playsLeft.text = limited == null ? "" : ed.GetLanguageData("common_name_775", limited.count, limited.limitedCount);
            data.stamina.transform.localPosition = data.stamina.transform.localPosition with { x = limited == null ? 0 : -80 };
            ShowDrops(id, mission.missionDropComplete.dropUnits);
        }

        private void SetPlayMode(StageData stage)
        {
            if (stage == null) return;
            SetPlayModeIcon(stage);
            SetPlayModeCaution(stage);
            SetBattleSkipButton();
        }

        private void SetPlayModeIcon(StageData stage)
        {
            data.soloButton.SetEnable(stage);
            foreach (var button in (MissionPlayModeButton[])[data.multiButton, data.multiGuestButton])
            {
                if (MultiplayManager.hasRooms) button.SetEnable(stage);
                else button.SetEnable(false);
            }
        }

        private void SetPlayModeCaution(StageData stage)
        {
            string warning = StageEnum.GetPlayModeWarningLangID(stage);
            data.caution.SetActive(warning != "");
            data.cautionLabel.text = warning == "" ? "" : ed.GetLanguageData(warning);
        }

        /// <summary>Hidden during the first lessons.</summary>
        private void SetBattleSkipButton()
        {
            data.battleSkipButton.sceneObject.SetActive(!ed.isNowTutorialPlay);
            data.otherModes.Reposition();
            data.battleSkipButton.Get<UIButton>().SetOpen(ed.IsValidBattleSkip(), ed.GetLanguageData(ed.IsClearMissionSolo() ? "mission_no_ticket" : "mission_skip_why"));
            data.battleSkipBillValueLabel.text = $"{ed.getBattleSkipBill:#,0}";
            data.battleSkipBillValueLabel.color = ed.hasBattleSkipBill ? Color.white : new(1, 0.35f, 0.3f);
        }

        /// <summary>Units are grey until they have joined the player once.</summary>
        private void ShowDrops(uint missionId, uint[] units)
        {
            var found = ed.GetMissionDropCompleteData(missionId)?.GetDropNormalFlagArray();
            int shown = 0;
            for (int i = 0; i < units.Length; i++)
            {
                if (units[i] == 0) continue;
                data.drops[shown].EditUnitData(units[i]);
                data.drops[shown++].SetDisableColor(found?[i] != true);
            }
            for (int i = 0; i < data.drops.Count; i++) data.drops[i].sceneObject.SetActive(i < shown);
            data.found.SetActive(shown > 0);
        }
    }

    public void OnClickSoloMode() => Begin(um.OnClickSoloMode);
    public void OnClickBattleSkipMode() => Begin(um.OnClickBattleSkipMode);
    public void OnClickMultiMode() => PlayTogether(NetworkManager.TapMultiScene.mission_host_start, um.OnClickMultiMode);
    public void OnClickMultiGuestMode() => PlayTogether(NetworkManager.TapMultiScene.mission_guest_start, um.OnClickMultiGuestMode);

    private static void Begin(Action start)
    {
        Play(SE_Type.SE_MODE_CHANGE_AUDIO);
        start();
    }

    /// <summary>Starts if the server allows it. Otherwise the player is told why.</summary>
    private static void PlayTogether(NetworkManager.TapMultiScene scene, Action start) => Begin(() => nm.TapMulti(scene, answer =>
    {
        if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) start();
    }));
}
