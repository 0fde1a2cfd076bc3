namespace Engine;

/// <summary>
/// Plays a clip on its object and those below. While it is enabled it writes its pose in every frame, also when nothing has
/// moved, so that what others have changed comes right again.
/// </summary>
public sealed class ClipPlayer : Component
{
    private static readonly List<ClipPlayer> On = [];

    /// <summary>Begins whenever the component comes on.</summary>
    public bool playsAtOnce = true;

    public float speed = 1;

    [Kept] private Clip ownClip;
    private (object target, Action<object, float> write, Curve curve)[] bound;
    private float ownTime;
    private bool wasSet; // an event at exactly the time that was set is still to come

    public Clip clip
    {
        get => ownClip;
        set
        {
            if (ownClip == value) return;
            ownClip = value;
            bound = null;
            time = 0;
        }
    }

    public bool isPlaying { get; private set; }

    /// <summary>Where the clip is, in seconds.</summary>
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

    /// <summary>From this frame's clip step on, shows the clip at a share of its length, 1 being its last key.</summary>
    public void Show(float share)
    {
        if (ownClip != null) time = Math.Clamp(share, 0, 1) * ownClip.length;
    }

    /// <summary>Looks for the objects of the tracks again, after some were added or renamed.</summary>
    public void Rebind() => bound = null;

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
            if (i >= On.Count) continue; // an event has switched some of them off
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

    /// <summary>Calls the events after one time up to another; an event that sets the time ends the round.</summary>
    private void Fire(float after, float upTo, bool includesFirst)
    {
        var events = ownClip.events;
        for (int i = 0; i < events.Count; i++)
        {
            var moment = events[i];
            if (moment.time > upTo || moment.time < after || (moment.time == after && !includesFirst)) continue;
            if (!sceneObject.Send(moment.method, moment.argument)) Log.WarnOnce($"{sceneObject.path}: nobody has {moment.method}, which {ownClip.name} calls");
            if (wasSet || ownClip == null) return;
        }
    }

    private void Pose()
    {
        bound ??= Bind();
        foreach (var (target, write, curve) in bound) write(target, curve.At(ownTime));
    }

    private (object, Action<object, float>, Curve)[] Bind()
    {
        var found = new List<(object, Action<object, float>, Curve)>();
        foreach (var track in ownClip.tracks)
        {
            var place = track.path == "" ? transform : transform.Find(track.path);
            if (place == null) continue; // a figure may lack a part
            if (track is { component: nameof(SceneObject), member: "isActive" })
            {
                found.Add((place.sceneObject, static (target, value) => ((SceneObject)target).SetActive(value >= 0.5f), track.curve));
                continue;
            }
            var component = place.sceneObject.allComponents.FirstOrDefault(component => HasName(component.GetType(), track.component));
            var write = component == null ? null : MemberWriter.Of(component.GetType(), track.member);
            if (write == null) Log.WarnOnce($"{ownClip.name} drives {track.path} {track.component}.{track.member}, which {place.sceneObject.path} lacks");
            else found.Add((component, write, track.curve));
        }
        // One kind of number after the other: thousands of figures move much quicker so.
        return [.. found.GroupBy(track => track.Item2).SelectMany(tracks => tracks)];
    }

    private static bool HasName(Type type, string name)
    {
        for (; type != typeof(Component); type = type.BaseType)
            if (type.Name == name) return true;
        return false;
    }
}
