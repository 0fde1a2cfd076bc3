using static CampaignItemBase;

/// <summary>The campaigns that run for something, one after the other on one badge. Without any it isn't there.</summary>
public sealed class CampaignItemController : Component
{
    private const float Seconds = 3, FadeSeconds = 0.3f;

    public UILabel label;

    private readonly List<(UIInfoBase look, float value)> items = [];
    private int shown;
    private double since;

    /// <param name="campaigns">Those without a look aren't told.</param>
    public void Show<TKind>(IReadOnlyDictionary<TKind, float> campaigns, IReadOnlyDictionary<TKind, UIInfoBase> looks)
    {
        items.Clear();
        foreach (var (kind, value) in campaigns)
            if (looks.TryGetValue(kind, out var look)) items.Add((look, value));
        sceneObject.SetActive(items.Count > 0);
        if (items.Count == 0) return;
        since = Time.unscaledNow;
        Write(0);
    }

    private void Write(int item)
    {
        shown = item;
        var (look, value) = items[item];
        label.text = string.Format(ExternalData.instance.GetLanguageData(look.text), FormattableString.Invariant($"{value}"));
        (label.color, label.fontStyle, label.usesGradient) = (look.fontColor, look.fontStyle, look.gradation != null);
        if (look.gradation != null) (label.gradientTop, label.gradientBottom) = (look.gradation.top, look.gradation.bottom);
    }

    protected override void OnFrame()
    {
        if (items.Count < 2) return;
        double time = Time.unscaledNow - since;
        int now = (int)(time / Seconds) % items.Count;
        if (now != shown) Write(now);
        double place = time % Seconds;
        label.alpha = (float)Math.Clamp(Math.Min(place, Seconds - place) / FadeSeconds, 0, 1);
    }
}
