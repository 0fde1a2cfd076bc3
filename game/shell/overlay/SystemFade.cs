using System.Collections;

/// <summary>
/// Darkens the screen while scenes change. Each fade starts with the current darkness, so that nothing flashes. Callbacks are always called, even if another
/// fade replaces theirs.
/// </summary>
public sealed class SystemFade : SingleObject<SystemFade>
{
    public UISprite cover;
    public Color day, night;

    /// <summary>The number of frames for a complete fade. It isn't based on time, so that a long frame while loading doesn't skip the fade.</summary>
    public int frames = 5;

    private Action ended;
    private int turn;
    private bool isMoving;

    /// <summary>Whether it is moving or covers the screen.</summary>
    public bool InOperation => isMoving || cover.color.a > 0;

    public void In(bool isNight, Action enableCallBack)
    {
        cover.color = (isNight ? night : day).WithAlpha(cover.color.a);
        Begin(1, enableCallBack);
    }

    public void Out(Action disableCallBack) => Begin(0, disableCallBack);

    private void Begin(float goal, Action end)
    {
        var replaced = ended;
        (ended, isMoving) = (end, true);
        StartRoutine(Go(goal, ++turn));
        replaced?.Invoke();
    }

    private IEnumerator Go(float goal, int own)
    {
        while (cover.color.a != goal)
        {
            float step = 1f / frames, alpha = cover.color.a;
            cover.color = cover.color.WithAlpha(alpha < goal ? Math.Min(goal, alpha + step) : Math.Max(goal, alpha - step));
            yield return null;
            if (own != turn) yield break;
        }
        isMoving = false;
        var end = ended;
        ended = null;
        end?.Invoke();
    }
}
