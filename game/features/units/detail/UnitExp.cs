using System.Collections;

/// <summary>Shows how much experience is missing for the next level, and animates gains.</summary>
public class UnitExp : Component
{
    private const int Rim = 6, Frames = 60;

    public UISprite bg, bar;
    public UILabel next;

    private Routine running;
    private bool skip;
    private (int from, int to, int max, Action end)? waiting;

    public void Initialize(int now, int max) => Show(Math.Min(now, max), max);

    private void Show(float now, int max)
    {
        UpdateProgressBar(now / Math.Max(1, max));
        next.text = $"{MathF.Ceiling(max - now):#,0}";
    }

    /// <summary>A bar that is narrower than its sprite allows is scaled down.</summary>
    public void UpdateProgressBar(float progress)
    {
        int width = (int)(Math.Clamp(progress, 0, 1) * (bg.width - Rim)), least = bar.minWidth;
        bar.width = Math.Max(width, least);
        bar.transform.localScale = new Vector3(width < least ? (float)width / least : 1, 1, 1);
    }

    /// <summary>Starts the animation as soon as the gauge is visible.</summary>
    public void ExpStart(int from, int to, int max, Action end)
    {
        waiting = (from, to, max, end);
        if (isActiveAndEnabled) StartWaiting();
    }

    public void Skip() => skip = true;

    public void End()
    {
        if (running != null) StopRoutine(running);
        (running, waiting) = (null, null);
    }

    protected override void OnFrame() => StartWaiting();

    private void StartWaiting()
    {
        if (waiting is not { } way) return;
        waiting = null;
        running = StartRoutine(ExpStartSync(way.from, way.to, way.max, way.end));
    }

    private IEnumerator ExpStartSync(int from, int to, int max, Action end)
    {
        skip = false;
        float now = Math.Min(from, to), step = (to - now) / Frames;
        bool isEnd = false;
        while (!isEnd)
        {
            now += step;
            isEnd = skip || now >= to || to - from < 2;
            if (isEnd) now = to;
            Show(now, max);
            if (!skip) Play(SE_Type.SE_GAUGE_AUDIO);
            yield return null;
        }
        running = null;
        end?.Invoke();
    }
}
