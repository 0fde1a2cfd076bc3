public partial class CharacterUnit
{
    /// <summary>Asks each frame, until the answer is true.</summary>
    public class LiteTask(Func<bool> task) : GameManager.ITask
    {
        public bool isEnd => task();

        public void Setup() { }

        public void UpdateReset() { }

        public void Update() { }

        public void Final() { }
    }
}
