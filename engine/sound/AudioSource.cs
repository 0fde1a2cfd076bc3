namespace Engine;

/// <summary>
/// Plays a clip. It keeps the time by itself, so that a sound also ends on time where nothing can be heard; the program that
/// has a loudspeaker is told of each.
/// </summary>
public sealed class AudioSource : Component
{
    private static readonly List<AudioSource> Playing = [];

    public AudioClip clip;
    public float volume = 1;
    /// <summary>From -1, left, to 1, right.</summary>
    public float pan;
    /// <summary>How much faster the clip runs, and higher.</summary>
    public float pitch = 1;
    public bool loop;
    [NotKept] public AudioCategory category;

    private Action finished;

    public static IReadOnlyList<AudioSource> playing => Playing;

    /// <summary>Told of each that begins, be it over before the next picture, and of each that is stopped before its end. For whoever has a loudspeaker.</summary>
    public static Action<AudioSource> began { get; set; }
    public static Action<AudioSource> stopped { get; set; }

    /// <summary>True until the sound has ended or was stopped, also while it pauses.</summary>
    public bool isPlaying { get; private set; }

    public bool isPaused { get; set; }

    public bool isHeld => isPaused || category is { isPaused: true };
    public float finalVolume => category == null ? volume : volume * category.volume;

    /// <summary>Where in the clip it is, in seconds.</summary>
    public double time { get; private set; }

    /// <summary>Plays the clip from its beginning. Whatever ends it, <paramref name="finished"/> is called once.</summary>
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
            if (i < Playing.Count) Playing[i].Step(); // a callback may have stopped others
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
