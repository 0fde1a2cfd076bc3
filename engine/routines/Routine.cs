using System.Collections;

namespace Engine;

/// <summary>
/// An iterator that runs one step per frame. It can yield null to wait for the next frame, a <see cref="Wait"/>, another routine, or an iterator, which then
/// runs as a routine of the same host.
/// </summary>
public sealed class Routine
{
    private readonly Component host;
    private readonly IEnumerator steps;
    private Wait wait;
    private int waitsSince;
    private List<Routine> followers;

    internal Routine(Component host, IEnumerator steps)
    {
        this.host = host;
        this.steps = steps;
    }

    /// <summary>Whether the routine has reached its end, was stopped, or has thrown an exception.</summary>
    public bool isDone { get; private set; }

    /// <summary>Whether the routine waits for another one. It continues in the frame in which the other one ends.</summary>
    private bool isFollowing;

    public void Stop()
    {
        if (isDone) return;
        isDone = true;
        host?.routines?.Remove(this);
        (steps as IDisposable)?.Dispose();
        if (followers != null) World.routines.Release(followers);
    }

    internal void StepIfDue()
    {
        if (!isDone && !host.sceneObject.isActive) Stop(); // it was started by an OnCreated hook that then deactivated the object
        if (isDone || isFollowing || waitsSince == Time.frame) return;
        try
        {
            if (wait is { isOver: false }) return;
        }
        catch (Exception exception)
        {
            Guard.Report(host, exception);
            Stop();
            return;
        }
        Step();
    }

    internal void Step()
    {
        isFollowing = false;
        bool hasMore = false;
        object yielded = null;
        try
        {
            hasMore = steps.MoveNext();
            if (hasMore) yielded = steps.Current;
        }
        catch (Exception exception) { Guard.Report(host, exception); }
        if (isDone) return;
        if (hasMore) WaitFor(yielded);
        else Stop();
    }

    private void WaitFor(object yielded)
    {
        waitsSince = Time.frame;
        wait = yielded as Wait;
        wait?.Begin();
        var other = yielded as Routine ?? (yielded is IEnumerator inner ? host.StartRoutine(inner) : null);
        if (other == null || other.isDone) return;
        isFollowing = true;
        (other.followers ??= []).Add(this);
    }
}
