/// <summary>Until when a beginner has his offers: they end some days after his first lessons.</summary>
public sealed class RookieProductTimer : LanguageUtil
{
    private const float LastMinutes = 60;

    public UILabel timerLabel;

    private Action finished;

    /// <param name="products">How many there are; without any it is hidden.</param>
    public void Initialize(int products, Action finished)
    {
        this.finished = finished;
        sceneObject.SetActive(products > 0);
    }

    protected override void OnFrame()
    {
        var end = ed.GetTutorialEndDate + ExternalData.RookieTime;
        timerLabel.text = ed.GetRemainTimeText(end);
        ((end - TimeUtility.GetNow()).TotalMinutes < LastMinutes ? GameConfig.RookieProductLimitedColor_Last
            : GameConfig.RookieProductLimitedColor).ShowOn(timerLabel);
        if (ed.IsRookieProductOpenDate()) return;
        var tell = finished;
        finished = null;
        tell?.Invoke();
    }
}
