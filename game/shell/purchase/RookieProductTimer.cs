/// <summary>Shows when the beginners' offers end. This is some days after the player's first lessons.</summary>
public sealed class RookieProductTimer : LanguageUtil
{
    private const float LastMinutes = 60;

    public UILabel timerLabel;

    private Action finished;

    /// <param name="products">The number of offers. If it is 0, the timer is hidden.</param>
    public void Initialize(int products, Action finished)
    {
        this.finished = finished;
        sceneObject.SetActive(products > 0);
    }

    protected override void OnFrame() => SetTimer(ed.GetTutorialEndDate);

    private void SetTimer(DateTime tutorialEndDate)
    {
        var end = tutorialEndDate + ExternalData.RookieTime;
        timerLabel.text = ed.GetRemainTimeText(end);
        ((end - TimeUtility.GetNow()).TotalMinutes < LastMinutes ? GameConfig.RookieProductLimitedColor_Last
            : GameConfig.RookieProductLimitedColor).ShowOn(timerLabel);
        if (ed.IsRookieProductOpenDate()) return;
        var tell = finished;
        finished = null;
        tell?.Invoke();
    }
}
