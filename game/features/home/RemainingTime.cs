/// <summary>A label that tells how long something is still open. It is only written when it says something else.</summary>
public sealed class RemainingTime
{
    private DateTime lastSecond;
    private string lastKey, lastLeft;

    /// <param name="before">The key of what stands before the time; empty for nothing.</param>
    /// <param name="closed">The key of what is shown without an end.</param>
    public void Show(UILabel label, DateTime? end, string before, string closed)
    {
        var now = TimeUtility.GetNow();
        string key = end == null ? closed : before;
        if (now == lastSecond && key == lastKey) return;
        lastSecond = now;
        var ed = ExternalData.instance;
        string left = end is { } known ? ed.GetRemainTime(known) : "";
        if (key == lastKey && left == lastLeft) return;
        (lastKey, lastLeft) = (key, left);
        string text = end == null ? ed.GetLanguageData(closed) : (before == "" ? "" : ed.GetLanguageData(before)) + left;
        if (label.text != text) label.text = text;
    }
}
