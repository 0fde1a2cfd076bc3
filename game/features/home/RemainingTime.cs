/// <summary>A label that tells how long something is still open. It writes a text once a second at most.</summary>
public sealed class RemainingTime
{
    private DateTime lastSecond;
    private string lastKey;

    /// <param name="before">The key of what stands before the time; empty for nothing.</param>
    /// <param name="closed">The key of what is shown without an end.</param>
    public void Show(UILabel label, DateTime? end, string before, string closed)
    {
        var now = TimeUtility.GetNow();
        string key = end == null ? closed : before;
        if (now == lastSecond && key == lastKey) return;
        (lastSecond, lastKey) = (now, key);
        var ed = ExternalData.instance;
        string text = end is { } known ? (before == "" ? "" : ed.GetLanguageData(before)) + ed.GetRemainTime(known) : ed.GetLanguageData(closed);
        if (label.text != text) label.text = text;
    }
}
