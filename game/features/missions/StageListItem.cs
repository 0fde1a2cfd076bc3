/// <summary>A stage as a picture scroll.</summary>
public class StageListItem : Component
{
    public UITexture storyBanner;
    public UILabel stageId, stageName;
    public SceneObject newMark, clearMark;

    private Action chosen;

    public void Show(StageData stage, bool isCleared, Action chosen)
    {
        this.chosen = chosen;
        var ed = ExternalData.instance;
        stageId.text = $"STAGE {stage.publicID:D2}";
        stageName.text = ed.GetLanguageData(stage.langStageNameId);
        clearMark.SetActive(isCleared);
        newMark.SetActive(!isCleared && ed.IsNewStage((GameConfig.StageCategory)stage.category, (uint)stage.id));
        var pictures = Bundle.OpenPacked("stagebannerstoryimages/stagebannerstoryimages");
        var picture = pictures == null ? null : pictures.Load<Texture>($"img_story_banner_{stage.imageId}");
        if (picture != null) storyBanner.mainTexture = picture;
    }

    public void OnClickStage()
    {
        if (chosen == null) return;
        AudioManager.instance.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ExternalData.instance.getSEVolume, false);
        chosen();
    }
}
