/// <summary>
/// One story: a clip that moves its pictures and windows, lets their words appear, and calls what stands here. It stops wherever it wants a touch.
/// </summary>
public class StoryDataList : Component
{
    private const float FramesPerSecond = 60;

    public int id;
    /// <summary>Shows that a touch leads on.</summary>
    public SceneObject screenTap;

    private ClipPlayer player;
    private Action m_callback;
    private bool stopFlag, touchFlag, isTold;
    private float m_speed = 1, m_oldSpeed = 1;

    protected override void OnCreated()
    {
        player = Get<ClipPlayer>();
        InputManager.Create();
        screenTap.SetActive(false);
    }

    public bool IsPlaying => player != null && player.isPlaying;

    /// <summary>In frames.</summary>
    public float currentTime => player == null ? 0 : player.time * FramesPerSecond;

    public float speed
    {
        get => m_speed;
        set => player.speed = m_speed = value;
    }

    public void Play(Action callback)
    {
        (m_callback, isTold, stopFlag, touchFlag) = (callback, false, false, false);
        player.Play();
        (speed, m_oldSpeed) = (1, 1);
    }

    protected override void OnFrame()
    {
        if (touchFlag && stopFlag && InputManager.getInstance.isTouch_Touch)
        {
            touchFlag = false;
            screenTap.SetActive(false);
            Replay();
        }
        if (m_callback != null && !IsPlaying) AnimeEnd();
    }

    private void AnimeEnd()
    {
        if (isTold) return;
        isTold = true;
        m_callback();
    }

    // ---- what the clip calls ------------------------------------------------------------------------------------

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

    /// <summary>Waits for the reader.</summary>
    public void ProceedTouch()
    {
        touchFlag = true;
        screenTap.SetActive(true);
        Stop();
    }

    // ---- its button ---------------------------------------------------------------------------------------------

    /// <summary>Goes to the end, unless the curtain is just moving.</summary>
    public void OnClickSkip()
    {
        if (isTold || (CommonManager.isInstance && CommonManager.instance.isTransitionMoving)) return;
        AudioManager.instance.SE_UI_play(AudioManager.SE_Type.SE_SELECT, ExternalData.instance.getSEVolume, false);
        (touchFlag, stopFlag) = (false, false);
        screenTap.SetActive(false);
        player.Show(1);
        speed = 1;
    }
}
