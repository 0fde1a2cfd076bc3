using static GameConfig;

/// <summary>The chosen mission as a heading, in the looks of its kind.</summary>
public class MissionSubject : LanguageUtil
{
    public UISprite bgFrame, leftRoll, rightRoll;
    public UILabel stage, mission;
    public SceneObject subMissionDetailButton;

    private Action callback;

    public void SetMissionData(SelectMissionData chosen, Action callback)
    {
        this.callback = callback;
        if (subMissionDetailButton != null) subMissionDetailButton.SetActive(callback != null);
        var category = (StageCategory)chosen.category;
        var mission = ed.GetMissionInfo((uint)chosen.mission_id);
        int number = mission?.publicID ?? chosen.mission_public_id;
        stage.text = StageKind.Of(category).isSide ? $"CHAPTER {number}" : $"STAGE {chosen.stage_public_id:D2}-{number:D2}";
        this.mission.text = category == StageCategory.SRoad ? ed.GetLanguageData(StageKind.Of(category).name)
            : StageKind.Of(category).isEvent && mission != null ? ed.GetLanguageData(mission.langMissionTitleId) : chosen.name;
        StageListItemBase.Paint(category, bgFrame, leftRoll, rightRoll);
    }

    public void OnClickSubMissionDetail() => callback?.Invoke();
}
