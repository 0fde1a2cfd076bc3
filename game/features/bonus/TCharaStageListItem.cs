using static ExternalData;
using static GameConfig;

/// <summary>A stage where a unit has a bonus, with its banner and the end of the bonus.</summary>
public partial class TCharaStageListItem : LanguageUtil
{
    private static readonly Dictionary<TokkouStageCategory, string> Names = new()
    {
        [TokkouStageCategory.Extras] = "common_name_793", [TokkouStageCategory.LimitedTimes] = "common_name_794",
        [TokkouStageCategory.Event] = "common_name_49",
        [TokkouStageCategory.Boos] = "common_name_49", [TokkouStageCategory.Trial] = "common_name_795", [TokkouStageCategory.Growth] = "common_name_791",
        [TokkouStageCategory.Awake] = "common_name_792", [TokkouStageCategory.GetCoin] = "common_name_790", [TokkouStageCategory.Arena] = "common_name_55",
        [TokkouStageCategory.RTPvPChamp] = "common_name_633", [TokkouStageCategory.SRoad] = "common_name_561",
        [TokkouStageCategory.StoryNormal] = "common_name_786",
        [TokkouStageCategory.StoryHard] = "common_name_787", [TokkouStageCategory.SideStoryNormal] = "common_name_788",
        [TokkouStageCategory.SideStoryHard] = "common_name_789",
    };

    public UILabel subCategory, validDate, stageId, stageName;
    public StageBannerLoader banner;
    /// <summary>The text for a banner that contains none.</summary>
    public SceneObject storyItem;
    public UISprite bgImg;
    public TokkouIconCreater tokkouIconCreater;

    public void SetItem(TokkouStageInChara stage)
    {
        var category = stage.stageCategory;
        var data = stage.tokkouStageData;
        var kind = StageKind.Of(category);
        bool isOneStory = kind.isStory && !data.IsSelectAllStage();
        storyItem.SetActive(isOneStory);
        if (isOneStory) SetItemInfoStory(data);
        if (isOneStory || kind.isEvent) banner.LoadStageTexture(category, data.id, data.imageId);
        else banner.LoadCategoryTexture(category);
        banner.texture.color = kind.isEvent && !ed.IsOpenStage((uint)data.id) ? Color.grey : Color.white;
        SetStageSubCategory(isOneStory ? kind.name : Names.GetValueOrDefault(stage.GetTokkouStageCategory())); // the others stand for all stages of a story
        if (kind.ground is { } ground) bgImg.color = ground;
        tokkouIconCreater.SetIcon(stage.param.GetValidTokkouType());
        validDate.text = ed.GetTokkouEnd(stage.endDate);
    }

    private void SetItemInfoStory(TokkouStageData stage)
    {
        stageId.text = ed.GetLanguageData("stage_number", $"{stage.publicId:D2}");
        stageName.text = ed.GetLanguageData(stage.stageName);
    }

    private void SetStageSubCategory(string name) => subCategory.text = name == null ? "" : ed.GetLanguageData(name);
}
