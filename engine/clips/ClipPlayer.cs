namespace Engine;

/// <summary>
/// Plays a clip on its object and the objects below. While enabled it writes its pose in every frame, even if nothing has moved, so that changes by other code
/// are undone.
/// </summary>
public sealed class ClipPlayer : Component
{
    private static readonly List<ClipPlayer> On = [];

    /// <summary>Whether the clip starts playing whenever the component is switched on.</summary>
    public bool playsAtOnce = true;

    public float speed = 1;

    [Kept] private Clip ownClip;
    private readonly Dictionary<Clip, ClipBinding> bindings = []; // kept for all clips, so that alternating clips don't search for their objects again
    private float ownTime;
    private bool wasSet; // whether time was set since the last step: an event at exactly that time must still be called

    public Clip clip
    {
        get => ownClip;
        set
        {
            if (ownClip == value) return;
            ownClip = value;
            time = 0;
        }
    }

    public bool isPlaying { get; private set; }

    /// <summary>The current position in the clip, in seconds.</summary>
    public float time
    {
        get => ownTime;
        set
        {
            ownTime = value;
            wasSet = true;
        }
    }

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play()
    {
        time = 0;
        isPlaying = true;
    }

    public void Stop() => isPlaying = false;

    /// <summary>Moves to a share of the clip's length, from 0 to 1. It becomes visible with the next clip step.</summary>
    public void Show(float share)
    {
        if (ownClip != null) time = Math.Clamp(share, 0, 1) * ownClip.length;
    }

    internal override void SwitchedOn()
    {
        On.Add(this);
        if (playsAtOnce && ownClip != null) Play();
    }

    internal override void SwitchedOff() => On.Remove(this);

    internal static void StepAll()
    {
        for (int i = On.Count - 1; i >= 0; i--)
        {
            if (i >= On.Count) continue; // an event has switched off some players
            var player = On[i];
            try { player.Step(); }
            catch (Exception exception) { Guard.Report(player, exception); }
        }
    }

    private void Step()
    {
        if (ownClip == null) return;
        if (isPlaying && speed != 0) Advance();
        if (ownClip != null) Pose();
    }

    private void Advance()
    {
        float from = ownTime, to = from + Time.delta * speed;
        bool isFresh = wasSet;
        wasSet = false;
        if (to < ownClip.length)
        {
            ownTime = to;
            Fire(from, to, isFresh);
            return;
        }
        float over = to - ownClip.length;
        ownTime = ownClip.loops && ownClip.length > 0 ? over % ownClip.length : ownClip.length;
        if (!ownClip.loops) isPlaying = false;
        Fire(from, ownClip.length, isFresh);
        if (ownClip != null && ownClip.loops && !wasSet) Fire(0, ownTime, true);
    }

    /// <summary>Calls the events after one time up to another. Stops if an event sets the time.</summary>
    private void Fire(float after, float upTo, bool includesFirst)
    {
        var events = ownClip.events;
        for (int i = 0; i < events.Count; i++)
        {
            var moment = events[i];
            if (moment.time > upTo || moment.time < after || (moment.time == after && !includesFirst)) continue;
            if (!sceneObject.Send(moment.method, moment.argument)) Log.WarnOnce($"{sceneObject.path}: no component has the method {moment.method}, which {ownClip.name} calls");
            if (wasSet || ownClip == null) return;
        }
    }

    private void Pose()
    {
        if (!bindings.TryGetValue(ownClip, out var binding)) bindings.Add(ownClip, binding = new ClipBinding(ownClip, transform));
        binding.Pose(ownTime);
    }
}
