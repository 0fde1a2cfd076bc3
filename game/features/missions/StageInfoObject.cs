/// <summary>What is shown on the picture of a stage, above its missions: its news and its jewels.</summary>
public sealed class StageInfoObject : LanguageUtil
{
    /// <summary>Opens the news about the stage. Hidden if there is none.</summary>
    public SceneObject newsIcon;
    public SceneObject rewradJewelObject;
    public UILabel rewradJewelLabel;

    private Action onClickCallback;

    /// <param name="callback">Called when the player opens the news.</param>
    public void InitDetailButton(Action callback)
    {
        newsIcon.SetActive(ed.GetOpenStage((uint)ed.stageId) is { news_id: not 0 });
        onClickCallback = callback;
    }

    /// <param name="rewardValue">The jewels of the whole stage. If 0, nothing is shown.</param>
    public void SetRewardJewelInfo(int rewardValue)
    {
        rewradJewelObject.SetActive(rewardValue > 0);
        rewradJewelLabel.text = ed.GetLanguageData("system_772", rewardValue);
    }

    public void OnClickObject() => onClickCallback();
}
