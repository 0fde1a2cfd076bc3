using System.Collections;

namespace Engine;

/// <summary>Runs all routines, in the order in which they were started.</summary>
internal sealed class RoutineRunner
{
    private readonly List<Routine> running = [], released = [];

    public Routine Start(Component host, IEnumerator steps)
    {
        var routine = new Routine(host, steps);
        if (steps == null) routine.Stop();
        else if (host == null || !host.sceneObject.isActive)
        {
            Log.Warning($"{host?.sceneObject?.path}: a routine can't start on an inactive object");
            routine.Stop();
        }
        else
        {
            (host.routines ??= []).Add(routine);
            routine.Step();
            if (!routine.isDone) running.Add(routine);
        }
        return routine;
    }

    public void Step()
    {
        int count = running.Count; // routines started during this loop have already run their first step
        int free = 0;
        for (int i = 0; i < count; i++)
        {
            var routine = running[i];
            routine.StepIfDue();
            if (!routine.isDone) running[free++] = routine;
        }
        running.RemoveRange(free, count - free);

        for (int i = 0; i < released.Count; i++) // the list grows when one routine's end releases another
            if (!released[i].isDone) released[i].Step();
        released.Clear();
    }

    /// <summary>Continues the routines that waited for one that has ended.</summary>
    public void Release(List<Routine> followers) => released.AddRange(followers);

    public void Clear()
    {
        running.Clear();
        released.Clear();
    }
}
