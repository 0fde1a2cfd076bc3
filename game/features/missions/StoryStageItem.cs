/// <summary>A stage of the story with only its number, name and marks.</summary>
[Offered]
public sealed class StoryStageItem : Component
{
    public UITexture banner;
    public UILabel stageId, stageName;
    public SceneObject New, Clear;

    public void SetState(bool isNew, bool isClear, int stageId, string stageName)
    {
        New.SetActive(isNew);
        Clear.SetActive(isClear);
        (this.stageId.text, this.stageName.text) = (ExternalData.instance.GetLanguageData("stage_number", $"{stageId:D3}"), stageName);
    }
}
