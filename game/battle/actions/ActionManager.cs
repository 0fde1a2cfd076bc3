/// <summary>Plays what units do, one after another. What follows from an action comes right after it, before all that waits.</summary>
public partial class ActionManager : RoutineManagerBase
{
    private readonly Queue<ActionInfo> infos = [], inserts = [];
    private ActionInfo currentInfo;

    public void Initialize() => Reset();

    public void Destroy()
    {
        Reset();
        ForgetEffects();
    }

    /// <summary>Appends an action; false for none.</summary>
    public bool SetInfo(CharacterUnit unit, ActionInfo info) => Add(infos, unit, info);

    /// <summary>Puts an action before all that wait.</summary>
    public void InsertInfo(CharacterUnit unit, ActionInfo info) => Add(inserts, unit, info);

    private bool Add(Queue<ActionInfo> queue, CharacterUnit unit, ActionInfo info)
    {
        if (info == null) return false;
        queue.Enqueue(info);
        info.AddStatus(unit, this);
        return true;
    }

    /// <summary>A step of the present action; true when there is none.</summary>
    public bool ActionUpdate()
    {
        if (currentInfo == null && !inserts.TryDequeue(out currentInfo) && !infos.TryDequeue(out currentInfo)) return true;
        currentInfo.RouteUpdate();
        if (!currentInfo.IsEnd) return false;
        currentInfo.Destroy();
        currentInfo = null;
        return false;
    }

    /// <summary>Forgets all that was to come.</summary>
    public void Reset()
    {
        currentInfo = null;
        infos.Clear();
        inserts.Clear();
    }
}
