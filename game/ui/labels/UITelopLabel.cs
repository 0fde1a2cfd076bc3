/// <summary>Moves a label through its window while it has a text: it slides in from the right, pauses, and slides out to the left.</summary>
public sealed partial class UITelopLabel : Component
{
    public enum Phase { FirstDelay, FirstPause, Delay, In, Pause, Out }
    public enum Lerp { Linear, Acceleration }

    public UILabel targetLabel;

    /// <summary>In seconds. Without a pause, the label crosses the window in one movement.</summary>
    public float inTime = 1, outTime = 1, firstDelayTime = 1, delayTime = 1, pauseTime = 1;

    /// <summary>The edges of the window, in the label's coordinates.</summary>
    public float leftX, rightX;

    public Lerp lerp;

    /// <summary>Whether the first text appears in place, without sliding in.</summary>
    public bool firstPause;

    private Vector3 localPosition, rightLimit, leftLimit;
    private string telopText = "";
    private int telopWidth;
    private float timer;
    private Action endCallback;

    public Phase phase { get; private set; } = Phase.In;

    protected override void OnCreated()
    {
        if (targetLabel == null) return;
        localPosition = targetLabel.transform.localPosition;
        SetFirstDelay();
    }

    public void SetFirstDelay()
    {
        targetLabel.enabled = false;
        (phase, timer) = (Phase.FirstDelay, firstDelayTime);
    }

    /// <summary>A new text starts from the right, either at once or after the usual delay.</summary>
    public void Setup(bool isDelay)
    {
        if (targetLabel == null || targetLabel.text == telopText && targetLabel.width == telopWidth) return;
        (targetLabel.overflow, targetLabel.maxLineCount) = (LabelOverflow.ResizeFreely, 1);
        (telopText, telopWidth) = (targetLabel.text, targetLabel.width);
        bool isFirst = phase is Phase.FirstDelay or Phase.FirstPause;
        if (!isFirst)
        {
            phase = Phase.Delay;
            if (!isDelay) timer = 0;
        }
        bool isLeft = targetLabel.pivot is Pivot.TopLeft or Pivot.Left or Pivot.BottomLeft;
        float half = isLeft ? telopWidth : telopWidth / 2f;
        rightLimit = localPosition with { x = isLeft ? rightX : rightX + half };
        leftLimit = localPosition with { x = leftX - half };
        targetLabel.transform.localPosition = isFirst && firstPause ? localPosition : rightLimit;
        if (!isFirst || !firstPause) return;
        targetLabel.enabled = true;
        (phase, timer) = (Phase.FirstPause, firstDelayTime + pauseTime);
    }

    protected override void OnFrame()
    {
        Setup(true);
        if (targetLabel == null || targetLabel.text == "") return;
        switch (phase)
        {
            case Phase.FirstDelay or Phase.Delay:
                if ((timer -= Time.delta) > 0) break;
                targetLabel.enabled = true;
                (phase, timer) = (pauseTime > 0 ? Phase.In : Phase.Out, 0);
                break;
            case Phase.FirstPause or Phase.Pause:
                if ((timer -= Time.delta) <= 0) (phase, timer) = (Phase.Out, 0);
                break;
            case Phase.In:
                if (Slide(rightLimit.x, localPosition.x, inTime, isIn: true)) (phase, timer) = (Phase.Pause, pauseTime);
                break;
            default:
                bool isResting = pauseTime > 0;
                if (!Slide(isResting ? localPosition.x : rightLimit.x, leftLimit.x, isResting ? outTime : inTime + outTime, isIn: false)) break;
                targetLabel.enabled = false;
                (phase, timer) = (Phase.Delay, delayTime);
                endCallback?.Invoke();
                break;
        }
    }

    /// <summary>Returns true when the label has reached its target.</summary>
    private bool Slide(float from, float to, float seconds, bool isIn)
    {
        float t = seconds > 0 ? Math.Clamp(timer / seconds, 0, 1) : 1;
        float x = lerp == Lerp.Linear ? from + (to - from) * t : isIn ? VJMath.LerpSin(from, to, t) : VJMath.LerpOneMinusCos(from, to, t);
        targetLabel.transform.localPosition = targetLabel.transform.localPosition with { x = x };
        if (timer >= seconds) return true;
        timer += Time.delta;
        return false;
    }
}

[Offered]
public partial class UITelopLabel
{
    /// <summary>The callback is called whenever a text has left the window.</summary>
    public void SetEndCallback(Action callback) => endCallback = callback;

    public void Reset()
    {
        Setup("", true);
        endCallback = null;
    }

    public void Setup(string text, bool isDelay)
    {
        if (targetLabel != null) targetLabel.text = text;
        Setup(isDelay);
    }
}
