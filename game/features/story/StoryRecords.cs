/// <summary>The animation of one value of a story's element.</summary>
[Serializable]
public sealed class StoryDataCurve
{
    /// <summary>The path of the element below the story, its component, and the animated property.</summary>
    public string m_path = "", m_type = "", m_property = "";

    public Curve m_curve = new();
}

/// <summary>A method that the story calls at a time, in seconds.</summary>
[Serializable]
public sealed class StoryDataEvent
{
    public string m_name = "";
    public float m_time;
    public string stringParameter = "";
}

/// <summary>A sound that begins at a frame of the story.</summary>
[Serializable]
public sealed class StoryAudioParam
{
    /// <summary>Whether the sound has begun or was skipped.</summary>
    public bool isPlay;

    public int time;
    public string audioName = "";
    public float volume = 0.25f;
    public bool isLoop;

    /// <summary>Whether it is a sound effect. Otherwise it is music.</summary>
    public bool isSe = true;
}
