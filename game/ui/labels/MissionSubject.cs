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
        var kind = StageKind.Of(category);
        var mission = ed.GetMissionInfo((uint)chosen.mission_id);
        int number = mission?.publicID ?? chosen.mission_public_id;
        stage.text = !kind.hasLists ? "" : kind.isSide ? $"CHAPTER {number}" : $"STAGE {chosen.stage_public_id:D2}-{number:D2}";
        this.mission.text = category == StageCategory.SRoad ? ed.GetLanguageData(kind.name)
            : kind.isEvent && mission != null ? ed.GetLanguageData(mission.langMissionTitleId) : chosen.name;
        Paint(category, bgFrame, leftRoll, rightRoll);
    }

    /// <summary>What the missions of side stories have in place of a number.</summary>
    public static string NameOfChapter(int number) => string.Format(ed.GetLanguageData("common_name_797"), number);

    /// <summary>Other kinds keep the colours that they have.</summary>
    public static void Paint(StageCategory category, UISprite frame, UISprite left, UISprite right)
    {
        if (StageKind.Of(category) is not { hasLists: true } kind) return;
        left.spriteName = right.spriteName = kind.roll;
        frame.color = kind.frame;
    }

    public void OnClickSubMissionDetail() => callback?.Invoke();
}
