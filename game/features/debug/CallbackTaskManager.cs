using static DebugTaskManager.TaskFuncNames;

namespace DebugTaskManager;

/// <summary>The tasks that a chain can run. The numbered ones complete a trial or a panel of the beginners, with a chain of their own.</summary>
public enum TaskFuncNames
{
    BeginnerAchievementClear_1, BeginnerAchievementClear_2, BeginnerAchievementClear_3, BeginnerAchievementClear_4, BeginnerAchievementClear_5,
    BeginnerAchievementClear_6, BeginnerAchievementClear_7, BeginnerAchievementClear_8, BeginnerAchievementClear_9, BeginnerAchievementClear_10,
    MissionClear, RareGasha, MixChara,
    BeginnerPanelMissionClear_1, BeginnerPanelMissionClear_2, BeginnerPanelMissionClear_3, BeginnerPanelMissionClear_4, BeginnerPanelMissionClear_5,
    BeginnerPanelMissionClear_6, BeginnerPanelMissionClear_7, BeginnerPanelMissionClear_8, BeginnerPanelMissionClear_9, BeginnerPanelMissionClear_10,
    AwakeChara, WinPvP, AddFriend,
}

/// <summary>Runs tasks of the developers' desk one after another. Each task starts when the one before it calls back.</summary>
public sealed class CallbackTaskManager(DebugAPIPageManager dapm)
{
    private readonly List<TaskItem> taskList = [];

    /// <param name="callback">Called after the task. If null, the next task starts.</param>
    /// <param name="arguments">The ids of the mission and the unit, for tasks that need them.</param>
    public void TaskStack(TaskFuncNames taskName, Action callback, params uint[] arguments) => taskList.Add(new(dapm, taskName, callback, arguments));

    public void TaskExec()
    {
        for (int i = taskList.Count - 1; i >= 0; i--)
        {
            if (i < taskList.Count - 1) taskList[i].m_callback ??= taskList[i + 1].m_task;
            taskList[i].SetAction();
        }
        taskList[0].m_task?.Invoke();
    }
}

internal sealed class TaskItem(DebugAPIPageManager dapm, TaskFuncNames taskName, Action callback, uint[] arguments)
{
    public Action m_callback = callback;

    /// <summary>Starts the task.</summary>
    public Action m_task { get; private set; }

    /// <summary>A task that lacks an argument isn't created, so the chain ends before it.</summary>
    public void SetAction() => m_task = taskName switch
    {
        MissionClear when arguments.Length < 2 => null,
        MixChara or AwakeChara when arguments.Length < 1 => null,
        MissionClear => () => dapm.DebugMissionClear(arguments[0], arguments[1], End),
        RareGasha => () => dapm.DebugStartRareGasha(End),
        MixChara => () => dapm.DebugMixStart(arguments[0], End),
        AwakeChara => () => dapm.DebugAwakeStart(arguments[0], End),
        WinPvP => () => dapm.DebugWinPvP(End),
        AddFriend => () => dapm.DebugAddFriend(End),
        >= BeginnerPanelMissionClear_1 => () => dapm.DebugBeginnerPanelMissionClear(taskName - BeginnerPanelMissionClear_1, End),
        _ => () => dapm.DebugBeginnerAchievementClear(taskName - BeginnerAchievementClear_1, End),
    };

    private void End() => m_callback?.Invoke();
}
