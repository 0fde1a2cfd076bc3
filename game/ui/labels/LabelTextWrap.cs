/// <summary>Calls its owner when the line breaks of the label may have changed. The label itself handles characters that can't begin a line.</summary>
[Offered]
public sealed class LabelTextWrap : Component
{
    private UILabel label;
    private (int width, int fontSize, UIFont font, string text) last;
    private Action changed;

    public void SetChangeWrapCallBack(Action callback) => changed = callback;

    protected override void OnStart() => label = Get<UILabel>();

    protected override void OnFrame()
    {
        if (label == null) return;
        var now = (label.width, label.fontSize, label.trueTypeFont, label.text);
        if (now == last) return;
        last = now;
        changed?.Invoke();
    }
}
