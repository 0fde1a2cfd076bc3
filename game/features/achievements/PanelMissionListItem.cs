using System.Collections;

/// <summary>A task as a panel on a board. When its reward is received, the panel turns over and disappears.</summary>
public sealed class PanelMissionListItem : LanguageUtil
{
    private const float TurnSeconds = 0.35f;

    public UILabel contentLabel, progressLabel, detailButtonLabel;
    public UISprite detailButton;
    public UIProgressBar progressBar;
    public SceneObject stampTexture;
    public UIWidget face;

    private PanelMissionFieldListItem board;

    public DadododAchievementsData panelMissionData { get; private set; }

    /// <summary>Whether the reward can be received.</summary>
    public bool isClearStamp { get; private set; }

    private Net.AchievementKeyData key => new((uint)panelMissionData.id, false);

    public void SetParam(DadododAchievementsData task, PanelMissionFieldListItem board)
    {
        (panelMissionData, this.board) = (task, board);
        float ratio = ed.GetAchievementRatio(key);
        isClearStamp = ratio >= 1;
        progressBar.value = ratio;
        progressLabel.text = FormattableString.Invariant($"{ratio * 100:0}%");
        progressBar.sceneObject.SetActive(!isClearStamp);
        OnStampTween();
        SetContentsLabelText(true);
    }

    /// <summary>Stamps a completed task. Its button then receives the reward instead of showing the details.</summary>
    private void OnStampTween()
    {
        stampTexture.SetActive(isClearStamp);
        detailButton.spriteName = isClearStamp ? "panel_mission_take" : "panel_mission_detail";
        detailButtonLabel.text = ed.GetLanguageData(isClearStamp ? "common_name_850" : "common_name_234");
    }

    /// <param name="isTitle">Whether to show the task. If false, its reward is shown.</param>
    public void SetContentsLabelText(bool isTitle)
    {
        if (isTitle)
        {
            contentLabel.text = ed.GetAchievementTitle(panelMissionData);
            return;
        }
        var reward = new ExternalData.ReceiveRewardData();
        reward.AddReward(panelMissionData.rewardData);
        contentLabel.text = reward.GetPanelMissionRewardMessage("system_1239").TrimEnd();
    }

    public void OnClickPanelMissionListItem()
    {
        if (isClearStamp) board.Receive([this]);
        else TutorialManager.instance.OpenAchievementDialog(panelMissionData, key);
    }

    /// <summary>Turns the panel over and hides it.</summary>
    public IEnumerator OnListItemFadeOut()
    {
        for (float time = 0; time < TurnSeconds; time += Time.delta)
        {
            face.alpha = 1 - time / TurnSeconds;
            transform.localScale = new(MathF.Cos(time / TurnSeconds * MathF.PI / 2), 1, 1);
            yield return null;
        }
        sceneObject.SetActive(false);
    }
}
