using static GameConfig;

/// <summary>A stage as a picture scroll in the colours of its kind.</summary>
public abstract class StageListItemBase : LanguageUtil
{
    public UILabel stageId, stageName;
    public SceneObject newMark, clearMark;
    public UISprite bgFrame, leftRoll, rightRoll;

    /// <summary>The jewels that can be won in the stage.</summary>
    [Optional] public StageRewardJewelObject RewardJewelStageObject;

    [Optional] public CampaignItemController campaignController;

    protected void SetStateCommon(InfiniteScrollStageListItem.Stage stage, bool isPageMissionSelect)
    {
        var data = stage.stageData;
        var category = (StageCategory)data.category;
        newMark.SetActive(stage.isNew);
        clearMark.SetActive(stage.clear);
        MissionSubject.Paint(category, bgFrame, leftRoll, rightRoll);
        stageId.text = StageKind.Of(category).isSide ? ed.GetLanguageData("common_name_799") : ed.GetLanguageData("stage_number", $"{data.publicID:D2}");
        stageName.text = ed.GetLanguageData(data.langStageNameId);
        if (isPageMissionSelect) return;
        if (campaignController != null) CampaignUIManager.CreateMissionCampainItem(campaignController, data.id);
        SetClearReward(data);
    }

    private void SetClearReward(StageData stage)
    {
        if (RewardJewelStageObject == null) return;
        var rewardJewelInfo = ed.playerParamInfo.useStoryStageClearReaward ? ed.GetRewardJewelInfo(stage.missionList) : null;
        bool hasJewels = rewardJewelInfo is { groupCount: > 0 };
        RewardJewelStageObject.sceneObject.SetActive(hasJewels);
        if (hasJewels) RewardJewelStageObject.SetState(rewardJewelInfo.jewelNow, rewardJewelInfo.jewelTotal);
    }
}

/// <summary>A stage of the story or of a side story.</summary>
public class StageListItem : StageListItemBase
{
    private static readonly Vector3 MissionBannerPosEnableTokkou = new(-223, -26), MissionBannerPosDisableTokkou = new(-253, -15),
        StageBannerPos = new(-100, -15);
    private static readonly Vector3 MissionBannerScaleEnableTokkou = new(0.6f, 0.6f, 1), MissionBannerScaleDisableTokkou = Vector3.one;

    public StageBannerLoader storyBanner;
    public Transform infoParent;

    public void SetTypeStageList(InfiniteScrollStageListItem.Stage stage)
    {
        SetState(stage, false);
        storyBanner.transform.localPosition = StageBannerPos;
        ArrangeWords(new Vector3(-6, -45), 42, 38);
    }

    public void SetTypeMissionStage(StageData stage)
    {
        SetState(new(0, stage, false, false), true);
        SetBannertTransformByMissionSelect(ed.IsExistTokkou((StageCategory)stage.category));
        ArrangeWords(new Vector3(-140, -45), 38, 35);
    }

    private void SetState(InfiniteScrollStageListItem.Stage stage, bool isPageMissionSelect)
    {
        SetStateCommon(stage, isPageMissionSelect);
        storyBanner.LoadIconTexture((StageCategory)stage.stageData.category, stage.stageData.imageId);
    }

    /// <summary>Makes room for the button of the bonus units.</summary>
    public void SetBannertTransformByMissionSelect(bool isValidTokkou) =>
        (storyBanner.transform.localPosition, storyBanner.transform.localScale) = isValidTokkou
            ? (MissionBannerPosEnableTokkou, MissionBannerScaleEnableTokkou) : (MissionBannerPosDisableTokkou, MissionBannerScaleDisableTokkou);

    private void ArrangeWords(Vector3 place, int numberSize, int nameSize) =>
        (infoParent.localPosition, stageId.fontSize, stageName.fontSize) = (place, numberSize, nameSize);
}

/// <summary>The jewels that can be won in a stage, and how many the player has.</summary>
public class StageRewardJewelObject : LanguageUtil
{
    public UISprite perfectTexture;
    public UILabel numberLabel;
    public TweenColor jewelTween;

    public void SetState(int now, int max)
    {
        numberLabel.text = $"{now:#,0}{ed.GetLanguageData("comnon_name_464")}{max:#,0}";
        perfectTexture.sceneObject.SetActive(now >= max);
        (jewelTween.style, jewelTween.enabled) = (TweenStyle.PingPong, now < max);
    }
}
