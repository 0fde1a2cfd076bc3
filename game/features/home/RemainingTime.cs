/// <summary>
/// Shows on a label how long something is still open. The label is only changed when its text is another one, and hidden with its background if there is no
/// text.
/// </summary>
public sealed class RemainingTime
{
    private DateTime lastSecond;
    private string lastKey, lastLeft;

    /// <param name="before">The key of the text before the time, or an empty string.</param>
    /// <param name="closed">The key of the text if there is no end.</param>
    public void Show(UILabel label, DateTime? end, string before, string closed)
    {
        string key = end == null ? closed : before;
        if (!TimeUtility.IsNewSecond(ref lastSecond) && key == lastKey) return;
        var ed = ExternalData.instance;
        bool isForever = end is { } last && ed.IsForeverTime(last);
        string left = end is { } known && !isForever ? ed.GetRemainTime(known) : "";
        if (key == lastKey && left == lastLeft) return;
        (lastKey, lastLeft) = (key, left);
        string text = end == null ? ed.GetLanguageData(closed) : isForever ? "" : (before == "" ? "" : ed.GetLanguageData(before)) + left;
        label.transform.parent.sceneObject.SetActive(text != "");
        if (label.text != text) label.text = text;
    }
}
