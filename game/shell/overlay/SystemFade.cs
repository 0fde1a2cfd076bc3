using System.Collections;

/// <summary>
/// Darkens the screen while scenes change. A way begins where the last one stands, so that nothing flashes; and every end is told, also
/// to those whose way another one replaces.
/// </summary>
public sealed class SystemFade : SingleObject<SystemFade>
{
    public UISprite cover;
    public Color day, night;

    /// <summary>Frames of a whole way. What loads meanwhile makes a frame long, but never skips the way.</summary>
    public int frames = 5;

    private Action ended;
    private int turn;
    private bool isMoving;

    /// <summary>It moves or covers the screen.</summary>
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
