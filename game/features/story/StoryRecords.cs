/// <summary>How one number of one element moves in a story.</summary>
[Serializable]
public sealed class StoryDataCurve
{
    /// <summary>The element below the story, its component, and what moves of that.</summary>
    public string m_path = "", m_type = "", m_property = "";

    public Curve m_curve = new();
}

/// <summary>What the story calls at a time, in seconds.</summary>
[Serializable]
public sealed class StoryDataEvent
{
    public string m_name = "";
    public float m_time;
    public string stringParameter = "";
}

/// <summary>A sound that begins with a frame of the story.</summary>
[Serializable]
public sealed class StoryAudioParam
{
    /// <summary>It has begun, or was skipped.</summary>
    public bool isPlay;

    public int time;
    public string audioName = "";
    public float volume = 0.25f;
    public bool isLoop;

    /// <summary>An effect; otherwise it is music.</summary>
    public bool isSe = true;
}
