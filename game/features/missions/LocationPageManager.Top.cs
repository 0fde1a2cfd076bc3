using static GameConfig;
using static TransitMode;

/// <summary>The teams before a mission, or without one.</summary>
public partial class LocationPageManager
{
    [Serializable]
    public class DataPageLocationTop
    {
        public MissionSubject missionSubject;
        public SceneObject SubMissionButton, UnitPositionChangeButton, UnitMemberAllChageButton;
        public UIButton MissionStartButtonSolo;
        public UILabel staminaValue;
        public SceneObject dropRateSolo;
        public UILabel dropRateSoloValue;
        public UISprite dropRateSoloBoxSprite;
    }

    public DataPageLocationTop dataPageLocationTop = new();

    private sealed class PageLocationTop(LocationPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is Location_Top or Location_Top_mission_Solo_Setting;

        public override void Start()
        {
            base.Start();
            bool isMission = (TransitMode)ed.transitParamTo != Location_Top;
            var data = manager.dataPageLocationTop;
            var chosen = ed.userInfo.selectMissionData;
            data.missionSubject.sceneObject.SetActive(isMission);
            data.SubMissionButton.SetActive(isMission);
            data.MissionStartButtonSolo.sceneObject.SetActive(isMission);
            manager.rollListAdviser.ResetAllItems();
            manager.SetDropRate();
            if (!isMission || ed.GetMissionInfo(ed.missionId) is not { } mission) return;
            data.missionSubject.SetMissionData(chosen, null);
            data.staminaValue.text = MissionListItem.StaminaText(mission, chosen.stage_id);
            manager.SetMissionStartButtonActive(true);
        }
    }

    public void SetMissionStartButtonActive(bool isActive) => dataPageLocationTop.MissionStartButtonSolo.isEnabled = isActive;

    /// <summary>How likely luck gives something: the mission's share and the leader's, in tenths of a percent.</summary>
    public void SetDropRate()
    {
        var data = dataPageLocationTop;
        var page = (TransitMode)ed.transitParamTo;
        var mission = page == Location_Top ? null : ed.GetMissionInfo(ed.missionId);
        bool hasLuck = mission is { missionDropComplete.luckDropRewards.Count: > 0 };
        data.dropRateSolo.SetActive(hasLuck);
        if (!hasLuck) return;
        int total = ed.GetTotalLuckDropRate(mission.missionDropComplete.luckDropRate, ed.GetCurrentTeamLucks(page).Values.Sum(ExternalData.GetLuckDropRate));
        data.dropRateSoloValue.text = total % 10 == 0 ? $"{total / 10}%" : FormattableString.Invariant($"{total / 10f:f1}%");
        bool isFound = ed.GetMissionDropCompleteData(ed.missionId)?.drop_luck_flag == true;
        data.dropRateSoloBoxSprite.spriteName = dropCompleteSpriteName[isFound ? DropCompleteSpriteType.LuckCheck : DropCompleteSpriteType.LuckUncheck];
    }
}
