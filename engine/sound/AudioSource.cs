namespace Engine;

/// <summary>
/// Plays a clip. It keeps the time itself, so that sounds also end on time without a sound device. A program with a sound device uses the callbacks to play
/// them.
/// </summary>
public sealed class AudioSource : Component
{
    private static readonly List<AudioSource> Playing = [];

    public AudioClip clip;
    public float volume = 1;

    /// <summary>From -1 (left) to 1 (right).</summary>
    public float pan;

    /// <summary>The playback speed, which also changes the pitch; 1 is normal.</summary>
    public float pitch = 1;

    public bool loop;
    [NotKept] public AudioCategory category;

    private Action finished;

    public static IReadOnlyList<AudioSource> playing => Playing;

    /// <summary>
    /// Called when a sound starts, and when one is stopped before its end. With these, the sound device doesn't miss sounds that are shorter than a frame.
    /// </summary>
    public static Action<AudioSource> began { get; set; }
    public static Action<AudioSource> stopped { get; set; }

    /// <summary>Whether the sound has neither ended nor been stopped. Also true while it is paused.</summary>
    public bool isPlaying { get; private set; }

    public bool isPaused { get; set; }

    public bool isHeld => isPaused || category is { isPaused: true };
    public float finalVolume => category == null ? volume : volume * category.volume;

    /// <summary>The position in the clip, in seconds.</summary>
    public double time { get; private set; }

    /// <summary>Plays the clip from its beginning. Calls <paramref name="finished"/> once, whether the clip ends, is stopped or can't be played.</summary>
    public void Play(Action finished = null)
    {
        Stop();
        this.finished = finished;
        if (!enabled || !sceneObject.isActive)
        {
            Log.Warning($"{sceneObject.path}: an inactive source can't play");
            Finish();
            return;
        }
        isPlaying = true;
        isPaused = false;
        time = 0;
        Playing.Add(this);
        if (clip != null) began?.Invoke(this);
    }

    public void Stop()
    {
        if (!isPlaying) return;
        stopped?.Invoke(this);
        End();
    }

    private void End()
    {
        isPlaying = false;
        Playing.Remove(this);
        Finish();
    }

    internal override void SwitchedOff() => Stop();

    internal static void StepAll()
    {
        for (int i = Playing.Count - 1; i >= 0; i--)
            if (i < Playing.Count) Playing[i].Step(); // a callback may have stopped other sounds
    }

    private void Step()
    {
        if (isHeld) return;
        time += Time.unscaledDelta * pitch;
        if (clip != null && time < clip.length) return;
        if (clip != null && loop) time %= clip.length;
        else End();
    }

    private void Finish()
    {
        var told = finished;
        finished = null;
        try { told?.Invoke(); }
        catch (Exception exception) { Guard.Report(this, exception); }
    }
}
