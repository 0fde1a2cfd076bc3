using Net;
using static StageInfo;

/// <summary>A stage of an event or of the trials, with its purpose and the time until it closes or opens again.</summary>
public class StageEventListItem : StageListItemBase
{
    private const int MostDays = 999;

    /// <summary>The text and colours of the label with a stage's purpose.</summary>
    private static readonly Dictionary<SubCategory, (string text, Color ground, Color pattern)> Tags = new()
    {
        [SubCategory.Growth] = ("common_name_11", Color.Rgb(89, 162, 253), Color.Rgb(118, 228, 255)),
        [SubCategory.Awake] = ("common_name_13", Color.Rgb(255, 237, 36), Color.Rgb(116, 189, 191)),
        [SubCategory.Campaign] = ("common_name_608", Color.Rgb(255, 180, 36), Color.Rgb(255, 255, 41)),
        [SubCategory.GetCoin] = ("common_name_609", Color.Rgb(0, 185, 74), Color.Rgb(255, 252, 0)),
        [SubCategory.ExLimit] = ("common_name_539", Color.Rgb(59, 221, 231), Color.Rgb(235, 249, 250)),
        [SubCategory.Extras] = ("common_name_552", Color.Rgb(255, 60, 88), Color.Rgb(39, 47, 96)),
        [SubCategory.LimitedTimes] = ("common_name_774", Color.Rgb(215, 49, 134), Color.Rgb(255, 171, 242)),
    };

    public StageBannerLoader banner;
    public UILabel openTime, missionSubTypeLabel;
    public SceneObject openTimeObject, missionSubTypeObject, DisableStage, DisableStageNews;
    public UISprite missionSubTypeBg, missionsubTypeBgPattern;

    private DateTime closedTime;
    private bool isOpenStage;
    private Action onChangeStageRemainTime;

    public void SetTypeStageList(InfiniteScrollStageListItem.Stage stage, StageOpenData open, Action onChangeStageRemainTime)
    {
        SetStateCommon(stage, false);
        var data = stage.stageData;
        banner.LoadStageTexture((GameConfig.StageCategory)data.category, data.id, data.imageId);
        SetSubType((SubCategory)data.subCategory);
        if (ed.IsOpenStage((GameConfig.StageCategory)data.category, data.id)) missionSubTypeLabel.text = ed.GetLanguageData("common_name_842");
        this.onChangeStageRemainTime = onChangeStageRemainTime;
        isOpenStage = ed.IsOpenStage(open.mission_stage_id);
        DisableStage.SetActive(!isOpenStage);
        DisableStageNews.SetActive(open.news_id != 0);
        closedTime = isOpenStage ? FindEnd(open) : ed.GetAgainDate(open, TimeUtility.GetNow());
        bool isSoon = (closedTime - TimeUtility.GetNow()).Days <= MostDays;
        openTimeObject.SetActive(!ed.isNowTutorialPlay && isSoon);
        ShowTime();
    }

    /// <summary>Used for the header above the stage's missions.</summary>
    public void SetTypeMissionStage(StageData stage)
    {
        SetStateCommon(new(0, stage, false, false), true);
        banner.LoadStageTexture((GameConfig.StageCategory)stage.category, stage.id, stage.imageId);
        foreach (var part in (SceneObject[])[missionSubTypeObject, openTimeObject, DisableStage, DisableStageNews]) part.SetActive(false);
    }

    private void SetSubType(SubCategory kind)
    {
        if (kind is SubCategory.Boos or SubCategory.Event or SubCategory.Tutorial or SubCategory.Beginner) kind = SubCategory.Campaign;
        bool isThere = Tags.TryGetValue(kind, out var tag);
        missionSubTypeObject.SetActive(isThere);
        if (!isThere) return;
        missionSubTypeLabel.text = ed.GetLanguageData(tag.text);
        (missionSubTypeBg.color, missionsubTypeBgPattern.color) = (tag.ground, tag.pattern);
    }

    /// <summary>Returns the end of the current opening hours or days, or else of the whole period.</summary>
    private static DateTime FindEnd(StageOpenData open)
    {
        var now = TimeUtility.GetNow();
        return ed.IsGuerrilla(open) ? ed.GetRemainGuerrilla(open, now) : ed.IsDailyMission(open) ? ed.GetRemainDaily(open, now) : open.ed_date;
    }

    protected override void OnAfterFrame() => ShowTime();

    private void ShowTime()
    {
        if (!openTimeObject.isActiveSelf) return;
        string text = isOpenStage ? ed.GetStageRemainTime(closedTime, onChangeStageRemainTime) : ed.GetStageAgainTime(closedTime, onChangeStageRemainTime);
        if (openTime.text != text) openTime.text = text;
    }
}
