using static GameConfig;

/// <summary>The chosen mission as a heading, in the looks of its kind.</summary>
public class MissionSubject : LanguageUtil
{
    public UISprite bgFrame, leftRoll, rightRoll;
    public UILabel stage, mission;
    [Optional] public SceneObject subMissionDetailButton;

    private Action callback;

    public void SetMissionData(SelectMissionData chosen, Action callback)
    {
        this.callback = callback;
        if (subMissionDetailButton != null) subMissionDetailButton.SetActive(callback != null);
        var category = (StageCategory)chosen.category;
        var mission = ed.GetMissionInfo((uint)chosen.mission_id);
        int number = mission?.publicID ?? chosen.mission_public_id;
        stage.text = category is StageCategory.SideStory or StageCategory.SideStoryHard ? $"CHAPTER {number}" : $"STAGE {chosen.stage_public_id:D2}-{number:D2}";
        this.mission.text = category switch
        {
            StageCategory.SRoad => ed.GetLanguageData("common_name_561"),
            StageCategory.Event or StageCategory.Trial when mission != null => ed.GetLanguageData(mission.langMissionTitleId),
            _ => chosen.name,
        };
        StageListItemBase.Paint(category, bgFrame, leftRoll, rightRoll);
    }

    public void OnClickSubMissionDetail() => callback?.Invoke();
}
