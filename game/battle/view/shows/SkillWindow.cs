using static GameUtility;

/// <summary>A window that slides in to describe a skill, and slides out again.</summary>
[Offered]
public sealed class SkillWindow : Component
{
    public enum WindowPhase { In, InEnd, Out, OutEnd }

    private const float Shortest = 0.1f;

    public UILabel title, unitName, skillName, skillInfo;
    public UIButton cancel;
    public UIPanel panel;
    /// <summary>The texts for the next time that the window opens.</summary>
    [NotKept] public string titleText, unitText, skillText, skillInfoText;

    private SceneObject cancelObject;
    private Vector3 from, to;
    private float lerpT, lerpTime, lerpTimeInv;
    private WindowPhase phase = WindowPhase.OutEnd;

    public bool isIn => phase == WindowPhase.In;
    public bool isInEnd => phase == WindowPhase.InEnd;
    public bool isOut => phase == WindowPhase.Out;
    public bool isOutEnd => phase == WindowPhase.OutEnd;

    /// <summary>The panel's current position becomes the one where the window is open.</summary>
    public void Initialize(float height, float time)
    {
        to = panel.transform.localPosition;
        from = to - new Vector3(0, height / 2, 0);
        (phase, lerpT, lerpTime) = (WindowPhase.OutEnd, 0, Math.Max(Shortest, time));
        lerpTimeInv = 1 / lerpTime;
        (titleText, unitText, skillText, skillInfoText) = (title.text, unitName.text, skillName.text, skillInfo.text);
        cancelObject = cancel.sceneObject;
        Place(0);
    }

    protected override void OnFrame()
    {
        if (lerpTime == 0) return;
        switch (phase)
        {
            case WindowPhase.In:
                lerpT = Math.Min(lerpT + Time.delta, lerpTime);
                Place(EaseOutCubic(lerpT * lerpTimeInv));
                if (lerpT >= lerpTime) phase = WindowPhase.InEnd;
                break;
            case WindowPhase.Out:
                lerpT = Math.Max(lerpT - Time.delta, 0);
                Place(EaseInCubic(lerpT * lerpTimeInv));
                if (lerpT <= 0) phase = WindowPhase.OutEnd;
                break;
            default:
                Place(isInEnd ? 1 : 0);
                break;
        }
    }

    private void Place(float way)
    {
        panel.transform.localPosition = from + (to - from) * way;
        panel.sceneObject.SetActive(!isOutEnd);
    }

    /// <summary>Opens the window. Returns false if it is still visible.</summary>
    public bool InWindow()
    {
        if (!isOutEnd) return false;
        (title.text, unitName.text, skillName.text, skillInfo.text) = (titleText, unitText, skillText, skillInfoText);
        phase = WindowPhase.In;
        return true;
    }

    /// <summary>Closes the window, starting from its current position.</summary>
    public void OutWindow()
    {
        if (!isOut && !isOutEnd) phase = WindowPhase.Out;
    }

    public void SetCancelActive(bool isActive) => cancelObject.SetActive(isActive);
}
