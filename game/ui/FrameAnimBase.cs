/// <summary>A small animation. The times of its steps are given in frames, with 30 frames per second.</summary>
public abstract class FrameAnimBase : Component
{
    private const float FrameSeconds = 1 / 30f, Shortest = 0.01f;

    private readonly List<FrameLabel> updateLabels = [];
    private readonly Queue<float> checkPoints = [];
    private float time;

    /// <summary>Whether the animation is paused.</summary>
    [NotKept] public bool Pause;
    /// <summary>If false, the animation waits at each check point for <see cref="CheckPointNext"/>.</summary>
    [NotKept] public bool AutoPlay = true;
    /// <summary>Whether the object is destroyed after the last step.</summary>
    [NotKept] public bool AutoDestroy;

    private sealed class FrameLabel(Action<float, bool> update, float start, float end)
    {
        public readonly float end = end;
        private bool isFirst = true;

        public void Update(float time)
        {
            if (time <= start) return;
            update(Math.Clamp((time - start) / Math.Max(Shortest, end - start), 0, 1), isFirst);
            isFirst = false;
        }
    }

    /// <param name="update">Receives the progress of the step, up to 1, and whether the step has just begun.</param>
    public void AddUpdate(Action<float, bool> update, int startFrame, int endFrame) =>
        updateLabels.Add(new(update, startFrame * FrameSeconds, endFrame * FrameSeconds));

    [Offered]
    public void AddCheckPoint(int frame) => checkPoints.Enqueue(frame * FrameSeconds);

    [Offered]
    public void CheckPointNext()
    {
        if (checkPoints.TryDequeue(out float passed)) time = passed;
    }

    protected override void OnFrame()
    {
        if (Pause) return;
        time += Time.delta;
        if (!AutoPlay && checkPoints.TryPeek(out float stop)) time = Math.Min(time, stop);
        if (updateLabels.Count == 0 && AutoDestroy) Destroy(sceneObject);
        for (int i = updateLabels.Count - 1; i >= 0; i--)
        {
            var label = updateLabels[i];
            label.Update(time);
            if (time >= label.end) updateLabels.Remove(label);
        }
    }
}
