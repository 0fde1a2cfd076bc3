using static TransitMode;

/// <summary>The chosen mission: what it asks for, what it pays, what lies on its fields, and the ways to play it.</summary>
public partial class MissionPageManager
{
    [Serializable]
    public class DataPageMissionPlayMode
    {
        public MissionSubject missionSubject;
        public MissionGoals missionSpacialRewardItems;
        public GimmickSymbolManager gimmickSymbolManager;
        /// <summary>Who can be met there.</summary>
        public SceneObject found;
        public List<UnitIconBase> drops = [];
        public UILabel staminaValue;
    }

    public DataPageMissionPlayMode dataPageMissionPlayMode = new();

    private sealed class PageMissionPlayMode(MissionPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageMissionPlayMode data = manager.dataPageMissionPlayMode;

        public override bool isOnTransitMode(TransitMode mode) => mode == Mission_PlayMode;

        public override void Start()
        {
            base.Start();
            var chosen = ed.userInfo.selectMissionData;
            uint id = (uint)chosen.mission_id;
            data.missionSubject.SetMissionData(chosen, null);
            data.gimmickSymbolManager.InitGimmickData(id);
            if (ed.GetMissionInfo(id) is not { } mission) return;
            data.missionSpacialRewardItems.Initialize(id, mission);
            data.staminaValue.text = MissionListItem.StaminaText(mission, chosen.stage_id);
            ShowDrops(id, mission.missionDropComplete.dropUnits);
        }

        /// <summary>Grey until they have come along once.</summary>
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

    public void OnClickSoloMode()
    {
        am.SE_UI_play(AudioManager.SE_Type.SE_MODE_CHANGE_AUDIO, ed.getSEVolume, false);
        um.OnClickSoloMode();
    }
}
