public partial class CharacterUnit
{
    /// <summary>Calls a function every frame until it returns true.</summary>
    public class LiteTask(Func<bool> task) : GameManager.ITask
    {
        public bool isEnd => task();

        public void Setup() { }

        public void UpdateReset() { }

        public void Update() { }

        public void Final() { }
    }
}
