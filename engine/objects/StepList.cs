namespace Engine;

/// <summary>
/// The components with a hook for one kind of step, in the order in which they were switched on. The list may change during a walk: a removed component leaves
/// a gap, and an added one is called from the next walk on.
/// </summary>
internal sealed class StepList(PlaceOf placeOf, Action<Component> step)
{
    private readonly List<Component>[] lists = [[null], [null], [null]]; // index 0 means "not in the list"
    private bool hasHoles, isWalking;

    public void Add(Component component)
    {
        var list = lists[(int)component.hooks.order];
        placeOf(component) = list.Count;
        list.Add(component);
    }

    public void Remove(Component component)
    {
        ref int place = ref placeOf(component);
        if (place == 0) return;
        lists[(int)component.hooks.order][place] = null;
        place = 0;
        hasHoles = true;
    }

    public void Walk()
    {
        isWalking = true;
        foreach (var list in lists)
        {
            int count = list.Count;
            for (int i = 1; i < count; i++)
            {
                var component = list[i];
                if (component is null) continue;
                try { step(component); }
                catch (Exception exception) { Guard.Report(component, exception); }
            }
        }
        isWalking = false;
        if (hasHoles) Close();
    }

    public void Clear()
    {
        foreach (var list in lists) list.RemoveRange(1, list.Count - 1);
    }

    private void Close()
    {
        if (isWalking) return;
        foreach (var list in lists)
        {
            int free = 1;
            for (int i = 1; i < list.Count; i++)
            {
                var component = list[i];
                if (component is null) continue;
                list[free] = component;
                placeOf(component) = free++;
            }
            list.RemoveRange(free, list.Count - free);
        }
        hasHoles = false;
    }
}

internal delegate ref int PlaceOf(Component component);
