public partial class GameManager
{
    /// <summary>Something that runs beside the battle.</summary>
    public interface ITask
    {
        bool isEnd { get; }
        void Setup();
        void UpdateReset();
        /// <summary>A step of a frame.</summary>
        void Update();
        void Final();
    }

    /// <summary>Something that has left the battle and still fades.</summary>
    public interface ILostData
    {
        void UpdateReset();
        /// <summary>A step of a frame; true when nothing is left.</summary>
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
