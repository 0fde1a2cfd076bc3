/// <summary>Plays the actions of units one after another. Actions that result from another one come directly after it, before all waiting actions.</summary>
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

    /// <summary>Appends an action. Returns false if it is null.</summary>
    public bool SetInfo(CharacterUnit unit, ActionInfo info) => Add(infos, unit, info);

    /// <summary>Inserts an action before all waiting ones.</summary>
    public void InsertInfo(CharacterUnit unit, ActionInfo info) => Add(inserts, unit, info);

    private bool Add(Queue<ActionInfo> queue, CharacterUnit unit, ActionInfo info)
    {
        if (info == null) return false;
        queue.Enqueue(info);
        info.AddStatus(unit, this);
        return true;
    }

    /// <summary>Updates the current action. Returns true if there is none.</summary>
    public bool ActionUpdate()
    {
        if (currentInfo == null && !inserts.TryDequeue(out currentInfo) && !infos.TryDequeue(out currentInfo)) return true;
        currentInfo.RouteUpdate();
        if (!currentInfo.IsEnd) return false;
        currentInfo.Destroy();
        currentInfo = null;
        return false;
    }

    /// <summary>Discards the current action and all waiting ones.</summary>
    public void Reset()
    {
        currentInfo = null;
        infos.Clear();
        inserts.Clear();
    }
}
