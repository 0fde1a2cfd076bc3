/// <summary>A story. Its clip moves pictures and windows, lets texts appear, and calls methods of this class. It stops wherever it needs a tap.</summary>
public partial class StoryDataList : StoryDataLibrary
{
    private const float FramesPerSecond = 60;

    public int id;

    /// <summary>The clip's name.</summary>
    public string title = "";

    public List<StoryDataCurve> m_StoryDataCurve = [];
    public List<StoryDataEvent> m_AnimationEvent = [];

    private ClipPlayer m_animation;
    private Action m_callback;
    private bool stopFlag, touchFlag, isTold;
    private float m_speed = 1, m_oldSpeed = 1;

    protected override void OnCreated()
    {
        base.OnCreated();
        InputManager.Create();
        MakeFrame();
    }

    public bool IsAnimation => m_animation != null;

    /// <summary>In frames.</summary>
    public float currentTime => IsAnimation ? m_animation.time * FramesPerSecond : 0;

    public float speed
    {
        get => m_speed;
        set => m_animation.speed = m_speed = value;
    }

    public void Play(Action callback)
    {
        m_callback = callback;
        Play();
    }

    /// <summary>Plays the story from its beginning.</summary>
    public void Play()
    {
        foreach (var child in m_cildDataList) child.SetActive(true);
        if (!IsAnimation) SetClipData();
        (isTold, stopFlag, touchFlag) = (false, false, false);
        m_animation.Play();
        (speed, m_oldSpeed) = (1, 1);
    }

    private void SetClipData()
    {
        m_animation = sceneObject.GetOrAdd<ClipPlayer>();
        m_animation.playsAtOnce = false;
        var clip = new Clip(title);
        foreach (var curve in m_StoryDataCurve) clip.Add(curve.m_path, curve.m_type, curve.m_property, curve.m_curve);
        foreach (var call in m_AnimationEvent) clip.events.Add(new(call.m_time, call.m_name, call.stringParameter));
        clip.length = clip.events.Select(static call => call.time).Append(clip.length).Max();
        clip.events.Add(new(clip.length, nameof(AnimeEnd)));
        m_animation.clip = clip;
    }

    /// <summary>Jumps to a frame.</summary>
    public void Loop(float frame) => m_animation.time = frame / FramesPerSecond;

    protected override void OnFrame()
    {
        if (!InputManager.getInstance.isTouch_Touch) return;
        if (!stopFlag) FinishLine();
        if (!touchFlag) return;
        touchFlag = false;
        screenTap.SetActive(false);
        Replay();
    }

    /// <summary>Shows the whole text if it is just appearing: the clip jumps to the point where it waits for a tap.</summary>
    private void FinishLine()
    {
        float now = m_animation.time;
        if (sceneObject.GetAllBelow<StoryDataLabel>().Exists(static words => words.isBeingWritten) && m_AnimationEvent.Find(call => call.m_time > now) is { } next)
            m_animation.time = next.m_time;
    }

    // ---- called by the clip -------------------------------------------------------------------------------------

    public void Stop()
    {
        stopFlag = true;
        m_oldSpeed = m_speed;
        speed = 0;
    }

    public void Replay()
    {
        stopFlag = false;
        speed = m_oldSpeed;
    }

    /// <summary>Waits for a tap.</summary>
    public void ProceedTouch()
    {
        touchFlag = true;
        screenTap.SetActive(true);
        Stop();
    }

    /// <summary>Covers the scene with a wipe, continues with the next frame, and uncovers the scene.</summary>
    public void Transition()
    {
        Stop();
        wipe.wipeInEndCallBack = TransitionInEnd;
        if (!wipe.WipeIn(CurtainTime)) TransitionInEnd();
    }

    private void TransitionInEnd()
    {
        Loop(MathF.Round(currentTime) + 1);
        wipe.wipeOutEndCallBack = TransitionOutEnd;
        if (!wipe.WipeOut(CurtainTime)) TransitionOutEnd();
    }

    private void TransitionOutEnd()
    {
        if (!isTold) Replay();
    }

    public void AnimeEnd()
    {
        if (isTold) return;
        isTold = true;
        m_animation.Stop();
        m_callback?.Invoke();
    }

    // ---- skip button --------------------------------------------------------------------------------------------

    /// <summary>Jumps to the end, unless a wipe is moving.</summary>
    public void Skip()
    {
        if (isTold || !IsAnimation || !wipe.isWipeIdle || (CommonManager.isInstance && CommonManager.instance.isTransitionMoving)) return;
        AudioManager.Play(SE_Type.SE_SELECT);
        (touchFlag, stopFlag) = (false, false);
        screenTap.SetActive(false);
        SetAudioFlagsAll(true);
        m_animation.Show(1);
        speed = 1;
    }

    private IEnumerable<StoryDataAudio> sounds => sceneObject.GetAllBelow<IStoryElement>(alsoInactive: true).Select(static element => element.audio);

    /// <summary>Sounds that are marked as played stay silent.</summary>
    public void SetAudioFlagsAll(bool isPlay)
    {
        foreach (var sound in sounds) sound.SetPlayed(isPlay);
    }

    /// <summary>Stops the story's looping sounds, such as rain.</summary>
    public void StopNoises()
    {
        foreach (var sound in sounds) sound.StopNoises();
    }
}

[Offered]
public partial class StoryDataList
{
    public bool IsPlaying => IsAnimation && m_animation.isPlaying;

    /// <summary>Creates the clip if the story hasn't been played yet.</summary>
    public Clip GetAnimationClip()
    {
        if (!IsAnimation) SetClipData();
        return m_animation.clip;
    }

    /// <summary>Marks the sounds of one element as played, or as not played.</summary>
    public void SetAudioFlag(StoryDataAudio audio, bool isPlay) => audio.SetPlayed(isPlay);

    /// <summary>In seconds.</summary>
    public float playTime => IsAnimation ? m_animation.clip.length : 0;
}
