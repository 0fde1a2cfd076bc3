namespace Content;

/// <summary>Collects the movements, calls and sounds of a story while its script is read. Values change linearly between two moments.</summary>
internal sealed class StoryTimeline
{
    public const float FramesPerSecond = 60;

    private readonly OrderedDictionary<(string Path, string Type, string Property), List<CurveKey>> tracks = [];
    private readonly List<StoryDataEvent> events = [];
    private readonly List<(string Path, int Frame, string Cue, bool IsMusic, bool IsLoop)> sounds = [];

    /// <summary>The current time of the script, in seconds.</summary>
    public float Now { get; private set; }

    public void Wait(float seconds) => Now += seconds;

    /// <summary>Moves to the middle between two frames, so that it is certain which frame a change belongs to.</summary>
    public void WaitForFrame() => Now = (MathF.Ceiling(Now * FramesPerSecond) + 0.5f) / FramesPerSecond;

    /// <summary>Sets values at times in seconds from now. Before the first time, its value applies, too.</summary>
    public void Move(string path, string type, string property, params (float After, float Value)[] moments)
    {
        if (!tracks.TryGetValue((path, type, property), out var keys)) tracks.Add((path, type, property), keys = []);
        foreach (var (after, value) in moments)
        {
            float time = Now + after;
            if (keys.Count > 0 && time <= keys[^1].time) time = keys[^1].time + 0.001f;
            keys.Add(new CurveKey(time, value));
        }
    }

    public void Call(string method) => events.Add(new() { m_name = method, m_time = Now });

    /// <summary>Starts a sound of an element.</summary>
    public void Sound(string path, string cue, bool isMusic, bool isLoop) => sounds.Add((path, (int)(Now * FramesPerSecond), cue, isMusic, isLoop));

    public void WriteTo(StoryDataList story)
    {
        foreach (var ((path, type, property), keys) in tracks)
        {
            var points = keys.ToArray();
            for (int i = 1; i < points.Length; i++)
                points[i].inTangent = points[i - 1].outTangent = (points[i].value - points[i - 1].value) / (points[i].time - points[i - 1].time);
            story.m_StoryDataCurve.Add(new() { m_path = path, m_type = type, m_property = property, m_curve = new(points) });
        }
        story.m_AnimationEvent.AddRange(events);
        foreach (var (path, frame, cue, isMusic, isLoop) in sounds)
            story.transform.Find(path).sceneObject.Get<IStoryElement>().audio.AddAudioData(frame, cue, 1, isLoop, !isMusic);
    }
}
