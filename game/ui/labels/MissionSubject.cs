using static GameConfig;

/// <summary>The selected mission as a heading, in the style of its kind.</summary>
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
        var kind = StageKind.Of(category);
        var mission = ed.GetMissionInfo((uint)chosen.mission_id);
        stage.text = kind.hasLists ? NumberOf(kind, chosen.stage_public_id, mission?.publicID ?? chosen.mission_public_id) : "";
        this.mission.text = category == StageCategory.SRoad ? ed.GetLanguageData(kind.name)
            : kind.isEvent && mission != null ? ed.GetLanguageData(mission.langMissionTitleId) : chosen.name;
        Paint(category, bgFrame, leftRoll, rightRoll);
    }

    /// <summary>Side stories are numbered by chapters, regardless of their stage.</summary>
    public static string NumberOf(StageKind kind, int stage, int mission) =>
        kind.isSide ? ed.GetLanguageData("chapter_number", mission) : ed.GetLanguageData("stage_number", $"{stage:D2}-{mission:D2}");

    /// <summary>For other kinds, the colours stay unchanged.</summary>
    public static void Paint(StageCategory category, UISprite frame, UISprite left, UISprite right)
    {
        if (StageKind.Of(category) is not { hasLists: true } kind) return;
        left.spriteName = right.spriteName = kind.roll;
        frame.color = kind.frame;
    }

    public void OnClickSubMissionDetail() => callback?.Invoke();
}
