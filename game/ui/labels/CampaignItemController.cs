using static CampaignItemBase;

/// <summary>A badge that shows the open campaigns one after the other. It is hidden if there are none.</summary>
public sealed class CampaignItemController : Component
{
    private const float Seconds = 3, LastMinutes = 60;

    public UILabel label;
    /// <summary>Shown with the remaining time of offers for beginners.</summary>
    public SceneObject rookieMark;
    /// <summary>Played with each new text.</summary>
    public TweenScale tweenScale;

    private readonly List<(UIInfoBase look, float value)> campaignItemList = [];
    private DateTime end;
    private bool isLastHour;
    private int currentIdx, second;
    private double since;

    /// <param name="campaigns">Campaigns without a look are ignored.</param>
    /// <param name="end">A look without a text shows the time until this end.</param>
    public void Show<TKind>(IReadOnlyDictionary<TKind, float> campaigns, IReadOnlyDictionary<TKind, UIInfoBase> looks, DateTime end = default)
    {
        (this.end, isLastHour) = (end, (end - TimeUtility.GetNow()).TotalMinutes < LastMinutes);
        campaignItemList.Clear();
        foreach (var (kind, value) in campaigns)
            if (looks.TryGetValue(kind, out var look)) campaignItemList.Add((look, value));
        sceneObject.SetActive(campaignItemList.Count > 0);
        if (campaignItemList.Count > 0) Turn(0);
    }

    private void Turn(int item)
    {
        (since, second) = (Time.unscaledNow, 0);
        Write(item);
        tweenScale.ResetToBeginning();
        tweenScale.PlayForward();
    }

    private void Write(int item)
    {
        currentIdx = item;
        var (look, value) = campaignItemList[item];
        label.text = look.text == ""
            ? ExternalData.instance.GetRemainTimeText(end)
            : ExternalData.instance.GetLanguageData(look.text, FormattableString.Invariant($"{value}"));
        var fading = look.gradation2 != null && isLastHour ? look.gradation2 : look.gradation;
        (label.color, label.fontSize, label.fontStyle, label.usesGradient) = (look.fontColor, look.fontSize, Strong(look.fontStyle), false);
        if (ExternalData.rm.GetLanguageFontType(look.fontType) is var font && font != null) label.trueTypeFont = font;
        rookieMark.SetActive(look.text == "");
        fading?.ShowOn(label);
    }

    /// <summary>Thin letters in these colours would be unreadable on a badge.</summary>
    private static FontStyle Strong(FontStyle style) => style == FontStyle.Italic ? FontStyle.BoldAndItalic : FontStyle.Bold;

    protected override void OnFrame()
    {
        double time = Time.unscaledNow - since;
        bool isCountdown = campaignItemList[currentIdx].look.text == "";
        if (isCountdown && end < TimeUtility.GetNow())
        {
            campaignItemList.RemoveAt(currentIdx);
            sceneObject.SetActive(campaignItemList.Count > 0);
            if (campaignItemList.Count > 0) Turn(0);
            return;
        }
        if (time >= Seconds && campaignItemList.Count > 1) Turn((currentIdx + 1) % campaignItemList.Count);
        else if (isCountdown && (int)time != second)
        {
            Write(currentIdx);
            second = (int)time;
        }
    }
}
