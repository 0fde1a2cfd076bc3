public partial class GameManager
{
    /// <summary>A task that runs alongside the battle.</summary>
    public interface ITask
    {
        bool isEnd { get; }
        void Setup();
        void UpdateReset();
        /// <summary>Called every frame.</summary>
        void Update();
        void Final();
    }

    /// <summary>Something that has left the battle and is still fading out.</summary>
    public interface ILostData
    {
        void UpdateReset();
        /// <summary>Called every frame. Returns true when it is completely gone.</summary>
        bool LostUpdate();
        void Trash();
    }

    public void AddTask(ITask task)
    {
        startTasks.Add(task);
        taskList.Add(task);
    }

    public void AddLostData(ILostData lost) => lostObjects.Add(lost);
}
