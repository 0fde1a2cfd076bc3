public partial class GameUtility
{
    public partial class RandomInt
    {
        /// <summary>A random number of the battle, including both limits.</summary>
        public int Value => min >= max ? min : GameManager.instance.RandomRange(min, max + 1);
    }
}
